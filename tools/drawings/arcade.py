"""The arcade: cabinets that want a coin, screens that want somebody on their seat, tables and balls."""

from indoors import lamp_on_cord, post
from words import *


# --- for the wall ---

def post_arcade():
    post("lilac", "#e6dcf3", "#a48bcb")


def _neon(color, glow, *lines):
    """Tubes on a dark board."""
    rect("night", 0, 0, 240, 170, 24)
    for d in lines:
        line(glow, d, 22)
    for d in lines:
        line(color, d, 9)


def neon_stick():
    _neon("#ffd0dc", "#f2708c66", "M60 130 H180", "M120 126 V78", "M120 36 C148 36 148 78 120 78 C92 78 92 36 120 36")


def neon_star():
    _neon("#fff3a0", "#f2be5c66", "M120 26 L138 68 L184 72 L149 102 L160 146 L120 122 L80 146 L91 102 L56 72 L102 68 L120 26")


def neon_ball():
    _neon("#c8f0ff", "#5cb3d866", "M120 30 C193 30 193 140 120 140 C47 140 47 30 120 30", "M72 62 Q120 90 168 62 M72 108 Q120 80 168 108")


def hanging_lamp():
    lamp_on_cord("lilac", 60, 140)


# --- what several cabinets have ---

def _screen(width, height, color):
    rect(color, 0, 0, width, height, 12, edge=5)


def _lit_screen(width, height, color, lamps):
    _screen(width, height, color)
    for x in range(20, width, 40):
        dot(lamps, x, 10, 3)
        dot(lamps, x, height - 10, 3)


def _button(middle, r, color):
    circle("white", middle, middle, r)
    circle(color, middle, middle, r - 12, edge=5)


def _stool(color):
    foot()
    rect("iron", 66, 60, 18, 90, 4, edge=5)
    rect("iron", 30, 140, 90, 18, 8, edge=5)
    rect(color, 0, 20, 150, 48, 22)
    shine("M18 38 H60", 6)


# --- coins ---

def coin_box():
    """There is always another coin in its dish."""
    foot()
    rect("honey", 14, 50, 132, 190, 16)
    rect("butter", 34, 78, 92, 92, 14, edge=5)
    circle("honey", 80, 124, 32, edge=5)
    star("white", 80, 124, 17, flat=True)
    rect("iron", 34, 196, 92, 20, 8, edge=4)
    for x, y in ((44, 30), (70, 22), (98, 24), (118, 32), (58, 40), (86, 38)):
        ellipse("honey", x, y, 18, 9, edge=4)
    rect("white", 0, 42, 160, 28, 14)


# --- moles ---

def _meadow(top, bottom, holes, r=0):
    """The ground before a row of holes: it hides what is in them. "r" is for the corners of the screen."""
    path("leaf", f"M30 {top} H370 V{bottom - r} Q370 {bottom} {370 - r} {bottom} H{30 + r} Q30 {bottom} 30 {bottom - r} Z", flat=True)
    line("#86bb5e", f"M32 {bottom - 30} H368", 5)
    for x in holes:
        path("#7a5540", f"M{x - 52} {top} H{x + 52} Q{x + 46} {top + 17} {x} {top + 18} Q{x - 46} {top + 17} {x - 52} {top} Z", flat=True)
        line("#a5764f", f"M{x - 52} {top} Q{x - 46} {top + 17} {x} {top + 18} Q{x + 46} {top + 17} {x + 52} {top}", 7)
    for x in range(44, 370, 46):
        line("#70aa5a", f"M{x} {top + 62} l-5 -13 M{x} {top + 62} l6 -12", 4)


