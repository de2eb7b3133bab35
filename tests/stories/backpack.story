# Only what fits goes into the backpack.
#! --room Playroom
press 0 2,7.9
move 0 -8,7.9 0.5
release 0
wait 2
press 0 26,9
move 0 16,9 0.5
release 0
wait 2
press 0 46,8.3
move 0 36,8.3 0.5
release 0
wait 2
tap backpack
press 0 bigDrum
move 0 backpack 0.5
wait 0.3
release 0
wait 1
print bigDrum
#> Playroom/floor/ledge/bigDrum 60.30,1.35 active
press 0 bigDrum
move 0 62.6,1.7 0.5
wait 0.3
release 0
press 0 book
move 0 backpack 0.5
wait 0.3
release 0
wait 1
print book
#> Playroom/floor/backpack/pocket/book 60.00,2.10 active
press 0 ruler
move 0 backpack 0.5
wait 0.3
release 0
wait 1
print ruler
#> Playroom/floor/backpack/pocket/ruler 59.92,2.10 active

# Nobody throws a book away, and so the bin does not take the bag with it.
press 0 backpack
move 0 bin 0.5
wait 0.3
release 0
wait 1
print backpack
#> Playroom/floor/ledge/backpack 66.50,1.03 active

# What is one too many makes all in it hop.
heard
#> jingle, promenade, hoot, land_soft, zipper, land_wood, land_wood, land_wood, land_wood, land_paper, land_paper, land_wood, land_wood, land_soft, land_soft
press 0 bigDrum
move 0 backpack 0.5
wait 0.3
release 0
wait 0.1
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.51 active
heard
#> land_wood, squeak, land_wood
press 0 bigDrum
move 0 62.6,1.7 0.5
wait 0.3
release 0
wait 1

# Shut, it hides what is in it, also the next time.
tap backpack
wait 0.3
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.33 inactive
reload
wait 3
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.33 inactive
