# A tap on the sun brings the night, which is still there after a restart, in all rooms. The lamp shines.
#! --room Town
print lampPost/shine
#> Town/lampPost/shine 0.35,5.54 inactive
tap sun
wait 1.2
print moon
#> Town/moon -6.90,8.52 active
print lampPost/shine
#> Town/lampPost/shine 0.35,5.54 active
quit
#! --room Town
tap moon
wait 1.2
print sun
#> Town/sun -6.90,8.52 active
