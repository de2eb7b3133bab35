# Another Anna stands in the playroom. Whoever carries the one from the bedroom over keeps her, and what the other one
# held.
#! --room Playroom
look 13
put anna 14,3
wait 1
carry ball "anna/Hand Left Socket"
print ball
#> Playroom/floor/ledge/anna/body/trunk/shoulder left/Arm Left/Hand Left Socket/ball 14.91,2.28 active

#! --room Bedroom
wait 10
press 0 anna
move 0 0,6 0.5
tap doorToPlayroom
wait 2
release 0
wait 1
print anna
#> Playroom/floor/ledge/anna -10.20,1.64 active
print ball
#> Playroom/floor/ledge/ball 14.91,1.08 active

#! --room Playroom
wait 0.5
print anna
#> Playroom/floor/ledge/anna -10.20,1.64 active
print ball
#> Playroom/floor/ledge/ball 14.91,1.08 active

#! --room Bedroom
wait 0.5
print mimi
#> Bedroom/floor/mimi 2.70,0.95 active
