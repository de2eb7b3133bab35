"""The phone that the child takes out, and what is on it."""

from words import *


def case():
    """Upright, with a screen of its own."""
    rect("lilac", 0, 0, 900, 1560, r=130)
    rect("night", 50, 90, 800, 1330, r=70)
    rect("#ddeffa", 62, 102, 776, 1306, r=60, edge=0)
    path("#cfe6d2", "M62 1210 C200 1120 330 1130 450 1170 C580 1210 720 1160 838 1120 V1348 Q838 1408 778 1408 H122 Q62 1408 62 1348 Z", flat=True)
    rect("night", 380, 40, 140, 18, r=9, edge=0)
    circle("white", 450, 1490, 34)
    shine("M40 420 V150 Q40 60 130 44", 16)


def _tile(color):
    rect(color, 0, 0, 240, 240, r=56)


def slicer():
    _tile("leaf")
    with at(118, 134, turn=-8):
        path("red", "M-4 -46 C-40 -70 -86 -44 -80 8 C-76 52 -40 78 -4 66 Z")
        path("white", "M-4 -46 C-16 -30 -18 44 -4 66 C-28 60 -34 -34 -4 -46 Z", edge=4)
    with at(132, 130, turn=14):
        path("red", "M4 -46 C40 -70 86 -44 80 8 C76 52 40 78 4 66 Z")
        line("oak", "M2 -52 Q6 -74 22 -80", 8)
    bar("white", "M34 206 L206 34", 9, edge=4)


def river():
    _tile("blue")
    for y in (176, 208):
        line("sky", f"M36 {y} Q62 {y - 18} 88 {y} T140 {y} T192 {y}".replace("T140 %d" % y, "Q114 %d 140 %d" % (y + 18, y))
             .replace("T192 %d" % y, "Q166 %d 204 %d" % (y - 18, y)), 8)
    with at(120, 126):
        path("cream", "M6 -78 L62 6 H6 Z")
        path("orange", "M-6 -58 L-50 6 H-6 Z")
        line("ink", "M0 -84 V24", 7)
        path("red", "M-74 20 H74 Q62 58 28 58 H-30 Q-62 56 -74 20 Z")


def climber():
    _tile("honey")
    rect("oak", 26, 30, 34, 180, r=10)
    bar("oak", "M56 168 H108", 12)
    bar("oak", "M182 96 H134", 12)
    rect("oak", 180, 30, 34, 180, r=10)
    with at(118, 112, scale=0.62):
        _squirrel()


def _squirrel():
    """Looks to the right; stands at 0, 60."""
    blob("fur", (-24, 40), (-74, 40), (-92, -16), (-62, -62), (-26, -52), (-34, -18), (-48, 0), (-22, 14))
    ellipse("fur", 4, 26, 32, 36)
    ellipse("cream", 14, 32, 17, 24, edge=0)
    path("fur", "M8 -56 L14 -82 L30 -58 Z", edge=5)
    circle("fur", 22, -30, 32)
    ellipse("cream", 36, -18, 16, 13, edge=0)
    dot("ink", 30, -38, 6)
    dot("white", 28, -40, 2)
    dot("ink", 52, -24, 5)
    bar("fur", "M24 20 Q40 22 44 12", 9, edge=4)
    ellipse("fur", -2, 58, 18, 8, edge=4)
    ellipse("fur", 24, 58, 16, 8, edge=4)


def harbour():
    _tile("teal")
    with at(120, 118):
        for color, extra in (("ink", 12), ("white", 0)):
            line(color, "M0 -46 V70 M-30 -22 H30 M-62 20 C-56 52 -30 68 0 68 C30 68 56 52 62 20", 14 + extra)
            circle("white", 0, -64, 16 if extra else 13, edge=6 if extra else 0)
        dot("teal", 0, -64, 7)


def lighthouse():
    _tile("night")
    path("butter", "M120 74 L214 44 V104 Z", flat=True)
    path("butter", "M120 74 L26 44 V104 Z", flat=True)
    path("white", "M96 92 H144 L156 202 H84 Z")
    path("red", "M93 126 H147 L150 156 H90 Z", edge=4)
    rect("honey", 98, 58, 44, 34, r=4, edge=5)
    path("red", "M90 58 Q120 26 150 58 Z", edge=5)


def back():
    circle("white", 50, 50, 48)
    line("night", "M56 26 L32 50 L56 74", 12)
    line("night", "M34 50 H74", 12)


def lock():
    bar("stone", "M22 50 V34 Q22 10 46 10 Q70 10 70 34 V50", 10)
    rect("honey", 4, 46, 84, 66, r=14)
    dot("ink", 46, 74, 9)
    line("ink", "M46 76 V92", 7)


def mark():
    """Something new."""
    circle("red", 30, 30, 28, edge=5)
    shine("M18 22 Q22 16 30 14", 6)


def drive_on():
    circle("leaf", 64, 64, 60)
    bar("white", "M34 64 H88", 14)
    bar("white", "M68 40 L92 64 L68 88", 14)


def call_off():
    circle("red", 64, 64, 60)
    bar("white", "M42 42 L86 86", 14)
    bar("white", "M86 42 L42 86", 14)


def soon():
    """What the sign shows still waits below a blanket."""
    path("lilac", "M2 18 Q2 2 18 2 H136 Q152 2 152 18 L156 98 Q140 110 126 98 Q112 110 100 98 Q88 110 76 98 "
         "Q64 110 52 98 Q40 110 26 98 Q12 110 -2 98 Z", edge=5)
    line("lilac shade", "M28 20 L22 88 M126 20 L132 88", 5)
    star("butter", 76, 52, 24, edge=4)
