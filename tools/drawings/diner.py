"""What the diner's machines are made of, and what comes out of them."""

import functools

from indoors import lamp_on_cord, post
from words import *


def _screws(*places):
    for x, y in places:
        dot("#5b3a2e66", x, y, 4)


# --- coins ---

def snack_machine():
    """Its window is 230 x 220 and begins at 30, 96."""
    foot()
    rect("iron", 20, 470, 60, 24, 6)
    rect("iron", 300, 470, 60, 24, 6)
    rect("red", 0, 0, 380, 476, 26)
    rect("cream", 24, 20, 332, 56, 18, edge=5)
    for i, color in enumerate(("honey", "teal", "pink", "leaf", "honey", "teal", "pink")):
        circle(color, 60 + 43 * i, 48, 13, edge=4)
    rect("#5a3f4c", 30, 96, 230, 220, 14)
    rect("#74536180", 40, 106, 210, 200, 8, flat=True)
    for y in (196, 302):
        rect("white", 34, y, 222, 12, 3, edge=4)
    rect("iron", 276, 96, 80, 344, 14, edge=5)
    rect("iron", 30, 344, 230, 96, 18)
    rect("#3c3a4c", 46, 360, 198, 66, 12, flat=True)
    shine("M16 120 V300", 8)
    _screws((14, 460), (366, 460))


def snack_glass():
    """Lit while somebody has paid."""
    rect("#fff3b066", 0, 0, 222, 212, 10, flat=True)
    for i in range(7):
        circle("#fff7cc", 18 + 31 * i, 12, 9, flat=True)


def slot():
    rect("honey", 0, 0, 66, 66, 16, edge=5)
    rect("ink", 28, 12, 10, 42, 4, flat=True)


def _key(print_):
    rect("white", 0, 0, 62, 50, 12, edge=5)
    print_()


def biscuit_button():
    _key(lambda: circle("honey", 31, 25, 15, edge=4))


def bar_button():
    _key(lambda: rect("oak", 14, 15, 34, 20, 5, edge=4))


@food("#e0933a", bites=2)
def biscuit():
    circle("honey", 44, 44, 42)
    for x, y in ((28, 30), (56, 26), (44, 48), (26, 58), (62, 58)):
        dot("oak shade", x, y, 5)
    shine("M18 36 Q22 22 34 16", 5)


@food("#8a5a3a", bites=2)
def bar_of_chocolate():
    rect("oak", 0, 0, 104, 60, 8)
    for x in (8, 40, 72):
        for y in (7, 33):
            rect("oak", x, y, 25, 20, 4, edge=4)


def coin_bowl():
    ellipse("sky", 66, 14, 66, 13)
    path("sky", "M0 14 Q4 66 42 74 H90 Q128 66 132 14 Q66 34 0 14 Z")
    shine("M18 36 Q24 54 38 62", 6)


def till():
    """A small table for coins."""
    foot()
    rect("teal", 16, 40, 168, 170, 10)
    rect("mint", 36, 62, 128, 126, 10, edge=5)
    heart("white", 100, 124, 24, flat=True)
    rect("white", 0, 0, 200, 46, 16)
    rect("#f7b3a4", 12, 28, 176, 8, 4, flat=True)


def counter():
    """Six units wide."""
    foot()
    rect("teal", 14, 40, 572, 170, 10)
    for x in range(34, 560, 90):
        rect("mint", x, 60, 74, 130, 10, edge=5)
    rect("iron", 14, 196, 572, 20, 6, edge=5)
    rect("white", 0, 0, 600, 46, 16)
    rect("#f7b3a4", 12, 28, 576, 8, 4, flat=True)


# --- hot things ---

def grill():
    """Food lies on its rods, at the top."""
    rect("iron", 10, 30, 300, 96, 16)
    rect("#3c3a4c", 0, 8, 320, 40, 16)
    for x in range(22, 310, 23):
        line("#a9acbf", f"M{x} 16 V40", 6)
    rect("red", 24, 66, 190, 40, 12, edge=5)
    shine("M40 80 H110", 5)


def flames():
    for i in range(6):
        x = 24 + 46 * i
        path("orange", f"M{x - 20} 60 Q{x - 24} 30 {x - 4} 4 Q{x + 2} 24 {x + 14} 18 Q{x + 26} 40 {x + 20} 60 Z", flat=True)
        path("butter", f"M{x - 9} 60 Q{x - 10} 42 {x} 28 Q{x + 11} 42 {x + 9} 60 Z", flat=True)


