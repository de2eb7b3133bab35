# What a child finds in the yard beside the three games.
#! --room Playground

# Who is put on top of the slide comes down.
wait 5
carry ella 6.8,6.6
wait 1
print ella
#> Playground/slide/slideEnd/ella 9.50,3.10 active
# A ball sinks through the net, or bounces off the rim.
look hoop
carry ball 11.9,8.6
print ball
#> Playground/lawn/ledge/ball 11.90,0.96 active
heard
#> jingle, promenade, hum, hum, land_soft, land_soft, whoosh, bounce, bounce, bounce
press 0 ball
move 0 11.3,8.8 0.4
release 0
wait 0.4
print ball
#> Playground/lawn/ledge/ball 10.53,7.96 active
wait 2

# A dart that is thrown sticks. One that is let go falls.
look 16
press 0 dart
move 0 17.8,5 0.3
move 0 16.6,5.1 0.08
release 0
wait 1
print dart
#> Playground/dartboard/darts/dart 15.70,5.17 active
press 0 dart
move 0 17,5 0.3
wait 0.5
release 0
wait 1
print dart
#> Playground/lawn/ledge/dart 17.00,0.74 active

# The machine hums louder and smokes, and the other lever jumps.
press 0 smokeLever
move 0 18.6,4 0.5
print smokeLever
#> Playground/popcorn/smokeLever 18.60,3.95 active
release 0
press 0 gearLever
move 0 20.4,4 0.2
print gearLever SpriteRenderer.sprite
#> gear_left
move 0 21.6,4 0.2
print gearLever SpriteRenderer.sprite
#> gear_right
release 0

# The window opens, and the next tap shuts it. The robot drives about in its yard, also after a pause.
look 25.2
tap window
wait 0.3
print window/open
#> Playground/window/open 25.20,5.50 active
wait 3
tap 24.6,6.2
wait 0.3
print window/open
#> Playground/window/open 25.20,5.50 inactive
tap sweeper
reload
wait 5
print sweeper Nimbra1DustRobot.isOn
#> true

# A white shirt with a star becomes a red one with a moon.
look dyer
print dyer/patternButton SpriteRenderer.color
#> #ffffff80
carry starShirt dyer
tap redSwatch
tap dyeButton
wait 0.5
print starShirt Outfit.tintChannels
#> [#ec6a57]
tap patternButton
tap moonPattern
tap dyeButton
wait 0.5
print "starShirt/layers/torso/sticker" SpriteRenderer.sprite
#> moon_pattern
carry pullover dyer
print blocked
#> Playground/dyer/blocked 34.50,3.54 active
heard
#> bounce, bounce, land_plastic, land_plastic, hoot, land_plastic, land_plastic, click, click, land_wood, flutter, land_wood, flutter, beeps, jingle, promenade, hum, hum, land_soft, land_soft, pop, splash, click, pop, splash, land_soft, land_soft

# Each tap on the barrier is another way to blink, the fourth is none.
look barrier
tap barrier
tap barrier
tap barrier
tap barrier
tap billboard
look 45
tap hatSign
wait 1
print hat
#> PlaygroundScenery/hatSign/hat 45.95,8.10 active
wait 2
tap swing
wait 0.4
print seat
#> Playground/swing/axis/seat 45.53,3.95 active
wait 4
look 38
tap fuse
wait 0.5
heard
#> click, click, click, click, click, hum, pop, hum, land_soft, whoosh, hoot, click
wait 30
heard
#> land_paper, hoot, hoot

# Whoever sits down on the swing swings, and its ropes still hold the seat after a save has cut that off. The lamps still rest.
look swing
carry jonas swingSeat
wait 0.4
print swingRope LineRenderer.positions
#> [[46.35, 6.16, 0], [45.454, 4.056, 0]]
reload
wait 8
print swing/jonas
#> Playground/swing/axis/seat/swingSeat/jonas 46.90,3.66 active
print swingRope LineRenderer.positions
#> [[46.35, 6.16, 0], [46.38, 3.66, 0]]
print fuse/lever Transform.rotation
#> [0, 0, -0.966, 0.259]
