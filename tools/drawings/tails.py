"""Tails of mermaids, by the joint of their hips. Fins hang by their own."""

from words import *


def _scales(color, rows):
    for y, half in rows:
        for x in range(-int(half // 18) * 18, int(half) - 4, 18):
            line(color + " shade", f"M{x - 8} {y} q8 10 16 0", 4)


def _tail(color):
    joint()
    path(color, "M-42 -14 C-20 -6 20 -6 42 -14 C50 22 34 58 16 92 C8 104 -8 104 -16 92 C-34 58 -50 22 -42 -14 Z")
    _scales(color, ((8, 36), (26, 34), (44, 26), (62, 18)))


def _tail_sitting(color):
    """Bent to the side, so that it does not cover who she sits on."""
    joint()
    path(color, "M-42 -14 C-20 -6 20 -6 42 -14 C52 10 44 30 26 42 C10 54 -14 56 -34 72 C-46 80 -58 70 -52 56 C-44 34 -48 10 -42 -14 Z")
    _scales(color, ((8, 36), (26, 30)))


def _fin(color):
    joint()
    path(color, "M0 -6 C-16 0 -44 10 -58 36 C-34 44 -12 36 0 22 C12 36 34 44 58 36 C44 10 16 0 0 -6 Z")
    for x in (-1, 1):
        line(color + " shade", f"M{8 * x} 6 Q{26 * x} 14 {40 * x} 30", 4)


def _side_fin(color):
    joint()
    path(color, "M0 -8 C-16 -8 -34 2 -38 20 C-22 24 -8 18 2 8 Z")


def teal():
    _tail("teal")


def teal_sitting():
    _tail_sitting("teal")


def teal_fin():
    _fin("mint")


def teal_side_fin():
    _side_fin("mint")


def lilac():
    _tail("lilac")


def lilac_sitting():
    _tail_sitting("lilac")


def lilac_fin():
    _fin("pink")


def lilac_side_fin():
    _side_fin("pink")


def _baby_tail(color):
    joint()
    path(color, "M-38 -12 C-20 -4 20 -4 38 -12 C42 12 24 32 10 46 C4 54 -6 54 -12 46 C-26 32 -42 12 -38 -12 Z")
    _scales(color, ((6, 32), (22, 22)))


def orange_baby():
    _baby_tail("orange")


def orange_baby_fin():
    with at(scale=0.7):
        _fin("butter")


# --- where they swim ---

def lagoon():
    frame(0, 0, 2000, 1000)
    wash(0, 0, 2000, 1000, "#8fdbe0", "#62bfd2", "#4aa3c4")
    for x, width in ((180, 90), (620, 140), (1240, 110), (1660, 80)):
        path("#ffffff1c", f"M{x} 0 H{x + width} L{x + width - 220} 760 H{x - 320} Z", flat=True)
    for x, y, r in ((260, 300, 16), (300, 240, 10), (1130, 360, 14), (1160, 300, 9), (1720, 420, 18), (1690, 350, 11)):
        circle("#ffffff55", x, y, r, flat=True)
    path("#f3dfb4", "M0 740 C300 690 620 720 960 708 C1320 690 1680 730 2000 700 V1000 H0 Z", flat=True)
    path("#ead1a0", "M0 850 C400 810 800 860 1200 836 C1560 820 1800 850 2000 836 V1000 H0 Z", flat=True)
    for x, color in ((150, "#e9a5a0"), (1480, "#d7b3e0"), (1840, "#f0bf8a")):
        for bend in (-46, -16, 16, 46):
            line(color, f"M{x} 730 Q{x + bend} 660 {x + bend * 1.4} {590 + abs(bend)}", 22)
    for x in (420, 470, 1290):
        line("#77c6a0", f"M{x} 730 q-30 -60 0 -110 q30 -60 0 -120", 16)
