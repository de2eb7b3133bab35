# A truck brings the kite that was ordered in the playroom. Called away before it was there, the child sees it
# the next time.
#! --room Playroom
wait 1
tap kiteOrder
wait 0.5
tap doorToTown
wait 5
print thingsTruck
#> main/thingsTruck -12.17,0.75 active
quit

# Whoever is called away while the box shakes finds it unpacked, and no second truck comes.
#! --room Town
wait 8.5
print thingsBox
#> Town/floor/ledge/thingsBox -1.92,4.27 active
heard
#> jingle, promenade, engine, honk, brakes
quit

#! --room Town
wait 8
print kite
#> Town/floor/ledge/kite -2.81,2.92 active
heard
#> jingle, promenade
carry kite 4,5
print kite
#> Town/floor/ledge/kite 4.00,2.92 active
