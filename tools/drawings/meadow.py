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


# --- what piles up, bounces and rolls ---

def plank():
    foot()
    for x in (40, 330):
        rect("oak", x, 60, 42, 120, 8)
        line("oak shade", f"M{x + 14} 84 V160", 4)
    rect("wood", 0, 24, 412, 42, 14)
    line("wood shade", "M30 44 H140 M180 40 H250 M290 48 H380", 4)


def pumpkin():
    for x, w in ((-34, 24), (34, 24)):
        ellipse("orange", x, 0, w, 36)
    ellipse("orange", 0, 0, 30, 40)
    bar("pine", "M0 -38 Q2 -52 14 -54", 10)
    shine("M-10 -20 Q-14 -8 -13 4", 5)


def mushroom():
    foot()
    path("cream", "M72 92 C82 130 74 160 66 178 H150 C140 160 134 130 144 92 Z")
    path("red", "M0 96 C0 26 60 6 108 6 C156 6 216 26 216 96 C170 112 46 112 0 96 Z")
    for x, y, r in ((50, 62, 14), (108, 38, 18), (164, 66, 13), (104, 82, 9)):
        dot("white", x, y, r)
    eyes(108, 126, 28, 5)
    smile(108, 138, 16)


def cart():
    bar("oak", "M196 20 L300 -24", 12)
    path("blue", "M0 0 H230 L204 80 H26 Z")
    line("blue shade", "M14 26 H216", 5)
    for x in (62, 168):
        circle("brown", x, 92, 32)
        circle("wood", x, 92, 12, edge=4)


def flat_stone():
    path("stone", "M-66 8 C-70 -16 -30 -24 4 -22 C44 -22 72 -12 66 8 C58 22 -56 22 -66 8 Z")
    line("stone shade", "M-30 6 Q-10 12 14 8 M26 -2 L40 0", 4)


def cairn():
    foot()
    ellipse("pine", 90, 66, 90, 20, edge=5)
    for x, y in ((20, 62), (52, 74), (90, 78), (128, 74), (160, 62)):
        circle("stone", x, y, 14, edge=5)


def swan():
    path("white", "M-70 4 C-72 -30 -30 -40 10 -28 C28 -22 34 -44 28 -66 C22 -92 44 -108 62 -98 C74 -90 72 -74 64 -70 "
         "C52 -72 50 -62 54 -46 C62 -10 46 30 6 34 C-30 38 -64 30 -70 4 Z")
    path("white", "M-84 -18 C-50 -44 -10 -34 4 -6 C-22 14 -64 8 -84 -18 Z", edge=5)
    path("orange", "M70 -92 L94 -80 L68 -74 Z", edge=4)
    dot("ink", 56, -86, 4)


# --- the gate that knows the colour ---

def fence():
    foot()
    for x in (0, 218):
        rect("oak", x, 0, 30, 220, 8)
        circle("honey", x + 15, -4, 17, edge=5)


def fence_door():
    joint()
    for x in (8, 58, 108, 158):
        path("white", f"M{x} 0 V-150 L{x + 18} -172 L{x + 36} -150 V0 Z", edge=5)
    for y in (-120, -50):
        rect("white", 0, y, 200, 20, 6, edge=5)
    heart("red", 101, -86, 24, edge=4)


def _shoe(color):
    path(color, "M-52 -34 H-8 C-6 -10 20 -8 44 0 C58 6 58 26 52 28 H-52 Z")
    rect("white", -54, 24, 108, 13, 6, edge=5)
    line("white", "M-6 -8 L6 -16 M8 -2 L20 -10", 5)


def grey_shoe():
    _shoe("stone")


def red_shoe():
    _shoe("red")


def paint_pot():
    foot()
    path("iron", "M0 20 L14 120 H126 L140 20 Z")
    ellipse("red", 70, 20, 70, 18)
    path("red", "M30 34 V70 Q38 82 46 70 V36 Z", flat=True)
    line("ink", "M4 20 C20 -46 120 -46 136 20", 5)


