# Games in the arcade.
#! --room Arcade

# A coin lets moles pop up for a while, and each tap on one is a point.
heard
#> jingle, promenade, rustle, hum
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
#> Arcade/clawMachine/coinLamp/coin 8.85,8.70 active
press 0 clawStick
move 0 10,4
wait 3.1
release 0
print claw
#> Arcade/clawMachine/claw 9.73,7.45 active
tap clawButton
wait 2.4
print clawPlace/plushDuck
#> Arcade/clawMachine/claw/clawPlace/plushDuck 8.20,6.50 active
wait 1.5
print clawFace SpriteRenderer.sprite
#> claw_happy
wait 3
print plushDuck
#> Arcade/floor/ledge/plushDuck 7.85,0.95 active
print claw
#> Arcade/clawMachine/claw 7.85,7.45 active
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

# Balls that fall through the hoop count while the time runs, and come to rest on their rack.
#! --room Arcade
look hoop
heard
#> jingle, promenade, rustle
carry hoopCoin hoopSlot
print hoopTime
#> Arcade/hoopCabinet/cabinet/hoopScreen/hoopTime 15.00,8.85 active "30"
wait 2.1
print hoopTime
#> Arcade/hoopCabinet/cabinet/hoopScreen/hoopTime 15.00,8.85 active "28"
press 0 basketball
move 0 14.2,7.6 0.4
wait 0.3
release 0
wait 0.35
print basketball SortingGroup.sortingOrder
#> 24000
wait 2
print basketball SortingGroup.sortingOrder
#> 1
print hoopScore
#> Arcade/hoopCabinet/cabinet/hoopScreen/hoopScore 13.40,8.85 active "01"
print basketball
#> Arcade/hoopCabinet/ballRack/basketball 14.20,4.63 active
wait 30
print hoopScreen SpriteRenderer.sprite
#> hoop_screen
heard
#> clink, clink, bounce, rustle, rustle, bounce, fanfare
carry basketball hoop
wait 1
print hoopScore
#> Arcade/hoopCabinet/cabinet/hoopScreen/hoopScore 13.40,8.85 active "01"
# Whoever leaves while a ball is in the hoop finds it below.
press 0 basketball
move 0 14.2,7.6 0.4
wait 0.3
release 0
wait 0.2
pause
resume
wait 2
print basketball
#> Arcade/hoopCabinet/ballRack/basketball 14.20,4.63 active

# The machine has made the first cross, and answers each mark.
look ticTacToe
print ticTacToe TicTacToeWithBot.nextIsX
#> false
tap a1
tap b2
print b2 TicTacToeWithBotPiece.alreadyUsed
#> true
print ticTacToe TicTacToeWithBot.nextIsX
#> false

# Three tiles of a kind light a lamp for a while.
look flipBoard
print flipLamp
#> Arcade/flipBoard/flipLamp 22.80,8.26 inactive
tap d3
print d3/sun
#> Arcade/flipBoard/d3/picture/sun 21.56,4.66 active
print flipLamp
#> Arcade/flipBoard/flipLamp 22.80,8.26 active
wait 5
print flipLamp
#> Arcade/flipBoard/flipLamp 22.80,8.26 inactive

# A screen wakes up for whoever sits down. The third crash ends the game, and he gets up.
look carSeat
put tom 26,1.5
wait 1
carry tom carSeat
print carScreen
#> Arcade/carCabinet/carScreen 27.50,7.60 active
press 0 carRight
wait 0.5
print ownCar
#> Arcade/carCabinet/carScreen/ownCar 28.34,6.60 active
release 0
press 0 carLeft
wait 1
print ownCar
#> Arcade/carCabinet/carScreen/ownCar 26.76,6.60 active
release 0
wait 60
print carScreen
#> Arcade/carCabinet/carScreen 27.50,7.60 inactive
print tom
#> Arcade/floor/ledge/tom 27.50,1.35 active
carry tom carSeat
print carScreen
#> Arcade/carCabinet/carScreen 27.50,7.60 active
reload
wait 1
print carScreen
#> Arcade/carCabinet/carScreen 27.50,7.60 active
look carSeat
carry tom 25,1.5
print carScreen
#> Arcade/carCabinet/carScreen 27.50,7.60 inactive

