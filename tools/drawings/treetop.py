"""Boards in the crown of the great tree behind the houses, and what stands up there."""

from words import *


def _leaves(color, *blobs):
    for x, y, r in blobs:
        circle(color, x, y, r, flat=True)


def trunk():
    """Behind the houses: paler than what can be touched."""
    path("#c9a27c", "M70 0 H190 C186 220 190 430 206 560 C214 620 240 660 268 690 C220 690 190 678 170 660 C150 684 110 690 78 672 "
                    "C56 690 24 694 0 690 C34 650 52 610 58 560 C72 430 76 220 70 0 Z", flat=True)
    path("#b98f69", "M150 0 H190 C186 220 190 430 206 560 C214 620 240 660 268 690 C220 690 190 678 170 660 C168 560 152 300 150 0 Z", flat=True)
    for y in (90, 230, 380, 500):
        line("#b98f69", f"M92 {y} C96 {y + 26} 94 {y + 50} 90 {y + 72}", 6)
    for y in range(60, 640, 74):  # a ladder, for those who look closely
        line("#e3c49c", f"M104 {y} H158", 11)
    line("#e3c49c", "M104 20 V650 M158 20 V650", 9)


def _blossom(x, y, size=1):
    with at(x, y, x % 70, size):
        for turn in range(0, 360, 72):
            with at(0, 0, turn):
                circle("#fdf3ec", 0, -9, 8, flat=True)
        circle("#f7c978", 0, 0, 6, flat=True)


def crown():
    """As large as the view from above. Sky is left on both sides."""
    frame(0, 0, 2000, 1000)
    _leaves("#97c582", (262, 352, 196), (1716, 342, 200), (500, 160, 214), (1440, 150, 222), (160, 580, 190), (1840, 580, 190))
    _leaves("#a5d08d", (300, 330, 190), (520, 180, 210), (800, 130, 220), (1100, 120, 230), (1400, 170, 220), (1680, 320, 200),
            (200, 560, 190), (1800, 560, 190), (330, 800, 240), (1680, 800, 240), (1000, 400, 420), (700, 620, 330), (1300, 620, 330),
            (400, 520, 150), (1610, 520, 150))
    _leaves("#b4da9c", (400, 300, 120), (760, 220, 160), (1180, 210, 170), (1540, 330, 130), (300, 600, 110), (640, 560, 150),
            (1180, 640, 150), (1420, 640, 130), (1720, 610, 100))
    _leaves("#c2e3ab", (740, 180, 84), (1150, 170, 90), (380, 270, 62), (620, 530, 66), (1400, 610, 60), (1510, 300, 60))
    path("#c9a27c", "M891 1000 C895 860 900 760 888 660 C870 540 790 440 690 412 C610 390 540 392 470 408 C452 412 446 390 462 380 "
                    "C540 345 650 335 750 360 C860 388 930 480 966 620 C1010 560 1120 520 1270 490 C1390 464 1500 460 1650 468 "
                    "C1668 472 1664 494 1648 496 C1500 500 1410 512 1320 535 C1180 575 1060 660 1030 780 C1014 850 1010 920 1011 1000 Z", flat=True)
    line("#d8b48f", "M914 980 C918 840 924 740 908 650 C890 550 810 452 700 402", 14)
    line("#b98f69", "M990 980 C988 900 994 820 1012 760 C1050 650 1170 570 1320 526", 10)
    _leaves("#a5d08d", (452, 400, 46), (420, 372, 38), (1664, 476, 44), (1700, 452, 38), (1120, 486, 30), (1150, 472, 24))
    _leaves("#b4da9c", (444, 388, 24), (1672, 464, 24))
    for x, y in ((260, 250), (520, 110), (640, 300), (930, 250), (1090, 330), (1330, 250), (1640, 230), (170, 520), (460, 640), (760, 700),
                 (1140, 760), (1500, 720), (1790, 500), (340, 420), (1250, 400)):
        line("#8fbf79", f"M{x} {y} C{x + 10} {y + 20} {x + 36} {y + 22} {x + 50} {y + 4}", 7)
    for x, y, size in ((330, 190, 1), (600, 210, 0.8), (880, 90, 1), (1040, 250, 0.8), (1560, 170, 1), (1760, 340, 0.9), (210, 420, 0.9), (520, 560, 0.8),
                       (820, 560, 1), (1230, 690, 0.9), (1560, 600, 0.8), (1840, 640, 1), (380, 700, 1), (1130, 420, 0.9)):
        _blossom(x, y, size)


