from words import *


# --- the balloon hangs by its neck, and is white until it gets its colour: a little grey lets its light be seen then ---

RUBBER = "#efebe8"

def _neck(color):
    path(color, "M-7 4 L-15 20 H15 L7 4 Z", edge=4)


def balloon_limp():
    joint(0, -12)
    path(RUBBER, "M-8 -4 C-12 26 -6 66 28 78 C60 86 74 60 62 44 C50 30 32 40 22 22 C16 12 12 4 8 -4 Z")
    shine("M6 30 Q12 50 26 58", 6)
    with at(flip=True, turn=180):
        _neck(RUBBER)


def balloon_blower():
    joint(0, 12)
    blob(RUBBER, (0, -78), (22, -46), (10, 2), (-10, 2), (-22, -46))
    shine("M-8 -44 Q-6 -58 2 -64", 6)
    _neck(RUBBER)


def _balloon(print_):
    joint(0, 12)
    with at(0, 4, turn=30):
        path(RUBBER, "M0 0 C-30 -22 -72 -60 -72 -108 C-72 -154 -40 -184 0 -184 C40 -184 72 -154 72 -108 C72 -60 30 -22 0 0 Z")
        print_()
        shine("M-48 -110 Q-46 -142 -22 -156", 10)
    _neck(RUBBER)


def balloon():
    _balloon(lambda: None)


def balloon_stars():
    def print_():
        for x, y, r in ((14, -144, 15), (-22, -84, 17), (34, -90, 14), (4, -46, 11)):
            star("#ffffffb3", x, y, r, flat=True)
    _balloon(print_)


def balloon_smile():
    def print_():
        for x in (-20, 24):
            dot("ink", x, -114, 8)
        line("ink", "M-26 -84 Q2 -54 30 -84", 7)
    _balloon(print_)


def balloon_string():
    joint(0, 0)
    line("ink", "M0 0 C16 24 -16 44 2 66 C14 84 -4 96 0 112", 4)


def balloon_scrap():
    path("white", "M0 8 L14 0 L26 12 L12 22 Z", edge=3)


def helium_bottle():
    rect("iron", 26, 34, 40, 26, r=6)
    bar("iron", "M46 36 V16", 12)
    rect("red", 30, 2, 32, 16, r=7, edge=5)
    rect("teal", 4, 52, 84, 196, r=30)
    rect("#d9f0f2", 20, 112, 52, 62, r=10, flat=True)
    with at(46, 160, scale=0.26):
        path("red", "M0 0 C-30 -22 -72 -60 -72 -108 C-72 -154 -40 -184 0 -184 C40 -184 72 -154 72 -108 C72 -60 30 -22 0 0 Z", flat=True)
    line("teal shade", "M10 214 H82", 6)
    shine("M18 78 V102")


# --- the backpack: its back, what lies in it, its front, and one of two flaps ---

def backpack_back():
    bar("blue", "M64 22 Q82 -8 100 22", 12)
    rect("blue shade", 8, 14, 148, 90, r=30)


def backpack_front():
    rect("blue", 0, 62, 164, 122, r=26)
    rect("honey", 32, 104, 100, 62, r=14, edge=5)
    line("honey shade", "M42 122 H122", 5)
    dot("white", 82, 134, 7)
    shine("M16 88 V118")


def backpack_closed():
    path("blue", "M4 56 C4 10 34 0 82 0 C130 0 160 10 160 56 V84 Q160 96 148 96 H16 Q4 96 4 84 Z")
    rect("honey", 70, 74, 24, 34, r=7, edge=5)
    shine("M22 48 Q26 22 50 16")


def backpack_open():
    path("blue", "M14 62 V26 Q14 0 44 0 H120 Q150 0 150 26 V62 Z")
    line("blue shade", "M30 46 V30 Q30 16 46 16 H118 Q134 16 134 30 V46", 5)
    rect("honey", 70, -14, 24, 24, r=7, edge=5)


def drum():
    ellipse("cream", 90, 30, 86, 26)
    path("red", "M4 34 Q90 84 176 34 V126 Q90 178 4 126 Z")
    bar("honey", "M4 36 Q90 86 176 36", 8, edge=4)
    bar("honey", "M4 126 Q90 178 176 126", 8, edge=4)
    line("cream", "M10 52 L36 132 L64 66 L90 146 L116 66 L144 132 L170 52", 6)
    for flip in (False, True):
        with at(90, 10, turn=-24 if flip else 24):
            bar("wood", "M-44 0 H44", 7, edge=4)


# Its sails turn on the stick.
def pinwheel():
    joint(0, 0)
    bar("wood", "M0 0 V84", 7, edge=4)


def pinwheel_sails():
    frame(-46, -46, 46, 46)
    for turn, color in ((0, "red"), (90, "butter"), (180, "blue"), (270, "leaf")):
        with at(turn=turn):
            path(color, "M0 0 L0 -40 Q30 -40 32 -14 Z")
    circle("white", 0, 0, 8)


def book():
    rect("leaf", 0, 0, 84, 104, r=8)
    rect("leaf shade", 0, 0, 16, 104, r=6, edge=5)
    star("butter", 50, 44, 22, flat=True)
    line("white", "M32 82 H68", 6)
    shine("M26 12 V28", 5)


