from words import *


def bigSplash():
    """From high up: a thump, a wall of water, and drops that come down after it."""
    drops = [(random.uniform(0.3, 1.0), random.uniform(0.1, 0.3),
              tone(0.1, lambda t, p=random.uniform(400, 900): p * (1 + 3 * t), 0.035)) for _ in range(22)]
    return -19, mix((0, 0.8, tone(0.3, lambda t: 130 - 160 * t, 0.1)),
                    (0.02, 1, noise(1.1, fade(0.22), steady(180), glide((0, 2600), (0.9, 500)))), *drops)


def lapping():
    """Small waves at the shore. Goes on without a seam."""
    waves = [(at, loud, noise(1.8, fade(0.5), steady(260), glide((0, 700), (0.5, 1500), (1.8, 500))))
             for at, loud in ((0.3, 0.8), (2.4, 1), (4.9, 0.7), (6.6, 0.9), (9.2, 1), (10.9, 0.6))]
    drops = [(random.uniform(0, 12), random.uniform(0.04, 0.12),
              tone(0.09, lambda t, p=random.uniform(420, 900): p * (1 + 4 * t), 0.03)) for _ in range(30)]
    return -23, mix(*waves, *drops, length=12, loops=True)
