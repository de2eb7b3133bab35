# A tap on the toy car brings up its remote control.
#! --room Playroom
look toyCar
tap toyCar
wait 0.5
print remote
#> main/camera/remote 51.20,2.10 active
press 0 arrowRight
wait 1
release 0
print toyCar
#> Playroom/toyCar 59.34,1.50 active
print camera
#> main/camera 59.34,5.00 active
press 0 arrowUp
wait 0.5
release 0
print toyCar
#> Playroom/toyCar 59.34,2.50 active

# Between the arrows it stays, a touch elsewhere puts it away, and the car drops to the floor.
tap remote
print remote
#> main/camera/remote 53.14,2.10 active
tap 58,9
wait 1
print remote
#> Playroom/floor/ledge/toyCar/remote 59.34,1.05 inactive
print toyCar
#> Playroom/floor/ledge/toyCar 59.34,1.05 active

# Whoever leaves in the middle of a drive finds it parked.
tap toyCar
wait 0.5
press 0 arrowUp
wait 1
pause
resume
wait 1
print remote
#> Playroom/floor/ledge/toyCar/remote 59.34,1.05 inactive
print toyCar
#> Playroom/floor/ledge/toyCar 59.34,1.05 active
