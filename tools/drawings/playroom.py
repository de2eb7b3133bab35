from indoors import *


def _stretch(color, other, print_, panelling):
    frame(0, 0, 2000, 1000)
    stripes(color, other, 700, 80, 160)
    stars(print_, 520)
    bunting("#f2a093", "#fbd683", "#a9d6b4", "#9ccbe6", "#d3bfe8")
    panels(*panelling)
    daylight("#8a6a8c")
    skirting("#fffaf5", "#e6cdbf")
    floor("#ecc9a2", None, "#f2d2aa", "#f6dcb9", "#f4d7b1", "#f8e1c2")


def wall_floor():
    _stretch("#cfe6ee", "#d8ecf2", "#f2f9fa", ("#fbeee6", "#fdf3ec", "#ecd5cb"))
    rect("#9fc0cc99", 910, 195, 190, 150, flat=True)
    rect("#f4c98f", 905, 187, 190, 150, flat=True)
    rect("#fffdf8", 917, 199, 166, 126, 4, flat=True)
    for i, color in enumerate(("#f2988a", "#fbcf7c", "#a8d488", "#93c6e4")):
        line(color, f"M{938 + 12 * i} 306 C{938 + 12 * i} {225 + 16 * i} {1062 - 12 * i} {225 + 16 * i} {1062 - 12 * i} 306", 9)


def wall_lilac():
    _stretch("#e4dcf0", "#ebe4f5", "#f8f5fc", ("#f4ecf6", "#faf5fb", "#dccfe2"))


def wall_butter():
    _stretch("#fdebc0", "#fef1d0", "#fffaec", ("#fbf0e0", "#fef9f0", "#ecd9bd"))


def wall_mint():
    _stretch("#d2eadc", "#dcf0e4", "#f3faf5", ("#eef6ee", "#f8fcf7", "#cfdfd0"))


def post_white():
    post("#fbeee6", "#fffaf5", "#e3cfc4")


def window_lilac():
    window("lilac", "honey")


def window_teal():
    window("teal", "red")
