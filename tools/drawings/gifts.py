"""Presents, the looks that come out of some of them, and what shows them."""

import math

from words import *


# --- rugs: seen from the side, all of one size ---

def _rug(rim, ground, pattern, glow=False):
    frame(1, 3, 579, 155)
    ellipse(f"{rim} shade" if not glow else "honey", 290, 80, 286, 72, flat=True)
    ellipse(rim if not glow else "butter", 290, 76, 281, 69, flat=True)
    ellipse(ground, 290, 76, 244, 59, flat=True)
    pattern()
    if glow:
        for rx, ry in ((270, 65), (210, 50), (140, 33)):
            ellipse("#fff6c444", 290, 76, rx, ry, flat=True)
    ellipse("#00000000", 290, 79, 286, 73, edge=6, flat=True)


def _stars():
    for x, y, size in ((290, 76, 44), (182, 68, 30), (398, 68, 30), (236, 108, 22), (344, 108, 22), (110, 84, 20), (470, 84, 20),
                       (246, 40, 18), (334, 40, 18)):
        with at(x, y, scale=(1, 0.62)):
            star("butter", 0, 0, size, flat=True)


def rug_stars():
    _rug("blue", "night", _stars)


def rug_stars_lit():
    _rug("blue", "#7a78b4", _stars, glow=True)


def _flowers():
    for x, y, color in ((290, 76, "pink"), (180, 62, "butter"), (400, 62, "white"), (228, 106, "white"), (352, 106, "butter"),
                        (108, 84, "pink"), (472, 84, "pink"), (290, 34, "butter")):
        with at(x, y, scale=(1, 0.55)):
            for i in range(5):
                dot(color, 20 * math.sin(i * 1.2566), -20 * math.cos(i * 1.2566), 13)
            dot("honey", 0, 0, 10)


def rug_flowers():
    _rug("pine", "leaf", _flowers)


def rug_flowers_lit():
    _rug("pine", "#c2e39a", _flowers, glow=True)


def _diamonds():
    for x, y, size in ((290, 76, 46), (176, 72, 32), (404, 72, 32), (232, 108, 20), (348, 108, 20), (232, 40, 18), (348, 40, 18)):
        path("sky", f"M{x} {y - size / 2} L{x + size} {y} L{x} {y + size / 2} L{x - size} {y} Z", flat=True)
        path("white", f"M{x} {y - size / 2} L{x - size} {y} H{x} Z", flat=True)


def rug_diamonds():
    _rug("night", "lilac", _diamonds)


def rug_diamonds_lit():
    _rug("night", "#d9c7ee", _diamonds, glow=True)


def _street():
    ellipse("#62647a", 290, 76, 200, 40, flat=True)
    ellipse("leaf", 290, 76, 120, 17, flat=True)
    for x, y in ((180, 56), (290, 47), (400, 56), (180, 97), (290, 106), (400, 97)):
        ellipse("white", x, y, 16, 3, flat=True)
    for x, y, color in ((120, 78, "red"), (346, 104, "butter"), (236, 50, "blue")):
        rect(color, x - 18, y - 9, 36, 16, r=7, flat=True)


def rug_street():
    _rug("honey", "leaf", _street)


def rug_street_lit():
    _rug("honey", "#c2e39a", _street, glow=True)


def _rainbow():
    for i, color in enumerate(("red", "orange", "butter", "leaf", "blue", "lilac")):
        ellipse(color, 290, 76, 230 - 38 * i, 54 - 9 * i, flat=True)


def rug_rainbow():
    _rug("sky", "white", _rainbow)


def rug_rainbow_lit():
    _rug("sky", "white", _rainbow, glow=True)


def icon_rug():
    frame(-3, -3, 177, 52)
    _icon("lilac", "cream", lambda: ellipse("pink", 87, 23, 50, 12, flat=True))


def icon_rug_stars():
    frame(-3, -3, 177, 52)
    _icon("blue", "night", lambda: [star("butter", x, 23, r, flat=True) for x, r in ((87, 15), (54, 9), (120, 9))])


def icon_rug_flowers():
    frame(-3, -3, 177, 52)
    _icon("pine", "leaf", lambda: [dot(c, x, 23, 8) for x, c in ((87, "pink"), (54, "butter"), (120, "white"))])


def _diamond_icon():
    _icon("night", "lilac", lambda: [path("sky", f"M{x} 12 L{x + 16} 23 L{x} 34 L{x - 16} 23 Z", flat=True) for x in (54, 87, 120)])


def icon_rug_diamonds():
    frame(-3, -3, 177, 52)
    _diamond_icon()


def icon_rug_and_pack():
    frame(-3, -118, 177, 52)
    with at(45, -106, turn=-5):
        rect("honey", 0, 0, 84, 116, r=3, edge=5)
        line("honey shade", "M8 10 H76", 4)
        circle("white", 42, 54, 25, edge=4)
        star("butter", 42, 54, 16, edge=4)
    _diamond_icon()


