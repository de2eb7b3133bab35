# Things in the kitchen go where they belong.
#! --room Kitchen

# The plate fits the mat, which lights up below it. The shoe does not, and stands on the table.
press 0 plate
move 0 mat 0.5
wait 0.2
print mat/light
#> Kitchen/table/mat/light 0.90,3.71 active
release 0
wait 0.3
print plate
#> Kitchen/table/mat/plate 0.90,3.81 active
press 0 shoe
move 0 mat 0.5
wait 0.2
print mat/light
#> Kitchen/table/mat/light 0.90,3.71 inactive
release 0
wait 2
print shoe
#> Kitchen/table/ledge/shoe 0.90,3.81 active
carry shoe 7.4,1.3

# The hook has room for one cup: the second one pushes the first off.
carry cup hook
print cup
#> Kitchen/hook/cup 4.20,4.88 active
carry pinkCup hook
wait 2
print pinkCup
#> Kitchen/hook/pinkCup 4.20,4.88 active
print cup
#> Kitchen/floor/ledge/cup 4.20,0.97 active

# Each apple finds a hollow of its own.
carry apple crate
carry apple crate
carry apple crate
print apple
#> Kitchen/crate/hollow/apple 3.47,1.90 active
print apple#2
#> Kitchen/crate/hollow/apple 4.60,1.90 active
print apple#3
#> Kitchen/crate/hollow/apple 5.73,1.90 active

# All of it is there again the next time.
#! --room Kitchen
print pinkCup
#> Kitchen/hook/pinkCup 4.20,4.88 active
print plate
#> Kitchen/table/mat/plate 0.90,3.81 active
print apple#3
#> Kitchen/crate/hollow/apple 5.73,1.90 active

# An apple lies on the plate wherever that goes.
carry apple plate
carry plate 1,2
print dish/apple
#> Kitchen/floor/plate/picture/dish/apple 1.00,2.53 active

# What somebody holds stands upright, though her arm was up when it came.
look -15
carry pear "rita/Hand Right Socket"
wait 1
print pear Transform.localRotation
#> [0, 0, 0, 1]
