# The title screen leads into the town, doors lead on, and the next time the child goes on where it was.
#! --room MainMenu
tap playButton
wait 1
print car
#> Town/car -7.30,1.58 active
tap doorToKitchen
wait 1
press 0 -2,9.7
move 0 -5,9.7 0.5
wait 0.3
release 0
wait 1.5
tap doorToPlayroom
wait 1
print teddy
#> Playroom/floor/teddy 4.10,2.30 active
tap menuButton
wait 2
tap homeButton
wait 1
print playButton
#> MainMenuScenery/menu/playButton 960.00,450.00 active
press 0 redHouse
move 0 -3.3,4.5 0.2
release 0
wait 1
print teddy
#> Playroom/floor/teddy 4.10,2.30 active
#! --room MainMenu
tap playButton
wait 1
print teddy
#> Playroom/floor/teddy 4.10,2.30 active
tap doorToKitchen
wait 1
print cup
#> Kitchen/shelf/cup 4.00,6.91 active
