# Where clothes are washed, by the fire.
#! --room Laundry

# A pullover goes round, and comes out as it was.
tap washerDoor
wait 1
carry pullover washerDrum
wait 1
print pullover
#> Laundry/washerDrum/pullover 6.20,4.20 inactive
print cloth
#> LaundryScenery/washer/drum/clothes/cloth 6.00,3.75 active
tap washerButton
wait 1.6
print washerTimer
#> LaundryScenery/washer/washerTimer 6.22,5.80 active "60:00"
wait 6
print washerTimer
#> LaundryScenery/washer/washerTimer 6.22,5.80 active "00:00"
wait 1.2
print washerTimer
#> LaundryScenery/washer/washerTimer 6.20,5.80 active ""
heard
#> jingle, promenade, click, land_soft, land_soft, click, motor, ding
tap washerDoor
wait 1
tap takeOut
wait 1
print pullover
#> Laundry/floor/ledge/pullover 6.20,1.03 active

# It stays in the drum when the child leaves in the middle of a wash, and the door is shut then.
carry pullover washerDrum
wait 1
tap washerButton
wait 2
pause
resume
reload
wait 1
tap washerDoor
wait 1
tap takeOut
wait 1
print pullover
#> Laundry/floor/ledge/pullover 6.20,1.03 active

# A tap on the logs lights them, and another one puts them out. Two burn for ten seconds each, not counting a pause. After
# the last one the fire is out.
look fireplace
carry log fireplace
carry log fireplace
tap grate/log
tap grate/log
print fireplace FirePlace.fireIsOn
#> false
tap grate/log
wait 4
print fireplace FirePlace.fireIsOn
#> true
reload
wait 1
look fireplace
print fireplace FirePlace.fireIsOn
#> true
wait 6
print fireplace FirePlace.fireIsOn
#> false

# All lamps follow the switch. After a visit each is as it was left.
look laundrySwitch
tap laundrySwitch
print lit
#> LaundryScenery/lamps/leftLamp/lit -3.00,9.30 active
look tubeLight
print tubeLight/lit
#> LaundryScenery/tubeLight/lit 6.20,9.10 active
tap tubeLight
print tubeLight/lit
#> LaundryScenery/tubeLight/lit 6.20,9.10 inactive
reload
wait 1
look tubeLight
print tubeLight/lit
#> LaundryScenery/tubeLight/lit 6.20,9.10 inactive

# The vacuum cleaner takes what lies on the floor below it.
look vacuum
press 0 vacuum
move 0 crumbs 0.3
wait 3.5
print crumbs
#> Laundry/floor/crumbs 21.00,1.10 inactive
release 0

# A bottle rides on the belt into the machine that makes a vase of it. A teddy is thrown out again.
look belt
carry bottle belt
tap beltSwitch
wait 5
print vase(Clone)
#> Laundry/recycler/outlet/vase(Clone) 36.78,4.05 active
carry teddy belt
wait 5
print teddy
#> Laundry/floor/ledge/teddy 35.25,1.70 active
# What lies on the belt while the child is away goes on.
carry vase(Clone) belt
pause
resume
wait 4
print vase(Clone)
#> Laundry/floor/ledge/vase(Clone) 35.25,1.50 active

# The robot eats the litter on its way, and goes home.
look robot
tap robot
wait 14
print robot
#> Laundry/robot 47.00,2.20 active
print wrapper
#> Laundry/wrapper 41.71,0.94 inactive
print wrapper2
#> Laundry/wrapper2 45.26,1.10 inactive
# Put away on its way, it is at home.
tap robot
wait 2
pause
resume
print robot
#> Laundry/robot 47.00,2.20 active

# The hose follows the nozzle, and hangs at its holder, also the next time.
wait 1
look nozzle
press 0 nozzle
move 0 hoseHolder 0.5
release 0
wait 1
print nozzle
#> Laundry/hoseHolder/nozzle 68.20,4.40 active
pause
resume
reload
wait 1
look hose
print nozzle
#> Laundry/hoseHolder/nozzle 68.20,4.40 active
carry nozzle 66,1.9
wait 1
print nozzle
#> Laundry/floor/nozzle 66.00,1.90 active

#! --room Laundry

# The washing machine opens for clothes on their way to it, soon enough for those that are let go at once.
press 0 jeans
move 0 washerDrum 0.6
release 0
wait 1
print jeans
#> Laundry/washerDrum/jeans 6.20,4.20 inactive
