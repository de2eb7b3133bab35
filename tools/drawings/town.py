from words import *


def _cloud(color, x, y, size):
    with at(x, y, scale=size):
        for cx, cy, r in ((45, 20, 42), (90, 7, 50), (135, 22, 40)):
            circle(color, cx, cy, r, flat=True)
        rect(color, -20, 6, 215, 60, 30, flat=True)


def high_sky():
    """Goes on where the picture of the street ends."""
    frame(0, 0, 2000, 1000)
    wash(0, 0, 2000, 1000, "#6fb9e0", "#86c8e7", "#9fd8ee")
    for color, x, y, size in (("#a9dbf0", 120, 240, 1.2), ("#b4e0f2", 760, 520, 0.8), ("#a9dbf0", 1240, 170, 0.9),
                              ("#bfe6f4", 1560, 620, 1.3), ("#b9e3f3", 260, 760, 1)):
        _cloud(color, x, y, size)


def traffic_light():
    bar("iron", "M60 230 V420", 16)
    rect("iron", 8, 4, 104, 236, r=24)
    for y in (46, 122, 198):
        circle("night", 60, y, 28, edge=5)


def _lamp(color):
    circle(color, 28, 28, 28, edge=5)
    shine("M16 24 Q18 16 26 14")


def traffic_red():
    _lamp("red")


def traffic_yellow():
    _lamp("honey")


def traffic_green():
    _lamp("leaf")