def grill_button():
    circle("honey", 30, 30, 28, edge=5)
    path("red", "M30 12 Q46 28 40 42 Q30 52 20 42 Q16 30 30 12 Z", flat=True)


@food("#c97a5a", bites=2)
def sausage():
    bar("pink", "M18 36 Q66 10 116 32", 16)
    for x in (44, 66, 88):
        line("#c96f63", f"M{x - 5} 30 L{x + 5} 18", 5)


def hood():
    foot()
    rect("stone", 120, -200, 120, 220, 6)
    path("iron", "M100 10 H260 L360 130 H0 Z")
    rect("stone", 0, 124, 360, 56, 12)
    for x in (110, 160, 210):
        circle("#5a4f5c", x, 152, 13, edge=4)
    shine("M110 34 L50 106", 8)


def hood_lamp():
    circle("#fff3a0", 14, 14, 13, edge=4)


def _hood_button(color):
    circle("white", 34, 34, 32, edge=5)
    for turn in (0, 120, 240):
        with at(34, 34, turn=turn):
            ellipse(color, 0, -12, 7, 12, flat=True)


def hood_off():
    _hood_button("iron")


def hood_on():
    _hood_button("teal")


def hot_plate():
    rect("white", 0, 22, 200, 60, 14)
    rect("#3c3a4c", 16, 6, 168, 24, 10)
    rect("#f2705c", 26, 11, 148, 8, 4, flat=True)
    dot("red", 172, 56, 8)
    shine("M18 46 H80", 5)


# --- for the wall ---

def _sign(print_):
    rect("wood", 0, 0, 300, 180, 18)
    rect("cream", 16, 16, 268, 148, 10, edge=5)
    print_()


def sign_snacks():
    def snacks():
        circle("honey", 84, 90, 38, edge=5)
        for x, y in ((72, 78), (96, 82), (82, 104)):
            dot("oak shade", x, y, 6)
        rect("oak", 146, 62, 96, 56, 8, edge=5)
        line("ink", "M178 64 V116 M210 64 V116", 4)
    _sign(snacks)


def sign_grill():
    def grill_():
        bar("pink", "M70 112 Q150 80 226 108", 20)
        for x in (100, 150, 200):
            line("#8fa3b5", f"M{x} 74 q-12 -14 0 -26 q12 -12 0 -20", 6)
    _sign(grill_)


def lamp():
    lamp_on_cord("red", 64)


def post_diner():
    post("pink", "#fde3dc", "#eec0b4")


# --- drinks and sweets for coins ---

def soda_machine():
    """Cans stand behind its glass, and gumballs beside them."""
    foot()
    rect("iron", 20, 470, 60, 24, 6)
    rect("iron", 300, 470, 60, 24, 6)
    rect("teal", 0, 0, 380, 476, 26)
    path("sky", "M24 52 Q24 20 56 20 H324 Q356 20 356 52 V76 H24 Z", edge=5)
    for i in range(5):
        circle("white", 66 + 62 * i, 50 + 6 * (i % 2), 8 + 3 * (i % 3), edge=3)
    rect("#dff1f5", 30, 96, 230, 220, 14)
    rect("white", 34, 198, 222, 10, 3, edge=4)
    rect("iron", 276, 96, 80, 344, 14, edge=5)
    rect("iron", 30, 344, 230, 96, 18)
    rect("#3c3a4c", 46, 360, 198, 66, 12, flat=True)
    shine("M16 120 V300", 8)


def soda_glass():
    rect("#ffffff30", 0, 0, 222, 212, 10, flat=True)
    line("#ffffffaa", "M24 90 L80 24 M44 104 L112 28", 8)


def _can(color, fruit):
    rect("stone", 6, 0, 48, 14, 5, edge=4)
    rect(color, 0, 8, 60, 84, 10)
    rect("stone", 5, 86, 50, 12, 5, edge=4)
    circle(fruit, 30, 50, 14, edge=4)
    shine("M12 26 V72", 5)


def can_lemon():
    _can("butter", "leaf")


def can_berry():
    _can("pink", "red")


def _can_key(color):
    rect("white", 0, 0, 62, 50, 12, edge=5)
    circle(color, 31, 25, 15, edge=4)


def lemon_button():
    _can_key("butter")


def berry_button():
    _can_key("pink")


def ready_light():
    circle("#9df08a", 9, 9, 8, edge=3)


