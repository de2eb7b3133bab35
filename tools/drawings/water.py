"""The lake, from the jetty to the goldfish, and the pool beside it. Fish look to the right."""

import random

from words import *


def _ripples(places, color="#ffffff66"):
    for x, y in places:
        line(color, f"M{x} {y} q17 -10 34 0 q17 10 34 0", 6)


# --- the lake: its bed, what grows there, and the water that all of it is seen through ---

def lake_bed():
    frame(0, 0, 1560, 330)
    wash(0, 0, 1560, 330, "#8fd0e4", "#5fabcf", "#4787b6")
    dice = random.Random(5)
    for x in range(60, 1560, 190):
        path("#ffffff14", f"M{x} 0 H{x + 70} L{x - 20} 330 H{x - 130} Z", flat=True)
    path("#cdb98e", "M0 290 C160 262 330 300 520 280 C760 256 900 300 1100 284 C1290 268 1420 296 1560 276 V330 H0 Z", flat=True)
    path("#dccba4", "M0 304 C200 286 420 312 640 298 C900 284 1200 314 1560 296 V330 H0 Z", flat=True)
    for _ in range(26):
        x, y = dice.randint(20, 1540), dice.randint(296, 322)
        ellipse(("#b9a67f", "#efe2c2", "#c7d0d3")[dice.randint(0, 2)], x, y, dice.randint(7, 17), 6, flat=True)
    for x in (90, 300, 610, 860, 1130, 1320, 1480):
        for side in (-1, 0, 1):
            height = dice.randint(70, 130)
            lean = 26 * side + dice.randint(-8, 8)
            line("#4f9d83" if side else "#63b28f", f"M{x + 14 * side} 300 C{x + lean} {300 - height * 0.4} "
                 f"{x - lean} {300 - height * 0.7} {x + lean} {300 - height}", 11)


def lake_surface():
    """Lies over all that swims."""
    frame(0, 0, 1560, 330)
    wash(0, 8, 1560, 330, "#8fd6ea66", "#5fabcf4d", "#3f7fb266")
    path("#e6f8fb", "M0 8 " + " ".join(f"q20 -12 40 0 q20 12 40 0" for _ in range(20)) + " V18 H0 Z", flat=True)
    _ripples([(70, 46), (330, 64), (600, 40), (820, 70), (1100, 48), (1360, 62)], "#ffffff59")


def far_shore():
    """Reeds and a meadow on the other side."""
    frame(-4, 0, 2004, 330)
    for i in range(-1, 21):
        circle("#a9d6a3", 100 * i, 84 + 14 * (i % 2), 62, flat=True)
    for i in range(-1, 21):
        circle("#93c98f", 100 * i + 50, 122 + 12 * (i % 3), 56, flat=True)
    wash(-4, 140, 2004, 330, "#b5dd8c", "#a3d07e", "#94c572")
    dice = random.Random(8)
    for _ in range(60):
        x = dice.randint(0, 2000)
        height = dice.randint(60, 130)
        line("#7fb565", f"M{x} 330 Q{x + 4} {330 - height / 2} {x + dice.randint(-16, 16)} {330 - height}", 5)
    for _ in range(24):
        x, y = dice.randint(0, 2000), dice.randint(190, 260)
        line("#86b36a", f"M{x} 330 V{y}", 5)
        rect("#b98a62", x - 7, y - 40, 14, 44, 7, flat=True)


def bank():
    """Where the child comes in: it ends at the water."""
    frame(0, 0, 470, 330)
    rect("#a3d07e", 0, 60, 470, 270, 0, flat=True)
    rect("#b5dd8c", 0, 60, 470, 48, 0, flat=True)
    path("#c9ab80", "M470 60 V330 H440 C420 270 452 230 436 170 C428 130 440 90 470 60 Z", flat=True)
    dice = random.Random(2)
    for _ in range(22):
        x, y = dice.randint(10, 390), dice.randint(130, 320)
        line("#7fb565", f"M{x - 10} {y} q1 -10 -5 -18 M{x} {y} q0 -14 2 -24 M{x + 10} {y} q1 -9 6 -17", 4)
    for x, y in ((60, 190), (190, 150), (310, 240), (120, 290), (350, 150)):
        for turn in range(5):
            with at(x, y, turn=72 * turn):
                circle("#fffdf8", 0, -6, 4.5, flat=True)
        circle("#ffe08c", x, y, 4, flat=True)


