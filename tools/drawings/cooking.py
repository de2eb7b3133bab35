from words import *

SEE_THROUGH = "#e9f6fb"


# --- what holds liquids: from back to front a back, the liquid, cut along the inside, and a front ---

def _glass(part):
    frame(-6, -6, 86, 112)
    part()


def glass_back():
    _glass(lambda: path(SEE_THROUGH + "99", "M3 8 H77 L68 100 Q67 106 60 106 H20 Q13 106 12 100 Z", flat=True))


def glass_inside():
    _glass(lambda: path("white", "M8 9 H72 L64 96 Q63 100 58 100 H22 Q17 100 16 96 Z", flat=True))


def glass_front():
    def front():
        line("ink", "M3 8 L12 100 Q13 106 20 106 H60 Q67 106 68 100 L77 8", 6)
        ellipse(SEE_THROUGH + "55", 40, 8, 37, 6, flat=True)
        line("ink", "M3 8 C3 0 77 0 77 8 C77 16 3 16 3 8 Z", 4)
        shine("M19 30 L24 82", 7)
    _glass(front)


def _jug(part):
    frame(-14, -6, 150, 166)
    part()


def jug_back():
    _jug(lambda: path(SEE_THROUGH + "99", "M2 12 Q-2 8 6 6 H104 L108 40 C122 80 120 130 108 150 Q104 158 94 158 H32 "
                                          "Q22 158 18 150 C6 130 4 80 18 44 Z", flat=True))


def jug_inside():
    _jug(lambda: path("white", "M10 14 H100 L102 42 C115 80 114 126 102 146 Q99 152 92 152 H34 Q27 152 24 146 "
                               "C12 126 11 80 24 46 Z", flat=True))


def jug_front():
    def front():
        line("ink", "M108 40 C150 30 156 110 113 118", 18)
        line("blue", "M108 40 C150 30 156 110 113 118", 8)
        line("ink", "M104 6 L108 40 C122 80 120 130 108 150 Q104 158 94 158 H32 Q22 158 18 150 C6 130 4 80 18 44 L-2 12 "
                    "Q-4 5 6 6 Z", 6)
        shine("M30 62 C22 84 22 110 28 132", 8)
    _jug(front)


def liquid():
    """White: it gets the colour of what is in there."""
    rect("#f4f4f4", 0, 0, 130, 170, 0, flat=True)


def surface():
    ellipse("white", 50, 8, 50, 8, flat=True)


def drop():
    path("white", "M9 0 C10 10 18 14 18 22 C18 30 0 30 0 22 C0 14 8 10 9 0 Z", flat=True)


def bowl_back():
    frame(-6, -6, 146, 84)
    ellipse("blue shade", 70, 16, 66, 15)


def bowl_inside():
    frame(-6, -6, 146, 84)
    ellipse("white", 70, 17, 60, 11, flat=True)


def bowl_front():
    frame(-6, -6, 146, 84)
    path("blue", "M4 16 C4 36 136 36 136 16 C136 58 112 78 70 78 C28 78 4 58 4 16 Z")
    for x, y in ((34, 50), (70, 58), (106, 50)):
        dot("white", x, y, 7)
    shine("M16 36 Q20 50 30 60")


# --- machines ---

def juicer():
    """The cup stands in its niche."""
    rect("red", 0, 62, 190, 190, 20)
    rect("#8f3d33", 28, 118, 134, 112, 14, edge=5)
    rect("iron", 14, 232, 162, 24, 8)
    path("white", "M34 62 L26 8 H164 L156 62 Z", edge=5)
    for x, y, color in ((58, 42, "orange"), (96, 38, "honey"), (134, 43, "orange"), (78, 20, "leaf"), (116, 18, "pink")):
        circle(color, x, y, 17, edge=4)
    rect("oak", 18, 0, 154, 14, 6, edge=5)
    path("iron", "M84 100 H106 V120 L100 130 H90 L84 120 Z", edge=5)
    shine("M14 84 V130")


def juice_button():
    circle("butter", 24, 24, 22)
    path("orange", "M24 10 C26 20 35 24 35 31 C35 40 13 40 13 31 C13 24 22 20 24 10 Z", edge=0)
    shine("M10 18 Q13 11 19 9", 5)


