# Only what fits goes into the backpack.
#! --room Playroom
look backpack
tap backpack
press 0 bigDrum
move 0 backpack 0.5
wait 0.3
release 0
wait 1
print bigDrum
#> Playroom/floor/ledge/bigDrum 60.00,1.35 active
carry bigDrum 62.6,1.7
carry book backpack
print book
#> Playroom/floor/backpack/pocket/book 60.00,2.10 active
carry ruler backpack
print ruler
#> Playroom/floor/backpack/pocket/ruler 59.92,2.10 active

# Nobody throws a book away, and so the bin does not take the bag with it.
carry backpack bin
print backpack
#> Playroom/floor/ledge/backpack 66.50,1.41 active

# What is one too many makes all in it hop.
heard
#> jingle, promenade, hoot, land_soft, zipper, land_wood, land_wood, land_wood, land_wood, land_paper, land_paper, land_wood, land_wood, land_soft, land_soft
carry bigDrum backpack
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.89 active
heard
#> land_wood, squeak, land_wood
carry bigDrum 62.6,1.7

# Shut, it hides what is in it, also the next time.
tap backpack
wait 0.3
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.71 inactive
reload
wait 3
print book
#> Playroom/floor/ledge/backpack/pocket/book 66.50,1.71 inactive
