import random

from words import *


def _cloud(x, y, size, color="#d8eff6"):
    with at(x, y, scale=size):
        for cx, cy, r in ((45, 20, 42), (90, 7, 50), (135, 22, 40)):
            circle(color, cx, cy, r, flat=True)
        rect(color, -20, 6, 215, 60, 30, flat=True)


def sky():
    frame(0, 0, 2000, 1000)
    wash(-4, 0, 2004, 1000, "#9fd8ee", "#d3eef3", "#fff3d8", "#fff3d8")
    for x, y, size in ((120, 300, 0.8), (700, 160, 0.7), (1180, 330, 0.6), (1600, 200, 1)):
        _cloud(x, y, size)


def lawn():
    """Its upper edge is a hedge, and both sides go on in the next stretch."""
    frame(0, 560, 2000, 1000)
    for row, (color, y, r) in enumerate((("#a9d6a3", 640, 62), ("#93c98f", 676, 58))):
        for i in range(-1, 21):
            circle(color, 100 * i + 50 * row, y + 14 * (i % 2), r, flat=True)
        rect(color, -4, y, 2008, 90, 0, flat=True)
    for i in range(25):
        x, y = 30 + 80 * i, 634 + 37 * (i * 7 % 3)
        circle(("#fbd3cc", "#fff6e4")[i % 2], x, y, 8, flat=True)
        circle("#ffe9ab", x, y, 3, flat=True)
    wash(-4, 700, 2004, 1000, "#b5dd8c", "#a3d07e", "#94c572")
    rect("#86bb6a55", -4, 700, 2008, 12, 0, flat=True)
    for top, height, color in ((760, 46, "#bfe29a66"), (866, 62, "#bfe29a55")):
        rect(color, -4, top, 2008, height, 0, flat=True)
    dice = random.Random(3)
    for _ in range(70):
        x, y = dice.randint(30, 1970), dice.randint(725, 985)
        size = (y - 560) / 340
        with at(x, y, scale=size):
            line("#7fb565", "M-12 0 Q-11 -12 -17 -20 M0 0 Q0 -16 2 -26 M12 0 Q11 -10 18 -18", 4)
    for _ in range(22):
        x, y = dice.randint(40, 1960), dice.randint(740, 980)
        for turn in range(5):
            with at(x, y, turn=72 * turn):
                circle("#fffdf8", 0, -6, 4.5, flat=True)
        circle("#ffe08c", x, y, 4, flat=True)


def cottage():
    """The kitchen from outside: the garden begins at its wall."""
    frame(0, 0, 520, 720)
    rect("#f7e3c4", -20, 60, 470, 650, 0, flat=True)
    for y in range(110, 700, 54):
        rect("#edd3ae", -20, y, 470, 5, 0, flat=True)
    rect("#fff3df", 436, 60, 18, 650, 0, flat=True)
    rect("#dcc6b0", -20, 676, 474, 34, 6, flat=True)
    for x in range(0, 450, 76):
        rect("#cdb49d", x, 676, 5, 34, 0, flat=True)
    path("#eeb3a2", "M-20 -10 H440 L516 96 Q520 108 506 108 H-20 Z", flat=True)
    for row in range(3):
        y = 22 + 30 * row
        for x in range(-20 + 22 * (row % 2), 452 + 20 * row, 44):
            line("#e09e8c", f"M{x} {y} q22 18 44 0", 5)
    rect("#8a6a4f22", -20, 108, 474, 14, 0, flat=True)


def door_view():
    """By itself it gets dark when it does outside."""
    rect("sky", 46, 48, 142, 236, 12, edge=5)
    path("leaf", "M50 280 V216 Q70 180 96 206 Q124 168 150 204 Q172 190 184 214 V280 Z", flat=True)
    for x, y in ((74, 226), (118, 214), (160, 232), (98, 256), (142, 262)):
        dot("pink", x, y, 8)
        dot("butter", x, y, 3)
    line("#fffdf899", "M66 132 L112 76 M80 150 L132 88", 8)
    line("ink", "M117 50 V282 M48 166 H186", 6)


def door():
    """From the kitchen into the garden."""
    rect("pine", 4, 4, 226, 466, 20)
    rect("cream", 26, 28, 182, 442, 12, edge=5)
    door_view()
    rect("cream shade", 50, 320, 134, 116, 12, edge=4)
    heart("leaf", 117, 380, 26, edge=4)
    circle("honey", 196, 330, 10, edge=4)


def sunflower():
    bar("pine", "M80 150 C74 220 86 280 80 340", 12)
    for flip in (False, True):
        with at(80, 268, flip=flip):
            path("leaf", "M2 0 C20 -44 64 -48 84 -40 C76 -8 36 12 2 6 Z", edge=5)
            line("leaf shade", "M10 -2 Q40 -14 70 -34", 3)
    for i in range(12):
        with at(80, 84, turn=30 * i):
            path("honey", "M-15 -40 C-20 -70 -8 -84 0 -88 C8 -84 20 -70 15 -40 Z", edge=5)
    circle("brown", 80, 84, 42)
    eyes(80, 78, 30, 6)
    smile(80, 94, 22)


