# The phone comes out, and is put away by the back key.
#! --room MainMenu
tap playButton
wait 1
tap menuButton
wait 2
tap phoneButton
wait 1
print phone
#> main/phoneCanvas/phone 960.00,540.00 active
print slicerButton
#> main/phoneCanvas/phone/case/apps/slicerButton 960.00,811.36 active
back
wait 0.5
print phone
#> main/phoneCanvas/phone 960.00,540.00 inactive

# A game on it.
tap phoneButton
wait 1
tap slicerButton
wait 3
tap playGame
wait 2
print score Text.text
#> 0
tap exitGame
wait 3
print phone
#> main/phoneCanvas/phone 960.00,540.00 active

# The next one begins at once, and what was reached in it is kept when the app is put away.
tap riverButton
wait 3
tap playGame
press 0 boat
wait 2.05
print score Text.text
#> 20
pause
resume
wait 0.5
print phone
#> main/phoneCanvas/phone 960.00,540.00 inactive
press 0 apple
move 0 0,3 0.3
release 0
wait 1
print apple
#> Town/floor/ledge/apple 5.22,2.23 active
tap menuButton
wait 2
tap phoneButton
wait 1
tap riverButton
wait 3
tap playGame
print highscore Text.text
#> 20
tap exitGame
wait 3

tap climberButton
wait 3
tap playGame
print timeLeft Text.text
#> 30
tap -2,401
wait 1
print score Text.text
#> 1
# The back key leads out of it, too, and does not take the phone away.
back
wait 3
print phone
#> main/phoneCanvas/phone 960.00,540.00 active

# From any other room it leads back to the street.
tap phone/case/back
tap doorToKitchen
wait 2
tap menuButton
wait 2
tap phoneButton
wait 1
tap riverButton
wait 5
print gameScreen
#> main/phoneGameScreen/gameScreen 960.00,540.00 active
