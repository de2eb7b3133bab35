"""What people do with their mouths. Voices are called laugh_woman, cry_baby and so on."""

import math
import random

from words import *


def biting(length, brightness):
    """A crisp apple."""
    crumbs = [(random.uniform(0, length), random.uniform(0.3, 1),
               noise(0.03, fade(0.003), steady(400), steady(brightness))) for _ in range(14)]
    return -23, mix((0, 0.8, noise(0.18, fade(0.01), steady(200), steady(brightness / 2))), *crumbs)


def bite():
    return biting(0.12, 3200)


def bite_long():
    return biting(0.2, 2700)


def bite_short():
    return biting(0.08, 3700)


def swallowing(pitch, pause):
    swallow = lambda pitch: tone(0.14, glide((0, pitch), (0.06, pitch * 0.73), (0.14, pitch * 1.65)), 0.06, 0.015, THROAT)
    return -23, mix((0, 1, swallow(pitch)), (pause, 0.7, swallow(pitch * 0.89)))


def gulp():
    return swallowing(260, 0.17)


def gulp_long():
    return swallowing(235, 0.22)


def gulp_short():
    return swallowing(290, 0.14)


def snoring(pitch, tint):
    """In with a purr, out with a sigh."""
    purr = lambda t: math.sin(math.pi * t / 1.1) * (0.25 + max(math.sin(2 * math.pi * pitch * t), 0) ** 2)
    sigh = lambda t: 0.12 * math.sin(math.pi * t / 1.1) ** 2
    return -26, mix((0, 1, noise(1.1, purr, steady(90), steady(tint))),
                     (1.3, 1, noise(1.1, sigh, steady(300), steady(2 * tint))), length=2.8)


def snore():
    return snoring(34, 520)


def snore_small():
    return snoring(46, 900)


VOICES = {"man": 150, "woman": 235, "boy": 320, "baby": 420}  # Hz


def syllables(*parts):
    """Each (second, loudness, length, pitch at its start, at its end, vowel), with a little breath before it."""
    def say(voice):
        sung = [(at + 0.03, loud, sing(length, glide((0, voice * start), (length, voice * end)), vowel))
                for at, loud, length, start, end, vowel in parts]
        breath = [(at, 0.35 * loud, noise(0.09, fade(0.03), steady(900), steady(3500)))
                  for at, loud, length, start, end, vowel in parts if vowel != "m"]
        return -19, room(mix(*sung, *breath), 0.1, 0.2)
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


def _voiced(say, voice):
    return lambda: say(voice)


for _feeling, _say in FEELINGS.items():
    for _who, _voice in VOICES.items():
        globals()[f"{_feeling}_{_who}"] = _voiced(_say, _voice)
