import math

from words import *


def promenade():
    """The main menu's."""
    _, music = tune(0.34, "E5 . G5 C5 . . A5 . G5 E5 . . D5 E5 D5 C5 . A4 D5 . F5 G5 . . "
                          "E5 . G5 C6 . . A5 B5 A5 G5 . E5 F5 . D5 B4 . D5 C5 . . . . G4",
                    ("C3 E4 G4", "C3 E4 G4", "F2 F4 A4", "C3 E4 G4", "G2 D4 F4", "A2 E4 A4", "D3 F4 A4", "G2 D4 F4",
                     "C3 E4 G4", "C3 E4 G4", "F2 F4 A4", "C3 E4 G4", "D3 F4 A4", "G2 D4 F4", "C3 E4 G4", "G2 D4 F4"), loops=True)
    return -25, music


def hoot():
    """An owl, far back in the room."""
    call = lambda seconds: tone(seconds, lambda t: 330 + 40 * math.sin(math.pi * min(t / seconds, 1)), 0.5, 0.06, ((1, 1, 1), (2, 0.12, 0.6)))
    return -20, room(mix((0, 1, call(0.3)), (0.42, 0.8, call(0.2)), (0.68, 1, call(0.55))))


def whistle():
    """A toy train."""
    pipe = ((1, 1, 9), (2, 0.2, 9), (3, 0.1, 9))
    blow = lambda seconds: mix((0, 1, tone(seconds, note("G5"), 1, 0.03, pipe)), (0, 0.7, tone(seconds, note("B5"), 1, 0.03, pipe)),
                               (0, 0.2, noise(seconds, fade(0.05), steady(1500), steady(5000))))
    return -18, room(mix((0, 1, blow(0.22)), (0.3, 1, blow(0.5))))


def deflate():
    """A balloon lets go of its air, and squeaks about it."""
    lips = tuple((n, 1 / n ** 1.4, 9) for n in range(1, 7))
    wobble = lambda t: (880 - 420 * t) * (1 + 0.05 * math.sin(t * 90))
    return -19, mix((0, 1, tone(0.8, wobble, 1.2, 0.03, lips)), (0, 0.7, noise(0.9, fade(0.1), steady(900), steady(4200))))


def bang():
    """A balloon bursts: short, and not too loud."""
    return -23, room(mix((0, 1, noise(0.2, fade(0.012), steady(250), steady(3800))),
                         (0, 0.6, tone(0.14, glide((0, 620), (0.06, 330)), 0.03, 0.002))), 0.15, 0.2)


def motor():
    """Of a toy, on two batteries. Goes on without a seam."""
    hum = ((1, 0.3, 99), (2, 0.4, 99), (3, 0.5, 99), (4, 0.3, 99), (6, 0.15, 99))
    return -25, mix((0, 1, [value * (0.8 + 0.2 * math.sin(2 * math.pi * 15 * i / RATE)) for i, value in enumerate(tone(2.4, 150, 99, 0.0001, hum)[int(0.8 * RATE):int(1.6 * RATE)])]),
                     (0, 0.25, air(0.8, steady(0.4), steady(600), steady(2200))), length=0.8, loops=True)


def croaking(*calls):
    throat = tuple((n, 1 / n ** 1.1, 9) for n in range(1, 12))
    def call(seconds, pitch):
        return [value * max(math.sin(2 * math.pi * 34 * i / RATE), 0) ** 0.7 for i, value in enumerate(tone(seconds, pitch, 1, 0.02, throat))]
    return -22, mix(*((at, loud, call(seconds, pitch)) for at, loud, seconds, pitch in calls))


def croak():
    return croaking((0, 0.8, 0.2, 190), (0.24, 1, 0.34, 165))


def croak_2():
    return croaking((0, 1, 0.4, 172))


def croak_3():
    return croaking((0, 0.7, 0.14, 200), (0.17, 0.8, 0.14, 194), (0.35, 1, 0.3, 176))


def xylophone_c():
    return -18, marimba("C5")


def xylophone_d():
    return -18, marimba("D5")


def xylophone_e():
    return -18, marimba("E5")


def xylophone_g():
    return -18, marimba("G5")


def xylophone_a():
    return -18, marimba("A5")


def toot():
    """What everybody laughs about."""
    cheeks = tuple((n, 1 / (1 + abs(n - 4)), 9) for n in range(1, 10))
    buzz = tone(0.42, glide((0, 105), (0.12, 150), (0.42, 82)), 1, 0.03, cheeks)
    return -21, [value * (0.65 + 0.35 * math.sin(i / RATE * 2 * math.pi * 23)) for i, value in enumerate(buzz)]


def mobile():
    """Small bells that turn below the ceiling, one now and then. Goes on without a seam."""
    notes = ((0.3, "G5"), (1.9, "C6"), (3.1, "E5"), (5.2, "A5"), (6.4, "G5"), (8.3, "D6"), (9.2, "C6"), (11.1, "E5"))
    return -21, mix(*((at, 0.6, room(chime(name, 1.8), 0.4)) for at, name in notes), length=12.5, loops=True)


def quack():
    beak = tuple((n, 1 / n ** 0.9, 9) for n in range(1, 10))
    call = lambda seconds: tone(seconds, glide((0, 330), (0.04, 390), (seconds, 270)), 0.4, 0.012, beak)
    return -20, mix((0, 1, call(0.15)), (0.2, 0.8, call(0.13)))


def beeps():
    """A robot says something nice."""
    beep = lambda name: tone(0.1, note(name), 0.3, 0.01, ((1, 1, 1), (3, 0.15, 1)))
    return -20, mix(*((0.12 * i, 1, beep(name)) for i, name in enumerate("G5 C6 A5 E6".split())))


def slide():
    """A puck between two walls, which it meets all the time."""
    return -28, noise(0.6, lambda t: min(t / 0.04, 1) * (1 - t / 0.6), steady(500), steady(1800))
