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

# Four boys stand, hang and sit in other rooms. The child takes them to the kitchen, and what they have left is as free
# as before.
#! --room Plaza
look skateboard
put piet 5,1
put theo 0,1
carry piet skateboard
print piet
#> Plaza/floor/ledge/skateboard/boardPlace/piet 3.00,2.45 active
look crane
carry theo craneHook
print theo
#> Plaza/crane/craneHook/theo -2.50,7.15 active
print harness Transform.localScale
#> [0.75, 0.75, 1]
quit
#! --room Store
look hairSalon
put milo 54,1
carry milo hairChair
print milo
#> Store/hairSalon/hairChair/milo 56.70,3.35 active
print hood
#> Store/hairSalon/hood 56.70,5.62 active
quit
#! --room Meadow
look berrySeat
put emil 16,1
carry emil berrySeat
print emil
#> Meadow/berrySeat/emil 19.00,3.30 active
print toneSign SpriteRenderer.color
#> #b79fdc
quit
#! --room Kitchen
tap menuButton
wait 2
tap maleChildButton
wait 4
carry "Element: piet" 0,4
carry "Element: theo" 0,4
carry "Element: milo" 0,4
carry "Element: emil" 0,4
print piet
#> Kitchen/table/piet 0.00,4.00 active
print theo
#> Kitchen/table/ledge/theo 0.00,4.19 active
print milo
#> Kitchen/table/ledge/milo 0.00,4.19 active
print emil
#> Kitchen/table/ledge/emil 0.00,4.00 active
quit
#! --room Plaza
print harness Transform.localScale
#> [1, 1, 1]
look skateboard
put flora 6,1
wait 1
carry skateboard "flora/Hand Left Socket"
print skateboard
#> Plaza/floor/ledge/flora/body/trunk/shoulder left/Arm Left/Hand Left Socket/skateboard 6.91,2.28 active
quit
#! --room Store
print hood
#> Store/hairSalon/hood 56.70,6.80 active
quit
#! --room Meadow
print toneSign SpriteRenderer.color
#> #ffffff
quit

# Rita's dress comes back from the bin whole, and waits until she has taken off what the child has given her meanwhile.
#! --room Kitchen
look rita
tap rita
wait 1.5
tap takeOffShirt
wait 2
carry dressDots bin
put pullover -18,2
wait 1
carry pullover "rita/Torso Socket"
wait 35
print pullover
#> Kitchen/floor/rita/body/trunk/Torso/Torso Socket/pullover -15.30,2.38 active
quit
#! --room Kitchen
look rita
tap rita
wait 1.5
tap takeOffShirt
wait 1
print pullover
#> Kitchen/floor/ledge/pullover -15.30,1.03 active
wait 35
print dressDots
#> Kitchen/floor/rita/body/trunk/Torso/Torso Socket/dressDots -15.30,2.38 active
print dressDots/picture
#> Kitchen/floor/rita/body/trunk/Torso/Torso Socket/dressDots/picture -15.30,2.38 inactive
quit

# Two mugs come back from the bin with their tray, and stand on it as before.
#! --room Kitchen
look -14
print left/mug Transform.localPosition
#> [0, 0.465, 0]
press 0 servingTray
move 0 bin 0.6
wait 0.3
release 0
wait 35
print left/mug Transform.localPosition
#> [0, 0.465, 0]
quit

# The drum was given on another visit than the first. It is drawn in front of what stands further up.
#! --room Playroom
wait 123
tap collectButton
wait 6
print drum SortingGroup.sortingOrder
#> 29199
quit
