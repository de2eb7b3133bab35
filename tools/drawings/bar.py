"""The menu bar and what it opens: people, ways and weather on round buttons, and the strip of people."""

from contextlib import contextmanager

import hair
import people
from menu import _round
from words import *


def _button(color):
    """What follows within "with" is drawn large on it."""
    _round(color)
    return at(-15, -13, scale=1.25)


def _tile(color):
    """For what is no person. What follows within "with" is drawn on it."""
    rect(color + " shade", 3, 14, 112, 112, r=32)
    rect(color, 3, 3, 112, 112, r=32)
    return at(-9, -11, scale=1.15)


def unfold():
    """Unfolds all others."""
    _round("red")
    for x in (37, 59, 81):
        for y in (37, 59, 81):
            dot("white", x, y, 7.5)


def ground():
    """Parts the buttons from the room: people on its upper shelf, all others on the lower one. Its right upper corner lies
    outside the screen."""
    joint(0, 0)
    path("cream", "M-1380 -130 H130 V204 C130 226 112 240 92 240 H-664 C-690 240 -704 222 -704 200 V146 C-704 122 -716 110 -740 110 "
                  "H-1340 C-1364 110 -1380 92 -1380 70 Z")


# --- people: they look like those who come ---

@contextmanager
def _dyed(color):
    """Skin and hair, which get their colour in the game elsewhere."""
    before, COLORS["bare"] = COLORS["bare"], tint(color)
    yield
    COLORS["bare"] = before


def _portrait(ground, skin, color, front, back=None, ties=None, beard=None, head=people.head, eyes=people.eyes_open):
    def draw():
        frame(0, 0, 118, 129)
        _round(ground)
        with at(59, 95, scale=0.53):
            with _dyed(color):
                back and back()
            with _dyed(skin):
                head()
            with at(0, -36):
                people.nose()
            with at(0, -50):
                eyes()
            line("#a8483f", "M-18 -22 Q0 -6 18 -22", 6)
            with _dyed(color):
                beard and beard()
                front()
            with _dyed("#ec6a57"):
                ties and ties()
        picture.joint = None
    return draw


man = _portrait("blue", "#f8cfb0", "#d0642c", hair.neat, beard=hair.beard)
woman = _portrait("pink", "#c98d62", "#5a3a2e", hair.waves, back=hair.waves_back, eyes=people.eyes_lashes)
teen_boy = _portrait("teal", "#fbd3b4", "#e8b04c", hair.quiff)
teen_girl = _portrait("lilac", "#a8714c", "#7a4a9c", hair.swoop, eyes=people.eyes_lashes)
boy = _portrait("leaf", "#9c6743", "#3a2a28", hair.curls)
girl = _portrait("honey", "#fbd9bd", "#8a5a3c", hair.pigtails, ties=hair.pigtails_ties)
baby = _portrait("butter", "#fbd3b4", "#e0a040", hair.sprout, ties=hair.sprout_ties, head=people.baby_head)


def favourites():
    with _button("teal"):
        star("butter", 59, 60, 36, edge=5)


# --- ways ---

def street():
    with _tile("sky"):
        path("leaf", "M24 92 C40 76 78 76 94 92 C84 100 34 100 24 92 Z", edge=4)
        rect("wood", 55, 60, 8, 26, r=3, edge=4)
        blob("pine", (38, 58), (42, 38), (59, 28), (76, 38), (80, 58), (59, 68), edge=5)
        rect("honey", 72, 62, 24, 16, r=5, edge=4)
        line("white", "M78 70 H90 M86 66 L90 70 L86 74", 3)


def home():
    with _tile("teal"):
        path("white", "M59 27 L94 58 H84 V88 H34 V58 H24 Z", edge=5)
        path("red", "M51 88 V72 C51 62 67 62 67 72 V88 Z", edge=4)


def gift():
    with _tile("pine"):
        rect("butter", 34, 52, 50, 36, r=6, edge=5)
        rect("butter", 30, 44, 58, 14, r=5, edge=5)
        rect("red", 54, 44, 10, 44, r=0, flat=True)
        for x in (50, 68):
            ellipse("red", x, 36, 9, 8, edge=4)


def phone():
    with _tile("lilac"):
        _telephone()


def phone_news():
    with _tile("lilac"):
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
    with _tile("sky"):
        _sun(59, 59, 22)


def dark():
    with _tile("night"):
        path("butter", "M70 28 C40 26 26 58 44 80 C58 96 84 90 90 70 C70 78 52 56 70 28 Z", edge=5)
        dot("white", 82, 40, 3.5)
        dot("white", 92, 54, 2.5)


def sunny():
    with _tile("blue"):
        _sun(50, 50, 17)
        _cloud(14)


def rain():
    with _tile("iron"):
        _cloud(-8)
        for x, y in ((44, 78), (59, 84), (74, 78)):
            line("sky", f"M{x} {y} L{x - 4} {y + 12}", 6)


def snow():
    with _tile("sky"):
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
