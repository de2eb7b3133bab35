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


def curtain():
    joint(0, 0)
    hem = " ".join(f"Q{x - 15} 372 {x - 30} 358" for x in range(240, 0, -30))
    path("pink", f"M0 0 H240 V358 {hem} Z")
    for x in range(40, 220, 40):
        line("pink shade", f"M{x} 14 V344", 5)
    for i, x in enumerate(range(20, 240, 40)):
        for y in range(50 + 40 * (i % 2), 340, 80):
            dot("white", x, y, 7)


def cord():
    line("ink", "M20 0 V170", 6)
    circle("honey", 20, 186, 18)
    shine("M12 182 L16 176")
