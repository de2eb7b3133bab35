# The first pack holds a car, a tree and a sun. Its cards fly to the album one by one.
#! --room Town --with tests/stories/albums
tap addStars
wait 1
tap albumButton
wait 4
print townAlbum
#> AlbumRoomScenery/progress/albumScreen/content/row/albums/townAlbum 960.00,357.98 active
print gardenAlbum/lock
#> AlbumRoomScenery/progress/albumScreen/content/row/albums/gardenAlbum/lock 1580.00,570.80 active
print packsButton/mark
#> AlbumRoomScenery/progress/albumScreen/content/packsButton/mark 1852.00,156.00 active
tap packsButton
wait 2
print packs/count/number
#> AlbumRoomScenery/progress/packScreen/content/packs/pack1/count/number 748.00,302.00 active "1"
tap pack1
wait 3
print bookButton
#> AlbumRoomScenery/progress/packScreen/content/bookButton 140.00,150.00 inactive
tap card/flip
wait 1
print card/news
#> AlbumRoomScenery/progress/packScreen/content/place1/deal/card/face/news 540.00,886.00 active "New!"
tap card/send
wait 1
print card/send Transform.scale
#> [0, 0, 0]
tap card#2/flip
tap card#3/flip
wait 2
tap bookButton
wait 2
print packsButton/mark
#> AlbumRoomScenery/progress/albumScreen/content/packsButton/mark 1852.00,156.00 inactive

# The album opens where the car belongs, and its place glows while the finger holds it.
print waiting/count/number
#> AlbumRoomScenery/progress/albumScreen/content/waiting/stickers/count/number 1232.00,208.00 active "3"
press 0 slot3/sticker
wait 2
print carPlace/highlight Image.sprite
#> sticker_car
move 0 housePlace 0.5
release 0
wait 4
press 0 slot3/sticker
wait 0.5
move 0 carPlace 0.5
release 0
wait 2
print carPlace StickerPlace.hasSticker
#> true
print waiting/count/number
#> AlbumRoomScenery/progress/albumScreen/content/waiting/stickers/count/number 1232.00,208.00 active "2"

# What is there already is stuck, what is missing costs Stars.
tap treePlace
wait 1
print buyButton
#> AlbumRoomScenery/progress/albumScreen/content/offer/holder/buyButton 960.00,350.00 inactive
tap offer/close
wait 1
tap housePlace
wait 1
print buyButton/star Image.color
#> #808080
tap offer/close
wait 1
tap nextPage
wait 1
print albumScreen/nextPage
#> AlbumRoomScenery/progress/albumScreen/content/townBook/nextPage 1770.00,610.00 inactive
print catPlace
#> AlbumRoomScenery/progress/albumScreen/content/townBook/book/left/page3/places/catPlace 610.00,640.00 active
tap backButton
wait 3
tap addStars
wait 1
tap albumButton
wait 4
tap townAlbum
wait 1
tap housePlace
wait 1
print buyButton/star Image.color
#> #ffffff
tap buyButton
wait 2
print housePlace StickerPlace.hasSticker
#> true
print albumScreen/board/number
#> AlbumRoomScenery/progress/albumScreen/content/board/number 1837.00,1028.00 active "0"

# A full page shines and gives a prize, which leads to where it can be tried.
tap treePlace
wait 1
tap placeButton
wait 8
print prizeCard
#> AlbumRoomScenery/progress/popups/prizeCard 960.00,540.00 active
tap prizeCard/ok
wait 3
tap prizeCard/ok
wait 4
tap prizeScreen/prize/tryButton
wait 4
look pageShelf
print musicBox
#> Bedroom/pageShelf/musicPlace/musicBox 14.85,7.19 active
carry nightLamp 18,1.4
print nightLamp
#> Bedroom/floor/ledge/nightLamp 18.00,1.11 active

# The game ends just when the last sticker is bought.
#! --room Town --with tests/stories/albums
tap addStars
wait 1.1
tap addStars
wait 1.1
tap addStars
wait 1.1
tap addStars
wait 1.1
tap albumButton
wait 4
tap townAlbum
wait 1
tap sunPlace
wait 1
tap placeButton
wait 8
tap prizeCard/ok
wait 3
tap prizeCard/ok
wait 4
tap albumsButton
wait 2
tap nextPage
wait 1
tap catPlace
wait 1
tap buyButton
wait 8
tap prizeCard/ok
wait 3
tap prizeCard/ok
wait 4
tap albumsButton
wait 2
tap bellPlace
wait 1
tap buyButton
wait 0.1
kill

# The page has been paid for. The album is paid for now, then the next one opens.
#! --room Town --with tests/stories/albums
tap albumButton
wait 7.5
print gardenAlbum/lock
#> AlbumRoomScenery/progress/albumScreen/content/row/albums/gardenAlbum/lock 1580.00,570.80 active
print prizeCard/prize Image.sprite
#> icon_rug_rainbow
tap prizeCard/ok
wait 4
print prizeScreen/prize/icon Image.sprite
#> icon_rug_rainbow
tap albumsButton
wait 2
print gardenAlbum/unlock
#> AlbumRoomScenery/progress/albumScreen/content/row/albums/gardenAlbum/unlock 967.42,624.00 active
wait 3
print gardenAlbum/unlock
#> there is no gardenAlbum/unlock
tap gardenAlbum
wait 2
tap flowerPlace
wait 1
tap offer/close
wait 1
tap closeBook
wait 3

# It has opened for good, and a pack has come with the prize.
tap backButton
wait 4
print albumButton/mark
#> main/UICanvas/Menus/RightUpperCornerButtons/albumButton/mark 1742.00,1035.50 active
tap albumButton
wait 4
print gardenAlbum/lock
#> there is no gardenAlbum/lock
print gardenAlbum
#> AlbumRoomScenery/progress/albumScreen/content/row/albums/gardenAlbum 960.01,357.98 active
tap packsButton
wait 2
print pack1 Image.sprite
#> pack_rare

# Cards that she has already are worth their Stars, also when she leaves them lying.
#! --room Town --with tests/stories/albums
look 0
give CarSticker
give TreeSticker
give SunSticker
give HouseSticker
give CatSticker
give BellSticker
give CommonPackPrize
give CommonPackPrize
tap albumButton
wait 4
tap packsButton
wait 2
tap pack1
wait 5
tap card/flip
tap card#2/flip
tap card#3/flip
wait 2
tap openButton
wait 5
tap card/flip
tap card#2/flip
tap card#3/flip
wait 2
back
wait 3
print albumScreen/board/number
#> AlbumRoomScenery/progress/albumScreen/content/board/number 1837.00,1028.00 active "7"