def ruler():
    rect("honey", 0, 0, 150, 26, r=5, edge=5)
    for i in range(1, 14):
        line("ink", f"M{i * 10.7:.1f} 3 V{15 if i % 2 else 10}", 3)


# --- the car drives to the left ---

def toy_car():
    path("red", "M4 62 Q4 44 26 42 L48 40 Q60 8 92 8 H122 Q148 8 154 42 Q176 44 176 62 V80 Q176 86 168 86 H12 Q4 86 4 80 Z")
    path("sky", "M62 40 Q68 20 90 20 V40 Z", edge=4)
    path("sky", "M100 20 H120 Q134 20 140 40 H100 Z", edge=4)
    circle("butter", 14, 60, 8, edge=4)
    line("ink", "M150 40 V4", 5)
    circle("honey", 150, 2, 7, edge=4)
    for x in (44, 138):
        circle("iron", x, 86, 20)
        dot("white", x, 86, 8)
    shine("M30 52 H48", 6)


def remote():
    joint(150, 150)
    rect("blue", 0, 0, 300, 300, r=60)
    rect("#5190c1", 22, 22, 256, 256, r=46, flat=True)
    line("ink", "M246 4 V-44", 7)
    circle("red", 246, -46, 12, edge=5)
    circle("honey", 150, 150, 22, edge=5)
    shine("M26 70 Q30 34 64 24", 9)


def arrow():
    rect("butter", 0, 0, 78, 78, r=18)
    path("orange", "M16 39 L44 16 V30 H62 V48 H44 V62 Z", edge=4)


# --- painting ---

def paint_wall():
    rect("oak", 0, 0, 432, 332, r=14)
    rect("#fffdf8", 16, 16, 400, 300, 4, flat=True)
    for row in range(6):
        for x in range(row % 2 * 40, 400, 80):
            line("#efe4da", f"M{16 + x} {16 + row * 50} v50", 4)
        if row:
            line("#efe4da", f"M16 {16 + row * 50} h400", 4)


def sun():
    """A motif, as large as the wall."""
    frame(0, 0, 400, 300)
    for i in range(12):
        with at(200, 150, turn=30 * i):
            path("#f9a03f", "M-16 -92 L0 -142 L16 -92 Z", flat=True)
    circle("#ffcf48", 200, 150, 84, flat=True)
    for x in (170, 230):
        circle("#5b3a2e", x, 134, 10, flat=True)
    circle("#f69254", 146, 164, 13, flat=True)
    circle("#f69254", 254, 164, 13, flat=True)
    line("#5b3a2e", "M168 166 Q200 206 232 166", 9)


def _spray(color, cap):
    rect("iron", 20, 10, 24, 14, r=5, edge=4)
    rect("white", 14, -6, 34, 18, r=7, edge=5)
    dot("ink", 18, 3, 4)
    path(cap, "M4 44 Q6 22 32 22 Q58 22 60 44 Z", edge=5)
    rect(color, 2, 42, 60, 104, r=10)


def spray_sun():
    _spray("honey", "orange")
    star("white", 32, 94, 20, flat=True, points=8, inner=0.6)
    shine("M12 58 V78", 6)


def spray_water():
    _spray("sky", "blue")
    path("blue", "M32 68 C42 84 48 92 48 100 C48 120 16 120 16 100 C16 92 22 84 32 68 Z", flat=True)
    shine("M12 58 V78", 6)


# --- for other rooms ---

def frog():
    ellipse("leaf", 24, 96, 30, 16)
    ellipse("leaf", 126, 96, 30, 16)
    blob("leaf", (75, 30), (126, 58), (118, 100), (75, 112), (32, 100), (24, 58))
    for x in (46, 104):
        circle("leaf", x, 28, 20)
        dot("white", x, 26, 12)
        dot("ink", x + 2, 26, 6)
    ellipse("butter", 75, 92, 30, 16, flat=True)
    line("ink", "M42 66 Q75 92 108 66", 6)
    for x in (38, 112):
        dot("pink", x, 64, 7)


def light_switch():
    rect("white", 0, 0, 58, 76, r=12, edge=5)


def switch_up():
    rect("butter", 0, 0, 26, 24, r=7, edge=4)


def switch_down():
    rect("stone", 0, 0, 26, 24, r=7, edge=4)


def _star_light(color):
    frame(-56, -140, 56, 56)  # the lit one takes the place of the other
    joint(0, -2)
    line("#8a7690", "M0 -140 V-36", 4)  # up to the ceiling
    rect("iron", -10, -40, 20, 12, r=4, edge=4)
    star(color, 0, 8, 40, inner=0.58)


def star_light():
    _star_light("stone")


def star_light_lit():
    _star_light("butter")
    shine("M-12 6 L-6 -6", 6)


def _hill(color, meadow, height):
    """Its foot is behind whatever stands in front."""
    path(color, f"M0 {height} C180 {height} 260 0 450 0 C640 0 720 {height} 900 {height} Z", flat=True)
    path(meadow, f"M300 {height} C380 {height * 0.5} 420 {height * 0.16} 470 {height * 0.1} C560 {height * 0.2} 590 {height * 0.7} 660 {height} Z", flat=True)


def hill_far():
    _hill("#bfe0d4", "#cbe7d9", 300)


def hill():
    _hill("#b3dbb6", "#c1e3bf", 230)


def hill_near():
    _hill("#a9d6a3", "#b7deac", 160)
