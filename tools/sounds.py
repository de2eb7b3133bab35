#!/usr/bin/python3
"""tools/sounds.py [NAME...]: makes the sounds of tools/recordings, all of them or those named.

Each function without arguments in recordings/kitchen.py is a sound in content/sounds: it answers how loud a tablet plays
its loudest moment, in LUFS, and its samples. A tap has -20, what lands -25, nothing more than -17. The words they are made
of stand in recordings/words.py. NAME is "kitchen", "kitchen/pour" or "pour". Files that sound the same already stay as they
are.
"""

import ctypes
import multiprocessing
import pathlib
import random
import sys

TOOLS = pathlib.Path(__file__).resolve().parent
SOUNDS = TOOLS.parent / "content" / "sounds"
sys.path.insert(0, str(TOOLS / "recordings"))
sys.dont_write_bytecode = True
import words
from loudness import MOMENT, loudness
from makers import attempt, makers

SOFTEST, LOUDEST = -28, -17  # LUFS
PEAK = 0.7  # of what a speaker can play, so that several sounds fit into it
STEP = 0.02  # at its beginning, that nobody hears
FADE = words.RATE // 50  # samples, at the end
SAME = 0.002  # between two samples that nobody can tell apart
READ, WRITE, OGG_VORBIS = 0x10, 0x20, 0x200060


class Info(ctypes.Structure):
    _fields_ = [("frames", ctypes.c_int64), ("rate", ctypes.c_int), ("channels", ctypes.c_int),
                ("format", ctypes.c_int), ("sections", ctypes.c_int), ("seekable", ctypes.c_int)]


files = ctypes.CDLL("libsndfile.so.1")
files.sf_open.restype = ctypes.c_void_p
files.sf_open.argtypes = [ctypes.c_char_p, ctypes.c_int, ctypes.POINTER(Info)]
files.sf_close.argtypes = [ctypes.c_void_p]
files.sf_read_float.argtypes = files.sf_write_float.argtypes = [ctypes.c_void_p, ctypes.POINTER(ctypes.c_float), ctypes.c_int64]


def write(path, samples):
    file = files.sf_open(str(path).encode(), WRITE, Info(rate=words.RATE, channels=1, format=OGG_VORBIS))
    if not file:
        sys.exit(f"{path} cannot be written")
    block = 1024
    for start in range(0, len(samples), block):
        part = samples[start:start + block]
        files.sf_write_float(file, (ctypes.c_float * len(part))(*part), len(part))
    files.sf_close(file)


def read(path):
    info = Info()
    file = files.sf_open(str(path).encode(), READ, info)
    if not file:
        return []
    samples = (ctypes.c_float * info.frames)()
    files.sf_read_float(file, samples, info.frames)
    files.sf_close(file)
    return samples


def level(wished, samples):
    """As loud as wished, on a tablet, with a soft end."""
    if not SOFTEST <= wished <= LOUDEST:
        raise ValueError(f"{wished} LUFS does not lie between {SOFTEST} and {LOUDEST}")
    again, loops = 1, isinstance(samples, words.Loop)
    if loops:
        again += int(MOMENT * words.RATE / len(samples))
    else:
        for i in range(min(len(samples), FADE)):
            samples[-1 - i] *= i / FADE
    scale = 10 ** ((wished - loudness((samples * again)[::2], words.RATE // 2)) / 20)
    if not loops and scale * abs(samples[0]) > STEP:
        raise ValueError("it begins in the middle of its wave, which cracks: let it rise within some milliseconds")
    peak = scale * max(map(abs, samples))
    if peak > PEAK:
        raise ValueError(f"it would need a peak of {peak:.2f}, and {PEAK} is the most: let it ring longer, or give it more above 300 Hz")
    return [value * scale for value in samples]


def make(number):
    """Answers what to tell about it, and whether something is wrong."""
    room, name, sound = found[number]
    random.seed(name)
    try:
        samples = attempt(f"{room}/{name}", lambda: level(*sound()))
    except SystemExit as mistake:
        return str(mistake), True
    path, new = SOUNDS / f"{name}.ogg", SOUNDS / f"{name}.new"
    write(new, samples)
    before, now = read(path), read(new)
    if len(before) == len(now) and all(abs(a - b) < SAME for a, b in zip(before, now)):
        new.unlink()
        return "", False
    new.replace(path)
    return path.name, False


found, rooms = [], {}
for room, name, sound in makers(TOOLS / "recordings", sys.argv[1:]):
    if rooms.setdefault(name, room) != room:
        sys.exit(f"{rooms[name]} and {room} both have a {name}")
    found.append((room, name, sound))
isWrong = False
with multiprocessing.get_context("fork").Pool() as workers:
    for line, wrong in workers.imap(make, range(len(found))):
        if line:
            print(line, file=sys.stderr if wrong else sys.stdout)
        isWrong |= wrong
sys.exit(isWrong)
