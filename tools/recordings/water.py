from words import *


def bigSplash():
    """From high up: a thump, a wall of water, and drops that come down after it."""
    drops = [(random.uniform(0.3, 1.0), random.uniform(0.1, 0.3),
              tone(0.1, lambda t, p=random.uniform(400, 900): p * (1 + 3 * t), 0.035)) for _ in range(22)]
    return -19, mix((0, 0.8, tone(0.3, lambda t: 130 - 160 * t, 0.1)),
                    (0.02, 1, noise(1.1, fade(0.22), steady(180), glide((0, 2600), (0.9, 500)))), *drops)
