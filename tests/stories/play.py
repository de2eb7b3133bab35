#!/usr/bin/env python3
"""play.py DRIVER STORY [--write]: plays a story and compares what it prints, or writes that into it.

A story is a script for tests/drive with two more kinds of lines. It fails, too, when the log has an error.

    #! --room Kitchen       starts the game, in the same folder as before
    #! --room Town --with tests/stories/albums     the same, with these files in place of the town's
    #> Kitchen/cup 4.10,6.95 active      what the line above it prints
"""
import difflib
import pathlib
import re
import subprocess
import sys
import tempfile

top = pathlib.Path(__file__).resolve().parents[2]  # where the paths in a story begin
driver, story, *options = sys.argv[1:]
writes = options == ["--write"]
if options and not writes:
    sys.exit(__doc__)
if not pathlib.Path(story).exists():
    sys.exit(f"there is no {story}")
head, *runs = re.split(r"^(#!.*\n)", open(story).read(), flags=re.M)
if not runs or re.search(r"^[^#\s]", head, flags=re.M):
    sys.exit(f'{story} has to begin with a game, such as "#! --room Kitchen"')


def with_answers(script, printed):
    """Each line that prints, with what it said below it."""
    answers = iter(printed)
    written = []
    for line in re.sub(r"^#> .*\n", "", script, flags=re.M).splitlines():
        written.append(line)
        if re.match(r"\s*(print|heard)\b", line):
            written += [f"#> {answer}" for answer in [next(answers, None)] if answer is not None]
    return "".join(line + "\n" for line in written)


def changed_town(own):
    """A folder with the town's content, in which some files are others."""
    town = tempfile.TemporaryDirectory()
    for content in (top / "content", top / own):
        for file in filter(pathlib.Path.is_file, content.rglob("*")):
            link = pathlib.Path(town.name) / file.relative_to(content)
            link.parent.mkdir(parents=True, exist_ok=True)
            link.unlink(missing_ok=True)
            link.symlink_to(file)
    return town


with tempfile.TemporaryDirectory() as data:
    (pathlib.Path(data) / "files").mkdir()  # where all games of a story share one save, as with their hub
    for i in range(0, len(runs), 2):
        start, script = runs[i][2:].split(), runs[i + 1]
        if "--with" in start:
            own = start.index("--with")
            town = changed_town(start[own + 1])
            start[own:own + 2] = "--content", town.name
        run = subprocess.run([driver, "--data", data, *start], input=script, text=True, capture_output=True, cwd=top)
        expected = re.findall(r"^#> (.*)\n", script, flags=re.M)
        printed = run.stdout.splitlines()
        if writes:
            runs[i + 1] = with_answers(script, printed)
        has_failed = run.returncode or re.search("^(exception|error):", run.stderr, flags=re.M)
        if has_failed or (printed != expected and not writes):
            print(run.stderr, f"\n{story}, started with {' '.join(start)}, ended with {run.returncode}:")
            print(*difflib.unified_diff(expected, printed, "expected", "printed", lineterm=""), sep="\n")
            sys.exit(1)
if writes:
    open(story, "w").write(head + "".join(runs))