def mole_cabinet():
    """Its holes are at 84, 200, 316 and at 142, 258. Two strips of meadow hide the moles in them."""
    foot()
    rect("iron", 24, 636, 60, 20, 6)
    rect("iron", 316, 636, 60, 20, 6)
    rect("pine", 0, 0, 400, 644, 30)
    rect("honey", 20, 16, 360, 130, 22, edge=5)
    rect("#cfeaf5", 26, 164, 348, 344, 14)
    for x, y, r in ((80, 206, 20), (104, 198, 26), (130, 208, 18), (272, 226, 18), (296, 216, 24), (320, 226, 18)):
        circle("white", x, y, r, flat=True)
    path("#b4d98c", "M30 280 Q110 236 200 268 Q300 238 370 276 V320 H30 Z", flat=True)
    for x in (84, 200, 316):
        ellipse("#5e4030", x, 306, 52, 14, flat=True)
    rect("pine", 130, 526, 140, 108, 20, edge=5)
    shine("M12 180 V430", 7)


def mole_front_back():
    """Hides the moles behind."""
    frame(30, 306, 370, 416)
    _meadow(306, 416, (84, 200, 316))
    for x in (142, 258):
        ellipse("#5e4030", x, 408, 52, 10, flat=True)


def mole_front():
    frame(30, 406, 370, 514)
    _meadow(406, 508, (142, 258), r=11)


def mole():
    foot()
    path("brown", "M0 96 V46 Q0 0 42 0 Q84 0 84 46 V96 Z")
    ellipse("cream", 42, 78, 24, 22, flat=True)
    for x in (8, 76):
        ellipse("pink", x, 66, 11, 8, edge=4)
    dot("ink", 28, 30, 5)
    dot("ink", 56, 30, 5)
    ellipse("pink", 42, 43, 11, 8, edge=4)
    smile(42, 55, 18, 4)
    shine("M14 36 Q16 18 28 11", 5)


def mole_screen():
    _screen(320, 96, "#4a4a66")


def mole_screen_lit():
    _lit_screen(320, 96, "#2f5d50", "#8ff0b0")


# --- the claw: its glass is 360 wide and 308 high, its foot stands 230 below ---

def claw_back():
    foot()
    rect("iron", 28, 680, 70, 20, 6)
    rect("iron", 322, 680, 70, 20, 6)
    rect("#5b6fa8", 10, 120, 400, 360, 10)
    wash(30, 150, 390, 460, "#7f9bd6", "#b9d0f2")
    for x, y, r in ((80, 210, 9), (150, 180, 6), (250, 230, 8), (330, 190, 10), (200, 280, 6), (110, 320, 7), (300, 320, 7)):
        star("#ffffff99", x, y, r, flat=True)
    rect("#4d6099", 30, 150, 360, 16, 0, flat=True)


def claw_front():
    """Its front, with a window and room for a face above."""
    foot()
    path("pink", "M0 30 Q0 0 30 0 H390 Q420 0 420 30 V690 H0 Z M30 150 V458 H390 V150 Z")
    rect("lilac", 22, 18, 376, 114, 26, edge=5)
    for i in range(9):
        circle("butter" if i % 2 else "white", 50 + 40 * i, 34, 8, edge=3)
    rect("white", 20, 452, 380, 20, 8, edge=5)
    rect("lilac", 22, 490, 110, 176, 16, edge=5)
    path("#4a3f5c", "M36 560 Q36 506 77 506 Q118 506 118 560 V654 H36 Z", flat=True)
    rect("lilac", 150, 490, 248, 176, 16, edge=5)
    line("#ffffff80", "M60 420 L150 190 M92 430 L170 232", 9)


def claw_rope():
    joint(0, 0)
    rect("iron", -7, -216, 14, 220, 3, edge=4)


def claw():
    """Hangs by its top."""
    joint(0, 0)
    for side in (-1, 1):
        bar("stone", f"M{side * 12} 14 Q{side * 46} 26 {side * 34} 62 L{side * 14} 74", 9)
    rect("iron", -26, -10, 52, 30, 10)
    dot("red", 0, 5, 6)


def claw_lever():
    joint(0, 0)
    bar("iron", "M0 0 V-46", 10)
    circle("red", 0, -60, 21)
    shine("M-9 -66 Q-6 -74 2 -75", 5)


def claw_stick():
    ellipse("iron", 46, 20, 46, 20, edge=5)


