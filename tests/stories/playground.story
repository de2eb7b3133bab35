# The yard behind the playroom, and three games in cabinets.
#! --room Playroom

# On the first visit the view comes down from the sky, with the name of the place. Never again.
look doorToPlayground
tap doorToPlayground
wait 1.5
print gameName
#> Playground/arrival/title/gameName 960.00,660.00 active
print fruitCabinet
#> Playground/fruitCabinet -3.60,3.00 active
wait 4
print gameName
#> Playground/arrival/title/gameName 2960.00,660.00 inactive
tap doorToPlayroom
wait 2
look doorToPlayground
tap doorToPlayground
wait 1.5
print gameName
#> Playground/arrival/title/gameName 2960.00,660.00 inactive

# Fruits fly up, and are cut while the finger is quick.
tap fruitCabinet
wait 6
print screen/panel
#> FruitGameScenery/screen/panel 960.00,540.00 active
tap playButton
wait 2.5
print screen/panel
#> FruitGameScenery/screen/panel 960.00,540.00 inactive
press 0 -8,5
move 0 8,5 0.25
move 0 -8,7 0.25
move 0 8,3 0.25
release 0
tap exitButton
wait 3
print fruitCabinet
#> Playground/fruitCabinet -3.60,3.00 active

# The town rushes past as long as a finger holds him, and no longer.
tap flightCabinet
wait 4
tap startButton
wait 1
print scoreText
#> FlightGameScenery/screen/points/scoreText 210.00,1006.00 active "0"
press 0 kiteFlyer
move 0 -5,4 2
print scoreText
#> FlightGameScenery/screen/points/scoreText 210.00,1006.00 active "89"
release 0
wait 1
print scoreText
#> FlightGameScenery/screen/points/scoreText 210.00,1006.00 active "89"
tap exitButton
wait 3

# Each tap is a jump, and none costs the game.
tap treeCabinet
wait 4
tap playButton
print climber
#> TreeGameScenery/tree/place/climber 2.70,4.14 active
wait 12
print lastScore
#> TreeGameScenery/screen/panel/again/lastScore 960.00,640.00 active "0"
tap playButton
tap leftSide
tap exitButton
wait 3
print treeCabinet
#> Playground/treeCabinet 1.80,3.00 active

# Who is called away from a game finds its cabinet again.
tap fruitCabinet
wait 4
pause
kill

#! --log
wait 2
tap playButton
wait 4
print fruitCabinet
#> Playground/fruitCabinet -3.60,3.00 active

#! --room Arcade

# They stand in the arcade, too. Then the way out leads there.
look treeCabinet
tap treeCabinet
wait 4
tap exitButton
wait 3
print treeCabinet
#> Arcade/tallGames/treeCabinet 82.78,2.60 active
