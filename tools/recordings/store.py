"""What shops sound like."""

from words import *


def beep():
    """Something has been scanned."""
    return -20, tone(0.16, note("B5"), 0.5, 0.004, ((1, 1, 1), (3, 0.12, 1)))


def drawer():
    """A till springs open."""
    return -18, mix((0, 0.5, noise(0.14, fade(0.03), steady(300), steady(2400))), (0.05, 0.9, chime("E6", 1.1)), (0.12, 0.8, chime("B6", 1.1)))


def shutter():
    """A camera."""
    tooth = noise(0.05, fade(0.008), steady(900), steady(6500))
    return -24, mix((0, 1, tooth), (0.07, 0.8, tooth), (0.1, 0.25, noise(0.4, fade(0.2), steady(500), steady(1500))))


def copier():
    """Light runs along below the glass."""
    hum_ = noise(1.1, lambda t: 0.6 * math.sin(math.pi * min(t / 1.1, 1)), glide((0, 250), (1.1, 420)), glide((0, 800), (1.1, 1300)))
    return -23, mix((0, 1, hum_), (0, 0.4, tone(1.1, glide((0, 360), (0.9, 540)), 0.8, 0.1)), (1.0, 0.6, noise(0.08, fade(0.01), steady(700), steady(3800))))


def chalk():
    """Some strokes on a board."""
    strokes = ((0, 0.8), (0.24, 0.6), (0.5, 0.9), (0.72, 0.6))
    return -23, mix(*((at, loud, noise(0.17, lambda t: math.sin(math.pi * min(t / 0.17, 1)), steady(2400), steady(6200))) for at, loud in strokes))


def wipe():
    """A wet sponge."""
    return -24, noise(0.45, lambda t: math.sin(math.pi * min(t / 0.45, 1)) ** 2, steady(350), steady(1500))


def spray():
    """A can, as long as it is held. Goes on without a seam."""
    return -24, mix((0, 1, air(1, steady(0.8), steady(3200), steady(8500))), length=1, loops=True)


def scribble():
    """A pen."""
    return -25, mix(*((0.09 * i, 0.5 + 0.4 * (i % 2), noise(0.08, lambda t: math.sin(math.pi * min(t / 0.08, 1)), steady(1500), steady(4000))) for i in range(7)))
