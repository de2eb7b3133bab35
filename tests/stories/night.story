# A tap on the sun brings the night, which is still there after a restart, in all rooms. The lamp shines.
#! --room Town
print lampPost/shine
#> Town/lampPost/shine 0.35,5.54 inactive
tap sun
wait 1.2
print moon
#> Town/moon -4.50,8.75 active
print lampPost/shine
#> Town/lampPost/shine 0.35,5.54 active
quit
#! --room Kitchen
# Its window shows how the child left it.
tap doorToTown
wait 4
print houseWithKitchen/window SpriteRenderer.color
#> #7a7fae
tap doorToKitchen
wait 4
look kitchenLamp
tap kitchenLamp
look doorToTown
tap doorToTown
wait 4
print houseWithKitchen/window SpriteRenderer.color
#> #ebecf3
quit
#! --room Playground
wait 5
print mailbox SpriteRenderer.color
#> #5a6aa6
quit
#! --room Diner
print lamp1/bulb/glow
#> DinerScenery/lamp1/bulb/glow -4.10,8.80 active
quit
#! --room Square
print dinerFront/windows
#> SquareScenery/dinerFront/windows 5.00,6.50 active
quit
#! --room Town
tap moon
wait 1.2
print sun
#> Town/sun -4.50,8.75 active
quit
#! --room Diner
print lamp1/bulb/glow
#> DinerScenery/lamp1/bulb/glow -4.10,8.80 inactive
