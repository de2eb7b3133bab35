from words import *


def sideboard():
    rect("wood", 10, 26, 930, 190, 12)
    for x in range(28, 900, 182):
        rect("mint", x, 46, 168, 132, 12, edge=5)
        heart("white", x + 84, 108, 18, flat=True)
        circle("honey", x + 148, 110, 9, edge=4)
    rect("oak", 0, 0, 950, 34, 12)
    shine("M20 12 H150")
    for x in (24, 896):
        rect("oak", x, 206, 30, 26, 6)


def napkin_box():
    rect("pink", 0, 30, 150, 92, 14)
    ellipse("pink shade", 75, 34, 56, 12, edge=5)
    path("white", "M42 36 C50 8 62 22 74 0 C84 22 98 10 108 36 Q75 46 42 36 Z", edge=5)
    for x in (38, 75, 112):
        heart("white", x, 84, 11, flat=True)
    shine("M14 50 V84")


def napkin():
    path("white", "M4 20 Q20 8 44 12 Q70 16 92 4 Q98 32 92 84 Q66 92 46 86 Q22 82 6 90 Q-2 56 4 20 Z")
    line("pink", "M14 76 Q30 72 48 76 Q68 80 84 75", 5)
    heart("pink", 48, 44, 13, flat=True)


def cookie_tin():
    path("blue", "M6 30 H154 V82 Q154 98 138 98 H22 Q6 98 6 82 Z")
    ellipse("blue", 80, 30, 77, 17)
    ellipse("blue shade", 80, 31, 62, 10, edge=4)
    for x in (36, 80, 124):
        star("butter", x, 70, 13, flat=True)
    shine("M18 48 V74")


def _chips(*places):
    for x, y in places:
        dot("brown", x, y, 6)


def cookie_round():
    circle("honey", 42, 42, 38)
    _chips((28, 30), (54, 26), (40, 50), (60, 52), (24, 56))


def cookie_star():
    star("butter", 48, 50, 50, inner=0.6)
    _chips((48, 34), (34, 52), (62, 52))


def cookie_heart():
    heart("pink", 46, 44, 40)
    for x, y, color in ((32, 32, "white"), (58, 30, "sky"), (46, 50, "butter"), (34, 48, "leaf"), (58, 48, "white")):
        dot(color, x, y, 5)


def tray():
    bar("oak", "M10 22 Q-8 12 2 2 Q16 -4 30 14", 9)
    bar("oak", "M270 22 Q288 12 278 2 Q264 -4 250 14", 9)
    path("honey", "M4 16 H276 L258 44 Q254 50 246 50 H34 Q26 50 22 44 Z")
    line("honey shade", "M22 28 H258", 5)
    shine("M30 23 H70", 5)


def cupboard():
    rect("teal", 0, 0, 370, 250, 16)
    rect("#a86f43", 22, 24, 326, 190, 8, edge=5)
    rect("#8f5c38", 22, 24, 326, 30, 6, flat=True)
    rect("wood", 14, 208, 342, 22, 6, edge=5)
    shine("M12 30 V120")


def pear():
    path("leaf", "M44 24 C60 24 58 44 70 62 C88 88 76 118 44 118 C12 118 0 88 18 62 C30 44 28 24 44 24 Z")
    line("ink", "M44 26 Q42 12 50 4", 6)
    path("pine", "M50 14 Q66 -4 82 10 Q66 24 50 14 Z", edge=4)
    shine("M24 74 Q18 88 26 100")


def saucer():
    path("sky", "M4 16 Q8 44 56 46 H84 Q132 44 136 16 Z")
    ellipse("sky", 70, 16, 67, 14)
    ellipse("white", 70, 15, 46, 8, flat=True)


def bin():
    path("leaf", "M8 34 H152 L138 190 Q136 202 124 202 H36 Q24 202 22 190 Z")
    ellipse("leaf", 80, 34, 76, 20)
    ellipse("#3d5a2c", 80, 36, 62, 13, edge=4)
    eyes(80, 96, 46, 9)
    smile(80, 118, 34, 6)
    for x in (44, 116):
        dot("pink", x, 120, 9)
    shine("M24 62 L30 120")


def key_hook():
    rect("oak", 0, 0, 120, 60, 14)
    star("butter", 60, 22, 13, flat=True)
    bar("iron", "M60 46 V70 Q60 88 76 84 Q86 80 84 70", 7)


