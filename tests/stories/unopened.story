# A bag that nobody has opened yet is thrown away, and stays in front of the bin. What is in it stays there, too.
#! --room Store
look travelBag
press 0 travelBag
look bin
move 0 bin 0.3
wait 0.2
release 0
wait 35
tap travelBag
wait 1
print scissors
#> Store/floor/ledge/travelBag/pocket/scissors 22.40,1.71 active
