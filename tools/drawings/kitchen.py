from indoors import *


def _stretch(wall, tiling):
    frame(0, 0, 2000, 1000)
    wall()
    tiles(*tiling)
    daylight("#a86f43")
    skirting("#fbe9cf", "#e6c79f")
    floor("#e8bd8b", "#e2b681", "#f4d4a9", "#f2cfa1", "#efc998", "#edc592")


def wall_floor():
    _stretch(lambda: (stripes("#ffedc6", "#ffe6b4", 470, 100, 200), dots("#fbd798", 470)),
             ("#cfe5d6", "#e9f4ea", "#e3f0e6", "#f0f7ee", "#d9ecdf"))


def wall_pantry():
    _stretch(lambda: (stripes("#e6f1d6", "#ddebca", 470, 100, 200), leaves("#c6dcaa", 470)),
             ("#ead9bf", "#fbf3e2", "#f7ecd8", "#fdf8ec", "#f3e5cc"))


def wall_dining():
    _stretch(lambda: (stripes("#fde0d2", "#fbd6c5", 470, 100, 200), dots("#f5bfab", 470)),
             ("#cddfea", "#e8f2f7", "#e1edf4", "#f0f7fa", "#d6e6ef"))


def post_wood():
    post("#f0cc98", "#f8deb4", "#dcb27c")


def window_blue():
    window("blue", "honey")


def window_leaf():
    window("leaf", "red")
