"""A yard to play in: targets, a robot, hamsters, a machine that dyes clothes, and doors to ring at."""

from clothes import _short_sleeve, _body, _spread
from words import *


# --- above and behind ---

def high_sky():
    """From the garden's sky up to where the view comes down from: 20 units wide, 23 high."""
    frame(0, 0, 2000, 2300)
    wash(-4, 0, 2004, 2300, "#5a8fc4", "#79b4da", "#9fd8ee")
    for x, y, size in ((240, 1900, 1.3), (1250, 1980, 1), (820, 1560, 1.5), (1620, 1380, 1.1), (120, 1220, 1),
                       (1080, 980, 1.2), (420, 700, 1.4), (1500, 560, 1)):
        with at(x, y, scale=size):
            for cx, cy, r in ((45, 20, 42), (90, 7, 50), (135, 22, 40)):
                circle("#cfe8f4", cx, cy, r, flat=True)
            rect("#cfe8f4", -20, 6, 215, 60, 30, flat=True)
    for x, y in ((300, 260), (700, 140), (1180, 330), (1720, 180)):
        star("#bfdcf0", x, y, 16, flat=True, points=4, inner=0.35)


def title():
    """A board among the clouds, for the name of the place."""
    for x, y, r in ((40, 110, 62), (120, 150, 70), (560, 160, 76), (640, 110, 60)):
        circle("white", x, y, r)
    rect("wood", 40, 20, 600, 170, 50)
    rect("cream", 62, 40, 556, 130, 38, edge=5)
    for x, paint in ((62, "red"), (618, "leaf")):
        circle(paint, x, 104, 22, edge=5)


def title_icon():
    with at(0, 0, turn=-16):
        path("orange", "M0 -110 L76 0 L0 110 L-76 0 Z")
        path("butter", "M0 -110 L76 0 L0 0 Z", edge=4)
        path("butter", "M0 110 L-76 0 L0 0 Z", edge=4)
        smile(0, 12, 34, 5)
        eyes(0, -14, 34, 6)
    line("ink", "M30 104 Q70 150 40 190 Q10 230 60 260", 4)
    for x, y, paint in ((54, 148, "red"), (30, 200, "leaf")):
        path(paint, f"M{x} {y} l-20 -10 v20 Z M{x} {y} l20 -10 v20 Z", edge=4)


def door_playground():
    """A gate into the yard, as seen from indoors."""
    rect("leaf", -104, -224, 208, 448, 14)
    wash(-84, -202, 84, 202, "#c8eaf5", "#e3f4e0", "#b5dd8c", "#9ccb80")
    line("ink", "M-84 -202 H84 V202 H-84 Z", 5)
    path("red", "M-66 150 L-60 0 H-46 L-40 150 Z", edge=4)
    bar("butter", "M-44 6 Q20 30 40 130 H70", 16, edge=4)
    circle("butter", 40, -140, 26, edge=4)
    rect("leaf", -100, -222, 14, 444, 6, flat=True)


def slide():
    foot()
    for x in (0, 96):
        rect("red", x, 40, 22, 330, 8)
    for y in range(90, 340, 50):
        rect("butter", 14, y, 90, 14, 6, edge=5)
    path("honey", "M-24 40 L59 -30 L142 40 Z")
    rect("oak", -6, 126, 130, 20, 8, edge=5)
    path("blue", "M118 120 C190 130 230 300 330 326 H384 V356 H320 C210 340 180 180 118 156 Z")
    line("#fffdf8b3", "M140 140 Q196 190 240 270", 6)


def sandbox():
    foot()
    path("butter", "M30 20 C120 -20 260 -16 330 20 L344 60 H16 Z", edge=5)
    path("butter shade", "M210 4 q30 -52 60 4 Z", edge=4)
    rect("wood", 0, 46, 360, 40, 10)
    line("wood shade", "M20 66 H120 M160 66 H330", 4)
    with at(96, 10, turn=-20):
        rect("red", -18, -26, 40, 36, 6, edge=5)
        line("ink", "M-16 -26 Q2 -52 20 -26", 4)


