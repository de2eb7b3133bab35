# Putting the game away saves it, whatever happens then. Without that, the last save counts.
#! --room Kitchen
carry cup hook
pause
kill

#! --room Kitchen
print cup
#> Kitchen/hook/cup 4.20,4.88 active
carry cup -1,1.5
print cup
#> Kitchen/floor/cup -1.00,1.50 active
kill

#! --room Kitchen
print cup
#> Kitchen/hook/cup 4.20,4.88 active

# A cup on its way onto the hook is there when the game comes back.
press 0 cup
move 0 2,5 0.3
move 0 hook 0.3
release 0
pause
kill

#! --room Kitchen
print cup
#> Kitchen/hook/cup 4.20,4.88 active

# What lit up below a held thing does not stay lit, what its picture hid is seen again, and it leans no more.
#! --room Playroom
press 0 ball
press 1 lilacVase
move 0 0.5,2.5 0.5
move 1 4.9,5.3 0.5
wait 0.3
print rug/light
#> Playroom/rug/light 0.30,1.46 active
print stand/vase
#> Playroom/stand/vase 5.30,5.45 inactive
pause
kill

#! --room Playroom
print rug/light
#> Playroom/rug/light 0.30,1.46 inactive
print stand/vase
#> Playroom/stand/vase 5.30,5.45 active
wait 2
print lilacVase/picture
#> Playroom/floor/ledge/lilacVase/picture 4.90,1.50 active
