"""All that stands in the station, from the counter to the mountain. Vehicles stand on 0, 0 and look to the right."""

import tower
from errands import _arch, _arches, _hole
from indoors import *


# --- walls and floors ---

def wall_west():
    """Up to where the tunnel begins."""
    tower.wall_station()
    frame(0, 0, 1100, 1000)


def wall_east():
    tower.wall_station()
    frame(900, 0, 2000, 1000)


def post_station():
    post("#d3e3e2", "#eef6f5", "#b4c9c9")


def hall_end():
    """A pillar and a sill, where the floor of the hall meets that of the street."""
    with at(5, 0):
        post_station()
    path("#b9aea3", "M10 712 H80 V1000 H10 Z", flat=True)
    path("#d8cfc5", "M10 712 H70 V1000 H10 Z", flat=True)
    rect("#ebe4dc", 16, 712, 8, 288, 0, flat=True)
    frame(0, 0, 90, 1000)


def _platform(left, first):
    """The floor goes on where those of the walls beside it end."""
    tower.wall_station()
    frame(left, 690, left + 900, 1000)
    rect("#e9eef0", left, 690, 900, 20, 0, flat=True)
    for i in range(15):
        rect("#f6cf74" if (i + first) % 2 else "#fbe3a6", left + 60 * i, 712, 60, 16, 0, flat=True)


def platform_west():
    _platform(1100, 0)


def platform_east():
    _platform(0, 1)


def tunnel():
    frame(0, 0, 1800, 1000)
    stripes("#d9ecec", "#e2f1f1", 1000, 80, 160)
    rect("#f6cf74", 0, 150, 1800, 44, 0, flat=True)
    rect("#eef5f4", 0, 214, 1800, 30, 0, flat=True)
    wash(0, 244, 1800, 700, "#3b3c56", "#50516f", "#62638a")
    for x in range(0, 1800, 150):
        rect("#464764", x, 244, 12, 456, 0, flat=True)
    for y in (292, 312, 560):
        rect("#6c6d90", 0, y, 1800, 6, 0, flat=True)
    for x in range(75, 1800, 300):
        rect("#ffe9ab", x - 34, 350, 68, 14, 7, flat=True)
        rect("#ffe9ab33", x - 60, 338, 120, 40, 20, flat=True)
    rect("#8a8aa6", 0, 664, 1800, 10, 0, flat=True)


def _high_sky():
    wash(-4, -1000, 2004, 700, "#8fcbe6", "#b4e0f0", "#d8f0f4", "#fff3d8")


def above_hall():
    """What wide screens see of the sky on the left of the terrace."""
    _high_sky()
    frame(0, -1000, 600, 0)


def terrace():
    """Behind the hall, below a mountain that is twice as high as the house."""
    frame(-4, -1000, 2004, 1000)
    _high_sky()
    for x, y, size in ((260, -700, 110), (760, -420, 90), (330, -120, 80), (1900, -780, 70)):
        for dx, r in ((-0.9, 0.55), (0, 0.8), (0.9, 0.6)):
            circle("#e6f6fa", x + dx * size, y - r * 30, r * size, flat=True)
        rect("#e6f6fa", x - size * 1.4, y, size * 2.8, size * 0.6, size * 0.3, flat=True)
    path("#b9c9dc", "M500 700 L1000 80 L1180 250 L1420 -160 L2010 420 V700 Z", flat=True)
    path("#a5b8d0", "M900 700 L1320 140 L1480 -60 L1700 -640 L1800 -560 L2010 -840 V700 Z", flat=True)
    path("#8fa5c1", "M1700 -640 L1800 -560 L1740 -200 L1830 100 L1760 700 H2010 V-840 Z", flat=True)
    path("#fffdf8", "M1626 -430 L1700 -640 L1800 -560 L2010 -840 V-520 L1930 -600 L1860 -430 L1780 -500 L1720 -380 L1680 -470 Z", flat=True)
    path("#fffdf8", "M880 230 L1000 80 L1090 165 L1040 210 L1000 180 L950 240 Z", flat=True)
    for x, y, r in ((60, 640, 120), (300, 670, 100), (620, 650, 120), (900, 680, 100), (1200, 650, 120), (1500, 670, 110), (1820, 650, 130)):
        circle("#a9d6a3", x, y, r, flat=True)
    rect("#a9d6a3", -4, 660, 2008, 60, 0, flat=True)
    rect("#e4d9cd", -4, 700, 2008, 300, 0, flat=True)
    rect("#cfc1b3", -4, 700, 2008, 12, 0, flat=True)
    for row, (y, height) in enumerate(((718, 44), (768, 56), (830, 68), (904, 90))):
        for i in range(-1, 9):
            rect(("#efe6db", "#ebe0d3", "#f3ebe2")[(i * 4 + row) % 3], 240 * (i + 0.5 * (row % 2)) + 4, y, 232, height - 6, 10, flat=True)


