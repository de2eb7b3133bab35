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
    frame(0, -6, 136, 122)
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
