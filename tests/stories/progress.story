# A prize of five Stars: the number runs, and the star hops meanwhile.
#! --room Town
tap addStars
wait 0.5
print stars/board/number
#> TownScenery/stars/board/number 962.00,1014.00 active "2"
wait 1
print stars/board/number
#> TownScenery/stars/board/number 962.00,1014.00 active "5"

# The chest in the bedroom gives Diamonds and Fuel. With a full canister there is a way to spend it.
#! --room Bedroom
wait 0.5
tap treasureChest
wait 0.6
tap treasureChest
wait 0.6
tap treasureChest
tap doorToPlayroom
wait 3
print fuelButton/canisters
#> main/UICanvas/Menus/canisterPlace/fuelButton/canisters 1836.00,252.00 active "1"
print passButton
#> main/UICanvas/Menus/RightUpperCornerButtons/passMenu/passButton 1466.00,997.50 inactive

# A day later the pass begins, and a hand shows the way to it, but for when the view slides.
tap doorToBedroom
wait 86401
tap doorToPlayroom
wait 3
print passButton/days
#> main/UICanvas/Menus/RightUpperCornerButtons/passMenu/passButton/days 1466.00,974.50 active "9 d"
wait 1.5
print passButton/hand
#> main/UICanvas/Menus/RightUpperCornerButtons/passMenu/passButton/hand 1482.00,927.50 active
tap passButton
wait 4
print passScreen/content/clock/time
#> AlbumRoomScenery/progress/passScreen/content/clock/time 1000.00,986.00 active "9 d 23 h 59 min"
print commonRow/glow#2
#> AlbumRoomScenery/progress/passScreen/content/track/content/commonRow/rewardBox/glow 588.00,725.00 active
print commonRow/rewardBox#3/glow
#> AlbumRoomScenery/progress/passScreen/content/track/content/commonRow/rewardBox/glow 866.00,725.00 inactive
print vipRow/lock#10
#> AlbumRoomScenery/progress/passScreen/content/track/content/vipRow/rewardBox/lock 2875.00,343.40 active

# What a box holds slides in on a card, and is the child's from the first moment.
tap commonRow/rewardBox
wait 2
print prizeCard
#> AlbumRoomScenery/progress/popups/prizeCard 960.00,540.00 active
tap prizeCard/ok
wait 3
print commonRow/tick
#> AlbumRoomScenery/progress/passScreen/content/track/content/commonRow/rewardBox/tick 380.00,801.00 active
tap infoButton
wait 1.5
print infoWindow Transform.scale
#> [1, 1, 1]
tap infoWindow/ok
wait 1.5
print infoWindow Transform.scale
#> [0, 0, 0]
tap vipPrizes
wait 0.5
print vipScreen/prizePicture#10
#> AlbumRoomScenery/progress/vipScreen/content/board/prizes/prizePicture 1352.00,425.00 active
tap vipScreen/close
wait 1.5
press 0 later
wait 4
release 0
print later
#> AlbumRoomScenery/progress/passScreen/content/later 1840.00,500.00 inactive
tap backButton
wait 3
tap passButton
wait 4

# The battery is empty before the second card is there.
tap commonRow/rewardBox#2
pause
kill

#! --room Town
print stars/board/number
#> TownScenery/stars/board/number 962.00,1014.00 active "25"

#! --room Bedroom
wait 86401
tap doorToPlayroom
wait 6
print passButton/days
#> main/UICanvas/Menus/RightUpperCornerButtons/passMenu/passButton/days 1466.00,974.50 active "9 d"
print passButton/lesson
#> there is no passButton/lesson
tap passButton
wait 4
print commonRow/tick
#> AlbumRoomScenery/progress/passScreen/content/track/content/commonRow/rewardBox/tick 380.00,801.00 active
print commonRow/tick#2
#> AlbumRoomScenery/progress/passScreen/content/track/content/commonRow/rewardBox/tick 658.00,801.00 active
tap backButton
wait 3
print passButton/days
#> main/UICanvas/Menus/RightUpperCornerButtons/passMenu/passButton/days 1466.00,974.50 active "9 d"
