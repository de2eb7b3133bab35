#!/usr/bin/python3
"""tools/sounds.py [NAME...]: makes the sounds in content/sounds, all of them or those named. Each is a function here.

Warm and soft, since small children hold the speaker to their ear: no sharp attacks, little above 6 kHz.
"""

import ctypes
import math
import pathlib
import random
import sys

RATE = 44100  # samples per second
FOLDER = pathlib.Path(__file__).parent.parent / "content" / "sounds"


# --- what sounds are made of: lists of samples ---

def tone(seconds, pitch, decay, attack=0.003, partials=((1, 1, 1),)):
    """Rings out. The pitch in Hz can be a function of time; partials are (times the pitch, loudness, decay)."""
    samples, phase = [], 0.0
    for i in range(int(seconds * RATE)):
        t = i / RATE
        phase += 2 * math.pi * (pitch(t) if callable(pitch) else pitch) / RATE
        value = sum(a * math.exp(-t / (decay * d)) * math.sin(phase * n) for n, a, d in partials)
        samples.append(value * min(t / attack, 1) * min((1 - t / seconds) * 3, 1))
    return samples


def noise(seconds, loudness, low, high):
    """Breath between two frequencies in Hz; they and the loudness are functions of time."""
    samples, lower, below, above = [], 0.0, 0.0, 0.0
    for i in range(int(seconds * RATE)):
        t = i / RATE
        soften = 1 - math.exp(-2 * math.pi * high(t) / RATE)
        lower += (random.uniform(-1, 1) - lower) * soften
        below += (lower - below) * soften
        above += (below - above) * (1 - math.exp(-2 * math.pi * low(t) / RATE))
        samples.append((below - above) * loudness(t))
    return samples


def pluck(seconds, pitch, softness=0.5):
    """A nylon string."""
    length = max(int(RATE / pitch), 2)
    string = [random.uniform(-1, 1) for _ in range(length)]
    for _ in range(4):  # a thumb, no plectrum
        string = [(string[i - 1] + string[i]) / 2 for i in range(length)]
    samples = []
    for i in range(int(seconds * RATE)):
        value = string[i % length]
        string[i % length] = 0.996 * ((1 - softness) * value + softness * string[(i + 1) % length])
        samples.append(value * min((1 - i / RATE / seconds) * 3, 1))
    return samples


def mix(*parts, length=None, loops=False):
    """Parts are (second, loudness, samples). In a loop what rings beyond the end is heard at the beginning."""
    count = int(length * RATE) if length else max(int(at * RATE) + len(samples) for at, _, samples in parts)
    mixed = [0.0] * count
    for at, loudness, samples in parts:
        start = int(at * RATE)
        for i, value in enumerate(samples):
            if loops:
                mixed[(start + i) % count] += loudness * value
            elif start + i < count:
                mixed[start + i] += loudness * value
    return mixed


def room(samples, size=0.2, tail=0.4):
    """The echo of a small room."""
    wet = samples + [0.0] * int(tail * RATE)
    echo = [0.0] * len(wet)
    for delay in (0.0297, 0.0371, 0.0411, 0.0437):
        step, damped = int(delay * RATE), 0.0
        comb = [0.0] * len(wet)
        for i, value in enumerate(wet):
            damped += ((comb[i - step] if i >= step else 0.0) - damped) * 0.6
            comb[i] = value + 0.7 * damped
            echo[i] += comb[i] / 4
    return [dry + size * late for dry, late in zip(wet, echo)]


def fade(peak):
    """A hill from 0 to 1 and back, its top at this time."""
    return lambda t: t / peak if t < peak else math.exp(-(t - peak) / peak)


def glide(*points):
    """Straight lines through (second, value)."""
    def at(t):
        for (t0, v0), (t1, v1) in zip(points, points[1:]):
            if t < t1:
                return v0 + (v1 - v0) * max(t - t0, 0) / (t1 - t0)
        return points[-1][1]
    return at


def steady(value):
    return lambda t: value


# --- instruments ---

