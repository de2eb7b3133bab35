#!/usr/bin/python3
"""tools/sounds.py [NAME...]: makes the sounds of tools/recordings, all of them or those named.

Each function without arguments in recordings/kitchen.py is a sound in content/sounds: it answers how loud it is at its
loudest, and its samples. The words they are made of stand in recordings/words.py. NAME is "kitchen", "kitchen/pour" or
"pour". Files that sound the same already stay as they are.
"""

import ctypes
import pathlib
import sys

TOOLS = pathlib.Path(__file__).resolve().parent
SOUNDS = TOOLS.parent / "content" / "sounds"
sys.path.insert(0, str(TOOLS / "recordings"))
sys.dont_write_bytecode = True
import words
from makers import attempt, makers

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


made = {}
for room, name, sound in makers(TOOLS / "recordings", sys.argv[1:]):
    if made.setdefault(name, room) != room:
        sys.exit(f"{made[name]} and {room} both have a {name}")
    peak, samples = attempt(f"{room}/{name}", sound)
    scale = peak / max(map(abs, samples))
    if not isinstance(samples, words.Loop):
        for i in range(min(len(samples), FADE)):
            samples[-1 - i] *= i / FADE
    path, new = SOUNDS / f"{name}.ogg", SOUNDS / f"{name}.new"
    write(new, [value * scale for value in samples])
    before, now = read(path), read(new)
    if len(before) == len(now) and all(abs(a - b) < SAME for a, b in zip(before, now)):
        new.unlink()
    else:
        new.replace(path)
        print(path.name)