# --- what follows a finger ---

def vane_pole():
    foot()
    rect("iron", 0, 0, 16, 330, 6, edge=5)
    ellipse("stone", 8, 326, 40, 16)


def vane():
    """Its beak is the upper end."""
    joint()
    bar("iron", "M0 70 V-60", 11)
    path("honey", "M0 -122 L32 -62 H-32 Z")
    path("honey", "M0 42 L34 88 H12 L0 74 L-12 88 H-34 Z", edge=5)
    circle("red", 0, 0, 17, edge=5)


def _post(color, flip):
    foot()
    path("stone", "M0 120 C-8 50 20 0 66 0 C112 0 140 50 132 120 Z")
    with at(66, 64, flip=flip):
        path(color, "M-30 -10 H4 V-26 L34 0 L4 26 V10 H-30 Z", edge=5)


def east_stone():
    _post("blue", False)


def west_stone():
    _post("red", True)


def board():
    foot()
    for x in (30, 216):
        rect("oak", x, 120, 22, 110, 6)
    rect("iron", 0, 0, 270, 160, 16)
    rect("mint", 14, 14, 242, 132, 10, edge=5)


def magnet():
    path("red", "M-44 34 V-6 C-44 -60 44 -60 44 -6 V34 H16 V-4 C16 -26 -16 -26 -16 -4 V34 Z")
    for x in (-44, 16):
        rect("white", x, 16, 28, 20, 2, edge=5)


def barrel():
    circle("oak", 0, 0, 64)
    circle("wood", 0, 0, 48, edge=5)
    line("wood shade", "M-24 -40 V40 M0 -46 V46 M24 -40 V40", 5)
    circle("brown", 0, 24, 8, edge=4)


# --- what slides, blows and blinks ---

def squirrel():
    foot()
    path("fur", "M96 96 C150 108 172 60 150 20 C138 -4 104 -2 100 24 C98 44 122 46 116 62 C110 76 96 70 90 74 Z")
    ellipse("fur", 64, 84, 38, 44)
    ellipse("cream", 56, 96, 18, 26, edge=4)
    circle("fur", 36, 34, 32)
    path("fur", "M44 8 L52 -18 L64 12 Z", edge=5)
    dot("ink", 26, 30, 5)
    dot("ink", 5, 40, 5)
    ellipse("brown", 26, 78, 15, 12, edge=4)


def river_bed():
    rect("#cdb894", -400, -66, 800, 132, 50, flat=True)
    rect("#5190c1", -386, -54, 772, 108, 44, flat=True)


def river_water():
    """Both ends go on in the next stretch."""
    frame(-400, -46, 400, 46)
    rect("#78b6de", -402, -46, 804, 92, 0, flat=True)
    for i in range(8):
        x = -350 + 100 * i
        for y, color in ((-24, "#a6d3ec"), (20, "#c8eaf5")):
            dx = 20 if y > 0 else -10
            line(color, f"M{x + dx - 26} {y} q13 -10 26 0 q13 10 26 0", 6)


def raft():
    foot()
    for y in (0, 24, 48):
        rect("oak", 0, y, 210, 26, 12, edge=5)
    for x in (40, 150):
        rect("cream", x, -4, 16, 82, 5, edge=4)
    bar("wood", "M105 10 V-150", 9)
    path("white", "M112 -146 C170 -120 178 -70 176 -40 H112 Z")
    heart("red", 140, -78, 20, edge=4)


def geyser():
    foot()
    ellipse("stone", 90, 40, 90, 34)
    ellipse("night", 90, 30, 50, 15, edge=5)
    for x, y in ((16, 56), (160, 58), (90, 70)):
        circle("stone", x, y, 14, edge=5)


