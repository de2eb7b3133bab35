"""The way to the gift store, and what hangs in it."""

from words import *


# --- the road ---

def sky():
    frame(0, 0, 2400, 1000)
    wash(0, 0, 2400, 1000, "#8fd0ee", "#c5e8f5", "#fff2d9")


def _cloud(x, y, size):
    with at(x, y, scale=size):
        for cx, cy, r in ((45, 20, 42), (90, 7, 50), (135, 22, 40)):
            dot("#ffffffcc", cx, cy, r)
        rect("#ffffffcc", -20, 6, 215, 60, 30, flat=True)


def clouds():
    frame(0, 0, 2400, 400)
    for x, y, size in ((160, 120, 1), (720, 60, 0.7), (1180, 180, 1.2), (1760, 80, 0.9), (2160, 200, 0.7)):
        _cloud(x, y, size)


def far_hills():
    frame(0, 0, 3000, 420)
    for color, shift in (("#b5dcc4", 0), ("#a4d2b0", 240)):
        text = f"M-300 420 V{260 + shift / 3}"
        for x in range(-300, 3300, 600):
            text += f" C{x + 160 + shift} {60 + shift / 2} {x + 320 + shift} {60 + shift / 2} {x + 600} {260 + shift / 3}"
        path(color, text + " V420 Z", flat=True)


def near_hills():
    frame(0, 0, 3400, 300)
    text = "M-400 300 V170"
    for x in range(-400, 3800, 700):
        text += f" C{x + 200} {20} {x + 420} {40} {x + 700} 170"
    path("#8cc58a", text + " V300 Z", flat=True)
    for x in range(80, 3400, 260):
        with at(x, 150 + (x * 7) % 50, scale=0.8 + (x % 3) * 0.12):
            rect("#9a7a5c", -8, 0, 16, 60, 5, flat=True)
            dot("#6fae75", 0, -26, 44)
            dot("#7cba80", -12, -36, 28)


def road():
    frame(0, 0, 2400, 330)
    rect("#9fd08a", 0, 0, 2400, 60, 0, flat=True)
    rect("#8a8da0", 0, 50, 2400, 200, 0, flat=True)
    rect("#c9c4cf", 0, 50, 2400, 14, 0, flat=True)
    rect("#c9c4cf", 0, 240, 2400, 14, 0, flat=True)
    rect("#8fc47c", 0, 254, 2400, 76, 0, flat=True)


def dash():
    """One after the other along the road."""
    frame(0, 0, 260, 16)
    rect("#fffdf8", 0, 0, 150, 16, 8, flat=True)


def fence():
    for x in (0, 60, 120, 180, 240):
        path("white", f"M{x} 110 V24 L{x + 16} 6 L{x + 32} 24 V110 Z", edge=5)
    for y in (42, 80):
        rect("white", -14, y, 300, 14, r=6, edge=5)


def _present(x, y, color, ribbon, size=1):
    with at(x, y, scale=size):
        rect(color, -40, -56, 80, 56, r=8, edge=5)
        rect(ribbon, -9, -56, 18, 56, r=2, edge=4)
        path(ribbon, "M0 -58 C-34 -92 -46 -60 0 -58 C46 -60 34 -92 0 -58 Z", edge=4)


def sign():
    """It is not far any more."""
    bar("oak", "M70 100 V230", 14, edge=5)
    path("butter", "M6 8 H118 L158 52 L118 98 H6 Q0 98 0 90 V16 Q0 8 6 8 Z")
    _present(62, 86, "red", "white", 0.9)


