#!/usr/bin/env python3
"""A folder that was moved or copied builds its own town, and one that stays where it is nothing anew."""
import os
import pathlib
import shutil
import subprocess
import tempfile

top = pathlib.Path(__file__).resolve().parents[1]
# The smallest town that there is: it says where it stands, and counts how often it is set up.
town = """
cmake_minimum_required(VERSION 3.25)
project(town NONE)
file(APPEND "${PROJECT_BINARY_DIR}/begun" "x")
add_custom_target(where COMMAND "${CMAKE_COMMAND}" -E echo "${PROJECT_SOURCE_DIR}/.")
"""

with tempfile.TemporaryDirectory() as home:
    home = pathlib.Path(home).resolve()
    old, copy, new, link = (home / name for name in ("my town", "a copy", "new town", "link"))
    (old / "tools").mkdir(parents=True)
    shutil.copy(top / "tools/build", old / "tools")
    shutil.copy(top / "CMakePresets.json", old)
    (old / "CMakeLists.txt").write_text(town)

    def expect(folder, begun, builds=None):
        for preset in "normal", "sanitizer":
            build = subprocess.run([folder / "tools/build", preset, "where"], stdout=subprocess.PIPE, text=True,
                                   stderr=subprocess.STDOUT, env=os.environ | {"HOME": str(home)})
            assert build.returncode == 0 and f"{builds or folder}/." in build.stdout, f"{folder}:\n{build.stdout}"
            times = (folder / "build" / preset / "begun").read_text()
            assert len(times) == begun, f"{folder} was set up {len(times)} times"

    expect(old, begun=1)
    expect(old, begun=1)
    link.symlink_to(old)
    expect(link, begun=1, builds=old)
    shutil.copytree(old, copy)
    expect(copy, begun=1)
    expect(old, begun=1)
    old.rename(new)
    old.symlink_to(new)  # for whoever looks for it at the old place
    expect(new, begun=1, builds=old)
    (new / "CMakeLists.txt").touch()
    expect(new, begun=2, builds=old)
    old.unlink()
    expect(new, begun=1)
