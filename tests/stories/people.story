# Anna, Tom and Mimi live in the bedroom.
#! --room Bedroom

# She hangs where she was gripped, and lands on her feet.
press 0 anna
move 0 0,6 0.5
print anna
#> Bedroom/anna 0.00,5.35 active
release 0
wait 2
print anna
#> Bedroom/floor/ledge/anna 1.34,1.64 active

# She sits down, holds an apple, and cries until she feels something else.
carry anna chair
print anna CharacterController.state
#> Sitting
carry apple 4.6,3.5
wait 0.5
print apple
#> Bedroom/chair/anna/body/trunk/shoulder left/Arm Left/Hand Left Socket/apple 4.91,3.98 active
heard
#> jingle, promenade, land_soft, land_soft, land_soft, land_soft
tap anna
wait 1.5
tap cry
print tears
#> Bedroom/chair/anna/body/Head/face/tears 4.00,4.75 active
heard
#> whoosh, cry_woman, pop
wait 1

# In bed she lets go of it, sleeps and snores. The nightcap dreams.
carry nightcap 4,5.6
press 0 anna
move 0 bed 0.5
wait 0.2
release 0
wait 0.5
print apple
#> Bedroom/floor/ledge/apple -2.00,1.58 active
print anna CharacterController.state
#> Sleeping
print dreams
#> Bedroom/bed/right pillow/anna/body/Head/Hat Socket/nightcap/dreams -2.15,6.14 active
heard
#> land_soft, land_soft, land_soft
wait 15
heard
#> land_soft, snore

# Mimi comes along to the playroom on her arm.
carry anna 0,4.5
carry mimi -0.7,2
press 0 anna
move 0 -4,4 0.5
tap doorToPlayroom
wait 2
release 0
wait 1
print mimi
#> Playroom/floor/ledge/anna/body/trunk/shoulder right/Arm Right/Hand Right Socket/mimi -10.86,1.92 active
print tears
#> Playroom/floor/ledge/anna/body/Head/face/tears -10.20,3.04 active

# So they are found the next time.
#! --room Playroom
wait 0.5
print mimi
#> Playroom/floor/ledge/anna/body/trunk/shoulder right/Arm Right/Hand Right Socket/mimi -10.86,1.92 active
print tears
#> Playroom/floor/ledge/anna/body/Head/face/tears -10.20,3.04 active

# Tom has come to breakfast.
#! --room Kitchen
wait 0.5
print tom
#> Kitchen/breakfastChair/tom 3.35,3.35 active
print tom CharacterController.state
#> Sitting
