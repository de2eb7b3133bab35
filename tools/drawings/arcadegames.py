"""Three games that fill a room: fruits to slice, a flight over the town, a tree to climb. And the cabinets that lead there."""

import random

import arcade
from words import *


# --- cabinets: 2.2 units wide and as high as a door ---

def _cabinet(color, sign):
    foot()
    rect(color, 0, 0, 220, 350, 20)
    rect(sign, 14, 14, 192, 64, 14, edge=5)
    rect("ink", 26, 92, 168, 132, 14, flat=True)
    rect("night", 34, 100, 152, 116, 10, flat=True)
    path("stone", "M4 236 H216 L232 282 H-12 Z")
    line("ink", "M52 262 V240", 8)
    circle("red", 52, 236, 13, edge=4)
    for x, paint in ((122, "butter"), (154, "leaf"), (186, "blue")):
        ellipse(paint, x, 258, 13, 9, edge=4)
    rect(f"{color} shade", 30, 296, 160, 38, 8, flat=True)
    rect("honey", 96, 302, 28, 26, 5, edge=4)


def screen_light():
    """On the screen of a cabinet, at night too."""
    rect("#fffdf822", -76, -58, 152, 116, 10, flat=True)
    path("#fffdf844", "M-76 -58 H-20 L-76 20 Z", flat=True)


def _melon_slice(x, y, size=1, turn=0):
    with at(x, y, turn=turn, scale=size):
        path("pine", "M-44 -12 C-44 46 44 46 44 -12 Z", edge=5)
        path("red", "M-34 -12 C-32 30 32 30 34 -12 Z", flat=True)
        for px, py in ((-14, 0), (2, 10), (16, -2)):
            ellipse("ink", px, py, 3, 5, flat=True)


def fruit_cabinet():
    _cabinet("leaf", "butter")
    for x, paint in ((48, "red"), (82, "orange"), (172, "lilac")):
        circle(paint, x, 46, 15, edge=4)
    _melon_slice(126, 46, 0.55)
    _melon_slice(110, 160, 1.1, -12)
    line("#fffdf8dd", "M48 206 L176 112", 7)
    circle("orange", 68, 130, 17, edge=4)


def flight_cabinet():
    _cabinet("blue", "sky")
    for x, y in ((52, 52), (168, 44)):
        circle("white", x, y, 14, flat=True)
        circle("white", x + 16, y + 4, 11, flat=True)
    with at(110, 44, scale=0.42):
        _kite()
    rect("sky", 34, 100, 152, 116, 10, flat=True)
    for x, h, paint in ((44, 40, "red"), (84, 62, "honey"), (134, 34, "leaf")):
        rect(paint, x, 216 - h, 34, h, 3, flat=True)
    with at(108, 136, turn=-10, scale=0.6):
        _kite()


def tree_cabinet():
    _cabinet("orange", "mint")
    for x in (46, 110, 174):
        circle("leaf", x, 46, 17, edge=4)
    rect("mint", 34, 100, 152, 116, 10, flat=True)
    rect("oak", 88, 100, 44, 116, 0, flat=True)
    for x, y in ((130, 190), (54, 156), (130, 126)):
        rect("leaf", x, y, 36, 10, 5, flat=True)
    with at(72, 130, scale=0.34):
        _climber(0)


def neon_melon():
    """For the wall of the arcade, like its other signs."""
    arcade._neon("#d8ffc8", "#9acb7066", "M46 60 C50 150 190 150 194 60 Z", "M100 84 V94 M140 84 V94 M120 106 V116")


# --- fruits to slice ---

def market():
    """Behind them: a painted wall below an awning. Fruits of any colour stand out from it, and so does the blade."""
    whole_room()
    dice = random.Random(5)
    for i in range(23):
        x = -340 + 120 * i
        rect(("#86bed6", "#7db5cf", "#8fc5da")[i % 3], x, 0, 121, 1000, 0, flat=True)
        for _ in range(3):
            y = dice.randint(120, 800)
            line("#71a9c4", f"M{x + 30} {y} q10 40 -2 90 M{x + 78} {y + 50} q-8 40 4 80", 5)
    rect("#e3c49d", -340, 880, 2680, 130, 0, flat=True)
    rect("#efd6b4", -340, 880, 2680, 26, 0, flat=True)
    for i in range(15):
        path(("red", "cream")[i % 2], f"M{-345 + 180 * i} -20 h180 v120 q-90 62 -180 0 Z", edge=5)
    for x, paint in ((60, "red"), (1640, "orange")):
        for row, count in ((0, 5), (1, 4)):
            for i in range(count):
                circle(paint, x + 38 + 56 * i + 28 * row, 848 - 44 * row, 38, edge=5)
        rect("wood", x, 850, 300, 140, 10)
        line("wood shade", f"M{x + 10} 896 h280 M{x + 10} 942 h280", 6)


