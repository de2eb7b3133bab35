# A stall that is open while the harbour is on the device. It has other goods each day.
#! --room Store

look stall
print buyUmbrella/gone
#> Store/stall/sets/set2/buyUmbrella/signs/gone 80.55,4.62 active
tap buyUmbrella
wait 0.5
print cheque/canvas
#> StoreScenery/cheque/canvas 0.00,0.00 inactive
install harbour
look doorToSquare
tap doorToSquare
wait 4
look doorToStore
tap doorToStore
wait 4
look stall
print set2
#> Store/stall/sets/set2 81.60,5.70 active
print set3
#> Store/stall/sets/set3 81.60,405.70 active
print buyUmbrella/pricetag
#> Store/stall/sets/set2/buyUmbrella/signs/pricetag 80.55,4.62 active
# Whoever writes anywhere has signed, four seconds after the last stroke.
tap buyUmbrella
wait 0.5
print price
#> StoreScenery/cheque/canvas/paper/price 1040.00,668.00 active "12"
press 0 80,4
move 0 83,5 0.5
move 0 82,3 0.5
release 0
wait 3.5
print cheque/canvas
#> StoreScenery/cheque/canvas 960.00,540.00 active
press 0 82,3
move 0 83,5 0.5
release 0
wait 3.5
print cheque/canvas
#> StoreScenery/cheque/canvas 960.00,540.00 active
wait 1
print cheque/canvas
#> StoreScenery/cheque/canvas 960.00,540.00 inactive
print buyUmbrella/bought
#> Store/stall/sets/set2/buyUmbrella/signs/bought 80.55,4.62 active
heard
#> jingle, promenade, hum, pop, door, puff, ding, door, pop, scribble, scribble
# It is bought already. A look is not, and is paid for without a signature.
tap buyUmbrella
wait 0.5
print cheque/canvas
#> StoreScenery/cheque/canvas 960.00,540.00 inactive
tap buyFlowerRug
wait 10.5
print buyFlowerRug/bought
#> Store/stall/sets/set2/buyFlowerRug/signs/bought 82.65,4.62 active
quit

# A truck brings it.
#! --room Town
wait 8
print thingsBox
#> main/thingsTruck/boxes/thingsBox -0.60,3.25 active
wait 4
print umbrella
#> Town/floor/ledge/umbrella -2.81,2.44 active