WOOD = ((1, 1, 1), (3.9, 0.25, 0.25), (9.2, 0.08, 0.1))
METAL = ((1, 1, 1), (2.01, 0.45, 0.7), (2.76, 0.2, 0.45), (5.4, 0.12, 0.2))


def note(name):
    """The pitch of "C4", "F#5"."""
    steps = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
    half_tones = steps[name[0]] + name.count("#") + 12 * (int(name[-1]) - 4)
    return 261.63 * 2 ** (half_tones / 12)


def marimba(name, seconds=1.2):
    return tone(seconds, note(name), 0.28, partials=WOOD)


def chime(name, seconds=2.0):
    return tone(seconds, note(name), 0.6, partials=METAL)


# --- the sounds, and how loud each is at its loudest ---

def bell():
    return 0.6, room(mix((0, 1, chime("E6", 1.6)), (0, 0.3, tone(1.6, note("E6") * 1.003, 0.5))))


def radio():
    """A tune for the kitchen, eight bars, over and over."""
    beat = 0.5
    melody = ("E5 . G5 . A5 . G5 E5 | C5 . D5 E5 . . C5 . | A4 . C5 . D5 . E5 C5 | D5 . . . . . G4 . |"
              "E5 . G5 . A5 . G5 E5 | C6 . B5 A5 . . G5 . | A5 G5 E5 . D5 . E5 D5 | C5 . . . . . . .")
    chords = ("C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "G2 D4 G4", "C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "C3 E4 G4")
    parts = [(i * beat / 2, 0.5, marimba(name)) for i, name in enumerate(melody.replace("|", "").split())
             if name != "."]
    for bar, chord in enumerate(chords):
        bass, *upper = chord.split()
        for half in (0, 1):
            start = (bar * 4 + half * 2) * beat
            parts.append((start, 0.55, tone(0.9, note(bass), 0.35, 0.01, ((1, 1, 1), (2, 0.3, 0.6)))))
            parts += [(start + beat + 0.012 * i, 0.5, pluck(0.6, note(name))) for i, name in enumerate(upper)]
            for offbeat in (0.5, 1.5):
                parts.append((start + offbeat * beat, 0.25,
                              noise(0.08, fade(0.012), steady(2500), steady(6000))))
    return 0.5, mix(*parts, length=len(chords) * 4 * beat, loops=True)


def tune(beat, melody, chords, loops=False):
    """Three beats to the bar: a low string, two high ones, and the melody above."""
    parts = [(i * beat, 0.5, marimba(name)) for i, name in enumerate(melody.split()) if name != "."]
    for bar, chord in enumerate(chords):
        bass, *upper = chord.split()
        parts.append((bar * 3 * beat, 0.6, pluck(1.2, note(bass))))
        parts += [((bar * 3 + 1 + i) * beat, 0.35, pluck(0.7, note(name))) for i in (0, 1) for name in upper]
    return 0.5, mix(*parts, length=len(chords) * 3 * beat if loops else None, loops=loops)


def promenade():
    """The main menu's."""
    return tune(0.34, "E5 . G5 C5 . . A5 . G5 E5 . . D5 E5 D5 C5 . A4 D5 . F5 G5 . . "
                      "E5 . G5 C6 . . A5 B5 A5 G5 . E5 F5 . D5 B4 . D5 C5 . . . . G4",
                ("C3 E4 G4", "C3 E4 G4", "F2 F4 A4", "C3 E4 G4", "G2 D4 F4", "A2 E4 A4", "D3 F4 A4", "G2 D4 F4",
                 "C3 E4 G4", "C3 E4 G4", "F2 F4 A4", "C3 E4 G4", "D3 F4 A4", "G2 D4 F4", "C3 E4 G4", "G2 D4 F4"), loops=True)


def waltz():
    return tune(0.36, "G4 C5 E5 G5 . E5 F5 D5 B4 G4 . . A4 C5 F5 E5 . C5 D5 B4 G4 C5 . .",
                ("C3 E4 G4", "C3 E4 G4", "G2 D4 F4", "G2 D4 F4", "F2 F4 A4", "C3 E4 G4", "G2 D4 F4", "C3 E4 G4"))


