"""The other games of the family, as the title screen shows them: a wide picture and a square one of each. They are
hosted as PNG, see docs/content/family.md: `shot FILE.png NAME` makes these of them."""

from words import *


def _begin(width, height, *sky):
    frame(0, 0, width, height)
    wash(0, 0, width, height, *sky)


def _wide(*sky):
    _begin(640, 190, *sky)


def _square(*sky):
    _begin(300, 300, *sky)


def _corners(width=640, height=190, r=20):
    """The white card behind it shows at its round corners."""
    for x, y, dx, dy in ((0, 0, 1, 1), (width, 0, -1, 1), (width, height, -1, -1), (0, height, 1, -1)):
        path("#fffaf0", f"M{x} {y} h{r * dx} Q{x} {y} {x} {y + r * dy} Z", flat=True)


def _cloud(x, y, size=1):
    with at(x, y, scale=size):
        for dx, r in ((-26, 15), (0, 22), (28, 16)):
            circle("#ffffffcc", dx, 0, r, flat=True)
        rect("#ffffffcc", -42, 0, 86, 16, 8, flat=True)


def _sea(top, light="#7fc6e6", dark="#5aa9d2", bottom=190):
    rect(dark, 0, top, 640, bottom - top, 0, flat=True)
    for row, y in enumerate(range(top, bottom, 26)):
        start = -30 if row % 2 else 0
        line(light, f"M{start} {y + 8} " + " ".join("q20 -12 40 0 q20 12 40 0" for _ in range(9)), 6)


def _house(wall, roof, x, width, top, ground):
    rect(wall, x, top, width, ground - top, 4, edge=4)
    path(roof, f"M{x - 10} {top + 4} L{x + width / 2} {top - 38} L{x + width + 10} {top + 4} Z", edge=4)
    rect("#c9e6f0", x + 10, top + 14, 22, 22, 5, edge=3)
    rect("oak", x + width - 30, top + 16, 20, ground - top - 16, 4, edge=3)


def _tree(x, ground, size=1):
    with at(x, ground, scale=size):
        bar("oak", "M0 -4 V-34", 10, edge=4)
        blob("leaf", (-32, -44), (-18, -78), (14, -82), (34, -52), (16, -30), (-18, -28), edge=4)


def _boat(x, y, size=1):
    with at(x, y, scale=size):
        bar("oak", "M0 0 V-104", 8, edge=4)
        path("white", "M8 -102 Q74 -64 78 -16 H8 Z", edge=4)
        path("honey", "M-8 -84 Q-48 -50 -54 -16 H-8 Z", edge=4)
        path("red", "M-78 -6 H96 Q88 40 56 44 H-42 Q-70 38 -78 -6 Z", edge=5)
        shine("M-56 10 Q-50 24 -38 30", 5)


def harbour():
    _square("#a5dcf0", "#d8f1f4", "#fff1d6")
    _cloud(70, 50), _cloud(240, 90, 0.7)
    _sea(196, bottom=300)
    _boat(142, 216, 1.45)
    _corners(300, 300, 46)


def harbour_wide():
    _wide("#a5dcf0", "#d8f1f4", "#fff1d6")
    _cloud(250, 40), _cloud(560, 58, 0.8)
    _sea(120)
    rect("#d9b78c", -10, 128, 196, 22, 4, edge=4)
    for x in (20, 90, 160):
        bar("oak", f"M{x} 152 V186", 12, edge=4)
    _house("butter", "red", 14, 62, 84, 128)
    _house("white", "blue", 92, 70, 76, 128)
    _boat(330, 128)
    with at(520, 132, scale=0.8):
        path("teal", "M-70 0 H72 Q64 34 42 36 H-40 Q-62 32 -70 0 Z", edge=5)
        rect("white", -34, -36, 52, 38, 8, edge=4)
        rect("sky", -24, -28, 30, 16, 4, edge=3)
        bar("iron", "M36 0 V-52", 8, edge=4)
    _corners()


