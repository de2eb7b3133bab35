import math

from words import *


def click():
    return -21, tone(0.2, glide((0, 620), (0.03, 480)), 0.065, 0.005, WOOD)


def popping(low, high, rise=0.08):
    return -20.5, tone(0.24, glide((0, low), (rise, high)), 0.09, 0.012)


def pop():
    return popping(320, 900)


def pop_2():
    return popping(350, 1010, 0.07)


def pop_3():
    return popping(300, 810, 0.09)


def landing_soft(pitch, cloth):
    return -25, mix((0, 0.35, tone(0.25, glide((0, 150 * pitch), (0.06, 85 * pitch)), 0.05, 0.006)),
                    (0, 0.6, tone(0.25, glide((0, 430 * pitch), (0.05, 330 * pitch)), 0.06, 0.006)),
                    (0, cloth, noise(0.25, fade(0.025), steady(250), steady(900 * pitch))))


def land_soft():
    return landing_soft(1, 1.2)


def land_soft_2():
    return landing_soft(1.12, 1)


def land_soft_3():
    return landing_soft(0.9, 1.4)


def land_hard():
    return -24, mix((0, 0.4, tone(0.3, glide((0, 210), (0.05, 110)), 0.055, 0.002)),
                    (0, 0.7, tone(0.3, glide((0, 480), (0.04, 390)), 0.07, 0.003, WOOD)),
                    (0, 1, noise(0.3, fade(0.012), steady(250), steady(1800))))


def clink():
    porcelain = ((1, 1, 1), (1.51, 0.6, 0.7), (2.27, 0.35, 0.5), (2.93, 0.15, 0.3))
    return -21, mix((0, 1, tone(0.5, 1960, 0.09, 0.001, porcelain)),
                    (0.055, 0.35, tone(0.45, 2080, 0.07, 0.001, porcelain)))


def squeak():
    rubber = tuple((n, 1 / n ** 1.6, 9) for n in range(1, 7))
    squeeze = tone(0.14, glide((0, 620), (0.05, 980), (0.14, 900)), 1, 0.02, rubber)
    release = tone(0.16, glide((0, 840), (0.16, 560)), 1, 0.02, rubber)
    soften = lambda samples: [v * math.sin(math.pi * i / len(samples)) ** 0.7 for i, v in enumerate(samples)]
    return -20, mix((0, 1, soften(squeeze)), (0.15, 0.6, soften(release)))


def bounce():
    return -23, mix((0, 1, tone(0.3, glide((0, 170), (0.03, 260), (0.3, 190)), 0.09, 0.003,
                                ((1, 1, 1), (2.1, 0.7, 1), (3.3, 0.3, 0.6)))),
                    (0, 0.5, noise(0.1, fade(0.008), steady(300), steady(1500))))


def jingle():
    """Says hello when the game starts."""
    parts = [(0.14 * i, 0.8, marimba(name)) for i, name in enumerate("G4 C5 E5 G5".split())]
    parts += [(0.7 + 0.02 * i, 0.5, marimba(name)) for i, name in enumerate("C4 G4 E5 C6".split())]
    parts += [(0.7, 0.35, chime("C6")), (0.98, 0.22, chime("E6")), (1.26, 0.18, chime("G6"))]
    return -18, room(mix(*parts))


def whooshing(seconds, height):
    """Somebody is tapped, so it begins at once."""
    highest, end = 0.24 * seconds, seconds
    return -20, noise(seconds, lambda t: min(t / 0.02, 1) * math.cos(math.pi * t / (2 * seconds)) ** 2,
                      glide((0, 500 * height), (highest, 900 * height), (end, 250)),
                      glide((0, 1600 * height), (highest, 2600 * height), (end, 600)))


def whoosh():
    return whooshing(0.5, 1)


def whoosh_2():
    return whooshing(0.42, 1.15)


def whoosh_3():
    return whooshing(0.48, 0.88)


def puff():
    return -23, noise(0.45, fade(0.05), steady(300), glide((0, 1800), (0.3, 500)))


def land_wood():
    return -25, mix((0, 1, tone(0.25, glide((0, 390), (0.03, 340)), 0.055, 0.003, WOOD)),
                    (0, 0.6, noise(0.1, fade(0.006), steady(150), steady(1400))))


def land_plastic():
    return -24, mix((0, 1, tone(0.16, 540, 0.02, 0.0015, WOOD)), (0.06, 0.4, tone(0.12, 600, 0.015, 0.0015, WOOD)))


def land_metal():
    return -22, mix((0, 1, tone(0.6, 690, 0.11, 0.003, METAL)), (0.004, 0.5, tone(0.2, 180, 0.04, 0.006)))


def land_paper():
    return -25, mix(*((at, loudness, noise(0.09, fade(0.012), steady(900), steady(4500)))
                       for at, loudness in ((0, 1), (0.05, 0.6), (0.11, 0.35))))


def rustle():
    """Leaves that are shaken."""
    return -21, noise(0.7, lambda t: min(t / 0.005, 1) * math.exp(-t * 4) * (0.6 + 0.4 * math.sin(t * 60)), steady(900), steady(4200))
