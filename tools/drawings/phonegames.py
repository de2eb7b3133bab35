"""The three little games on the phone. A view is 1780 pixels wide and 1000 high."""

import phone
from words import *

# --- for all ---


def play():
    circle("leaf shade", 130, 146, 126)
    circle("leaf", 130, 126, 126)
    path("white", "M92 62 Q92 48 106 56 L192 114 Q204 126 192 138 L106 196 Q92 204 92 190 Z")


def again():
    circle("leaf shade", 90, 102, 86)
    circle("leaf", 90, 88, 86)
    bar("white", "M132 62 C112 34 66 36 50 68 C36 102 62 134 96 130 C118 128 130 116 134 102", 13)
    path("white", "M142 32 L146 78 L102 72 Z", edge=5)


def panel():
    rect("wood", 0, 0, 760, 760, r=90)
    rect("cream", 30, 30, 700, 700, r=66, edge=5)
    star("butter", 380, 130, 70)
    star("butter", 270, 160, 44)
    star("butter", 490, 160, 44)


def score_board():
    rect("wood", 0, 0, 260, 104, r=40)
    rect("cream", 12, 12, 236, 80, r=30, edge=4)


def clock():
    circle("white", 44, 48, 40)
    line("ink", "M44 24 V48 L60 58", 7)
    bar("red", "M34 4 H54", 7, edge=4)


def time_board():
    """The bar is green. On brown wood some children would not see it."""
    rect("wood", 0, 0, 420, 60, r=30)
    rect("cream", 8, 8, 404, 44, r=22, edge=4)


def time_sign():
    """For games that add time: with a figure alone, and no bar."""
    time_board()


def time_left():
    rect("leaf", 0, 0, 396, 36, r=18, edge=0)


# --- slicing ---


def orchard():
    whole_room()
    wash(-340, -4, 2340, 1004, "#cfeaf3", "#eef6dc")
    for x, y, r in ((-280, 600, 220), (160, 520, 240), (560, 600, 200), (980, 560, 230), (1420, 610, 210), (1840, 530, 250),
                    (2240, 600, 210)):
        circle("#c2e0b4", x, y, r, flat=True)
    for x, y in ((-220, 540), (80, 470), (220, 400), (250, 560), (920, 470), (1080, 560), (1780, 450), (1930, 560), (2220, 520)):
        dot("#f3c2b2", x, y, 24)
    blob("#a9d292", (-400, 760), (-60, 800), (400, 730), (1000, 790), (1600, 730), (2060, 800), (2400, 750), (2400, 1100),
         (-400, 1100), flat=True)


def pear():
    blob("leaf", (62, 10), (86, 44), (112, 98), (62, 146), (12, 98), (38, 44))
    line("oak", "M62 10 Q62 -8 74 -16", 7)
    shine("M36 70 Q30 84 30 98")


def orange():
    circle("orange", 64, 64, 62)
    ellipse("leaf", 78, 2, 20, 9, edge=4)
    shine("M24 56 Q28 34 46 24")


def plum():
    circle("lilac shade", 52, 54, 50)
    line("lilac", "M52 6 Q70 54 54 102", 6)
    shine("M18 48 Q22 28 38 20")


def stone():
    blob("stone", (18, 40), (58, 6), (112, 18), (136, 68), (110, 114), (40, 116), (4, 82))
    line("stone shade", "M50 60 L70 74 L66 94", 6)
    line("stone shade", "M92 40 L104 54", 6)
    with at(70, 58):
        line("ink", "M-24 -8 L-8 -2", 6)
        line("ink", "M24 -8 L8 -2", 6)
        dot("ink", -14, 8, 6)
        dot("ink", 14, 8, 6)


def blade():
    star("white", 20, 20, 20, edge=0, points=4, inner=0.35)


def drop():
    circle("white", 12, 12, 12, flat=True)


# --- the river ---


def _water():
    frame(0, 0, 800, 1000)
    rect("#bfe0a8", 0, 0, 800, 1000, r=0, flat=True)
    rect("#ead9ae", 0, 130, 800, 740, r=0, flat=True)
    rect("#8ec9e4", 0, 160, 800, 680, r=0, flat=True)
    for x, y in ((90, 260), (420, 380), (180, 560), (560, 690), (640, 240), (300, 760)):
        line("#b5def0", f"M{x} {y} q30 -18 60 0 q30 18 60 0", 8)


