#!/usr/bin/python3
"""tools/pictures.py [NAME...]: draws the pictures of tools/drawings, all of them or those named.

Each function without arguments in drawings/kitchen.py is a picture in content/pictures/kitchen. The words they are made
of stand in drawings/words.py. NAME is "kitchen", "kitchen/mug" or "mug".
"""

import pathlib
import sys

TOOLS = pathlib.Path(__file__).resolve().parent
PICTURES = TOOLS.parent / "content" / "pictures"
sys.path.insert(0, str(TOOLS / "drawings"))
sys.dont_write_bytecode = True
import words
from makers import makers

for room, name, draw in makers(TOOLS / "drawings", sys.argv[1:]):
    words.begin()
    draw()
    (PICTURES / room).mkdir(exist_ok=True)
    (PICTURES / room / f"{name}.svg").write_text(words.picture.text())
