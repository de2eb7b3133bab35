"""Where clothes are washed, by the fire. The machine's middle is that of its drum."""

from indoors import *


def wall_laundry():
    frame(0, 0, 2000, 1000)
    stripes("#dceef2", "#e6f3f6", 470, 100, 200)
    dots("#bfe0e8", 470)
    tiles("#c3dbe4", "#f4fafb", "#e8f4f7", "#fbfdfd", "#d9ecf2")
    daylight("#5a7a9c")
    skirting("#fffaf5", "#d4dde0")
    floor("#d9bfa0", None, "#ead4b8", "#f0dcc2", "#ecd7bb", "#f3e1ca")


def door_laundry():
    rect("white", -104, -224, 208, 448, 14)
    rect("teal", -86, -206, 172, 430, 10)
    circle("sky", 0, -104, 56)
    shine("M-30 -110 Q-26 -132 -8 -138")
    for x, y, r in ((-36, 158, 20), (8, 136, 28), (38, 178, 15)):
        circle("white", x, y, r, edge=4)
    circle("honey", 62, 20, 10, edge=4)


def washer():
    for x in (-130, 90):
        rect("iron", x, 146, 40, 20, 6)
    rect("white", -155, -200, 310, 354, 24)
    rect("sky", -137, -184, 274, 76, 14, edge=5)
    rect("ink", -48, -170, 96, 48, 10, flat=True)
    circle("iron", 0, 14, 104)
    circle("#4a4c60", 0, 14, 86, flat=True)
    joint(0, 14)


def drum():
    for turn in range(0, 360, 60):
        with at(0, 0, turn=turn):
            rect("#6d7088", -6, -84, 12, 34, 5, flat=True)
    joint()


def cloth():
    blob("bare", (-30, 8), (-18, -16), (8, -20), (32, -4), (26, 18), (-6, 22), edge=5)
    joint()


def glass():
    """The door hangs by its left side."""
    path("teal", "M0 0 C0 -55 45 -100 100 -100 C155 -100 200 -55 200 0 C200 55 155 100 100 100 C45 100 0 55 0 0 Z "
                 "M26 0 C26 41 59 74 100 74 C141 74 174 41 174 0 C174 -41 141 -74 100 -74 C59 -74 26 -41 26 0 Z")
    circle("#c8eaf544", 100, 0, 74, flat=True)
    shine("M52 -20 Q62 -50 88 -56", 9)
    rect("white", 178, -22, 16, 44, 6, edge=4)
    joint()


def glass_open():
    path("teal", "M0 -30 C-20 -90 -62 -90 -66 0 C-62 90 -20 90 0 30 Z")
    path("sky", "M-12 -22 C-26 -60 -48 -56 -50 0 C-48 56 -26 60 -12 22 Z", edge=4)
    joint()


def washer_button():
    circle("red", 30, 30, 26, edge=5)
    line("white", "M30 18 V30", 6)


def lamp_off():
    circle("stone", 12, 12, 11, edge=4)


def lamp_on():
    circle("leaf", 12, 12, 11, edge=4)


def tray():
    rect("white", 0, 0, 72, 42, 8, edge=5)
    rect("iron", 22, 24, 28, 7, 3, flat=True)


def tray_open():
    path("white", "M0 0 H72 L80 46 H-8 Z", edge=5)
    ellipse("sky", 36, 20, 26, 10, edge=4)
    for x, r in ((24, 8), (38, 11), (52, 7)):
        circle("white", x, 14, r, edge=3)


def bubble():
    circle("#d8f2fbaa", 20, 20, 18, edge=3, flat=True)
    dot("white", 13, 13, 4)


def fireplace():
    """Its place is the middle of the grate. The chimney goes up to the ceiling."""
    rect("stone", -120, -700, 240, 560, 8)
    for row, y in enumerate(range(-690, -150, 46)):
        for x in range(-104 + 36 * (row % 2), 60, 72):
            rect("#e3b39a", x, y, 58, 32, 7, flat=True)
    rect("#c98a70", -190, -126, 380, 190, 12)
    path("#5a3f4c", "M-112 62 V-30 Q-112 -98 0 -98 Q112 -98 112 -30 V62 Z")
    rect("oak", -212, -152, 424, 34, 10)
    shine("M-196 -142 H-90", 6)
    rect("iron", -100, 44, 200, 14, 6, edge=4)
    rect("stone", -206, 60, 412, 30, 8)
    joint()


def log():
    rect("brown", 0, 0, 112, 42, 18)
    ellipse("wood", 100, 21, 14, 20)
    ellipse("oak", 100, 21, 6, 9, flat=True)
    line("brown shade", "M18 16 H60 M30 28 H76", 4)


def flame():
    path("white", "M30 80 C2 78 0 50 14 34 C18 44 24 44 24 34 C22 18 28 8 36 0 C36 18 60 30 58 54 C57 70 46 80 30 80 Z", flat=True)


def vacuum():
    """As high as a child."""
    bar("iron", "M112 40 L44 196", 13)
    circle("lilac", 66, 140, 30)
    rect("red", 74, 0, 78, 58, 20)
    circle("honey", 113, 29, 13, edge=4)
    path("iron", "M0 190 H88 L98 222 H-10 Z")
    shine("M88 18 H100", 5)


