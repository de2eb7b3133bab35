# Whoever tests the town gets at once what a child has to play for.
#! --room Town --build development
print cheatButton Image.color
#> #00ff00
tap cheatButton
print cheatButton Image.color
#> #ff0000
tap starsCheat
tap cardsCheat
print stickerBox#3
#> main/backstage/cheatPanel/page/stickerBox 1129.00,628.00 active
tap cardsCheat
print stickerBox#4
#> there is no stickerBox#4
tap stickerButton#2
tap packsCheat
print stickerBox
#> there is no stickerBox
tap noPacks
tap rarePack
tap unlockPuzzles
tap cheatButton
print cheatPanel
#> main/backstage/cheatPanel 210.00,1070.00 inactive

# A way into each room, but not by chance. The next one tells of the pack, and the album has the sticker.
tap testButton
wait 1
tap testButton
print testPanel
#> main/backstage/test/testPanel 770.00,540.00 inactive
tap testButton
print testPanel
#> main/backstage/test/testPanel 770.00,540.00 active
tap roomButton#3
wait 2
tap testButton
print testPanel
#> main/backstage/test/testPanel 770.00,540.00 inactive
print albumButton/mark
#> main/UICanvas/Menus/RightUpperCornerButtons/albumButton/mark 1742.00,1035.50 active
tap albumButton
wait 4
print albumScreen/content/board/number
#> AlbumRoomScenery/progress/albumScreen/content/board/number 1837.00,1028.00 active "10000"

# A wheel turns once more, all puzzles can be played, and kits of advertisements test themselves.
#! --room Bedroom --build development --ads --seed 4
wait 0.5
tap roboVacuum
wait 4
print roboWheel/spinButton
#> AlbumRoomScenery/roboWheel/content/screen/bottom/panel/spinButton 960.00,98.00 active
tap roboWheel/spinButton
wait 12
tap prizeCard/ok
wait 4
print roboWheel/adButton
#> AlbumRoomScenery/roboWheel/content/screen/bottom/panel/adButton 960.00,98.00 active
tap cheatButton
tap skipAd
tap unlockPuzzles
print roboWheel/spinButton
#> AlbumRoomScenery/roboWheel/content/screen/bottom/panel/spinButton 960.00,15.59 active
tap adTest
print testAd/network
#> Survivors/testAd/television/network 890.00,380.00 active "test suite"

# Copies of people try on copies of what lies about.
#! --room Bedroom --build development
tap testButton
tap testButton
tap dimensionButton
tap nextPerson
wait 0.1
print main/anna
#> main/anna 0.00,2.11 active
tap nextHat
tap nextShoe
tap outfitButton
print "anna/Torso Socket/raincoat"
#> main/anna/body/trunk/Torso/Torso Socket/raincoat 0.00,2.61 active
tap changeState
print main/anna CharacterController.state
#> Sitting
tap dimensionButton
print testPanel/checks
#> main/backstage/test/testPanel/checks 770.00,540.00 active

# The town takes another game for installed, speaks the next language, and has a present before its day.
#! --room Kitchen --build development
tap testButton
tap testButton
tap gamesPage
tap harbourRow/installed
print harbourRow/installed Toggle.isOn
#> true
tap consolePage
print languageOption/label
#> main/backstage/test/testPanel/checks/pages/console/languageOption/label 580.00,446.00 active "Target Language: English"
tap languageOption
print languageOption/label
#> main/backstage/test/testPanel/checks/pages/console/languageOption/label 580.00,446.00 active "Target Language: German"
tap giftPage
tap nextGift
wait 3
print drum
#> Playroom/floor/drum -3.40,1.20 active