# --- what grows ---

def soil():
    path("brown", "M-96 14 C-92 -16 -40 -26 0 -26 C40 -26 92 -16 96 14 C60 24 -60 24 -96 14 Z")
    for x, y in ((-60, 2), (-24, -10), (16, 4), (48, -6)):
        line("brown shade", f"M{x} {y} q8 -6 16 0", 5)


def flower_bed():
    soil()
    for x in (-92, -56, -20, 16, 52, 88):
        circle("stone", x, 20, 15, edge=5)


def _leaves(x, y, size, turns):
    for turn in turns:
        with at(x, y, turn=turn, scale=size):
            path("leaf", "M0 0 C-16 -12 -16 -34 0 -46 C16 -34 16 -12 0 0 Z", edge=5)
            line("leaf shade", "M0 -8 V-32", 3)


def tomato_sprout():
    joint()
    bar("pine", "M0 0 V-22", 7)
    _leaves(0, -20, 0.8, (-52, 52))


def tomato_small():
    joint()
    bar("pine", "M0 0 C4 -30 -4 -50 0 -78", 8)
    _leaves(0, -30, 0.9, (-70, 70))
    _leaves(0, -72, 0.9, (-45, 0, 45))


def tomato_bush():
    joint()
    rect("wood", -5, -176, 10, 178, 4, edge=5)
    bar("pine", "M0 0 C10 -40 -10 -90 0 -150", 9)
    for y, size in ((-34, 1.3), (-78, 1.35), (-120, 1.2)):
        _leaves(0, y, size, (-84, -48, 48, 84))
    _leaves(0, -140, 1.1, (-24, 24))
    for x, y in ((-34, -104), (30, -62)):
        star("butter", x, y, 9, edge=3)


def tomato():
    frame(-25, -32, 25, 25)
    circle("red", 0, 0, 21)
    star("pine", 0, -16, 13, edge=4, inner=0.4)
    shine("M-12 -4 Q-10 -9 -5 -11", 5)


def tomato_bitten():
    frame(-25, -32, 25, 25)
    path("red", "M14 -15 C4 -23 -12 -21 -18 -10 C-24 4 -16 21 0 21 C8 21 14 18 18 12 C8 10 4 4 8 -2 C2 -8 6 -14 14 -15 Z")
    star("pine", -2, -16, 13, edge=4, inner=0.4)
    dot("butter", 3, 6, 3)
    dot("butter", -2, -4, 3)


def tomato_crumbs():
    frame(-25, -32, 25, 25)
    path("red", "M-16 12 C-10 20 6 22 12 16 C6 10 -4 14 -16 12 Z", edge=5)
    star("pine", 0, 6, 11, edge=4, inner=0.4)


def seed():
    path("butter", "M0 -13 C10 -4 9 10 0 12 C-9 10 -10 -4 0 -13 Z", edge=5)


def seeds():
    for x, y, turn in ((-12, 6, -30), (10, 8, 20), (0, -8, 70)):
        with at(x, y, turn=turn):
            seed()


def _packet(left):
    """One flower less for each that has been sown."""
    frame(-46, -64, 46, 64)
    rect("cream", -40, -58, 80, 116, 8)
    rect("leaf", -40, -58, 80, 26, 8, edge=5)
    for i, (x, y) in enumerate(((0, 8), (-20, -12), (20, -12), (-20, 30), (20, 30))):
        if i < left:
            star(("pink", "honey", "lilac", "red", "blue")[i], x, y, 15, edge=4, points=6, inner=0.6)
            dot("butter", x, y, 5)


def packet_5():
    _packet(5)


def packet_4():
    _packet(4)


def packet_3():
    _packet(3)


def packet_2():
    _packet(2)


def packet_1():
    _packet(1)


def packet_0():
    _packet(0)


def flowers_sprout():
    joint()
    for x in (-50, 0, 50):
        bar("pine", f"M{x} 0 V-14", 6)
        _leaves(x, -12, 0.55, (-50, 50))


def flowers_buds():
    joint()
    for x, height in ((-50, 46), (0, 58), (50, 44)):
        bar("pine", f"M{x} 0 V-{height}", 7)
        _leaves(x, -16, 0.7, (-62, 62))
        ellipse("pink", x, -height - 6, 9, 13, edge=5)


def flowers_stems():
    """The flowers themselves can be picked."""
    joint()
    for x, height in ((-50, 60), (0, 78), (50, 58)):
        bar("pine", f"M{x} 0 V-{height}", 7)
        _leaves(x, -18, 0.85, (-66, 66))


def flower():
    for i in range(6):
        with at(turn=60 * i):
            ellipse("pink", 0, -15, 9, 13, edge=4)
    circle("butter", 0, 0, 11, edge=4)