def _tower():
    path("white", "M292 130 L302 70 H340 L350 130 Z", edge=5)
    path("red", "M297 104 L300 86 H342 L345 104 Z", flat=True)
    rect("butter", 304, 40, 34, 30, 4, edge=4)
    path("red", "M296 42 L321 16 L346 42 Z", edge=4)
    rect("oak", 296, 66, 50, 9, 4, edge=3)


def lighthouse():
    _square("#4c5d92", "#8b7fb4", "#f3b7a4")
    for x, y in ((40, 50), (84, 112), (236, 40), (266, 120), (30, 160)):
        star("butter", x, y, 7, flat=True)
    path("#ffe9a855", "M150 92 L300 30 V150 Z", flat=True)
    path("#ffe9a855", "M150 92 L0 30 V150 Z", flat=True)
    _sea(226, "#6f8cc0", "#55719f", 300)
    path("stone", "M40 300 Q64 232 110 230 H196 Q238 236 262 300 Z", edge=5)
    with at(-459, -14, scale=1.9):
        _tower()
    _corners(300, 300, 46)


def lighthouse_wide():
    _wide("#4c5d92", "#8b7fb4", "#f3b7a4")
    for x, y in ((60, 30), (140, 62), (250, 24), (470, 40), (590, 26), (540, 80)):
        star("butter", x, y, 6, flat=True)
    path("#ffe9a855", "M330 54 L640 4 V120 Z", flat=True)
    path("#ffe9a855", "M310 54 L0 10 V112 Z", flat=True)
    _sea(136, "#6f8cc0", "#55719f")
    path("stone", "M190 190 Q210 130 280 128 H368 Q430 132 452 190 Z", edge=5)
    _tower()
    _house("cream", "orange", 372, 66, 106, 150)
    _corners()


def _barn():
    rect("red", 70, 70, 110, 82, 4, edge=5)
    path("#8b5f4a", "M56 76 L84 36 H166 L194 76 Z", edge=5)
    rect("white", 102, 100, 46, 52, 4, edge=4)
    line("red", "M104 102 L146 150 M146 102 L104 150", 5)


def _farm(*sky):
    _wide(*sky)
    path("#b9db8f", "M0 120 Q160 76 330 112 Q500 148 640 96 V190 H0 Z", flat=True)
    path("#9acb70", "M0 146 Q200 116 400 144 Q540 160 640 136 V190 H0 Z", flat=True)
    _barn()
    for x in range(220, 640, 62):
        bar("wood", f"M{x} 176 V142", 9, edge=3)
    bar("wood", "M212 156 H650", 7, edge=3)


def _sheep(x, y, flip=False):
    with at(x, y, flip=flip):
        for leg in (-16, 14):
            bar("ink", f"M{leg} 12 V30", 5, edge=2)
        blob("white", (-34, 0), (-18, -24), (12, -26), (32, -4), (16, 18), (-20, 18), edge=4)
        ellipse("#5b4a48", 36, -10, 13, 11, edge=3)
        dot("white", 39, -13, 3)


def _yard(width):
    _begin(width, 300, "#a8def2", "#e4f5ea", "#fff4d2")
    path("#b9db8f", "M0 190 Q160 146 330 182 Q500 218 640 166 V300 H0 Z", flat=True)
    path("#9acb70", "M0 226 Q200 196 400 224 Q540 240 640 216 V300 H0 Z", flat=True)


def farm():
    _yard(300)
    _cloud(236, 50, 0.8)
    with at(-62, 0, scale=1.45):
        _barn()
    with at(206, 236, scale=1.3):
        _sheep(0, 0)
    _corners(300, 300, 46)


def farm_badge():
    """Twice as wide, and the badge grows with it."""
    _yard(600)
    _cloud(90, 50), _cloud(470, 60, 0.8)
    with at(36, 0, scale=1.45):
        _barn()
    _tree(400, 220, 1.4)
    for x, y, flip in ((330, 244, False), (520, 236, True)):
        with at(x, y, scale=1.2):
            _sheep(0, 0, flip)
    _corners(600, 300, 46)


