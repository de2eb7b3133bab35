# Blocks, a snow globe and a duck on wheels in the left part of the playroom.
#! --room Playroom
look blueBlock

# Blocks stand on each other. Pulled out, one brings along what stands on it.
carry blueBlock redBlock
carry greenBlock blueBlock
print greenBlock
#> Playroom/floor/redBlock/picture/Stack/blueBlock/picture/Stack/greenBlock -25.10,3.42 active
carry blueBlock -22.5,5
print greenBlock
#> Playroom/floor/ledge/blueBlock/picture/Stack/greenBlock -22.50,1.94 active
heard
#> jingle, promenade, hoot, land_wood, land_wood, land_wood, land_wood, land_wood, land_wood

# Dropped from high up, the globe breaks, fades, and comes back whole.
press 0 snowGlobe
move 0 -20,7 0.5
release 0
wait 2
print snowGlobe/shards
#> Playroom/floor/ledge/snowGlobe/shards -16.40,0.94 active
wait 5
print snowGlobe
#> Playroom/snowGlobe -16.40,1.31 inactive
wait 11
print snowGlobe/picture
#> Playroom/globeShelf/snowGlobe/picture -25.00,6.41 active

# The duck rolls the way it looks, to the end of the mat.
carry duck playMat
print duck
#> Playroom/playMat/duck -20.65,1.50 active
press 0 duck
move 0 -19,1.5 0.5
wait 0.2
release 0
wait 0.5
tap duck
wait 1
print duck DraggableSlideOnCollider.goingLeft
#> true
wait 1
carry duck -18,1.5
print duck
#> Playroom/playMat/duck -16.15,1.50 active

# With both batteries the robot's eyes shine. It wears one hat, and glasses.
carry leftBattery robot/leftSlot
print robot/eyes
#> Playroom/floor/robot/eyes -28.50,4.02 inactive
carry rightBattery robot/rightSlot
print robot/eyes
#> Playroom/floor/robot/eyes -28.50,4.02 active
carry partyHat robot/head
carry glasses robot/head
carry crown robot/head
print partyHat
#> Playroom/floor/robot/head/partyHat -28.50,4.93 active
print glasses
#> Playroom/floor/robot/head/glasses -28.50,4.00 active
print crown
#> Playroom/floor/ledge/crown -28.50,0.89 active

# The umbrella is folded in the hand, and open on the floor.
press 0 umbrella
move 0 -16,6 0.5
print umbrella/picture/open
#> Playroom/umbrella/picture/open -16.00,6.00 inactive
wait 0.2
release 0
wait 1.5
print umbrella/picture/open
#> Playroom/floor/ledge/umbrella/picture/open -16.00,1.59 active

# Water runs over the cactus only, and light turns to the hole.
heard
#> clink, clink, clink, clink, land_plastic, land_plastic, wheels, land_plastic, land_plastic, wheels, land_plastic, quack, land_plastic, land_plastic, wheels, land_metal, land_metal, land_metal, land_metal, land_paper, land_paper, land_plastic, land_plastic, clink, clink, land_soft, puff, land_soft
press 0 wateringCan
move 0 cactus 0.5
wait 0.8
print wateringCan/picture
#> Playroom/wateringCan/picture -21.40,4.15 active
heard
#> land_metal, water
move 0 -20,6 0.4
wait 0.5
print wateringCan/picture
#> Playroom/wateringCan/picture -20.00,6.00 active
press 1 torch
move 1 mouseHole 0.5
print mouseHole/light
#> Playroom/mouseHole/light -18.70,3.40 active
heard
#> land_plastic, click
release 1
release 0
wait 1.5
print mouseHole/light
#> Playroom/mouseHole/light -18.70,3.40 inactive
print torch
#> Playroom/floor/ledge/torch -22.67,0.78 active

# The tower, the duck, the robot and the umbrella are as they were left.
pause
kill
#! --room Playroom
look greenBlock
print greenBlock
#> Playroom/floor/ledge/blueBlock/picture/Stack/greenBlock -22.50,1.94 active
print duck
#> Playroom/playMat/duck -16.15,1.50 active
print robot/eyes
#> Playroom/floor/robot/eyes -28.50,4.02 active
print umbrella/picture/open
#> Playroom/floor/ledge/umbrella/picture/open -16.00,1.59 active
carry leftBattery -26,5
print robot/eyes
#> Playroom/floor/robot/eyes -28.50,4.02 inactive

# A finger beside something small takes it, too.
look coin
press 0 24.9,0.85
move 0 28,1.5 0.4
release 0
wait 1
print coin
#> Playroom/floor/coin 27.50,1.95 active
