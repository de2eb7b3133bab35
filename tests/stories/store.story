# A shop with a till and a gate, and what grown-ups do there.
#! --room Store

# The gate howls for a bear that nobody has paid for.
look toyTable
press 0 teddy
move 0 gate 0.5
wait 0.5
print alarmLight SpriteRenderer.sprite
#> siren_red
wait 5
print alarmLight SpriteRenderer.sprite
#> null
heard
#> jingle, promenade, hum, land_soft, siren, puff, ding
# The till takes its price, and the gate lets it go.
move 0 till 0.5
wait 0.3
print price
#> Store/tillTable/till/price 11.20,5.59 active "$5.90"
print till/drawer
#> Store/tillTable/till/drawer 11.20,4.07 active
print "receipt(Clone)"
#> Store/tillTable/ledge/receipt(Clone) 12.30,4.87 active
move 0 gate 0.5
wait 0.5
release 0
wait 3
print till/drawer
#> Store/tillTable/till/drawer 11.20,4.07 inactive
print price
#> Store/tillTable/till/price 11.20,5.59 active ""
heard
#> beep, drawer, zipper, land_soft
# What lies in a howling gate when the child leaves falls silent.
press 0 rings
move 0 gate 0.5
wait 0.3
pause
resume
release 0
print alarmLight SpriteRenderer.sprite
#> null

# The cash machine sleeps. Four taps are its secret code.
look cashMachine
heard
#> land_wood, siren, land_wood
tap cashMachine
wait 2
tap cashMachine
tap cashMachine
tap cashMachine
tap cashMachine
print stars
#> Store/cashMachine/stars 15.60,5.80 active "****"
wait 4
print "note(Clone)"
#> Store/floor/ledge/note(Clone) 15.10,0.83 active
heard
#> beep, beep, beep, beep, beep, zipper, rustle
wait 8
print stars
#> Store/cashMachine/stars 15.60,5.80 active ""

# A toy a day. The crank tells that there are no more.
look toyCrank
tap toyCrank
wait 1
print tinRobot
#> Store/floor/ledge/tinRobot 19.20,1.36 active
tap toyCrank
wait 1
heard
#> jingle, clink, tock
print clock
#> Store/timeBoard/clock 10.40,7.90 active "00:00"
print calendar/mark
#> Store/calendar/firstDay/mark 21.38,6.88 active
# Tomorrow there is another one, and the calendar's mark has gone on.
look doorToSquare
tap doorToSquare
wait 4
clock 25
look doorToStore
tap doorToStore
wait 4
look toyCrank
print calendar/mark
#> Store/calendar/firstDay/mark 21.72,6.88 active
tap toyCrank
wait 1
print littleRocket
#> Store/floor/ledge/littleRocket 19.20,1.25 active
wait 1
print clock
#> Store/timeBoard/clock 10.40,7.90 active "01:00"
# So it is when the game was put away in front of the machine.
pause
clock 49
resume
tap toyCrank
wait 1
heard
#> door, door, jingle
print calendar/mark
#> Store/calendar/firstDay/mark 22.06,6.88 active