def gumball():
    circle("white", 17, 17, 16, edge=4)
    shine("M10 14 L14 9", 4)


# --- a burger ---

def burger_board():
    rect("oak", 0, 12, 220, 34, 16)
    rect("wood", 0, 0, 220, 34, 16)
    line("#d39a5f", "M30 16 H90 M120 20 H190", 4)


def bun_bottom():
    rect("honey", 0, 0, 124, 40, 18)
    rect("cream", 8, 2, 108, 12, 6, flat=True)


def bun_top():
    path("honey", "M0 52 Q2 0 62 0 Q122 0 124 52 Q124 60 112 60 H12 Q0 60 0 52 Z")
    for x, y in ((36, 22), (62, 14), (88, 24), (52, 34), (78, 38)):
        ellipse("cream", x, y, 5, 3, flat=True)
    shine("M16 38 Q20 20 34 14", 5)


def patty():
    rect("oak", 0, 6, 120, 30, 14)
    path("leaf", "M-4 8 Q8 -4 20 8 Q32 18 44 8 Q56 -4 68 8 Q80 18 92 8 Q104 -4 116 8 L124 14 H-6 Z", edge=4)


@food("#e0933a", bites=2)
def burger():
    with at(2, 66):
        rect("honey", 0, 0, 124, 40, 18)
    with at(4, 48):
        rect("oak", 0, 6, 120, 26, 12)
        path("leaf", "M-4 8 Q8 -4 20 8 Q32 18 44 8 Q56 -4 68 8 Q80 18 92 8 Q104 -4 116 8 L124 14 H-6 Z", edge=4)
    with at(2, 0):
        path("honey", "M0 48 Q2 0 62 0 Q122 0 124 48 Q124 56 112 56 H12 Q0 56 0 48 Z")
        for x, y in ((36, 20), (62, 13), (88, 22), (52, 32), (78, 35)):
            ellipse("cream", x, y, 5, 3, flat=True)


def tray():
    ellipse("white", 80, 18, 80, 16)
    ellipse("#eadfd6", 80, 16, 58, 8, flat=True)


# --- the blender ---

def blender():
    """The cup stands on it."""
    path("lilac", "M24 0 H156 L180 96 Q180 104 170 104 H10 Q0 104 0 96 Z")
    rect("iron", 34, -8, 112, 18, 8, edge=5)
    shine("M30 24 L18 76", 6)


def blender_button():
    circle("leaf", 24, 24, 22, edge=5)
    path("white", "M18 13 L35 24 L18 35 Z", flat=True)


def blender_light():
    circle("#ff6a55", 8, 8, 8, edge=3)


def _blender_cup(part):
    frame(-14, -6, 150, 166)
    part()


def blender_cup_back():
    _blender_cup(lambda: path("#e9f6fb99", "M6 6 H114 L100 158 H20 Z", flat=True))


def blender_cup_inside():
    _blender_cup(lambda: path("white", "M12 12 H108 L95 152 H25 Z", flat=True))


def blender_cup_front():
    def front():
        line("ink", "M110 34 C150 34 146 108 103 108", 18)
        line("lilac", "M110 34 C150 34 146 108 103 108", 8)
        line("ink", "M6 6 L20 158 H100 L114 6 Z", 6)
        for y in (50, 80, 110):
            line("#5b3a2e88", f"M{86 - (y - 50) // 10} {y} H98", 4)
        shine("M26 34 L34 120", 7)
    _blender_cup(front)


def _whirl(turn):
    frame(0, 0, 84, 120)
    ellipse("#ffffff", 42, 60, 40, 56, flat=True)
    for i in range(3):
        line("#e6e6e6", f"M{14 + turn} {34 + 26 * i} Q42 {20 + 26 * i + turn} {70 - turn} {40 + 26 * i}", 7)


def whirl_1():
    _whirl(0)


def whirl_2():
    _whirl(12)


@food("red", bites=1)
def strawberry():
    path("red", "M10 22 Q34 8 58 22 Q66 52 34 78 Q2 52 10 22 Z")
    for x, y in ((24, 34), (44, 34), (34, 48), (26, 58), (44, 56)):
        dot("butter", x, y, 3)
    path("leaf", "M34 20 L10 18 L24 8 L34 0 L44 8 L58 18 Z", edge=4)


@food("leaf", bites=1)
def lime():
    ellipse("leaf", 38, 32, 36, 30)
    path("leaf shade", "M70 26 L82 32 L70 40 Z", edge=4)
    shine("M14 28 Q18 14 32 10", 5)


