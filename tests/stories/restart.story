# What a child has put somewhere is there again after the game was closed.
#! --room Kitchen
print cup
#> Kitchen/shelf/cup 4.00,6.91 active
carry cup 1.5,1.5
print cup
#> Kitchen/floor/cup 1.50,1.50 active
#! --room Kitchen
print Kitchen/floor/cup
#> Kitchen/floor/cup 1.50,1.50 active
print cup#2
#> there is no cup#2