def _round(color, r, stalk=True):
    circle(color, 0, 0, r)
    if stalk:
        line("oak", f"M0 {-r + 4} Q2 {-r - 10} 10 {-r - 14}", 7)
    shine(f"M{-r * 0.6} {-r * 0.1} Q{-r * 0.55} {-r * 0.5} {-r * 0.2} {-r * 0.62}")


def _half(color, flesh, r, seeds="ink"):
    """Cut through, with the face to the right."""
    path(color, f"M{r * 0.2} {-r} C{-r * 1.1} {-r} {-r * 1.1} {r} {r * 0.2} {r} Z")
    ellipse(flesh, r * 0.2, 0, r * 0.34, r * 0.94, edge=5)
    for y in (-0.36, 0, 0.36):
        ellipse(seeds, r * 0.2, y * r, 3.5, 6, flat=True)


def melon():
    ellipse("pine", 0, 0, 84, 72)
    line("#478457", "M-58 -46 Q-40 0 -58 46 M-20 -68 Q-6 0 -20 68 M22 -68 Q34 0 22 68 M60 -44 Q66 0 60 44", 9)
    shine("M-60 -14 Q-56 -36 -40 -48")


def melon_half():
    _half("pine", "red", 74)


def orange():
    _round("orange", 58, False)
    ellipse("leaf", 12, -58, 19, 8, edge=4)


def orange_half():
    _half("orange", "butter", 58, "orange")


def kiwi():
    ellipse("oak", 0, 0, 56, 46)
    line("oak shade", "M-20 14 l6 4 M4 20 l7 2 M18 -10 l6 4 M-8 -20 l7 2", 4)
    shine("M-38 -8 Q-34 -24 -20 -30")


def kiwi_half():
    _half("oak", "leaf", 48)


def plum():
    _round("lilac shade", 50)
    line("lilac", "M2 -46 Q20 0 4 46", 6)


def plum_half():
    _half("lilac shade", "pink", 50, "brown")


def bomb():
    circle("iron", 0, 10, 58)
    rect("iron", -17, -62, 34, 24, 6)
    bar("wood", "M0 -62 Q4 -88 26 -90", 9, edge=4)
    eyes(0, 6, 34, 7)
    line("ink", "M-16 34 Q0 22 16 34", 5)
    line("ink", "M-28 -14 L-10 -6 M28 -14 L10 -6", 5)



def _splat(color):
    blob(color, (0, -64), (30, -40), (62, -36), (50, 0), (58, 38), (22, 42), (-8, 64), (-30, 38), (-62, 28), (-48, -6), (-54, -42), (-22, -40), flat=True)
    for x, y, r in ((74, 10, 9), (-72, -10, 8), (26, 66, 8), (30, -66, 7)):
        dot(color, x, y, r)


def red_splat():
    _splat("#ec6a57cc")


def orange_splat():
    _splat("#f69254cc")


def green_splat():
    _splat("#b5d97ecc")


def lilac_splat():
    _splat("#cab3e2cc")


# --- a flight over the town ---

def _kite():
    """Somebody below a kite, who looks to the right."""
    path("red", "M-70 -6 L0 -62 L96 -12 L0 6 Z")
    path("butter", "M0 -62 L96 -12 L0 6 Z", edge=4)
    line("ink", "M-20 -2 L0 36 M40 -2 L16 34", 4)
    bar("blue", "M-52 48 L6 40", 24, edge=5)
    bar("skin", "M-52 48 L-74 52", 12, edge=4)
    circle("skin", 32, 32, 24, edge=5)
    path("brown", "M10 34 C4 0 46 -4 54 20 C40 14 26 22 22 34 Z", edge=4)
    rect("sky", 34, 24, 24, 13, 6, edge=4)
    smile(42, 44, 12, 3)


def kite_flyer():
    _kite()


