import math

from words import *


def thunder_far():
    return -26, thunder(3.2, ((0, 0.5), (0.7, 0.35), (1.5, 0.2)), 420)


def thunder_near():
    return -23, thunder(3.6, ((0, 0.9), (0.35, 0.7), (0.9, 0.45), (1.8, 0.25)), 620)


def rain():
    """Falls on leaves and stones. Goes on without a seam."""
    drops = [(random.uniform(0, 6), random.uniform(0.05, 0.4) ** 1.5,
              tone(0.05, lambda t, p=random.uniform(900, 2600): p * (1 + 3 * t), 0.012, 0.002)) for _ in range(420)]
    return -22, mix((0, 0.5, air(6, lambda t: 0.9 + 0.1 * math.sin(math.pi * t / 1.5), steady(700), steady(4200))), *drops, length=6, loops=True)


def snowfall():
    """Hardly anything: snow swallows what else is heard. Goes on without a seam."""
    return -26, mix((0, 1, air(9, lambda t: 0.75 + 0.25 * math.sin(2 * math.pi * t / 4.5), steady(280), steady(700))), length=9, loops=True)


def thunder(seconds, rolls, brightness):
    """Rolls are (second, loudness). It grumbles, and frightens nobody."""
    def loudness(t):
        return sum(a * min((t - at) / 0.12, 1) * math.exp(-(t - at) / 0.7) for at, a in rolls if t > at)
    return noise(seconds, lambda t: loudness(t) * (0.8 + 0.2 * math.sin(t * 31)), lambda t: 200,
                 lambda t: brightness * math.exp(-t / 2))
