from words import *


def gate():
    """Between the garden and the meadow: a way through the hedge, with the hills behind it."""
    wash(22, 40, 212, 466, "#c8eaf5", "#d8f0e4", "#cfe8a8", "#a9d583")
    path("#9fcf8d", "M22 300 Q70 236 124 282 Q170 240 212 276 V360 H22 Z", flat=True)
    path("#f3e0b4", "M84 466 Q112 380 104 330 H124 Q140 390 160 466 Z", flat=True)
    rect("pine", 0, 96, 34, 374, 10)
    rect("pine", 200, 96, 34, 374, 10)
    bar("pine", "M16 110 C20 -10 214 -10 218 110", 26)
    for x, y, color in ((16, 150, "pink"), (22, 66, "red"), (66, 22, "pink"), (118, 10, "red"), (170, 22, "pink"),
                        (214, 66, "red"), (218, 150, "pink"), (14, 250, "red"), (220, 270, "pink")):
        ellipse("leaf", x - 15, y + 9, 13, 9, edge=4)
        circle(color, x, y, 15, edge=4)
        dot("butter", x, y, 5)
