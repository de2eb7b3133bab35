# What a child finds out in the main menu.
#! --room MainMenu

print version/text Text.text
#> v1.0-s1-1-a
press 0 helpButton
wait 0.15
print helpButton Transform.scale
#> [0.7, 0.7, 0.7]
release 0
wait 0.3
print helpPopup Transform.scale
#> [1, 1, 1]
tap helpPopup/close
wait 0.3
print helpPopup Transform.scale
#> [0, 0, 0]

# Several quick taps open it, and close nothing. Nor does a thumb that only holds the tablet.
wait 1
tap helpButton 3
press 0 -8,1
wait 1.5
release 0
wait 0.3
print helpPopup Transform.scale
#> [1, 1, 1]
wait 0.3
tap -8,1
wait 0.3
print helpPopup Transform.scale
#> [0, 0, 0]

# The second finger takes over what the first one has begun. A language has to be held, or one tap of a small child would
# be enough.
tap languageButton
wait 1
press 0 helpButton
wait 1.1
press 1 languageButton
release 0
wait 2
release 1
wait 0.2
print languageButton/label
#> MainMenuScenery/menu/languageButton/label 1730.00,80.00 active "Deutsch"
print helpPopup Transform.scale
#> [0, 0, 0]

# The town still speaks it after the next start.
wait 1
kill

#! --room MainMenu
print title/text
#> MainMenuScenery/menu/title/text 960.00,933.00 active "Die kleine Stadt"
