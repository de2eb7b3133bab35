# On the left of the title screen a badge in a star shows other games of the family. Twice as wide, it grows for the farm.
#! --room MainMenu
wait 1.5
print badgeButton
#> Survivors/star(Clone)/badgeFace/face/badgeButton 150.00,610.00 active
wait 4
print badgeButton
#> Survivors/star(Clone)/badgeFace/face/badgeButton 219.89,610.00 active
wait 2
print badgeButton
#> Survivors/star(Clone)/badgeFace/face/badgeButton 150.11,610.00 active

# It leads there, too, if a grown-up agrees.
tap badgeButton
wait 0.3
print board/close
#> Survivors/parentalGate(Clone)/board/close 1432.00,868.00 active
tap board/close

# In the rooms it is gone.
tap playButton
wait 3
print badgeButton
#> Survivors/star(Clone)/badgeFace/face/badgeButton 150.11,610.00 inactive
