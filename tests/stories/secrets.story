# A tap shows a second of what hides there.
#! --room Playroom
look mouseHole
tap mouseHole
wait 0.4
print mouseHole/peek/picture
#> Playroom/mouseHole/peek/picture -18.70,3.40 active
wait 1.5
print mouseHole/peek/picture
#> Playroom/mouseHole/peek/picture -18.70,3.40 inactive

# Nobody has to come near to hear who lives here, but for the owl.
heard
#> jingle, promenade, hoot, peep
look owl
tap owl
heard
#> hoot

# The toybox opens, and what is put into it is there when it opens again.
look toybox
tap toybox/locker
wait 0.4
carry glove toybox/locker/inside/board
tap -5.2,2.5
wait 0.4
print board/glove
#> Playroom/toybox/locker/inside/board/glove -4.20,3.24 inactive
tap -5.2,2.5
wait 0.4
print board/glove
#> Playroom/toybox/locker/inside/board/glove -4.20,3.24 active