def paving():
    """Where the sweeper drives: 7 units wide."""
    rect("#e6d6c4", 0, 0, 700, 190, 24, flat=True)
    for row in range(3):
        for i in range(7):
            x = 10 + 98 * i + (30 if row % 2 else 0)
            if x + 88 < 698:
                rect(("#f0e3d3", "#dccab6")[(i + row) % 2], x, 8 + 60 * row, 88, 52, 8, flat=True)


# --- targets ---

def basket():
    """Seen from the front, the ring in the middle."""
    rect("iron", -12, -20, 24, 450, 8)
    rect("white", -120, -190, 240, 170, 14)
    rect("red", -46, -118, 92, 74, 6, edge=5)
    rect("white", -34, -106, 68, 52, 4, edge=4)
    ellipse("red shade", 0, 4, 68, 16, edge=5)
    joint(0, 4)


def basket_net():
    """Its front half, with the net."""
    line("#fffdf8", "M-58 6 L-36 74 M-30 14 L-14 78 M0 16 V80 M30 14 L14 78 M58 6 L36 74 M-50 32 Q0 54 50 32 M-42 56 Q0 76 42 56", 6)
    bar("red", "M-66 0 Q0 30 66 0", 10, edge=5)
    joint(0, 0)


def street_ball():
    circle("orange", 0, 0, 46)
    line("ink", "M-44 -4 Q0 -20 44 -4 M0 -46 V46 M-30 -34 Q-10 0 -30 34 M30 -34 Q10 0 30 34", 4)


def dartboard():
    circle("ink", 0, 0, 128)
    for r, paint in ((118, "cream"), (92, "red"), (64, "cream"), (38, "leaf"), (15, "red")):
        circle(paint, 0, 0, r, edge=4)
    joint()


def dart():
    """It points to the left."""
    path("iron", "M-74 0 L-30 -6 V6 Z", edge=4)
    rect("honey", -32, -10, 60, 20, 8, edge=5)
    path("blue", "M24 0 L44 -24 H74 L58 0 L74 24 H44 Z", edge=5)


# --- what lives there ---

def house():
    """With a hole for its window: 6 units wide."""
    foot()
    rect("orange", 96, -76, 64, 130, 6)
    rect("stone", 86, -90, 84, 24, 8)
    path("cream", "M0 120 H600 V560 H0 Z M110 220 V390 H250 V220 Z")
    for y in (180, 440, 496):
        line("cream shade", f"M{14 if y > 400 else 40} {y} H{370 if y > 400 else 560}", 5)
    path("red", "M-40 136 L44 -26 H556 L640 136 Z")
    for row in range(3):
        left, top = 28 - 26 * row, 16 + 40 * row
        for i in range(9):
            step = (544 + 52 * row) / 9
            line("red shade", f"M{left + step * i} {top} q{step / 2} 26 {step} 0", 5)
    rect("stone", 0, 526, 600, 38, 6, edge=5)
    path("white", "M376 560 V330 C376 240 556 240 556 330 V560 Z")
    path("blue", "M398 560 V336 C398 270 534 270 534 336 V560 Z", edge=5)
    circle("white", 466, 356, 30, edge=5)
    heart("red", 466, 356, 14, flat=True)
    rect("blue shade", 424, 430, 84, 90, 8, flat=True)
    circle("honey", 514, 436, 9, edge=4)
    rect("stone", 360, 548, 212, 24, 8, edge=5)
    for x, size in ((40, 50), (126, 58), (214, 46)):
        circle("leaf", x, 528, size, edge=5)
    rect("leaf", 20, 530, 220, 32, 14, flat=True)
    for x, y, paint in ((30, 510, "pink"), (84, 530, "white"), (124, 496, "pink"), (160, 532, "butter"), (212, 514, "white")):
        circle(paint, x, y, 10, edge=3)


def pane_shut():
    rect("wood", -78, -94, 156, 188, 10)
    rect("sky", -60, -76, 120, 152, 6, edge=5)
    line("wood", "M0 -74 V74 M-58 0 H58", 10)
    shine("M-42 -30 L-24 -56")