def lullaby():
    return tune(0.55, "E5 . E5 G5 . . E5 . E5 G5 . . E5 G5 C6 B5 . A5 A5 . G5 C5 . .",
                ("C3 E4 G4", "C3 E4 G4", "C3 E4 G4", "C3 E4 G4", "A2 E4 A4", "F2 F4 A4", "G2 D4 F4", "C3 E4 G4"))


def hoot():
    """An owl, far back in the room."""
    call = lambda seconds: tone(seconds, lambda t: 330 + 40 * math.sin(math.pi * min(t / seconds, 1)), 0.5, 0.06, ((1, 1, 1), (2, 0.12, 0.6)))
    return 0.35, room(mix((0, 1, call(0.3)), (0.42, 0.8, call(0.2)), (0.68, 1, call(0.55))))


def tick():
    return 0.35, tone(0.09, 1250, 0.012, 0.0008, WOOD)


def tock():
    return 0.35, tone(0.09, 930, 0.014, 0.0008, WOOD)


def click():
    return 0.4, tone(0.12, glide((0, 620), (0.03, 480)), 0.022, 0.0015, WOOD)


def pop():
    return 0.5, tone(0.16, glide((0, 320), (0.07, 900)), 0.035, 0.006)


def land_soft():
    return 0.5, mix((0, 1, tone(0.25, glide((0, 150), (0.06, 85)), 0.05, 0.006)),
                    (0, 1.2, noise(0.25, fade(0.018), steady(60), steady(420))))


def land_hard():
    return 0.6, mix((0, 1, tone(0.3, glide((0, 210), (0.05, 110)), 0.055, 0.002)),
                    (0, 0.4, tone(0.3, 390, 0.03, 0.001, WOOD)),
                    (0, 0.8, noise(0.3, fade(0.006), steady(150), steady(1800))))


def clink():
    porcelain = ((1, 1, 1), (1.51, 0.6, 0.7), (2.27, 0.35, 0.5), (2.93, 0.15, 0.3))
    return 0.4, mix((0, 1, tone(0.5, 1960, 0.09, 0.001, porcelain)),
                    (0.055, 0.35, tone(0.45, 2080, 0.07, 0.001, porcelain)))


def squeak():
    rubber = tuple((n, 1 / n ** 1.6, 9) for n in range(1, 7))
    squeeze = tone(0.14, glide((0, 620), (0.05, 980), (0.14, 900)), 1, 0.02, rubber)
    release = tone(0.16, glide((0, 840), (0.16, 560)), 1, 0.02, rubber)
    soften = lambda samples: [v * math.sin(math.pi * i / len(samples)) ** 0.7 for i, v in enumerate(samples)]
    return 0.4, mix((0, 1, soften(squeeze)), (0.15, 0.6, soften(release)))


def bounce():
    return 0.55, mix((0, 1, tone(0.3, glide((0, 170), (0.03, 260), (0.3, 190)), 0.06, 0.003,
                               ((1, 1, 1), (2.1, 0.3, 0.5)))),
                     (0, 0.5, noise(0.1, fade(0.008), steady(200), steady(1500))))


def jingle():
    """Says hello when the game starts."""
    parts = [(0.14 * i, 0.8, marimba(name)) for i, name in enumerate("G4 C5 E5 G5".split())]
    parts += [(0.7 + 0.02 * i, 0.5, marimba(name)) for i, name in enumerate("C4 G4 E5 C6".split())]
    parts += [(0.7, 0.35, chime("C6")), (0.98, 0.22, chime("E6")), (1.26, 0.18, chime("G6"))]
    return 0.6, room(mix(*parts))


def reveal():
    """Something lovely appears."""
    return 0.5, room(mix(*((0.07 * i, 0.6, chime(name, 1.2)) for i, name in enumerate("C6 E6 G6 C7".split()))))


def fanfare():
    """A toy trumpet has something to tell."""
    brass = tuple((n, 1 / n ** 1.4, 9) for n in range(1, 7))
    blow = lambda name, seconds: tone(seconds, note(name), 1, 0.025, brass)
    return 0.4, room(mix((0, 1, blow("G4", 0.14)), (0.17, 1, blow("C5", 0.14)), (0.34, 1, blow("E5", 0.14)), (0.51, 1, blow("G5", 0.5))))


