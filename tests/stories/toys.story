# Things are carried about, lie where there is room for them, and fall where there is none.
#! --room Playroom

# A short tap moves nothing.
tap teddy
print teddy
#> Playroom/floor/teddy 0.10,2.53 active

# Over the shelf it stays, in the air it falls to the floor.
press 0 teddy
move 0 -2.4,8.2 0.5
wait 0.3
release 0
wait 1
print teddy
#> Playroom/shelf/teddy -2.40,8.20 active
press 0 teddy
move 0 1,6 0.5
wait 0.3
release 0
wait 2
print teddy
#> Playroom/floor/ledge/teddy 1.00,1.70 active

# The rug lights up below what is held over it. A second finger carries the ball meanwhile.
print rug/light
#> Playroom/rug/light 0.30,1.46 inactive
press 0 teddy
press 1 ball
move 0 0.5,2.5 0.5
print rug/light
#> Playroom/rug/light 0.30,1.46 active
move 0 0.5,6 0.5
print rug/light
#> Playroom/rug/light 0.30,1.46 inactive
move 1 4,5 0.3
wait 0.3
print ball
#> Playroom/ball 4.00,5.00 active
release 1
wait 2
print ball
#> Playroom/floor/ledge/ball 4.00,1.08 active
