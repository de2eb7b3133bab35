# The round button unfolds the others. One brings the night and shows the sun then, another one rain.
#! --room Kitchen
print dayNightButton
#> main/UICanvas/Menus/menuButton/buttons/dayNightButton 1840.00,998.00 inactive
tap menuButton
wait 2
print dayNightButton
#> main/UICanvas/Menus/menuButton/buttons/dayNightButton 1592.00,828.00 active
tap dayNightButton
wait 1
print dayNightButton Image.sprite
#> light
tap weatherButton
wait 0.5
print weatherButton Image.sprite
#> rain
tap menuButton
wait 1
print dayNightButton
#> main/UICanvas/Menus/menuButton/buttons/dayNightButton 1840.00,998.00 inactive

# One leads to the street. There it does nothing, and the star counter gives way to the open bar.
tap menuButton
wait 2
tap entranceButton
wait 2
print stars/board Transform.scale
#> [1, 1, 1]
tap menuButton
wait 2
print entranceButton Image.color
#> #ffffff80
print stars/board Transform.scale
#> [0, 0, 0]
tap entranceButton
wait 1
print car
#> Town/car -7.30,1.58 active
tap homeButton
wait 2
print playButton
#> MainMenuScenery/menu/playButton 960.00,450.00 active
print menuButton
#> main/UICanvas/Menus/menuButton 1840.00,998.00 inactive
