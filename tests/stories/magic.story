# Flora's fairy hovers where she is let go, and a firefly never too high.
#! --room Meadow --seed 3
look 2
press 0 pixie
move 0 4,6 0.5
release 0
wait 3
print pixie
#> Meadow/pixie 4.38,5.72 active
look 16
press 0 firefly
move 0 18,9 0.5
release 0
wait 1
print firefly
#> Meadow/firefly 18.00,7.03 active

# Ben gets a shock from a thundercloud. Taken up, the figure is Ben again, at the same finger.
put ben 16,1.5
wait 1
look 22
carry ben 23.4,8.2
print ben
#> Meadow/ben 23.40,20.00 active
print shockedBoy(Clone)
#> main/shockedBoy(Clone) 23.40,7.05 active
press 0 shockedBoy(Clone)
move 0 21,5 0.5
print ben
#> Meadow/ben 21.00,5.00 active
print shockedBoy(Clone)
#> there is no shockedBoy(Clone)
move 0 21,1.6 0.5
release 0
wait 1
print ben
#> Meadow/lawn/ben 21.00,1.60 active

# Flora's hair stands on end on the sheep, until she is carried off.
look 8
carry flora 15.3,5.4
print hairOnEnd(Clone)
#> Meadow/sheep/flora/body/Head/hairOnEnd(Clone) 15.29,6.48 active
look 16
carry flora berrySeat
print hairOnEnd(Clone)
#> there is no hairOnEnd(Clone)

# Berries colour her skin, with the colour on the sign.
tap nextTone
tap toneButton
wait 2
print toneSign SpriteRenderer.color
#> #7fb2dd
print flora/Head SpriteRenderer.color
#> #7fb2dd
print flora CharacterController.skinColor
#> #dfaa7c

# Seeds let Ben rise, shrink and shine.
look 21
press 0 floatSeed
move 0 "ben/Mouth Socket" 0.5
wait 3
release 0
wait 1
print ben/body
#> Meadow/lawn/ben/body 21.00,3.60 active
wait 6
print ben/body
#> Meadow/lawn/ledge/ben/body 21.00,1.35 active
press 0 shrinkSeed
move 0 "ben/Mouth Socket" 0.5
wait 3
release 0
print ben/body Transform.scale
#> [0.2, 0.2, 1]
wait 5
print ben/body Transform.scale
#> [1, 1, 1]
press 0 glowSeed
move 0 "ben/Mouth Socket" 0.5
wait 4
release 0
print ben/Head SpriteRenderer.color
#> #fff2a0
quit

# When the strip of people opens, Flora leaves her seat for her fairy, and Ben is as large as ever.
#! --room Meadow --seed 3
look 18
press 0 shrinkSeed
move 0 "ben/Mouth Socket" 0.5
wait 2
release 0
look 10
press 0 pixie
move 0 14,6 0.5
release 0
wait 0.5
print ben/body Transform.scale
#> [0.2, 0.2, 1]
tap menuButton
wait 1
tap femaleAdultButton
wait 1
print ben/body Transform.scale
#> [1, 1, 1]
print flora
#> Meadow/sheep/flora 14.38,4.84 active