def _bush(x, y):
    for dx, dy, r in ((0, 0, 44), (46, 10, 34), (-44, 12, 32)):
        circle("#9ecb85", x + dx, y + dy, r, flat=True)


def water():
    _water()
    _bush(200, 70)
    _bush(600, 940)


def water_reeds():
    _water()
    _bush(640, 64)
    for x in (120, 150, 182):
        line("#8aa861", f"M{x} 990 Q{x + 6} 930 {x + 2} 890", 7)
        line("#a6774c", f"M{x + 2} 902 V872", 14)


def water_lilies():
    _water()
    _bush(120, 930)
    for x, y in ((250, 220), (330, 250), (610, 800)):
        ellipse("#8fc58a", x, y, 38, 20, flat=True)
        star("#fbd7d2", x + 4, y - 8, 17, flat=True, points=6)


def rock():
    blob("stone", (10, 90), (30, 24), (90, 4), (150, 30), (170, 96), (120, 136), (50, 132))
    line("stone shade", "M62 52 L92 70 L84 98", 7)
    ellipse("#d6eef8", 92, 136, 84, 12, flat=True)
    shine("M34 62 Q42 34 66 26")


def trunk():
    """Swims across."""
    rect("oak", 0, 0, 96, 330, r=40)
    ellipse("wood", 48, 30, 32, 17, edge=4)
    line("oak shade", "M30 90 V180 M62 120 V250", 7)
    line("leaf", "M92 210 Q126 196 132 168", 9)


def boat():
    """Seen from the side, as children draw one."""
    line("ink", "M78 0 V104", 8)
    path("cream", "M84 8 L140 88 H84 Z")
    path("orange", "M70 22 L28 88 H70 Z")
    path("red", "M0 100 H160 Q146 146 110 148 H44 Q12 144 0 100 Z")
    shine("M20 114 H60")


# --- the tree ---


def forest():
    whole_room()
    wash(-340, -4, 2340, 1004, "#d4ecd9", "#f2f3d6")
    for x, w in ((-200, 70), (120, 90), (420, 60), (700, 76), (1220, 64), (1540, 84), (1850, 70), (2150, 80)):
        rect("#d9cfae", x, -20, w, 1040, r=0, flat=True)
    for x, y, r in ((-240, 60, 200), (30, 300, 130), (200, 80, 190), (620, 10, 170), (1100, 40, 190), (1600, 30, 200), (1900, 160, 160),
                    (2240, 50, 210)):
        circle("#bcdcae", x, y, r, flat=True)


def wall():
    """A piece of a trunk: it goes on above and below."""
    frame(0, 0, 170, 260)
    rect("oak", 0, -40, 170, 340, r=0, flat=True)
    rect("oak shade", 140, -40, 30, 340, r=0, flat=True)
    line("ink", "M3 -20 V290 M167 -20 V290", 6)
    line("oak shade", "M50 30 Q58 90 48 150 M110 120 Q104 180 114 236", 7)


def owl_hole():
    ellipse("brown shade", 40, 46, 38, 44)
    circle("wood", 40, 56, 26, edge=4)
    circle("white", 30, 50, 10, edge=3)
    circle("white", 52, 50, 10, edge=3)
    dot("ink", 31, 51, 4)
    dot("ink", 51, 51, 4)
    path("honey", "M36 60 H46 L41 70 Z", edge=3)


def hole():
    ellipse("brown shade", 40, 46, 38, 44)
    ellipse("brown", 44, 52, 27, 32, edge=0)


def heart_hole():
    ellipse("wood", 40, 46, 38, 44)
    heart("red", 40, 48, 18, edge=4)


def branch():
    bar("oak", "M10 22 H222", 24)
    ellipse("leaf", 206, -2, 22, 11, edge=4)
    ellipse("leaf", 168, 44, 20, 10, edge=4)


def rotten_branch():
    bar("stone", "M10 22 H222", 24)
    line("stone shade", "M70 12 L82 24 L76 34 M150 10 L140 22 L150 34", 6)
    ellipse("butter", 196, 2, 16, 9, edge=4)


def thorns():
    bar("red shade", "M10 22 H222", 20)
    for x in range(34, 220, 32):
        path("red", f"M{x - 11} 14 L{x} -20 L{x + 11} 14 Z", edge=4)


def squirrel():
    frame(-66, -92, 96, 74)
    with at(0, 0, flip=True):
        phone._squirrel()


def squirrel_jumps():
    frame(-66, -92, 96, 74)
    with at(0, -4, turn=14, flip=True):
        phone._squirrel()
