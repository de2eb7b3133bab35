# Anna sits in the playroom, and lives in the bedroom too. Whoever carries her over keeps that one, and what the
# other one held.
#! --room Playroom
print softBall
#> Playroom/readingChair/anna/body/trunk/shoulder left/Arm Left/Hand Left Socket/softBall 10.71,3.98 active

#! --room Bedroom
wait 0.5
press 0 anna
move 0 0,6 0.5
tap doorToPlayroom
wait 2
release 0
wait 1
print anna
#> Playroom/floor/ledge/anna -11.20,1.64 active
print softBall
#> Playroom/floor/ledge/softBall 10.71,1.08 active

#! --room Playroom
wait 0.5
print anna
#> Playroom/floor/ledge/anna -11.20,1.64 active
print softBall
#> Playroom/floor/ledge/softBall 10.71,1.08 active

#! --room Bedroom
wait 0.5
print mimi
#> Bedroom/floor/mimi 2.70,0.95 active
