"""The arcade: cabinets that want a coin, screens that want somebody on their seat, tables and balls."""

from indoors import post
from words import *


# --- for the wall ---

def post_arcade():
    post("lilac", "#e6dcf3", "#a48bcb")


def _neon(color, glow, *lines):
    """Tubes on a dark board."""
    rect("night", 0, 0, 240, 170, 24)
    for d in lines:
        line(glow, d, 22)
    for d in lines:
        line(color, d, 9)


def neon_stick():
    _neon("#ffd0dc", "#f2708c66", "M60 130 H180", "M120 126 V78", "M120 36 C148 36 148 78 120 78 C92 78 92 36 120 36")


def neon_star():
    _neon("#fff3a0", "#f2be5c66", "M120 26 L138 68 L184 72 L149 102 L160 146 L120 122 L80 146 L91 102 L56 72 L102 68 L120 26")


def neon_ball():
    _neon("#c8f0ff", "#5cb3d866", "M120 30 C182 30 182 140 120 140 C58 140 58 30 120 30", "M74 62 Q120 90 166 62 M74 108 Q120 80 166 108")


def hanging_lamp():
    line("ink", "M70 0 V64", 6)
    path("lilac", "M4 124 Q10 60 70 60 Q130 60 136 124 Z")
    ellipse("butter", 70, 124, 34, 10, edge=4)
    shine("M28 106 Q34 82 54 76", 6)


# --- coins ---

def coin_box():
    """There is always another coin in its dish."""
    foot()
    rect("honey", 14, 50, 132, 190, 16)
    rect("butter", 34, 78, 92, 92, 14, edge=5)
    circle("honey", 80, 124, 32, edge=5)
    star("white", 80, 124, 17, flat=True)
    rect("iron", 34, 196, 92, 20, 8, edge=4)
    for x, y in ((44, 30), (70, 22), (98, 24), (118, 32), (58, 40), (86, 38)):
        ellipse("honey", x, y, 18, 9, edge=4)
    rect("white", 0, 42, 160, 28, 14)


# --- moles ---

def _meadow(top, bottom, holes):
    """The ground before a row of holes: it hides what is in them."""
    path("leaf", f"M30 {top} H370 V{bottom} H30 Z", flat=True)
    line("#86bb5e", f"M32 {bottom - 30} H368", 5)
    for x in holes:
        path("#7a5540", f"M{x - 52} {top} H{x + 52} Q{x + 46} {top + 17} {x} {top + 18} Q{x - 46} {top + 17} {x - 52} {top} Z", flat=True)
        line("#a5764f", f"M{x - 52} {top} Q{x - 46} {top + 17} {x} {top + 18} Q{x + 46} {top + 17} {x + 52} {top}", 7)
    for x in range(44, 370, 46):
        line("#70aa5a", f"M{x} {top + 62} l-5 -13 M{x} {top + 62} l6 -12", 4)


def mole_cabinet():
    """Its holes are at 84, 200, 316 and at 142, 258. Two strips of meadow hide the moles in them."""
    foot()
    rect("iron", 24, 636, 60, 20, 6)
    rect("iron", 316, 636, 60, 20, 6)
    rect("pine", 0, 0, 400, 644, 30)
    rect("honey", 20, 16, 360, 130, 22, edge=5)
    rect("#cfeaf5", 26, 164, 348, 344, 14)
    for x, y, r in ((80, 206, 20), (104, 198, 26), (130, 208, 18), (272, 226, 18), (296, 216, 24), (320, 226, 18)):
        circle("white", x, y, r, flat=True)
    path("#b4d98c", "M30 280 Q110 236 200 268 Q300 238 370 276 V320 H30 Z", flat=True)
    for x in (84, 200, 316):
        ellipse("#5e4030", x, 306, 52, 14, flat=True)
    rect("pine", 130, 526, 140, 108, 20, edge=5)
    shine("M12 180 V430", 7)


def mole_front_back():
    """Hides the moles behind."""
    frame(30, 306, 370, 416)
    _meadow(306, 416, (84, 200, 316))
    for x in (142, 258):
        ellipse("#5e4030", x, 408, 52, 10, flat=True)


def mole_front():
    frame(30, 406, 370, 514)
    _meadow(406, 514, (142, 258))


def mole():
    foot()
    path("brown", "M0 96 V46 Q0 0 42 0 Q84 0 84 46 V96 Z")
    ellipse("cream", 42, 78, 24, 22, flat=True)
    for x in (8, 76):
        ellipse("pink", x, 66, 11, 8, edge=4)
    dot("ink", 28, 30, 5)
    dot("ink", 56, 30, 5)
    ellipse("pink", 42, 43, 11, 8, edge=4)
    smile(42, 55, 18, 4)
    shine("M14 36 Q16 18 28 11", 5)


def _screen(width, height, color):
    rect(color, 0, 0, width, height, 12, edge=5)


def mole_screen():
    _screen(320, 96, "#4a4a66")


def mole_screen_lit():
    _screen(320, 96, "#2f5d50")
    for x in range(20, 320, 40):
        dot("#8ff0b0", x, 10, 3)
        dot("#8ff0b0", x, 86, 3)


# --- the claw: its glass is 360 wide and 308 high, its foot stands 230 below ---

