# Shampoo foams on hair, but not below a cap.
#! --room Kitchen
look 19
press 0 shampoo
move 0 ben/hairPlace 0.5
wait 0.6
print shampoo/picture Transform.rotation
#> [0, 0, 0.94, 0.342]
print "foam(Clone)"
#> Kitchen/bensChair/ben/body/Head/hairPlace/foam/foam(Clone) 14.70,4.96 active
release 0
wait 0.5
print shampoo/picture Transform.rotation
#> [0, 0, 0, 1]
carry cap ben/hairPlace
print cap
#> Kitchen/bensChair/ben/body/Head/Hat Socket/cap 14.70,5.10 active
press 0 shampoo
move 0 ben/hairPlace 0.5
wait 1
print shampoo/picture Transform.rotation
#> [0, 0, 0, 1]
release 0
