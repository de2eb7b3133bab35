# A child is called away in the middle of things. Nothing is lost then, and nothing stays half-way.

# Two doors at once: it goes through the first, and both open again the next time.
#! --room Playroom
tap doorToKitchen
tap doorToTown
wait 2
print table
#> Kitchen/table -0.20,2.54 active

#! --room Playroom
tap doorToTown
quit

#! --room Playroom
tap doorToTown
wait 2
print car
#> Town/car -7.30,1.58 active

# Who is taken away while another thing shows where it would go is still there.
#! --room Playroom
press 0 lilacVase
press 1 vase
move 0 5.3,5.3 0.3
wait 0.2
move 1 2,5 0.3
print vase
#> Playroom/vase 2.00,5.00 active
release 1
release 0
quit

#! --room Playroom
print vase
#> Playroom/floor/ledge/vase 2.00,1.50 active
print lilacVase
#> Playroom/stand/lilacVase 5.30,5.45 active

# What is put into the car or the crate lies in front of it.
#! --room Town
carry apple -7.3,1.6
carry apple 1,1.2
print apple
#> Town/ground/apple 1.00,1.20 active
carry apple -7.6,1.98
print apple
#> Town/floor/ledge/apple -7.60,2.22 active

#! --room Kitchen
carry cup 4.6,1.5
press 0 cup
move 0 1,1.2 0.3
release 0
print cup
#> Kitchen/floor/ledge/cup 1.00,1.20 active

# Squashed under a finger, it is round the next time.
tap apple
quit

#! --room Kitchen
print apple/picture Transform.scale
#> [1, 1, 1]

# Two fingers on one thing: it falls when both have let go, and it stays in the room.
#! --room Playroom
press 0 lilacVase
press 1 lilacVase
move 0 -2.7,4 0.3
release 0
wait 0.5
print lilacVase
#> Playroom/lilacVase 5.30,5.45 active
move 1 -2.7,0.6 0.1
quit

#! --room Playroom
print lilacVase
#> Playroom/floor/ledge/lilacVase -2.70,1.50 active

# A twin that is only touched takes its original through the door.
carry glove leftHook
print glove(Clone)
#> Playroom/gloveHooks/rightHook/glove(Clone) 4.95,7.13 active
press 0 glove(Clone)
tap doorToKitchen
wait 2
print glove
#> Kitchen/floor/ledge/glove 4.90,1.04 active
