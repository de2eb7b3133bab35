#!/usr/bin/env python3
"""play.py DRIVER STORY: plays a story and compares what it prints.

A story is a script for tests/drive with two more kinds of lines:

    #! --room Kitchen       starts the game, in the same folder as before
    #> Kitchen/cup 4.10,6.95 active      what the line above it prints
"""
import difflib
import re
import subprocess
import sys
import tempfile

driver, story = sys.argv[1:]
runs = re.split(r"^#!(.*)\n", open(story).read(), flags=re.M)[1:]
with tempfile.TemporaryDirectory() as data:
    for options, script in zip(runs[::2], runs[1::2]):
        run = subprocess.run([driver, "--data", data, *options.split()], input=script, text=True, capture_output=True)
        expected = re.findall(r"^#> (.*)\n", script, flags=re.M)
        printed = run.stdout.splitlines()
        if run.returncode or printed != expected:
            print(run.stderr, f"\n{story}, started with{options}, ended with {run.returncode}:")
            print(*difflib.unified_diff(expected, printed, "expected", "printed", lineterm=""), sep="\n")
            sys.exit(1)