def house_key():
    bar("honey", "M36 64 V128 M36 104 H56 M36 124 H62", 10)
    circle("honey", 36, 36, 32)
    circle("#fff2d9", 36, 34, 13, edge=5)
    shine("M14 28 Q18 16 28 13", 5)


def spoon():
    bar("stone", "M20 56 V140", 9)
    ellipse("stone", 20, 32, 20, 30)
    shine("M12 22 V38", 5)


def ladle():
    bar("iron", "M30 0 V150", 9)
    path("iron", "M0 146 H76 Q74 192 38 192 Q2 192 0 146 Z")
    shine("M12 156 Q14 172 24 180", 5)


def soup_pot():
    """Its inside and its back: what dips in stands before it, and behind the front."""
    frame(-30, -40, 230, 150)
    ellipse("red", 100, 14, 97, 24)
    ellipse("#e08a3c", 100, 20, 80, 14, edge=5)
    for x, y, color in ((60, 20, "leaf"), (96, 25, "orange"), (140, 19, "butter")):
        circle(color, x, y, 7, edge=3)


def soup_pot_front():
    frame(-30, -40, 230, 150)
    bar("iron", "M8 50 Q-20 44 -18 62 Q-16 78 10 76", 9)
    bar("iron", "M192 50 Q220 44 218 62 Q216 78 190 76", 9)
    path("red", "M4 16 Q20 38 100 38 Q180 38 196 16 V122 Q196 144 174 144 H26 Q4 144 4 122 Z")
    heart("white", 100, 92, 22, flat=True)
    shine("M20 54 V104")


def scales():
    path("lilac", "M34 60 H146 L166 150 Q168 160 156 160 H24 Q12 160 14 150 Z")
    circle("white", 90, 108, 32, edge=5)
    line("ink", "M90 86 V92 M68 108 H74 M106 108 H112", 4)
    line("red", "M90 110 L104 92", 6)
    rect("iron", 78, 36, 24, 26, 4)
    path("iron", "M0 14 H180 Q170 42 90 42 Q10 42 0 14 Z")
    shine("M16 20 H60", 5)


# --- what is left of them: each as large as the whole one ---

def pear_bitten():
    frame(3, 1, 85, 121)
    path("leaf", "M44 24 C56 24 58 36 64 48 Q52 54 58 66 Q46 76 56 86 Q50 98 64 110 Q56 118 44 118 C12 118 0 88 18 62 C30 44 28 24 44 24 Z")
    path("cream", "M64 48 Q52 54 58 66 Q46 76 56 86 Q50 98 64 110 Q60 98 66 88 Q58 76 68 66 Q62 56 64 48 Z", edge=0)
    line("ink", "M44 26 Q42 12 50 4", 6)
    path("pine", "M50 14 Q66 -4 82 10 Q66 24 50 14 Z", edge=4)
    shine("M24 74 Q18 88 26 100")


def pear_core():
    frame(3, 1, 85, 121)
    path("cream", "M36 30 H54 Q48 56 50 74 Q54 96 62 112 H28 Q36 96 40 74 Q42 56 36 30 Z")
    path("leaf", "M32 34 Q34 22 44 24 Q56 22 58 34 Q44 40 32 34 Z", edge=5)
    path("leaf", "M24 110 Q44 100 66 110 Q58 120 44 118 Q32 120 24 110 Z", edge=5)
    dot("ink", 45, 80, 4)
    line("ink", "M44 26 Q42 12 50 4", 6)


def cookie_round_bitten():
    frame(1, 1, 83, 83)
    path("honey", "M54 6 C20 -4 4 22 4 42 C4 64 22 80 42 80 C48 80 54 78 60 75 Q46 70 52 58 Q38 50 50 38 Q42 24 54 6 Z")
    _chips((28, 30), (24, 56), (38, 62))


def cookie_crumbs():
    frame(1, 1, 83, 83)
    for x, y, r in ((24, 72, 6), (42, 68, 9), (60, 73, 6)):
        circle("honey", x, y, r, edge=3)


def locker_inside():
    """Behind one of the doors of the sideboard, which stands open."""
    joint(84, 66)
    rect("#a86f43", 0, 0, 168, 132, 8, edge=5)
    rect("#8f5c38", 3, 3, 162, 26, 5, flat=True)
    path("mint", "M166 0 L206 -12 V144 L166 132 Z")
    circle("honey", 192, 66, 7, edge=4)
