# The bell stands half before the radio, and the menu button above both. Notes rise from what sounds.
#! --room Kitchen

# Where the two overlap, the one in front rings.
tap 7.5,8.5
wait 0.2
print bell/notes
#> Kitchen/bell/notes 7.85,9.16 active
print radio/notes
#> Kitchen/radio/notes 7.10,9.41 inactive

# The radio has a free edge.
wait 1
tap 6.4,8.5
wait 0.2
print radio/notes
#> Kitchen/radio/notes 7.10,9.41 active

# Long presses ring nothing, and neither does a press on the button that lies over the bell.
wait 3
press 0 bell
wait 0.3
release 0
tap 8,9
wait 0.2
print bell/notes
#> Kitchen/bell/notes 7.85,9.16 inactive