def railing():
    """The edge of the terrace."""
    foot()
    for x in range(0, 620, 60):
        bar("white", f"M{x} 0 V-110", 9)
    bar("white", "M-10 -116 H610", 13)


# --- the counter ---

def counter_back():
    """The window behind which tickets are sold."""
    foot()
    rect("teal", -180, -560, 360, 560, 18)
    rect("#fff2d9", -150, -470, 300, 330, 14, edge=5)
    rect("oak", -130, -440, 90, 12, 4, edge=4)
    for x, color in ((-118, "red"), (-92, "butter"), (-70, "leaf")):
        rect(color, x, -470, 18, 30, 3, edge=4)
    rect("white", 40, -450, 84, 60, 6, edge=4)
    line("blue", "M52 -430 H112 M52 -412 H96", 5)
    rect("teal shade", -180, -560, 360, 56, 14, edge=5)
    for i in range(9):
        circle("butter", -152 + 38 * i, -532, 9, edge=0, flat=True)


def counter():
    foot()
    rect("oak", -210, -196, 420, 196, 12)
    for x in (-186, -56, 74):
        rect("oak shade", x, -158, 112, 130, 10, flat=True)
    rect("cream", -226, -222, 452, 38, 12)
    with at(0, -92):
        rect("butter", -58, -30, 116, 60, 8, edge=5)
        circle("oak", -58, 0, 9, edge=0, flat=True)
        circle("oak", 58, 0, 9, edge=0, flat=True)
        star("red", 0, 0, 15, flat=True)


def suitcase():
    bar("iron", "M44 4 V-18 H96 V4", 9)
    rect("red", 0, 0, 140, 104, 16)
    for x in (26, 100):
        rect("oak", x, 0, 14, 104, 2, edge=4)
    heart("butter", 70, 56, 15, flat=True)


def picnic_basket():
    bar("oak", "M14 30 C16 -52 114 -52 116 30", 9)
    path("wood", "M0 26 H130 L116 104 H14 Z")
    for y in (50, 74):
        line("wood shade", f"M12 {y} H118", 5)
    path("red", "M-4 20 H134 V36 Q118 52 101 36 Q84 52 67 36 Q50 52 33 36 Q16 52 -4 36 Z", edge=5)


# --- the chute ---

def chute_back():
    """Its mouth; the slide goes down into the wall."""
    foot()
    rect("honey", -150, -360, 300, 360, 40)
    rect("#4a4a66", -118, -326, 236, 210, 30, edge=5)
    path("iron", "M-104 -150 H104 L84 -250 H-84 Z", edge=0, flat=True)
    for x in (-50, 0, 50):
        line("#9a9db2", f"M{x} -152 L{x * 0.8} -246", 5)


def chute_front():
    foot()
    rect("honey", -150, -126, 300, 126, 20)
    path("white", "M-96 -78 H30 V-104 L92 -62 L30 -20 V-46 H-96 Z", edge=5)


def _hatch(open_):
    foot()
    frame(-150, -330, 150, 6)
    rect("honey", -146, -326, 292, 326, 34)
    rect("#4a4a66", -116, -296, 232, 270, 24, edge=5)
    height = 270 * (1 - open_)
    if height > 30:
        rect("teal", -116, -296, 232, height, 20, edge=5)
        for y in range(-266, int(-296 + height) - 14, 34):
            line("teal shade", f"M-96 {y} H96", 6)