def drum():
    """Two beats on a small one."""
    beat = mix((0, 1, tone(0.35, glide((0, 230), (0.05, 150)), 0.07, 0.002, ((1, 1, 1), (1.6, 0.5, 0.6), (2.3, 0.3, 0.4)))),
               (0, 0.4, noise(0.15, fade(0.008), steady(400), steady(3000))))
    return 0.55, mix((0, 1, beat), (0.16, 0.7, beat))


def spinning():
    """A top, until it tires."""
    return 0.3, tone(1.8, lambda t: 330 - 70 * t + 6 * math.sin(38 * t), 1.1, 0.1, ((1, 1, 1), (2, 0.35, 1), (3, 0.12, 1)))


def door():
    """The latch, then wood against wood."""
    return 0.5, mix((0, 0.3, tone(0.1, 1100, 0.01, 0.001, WOOD)), (0.05, 0.35, tone(0.1, 760, 0.012, 0.001, WOOD)),
                    (0.08, 0.4, noise(0.35, lambda t: math.sin(math.pi * t / 0.35) ** 2, steady(90),
                                      glide((0, 300), (0.2, 900), (0.35, 300)))),
                    (0.4, 1, tone(0.3, glide((0, 140), (0.05, 95)), 0.06, 0.003, ((1, 1, 1), (2.7, 0.3, 0.5)))))


def thunder_far():
    return 0.45, thunder(3.2, ((0, 0.5), (0.7, 0.35), (1.5, 0.2)), 150)


def thunder_near():
    return 0.6, thunder(3.6, ((0, 0.9), (0.35, 0.7), (0.9, 0.45), (1.8, 0.25)), 230)


def thunder(seconds, rolls, brightness):
    """Rolls are (second, loudness). It grumbles, and frightens nobody."""
    def loudness(t):
        return sum(a * min((t - at) / 0.12, 1) * math.exp(-(t - at) / 0.7) for at, a in rolls if t > at)
    return noise(seconds, lambda t: loudness(t) * (0.8 + 0.2 * math.sin(t * 31)), lambda t: 30,
                 lambda t: brightness * math.exp(-t / 2))


def whoosh():
    return 0.4, noise(0.5, lambda t: math.sin(math.pi * t / 0.5) ** 2, glide((0, 200), (0.22, 900), (0.5, 250)),
                      glide((0, 500), (0.22, 2600), (0.5, 600)))


def puff():
    return 0.7, noise(0.45, fade(0.035), steady(120), glide((0, 1800), (0.3, 500)))


def land_wood():
    return 0.5, mix((0, 1, tone(0.25, glide((0, 300), (0.03, 255)), 0.035, 0.0015, WOOD)),
                    (0, 0.6, noise(0.1, fade(0.006), steady(150), steady(1400))))


def land_plastic():
    return 0.4, mix((0, 1, tone(0.16, 540, 0.02, 0.0015, WOOD)), (0.06, 0.4, tone(0.12, 600, 0.015, 0.0015, WOOD)))


def land_metal():
    return 0.35, mix((0, 1, tone(0.6, 690, 0.11, 0.0015, METAL)), (0, 0.7, tone(0.2, 180, 0.04, 0.003)))


def land_paper():
    return 0.35, mix(*((at, loudness, noise(0.09, fade(0.012), steady(900), steady(4500)))
                       for at, loudness in ((0, 1), (0.05, 0.6), (0.11, 0.35))))


def bite():
    """A crisp apple."""
    crumbs = [(random.uniform(0, 0.12), random.uniform(0.3, 1),
               noise(0.03, fade(0.003), steady(400), steady(3200))) for _ in range(14)]
    return 0.5, mix((0, 0.8, noise(0.18, fade(0.01), steady(200), steady(1500))), *crumbs)


def gulp():
    return 0.5, mix((0, 1, tone(0.14, glide((0, 260), (0.06, 190), (0.14, 430)), 0.06, 0.015)),
                    (0.17, 0.7, tone(0.14, glide((0, 230), (0.06, 170), (0.14, 380)), 0.06, 0.015)))


