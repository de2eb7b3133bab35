"""The plaza around the corner: its two streets, the machines there, helicopters, and a room full of bubbles."""

from indoors import *
from tower import door_square, paving


# --- the two streets: each goes on in the next stretch of its kind ---

def _house(wall, roof, x, width, top, awning=None):
    rect(wall, x, top, width, 700 - top, 0, flat=True)
    path(roof, f"M{x - 18} {top + 8} L{x + 40} {top - 92} H{x + width - 40} L{x + width + 18} {top + 8} Z", flat=True)
    for column in range(int(width // 130)):
        left = x + (width % 130) / 2 + 130 * column + 28
        for y in range(top + 44, 480, 130):
            rect("#fffaf0", left - 7, y - 7, 88, 96, 10, flat=True)
            rect("#c9e6f0", left, y, 74, 82, 6, flat=True)
            line("#fffaf0", f"M{left + 37} {y} V{y + 82}", 6)
    if awning:
        rect("#fff5e4", x + 30, 520, width - 60, 180, 6, flat=True)
        step = (width - 60) / 8
        for i in range(8):
            path(awning if i % 2 else "#fffaf0", f"M{x + 30 + step * i} 500 h{step} v44 q{-step / 2} 26 {-step} 0 Z", flat=True)


def _street(*houses):
    frame(0, 0, 2000, 1000)
    wash(0, 0, 2000, 1000, "#a5d8ec", "#cdeaf2", "#fff3d8")
    for x, y, size in ((170, 90, 44), (860, 60, 52), (1540, 110, 46)):
        for dx, r in ((-1, 0.7), (0, 1), (1, 0.75)):
            circle("#ffffffaa", x + dx * size, y, size * r, flat=True)
    for house in houses:
        _house(*house)
    paving()
    frame(0, 0, 2000, 1000)


def west_street():
    _street(("#f7d9c4", "#e2a088", 20, 420, 300, "#f2a093"), ("#e3ecd2", "#a9c08a", 470, 380, 370, None),
            ("#f9e7bd", "#dcb673", 880, 460, 260, "#fbd683"), ("#dfe6f2", "#9fb2cf", 1370, 330, 340, None),
            ("#f4d5da", "#d29aa6", 1720, 260, 290, None))


def east_street():
    _street(("#d6eae4", "#8fbdb2", 20, 300, 320, None), ("#ecdff2", "#b9a0cf", 350, 470, 270, "#cab3e2"),
            ("#f8e2cf", "#dba887", 850, 350, 360, None), ("#d5e7f3", "#8fb4d0", 1230, 420, 290, "#9ccbe6"),
            ("#f6ebc8", "#d3bc7c", 1680, 290, 350, None))


def door_plaza():
    """The gate of the square, with a helicopter behind it."""
    door_square()
    with at(120, 80, scale=0.22):
        path("red", "M-190 10 Q-190 -76 -70 -84 H70 Q104 -80 124 -44 L300 -58 L304 -26 L130 26 Q104 66 40 68 H-110 Q-184 66 -190 10 Z", flat=True)
        path("sky", "M-160 0 Q-156 -56 -84 -62 V0 Z", flat=True)
        line("ink", "M-190 -110 H190 M0 -106 V-84", 6)


def avenue():
    """A row of trees, as pale as the houses: where the street turns nobody gets near them."""
    for x in range(0, 900, 210):
        rect("#c9a27c", x - 14, 60, 28, 140, 6, flat=True)
        for dx, y, r in ((-52, 30, 54), (52, 30, 54), (0, -30, 74), (0, 44, 56)):
            circle("#93c48a" if x // 210 % 2 else "#a3cf95", x + dx, y, r, flat=True)


# --- signs and stalls ---

def welcome_banner():
    """Its cords come from above the view."""
    joint(0, 5)
    line("ink", "M-250 -60 V-180 M250 -60 V-180", 6)
    for x in (-250, 250):
        bar("oak", f"M{x} -60 V70", 12)
    path("butter", "M-250 -60 Q0 -20 250 -60 V40 Q0 86 -250 40 Z")
    for i, color in enumerate(("red", "leaf", "blue", "pink", "teal")):
        heart(color, -150 + 75 * i, 6 + 12 * (1 - abs(i - 2) / 2), 24, edge=5)


def _flag(color, sign):
    bar("oak", "M0 150 V-100", 11)
    path(color, "M4 -104 L130 -82 Q110 -50 130 -12 L4 -6 Z")
    with at(58, -54, scale=0.8):
        sign()


def _fish(color="blue"):
    path(color, "M-40 0 Q0 -34 34 0 Q0 34 -40 0 Z", edge=5)
    path(color, "M30 0 L56 -20 V20 Z", edge=5)
    dot("ink", -18, -6, 4)


def _flower(color="pink"):
    for turn in range(0, 360, 72):
        with at(0, 0, turn=turn):
            ellipse(color, 0, -19, 12, 15, edge=4)
    circle("butter", 0, 0, 11, edge=4)


def fish_flag():
    _flag("cream", _fish)


def flower_flag():
    _flag("mint", _flower)


def _stall(stripe, wares):
    foot()
    for x in (-150, 134):
        rect("oak", x, -330, 16, 330, 4)
    rect("wood", -170, -130, 340, 130, 10)
    for x in (-86, 0, 86):
        line("wood shade", f"M{x} -118 V-10")
    wares()
    for i in range(8):
        path(stripe if i % 2 else "white", f"M{-184 + 46 * i} -380 h46 v62 q-23 28 -46 0 Z", edge=5)
    rect(stripe, -192, -404, 384, 30, 8)


def fish_stall():
    def wares():
        rect("sky", -156, -166, 312, 44, 8)
        for x, color in ((-100, "blue"), (0, "orange"), (100, "teal")):
            with at(x, -168, scale=0.95):
                _fish(color)
    _stall("blue", wares)


def flower_stall():
    def wares():
        for x, color in ((-110, "red"), (-36, "lilac"), (38, "pink"), (112, "honey")):
            line("pine", f"M{x} -130 V-186", 7)
            with at(x, -206):
                _flower(color)
            path("oak", f"M{x - 26} -160 H{x + 26} L{x + 18} -122 H{x - 18} Z", edge=5)
    _stall("leaf", wares)


def lighthouse_poster():
    rect("oak", -104, -140, 208, 280, 10)
    rect("night", -88, -124, 176, 248, 4, edge=4)
    path("butter", "M0 -62 L-86 -110 V-40 Z", flat=True)
    path("white", "M-22 -46 H22 L32 92 H-32 Z", edge=5)
    for y in (-22, 30):
        path("red", f"M{-24 - y * 0.06} {y} H{24 + y * 0.06} l3 26 H{-27 - y * 0.06} Z", edge=0)
    rect("honey", -18, -76, 36, 30, 6, edge=5)
    path("red", "M-28 -74 L0 -102 L28 -74 Z", edge=5)
    line("sky", "M-80 104 q20 -14 40 0 q20 14 40 0 q20 -14 40 0 q20 14 40 0", 7)


def pop_up():
    """A window that tells of another game."""
    rect("cream", -190, -140, 380, 280, 34)
    path("cream", "M-26 132 L0 176 L26 132 Z", edge=0)
    rect("white", -168, -118, 336, 236, 22, edge=4)


def _bubble(sign):
    circle("#c8eaf5", 0, 0, 92)
    circle("#e8f7fb", -8, -8, 74, flat=True)
    sign()
    shine("M-62 -18 Q-54 -54 -22 -64", 11)
    dot("white", 44, 46, 8)


def town_bubble():
    def house():
        rect("cream", -34, -14, 68, 52, 4, edge=5)
        path("red", "M-46 -10 L0 -50 L46 -10 Z", edge=5)
        rect("blue", -10, 8, 22, 30, 4, edge=4)
    _bubble(house)


def harbour_bubble():
    def boat():
        path("red", "M-46 14 H46 Q38 42 18 42 H-20 Q-38 42 -46 14 Z", edge=5)
        path("white", "M-2 6 V-50 Q36 -22 40 6 Z", edge=5)
        line("ink", "M-6 10 V-52", 6)
    _bubble(boat)


# --- crossing, tickets, skateboard ---

def crosswalk_post():
    rect("iron", -10, -90, 20, 190, 6)
    rect("butter", -48, -110, 96, 96, 18)
    circle("red", 0, -62, 26, edge=5)


def land_post():
    rect("iron", -10, -90, 20, 190, 6)
    rect("butter", -48, -110, 96, 96, 18)
    line("ink", "M0 -88 V-44 M-20 -60 L0 -38 L20 -60", 9)


def bus_stop():
    rect("iron", -7, -60, 14, 190, 5)
    rect("blue", -46, -130, 92, 92, 16)
    rect("honey", -30, -106, 60, 36, 8, edge=4)
    for x in (-17, 1):
        rect("sky", x, -99, 15, 14, 3, edge=3)
    for x in (-15, 15):
        circle("ink", x, -68, 6, edge=0)


def dispenser():
    foot()
    rect("teal", -130, -420, 260, 420, 28)
    rect("cream", -96, -388, 192, 96, 14, edge=5)
    rect("night", -84, -176, 168, 22, 10, edge=5)
    rect("teal shade", -104, -60, 208, 44, 10, flat=True)
    shine("M-110 -330 V-380")


def dispenser_arrow():
    circle("honey", 0, 0, 33, edge=5)
    line("ink", "M-6 -13 L9 0 L-6 13", 7)


def dispenser_print():
    rect("leaf", -40, -30, 80, 60, 16, edge=5)
    rect("white", -20, -14, 40, 26, 4, edge=4)


def dispenser_busy():
    rect("stone", -40, -30, 80, 60, 16, edge=5)
    for x in (-18, 0, 18):
        dot("ink", x, 0, 5)


def dispenser_lip():
    """Before the tickets that are still inside."""
    frame(-112, -88, 112, 4)
    joint(0, 0)
    rect("#5cb3aa", -112, -88, 224, 90, 0, flat=True)
    line("ink", "M-84 0 H84", 8)


def ticket():
    path("butter", "M-46 -36 H46 V-8 Q34 0 46 8 V36 H-46 V8 Q-34 0 -46 -8 Z", edge=5)
    star("red", 0, 0, 20, edge=4)


def skateboard():
    path("red", "M-110 -16 Q-92 0 -72 0 H72 Q92 0 110 -16 L118 -6 Q100 18 76 18 H-76 Q-100 18 -118 -6 Z")
    star("butter", 0, 9, 8, flat=True)


def board_wheel():
    circle("cream", 0, 0, 17, edge=5)
    dot("ink", 6, 0, 4)


def board_shelf():
    """Things stand on the middle of its board."""
    joint(0, 10)
    rect("oak", -160, 0, 320, 26, 8)
    for x in (-120, 104):
        path("oak", f"M{x} 24 h20 L{x + 10} 66 Z", edge=5)


# --- crane and winch: both hang their ropes from 0, 0 ---

def crane():
    joint(0, 0)
    for x in (-40, 24):
        rect("honey", x, -700, 16, 700, 3)
    for y in range(-680, -20, 66):
        line("honey shade", f"M-26 {y} L26 {y + 60}", 7)
    rect("iron", -110, -26, 220, 26, 8)
    rect("honey", -60, -730, 420, 34, 8)
    rect("red", -84, -770, 110, 84, 14)
    rect("sky", -64, -752, 46, 40, 8, edge=5)


def crane_rope():
    """Four pixels high: the crane counts in them."""
    frame(-4, 0, 4, 4)
    joint(0, 0)
    rect("#62647a", -4, 0, 8, 4, 0, flat=True)


def crane_hook():
    joint(0, 0)
    rect("iron", -22, 0, 44, 26, 8)
    line("ink", "M0 26 V44 Q-26 50 -20 70 Q0 88 20 66", 10)


def harness():
    joint(0, 0)
    line("orange", "M-24 36 V12 L0 -2 L24 12 V36", 9)
    rect("orange", -44, 34, 88, 18, 8, edge=5)


def winch():
    """A frame over the well, as wide as its basket."""
    foot()
    for x in (-110, 94):
        rect("oak", x, -690, 16, 690, 4)
    rect("wood", -130, -716, 260, 32, 10)
    rect("stone", -140, -60, 280, 60, 12)
    for x in (-70, 0, 70):
        line("stone shade", f"M{x} -52 V-8")


def winch_rope():
    frame(-5, 0, 5, 91)
    joint(0, 0)
    rect("#cb905a", -5, 0, 10, 91, 0, flat=True)


def winch_crank():
    joint(0, 0)
    circle("iron", 0, 0, 52)
    for turn in (0, 120, 240):
        with at(0, 0, turn=turn):
            line("iron shade", "M0 0 V-44", 8)
    bar("red", "M0 -46 V-78", 22)
    circle("iron", 0, 0, 14, edge=5)


def winch_basket():
    joint(0, 0)
    line("ink", "M-70 62 L0 0 L70 62", 6)
    path("wood", "M-84 56 H84 L66 130 H-66 Z")
    for x in (-40, 0, 40):
        line("wood shade", f"M{x} 66 V122")
    line("wood shade", "M-76 92 H76")


# --- helicopters: white where they are painted; they look to the left ---

def helicopter_body():
    path("bare", "M-190 10 Q-190 -76 -70 -84 H70 Q104 -80 124 -44 L300 -58 L304 -26 L130 26 Q104 66 40 68 H-110 Q-184 66 -190 10 Z")
    path("bare", "M282 -28 L300 -110 H334 L322 -24 Z")


def helicopter_parts():
    frame(-206, -124, 350, 124)
    path("sky", "M-172 0 Q-168 -60 -84 -66 V0 Z", edge=5)
    rect("sky", -62, -64, 64, 62, 10, edge=5)
    line("ink", "M-130 68 V96 M70 66 V96", 8)
    bar("iron", "M-170 104 H120", 11)
    circle("iron", 318, -70, 12, edge=4)
    shine("M-152 -18 Q-144 -44 -120 -50")


def rotor():
    rect("iron", -9, 0, 18, 30, 4, edge=5)
    ellipse("stone", 0, -4, 220, 9, edge=5)


def sticker_star():
    star("butter", 0, 0, 34, edge=5)


def sticker_heart():
    heart("pink", 0, 0, 28, edge=5)


def helipad():
    foot()
    ellipse("iron", 0, -24, 330, 24)
    ellipse("stone", 0, -34, 312, 20)
    line("white", "M-30 -44 V-24 M30 -44 V-24 M-30 -34 H30", 9)


def helipad_lit():
    helipad()
    for x in (-250, -150, 150, 250):
        dot("butter", x, -34, 9)


def panel():
    foot()
    rect("blue", -240, -330, 480, 250, 30)
    for x in (-170, 130):
        rect("iron", x, -84, 40, 84, 8)
    rect("blue shade", -212, -304, 424, 96, 18, flat=True)
    shine("M-222 -250 Q-222 -300 -196 -312")


def _key(color):
    rect(color, -36, -36, 72, 72, 18, edge=5)


def paint_button():
    _key("cream")
    path("pink", "M-4 -22 Q24 6 0 20 Q-26 8 -4 -22 Z", edge=4)


def sticker_button():
    _key("cream")
    star("butter", 0, 0, 22, edge=4)


def next_button():
    _key("honey")
    line("ink", "M-8 -16 L10 0 L-8 16", 7)


def apply_button():
    _key("leaf")
    line("white", "M-18 0 L-4 14 L18 -14", 9)


def land_button():
    _key("red")
    line("white", "M0 -18 V12 M-14 0 L0 16 L14 0", 8)


def lift_light_off():
    circle("stone", 0, 0, 18, edge=5)


def lift_light_on():
    circle("leaf", 0, 0, 18, edge=5)
    dot("white", -5, -6, 5)


def _progress(lit):
    rect("night", -78, -20, 156, 40, 12, edge=5)
    for i in range(4):
        dot("butter" if i == lit else "night shade", -48 + 32 * i, 0, 9)


def progress_1():
    _progress(0)


def progress_2():
    _progress(1)


def progress_3():
    _progress(2)


def progress_4():
    _progress(3)


# --- the bubble room ---

def bubble_wall():
    frame(0, 0, 2000, 1000)
    wash(0, 0, 2000, 1000, "#9fd8e8", "#bfe6ee", "#dff3f0")
    for x, y, r in ((130, 170, 60), (420, 420, 34), (640, 130, 46), (930, 330, 70), (1190, 120, 38), (1430, 400, 54),
                    (1660, 200, 72), (1880, 430, 40), (250, 560, 44), (1110, 560, 36)):
        circle("#ffffff55", x, y, r, flat=True)
        circle("#ffffff66", x - r * 0.3, y - r * 0.3, r * 0.3, flat=True)
    for i in range(21):
        circle("#8fcfc0" if i % 2 else "#a5dccb", 100 * i, 720, 70, flat=True)
    rect("#f6e3bd", 0, 720, 2000, 280, 0, flat=True)
    for i in range(40):
        dot("#e9cf9e" if i % 3 else "#fbf0d6", 50 * i + 20, 760 + 53 * i % 220, 7)


def small_book():
    rect("lilac", -62, -46, 124, 92, 10)
    rect("lilac shade", -62, -46, 20, 92, 6, flat=True)
    star("butter", 12, 0, 24, edge=4)


def small_book_open():
    frame(-66, -50, 66, 50)
    path("white", "M0 -26 Q-30 -44 -60 -34 V34 Q-30 24 0 42 Q30 24 60 34 V-34 Q30 -44 0 -26 Z")
    line("ink", "M0 -26 V42", 5)


def big_book():
    path("lilac", "M-400 -240 H400 V260 H-400 Z")
    path("white", "M0 -190 Q-190 -260 -370 -220 V210 Q-190 180 0 236 Q190 180 370 210 V-220 Q190 -260 0 -190 Z")
    line("ink", "M0 -190 V236")
    with at(-190, 0, scale=1.7):
        _fish("orange")
    line("leaf", "M-300 180 Q-320 110 -290 60 M-90 190 Q-60 130 -90 80", 9)
    star("butter", 190, -70, 56)
    for x, y in ((110, 70), (190, 110), (270, 70)):
        circle("sky", x, y, 26, edge=5)


def rotor_button():
    _key("cream")
    bar("iron", "M-20 -8 H20", 9)
    line("ink", "M0 -4 V16", 7)


def door_garage():
    rect("iron", -116, -180, 232, 360, 14)
    rect("honey", -92, -120, 184, 300, 4, edge=5)
    for y in range(-70, 180, 50):
        line("honey shade", f"M-84 {y} H84")
    with at(0, -146, scale=0.7):
        circle("ink", 0, 0, 30, edge=5)
        circle("stone", 0, 0, 14, edge=4)