def hatch_closed():
    _hatch(0)


def hatch_half():
    _hatch(0.5)


def hatch_open():
    _hatch(0.86)


def trolley_back():
    foot()
    bar("iron", "M-120 -20 L-176 -190 H-206", 11)
    rect("wood", -130, -64, 260, 30, 8)


def trolley_front():
    foot()
    rect("red", -136, -48, 272, 30, 10)
    for x in (-92, 92):
        circle("iron", x, -16, 20)
        circle("white", x, -16, 8, edge=0, flat=True)


# --- the shuttle ---

def shuttle_back():
    joint()
    rect("stone", -270, -330, 400, 262, 20)
    rect("stone", -80, -370, 370, 302, 20)
    for x in (-60, 90):
        rect("oak", x, -230, 38, 120, 16)
        rect("oak", x + 6, -136, 110, 42, 14)
    rect("#6b6d84", -262, -200, 176, 130, 10, edge=5)
    _arches(-190, 200)


def shuttle_front():
    joint()
    path("leaf", "M-310 -62 V-150 H-90 V-390 Q-90 -412 -68 -412 H220 Q262 -412 276 -376 L312 -190 Q330 -184 330 -160 V-84 "
                 "Q330 -62 310 -62 " + _arch(200, 64) + _arch(-190, 64) + "H-310 Z " + _hole(-62, -384, 206, -150, 18))
    rect("butter", -300, -128, 590, 16, 6, flat=True)
    shine("M-60 -398 H40")
    circle("butter", 308, -124, 17)
    with at(-250, -106, scale=0.7):
        heart("white", 0, 0, 18, flat=True)


def shuttle_lid():
    """Of its boot, around its hinge."""
    joint()
    rect("leaf", -214, -16, 214, 32, 12)
    shine("M-196 -6 H-120")


# --- the metro ---

def train_inside():
    joint()
    rect("cream", -590, -410, 1180, 410, 30)
    bar("honey", "M-560 -360 H560", 8)
    for x in (-480, -330, 330, 480):
        line("honey", f"M{x} -360 V-326", 6)
        circle("white", x, -312, 15, edge=5)
    for x in (-590, 260):
        rect("red", x + 20, -232, 290, 90, 20)
        rect("red", x + 10, -150, 310, 44, 16)
    rect("iron", -590, -30, 1180, 30, 6)


def train_front():
    joint()
    windows = " ".join(_hole(x, -372, x + 296, -150, 30) for x in (-560, 264))
    path("teal", "M-610 0 V-380 Q-610 -440 -550 -440 H550 Q610 -440 610 -380 V0 Z " + windows + " " + _hole(-84, -396, 84, 0, 16))
    rect("butter", -598, -116, 500, 22, 6, flat=True)
    rect("butter", 98, -116, 500, 22, 6, flat=True)
    shine("M-580 -414 H-420")
    for x in (-596, 566):
        circle("butter", x + 15, -64, 16, edge=5)
    with at(-176, -240):
        circle("white", 0, 0, 42, edge=5)
        star("red", 0, 0, 22, flat=True)


def train_door():
    joint()
    path("honey", "M-84 0 V-396 H84 V0 Z " + _hole(-56, -364, 56, -150, 16))
    path("#d9f1f855", _hole(-56, -364, 56, -150, 16), flat=True)
    rect("honey shade", -52, -114, 104, 84, 10, flat=True)
    shine("M-34 -250 L0 -320")


def ticket_machine():
    foot()
    rect("blue", -110, -380, 220, 380, 24)
    rect("white", -82, -346, 164, 110, 14, edge=5)
    with at(0, -290):
        rect("butter", -48, -26, 96, 52, 8, edge=5)
        star("red", 0, 0, 14, flat=True)
    for i, color in enumerate(("red", "butter", "leaf")):
        circle(color, -50 + 50 * i, -196, 17, edge=5)
    rect("iron", -62, -146, 124, 20, 8, edge=5)
    rect("blue shade", -80, -96, 160, 66, 14, flat=True)


