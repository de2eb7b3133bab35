# Blocks, a snow globe and a duck on wheels in the left part of the playroom.
#! --room Playroom
press 0 -2,9.3
move 0 8,9.3 0.4
release 0
wait 2

# Blocks stand on each other. Pulled out, one brings along what stands on it.
press 0 blueBlock
move 0 redBlock 0.5
release 0
wait 0.5
press 0 greenBlock
move 0 blueBlock 0.5
release 0
wait 0.5
print greenBlock
#> Playroom/floor/redBlock/picture/Stack/blueBlock/picture/Stack/greenBlock -25.40,3.32 active
press 0 blueBlock
move 0 -22.5,5 0.5
wait 0.2
release 0
wait 1
print greenBlock
#> Playroom/floor/ledge/blueBlock/picture/Stack/greenBlock -22.50,1.94 active
heard
#> jingle, hoot, land_wood, land_wood, land_wood

# Dropped from high up, the globe breaks, fades, and comes back whole.
press 0 snowGlobe
move 0 -20,7 0.5
release 0
wait 2
print snowGlobe/shards
#> Playroom/floor/ledge/snowGlobe/shards -14.40,0.94 active
wait 5
print snowGlobe
#> Playroom/floor/ledge/snowGlobe -14.40,1.31 inactive
wait 11
print snowGlobe/picture
#> Playroom/globeShelf/snowGlobe/picture -26.20,6.45 active

# The duck rolls the way it looks, to the end of the mat.
press 0 duck
move 0 playMat 0.5
wait 0.2
release 0
wait 3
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
press 0 duck
move 0 -18,1.5 0.5
wait 0.2
release 0
wait 4
print duck
#> Playroom/playMat/duck -16.15,1.50 active

# The tower and the duck are where they were left.
pause
kill
#! --room Playroom
press 0 -2,9.3
move 0 8,9.3 0.4
release 0
wait 2
print greenBlock
#> Playroom/floor/ledge/blueBlock/picture/Stack/greenBlock -22.50,1.94 active
print duck
#> Playroom/playMat/duck -16.15,1.50 active
