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

# A finger holds the end of the hose while another one opens the door. It stays with the hose.
#! --room Laundry
screen 2400 1080
look 57
press 0 nozzle
tap doorToGarden
wait 3
release 0
tap doorToLaundry
wait 3
look nozzle
print nozzle
#> Laundry/floor/nozzle 66.90,1.10 active
print hose Hose.lineStartEnd
#> [null, false, Laundry/floor/nozzle, false]
quit

# A ladybird that is a toy can be carried to another room. Back in the meadow it flies again, and is caught again.
#! --room Meadow
tap bugBox
wait 2
tap bugBox
wait 2
tap ladybird(Clone)
wait 1
press 0 ladybirdToy
move 0 -3,4 0.4
tap doorToGarden
wait 4
release 0
wait 1
tap doorToMeadow
wait 4
tap doorToGarden
wait 4
look ladybirdToy
press 0 ladybirdToy
tap doorToMeadow
wait 4
release 0
look bugBox
tap bugBox
wait 2
tap ladybird(Clone)
wait 1
print ladybirdToy
#> Meadow/bugBox/air/ladybirdToy -2.27,2.50 active

# Flora holds it when it flies once more, and leaves without it.
carry ladybirdToy "flora/Hand Left Socket"
tap bugBox
wait 2
press 0 flora
move 0 -3,4 0.4
tap doorToGarden
wait 4
release 0
tap doorToMeadow
wait 4
look bugBox
print ladybird(Clone) N20Insect.isFlying
#> true
quit