def _board(rim, glass):
    """Its rods come from above the view."""
    joint(0, -24)
    for x in (-150, 150):
        bar("iron", f"M{x} -180 V-86", 9)
    rect(rim, -230, -90, 460, 180, 22)
    rect(glass, -206, -66, 412, 132, 14, edge=5)


def departures_board():
    _board("night", "#34355c")


def board_off():
    _board("iron", "#75788e")


def station_sign():
    rect("white", -130, -60, 260, 120, 20)
    rect("red", -130, 18, 260, 42, 14, edge=5)


def game_town():
    circle("sky", 0, 0, 60)
    rect("red", -26, -8, 52, 40, 4, edge=5)
    path("honey", "M-36 -6 L0 -40 L36 -6 Z", edge=5)


def game_harbour():
    circle("sky", 0, 0, 60)
    path("white", "M4 -40 L32 6 H4 Z", edge=5)
    path("red", "M-40 14 H40 L28 36 H-28 Z", edge=5)


def game_lighthouse():
    circle("sky", 0, 0, 60)
    path("white", "M-14 36 L-9 -22 H9 L14 36 Z", edge=5)
    rect("red", -12, -36, 24, 16, 4, edge=5)


def marker():
    """Around the picture of a game; its colour comes from the game."""
    circle("bare", 0, 0, 80)


def marker_lock():
    bar("iron", "M-16 -8 V-24 C-16 -46 16 -46 16 -24 V-8", 8)
    rect("honey", -26, -10, 52, 42, 10, edge=5)


def map():
    frame(-700, -420, 700, 420)
    rect("cream", -694, -414, 1388, 828, 50)
    rect("#d9efe0", -660, -380, 1320, 760, 36, flat=True)
    path("#bfe0ee", "M-660 60 C-400 20 -300 220 -60 190 C240 150 300 330 660 230 V344 Q660 380 624 380 H-624 Q-660 380 -660 344 Z", flat=True)
    for x, y in ((-520, -260), (-410, -200), (420, -250), (520, -180), (90, -290)):
        circle("#a9d6a3", x, y, 46, flat=True)
    for x, y in ((-360, 260), (260, 290), (480, 300)):
        line("#e6f6fa", f"M{x} {y} q16 -12 32 0 q16 12 32 0", 7)


def blue_line():
    """Only its own pixels take a finger."""
    frame(-560, -160, 560, 160)
    bar("blue", "M-520 110 H-240 L240 -110 H520", 30)
    for x, y in ((-520, 110), (-260, 110), (260, -110), (520, -110)):
        circle("white", x, y, 24, edge=8)


def red_line():
    frame(-560, -160, 560, 160)
    bar("red", "M-520 -110 H-240 L240 110 H520", 30)
    for x, y in ((-520, -110), (-260, -110), (260, 110), (520, 110)):
        circle("white", x, y, 24, edge=8)


def poster_frame():
    path("oak", "M-124 -164 H124 V164 H-124 Z M-104 -144 V144 H104 V-144 Z")


def poster_wall():
    """Cuts off what is on its way."""
    rect("#7f6a5e", -106, -146, 212, 292, 4, flat=True)


def _poster(color):
    frame(-106, -146, 106, 146)
    rect(color, -103, -143, 206, 286, 8, edge=5)


def poster_sea():
    _poster("sky")
    circle("butter", 50, -84, 26, flat=True)
    path("blue", "M-98 30 Q-50 10 0 30 Q50 50 98 30 V132 H-98 Z", flat=True)
    path("white", "M0 -70 L44 16 H0 Z", edge=5)
    path("red", "M-60 24 H60 L44 60 H-44 Z", edge=5)


