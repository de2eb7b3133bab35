"""What flies and crawls on the meadow. All of it looks to the left."""

from words import *


# --- birds and their tree ---

def perches():
    """Five bare branches that reach far out, with a crown behind them."""
    foot()
    for x, y, r in ((-150, -520, 120), (0, -590, 150), (160, -530, 125), (70, -470, 110), (-70, -460, 110)):
        circle("#a5d07a", x, y, r, flat=True)
    for x, y, r in ((-170, -545, 80), (-20, -640, 90), (140, -565, 80)):
        circle("#b7dc8c", x, y, r, flat=True)
    for branch in ("M0 -330 C-60 -380 -190 -360 -300 -372", "M0 -380 C50 -420 190 -400 310 -420",
                   "M-4 -470 C-60 -540 -160 -545 -230 -560", "M4 -480 C40 -560 130 -580 220 -590", "M0 -420 C-6 -560 0 -640 10 -700"):
        bar("oak", branch, 15)
    path("oak", "M-34 0 C-20 -60 -26 -180 -20 -300 L-14 -520 L14 -520 L22 -300 C26 -180 22 -60 40 0 Z")
    line("oak shade", "M-8 -60 V-130 M10 -170 V-250 M-6 -290 V-350", 5)
    for x, y in ((-276, -384), (286, -436), (-206, -576), (196, -606), (-190, -376), (210, -424)):
        with at(x, y, turn=-30 if x < 0 else 30):
            ellipse("leaf", 0, -14, 9, 16, edge=4)


def _bird(back, breast):
    path(back, "M34 -4 L78 -22 Q82 -8 72 4 L38 14 Z", edge=5)
    blob(back, (-44, -12), (-24, -40), (8, -32), (40, -6), (34, 22), (0, 32), (-34, 20))
    blob(breast, (-42, 2), (-22, -10), (2, 8), (-2, 26), (-28, 20), edge=0)
    path("honey", "M-42 -16 L-62 -8 L-42 -2 Z", edge=4)
    dot("ink", -26, -18, 5)
    dot("white", -28, -20, 2)
    line("ink", "M-6 32 V42 M10 30 V42", 5)


def robin():
    joint(0, 42)
    _bird("brown", "orange")


def wren():
    joint(0, 42)
    _bird("fur", "cream")


def _wing(color):
    joint()
    path(color, "M-12 -2 C0 -16 36 -14 46 4 C36 20 0 22 -12 10 Z", edge=5)


def robin_wing():
    _wing("brown")


def wren_wing():
    _wing("fur")


# --- bees ---

def hive():
    foot()
    bar("oak", "M-44 0 V-60", 13)
    bar("oak", "M44 0 V-60", 13)
    rect("wood", -80, -78, 160, 20, 8)
    for i, width in enumerate((132, 146, 132, 98, 56)):
        rect("honey", -width / 2, -112 - 30 * i, width, 36, 16)
    path("ink", "M-20 -78 V-94 C-20 -122 20 -122 20 -94 V-78 Z", flat=True)
    shine("M-44 -150 Q-40 -176 -26 -196")


def bee():
    ellipse("white", 6, -16, 12, 17, edge=4)
    ellipse("white", 20, -14, 10, 15, edge=4)
    ellipse("butter", 10, 8, 27, 18, edge=5)
    line("ink", "M8 -7 V23 M22 -4 V20", 7)
    dot("ink", -6, 4, 3.5)


def puzzled():
    line("ink", "M-12 -18 C-12 -40 20 -40 18 -16 C17 -4 2 -4 2 12", 15)
    line("butter", "M-12 -18 C-12 -40 20 -40 18 -16 C17 -4 2 -4 2 12", 7)
    dot("ink", 2, 29, 8)
    dot("butter", 2, 29, 4)


# --- a mouse ---

def burrow():
    foot()
    path("leaf", "M-128 0 C-112 -96 -56 -142 4 -142 C74 -142 116 -88 132 0 Z")
    path("brown", "M-60 0 C-62 -66 -38 -100 0 -100 C38 -100 62 -66 60 0 Z", edge=5)
    path("#5b3f4e", "M-44 0 C-46 -54 -28 -82 0 -82 C28 -82 46 -54 44 0 Z", flat=True)
    for x, y in ((-92, -56), (88, -70), (70, -112)):
        for turn in range(5):
            with at(x, y, turn=72 * turn):
                circle("#fffdf8", 0, -6, 5, flat=True)
        circle("#ffe08c", x, y, 4, flat=True)


