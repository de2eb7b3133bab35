#!/usr/bin/env python3
"""The town can be cloned into a folder with blanks, brackets and umlauts: each command of the build names it whole."""
import pathlib
import shlex
import shutil
import subprocess
import sys
import tempfile

top = pathlib.Path(__file__).resolve().parents[1]
name = "Bilder (für Zoë)"

with tempfile.TemporaryDirectory() as folder:
    town = pathlib.Path(folder).resolve() / name / "town"
    for part in "cmake", "src", "tools":
        shutil.copytree(top / part, town / part)
    for file in "CMakeLists.txt", "CMakePresets.json":
        shutil.copy(top / file, town)

    def run(*command):
        return subprocess.run(command, cwd=town, check=True, stdout=subprocess.PIPE, text=True).stdout

    def ninja(*arguments):
        return run("ninja", "-C", "build/normal", *arguments)

    run("cmake", "--preset", "normal", "-DBUILD_TESTING=OFF", "-DBENCHMARKS=OFF")
    for command in ninja("-t", "commands", "town").splitlines():
        words = shlex.shlex(command, posix=True, punctuation_chars=True)
        words.whitespace_split = True
        for word in words:
            if any(part in word.replace(name, "") for part in name.split()):
                sys.exit(f"{word} has no quotes in {command}")

    ninja("town_weather_table")
    again = ninja("town_weather_table")
    if "no work to do" not in again:
        sys.exit(f"the classes of a room are read at each start:\n{again}")