def poster_mountain():
    _poster("#fde4d2")
    path("#a5b8d0", "M-98 100 L-20 -80 L30 10 L60 -30 L98 60 V132 H-98 Z", flat=True)
    path("white", "M-46 -20 L-20 -80 L8 -30 L-12 -12 L-26 -30 Z", flat=True)
    bar("ink", "M-90 -40 L90 -110", 3)
    rect("red", 24, -80, 46, 40, 10, edge=5)


def poster_ice():
    _poster("pink")
    path("honey", "M-36 20 H36 L0 118 Z", edge=5)
    for x, y, color in ((-24, -2, "white"), (24, -2, "mint"), (0, -38, "butter")):
        circle(color, x, y, 32, edge=5)


# --- the escalator ---

def _stairs(shift):
    """Up to the right by 340 for 500; each round moves them by one step."""
    frame(-60, -400, 560, 60)
    for i in range(-1, 7):
        x = (i + shift) * 84
        if -50 <= x <= 470:
            rect("iron", x, -x * 0.68 - 16, 90, 32, 5, edge=4)
            rect("butter", x + 4, -x * 0.68 - 14, 82, 6, 0, flat=True)


def stairs_1():
    _stairs(0)


def stairs_2():
    _stairs(0.25)


def stairs_3():
    _stairs(0.5)


def stairs_4():
    _stairs(0.75)


def stairs_back():
    frame(-110, -560, 640, 60)
    path("stone", "M-90 50 V-60 L470 -440 H620 V-300 H520 L0 50 Z")
    bar("teal", "M-80 -140 H-20 L480 -480 H610", 16)


def stairs_front():
    frame(-110, -560, 640, 60)
    path("#d9f1f855", "M-80 -4 V-110 H-14 L484 -450 H600 V-352 H500 L20 -4 Z", flat=True)
    path("white", "M-100 54 V8 H14 L506 -326 H632 V-286 H524 L30 54 Z")
    bar("teal", "M-90 -112 H-14 L486 -452 H616", 18)


def gallery():
    """A floor for whoever has come up."""
    frame(-260, -150, 260, 90)
    for x in range(-230, 250, 66):
        bar("white", f"M{x} 0 V-96", 7)
    bar("white", "M-246 -102 H246", 11)
    rect("oak", -250, -10, 500, 46, 10)
    rect("oak shade", -234, 36, 468, 16, 4, edge=5)


# --- the window cleaners ---

def tower_side():
    frame(0, 0, 420, 700)
    rect("#e4f0ef", 0, 0, 420, 700, 0, flat=True)
    rect("#c9dad9", 396, 0, 24, 700, 0, flat=True)
    line("ink", "M3 0 V700 M417 0 V700", 6)
    rect("white", -4, 3, 428, 20, 4)
    for y in (30, 200, 370, 540):
        for x in (44, 226):
            rect("sky", x, y, 150, 122, 12, edge=5)
            line("white", f"M{x + 75} {y + 4} V{y + 118}", 7)
            shine(f"M{x + 20} {y + 52} L{x + 46} {y + 22}", 6)


def cleaner_lift():
    joint()
    for x in range(-150, 170, 60):
        bar("honey", f"M{x} -4 V-84", 7)
    bar("honey", "M-170 -92 H170", 11)
    rect("orange", -180, -14, 360, 34, 10)
    with at(120, -14):
        path("blue", "M-24 -44 H24 L18 0 H-18 Z", edge=5)
        line("ink", "M-24 -44 Q0 -74 24 -44", 5)


def cleaner_rope():
    """Both ropes, from where they hang."""
    joint()
    for x in (-150, 150):
        line("iron", f"M{x} 0 V100", 7)


def lever_box():
    foot()
    rect("iron", -60, -110, 120, 110, 16)
    rect("butter", -38, -84, 76, 30, 8, edge=5)
    bar("iron", "M0 -10 V-10", 4)


def lever():
    joint()
    bar("honey", "M0 0 V-74", 9)
    circle("red", 0, -88, 21)


# --- the airship ---