def boards():
    """A floor that is seen from above, with a rail behind it."""
    frame(0, 0, 1840, 330)
    for x in range(40, 1840, 176):
        rect("#e2bd8d", x, 8, 22, 130, 8, flat=True)
        rect("#d0a673", x + 14, 8, 8, 130, 4, flat=True)
    rect("#efcfa2", 20, 22, 1800, 22, 11, flat=True)
    rect("#d9b281", 20, 36, 1800, 8, 4, flat=True)
    rect("#efcfa2", 20, 78, 1800, 18, 9, flat=True)
    for i, x in enumerate(range(51, 1700, 176)):  # lanterns from post to post
        line("#b98a5c", f"M{x} 30 C{x + 50} 64 {x + 126} 64 {x + 176} 30", 4)
        for j, (lamp, y) in enumerate(((44, 52), (88, 60), (132, 52))):
            circle(("#f6a89a", "#ffe6a3", "#a9dcd4", "#c9b8e8")[(i * 3 + j) % 4], x + lamp, y + 6, 10, flat=True)
    rect("#b98a5c", 0, 120, 1840, 200, 26, flat=True)
    for i, (y, height) in enumerate(((120, 34), (158, 40), (202, 46), (252, 52))):
        rect("#e9c496" if i % 2 else "#e3bb8a", 4, y, 1832, height, 12, flat=True)
        for x in range(260 + i * 130 % 300, 1800, 470):
            line("#c79a69", f"M{x} {y + 3} V{y + height - 3}", 5)
            dot("#c79a69", x - 14, y + height / 2, 4)
            dot("#c79a69", x + 14, y + height / 2, 4)
    rect("#a87a4e", 6, 304, 1828, 18, 9, flat=True)


def _button(turn):
    circle("honey", 60, 60, 52)
    with at(60, 60, turn):
        path("white", "M0 -32 L30 2 H13 V28 H-13 V2 H-30 Z", edge=5)
    shine("M26 38 C31 27 39 21 48 18")


def button_up():
    _button(0)


def button_down():
    _button(180)


def button_next():
    _button(90)


def button_previous():
    _button(-90)


# --- the ice cart ---

def _scoop(color, x, y, r):
    blob(color, (x - r, y + 2), (x - r * 0.75, y - r * 0.7), (x, y - r), (x + r * 0.75, y - r * 0.7), (x + r, y + 2),
         (x + r * 0.5, y + r * 0.38), (x, y + r * 0.22), (x - r * 0.5, y + r * 0.38))
    shine(f"M{x - r * 0.5} {y - r * 0.2} C{x - r * 0.45} {y - r * 0.5} {x - r * 0.25} {y - r * 0.65} {x - r * 0.05} {y - r * 0.7}", 6)


def _cone(color):
    path("wood", "M8 38 H52 L35 88 Q30 95 25 88 Z")
    line("wood shade", "M18 44 L37 78 M42 44 L23 78 M30 42 L42 62 M30 42 L18 62", 3)
    _scoop(color, 30, 30, 25)


def mint_cone():
    _cone("mint")


def berry_cone():
    _cone("pink")


def lemon_cone():
    _cone("butter")


def _flavour(color):
    circle("white", 50, 50, 44)
    _scoop(color, 50, 55, 30)


def mint_button():
    _flavour("mint")


def berry_button():
    _flavour("pink")


def lemon_button():
    _flavour("butter")


