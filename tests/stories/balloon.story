# A balloon hangs limp on its hook, far on the right of the playroom.
#! --room Playroom
look 58
heard
#> jingle, promenade, hoot

# Mia blows it up in two breaths. Let go, it sinks slowly, and bounces.
press 0 balloon
move 0 miasMouth 0.5
wait 2.5
print balloon Balloon.inflatedWithBreath
#> true
heard
#> bounce, puff, puff
move 0 56.5,7 0.5
wait 0.3
release 0
wait 1
print balloon
#> Playroom/floor/ledge/balloon 56.24,6.14 active
wait 5
print balloon
#> Playroom/floor/ledge/balloon 56.24,0.76 active
heard
#> bounce, bounce, bounce

# One breath too many. Later another one hangs there.
press 0 balloon
move 0 miasMouth 0.5
wait 2
heard
#> bounce, puff, bang
release 0
wait 33
print balloon
#> Playroom/balloonHook/balloon 54.00,7.10 active
print balloon Balloon.inflatedWithBreath
#> false

# With helium it rises to the ceiling, and stays in the hand of whoever gets it.
carry balloon heliumBottle
wait 16
print balloon
#> Playroom/balloon 55.40,7.19 active
heard
#> bounce, bounce, bounce, hiss
carry balloon 52.7,2.2
print balloon
#> Playroom/floor/mia/body/trunk/shoulder left/Arm Left/Hand Left Socket/balloon 52.81,3.83 active

# Who breathes it in has a squeaky voice.
press 0 balloon
move 0 miasMouth 0.5
wait 2
print balloon Balloon.inflatedWithHelium
#> false
heard
#> bounce, bounce, bounce, deflate
move 0 54,5 0.5
wait 0.3
release 0
wait 2
print balloon
#> Playroom/floor/ledge/balloon 53.47,1.45 active

# A tap bursts a full one.
carry balloon heliumBottle
wait 3
heard
#> bounce, bounce, bounce, hiss
tap balloon
wait 1
heard
#> bounce, squeak, bang
wait 32
print balloon
#> Playroom/balloonHook/balloon 54.00,7.10 active

#! --room Playroom
look 58
# Under the sky it flies away, and hangs limp on its hook again later.
carry balloon heliumBottle
wait 3
press 0 balloon
move 0 50.2,7.5 0.5
wait 9.4
move 0 doorToTown 0.5
wait 4
release 0
wait 5
print balloon
#> Town/balloon 4.00,5.89 active
wait 25
print balloon
#> Town/balloon 4.00,25.00 inactive
tap doorToPlayroom
wait 3
print balloon
#> Playroom/balloonHook/balloon 54.00,7.10 active
wait 32
print balloon
#> Playroom/balloonHook/balloon 54.00,7.10 active

# Full, taken away and brought back in one go it bursts as well.
look 58
heard
#> jingle, promenade, hoot, bounce, bounce, hiss, bounce, door, hoot
press 0 balloon
move 0 miasMouth 0.5
wait 2.5
move 0 56.5,7 0.5
wait 0.3
move 0 miasMouth 0.5
wait 2
heard
#> bounce, puff, puff, puff, bang
release 0

# Pulled off the bottle while that fills it, it follows the finger, and rises when that lets go.
wait 33
press 0 balloon
move 0 heliumBottle 0.2
wait 0.1
release 0
wait 0.03
press 0 55.6,4.28
move 0 57.9,1 0.2
wait 3
print balloon
#> Playroom/balloon 57.63,1.42 active
release 0
wait 3
print balloon
#> Playroom/balloon 57.63,5.76 active
