# A car is called, scanned, washed and lifted, and drives out into the town.
#! --room Garage
wait 1
tap handScanner
wait 6
print garagecar
#> Garage/garagecar 3.00,3.56 active
tap scanButton
wait 1
print scanScreen/picture SpriteRenderer.sprite
#> fault_dirt
tap polishButton
wait 7
tap platformLever
wait 1.5
print garagecar
#> Garage/garagecar 3.00,4.46 active
# After a pause it stands where it stood.
pause
resume
wait 1
print garagecar
#> Garage/garagecar 3.00,4.46 active
tap streetButton
wait 10
print garagecar
#> Town/garagecar 0.00,1.96 active
# The garage is ready for the next one.
tap doorToSquare
wait 3
#! --room Garage
wait 1
print handScanner
#> Garage/carService/handScanner -4.40,3.70 active
tap handScanner
wait 6
print garagecar
#> Garage/garagecar 3.00,3.56 active
