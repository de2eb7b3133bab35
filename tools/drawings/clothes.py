"""Clothes, drawn on top of the bodies in people.py and around the same joints, so that one size fits all. Each has a
torso, an arm that hangs and one that holds something, a leg that stands and one that sits; left ones are mirrored. What
lies about is put together from the same parts."""

from people import _limb
from words import *


# --- cuts ---

def _sleeve(color, wide=7, cuff=None):
    joint()
    _limb([("M0 1 C-3 25 -3 42 -1 56", wide)], color)
    if cuff:
        line(cuff, f"M{-13 - wide / 2} 60 H{11 + wide / 2}", 6)


def _sleeve_holding(color, wide=7, cuff=None):
    joint()
    _limb([("M0 1 C-2 20 -6 34 -10 42 C-18 46 -26 43 -34 38", wide)], color)
    if cuff:
        line(cuff, f"M-42 {45 + wide / 2} L-31 {24 - wide / 2}", 6)


def _short_sleeve(color):
    joint()
    _limb([("M0 1 C-1 8 -2 14 -2 20", 8)], color)


def _body(color, hem=20, wide=46, neck=-100):
    """From the shoulders to the hips."""
    path(color, f"M-20 -110 C-36 -107 -50 -101 -51 -82 C-50 -62 -41 -50 -40 -34 C-42 -18 {-wide} {hem - 20} {-wide} {hem} "
                f"C-20 {hem + 11} 20 {hem + 11} {wide} {hem} C{wide} {hem - 20} 42 -18 40 -34 C41 -50 50 -62 51 -82 "
                f"C50 -101 36 -107 20 -110 C12 {neck} -12 {neck} -20 -110 Z", edge=5)


def _hips(color):
    path(color, "M-41 -20 C-20 -13 20 -13 41 -20 C44 -6 45 8 44 19 C20 29 -20 29 -44 19 C-45 8 -44 -6 -41 -20 Z", edge=5)


def _trouser_leg(color, wide=9):
    joint()
    _limb([("M0 6 C1 40 0 66 0 82", wide)], color)


def _trouser_leg_sitting(color, wide=9):
    joint()
    _limb([("M0 6 C-5 14 -9 20 -10 27", 12 + wide), ("M-9 36 C-7 48 -8 54 -8 64", wide)], color)


def _spread(torso, arm=None, leg=None, size=0.62):
    """How it lies about."""
    with at(scale=size):
        for side in (-1, 1):
            if leg:
                with at(side * 21, -2, turn=-side * 5, flip=side > 0):
                    leg()
        torso()
        for side in (-1, 1):
            if arm:
                with at(side * 41, -86, turn=-side * 32, flip=side > 0):
                    arm()
    joint(0, -35 if arm or not leg else 25)


# --- a pullover with a star: white, as it can be dyed ---

def pullover():
    joint()
    _body("bare", 21)
    line("bare shade", "M-42 14 C-20 23 20 23 42 14", 5)


def pullover_trim():
    joint()
    line("#fff2d9", "M-46 -64 C-20 -56 20 -56 46 -64", 7)
    star("butter", 0, -26, 17, edge=4)
    line("#fff2d9", "M-18 -107 C-10 -97 10 -97 18 -107", 5)


def pullover_arm():
    _sleeve("bare", cuff="#dcc9bd")


def pullover_arm_holding():
    _sleeve_holding("bare", cuff="#dcc9bd")


def pullover_folded():
    _spread(pullover, pullover_arm)


def pullover_folded_trim():
    _spread(pullover_trim)


# --- jeans ---

def jeans():
    joint()
    _hips("blue")
    line("blue shade", "M-38 -8 C-20 -2 20 -2 38 -8 M0 -6 V10", 4)
    line("#fabb4c", "M-33 2 Q-22 8 -15 0 M33 2 Q22 8 15 0", 3)
    dot("honey", 0, -10, 4)


def jeans_leg():
    _trouser_leg("blue")
    line("sky", "M-16 84 H16", 7)


def jeans_leg_sitting():
    _trouser_leg_sitting("blue")
    line("sky", "M-24 66 H8", 7)


def jeans_folded():
    _spread(jeans, leg=jeans_leg)


