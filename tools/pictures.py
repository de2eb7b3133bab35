#!/usr/bin/python3
"""tools/pictures.py [NAME...]: draws the pictures of tools/drawings, all of them or those named.

Each function without arguments in drawings/kitchen.py is a picture in content/pictures/kitchen, or several: food is
drawn bite by bite. The words they are made of stand in drawings/words.py. NAME is "kitchen", "kitchen/mug" or "mug".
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

for room, name, draw in makers(TOOLS / "drawings", sys.argv[1:]):
    (PICTURES / room).mkdir(exist_ok=True)
    for end, stage in getattr(draw, "stages", {"": draw}).items():
        words.begin()
        random.seed(name)
        attempt(f"{room}/{name}{end}", stage)
        (PICTURES / room / f"{name}{end}.svg").write_text(words.picture.text())
