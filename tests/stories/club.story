# Music and lamps in the club.
#! --room Club

# A lamp after the other, every second one, all of them by turns, all at once, and none.
tap fairyLights
wait 0.2
print fairyLights/bulb1
#> Club/fairyLights/bulb1 5.70,7.66 active
wait 0.5
print fairyLights/bulb1
#> Club/fairyLights/bulb1 5.70,7.66 inactive
print fairyLights/bulb2
#> Club/fairyLights/bulb2 6.90,7.66 active
tap fairyLights
wait 0.3
print fairyLights/bulb2
#> Club/fairyLights/bulb2 6.90,7.66 inactive
print fairyLights/bulb3
#> Club/fairyLights/bulb3 8.10,7.66 active
tap fairyLights
wait 1
print fairyLights/bulb1
#> Club/fairyLights/bulb1 5.70,7.66 active
print fairyLights/bulb3
#> Club/fairyLights/bulb3 8.10,7.66 active
print fairyLights/bulb5
#> Club/fairyLights/bulb5 10.50,7.66 inactive
tap fairyLights
wait 0.3
print fairyLights/bulb5
#> Club/fairyLights/bulb5 10.50,7.66 active
tap fairyLights
wait 0.3
print fairyLights/bulb5
#> Club/fairyLights/bulb5 10.50,7.66 inactive
heard
#> jingle, promenade, drum_kit, hum, click, click, click, click, puff, click

# Three tunes, and the fourth tap ends the music box.
tap musicBox
wait 1
print musicBox/lamp1
#> Club/musicTable/musicBox/lamp1 7.30,4.70 active
pause
resume
wait 1
print musicBox/lamp1
#> Club/musicTable/musicBox/lamp1 7.30,4.70 active
tap musicBox
wait 1
tap musicBox
wait 1
tap musicBox
wait 0.3
print musicBox/lamp1
#> Club/musicTable/musicBox/lamp1 7.30,4.70 inactive
heard
#> click, lullaby, ding, click, waltz, click, mobile, click

# Without a coin the jukebox stays silent. Another record takes another coin.
tap jukeboxButton
wait 0.3
heard
#> click
carry coin jukeboxSlot
wait 0.5
# Several quick taps are one, and cost no coin.
tap jukeboxButton 3
wait 0.5
heard
#> clink, clink, click, radio, click, click
print jukebox/notes
#> Club/jukebox/notes 3.80,7.20 active
tap jukeboxRight
tap jukeboxRight
wait 1.2
print jukebox/notes
#> Club/jukebox/notes 3.80,7.20 inactive
print jukebox JukeBox.audioIndex
#> 2
tap jukeboxButton
wait 0.3
heard
#> click, click, click

# Who comes back hears the chosen record go on. A string of lamps plays on, and the music box is off.
carry coin jukeboxSlot
wait 0.5
tap jukeboxButton
tap fairyLights
tap musicBox
wait 0.5
tap doorToArcade
wait 5
#! --room Club
wait 1
heard
#> jingle, promenade, arcade, drum_kit, hum
print musicBox/lamp1
#> Club/musicTable/musicBox/lamp1 7.30,4.70 inactive
wait 3
print jukebox JukeBox.isCanPlay
#> true
print fairyLights LightsAnimation.isOn
#> true

# Everybody on the floor dances, and the lamps of the desk follow the tune. The fourth tap ends it.
look djDesk
heard
#> puff, ding
carry lotta 16.8,2.4
carry karl 19.5,2.2
print danceFloor/lotta
#> Club/danceFloor/lotta 16.80,1.85 active
print danceFloor/karl
#> Club/danceFloor/karl 19.50,1.83 active
print danceFloor CharacterDanceMoves.dancingIsOn
#> false
tap djDesk
wait 2
print danceFloor CharacterDanceMoves.dancingIsOn
#> true
print deskLamps/lamp1 SpriteRenderer.color
#> #ffb37a
tap djDesk
wait 1
print djDesk DJStand.currentClipIndex
#> 1
tap djDesk
wait 1
tap djDesk
wait 1
print djDesk DJStand.isOn
#> false
heard
#> land_soft, land_soft, click, disco, click, samba, click, robot_dance, click
# Nobody is saved on the floor, and after a mere pause they dance on.
pause
resume
wait 1
print danceFloor Framework.Core.Sockets.Socket.elements
#> [Club/danceFloor/lotta, Club/danceFloor/karl]
pause
kill
#! --room Club
wait 1
print danceFloor Framework.Core.Sockets.Socket.elements
#> []

# Drums are silent without a stick.
look 23
carry lotta drumSeat
wait 0.5
print drumSeat DrumsController.handRight
#> Club/drums/drumSeat/lotta/body/trunk/shoulder right/Arm Right/Hand Right Socket
carry drumstick lotta
wait 1
print lotta/drumstick
#> Club/drums/drumSeat/lotta/body/trunk/shoulder left/Arm Left/Hand Left Socket/drumstick 26.37,5.05 active