def claw_back():
    foot()
    rect("iron", 28, 680, 70, 20, 6)
    rect("iron", 322, 680, 70, 20, 6)
    rect("#5b6fa8", 10, 120, 400, 360, 10)
    wash(30, 150, 390, 460, "#7f9bd6", "#b9d0f2")
    for x, y, r in ((80, 210, 9), (150, 180, 6), (250, 230, 8), (330, 190, 10), (200, 280, 6), (110, 320, 7), (300, 320, 7)):
        star("#ffffff99", x, y, r, flat=True)
    rect("#4d6099", 30, 150, 360, 16, 0, flat=True)


def claw_front():
    """Its front, with a window and room for a face above."""
    foot()
    path("pink", "M0 30 Q0 0 30 0 H390 Q420 0 420 30 V690 H0 Z M30 150 V458 H390 V150 Z")
    rect("lilac", 22, 18, 376, 114, 26, edge=5)
    for i in range(9):
        circle("butter" if i % 2 else "white", 50 + 40 * i, 34, 8, edge=3)
    rect("white", 20, 452, 380, 20, 8, edge=5)
    rect("lilac", 22, 490, 110, 176, 16, edge=5)
    path("#4a3f5c", "M36 560 Q36 506 77 506 Q118 506 118 560 V654 H36 Z", flat=True)
    rect("lilac", 150, 490, 248, 176, 16, edge=5)
    line("#ffffff80", "M60 420 L150 190 M92 430 L170 232", 9)


def claw_rope():
    joint(0, 0)
    rect("iron", -7, -216, 14, 220, 3, edge=4)


def claw():
    """Hangs by its top."""
    joint(0, 0)
    for side in (-1, 1):
        bar("stone", f"M{side * 12} 14 Q{side * 46} 26 {side * 34} 62 L{side * 14} 74", 9)
    rect("iron", -26, -10, 52, 30, 10)
    dot("red", 0, 5, 6)


def claw_lever():
    joint(0, 0)
    bar("iron", "M0 0 V-46", 10)
    circle("red", 0, -60, 21)
    shine("M-9 -66 Q-6 -74 2 -75", 5)


def claw_stick():
    ellipse("iron", 46, 20, 46, 20, edge=5)


def claw_button():
    circle("white", 42, 42, 42)
    circle("leaf", 42, 42, 30, edge=5)
    path("white", "M42 62 L26 42 H36 V24 H48 V42 H58 Z", flat=True)


def _face(color, mouth, eye=None):
    circle(color, 46, 46, 44, edge=5)
    if eye:
        eye()
    else:
        eyes(46, 38, 32, 6)
    line("ink", mouth, 5)


def claw_face():
    def sleeps():
        line("ink", "M22 40 Q30 46 38 40 M54 40 Q62 46 70 40", 5)
    _face("#d8cfe6", "M36 62 H56", sleeps)


def claw_happy():
    _face("butter", "M24 54 Q46 84 68 54 Q46 62 24 54")


def claw_sad():
    _face("sky", "M28 68 Q46 50 64 68")


def claw_coin_none():
    circle("#8f80a8", 30, 30, 28, edge=4)


def claw_coin():
    circle("honey", 30, 30, 28, edge=4)
    star("white", 30, 30, 15, flat=True)


def _lights(first):
    frame(0, 0, 376, 24)
    for i in range(9):
        circle("#fff7a0" if (i + first) % 2 else "#ff9fb0", 28 + 40 * i, 12, 11, edge=3)


def win_lights_1():
    _lights(0)


def win_lights_2():
    _lights(1)


# --- soft toys ---

def plush_duck():
    path("butter", "M8 62 Q4 40 26 42 Q36 48 44 44 Q26 22 44 8 Q66 -4 80 14 Q88 30 76 44 Q96 56 88 74 Q80 92 46 92 Q12 92 8 62 Z")
    path("orange", "M80 20 Q100 20 100 28 Q96 36 80 34 Z", edge=4)
    dot("ink", 66, 20, 5)
    path("honey", "M30 60 Q50 50 62 62 Q54 78 38 74 Q30 70 30 60 Z", edge=4)
    line("honey shade", "M20 84 l6 -6 M74 84 l-6 -6", 3)


def plush_bear():
    for x in (18, 74):
        circle("oak", x, 16, 15)
        dot("pink", x, 17, 7)
    ellipse("oak", 46, 74, 34, 26)
    for x in (12, 80):
        ellipse("oak", x, 68, 12, 15)
    circle("oak", 46, 34, 34)
    ellipse("cream", 46, 45, 15, 11, flat=True)
    eyes(46, 30, 28, 5)
    ellipse("ink", 46, 41, 6, 4, flat=True)
    ellipse("cream", 46, 78, 17, 14, flat=True)


def plush_octopus():
    for x in (12, 34, 58, 80):
        bar("lilac", f"M46 56 Q{x} 60 {x} 88", 15)
    path("lilac", "M4 48 Q4 2 46 2 Q88 2 88 48 Q88 70 46 70 Q4 70 4 48 Z")
    eyes(46, 40, 34, 6)
    smile(46, 50, 18)
    for x in (22, 70):
        dot("pink", x, 52, 6)
    shine("M18 32 Q22 16 38 12", 6)


def plush_star():
    star("pink", 50, 50, 52, inner=0.62)
    eyes(50, 48, 26, 5)
    smile(50, 56, 16)
    shine("M32 40 L44 24", 5)
