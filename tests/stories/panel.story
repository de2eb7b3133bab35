# On the right of the title screen a panel unfolds, a little too far and back, and four games pop up.
#! --room MainMenu
wait 0.2
print board RectTransform.sizeDelta
#> [176, 753.9]
wait 0.3
print board RectTransform.sizeDelta
#> [176, 718]
wait 2
print board RectTransform.sizeDelta
#> [176, 718]
print panelGame#4
#> Survivors/panel(Clone)/board/panelGame 1812.00,376.00 active
print panelGame#5
#> there is no panelGame#5

# Each leads to its game, if a grown-up agrees.
tap panelGame
wait 0.3
print board/close
#> Survivors/parentalGate(Clone)/board/close 1432.00,868.00 active
tap board/close
wait 0.3

# Its top opens a page over the whole screen, without a question. A second tap changes nothing.
tap panelTop
tap panelTop
wait 2
print moreGames(Clone)#2
#> there is no moreGames(Clone)#2
print tiles/title
#> Survivors/moreGames(Clone)/view/groups/tiles/title 960.00,565.00 active "More games"
print band/title
#> Survivors/moreGames(Clone)/view/groups/band/card/texts/title 1478.00,881.00 active "The harbour"
print band/description
#> Survivors/moreGames(Clone)/view/groups/band/card/texts/description 1478.00,751.00 active "Sail out, fish, and see who is waiting on the quay."
print tile#4
#> Survivors/moreGames(Clone)/view/groups/tiles/items/tile 1395.00,375.00 active
wait 4
print band/title
#> Survivors/moreGames(Clone)/view/groups/band/card/texts/title 1478.00,881.00 active "The lighthouse"
tap tile
wait 0.3
print parentalGate(Clone)
#> Survivors/parentalGate(Clone) 960.00,540.00 active

# The back key closes what lies uppermost.
back
wait 0.3
print parentalGate(Clone)
#> there is no parentalGate(Clone)
print tile
#> Survivors/moreGames(Clone)/view/groups/tiles/items/tile 525.00,375.00 active
tap closeGames
wait 0.3
print tile
#> there is no tile

# It can be opened again. In the rooms there is nothing of all that.
tap panelTop
wait 1
print tile
#> Survivors/moreGames(Clone)/view/groups/tiles/items/tile 525.00,375.00 active
back
wait 0.3
print tile
#> there is no tile
tap playButton
wait 3
print panelTop
#> Survivors/panel(Clone)/board/panelTop 1812.00,912.00 inactive
