import math
import random

from words import *


def sprout():
    """Something small comes up, and is proud of it."""
    return -20, mix(*((0.11 * i, 0.7, marimba(name, 0.6)) for i, name in enumerate("C5 E5 G5".split())))


def birds():
    """Far off, in a light wind. Goes on without a seam."""
    wind = air(12, lambda t: 0.25 + 0.1 * math.sin(2 * math.pi * t / 6), steady(180), steady(700))
    calls = [lambda p: tone(0.1, glide((0, p), (0.1, p * 1.35)), 0.05, 0.015),
             lambda p: tone(0.14, glide((0, p * 1.3), (0.14, p)), 0.07, 0.02),
             lambda p: tone(0.07, lambda t: p * (1 + 0.06 * math.sin(t * 170)), 0.06, 0.015)]
    songs = []
    for start, pitch, call, count in ((0.8, 2300, 0, 3), (3.1, 1900, 1, 2), (5.2, 2700, 2, 5), (7.9, 2100, 0, 2), (9.6, 2450, 1, 3)):
        songs += [(start + 0.17 * i, random.uniform(0.3, 0.5), calls[call](pitch * random.uniform(0.96, 1.04))) for i in range(count)]
    return -20, mix((0, 1, wind), (0, 1, room(mix(*songs), 0.5, 0.8)), length=12, loops=True)


def crickets():
    """A summer night. Goes on without a seam."""
    def song(pitch, seconds):
        return [value * max(math.sin(2 * math.pi * 26 * i / RATE), 0) ** 2 for i, value in enumerate(tone(seconds, pitch, 9, 0.08))]
    songs = [(start, loudness, song(pitch, seconds)) for start, loudness, pitch, seconds in
             ((0.2, 0.5, 3300, 0.7), (1.5, 0.5, 3300, 0.7), (2.1, 0.25, 2900, 0.9), (2.9, 0.5, 3300, 0.7), (4.3, 0.5, 3300, 0.7),
              (5.0, 0.25, 2900, 0.9), (5.8, 0.5, 3300, 0.7), (7.0, 0.4, 3300, 0.6))]
    return -22, mix((0, 0.5, air(8, steady(0.4), steady(90), steady(350))), *songs, length=8, loops=True)
