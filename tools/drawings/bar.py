"""The menu bar and what it opens: people, ways and weather on round buttons, and the strip of people."""

from menu import _round
from words import *


def _button(color):
    """What follows within "with" is drawn large on it."""
    _round(color)
    return at(-15, -13, scale=1.25)


def _head(skin="skin"):
    circle(skin, 59, 64, 26, edge=4)


def _face():
    eyes(59, 64, apart=22, r=4)
    smile(59, 72, width=14, thick=3.5)


def unfold():
    """Unfolds all others."""
    _round("red")
    for x in (37, 59, 81):
        for y in (37, 59, 81):
            dot("white", x, y, 7.5)


# --- people ---

def man():
    with _button("blue"):
        _head()
        path("brown", "M33 62 C28 28 90 28 85 62 C80 52 74 48 59 48 C44 48 38 52 33 62 Z", edge=4)
        _face()
        path("brown", "M46 74 C52 67 66 67 72 74 C66 77 52 77 46 74 Z", edge=0)


def woman():
    with _button("pink"):
        path("oak", "M30 90 C20 22 98 22 88 90 C82 98 36 98 30 90 Z", edge=4)
        _head()
        path("oak", "M33 64 C30 30 88 30 85 64 C80 50 62 44 56 46 C48 50 38 52 33 64 Z", edge=4)
        _face()


def teen_boy():
    with _button("teal"):
        _head()
        path("ink", "M33 58 C36 40 40 30 46 34 C50 24 56 26 60 32 C66 22 74 28 74 34 C82 32 84 44 85 58 C74 48 44 48 33 58 Z", edge=3)
        _face()


def teen_girl():
    with _button("lilac"):
        circle("honey", 30, 46, 12, edge=4)
        circle("honey", 88, 46, 12, edge=4)
        _head()
        path("honey", "M33 62 C30 30 88 30 85 62 C78 48 66 46 59 46 C52 46 40 48 33 62 Z", edge=4)
        _face()


def boy():
    with _button("leaf"):
        _head()
        path("red", "M34 54 C34 28 84 28 84 54 Z", edge=4)
        path("red shade", "M58 54 C70 46 96 48 98 57 C84 60 70 58 58 54 Z", edge=4)
        _face()


def girl():
    with _button("honey"):
        path("brown", "M24 84 C14 70 22 56 34 60 Z", edge=4)
        path("brown", "M94 84 C104 70 96 56 84 60 Z", edge=4)
        _head()
        path("brown", "M33 62 C30 30 88 30 85 62 C78 48 66 46 59 46 C52 46 40 48 33 62 Z", edge=4)
        circle("red", 33, 60, 5, edge=3)
        circle("red", 85, 60, 5, edge=3)
        _face()


def baby():
    with _button("butter"):
        _head()
        line("brown", "M59 40 C52 28 66 24 66 33", 5)
        _face()
        circle("sky", 59, 77, 7, edge=3)


def favourites():
    with _button("night"):
        star("butter", 59, 60, 34, edge=5)


# --- ways ---

def street():
    with _button("sky"):
        path("leaf", "M24 92 C40 76 78 76 94 92 C84 100 34 100 24 92 Z", edge=4)
        rect("wood", 55, 60, 8, 26, r=3, edge=4)
        blob("pine", (38, 58), (42, 38), (59, 28), (76, 38), (80, 58), (59, 68), edge=5)
        rect("honey", 72, 62, 24, 16, r=5, edge=4)
        line("white", "M78 70 H90 M86 66 L90 70 L86 74", 3)


def gift():
    with _button("pine"):
        rect("butter", 34, 52, 50, 36, r=6, edge=5)
        rect("butter", 30, 44, 58, 14, r=5, edge=5)
        rect("red", 54, 44, 10, 44, r=0, flat=True)
        for x in (50, 68):
            ellipse("red", x, 36, 9, 8, edge=4)


def phone():
    with _button("lilac"):
        _telephone()


def phone_news():
    with _button("lilac"):
        _telephone()
    circle("red", 92, 26, 16, edge=5)


def _telephone():
    rect("iron", 40, 26, 38, 66, r=9, edge=5)
    rect("sky", 46, 34, 26, 42, r=4, edge=0)
    dot("white", 59, 84, 4)


# --- day, night and weather ---

def _sun(x, y, r):
    star("honey", x, y, r * 1.6, edge=4, points=10, inner=0.72)
    circle("butter", x, y, r, edge=4)


def _cloud(y=0):
    blob("white", (34, 70 + y), (36, 54 + y), (52, 46 + y), (70, 44 + y), (84, 56 + y), (86, 70 + y), (60, 74 + y), edge=5)


def light():
    with _button("sky"):
        _sun(59, 59, 22)


def dark():
    with _button("night"):
        path("butter", "M70 28 C40 26 26 58 44 80 C58 96 84 90 90 70 C70 78 52 56 70 28 Z", edge=5)
        dot("white", 82, 40, 3.5)
        dot("white", 92, 54, 2.5)


def sunny():
    with _button("blue"):
        _sun(50, 50, 17)
        _cloud(14)


def rain():
    with _button("iron"):
        _cloud(-8)
        for x, y in ((44, 78), (59, 84), (74, 78)):
            line("sky", f"M{x} {y} L{x - 4} {y + 12}", 6)


def snow():
    with _button("sky"):
        _cloud(-8)
        for x, y in ((43, 80), (59, 90), (75, 80)):
            dot("white", x, y, 6)


# --- the strip of people ---


def star_on():
    star("honey", 40, 40, 38, edge=5)


def star_off():
    star("white", 40, 40, 38, edge=5)


# --- beginning anew, and what is for grown-ups ---

def reset():
    circle("white", 90, 90, 86)


def reset_ring():
    frame(0, 0, 180, 180)
    line("red", "M90 18 C130 18 162 50 162 90 C162 130 130 162 90 162 C50 162 18 130 18 90 C18 50 50 18 90 18", 18)


def reset_arrow():
    frame(0, 0, 120, 120)
    with at(120, 0, flip=True):
        bar("teal", "M88 34 C70 14 34 20 24 48 C14 80 44 106 74 96 C86 92 94 82 97 72", 13)
        path("teal", "M74 46 L104 50 L100 18 Z", edge=5)


def grown_ups():
    with _button("white"):
        rect("blue", 40, 56, 38, 32, r=8, edge=5)
        bar("iron", "M48 54 V44 C48 30 70 30 70 44 V54", 6, edge=4)
        dot("white", 59, 70, 5)


def present():
    rect("red", 10, 50, 110, 80, r=10)
    rect("red", 0, 34, 130, 30, r=9)
    rect("butter", 56, 34, 18, 96, r=0, edge=4, flat=True)
    for x, turn in ((45, 25), (85, -25)):
        with at(x, 18, turn=turn):
            ellipse("butter", 0, 0, 22, 14)
