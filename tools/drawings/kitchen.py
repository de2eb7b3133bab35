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


# --- what is left of an apple: as large as the whole one, apple.svg ---

def _stalk():
    line("ink", "M42 35 C47 39 57 39 62 35", 6)
    line("ink", "M52 36 C52 24 54 16 60 8", 7)
    path("leaf", "M57 22 C62 6 80 0 94 6 C90 22 74 30 57 22 Z")


def apple_bitten():
    frame(3, 0, 101, 111)
    path("red", "M52 32 C42 18 6 20 6 58 C6 88 28 110 42 108 C48 107 49 105 52 105 C55 105 56 107 62 108 C70 109 78 104 84 96 "
                "Q70 94 71 81 Q58 76 65 63 Q58 50 72 46 Q72 34 84 31 C74 22 58 24 52 32 Z")
    path("cream", "M84 96 Q70 94 71 81 Q58 76 65 63 Q58 50 72 46 Q72 34 84 31 Q74 42 78 50 Q68 56 74 66 Q70 76 80 82 Q76 90 84 96 Z", edge=0)
    shine("M20 56 C20 46 25 39 33 37", 8)
    _stalk()


def apple_core():
    frame(3, 0, 101, 111)
    path("cream", "M34 34 H70 Q58 48 58 68 Q58 88 70 104 H34 Q46 88 46 68 Q46 48 34 34 Z")
    path("red", "M26 38 Q30 24 52 32 Q74 24 78 38 Q52 48 26 38 Z", edge=5)
    path("red", "M32 102 Q52 92 72 102 Q64 112 52 106 Q40 112 32 102 Z", edge=5)
    dot("ink", 52, 68, 4)
    _stalk()


def robin():
    """Sits outside, on the sill."""
    joint(0, 22)
    path("brown", "M-30 -18 L-66 -4 L-34 4 Z", edge=4)
    blob("brown", (-34, 0), (-24, -34), (6, -56), (32, -42), (34, -10), (12, 12), edge=5)
    blob("orange", (2, 8), (2, -26), (24, -34), (34, -14), (18, 8), edge=0)
    path("honey", "M32 -40 L50 -32 L33 -26 Z", edge=4)
    dot("ink", 18, -38, 5)
    dot("white", 16, -40, 2)
    for x in (-4, 10):
        line("ink", f"M{x} 10 V22", 5)


def door_view():
    """Behind the round window that doors in the house have: it gets dark there when it does outside."""
    circle("sky", 117, 116, 46, flat=True)
    path("leaf", "M76 138 C90 118 106 126 116 136 C128 122 146 124 158 138 C146 171 88 171 76 138 Z", flat=True)
    line("white", "M117 70 V162 M71 116 H163", 7)
