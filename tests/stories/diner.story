# Machines in the diner.
#! --room Diner

# A coin lights up the snack machine, and a biscuit falls. Later another one stands in its place.
carry coinBowl snackSlot
wait 1
print snackLight
#> Diner/snackMachine/snackLight 4.45,5.48 active
tap biscuitButton
wait 2
print snackTray/biscuit
#> Diner/snackMachine/snackTray/biscuit 4.45,3.82 active
print snackLight
#> Diner/snackMachine/snackLight 4.45,5.48 inactive
carry biscuit 3,1
wait 10
print biscuitShelf/biscuit(Clone)
#> Diner/snackMachine/biscuitShelf/biscuit(Clone) 4.95,6.04 active
# Whoever leaves in the middle of a sale finds the biscuit in the tray, and the shelf full.
carry coinBowl snackSlot
wait 1
tap biscuitButton
pause
resume
print snackTray/next
#> Diner/snackMachine/snackTray/next 4.45,3.82 active
print biscuitShelf/biscuit(Clone)
#> Diner/snackMachine/biscuitShelf/biscuit(Clone) 4.95,6.04 active
print biscuitShelf/biscuit(Clone)#2
#> Diner/snackMachine/biscuitShelf/biscuit(Clone) 3.95,6.04 active
tap doorToSquare
wait 5
#! --room Diner
wait 1
print snackTray/next
#> Diner/snackMachine/snackTray/next 4.45,3.82 active
print snackLight
#> Diner/snackMachine/snackLight 4.45,5.48 inactive
carry coinBowl snackSlot
wait 1
tap chocolateButton
wait 2
print snackTray/chocolate
#> Diner/snackMachine/snackTray/chocolate 4.45,3.70 active

# A sausage sets the grill on fire and gets brown. The fan gets louder with each tap, and the fourth one ends it.
look grill
heard
#> jingle, promenade, clink, clink, click, motor, whoosh
carry sausage grill
wait 5
print flames
#> Diner/hotCounter/grill/flames 15.80,5.39 active
print sausage FoodItem.isCooked
#> true
tap grillButton
print flames
#> Diner/hotCounter/grill/flames 15.80,5.39 inactive
tap hoodButton
tap hoodButton
tap hoodButton
print hood/lamp3
#> Diner/hood/lamp3 17.30,7.31 active
tap hoodButton
print hood/lamp1
#> Diner/hood/lamp1 16.30,7.31 inactive
heard
#> land_soft, land_soft, fry, click, click, hum, click, click, click

# There is water in the kettle.
look hotPlate
carry whistlingKettle hotPlate
wait 4
heard
#> land_metal, land_metal, whistle

# The soda machine counts coins. A can falls into its tray, and a gumball behind its window, which comes back.
#! --room Diner --seed 3
look 9
carry coinBowl sodaSlot
wait 2
print sodaMachine VendingMachineNew.machineCredit
#> 10
carry coinBowl sodaSlot
wait 2
print sodaMachine VendingMachineNew.machineCredit
#> 20
print lemonReady
#> Diner/sodaMachine/lemonReady 12.06,5.30 active
tap lemonButton
wait 2
print sodaTray/lemonade(Clone)
#> Diner/sodaMachine/sodaTray/lemonade(Clone) 10.35,3.88 active
print sodaMachine VendingMachineNew.machineCredit
#> 10
print gumball1
#> Diner/sodaMachine/gumball1 11.15,6.20 inactive
wait 4
print gumball1
#> Diner/sodaMachine/gumball1 11.15,6.20 active

# A bun, something on it and a top make a burger, also when the child was away in between.
look burgerBoard
carry bun burgerBoard
wait 1
#! --room Diner
look burgerBoard
carry patty burgerBoard
wait 1
print filling/patty
#> Diner/burgerCounter/burgerBoard/bunBottom(Clone)/filling/patty 29.60,4.90 active
carry topBun burgerBoard
wait 1
heard
#> jingle, promenade, whistle, land_soft, land_soft, land_soft, land_soft, reveal
print burgerBoard/bunBottom(Clone) ActionSpriteAnimator.sprites
#> [burger, burger_1, burger_2, burger_crumbs]
print filling
#> Diner/burgerCounter/burgerBoard/bunBottom(Clone)/filling 29.60,5.10 active
wait 31
print patty
#> Diner/pattyShelf/patty 32.70,6.97 active

# Fruits become a drink of their colour, and come back.
look blender
carry blenderCup blender
carry strawberry blenderCup
carry lime blenderCup
wait 1
tap blenderButton
wait 6
print blenderCup LiquidItem.amount
#> 1
print blenderCup LiquidItem.currentColor
#> #cba06a
wait 31
print strawberry
#> Diner/fruitShelf/strawberry 37.80,8.00 active
carry blenderCup 40,1
print blenderCup
#> Diner/floor/blenderCup 40.00,1.00 active
