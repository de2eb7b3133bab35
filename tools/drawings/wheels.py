"""Wheels of prizes, with what stands around them."""

import math

import menu
import progress
from words import *

FIELDS = 8


def _field(color, number, r):
    """Clockwise from the top: the wheel turns the other way."""
    half = math.radians(180 / FIELDS)
    with at(360, 360, turn=360 / FIELDS * (number + 0.5)):
        x, y, k = r * math.sin(half), -r * math.cos(half), r * math.tan(half / 2) * 4 / 3
        path(color, f"M0 0 L{-x} {y} C{-x + k * math.cos(half)} {y - k * math.sin(half)} {x - k * math.cos(half)} {y - k * math.sin(half)} {x} {y} Z", flat=True)


def _disc(rim, *colors):
    frame(0, 0, 720, 720)
    circle(rim, 360, 360, 350)
    for number in range(FIELDS):
        _field(colors[number % len(colors)], number, 318)
    for number in range(FIELDS):
        with at(360, 360, turn=360 / FIELDS * number):
            line("white", "M0 0 V-318", 6)
    circle("#00000000", 360, 360, 318, edge=5, flat=True)
    for number in range(FIELDS):
        with at(360, 360, turn=360 / FIELDS * number):
            circle("white", 0, -332, 11, edge=4)


def pass_disc():
    _disc("lilac", "#fff2d9", "#c8eaf5")


def vip_disc():
    _disc("honey", "#ffe9a8", "#fabbb0")


def robot_disc():
    _disc("teal", "#fff2d9", "#bce4d0")


def pack_disc():
    _disc("blue", "#c8eaf5", "#fff2d9", "#e3d2f2", "#fff2d9")


def ring():
    """Stands still behind the disc, with a foot and bulbs."""
    frame(0, 0, 900, 900)
    path("oak", "M300 720 H600 L660 890 H240 Z")
    rect("oak", 200, 862, 500, 34, r=14)
    circle("red", 450, 430, 404)
    circle("red shade", 450, 430, 362, flat=True)
    for number in range(16):
        with at(450, 430, turn=11.25 + 22.5 * number):
            circle("butter", 0, -383, 12, edge=4)


def hub():
    circle("white", 70, 70, 66)
    circle("honey", 70, 70, 44, edge=5)


def hub_pass():
    hub()
    with at(40, 44, scale=0.5):
        progress.diamond()


def hub_vip():
    hub()
    with at(40, 44, scale=0.5):
        progress.crown()


def hub_robot():
    hub()
    eyes(70, 62, 34, 8)
    smile(70, 78, 28, 5)


def hub_packs():
    hub()
    star("white", 70, 70, 32, edge=5)


def pointer():
    joint(40, 34)
    path("red", "M40 4 C62 4 74 20 72 40 C70 66 50 92 40 132 C30 92 10 66 8 40 C6 20 18 4 40 4 Z")
    circle("white", 40, 34, 12, edge=5)


def treasure():
    """A prize on the robot's wheel."""
    with at(0, 0, scale=0.62):
        progress.chest_open()
    frame(-2, -8, 138, 124)
    joint(68, 58)


# --- buttons ---

def _turn(x, y, r):
    """An arrow that goes round."""
    k = r * 0.5523
    bar("white", f"M{x} {y - r} C{x + k} {y - r} {x + r} {y - k} {x + r} {y} C{x + r} {y + k} {x + k} {y + r} {x} {y + r} "
                 f"C{x - k} {y + r} {x - r} {y + k} {x - r} {y}", 12)
    path("white", f"M{x + 4} {y - r - 20} L{x + 4} {y - r + 20} L{x - 24} {y - r} Z", edge=5)


def spin():
    menu._round("leaf")
    _turn(59, 60, 24)


def _small_wheel(x, y, r):
    circle("red", x, y, r)
    for number, color in enumerate(("butter", "sky", "pink", "mint", "butter", "sky")):
        half = math.radians(30)
        with at(x, y, turn=60 * number):
            path(color, f"M0 0 L{-r * 0.8 * math.sin(half)} {-r * 0.8 * math.cos(half)} Q0 {-r * 0.94} {r * 0.8 * math.sin(half)} {-r * 0.8 * math.cos(half)} Z", edge=3)
    circle("white", x, y, r * 0.22, edge=4)
    path("red", f"M{x - 9} {y - r - 8} H{x + 9} L{x} {y - r + 14} Z", edge=4)


def wheel_button():
    menu._round("honey")
    _small_wheel(59, 61, 38)


# --- in the bedroom ---

def vacuum():
    foot()
    ellipse("teal", 100, 62, 96, 34)
    rect("iron", 6, 62, 188, 22, r=11)
    for x in (40, 160):
        circle("ink", x, 92, 10, edge=4)
    ellipse("mint", 100, 50, 66, 20, edge=5)
    ellipse("teal", 100, 34, 40, 26)
    ellipse("white", 100, 34, 28, 16, edge=4)
    eyes(100, 32, 24, 5)
    smile(100, 38, 12, 3)
    line("ink", "M100 8 V-6", 5)
    circle("red", 100, -10, 8, edge=4)


# --- gifts that turn up there ---

def gift_shelf():
    for x in (60, 340):
        path("oak", f"M{x - 12} 24 H{x + 12} V52 Q{x + 10} 74 {x - 12} 76 Z", edge=5)
    rect("wood", 0, 0, 400, 28, r=10)


