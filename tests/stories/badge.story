# On the left of the title screen a badge in a star shows other games of the family. Twice as wide, it grows for the farm.
#! --room MainMenu --ads
wait 1.5
print badgeButton RectTransform.sizeDelta
#> [140, 140]
wait 4
print badgeButton RectTransform.sizeDelta
#> [279.787, 140]
wait 2
print badgeButton RectTransform.sizeDelta
#> [140.213, 140]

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
#> Survivors/star(Clone)/badgeButton 80.00,610.00 inactive
