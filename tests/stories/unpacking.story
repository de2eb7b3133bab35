# A game that is put away while the box drops from the truck leaves nothing hanging in the air.
#! --room Playroom
wait 1
tap kiteOrder
wait 0.5
tap doorToTown
wait 8.9
print thingsBox
#> Town/floor/ledge/thingsBox -1.35,3.97 active
pause
quit

#! --room Town
wait 1
print kite
#> Town/floor/ledge/kite -2.70,2.92 active