def ice_cart():
    bar("oak", "M28 38 V176 M272 38 V176", 10)
    for i, color in enumerate(("red", "white", "red", "white", "red", "white")):
        x = 6 + i * 48
        path(color, f"M{x} 34 H{x + 48} V66 Q{x + 48} 86 {x + 24} 86 Q{x} 86 {x} 66 Z", edge=5)
    path("red", "M30 6 H270 L294 36 H6 Z")
    rect("sky", 18, 176, 264, 108, 16)
    rect("white", 8, 164, 284, 24, 10)
    with at(150, 238, scale=0.62):
        path("wood", "M-22 6 H22 L4 56 Q0 62 -4 56 Z")
        _scoop("pink", 0, 0, 28)
    line("sky shade", "M48 214 V262 M252 214 V262", 5)
    for x in (74, 226):
        circle("ink", x, 296, 30, edge=0, flat=True)
        circle("honey", x, 296, 20, edge=0)
        dot("ink", x, 296, 6)
    shine("M34 202 C36 196 42 194 52 194")


# --- bells, puppet, bird ---

def beam():
    """Hangs from a branch by two ropes."""
    frame(-2, 0, 282, 46)
    bar("oak", "M14 14 H266", 16)
    line("ink", "M60 22 V44 M140 22 V44 M220 22 V44", 5)


def _bell(color):
    dot("ink", 40, 84, 12)
    dot("#fabb4c", 38, 82, 7)
    path(color, "M40 8 C62 8 64 28 66 48 C67 62 76 66 76 74 Q76 80 68 80 H12 Q4 80 4 74 C4 66 13 62 14 48 C16 28 18 8 40 8 Z")
    line(f"{color} shade", "M13 62 C30 68 50 68 67 62", 5)
    shine("M26 46 C27 34 29 26 35 22")


def bell_red():
    _bell("red")


def bell_honey():
    _bell("honey")


def bell_teal():
    _bell("teal")


def puppet_body():
    path("teal", "M34 92 C34 78 46 74 64 74 C82 74 94 78 94 92 L100 152 Q100 164 88 164 H40 Q28 164 28 152 Z")
    for y in (104, 126, 148):
        dot("butter", 64, y, 5)
    circle("skin", 64, 46, 36)
    blob("red", (28, 36), (34, 10), (64, 0), (94, 10), (100, 36), (64, 24))
    circle("butter", 64, 0, 10, edge=5)
    eyes(64, 46, 28, 5)
    smile(64, 56, 20)
    dot("#f2a08c88", 42, 56, 7)
    dot("#f2a08c88", 86, 56, 7)


def puppet_arm():
    frame(0, 0, 28, 78)
    bar("teal", "M14 14 V50", 14)
    circle("skin", 14, 64, 11, edge=5)


def puppet_leg():
    frame(0, 0, 40, 76)
    bar("blue", "M16 14 V50", 16)
    path("brown", "M4 54 H24 Q36 56 36 68 Q36 72 30 72 H8 Q4 72 4 68 Z", edge=5)


def bird():
    path("blue", "M96 60 L134 42 Q138 56 128 70 L98 78 Z")
    blob("sky", (8, 48), (30, 16), (66, 20), (104, 54), (92, 88), (50, 96), (16, 78))
    blob("white", (28, 78), (46, 62), (72, 74), (66, 92), (44, 94), edge=0)
    path("orange", "M12 44 L-12 54 L12 62 Z", edge=5)
    dot("ink", 34, 44, 6)
    dot("white", 32, 42, 2.2)
    blob("blue", (60, 54), (96, 50), (104, 70), (78, 82), (60, 72), edge=5)
    shine("M34 28 C42 23 50 23 57 26")


def nest():
    path("oak", "M8 20 C30 34 150 34 172 20 C176 66 140 92 90 92 C40 92 4 66 8 20 Z")
    line("oak shade", "M18 42 C60 58 120 58 162 42 M28 62 C66 74 114 74 152 62 M50 30 L74 84 M130 30 L106 84", 5)
    line("wood", "M24 36 C70 48 110 50 158 34 M38 56 C70 66 104 68 140 56", 4)
    line("ink", "M4 24 L-8 14 M176 24 L190 12 M166 40 L182 38", 5)


def eggs():
    for x, turn in ((30, -10), (66, 4), (102, 12)):
        with at(x, 32, turn):
            ellipse("mint", 0, 0, 21, 27)
            dot("teal", 6, 8, 3)
            dot("teal", -5, 12, 2.5)
            dot("teal", 8, -6, 2.5)


# --- hats to leaf through ---

