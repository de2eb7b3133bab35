from words import *


def honk():
    """A small car says hello, twice."""
    horn = ((1, 0.5, 4), (2, 0.3, 4), (3, 0.18, 3), (4, 0.08, 2))
    beep = mix((0, 0.5, tone(0.16, 392, 0.5, 0.02, horn)), (0, 0.4, tone(0.16, 494, 0.5, 0.02, horn)))
    return 0.45, mix((0, 1, beep), (0.22, 1, beep))


def wheels():
    """Small wheels on a wooden floor. Goes on without a seam."""
    rumble = noise(0.8, steady(0.6), steady(90), steady(420))
    knocks = [(0.2 * i, 0.22 if i % 2 else 0.3, tone(0.08, 210 + 30 * (i % 2), 0.02)) for i in range(4)]
    return 0.35, mix((0, 1, rumble), *knocks, length=0.8, loops=True)


def engine():
    """A small friendly motor. Goes on without a seam."""
    putt = mix((0, 1, tone(0.07, 84, 0.03)), (0, 0.35, noise(0.06, fade(0.01), steady(120), steady(700))))
    return 0.3, mix(*((0.08 * i, 0.8 if i % 2 else 1, putt) for i in range(10)), length=0.8, loops=True)


def brakes():
    """A car comes to rest, and breathes out."""
    squeal = tone(0.35, glide((0, 760), (0.35, 610)), 0.25, 0.05, ((1, 0.3, 1), (2, 0.1, 1)))
    return 0.3, mix((0, 0.5, squeal), (0.2, 1, noise(0.4, fade(0.05), steady(500), steady(2600))))


def siren():
    """Two notes, low and soft. Goes on without a seam."""
    horn = ((1, 0.6, 4), (2, 0.2, 4), (3, 0.08, 3))
    return 0.3, mix((0, 1, tone(0.5, note("A4"), 3, 0.04, horn)), (0.5, 1, tone(0.5, note("D5"), 3, 0.04, horn)), length=1, loops=True)


def sleigh_bells():
    """Small bells in a trot. Goes on without a seam."""
    jingles = [(0.2 * i, 0.6 if i % 2 else 1, mix(*((0.012 * k, 0.5, tone(0.18, pitch, 0.05, 0.001, METAL))
                                                     for k, pitch in enumerate((2093, 2637, 3136))))) for i in range(4)]
    return 0.25, mix(*jingles, length=0.8, loops=True)
