# Boards in the great tree behind the houses: a second view of the street.
#! --room Town
print leftEdge
#> Town/ends/leftEdge -10.00,3.19 active
print rightEdge
#> Town/ends/rightEdge 30.00,3.19 active
tap upButton
wait 1.2
print camera
#> main/camera 0.00,15.00 active

# Ice lies on the counter for twenty seconds. A visit elsewhere stops that time, and ends the view from above.
tap iceCart
wait 1
tap mintButton
wait 1
print counter/mintCone(Clone)
#> Town/iceCart/counter/mintCone(Clone) -7.10,13.46 active
tap downButton
wait 1.2
print camera
#> main/camera 0.00,5.00 active
tap doorToKitchen
wait 20
tap doorToTown
wait 3
print camera
#> main/camera -1.11,5.00 active
print counter/mintCone(Clone)
#> Town/iceCart/counter/mintCone(Clone) -7.10,13.46 active

tap upButton
wait 1.2
tap chimes
wait 0.6
print chimes EventSequencer.last
#> 0
wait 1.4
print chimes EventSequencer.last
#> 2

# Arms stay behind, and hang still in the end.
press 0 puppet
move 0 3,14 0.3
print puppet/leftArm Transform.rotation
#> [0, 0, -0.382, 0.924]
wait 2
print puppet/leftArm Transform.rotation
#> [0, 0, -0.123, 0.992]
release 0
wait 1

# The bird hides the eggs on which it sits.
carry bird nest
print eggs
#> Town/nest/eggs 5.20,16.06 inactive
carry bird 3,12
print eggs
#> Town/nest/eggs 5.20,16.06 active

tap nextHat
wait 0.7
print topHat
#> Town/hatWindow/hatRow/topHat 0.20,17.70 inactive
print woolHat
#> Town/hatWindow/hatRow/woolHat 1.80,17.72 active
print partyHat
#> Town/hatWindow/hatRow/partyHat 3.40,17.74 active
tap previousHat
wait 0.7
print topHat
#> Town/hatWindow/hatRow/topHat 1.80,17.70 active
print partyHat
#> Town/hatWindow/hatRow/partyHat 5.00,17.74 inactive

# The weathercock stands in the scenery.
tap rope
wait 0.12
print weathercock/picture Transform.scale
#> [-0.5, 1, 1]
