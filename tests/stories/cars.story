# Cars that the phone calls into the street.
#! --room MainMenu
tap playButton
wait 1

# The taxi stops in the middle of the view. Max gets in, and drives off with it.
carry max 5,3
tap menuButton
wait 1
tap phoneButton
wait 1
tap taxiButton
wait 5
print taxi
#> Town/taxi 0.00,0.75 active
carry max taxi/seat
print max
#> Town/taxi/seat/max -0.67,2.45 active
heard
#> jingle, promenade, pop, land_soft, pop, whoosh, pop, whoosh, pop, click, honk, engine, brakes, door, land_soft
tap cancelButton
wait 0.2
press 0 -0.4,2.6
move 0 -0.4,7 0.2
release 0
wait 3
print taxi
#> Town/taxi 36.30,0.75 active
print max
#> Town/max 31.95,2.45 active
heard
#> pop, land_metal, engine, pop

# The postman sits in his car.
tap phoneButton
wait 1
tap postcarButton
wait 5
print postman
#> Town/postcar/seat/postman -0.67,2.45 active
carry postman -7,4
print postman
#> Town/floor/ledge/postman -7.00,2.84 active
tap cancelButton
wait 4

# The bus hums while it waits, and is silent once it has gone. The ambulance has a siren, and a place to lie.
heard
#> pop, whoosh, pop, click, honk, engine, brakes, door, land_soft, pop, land_metal, engine, pop
tap phoneButton
wait 1
tap busButton
wait 6
heard
#> pop, whoosh, pop, click, honk, brakes, puff, engine
tap cancelButton
wait 4
print bus
#> Town/bus 39.70,0.75 active
tap phoneButton
wait 1
tap ambulanceButton
wait 5
carry postman stretcher
print postman CharacterController.state
#> Sleeping
heard
#> pop, puff, pop, pop, whoosh, pop, click, siren, engine, brakes, door, land_soft

# Called away, the child finds whoever sat in it beside it.
pause
resume
wait 1
print postman
#> Town/ground/ledge/postman -4.88,1.64 active
print ambulance
#> Town/ambulance 0.00,0.75 active
tap cancelButton
wait 4

# The courier gets out with the chosen pizza, and leaves it there.
tap menuButton
wait 1
tap phoneButton
wait 1
tap pizza_vehicleButton
wait 1
tap mushroomPizza
wait 5
print courier
#> Town/ground/ledge/courier -4.35,1.64 active
print mushroomBox
#> Town/ground/ledge/courier/body/trunk/shoulder left/Arm Left/Hand Left Socket/mushroomBox -3.40,2.27 active
tap cancelButton
wait 4
print courier
#> Town/courier 31.95,2.45 active
print mushroomBox
#> Town/floor/ledge/mushroomBox 0.28,2.22 active

# Put away while a car drives in, or off.
tap phoneButton
wait 1
tap garagecarButton
wait 0.6
pause
resume
wait 0.5
print garagecar
#> Town/garagecar 0.00,1.96 active
print garagecar ShareableVehicleTaskBase.vehicleState
#> Wait
tap cancelButton
wait 0.5
quit

#! --room Town
wait 1
print garagecar
#> Town/garagecar 36.30,1.96 active
print garagecar ShareableVehicleTaskBase.vehicleState
#> Left

# From another room the child comes to the street, and so does the bus.
tap doorToKitchen
wait 1
tap menuButton
wait 1
tap phoneButton
wait 1
tap busButton
wait 8
print bus
#> Town/bus 0.00,0.75 active
