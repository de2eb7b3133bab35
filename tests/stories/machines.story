# The machines in the right part of the playroom answer to taps.
#! --room Playroom
look jackBox

# The train rolls along its rails, and back.
heard
#> jingle, promenade, hoot
tap train
wait 2.5
print train
#> Playroom/rails/start/train 18.80,4.15 active
heard
#> whistle
tap train
wait 2.5
print train
#> Playroom/rails/start/train 15.80,4.15 active

tap starLamp
wait 1
print starLamp/picture SpriteRenderer.color
#> #ffff5e
tap starLamp
wait 1
print starLamp/picture SpriteRenderer.color
#> #ffffff

# Jack jumps out of his box, and back with the next tap.
tap jackBox
wait 2
print jack
#> Playroom/jackBox/spring/jack 23.50,5.00 active
print jackBox/lid
#> Playroom/jackBox/lid 23.50,4.58 inactive
print jackBox/openLid
#> Playroom/jackBox/openLid 22.58,5.10 active
tap jackBox
wait 2
print jack
#> Playroom/jackBox/spring/jack 23.50,3.80 active
print jackBox/lid
#> Playroom/jackBox/lid 23.50,4.58 active

# After the last note comes the first one.
print xylophone DataHolderAudio.currentIndex
#> -1
heard
#> whistle, click, click, pop, pop
tap xylophone
wait 0.5
tap xylophone
wait 0.5
tap xylophone
wait 0.5
tap xylophone
wait 0.5
tap xylophone
wait 0.5
print xylophone DataHolderAudio.currentIndex
#> 4
tap xylophone
wait 0.5
print xylophone DataHolderAudio.currentIndex
#> 0
heard
#> xylophone_c, xylophone_d, xylophone_e, xylophone_g, xylophone_a, xylophone_c

# The piggy bank takes the coin only while it is open.
carry coin slot
print coin
#> Playroom/floor/ledge/coin 28.70,0.78 active
tap piggyBank
wait 0.2
carry coin slot
print coin
#> Playroom/piggyBank/slot/coin 28.70,4.60 active

# A train that is cut off is at its end the next time.
tap train
wait 1
pause
kill
#! --room Playroom
wait 2.5
print train
#> Playroom/rails/start/train 18.80,4.15 active
