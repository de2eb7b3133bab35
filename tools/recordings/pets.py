"""Paws, beaks and noses."""

import math
import random

from words import *


def woof(pitch):
    """Short and round: the mouth opens and shuts."""
    body = sing(0.16, glide((0, pitch * 0.8), (0.04, pitch * 1.25), (0.16, pitch * 0.7)), "o")
    return mix((0, 1, body), (0, 0.4, noise(0.14, fade(0.03), steady(300), steady(1800))))


def bark():
    return -19, room(woof(240), 0.15)


def bark_twice():
    return -19, room(mix((0, 1, woof(250)), (0.24, 0.9, woof(270))), 0.15)


def mewing(pitch, length):
    opens = sing(0.22, glide((0, 480 * pitch), (0.22, 640 * pitch)), "i")
    return -19, room(mix((0, 0.8, opens), (0.2, 1, sing(length, glide((0, 640 * pitch), (length, 420 * pitch)), "a"))), 0.1)


def meow():
    return mewing(1, 0.42)


def meow_long():
    return mewing(0.93, 0.55)


def meow_short():
    return mewing(1.09, 0.3)


def chirping(*tweets):
    """Each from one pitch to another."""
    tweet = lambda start, end: tone(0.09, glide((0, start), (0.09, end)), 0.05, 0.008)
    return -20, room(mix(*((0.12 * i, 1 - 0.2 * (i % 2), tweet(*pitches)) for i, pitches in enumerate(tweets))), 0.2)


def chirp():
    return chirping((2100, 2900), (2700, 2200), (2200, 3000))


def chirp_long():
    return chirping((2300, 3000), (2800, 2300), (2000, 2600), (2400, 3100))


def chirp_short():
    return chirping((2000, 2700), (2500, 2900))


def hiss():
    return -22, noise(0.8, lambda t: math.sin(math.pi * t / 0.8) ** 2, steady(2200), steady(5500))


def nibble():
    """Quick small teeth."""
    return -24, mix(*((0.09 * i, random.uniform(0.6, 1), noise(0.05, fade(0.006), steady(700), steady(3000))) for i in range(5)))


def steps(times, length):
    """Paws on grass. Goes on without a seam."""
    return -28, mix(*((at, random.uniform(0.7, 1), noise(0.09, fade(0.015), steady(120), steady(900))) for at in times),
                    length=length, loops=True)


def paws():
    return steps((0, 0.2, 0.4, 0.6), 0.8)


def paws_fast():
    return steps((0, 0.07, 0.26, 0.33), 0.52)


def slither():
    return -27, noise(1.2, lambda t: 0.5 - 0.5 * math.cos(2 * math.pi * t / 0.6), steady(500), steady(2400))


def hop():
    return -21, tone(0.3, glide((0, 260), (0.12, 520), (0.3, 380)), 0.1, 0.015)


def peep():
    """A mouse, and gone."""
    squeak = lambda pitch: tone(0.07, glide((0, pitch), (0.03, pitch * 1.25), (0.07, pitch)), 0.06, 0.008)
    return -21, mix((0, 1, squeak(2100)), (0.1, 0.8, squeak(2350)))