def mouse():
    line("ink", "M30 20 C60 26 58 -6 76 -2", 11)
    line("pink", "M30 20 C60 26 58 -6 76 -2", 5)
    blob("stone", (-26, 8), (4, -24), (36, 0), (32, 30), (-16, 32), edge=5)
    circle("stone", -4, -32, 15, edge=5)
    dot("pink", -4, -31, 8)
    blob("stone", (-48, -2), (-24, -28), (2, -12), (-6, 14), (-36, 12), edge=5)
    circle("stone", -20, -32, 15, edge=5)
    dot("pink", -20, -31, 8)
    dot("ink", -28, -8, 4.5)
    dot("pink", -49, -1, 5)


# --- butterflies and bugs ---

def butterfly():
    joint()
    line("ink", "M-6 -26 Q-14 -42 -24 -44 M2 -26 Q0 -44 -8 -50", 4)
    ellipse("night", 0, 0, 7, 28, edge=4)


def butterfly_wing():
    joint()
    path("lilac", "M0 4 C8 -38 52 -52 58 -26 C62 -6 34 4 0 6 Z", edge=5)
    path("pink", "M0 6 C30 4 48 14 42 30 C34 46 8 34 0 10 Z", edge=5)
    dot("butter", 40, -24, 7)
    dot("white", 26, 22, 5)


def flowers():
    foot()
    for x, height, color in ((-96, 84, "red"), (-48, 122, "butter"), (4, 92, "pink"), (52, 130, "lilac"), (98, 86, "orange")):
        bar("pine", f"M{x * 0.8} 0 Q{x * 0.8} {-height / 2} {x} {-height}", 7)
        for turn in (-58, 58):
            with at(x * 0.82, -height * 0.3, turn=turn):
                ellipse("leaf", 0, -18, 8, 19, edge=4)
        for i in range(6):
            with at(x, -height, turn=60 * i):
                ellipse(color, 0, -17, 10, 14, edge=4)
        circle("cream" if color == "butter" else "butter", x, -height, 12, edge=4)


def bug_box():
    rect("wood", -74, -66, 148, 74, 10)
    rect("cream", -54, -48, 108, 38, 8, edge=4)
    for x in (-28, 0, 28):
        line("ink", f"M{x} -48 V-10", 4)


def bug_lid():
    joint(74, 0)
    rect("red", -80, -20, 160, 22, 8)
    bar("red", "M-16 -24 Q0 -40 16 -24", 8)


def _bug(color, marks):
    line("ink", "M-26 -8 Q-40 -22 -46 -18 M-24 -14 Q-30 -30 -40 -32 M-14 16 V26 M4 18 V28 M22 16 V26", 5)
    circle("ink", -22, -2, 15, flat=True)
    dot("white", -28, -5, 4)
    path(color, "M-18 16 C-18 -40 44 -40 44 16 Z", edge=5)
    marks()


def ladybird():
    def spots():
        for x, y in ((4, -8), (22, -14), (32, 4), (12, 8)):
            dot("ink", x, y, 5)
    _bug("red", spots)


def beetle():
    def stripes():
        line("teal shade", "M13 -24 V15", 5)
        shine("M-4 -4 Q0 -14 6 -17", 5)
    _bug("teal", stripes)


def bug_wing():
    joint()
    ellipse("sky", 12, -16, 12, 20, edge=4)


# --- a brook ---

def brook():
    for color, grow in (("#8fc8b2", 12), ("#9bd2e8", 0)):
        path(color, f"M{-260 - grow} {-8} C-200 {-58 - grow} -80 {-34 - grow} 10 {-48 - grow} C110 {-62 - grow} 200 {-50 - grow} {262 + grow} {-6} "
                    f"C210 {46 + grow} 90 {30 + grow} -10 {42 + grow} C-120 {54 + grow} -220 {48 + grow} {-260 - grow} -8 Z", flat=True)
    for x, y, width in ((-170, -14, 50), (-40, 16, 70), (90, -18, 60), (160, 10, 40)):
        line("#e6f6fb", f"M{x} {y} q{width / 2} -12 {width} 0", 5)
    for x, y, r in ((-236, 22, 18), (-204, 40, 13), (228, 28, 19), (196, 42, 12), (-226, -40, 14), (236, -34, 15)):
        circle("stone", x, y, r, edge=4)


