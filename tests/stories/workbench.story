# What is behind in the laundry: a bench for toys, a bed in the wall and a pipe.
#! --room Laundry

# Scissors and glue make a castle of a carton, which may be touched meanwhile. A hammer is of no use. There are always more
# cartons.
look workbench
carry cartons workbench
press 0 hammer
move 0 workbench 0.3
move 0 60.5,1.4 0.3
release 0
wait 1
press 0 scissors
move 0 workbench 0.3
move 0 57.2,1.4 0.3
release 0
wait 4
heard
#> jingle, promenade, land_paper, land_paper, land_wood, land_wood, land_metal, oh_no, land_metal
print benchPlace/carton(Clone)
#> Laundry/workbench/benchPlace/carton(Clone) 54.00,4.40 active
wait 1
press 0 scissors
move 0 workbench 0.3
move 0 57.2,1.4 0.3
release 0
wait 1
tap benchPlace/carton(Clone)
press 0 glue
move 0 workbench 0.3
move 0 58.9,1.2 0.3
release 0
wait 3.5
print benchPlace/carton(Clone)
#> there is no benchPlace/carton(Clone)
print paperCastle(Clone)
#> Laundry/floor/ledge/paperCastle(Clone) 52.61,1.30 active
# The tools lie beside the castles, and can be taken again.
carry cartons workbench
press 0 scissors
move 0 workbench 0.3
move 0 57.2,1.4 0.3
release 0
wait 1
press 0 glue
move 0 workbench 0.3
move 0 58.9,1.2 0.3
release 0
wait 3.5
carry cartons workbench
press 0 scissors
move 0 workbench 0.3
move 0 57.2,1.4 0.3
release 0
wait 1
press 0 glue
move 0 workbench 0.3
move 0 58.9,1.2 0.3
release 0
wait 3.5
print paperCastle(Clone)#3
#> Laundry/floor/ledge/paperCastle(Clone) 52.69,1.30 active

# A shelf becomes a bed. Who sleeps in it falls out when it is folded, and the books are back.
look wallBed
tap wallBed
wait 1
print books
#> Laundry/wallBed/shelves/bookShelf/books 60.20,14.92 active
put mia 58,1.9
wait 1
carry mia wallBed
wait 1
print mia
#> Laundry/wallBed/pillow/mia 61.00,3.52 active
tap 62.4,3.4
wait 2
print mia
#> Laundry/floor/ledge/mia 61.00,1.64 active
print books
#> Laundry/wallBed/shelves/bookShelf/books 60.20,5.42 active

# The pipe bursts sooner or later, and a wrench mends it.
look 62
wait 60
print pipe PipeRepairZone.breaked
#> true
press 0 wrench
move 0 pipe 0.3
release 0
wait 1
print pipe PipeRepairZone.breaked
#> false