def snore(pitch=34, tint=520):
    """In with a purr, out with a sigh."""
    purr = lambda t: math.sin(math.pi * t / 1.1) * (0.25 + max(math.sin(2 * math.pi * pitch * t), 0) ** 2)
    sigh = lambda t: 0.12 * math.sin(math.pi * t / 1.1) ** 2
    return 0.35, mix((0, 1, noise(1.1, purr, steady(90), steady(tint))),
                     (1.3, 1, noise(1.1, sigh, steady(300), steady(2 * tint))), length=2.8)


def snore_small():
    return snore(46, 900)


def whistle():
    """A toy train."""
    pipe = ((1, 1, 9), (2, 0.2, 9), (3, 0.1, 9))
    blow = lambda seconds: mix((0, 1, tone(seconds, note("G5"), 1, 0.03, pipe)), (0, 0.7, tone(seconds, note("B5"), 1, 0.03, pipe)),
                               (0, 0.2, noise(seconds, fade(0.05), steady(1500), steady(5000))))
    return 0.35, room(mix((0, 1, blow(0.22)), (0.3, 1, blow(0.5))))


def slice():
    """A blade goes through something juicy."""
    return 0.45, mix((0, 1, noise(0.16, fade(0.03), glide((0, 700), (0.16, 1600)), glide((0, 2600), (0.16, 5200)))),
                     (0.05, 0.8, noise(0.12, fade(0.015), steady(250), steady(1700))), (0.05, 0.4, tone(0.12, 210, 0.03, 0.003)))


def splash():
    drops = [(random.uniform(0.05, 0.4), random.uniform(0.1, 0.3),
              tone(0.09, lambda t, p=random.uniform(500, 1000): p * (1 + 4 * t), 0.03)) for _ in range(12)]
    return 0.45, mix((0, 1, noise(0.5, fade(0.05), steady(300), glide((0, 3200), (0.5, 900)))), *drops)


def crack():
    """A rotten branch."""
    return 0.45, mix(*((at, loud, tone(0.08, pitch, 0.012, 0.001, WOOD)) for at, loud, pitch in
                       ((0, 0.6, 420), (0.07, 0.5, 360), (0.12, 1, 300), (0.2, 0.5, 390))))


def oh_no():
    """Lost, but not badly."""
    return 0.45, room(mix(*((0.17 * i, 1, marimba(name)) for i, name in enumerate("G4 E4 D4 C4".split()))))


def record():
    """Better than ever."""
    parts = [(0.12 * i, 0.8, marimba(name)) for i, name in enumerate("C5 E5 G5 C6 G5 C6".split())]
    return 0.5, room(mix(*parts, (0.62, 0.4, chime("E6")), (0.62, 0.3, chime("G6"))))


def hurry():
    """Time is running out. Goes on without a seam."""
    return 0.3, mix((0, 1, tick()[1]), (0.25, 0.7, tock()[1]), length=0.5, loops=True)


def hurry_more():
    return 0.35, mix((0, 1, tick()[1]), (0.125, 0.7, tock()[1]), length=0.25, loops=True)


def arcade():
    """For the little games on the phone: four quick bars, over and over."""
    beat = 0.2
    melody = "C5 . E5 G5 . E5 A5 . G5 . E5 . D5 E5 . . F5 . A5 C6 . A5 G5 . E5 . D5 . C5 . . ."
    parts = [(i * beat, 0.45, marimba(name, 0.6)) for i, name in enumerate(melody.split()) if name != "."]
    for bar, chord in enumerate(("C3 G4", "C3 G4", "F2 A4", "G2 D4")):
        bass, upper = chord.split()
        for half in (0, 4):
            parts.append(((bar * 8 + half) * beat, 0.5, pluck(0.5, note(bass))))
            parts.append(((bar * 8 + half + 2) * beat, 0.3, pluck(0.4, note(upper))))
    return 0.35, mix(*parts, length=32 * beat, loops=True)