def pane_open():
    """Both wings stand aside, and one sees inside."""
    rect("wood", -78, -94, 156, 188, 10)
    rect("brown", -60, -76, 120, 152, 6, edge=5)
    path("red", "M-60 -76 H-30 Q-26 -10 -54 20 H-60 Z M60 -76 H30 Q26 -10 54 20 H60 Z", edge=4)
    for side in (-1, 1):
        with at(side * 100, 0, flip=side > 0):
            path("wood", "M22 -92 L-28 -106 V110 L22 92 Z", edge=5)
            path("sky", "M10 -72 L-16 -80 V82 L10 70 Z", edge=4)
    rect("honey", -86, 84, 172, 18, 6, edge=5)


def bird_body():
    """White: it gets its colour. It looks to the left."""
    path("bare", "M-40 -20 C-40 -52 4 -56 14 -24 C34 -20 50 -14 74 -20 C60 20 10 34 -16 26 C-38 20 -46 0 -40 -20 Z", edge=5)
    path("orange", "M-40 -22 L-62 -14 L-40 -8 Z", edge=4)
    dot("ink", -20, -26, 5)
    line("ink", "M-4 30 V44 M10 28 V42", 4)
    joint(0, 44)


def bird_wing():
    path("bare", "M0 0 C10 -40 56 -48 66 -34 C56 -12 30 8 0 0 Z", edge=4)
    joint()


def sweeper():
    ellipse("teal", 0, 22, 78, 26)
    path("teal", "M-78 18 C-70 -44 70 -44 78 18 C50 36 -50 36 -78 18 Z")
    rect("ink", -32, -16, 64, 26, 12, flat=True)
    eyes(0, -3, 28, 6)
    for x in (-64, 64):
        for lean in (-12, 0, 12):
            line("butter", f"M{x} 36 l{lean} 18", 5)


def sweeper_lamp():
    circle("red", 0, 0, 13, edge=4)
    circle("#fff2d9", -3, -4, 5, flat=True)


def pen_back():
    foot()
    ellipse("#d7bd8a", 210, 120, 214, 62, flat=True)
    ellipse("#e8d2a2", 210, 114, 196, 50, flat=True)
    for x in range(20, 420, 54):
        rect("wood", x - 8, 14, 16, 66, 6, edge=4)
    rect("wood", 0, 34, 420, 14, 6, edge=4)
    path("oak", "M300 66 C300 10 392 10 392 66 V110 H300 Z", edge=5)
    ellipse("ink", 346, 90, 24, 22, flat=True)


def pen_front():
    foot()
    for x in range(0, 440, 48):
        path("white", f"M{x} 76 V16 L{x + 13} 0 L{x + 26} 16 V76 Z", edge=4)
    for y in (26, 52):
        rect("white", -12, y, 474, 10, 4, edge=4)


def hamster():
    """From above, as it runs upwards."""
    ellipse("fur", 0, 8, 27, 36, edge=5)
    for x in (-17, 17):
        circle("pink", x, -22, 9, edge=4)
    circle("fur", 0, -18, 21, edge=5)
    ellipse("cream", 0, 18, 13, 18, flat=True)
    for x in (-8, 8):
        dot("ink", x, -26, 3.5)
    dot("pink shade", 0, -37, 4)
    joint(0, 0)


# --- levers ---

def popcorn():
    """A machine on wheels. Its lever moves along the slot."""
    foot()
    for x in (36, 204):
        circle("iron", x, 352, 30)
        circle("stone", x, 352, 11, edge=4)
    rect("red", 0, 180, 240, 160, 14)
    for x in range(24, 230, 56):
        rect("cream", x, 186, 26, 58, 4, flat=True)
    rect("ink", 30, 276, 180, 18, 9, flat=True)
    rect("sky", 14, 40, 212, 144, 8)
    for i in range(14):
        circle("butter", 34 + i * 29 % 176, 168 - i * 17 % 50, 15, edge=4)
    path("red", "M-10 48 Q120 -30 250 48 Z")
    rect("iron", 180, -34, 26, 48, 6, edge=5)