@food("honey", bites=1)
def mango():
    path("honey", "M10 40 Q8 6 46 4 Q84 8 80 44 Q70 72 42 72 Q14 70 10 40 Z")
    path("orange", "M48 68 Q78 62 77 36 Q66 56 48 68 Z", flat=True)
    shine("M20 34 Q22 18 38 14", 5)


def shelf():
    """Things stand on its upper edge."""
    rect("white", 0, 0, 460, 28, 10)
    for x in (60, 386):
        path("iron", f"M{x - 8} 28 H{x + 8} V58 Q{x} 70 {x - 8} 58 Z", edge=4)


# --- cotton candy ---

def candy_machine():
    """Its bowl is open above: what stands in it is cut by the rim."""
    path("pink", "M40 60 H240 L262 190 Q264 204 248 204 H32 Q16 204 18 190 Z")
    for i in range(5):
        path("white" if i % 2 else "red", f"M{44 + 39 * i} 84 h39 v20 q-19 18 -39 0 Z", edge=4)
    path("iron", "M0 20 Q10 70 60 76 H220 Q270 70 280 20 Z")
    ellipse("#c9cbd8", 140, 20, 140, 18, edge=5)
    ellipse("#8f92a8", 140, 20, 108, 10, flat=True)
    shine("M22 40 Q34 60 56 66", 6)


def _bowl(turn):
    frame(0, 0, 120, 40)
    ellipse("stone", 60, 24, 34, 12, edge=4)
    for i in range(3):
        dot("iron", 40 + (20 * i + turn) % 42, 24, 4)


def bowl_1():
    _bowl(0)


def bowl_2():
    _bowl(7)


def bowl_3():
    _bowl(14)


def candy_button():
    circle("white", 26, 26, 24, edge=5)
    heart("red", 26, 28, 11, flat=True)


def candy_stick():
    bar("cream", "M10 0 V120", 6)


@food("#f7a8bd", bites=2)
def cotton_candy():
    for x, y, r in ((40, 70, 34), (84, 74, 34), (30, 44, 28), (96, 46, 28), (62, 30, 32)):
        circle("pink", x, y, r)
    for x, y, r in ((62, 58, 40), (44, 62, 26), (82, 62, 26), (62, 36, 26)):
        circle("#fbcfc8", x, y, r, flat=True)
    line("#ffe9e4", "M34 44 Q60 24 88 42 M36 66 Q62 48 90 66", 6)


def sugar_bag():
    path("white", "M8 20 H92 L98 120 Q98 128 90 128 H10 Q2 128 2 120 Z")
    path("sky", "M14 8 H86 L92 26 H8 Z", edge=5)
    heart("pink", 50, 76, 22, flat=True)
    shine("M16 44 L14 100", 5)


def sugar_bag_empty():
    frame(0, 0, 100, 130)
    path("white", "M8 70 Q50 56 92 70 L98 120 Q98 128 90 128 H10 Q2 128 2 120 Z")
    heart("#e9dfe0", 50, 98, 14, flat=True)


def sugar_funnel():
    joint(55, 37)
    bar("iron", "M55 64 V78 Q55 92 41 92 H-36", 12)  # into the machine
    path("butter", "M0 0 H110 L70 46 V74 H40 V46 Z")
    shine("M18 10 H50", 5)


# --- sweets from fruits ---

def sweet_machine():
    foot()
    rect("leaf", 20, 90, 240, 200, 24)
    path("sky", "M40 0 H240 L196 96 H84 Z")
    rect("iron", 60, 176, 160, 104, 14, edge=5)
    rect("#3c3a4c", 70, 186, 140, 90, 10, flat=True)
    for i, color in enumerate(("red", "honey", "lilac", "pink")):
        circle(color, 66 + 40 * i, 140, 12, edge=4)
    shine("M34 120 V230", 6)


def sweet_button():
    circle("red", 22, 22, 20, edge=5)
    star("white", 22, 22, 11, flat=True)


def sweet_light():
    circle("#fff3a0", 10, 10, 9, edge=4)


def sweet_box():
    rect("lilac", 0, 20, 120, 40, 8)
    rect("white", 6, 12, 108, 14, 5, edge=4)
    heart("white", 60, 42, 10, flat=True)


