# Boxes give, cupboards hide, and a bin takes, in the left part of the kitchen.
#! --room Kitchen
press 0 -2,9.3
move 0 8,9.3 0.4
release 0
wait 2

# A napkin comes out under the finger; a tap lets it fall.
press 0 napkinBox
move 0 -20,3 0.4
release 0
wait 1
print napkin
#> Kitchen/floor/ledge/napkin -20.00,0.93 active
print napkinBox SocketCustomDisplay.availableItemsCount
#> 2
press 0 napkinBox
move 0 -22,2 0.4
release 0
wait 1
print napkinBox SocketCustomDisplay.availableItemsCount
#> 1
tap napkinBox
wait 1
print napkin#3
#> Kitchen/sideboard/napkin -24.00,4.80 active
press 0 napkin#3
move 0 -23,2 0.4
release 0
wait 0.5

# Taken from the tin, a cookie makes room for the next one.
press 0 cookies/cookie#3
move 0 -18,2 0.4
release 0
wait 1
print cookies/cookie#2 Transform.scale
#> [0, 0, 1]
wait 2.5
print cookies/cookie#2 Transform.scale
#> [1, 1, 1]

# The tray fits the cupboard without its mugs.
press 0 servingTray
move 0 cupboard 0.5
wait 0.2
release 0
wait 0.5
print cupboard/servingTray
#> Kitchen/cupboard/servingTray -25.70,6.22 active

# After a restart the box knows that it is empty, until all napkins are back.
#! --room Kitchen
press 0 -2,9.3
move 0 8,9.3 0.4
release 0
wait 2
print napkinBox SocketCustomDisplay.availableItemsCount
#> 0
tap napkinBox
wait 0.5
print napkinBox SocketCustomDisplay.availableItemsCount
#> 0
press 0 napkin
move 0 napkinBox 0.4
wait 0.2
release 0
wait 0.5
press 0 napkin
move 0 napkinBox 0.4
wait 0.2
release 0
wait 0.5
press 0 napkin
move 0 napkinBox 0.4
wait 0.2
release 0
wait 0.5
print napkinBox SocketCustomDisplay.availableItemsCount
#> 3
press 0 servingTray
move 0 -24,2 0.5
release 0
wait 1
print left/mug
#> Kitchen/floor/servingTray/picture/left/mug -24.65,2.56 active
print right/mug
#> Kitchen/floor/servingTray/picture/right/mug -23.35,2.56 active

# A saucer goes into the bin with the pear on it, and both come back.
press 0 pear
move 0 saucer 0.4
wait 0.3
release 0
wait 0.5
print dish/pear
#> Kitchen/pantryShelf/saucer/picture/dish/pear -15.60,7.09 active
press 0 saucer
move 0 bin 0.4
wait 0.2
release 0
wait 35
print pear
#> Kitchen/pantryShelf/pear -16.70,6.80 active
print saucer
#> Kitchen/pantryShelf/saucer -15.60,6.45 active

# The hook takes nothing but the key.
press 0 houseKey
move 0 keyHook 0.4
wait 0.2
release 0
wait 0.5
print houseKey
#> Kitchen/keyHook/houseKey -14.70,8.00 active
press 0 houseKey
move 0 -20,2 0.4
release 0
press 0 spoon
move 0 keyHook 0.4
wait 0.2
release 0
wait 1.5
print spoon
#> Kitchen/floor/ledge/spoon -14.80,1.23 active

# The ladle dips into the pot, and is free again.
press 0 ladle
move 0 soupPot 0.5
wait 0.2
print ladle
#> Kitchen/sideboard/soupPot/ladle -17.20,5.50 active
move 0 -17,8.2 0.3
wait 0.1
print ladle
#> Kitchen/ladle -17.00,8.20 active
release 0
wait 1

# What lies on the scales lies before them the next time.
press 0 pear
move 0 scales 0.5
wait 0.2
release 0
wait 0.5
print pear
#> Kitchen/scales/pear -26.90,4.09 active
#! --room Kitchen
wait 1
print pear
#> Kitchen/floor/ledge/pear -26.90,1.07 active
