# As a player sees it, with 60 frames a second: things fly as far as with 30, and the view goes along as fast.
#! --room Playroom
rate 60
look teddy
press 0 teddy
move 0 5.5,4.5 0.1
release 0
wait 3
print teddy
#> Playroom/floor/ledge/teddy 15.52,1.70 active
look teddy
press 0 teddy
move 0 14.5,8 0.3
wait 0.5
print camera
#> main/camera 15.52,5.00 active
