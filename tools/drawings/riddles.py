"""What the club's back room hides: a door with a code, a safe, a picture in pieces and a castle."""

from words import *


# --- the door with a code: 2.1 x 3.3 units of opening ---

def closet():
    foot()
    rect("honey", -124, -352, 248, 352, 14)
    rect("#5d4668", -104, -332, 208, 332, 4, flat=True)
    rect("#6d5479", -104, -332, 208, 26, 0, flat=True)
    rect("oak", -104, -170, 208, 14, 2, edge=4)


def closet_door():
    """Hangs by its left side."""
    joint()
    rect("teal", 0, -332, 210, 332, 8)
    rect("teal shade", 24, -306, 162, 120, 10, flat=True)
    rect("teal shade", 24, -166, 162, 140, 10, flat=True)
    star("honey", 105, -246, 40, edge=5)
    heart("pink", 105, -94, 34, edge=5)
    circle("honey", 186, -176, 13, edge=4)
    shine("M14 -250 V-312 H44")


def wheel():
    """Shows one digit, in its middle."""
    circle("iron", 0, 0, 60)
    for turn in range(0, 360, 45):
        with at(0, 0, turn=turn):
            dot("honey", 0, -50, 5)
    circle("cream", 0, 0, 41, edge=4)


def wheel_panel():
    rect("red", 0, 0, 410, 146, 40)
    shine("M20 60 Q22 26 56 20")


def code_sign():
    rect("night", 0, 0, 400, 128, 26)
    for i in range(9):
        for y in (15, 113):
            dot(("butter", "pink", "mint")[i % 3], 40 + 40 * i, y, 7)
    rect("#3e3f6b", 22, 30, 356, 68, 16, flat=True)


# --- the safe ---

def safe():
    """The middle of its opening is 3 units above the floor, that of its keys 1."""
    foot()
    rect("ink", -170, -30, 60, 30, 8, flat=True)
    rect("ink", 110, -30, 60, 30, 8, flat=True)
    rect("blue", -196, -424, 392, 406, 26)
    rect("blue shade", -176, -166, 352, 132, 20, flat=True)
    rect("#4a4a66", -130, -398, 260, 204, 12, edge=5)
    rect("#5b5b7a", -124, -222, 248, 24, 0, flat=True)
    shine("M-180 -330 V-392 Q-178 -406 -160 -408")


def safe_door():
    """Hangs by its left side."""
    joint()
    rect("sky", 0, -102, 262, 204, 12)
    circle("iron", 131, 0, 62, edge=5)
    for turn in (0, 60, 120):
        with at(131, 0, turn=turn):
            bar("honey", "M0 -52 V52", 9)
    circle("honey", 131, 0, 20, edge=4)
    for y in (-66, 66):
        rect("iron", -4, y - 16, 22, 32, 5, edge=4)
    shine("M34 -50 Q36 -76 62 -80")


def _key(color):
    rect("iron", -54, -54, 108, 108, 26)
    rect(color, -41, -44, 82, 80, 20, edge=4)
    shine("M-26 -10 Q-24 -26 -8 -28", 6)


def key_red():
    _key("red")


def key_yellow():
    _key("butter")


def key_blue():
    _key("blue")


def flag():
    """Its stripes tell from the left in which order the keys are pressed."""
    bar("oak", "M8 4 H312", 11)
    for i, color in enumerate(("red", "blue", "red", "butter")):
        x = 26 + 67 * i
        path(color, f"M{x} 12 H{x + 67} V150 Q{x + 50} 176 {x + 33.5} 176 Q{x + 17} 176 {x} 150 Z")
    circle("honey", 6, 4, 13, edge=5)
    circle("honey", 314, 4, 13, edge=5)
    shine("M42 34 V84")


def tiara():
    path("butter", "M4 70 Q8 30 18 20 Q26 40 34 42 Q42 20 60 2 Q78 20 86 42 Q94 40 102 20 Q112 30 116 70 Q60 50 4 70 Z")
    heart("pink", 60, 34, 13, edge=4)
    for x in (22, 98):
        circle("sky", x, 46, 7, edge=3)
    shine("M12 54 Q14 42 18 38", 5)


# --- keys ---

def golden_key():
    bar("butter", "M60 40 H128 M104 40 V62 M126 40 V66", 12)
    circle("butter", 36, 40, 34)
    star("white", 36, 40, 17, edge=4)
    shine("M12 32 Q16 18 28 14", 6)


def _puzzle_key(color, emblem):
    bar(color, "M60 96 V168 M60 136 H84 M60 164 H90", 12)
    circle(color, 60, 54, 52)
    emblem()


def mermaid_key():
    def tail():
        path("mint", "M60 84 C44 64 46 50 54 40 L34 24 C46 16 56 22 60 32 C64 22 74 16 86 24 L66 40 C74 50 76 64 60 84 Z", edge=5)
    _puzzle_key("teal", tail)


