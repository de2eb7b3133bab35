# Whoever sits in the lift rides along, and the lift comes from where it was.
#! --room Station
put tom -4,2
wait 1
look lift
carry tom cabinSeat
tap toDiner
wait 2
print arrowUp
#> Station/lift/arrowUp -8.40,7.58 active
print cabin
#> Station/lift/cabin -8.00,7.03 active
wait 8
print tom
#> Diner/lift/cabin/place/interior/cabinSeat/tom -8.56,4.20 active
print toDiner
#> Diner/lift/toDiner -6.14,7.50 inactive
print toStation
#> Diner/lift/toStation -6.14,3.90 active
# A pause in the middle of a ride: nobody is taken along, and the lift stands open.
tap toStation
wait 0.5
pause
resume
wait 6
print cabin
#> Diner/lift/cabin -8.00,3.00 active
print blocker
#> Diner/lift/blocker -7.80,6.40 inactive
print tom
#> Diner/floor/ledge/tom -8.56,1.35 active
# Downwards, where the child goes on by the door: who sits in the cabin gets out.
carry tom benchSeat
tap toArcade
wait 10
print tom
#> Arcade/lift/cabin/place/interior/benchSeat/tom -7.44,4.20 active
tap doorToSquare
wait 5
#! --room Arcade
wait 1
print tom
#> Arcade/floor/ledge/tom -7.44,1.35 active