def hat_window():
    rect("oak", 0, 0, 370, 190, 24)
    rect("#fff2d9", 20, 20, 330, 150, 14, flat=True)
    rect("#f0d8b2", 20, 146, 330, 24, 10, flat=True)
    shine("M14 40 V26 Q14 14 28 13", 5)


def hat_pane():
    """What is seen of the row: the inside of the window."""
    rect("#ffffff", 0, 0, 326, 146, 12, flat=True)


def hat_top():
    ellipse("night", 62, 88, 58, 14)
    path("night", "M28 84 L22 14 Q62 2 102 14 L96 84 Q62 96 28 84 Z")
    path("red", "M26 60 Q62 74 98 60 L96 82 Q62 94 28 82 Z", edge=4)
    shine("M36 26 L39 48")


def hat_party():
    path("lilac", "M60 6 L102 88 Q60 106 18 88 Z")
    for x, y, color in ((56, 46, "butter"), (74, 66, "mint"), (44, 76, "pink"), (66, 86, "butter")):
        dot(color, x, y, 7)
    circle("honey", 60, 8, 12, edge=5)
    shine("M48 42 L38 64")


def hat_wool():
    path("teal", "M10 76 C6 30 30 12 60 12 C90 12 114 30 110 76 Z")
    line("teal shade", "M36 22 C30 38 28 52 28 68 M60 16 V68 M84 22 C90 38 92 52 92 68", 5)
    rect("mint", 4, 66, 112, 28, 13)
    circle("white", 60, 12, 15)
    shine("M20 56 C20 42 24 34 30 28")


def hat_cap():
    path("orange", "M84 72 C104 70 128 74 136 84 Q138 92 128 92 H70 Z")
    path("red", "M8 88 C4 40 28 20 58 20 C88 20 106 44 104 88 Q56 96 8 88 Z")
    line("red shade", "M58 22 C48 44 46 66 48 88", 5)
    dot("butter", 58, 20, 7)
    shine("M22 62 C23 48 29 38 37 34")


def hat_crown():
    path("butter", "M10 90 L4 30 L32 54 L60 14 L88 54 L116 30 L110 90 Q60 100 10 90 Z")
    for x, y, color in ((60, 74, "red"), (32, 76, "teal"), (88, 76, "teal")):
        circle(color, x, y, 8, edge=4)
    shine("M17 48 L20 68")


# --- the moon, the rope and the weathercock ---

def paper_moon():
    frame(-4, -90, 154, 182)
    joint(75, 90)
    line("#8a6a52", "M86 -88 V8", 4)
    path("butter", "M88 6 C34 10 4 48 4 92 C4 140 42 174 88 174 C112 174 132 166 146 152 C92 152 64 124 64 90 C64 52 76 22 88 6 Z")
    dot("ink", 42, 78, 5)
    line("ink", "M28 104 Q38 114 50 106", 5)
    dot("#f2a08c88", 26, 92, 8)
    shine("M20 66 C26 48 36 36 48 28")


def rope():
    frame(-5, 0, 37, 243)
    bar("wood", "M16 10 V210", 9, edge=5)
    circle("red", 16, 222, 17)
    shine("M8 218 C9 213 12 211 15 210", 4)


def weathercock_post():
    frame(8, 8, 170, 224)
    bar("iron", "M80 20 V210", 8)
    bar("iron", "M20 130 H140", 6, edge=5)
    path("red", "M140 116 L164 130 L140 144 Z", edge=5)
    circle("honey", 80, 130, 13)


def weathercock():
    path("orange", "M20 60 C0 40 2 10 22 2 C24 22 34 34 50 40 C64 46 78 44 86 30 C92 20 100 14 112 16 C124 18 130 28 128 40 "
                   "C126 76 104 100 70 100 C44 100 28 82 20 60 Z")
    path("red", "M92 16 C90 2 100 -2 104 6 C108 -4 120 0 118 10 C126 8 130 16 124 22 Z", edge=5)
    path("butter", "M126 28 L146 36 L126 42 Z", edge=5)
    dot("ink", 112, 30, 5)
    line("orange shade", "M50 62 C62 74 82 74 92 62 M46 74 C60 88 80 88 92 78", 5)
    shine("M14 34 C12 24 14 17 18 13", 5)
