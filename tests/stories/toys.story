# What a child does with the toys of the playroom.
#! --room Playroom

# A short tap moves nothing, and lights up nothing for long.
tap teddy
print teddy
#> Playroom/floor/teddy 4.10,2.30 active
print rug/light
#> Playroom/rug/light 0.30,1.46 inactive

# On the shelf it stands, from the air it falls to the floor.
carry teddy shelf
print teddy
#> Playroom/shelf/teddy -3.60,8.17 active
carry teddy 0.5,5
print teddy
#> Playroom/floor/ledge/teddy 0.50,1.70 active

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
release 0
release 1
wait 2

# Flicked upwards, the ball flies on before it lands.
press 0 ball
move 0 3,4 0.1
release 0
wait 0.1
print ball
#> Playroom/floor/ledge/ball 2.13,6.41 active
wait 3
print ball
#> Playroom/floor/ledge/ball -3.61,1.08 active

# The pillow carries what lies on it.
carry ball pillow
print ball
#> Playroom/floor/pillow/top/ball -5.40,1.75 active
carry pillow -3.5,2.2
print ball
#> Playroom/floor/pillow/top/ball -3.50,2.78 active

# Flicked up in front of the toy box, it flies past the lid, and comes down on it.
press 0 ball
move 0 -4,2.6 0.2
move 0 -4,4.2 0.07
release 0
wait 0.2
print ball
#> Playroom/floor/ledge/ball -4.12,5.84 active
wait 3
print ball
#> Playroom/toybox/ledge/ball -4.58,5.03 active

# Held at the edge, the teddy takes the view along.
press 0 teddy
move 0 8.3,8.5 0.3
wait 0.5
print camera
#> main/camera 2.56,5.00 active
