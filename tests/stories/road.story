# A whole afternoon: things stay where they were put, and come along through doors in the child's hands.
#! --room Kitchen
carry cup hook
tap doorToPlayroom
wait 1
look 1
carry ball -2,1.5
press 0 teddy
move 0 1,5 0.5
tap doorToKitchen
wait 2
print teddy
#> Kitchen/floor/ledge/teddy 4.90,1.70 active

#! --room Playroom
print ball
#> Playroom/floor/ball -2.00,1.50 active
tap doorToKitchen
wait 1
print cup
#> Kitchen/hook/cup 4.20,4.88 active
print teddy
#> Kitchen/floor/ledge/teddy 4.90,1.70 active
look plate

# What falls behind the car in the street comes to lie before it.
press 0 plate
move 0 0,5 0.3
tap doorToTown
wait 2
release 0
carry plate -7.3,5
print plate
#> Town/ground/ledge/plate -7.30,0.83 active