@food("#f2f2f2", bites=1)
def sweet():
    """White: it gets the colour of its fruits."""
    path("#f4f4f4", "M0 6 L22 20 L22 28 L0 42 Z", edge=4)
    path("#f4f4f4", "M84 6 L62 20 L62 28 L84 42 Z", edge=4)
    circle("#f8f8f8", 42, 24, 23, edge=5)


# --- washing and treats ---

def dishwasher():
    foot()
    rect("white", 0, 0, 300, 250, 16)
    rect("iron", 14, 12, 272, 40, 10, edge=5)
    rect("#bcdcec", 20, 66, 260, 166, 12, edge=5)
    for y in (144, 222):
        line("#8fa9b8", f"M28 {y} H272", 6)
    dot("leaf", 40, 32, 7)
    shine("M34 84 V130", 6)


def wash_button():
    circle("sky", 22, 22, 20, edge=5)
    path("blue", "M22 8 Q34 24 28 32 Q22 36 16 32 Q10 24 22 8 Z", flat=True)


def fork():
    bar("stone", "M18 40 V120", 5)
    for x in (6, 18, 30):
        line("ink", f"M{x} 4 V36", 9)
        line("#e9e2da", f"M{x} 6 V34", 4)
    bar("stone", "M6 38 H30", 4)


def treat_machine():
    foot()
    rect("honey", 20, 150, 170, 120, 18)
    rect("#3c3a4c", 62, 206, 86, 52, 10, edge=5)
    circle("sky", 105, 84, 82)
    rect("red", 66, -4, 78, 18, 8, edge=5)
    shine("M46 70 Q52 40 80 28", 7)


def bone_treat():
    circle("cream", 10, 10, 9, edge=4)
    circle("cream", 10, 24, 9, edge=4)
    circle("cream", 40, 10, 9, edge=4)
    circle("cream", 40, 24, 9, edge=4)
    rect("cream", 10, 9, 30, 16, 4, flat=True)


def treat_button():
    circle("white", 20, 20, 18, edge=5)
    dot("oak", 20, 24, 7)
    for x, y in ((10, 16), (20, 10), (30, 16)):
        dot("oak", x, y, 4)


# --- stew ---

def stew_pot():
    """Open above."""
    ellipse("stone", 120, 24, 112, 20)
    ellipse("#6b4f55", 120, 24, 92, 11, flat=True)
    path("iron", "M8 30 Q14 150 50 150 H190 Q226 150 232 30 Q120 62 8 30 Z")
    bar("iron", "M-4 60 H14", 9)
    bar("iron", "M226 60 H244", 9)
    shine("M30 64 Q36 110 52 126", 7)


def stew_button():
    circle("leaf", 24, 24, 22, edge=5)
    path("white", "M12 22 H36 Q34 36 24 36 Q14 36 12 22 Z", flat=True)
    line("white", "M18 16 V10 M24 16 V8 M30 16 V10", 3)


@food("orange", bites=1)
def carrot_slice():
    circle("orange", 30, 30, 28)
    circle("butter", 30, 30, 12, flat=True)
    for x, y in ((30, 10), (46, 20), (46, 40), (30, 50), (14, 40), (14, 20)):
        line("#d96f3b", f"M30 30 L{x} {y}", 3)


@food("#d39a5f", bites=1)
def potato():
    path("wood", "M6 36 Q4 8 36 6 Q72 2 80 30 Q84 56 50 58 Q14 62 6 36 Z")
    for x, y in ((26, 24), (54, 20), (62, 40), (34, 44)):
        dot("oak", x, y, 3)
    shine("M16 28 Q20 16 32 14", 5)


@food("leaf", bites=1)
def leek():
    path("white", "M0 16 H60 V40 H0 Z")
    path("leaf", "M56 14 H110 L124 0 L118 20 L130 28 L118 36 L124 56 L108 42 H56 Z")
    line("#70aa5a", "M62 28 H104", 4)


@food("#e0933a", bites=2)
def soup():
    ellipse("orange", 66, 16, 60, 13)
    for x, y, color in ((44, 14, "leaf"), (70, 18, "butter"), (88, 12, "red")):
        circle(color, x, y, 5, edge=3)
    path("sky", "M0 16 Q6 70 44 74 H88 Q126 70 132 16 Q66 44 0 16 Z")
    heart("white", 66, 54, 9, flat=True)


@food("#3c3a4c", bites=2)
def burnt_stew():
    ellipse("#4a4450", 66, 16, 60, 13)
    for x in (46, 66, 86):
        line("#8a8494", f"M{x} 6 Q{x - 8} -2 {x} -10", 4)
    path("stone", "M0 16 Q6 70 44 74 H88 Q126 70 132 16 Q66 44 0 16 Z")