def deflate():
    """A balloon lets go of its air, and squeaks about it."""
    lips = tuple((n, 1 / n ** 1.4, 9) for n in range(1, 7))
    wobble = lambda t: (880 - 420 * t) * (1 + 0.05 * math.sin(t * 90))
    return 0.35, mix((0, 1, tone(0.8, wobble, 1.2, 0.03, lips)), (0, 0.7, noise(0.9, fade(0.1), steady(900), steady(4200))))


def bang():
    """A balloon bursts: short, and not too loud."""
    return 0.5, room(mix((0, 1, noise(0.12, fade(0.004), steady(200), steady(3800))),
                         (0, 0.8, tone(0.14, glide((0, 420), (0.06, 130)), 0.03, 0.001))), 0.15, 0.2)


def zipper():
    teeth = [(0.012 * i, 0.5 + 0.02 * i, tone(0.02, 900 + 32 * i, 0.006, 0.0008, WOOD)) for i in range(24)]
    return 0.3, mix((0, 0.5, noise(0.32, fade(0.14), steady(900), steady(4600))), *teeth)


def motor():
    """Of a toy, on two batteries. Goes on without a seam."""
    hum = tuple((n, 1 / n ** 1.5, 99) for n in (1, 2, 3, 4, 6))
    return 0.25, mix((0, 1, [value * (0.8 + 0.2 * math.sin(2 * math.pi * 15 * i / RATE)) for i, value in enumerate(tone(2.4, 150, 99, 0.0001, hum)[:int(0.8 * RATE)])]),
                     (0, 0.25, noise(0.8, steady(0.4), steady(600), steady(2200))), length=0.8, loops=True)


def croak():
    throat = tuple((n, 1 / n ** 1.1, 9) for n in range(1, 12))
    def call(seconds, pitch):
        return [value * max(math.sin(2 * math.pi * 34 * i / RATE), 0) ** 0.7 for i, value in enumerate(tone(seconds, pitch, 1, 0.02, throat))]
    return 0.35, mix((0, 0.8, call(0.2, 190)), (0.24, 1, call(0.34, 165)))


def xylophone_c():
    return 0.5, marimba("C5")


def xylophone_d():
    return 0.5, marimba("D5")


def xylophone_e():
    return 0.5, marimba("E5")


def xylophone_g():
    return 0.5, marimba("G5")


def xylophone_a():
    return 0.5, marimba("A5")


def toot():
    """What everybody laughs about."""
    cheeks = tuple((n, 1 / n ** 1.3, 9) for n in range(1, 9))
    buzz = tone(0.42, glide((0, 105), (0.12, 150), (0.42, 82)), 1, 0.03, cheeks)
    return 0.4, [value * (0.65 + 0.35 * math.sin(i / RATE * 2 * math.pi * 23)) for i, value in enumerate(buzz)]


def honk():
    """A small car says hello, twice."""
    horn = ((1, 0.5, 4), (2, 0.3, 4), (3, 0.18, 3), (4, 0.08, 2))
    beep = mix((0, 0.5, tone(0.16, 392, 0.5, 0.02, horn)), (0, 0.4, tone(0.16, 494, 0.5, 0.02, horn)))
    return 0.45, mix((0, 1, beep), (0.22, 1, beep))


def rustle():
    """Leaves that are shaken."""
    return 0.4, noise(0.7, lambda t: math.exp(-t * 4) * (0.6 + 0.4 * math.sin(t * 60)), steady(900), steady(4200))


def water():
    """Runs out of a can, for as long as it is held. Goes on without a seam."""
    bubbles = [(random.uniform(0, 1.5), random.uniform(0.05, 0.16),
                tone(0.09, lambda t, p=random.uniform(420, 900): p * (1 + 4 * t), 0.03)) for _ in range(26)]
    stream = noise(1.5, steady(0.5), steady(700), steady(2600))
    return 0.3, mix((0, 1, stream), *bubbles, length=1.5, loops=True)


def wheels():
    """Small wheels on a wooden floor. Goes on without a seam."""
    rumble = noise(0.8, steady(0.6), steady(90), steady(420))
    knocks = [(0.2 * i, 0.22 if i % 2 else 0.3, tone(0.08, 210 + 30 * (i % 2), 0.02)) for i in range(4)]
    return 0.35, mix((0, 1, rumble), *knocks, length=0.8, loops=True)


