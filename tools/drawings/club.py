"""What plays, shines and dances in the club."""

from words import *


# --- the jukebox ---

def jukebox():
    """Its window is a circle of 105 around 200, 150."""
    foot()
    rect("iron", 30, 494, 70, 22, 6)
    rect("iron", 300, 494, 70, 22, 6)
    path("red", "M10 500 V190 Q10 0 200 0 Q390 0 390 190 V500 Z")
    path("honey", "M34 480 V196 Q34 24 200 24 Q366 24 366 196 V480 H330 V200 Q330 58 200 58 Q70 58 70 200 V480 Z", edge=5)
    for i, (x, y) in enumerate(((52, 440), (52, 360), (52, 280), (66, 150), (120, 66), (200, 41), (280, 66), (334, 150), (348, 280), (348, 360), (348, 440))):
        circle(("pink", "mint", "lilac")[i % 3], x, y, 11, edge=4)
    circle("#4a3a58", 200, 172, 112)
    circle("#5f4c70", 194, 166, 98, flat=True)
    rect("cream", 84, 290, 232, 66, 14, edge=5)
    for y in (312, 332):
        line("oak", f"M104 {y} H190", 5)
    rect("wood", 24, 386, 352, 106, 20, edge=5)
    shine("M22 300 V190 Q24 110 66 66", 7)


def jukebox_records():
    """Three of them, around the middle that they turn about."""
    joint()
    circle("iron", 0, 0, 92)
    for i, color in enumerate(("red", "teal", "honey")):
        with at(0, 0, turn=120 * i):
            circle("ink", 0, -46, 38, edge=4)
            circle("#74608a", 0, -46, 28, flat=True)
            circle("ink", 0, -46, 24, flat=True)
            circle(color, 0, -46, 15, flat=True)
            dot("white", 0, -46, 4)
    circle("butter", 0, 0, 12, edge=4)


def _button(color, sign):
    circle("iron", 0, 0, 42, edge=5)
    circle(color, 0, -2, 32, edge=4)
    sign()


def jukebox_play():
    _button("leaf", lambda: path("white", "M-10 -18 L18 -2 L-10 14 Z", edge=4))


def jukebox_left():
    _button("honey", lambda: path("white", "M-18 -2 L6 -18 V-8 H18 V4 H6 V14 Z", edge=4))


def jukebox_right():
    _button("honey", lambda: path("white", "M18 -2 L-6 -18 V-8 H-18 V4 H-6 V14 Z", edge=4))


# --- lamps ---

def fairy_wire():
    """For five bulbs, 120 apart."""
    joint(300, 0)
    line("ink", "M0 0 Q60 46 120 24 Q180 50 240 26 Q300 54 360 26 Q420 50 480 24 Q540 46 600 0", 6)
    for x in (60, 180, 300, 420, 540):
        rect("iron", x - 11, 24, 22, 26, 5, edge=4)
        ellipse("stone", x, 74, 25, 31, edge=5)
        shine(f"M{x - 10} 74 Q{x - 10} 62 {x - 2} 58", 5)


def _bulb(color):
    circle(color + "55", 0, 0, 58, flat=True)
    circle(color + "66", 0, 0, 44, flat=True)
    ellipse(color, 0, 0, 25, 31, edge=5)
    shine("M-10 0 Q-10 -12 -2 -16", 5)


def bulb_red():
    _bulb("#ff8f7d")


def bulb_yellow():
    _bulb("#ffe27a")


def bulb_green():
    _bulb("#a9e58a")


def bulb_blue():
    _bulb("#8fd0ff")


def bulb_lilac():
    _bulb("#dcb6ff")


def bulb_white():
    """Takes any colour."""
    circle("#ffffff", 0, 0, 24, flat=True)
    circle("#ffffff55", 0, 0, 36, flat=True)


# --- the music box ---

def music_box():
    joint(110, 160)
    rect("teal", 0, 50, 220, 110, 18)
    rect("honey", 14, 126, 192, 20, 8, edge=4)
    path("pink", "M8 56 L30 0 H190 L212 56 Z")
    bar("iron", "M222 100 H246 V70", 9)
    circle("red", 246, 64, 14, edge=4)
    for x in (30, 70, 110, 150, 190):
        circle("stone", x, 90, 17, edge=4)
    shine("M36 30 L42 16 H80", 6)


def music_table():
    foot()
    rect("oak", 24, 30, 26, 170, 6)
    rect("oak", 250, 30, 26, 170, 6)
    rect("wood", 0, 0, 300, 40, 12)
    path("red", "M40 36 H260 V78 Q240 98 220 78 Q200 98 180 78 Q160 98 140 78 Q120 98 100 78 Q80 98 60 78 Q50 90 40 78 Z", edge=5)
    shine("M18 16 H110", 6)


