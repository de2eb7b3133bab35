# The frog in the garden croaks now and then, until it is tapped.
#! --room Garden
print frog ActionRandomIntervalAudioPlay._isOn
#> true
tap frog
print frog ActionRandomIntervalAudioPlay._isOn
#> false
