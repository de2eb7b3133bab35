"""The arcade: cabinets that want a coin, screens that want somebody on their seat, tables and balls."""

from indoors import post
from words import *


# --- for the wall ---

def post_arcade():
    post("lilac", "#e6dcf3", "#a48bcb")


def _neon(color, glow, *lines):
    """Tubes on a dark board."""
    rect("night", 0, 0, 240, 170, 24)
    for d in lines:
        line(glow, d, 22)
    for d in lines:
        line(color, d, 9)


def neon_stick():
    _neon("#ffd0dc", "#f2708c66", "M60 130 H180", "M120 126 V78", "M120 36 C148 36 148 78 120 78 C92 78 92 36 120 36")


def neon_star():
    _neon("#fff3a0", "#f2be5c66", "M120 26 L138 68 L184 72 L149 102 L160 146 L120 122 L80 146 L91 102 L56 72 L102 68 L120 26")


def neon_ball():
    _neon("#c8f0ff", "#5cb3d866", "M120 30 C182 30 182 140 120 140 C58 140 58 30 120 30", "M74 62 Q120 90 166 62 M74 108 Q120 80 166 108")


def hanging_lamp():
    line("ink", "M70 0 V64", 6)
    path("lilac", "M4 124 Q10 60 70 60 Q130 60 136 124 Z")
    ellipse("butter", 70, 124, 34, 10, edge=4)
    shine("M28 106 Q34 82 54 76", 6)
