# Down the chute, with the child after it, and onto the trolley.
#! --room Station
wait 1
carry suitcase chute
wait 4
print suitcase
#> Store/chuteEnd/behind/suitcase -4.00,4.40 active
tap hatch
wait 1
print suitcase
#> Store/chuteEnd/trolley/suitcase -3.80,2.75 active
# Whoever holds something comes by bus: people sit in it, things fly out of its boot.
#! --room Square
put tom -3,2
put parcel -7,1
wait 1
look -5
press 0 tom
move 0 -4,5 0.3
press 1 parcel
move 1 -6,5 0.3
tap doorToStation
wait 3
release 0
release 1
wait 3
print tom
#> Station/shuttleBus/busSeat/tom 0.45,2.45 active
print parcel
#> Station/floor/ledge/parcel -3.85,1.08 active
print shuttleBus
#> Station/shuttleBus -0.90,0.75 active
carry emil "busSeat"
wait 4
print emil
#> Station/shuttleBus/busSeat/emil 0.45,2.45 active
print shuttleBus
#> Station/shuttleBus -0.90,0.75 active
carry emil 5,2
wait 4
print shuttleBus
#> Station/shuttleBus 80.00,0.75 active
# Up the escalator. What a pause finds on the way is at the top.
put picnicBasket 39,2
look 46
carry picnicBasket bottomStep
wait 2
pause
resume
wait 2
print picnicBasket
#> Station/gallery/galleryFloor/picnicBasket 45.50,7.11 active
print carrier
#> there is no carrier
# The window cleaners go down floor by floor, and up again.
look cleanerLift
print cleanerLift
#> Station/cleaners/cleanerLift 52.60,6.40 active
tap cleanerLever
wait 1.2
tap cleanerLever
wait 1.2
print cleanerLift
#> Station/cleaners/cleanerLift 52.60,3.40 active
tap cleanerLever
wait 1.2
print cleanerLift
#> Station/cleaners/cleanerLift 52.60,4.90 active
#! --room Station
put mia 56,2
put mimi 54,2
wait 1
look 60
carry mimi "mia/Hand Left Socket"
carry mia airshipSeat
# A pause above the clouds ends the flight where it began.
tap airship
wait 3
pause
resume
wait 5
print mia
#> Station/airship/airshipSeat/mia 59.05,4.35 active
print mimi
#> Station/airship/airshipSeat/mia/body/trunk/shoulder left/Arm Left/Hand Left Socket/mimi 59.71,4.63 active
tap airship
wait 6
print mia
#> Square/floor/ledge/mia -3.80,1.64 active
print mimi
#> Square/floor/ledge/mimi -5.00,0.90 active
#! --room Station
put ben 60,2
wait 1
look 70
carry ben gondolaSeat
# A pause on the way takes him down again, and does not drop him out of the sky.
tap gondolaLever
wait 5
pause
resume
print ben
#> Station/floor/ledge/ben 65.28,4.36 active
wait 1
carry ben gondolaSeat
tap gondolaLever
wait 14
print ben
#> Garden/gondolaTop/gondolaCabin/gondolaSeat/ben 40.28,3.86 active
tap ben
wait 1