def jetty():
    joint(0, 0)
    for x in (-196, -70, 60, 180):
        rect("oak", x, 8, 24, 250, 7)
        line("oak shade", f"M{x + 15} 60 V200", 4)
    rect("wood", -220, -8, 440, 34, 9)
    for x in range(-170, 220, 50):
        line("wood shade", f"M{x} -2 V20", 4)
    for x in (-150, 85):
        dot("oak", x, 9, 4)


def lilies():
    joint(0, 0)
    for x, y, r in ((-130, 4, 52), (-20, -2, 62), (96, 6, 50), (176, -4, 36)):
        ellipse("leaf", x, y, r, r * 0.3, edge=5)
        line("leaf shade", f"M{x} {y} L{x + r * 0.7} {y - r * 0.12}", 4)
    for x, y, color in ((-104, -16, "pink"), (112, -14, "white")):
        for turn in (-56, -28, 0, 28, 56):
            with at(x, y, turn=turn):
                path(color, "M0 6 C-15 -8 -11 -34 0 -42 C11 -34 15 -8 0 6 Z", edge=4)
        dot("butter", x, y - 6, 7)


# --- fish ---

def _fish(body, belly, stripes=None, long=1.0):
    joint(0, 0)
    with at(scale=(long, 1)):
        path(body, "M-40 0 C-56 -10 -70 -32 -82 -30 C-80 -14 -76 -8 -76 0 C-76 8 -80 14 -82 30 C-70 32 -56 10 -40 0 Z", edge=5)
        path(body, "M-16 -22 C-8 -44 14 -46 26 -38 L24 -20 Z", edge=5)
        path(body, "M-50 0 C-34 -30 24 -42 62 -6 Q66 0 62 6 C24 40 -34 30 -50 0 Z", edge=5)
        path(belly, "M-36 8 C-10 16 30 16 56 8 C28 32 -16 28 -36 8 Z", flat=True)
        if stripes:
            for x in (-18, 2, 22):
                line(stripes, f"M{x} -20 Q{x + 7} -6 {x} 8", 7)
        path(belly, "M0 10 C-4 26 -20 30 -26 26 C-24 16 -14 8 0 10 Z", edge=4)
    dot("white", 42 * long, -8, 8)
    dot("ink", 44 * long, -8, 5)
    line("ink", f"M{52 * long} 8 q-6 4 -11 1", 4)


def trout():
    _fish("teal", "butter", long=1.2)
    for x, y in ((-30, -8), (-6, -16), (16, -8), (4, 0)):
        dot("red", x, y, 5)


def perch():
    _fish("leaf", "cream", "pine")


def carp():
    _fish("honey", "butter")
    line("honey shade", "M-10 -12 q8 6 0 12 M8 -14 q8 6 0 12 M-28 -8 q8 6 0 12", 4)


def goldfish():
    """Looks up: it swims along its own height."""
    joint(0, 0)
    with at(turn=-90, scale=0.72):
        path("orange", "M-34 0 C-50 -10 -66 -42 -88 -36 C-80 -18 -74 -8 -74 0 C-74 8 -80 18 -88 36 C-66 42 -50 10 -34 0 Z", edge=6)
        path("orange", "M-46 0 C-30 -36 26 -44 56 -8 Q62 0 56 8 C26 44 -30 36 -46 0 Z", edge=6)
        path("butter", "M-30 8 C-8 18 26 18 48 10 C24 34 -14 30 -30 8 Z", flat=True)
        dot("white", 34, -10, 10)
        dot("ink", 37, -10, 6)


# --- to fish with ---