# --- a raincoat ---

def _raincoat(hem, wide):
    joint()
    _body("butter", hem, wide)
    line("butter shade", f"M0 -96 V{hem + 3}", 4)
    for y in (-66, -34, -2):
        dot("red", 10, y, 5.5)
    for side in (-1, 1):
        line("butter shade", f"M{side * 20} {hem - 22} H{side * 37}", 5)
        path("butter", f"M0 -94 C{side * 8} -98 {side * 16} -103 {side * 21} -114 C{side * 34} -106 {side * 34} -92 {side * 26} -82 "
                       f"C{side * 16} -82 {side * 6} -86 0 -94 Z", edge=4)


def raincoat():
    _raincoat(44, 55)


def raincoat_sitting():
    _raincoat(24, 51)


def raincoat_arm():
    _sleeve("butter", 12, "#f2be5c")


def raincoat_arm_holding():
    _sleeve_holding("butter", 12, "#f2be5c")


def raincoat_folded():
    _spread(raincoat, raincoat_arm)


# --- what they wear at first ---

def shirt_daisy():
    joint()
    _body("leaf", 20)
    for x, y in ((-24, -62), (20, -44), (-16, -18), (26, -82), (4, -78), (20, -6)):
        dot("white", x, y, 7)
        dot("honey", x, y, 3)


def shirt_daisy_arm():
    _short_sleeve("leaf")


def shirt_daisy_folded():
    _spread(shirt_daisy, shirt_daisy_arm)


def shirt_stripes():
    joint()
    _body("white", 20)
    for y, wide in ((-72, 46), (-50, 40), (-28, 36), (-6, 39)):
        line("teal", f"M{-wide} {y} C-20 {y + 8} 20 {y + 8} {wide} {y}", 8)


def shirt_stripes_arm():
    _short_sleeve("teal")


def shirt_stripes_folded():
    _spread(shirt_stripes, shirt_stripes_arm)


def shorts():
    joint()
    _hips("orange")
    line("orange shade", "M-38 -8 C-20 -2 20 -2 38 -8 M0 -4 V12", 4)
    line("white", "M-7 -7 L-9 6 M7 -7 L9 6", 3)


def shorts_leg():
    _trouser_leg_short("orange")


def _trouser_leg_short(color):
    joint()
    _limb([("M0 6 C1 18 0 26 0 34", 13)], color)


def shorts_leg_sitting():
    joint()
    _limb([("M0 6 C-5 13 -8 18 -9 23", 22)], "orange")


def shorts_folded():
    _spread(shorts, leg=shorts_leg)


# --- the buttons to undress ---

def _button(color, clothes):
    frame(-52, -52, 52, 52)
    circle(color, 0, 0, 47)
    clothes()
    joint(0, 0)


def button_shirt():
    with_arms = lambda: _spread(shirt_stripes, shirt_stripes_arm, size=0.5)
    _button("sky", lambda: _middle(with_arms, 23))


def button_jacket():
    _button("mint", lambda: _middle(lambda: _spread(raincoat, raincoat_arm, size=0.44), 14))


def button_pants():
    _button("lilac", lambda: _middle(lambda: _spread(jeans, leg=jeans_leg, size=0.5), -16))


def _middle(drawing, y):
    with at(0, y):
        drawing()


# --- leggings ---

def leggings():
    joint()
    _hips("lilac")
    line("lilac shade", "M-38 -10 C-20 -4 20 -4 38 -10", 4)


def leggings_leg():
    _trouser_leg("lilac", 6)
    for y in (36, 60):
        dot("white", -4, y, 4)
        dot("white", 7, y + 12, 4)


def leggings_leg_sitting():
    _trouser_leg_sitting("lilac", 6)
    dot("white", -12, 52, 4)
    dot("white", -2, 62, 4)


def leggings_folded():
    _spread(leggings, leg=leggings_leg)


# --- for babies: a romper with a duck ---

def _baby_body(color):
    joint()
    path(color, "M-17 -63 C-29 -61 -38 -55 -39 -42 C-43 -24 -46 -8 -43 14 C-30 24 -16 25 -8 20 H8 C16 25 30 24 43 14 "
                "C46 -8 43 -24 39 -42 C38 -55 29 -61 17 -63 C8 -53 -8 -53 -17 -63 Z", edge=5)


