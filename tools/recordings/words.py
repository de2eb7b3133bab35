"""The words that sounds are made of: lists of samples, and instruments that play them.

    room(mix((0, 1, chime("E6")), (0.2, 0.5, click)))       at second 0 a chime, a soft click later, in a small room

Warm and soft, since small children hold the speaker to their ear: no sharp attacks, little above 6 kHz.
"""

import math
import random

RATE = 44100  # samples per second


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


def air(seconds, loudness, low, high):
    """The same for a loop of that length. It is a little longer, so that its end fades into its beginning."""
    fading = min(1, seconds / 4)
    end = seconds + fading
    return noise(end, lambda t: loudness(t) * min(t / fading, 1, (end - t) / fading), low, high)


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
        samples.append(value * min(i / RATE / 0.002, (1 - i / RATE / seconds) * 3, 1))
    return samples


class Loop(list):
    """Goes on without a seam."""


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
    return Loop(mixed) if loops else mixed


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


WOOD = ((1, 1, 1), (3.9, 0.25, 0.25), (9.2, 0.08, 0.1))
THROAT = ((1, 0.6, 1), (2, 0.6, 1), (3, 0.25, 0.8))
METAL = ((1, 1, 1), (2.01, 0.45, 0.7), (2.76, 0.2, 0.45), (5.4, 0.12, 0.2))
VOWELS = {"a": (850, 1250), "o": (520, 950), "u": (360, 800), "i": (330, 2300), "m": (260, 1100)}  # where they ring


def note(name):
    """The pitch of "C4", "F#5"."""
    steps = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
    half_tones = steps[name[0]] + name.count("#") + 12 * (int(name[-1]) - 4)
    return 261.63 * 2 ** (half_tones / 12)


def marimba(name, seconds=1.2):
    return tone(seconds, note(name), 0.28, partials=WOOD)


def chime(name, seconds=2.0):
    return tone(seconds, note(name), 0.6, partials=METAL)


def tune(beat, melody, chords, loops=False):
    """Three beats to the bar: a low string, two high ones, and the melody above."""
    parts = [(i * beat, 0.5, marimba(name)) for i, name in enumerate(melody.split()) if name != "."]
    for bar, chord in enumerate(chords):
        bass, *upper = chord.split()
        parts.append((bar * 3 * beat, 0.6, pluck(1.2, note(bass))))
        parts += [((bar * 3 + 1 + i) * beat, 0.35, pluck(0.7, note(name))) for i in (0, 1) for name in upper]
    return -20, mix(*parts, length=len(chords) * 3 * beat if loops else None, loops=loops)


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
