# Things in the playroom show where they would go, and take each other's place.
#! --room Playroom

carry hat hatHook
print hat
#> Playroom/hatHook/hat 2.10,7.70 active

# A glove brings its twin along. Who pulls at the twin has the glove, and the twin is gone.
carry glove leftHook
print rightHook/glove(Clone)
#> Playroom/gloveHooks/rightHook/glove(Clone) 4.95,7.13 active
press 0 glove(Clone)
move 0 2,4 0.3
wait 0.1
print glove
#> Playroom/glove 2.00,4.00 active
release 0
wait 2

# Over the stand a copy of the vase takes the place of the one there, until the vase is held elsewhere.
press 0 lilacVase
move 0 stand 0.4
wait 0.2
print stand/vase
#> Playroom/stand/vase 5.30,5.45 inactive
move 0 2,5 0.3
wait 0.2
print stand/vase
#> Playroom/stand/vase 5.30,5.45 active
move 0 stand 0.3
wait 0.2
release 0
wait 2
print lilacVase
#> Playroom/stand/lilacVase 5.30,5.45 active
print vase
#> Playroom/floor/ledge/vase 5.30,1.50 active