def icon_rug_street():
    frame(-3, -3, 177, 52)
    _icon("honey", "leaf", lambda: [ellipse("#62647a", 87, 23, 52, 10, flat=True), ellipse("leaf", 87, 23, 26, 4, flat=True)])


def icon_rug_rainbow():
    frame(-3, -3, 177, 52)
    _icon("sky", "red", lambda: [ellipse(c, 87, 23, r, r / 4.3, flat=True) for c, r in (("butter", 52), ("leaf", 36), ("blue", 20))])


def _icon(rim, ground, pattern):
    ellipse(rim, 87, 24, 84, 22)
    ellipse(ground, 87, 23, 68, 16, flat=True)
    pattern()


# --- toyboxes ---

def _toybox(lid, band, body, print_):
    frame(1, 3, 299, 233)
    path(lid, "M50 6 H250 Q260 6 264 14 L290 82 H10 L36 14 Q40 6 50 6 Z")
    rect(body, 8, 96, 284, 134, r=16)
    rect(band, 4, 78, 292, 32, r=13)
    circle("white", 150, 170, 37, edge=5)
    print_()
    for x in (46, 254):
        circle("butter", x, 170, 12, edge=5)


def toybox_sea():
    _toybox("sky", "blue", "teal", _fish)


def toybox_hearts():
    _toybox("pink", "red", "lilac", lambda: heart("red", 150, 172, 19, edge=4))


def toybox_stars():
    _toybox("lilac", "butter", "night", lambda: star("butter", 150, 170, 26, edge=4))


def toybox_moon():
    _toybox("butter", "honey", "blue", lambda: path("butter", "M160 144 C138 144 126 158 126 172 C126 190 142 200 164 194 C146 186 142 160 160 144 Z", edge=4))


def toybox_flowers():
    _toybox("mint", "leaf", "pink", _flower)


def _flower():
    for turn in range(0, 360, 72):
        with at(150, 170, turn=turn):
            circle("lilac", 0, -15, 10, edge=4)
    circle("butter", 150, 170, 9, edge=4)


def _fish():
    path("orange", "M162 170 L176 158 V182 Z", edge=4)
    ellipse("orange", 145, 170, 21, 14, edge=4)
    dot("ink", 136, 167, 3)


def _small(thing):
    with at(scale=0.5):
        thing()
    frame(-1, 0, 151, 119)


def icon_toybox():
    _small(lambda: _toybox("butter", "honey", "red", lambda: star("blue", 150, 170, 24, flat=True)))


def icon_toybox_sea():
    _small(toybox_sea)


def icon_toybox_hearts():
    _small(toybox_hearts)


def icon_toybox_stars():
    _small(toybox_stars)


def icon_toybox_moon():
    _small(toybox_moon)


def icon_toybox_flowers():
    _small(toybox_flowers)


# --- toys ---

def drum():
    path("red", "M6 36 V104 C6 140 134 140 134 104 V36 Z")
    for x in (22, 54, 86):
        line("butter", f"M{x} 60 L{x + 16} 118 L{x + 32} 62", 6)
    path("honey", "M4 92 C4 128 136 128 136 92 V108 C136 146 4 146 4 108 Z", edge=5)
    ellipse("honey", 70, 36, 68, 26)
    ellipse("cream", 70, 32, 56, 18, edge=5)
    bar("wood", "M88 26 L128 -10", 7, edge=4)
    circle("red", 88, 26, 8, edge=4)


def trumpet():
    bar("honey", "M10 52 H150", 12)
    bar("honey", "M52 52 C52 92 122 92 122 52", 10, edge=5)
    path("honey", "M138 44 C166 42 178 26 190 12 V92 C178 78 166 62 138 60 Z")
    ellipse("butter", 190, 52, 10, 40, edge=5)
    for x in (70, 88, 106):
        rect("white", x - 6, 22, 12, 26, r=4, edge=4)
    circle("honey", 8, 52, 9, edge=5)


def top():
    rect("wood", 56, 0, 14, 34, r=6, edge=5)
    circle("red", 63, 4, 11, edge=5)
    path("blue", "M4 62 C4 26 122 26 122 62 C122 92 80 112 66 134 H60 C46 112 4 92 4 62 Z")
    line("butter", "M8 66 C30 84 96 84 118 66", 12)
    line("white", "M16 50 C36 34 90 34 110 50", 5)
    shine("M20 56 C26 44 36 42 44 40")


# --- what shows new looks ---

def brush():
    bar("wood", "M66 62 L104 16", 13)
    path("iron", "M50 60 L68 78 L56 90 L38 72 Z", edge=5)
    path("red", "M40 70 L58 88 C50 112 24 112 8 116 C16 98 16 80 40 70 Z")
    shine("M26 90 C28 84 32 82 36 80", 5)


def brush_new():
    brush()
    star("butter", 100, 88, 30, edge=5)


def chooser():
    rect("wood", 0, 0, 420, 210, r=44)
    rect("cream", 86, 24, 248, 162, r=26, edge=5)


