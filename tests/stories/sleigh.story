# The sleigh crosses the sky three times, and lands near the middle of the street, beside the wagon. Until then no touch counts.
#! --room MainMenu
tap playButton
wait 1
tap menuButton
wait 1
tap phoneButton
wait 1
tap sleighButton
wait 2
press 0 puppet
move 0 2,14 0.3
release 0
print puppet
#> Town/boards/puppet 0.90,12.35 active
print santa_sleigh_vehicle SantaVehicleTask.currentSantaVehicleState
#> LeftRightAnimation
wait 11
print santa_sleigh_vehicle
#> Town/santa_sleigh_vehicle 14.80,5.00 active
print santa
#> Town/santa_sleigh_vehicle/sleigh/seat/santa 12.00,2.60 active
carry santa 18,4
look 9
carry floor/apple#2 bag
print bag/apple
#> Town/santa_sleigh_vehicle/sleigh/bag/apple 10.30,3.10 active
heard
#> jingle, promenade, pop, pop, whoosh, pop, whoosh, pop, click, click, sleigh_bells, sleigh_wind, jingle, smile_man, land_soft, land_soft, land_soft

# It flies off again, and the view sinks back. No toy is taken along.
tap cancelButton
wait 2
print santa_sleigh_vehicle SantaVehicleTask.currentSantaVehicleState
#> GoingUp
wait 16
print santa_sleigh_vehicle SantaVehicleTask.currentSantaVehicleState
#> Finished
print santa
#> Town/floor/ledge/santa 18.00,2.70 active
camera
heard
#> pop, whoosh, sleigh_wind, pop, land_soft

# Whoever is called away meanwhile finds it in the street.
tap menuButton
wait 1
tap phoneButton
wait 1
tap sleighButton
wait 2
pause
resume
wait 0.5
print santa_sleigh_vehicle
#> Town/santa_sleigh_vehicle 14.80,5.00 active
print santa
#> Town/santa_sleigh_vehicle/sleigh/seat/santa 12.00,2.60 active
quit
