# Post lies in the other room the next time, and the wagon comes along with what is in it.
#! --room Kitchen
carry letter postbox
carry parcel postbox
tap doorToPlayroom
wait 2
print letter
#> Playroom/mailTray/letter 2.90,5.30 active
print parcel
#> Playroom/floor/ledge/parcel 2.90,1.08 active
tap parcel
print pinwheel
#> Playroom/floor/ledge/parcel/inside/pinwheel 2.90,1.38 active
tap kiteOrder
look -2
carry ball wagon/bed
look doorToTown
tap doorToTown
wait 2
print ball
#> Town/wagonPlace/wagon/bed/ball 7.40,2.05 active
tap doorToPlayroom
wait 2
print ball
#> Playroom/wagonPlace/wagon/bed/ball -10.40,1.50 active
print tick
#> Playroom/kiteOrder/tick 0.60,4.65 active

# The street leads on to the harbour, once the truck has brought the kite.
#! --room Town
wait 16
look 29
print camera
#> main/camera 21.11,5.00 active

#! --app harbour --room Town
print camera
#> main/camera 20.00,5.00 active
