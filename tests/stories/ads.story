# A game that is started with advertisements has buttons on its title screen that try them. A film fills the screen until
# it is over.
#! --room MainMenu --ads
wait 2
print tryReward
#> MainMenuScenery/menu/adExamples/tryReward 580.00,86.00 active
tap tryReward
wait 1
print testAd/television/network
#> Survivors/testAd/television/network 890.00,380.00 active "mediationkit"
wait 5
print testAd
#> there is no testAd

# Whoever closes it has not seen it.
tap tryReward
wait 1
tap testAd/close
wait 0.1
print testAd
#> there is no testAd

tap tryBanner
wait 0.1
print testBanner/strip/network
#> Survivors/testBanner/strip/network 960.00,1042.50 active "mediationkit"
wait 0.5
tap hideBanner
wait 0.1
print testBanner
#> there is no testBanner

# In the town a strip lies along the upper edge, and the menus and what a child holds stay below it.
#! --room Kitchen --ads
wait 2
print testBanner/strip
#> Survivors/testBanner/strip 960.00,1080.00 active
print menuButton
#> main/UICanvas/Menus/menuButton 1840.00,923.00 active
press 0 cup
move 0 0,9.8 0.5
wait 0.5
print cup
#> Kitchen/cup 0.00,8.86 active
release 0

# It makes room for the phone, also when the child comes back to the game, and for the book of presents.
tap menuButton
wait 1
tap phoneButton
wait 1
print testBanner
#> there is no testBanner
pause
resume
wait 0.5
print testBanner
#> there is no testBanner
back
wait 1
print testBanner
#> Survivors/testBanner 960.00,540.00 active
tap menuButton
wait 1
tap giftButton
wait 1
print giftBook
#> main/UICanvas/Gift Menu Holder/giftMenu/giftBook 960.00,540.00 active
print testBanner
#> there is no testBanner
tap giftBook/closeBook
wait 1
print testBanner
#> Survivors/testBanner 960.00,540.00 active

# After every fifth door comes a page.
tap doorToTown
wait 2
print stars/board
#> TownScenery/stars/board 920.00,939.00 active
tap doorToKitchen
wait 2
tap doorToTown
wait 2
tap doorToKitchen
wait 2
print testAd
#> there is no testAd
tap doorToTown
wait 2
print testAd
#> Survivors/testAd 960.00,540.00 active
tap testAd/close
wait 0.1
print testAd
#> there is no testAd
print testBanner
#> Survivors/testBanner 960.00,540.00 active

# The town has none by itself.
#! --room MainMenu
print tryReward
#> MainMenuScenery/menu/adExamples/tryReward 580.00,86.00 inactive
#! --room Kitchen
wait 2
print menuButton
#> main/UICanvas/Menus/menuButton 1840.00,998.00 active
print testBanner
#> there is no testBanner