def minnow():
    path("orange", "M26 0 L54 -18 Q48 0 54 18 Z", edge=4)
    path("honey", "M-38 2 C-24 -24 14 -24 32 0 C14 24 -22 22 -38 2 Z", edge=5)
    dot("ink", -18, -3, 4)
    line("honey shade", "M-4 -12 Q4 0 -4 12", 4)


# --- what is electric ---

def thundercloud():
    joint(0, -34)  # where people land
    for x, y, r in ((-112, 6, 42), (-52, -14, 52), (22, -16, 58), (92, 0, 48)):
        circle("iron", x, y, r)
    rect("iron", -150, 2, 290, 50, 25)
    blob("iron", (-96, -12), (20, -46), (110, 4), (80, 34), (-100, 38), edge=0)
    eyes(-14, 6, 44, 6)
    line("ink", "M-26 -8 L-8 -2 M44 -8 L24 -2 M-4 28 Q8 20 20 28", 4)
    for x, y in ((-90, 56), (78, 58)):
        path("butter", f"M{x} {y} l24 0 l-10 22 l16 0 l-34 44 l8 -32 l-16 0 Z", edge=4)


def _shocked(size=1, skirt=False):
    """Lies on its back, black with soot, with its feet to the right and every hair on end."""
    soot, hair = "#6b6573", "#48434f"
    joint(0, 24)
    with at(0, 24, scale=size):
        for y, x in ((-26, 150), (2, 156)):
            bar(soot, f"M64 -12 L{x} {y}", 20)
            ellipse(hair, x + 8, y, 11, 15, edge=4)
        for end in ("M10 -30 Q20 -64 44 -76", "M10 -4 Q34 10 60 8"):
            bar(soot, end, 14)
        path(soot, "M-16 -38 C12 -42 42 -40 74 -34 L" + ("104 -46 L104 18 L74 8" if skirt else "78 -30 L78 6 L74 8") + " C42 12 12 14 -16 8 Z")
        for i in range(9):
            with at(-58, -16, turn=-172 + 23 * i):
                path(hair, "M-15 -34 L0 -84 L15 -34 Z", edge=5)
        circle(soot, -56, -16, 46)
        for y in (-34, 0):
            circle("white", -66, y, 11, edge=4)
            dot("ink", -66, y, 4)
        ellipse("ink", -32, -16, 7, 10, flat=True)
        line("butter", "M-128 -74 l12 14 l-14 4 l12 14 M30 -104 l-6 16 l14 -2 l-6 16", 7)


def shocked_woman():
    _shocked(skirt=True)


def shocked_man():
    _shocked()


def shocked_girl():
    _shocked(0.82, skirt=True)


def shocked_boy():
    _shocked(0.82)


def shocked_baby():
    _shocked(0.62)


def hair_on_end():
    """In bare colour, as all hair."""
    joint(0, -56)
    path("bare", "M-68 -56 L-104 -74 L-74 -92 L-102 -132 L-62 -120 L-66 -172 L-30 -136 L-14 -192 L8 -138 L42 -186 L46 -130 L88 -152 L74 -104 L110 -96 "
                 "L68 -56 C63 -60 60 -68 58 -78 C44 -92 20 -98 0 -98 C-20 -98 -44 -92 -58 -78 C-60 -68 -63 -60 -68 -56 Z")


def sheep():
    joint(0, -84)  # its back
    for x in (-62, -34, 40, 68):
        rect("ink", x - 9, 20, 18, 58, 7, flat=True)
    for x, y, r in ((-84, -20, 34), (-50, -52, 38), (0, -62, 42), (52, -52, 38), (88, -18, 36), (44, 12, 38), (-8, 18, 42), (-58, 12, 36)):
        circle("white", x, y, r)
    blob("white", (-84, -20), (-40, -66), (44, -66), (90, -18), (40, 24), (-50, 24), edge=0)
    for x, y in ((-40, -30), (4, -8), (40, -34), (-14, -46), (64, -4)):
        line("white shade", f"M{x - 9} {y} q9 -13 18 0 q-2 9 -10 5", 4)
    blob("iron", (-132, -50), (-104, -70), (-84, -44), (-98, -8), (-124, -10))
    path("iron", "M-90 -54 C-72 -66 -62 -54 -66 -44 C-74 -38 -84 -40 -90 -46 Z", edge=5)
    eyes(-114, -42, 20, 4)
    line("butter", "M-20 -112 l8 13 l-11 3 l9 13 M56 -108 l-7 13 l12 0 l-8 14", 6)


