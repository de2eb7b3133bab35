# Photographs in the store: they hang on the board, are copied, and stay.
#! --room Store

look cameraTable
tap handCamera
wait 0.5
print papers/photo/picture SpriteRenderer.sprite
#> capturedImage
carry photo pinBoard
wait 1
print pinBoard PhotoPinSpawner.photoPinPairs
#> [[Store/pinBoard/honeyPin(Clone), Store/pinBoard/photo]]
# The next paper has come, and is blank.
wait 1
print papers/photo/picture SpriteRenderer.sprite
#> photo_blank
# Nothing but paper goes into the copier.
carry handCamera copierTray
print copier/copierTray Socket.elements
#> []
carry pinBoard/photo copierTray
print pinBoard PhotoPinSpawner.photoPinPairs
#> []
tap copier
wait 1
print "copyTray/photo(Clone)/picture" SpriteRenderer.sprite
#> capturedImage
look photoDesk
tap deskCamera
wait 0.3
print screen SpriteRenderer.sprite
#> capturedImage
print print SpriteRenderer.sprite
#> capturedImage
tap deskCamera
look stage
tap stage
wait 1
heard
#> jingle, promenade, hum, land_plastic, shutter, land_paper, land_paper, puff, ding, land_plastic, land_plastic, land_paper, land_paper, copier, shutter, shutter, click

# All pictures are still there.
#! --room Store
print copierTray/photo/picture SpriteRenderer.sprite
#> capturedImage
print "copyTray/photo(Clone)/picture" SpriteRenderer.sprite
#> capturedImage
print print SpriteRenderer.sprite
#> capturedImage
print screen
#> Store/photoDesk/computer/screen 34.70,5.28 active
look cameraTable
press 0 copierTray/photo
move 0 pinBoard 0.5
wait 0.1
release 0
wait 0.1
# Taken off again before its pin has come.
press 0 pinBoard/photo
move 0 26,1.5 0.1
release 0
wait 1
print pinBoard PhotoPinSpawner.photoPinPairs
#> []