def _baby_sleeve(color):
    joint()
    _limb([("M0 2 C-3 8 -4 12 -5 17", 7)], color, 20)


def _baby_folded(body, arm, leg=None):
    with at(scale=0.9):
        for side in (-1, 1):
            if leg:
                with at(side * 20, 2, flip=side > 0):
                    leg()
        body()
        for side in (-1, 1):
            with at(side * 32, -48, turn=-side * 38, flip=side > 0):
                arm()
    joint(0, -18)


def romper():
    _baby_body("mint")
    ellipse("butter", 2, -16, 15, 11, edge=4)
    circle("butter", -11, -30, 9, edge=4)
    line("orange", "M-21 -28 H-24", 6)
    dot("ink", -13, -32, 2.4)


def romper_arm():
    _baby_sleeve("mint")


def romper_leg():
    joint()
    _limb([("M0 4 C-2 10 -3 13 -3 18", 10)], "mint", 22)


def romper_leg_sitting():
    joint()
    _limb([("M0 4 C-6 8 -10 11 -14 13", 10)], "mint", 22)


def romper_folded():
    _baby_folded(romper, romper_arm, romper_leg)


def bodysuit():
    _baby_body("butter")
    for x, y in ((-22, -34), (4, -42), (24, -26), (-8, -20), (-28, -4), (12, -6), (32, 2)):
        heart("orange", x, y, 4.5, flat=True)
    for x in (-8, 0, 8):
        dot("white", x, 14, 2.6)


def bodysuit_arm():
    _baby_sleeve("butter")


def bodysuit_folded():
    _baby_folded(bodysuit, bodysuit_arm)


# --- shoes and gloves: around the middle of a right foot, and of a right hand ---

def boot():
    joint()
    path("red", "M-15 -36 C-6 -40 10 -40 19 -36 V10 C19 19 14 22 6 22 H-22 C-36 22 -38 -1 -24 -6 C-17 -8 -15 -12 -15 -18 Z", edge=5)
    line("#fff2d9", "M-14 -28 C-5 -31 9 -31 18 -28", 6)
    line("red shade", "M-30 14 H16", 5)
    shine("M-8 -16 V-10", 4)


def mitten():
    joint()
    path("teal", "M-14 -22 H14 C20 -8 24 4 19 14 C12 26 -12 26 -18 13 C-21 4 -18 -8 -14 -22 Z", edge=5)
    path("teal", "M12 -8 C22 -16 30 -6 26 2 C23 9 16 11 12 8", edge=4)
    rect("white", -18, -32, 36, 14, 6, edge=5)
    heart("white", -1, 4, 7, flat=True)


# --- dresses ---

def _dress(color, hem=62):
    joint()
    path(color, f"M-28 -108 L-17 -106 C-12 -88 12 -88 17 -106 L28 -108 C29 -92 34 -82 42 -76 C41 -60 36 -48 35 -36 C44 -10 58 20 64 {hem} "
                f"C40 {hem + 13} -40 {hem + 13} -64 {hem} C-58 20 -44 -10 -35 -36 C-36 -48 -41 -60 -42 -76 C-34 -82 -29 -92 -28 -108 Z", edge=5)


def summer_dress():
    _dress("orange")
    line("butter", "M-36 -38 C-18 -31 18 -31 36 -38", 9)
    for x, y in ((-34, 26), (0, 4), (34, 26), (-14, 46), (18, 50), (-2, -62)):
        for dx, dy in ((-5, 0), (5, 0), (0, -5), (0, 5)):
            dot("white", x + dx, y + dy, 4.5)
        dot("honey", x, y, 3.6)
    line("#fff2d9", "M-58 58 C-38 69 38 69 58 58", 5)


def summer_dress_folded():
    _spread(summer_dress)
    joint(0, -20)


def belly_dress():
    _dress("pink")
    for x, y in ((-40, 34), (0, 46), (40, 34), (-20, 54), (22, 20), (-22, 16), (24, 56), (-18, -66), (16, -70)):
        dot("white", x, y, 4.5)
    line("white", "M-29 -94 C-20 -76 20 -76 29 -94", 5)


