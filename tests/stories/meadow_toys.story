# What piles up, bounces and turns in the meadow.
#! --room Meadow
look 40
# The plank holds three pumpkins.
carry pumpkin4 38,6
print pumpkin4
#> Meadow/lawn/ledge/pumpkin4 38.00,1.01 active
carry pumpkin1 36,1
carry pumpkin4 36.6,6
print pumpkin4
#> Meadow/plank/pumpkin4 36.60,4.01 active
# The mushroom throws the ball up again and again, and is too small for the cart.
carry ball 45,6
wait 2
print ball
#> Meadow/mushroom/ball 45.00,4.70 active
carry cart 45,6
print cart
#> Meadow/lawn/ledge/cart 45.00,1.29 active
# Only the top of the pile can be taken.
carry flatStone1 cairn
carry flatStone2 cairn
carry flatStone3 cairn
print flatStone3
#> Meadow/cairn/flatStone3 40.00,2.09 active
carry flatStone1 43,0.8
print flatStone1
#> Meadow/cairn/flatStone1 40.00,1.41 active
print flatStone3
#> Meadow/cairn/flatStone3 40.00,2.09 active
# The vane turns to the stone.
tap eastStone
wait 1
print vane Transform.rotation
#> [0, 0, -0.964, 0.265]
look 41
# The kite stays in its piece of sky, the magnet on its board.
press 0 kite
move 0 46,9.5 0.5
wait 0.5
release 0
print kite
#> Meadow/kiteSky/kite 46.00,9.00 active
look 12
press 0 magnet
move 0 16,5 0.5
release 0
print magnet
#> Meadow/magnetBoard/magnet 12.20,4.50 active
look 33
press 0 barrel
move 0 31,1.3 0.5
wait 0.5
release 0
wait 1
print barrel
#> Meadow/barrel 31.04,1.16 active
look 48
press 0 greyShoe
move 0 gate 0.5
wait 0.5
print gate/door ActionTransform._isOn
#> false
move 0 paintPot 0.5
wait 0.2
move 0 gate 0.5
wait 0.5
print gate/door ActionTransform._isOn
#> true
release 0
press 0 swan
move 0 47,2 0.3
move 0 46,2 0.3
print swan Transform.scale
#> [-1, 1, 1]
release 0
wait 1
print swan Transform.scale
#> [1, 1, 1]
# All stands as the child left it.
quit
#! --room Meadow
print vane Transform.rotation
#> [0, 0, 0.964, -0.265]
# The geyser hisses at what flies over it, and not before.
look 49
press 0 ball
move 0 52.4,4 0.5
release 0
wait 0.5
heard
#> jingle, promenade, bounce, hiss
