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


def lake():
    foot()
    ellipse("blue", 230, 62, 230, 60)
    for x, y in ((110, 50), (250, 88), (330, 46)):
        line("#fffdf8aa", f"M{x} {y} q18 -10 36 0 q18 10 36 0", 5)
    for x in (26, 430):
        for lean, height in ((-12, 60), (4, 84), (16, 52)):
            bar("pine", f"M{x} 80 q{lean} {-height / 2} {lean} {-height}", 7)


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
