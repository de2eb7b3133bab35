"""What tools/pictures.py and tools/sounds.py have in common: each function without arguments makes one."""

import importlib
import inspect
import random
import sys
import traceback
from pathlib import Path


def makers(folder, wanted):
    """The file, name and function of each, or only of those wanted: "kitchen", "kitchen/curtain" or "curtain". One after the
    other, since random numbers begin anew for each, and so are the same every time."""
    found = set()
    for file in sorted(folder.glob("*.py")):
        if file.stem == "words":
            continue
        module = importlib.import_module(file.stem)
        for name, make in inspect.getmembers(module, inspect.isfunction):
            if make.__module__ != file.stem or name.startswith("_") or inspect.signature(make).parameters:
                continue
            names = {file.stem, name, f"{file.stem}/{name}"}
            if wanted and not names & set(wanted):
                continue
            found |= names
            random.seed(name)
            yield file.stem, name, make
    if missing := set(wanted) - found:
        sys.exit(f"nothing in {folder.name} is called {', '.join(sorted(missing))}")


def attempt(name, make):
    """What a word cannot use, or lacks, is told with the line of the drawing that says it."""
    try:
        return make()
    except (TypeError, ValueError) as mistake:
        place, word = name, None
        for step in traceback.extract_tb(mistake.__traceback__):
            if name.startswith(f"{Path(step.filename).stem}/"):
                place, word = f"{name}, line {step.lineno}", None
            elif Path(step.filename).stem == "words":
                word = word or step
        sys.exit(f"{place}: {usage(word) if word and isinstance(mistake, TypeError) else mistake}")


def usage(step):
    """For whoever has given a word something else: what fails within it says little about that."""
    word = getattr(importlib.import_module("words"), step.name)
    return f"expected {step.name}{inspect.signature(word)}" + (f": {inspect.getdoc(word)}" if word.__doc__ else "")
