"""Paws, beaks and noses."""

import math
import random

from words import *


def woof(pitch):
    """Short and round: the mouth opens and shuts."""
    body = sing(0.16, glide((0, pitch * 0.8), (0.04, pitch * 1.25), (0.16, pitch * 0.7)), "o")
    return mix((0, 1, body), (0, 0.4, noise(0.14, fade(0.03), steady(300), steady(1800))))


def bark():
    return 0.5, room(woof(240), 0.15)


def bark_twice():
    return 0.5, room(mix((0, 1, woof(250)), (0.24, 0.9, woof(270))), 0.15)


def meow():
    return 0.4, room(mix((0, 0.8, sing(0.22, glide((0, 480), (0.22, 640)), "i")), (0.2, 1, sing(0.42, glide((0, 640), (0.42, 420)), "a"))), 0.1)


def chirp():
    tweet = lambda start, end: tone(0.09, glide((0, start), (0.09, end)), 0.05, 0.008)
    return 0.3, room(mix((0, 1, tweet(2100, 2900)), (0.12, 0.8, tweet(2700, 2200)), (0.24, 1, tweet(2200, 3000))), 0.2)


def hiss():
    return 0.25, noise(0.8, lambda t: math.sin(math.pi * t / 0.8) ** 2, steady(2200), steady(5500))


def nibble():
    """Quick small teeth."""
    return 0.35, mix(*((0.09 * i, random.uniform(0.6, 1), noise(0.05, fade(0.006), steady(700), steady(3000))) for i in range(5)))


def steps(times, length):
    """Paws on grass. Goes on without a seam."""
    return 0.2, mix(*((at, random.uniform(0.7, 1), noise(0.09, fade(0.015), steady(120), steady(900))) for at in times),
                    length=length, loops=True)


def paws():
    return steps((0, 0.2, 0.4, 0.6), 0.8)


def paws_fast():
    return steps((0, 0.07, 0.26, 0.33), 0.52)


def slither():
    return 0.15, noise(1.2, lambda t: 0.5 - 0.5 * math.cos(2 * math.pi * t / 0.6), steady(500), steady(2400))


def hop():
    return 0.4, tone(0.3, glide((0, 260), (0.12, 520), (0.3, 380)), 0.1, 0.015)


def peep():
    """A mouse, and gone."""
    squeak = lambda pitch: tone(0.07, glide((0, pitch), (0.03, pitch * 1.25), (0.07, pitch)), 0.06, 0.008)
    return 0.3, mix((0, 1, squeak(2100)), (0.1, 0.8, squeak(2350)))
