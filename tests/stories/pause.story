# Putting the game away saves it, whatever happens then. Without that, the last save counts.
#! --room Kitchen
press 0 cup
move 0 hook 0.5
wait 0.3
release 0
wait 1
pause
kill

#! --room Kitchen
print cup
#> Kitchen/hook/cup 4.20,4.88 active
press 0 cup
move 0 -1,1.5 0.5
wait 0.3
release 0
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