def claw_button():
    _button(42, 42, "leaf")
    path("white", "M42 62 L26 42 H36 V24 H48 V42 H58 Z", flat=True)


def _face(color, mouth, eye=None):
    circle(color, 46, 46, 44, edge=5)
    if eye:
        eye()
    else:
        eyes(46, 38, 32, 6)
    line("ink", mouth, 5)


def claw_face():
    def sleeps():
        line("ink", "M22 40 Q30 46 38 40 M54 40 Q62 46 70 40", 5)
    _face("#d8cfe6", "M36 62 H56", sleeps)


def claw_happy():
    _face("butter", "M24 54 Q46 84 68 54 Q46 62 24 54")


def claw_sad():
    _face("sky", "M28 68 Q46 50 64 68")


def claw_coin_none():
    circle("#8f80a8", 30, 30, 28, edge=4)


def claw_coin():
    circle("honey", 30, 30, 28, edge=4)
    star("white", 30, 30, 15, flat=True)


def _lights(first):
    frame(0, 0, 376, 24)
    for i in range(9):
        circle("#fff7a0" if (i + first) % 2 else "#ff9fb0", 28 + 40 * i, 12, 11, edge=3)


def win_lights_1():
    _lights(0)


def win_lights_2():
    _lights(1)


# --- soft toys ---

def plush_duck():
    path("butter", "M8 62 Q4 40 26 42 Q36 48 44 44 Q26 22 44 8 Q66 -4 80 14 Q88 30 76 44 Q96 56 88 74 Q80 92 46 92 Q12 92 8 62 Z")
    path("orange", "M80 20 Q100 20 100 28 Q96 36 80 34 Z", edge=4)
    dot("ink", 66, 20, 5)
    path("honey", "M30 60 Q50 50 62 62 Q54 78 38 74 Q30 70 30 60 Z", edge=4)
    line("honey shade", "M20 84 l6 -6 M74 84 l-6 -6", 3)


def plush_bear():
    for x in (18, 74):
        circle("oak", x, 16, 15)
        dot("pink", x, 17, 7)
    ellipse("oak", 46, 74, 34, 26)
    for x in (12, 80):
        ellipse("oak", x, 68, 12, 15)
    circle("oak", 46, 34, 34)
    ellipse("cream", 46, 45, 15, 11, flat=True)
    eyes(46, 30, 28, 5)
    ellipse("ink", 46, 41, 6, 4, flat=True)
    ellipse("cream", 46, 78, 17, 14, flat=True)


def plush_octopus():
    for x in (12, 34, 58, 80):
        bar("lilac", f"M46 56 Q{x} 60 {x} 88", 15)
    path("lilac", "M4 48 Q4 2 46 2 Q88 2 88 48 Q88 70 46 70 Q4 70 4 48 Z")
    eyes(46, 40, 34, 6)
    smile(46, 50, 18)
    for x in (22, 70):
        dot("pink", x, 52, 6)
    shine("M18 32 Q22 16 38 12", 6)


def plush_star():
    star("pink", 50, 50, 52, inner=0.62)
    eyes(50, 48, 26, 5)
    smile(50, 56, 16)
    shine("M32 40 L44 24", 5)


# --- basketball: its ring is at 210, 336 ---

def hoop_cabinet():
    foot()
    for x in (30, 340):
        rect("iron", x, 676, 50, 20, 6)
    rect("blue", 0, 0, 420, 684, 28)
    rect("honey", 20, 16, 380, 116, 22, edge=5)
    rect("#3e5f94", 22, 150, 376, 390, 14)
    for y in range(170, 540, 34):
        line("#54789f", f"M30 {y} H390", 3)
    for x in range(46, 390, 34):
        line("#54789f", f"M{x} 156 V534", 3)
    rect("white", 100, 168, 220, 160, 12)
    line("red", "M166 214 H254 V288 H166 Z", 8)
    rect("iron", 176, 322, 68, 18, 6, edge=5)
    rect("blue", 144, 560, 132, 110, 20, edge=5)
    shine("M12 180 V480", 7)


