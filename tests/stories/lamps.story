# The light switch of the bedroom knows three lamps.
#! --room Bedroom
print middleLamp/lit
#> Bedroom/lamps/middleLamp/lit 0.50,9.30 active
tap lightSwitch
print leftLamp/lit
#> Bedroom/lamps/leftLamp/lit -2.20,9.20 inactive
print middleLamp/lit
#> Bedroom/lamps/middleLamp/lit 0.50,9.30 inactive
print rightLamp/lit
#> Bedroom/lamps/rightLamp/lit 3.00,9.40 inactive

# One that is switched by itself stays as it was left.
tap middleLamp
tap doorToPlayroom
wait 3
tap doorToBedroom
wait 3
print leftLamp/lit
#> Bedroom/lamps/leftLamp/lit -2.20,9.20 inactive
print middleLamp/lit
#> Bedroom/lamps/middleLamp/lit 0.50,9.30 active
tap lightSwitch
print leftLamp/lit
#> Bedroom/lamps/leftLamp/lit -2.20,9.20 active
print middleLamp/lit
#> Bedroom/lamps/middleLamp/lit 0.50,9.30 active
