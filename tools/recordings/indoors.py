import math

from words import *


def bell():
    return -18, room(mix((0, 1, chime("E6", 1.6)), (0, 0.3, tone(1.6, note("E6") * 1.003, 0.5))))


def radio():
    """A tune for the kitchen, eight bars, over and over."""
    beat = 0.5
    melody = ("E5 . G5 . A5 . G5 E5 | C5 . D5 E5 . . C5 . | A4 . C5 . D5 . E5 C5 | D5 . . . . . G4 . |"
              "E5 . G5 . A5 . G5 E5 | C6 . B5 A5 . . G5 . | A5 G5 E5 . D5 . E5 D5 | C5 . . . . . . .")
    chords = ("C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "G2 D4 G4", "C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "C3 E4 G4")
    parts = [(i * beat / 2, 0.5, marimba(name)) for i, name in enumerate(melody.replace("|", "").split())
             if name != "."]
    for bar, chord in enumerate(chords):
        bass, *upper = chord.split()
        for half in (0, 1):
            start = (bar * 4 + half * 2) * beat
            parts.append((start, 0.55, tone(0.9, note(bass), 0.35, 0.01, ((1, 1, 1), (2, 0.3, 0.6)))))
            parts += [(start + beat + 0.012 * i, 0.5, pluck(0.6, note(name))) for i, name in enumerate(upper)]
            for offbeat in (0.5, 1.5):
                parts.append((start + offbeat * beat, 0.25,
                              noise(0.08, fade(0.012), steady(2500), steady(6000))))
    return -20, mix(*parts, length=len(chords) * 4 * beat, loops=True)


def waltz():
    return tune(0.36, "G4 C5 E5 G5 . E5 F5 D5 B4 G4 . . A4 C5 F5 E5 . C5 D5 B4 G4 C5 . .",
                ("C3 E4 G4", "C3 E4 G4", "G2 D4 F4", "G2 D4 F4", "F2 F4 A4", "C3 E4 G4", "G2 D4 F4", "C3 E4 G4"))


def lullaby():
    return tune(0.55, "E5 . E5 G5 . . E5 . E5 G5 . . E5 G5 C6 B5 . A5 A5 . G5 C5 . .",
                ("C3 E4 G4", "C3 E4 G4", "C3 E4 G4", "C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "G2 D4 F4", "C3 E4 G4"))


def tick():
    return -23, tone(0.12, 1250, 0.022, 0.0015, WOOD)


def tock():
    return -23, tone(0.12, 930, 0.025, 0.0015, WOOD)


def door():
    """The latch, then wood against wood."""
    return -23, mix((0, 0.4, tone(0.1, 1100, 0.015, 0.001, WOOD)), (0.05, 0.5, tone(0.1, 760, 0.02, 0.001, WOOD)),
                    (0.08, 0.7, noise(0.35, lambda t: math.sin(math.pi * t / 0.35) ** 2, steady(250),
                                      glide((0, 500), (0.2, 1400), (0.35, 500)))),
                    (0.4, 0.4, tone(0.3, glide((0, 140), (0.05, 95)), 0.06, 0.003)),
                    (0.4, 0.6, tone(0.3, glide((0, 460), (0.05, 360)), 0.07, 0.004, WOOD)))


def record():
    """Better than ever."""
    parts = [(0.12 * i, 0.8, marimba(name)) for i, name in enumerate("C5 E5 G5 C6 G5 C6".split())]
    return -18, room(mix(*parts, (0.62, 0.4, chime("E6")), (0.62, 0.3, chime("G6"))))


def zipper():
    teeth = [(0.012 * i, 0.5 + 0.02 * i, tone(0.02, 900 + 32 * i, 0.006, 0.0008, WOOD)) for i in range(24)]
    return -22, mix((0, 0.5, noise(0.32, fade(0.14), steady(900), steady(4600))), *teeth)


def refuse():
    """A lock shakes its head: no, no."""
    reed = ((1, 1, 1), (2, 0.6, 1), (3, 0.5, 0.9), (5, 0.2, 0.7))
    return -21, mix((0, 1, tone(0.16, 233, 0.12, 0.012, reed)), (0.19, 1, tone(0.3, 196, 0.14, 0.012, reed)))
