"""How loud a sound is on a tablet, whose small speaker plays nothing below 300 Hz."""

import math

MOMENT = 0.4  # seconds


def loudness(samples, rate):
    """Of its loudest moment, in LUFS: ITU-R BS.1770 with a higher high pass."""
    quarters = _powers(samples, rate, int(rate * MOMENT / 4))
    quarters += [0.0] * (4 - len(quarters))
    loudest = max(sum(quarters[i:i + 4]) / 4 for i in range(len(quarters) - 3))
    return -0.691 + 10 * math.log10(loudest + 1e-12)


def _powers(samples, rate, length):
    """Of one part after the other, as ears weigh them: what lies above 2 kHz counts more."""
    k = math.tan(math.pi * 1681.97 / rate)
    gain, middle, q = 1.58486, 1.25872, 0.707175
    scale = 1 / (1 + k / q + k * k)
    b0, b1, b2 = (gain + middle * k / q + k * k) * scale, 2 * (k * k - gain) * scale, (gain - middle * k / q + k * k) * scale
    a1, a2 = 2 * (k * k - 1) * scale, (1 - k / q + k * k) * scale
    k = math.tan(math.pi * 300 / rate)
    pass_ = 1 / (1 + k * math.sqrt(2) + k * k)
    c1, c2 = 2 * (k * k - 1) * pass_, (1 - k * math.sqrt(2) + k * k) * pass_

    s1 = s2 = t1 = t2 = 0.0
    powers = []
    for start in range(0, len(samples), length):
        power = 0.0
        for value in samples[start:start + length]:
            bright = b0 * value + s1
            s1 = b1 * value - a1 * bright + s2
            s2 = b2 * value - a2 * bright
            high = pass_ * bright + t1
            t1 = -2 * pass_ * bright - c1 * high + t2
            t2 = pass_ * bright - c2 * high
            power += high * high
        powers.append(power / length)
    return powers
