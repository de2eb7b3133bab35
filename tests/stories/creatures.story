# Bees fly to whoever is nearest. Carried away in time, he stays as he is, and they fly home.
#! --room Meadow --seed 3
put ben 10.3,1.6
look 7
tap hive
wait 0.5
carry ben 4,1.5
wait 4
print ben/Head SpriteRenderer.color
#> #a8714e
print swarm
#> Meadow/hive/swarm 8.60,3.95 active

# Else they leave a yellow face.
tap hive
wait 5
print ben/Head SpriteRenderer.color
#> #ffd836
wait 4

# A mouse lives in the burrow. It can be carried off, and jumps back in.
tap burrow
wait 2
carry mouse 2,1.2
print mouse
#> Meadow/lawn/mouse 2.00,1.20 active
carry mouse burrow
wait 1
print mouse
#> Meadow/burrow/nest/mouse 5.60,3.15 active

# An insect flies out of the box. Caught, it is a toy, which lies in there.
look 0
tap bugBox
wait 2
tap bugBox
wait 2
tap bugBox
wait 2
print ladybird(Clone) N20Insect.isFlying
#> true
print beetle(Clone) N20Insect.isFlying
#> true
tap ladybird(Clone)
wait 1
print ladybird(Clone)
#> there is no ladybird(Clone)
print ladybirdToy
#> Meadow/bugBox/air/ladybirdToy -1.90,2.50 active
carry ladybirdToy -4,1.2
print ladybirdToy
#> Meadow/lawn/ladybirdToy -4.00,1.20 active
