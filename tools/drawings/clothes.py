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


# --- a pullover with a star ---

def pullover():
    joint()
    _body("red", 21)
    line("#fff2d9", "M-46 -64 C-20 -56 20 -56 46 -64", 7)
    star("butter", 0, -26, 17, edge=4)
    line("red shade", "M-42 14 C-20 23 20 23 42 14", 5)
    line("#fff2d9", "M-18 -107 C-10 -97 10 -97 18 -107", 5)


def pullover_arm():
    _sleeve("red", cuff="#fff2d9")


def pullover_arm_holding():
    _sleeve_holding("red", cuff="#fff2d9")


def pullover_folded():
    _spread(pullover, pullover_arm)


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