def sink():
    """Its basin is seen from above."""
    rect("mint", 14, 66, 352, 176, 12)
    for x in (32, 196):
        rect("white", x, 104, 150, 120, 12, edge=5)
        circle("honey", 166 if x == 32 else 212, 164, 9, edge=4)
        heart("mint", 96 if x == 32 else 282, 162, 20, flat=True)
    rect("white", 0, 10, 380, 70, 20)
    ellipse("stone", 190, 42, 140, 25)
    ellipse("#a8b8c4", 190, 45, 124, 18, edge=4)
    dot("iron", 190, 47, 9)
    shine("M20 26 H50")


def faucet():
    """Hangs over the basin by the middle of its foot."""
    joint(22, 124)
    bar("iron", "M22 124 V44 C22 0 90 0 90 44 V56", 15)
    rect("iron", 6, 112, 32, 16, 6)


def tap():
    bar("red", "M6 22 H66", 12)
    circle("red", 36, 22, 17)
    dot("white", 36, 22, 6)


def water():
    ellipse("white", 122, 16, 120, 15, flat=True)


def stove():
    rect("teal", 0, 26, 330, 244, 16)
    rect("iron", -8, 10, 346, 36, 12)
    ellipse("#3e3f4d", 88, 20, 62, 9, edge=4)
    ellipse("#3e3f4d", 244, 20, 62, 9, edge=4)
    rect("#4a3a38", 40, 116, 250, 128, 14)
    rect("#6b4a3c", 52, 128, 226, 104, 10, flat=True)
    line("stone", "M58 212 H272", 7)
    for x in (34, 294):
        rect("iron", x - 12, 266, 28, 18, 6)
    shine("M14 64 V130")


def oven_light():
    """Over the oven while it is hot."""
    rect("#ff9a4a66", 0, 0, 226, 104, 10, flat=True)


def knob():
    """Turns by its middle."""
    joint(22, 22)
    circle("butter", 22, 22, 20)
    line("ink", "M22 6 V20", 6)


def oven_button():
    circle("red", 20, 20, 18)
    star("butter", 20, 20, 10, flat=True)


def microwave():
    rect("lilac", 0, 0, 300, 172, 16)
    rect("#4b4560", 20, 22, 186, 124, 12, edge=5)
    rect("#5d5676", 30, 32, 166, 104, 8, flat=True)
    rect("#2d3b36", 218, 24, 66, 42, 8, edge=4)
    for x in (28, 248):
        rect("iron", x, 168, 26, 12, 5)
    shine("M10 40 V90")


def microwave_plate():
    ellipse("sky", 62, 10, 60, 9, edge=4)


def microwave_door():
    """Hangs by its left edge. The pane lets the plate be seen."""
    joint(0, 67)
    path("lilac", "M0 0 H206 V134 H0 Z M22 18 V116 H172 V18 Z")
    rect("#bfe3ef44", 22, 18, 150, 98, 4, flat=True)
    bar("white", "M190 44 V92", 9)
    line("#fffdf866", "M40 70 L76 30 M58 84 L104 34", 7)


def microwave_door_open():
    """Seen from its edge."""
    joint(0, 67)
    path("lilac", "M0 0 L28 8 V142 L0 134 Z")


def microwave_button():
    circle("leaf", 24, 24, 22)
    path("white", "M18 14 L36 24 L18 34 Z", edge=0)


def _digit(segments):
    """Seven strokes: top, upper left, upper right, middle, lower left, lower right, bottom."""
    frame(0, 0, 26, 40)
    lines = ("M7 5 H19", "M5 8 V17", "M21 8 V17", "M7 20 H19", "M5 23 V32", "M21 23 V32", "M7 35 H19")
    for on, text in zip(segments, lines):
        line("#8dffb0" if on == "1" else "#8dffb022", text, 4.5)


def digit_0():
    _digit("1110111")


def digit_1():
    _digit("0010010")


def digit_2():
    _digit("1011101")


def digit_3():
    _digit("1011011")


def digit_4():
    _digit("0111010")


def digit_5():
    _digit("1101011")


def digit_6():
    _digit("1101111")


def digit_7():
    _digit("1010010")


def digit_8():
    _digit("1111111")


def digit_9():
    _digit("1111011")


# --- things to cook in ---

def pan():
    bar("oak", "M-58 20 H10", 15)
    path("iron", "M0 14 H136 L124 42 Q121 48 114 48 H22 Q15 48 12 42 Z")
    ellipse("iron shade", 68, 14, 66, 9, edge=5)
    shine("M14 26 L18 36", 5)


def lid():
    path("red", "M0 28 Q4 8 34 8 Q64 8 68 28 Z", edge=5)
    circle("honey", 34, 6, 8, edge=4)


# --- food ---

