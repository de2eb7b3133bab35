"""What advertisements look like in the sample town: a test card for those of a network, and a page of its own."""

from menu import _round
from words import *


# --- on the title screen: buttons that try them ---

def film():
    _round("red")
    rect("night", 24, 36, 70, 46, 8, edge=5)
    path("butter", "M50 47 L72 59 L50 71 Z", edge=4)


def page():
    _round("blue")
    rect("white", 34, 28, 50, 62, 7, edge=5)
    rect("honey", 43, 38, 32, 22, 4, edge=0)
    line("stone", "M44 70 H74 M44 79 H64", 5)


def _screen(strip):
    rect("white", 24, 32, 70, 54, 8, edge=5)
    rect(strip, 31, 38, 56, 13, 4, edge=0)


def strip():
    _round("leaf")
    _screen("honey")


def strip_off():
    _round("leaf")
    _screen("stone")
    line("red", "M30 88 L88 30", 9)


# --- the test card ---

_BARS = "white", "butter", "honey", "leaf", "teal", "blue", "lilac", "red"


def television():
    for x in (-230, 230):
        bar("oak", f"M{x} 300 L{x * 1.15} 366", 18)
    line("ink", "M-10 -300 L-120 -420 M10 -300 L130 -410", 9)
    circle("red", -120, -424, 16, edge=5)
    circle("red", 130, -414, 16, edge=5)
    rect("wood", -480, -310, 960, 620, 70)
    rect("night", -430, -262, 720, 524, 50)
    for i, color in enumerate(_BARS):
        rect(color, -400 + 82.5 * i, -232, 84, 330, 0, flat=True)
    rect("cream", -400, 92, 660, 140, 0, flat=True)
    for y, color in ((-190, "honey"), (-60, "teal")):
        circle(color, 385, y, 42)
        line("ink", f"M385 {y} V{y - 26}", 7)
    for y in (70, 110, 150, 190):
        line("oak shade", f"M340 {y} H430", 9)
    shine("M-440 -190 V-260 Q-436 -276 -420 -280", 10)


def time():
    """That has passed, in time_full."""
    frame(0, 0, 912, 56)
    rect("white", 3, 3, 906, 50, 25)


def time_full():
    frame(0, 0, 912, 56)
    rect("honey", 13, 13, 886, 30, 15, edge=0)


def stripes():
    """An end of the strip."""
    frame(0, 0, 160, 75)
    for i, color in enumerate(_BARS[1:]):
        rect(color, 24 * i - 12, 0, 25, 75, 0, flat=True)


# --- our own page: the harbour ---

def _boat(color):
    path("white", "M6 -20 V-190 Q120 -110 132 -28 Z", edge=5)
    path("butter", "M-12 -28 V-150 Q-76 -90 -86 -34 Z", edge=5)
    line("ink", "M-3 0 V-204", 8)
    path(color, "M-130 -10 H150 Q132 66 84 70 H-70 Q-116 60 -130 -10 Z")


def harbour():
    frame(0, 0, 1500, 844)
    rect("#c8eaf5", 0, 0, 1500, 844, 0, flat=True)
    circle("#fff2d9", 1180, 170, 92, flat=True)
    circle("#ffe08c", 1180, 170, 72, flat=True)
    for x, y, size in ((110, 190, 0.7), (960, 110, 0.6)):
        with at(x, y, scale=size):
            blob("#fffdf8", (-110, 20), (-60, -34), (0, -52), (64, -30), (116, 20), (0, 34), flat=True)
    path("#9acb70", "M0 470 C140 330 330 350 470 430 C600 370 760 380 860 470 Z", flat=True)
    rect("#78b6de", 0, 458, 1500, 386, 0, flat=True)
    for y, shift in ((500, 0), (560, 60), (640, -20), (740, 40)):
        for x in range(-40, 1500, 210):
            line("#c8eaf5", f"M{x + shift} {y} q26 -16 52 0 q26 16 52 0", 7)
    # the lighthouse on its rock
    path("stone", "M1010 560 C1030 470 1120 450 1190 460 C1290 452 1370 480 1386 566 Q1200 606 1010 560 Z")
    path("white", "M1140 470 L1160 250 H1240 L1260 470 Z")
    path("red", "M1150 360 L1156 300 H1244 L1250 360 Z", edge=4)
    path("red", "M1141 462 L1146 410 H1254 L1259 462 Z", edge=4)
    rect("honey", 1166, 196, 68, 54, 6, edge=5)
    path("red", "M1150 198 Q1200 132 1250 198 Z", edge=5)
    # houses on the quay
    for x, color, roof in ((70, "pink", "red"), (226, "butter", "oak"), (382, "mint", "teal")):
        rect(color, x, 300, 140, 210, 6)
        path(roof, f"M{x - 16} 306 L{x + 70} 216 L{x + 156} 306 Z")
        for window in (x + 22, x + 84):
            rect("sky", window, 330, 34, 40, 5, edge=4)
        rect("oak", x + 50, 424, 40, 86, 8, edge=5)
    rect("wood", -20, 504, 640, 46, 8)
    for x in (60, 220, 380, 540):
        bar("oak", f"M{x} 560 V640", 24)
    with at(800, 660):
        _boat("red")
    with at(1180, 740, scale=0.7, flip=True):
        _boat("teal")
    with at(520, 470):
        rect("oak", 0, -26, 60, 60, 6, edge=5)
        line("oak shade", "M8 -18 L52 26 M52 -18 L8 26", 6)
