# The first visit begins with a banner, in each game once.
#! --room Plaza
wait 1
print welcomeBanner
#> Plaza/welcomeBanner 13.30,8.40 active
tap welcomeBanner
wait 0.3
print welcomeBanner
#> Plaza/welcomeBanner 13.30,8.40 inactive
look 5
tap fishFlag
wait 0.3
print flowerStall
#> Plaza/stalls/flowerStall 5.40,2.70 inactive
tap flowerFlag
wait 0.3
print flowerStall
#> Plaza/stalls/flowerStall 5.40,2.70 active
# A sign tells of its game, and closes by itself.
look -2
tap lighthousePoster
wait 1.5
print "gamePopUp(Clone)/soon"
#> Plaza/posters/popUps/gamePopUp(Clone)/soon 270.00,592.80 active "Coming soon!"
wait 2
print "gamePopUp(Clone)"
#> there is no gamePopUp(Clone)
look 17
tap crosswalkButton
wait 4
print crosswalk/red
#> Plaza/crosswalk/red 20.90,5.26 active
wait 9
print crosswalk/red
#> Plaza/crosswalk/red 20.90,5.26 inactive
quit
#! --app harbour --room Plaza
wait 1
print welcomeBanner
#> Plaza/welcomeBanner 13.30,8.40 active
tap welcomeBanner
wait 0.3
quit
#! --room Plaza
wait 1
print welcomeBanner
#> Plaza/welcomeBanner 13.30,8.40 inactive
# On the board, and hanging from the crane.
look 3
put tom 1,2
wait 1
carry tom skateboard
press 1 skateboard
move 1 5,2 0.4
print boardPlace Transform.scale
#> [-1, 1, 1]
release 1
wait 1
print tom
#> Plaza/floor/skateboard/boardPlace/tom 6.55,3.17 active
carry tom 0,2
look craneLever
put ben -1,2
wait 1
carry ben craneHook
tap craneLever
wait 2
print ben
#> Plaza/crane/craneHook/ben -2.50,6.11 active
# Around the corner, with an apple in the other hand.
look 16
put apple 18,1
press 1 apple
move 1 19,5 0.3
press 2 22,7
move 2 19,7 0.4
release 2
wait 0.2
press 2 24,7
move 2 18,7 0.4
wait 1.1
print apple
#> Plaza/apple 42.53,65.00 active
wait 3
print apple
#> Plaza/floor/ledge/apple 62.77,1.03 active
release 1
look 66
tap paintButton
wait 0.3
tap nextLook
wait 0.3
tap applyLook
wait 1
tap startLever
wait 8
print bigHelicopter Transform.scale
#> [0.5, 0.5, 1]
tap landButton
wait 10
print bigHelicopter
#> Plaza/helipad/bigHelicopter 62.43,4.02 active
look 80
tap moreTickets
wait 0.3
tap moreTickets
wait 0.3
tap moreTickets
wait 0.3
tap printTickets
wait 2
print "ticket(Clone)#3"
#> Plaza/ticketDispenser/ticket(Clone) 82.90,3.92 active
tap rescueButton
wait 6
print rescueHelicopter Transform.scale
#> [0.4, 0.4, 1]
tap rescueLandButton
wait 12
print rescueHelicopter
#> Plaza/rescue/rescueHelicopter 76.00,3.74 active
look winchCrank
press 1 winchCrank
move 1 86.6,5 0.3
move 1 86.8,3.6 0.3
move 1 88,3.7 0.3
release 1
print basket
#> Plaza/winch/basket 85.60,6.66 active
quit
#! --room Plaza
wait 1
print bigHelicopter/body SpriteRenderer.color
#> #78b6de
print smallHelicopter/body SpriteRenderer.color
#> #78b6de
# The bubble of this game leads to its book.
look townBubble
tap townBubble
wait 5
tap smallBook
wait 1.5
print bigBook
#> Bubble/book/bigBook 0.00,5.00 active
back
wait 0.5
print bigBook
#> Bubble/book/bigBook 0.00,5.00 inactive
tap harbourBubble
wait 1
print "gamePopUp(Clone)"
#> Bubble/bubbles/popUps/gamePopUp(Clone) 1273.20,896.40 active
tap doorToPlaza
wait 5
print townBubble
#> Plaza/bubbles/townBubble 8.30,7.70 active
# The bus comes when its stop is tapped, and once only.
#! --room Town
wait 1
tap busStop
wait 8
print bus
#> Town/bus 0.00,0.75 active
tap busStop
wait 3
print bus
#> Town/bus 0.00,0.75 active

# A lever that is pulled does the same as after a tap.
#! --room Plaza
look craneLever
print craneHook
#> Plaza/crane/craneHook -2.50,7.50 active
press 0 craneLever
move 0 craneHook 0.5
release 0
wait 2
print craneHook
#> Plaza/crane/craneHook -2.50,6.46 active