def hoop_screen():
    _screen(340, 84, "#4a4a66")


def hoop_screen_lit():
    _lit_screen(340, 84, "#7a3f2e", "#ffc78a")


def hoop_ring():
    """Its half that is behind a ball."""
    frame(-70, -14, 70, 14)
    line("ink", "M-62 0 C-62 -14 62 -14 62 0", 14)
    line("orange", "M-62 0 C-62 -14 62 -14 62 0", 7)


def hoop_net():
    """In front of the ball."""
    joint(0, 0)
    for i in range(7):
        x = -56 + i * 112 / 6
        line("#fffdf8", f"M{x} 6 L{x * 0.62 + 8} 50 L{x * 0.56 - 4} 100", 4)
        line("#fffdf8", f"M{x} 6 L{x * 0.62 - 8} 50 L{x * 0.56 + 4} 100", 4)
    line("ink", "M-62 0 C-62 14 62 14 62 0", 14)
    line("orange", "M-62 0 C-62 14 62 14 62 0", 7)


def ball_rack():
    """Balls lie on its upper edge."""
    rect("iron", 0, 0, 330, 24, 8)
    for x in (0, 306):
        rect("iron", x, -30, 24, 54, 8)


def basketball():
    circle("orange", 44, 44, 43)
    line("ink", "M44 4 V84 M4 44 H84 M14 14 Q40 44 14 74 M74 14 Q48 44 74 74", 4)
    shine("M20 26 Q26 16 36 13", 6)


# --- noughts and crosses: cells are 125 apart ---

def _board(color):
    rect(color, 0, 0, 400, 400, 26)
    rect(color + " shade", 14, 14, 372, 372, 18, flat=True)


def tic_board():
    _board("teal")


def flip_board():
    _board("pink")


def tic_cell():
    rect("white", 0, 0, 112, 112, 16, edge=5)


def tic_cross():
    line("ink", "M22 22 L74 74 M74 22 L22 74", 22)
    line("red", "M22 22 L74 74 M74 22 L22 74", 13)


def tic_ring():
    frame(0, 0, 96, 96)
    for color, width in (("ink", 22), ("blue", 13)):
        line(color, "M48 20 C86 20 86 76 48 76 C10 76 10 20 48 20", width)


def flip_sun():
    rect("butter", 0, 0, 112, 112, 16, edge=5)
    star("#ffffff90", 56, 56, 50, flat=True, points=10, inner=0.7)
    circle("honey", 56, 56, 26, edge=5)
    eyes(56, 52, 18, 4)
    smile(56, 59, 14, 3)


def flip_moon():
    rect("night", 0, 0, 112, 112, 16, edge=5)
    path("butter", "M70 22 Q36 24 34 58 Q36 90 72 90 Q52 78 52 56 Q52 34 70 22 Z", edge=5)
    for x, y in ((84, 34), (90, 64), (22, 30)):
        star("white", x, y, 7, flat=True)


def flip_lamp_off():
    rect("iron", 20, 52, 60, 22, 8, edge=5)
    path("#8f80a8", "M18 56 Q18 6 50 6 Q82 6 82 56 Z", edge=5)


def flip_lamp():
    frame(0, 0, 100, 78)
    path("butter", "M18 56 Q18 6 50 6 Q82 6 82 56 Z", edge=5)
    shine("M30 40 Q32 22 44 16", 6)


def pouf():
    """To sit on."""
    foot()
    path("lilac", "M6 70 Q0 20 76 16 Q152 20 146 70 Q148 104 76 106 Q4 104 6 70 Z")
    line("lilac shade", "M76 18 Q70 60 76 104 M30 26 Q18 66 34 98 M122 26 Q134 66 118 98", 4)
    dot("lilac shade", 76, 19, 7)


# --- cars: the screen is 360 x 320 ---

