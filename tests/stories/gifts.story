# After two minutes in the playroom there is a present. It is a drum.
#! --room Playroom
wait 123
print day1/label
#> main/UICanvas/Menus/giftWindow(Clone)/board/days/day1/label 360.00,525.00 active "Today"
print day2/label
#> main/UICanvas/Menus/giftWindow(Clone)/board/days/day2/label 560.00,525.00 active "Day 2"

# It can wait: then a small present in the corner opens the window again.
tap collectLaterButton
wait 20
print collectLaterButton
#> main/UICanvas/BottomRightButtons/collectLaterButton 1810.00,100.00 active
tap collectLaterButton
wait 3
tap day1
wait 5
heard
#> jingle, promenade, hoot, fanfare, reveal, pop, pop, fanfare, reveal, pop, pop, reveal
print drum Transform.scale
#> [1, 1, 1]