def store():
    foot()
    rect("pink", 30, 210, 640, 420, r=18)
    rect("cream", 10, 600, 680, 36, r=10)
    rect("sky", 78, 350, 240, 180, r=14)
    _present(140, 528, "blue", "butter", 1)
    _present(234, 528, "leaf", "white", 1.2)
    line("#fffdf899", "M100 430 L160 366 M118 456 L204 366", 7)
    path("teal", "M400 604 V400 C400 330 580 330 580 400 V604 Z")
    path("brown", "M422 604 V408 C422 352 558 352 558 408 V604 Z", edge=5)
    circle("honey", 536, 490, 10, edge=4)
    for i in range(8):
        x = 14 + 84 * i
        path("red" if i % 2 else "white", f"M{x} 230 H{x + 84} V300 C{x + 84} 334 {x} 334 {x} 300 Z", edge=5)
    rect("red", 8, 206, 684, 34, r=12)
    _present(350, 206, "lilac", "butter", 2.4)


def _wheel(x, y):
    circle("iron", x, y, 46)
    circle("white", x, y, 24, edge=5)


def car():
    """Its wheels turn by themselves."""
    path("butter", "M14 190 V120 Q14 98 38 94 L84 30 Q96 12 120 12 H236 Q256 12 268 28 L314 94 L372 104 Q398 110 398 136 V190 Q398 204 384 204 H28 Q14 204 14 190 Z")
    path("sky", "M96 92 L126 44 Q130 38 140 38 H178 V92 Z", edge=5)
    path("sky", "M196 92 V38 H230 Q240 38 246 46 L280 92 Z", edge=5)
    circle("oak", 222, 74, 19, edge=4)
    for x in (208, 236):
        circle("oak", x, 56, 8, edge=4)
    eyes(224, 72, 14, 3)
    line("butter shade", "M188 100 V186 M208 116 H228", 6)
    circle("white", 376, 136, 13, edge=5)
    rect("stone", 2, 172, 36, 20, r=8, edge=5)
    rect("stone", 372, 172, 36, 20, r=8, edge=5)
    for x in (96, 312):
        circle("iron shade", x, 198, 54, edge=0, flat=True)


def wheel():
    circle("iron", 46, 46, 44)
    circle("white", 46, 46, 24, edge=5)
    for turn in range(0, 360, 90):
        with at(46, 46, turn=turn):
            line("ink", "M0 -8 V-20", 6)


def luggage():
    """On the roof."""
    _present(44, 84, "red", "white", 1.1)
    _present(122, 84, "blue", "butter", 0.9)
    rect("oak", 0, 82, 170, 12, r=6, edge=5)


def pedal():
    rect("iron", 0, 0, 150, 190, r=34)
    rect("stone", 16, 16, 118, 158, r=24, edge=5)
    for y in (52, 82, 112, 142):
        line("ink", f"M38 {y} H112", 8)


# --- inside ---

def wall():
    frame(0, 0, 2400, 1000)
    for i in range(12):
        rect("#fbe3e0" if i % 2 else "#fdefea", 200 * i, 0, 200, 760, 0, flat=True)
    for y in (330, 560):
        for left in (80, 1420):
            rect("#e3c4b0", left, y, 900, 18, 8, flat=True)
            for i in range(9):
                x, size = left + 60 + 98 * i, 0.9 + (i * 5 % 4) * 0.16
                color = ("#f3cfd0", "#d3e6f0", "#dcebd0", "#f8e6bd", "#e2d8f0")[(i + y) % 5]
                with at(x, y, scale=size):
                    rect(color, -34, -60, 68, 60, 6, flat=True)
                    rect("#fffdf8", -7, -60, 14, 60, 0, flat=True)
                    path("#fffdf8", "M0 -60 C-28 -88 -38 -62 0 -60 C38 -62 28 -88 0 -60 Z", flat=True)
    wash(0, 0, 2400, 760, "#fffdf855", "#fffdf800")
    rect("#eed3b4", 0, 740, 2400, 260, 0, flat=True)
    rect("#fff8f2", 0, 728, 2400, 22, 0, flat=True)


def rail():
    frame(0, -3, 2400, 60)
    rect("iron", -20, 0, 2440, 34, r=8)
    for x in range(40, 2400, 120):
        dot("white", x, 17, 6)


