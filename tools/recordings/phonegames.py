import random

from indoors import tick, tock
from words import *


def slice():
    """A blade goes through something juicy."""
    return -23, mix((0, 1, noise(0.16, fade(0.04), glide((0, 700), (0.16, 1600)), glide((0, 2600), (0.16, 5200)))),
                     (0.05, 0.8, noise(0.12, fade(0.015), steady(250), steady(1700))), (0.05, 0.4, tone(0.12, 210, 0.03, 0.003)))


def splash():
    drops = [(random.uniform(0.05, 0.4), random.uniform(0.1, 0.3),
              tone(0.09, lambda t, p=random.uniform(500, 1000): p * (1 + 4 * t), 0.03)) for _ in range(12)]
    return -20, mix((0, 1, noise(0.5, fade(0.05), steady(300), glide((0, 3200), (0.5, 900)))), *drops)


def crack():
    """A rotten branch."""
    return -23, mix(*((at, loud, tone(0.1, pitch, 0.025, 0.001, WOOD)) for at, loud, pitch in
                       ((0, 0.6, 520), (0.07, 0.5, 440), (0.12, 1, 390), (0.2, 0.5, 480))))


def oh_no():
    """Lost, but not badly."""
    return -19, room(mix(*((0.17 * i, 1, marimba(name)) for i, name in enumerate("G4 E4 D4 C4".split()))))


def hurry():
    """Time is running out. Goes on without a seam."""
    return -24, mix((0, 1, tick()[1]), (0.25, 0.7, tock()[1]), length=0.5, loops=True)


def hurry_more():
    return -23, mix((0, 1, tick()[1]), (0.125, 0.7, tock()[1]), length=0.25, loops=True)


def arcade():
    """For the little games on the phone: four lines, over and over."""
    beat = 0.2
    melody = ("C5 . E5 G5 . E5 A5 . | G5 . E5 . D5 E5 . . | F5 . A5 C6 . A5 G5 . | E5 . D5 . C5 . . . |"
              "E5 . G5 C6 . G5 B5 . | A5 . G5 . E5 G5 . . | A5 . F5 A5 . C6 B5 . | G5 . A5 . B5 . . . |"
              "A4 . C5 E5 . . D5 . | C5 . B4 . C5 . . . | F4 . A4 C5 . . E5 . | D5 . C5 . B4 . D5 . |"
              "C5 . E5 G5 . E5 A5 . | G5 E5 C5 . D5 E5 . . | F5 A5 . F5 E5 . D5 . | C5 . G4 . C5 . . .")
    upper = {"C3": "G4", "A2": "E4", "F2": "A4", "G2": "D4"}
    basses = "C3 C3 F2 G2  C3 A2 F2 G2  A2 A2 F2 G2  C3 A2 F2 C3".split()
    parts = [(i * beat, 0.45, marimba(name, 0.6)) for i, name in enumerate(melody.replace("|", "").split()) if name != "."]
    for bar, bass in enumerate(basses):
        for half in (0, 4):
            parts.append(((bar * 8 + half) * beat, 0.5, pluck(0.5, note(bass))))
            parts.append(((bar * 8 + half + 2) * beat, 0.3, pluck(0.4, note(upper[bass]))))
    return -24, mix(*parts, length=len(basses) * 8 * beat, loops=True)
