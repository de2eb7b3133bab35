# Moments in which something was lost for ever.

# Tom has boots on. His picture in the strip goes with its copies of them, and he keeps both.
#! --room Bedroom
tap wardrobe
wait 1
press 0 boot
move 0 "Shoe Left Socket#2" 0.5
wait 0.3
release 0
wait 1
print boot(Clone)
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot(Clone) -2.58,0.92 active
tap doorToPlayroom
wait 3
tap menuButton
wait 2
tap maleChildButton
wait 4
tap maleChildButton
wait 1
tap doorToBedroom
wait 3
print boot
#> Bedroom/floor/tom/body/trunk/hip left/Leg Left/Shoe Left Socket/boot -2.22,0.92 active
print boot(Clone)
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot(Clone) -2.58,0.92 active
quit

# The cup is just coming back from the bin. The next time it can be taken.
#! --room Kitchen
press 0 cup
move 0 1,6 0.3
press 1 -3,8.5
move 1 5,8.5 0.5
release 1
wait 2
move 0 bin 0.5
wait 0.3
release 0
wait 28.3
quit

#! --room Kitchen
press 0 cup
move 0 1.5,3 0.5
print cup
#> Kitchen/cup 1.50,3.00 active
quit

# The dog is let go so that its foot just touches the ground from below.
#! --room Garden
press 0 dog
move 0 -5.5,1.36 0.3
release 0
wait 1
press 0 dog
move 0 2.76,0.85 0.5
release 0
wait 2
print dog
#> Garden/lawn/ledge/dog 2.66,1.20 active
quit

# No throw leads beyond the end of the street.
#! --room Town
press 0 apple
wait 0.2
move 0 -3,3 0.3
move 0 -8,4.5 0.1
release 0
wait 3
print apple
#> Town/floor/ledge/apple 6.49,2.23 active
quit

# The clock was set back by a day. Another Anna sits in the playroom, but who comes with the child stays, also when the
# strip of people has been open.
#! --room Bedroom
clock -24
press 0 anna
move 0 0,6 0.5
tap doorToPlayroom
wait 2
release 0
wait 1
print anna
#> Playroom/floor/ledge/anna -10.20,1.64 active
tap menuButton
wait 2
tap femaleAdultButton
wait 3
tap femaleAdultButton
wait 2
print anna
#> Playroom/floor/ledge/anna -10.20,1.64 active
quit

# The courier may sit in front, too. He drives off with the car, and brings the next pizza.
#! --room MainMenu
tap playButton
wait 1
tap menuButton
wait 1
tap phoneButton
wait 1
tap pizza_vehicleButton
wait 1
tap mushroomPizza
wait 6
press 0 courier
move 0 pizza_vehicle/frontSeat 0.5
wait 0.3
release 0
wait 1
print courier
#> Town/pizza_vehicle/frontSeat/courier 4.95,2.45 active
tap cancelButton
wait 5
print courier
#> Town/courier 31.95,2.45 active
wait 12
tap menuButton
wait 1
tap phoneButton
wait 1
tap pizza_vehicleButton
wait 1
tap mushroomPizza
wait 6
print courier
#> Town/ground/ledge/courier -1.35,1.64 active
print courier/mushroomBox
#> Town/ground/ledge/courier/body/trunk/shoulder left/Arm Left/Hand Left Socket/mushroomBox -0.40,2.27 active
tap cancelButton
wait 15
quit

# A sleigh is called from elsewhere while one waits, and sent away while a door opens. Fingers count again behind it.
#! --room MainMenu
tap playButton
wait 1
tap menuButton
wait 1
tap phoneButton
wait 1
tap sleighButton
wait 20
look doorToPlayroom
tap doorToPlayroom
wait 3
tap menuButton
wait 1
tap phoneButton
wait 1
tap sleighButton
wait 20
look doorToPlayroom
tap doorToPlayroom
tap cancelButton
wait 5
press 0 lilacVase
move 0 7,6 0.3
wait 0.2
print lilacVase
#> Playroom/lilacVase 7.00,6.00 active
quit

# A second tap beside the sideboard, where it reaches only while it wobbles from the first one.
#! --room Kitchen
look -18
press 0 -17.5,3
release 0
wait 0.04
press 0 -15.42,3
release 0
wait 1
print sideboard Transform.localScale
#> [1, 1, 1]
quit

# Two fingers touch Piet on the bench, one of them moves away, and the other lets go: he comes to the one that is left.
#! --room Town
look bench
press 4 piet
press 1 piet
move 1 12,6 0.11
release 4
print piet
#> Town/piet 12.00,6.00 active
release 1
wait 1
print piet
#> Town/floor/ledge/piet 12.00,2.55 active
quit
