"""The tower in the square: one floor above the other, each behind a door of its own colour."""

from indoors import *


def _walls(color, other, print_, panelling, board, *boards):
    frame(0, 0, 2000, 1000)
    stripes(color, other, 700, 80, 160)
    print_()
    panels(*panelling)
    daylight("#8a6a8c")
    skirting("#fffaf5", "#e0d0c8")
    floor(board, None, *boards)


def _shelf_lights(*colors):
    """A row of lamps below the ceiling."""
    line("#fffaf2", "M0 40 H2000", 5)
    for i in range(25):
        circle(colors[i % len(colors)], 40 + 80 * i, 52, 15, flat=True)


def wall_station():
    def tracks():
        tiles("#d7e3e4", "#f5fafa", "#eef6f6", "#fbfdfd")
        rect("#f6cf74", 0, 150, 2000, 44, 0, flat=True)
        for x in range(60, 2000, 200):
            path("#fff3cf", f"M{x} 160 L{x + 26} 172 L{x} 184 Z", flat=True)
    _walls("#d9ecec", "#e2f1f1", tracks, ("#eef5f4", "#f7fbfa", "#c9dad9"), "#c3cbd0", "#d9dfe2", "#e1e6e9", "#dde3e5", "#e5eaec")


def wall_arcade():
    def lights():
        stars("#f4ecfb", 520)
        _shelf_lights("#fbd683", "#f2a093", "#a9d6e8", "#c9e6b4")
    _walls("#d9cdec", "#e1d7f1", lights, ("#cfc0e6", "#dccff0", "#b7a4d6"), "#a99ac6", "#bfb2d8", "#c7bbde", "#c3b6db", "#cbc0e1")


def wall_club():
    def lights():
        dots("#fde4ec", 500)
        _shelf_lights("#f9b7c6", "#ffe08c", "#b9dcf2", "#d3bfe8")
    _walls("#f4cbd8", "#f8d7e1", lights, ("#e8b4c8", "#f1c5d5", "#d097b0"), "#b98aa6", "#cfa3bd", "#d6aec5", "#d2a8c1", "#dab6cc")


def wall_diner():
    def counter():
        dots("#fff8ea", 440)
        tiles("#eccab4", "#fffdf8", "#f7b3a4", "#fff1dc")
    _walls("#fde6cf", "#feeedd", counter, ("#fbe3dc", "#fdf0ea", "#ecc4b8"), "#cfa58c", "#f3dcc9", "#e9c3ae", "#f6e4d4", "#eccab7")


def wall_store():
    def leaves_():
        leaves("#e9f5e4", 500)
        bunting("#f2a093", "#fbd683", "#9ccbe6")
    _walls("#cfe7d6", "#dbeee0", leaves_, ("#f6efe2", "#fcf7ee", "#ddd0ba"), "#d3b48c", "#efd8b4", "#f3dfc0", "#f1dbba", "#f6e5cb")


def paving():
    """The square's ground, with a low hedge behind it. Both sides go on in the next stretch."""
    frame(0, 560, 2000, 1000)
    for i in range(-1, 21):
        circle("#a9d6a3", 100 * i + 50, 660 + 12 * (i % 2), 54, flat=True)
    rect("#a9d6a3", -4, 670, 2008, 60, 0, flat=True)
    rect("#e9ddd0", -4, 700, 2008, 300, 0, flat=True)
    rect("#d6c6b6", -4, 700, 2008, 12, 0, flat=True)
    for row, (y, height) in enumerate(((718, 44), (768, 56), (830, 68), (904, 90))):
        for i in range(-1, 10):
            color = ("#f3e9de", "#efe2d4", "#f6eee5")[(i % 10 * 5 + row) % 3]  # the last one goes on as the first
            rect(color, 200 * (i + 0.5 * (row % 2)) + 4, y, 192, height - 6, 10, flat=True)