def _rod(color, grip):
    """Its grip is its middle."""
    joint(0, 0)
    bar(color, "M-14 26 L130 -132", 7, 5)
    bar(grip, "M-22 35 L10 0", 13)
    circle("iron", 18, 8, 13, edge=5)
    dot("white", 15, 5, 4)


def willow_rod():
    _rod("wood", "red")


def reed_rod():
    _rod("leaf", "oak")


def fishing_line():
    """As long as it is let down."""
    joint(0, 0)
    line("#5b3a2e", "M0 0 V100", 4)


def fish_hook():
    joint(0, 0)
    circle("red", 0, 2, 12, edge=4)
    path("white", "M-11 -1 Q0 -18 11 -1 Z", edge=3)
    line("ink", "M0 15 V32 Q0 46 -12 42", 5)


def worm():
    bar("pink", "M0 20 Q14 -6 28 16 Q42 36 58 8", 13)
    dot("ink", 56, 8, 3)


def bucket_back():
    bar("iron", "M10 20 C10 -62 110 -62 110 20", 7)
    ellipse("blue shade", 60, 22, 58, 15)


def bucket_front():
    joint(60, 22)
    path("blue", "M2 22 C20 38 100 38 118 22 L104 104 Q60 120 16 104 Z")
    line("white", "M11 60 Q60 78 109 60", 8)
    shine("M20 48 L26 84")


def rod_stand():
    foot()
    bar("oak", "M0 0 V-104", 12)
    bar("oak", "M-26 -138 Q-22 -104 0 -104 Q22 -104 26 -138", 10)
    ellipse("stone", 0, -2, 40, 13)


# --- to float on ---

def kayak_back():
    joint(0, 0)
    ellipse("red shade", 0, -16, 84, 17)


def kayak():
    joint(0, 0)
    path("red", "M-206 -34 C-150 -10 -100 -16 -84 -16 C-50 6 50 6 84 -16 C100 -16 150 -10 206 -34 C182 46 128 82 0 82 C-128 82 -182 46 -206 -34 Z")
    line("white", "M-160 8 C-90 22 90 22 160 8", 9)
    shine("M-160 -12 Q-140 -4 -122 -4")



def ring_back():
    joint(0, 0)
    ellipse("orange", 0, -10, 96, 26)
    ellipse("orange shade", 0, -8, 58, 12, edge=5)


def ring_front():
    joint(0, 0)
    path("orange", "M-96 -10 C-80 10 -50 4 -58 -8 C-40 8 40 8 58 -8 C50 4 80 10 96 -10 C100 34 50 40 0 40 C-50 40 -100 34 -96 -10 Z")
    for x in (-62, 0, 62):
        path("white", f"M{x - 13} {4 if x else 8} L{x + 13} {4 if x else 8} L{x + 11} {35 if x else 39} L{x - 11} {35 if x else 39} Z", flat=True)
    shine("M-82 8 Q-76 18 -68 22", 6)


# --- the pool, cut open ---

def pool_wall():
    frame(0, 0, 1240, 330)
    rect("#f2ece2", 0, 0, 1240, 330, 0, flat=True)
    rect("#dccfc0", 0, 0, 1240, 12, 0, flat=True)
    wash(70, 24, 1170, 290, "#a8e4ea", "#7fcfe0", "#5cb6d2")
    for x in range(70, 1170, 100):
        rect("#ffffff2e", x, 24, 5, 266, 0, flat=True)
    for y in range(74, 290, 54):
        rect("#ffffff2e", 70, y, 1100, 5, 0, flat=True)
    rect("#4aa2c0", 70, 276, 1100, 14, 0, flat=True)


def pool_water():
    frame(0, 0, 1100, 240)
    wash(0, 8, 1100, 240, "#b4ecf266", "#7fcfe04d", "#4aa2c04d")
    path("#f0fcfd", "M0 8 " + " ".join("q16 -9 32 0 q16 9 32 0" for _ in range(18)) + " V15 H0 Z", flat=True)
    _ripples([(80, 44), (320, 64), (560, 38), (810, 62), (960, 40)])


