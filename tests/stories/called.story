# Whoever was called to another room, carried out or put away is as whole as before.

# Tom waited in the strip of people in his own room. In the kitchen he sits on a chair all the same.
#! --room Bedroom
tap menuButton
wait 2
tap maleChildButton
wait 3
carry tom characterStrip
wait 1
tap maleChildButton
wait 2
tap doorToPlayroom
wait 3
tap doorToKitchen
wait 3
look 5
carry tom 6,1.5
carry tom breakfastChair
print tom
#> Kitchen/breakfastChair/tom 3.35,3.35 active
quit
