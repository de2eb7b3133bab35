# From the ticket to the train, and into another game of the family.
#! --room Station
install harbour
put anna 33,2
wait 1
look 30
tap ticketMachine
wait 0.5
tap departures
wait 1
# Whoever only looks closes the map again, and the board behind it can be tapped.
tap closeMap
wait 0.5
heard
#> jingle, promenade, tick, ding_high, tick, click, tick, pop
tap departures
heard
#> click, tick
wait 1
tap blueLine
wait 0.5
print harbourMarker
#> StationScenery/metroStation/metroMap/map/blueStations/harbourMarker 1220.00,800.00 active
print lighthouseMarker
#> StationScenery/metroStation/metroMap/map/redStations/lighthouseMarker 1220.00,260.00 inactive
tap harbourMarker
wait 0.5
print countdown
#> StationScenery/metroStation/boardOn/countdown 30.00,8.50 active "35"
wait 1
print countdown
#> StationScenery/metroStation/boardOn/countdown 30.00,8.50 active "30"
wait 1
print countdown
#> StationScenery/metroStation/boardOn/countdown 30.00,8.50 active "25"
wait 10
print train
#> Station/train 30.00,2.95 active
carry anna trainSeat
print anna
#> Station/train/carriagePlace/carriage/trainSeat/anna 33.35,4.55 active
tap trainDoor
wait 8
print train
#> Station/train 14.40,2.95 active
quit
#! --app harbour --room Station
wait 1
print number
#> StationScenery/metroStation/sign/number 25.45,9.06 active "02"
wait 7
print train
#> Station/train 30.00,2.95 active
print anna
#> Station/train/carriagePlace/carriage/trainSeat/anna 33.35,4.55 active
# It leaves without her, and comes no second time.
look 30
carry anna 33,2
tap trainDoor
wait 6
print train
#> Station/train 52.00,2.95 active
print anna
#> Station/floor/anna 33.00,1.35 active
quit
#! --app harbour --room Station
wait 8
print train
#> Station/train 52.00,2.95 active
print anna
#> Station/floor/anna 33.00,1.35 active
# Nobody is lost in a train that cannot leave.
#! --room Station
install harbour
put tom 31,2
wait 1
look 30
tap ticketMachine
wait 0.5
tap departures
wait 0.5
tap blueLine
wait 0.5
tap harbourMarker
wait 12
carry tom trainSeat
pause
resume
wait 2
print tom
#> Station/floor/ledge/tom 27.36,1.35 active
print train
#> Station/train 52.00,2.95 active
