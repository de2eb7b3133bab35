# A machine holds fast what it works on, and gives it back, however the child gets in its way.

# The finger that rests on the cup cannot take it out while it blends.
#! --room Diner
look 39
carry blenderCup blender
carry strawberry blenderCup
press 0 38.1,6.4
tap blenderButton
move 0 34.5,3 0.5
release 0
print blenderCup
#> Diner/fruitCounter/blender/cupPlace/blenderCup 37.40,6.05 active
wait 8
carry blenderCup 36,3
print blenderCup
#> Diner/floor/blenderCup 36.00,3.00 active

# A coin that is drawn in is paid, whoever pulls at it, and two buttons at once sell one thing.
look 5
press 0 coinBowl
move 0 snackSlot 0.3
release 0
press 0 snackSlot
wait 0.1
move 0 3,1 0.2
release 0
wait 2
press 0 biscuitButton
press 1 chocolateButton
release 0
release 1
wait 3
print biscuit
#> Diner/snackMachine/snackTray/biscuit 4.45,3.82 active
print chocolate
#> Diner/snackMachine/chocolateShelf/chocolate 4.99,4.86 active

# Candy that grows cannot be pulled out half done.
look candyMachine
tap candyButton
carry candyStick candyBowl
press 0 sugarBag
move 0 sugarFunnel 0.5
wait 1.2
release 0
press 0 candyBowl/candyStick(Clone)
move 0 49.6,3 0.5
release 0
print candyStick(Clone)
#> Diner/candyCounter/candyMachine/candyBowl/candyStick(Clone) 50.63,6.77 active

# Nobody tears off a ticket before it is out.
#! --room Plaza
look 80
tap moreTickets
wait 0.3
tap printTickets
wait 0.3
press 0 82.9,3.75
move 0 81,2.4 0.1
release 0
print ticket(Clone)
#> Plaza/ticketDispenser/ticket(Clone) 82.90,3.93 active
wait 1
press 0 82.9,3.75
move 0 81,2.4 0.1
release 0
wait 1
print ticket(Clone)
#> Plaza/floor/ledge/ticket(Clone) 81.02,0.86 active

# A bag in the scanner is pushed out by the next thing, and can be carried again.
#! --room Store
look scanner
carry travelBag scannerTray
tap trayRight
wait 1.2
carry blueBrush scannerTray
wait 1
carry travelBag 83,1
print travelBag
#> Store/floor/ledge/travelBag 83.00,1.41 active

# Who is thrown into the pool, as fast as a finger can, or falls in at its edge floats in it, and nothing rests on
# its shore.
#! --room Lake
press 0 -2.5,3.98
move 0 4.42,6.75 0.04
release 0
wait 3
print jule
#> Lake/pool/poolRing/poolSeat/jule 24.51,3.12 active
look 20
put ben 14,7
wait 4
print ben
#> Lake/pool/poolRing/poolSeat/ben 15.50,3.15 active
put apple 20,5
wait 1
press 0 apple
wait 0.1
move 0 13.5,9 0.4
release 0
wait 3
print apple
#> Lake/water/apple 6.65,3.45 active

# The patch that was dug up grows again, also when the battery was empty.
#! --room Meadow
look 54
print patch SeedPlant.isGrowing
#> true
tap spade
wait 1
pause
kill

#! --room Meadow
wait 40
print patch SeedPlant.isGrowing
#> true

# The worm that lies beside the rod leaves it its hook.
#! --room Lake
press 0 worm
move 0 bucket 0.5
wait 0.5
release 0
wait 1
print weight
#> Lake/bank/reedRod/tip/line/weight -6.90,1.87 active

# A swimmer who has eaten a floating seed rises, falls back into the water, and swims on.
#! --room Lake
put ben 2,4
wait 2
put floatSeed 3,7
press 0 floatSeed
move 0 "ben/Mouth Socket" 0.3
wait 3
release 0
wait 1
print ben
#> Lake/water/ben 2.00,5.12 active
wait 7
print ben
#> Lake/water/ben 2.00,3.07 active
wait 1
print ben
#> Lake/water/ben 2.00,3.15 active

# A fish that is held over the pond at the door comes along, and can be carried on.
put trout -6,3
wait 1
press 0 trout
wait 0.1
move 0 -3,1.2 0.4
wait 0.3
tap doorToGarden
wait 4
release 0
wait 1
carry trout 14,1
print trout
#> Garden/lawn/trout 14.10,0.94 active

# Two people who come together each have a seat in the bus.
#! --room Square
put tom -3,2
put emil -7,2
wait 1
look -5
press 0 tom
move 0 -4,5 0.3
press 1 emil
move 1 -6,5 0.3
tap doorToStation
wait 3
release 0
release 1
wait 3
print tom
#> Station/shuttleBus/busSeat/tom 0.45,2.45 active
print emil
#> Station/shuttleBus/rearSeat/emil -0.90,2.45 active

# A coin that the snack machine has taken is back where it belongs the next time.
#! --room Club
look 2
press 0 coin
wait 0.1
move 0 0,4 0.4
tap doorToArcade
wait 4
release 0
look -1
press 0 coin
wait 0.1
move 0 0,4 0.4
tap doorToSquare
wait 4
release 0
wait 1
look 4
press 0 coin
wait 0.1
move 0 3,5 0.5
tap doorToDiner
wait 4
release 0
wait 1
look 3
carry coin snackSlot
wait 2
quit

#! --room Club
print coin#3
#> Club/floor/ledge/coin 2.00,1.30 active

# A mushroom that lay on a pizza when that was eaten up is back on its counter.
#! --room Diner
look 82
press 0 83.2,4.5
move 0 79.4,4 0.5
release 0
wait 1.5
tap 79.4,3.68
wait 0.5
tap 79.4,3.68
wait 0.5
tap 79.4,3.68
press 0 mushroom
move 0 79.4,3.63 0.3
release 0
wait 0.2
print mushroom
#> Diner/pizzaOven/ovenPlace/dough(Clone)/picture/toppings/mushroom 79.40,3.63 active
wait 5
print mushroom
#> Diner/mushroom 79.40,3.63 inactive
wait 30
print mushroom
#> Diner/pizzaCounter/mushroom 86.90,4.43 active

# A bottle that becomes a vase cannot be pulled out either. What pushes it out leaves it whole.
#! --room Laundry
look recycler
carry bottle intake
press 0 bottle
move 0 35.2,3.2 0.2
release 0
print bottle
#> Laundry/recycler/intake/bottle 35.23,4.83 active
press 0 vase(Clone)
move 0 intake 0.2
release 0
wait 3
print bottle
#> Laundry/floor/ledge/bottle 35.25,1.24 active

# A skateboard stops at the end of a room, although its floor goes on.
#! --room Store
look -6
put skateboard -5,1
wait 1
press 0 skateboard
wait 0.1
move 0 -8,1.5 0.5
release 0
wait 8
print skateboard
#> Store/floor/skateboard -10.05,1.62 active
