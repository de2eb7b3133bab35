"""What the diner's machines are made of, and what comes out of them."""

from indoors import post
from words import *


def _screws(*places):
    for x, y in places:
        dot("#5b3a2e66", x, y, 4)


# --- coins ---

def snack_machine():
    """Its window is 230 x 220 and begins at 30, 96."""
    foot()
    rect("iron", 20, 470, 60, 24, 6)
    rect("iron", 300, 470, 60, 24, 6)
    rect("red", 0, 0, 380, 476, 26)
    rect("cream", 24, 20, 332, 56, 18, edge=5)
    for i, color in enumerate(("honey", "teal", "pink", "leaf", "honey", "teal", "pink")):
        circle(color, 60 + 43 * i, 48, 13, edge=4)
    rect("#5a3f4c", 30, 96, 230, 220, 14)
    rect("#74536180", 40, 106, 210, 200, 8, flat=True)
    for y in (196, 302):
        rect("white", 34, y, 222, 12, 3, edge=4)
    rect("iron", 276, 96, 80, 344, 14, edge=5)
    rect("iron", 30, 344, 230, 96, 18)
    rect("#3c3a4c", 46, 360, 198, 66, 12, flat=True)
    shine("M16 120 V300", 8)
    _screws((14, 460), (366, 460))


def snack_glass():
    """Lit while somebody has paid."""
    rect("#fff3b066", 0, 0, 222, 212, 10, flat=True)
    for i in range(7):
        circle("#fff7cc", 18 + 31 * i, 12, 9, flat=True)


def slot():
    rect("honey", 0, 0, 66, 66, 16, edge=5)
    rect("ink", 28, 12, 10, 42, 4, flat=True)


def _key(print_):
    rect("white", 0, 0, 62, 50, 12, edge=5)
    print_()


def biscuit_button():
    _key(lambda: circle("honey", 31, 25, 15, edge=4))


def bar_button():
    _key(lambda: rect("oak", 14, 15, 34, 20, 5, edge=4))


@food("#e0933a", bites=2)
def biscuit():
    circle("honey", 44, 44, 42)
    for x, y in ((28, 30), (56, 26), (44, 48), (26, 58), (62, 58)):
        dot("oak shade", x, y, 5)
    shine("M18 36 Q22 22 34 16", 5)


@food("#8a5a3a", bites=2)
def bar_of_chocolate():
    rect("oak", 0, 0, 104, 60, 8)
    for x in (8, 40, 72):
        for y in (7, 33):
            rect("oak", x, y, 25, 20, 4, edge=4)


def coin_bowl():
    ellipse("sky", 66, 14, 66, 13)
    path("sky", "M0 14 Q4 66 42 74 H90 Q128 66 132 14 Q66 34 0 14 Z")
    shine("M18 36 Q24 54 38 62", 6)


def till():
    """A small table for coins."""
    foot()
    rect("teal", 16, 40, 168, 170, 10)
    rect("mint", 36, 62, 128, 126, 10, edge=5)
    heart("white", 100, 124, 24, flat=True)
    rect("white", 0, 0, 200, 46, 16)
    rect("#f7b3a4", 12, 28, 176, 8, 4, flat=True)


def counter():
    """Six units wide."""
    foot()
    rect("teal", 14, 40, 572, 170, 10)
    for x in range(34, 560, 90):
        rect("mint", x, 60, 74, 130, 10, edge=5)
    rect("iron", 14, 196, 572, 20, 6, edge=5)
    rect("white", 0, 0, 600, 46, 16)
    rect("#f7b3a4", 12, 28, 576, 8, 4, flat=True)


# --- hot things ---

def grill():
    """Food lies on its rods, at the top."""
    rect("iron", 10, 30, 300, 96, 16)
    rect("#3c3a4c", 0, 8, 320, 40, 16)
    for x in range(22, 310, 23):
        line("#a9acbf", f"M{x} 16 V40", 6)
    rect("red", 24, 66, 190, 40, 12, edge=5)
    shine("M40 80 H110", 5)


def flames():
    for i in range(6):
        x = 24 + 46 * i
        path("orange", f"M{x - 20} 60 Q{x - 24} 30 {x - 4} 4 Q{x + 2} 24 {x + 14} 18 Q{x + 26} 40 {x + 20} 60 Z", flat=True)
        path("butter", f"M{x - 9} 60 Q{x - 10} 42 {x} 28 Q{x + 11} 42 {x + 9} 60 Z", flat=True)


def grill_button():
    circle("honey", 30, 30, 28, edge=5)
    path("red", "M30 12 Q46 28 40 42 Q30 52 20 42 Q16 30 30 12 Z", flat=True)


@food("#c97a5a", bites=2)
def sausage():
    bar("pink", "M18 36 Q66 10 116 32", 16)
    for x in (44, 66, 88):
        line("#c96f63", f"M{x - 5} 30 L{x + 5} 18", 5)


def hood():
    foot()
    rect("stone", 120, -200, 120, 220, 6)
    path("iron", "M100 10 H260 L360 130 H0 Z")
    rect("stone", 0, 124, 360, 56, 12)
    for x in (110, 160, 210):
        circle("#5a4f5c", x, 152, 13, edge=4)
    shine("M110 34 L50 106", 8)


def hood_lamp():
    circle("#fff3a0", 14, 14, 13, edge=4)


def _hood_button(color):
    circle("white", 34, 34, 32, edge=5)
    for turn in (0, 120, 240):
        with at(34, 34, turn=turn):
            ellipse(color, 0, -12, 7, 12, flat=True)


def hood_off():
    _hood_button("iron")


def hood_on():
    _hood_button("teal")


def hot_plate():
    rect("white", 0, 22, 200, 60, 14)
    rect("#3c3a4c", 16, 6, 168, 24, 10)
    rect("#f2705c", 26, 11, 148, 8, 4, flat=True)
    dot("red", 172, 56, 8)
    shine("M18 46 H80", 5)


# --- for the wall ---

def _sign(print_):
    rect("wood", 0, 0, 300, 180, 18)
    rect("cream", 16, 16, 268, 148, 10, edge=5)
    print_()


def sign_snacks():
    def snacks():
        circle("honey", 84, 90, 38, edge=5)
        for x, y in ((72, 78), (96, 82), (82, 104)):
            dot("oak shade", x, y, 6)
        rect("oak", 146, 62, 96, 56, 8, edge=5)
        line("ink", "M178 64 V116 M210 64 V116", 4)
    _sign(snacks)


def sign_grill():
    def grill_():
        bar("pink", "M70 112 Q150 80 226 108", 20)
        for x in (100, 150, 200):
            line("#8fa3b5", f"M{x} 74 q-12 -14 0 -26 q12 -12 0 -20", 6)
    _sign(grill_)


def lamp():
    line("ink", "M60 0 V70", 6)
    path("red", "M4 126 Q10 64 60 64 Q110 64 116 126 Z")
    ellipse("butter", 60, 126, 30, 10, edge=4)
    shine("M26 108 Q32 86 48 80", 6)


def stool():
    foot()
    rect("iron", 44, 40, 16, 120, 4, edge=5)
    rect("iron", 14, 152, 76, 16, 8, edge=5)
    rect("red", 0, 0, 104, 42, 20)
    shine("M16 18 H50", 6)


def post_diner():
    post("pink", "#fde3dc", "#eec0b4")
