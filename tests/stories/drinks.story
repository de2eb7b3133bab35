# Drinks are mixed, drunk and poured anew, in the right part of the kitchen.
#! --room Kitchen
look jug

# The jug tips over the glass, and its juice turns the milk pink.
press 0 jug
move 0 glass 0.5
wait 0.8
print glass/stream
#> Kitchen/diningTable/glass/stream 16.81,4.92 active
print jug/picture Transform.rotation
#> [0, 0, 0.537, 0.843]
wait 2.2
print glass LiquidItem.amount
#> 0.5
print glass LiquidItem.currentColor
#> #f49f9d
release 0
wait 1
print jug/picture Transform.rotation
#> [0, 0, 0, 1]

# Ben gulps it down.
press 0 glass
move 0 "ben/Mouth Socket" 0.5
wait 3
print glass LiquidItem.amount
#> 0
release 0
heard
#> jingle, promenade, clink, tick, fill, tick, tick, tick, clink, tick, clink, drink, tick, tick, tick

# The machine fills the glass, and stops by itself.
carry glass cupPlace
tap juiceButton
wait 3
print glass LiquidItem.amount
#> 0.5
print glass LiquidItem.currentColor
#> #ffa63d
heard
#> clink, tick, clink, click, fill, tick, tick, tick

# Water runs into the bowl, and out of the basin.
tap sinkTap
wait 2
print sink LiquidItem.amount
#> 0.508
press 0 bowl
move 0 dishPlace 0.5
wait 0.2
release 0
wait 2
print bowl LiquidItem.amount
#> 0.393
print sink LiquidItem.amount
#> 0.167
tap sinkTap
wait 1
heard
#> squeak, water, tick, tick, tick, clink, clink, fill, tick, tick, squeak, tick

# Somebody calls the child away while the jug pours. It stands upright the next time.
press 0 glass
move 0 "ben/Mouth Socket" 0.5
wait 3
release 0
wait 1
press 0 jug
move 0 glass 0.5
wait 1
#! --room Kitchen
look jug
print jug/picture Transform.rotation
#> [0, 0, 0, 1]
print jug/picture/stream
#> Kitchen/floor/jug/picture/stream 14.02,1.78 active
print glass
#> Kitchen/floor/ledge/glass 14.70,1.06 active
print glass LiquidItem.amount
#> 0.158