def lever_knob():
    rect("iron", -7, -10, 14, 46, 6, edge=4)
    circle("honey", 0, -18, 25)
    shine("M-12 -20 Q-10 -30 -2 -33", 5)


def gauge():
    rect("leaf", 0, 0, 160, 14, 6, flat=True)
    joint(160, 7)


def _gears(turn):
    frame(-74, -130, 74, 90)
    rect("blue", -66, -20, 132, 100, 14)
    rect("ink", -46, 4, 92, 14, 7, flat=True)
    for x, paint in ((-40, "leaf"), (0, "butter"), (40, "red")):
        dot(paint, x, 50, 10)
    with at(0, 10, turn=turn):
        rect("iron", -7, -84, 14, 86, 6, edge=4)
        circle("red", 0, -92, 21, edge=5)


def gear_left():
    _gears(-38)


def gear_middle():
    _gears(0)


def gear_right():
    _gears(38)


# --- a machine that dyes clothes ---

def dyer():
    foot()
    rect("iron", 30, 466, 46, 20, 6)
    rect("iron", 344, 466, 46, 20, 6)
    rect("lilac", 0, 0, 420, 470, 30)
    rect("cream", 24, 26, 206, 330, 24, edge=5)
    ellipse("#eadfd6", 127, 330, 74, 14, flat=True)
    rect("lilac shade", 246, 26, 152, 330, 18, edge=5)
    rect("lilac shade", 24, 376, 374, 74, 16, edge=5)
    for i, paint in enumerate(("red", "butter", "leaf", "blue")):
        bar(paint, f"M{60 + 44 * i} -4 V-{34 + 16 * (i % 2)}", 20, edge=5)


def _swatch(paint):
    circle(paint, 0, 0, 27)
    shine("M-12 -6 Q-10 -15 -2 -17", 5)


def swatch():
    """White: it gets its colour."""
    _swatch("bare")


def color_button():
    rect("white", -34, -29, 68, 58, 14, edge=5)
    for x, paint in ((-15, "red"), (1, "butter"), (17, "blue")):
        circle(paint, x, 2 if x == 1 else -4, 11, edge=3)


def pattern_button():
    rect("white", -34, -29, 68, 58, 14, edge=5)
    star("honey", 0, 0, 21, edge=4)


def blocked():
    rect("#83869acc", -36, -31, 72, 62, 14, flat=True)
    bar("red", "M-20 -18 L20 18 M20 -18 L-20 18", 8, edge=3)


def dye_button():
    ellipse("red", 0, 8, 52, 30)
    ellipse("red", 0, -2, 44, 24, edge=4)
    heart("white", 0, -3, 11, flat=True)


def chosen():
    bar("butter", "M-33 0 C-33 -44 33 -44 33 0 C33 44 -33 44 -33 0 Z", 6, edge=0)


def _moon(size):
    path("butter", f"M{-0.1 * size} {-size} C{-1.2 * size} {-0.7 * size} {-1.2 * size} {0.7 * size} {-0.1 * size} {size} "
                   f"C{0.5 * size} {1.1 * size} {0.9 * size} {0.8 * size} {size} {0.5 * size} "
                   f"C{0.1 * size} {0.6 * size} {-0.1 * size} {-0.4 * size} {-0.1 * size} {-size} Z", edge=4)


def star_pattern():
    frame(-30, -30, 30, 30)
    star("butter", 0, 1, 25, edge=4)


def moon_pattern():
    frame(-30, -30, 30, 30)
    _moon(22)


def heart_pattern():
    frame(-30, -30, 30, 30)
    heart("pink", 0, 0, 21, edge=4)


def sun_pattern():
    frame(-30, -30, 30, 30)
    star("orange", 0, 0, 27, edge=4, points=8, inner=0.65)
    circle("butter", 0, 0, 12, edge=3)


def star_shirt():
    """White, without its star."""
    joint()
    _body("bare", 21)
    line("#5b3a2e33", "M-42 12 C-20 21 20 21 42 12 M-18 -107 C-10 -97 10 -97 18 -107", 5)


