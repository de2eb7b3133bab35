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
#> Diner/sodaMachine/gumball1 11.15,6.50 inactive
wait 4
print gumball1
#> Diner/sodaMachine/gumball1 11.15,6.50 active

# A bun, something on it and a top make a burger, also when the child was away in between.
look burgerBoard
print bun ConstantSimpleSpawner.item
#> templates/diner/bunBottom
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
#> Diner/fruitShelf/strawberry 37.80,7.98 active
carry blenderCup 40,1
print blenderCup
#> Diner/floor/blenderCup 40.00,1.00 active

# Sugar and a stick make cotton candy. What is in the machine grows there.
#! --room Diner
look candyMachine
tap candyButton
carry candyStick candyBowl
press 0 sugarBag
move 0 sugarFunnel 0.5
wait 1
release 0
wait 3
print candyBowl/candyStick(Clone)/picture Transform.localScale
#> [1, 1, 1]
carry candyBowl/candyStick(Clone) 49.6,1
print candyStick(Clone)
#> Diner/floor/candyStick(Clone) 49.60,1.00 active
heard
#> jingle, promenade, whistle, click, motor, land_soft, land_soft, land_soft, rustle, land_soft, reveal, land_soft, land_soft

# Two fruits give a sweet in the colour of both, and a drink.
look sweetMachine
carry strawberry sweetFunnel
carry lime sweetFunnel
carry sweetBox boxPlace
wait 5
print inside/sweet(Clone)
#> Diner/sweetMachine/boxPlace/sweetBox/inside/sweet(Clone) 45.20,3.25 active
wait 31
print strawberry
#> Diner/fruitShelf/strawberry 37.80,7.98 active

# Forks fall out of the dishwasher. What is in a cup is washed away.
look 61
carry cup juicePress/cupPlace
carry fork dishwasher
print fork
#> Diner/floor/ledge/fork 64.60,1.12 active
carry plate dishwasher
print plate
#> Diner/dishwasher/rack/plate 64.60,3.33 active
carry cup dishwasher
print cup
#> Diner/dishwasher/rack/cup 64.60,3.46 active
tap washButton
wait 2
print cup LiquidItem.amount
#> 0
tap treatButton
wait 1
print treat(Clone)
#> Diner/floor/ledge/treat(Clone) 67.50,0.65 active
heard
#> land_soft, land_soft, land_soft, land_soft, land_paper, land_paper, motor, ding, land_soft, land_soft, clink, clink, clink, clink, clink, clink, clink, clink, clink, splash, click

# Carrot, potato and leek make soup, and three other things something burnt.
#! --room Diner
look stewPot
carry carrotSlice stewPot
carry potato stewPot
carry leek stewPot
wait 1
tap stewButton
wait 2
print pot/soup(Clone)
#> Diner/stewCounter/stewPot/pot/soup(Clone) 71.70,5.69 active
carry pot/soup(Clone) 74,1
wait 11
carry carrotSlice stewPot
carry potato stewPot
carry potato#2 stewPot
wait 1
tap stewButton
wait 2
print pot/burntStew(Clone)
#> Diner/stewCounter/stewPot/pot/burntStew(Clone) 71.70,5.75 active

# A pizza of what lies on the dough. Each press on it gives a slice, and the toppings come back.
#! --room Diner
look pizzaOven
carry tomatoSlice dough
carry mushroom dough
carry dough pizzaOven
heard
#> jingle, promenade, whistle, motor, land_soft, land_soft, land_soft, land_soft, land_soft, land_soft, fry
wait 5
heard
#> ding
press 0 ovenPlace/slices
move 0 79,1 0.5
release 0
print pizzaSlice ActionSpriteAnimator.sprites
#> [slice_tomato, slice_tomato_1, slice_tomato_crumbs]
print ovenPlace/slices/three
#> Diner/pizzaOven/ovenPlace/dough(Clone)/picture/pizza/slices/three 79.40,3.68 active
wait 12
print tomatoSlice
#> Diner/pizzaCounter/tomatoSlice 85.40,4.36 active
# Whoever leaves it in the oven finds a pizza later, and one that is eaten up is gone.
carry dough pizzaOven
wait 1
#! --room Diner
look pizzaOven
wait 5
print ovenPlace/slices/whole
#> Diner/pizzaOven/ovenPlace/dough(Clone)/picture/pizza/slices/whole 79.40,3.68 active
tap ovenPlace/slices
wait 1
tap ovenPlace/slices
wait 1
tap ovenPlace/slices
wait 1
tap ovenPlace/slices
wait 2
print ovenPlace/dough(Clone)
#> there is no ovenPlace/dough(Clone)
