# The bell stands a little before the radio. Notes rise from what sounds.
#! --room Kitchen

# Where the two overlap, the one in front rings.
heard
#> jingle, promenade
tap 4.15,8.5
heard
#> bell
wait 0.2
print bell/notes
#> Kitchen/bell/notes 4.55,8.66 active
print radio/notes
#> Kitchen/radio/notes 3.45,8.91 inactive

# The radio has a free edge.
wait 1
heard
#> tick
tap 2.95,8.5
heard
#> radio, tick
wait 0.2
print radio/notes
#> Kitchen/radio/notes 3.45,8.91 active

# A small child's finger stays for long. Who holds the bell rings nothing.
wait 3
press 0 bell
wait 0.4
release 0
heard
#> tick, tick, tick, bell
wait 1
press 0 bell
wait 0.7
release 0
wait 0.2
print bell/notes
#> Kitchen/bell/notes 4.55,8.66 inactive

# Furniture sounds as well, but not when the room slides.
heard
#> tick, tick
press 0 0,3
wait 0.4
release 0
heard
#> tick, land_wood
press 0 0,3
move 0 2,3 0.3
release 0
heard
#> nothing