# --- animals, and what grows ---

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


def sprout():
    """Something small comes up, and is proud of it."""
    return 0.35, mix(*((0.11 * i, 0.7, marimba(name, 0.6)) for i, name in enumerate("C5 E5 G5".split())))


def pour():
    """Seeds run out of a packet. Goes on without a seam."""
    grains = [(random.uniform(0, 0.9), random.uniform(0.2, 1), noise(0.02, fade(0.002), steady(1500), steady(5500))) for _ in range(46)]
    return 0.25, mix(*grains, length=0.9, loops=True)


def fill():
    """Into a glass that fills. Goes on without a seam."""
    bubbles = [(random.uniform(0, 1.2), random.uniform(0.1, 0.3),
                tone(0.1, lambda t, p=random.uniform(500, 1100): p * (1 + 3 * t), 0.035)) for _ in range(34)]
    return 0.3, mix((0, 0.5, noise(1.2, steady(0.4), steady(500), steady(1800))), *bubbles, length=1.2, loops=True)


def drink():
    """One gulp after the other, for as long as there is something left."""
    swallow = tone(0.16, glide((0, 250), (0.06, 180), (0.16, 400)), 0.07, 0.015)
    return 0.5, mix((0, 1, swallow), (0.4, 0.85, swallow), length=0.8, loops=True)


def fry():
    """Fat in a pan. Goes on without a seam."""
    drops = [(random.uniform(0, 1.4), random.uniform(0.1, 0.5), noise(0.02, fade(0.002), steady(1200), steady(5000)))
             for _ in range(60)]
    return 0.22, mix((0, 0.35, noise(1.4, steady(0.5), steady(1500), steady(4800))), *drops, length=1.4, loops=True)


def _steady_hum():
    """One second of whole waves, which goes on without a seam: what fades out meets what fades in."""
    return mix((0, 1, tone(3, 100, 1000, 1, ((1, 1, 1), (2, 0.5, 1), (3, 0.2, 1)))), length=1, loops=True)


def hum():
    """An oven at work."""
    return 0.2, _steady_hum()


def crackle():
    """Metal where it does not belong."""
    sparks = [(random.uniform(0, 1), random.uniform(0.3, 1), noise(0.03, fade(0.002), steady(900), steady(5500)))
              for _ in range(22)]
    return 0.35, mix((0, 0.2, _steady_hum()), *sparks, length=1, loops=True)


def ding():
    return 0.5, room(chime("G5", 1.2))


def ding_high():
    """It has been in there for too long."""
    return 0.5, room(mix(*((0.16 * i, 1, chime("C7", 0.7)) for i in range(3))))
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


# --- voices: laugh_woman, cry_baby and so on ---

VOWELS = {"a": (850, 1250), "o": (520, 950), "u": (360, 800), "i": (330, 2300), "m": (260, 1100)}  # where they ring
VOICES = {"woman": 235, "boy": 320, "baby": 420}  # Hz


def sing(seconds, pitch, vowel, tremble=0.0):
    """A syllable. The pitch is a function of time."""
    samples, phase, rings = [], 0.0, VOWELS[vowel]
    for i in range(int(seconds * RATE)):
        t = i / RATE
        now = pitch(t) * (1 + (0.012 + tremble) * math.sin(2 * math.pi * 6.5 * t))
        phase += 2 * math.pi * now / RATE
        value = sum(math.sin(n * phase) / n ** 0.6 * sum(1 / (1 + ((n * now - ring) / 130) ** 2) for ring in rings)
                    for n in range(1, int(3200 / now) + 1))
        samples.append(value * min(t / 0.03, 1) * min((1 - t / seconds) * 4, 1))
    return samples


def syllables(*parts):
    """Each (second, loudness, length, pitch at its start, at its end, vowel), with a little breath before it."""
    def say(voice):
        sung = [(at + 0.03, loud, sing(length, glide((0, voice * start), (length, voice * end)), vowel))
                for at, loud, length, start, end, vowel in parts]
        breath = [(at, 0.35 * loud, noise(0.09, fade(0.03), steady(900), steady(3500)))
                  for at, loud, length, start, end, vowel in parts if vowel != "m"]
        return 0.42, room(mix(*sung, *breath), 0.1, 0.2)
    return say


