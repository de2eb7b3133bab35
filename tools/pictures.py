#!/usr/bin/python3
"""tools/pictures.py [NAME...]: draws the pictures of tools/drawings, all of them or those named.

Each function without arguments in drawings/kitchen.py is a picture in content/pictures/kitchen. The words they are made
of stand in drawings/words.py. NAME is "kitchen", "kitchen/mug" or "mug".
"""

import importlib
import inspect
import pathlib
import random
import sys

TOOLS = pathlib.Path(__file__).resolve().parent
PICTURES = TOOLS.parent / "content" / "pictures"
sys.path.insert(0, str(TOOLS / "drawings"))
sys.dont_write_bytecode = True
import words


def main():
    wanted, drawn = sys.argv[1:], set()
    for file in sorted((TOOLS / "drawings").glob("*.py")):
        if file.stem == "words":
            continue
        module = importlib.import_module(file.stem)
        for name, draw in inspect.getmembers(module, inspect.isfunction):
            if draw.__module__ != file.stem or name.startswith("_") or inspect.signature(draw).parameters:
                continue
            names = {file.stem, name, f"{file.stem}/{name}"}
            if wanted and not names & set(wanted):
                continue
            drawn |= names
            words.begin()
            random.seed(name)
            draw()
            folder = PICTURES / file.stem
            folder.mkdir(exist_ok=True)
            (folder / f"{name}.svg").write_text(words.picture.text())
    if missing := set(wanted) - drawn:
        sys.exit(f"no drawing is called {', '.join(sorted(missing))}")


main()
