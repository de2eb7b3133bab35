# Moments in which something was lost for ever.

# Tom has boots on. His picture in the strip goes with its copies of them, and he keeps both.
#! --room Bedroom
tap wardrobe
wait 1
press 0 boot
move 0 "Shoe Left Socket#2" 0.5
wait 0.3
release 0
wait 1
print boot(Clone)
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot(Clone) -2.58,0.92 active
tap doorToPlayroom
wait 3
tap menuButton
wait 2
tap maleChildButton
wait 4
tap maleChildButton
wait 1
tap doorToBedroom
wait 3
print boot
#> Bedroom/floor/tom/body/trunk/hip left/Leg Left/Shoe Left Socket/boot -2.22,0.92 active
print boot(Clone)
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot(Clone) -2.58,0.92 active
quit

# The cup is just coming back from the bin. The next time it can be taken.
#! --room Kitchen
press 0 cup
move 0 1,6 0.3
press 1 -3,8.5
move 1 5,8.5 0.5
release 1
wait 2
move 0 bin 0.5
wait 0.3
release 0
wait 28.3
quit

#! --room Kitchen
press 0 cup
move 0 1.5,3 0.5
print cup
#> Kitchen/cup 1.50,3.00 active
quit

# The dog is let go so that its foot just touches the ground from below.
#! --room Garden
press 0 dog
move 0 -5.5,1.36 0.3
release 0
wait 1
press 0 dog
move 0 2.76,0.85 0.5
release 0
wait 2
print dog
#> Garden/lawn/ledge/dog 2.66,1.20 active
quit

# No throw leads beyond the end of the street.
#! --room Town
press 0 apple
wait 0.2
move 0 -3,3 0.3
move 0 -8,4.5 0.1
release 0
wait 3
print apple
#> Town/floor/ledge/apple 8.26,2.23 active
quit