FEELINGS = {
    "laugh": syllables((0, 1, 0.13, 1.5, 1.35, "a"), (0.17, 1, 0.13, 1.45, 1.25, "a"), (0.34, 0.9, 0.13, 1.35, 1.15, "a"),
                       (0.51, 0.8, 0.2, 1.25, 0.95, "a")),
    "smile": syllables((0, 0.9, 0.12, 1.2, 1.35, "i"), (0.16, 1, 0.2, 1.45, 1.3, "i")),
    "normal": syllables((0, 1, 0.28, 1.05, 0.95, "m")),
    "wonder": syllables((0, 1, 0.3, 1.0, 1.5, "o"), (0.3, 0.9, 0.28, 1.5, 1.15, "u")),
    "angry": syllables((0, 1, 0.16, 0.95, 0.85, "m"), (0.2, 1, 0.24, 0.9, 0.65, "u")),
    "cry": syllables((0, 1, 0.45, 1.45, 1.1, "a"), (0.55, 0.7, 0.12, 1.15, 1.05, "u"), (0.7, 0.7, 0.12, 1.1, 1.0, "u"),
                     (0.9, 0.9, 0.4, 1.3, 0.9, "a")),
}


def voiced(feeling, who):
    def sound():
        return FEELINGS[feeling](VOICES[who])
    sound.__name__ = f"{feeling}_{who}"
    return sound


SOUNDS = (bark, bark_twice, meow, chirp, hiss, nibble, paws, paws_fast, slither, hop, sprout, pour,
          fill, drink, fry, hum, crackle, ding, ding_high, honk, rustle, water, wheels, bell, radio, waltz, lullaby, hoot, tick, tock, click, pop, squeak, bounce, jingle, door, whoosh, puff, clink,
          reveal, fanfare, drum, spinning,
          engine, brakes, siren, sleigh_bells,
          land_soft, land_hard, land_wood, land_plastic, land_metal, land_paper, bite, gulp, snore, snore_small, toot,
          thunder_far, thunder_near, *(voiced(feeling, who) for feeling in FEELINGS for who in VOICES),
          whistle, deflate, bang, zipper, motor, croak, xylophone_c, xylophone_d, xylophone_e, xylophone_g, xylophone_a,
          promenade,
          slice, splash, crack, oh_no, record, hurry, hurry_more, arcade)


# --- files ---

class Info(ctypes.Structure):
    _fields_ = [("frames", ctypes.c_int64), ("rate", ctypes.c_int), ("channels", ctypes.c_int),
                ("format", ctypes.c_int), ("sections", ctypes.c_int), ("seekable", ctypes.c_int)]


def write(path, samples):
    library = ctypes.CDLL("libsndfile.so.1")
    library.sf_open.restype = ctypes.c_void_p
    ogg_vorbis, for_writing, block = 0x200060, 0x20, 1024
    info = Info(rate=RATE, channels=1, format=ogg_vorbis)
    file = ctypes.c_void_p(library.sf_open(str(path).encode(), for_writing, ctypes.byref(info)))
    if not file:
        sys.exit(f"{path} cannot be written")
    for start in range(0, len(samples), block):
        part = samples[start:start + block]
        library.sf_write_float(file, (ctypes.c_float * len(part))(*part), ctypes.c_int64(len(part)))
    library.sf_close(file)


def main():
    for sound in SOUNDS:
        if sys.argv[1:] and sound.__name__ not in sys.argv[1:]:
            continue
        random.seed(sound.__name__)
        peak, samples = sound()
        scale = peak / max(map(abs, samples))
        samples = [value * scale for value in samples]
        if sound not in (radio, promenade, water, wheels, pour, fill, drink, fry, hum, crackle, motor, engine, siren, sleigh_bells):  # the end of a loop is no end
            for i in range(min(len(samples), RATE // 50)):
                samples[-1 - i] *= i / (RATE // 50)
        write(FOLDER / f"{sound.__name__}.ogg", samples)


main()