def farm_wide():
    _farm("#a8def2", "#e4f5ea", "#fff4d2")
    _cloud(300, 38), _cloud(520, 30, 0.8)
    _sheep(330, 116), _sheep(440, 126, True), _sheep(560, 112)
    _tree(250, 142, 0.9)
    _corners()


def farm_evening_wide():
    _farm("#f4a987", "#fbd0a0", "#fff0c4")
    circle("#fff3b8", 530, 74, 34, flat=True)
    with at(390, 142):
        rect("leaf", -54, -44, 78, 36, 8, edge=5)
        rect("butter", -48, -80, 46, 40, 6, edge=5)
        bar("iron", "M8 -46 V-72", 7, edge=3)
        circle("iron", -30, -4, 26, edge=5), circle("honey", -30, -4, 10, edge=3)
        circle("iron", 20, 6, 16, edge=5), circle("honey", 20, 6, 6, edge=3)
    _corners()


def _palm(x, ground, lean, top):
    bar("oak", f"M{x} {ground} Q{x + lean * 0.3} {ground - 46} {x + lean} {top}", 10, edge=4)
    for dx, dy in ((-54, 18), (-34, -16), (34, -16), (56, 16), (4, 34)):
        path("leaf", f"M{x + lean} {top} Q{x + lean + dx * 0.5} {top + dy - 20} {x + lean + dx} {top + dy} "
                     f"Q{x + lean + dx * 0.5} {top + dy + 2} {x + lean} {top} Z", edge=4)


def _chest(x, y, size=1):
    with at(x, y, scale=size):
        rect("oak", -30, -18, 60, 30, 4, edge=4)
        path("wood", "M-32 -16 Q-30 -40 0 -40 Q30 -40 32 -16 Z", edge=4)
        rect("honey", -8, -22, 16, 18, 3, edge=3)


def island():
    _square("#8fd6ec", "#cdf0ee", "#fff6d8")
    circle("#fff3b8", 246, 54, 30, flat=True)
    _sea(190, "#9fe0dd", "#63c1c4", 300)
    path("butter", "M24 246 Q80 176 150 178 Q232 184 280 248 Q150 292 24 246 Z", edge=5)
    with at(0, 0, scale=1.6):
        _palm(74, 122, 4, 42)
    _chest(200, 226, 1.3)
    _corners(300, 300, 46)


def island_wide():
    _wide("#8fd6ec", "#cdf0ee", "#fff6d8")
    circle("#fff3b8", 90, 48, 30, flat=True)
    _cloud(470, 40)
    _sea(118, "#9fe0dd", "#63c1c4")
    path("butter", "M150 156 Q230 100 330 104 Q440 110 520 158 Q336 190 150 156 Z", edge=5)
    for lean, top in ((-34, 28), (40, 42)):
        _palm(300 + lean * 0.5, 116, lean, top)
    _chest(410, 134)
    _corners()


def town():
    _square("#a5d8ec", "#dff2ec", "#fff3d8")
    _cloud(70, 46), _cloud(236, 66, 0.7)
    path("#b9db8f", "M0 230 Q150 196 300 224 V300 H0 Z", flat=True)
    with at(0, 0, scale=1.5):
        _house("butter", "teal", 14, 78, 92, 166)
        _house("pink", "red", 106, 80, 78, 166)
    _tree(150, 256, 0.9)
    _corners(300, 300, 46)


def town_wide():
    _wide("#a5d8ec", "#dff2ec", "#fff3d8")
    _cloud(120, 36, 0.9), _cloud(400, 30)
    path("#b9db8f", "M0 132 Q180 104 360 126 Q540 140 640 118 V190 H0 Z", flat=True)
    for wall, roof, x, width, top in (("pink", "red", 40, 90, 86), ("butter", "teal", 160, 78, 74),
                                      ("mint", "orange", 268, 96, 90), ("white", "blue", 394, 80, 70), ("lilac", "red", 504, 90, 88)):
        _house(wall, roof, x, width, top, 152)
    rect("#d9cbbb", 0, 150, 640, 40, 0, flat=True)
    line("#fffaf0", "M20 170 H70 M120 170 H170 M220 170 H270 M320 170 H370 M420 170 H470 M520 170 H570", 6)
    _tree(144, 156, 0.7), _tree(380, 156, 0.7), _tree(614, 156, 0.8)
    _corners()