def vorrik_key():
    def flame():
        path("butter", "M60 88 C30 84 30 56 44 44 C46 54 50 56 54 54 C50 38 58 24 70 16 C68 34 90 44 88 64 C86 80 74 88 60 88 Z", edge=5)
    _puzzle_key("red", flame)


def quenna_key():
    def crown():
        path("butter", "M30 78 L24 36 L44 54 L60 26 L76 54 L96 36 L90 78 Z", edge=5)
    _puzzle_key("lilac", crown)


def key_stand():
    """A key stands in its slot, 1.75 units above the floor."""
    foot()
    path("stone", "M-52 -18 L-38 -140 H38 L52 -18 Z")
    rect("stone", -70, -22, 140, 24, 8)
    rect("red", -74, -168, 148, 36, 16)
    rect("ink", -22, -164, 44, 14, 7, flat=True)
    heart("pink", 0, -82, 22, edge=5)
    shine("M-56 -150 H-30", 6)


# --- three pictures, each in two pieces of 1.2 x 1.2 units. The board shows them as shadows. ---

SHADOW = "#dfccb4"


class _Ink:
    """Draws a picture in its colours, or all of it as a shadow."""

    def __init__(self, is_shadow):
        self.is_shadow = is_shadow

    def __call__(self, shape, color, *numbers):
        shape(SHADOW if self.is_shadow else color, *numbers, **({"flat": True} if self.is_shadow else {"edge": 5}))

    def detail(self, draw):
        if not self.is_shadow:
            draw()


def _mermaid_head(ink):
    ink(path, "red", "M24 59 C14 -6 22 -48 0 -48 C-22 -48 -14 -6 -24 59 C-44 40 -38 -52 0 -53 C38 -52 44 40 24 59 Z")
    ink(path, "skin", "M-14 58 V18 H14 V58 Z")
    ink(circle, "skin", 0, -8, 27)
    ink(path, "red", "M-27 -10 C-26 -44 26 -44 27 -10 C14 -14 4 -22 0 -30 C-4 -22 -14 -14 -27 -10 Z")
    ink.detail(lambda: (eyes(0, -4, 20, 4), smile(0, 6, 12, 4)))


def _mermaid_tail(ink):
    ink(path, "teal", "M-14 -58 H14 C34 -20 28 6 8 24 L38 50 C20 56 6 50 0 36 C-6 50 -20 56 -38 50 L-8 24 C-28 6 -34 -20 -14 -58 Z")
    ink.detail(lambda: [dot("mint", x, y, 5) for x, y in ((-6, -34), (9, -26), (-10, -12), (4, -4))])


def _dragon_head(ink):
    ink(path, "leaf", "M-20 58 C-22 30 -14 20 -8 12 L-46 10 C-54 -8 -40 -24 -16 -26 L-22 -48 L2 -32 C34 -28 38 20 24 58 Z")
    ink(path, "honey", "M18 -24 L40 -32 L32 -8 L48 -2 L33 14 L46 30 L28 36 Z")
    ink.detail(lambda: (dot("ink", -10, -10, 6), dot("white", -12, -12, 2), dot("ink", -40, -2, 3)))


def _dragon_body(ink):
    ink(path, "honey", "M22 -44 L46 -36 L34 -18 L52 -6 L36 8 Z")
    ink(path, "leaf", "M-20 -58 H24 C44 -30 40 10 30 24 C44 26 50 16 48 2 C62 22 50 50 24 46 H-34 C-44 30 -34 22 -24 20 C-36 0 -34 -34 -20 -58 Z")
    ink.detail(lambda: line("#e6f5c8", "M-16 -40 H2 M-20 -22 H4 M-20 -4 H4", 6))


def _queen_head(ink):
    ink(path, "brown", "M-32 58 V-6 C-32 -40 32 -40 32 -6 V58 Z")
    ink(path, "skin", "M-14 58 V20 H14 V58 Z")
    ink(circle, "skin", 0, 0, 25)
    ink(path, "butter", "M-28 -22 L-32 -54 L-14 -40 L0 -57 L14 -40 L32 -54 L28 -22 Z")
    ink.detail(lambda: (eyes(0, 4, 18, 4), smile(0, 13, 12, 4)))


def _queen_gown(ink):
    ink(path, "pink", "M-14 -58 H14 C18 -20 46 10 54 54 H-54 C-46 10 -18 -20 -14 -58 Z")
    ink.detail(lambda: (line("white", "M-42 40 H42", 6), heart("red", 0, -4, 12, flat=True)))


PICTURES = (("#cdeef2", _mermaid_head, _mermaid_tail), ("#fde0b4", _dragon_head, _dragon_body), ("#e6dcf5", _queen_head, _queen_gown))


def _piece(picture, half):
    rect(PICTURES[picture][0], -60, -60, 120, 120, 6)
    PICTURES[picture][1 + half](_Ink(False))


def mermaid_1():
    _piece(0, 0)


def mermaid_2():
    _piece(0, 1)


