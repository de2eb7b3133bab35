# A board, a wall and a fence in the store.
#! --room Store

look chalkboard
press 0 chalkboard
move 0 65.5,7 0.3
print whiteChalk
#> Store/chalkboard/whiteChalk 65.50,7.00 active
move 0 70.5,7 0.3
release 0
wait 0.5
print whiteChalk
#> Store/chalkboard/whiteChalk 65.10,4.98 active
tap sponge
wait 0.5
press 0 chalkboard
move 0 67,7 0.5
release 0
print chalkboard Blackboard.currentChalk
#> [Store/chalkboard/sponge, #3f6b5c, 0.09, true, [1.9, -1.38, 0]]
heard
#> jingle, promenade, hum, chalk, click, wipe

# The roses stay on the bricks.
look fence
press 0 graffitiSpray
move 0 graffitiWall 0.3
wait 0.1
release 0
wait 1
print graffitiWall SpriteRenderer.sprite
#> graffiti
# Two seconds of painting.
press 0 greenBrush
move 0 72,3.6 0.4
move 0 74,3.6 1
print fence SpriteRenderer.color
#> #cae8b7
move 0 72,3.6 0.7
move 0 74,3.6 0.7
release 0
print fence SpriteRenderer.color
#> #a9d98a
heard
#> clink, puff, spray, ding, clink, land_wood, wipe, wipe, wipe, wipe, wipe, wipe

#! --room Store
wait 1
print graffitiWall SpriteRenderer.sprite
#> graffiti
print fence SpriteRenderer.color
#> #a9d98a
look fence
# A finger wipes, and the wall goes on with what is there.
press 0 graffitiWall
move 0 73.5,7 0.2
release 0
print graffitiWall SpriteRenderer.sprite
#> graffiti
# The same colour once more changes nothing.
press 0 greenBrush
move 0 72,3.6 0.4
move 0 74,3.6 1
release 0
print fence SpriteRenderer.color
#> #a9d98a