def airship():
    joint()
    ellipse("lilac", 0, -430, 330, 170)
    path("butter", "M-326 -430 Q-180 -486 0 -486 Q180 -486 326 -430 Q180 -374 0 -374 Q-180 -374 -326 -430 Z", edge=0, flat=True)
    path("red", "M-290 -430 L-390 -560 H-330 L-236 -480 Z M-290 -430 L-390 -300 H-330 L-236 -380 Z")
    star("white", 40, -430, 42, flat=True)
    for x in (-110, 110):
        line("ink", f"M{x} -268 V-236", 7)
    shine("M-120 -560 Q-40 -580 40 -578")


def airship_back():
    joint()
    rect("wood", -176, -240, 352, 240, 30)
    rect("sky", -150, -214, 300, 110, 20, edge=5)
    rect("red", -150, -96, 300, 34, 12, edge=5)


def airship_curtains():
    """Drawn for the flight: who sits behind them travels in another room."""
    joint()
    rect("wood", -176, -240, 352, 240, 30)
    rect("butter", -150, -214, 300, 160, 20, edge=5)
    for side in (-1, 1):
        path("pink", f"M{side * 146} -208 H{side * 8} Q{side * 22} -130 {side * 6} -60 H{side * 146} Z", edge=5)
        for x in (48, 82, 116):
            line("pink shade", f"M{side * x} -196 Q{side * (x + 8)} -130 {side * x} -70", 5)
    bar("honey", "M-158 -212 H158", 6)


def airship_front():
    joint()
    path("oak", "M-190 -70 H190 L160 14 Q156 26 144 26 H-144 Q-156 26 -160 14 Z")
    for x in (-110, 0, 110):
        circle("butter", x, -24, 17, edge=5)


def mast():
    foot()
    bar("iron", "M0 0 V-470 H70", 13)
    rect("stone", -50, -34, 100, 34, 10)
    path("red", "M0 -470 L-84 -446 L0 -420 Z", edge=5)


def flight_sky():
    frame(-4, 0, 2604, 1300)
    wash(-4, 0, 2604, 1300, "#7ec3e6", "#a9dcf0", "#e3f5f6")
    for i in range(14):
        x, y = 190 * i + 40, 1180 + 50 * (i % 3)
        circle("#f4fbfc", x, y, 150, flat=True)


def flight_cloud():
    for x, y, r in ((-130, 10, 66), (-50, -34, 88), (60, -22, 80), (140, 14, 60)):
        circle("#fbfefe", x, y, r, flat=True)
    rect("#fbfefe", -190, 0, 380, 74, 36, flat=True)


# --- the gondola ---

def gondola_back():
    joint()
    bar("iron", "M0 -330 V-480", 10)
    rect("cream", -166, -330, 332, 330, 40)
    rect("sky", -140, -300, 280, 170, 24, edge=5)
    rect("oak", -146, -96, 292, 36, 12, edge=5)


def gondola_front():
    joint()
    path("red", "M-180 -150 V-290 Q-180 -344 -126 -344 H126 Q180 -344 180 -290 V-40 Q180 14 126 14 H-126 Q-180 14 -180 -40 Z "
                + _hole(-146, -310, 146, -116, 24))
    rect("butter", -170, -70, 340, 20, 6, flat=True)
    shine("M-130 -328 H-50")
    heart("white", 0, -26, 16, flat=True)


def gondola_small():
    """Far away: paler, as all that is far."""
    bar("#8c93ad", "M0 -34 V-70", 5)
    rect("#e9a79b", -44, -36, 88, 74, 16, flat=True)
    rect("#e2f2f7", -34, -26, 68, 34, 8, flat=True)


def gondola_wheel():
    """Around which the cable turns."""
    foot()
    bar("iron", "M-70 0 L0 -560 L70 0 M-44 -220 H44", 13)
    circle("honey", 0, -560, 58)
    for turn in (0, 60, 120):
        with at(0, -560, turn=turn):
            line("ink", "M0 -52 V52", 6)
    circle("white", 0, -560, 16, edge=5)


def cable():
    """From the wheel up to the mountain."""
    line("#6c7189", "M0 0 L340 -1080", 6)


def cable_far():
    line("#9aa6bf", "M0 0 L1000 -620", 4)
