"""What the club dances to."""

from words import *


def _kit():
    kick = mix((0, 0.7, tone(0.22, glide((0, 150), (0.07, 52)), 0.09, 0.002)), (0, 0.6, tone(0.16, glide((0, 620), (0.04, 360)), 0.05, 0.003)))
    snare = mix((0, 1, noise(0.16, fade(0.008), steady(900), steady(5200))), (0, 0.4, tone(0.12, steady(190), 0.05)))
    return kick, snare, noise(0.05, fade(0.006), steady(5000), steady(9500))


def _dance(beat, melody, basses, voice):
    """Four beats to the bar. The drums come in with the second half, so that it gets louder."""
    kick, snare, hat = _kit()
    steps = melody.replace("|", "").split()
    parts = [(i * beat / 2, 0.5, voice(name)) for i, name in enumerate(steps) if name != "."]
    bars = len(steps) // 8
    for bar in range(bars):
        low = pluck(0.45, note(basses.split()[bar % len(basses.split())]))
        for i in range(4):
            at = (bar * 4 + i) * beat
            parts += [(at, 0.3, low), (at + beat / 2, 0.2, hat)]
            if bar >= bars // 2:
                parts.append((at, 0.6 if i % 2 == 0 else 0.45, kick if i % 2 == 0 else snare))
    return -22, mix(*parts, length=bars * 4 * beat, loops=True)


def disco():
    return _dance(0.48, "A4 . C5 . E5 . D5 C5 | G4 . B4 . D5 . C5 B4 | A4 . C5 E5 . A5 . G5 | E5 . D5 . C5 . B4 . |"
                        "A4 . C5 . E5 . D5 C5 | F4 . A4 . C5 . D5 C5 | G4 B4 D5 . G5 . E5 . | A5 . E5 . A4 . . .",
                  "A2 G2 F2 E2", lambda name: marimba(name, 0.5))


def samba():
    return _dance(0.42, "C5 . C5 E5 . G5 . E5 | . D5 . D5 F5 . A5 . | G5 . E5 . C5 E5 . D5 | C5 . . G4 . . G4 . |"
                        "C5 . C5 E5 . G5 . E5 | . D5 . D5 F5 . A5 . | B5 . G5 . F5 D5 . B4 | C5 . E5 . C5 . . .",
                  "C3 D3 G2 C3", lambda name: pluck(0.5, note(name)))


def robot_dance():
    square = ((1, 1, 1), (3, 0.33, 1), (5, 0.2, 1), (7, 0.12, 1))
    return _dance(0.44, "E4 E4 . E4 G4 . A4 . | E4 E4 . E4 D4 . B4 . | E4 E4 . E4 G4 . A4 . | C5 . B4 . A4 . G4 . |"
                        "E5 . E4 . G4 . A4 . | E5 . E4 . D5 . B4 . | C5 C5 . C5 B4 . A4 . | G4 . A4 . E4 . . .",
                  "E2 E2 C3 D3", lambda name: tone(0.22, steady(note(name)) if not callable(note(name)) else note(name), 0.16, 0.004, square))


def drum_kit():
    """Two bars, over and over."""
    kick, snare, hat = _kit()
    tom = tone(0.25, glide((0, 210), (0.08, 120)), 0.1, 0.002)
    step = 0.2
    rhythm = "k h s h k k s h k h s h k t t s"
    sounds = {"k": (0.9, kick), "s": (0.7, snare), "h": (0.3, hat), "t": (0.8, tom)}
    return -23, mix(*((i * step, *sounds[one]) for i, one in enumerate(rhythm.split())), length=16 * step, loops=True)