def family():
    """All of them: what leads to the page with more games."""
    _begin(300, 200, "#fabb4c", "#f69254")
    _boat(70, 72, 0.55)
    with at(18, 0, scale=0.64):
        _tower()
    with at(-8, 98, scale=0.58):
        _barn()
    with at(196, 92):
        path("butter", "M-34 82 Q10 46 66 82 Z", edge=4)
        with at(0, 0, scale=0.62):
            _palm(22, 104, 6, 30)
    star("white", 150, 100, 30, edge=4)
    _corners(300, 200, 36)


# --- what the pictures lie on ---


def strip():
    rect("#fffaf0", 0, 0, 672, 222, 30)


def frame_card():
    rect("#fffaf0", 0, 0, 120, 120, 30)
    stretched(36)


def badge_star():
    star("honey", 0, 0, 150, inner=0.62)
    star("butter", 0, 2, 122, inner=0.64, flat=True)


def panel():
    rect("wood", 0, 0, 160, 160, r=40)
    rect("cream", 10, 10, 140, 140, r=30, edge=4)
    stretched(52)


def band():
    rect("#fffaf0", 0, 0, 200, 200, 40)
    stretched(60)


def page():
    """Behind the large views, on screens of any shape."""
    _begin(1920, 1080, "#8fcfe8", "#c9eaf2", "#fff1d2")
    for x, y, size in ((180, 170, 2.2), (1650, 260, 2.6), (420, 520, 1.8), (1500, 620, 1.7)):
        _cloud(x, y, size)
    path("#c6e3a0", "M0 900 Q480 780 960 880 Q1440 980 1920 840 V1080 H0 Z", flat=True)
    path("#a9d27f", "M0 980 Q560 900 1100 976 Q1500 1030 1920 950 V1080 H0 Z", flat=True)


def gallery_frame():
    """Hangs on a nail."""
    line("oak shade", "M0 -146 L-62 -96 M0 -146 L62 -96", 7)
    rect("orange", -104, -104, 208, 208, 26)
    rect("honey", -88, -88, 176, 176, 18, edge=4)
    circle("iron", 0, -146, 9, edge=4)


def next_picture():
    circle("orange", 60, 60, 57)
    path("white", "M48 32 Q46 28 51 31 L86 57 Q90 60 86 63 L51 89 Q46 92 46 87 V34 Z", edge=5)


def download():
    rect("leaf", 0, 0, 240, 130, 50)
    path("white", "M106 24 H134 V56 H156 L120 94 L84 56 H106 Z", edge=5)
    bar("white", "M84 108 H156", 8, edge=3)


# --- marks on them ---


def page_star():
    star("honey", 0, 0, 40, inner=0.55)


def page_star_dark():
    star("#5b3a2e33", 0, 0, 40, inner=0.55, flat=True)


def free():
    """Costs nothing: a present."""
    circle("leaf", 30, 30, 27, edge=5)
    rect("white", 16, 28, 28, 16, 3, edge=3)
    rect("white", 14, 20, 32, 10, 3, edge=3)
    line("red", "M30 20 V43", 5)
    line("red", "M30 19 Q20 8 20 16 Q22 20 30 19 Q40 8 40 16 Q38 20 30 19", 4)


def installed():
    circle("leaf", 30, 30, 27, edge=5)
    bar("white", "M18 31 L27 40 L43 21", 7, edge=3)


def no_internet():
    path("stone", "M22 72 H104 Q126 66 118 46 Q110 28 92 34 Q84 8 56 14 Q36 18 34 38 Q8 36 8 56 Q8 70 22 72 Z", edge=5)
    line("red", "M28 82 L96 10", 9)
