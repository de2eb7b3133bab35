"""What stands on the screens and not in the world."""

from words import *


def _round(color):
    """The body of a round button, with its edge below."""
    circle(color + " shade", 59, 70, 56, flat=False)
    circle(color, 59, 59, 56)


def help():
    _round("honey")
    bar("white", "M42 46 C42 20 78 20 78 44 C78 58 60 58 60 74", 13)
    circle("white", 60, 94, 7, edge=4)


def cross():
    circle("red", 50, 50, 44)
    bar("white", "M35 35 L65 65", 11)
    bar("white", "M65 35 L35 65", 11)


def board(width=900):
    rect("wood", 0, 0, width, 640, r=60)
    rect("cream", 34, 34, width - 68, 572, r=40, edge=5)


def wide_board():
    board(1160)


def card():
    rect("sky", 0, 0, 300, 300, r=36)
    path("leaf", "M10 210 C80 170 210 180 290 214 V262 C290 278 278 290 262 290 H38 C22 290 10 278 10 262 Z", flat=True)


def hand():
    """Points to what a child may touch."""
    path("white", "M30 62 V16 C30 2 52 2 52 16 V46 C52 36 70 36 70 48 V54 C70 44 88 46 88 58 V62 C88 54 104 56 104 68 "
         "V92 C104 124 88 136 66 136 C42 136 34 126 22 106 L6 78 C0 66 14 58 22 66 L30 76 Z", edge=5)