def _front(color, awning, sign):
    """Five units wide, with room for a door in its middle. The sign hangs below the buttons in the corner."""
    frame(0, 0, 500, 720)
    rect(color, 4, 40, 492, 680, 6)
    rect("white", -6, 16, 512, 34, 8)
    for x in (40, 195, 350):
        rect("sky", x, 66, 110, 104, 14, edge=5)
        line("white", f"M{x + 55} 70 V166 M{x + 4} 118 H{x + 106}", 7)
        shine(f"M{x + 18} 104 L{x + 40} 80", 6)
    for i in range(8):
        path(awning if i % 2 else "white", f"M{18 + 58 * i} 206 h58 v66 q-29 34 -58 0 Z", edge=5)
    rect(awning, 8, 190, 484, 24, 8)
    circle("white", 250, 250, 56)
    with at(250, 250, scale=0.9):
        sign()


def front_windows():
    """Lit, for the night. As large as a front, and at the same place."""
    frame(0, 0, 500, 720)
    for x in (40, 195, 350):
        rect("#ffe9a8", x, 66, 110, 104, 14, edge=5)
        line("white", f"M{x + 55} 70 V166 M{x + 4} 118 H{x + 106}", 7)


def _train():
    rect("teal", -34, -34, 68, 56, 16, edge=5)
    rect("sky", -24, -24, 48, 22, 6, flat=True)
    dot("honey", -18, 10, 6)
    dot("honey", 18, 10, 6)
    line("ink", "M-24 34 L-14 24 M24 34 L14 24", 6)


def _stick():
    rect("lilac", -34, 8, 68, 26, 10, edge=5)
    line("ink", "M0 8 V-14", 8)
    circle("red", 0, -24, 15, edge=5)


def _notes():
    line("ink", "M-16 20 V-28 L24 -36 V12", 7)
    ellipse("pink", -25, 22, 13, 10, edge=5)
    ellipse("pink", 15, 14, 13, 10, edge=5)


def _burger():
    path("honey", "M-36 -4 Q-34 -36 0 -36 Q34 -36 36 -4 Z", edge=5)
    rect("leaf", -40, -6, 80, 12, 6, edge=4)
    rect("oak", -36, 4, 72, 14, 6, edge=4)
    rect("honey", -36, 16, 72, 18, 9, edge=5)


def _bag():
    path("leaf", "M-30 -12 H30 L36 36 H-36 Z", edge=5)
    line("ink", "M-14 -12 Q-14 -38 0 -38 Q14 -38 14 -12", 6)
    heart("white", 0, 14, 10, flat=True)


def front_station():
    _front("#e4f0ef", "teal", _train)


def front_arcade():
    _front("#e6dcf3", "lilac", _stick)


def front_diner():
    _front("#fce4d2", "red", _burger)


def front_store():
    _front("#def0e2", "leaf", _bag)


def _door(color):
    """Two wings of glass, higher than a grown-up. The same on both sides, so that the way back is known."""
    rect(color, 0, 0, 220, 400, 14)
    for x in (18, 116):
        rect("sky", x, 20, 86, 296, 10, edge=5)
        shine(f"M{x + 16} 140 L{x + 48} 70")
    line("ink", "M110 6 V396", 5)
    for x in (92, 128):
        bar("honey", f"M{x} 138 V188", 6)  # above the sign


def door_station():
    _door("teal")


def door_arcade():
    _door("lilac")


def door_diner():
    _door("red")


def door_store():
    _door("leaf")


def door_club():
    _door("pink")


def door_square():
    """An open gate: what lies behind it is the square."""
    path("#d3eef3", "M26 330 V130 Q26 26 120 26 Q214 26 214 130 V330 Z", flat=True)
    path("#a9d6a3", "M26 250 Q70 216 120 240 Q170 216 214 246 V330 H26 Z", flat=True)
    rect("#e4f0ef", 92, 90, 56, 160, 6, edge=4)
    for y in (106, 144, 182):
        rect("sky", 106, y, 28, 22, 5, edge=3)
    path("#efe2d4", "M86 330 L108 252 H132 L154 330 Z", flat=True)
    bar("oak", "M20 330 V130 Q20 20 120 20 Q220 20 220 130 V330", 26)
    for x, y in ((14, 210), (18, 96), (72, 34), (120, 14), (170, 34), (224, 96), (226, 210)):
        circle("leaf", x, y, 22, edge=4)
        dot("pink", x + 4, y - 2, 6)


