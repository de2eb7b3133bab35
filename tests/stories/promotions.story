# Below the play button a strip shows the other games of the family, one after the other.
#! --room MainMenu
wait 1
print stripButton
#> Survivors/strip(Clone)/stripButton 960.00,172.00 active

# Whoever taps it answers a question first.
tap stripButton
wait 0.3
print board/close
#> Survivors/parentalGate(Clone)/board/close 1432.00,868.00 active
tap board/close
wait 0.3
print stripButton
#> Survivors/strip(Clone)/stripButton 960.00,172.00 active

# In the rooms it is gone, and there again when the child comes home.
tap playButton
wait 3
print stripButton
#> Survivors/strip(Clone)/stripButton 960.00,172.00 inactive
tap menuButton
wait 2
tap homeButton
wait 3
print stripButton
#> Survivors/strip(Clone)/stripButton 960.00,172.00 active
