import random

from words import *


def water():
    """Runs out of a can, for as long as it is held. Goes on without a seam."""
    bubbles = [(random.uniform(0, 1.5), random.uniform(0.05, 0.16),
                tone(0.09, lambda t, p=random.uniform(420, 900): p * (1 + 4 * t), 0.03)) for _ in range(26)]
    stream = noise(1.5, steady(0.5), steady(700), steady(2600))
    return -23, mix((0, 1, stream), *bubbles, length=1.5, loops=True)


def pour():
    """Seeds run out of a packet. Goes on without a seam."""
    grains = [(random.uniform(0, 0.9), random.uniform(0.2, 1), noise(0.02, fade(0.002), steady(1500), steady(5500))) for _ in range(46)]
    return -25, mix(*grains, length=0.9, loops=True)


def fill():
    """Into a glass that fills. Goes on without a seam."""
    bubbles = [(random.uniform(0, 1.2), random.uniform(0.1, 0.3),
                tone(0.1, lambda t, p=random.uniform(500, 1100): p * (1 + 3 * t), 0.035)) for _ in range(34)]
    return -24, mix((0, 0.5, noise(1.2, steady(0.4), steady(500), steady(1800))), *bubbles, length=1.2, loops=True)


def drink():
    """One gulp after the other, for as long as there is something left."""
    swallow = tone(0.16, glide((0, 250), (0.06, 180), (0.16, 400)), 0.07, 0.015, THROAT)
    return -24, mix((0, 1, swallow), (0.4, 0.85, swallow), length=0.8, loops=True)


def fry():
    """Fat in a pan. Goes on without a seam."""
    drops = [(random.uniform(0, 1.4), random.uniform(0.1, 0.5), noise(0.02, fade(0.002), steady(1200), steady(5000)))
             for _ in range(60)]
    return -25, mix((0, 0.35, noise(1.4, steady(0.5), steady(1500), steady(4800))), *drops, length=1.4, loops=True)


def _steady_hum():
    """One second of whole waves, which goes on without a seam: what fades out meets what fades in."""
    return mix((0, 1, tone(3, 100, 1000, 1, ((1, 0.3, 1), (2, 0.4, 1), (3, 0.4, 1), (4, 0.4, 1), (6, 0.3, 1), (7, 0.1, 1)))), length=1, loops=True)


def hum():
    """An oven at work."""
    return -25, _steady_hum()


def crackle():
    """Metal where it does not belong."""
    sparks = [(random.uniform(0, 1), random.uniform(0.3, 1), noise(0.03, fade(0.002), steady(900), steady(5500)))
              for _ in range(22)]
    return -25, mix((0, 0.2, _steady_hum()), *sparks, length=1, loops=True)


def ding():
    return -18, room(chime("G5", 1.2))


def ding_high():
    """It has been in there for too long."""
    return -18, room(mix(*((0.16 * i, 1, chime("C7", 0.7)) for i in range(3))))
