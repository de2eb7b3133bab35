# New faces and new hair in the store.
#! --room Store

put tom 48,2
put anna 62,2
look stickerChair
carry tom stickerChair
tap nextSticker
wait 0.3
tap stickerButton
wait 2
print "tom/Face Socket/faceSticker(Clone)/picture" SpriteRenderer.sprite
#> sticker_cat
# Who gets up too early goes without.
tap stickerButton
carry tom 50,2
wait 1
print stickerChair Socket.elements
#> []

# Anna's hair stays in the window, once.
look hairChair
carry anna hairChair
wait 1
print hood
#> Store/hairSalon/hood 56.70,5.26 active
print hairSalon HairMachine.hairs
#> [[Store/hairSalon/hairMachine/styles/displayHead(Clone)/hair(Clone), [0, 0]]]
carry anna 63,2
wait 0.6
print hood
#> Store/hairSalon/hood 56.70,6.80 active
carry anna hairChair
wait 0.6
print hairSalon HairMachine.hairs
#> [[Store/hairSalon/hairMachine/styles/displayHead(Clone)/hair(Clone), [0, 0]]]
carry anna 63,2
# Tom gets it in his own colour, and below a hat it lies flat.
carry tom hairChair
wait 1
print tom/Head/hair/front SpriteRenderer.sprite
#> hair_short
tap hairButton
wait 2
print tom/Head/hair/front SpriteRenderer.sprite
#> hair_long
print tom/Head/hair CharacterHair.color
#> #d07a3e
print tom/hairPlace ShampooReceiver.spriteRenderer
#> Store/hairSalon/hairChair/tom/body/Head/hair/front
put cap 54,2
carry cap "tom/Hat Socket"
wait 0.5
tap nextHair
wait 1
# Whoever leaves while it works finds it done.
tap hairButton
pause
resume
print tom/Head/hair/front SpriteRenderer.sprite
#> hair_short_safe
heard
#> jingle, promenade, hum, land_soft, click, click, reveal, puff, ding, click, reveal, land_soft, land_soft, land_soft, land_soft, land_soft, land_soft, click, motor, land_soft, land_soft, click, whoosh, click, motor

#! --room Store
wait 1
print hairSalon HairMachine.hairs
#> [[Store/hairSalon/hairMachine/styles/displayHead(Clone)/hair(Clone), [0, 0]], [Store/hairSalon/hairMachine/styles/displayHead(Clone)/hair(Clone), [0, 0]]]
print tom/Head/hair/front SpriteRenderer.sprite
#> hair_short_safe
look storeMirror
tap storeMirror
wait 1
print reflection
#> Store/storeMirror/reflection 62.40,6.90 active
heard
#> jingle, promenade, pop

# Santa keeps his beard below Tom's hair, and Anna gets none with his.
put santa 62,2
look hairChair
carry tom 50,2
carry santa hairChair
wait 1
tap hairButton
wait 2
print santa/hair/front SpriteRenderer.sprite
#> hair_short_safe
print santa/hair/facialHair SpriteRenderer.sprite
#> beard_santa
carry santa 62,2
carry anna hairChair
wait 0.6
tap nextHair
wait 1
tap hairButton
wait 2
print anna/hair/front SpriteRenderer.sprite
#> waves
print anna/hair/facialHair SpriteRenderer.sprite
#> null
