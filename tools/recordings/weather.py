import math

from words import *


def thunder_far():
    return -26, thunder(3.2, ((0, 0.5), (0.7, 0.35), (1.5, 0.2)), 420)


def thunder_near():
    return -23, thunder(3.6, ((0, 0.9), (0.35, 0.7), (0.9, 0.45), (1.8, 0.25)), 620)


def thunder(seconds, rolls, brightness):
    """Rolls are (second, loudness). It grumbles, and frightens nobody."""
    def loudness(t):
        return sum(a * min((t - at) / 0.12, 1) * math.exp(-(t - at) / 0.7) for at, a in rolls if t > at)
    return noise(seconds, lambda t: loudness(t) * (0.8 + 0.2 * math.sin(t * 31)), lambda t: 200,
                 lambda t: brightness * math.exp(-t / 2))
