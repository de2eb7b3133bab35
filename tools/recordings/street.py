from words import *


def honk():
    """A small car says hello, twice."""
    horn = ((1, 0.5, 4), (2, 0.3, 4), (3, 0.18, 3), (4, 0.08, 2))
    beep = mix((0, 0.5, tone(0.16, 392, 0.5, 0.02, horn)), (0, 0.4, tone(0.16, 494, 0.5, 0.02, horn)))
    return -18, mix((0, 1, beep), (0.22, 1, beep))


def wheels():
    """Small wheels on a wooden floor. Goes on without a seam."""
    rumble = air(0.8, steady(0.6), steady(90), steady(420))
    knocks = [(0.2 * i, 0.22 if i % 2 else 0.3, tone(0.08, 210 + 30 * (i % 2), 0.02)) for i in range(4)]
    return -27, mix((0, 1, rumble), *knocks, length=0.8, loops=True)


def engine():
    """A small friendly motor. Goes on without a seam."""
    putt = mix((0, 0.3, tone(0.07, 84, 0.03)), (0, 0.5, tone(0.07, 420, 0.03, 0.006)), (0, 0.5, noise(0.07, fade(0.012), steady(300), steady(1200))))
    return -25, mix(*((0.08 * i, 0.8 if i % 2 else 1, putt) for i in range(10)), length=0.8, loops=True)


def brakes():
    """A car comes to rest, and breathes out."""
    squeal = tone(0.35, glide((0, 760), (0.35, 610)), 0.25, 0.05, ((1, 0.3, 1), (2, 0.1, 1)))
    return -23, mix((0, 0.5, squeal), (0.2, 1, noise(0.4, fade(0.05), steady(500), steady(2600))))


def siren():
    """Two notes, low and soft. Goes on without a seam."""
    horn = ((1, 0.6, 4), (2, 0.2, 4), (3, 0.08, 3))
    return -19, mix((0, 1, tone(0.5, note("A4"), 3, 0.04, horn)), (0.5, 1, tone(0.5, note("D5"), 3, 0.04, horn)), length=1, loops=True)


def sleigh_bells():
    """Small bells in a trot. Goes on without a seam."""
    jingles = [(0.2 * i, 0.6 if i % 2 else 1, mix(*((0.012 * k, 0.5, tone(0.18, pitch, 0.05, 0.001, METAL))
                                                     for k, pitch in enumerate((2093, 2637, 3136))))) for i in range(4)]
    return -24, mix(*jingles, length=0.8, loops=True)


def sleigh_wind():
    """Cold air below the runners, with a little glitter. Goes on without a seam."""
    wind = air(4, lambda t: 0.7 + 0.2 * math.sin(math.pi * t), steady(220), lambda t: 900 + 250 * math.sin(2 * math.pi * t / 4))
    glitter = [(0.5 * i + 0.1, 0.08, chime(name, 0.9)) for i, name in enumerate("E6 B6 G6 E7 D6 B6 G6 D7".split())]
    return -24, mix((0, 1, wind), *glitter, length=4, loops=True)


def street():
    """By day: far wheels, sparrows on a roof, a bicycle bell round the corner. Goes on without a seam."""
    town = air(14, lambda t: 0.35 + 0.12 * math.sin(2 * math.pi * t / 7), steady(70), steady(260))
    passing = noise(5, lambda t: 0.5 * math.sin(math.pi * t / 5) ** 2, steady(90), lambda t: 300 + 250 * math.sin(math.pi * t / 5))
    sparrow = tone(0.08, glide((0, 2900), (0.04, 3400), (0.08, 2700)), 0.05, 0.012)
    sparrows = [(start + 0.19 * i, 0.22 - 0.02 * i, sparrow) for start, count in ((1.1, 4), (4.6, 3), (8.2, 5), (12.3, 2)) for i in range(count)]
    bell = mix(*((0.09 * i, 0.5, tone(0.7, 2050, 0.25, 0.002, METAL)) for i in range(4)))
    return -22, mix((0, 1, town), (6.5, 1, passing), (0, 1, room(mix(*sparrows), 0.5, 0.8)), (3.2, 0.07, room(bell, 0.6, 0.8)),
                    length=14, loops=True)


def street_night():
    """The harbour laps at its wall, a ship answers from far out, one cricket is up. Goes on without a seam."""
    laps = [(2 * i + 0.3 * (i % 2), 0.5, noise(1.6, fade(0.5), steady(160), steady(620))) for i in range(8)]
    ship = tone(2.2, 98, 3, 0.4, ((1, 0.6, 1), (2, 0.3, 1), (3, 0.1, 1)))
    cricket = [value * max(math.sin(2 * math.pi * 26 * i / RATE), 0) ** 2 for i, value in enumerate(tone(0.7, 3100, 9, 0.08))]
    return -23, mix(*laps, (5.5, 0.12, room(ship, 0.6, 1)), *((start, 0.22, cricket) for start in (1, 3.4, 9.2, 12.1)), length=16, loops=True)
