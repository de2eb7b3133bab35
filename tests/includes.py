#!/usr/bin/env python3
"""Compares what the rooms include with what they link: headers are found without that, and only later the linker or a
circle of rooms would tell.

Also keeps out of headers what costs minutes at each change: whoever only refers to a Draggable or a Socket declares it."""
import functools
import pathlib
import re
import sys

src = pathlib.Path(__file__).resolve().parents[1] / "src"
rooms, links = {}, {}
for file in src.rglob("CMakeLists.txt"):
    for name, words in re.findall(r"^room\((\w+)([^)]*)\)", file.read_text(), re.M):
        rooms[file.parent] = name
        links[name] = words.partition("LINKS")[2].partition("LIBRARIES")[0].split()


@functools.cache
def reached(room):
    return {room}.union(*map(reached, links.get(room, [])))


def needless(file, text):
    if file.suffix == ".cpp" or file.parent == src / "framework/interaction":
        return
    for header, name in re.findall(r'^#include "(framework/interaction/(Draggable|Socket)\.h)"', text, re.M):
        if not re.search(rf"public {name}\b|\b{name}::", text):
            yield f"includes {header}, but only refers to it: write class {name};"


mistakes = []
for file in sorted([*src.rglob("*.h"), *src.rglob("*.cpp")]):
    mistakes += [f"{file.relative_to(src.parent)} {mistake}" for mistake in needless(file, file.read_text())]
    room = rooms.get(file.parent)
    for header in re.findall(r'^#include "([^"]+)"', file.read_text(), re.M) if room else []:
        other = rooms.get((src / header).parent)
        if other and other not in reached(room):
            mistakes.append(f"{file.relative_to(src.parent)} includes {header}, but {room} does not link {other}")
sys.exit("\n".join(mistakes) or 0)
