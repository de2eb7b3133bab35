# Boxes give, cupboards hide, and a bin takes, in the left part of the kitchen.
#! --room Kitchen
look napkinBox

# A napkin comes out under the finger; a tap lets it fall.
carry napkinBox -20,3
wait 1
print napkin
#> Kitchen/floor/ledge/napkin -20.00,0.93 active
print napkinBox SocketCustomDisplay.availableItemsCount
#> 2
carry napkinBox -22,2
print napkinBox SocketCustomDisplay.availableItemsCount
#> 1
tap napkinBox
wait 1
print napkin#3
#> Kitchen/sideboard/napkin -24.00,4.78 active
carry napkin#3 -23,2

# Taken from the tin, a cookie makes room for the next one.
carry cookies/cookie#3 -18,2
print cookies/cookie#2 Transform.scale
#> [0, 0, 1]
wait 2.5
print cookies/cookie#2 Transform.scale
#> [1, 1, 1]

# The tray fits the cupboard without its mugs.
carry servingTray cupboard
print cupboard/servingTray
#> Kitchen/cupboard/servingTray -25.70,6.22 active

# After a restart the box knows that it is empty, until all napkins are back.
#! --room Kitchen
look napkinBox
print napkinBox SocketCustomDisplay.availableItemsCount
#> 0
tap napkinBox
wait 0.5
print napkinBox SocketCustomDisplay.availableItemsCount
#> 0
carry napkin napkinBox
carry napkin napkinBox
carry napkin napkinBox
print napkinBox SocketCustomDisplay.availableItemsCount
#> 3
carry servingTray -24,2
print left/mug
#> Kitchen/floor/servingTray/picture/left/mug -24.65,2.56 active
print right/mug
#> Kitchen/floor/servingTray/picture/right/mug -23.35,2.56 active

# A saucer goes into the bin with the pear on it, and both come back.
carry pear saucer
print dish/pear
#> Kitchen/pantryShelf/saucer/picture/dish/pear -15.65,7.09 active
carry saucer bin
wait 35
print pear
#> Kitchen/pantryShelf/pear -16.90,6.77 active
print saucer
#> Kitchen/pantryShelf/saucer -15.65,6.42 active

# The hook takes nothing but the key.
carry houseKey keyHook
print houseKey
#> Kitchen/keyHook/houseKey -15.40,8.00 active
carry houseKey -20,2
carry spoon keyHook
print spoon
#> Kitchen/floor/ledge/spoon -15.50,1.23 active

# The ladle dips into the pot, and is free again.
press 0 ladle
move 0 soupPot 0.5
wait 0.2
print ladle
#> Kitchen/sideboard/soupPot/ladle -17.20,5.59 active
move 0 -17,8.2 0.3
wait 0.1
print ladle
#> Kitchen/ladle -17.00,8.20 active
release 0
wait 1

# What lies on the scales lies before them the next time.
carry pear scales
print pear
#> Kitchen/scales/pear -26.90,4.09 active
#! --room Kitchen
wait 1
print pear
#> Kitchen/floor/ledge/pear -26.90,1.07 active