def dance_box():
    """A star dances on it."""
    path("teal", "M14 96 L22 44 H150 L158 96 Z", edge=5)
    rect("pink", 6, 96, 160, 74, r=12)
    for x in (40, 86, 132):
        heart("white", x, 132, 12, flat=True)
    bar("honey", "M170 130 H184 V112", 7, edge=4)
    circle("red", 184, 108, 9, edge=4)
    bar("white", "M86 96 V66", 6, edge=4)
    star("butter", 86, 42, 34, edge=5)
    eyes(86, 40, 18, 3)
    smile(86, 47, 12, 3)


def _mushroom_lamp(light):
    path("white", "M50 84 H94 C92 112 98 128 108 146 H36 C46 128 52 112 50 84 Z")
    path("red", "M4 84 C4 6 140 6 140 84 Q140 96 128 96 H16 Q4 96 4 84 Z")
    for x, y, r in ((40, 62, 12), (78, 40, 13), (110, 68, 10)):
        circle(light, x, y, r, edge=4)
    eyes(72, 118, 20, 4)


def night_lamp():
    _mushroom_lamp("white")


def night_lamp_lit():
    _mushroom_lamp("butter")


def _moon_lamp(light):
    bar("oak", "M70 150 V168", 14, edge=5)
    rect("oak", 26, 164, 88, 20, r=9)
    path(light, "M92 8 C30 0 0 52 14 100 C28 150 92 168 128 126 C90 132 62 108 62 74 C62 46 74 24 92 8 Z")
    eyes(38, 84, 20, 4)
    smile(42, 96, 14, 3)


def moon_lamp():
    _moon_lamp("sky")


def moon_lamp_lit():
    _moon_lamp("butter")


def rocket():
    for flip in (False, True):
        with at(70, 0, flip=flip):
            path("red", "M22 110 L58 150 V176 L18 158 Z", edge=5)
    path("orange", "M52 166 H88 L70 200 Z", edge=5)
    path("white", "M70 4 C110 40 112 110 96 166 H44 C28 110 30 40 70 4 Z")
    path("red", "M70 4 C90 22 100 44 103 62 H37 C40 44 50 22 70 4 Z", edge=5)
    circle("sky", 70, 96, 20, edge=5)


def pouf():
    """To sit on."""
    path("blue", "M6 70 C6 30 40 14 96 14 C152 14 186 30 186 70 C186 120 160 134 96 134 C32 134 6 120 6 70 Z")
    ellipse("sky", 96, 40, 70, 20, edge=5)
    line("blue shade", "M34 66 C30 90 36 112 46 124 M96 66 V130 M158 66 C162 90 156 112 146 124", 5)


def dress_icon():
    """A mannequin, as a prize."""
    bar("oak", "M70 120 V168", 10, edge=5)
    rect("oak", 34, 164, 72, 14, r=7, edge=5)
    circle("oak", 70, 12, 10, edge=4)
    rect("white", 60, 20, 20, 22, r=6, edge=5)
    path("pink", "M44 36 Q70 50 96 36 L92 78 L116 132 Q70 146 24 132 L48 78 Z")
    line("butter", "M48 78 H92", 8)


def tent():
    foot()
    bar("oak", "M176 0 L150 70", 9, edge=5)
    bar("oak", "M128 0 L158 70", 9, edge=5)
    path("cream", "M152 44 L304 420 H0 Z")
    path("brown", "M152 130 L222 420 H82 Z", edge=5)
    path("pink", "M152 118 L150 190 C140 280 104 360 62 420 H34 Z", edge=5)
    path("pink", "M152 118 L154 190 C164 280 200 360 242 420 H270 Z", edge=5)
    for x, y in ((60, 360), (96, 268), (124, 196), (244, 360), (208, 268), (180, 196)):
        star("butter", x, y, 13, edge=4)
    rect("butter", 50, 270, 36, 12, r=6, edge=4)
    rect("butter", 218, 270, 36, 12, r=6, edge=4)


def rocking_horse():
    bar("oak", "M10 214 C60 256 220 256 270 214", 14, edge=5)
    for x in (84, 190):
        bar("wood", f"M{x} 150 L{x + (18 if x > 100 else -18)} 228", 18, edge=5)
    path("honey", "M58 116 C30 116 24 150 12 170 C34 170 50 158 62 146 Z", edge=5)
    path("wood", "M56 110 H176 L186 34 C190 12 214 8 226 22 L262 52 Q268 70 250 74 L222 72 C220 120 216 160 180 166 H90 C58 166 50 140 56 110 Z")
    path("honey", "M188 24 C168 36 160 70 166 104 L190 96 C186 70 192 50 204 34 Z", edge=5)
    path("wood", "M196 22 L204 -2 L216 16 Z", edge=5)
    path("red", "M88 108 H150 Q156 140 146 148 H92 Q82 140 88 108 Z", edge=5)
    dot("ink", 224, 42, 6)
    smile(246, 58, 12, 3)


def height_chart():
    """A giraffe that measures."""
    rect("butter", 30, 90, 60, 520, r=16, edge=5)
    for i in range(9):
        line("ink", f"M32 {130 + 52 * i} H{62 if i % 2 else 52}", 4)
    for x, y in ((70, 160), (74, 300), (66, 420), (72, 540)):
        circle("honey", x, y, 10, edge=4)
    path("butter", "M24 60 C24 24 110 20 124 62 C134 92 110 110 84 108 C50 108 24 100 24 60 Z", edge=5)
    for x in (46, 78):
        bar("oak", f"M{x} 36 V10", 7, edge=4)
        circle("oak", x, 8, 8, edge=4)
    dot("ink", 70, 62, 6)
    smile(102, 80, 16, 4)
