# Games in the arcade.
#! --room Arcade

# A coin lets moles pop up for a while, and each tap on one is a point.
heard
#> jingle, promenade, hum
carry coinBox moleSlot
wait 4
tap mole
print moleScore
#> Arcade/moleCabinet/moleScreen/moleScore 3.30,8.38 active "001"
tap mole#2
print moleScore
#> Arcade/moleCabinet/moleScreen/moleScore 3.30,8.38 active "002"
print moleTime
#> Arcade/moleCabinet/moleScreen/moleTime 4.90,8.38 active "017"
heard
#> clink, clink, puff, ding, squeak, squeak
wait 25
print moleTime
#> Arcade/moleCabinet/moleScreen/moleTime 4.90,8.38 active "000"
print moleScreen SpriteRenderer.sprite
#> mole_screen
heard
#> fanfare

# The stick leads the claw as long as a finger holds it, and for a coin it takes what lies below.
look clawMachine
carry coinBox clawSlot
wait 1
print coinLamp/coin
#> Arcade/clawMachine/coinLamp/coin 9.00,8.70 active
press 0 clawStick
move 0 9.4,4
wait 1.55
release 0
print claw
#> Arcade/clawMachine/claw 9.27,7.45 active
tap clawButton
wait 1.3
print clawPlace/plushDuck
#> Arcade/clawMachine/claw/clawPlace/plushDuck 8.04,6.31 active
wait 1.5
print clawFace SpriteRenderer.sprite
#> claw_happy
wait 3
print plushDuck
#> Arcade/floor/ledge/plushDuck 7.35,0.95 active
print claw
#> Arcade/clawMachine/claw 7.35,7.45 active
heard
#> clink, clink, motor, click, land_soft, fanfare, land_soft
# There is nothing now where the duck lay.
carry coinBox clawSlot
wait 1
tap clawButton
wait 3.5
print clawFace SpriteRenderer.sprite
#> claw_sad
wait 4
print clawFace SpriteRenderer.sprite
#> claw_face
