#!/usr/bin/python3
"""tools/pictures.py [--check] [NAME...]: draws the pictures of tools/drawings, all of them or those named. With --check
it only names those that do not look like their drawings any more.

Each function without arguments in drawings/kitchen.py is a picture in content/pictures/kitchen, or several: food is
drawn bite by bite. The words they are made of stand in drawings/words.py. NAME is "kitchen", "kitchen/curtain" or "curtain".
"""

import pathlib
import random
import sys

TOOLS = pathlib.Path(__file__).resolve().parent
PICTURES = TOOLS.parent / "content" / "pictures"
sys.path.insert(0, str(TOOLS / "drawings"))
sys.dont_write_bytecode = True
import words
from makers import attempt, makers

names = [name for name in sys.argv[1:] if name != "--check"]
isCheck = len(names) < len(sys.argv) - 1
old = []
for room, name, draw in makers(TOOLS / "drawings", names):
    for end, stage in getattr(draw, "stages", {"": draw}).items():
        words.begin()
        random.seed(name)
        attempt(f"{room}/{name}{end}", stage)
        file, picture = PICTURES / room / f"{name}{end}.svg", words.picture.text()
        if file.exists() and file.read_text() == picture:
            continue
        old.append(f"{room}/{name}{end}")
        if not isCheck:
            file.parent.mkdir(exist_ok=True)
            file.write_text(picture)
if isCheck and old:
    sys.exit(f"tools/pictures.py draws these anew: {', '.join(old)}")
