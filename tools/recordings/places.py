"""What one hears all the time, far off, where there is no window. None of them has a seam."""

import math
import random

from things import clink
from words import *

LENGTH = 12  # seconds


def _hall(low, high, sway=0.2):
    return air(LENGTH, lambda t: 1 - sway + sway * math.sin(math.pi * t), steady(low), steady(high))


def machines():
    """A hall in which others play: every machine hums its own few notes."""
    blip = lambda name: tone(0.16, note(name), 0.08, 0.01, ((1, 1, 1), (3, 0.15, 0.6)))
    songs = ((0.3, 0.5, "C5 E5 G5 C6"), (2.2, 0.35, "A5 G5 A5 E5 G5"), (4.6, 0.5, "G4 C5 D5 E5"), (6.1, 0.3, "E6 D6 C6"),
             (7.9, 0.45, "A4 C5 E5 A5 G5"), (10.1, 0.35, "G5 E5 C5"))
    notes = [(start + 0.14 * i, loud, blip(name)) for start, loud, song in songs for i, name in enumerate(song.split())]
    return -22, mix((0, 0.25, _hall(300, 900)), (0, 1, room(mix(*notes), 0.6, 0.8)), length=LENGTH, loops=True)


def dishes():
    """A kitchen at work: something fries, and plates are put on plates."""
    plate = clink()[1]
    plates = [(at, loud, plate) for at, loud in ((0.7, 0.25), (1.1, 0.4), (3.6, 0.2), (5.2, 0.35), (5.7, 0.2), (8.4, 0.4), (10.3, 0.25))]
    return -22, mix((0, 0.5, _hall(900, 3200, 0.4)), (0, 1, room(mix(*plates), 0.6, 0.8)), length=LENGTH, loops=True)


def workshop():
    """A fan turns, somebody winds up a spanner and taps on a pipe."""
    tooth, pipe = tone(0.05, 1150, 0.012, 0.001, WOOD), tone(0.5, 640, 0.12, 0.003, METAL)
    turns = [(start + 0.07 * i, 0.3, tooth) for start, count in ((1.2, 7), (2.1, 6), (7.4, 8)) for i in range(count)]
    taps = [(at, 0.18, pipe) for at in (4.3, 4.8, 10.2)]
    return -22, mix((0, 0.9, _hall(280, 1000, 0.3)), (0, 1, room(mix(*turns, *taps), 0.6, 0.8)), length=LENGTH, loops=True)


def chatter():
    """People in a hall, too far off to be understood."""
    words = []
    for speaker in range(5):
        voice, at = random.uniform(150, 300), random.uniform(0, 1.5)
        while at < LENGTH - 1:
            length, pitch = random.uniform(0.12, 0.28), voice * random.uniform(0.9, 1.2)
            words.append((at, random.uniform(0.15, 0.4), sing(length, glide((0, pitch), (length, pitch * random.uniform(0.85, 1.05))), random.choice("aoum"))))
            at += length + random.choice((0.02, 0.03, 0.05, 0.9, 1.6))
    return -22, mix((0, 0.4, _hall(300, 900)), (0, 1, room(mix(*words), 0.8, 0.8)), length=LENGTH, loops=True)