# --- the lift: its doors stand on 0, 0 ---

def _hole(left, top, right, bottom):
    return f"M{left} {top} V{bottom} H{right} V{top} Z"


def lift_front():
    """The wall of its shaft, up to the ceiling: its open doors are behind it, and the buttons on the right."""
    joint()
    path("#f6eee4", f"M-252 6 V-720 H250 V6 Z " + _hole(-122, -392, 122, 12))
    rect("#e9dccd", -252, -440, 502, 14, 0, flat=True)
    rect("iron", -92, -500, 184, 84, 20)
    line("honey", "M-122 3 V-392 H122 V3", 8)
    rect("white", 134, -690, 106, 664, 30, edge=5)


def lift_carpet():
    """Leads to its doors."""
    joint()
    rect("red", -134, 0, 268, 330, 8)
    for x in (-116, 108):
        rect("butter", x, 8, 8, 330, 0, flat=True)
    for y in (64, 150, 250):
        star("butter", 0, y, 20, flat=True)


def lift_shaft():
    joint()
    rect("#4a4a66", -130, -400, 260, 400, 0, flat=True)
    for x in (-70, 70):
        rect("#5b5b7a", x - 6, -400, 12, 400, 0, flat=True)
    for y in (-300, -170, -40):
        rect("#5b5b7a", -130, y, 260, 14, 0, flat=True)


def lift_inside():
    joint()
    rect("wood", -134, -396, 268, 396, 6)
    rect("cream", -110, -376, 220, 210, 12, edge=5)
    rect("sky", -84, -356, 168, 150, 40, edge=5)
    shine("M-58 -260 L-18 -330 M-30 -252 L0 -306")
    bar("honey", "M-112 -182 H112", 9)
    rect("red", -118, -112, 236, 34, 14)
    rect("oak", -106, -80, 212, 66, 6, edge=5)
    rect("iron", -134, -16, 268, 16, 4, edge=4)


def lift_door():
    """One wing. Who stands behind its glass is seen."""
    joint()
    path("teal", "M-62 0 V-392 H62 V0 Z " + _hole(-38, -360, 38, -130))
    path("#d9f1f866", "M-38 -360 V-130 H38 V-360 Z", flat=True)
    shine("M-20 -250 L10 -320")
    rect("teal shade", -36, -104, 72, 78, 10, flat=True)


def lift_arrow():
    path("honey", "M0 -24 L28 12 H10 V26 H-10 V12 H-28 Z", edge=5)


def _button(color, sign):
    circle("iron", 0, 0, 56)
    circle(color, 0, 0, 46, edge=4)
    with at(0, 0, scale=0.74):
        sign()


def lift_to_station():
    _button("#e4f0ef", _train)


def lift_to_arcade():
    _button("#efe6fa", _stick)


def lift_to_club():
    _button("#fde4ec", _notes)


def lift_to_diner():
    _button("#fdeadb", _burger)


def lift_to_store():
    _button("#e6f5e9", _bag)


def fountain():
    foot()
    bar("stone", "M0 -40 V-190", 17)
    for x in (-84, 84):
        line("#9bd2e8", f"M{x * 0.1} -236 Q{x} -300 {x} -150", 9)
        line("#c8eaf5", f"M{x * 0.1} -240 Q{x * 0.6} -290 {x * 0.62} -170", 7)
    path("stone", "M-70 -206 H70 Q60 -170 0 -168 Q-60 -170 -70 -206 Z")
    path("stone", "M-190 -96 H190 L160 -8 Q156 0 146 0 H-146 Q-156 0 -160 -8 Z")
    ellipse("sky", 0, -96, 176, 22)
    ellipse("stone", 0, -236, 20, 20)