def bucket():
    path("blue", "M-46 -34 L-34 46 H34 L46 -34 Z")
    ellipse("sky", 0, -34, 46, 12, edge=5)
    line("ink", "M-44 -36 C-40 -86 40 -86 44 -36", 5)


def _ring(r):
    """White: the rings of the fountain get their colours in the game."""
    ellipse("bare", 0, 0, r, r * 0.36, edge=5)


def fountain_0():
    _ring(22)


def fountain_1():
    _ring(48)


def fountain_2():
    _ring(74)


def fountain_3():
    _ring(100)


def fountain_4():
    _ring(126)


def fountain_5():
    _ring(152)


def lantern_stand():
    foot()
    rect("iron", 30, 70, 14, 230, 5, edge=5)
    rect("iron", 8, 290, 58, 18, 7, edge=5)
    path("iron", "M0 10 L37 -20 L74 10 Z", edge=5)
    rect("iron", 4, 64, 66, 14, 5, edge=5)


def lantern_glass():
    rect("#ffffff", -26, -28, 52, 56, 8, edge=5)


def kettle_hole():
    foot()
    path("iron", "M0 26 C4 110 156 110 160 26 Z")
    ellipse("night", 80, 26, 80, 20, edge=5)
    for x in (30, 120):
        rect("iron", x, 84, 14, 28, 4, edge=5)


def rose_bush():
    foot()
    for x, y, r in ((50, 90, 52), (150, 90, 52), (100, 50, 62), (36, 120, 36), (166, 120, 36), (100, 112, 54)):
        circle("pine", x, y, r)
    for x, y in ((60, 70), (130, 40), (150, 100), (84, 116)):
        line("pine shade", f"M{x} {y} q10 -10 20 0", 4)


def rose():
    circle("red", 0, 0, 24, edge=5)
    line("red shade", "M-10 2 C-10 -14 12 -14 10 2 C8 12 -4 10 -2 2", 4)


def apple_tree():
    foot()
    path("oak", "M130 200 C144 300 136 370 116 420 H214 C194 370 188 300 200 200 Z")
    for x, y, r in ((70, 150, 76), (250, 150, 76), (110, 70, 76), (214, 70, 76), (160, 130, 92)):
        circle("leaf", x, y, r)
    for x, y in ((60, 130), (150, 60), (240, 140), (150, 160)):
        line("leaf shade", f"M{x} {y} q14 -14 28 0", 5)
    for x, y in ((40, 170), (110, 90), (200, 150), (262, 90)):
        circle("red", x, y, 14, edge=5)


def dropping():
    path("brown", "M-34 26 C-44 6 -26 2 -22 -2 C-28 -16 -10 -18 -6 -20 C-8 -30 2 -36 8 -38 C4 -28 16 -24 14 -16 "
         "C28 -14 24 0 22 4 C40 6 40 22 34 26 Z")
    eyes(0, 8, 18, 4)


def spade():
    foot()
    rect("oak", 34, 0, 12, 120, 4, edge=5)
    rect("oak", 16, -8, 48, 16, 7, edge=5)
    path("iron", "M8 106 H72 V160 Q40 196 8 160 Z")


def compost():
    foot()
    path("brown", "M20 30 Q100 -30 180 30 Z")
    for x, y, color in ((70, 6, "leaf"), (120, 0, "orange"), (96, 16, "red")):
        ellipse(color, x, y, 14, 8, edge=4)
    for y in (26, 62, 98):
        rect("wood", 0, y, 200, 30, 6, edge=5)
    for x in (4, 176):
        rect("oak", x, 14, 20, 122, 6, edge=5)


def old_boot():
    path("oak", "M-34 -50 H10 V-4 C26 0 46 4 48 22 V34 H-34 Z")
    rect("brown", -38, 32, 90, 13, 5, edge=5)
    line("cream", "M-4 -30 H10 M-4 -16 H10", 4)
    circle("cream", 40, 14, 7, edge=4)