def housing():
    """Bags come out of it, and vanish in it."""
    rect("teal", 0, 0, 260, 420, r=24)
    rect("butter", 20, 26, 220, 44, r=12, edge=5)
    for i in range(4):
        path("ink", f"M{30 + 54 * i} 70 L{54 + 54 * i} 26 H{78 + 54 * i} L{54 + 54 * i} 70 Z", flat=True)
    for y in (130, 190, 250):
        rect("teal shade", 40, y, 180, 26, r=12, edge=4)
    star("butter", 130, 350, 40, edge=5)


def hook():
    joint(30, 0)
    rect("iron", 12, -14, 36, 24, r=8, edge=5)
    bar("iron", "M30 10 V40 C30 60 56 58 52 38", 8, edge=4)


def _bag(color, isOpen):
    frame(-3, -3, 203, 253)
    if isOpen:
        path(color + " shade", "M12 84 L30 54 H170 L188 84 L168 108 H32 Z", edge=5)
        for x, y, paint in ((62, 66, "butter"), (102, 52, "pink"), (140, 68, "sky")):
            star(paint, x, y, 24, edge=4)
    else:
        bar("oak", "M66 88 C64 10 136 10 134 88", 9, edge=5)
    path(color, "M12 84 H188 L198 230 Q198 246 182 246 H18 Q2 246 2 230 Z")
    heart("white", 100, 164, 34, edge=5)
    shine("M26 112 L22 160")


def bag_red():
    _bag("red", False)


def bag_red_open():
    _bag("red", True)


def bag_green():
    _bag("leaf", False)


def bag_green_open():
    _bag("leaf", True)


def bag_blue():
    _bag("blue", False)


def bag_blue_open():
    _bag("blue", True)


def bag_purple():
    _bag("lilac", False)


def bag_purple_open():
    _bag("lilac", True)


def bag_yellow():
    _bag("butter", False)


def bag_yellow_open():
    _bag("butter", True)


def counter():
    frame(-3, -3, 2403, 260)
    rect("#cb905a", 0, 40, 2400, 240, 0, flat=True)
    for x in range(60, 2400, 240):
        rect("wood", x, 74, 180, 210, r=18, edge=5)
    rect("#ecc28b", 0, 0, 2400, 44, 0, flat=True)
    rect("#d39a5f", 0, 32, 2400, 12, 0, flat=True)
    line("ink", "M0 0 H2400 M0 45 H2400", 6)


def cushion():
    """The place in front."""
    ellipse("red", 150, 46, 146, 42)
    ellipse("pink", 150, 36, 112, 26, edge=5)
    for x in (12, 288):
        circle("honey", x, 46, 11, edge=4)


def keeper():
    """A bear who sells presents."""
    frame(-3, -3, 263, 330)
    for x in (52, 208):
        circle("oak", x, 44, 30)
        circle("fur", x, 46, 14, edge=4)
    path("oak", "M26 330 C16 250 50 214 130 214 C210 214 244 250 234 330 Z")
    circle("oak", 130, 118, 100)
    ellipse("fur", 130, 152, 46, 34, edge=5)
    ellipse("ink", 130, 136, 15, 10, edge=0, flat=True)
    eyes(130, 104, 76, 10)
    smile(130, 154, 34, 5)
    path("red", "M74 236 H186 L196 330 H64 Z", edge=5)
    heart("white", 130, 280, 20, edge=4)
    path("butter", "M130 216 L84 196 V236 Z", edge=5)
    path("butter", "M130 216 L176 196 V236 Z", edge=5)


def sweets():
    rect("sky", 6, 40, 128, 140, r=26, edge=5)
    for i in range(14):
        circle(("red", "butter", "leaf", "pink", "blue")[i % 5], 32 + 26 * (i % 4) + 8 * (i // 4 % 2), 158 - 26 * (i // 4), 14, edge=4)
    rect("red", 16, 14, 108, 30, r=10)
    circle("butter", 70, 8, 12, edge=4)
    line("#fffdf8aa", "M24 70 V120", 8)
