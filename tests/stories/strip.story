# Tom goes into the strip of boys. His picture stays in it, and gets a star.
#! --room Bedroom
tap menuButton
wait 2
tap maleChildButton
wait 1
carry tom characterStrip
wait 1
print "Element: tom"
#> main/peopleMenu/characterStrip/people/row/Element: tom 94.00,147.96 active
print tom
#> Bedroom/tom 0.00,-1.92 inactive
tap "Element: tom/picture/star"
wait 0.5
tap favouritesButton
wait 2
print "Element: tom"
#> main/peopleMenu/characterStrip/people/row/Element: tom 94.00,147.96 active
quit

# In another room he comes out of the favourites, and is none any more.
#! --room Playroom
tap menuButton
wait 2
tap favouritesButton
wait 1
carry "Element: tom" 0,4
wait 1
print tom
#> Playroom/floor/ledge/tom 0.00,1.35 active
print tom Shareable._favorite
#> 0

# Another Anna stands there. The one in the bedroom was left later, but nobody vanishes when the strip opens.
put anna 9.8,3
tap menuButton
wait 1
tap menuButton
wait 2
tap femaleAdultButton
wait 1
print anna
#> Playroom/floor/ledge/anna 9.80,1.64 active
quit

# From the kitchen she is pulled out of the strip, and does not sit in the playroom any more.
#! --room Kitchen
tap menuButton
wait 2
tap femaleAdultButton
wait 1
print camera
#> main/camera 0.00,2.26 active
press 0 "Element: anna"
move 0 0,4 0.5
print anna
#> Kitchen/anna 0.00,4.00 active
wait 0.3
release 0
wait 1
print anna
#> Kitchen/floor/ledge/anna 0.00,1.64 active
tap menuButton
wait 1
print camera
#> main/camera 0.00,5.00 active
quit
#! --room Playroom
tap menuButton
wait 2
tap femaleAdultButton
wait 1
print "Element: anna"
#> main/peopleMenu/characterStrip/people/row/Element: anna 221.00,147.96 active