def car_cabinet():
    foot()
    for x in (30, 380):
        rect("iron", x, 676, 50, 20, 6)
    path("red", "M0 30 Q0 0 30 0 H430 Q460 0 460 30 V684 H0 Z")
    rect("iron", 34, 20, 392, 348, 22, edge=5)
    rect("#33344e", 50, 34, 360, 320, 14, flat=True)
    with at(230, 196, scale=1.5):
        path("#4b4d70", "M-60 20 V0 L-40 -8 L-26 -34 H26 L40 -8 L60 0 V20 Z", flat=True)
        dot("#33344e", -34, 20, 13)
        dot("#33344e", 34, 20, 13)
    for x in (14, 446):
        for y in range(30, 360, 40):
            circle("butter", x, y, 6, edge=3)
    rect("oak", 20, 392, 420, 90, 20, edge=5)
    rect("red", 60, 500, 340, 160, 16, edge=5)


def car_road():
    rect("#8fc07a", 0, 0, 360, 320, 14, flat=True)
    rect("#6d7290", 26, 0, 308, 320, 0, flat=True)
    for x in (128, 232):
        for y in range(10, 300, 50):
            rect("#ffffffb0", x - 4, y, 8, 28, 3, flat=True)


def _car(color):
    rect(color, 0, 0, 56, 88, 18, edge=5)
    rect("#5a6c84", 9, 22, 38, 16, 6, flat=True)
    rect("#5a6c84", 9, 62, 38, 12, 5, flat=True)


def car_bot():
    """Gets a colour of its own."""
    _car("bare")


def car_own():
    _car("honey")
    star("white", 28, 50, 10, flat=True)


def car_stool():
    _stool("red")


def car_left():
    _button(50, 48, "leaf")
    path("white", "M26 50 L56 28 V42 H74 V58 H56 V72 Z", flat=True)


def car_right():
    _button(50, 48, "leaf")
    path("white", "M74 50 L44 28 V42 H26 V58 H44 V72 Z", flat=True)


# --- UFOs: the screen is 520 x 300 ---

