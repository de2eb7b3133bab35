"""What a player earns, and the pass on which it is given."""

import menu
from words import *


# --- what is earned ---

def diamond():
    path("blue", "M30 8 H90 L116 44 L60 108 L4 44 Z")
    path("sky", "M30 8 H90 L78 44 H42 Z", flat=True)
    path("sky shade", "M42 44 H78 L60 102 Z", flat=True)
    line("white", "M8 44 H112 M42 44 L30 10 M78 44 L90 10 M42 44 L60 104 L78 44", 3)
    line("ink", "M30 8 H90 L116 44 L60 108 L4 44 Z", 6)
    shine("M24 30 L34 16")


def _canister(color):
    frame(-3, -3, 109, 131)
    bar("iron", "M34 24 V8 H76 V24", 9, edge=5)
    rect("honey", 74, 12, 26, 20, r=6, edge=5)
    path(color, "M14 24 H80 L100 44 V112 Q100 126 86 126 H20 Q6 126 6 112 V32 Q6 24 14 24 Z")


def canister():
    """Full. The empty one is seen where this one is not filled."""
    _canister("teal")
    path("white", "M53 52 C64 70 72 78 72 92 C72 116 34 116 34 92 C34 78 42 70 53 52 Z", edge=4)
    shine("M20 44 V70")


def canister_empty():
    _canister("white")


def stars():
    star("butter", 34, 74, 32, edge=5)
    star("butter", 96, 74, 32, edge=5)
    star("butter", 65, 42, 42)


def hearts():
    heart("pink", 34, 66, 26, edge=5)
    heart("pink", 100, 66, 26, edge=5)
    heart("red", 67, 46, 36)


# --- buttons ---

def pass_button():
    """With room for the days that are left."""
    menu._round("lilac")
    with at(27, 12, scale=0.54):
        diamond()
    rect("white", 16, 76, 86, 38, r=19, edge=5)


def back():
    menu._round("teal")
    bar("white", "M84 59 H36 M56 36 L34 59 L56 82", 13)


def later():
    menu._round("honey")
    bar("white", "M46 34 L72 59 L46 84", 13)


def ok():
    menu._round("leaf")
    bar("white", "M34 60 L52 78 L86 40", 14)


def vip():
    menu._round("lilac")
    with at(17, 22, scale=0.7):
        _crown()


def hand_press():
    """The hand that points, while it taps."""
    frame(2, 3, 107, 139)
    for turn in (-60, -25, 10, 45):
        with at(41, 22, turn=turn):
            line("honey", "M0 -10 V-17", 6)
    with at(4, 12, scale=0.9):
        menu.hand()
    frame(2, 3, 107, 139)


# --- the pass ---

def _crown():
    path("butter", "M8 24 L36 50 L60 10 L84 50 L112 24 L102 92 H18 Z")
    rect("honey", 14, 82, 92, 20, r=8, edge=5)
    for x, y in ((8, 22), (60, 8), (112, 22)):
        circle("red", x, y, 9, edge=4)


def crown():
    _crown()


def sky():
    frame(0, 0, 480, 360)
    wash(-4, -4, 484, 364, "#a99bdc", "#e9c3e0", "#ffe3cf")


def pattern():
    """Repeats on all sides."""
    frame(0, 0, 128, 128)
    for x, y in ((32, 32), (96, 96)):
        path("#ffffff30", f"M{x} {y - 16} L{x + 12} {y} L{x} {y + 16} L{x - 12} {y} Z", flat=True)


def row():
    """Behind the boxes of a track."""
    stretched(42)
    rect("#ffffff66", 0, 0, 120, 120, r=40, flat=True)


def box():
    rect("cream", 0, 0, 190, 210, r=34)
    circle("white", 95, 88, 66, flat=True)


def glow():
    """Behind a box that can be opened."""
    for i in range(4):
        rect("#fff1a855", 8 * i, 8 * i, 270 - 16 * i, 290 - 16 * i, r=70 - 8 * i, flat=True)


def lock():
    bar("iron", "M22 44 V28 C22 4 62 4 62 28 V44", 12, edge=5)
    rect("blue", 4, 40, 76, 60, r=14)
    circle("white", 42, 66, 8, edge=4)
    line("ink", "M42 74 V84", 5)


def tick():
    circle("leaf", 36, 36, 34, edge=5)
    line("white", "M20 38 L32 50 L54 24", 10)


def bar_fill():
    stretched(21)
    rect("teal", 0, 0, 60, 44, r=22, flat=True)


def level():
    circle("stone", 34, 34, 32)


def level_reached():
    circle("honey", 34, 34, 32)


# --- in the bedroom ---

def _chest():
    rect("oak", 6, 78, 208, 112, r=14)
    for x in (34, 166):
        rect("honey", x, 80, 20, 108, r=3, edge=4)


def chest():
    foot()
    frame(0, -6, 220, 196)
    _chest()
    path("oak", "M4 92 V64 C4 14 216 14 216 64 V92 Z")
    for x in (34, 166):
        path("honey", f"M{x} 90 V34 Q{x + 10} 28 {x + 20} 32 V90 Z", edge=4)
    rect("honey", 88, 74, 44, 50, r=10, edge=5)
    with at(93, 82, scale=0.28):
        diamond()
    shine("M20 66 C24 46 40 40 54 38")


def chest_open():
    foot()
    frame(0, -6, 220, 196)
    path("oak shade", "M10 84 L22 6 Q26 0 34 0 H186 Q194 0 198 6 L210 84 Z")
    path("brown", "M26 84 L34 18 H186 L194 84 Z", flat=True)
    for x, y, size in ((62, 36, 0.4), (112, 30, 0.42), (88, 50, 0.38), (24, 54, 0.3), (144, 52, 0.34)):
        with at(x, y, scale=size):
            diamond()
    _chest()
    rect("honey", 88, 84, 44, 40, r=10, edge=5)
