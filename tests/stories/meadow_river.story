# What runs, flows, blows and blinks in the meadow.
#! --room Meadow
look 60
tap squirrel
wait 2
print squirrelTrees MovePlacesMechanic.currentPositionIndex
#> 2
# It rests a while and goes on, also after a load.
wait 5
print squirrelTrees MovePlacesMechanic.currentPositionIndex
#> 0
reload
wait 1
look 60
wait 3
print squirrelTrees MovePlacesMechanic.currentPositionIndex
#> 2
tap lantern
print glass SpriteRenderer.color
#> #ec6a57
# A flash leaves no trace.
tap fountain
tap fountain
wait 2
print ring2 SpriteRenderer.color
#> #78b6de
look 12
tap kettleHole
wait 1
print kettleHole ParticleSystemEmissionLerp.isOn
#> true
wait 3
print kettleHole ParticleSystemEmissionLerp.isOn
#> false
# One rose to a place.
look 62
tap 67.6,2.6
wait 1
tap 67.6,2.6
print "rose(Clone)"
#> Meadow/roseBush/rose(Clone) 67.60,2.60 active
print "rose(Clone)#2"
#> there is no rose(Clone)#2
wait 15
print "apple(Clone)" Draggable.gravityScale
#> 2
tap spade
wait 1
print patch SeedPlant.grown
#> false
look 66
carry oldBoot compost
wait 1
print oldBoot
#> Meadow/oldBoot 69.00,2.80 inactive
wait 12
print oldBoot/picture SpriteRenderer.color
#> #ffffff
print "dropping(Clone)"
#> Meadow/droppings/here/dropping(Clone) 55.00,0.60 active
look 52
# Heavy things stay, and so does what hovers.
put pear 52.4,5
wait 2
print pear
#> Meadow/lawn/ledge/pear 56.09,1.07 active
put meadow/bucket 50,2
wait 1
carry bucket 52.4,5
print bucket
#> Meadow/lawn/ledge/bucket 52.40,1.10 active
put fairy 48,4
wait 1
press 0 fairy
move 0 52.4,2.6 0.5
release 0
wait 3
print fairy
#> Meadow/fairy 52.40,2.70 active
# Whom it blew no farther than its edge stands there the next time.
put ben 50,2
wait 1
carry ben 52.3,2.8
wait 3
print ben
#> Meadow/lawn/ledge/ben 52.95,1.35 active
quit
#! --room Meadow
wait 1
print ben
#> Meadow/lawn/ledge/ben 52.95,1.35 active
quit
