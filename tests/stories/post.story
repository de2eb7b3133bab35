# Post lies in the other room the next time, and the wagon comes along with what is in it.
#! --room Kitchen
press 0 letter
move 0 postbox 0.5
wait 0.2
release 0
wait 1
press 0 parcel
move 0 postbox 0.5
wait 0.2
release 0
wait 1
tap doorToPlayroom
wait 2
print letter
#> Playroom/mailTray/letter 2.90,5.30 active
print parcel
#> Playroom/floor/ledge/parcel 2.90,1.08 active
tap kiteOrder
press 0 1,9.7
move 0 -2,9.7 0.5
wait 0.3
release 0
wait 1.5
press 0 ball
move 0 -8.4,5 0.5
wait 2.5
move 0 bed 0.5
wait 0.2
release 0
wait 1
press 0 -7,9.3
move 0 -14.5,9.3 0.5
wait 0.3
release 0
wait 2
tap doorToTown
wait 2
print ball
#> Town/wagonPlace/wagon/bed/ball 3.00,2.05 active
tap doorToPlayroom
wait 2
print ball
#> Playroom/wagonPlace/wagon/bed/ball -10.40,1.50 active
print tick
#> Playroom/kiteOrder/tick 0.60,4.65 active

# The street leads on to the harbour, once the truck has brought the kite.
#! --room Town
wait 16
press 0 2,9
move 0 -8,9 0.5
release 0
wait 2
press 0 20,9
move 0 13,9 0.3
release 0
wait 2
print camera
#> main/camera 21.11,5.00 active

#! --app harbour --room Town
print camera
#> main/camera 20.00,5.00 active
