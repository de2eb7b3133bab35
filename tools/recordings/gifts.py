import math

from words import *


def reveal():
    """Something lovely appears."""
    return -18, room(mix(*((0.07 * i, 0.6, chime(name, 1.2)) for i, name in enumerate("C6 E6 G6 C7".split()))))


def fanfare():
    """A toy trumpet has something to tell."""
    brass = tuple((n, 1 / n ** 1.4, 9) for n in range(1, 7))
    blow = lambda name, seconds: tone(seconds, note(name), 1, 0.025, brass)
    return -18, room(mix((0, 1, blow("G4", 0.14)), (0.17, 1, blow("C5", 0.14)), (0.34, 1, blow("E5", 0.14)), (0.51, 1, blow("G5", 0.5))))


def drum():
    """Two beats on a small one."""
    beat = mix((0, 1, tone(0.35, glide((0, 260), (0.05, 180)), 0.09, 0.002, ((1, 0.7, 1), (1.6, 0.6, 0.9), (2.3, 0.8, 0.8), (3.6, 0.3, 0.5)))),
               (0, 0.4, noise(0.15, fade(0.008), steady(400), steady(3000))))
    return -22, mix((0, 1, beat), (0.16, 0.7, beat))


def spinning():
    """A top, until it tires."""
    return -21, tone(1.8, lambda t: 330 - 70 * t + 6 * math.sin(38 * t), 1.1, 0.1, ((1, 1, 1), (2, 0.35, 1), (3, 0.12, 1)))