def crumbs():
    for x, y, r in ((10, 30, 9), (30, 18, 12), (52, 30, 10), (74, 24, 12), (92, 34, 8), (42, 40, 8)):
        circle("honey", x, y, r, edge=4)


def ironing_board():
    foot()
    line("ink", "M50 40 L190 190 M190 40 L50 190", 18)
    line("iron", "M50 40 L190 190 M190 40 L50 190", 8)
    rect("pink", 0, 0, 250, 42, 20)
    for x in range(34, 230, 44):
        dot("white", x, 17, 7)


def clothes_rail():
    """Hangs from the ceiling; hangers hang on it."""
    for x in (60, 480):
        line("ink", f"M{x} 0 V150", 7)
    bar("oak", "M8 154 H532", 8)


def clothes_basket():
    """What lies in it comes before this, and behind its front."""
    ellipse("brown", 0, 0, 132, 30)
    joint()


def clothes_basket_front():
    path("sky", "M-132 0 Q0 54 132 0 L112 124 Q0 146 -112 124 Z")
    for x in (-76, -26, 26, 76):
        for y in (52, 88):
            rect("blue shade", x - 9, y - abs(x) * 0.12, 18, 22, 8, flat=True)
    shine("M-112 26 L-104 74", 6)
    joint()


def _sheet():
    rect("white", 0, 0, 420, 220, 12)


def poster_bottle():
    """A bottle becomes a vase."""
    _sheet()
    with at(60, 62, scale=0.86):
        bottle()
    path("leaf", "M170 100 H216 V78 L260 112 L216 146 V124 H170 Z", edge=5)
    with at(336, 124):
        path("mint", "M-20 -34 H20 Q14 -16 36 6 Q44 50 18 62 H-18 Q-44 50 -36 6 Q-14 -16 -20 -34 Z", edge=5)
        for x, y, color in ((-22, -60, "butter"), (22, -60, "lilac"), (0, -76, "red")):
            circle(color, x, y, 17, edge=4)
            dot("honey", x, y, 5)


def poster_carton():
    """Scissors and glue make a castle of a carton."""
    _sheet()
    with at(24, 78, scale=0.72):
        carton()
    with at(126, 30, scale=0.62):
        scissors()
    with at(140, 124, scale=0.62):
        glue()
    path("leaf", "M196 100 H226 V80 L264 112 L226 144 V124 H196 Z", edge=5)
    with at(286, 78, scale=0.74):
        paper_castle()


def tube_light():
    rect("iron", 0, 0, 280, 26, 8)
    rect("stone", 14, 20, 252, 24, 12, edge=5)


def tube_light_lit():
    rect("#fff7cc", 0, 0, 252, 24, 12, edge=5)


def belt():
    """Its place is the middle of its upper side."""
    for x in (-170, 130):
        rect("iron", x, 40, 40, 112, 8)
    rect("iron", -222, 0, 444, 52, 26)
    for x in range(-190, 200, 76):
        circle("stone", x, 26, 15, edge=4)
    joint()


def belt_switch():
    circle("leaf", 30, 30, 26, edge=5)
    path("white", "M22 18 L42 30 L22 42 Z", flat=True)


def recycler():
    """Takes things on its left, at the height of a belt, and gives them out below."""
    foot()
    for x in (20, 210):
        rect("iron", x, 330, 50, 22, 6)
    rect("leaf", 0, 0, 280, 336, 28)
    rect("#3f5f47", -14, 60, 120, 130, 16)
    rect("#3f5f47", 130, 176, 130, 136, 16)
    for turn in (0, 120, 240):
        with at(196, 92, turn=turn):
            path("white", "M-10 -44 L16 -44 L16 -56 L40 -36 L16 -16 L16 -28 L-10 -28 Z", flat=True)
    shine("M18 30 Q24 16 44 16")


def bottle():
    path("teal", "M22 0 H42 V34 Q62 48 62 70 V124 Q62 134 52 134 H12 Q2 134 2 124 V70 Q2 48 22 34 Z")
    rect("cream", 4, 78, 56, 32, 4, edge=4)
    rect("oak", 20, -14, 24, 18, 5, edge=4)
    shine("M14 66 V74")


def robot():
    ellipse("iron", 80, 52, 80, 16)
    path("white", "M4 46 C4 4 40 -10 80 -10 C120 -10 156 4 156 46 Q80 66 4 46 Z")
    rect("night", 42, 8, 76, 28, 14, edge=4)
    dot("sky", 64, 22, 6)
    dot("sky", 96, 22, 6)
    circle("red", 80, -14, 8, edge=4)


def robot_dock():
    rect("iron", 0, 60, 200, 18, 8)
    rect("sky", 130, -10, 60, 76, 12)
    path("butter", "M162 4 L146 32 H158 L152 54 L174 24 H162 Z", flat=True)


