# People are fed bite by bite, and food is fried, baked and warmed up.
#! --room Kitchen
look sprinkles

# Sprinkles fall on the cake. They get fewer with each bite.
press 0 sprinkles
move 0 cake 0.5
wait 1
release 0
wait 0.5
press 0 cake
move 0 "ben/Mouth Socket" 0.5
wait 0.5
print cake/picture SpriteRenderer.sprite
#> cake_1
print cake/picture/right Transform.scale
#> [0, 0, 1]
print cake/picture/left Transform.scale
#> [1, 1, 1]
wait 2
heard
#> jingle, promenade, land_plastic, rustle, tick, tick, land_plastic, land_soft, tick, bite, bite, tick, bite, tick
release 0
wait 11
print cake
#> Kitchen/diningTable/cake 19.70,3.89 active
print cake/picture SpriteRenderer.sprite
#> cake

# The egg is golden after four seconds, and black after eight.
carry egg pan
tap stoveKnob
wait 4.2
print egg FoodItem.isCooked
#> true
print egg/picture SpriteRenderer.color
#> #eac172
wait 4
print egg FoodItem.isBurned
#> true
print egg/picture SpriteRenderer.color
#> #4a3a34

# With its lid on, the kettle steams there.
press 0 kettle
move 0 hob 0.5
wait 0.2
release 0
wait 2
print kettle
#> Kitchen/hotStove/hob/kettle 27.13,5.67 active
heard
#> tick, tick, tick, tick, tick, tick, tick, tick, tick, tick, tick, land_soft, tick, land_soft, click, fry, tick, tick, tick, tick, tick, tick, tick, tick, tick, land_metal, land_metal, tick, land_metal, tick

# Corn pops. An open door lets the clock wait.
carry corn microwavePlate
tap microwaveButton
wait 2.5
print popcorn
#> Kitchen/microwave/cavity/microwavePlate/corn/picture/popcorn 27.70,7.54 active
tap microwaveDoor
wait 3
print ones SpriteRenderer.sprite
#> digit_3
tap microwaveDoor
wait 4.5
heard
#> land_soft, tick, land_soft, click, hum, door, hum, tick, tick, tick, click, tick, tick, tick, door, hum, tick, tick, tick, tick, ding, tick

# A bell rings when the pie is done, and a shriller one when it is burnt.
look 19.4
press 0 pie
move 0 ovenPlace 0.5
wait 0.2
release 0
wait 4.5
heard
#> land_soft, land_soft, hum, tick, tick, tick, tick, ding, tick
wait 4
heard
#> tick, tick, tick, ding_high, tick

# All of it is as it was left the next time.
#! --room Kitchen
look egg
print egg FoodItem.isBurned
#> true
print egg/picture SpriteRenderer.color
#> #4a3a34
print popcorn
#> Kitchen/microwave/cavity/microwavePlate/corn/picture/popcorn 27.47,7.72 active
print pie
#> Kitchen/hotStove/ovenPlace/pie 27.90,3.35 active

# An oven that was left on goes on baking.
carry cake ovenPlace
print cake FoodItem.isCooked
#> false
quit

#! --room Kitchen
wait 4.5
print cake FoodItem.isCooked
#> true
look ovenButton
tap ovenButton
print hotStove/glow
#> Kitchen/hotStove/glow 27.90,3.39 inactive