def ladder():
    joint(0, 0)
    for x in (-26, 26):
        bar("iron", f"M{x} 120 V-30 Q{x} -62 {x + 24} -62", 8)
    for y in (0, 44, 88):
        bar("white", f"M-26 {y} H26", 8)


def parasol():
    foot()
    bar("white", "M0 0 V-330", 10)
    path("red", "M-190 -276 C-170 -390 170 -390 190 -276 Q158 -300 126 -276 Q95 -300 63 -276 Q32 -300 0 -276 Q-32 -300 -63 -276 Q-95 -300 -126 -276 Q-158 -300 -190 -276 Z")
    for x in (-95, 32):
        path("white", f"M{x - 32} -276 Q{x * 0.6 - 14} -340 0 -362 Q{x * 0.6 + 20} -340 {x + 31} -276 Q{x} -300 {x - 32} -276 Z", flat=True)
    circle("butter", 0, -364, 10, edge=5)


def lounger():
    foot()
    for x in (-120, 100):
        bar("wood", f"M{x} -4 V-50", 9)
    path("teal", "M-164 -62 H60 L150 -138 Q166 -142 168 -126 L84 -40 H-160 Q-172 -50 -164 -62 Z")
    for x in (-110, -50, 10):
        line("white", f"M{x} -58 V-44", 9)


def door_garden():
    """A garden gate."""
    rect("leaf", 4, 4, 226, 466, 20)
    rect("cream", 26, 28, 182, 442, 12, edge=5)
    rect("sky", 46, 48, 142, 236, 12, edge=5)
    path("leaf", "M50 280 V216 Q70 180 96 206 Q124 168 150 204 Q172 190 184 214 V280 Z", flat=True)
    for x, y in ((74, 226), (118, 214), (160, 232), (98, 256), (142, 262)):
        dot("pink", x, y, 8)
        dot("butter", x, y, 3)
    rect("cream shade", 50, 320, 134, 116, 12, edge=4)
    star("butter", 117, 378, 28, edge=4, points=8, inner=0.6)
    circle("honey", 196, 330, 10, edge=4)


def door_lake():
    rect("blue", 4, 4, 226, 466, 20)
    rect("cream", 26, 28, 182, 442, 12, edge=5)
    rect("sky", 46, 48, 142, 236, 12, edge=5)
    path("#5fabcf", "M50 190 q17 -12 34 0 q17 12 34 0 q17 -12 34 0 q16 10 32 0 V280 H50 Z", flat=True)
    _ripples([(64, 226), (110, 252)])
    path("red", "M92 170 H146 Q140 190 119 190 Q98 190 92 170 Z", edge=4)
    path("white", "M119 166 V108 Q146 132 148 164 Z", edge=4)
    rect("cream shade", 50, 320, 134, 116, 12, edge=4)
    with at(112, 378, scale=0.55):
        _fish_sign()
    circle("honey", 196, 330, 10, edge=4)


def _fish_sign():
    path("orange", "M-34 0 C-50 -10 -66 -42 -88 -36 C-74 -8 -74 8 -88 36 C-66 42 -50 10 -34 0 Z")
    path("orange", "M-46 0 C-30 -36 26 -44 56 -8 Q62 0 56 8 C26 44 -30 36 -46 0 Z")
    dot("ink", 34, -8, 7)


@food("honey")
def bread():
    path("honey", "M-46 34 V-8 C-70 -20 -58 -52 -30 -48 C-14 -58 14 -58 30 -48 C58 -52 70 -20 46 -8 V34 Q0 44 -46 34 Z")
    path("cream", "M-34 24 V-12 C-50 -20 -42 -40 -24 -38 C-10 -46 10 -46 24 -38 C42 -40 50 -20 34 -12 V24 Q0 32 -34 24 Z", flat=True)
    for x, y in ((-14, -18), (12, -8), (-4, 8), (20, -26)):
        dot("cream shade", x, y, 4)