def vorrik_1():
    _piece(1, 0)


def vorrik_2():
    _piece(1, 1)


def qenna_1():
    _piece(2, 0)


def qenna_2():
    _piece(2, 1)


def board():
    """The middles of its places are 130 apart from side to side, and 122 from above."""
    rect("oak", -222, -156, 444, 312, 20)
    rect("cream", -200, -134, 400, 268, 8, edge=5)
    for picture in range(3):
        for half in range(2):
            with at(-130 + 130 * picture, -61 + 122 * half):
                rect("#f6e9d3", -60, -60, 120, 120, 6, flat=True)
                PICTURES[picture][1 + half](_Ink(True))
    shine("M-204 -70 V-132 Q-202 -140 -180 -142", 6)


def chest_back():
    """Its open lid. What comes out stands between it and the front."""
    foot()
    rect("oak shade", -112, -130, 224, 130, 8)
    path("oak shade", "M-112 -120 L-126 -214 Q-124 -232 -104 -234 H104 Q124 -232 126 -214 L112 -120 Z")
    path("brown", "M-96 -122 L-108 -206 Q-106 -216 -96 -216 H96 Q106 -216 108 -206 L96 -122 Z", flat=True)


def chest_front():
    foot()
    rect("oak", -116, -138, 232, 138, 12)
    for x in (-84, 58):
        rect("honey", x, -140, 26, 142, 4, edge=4)
    rect("honey", -24, -134, 48, 46, 10, edge=5)
    star("white", 0, -110, 14, edge=4)
    shine("M-102 -84 V-118", 6)


# --- the castle. Its gate is 2.4 x 3 units. ---

GATE = "M-120 2 V-190 Q-118 -300 0 -302 Q118 -300 120 -190 V2 Z"


def castle():
    foot()
    for x, color in ((-186, "red"), (186, "teal"), (0, "honey")):
        top = -640 if x == 0 else -586
        bar("oak", f"M{x} {top + 84} V{top}", 7)
        path(color, f"M{x} {top} L{x + 56} {top + 18} L{x} {top + 38} Z", edge=5)
    path("lilac", "M-90 -420 V-560 H-60 V-530 H-30 V-560 H30 V-530 H60 V-560 H90 V-420 Z")
    path("lilac", "M-160 0 V-450 H-124 V-420 H-88 V-450 H-36 V-420 H36 V-450 H88 V-420 H124 V-450 H160 V0 Z " + GATE)
    for x in (-186, 186):
        rect("pink", x - 46, -440, 92, 440, 6)
        path("red", f"M{x - 62} -436 L{x} -530 L{x + 62} -436 Z")
        rect("night", x - 15, -350, 30, 52, 15, edge=5)
        for dx, y in ((-26, -240), (14, -200), (-20, -120), (18, -70)):
            rect("pink shade", x + dx - 12, y, 26, 14, 4, flat=True)
    rect("night", -17, -510, 34, 56, 17, edge=5)
    heart("red", 0, -362, 24, edge=5)
    shine("M-220 -380 V-420", 6)


def castle_wall():
    """Hangs behind the gate. Grey until the picture is whole."""
    foot()
    rect("#cdeef2", -126, -306, 252, 306, 4, flat=True)
    for i, color in enumerate(("#f9a8a0", "#fcd08a", "#fff0a8", "#b9e3a4", "#a9d6ee", "#cfbdec")):
        r = 118 - 15 * i
        path(color, f"M{-r} -60 C{-r} {-60 - 1.33 * r} {r} {-60 - 1.33 * r} {r} -60 Z", flat=True)
    path("#cdeef2", "M-28 -60 C-28 -98 28 -98 28 -60 Z", flat=True)
    rect("#b9e3a4", -126, -62, 252, 62, 0, flat=True)
    for x, y in ((-100, -270), (-30, -284), (50, -268), (104, -280)):
        star("#ffffff", x, y, 10, flat=True)
    for x in (-92, -46, 46, 92):
        dot("#ffffff", x, -34, 7)


def castle_door():
    """The left wing, by its hinge."""
    joint()
    path("oak", "M0 0 V-190 Q2 -290 118 -300 V0 Z")
    line("oak shade", "M40 -6 V-256 M80 -6 V-284", 5)
    for y in (-190, -60):
        rect("iron", 0, y, 92, 18, 6, edge=4)
    circle("honey", 98, -130, 11, edge=4)


def teleporter():
    """It turns about its middle."""
    joint()
    circle("#fff6c866", 0, 0, 104, flat=True)
    circle("night", 0, 0, 88)
    for turn, color in enumerate(("pink", "honey", "butter", "leaf", "sky", "lilac")):
        with at(0, 0, turn=60 * turn):
            path(color, "M0 0 C10 -44 48 -64 78 -36 C54 -40 34 -20 0 0 Z", flat=True)
            star("white", 18, -62, 8, flat=True)
    circle("white", 0, 0, 16, flat=True)
