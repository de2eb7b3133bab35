# A seed becomes a bush with tomatoes, and a packet a bed of flowers, in the right part of the garden.
#! --room Garden
press 0 8,6
move 0 -4,6 0.6
wait 0.5
release 0
wait 2
# A rabbit is angry as soon as its carrot is taken away.
press 0 carrot
move 0 rabbit 0.4
release 0
wait 1
print rabbit/picture/size/pose/head/eyes SpriteRenderer.sprite
#> rabbit_eyes
carry carrot 22,1
print rabbit/picture/size/pose/head/eyes SpriteRenderer.sprite
#> rabbit_eyes_angry

# The seed goes into the earth.
carry tomatoSeed soil
wait 8
print soil SeedPlant.grown
#> true
print "tomato(Clone)"
#> Garden/soil/plant/tomato(Clone) 20.18,3.17 active
print "tomato(Clone)#3"
#> Garden/soil/plant/tomato(Clone) 20.40,3.93 active
heard
#> jingle, promenade, land_soft, land_soft, land_soft, land_soft, land_paper, land_paper, sprout, hop, croak, hop

# What is picked hangs there again after a while.
carry "tomato(Clone)" 17,4
wait 8
print soil SeedPlant.queuedPositions
#> [[[-0.42, 0.62], [1, 1], 0]]
wait 3
print soil SeedPlant.queuedPositions
#> []
print "tomato(Clone)#4"
#> Garden/soil/plant/tomato(Clone) 20.18,3.17 active

# Pulled out, the bush is gone, and the seed lies in its place again.
tap soil
wait 1
print soil SeedPlant.grown
#> false
print tomatoSeed
#> Garden/tomatoSeed 20.60,2.50 inactive
wait 6
print tomatoSeed
#> Garden/lawn/tomatoSeed 19.80,1.00 active
carry tomatoSeed soil
print soil SeedPlant.isGrowing
#> true

# After five times the packet is empty, goes, and comes back full.
press 0 seedPacket
move 0 bed 0.5
wait 3
print seedPacket SeedBag.usedCount
#> 1
print "flower(Clone)"
#> Garden/bed/plant/flower(Clone) 23.50,3.23 active
move 0 22,4 0.3
move 0 bed 0.3
wait 3
move 0 22,4 0.3
move 0 bed 0.3
wait 3
move 0 22,4 0.3
move 0 bed 0.3
wait 3
print seedPacket
#> Garden/seedPacket 24.00,2.80 active
print seedPacket SeedBag.usedCount
#> 4
move 0 22,4 0.3
move 0 bed 0.3
wait 3
print seedPacket
#> Garden/seedPacket 24.00,2.80 inactive
release 0
wait 6
print seedPacket
#> Garden/lawn/seedPacket 22.60,1.30 active
print seedPacket SeedBag.usedCount
#> 0
