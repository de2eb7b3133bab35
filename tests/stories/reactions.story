# Things answer to fingers, places and each other.
#! --room Playroom
look 39

# Fireflies glow while their jar hangs on its hook.
press 0 fireflyJar
move 0 jarShelf 0.5
wait 0.2
release 0
wait 1
print fireflyJar/glow
#> Playroom/jarShelf/fireflyJar/glow 33.20,5.73 inactive
carry fireflyJar jarHook
print fireflyJar/glow
#> Playroom/jarHook/fireflyJar/glow 33.20,7.35 active

# A brick grows before the magnifier, wakes the owl at its feet, and does not taste of a fly.
press 0 brick
move 0 magnifier 0.5
wait 1
print brick Transform.scale
#> [1.5, 1.5, 1.5]
move 0 46.4,1.8 0.5
wait 0.5
print brick Transform.scale
#> [1, 1, 1]
print owl/openEyes
#> Playroom/owl/openEyes 46.40,4.32 inactive
release 0
wait 1
print owl/openEyes
#> Playroom/owl/openEyes 46.40,4.32 active
press 0 brick
move 0 chameleon 0.5
wait 0.5
print owl/openEyes
#> Playroom/owl/openEyes 46.40,4.32 inactive
release 0
wait 1
print chameleon/frown
#> Playroom/chameleon/frown 43.85,7.18 active
carry brick 38,3
print chameleon/frown
#> Playroom/chameleon/frown 43.85,7.18 inactive
carry fly chameleon
print chameleon/smile
#> Playroom/chameleon/smile 43.85,7.18 active
quit

#! --room Playroom
print fireflyJar/glow
#> Playroom/jarHook/fireflyJar/glow 33.20,7.35 active
print chameleon/smile
#> Playroom/chameleon/smile 43.85,7.18 active
quit

# Each tap on the radio plays the next song, and one cord draws both curtains.
#! --room Kitchen
heard
#> jingle, promenade
tap radio
wait 0.5
tap radio
wait 0.5
print radio ActionAudioControls.audioModuleIndex
#> 2
quit
#! --room Kitchen
tap radio
wait 0.5
print radio ActionAudioControls.audioModuleIndex
#> 1
tap cord
wait 0.2
print leftCurtain Transform.scale
#> [0.572, 1, 1]
print rightCurtain Transform.scale
#> [0.24, 1, 1]
wait 1.5
print rightCurtain Transform.scale
#> [1, 1, 1]
tap cord
wait 1.5
print leftCurtain Transform.scale
#> [0.24, 1, 1]
quit

# The traffic light goes on with the light that was on.
#! --room Town
tap trafficLight
wait 1.5
print trafficLight/yellow
#> Town/trafficLight/yellow 6.05,4.43 active
quit
#! --room Town
print trafficLight/yellow
#> Town/trafficLight/yellow 6.05,4.43 active
wait 1.2
print trafficLight/green
#> Town/trafficLight/green 6.05,3.88 active
