# Who sits on the pier with a baited rod catches a trout. Another one swims in the lake at the next visit.
#! --room Lake
wait 1
put ben 1,5
wait 1
carry ben 0,3.6
wait 1
carry willowRod "ben/Hand Left Socket"
wait 1
print willowRod/hook
#> Lake/pier/ben/body/trunk/shoulder left/Arm Left/Hand Left Socket/willowRod/tip/line/hook 1.71,4.79 active
carry worm willowRod/bait
wait 2
print willowRod/hook
#> Lake/pier/ben/body/trunk/shoulder left/Arm Left/Hand Left Socket/willowRod/tip/line/hook 1.71,2.69 active
wait 20
print trout
#> Lake/pier/ben/body/trunk/shoulder left/Arm Left/Hand Left Socket/willowRod/tip/line/hook/trout 1.61,3.79 active
# The worm is eaten, and another one comes.
print worm
#> Lake/bank/worm -5.90,0.50 active
carry trout bucket
print trout
#> Lake/bank/bucket/place/trout -6.20,2.00 active
tap doorToGarden
wait 4
tap doorToLake
wait 4
print fishes/trout DataHolderString.values
#> [trout]
print bucket/trout
#> Lake/bank/bucket/place/trout -6.20,2.00 active
carry bucket/trout 1,6
wait 3
print fishes/trout#2 DataHolderString.values
#> [trout]
# In a kayak, too, until it is moved.
carry ben kayak
wait 1
print ben
#> Lake/water/kayak/kayakSeat/ben 3.60,3.80 active
carry worm willowRod/bait
wait 2
print willowRod/hook
#> Lake/water/kayak/kayakSeat/ben/body/trunk/shoulder left/Arm Left/Hand Left Socket/willowRod/tip/line/hook 5.57,2.99 active
look 4
press 0 2.1,3.35
move 0 4,4 0.3
wait 1.5
print willowRod/hook
#> Lake/kayak/kayakSeat/ben/body/trunk/shoulder left/Arm Left/Hand Left Socket/willowRod/tip/line/hook 7.47,5.73 active
release 0
wait 1
#! --room Lake
# A rod in a stand needs no bait.
carry reedRod rodStand
wait 2
print reedRod/hook
#> Lake/rodStand/reedRod/tip/line/weight/picture/hook -4.65,2.82 active
press 0 reedRod
move 0 -4,7 0.3
wait 2
print reedRod/hook
#> Lake/reedRod/tip/line/weight/picture/hook -3.35,7.17 active
release 0
wait 1
# Fish turn around under a finger, and goldfish flee from it. Bread calls them.
tap perch
look 6
tap goldfish
press 0 bread
move 0 7,2 1
wait 4
release 0
# What falls on the water bobs there, also after a new start.
put apple 1,6
put dog -3.4,6
wait 4
heard
#> jingle, promenade, land_wood, land_wood, land_wood, land_wood, splash, splash, splash, land_soft, land_soft, splash, splash, splash
put pear 2.8,9
wait 2
heard
#> bigSplash, splash
put mia 7.2,9
wait 2
print mia
#> Lake/water/swimRing/ringSeat/mia 7.30,3.21 active
pause
kill
#! --room Lake
wait 1
print apple
#> Lake/water/apple 1.00,3.22 active
print dog
#> Lake/water/dog -3.40,3.25 active
wait 2
print apple
#> Lake/water/apple 1.00,3.23 active
# Three rings for four swimmers
look 20
put anna 16,7
wait 1
put tom 19,7
wait 1
put emil 22,7
wait 3
print anna
#> Lake/pool/poolRing/poolSeat/anna 16.00,3.12 active
print tom
#> Lake/pool/poolRing/poolSeat/tom 19.00,3.14 active
print emil
#> Lake/pool/poolRing/poolSeat/emil 22.00,3.15 active
put paul 20.5,8
wait 2
print paul
#> Lake/poolBottom/paul 20.50,1.74 active
carry anna 12,2
carry paul 17.5,8
wait 3
print paul
#> Lake/pool/poolRing/poolSeat/paul 17.50,3.11 active
quit
#! --room Garden
# Who stands beside it leaves her the ring, also after a new start.
look 6
put water/swimRing 6,1.4
wait 1
put people/mia 6,4
wait 2
put people/emil 6.9,1.9
wait 1
pause
kill
#! --room Garden
look 6
wait 2
print mia
#> Garden/lawn/ledge/swimRing/ringSeat/mia 6.00,0.85 active
print emil
#> Garden/lawn/ledge/emil 6.90,1.35 active
