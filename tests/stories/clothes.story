# What lies in the wardrobe of the bedroom fits Anna, Tom or Mimi.
#! --room Bedroom
tap wardrobe
wait 1

# She has it on as soon as it is held over her, and keeps it when it is let go. Her old shirt falls down.
press 0 pullover
move 0 anna 0.5
wait 0.2
print "pullover(Preview)"
#> Bedroom/floor/anna/body/trunk/Torso/Torso Socket/pullover(Preview) -4.70,2.60 active
move 0 5,6 0.5
wait 0.2
print daisyShirt
#> Bedroom/floor/anna/body/trunk/Torso/Torso Socket/daisyShirt -4.70,2.60 active
move 0 anna 0.5
release 0
wait 1
print pullover
#> Bedroom/floor/anna/body/trunk/Torso/Torso Socket/pullover -4.70,2.60 active
print daisyShirt
#> Bedroom/floor/ledge/daisyShirt -4.70,0.93 active

# Buttons take her clothes off again, and she stands in her underwear.
carry raincoat anna
tap anna
wait 1.5
tap takeOffJacket
wait 1
tap anna
wait 1.5
tap takeOffShirt
wait 1
tap anna
wait 1.5
tap takeOffPants
wait 1
print raincoat
#> Bedroom/floor/ledge/raincoat -4.70,1.01 active
print pullover
#> Bedroom/floor/ledge/pullover -4.70,1.03 active
print leggings
#> Bedroom/floor/ledge/leggings -4.70,0.86 active
print "Torso Underwear"
#> Bedroom/floor/anna/body/trunk/Torso/Torso Underwear -4.70,2.10 active

# Jeans bend with her.
carry jeans anna
print "anna/body/trunk/hip right/Leg Right/Leg Right Outfit/leg right(Outfit Clone)" SpriteRenderer.sprite
#> jeans_leg
carry anna chair
print "anna/body/trunk/hip right/Leg Right/Leg Right Outfit/leg right(Outfit Clone)" SpriteRenderer.sprite
#> jeans_leg_sitting

# Baby clothes fit babies only.
carry romper tom
print romper
#> Bedroom/floor/ledge/romper -2.40,1.03 active
carry romper mimi
print romper
#> Bedroom/floor/mimi/body/trunk/Torso/Torso Socket/romper 2.70,1.45 active

# One boot brings the other one.
carry boot -2.4,0.9
print boot
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot -2.58,0.92 active
print "boot(Clone)"
#> Bedroom/floor/tom/body/trunk/hip left/Leg Left/Shoe Left Socket/boot(Clone) -2.22,0.92 active

# Whoever grabs his feet has him in hand. A button takes his boots off, and they lie beside him.
press 0 "tom/Shoe Left Socket"
move 0 -2.2,4 0.5
print boot
#> Bedroom/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot -2.56,4.00 active
move 0 -2.22,0.92 0.5
release 0
wait 1
tap tom
wait 1.5
tap takeOffShoes
wait 1
print boot
#> Bedroom/floor/ledge/boot -3.80,0.72 active
print "boot(Clone)"
#> there is no boot(Clone)
carry boot "tom/Shoe Left Socket"

# The mannequin gives its dress to Tom. Hat, wig and glasses sit where they belong, and the dye reaches her brows.
carry summerDress tom
print summerDress
#> Bedroom/floor/tom/body/trunk/Torso/Torso Socket/summerDress -2.40,2.07 active
carry strawHat tom/body/Head
carry glasses anna/body/Head/face
print strawHat
#> Bedroom/floor/tom/body/Head/Hat Socket/strawHat -2.40,3.45 active
print glasses
#> Bedroom/chair/anna/body/Head/Face Socket/glasses 4.00,4.90 active
tap copperDye
print anna/body/Head/face/eyebrows SpriteRenderer.color
#> #c9502c

# They wear it the next time.
#! --room Bedroom
wait 0.5
print jeans
#> Bedroom/chair/anna/body/trunk/Torso/Torso Socket/jeans 4.00,3.85 active
print "anna/body/trunk/hip right/Leg Right/Leg Right Outfit/leg right(Outfit Clone)" SpriteRenderer.sprite
#> jeans_leg_sitting
print romper
#> Bedroom/floor/mimi/body/trunk/Torso/Torso Socket/romper 2.70,1.45 active
print "boot(Clone)"
#> Bedroom/floor/tom/body/trunk/hip right/Leg Right/Shoe Right Socket/boot(Clone) -2.58,0.92 active
print summerDress
#> Bedroom/floor/tom/body/trunk/Torso/Torso Socket/summerDress -2.40,2.07 active
print anna/body/Head/face/eyebrows SpriteRenderer.color
#> #c9502c
