# A game that is started with advertisements has buttons on its title screen that try them. A film fills the screen until
# it is over.
#! --room MainMenu --ads
wait 2
print tryReward
#> MainMenuScenery/menu/adExamples/tryReward 110.00,580.00 active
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
tap hideBanner
wait 0.1
print testBanner
#> there is no testBanner

# The town has none by itself.
#! --room MainMenu
print tryReward
#> MainMenuScenery/menu/adExamples/tryReward 110.00,580.00 inactive
