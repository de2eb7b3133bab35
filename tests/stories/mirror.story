# Anna has been away. The mirror and the dye know her, and whoever else stands before them.
#! --room Bedroom
press 0 anna
move 0 doorToPlayroom 0.6
wait 3
release 0
wait 1
press 0 anna
move 0 doorToBedroom 0.6
wait 3
release 0
wait 1
look 2
tap copperDye
print anna/body/Head/face/eyebrows SpriteRenderer.color
#> #c9502c
press 0 tom
move 0 7,3 0.5
release 0
wait 1
tap copperDye
print tom/body/Head/face/eyebrows SpriteRenderer.color
#> #c9502c
tap mirror
wait 1
print mirror EmotionsUI.characterFace
#> Bedroom/potty/tom/body/Head/face