# --- places ---

def berry_seat():
    joint(0, -40)
    for x, y, r in ((-86, -40, 40), (-60, -92, 42), (0, -116, 46), (60, -92, 42), (86, -40, 40), (70, 10, 34), (-70, 10, 34)):
        circle("pine", x, y, r)
    blob("pine", (-84, -30), (-50, -96), (50, -96), (84, -30), (60, 30), (-60, 30), edge=0)
    for x, y in ((-74, -72), (-36, -116), (26, -126), (78, -66), (-96, -26), (96, -14)):
        circle("lilac", x, y, 12, edge=4)
    rect("oak", -62, -34, 124, 26, 10)
    for x in (-46, 30):
        rect("oak", x, -10, 16, 56, 6)


def deck_chair():
    joint(0, -30)
    bar("oak", "M-64 44 L44 -112", 10)
    bar("oak", "M70 44 L-30 -38", 10)
    path("sky", "M36 -118 L62 -102 C44 -56 36 -26 14 -18 C-14 -10 -44 -20 -76 -26 L-72 -48 C-40 -42 -12 -36 4 -46 C18 -62 24 -92 36 -118 Z")
    line("white", "M50 -98 C38 -56 28 -38 8 -30 C-14 -24 -44 -32 -70 -36", 7)


def tone_sign():
    """Shows the chosen colour."""
    circle("bare", 0, 0, 30)


def tone_frame():
    foot()
    rect("oak", -7, -120, 14, 120, 5)
    circle("cream", 0, -140, 46)


def tone_board():
    foot()
    rect("oak", -7, -60, 14, 60, 5)
    rect("cream", -44, -222, 88, 178, 16)


def tone_next():
    circle("butter", 0, 0, 28)
    line("ink", "M-8 -12 L7 0 L-8 12", 7)


def tone_splash():
    circle("red", 0, 0, 28)
    path("white", "M0 -18 C10 -4 13 2 13 8 C13 24 -13 24 -13 8 C-13 2 -10 -4 0 -18 Z", flat=True)


# --- fairies ---

def pixie():
    for flip in (False, True):
        with at(0, 0, flip=flip):
            path("sky", "M8 -6 C22 -46 58 -48 58 -24 C56 -8 30 2 10 2 Z", edge=4)
            path("mint", "M8 4 C30 4 46 14 40 26 C32 34 14 20 8 10 Z", edge=4)
    line("ink", "M-6 34 V50 M6 34 V50", 5)
    path("pink", "M-8 -8 H8 L22 34 Q0 44 -22 34 Z", edge=5)
    circle("skin", 0, -24, 18, edge=5)
    path("honey", "M-19 -24 C-20 -48 20 -48 19 -24 C12 -30 4 -34 -4 -34 C-10 -32 -14 -28 -19 -24 Z", edge=4)
    eyes(0, -21, 14, 2.6)
    smile(0, -14, 8, 3)


def firefly():
    circle("#fff3a855", 22, 8, 44, flat=True)
    circle("#fff3a899", 22, 8, 30, flat=True)
    ellipse("white", -2, -18, 11, 18, edge=4)
    ellipse("white", 12, -18, 11, 18, edge=4)
    ellipse("butter", 20, 8, 22, 15, edge=5)
    ellipse("night", -6, 4, 18, 14, edge=5)
    circle("night", -26, 0, 12, edge=5)
    eyes(-28, -1, 9, 2.4)


# --- magic seeds ---

def _seed(color, mark):
    path(color, "M0 -34 C26 -10 26 22 0 32 C-26 22 -26 -10 0 -34 Z")
    mark()
    shine("M-11 -6 Q-10 -14 -5 -19")


@food("sky", bites=1)
def float_seed():
    _seed("sky", lambda: line("white", "M-8 14 Q0 -4 8 14 M0 2 V-6", 5))


@food("lilac", bites=1)
def shrink_seed():
    _seed("lilac", lambda: dot("white", 0, 12, 5))


@food("butter", bites=1)
def glow_seed():
    _seed("butter", lambda: star("white", 0, 10, 11, flat=True))