def star_shirt_arm():
    _short_sleeve("bare")


def star_shirt_folded():
    _spread(star_shirt, star_shirt_arm)


# --- small things along the fence ---

def fence():
    """Planks, 20 units wide: both ends go on in the next stretch."""
    frame(0, 0, 2000, 330)
    for i in range(25):
        x = 80 * i
        path(("#ecd8b8", "#e6cfab")[i % 2], f"M{x + 4} 340 V34 L{x + 40} 6 L{x + 76} 34 V340 Z", flat=True)
    for y in (90, 240):
        rect("#d9bd93", 0, y, 2000, 26, 0, flat=True)


def barrier():
    foot()
    for x in (30, 190):
        rect("iron", x, 40, 20, 150, 6, edge=5)
    rect("white", 0, 44, 240, 62, 10)
    for x in range(14, 220, 62):
        path("red", f"M{x + 22} 47 H{x + 46} L{x + 22} 103 H{x - 2} Z", flat=True)


def warning_light():
    circle("butter", 0, 0, 25, edge=5)
    circle("#fffdf8", -5, -6, 10, flat=True)


def warning_light_off():
    circle("oak", 0, 0, 25, edge=5)


def billboard():
    foot()
    for x in (50, 300):
        rect("oak", x, 190, 26, 335, 6)
    rect("oak", 0, 0, 376, 216, 14)
    rect("white", 16, 16, 344, 184, 6, edge=5)


def _poster(paint):
    frame(-168, -88, 168, 88)
    rect(paint, -168, -88, 336, 176, 4, flat=True)


def ad_ice_1():
    _poster("#fbd7d2")
    path("wood", "M-40 0 H40 L0 84 Z", edge=5)
    circle("pink", 0, -22, 42, edge=5)
    for x in (-110, 110):
        star("white", x, -20, 24, flat=True)


def ad_ice_2():
    _poster("#fbd7d2")
    with at(0, 8, turn=12):
        path("wood", "M-40 0 H40 L0 84 Z", edge=5)
        circle("pink", 0, -22, 42, edge=5)
        circle("mint", 24, -62, 28, edge=5)
    for x in (-110, 110):
        star("white", x, 20, 34, flat=True)


def ad_shoe_1():
    _poster("#c8eaf5")
    path("red", "M-70 -10 H-10 C0 20 40 14 70 34 V52 H-70 Z", edge=5)
    rect("white", -74, 48, 150, 14, 6, edge=4)


def ad_shoe_2():
    _poster("#c8eaf5")
    with at(14, -20, turn=-14):
        path("red", "M-70 -10 H-10 C0 20 40 14 70 34 V52 H-70 Z", edge=5)
        rect("white", -74, 48, 150, 14, 6, edge=4)
    line("#fffdf8", "M-130 0 H-90 M-140 30 H-84 M-126 60 H-80", 9)


def _circus(color, flag):
    _poster(color)
    path("red", "M-80 70 V0 L0 -64 L80 0 V70 Z", edge=5)
    path("white", "M-28 70 V-8 L0 -64 L28 -8 V70 Z", edge=4)
    path("leaf", f"M0 -64 V-86 L{flag} -76 L0 -68", edge=3)


def ad_circus_1():
    _circus("#ffe9ab", 24)


def ad_circus_2():
    _circus("#fbd0a0", -24)
    for x, y in ((-120, -30), (120, -40), (-112, 40), (118, 30)):
        star("honey", x, y, 20, edge=4)


def doorbell():
    """A house door with three neighbours beside it."""
    rect("iron", 0, 0, 190, 230, 18)
    for i in range(3):
        rect("white", 22, 24 + 66 * i, 92, 44, 8, edge=4)
        circle("stone", 150, 46 + 66 * i, 19, edge=4)
    for y, who in ((46, "stone"), (112, "fur"), (178, "leaf")):
        circle(who, 68, y, 14, edge=3)
        dot("ink", 63, y - 2, 2.5)
        dot("ink", 73, y - 2, 2.5)
    joint(95, 115)


