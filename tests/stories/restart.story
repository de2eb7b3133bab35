# What stands in a room stands there again after the game was closed.
#! --room Kitchen
print cup
#> Kitchen/cup 4.10,6.95 active
#! --room Kitchen
print cup
#> Kitchen/cup 4.10,6.95 active