def _town(seed):
    """A stretch of 9 units: both sides go on in the next one."""
    foot()
    frame(-3, 0, 903, 1000)
    wash(-3, 0, 903, 1000, "#a7dcf0", "#d6f0f3", "#fdf3d9")
    dice = random.Random(seed)
    for _ in range(3):
        x, y = dice.randint(120, 700), dice.randint(80, 420)
        for dx, dy, r in ((0, 8, 34), (38, 0, 44), (78, 10, 32)):
            circle("#f4fbfc", x + dx, y + dy, r, flat=True)
    path("#b9dcb0", "M-3 750 C170 750 270 680 450 680 S730 750 903 750 V1000 H-3 Z", flat=True)
    for i in range(7):
        x, height = 14 + 128 * i, dice.randint(70, 170)
        wall, roof = (("#f3d6b4", "#e2a08c"), ("#eccfc4", "#a9c3d6"), ("#f6e6bd", "#c9a0a8"))[dice.randint(0, 2)]
        rect(wall, x, 900 - height, 98, height, 0, flat=True)
        path(roof, f"M{x - 10} {900 - height} L{x + 49} {846 - height} L{x + 108} {900 - height} Z", flat=True)
        for row in range(height // 54):
            for column in (16, 58):
                rect("#fff6da", x + column, 912 - height + 54 * row, 24, 28, 3, flat=True)
    rect("#9ccb86", -3, 896, 906, 104, 0, flat=True)
    rect("#b9b2b6", -3, 930, 906, 50, 0, flat=True)
    for i in range(8):
        rect("#f3ecdf", 26 + 112.5 * i, 951, 60, 7, 3, flat=True)


def town_low():
    _town(2)


def town_river():
    _town(7)


def town_park():
    _town(11)


def tower():
    """Stands in the way."""
    foot()
    rect("stone", 0, 70, 120, 380, 6)
    path("red", "M-16 76 L60 -24 L136 76 Z")
    circle("butter", 60, 130, 26, edge=5)
    line("ink", "M60 130 V114 M60 130 H72", 5)
    for y in (190, 270, 350):
        rect("sky", 42, y, 36, 44, 18, edge=5)


def chimney():
    foot()
    rect("red", 0, 0, 76, 290, 6)
    line("red shade", "M6 60 H70 M6 116 H70 M6 172 H70 M6 228 H70", 6)
    rect("stone", -10, -14, 96, 30, 8)


def storm():
    for x, y, r in ((0, 0, 46), (54, -22, 56), (110, 2, 46)):
        circle("iron", x, y, r)
    rect("iron", -34, 0, 180, 44, 22)
    for x, y, r in ((0, 0, 40), (54, -22, 50), (110, 2, 40)):
        circle("iron", x, y, r, flat=True)
    eyes(54, 4, 40, 7)
    line("ink", "M40 28 Q54 18 68 28", 5)
    path("butter", "M40 52 H76 L62 78 H82 L40 122 L50 86 H30 Z", edge=5)


def balloon():
    path("lilac", "M0 0 C0 -80 120 -80 120 0 C120 48 84 72 78 92 H42 C36 72 0 48 0 0 Z")
    path("butter", "M42 -58 C30 -20 34 60 50 92 H70 C86 60 90 -20 78 -58 Z", flat=True)
    line("ink", "M44 94 V116 M76 94 V116", 4)
    rect("oak", 38, 114, 44, 32, 6, edge=5)


def goose():
    path("white", "M-60 8 C-40 -14 10 -18 34 0 C52 -4 60 -20 72 -20 C86 -20 88 -4 78 2 C60 26 -20 40 -60 8 Z")
    path("white", "M-20 -4 C-30 -40 -4 -64 14 -60 C16 -36 14 -14 8 0 Z", edge=5)
    path("orange", "M82 -14 L104 -6 L82 0 Z", edge=4)
    dot("ink", 74, -10, 4)


def board():
    """Where scores are."""
    rect("wood", 0, 0, 620, 420, 44)
    rect("cream", 24, 24, 572, 372, 32, edge=5)
    star("butter", 310, 40, 40)


# --- a tree to climb ---

def woods():
    whole_room()
    wash(-340, 0, 2340, 1000, "#bfe6ea", "#e3f3d8", "#f7f3d2")
    for x, y, r in ((-300, 900, 230), (2300, 900, 230), (-60, 800, 260), (360, 900, 230), (1640, 880, 250), (2060, 800, 250), (820, 960, 240), (1240, 950, 240)):
        circle("#cfe7bd", x, y, r, flat=True)
    for x, y in ((240, 160), (1560, 250), (1000, 90)):
        for dx, dy, r in ((0, 8, 38), (44, 0, 50), (92, 10, 38)):
            circle("#f4fbf4", x + dx, y + dy, r, flat=True)


def _bark(inside):
    """A piece of the trunk, 3.6 units high: it goes on above and below."""
    frame(-160, -180, 160, 180)
    rect("oak", -150, -230, 300, 460, 0, flat=True)
    rect("oak shade", 104, -230, 46, 460, 0, flat=True)
    line("ink", "M-150 -210 V210 M150 -210 V210", 8)
    line("oak shade", "M-110 -150 Q-98 -80 -112 -10 M-104 60 Q-92 110 -106 160 M78 -160 Q68 -110 80 -50 M84 50 Q72 110 84 170", 8)
    if inside:
        circle("brown shade", 0, 0, 66)
        circle("ink", 0, 0, 52, flat=True)
        inside()


def _owl():
    ellipse("wood", 0, 14, 36, 42, edge=5)
    for x in (-15, 15):
        circle("white", x, 0, 14, edge=4)
        dot("ink", x, 0, 5)
    path("honey", "M-6 12 H6 L0 24 Z", edge=3)


def _window():
    circle("butter", 0, 0, 48, flat=True)
    line("brown", "M0 -50 V50 M-50 0 H50", 8)
    heart("red", 24, 26, 10, edge=3)


def _mouse():
    for x in (-22, 22):
        circle("stone", x, -12, 15, edge=4)
    ellipse("stone", 0, 14, 30, 26, edge=5)
    eyes(0, 8, 22, 4)
    dot("pink shade", 0, 20, 5)


def bark():
    _bark(None)


def bark_owl():
    _bark(_owl)


def bark_window():
    _bark(_window)


def bark_mouse():
    _bark(_mouse)


def ledge():
    """It grows to the right."""
    rect("leaf", 0, 0, 230, 44, 20)
    line("leaf shade", "M24 30 H200", 6)
    joint(0, 22)
    for x in (34, 118, 188):
        line("leaf", f"M{x} 6 q-4 -14 -12 -18 M{x} 6 q6 -12 12 -16", 5)


def cracked_ledge():
    rect("wood", 0, 0, 230, 44, 20)
    joint(0, 22)
    line("ink", "M70 2 L82 18 L70 30 L78 42 M150 2 L140 16 L154 28 L146 42", 5)


def stump():
    """Nothing to stand on."""
    rect("brown", 0, 4, 46, 36, 12)
    path("brown", "M40 8 L66 14 L48 20 L70 30 L40 38 Z", edge=5)
    joint(0, 22)


def pine():
    """A piece of what stands beside, 2.4 units high."""
    frame(-170, -120, 170, 120)
    rect("#b99a76", -24, -140, 48, 280, 0, flat=True)
    for y, w in ((-170, 150), (-90, 150), (-10, 165), (70, 150), (150, 150)):  # those at the ends go on in the next piece
        path("#9dc98f", f"M{-w} {y + 46} Q0 {y - 66} {w} {y + 46} Q{w * 0.5} {y + 66} 0 {y + 40} Q{-w * 0.5} {y + 66} {-w} {y + 46} Z", flat=True)
        line("#86b87b", f"M{-w * 0.6} {y + 34} Q0 {y - 34} {w * 0.6} {y + 34}", 6)


def _climber(lift):
    """Looks to the trunk, which is on the left."""
    for x, y in ((-14, 0), (16, 0)):
        bar("blue", f"M{x} {64 - lift} L{x - lift * 0.5} {96 + y - lift * 0.6}", 20, edge=5)
        bar("red", f"M{x - lift * 0.5 - 10} {104 - lift * 0.6} h10", 13, edge=4)
    rect("honey", -32, 4, 64, 66, 22)
    bar("skin", f"M22 20 Q44 {20 - lift} 40 {0 - lift * 1.6}", 14, edge=5)
    bar("skin", f"M-22 22 Q-50 {14 - lift} -56 {-8 - lift}", 14, edge=5)
    circle("skin", 0, -36, 42)
    path("brown", "M-40 -48 C-40 -96 44 -96 42 -40 C30 -60 -10 -66 -40 -48 Z", edge=5)
    eyes(-12, -30, 26, 5)
    smile(-12, -16, 16, 4)


def climber():
    frame(-80, -90, 70, 124)
    _climber(0)


def climber_jumps():
    frame(-80, -90, 70, 124)
    _climber(16)


def shade():
    """Over everything, when a game is over."""
    frame(0, 0, 100, 100)
    rect("#3e3f6b66", 0, 0, 100, 100, 0, flat=True)