def belly():
    joint()
    ellipse("pink", 0, -13, 45, 37, flat=True)
    for side in (-1, 1):
        line("ink", f"M{side * 35} -40 C{side * 47} -34 {side * 53} -18 {side * 50} -2", 5)
    line("#d98478", "M-46 2 C-38 32 38 32 46 2", 5)
    heart("white", 0, -12, 12, flat=True)
    shine("M-32 -22 Q-26 -34 -12 -38", 5)


def belly_dress_folded():
    _spread(belly_dress)
    joint(0, -20)


# --- on heads ---

def straw_hat():
    """Hangs by the middle of its brim."""
    path("butter", "M-58 4 C-60 -52 -34 -72 0 -72 C34 -72 60 -52 58 4 Z")
    path("red", "M-59 -20 C-30 -10 30 -10 59 -20 L60 4 C30 12 -30 12 -60 4 Z", edge=4)
    path("butter", "M-104 10 C-96 -6 -72 -8 -58 -4 C-24 8 24 8 58 -4 C72 -8 96 -6 104 10 C84 30 -84 30 -104 10 Z")
    line("butter shade", "M-86 12 C-50 22 50 22 86 12 M-40 -50 Q-24 -60 -8 -61", 4)
    for dx, dy in ((-8, 0), (8, 0), (0, -8), (0, 8)):
        dot("white", 42 + dx, -8 + dy, 6.5)
    dot("honey", 42, -8, 5.5)
    joint()


def wig():
    """Goes around the neck like all hair."""
    joint()
    path("red", "M-72 -44 C-82 -104 -48 -142 0 -142 C48 -142 82 -104 72 -44 C82 -12 82 18 72 38 C58 42 48 34 50 12 C56 -14 60 -46 57 -80 "
                "C36 -78 12 -88 0 -104 C-12 -88 -36 -78 -57 -80 C-60 -46 -56 -14 -50 12 C-48 34 -58 42 -72 38 C-82 18 -82 -12 -72 -44 Z")
    line("red shade", "M0 -138 V-108 M-30 -130 C-44 -120 -54 -106 -57 -92 M30 -130 C44 -120 54 -106 57 -92", 4)
    shine("M-50 -106 C-42 -118 -32 -126 -18 -130", 6)


def wig_buns():
    joint()
    for side in (-1, 1):
        with at(side * 76, -112, flip=side > 0):
            circle("red", 0, 0, 33)
            line("red shade", "M-12 4 C-12 -14 12 -14 11 2 C10 12 -2 12 -2 4", 5)
            path("butter", "M14 16 L30 6 L32 26 L18 22 L10 36 L0 22 Z", edge=4)


def glasses():
    joint()
    line("ink", "M-9 -3 Q0 -9 9 -3 M-48 -5 L-62 -10 M48 -5 L62 -10", 7)
    for side in (-1, 1):
        circle("#c8eaf566", side * 28, 0, 21, flat=True)
        line("ink", f"M{side * 28 - 20} 0 C{side * 28 - 20} -27 {side * 28 + 20} -27 {side * 28 + 20} 0 C{side * 28 + 20} 27 {side * 28 - 20} 27 {side * 28 - 20} 0", 11)
        line("teal", f"M{side * 28 - 20} 0 C{side * 28 - 20} -27 {side * 28 + 20} -27 {side * 28 + 20} 0 C{side * 28 + 20} 27 {side * 28 - 20} 27 {side * 28 - 20} 0", 5)
        line("white", f"M{side * 28 - 9} -6 Q{side * 28 - 6} -11 {side * 28} -12", 3)


def button_baby():
    def small():
        with at(0, 9, scale=0.68):
            romper_folded()
    _button("butter", small)


def cap():
    """Around the middle of its brim."""
    joint(60, 50)
    path("blue", "M6 50 C4 10 34 0 60 0 C90 0 114 14 112 50 Z")
    path("red", "M2 44 H114 Q150 46 150 58 Q120 62 4 58 Q-4 50 2 44 Z")
    circle("red", 60, 0, 8, edge=5)
    star("butter", 58, 26, 12, flat=True)
    shine("M20 34 Q22 20 34 12")
