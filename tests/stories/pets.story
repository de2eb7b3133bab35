# A dog walks, barks, sits and sleeps, wears things, gets dirty and clean, in the garden.
#! --room Garden
print dog PetDog.currentState
#> Standing
tap dog
wait 1
print dog
#> Garden/lawn/dog -1.92,1.90 active
heard
#> jingle, promenade, land_soft, paws_fast
tap dog
wait 1
print dog PetDog.currentMovementMode
#> None
heard
#> land_soft, bark_twice
tap dog
wait 1
print dog PetDog.currentState
#> Sitting
tap dog
wait 1
print dog PetDog.currentState
#> Sleeping
tap dog
wait 1
print dog
#> Garden/lawn/dog -3.16,1.90 active

# It stops before the pond, with dry paws.
carry dog 1.6,1.6
wait 0.5
tap dog
wait 0.3
tap dog
wait 0.3
tap dog
wait 0.3
tap dog
wait 9
print dog
#> Garden/lawn/dog 3.70,1.55 active
print dog PetDog.currentMovementMode
#> None

# Carried to the left it looks there.
carry dog -0.5,2
print dog/picture Transform.scale
#> [-1, 1, 1]

# With a bone in its mouth into the basket: asleep, it drops it.
carry bone dog
print bone
#> Garden/lawn/dog/picture/size/pose/head/mouth/bone -1.60,2.19 active
carry dog basket
wait 1
print dog
#> Garden/basket/dog -2.40,3.20 active
print dog PetDog.currentState
#> Sleeping
print bone
#> Garden/lawn/ledge/bone -3.40,0.76 active

# Mud leaves spots, which move when it sits down on the cushion. It still sits there after a visit to the kitchen.
carry dog mud
print dog/picture/size/pose/spot1
#> Garden/lawn/ledge/dog/picture/size/pose/spot1 -0.20,1.28 active
carry dog tub
print dog/picture/size/pose/spot1
#> Garden/tub/dog/picture/size/pose/spot1 3.39,2.78 inactive
carry dog mud
carry dog cushion
print dog/picture/size/pose/spot1
#> Garden/cushion/dog/picture/size/pose/spot1 0.96,3.10 active
tap doorToKitchen
wait 2
tap doorToGarden
wait 2
print dog
#> Garden/cushion/dog 0.60,3.45 active
print dog PetDog.currentState
#> Sitting
print dog/picture/size/pose/spot1
#> Garden/cushion/dog/picture/size/pose/spot1 0.96,3.10 inactive
