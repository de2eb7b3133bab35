# A picture on a nail opens a gallery, at the game that it shows.
#! --room MainMenu --ads
wait 1
tap galleryBadge
wait 1
print harbour
#> Survivors/gallery(Clone)/view/pages/harbour 960.00,540.00 active
print previousPicture Button.interactable
#> false

# Two quick taps lead two pictures on.
tap nextPicture
tap nextPicture
wait 3
print farm
#> Survivors/gallery(Clone)/view/pages/farm 960.00,540.00 active
print previousPicture Button.interactable
#> true

# A swipe and the stars below lead on, too.
press 0 7,9.5
move 0 -6,9.5 0.2
release 0
wait 2
print island
#> Survivors/gallery(Clone)/view/pages/island 960.00,540.00 active
print nextPicture Button.interactable
#> false
tap tab#2
wait 3
print lighthouse/download
#> Survivors/gallery(Clone)/view/pages/lighthouse/download 960.00,334.00 active

# Each picture leads to its game, if a grown-up agrees.
tap lighthouse/download
wait 0.3
print board/close
#> Survivors/parentalGate(Clone)/board/close 1432.00,868.00 active
tap board/close
wait 0.3

# Who comes back to the game goes on there.
pause
resume
wait 1
tap closeGallery
wait 0.3
print lighthouse/download
#> there is no lighthouse/download
print galleryBadge
#> Survivors/galleryCorner(Clone)/galleryBadge 88.00,318.00 active