def ufo_cabinet():
    foot()
    for x in (40, 550):
        rect("iron", x, 676, 50, 20, 6)
    path("night", "M0 40 Q0 0 40 0 H600 Q640 0 640 40 V684 H0 Z")
    rect("lilac", 36, 20, 568, 344, 26, edge=5)
    rect("#2a2950", 60, 42, 520, 300, 14, flat=True)
    for x in range(70, 600, 50):
        circle("mint" if x // 50 % 2 else "pink", x, 380, 8, edge=3)
    rect("lilac", 30, 404, 580, 70, 20, edge=5)
    for side in (0, 1):
        with at(60 + 270 * side, 496):
            rect("night", 0, 0, 250, 164, 18, edge=5)
            star("butter", 125, 60, 26, flat=True)


def ufo_sky():
    rect("#2a2950", 0, 0, 520, 300, 14, flat=True)
    for i in range(46):
        x, y = random.randint(12, 508), random.randint(12, 288)
        dot(("#ffffff", "#fff0a8", "#bfe3ff")[i % 3], x, y, random.choice((2, 2, 3)))
    circle("#5b58a0", 430, 250, 60, flat=True)
    circle("#6d6ab4", 420, 240, 44, flat=True)
    line("#ffffff30", "M260 6 V294", 4)


def ufo():
    path("sky", "M26 30 Q26 2 48 2 Q70 2 70 30 Z", edge=5)
    dot("leaf", 48, 20, 8)
    ellipse("lilac", 48, 38, 46, 15, edge=5)
    for x, color in ((20, "butter"), (48, "pink"), (76, "butter")):
        dot(color, x, 39, 5)


def ufo_stool():
    _stool("lilac")


def ray_gun():
    """Held by its grip."""
    joint(0, 0)
    path("red", "M-12 -14 H14 L10 30 Q8 38 -2 38 H-12 Q-20 38 -18 30 Z", edge=5)
    path("teal", "M-24 -44 Q-30 -12 -4 -12 H40 Q52 -12 52 -28 Q52 -44 40 -44 Z", edge=5)
    rect("butter", 50, -36, 16, 16, 4, edge=4)
    circle("honey", 76, -28, 10, edge=4)
    for x in (4, 18, 32):
        line("ink", f"M{x} -38 V-20", 4)


# --- air hockey: its field is 550 x 250, and its middle 335 above its foot ---

def hockey_table():
    foot()
    for x in (40, 530):
        rect("iron", x, 380, 50, 100, 8)
    rect("sky", 10, 290, 600, 110, 20)
    rect("blue", 0, 0, 620, 300, 34)
    rect("white", 35, 23, 550, 254, 20, edge=5)
    line("#f2a093", "M310 28 V272", 6)
    line("#f2a093", "M310 100 C376 100 376 200 310 200 C244 200 244 100 310 100", 6)
    for x in (30, 576):
        rect("ink", x, 100, 14, 100, 6, flat=True)
    for x in range(70, 570, 40):
        for y in range(50, 270, 40):
            dot("#e3ecf2", x, y, 3)


def hockey_puck():
    circle("red", 26, 26, 24, edge=5)
    circle("red shade", 26, 26, 12, flat=True)


def _pusher(color):
    circle(color, 44, 44, 42)
    circle(color, 44, 40, 20, edge=5)
    shine("M18 36 Q22 22 34 16", 5)


def left_pusher():
    _pusher("leaf")


def right_pusher():
    _pusher("honey")


def hockey_bumper():
    circle("lilac", 20, 20, 19, edge=4)


def hockey_on():
    _button(46, 44, "leaf")
    path("white", "M36 28 L66 46 L36 64 Z", flat=True)


def hockey_off():
    _button(46, 44, "red")
    rect("white", 32, 32, 28, 28, 4, flat=True)


# --- billiards: the middle of its cloth is 335 above its foot ---

def pool_table():
    foot()
    for x in (40, 480):
        rect("oak", x, 340, 60, 140, 8)
    rect("oak", 14, 286, 552, 84, 16)
    rect("oak", 0, 0, 580, 296, 34)
    rect("pine", 38, 36, 504, 224, 14, edge=5)
    rect("#74b577", 52, 48, 470, 196, 8, flat=True)
    line("#8fc98f", "M155 52 V240", 4)
    for x, y in ((48, 46), (290, 34), (532, 46), (48, 250), (290, 262), (532, 250)):
        circle("ink", x, y, 21, flat=True)
        circle("#2c2430", x, y, 16, flat=True)
    for x in (110, 170, 230, 350, 410, 470):
        dot("cream", x, 16, 4)
        dot("cream", x, 280, 4)


def _pool_ball(color, stripe=False):
    circle("white" if stripe else color, 18, 18, 17, edge=4)
    if stripe:
        rect(color, 4, 11, 28, 14, 3, flat=True)
    if color != "white":
        dot("white", 18, 18, 6)
    dot("#ffffffb0", 12, 10, 3)


def pool_ball_white():
    _pool_ball("white")


def pool_ball_honey():
    _pool_ball("honey")


def pool_ball_blue():
    _pool_ball("blue")


def pool_ball_red():
    _pool_ball("red")


def pool_ball_lilac():
    _pool_ball("lilac shade", True)


def pool_ball_orange():
    _pool_ball("orange", True)


def pool_ball_leaf():
    _pool_ball("leaf", True)


def cue_rod():
    """Points to the right with its tip."""
    joint(0, 0)
    path("wood", "M0 -5 L-300 -10 V10 L0 5 Z", edge=4)
    path("oak", "M-190 -8 L-300 -10 V10 L-190 8 Z", edge=4)
    rect("sky", -12, -6, 12, 12, 3, edge=3)


# --- balls for two ---

def sofa():
    """For one."""
    foot()
    rect("orange", 14, 0, 182, 120, 30)
    rect("orange", 0, 60, 46, 100, 20)
    rect("orange", 164, 60, 46, 100, 20)
    rect("honey", 36, 84, 138, 48, 16, edge=5)
    for x in (20, 176):
        rect("oak", x, 158, 16, 18, 4, edge=4)
    shine("M34 24 H100", 6)


def beach_ball():
    circle("white", 52, 52, 50)
    path("red", "M52 52 L52 4 Q84 6 97 34 Z", edge=4)
    path("blue", "M52 52 L99 62 Q92 90 62 100 Z", edge=4)
    path("honey", "M52 52 L30 97 Q6 84 5 56 Z", edge=4)
    circle("white", 52, 52, 9, edge=4)
    shine("M16 38 Q22 20 38 14", 6)


def _racket(color):
    """Held by its grip."""
    joint(0, 0)
    bar(color, "M0 20 V-44", 12)
    line("ink", "M0 -44 L-16 -70 M0 -44 L16 -70", 7)
    ellipse("white", 0, -112, 40, 50)
    for x in (-24, -12, 0, 12, 24):
        line("#c9bfb6", f"M{x} {-156 + abs(x) * 0.5} V{-68 - abs(x) * 0.5}", 3)
    for y in (-140, -126, -112, -98, -84):
        line("#c9bfb6", f"M{-36 + abs(y + 112) * 0.4} {y} H{36 - abs(y + 112) * 0.4}", 3)
    ring = "M0 -160 C52 -160 52 -64 0 -64 C-52 -64 -52 -160 0 -160"
    line("ink", ring, 16)
    line(color, ring, 9)


def green_racket():
    _racket("leaf")


def yellow_racket():
    _racket("honey")


def shuttlecock():
    """Flies to the right."""
    path("white", "M4 4 L52 22 V42 L4 60 Q12 32 4 4 Z", edge=5)
    line("#c9bfb6", "M10 18 L50 28 M12 32 H50 M10 46 L50 36", 3)
    circle("red", 60, 32, 13, edge=5)


def _bat(color):
    joint(0, 0)
    bar("wood", "M0 18 V-22", 13)
    ellipse(color, 0, -66, 38, 42)
    line("wood shade", "M-26 -34 H26", 6)
    shine("M-22 -78 Q-18 -92 -6 -96", 5)


def red_bat():
    _bat("red")


def blue_bat():
    _bat("blue")


def ping_pong_ball():
    circle("white", 20, 20, 18, edge=5)
    shine("M12 16 Q14 10 20 8", 4)


def _way(top):
    """Of a ball, from hand to hand."""
    for t in range(1, 12, 2):
        ends = [(110 + 200 * s, 110 - 4 * top * s * (1 - s)) for s in ((t - 0.4) / 12, (t + 0.6) / 12)]
        line("#c9bfb6", "M{:.0f} {:.0f} L{:.0f} {:.0f}".format(*ends[0], *ends[1]), 6)


def poster_rackets():
    """Two play together."""
    rect("white", 0, 0, 420, 220, 12)
    _way(76)
    with at(66, 184, turn=14, scale=0.86):
        green_racket()
    with at(354, 184, turn=-14, scale=0.86):
        yellow_racket()
    with at(176, 10, scale=0.86):
        shuttlecock()
    joint(210, 110)


def poster_bats():
    rect("white", 0, 0, 420, 220, 12)
    _way(60)
    rect("teal", 96, 164, 228, 18, 6, edge=5)
    with at(66, 160, turn=16):
        red_bat()
    with at(354, 160, turn=-16):
        blue_bat()
    with at(188, 28):
        ping_pong_ball()
    joint(210, 110)


def ping_pong_table():
    """Five units wide."""
    foot()
    for x in (60, 416):
        bar("iron", f"M{x} 44 V170", 9)
    rect("teal", 0, 26, 490, 34, 10)
    rect("white", 14, 30, 462, 5, 2, flat=True)
    rect("white", 238, 0, 14, 34, 5, edge=4)


def racket_stand():
    foot()
    rect("lilac", 16, 40, 268, 170, 12)
    rect("#e6dcf3", 36, 64, 228, 122, 10, edge=5)
    star("butter", 150, 124, 34, edge=5)
    rect("white", 0, 0, 300, 46, 16)