def chooser_next():
    circle("honey", 40, 40, 38)
    line("white", "M32 22 L52 40 L32 58", 12)


def chooser_previous():
    with at(80, 0, flip=True):
        chooser_next()


def chooser_apply():
    circle("leaf", 46, 46, 44)
    line("white", "M26 48 L42 64 L68 32", 13)


def _round(color):
    circle(color + " shade", 50, 58, 47, flat=False)
    circle(color, 50, 50, 47)


def _looks(color):
    _round(color)
    with at(18, 18, scale=0.56):
        brush()


def looks_hidden():
    _looks("white")


def looks_visible():
    _looks("butter")


def news():
    star("butter", 34, 34, 32, edge=5)


# --- the window of the seven days ---

def window():
    rect("wood", 0, 0, 1500, 620, r=70)
    rect("cream", 36, 36, 1428, 548, r=46, edge=5)
    for x, color in ((150, "red"), (450, "honey"), (750, "leaf"), (1050, "blue"), (1350, "lilac")):
        path(color, f"M{x - 60} 26 H{x + 60} L{x} 96 Z", edge=5)


def _day(color):
    rect(color, 0, 0, 184, 214, r=34)


def day_locked():
    _day("stone")


def day_received():
    _day("mint")


def day_now():
    _day("butter")


def rays():
    for i in range(12):
        with at(200, 200, turn=30 * i):
            path("#fff1a8cc", "M0 0 L-30 -196 H30 Z", flat=True)
    frame(0, 0, 400, 400)


def _present(color, ribbon):
    rect(color, 10, 50, 110, 84, r=12)
    rect(ribbon, 54, 52, 22, 80, r=3, flat=True)
    rect(color, 2, 32, 126, 30, r=10)
    rect(ribbon, 54, 34, 22, 26, r=3, flat=True)
    bar(ribbon, "M64 30 C30 30 24 -6 46 0 C60 6 64 22 64 30 C64 22 70 6 84 0 C106 -6 98 30 64 30", 7, edge=4)


def present():
    _present("lilac", "honey")


def box():
    rect("red", 20, 90, 360, 250, r=22)
    rect("butter", 172, 92, 56, 246, r=4, flat=True)


def lid():
    rect("red", 0, 44, 400, 76, r=20)
    rect("butter", 172, 47, 56, 70, r=4, flat=True)
    bar("honey", "M200 44 C90 40 78 -40 140 -26 C180 -14 198 20 200 44 C202 20 220 -14 260 -26 C322 -40 310 40 200 44", 14)


# --- the book with a picture for each day ---

def book():
    rect("red", 0, 20, 1320, 830, r=40)
    for x in (34, 664):
        rect("cream", x, 0, 622, 812, r=26, edge=5)
    for y in range(60, 800, 120):
        bar("honey", f"M640 {y} H680", 12, edge=5)


def slot():
    rect("butter", 0, 0, 180, 180, r=30, edge=5)


def burst():
    for i in range(8):
        with at(100, 100, turn=45 * i):
            line("butter", "M0 -44 V-88", 14)
    frame(0, 0, 200, 200)


def soon():
    """Something waits below a blanket."""
    path("lilac", "M20 190 C0 190 10 150 30 120 C50 40 190 30 220 110 C250 150 260 190 236 190 Z")
    line("lilac shade", "M74 70 C70 110 60 150 50 184 M176 66 C186 104 190 150 200 184", 6)
    star("butter", 120, 110, 30, edge=5)


def collect():
    """The green button that gives the present."""
    rect("leaf", 0, 12, 360, 188, r=70)
    rect("#aad985", 8, 6, 344, 170, r=66, edge=0)
    with at(110, 20, scale=1.08):
        _present("red", "butter")
    shine("M36 92 Q40 44 84 36", 9)


# --- a present in a bubble ---

def _sea_chest(lid):
    """Closed and open take each other's place."""
    frame(-80, -124, 80, 6)
    lid()
    rect("teal", -70, -58, 140, 58, 8)
    for x in (-52, 40):
        rect("honey", x, -58, 12, 58, 3, edge=4)
    star("honey", 0, -32, 17, edge=4)


def sea_chest():
    def lid():
        path("teal", "M-74 -52 V-70 C-70 -104 70 -104 74 -70 V-52 Z")
        shine("M-52 -74 Q-40 -86 -20 -89")
    _sea_chest(lid)


def sea_chest_open():
    def lid():
        path("teal shade", "M-70 -56 L-64 -112 C-40 -122 40 -122 64 -112 L70 -56 Z")
        rect("night", -58, -72, 116, 24, 4, edge=4)
    _sea_chest(lid)


def bubble():
    circle("#c8eaf566", 0, 0, 92, flat=True)
    line("#fffdf8", "M-90 0 C-90 -120 90 -120 90 0 C90 120 -90 120 -90 0", 5)
    line("#ffffff", "M-62 -34 Q-48 -60 -22 -68", 10)
