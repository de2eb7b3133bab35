# The arrow asks for a grown-up. Who lets go of it too early changes nothing. Held until the ring is full, it makes the whole town new.
#! --room Kitchen
carry cup 2.5,4
print cup
#> Kitchen/floor/ledge/cup 2.50,0.97 active
tap menuButton
wait 2
tap homeButton
wait 2
tap resetButton
wait 0.2
answer
wait 1
press 0 resetButton
wait 4
print ring Image.m_FillAmount
#> 0.5
release 0
wait 0.2
print ring Image.m_FillAmount
#> 0
tap playButton
wait 2
print cup
#> Kitchen/floor/ledge/cup 2.50,0.97 active
tap menuButton
wait 2
tap homeButton
wait 2
tap resetButton
wait 0.2
answer
wait 1
press 0 resetButton
wait 8.2
release 0
wait 2
print ring Image.m_FillAmount
#> 0
tap playButton
wait 2
print car
#> Town/car -7.30,1.58 active