# --- for the wall and the ceiling ---

def mirror_ball():
    line("ink", "M70 0 V60", 6)
    circle("lilac", 70, 124, 66)
    for i, y in enumerate((84, 108, 132, 156)):
        for j, x in enumerate((30, 54, 78, 102)):
            if (x + 8 - 70) ** 2 + (y + 8 - 124) ** 2 < 2500:
                rect(("#ffffff", "#c8eaf5", "#fde4ec", "#fff2c4")[(i * 3 + j) % 4], x, y, 19, 19, 4, flat=True)
    shine("M24 112 Q30 82 54 72", 7)


def _poster(back, print_):
    rect("white", 0, 0, 180, 230, 8)
    rect(back, 12, 12, 156, 206, 4, flat=True)
    print_()


def poster_notes():
    def notes():
        line("ink", "M64 160 V70 L130 54 V142", 8)
        ellipse("red", 50, 162, 18, 14, edge=5)
        ellipse("red", 116, 146, 18, 14, edge=5)
        star("#fff7cc", 134, 186, 14, flat=True)
    _poster("#bce4d0", notes)


def poster_star():
    def singer():
        star("honey", 90, 100, 58, edge=5)
        eyes(90, 98, 14)
        smile(90, 114, 12)
        bar("iron", "M128 190 L108 158", 9)
    _poster("#fabbb0", singer)


# --- the stage ---

def dance_floor():
    """Lit tiles, seen from the front."""
    path("iron", "M60 0 H800 L860 190 H0 Z")
    colors = ("#f9b7c6", "#ffe08c", "#b9dcf2", "#d3bfe8", "#c9e6b4")
    for row, (top, bottom) in enumerate(((8, 58), (64, 116), (122, 180))):
        for i in range(7):
            left = lambda y: 68 - 60 * y / 190
            width = lambda y: (860 - 2 * left(y)) / 7
            x0, x1, w0, w1 = left(top), left(bottom), width(top), width(bottom)
            path(colors[(i * 2 + row) % 5], f"M{x0 + i * w0 + 3:.1f} {top} H{x0 + (i + 1) * w0 - 3:.1f} L{x1 + (i + 1) * w1 - 3:.1f} {bottom} H{x1 + i * w1 + 3:.1f} Z", flat=True)


def dj_desk():
    """Its lamps lie 80 apart, 130 above its foot."""
    foot()
    rect("lilac", 0, 40, 500, 230, 20)
    rect("ink", 30, 110, 440, 66, 20, flat=True)
    rect("wood", -14, 20, 528, 36, 12)
    for x in (110, 390):
        rect("iron", x - 80, -2, 160, 30, 8, edge=5)
        ellipse("ink", x, 0, 62, 13, edge=4)
        ellipse("red", x, -1, 18, 5, edge=3)
    rect("teal", 204, -14, 92, 42, 8, edge=5)
    for x in (222, 250, 278):
        dot("butter", x, 0, 7)
    star("honey", 250, 222, 26, edge=5)
    shine("M18 80 V66 H70", 6)


def loudspeaker():
    foot()
    rect("iron", 0, 0, 150, 330, 16)
    for y, r in ((78, 40), (220, 58)):
        circle("ink", 75, y, r, edge=5)
        circle("stone", 75, y, r * 0.7, flat=True)
        circle("ink", 75, y, r * 0.28, flat=True)
    shine("M14 60 V20 H40", 6)


def drums():
    """Stands before whoever plays it."""
    foot()
    for x, color in ((52, "honey"), (348, "honey")):
        line("ink", f"M{x} 40 V250", 7)
        ellipse(color, x, 38, 62, 13, edge=5)
    for x in (130, 270):
        rect("teal", x - 52, 74, 104, 66, 14)
        ellipse("cream", x, 76, 52, 14, edge=5)
    circle("red", 200, 178, 84)
    circle("cream", 200, 178, 64, edge=5)
    star("honey", 200, 178, 32, edge=5)
    shine("M134 150 Q144 122 166 112", 6)


def drum_stool():
    joint(60, 0)
    rect("iron", 52, 20, 16, 90, 4, edge=5)
    line("ink", "M60 104 L20 130 M60 104 L100 130", 7)
    rect("red", 0, 0, 120, 32, 16)


def drumstick():
    bar("oak", "M12 100 L96 16", 11)
    circle("wood", 100, 12, 13, edge=5)


def post_club():
    from indoors import post
    post("#e8b4c8", "#f8d7e1", "#c98fab")