# UFOs come down for whoever sits there, and a ray gun shoots once when it comes into her hand.
#! --room Arcade
look leftUfoSeat
put mia 34,1.5
wait 1
carry mia leftUfoSeat
print ufoCabinet ArcadeUFOGame.isOn
#> true
wait 4
carry rayGun "mia/Hand Left Socket"
print "mia/Hand Left Socket/rayGun"
#> Arcade/ufoCabinet/leftUfoSeat/mia/body/trunk/shoulder left/Arm Left/Hand Left Socket/rayGun 34.31,4.13 active

# The hockey table shows its goals while it is on.
look hockeyOn
tap hockeyOn
print leftGoals
#> Arcade/hockeyTable/leftGoals 41.10,3.10 active "00"
tap leftPusher
tap hockeyOff
print leftGoals
#> Arcade/hockeyTable/leftGoals 41.10,3.10 inactive "00"
print puck
#> Arcade/hockeyTable/field/puck 41.90,5.28 active

# The cue strokes, and the balls roll. After the last shot they lie where they began.
#! --room Arcade
look cueBall
tap cueBall
wait 0.3
print rod
#> Arcade/poolTable/balls/aim/rod 46.55,5.06 active
wait 6
print rod
#> Arcade/poolTable/balls/aim/rod 46.55,5.06 inactive
tap cueBall
wait 6
tap cueBall
wait 10
print ball1
#> Arcade/poolTable/balls/ball1 48.85,5.05 active
print cueBall
#> Arcade/poolTable/balls/cueBall 46.75,5.05 active

# Two who sit opposite each other throw a ball to and fro, and want nothing else.
#! --room Arcade
look leftBench
put anna 54,1.5
put ben 56.5,1.5
put apple 55.5,1
wait 1
carry anna leftBench
carry ben rightBench
carry apple "anna/Hand Left Socket"
print apple
#> Arcade/floor/ledge/apple 53.84,1.03 active
heard
#> jingle, promenade, rustle, rustle, land_soft, land_soft, land_soft, land_soft, land_soft
press 0 beachBall
move 0 "anna/Hand Left Socket" 0.4
wait 0.2
release 0
wait 0.5
print beachBall
#> Arcade/tossing/beachBall 54.79,4.92 active
wait 2.2
print beachBall
#> Arcade/tossing/beachBall 54.33,4.65 active
heard
#> bounce, bounce, bounce, bounce
tap beachBall
wait 2
print beachBall
#> Arcade/floor/ledge/beachBall 55.22,1.00 active
heard
#> bounce, bounce

# Two who stand there with rackets play on their own, too.
look 58.5
carry ben 62.2,1
carry anna 58.4,1
carry greenRacket "anna/Hand Left Socket"
carry yellowRacket "ben/Hand Right Socket"
heard
#> land_soft, land_soft, land_wood, land_wood, land_wood, land_wood
press 0 shuttlecock
move 0 greenRacket/face 0.4
wait 0.2
release 0
wait 2.2
heard
#> land_plastic, land_plastic, pop, pop, pop, pop
# Put down, a racket ends it.
carry yellowRacket 62.5,1
wait 2
print shuttlecock
#> Arcade/floor/ledge/shuttlecock 62.55,0.78 active
heard
#> land_wood, pop, land_wood, land_plastic

# So do two with bats at the table.
look pingPongTable
carry anna leftPlace
carry ben rightPlace
carry redBat "anna/Hand Right Socket"
carry blueBat "ben/Hand Right Socket"
press 0 pingPongBall
move 0 redBat/face 0.4
wait 0.2
release 0
wait 3
print pingPongTable PingPong.isPlaying
#> true
pause
resume
wait 1
print pingPongTable PingPong.isPlaying
#> true
carry blueBat 64,0.8
wait 2
print pingPongTable PingPong.isPlaying
#> false