def bell_light():
    circle("butter", 0, 0, 19, edge=4)
    circle("#fffdf8", 0, 0, 9, flat=True)


def name_light():
    rect("#ffe08c88", -46, -22, 92, 44, 8, flat=True)
    bar("butter", "M-44 -20 H44 V20 H-44 Z", 5, edge=0)


def hat_sign():
    """A hat shop's: the wire is the way of the hat."""
    foot()
    rect("oak", 0, 40, 22, 360, 8)
    bar("iron", "M12 48 H330", 8, edge=5)
    bar("iron", "M12 110 Q60 100 70 52", 6, edge=4)
    rect("pink", 190, 66, 140, 84, 14)
    path("lilac", "M232 124 V94 Q260 78 288 94 V124 Z", edge=4)
    ellipse("lilac", 260, 126, 44, 8, edge=4)
    line("ink", "M212 52 V68 M308 52 V68", 5)


def pink_hat():
    path("pink", "M-36 22 V-24 Q0 -44 36 -24 V22 Z")
    line("red", "M-34 8 Q0 16 34 8", 11)
    ellipse("pink", 0, 24, 64, 13)


def mailbox():
    foot()
    rect("oak", 62, 120, 26, 150, 6)
    path("blue", "M0 130 V56 C0 -12 120 -12 150 56 V130 Z")
    path("sky", "M0 130 V56 C0 -4 78 -4 78 56 V130 Z", edge=5)
    rect("ink", 16, 62, 46, 10, 5, flat=True)
    rect("red", 132, 14, 12, 60, 4, edge=4)
    rect("red", 132, 10, 40, 24, 4, edge=4)


def paper_crane():
    path("pink", "M-60 -6 L-14 14 L-30 -44 L10 10 L36 -30 L62 -22 L42 -16 L24 34 H-20 Z", edge=5)
    line("pink shade", "M-14 14 L10 10 L24 34", 4)


def paper_boat():
    path("sky", "M-60 0 H60 L38 36 H-38 Z", edge=5)
    path("sky", "M-28 0 L0 -46 L28 0 Z", edge=5)
    line("sky shade", "M0 -44 V0 L-36 34", 4)


def paper_frog():
    path("leaf", "M0 -40 L28 -6 L56 22 H-56 L-28 -6 Z", edge=5)
    line("leaf shade", "M0 -38 L-24 20 M0 -38 L24 20", 4)
    dot("ink", -9, -14, 4)
    dot("ink", 9, -14, 4)


def swing():
    """A frame; the seat hangs from its beam on ropes."""
    foot()
    for side in (0, 1):
        with at(330 if side else 0, 0, flip=bool(side)):
            bar("red", "M36 20 L0 380 M36 20 L70 380", 18)
    bar("butter", "M20 20 H310", 18)


def swing_seat():
    rect("wood", -62, -9, 124, 20, 8)
    joint()


def fuse():
    rect("stone", -52, -66, 104, 132, 12)
    rect("iron", -34, -46, 68, 66, 6, edge=5)
    path("butter", "M6 -42 L-16 -8 H-2 L-8 16 L16 -20 H2 Z", edge=4)
    for x in (-24, 0, 24):
        dot("red", x, 42, 7)


def cuckoo_house():
    """It hangs from the fence's post, with a door for the cuckoo."""
    path("oak", "M-60 70 V-20 H60 V70 Z")
    path("red", "M-82 -14 L0 -84 L82 -14 Z")
    circle("ink", 0, 6, 28, flat=True)
    circle("butter", 0, 52, 11, edge=3)
    line("ink", "M-30 72 V112 M30 72 V98", 4)
    for x, y in ((-30, 118), (30, 104)):
        path("brown", f"M{x - 8} {y - 6} L{x} {y - 12} L{x + 8} {y - 6} L{x + 6} {y + 14} H{x - 6} Z", edge=4)


def cuckoo():
    ellipse("blue", 0, 0, 25, 21, edge=5)
    path("orange", "M-22 -4 L-44 2 L-22 8 Z", edge=4)
    dot("ink", -10, -5, 4)
