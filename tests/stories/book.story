# Each day a picture flies to the presents in the menu bar, where a book keeps it. The first one leaves a child time to
# look around.
#! --room Playroom
wait 85
heard
#> jingle, promenade, hoot
wait 10
tap unfold
wait 1
tap giftButton
wait 0.5
print giftBook
#> main/UICanvas/Gift Menu Holder/giftMenu/giftBook 960.00,540.00 active
print pictures/apple Image.color
#> #ffffff
print pictures/teddy Image.color
#> #00000080
tap nextPage
print harbour
#> main/UICanvas/Gift Menu Holder/giftMenu/giftBook/harbour 960.00,540.00 active
tap closeBook
heard
#> pop, whoosh, rustle, pop, land_paper, pop, land_paper

#! --room Kitchen
wait 17
tap unfold
wait 1
tap giftButton
print pictures/teddy Image.color
#> #00000080
# After it people are still there.
tap closeBook
wait 1
tap unfold
wait 1
tap femaleAdultButton
wait 1
print characterStrip/people
#> main/peopleMenu/characterStrip/people 960.00,147.96 active