# --- pizza: whole, and with fewer slices ---

def dough():
    ellipse("cream", 100, 26, 98, 25)
    ellipse("#f7e3bd", 100, 24, 76, 15, flat=True)


def _on_pizza(topping):
    def tomato(x, y):
        ellipse("red", x, y, 13, 6, edge=3)

    def mushroom(x, y):
        ellipse("stone", x, y, 12, 6, edge=3)

    def nothing(x, y):
        ellipse("butter", x, y, 8, 3, flat=True)
    return {"tomato": tomato, "mushroom": mushroom, "cheese": nothing}[topping]


def _pizza(topping, quarters):
    """Flat on its tray: the quarters on the right are taken first."""
    frame(0, -2, 210, 62)
    ellipse("stone", 105, 32, 104, 27)
    for x in [24, 66, 108, 150][:quarters]:
        path("honey", f"M{x} 14 H{x + 36} L{x + 40} 42 H{x - 4} Z", edge=4)
        path("butter", f"M{x + 4} 18 H{x + 32} L{x + 34} 36 H{x + 2} Z", flat=True)
        _on_pizza(topping)(x + 18, 27)


def _sliced(topping):
    def decorate(draw):
        draw.stages = {suffix: functools.partial(_pizza, topping, quarters) for suffix, quarters in (("", 4), ("_1", 3), ("_2", 2), ("_3", 1))}
        return draw
    return decorate


@_sliced("tomato")
def pizza_tomato():
    pass


@_sliced("mushroom")
def pizza_mushroom():
    pass


@_sliced("cheese")
def pizza_cheese():
    pass


def _slice(topping):
    path("honey", "M0 0 Q40 -16 80 0 L40 84 Z")
    path("butter", "M10 10 Q40 -2 70 10 L40 70 Z", flat=True)
    for x, y in ((28, 18), (52, 20), (40, 42)):
        _on_pizza(topping)(x, y)


@food("#e0933a", bites=1)
def slice_tomato():
    _slice("tomato")


@food("#e0933a", bites=1)
def slice_mushroom():
    _slice("mushroom")


@food("#e0933a", bites=1)
def slice_cheese():
    _slice("cheese")


@food("red", bites=1)
def tomato_slice():
    ellipse("red", 32, 22, 31, 21)
    for x, y in ((20, 20), (44, 20), (32, 30)):
        ellipse("butter", x, y, 5, 4, flat=True)


@food("stone", bites=1)
def mushroom():
    path("white", "M22 30 H42 L46 58 H18 Z")
    path("stone", "M0 34 Q2 2 32 2 Q62 2 64 34 Z")
    shine("M12 24 Q16 12 28 10", 4)


def pizza_oven():
    """Of bricks, with an arch."""
    foot()
    rect("red", 0, 40, 380, 360, 30)
    for row in range(5):
        for i in range(6 - row % 2):
            rect("orange", 16 + 60 * i + 24 * (row % 2), 60 + 24 * row, 50, 16, 4, flat=True)
    path("#4a3a38", "M50 330 V230 Q60 130 190 130 Q320 130 330 230 V330 Z")
    path("orange", "M80 326 Q84 280 104 262 Q112 284 126 272 Q140 300 132 326 Z", flat=True)
    path("orange", "M252 326 Q256 284 270 266 Q282 286 294 276 Q308 304 300 326 Z", flat=True)
    rect("stone", 30, 324, 320, 26, 8)
    rect("iron", 130, 0, 120, 46, 10)


def oven_knob():
    circle("honey", 26, 26, 24, edge=5)
    path("red", "M26 8 Q42 24 36 38 Q26 46 16 38 Q10 24 26 8 Z", flat=True)


# --- more signs ---

def sign_sweets():
    def sweets():
        with at(60, 48, scale=0.9):
            _twist("red")
        with at(160, 72, scale=0.9):
            _twist("leaf")
    _sign(sweets)


def _twist(color):
    path(color, "M0 6 L22 20 L22 28 L0 42 Z M84 6 L62 20 L62 28 L84 42 Z", edge=4)
    circle(color, 42, 24, 23, edge=5)


def sign_pizza():
    def pizza():
        with at(110, 50):
            _slice("tomato")
    _sign(pizza)


def sign_burger():
    def whole():
        with at(86, 36):
            burger()
    _sign(whole)
