# When no pack is left, there is a wheel for more.
#! --room Town --ads
tap albumButton
wait 4
tap packsButton
wait 2
tap openButton
wait 3
# The back key turns the cards before it leads out.
back
wait 0.5
back
wait 0.5
back
wait 3
tap morePacks
wait 2
tap packWheel/spinButton
wait 6
print packCard
#> AlbumRoomScenery/progress/popups/packCard 960.00,540.00 active
wait 2
print packCard
#> AlbumRoomScenery/progress/popups/packCard -740.00,540.00 active
tap packWheel/back
wait 2
tap bookButton
wait 2
tap backButton
wait 4
print albumButton/mark
#> main/UICanvas/Menus/RightUpperCornerButtons/albumButton/mark 1742.00,960.50 active

# The robot that vacuums the bedroom has a wheel of prizes. A tap on it spins it, a card shows what it has given, and a tap beside it leads out.
#! --room Bedroom --ads
wait 0.5
tap roboVacuum
wait 4
print roboWheel/spinButton
#> AlbumRoomScenery/roboWheel/content/screen/bottom/panel/spinButton 960.00,98.00 active
tap roboWheel/disc
wait 12
print prizeCard
#> AlbumRoomScenery/progress/popups/prizeCard 960.00,540.00 active
back
wait 1
print prizeCard
#> AlbumRoomScenery/progress/popups/prizeCard -740.00,540.00 active
wait 4
tap 7,2
wait 4
print roboVacuum
#> Bedroom/roboVacuum -6.70,1.00 active

# The one of the pass gives everything twice.
#! --room Bedroom --ads
wait 86404
tap doorToPlayroom
wait 5
tap passButton
wait 4
tap wheelButton
wait 2
tap passWheel/spinButton
wait 9
print passPrize/card1
#> AlbumRoomScenery/progress/passPrize/content/row/card1 703.00,520.00 active
print passPrize/card2
#> AlbumRoomScenery/progress/passPrize/content/row/card2 1217.00,520.00 active
tap closeReward
wait 2
print passWheel/adButton
#> AlbumRoomScenery/passWheel/content/screen/bottom/panel/adButton 960.00,98.00 active
tap passWheel/back
wait 2
print passScreen/content
#> AlbumRoomScenery/progress/passScreen/content 960.00,540.00 active
tap passScreen/backButton
wait 4

# A full canister takes the child along a road, faster while the pedal is held.
#! --room Bedroom
wait 0.5
tap treasureChest
wait 0.6
tap treasureChest
wait 0.6
tap doorToPlayroom
wait 3
tap fuelButton
wait 3
press 0 pedal
wait 8
release 0
wait 4

# In the store a bag comes to the front, opens, and a card shows its prize. Five of them are seen together at the end.
tap hook/bag
wait 1
print bagPlace/bag
#> GiftStoreScenery/bagPlace/bag 0.00,3.60 active
tap bagPlace
wait 3
print prizeButton
#> GiftStoreScenery/shop/panel/holder/prizeButton 960.00,350.00 active
tap prizeButton
wait 2
tap hook/bag
wait 1
tap bagPlace
wait 3
tap prizeButton
wait 2
tap hook/bag
wait 1
tap bagPlace
wait 3
tap prizeButton
wait 2
tap hook/bag
wait 1
tap bagPlace
wait 3
tap prizeButton
wait 2
tap hook/bag
wait 1
tap bagPlace
wait 3
tap prizeButton
wait 2
print wonPrizes/prize2/text
#> GiftStoreScenery/shop/wonPrizes/content/row/prize2/try/text 590.00,390.00 active "Try it"
print wonPrizes/prize5
#> GiftStoreScenery/shop/wonPrizes/content/row/prize5 1700.00,540.00 active
tap closePrizes
wait 3

# One of them is a lamp, which stands in the bedroom from then on.
look doorToBedroom
tap doorToBedroom
wait 3
look storeShelf
print moonLamp
#> Bedroom/storeShelf/moonPlace/moonLamp 25.65,8.16 active
tap moonLamp
wait 0.5
print moonLamp/lit
#> Bedroom/storeShelf/moonPlace/moonLamp/lit 25.65,8.16 active
