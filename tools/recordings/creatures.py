import math

from words import *


def buzz():
    """A few bees that pass by each other. Goes on without a seam."""
    wings = ((1, 1, 1), (2, 0.6, 1), (3, 0.35, 1), (4, 0.2, 1))
    bee = lambda pitch, beat: [value * (0.65 + 0.35 * math.sin(2 * math.pi * beat * i / RATE)) for i, value in
                               enumerate(tone(6, lambda t: pitch * (1 + 0.03 * math.sin(2 * math.pi * t)), 99, 0.0001, wings)[2 * RATE:4 * RATE])]
    return -25, mix((0, 0.6, bee(190, 3)), (0, 0.5, bee(227, 2)), (0, 0.35, bee(251, 5)), length=2, loops=True)


def flutter():
    """Small wings. Goes on without a seam."""
    beat = noise(0.07, fade(0.012), steady(300), steady(2600))
    return -24, mix(*((0.09 * i, 0.8 if i % 2 else 1, beat) for i in range(10)), length=0.9, loops=True)


def zap():
    """A spark, and what it leaves crackling."""
    crackle = lambda t: min(t / 0.002, 1) * (0.9 if int(t * 90) * 7 % 5 < 2 else 0.1)
    return -21, mix((0, 0.8, noise(0.45, crackle, steady(1200), steady(7000))),
                    (0, 0.7, tone(0.4, glide((0, 900), (0.05, 160), (0.4, 90)), 0.2, 0.001, ((1, 1, 1), (2, 0.7, 1), (3, 0.6, 1), (5, 0.4, 1)))))