def wrapper():
    path("pink", "M16 18 L0 4 L2 44 L16 32 Q40 46 64 32 L80 44 L78 4 L64 18 Q40 4 16 18 Z", edge=5)
    for x in (28, 40, 52):
        line("white", f"M{x} 14 V36", 4)


def workbench():
    """Its place is a little above its board."""
    for x in (-170, 130):
        rect("oak", x, 90, 40, 112, 8)
    rect("wood", -200, 50, 400, 48, 12)
    shine("M-184 62 H-90", 6)
    rect("red", 120, 30, 44, 26, 6, edge=5)
    joint()


def carton():
    rect("wood", 0, 20, 110, 76, 6)
    path("oak", "M0 22 L-16 0 H40 L54 22 Z", edge=5)
    path("oak", "M110 22 L126 0 H70 L56 22 Z", edge=5)


def carton_stack():
    """Flat ones, on which the next one stands."""
    foot()
    for i, color in enumerate(("oak", "wood", "oak")):
        rect(color, 6 * (i % 2), 34 - 17 * i, 150, 18, 5, edge=5)


def scissors():
    line("ink", "M20 0 L62 86 M72 0 L30 86", 16)
    line("stone", "M20 0 L62 86 M72 0 L30 86", 6)
    circle("red", 24, 104, 20)
    circle("red", 68, 104, 20)
    circle("cream", 24, 104, 9, edge=4)
    circle("cream", 68, 104, 9, edge=4)


def glue():
    rect("butter", 0, 34, 64, 86, 14)
    path("red", "M20 34 L28 0 H36 L44 34 Z")
    heart("red", 32, 78, 14, flat=True)


def hammer():
    bar("oak", "M46 30 V122", 14)
    rect("iron", 0, 0, 92, 34, 8)


def paper_castle():
    path("wood", "M0 40 V0 H20 V16 H36 V0 H56 V40 H94 V0 H114 V16 H130 V0 H150 V130 H0 Z")
    path("oak", "M58 130 V92 Q75 70 92 92 V130 Z", edge=4)
    path("red", "M75 40 V-30 L106 -18 L77 -6", edge=4)


def wall_shelf():
    """Three pictures of one size: a shelf that becomes a bed."""
    frame(-190, -230, 190, 180)
    rect("wood", -180, -220, 360, 390, 14)
    rect("#93603b", -160, -200, 320, 150, 8, flat=True)
    for x in (-160, 6):
        rect("lilac", x, -24, 154, 174, 10, edge=5)
        star("butter", x + 77, 62, 24, edge=4)


def wall_bed_half():
    frame(-190, -230, 190, 180)
    rect("wood", -180, -220, 360, 390, 14)
    path("lilac", "M-150 -60 H150 L176 90 H-176 Z")


def wall_bed():
    frame(-190, -230, 190, 180)
    rect("wood", -180, -220, 360, 390, 14)
    rect("white", -160, -150, 320, 300, 20)
    rect("sky", -70, -136, 140, 74, 26)
    path("lilac", "M-166 -30 Q0 -52 166 -30 V146 Q0 158 -166 146 Z")
    for x, y in ((-110, 30), (-40, 84), (40, 20), (110, 80)):
        star("butter", x, y, 14, flat=True)


def pipe():
    bar("teal", "M-130 0 H130", 34)
    for x in (-66, 48):
        rect("iron", x, -30, 20, 60, 6)
    joint()


def pipe_broken():
    bar("teal", "M-130 0 H-22 M22 0 H130", 34)
    path("#bfe8f8", "M-24 -14 L-10 -24 L0 -6 L12 -22 L24 -14 V14 L10 22 L0 8 L-12 22 L-24 14 Z", edge=4)
    for x in (-66, 48):
        rect("iron", x, -30, 20, 60, 6)
    joint()


def wrench():
    bar("iron", "M30 40 V126", 18)
    path("iron", "M0 0 L16 -8 V22 H44 V-8 L60 0 V30 Q56 52 30 54 Q4 52 0 30 Z")


# --- the hose ---

def hose_tap():
    """Its place is the mouth, where the hose begins."""
    circle("stone", 0, -70, 40)
    bar("iron", "M0 -70 V-14", 17)
    rect("iron", -22, -20, 44, 24, 7, edge=5)
    bar("red", "M-34 -70 H34", 9)
    circle("red", 0, -70, 13, edge=4)
    joint()


def hose_skin():
    """Is laid along the hose."""
    frame(0, 0, 40, 40)
    rect("ink", -4, 0, 48, 40, 0, flat=True)
    rect("leaf", -4, 8, 48, 24, 0, flat=True)


def nozzle():
    """Hangs from its lower end."""
    path("honey", "M-18 -46 H18 L27 -96 Q0 -106 -27 -96 Z")
    rect("iron", -14, -48, 28, 48, 6)
    bar("red", "M16 -34 Q36 -30 34 -8", 8)
    ellipse("ink", 0, -96, 19, 5, flat=True)
    shine("M-10 -58 L-14 -82", 5)


def hose_holder():
    rect("oak", -34, -76, 68, 96, 12)
    bar("iron", "M-22 -18 V18 Q0 34 22 18 V-18", 9)
    dot("ink", 0, -56, 5)
    joint()
