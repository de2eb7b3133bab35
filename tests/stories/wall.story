# A spray can leaves its sun on the wall.
#! --room Playroom
look spraySun
press 0 spraySun
move 0 paintWall 0.3
move 0 63.4,7.3 0.3
move 0 66.8,6.8 0.4
move 0 63.4,6.3 0.4
move 0 66.8,5.8 0.4
move 0 63.4,5.3 0.4
move 0 66.8,4.8 0.4
print paint PaintableArea.finishedTextureIndex
#> -1
move 0 60,2 0.5
release 0
wait 1
print paint PaintableArea.finishedTextureIndex
#> 0

# It is still there the next time, and water wipes it off.
quit

#! --room Playroom
look paint
print paint PaintableArea.finishedTextureIndex
#> 0
press 0 sprayWater
move 0 paintWall 0.3
move 0 63.4,7.3 0.3
move 0 66.8,6.8 0.4
move 0 63.4,6.3 0.4
move 0 66.8,5.8 0.4
move 0 63.4,5.3 0.4
move 0 66.8,4.8 0.4
move 0 60,2 0.5
release 0
wait 1
print paint PaintableArea.finishedTextureIndex
#> -1