def _crumbs(color, *places):
    for x, y, r in places:
        circle(color, x, y, r, edge=3)


@food("honey")
def cake():
    path("honey", "M0 40 H150 V104 Q150 110 144 110 H6 Q0 110 0 104 Z")
    path("brown", "M0 68 H150 V80 H0 Z", edge=0)
    drips = " ".join(f"Q{x - 12.5} 58 {x - 25} 46" for x in range(150, 0, -25))
    path("white", f"M0 30 Q0 12 18 12 H132 Q150 12 150 30 V46 {drips} Z")
    circle("red", 75, 8, 13, edge=5)


def sprinkles():
    """Lie on the cake."""
    for i, (x, y, turn) in enumerate(((6, 8, 30), (18, 14, -40), (28, 5, 80), (38, 13, 10), (10, 20, -15))):
        with at(x, y, turn):
            line(("red", "leaf", "blue", "honey", "lilac")[i], "M-5 0 H5", 5)


def shaker():
    rect("sky", 4, 26, 62, 82, 12)
    path("pink", "M2 30 Q2 4 35 4 Q68 4 68 30 Z")
    for x, y in ((22, 18), (35, 12), (48, 18)):
        dot("ink", x, y, 3.5)
    for i, (x, y) in enumerate(((18, 52), (36, 46), (52, 58), (24, 74), (44, 78), (30, 92), (54, 90))):
        dot(("red", "leaf", "honey", "lilac", "blue")[i % 5], x, y, 5)


def grain():
    line("white", "M4 4 H14", 7)


def crumb():
    rect("white", 0, 0, 12, 11, 4, flat=True)


@food("white", bites=1)
def egg():
    path("white", "M10 14 C20 -4 44 4 58 4 C84 6 96 30 74 34 C50 42 34 34 22 38 C2 42 -6 26 10 14 Z", edge=5)
    circle("honey", 46, 19, 13, edge=4)


def corn():
    frame(-6, -16, 126, 74)
    with at(0, 10):
        path("butter", "M6 34 C6 8 60 -4 108 26 C116 34 116 40 108 46 C60 74 6 62 6 34 Z")
        for x in range(24, 104, 14):
            line("honey shade", f"M{x} 12 Q{x + 4} 36 {x} 58", 3)
        line("honey shade", "M12 26 Q60 14 106 28 M12 44 Q60 56 106 42", 3)
        path("leaf", "M0 38 Q-2 12 30 14 Q20 34 38 36 Q20 42 30 60 Q0 64 0 38 Z")


def popcorn():
    frame(-6, -16, 126, 74)
    path("red", "M14 28 H106 L98 68 Q97 72 92 72 H28 Q23 72 22 68 Z")
    for x in (36, 60, 84):
        line("white", f"M{x} 34 V66", 10)
    for x, y in ((22, 22), (40, 10), (60, 20), (80, 8), (98, 22), (50, 26), (74, 24), (60, 0)):
        blob("cream", (x - 12, y), (x - 4, y - 11), (x + 8, y - 9), (x + 13, y + 2), (x + 3, y + 10), edge=4)


def popcorn_1():
    frame(-6, -16, 126, 74)
    path("red", "M14 28 H106 L98 68 Q97 72 92 72 H28 Q23 72 22 68 Z")
    for x in (36, 60, 84):
        line("white", f"M{x} 34 V66", 10)
    for x, y in ((30, 24), (56, 26), (82, 24)):
        blob("cream", (x - 12, y), (x - 4, y - 11), (x + 8, y - 9), (x + 13, y + 2), (x + 3, y + 10), edge=4)


def popcorn_crumbs():
    frame(-6, -16, 126, 74)
    _crumbs("cream", (40, 62, 7), (62, 58, 8), (84, 63, 6))


@food("honey")
def pie():
    path("honey", "M4 28 Q10 2 70 2 Q130 2 136 28 Z")
    path("butter", "M0 26 H140 L128 60 Q124 64 118 64 H22 Q14 64 12 60 Z")
    for x in range(24, 126, 26):
        line("honey shade", f"M{x} 34 V56", 5)
    heart("red", 70, 14, 7, flat=True)


# --- for hair ---

def shampoo():
    rect("lilac", 0, 34, 66, 96, 18)
    rect("white", 10, 62, 46, 42, 10, edge=4)
    for x, y, r in ((24, 78, 7), (38, 88, 9), (42, 74, 5)):
        circle("sky", x, y, r, edge=3)
    rect("pink", 17, 4, 32, 34, 8)
    shine("M10 50 V70")
