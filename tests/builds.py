#!/usr/bin/env python3
"""tools/build sets a folder up once, and anew when it was moved, copied or hit by a power failure. It installs what is
missing, also where apt-get has complaints."""
import os
import pathlib
import shutil
import subprocess
import tempfile
import time

top = pathlib.Path(__file__).resolve().parents[1]
# The smallest town that there is: it says where it stands, and counts how often it is set up.
town = """
cmake_minimum_required(VERSION 3.25)
project(town NONE)
file(APPEND "${PROJECT_BINARY_DIR}/begun" "x")
add_custom_target(where COMMAND "${CMAKE_COMMAND}" -E echo "${PROJECT_SOURCE_DIR}/.")
"""
# A machine without xdg-utils, with a source that cannot be read, and an update that has not finished.
machine = {
    "dpkg-query": 'for name; do case $name in -*|xdg-utils) ;; *) echo "$name installed" ;; esac; done',
    "dpkg": "",
    "apt-get": """
        [ $1 = install ] || { echo "E: The repository 'cdrom://' does not have a Release file." >&2; exit 100; }
        [ -f waited ] || { echo "E: Could not get lock /var/lib/dpkg/lock-frontend." >&2; exit 100; }
        echo "$*" > installed""",
    "sleep": "touch waited",
    "sudo": '"$@"',
}

with tempfile.TemporaryDirectory() as home:
    home = pathlib.Path(home).resolve()
    old, copy, new, link = (home / name for name in ("my town", "a copy", "new town", "link"))
    shutil.copytree(top / "tools", old / "tools")
    shutil.copy(top / "CMakePresets.json", old)
    (old / "CMakeLists.txt").write_text(town)

    def expect(folder, begun, builds=None, presets=("normal",), path=""):
        for preset in presets:
            build = subprocess.run([folder / "tools/build", preset, "where"], stdout=subprocess.PIPE, text=True,
                                   stderr=subprocess.STDOUT,
                                   env=os.environ | {"HOME": str(home), "PATH": path + os.environ["PATH"]})
            assert build.returncode == 0 and f"{builds or folder}/." in build.stdout, f"{folder}:\n{build.stdout}"
            times = (folder / "build" / preset / "begun").read_text()
            assert len(times) == begun, f"{folder} was set up {len(times)} times"

    both = "normal", "sanitizer"
    expect(old, begun=1, presets=both)
    expect(old, begun=1, presets=both)
    link.symlink_to(old)
    expect(link, begun=1, builds=old)
    shutil.copytree(old, copy)
    expect(copy, begun=1, presets=both)
    expect(old, begun=1)
    old.rename(new)
    old.symlink_to(new)  # for whoever looks for it at the old place
    expect(new, begun=1, builds=old)
    (new / "CMakeLists.txt").touch()
    expect(new, begun=2, builds=old)
    old.unlink()
    expect(new, begun=1)

    tomorrow = time.time() + 86400
    os.utime(new / "CMakeLists.txt", (tomorrow, tomorrow))
    expect(new, begun=2)
    expect(new, begun=2)
    (new / "build/normal.unfinished").touch()  # its content was lost, too
    expect(new, begun=1)

    for name, script in machine.items():
        program = home / "bin" / name
        program.parent.mkdir(exist_ok=True)
        program.write_text("#!/bin/sh\n" + script)
        program.chmod(0o755)
    expect(new, begun=1, path=f"{home}/bin:")
    assert "xdg-utils" in (new / "installed").read_text()
