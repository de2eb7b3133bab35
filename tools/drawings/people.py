"""Bodies, faces and hair. Each part hangs by its joint, which is (0, 0): the hip for the torso, the shoulder for an arm,
the neck for a head. Right means her right, left on the screen; the left one is the same picture mirrored. "bare" is skin
and hair, which are tinted in the game."""

from words import *


def _limb(strokes, color="bare", width=24):
    """One body for several lines: (path, how much thicker)."""
    for text, more in strokes:
        line("ink", text, width + more + 12)
    for text, more in strokes:
        line(color + " shade", text, width + more)
    with at(-2, -2):
        for text, more in strokes:
            line(color, text, (width + more) * 0.72)


# --- grown-ups and children ---

def torso():
    joint()
    path("bare", "M-13 -122 L-14 -106 C-32 -103 -45 -98 -46 -82 C-45 -62 -34 -48 -34 -32 C-37 -16 -41 -2 -39 12 "
                 "C-20 22 20 22 39 12 C41 -2 37 -16 34 -32 C34 -48 45 -62 46 -82 C45 -98 32 -103 14 -106 L13 -122 Z")


def arm():
    joint()
    _limb([("M0 2 C-3 26 -3 46 0 66", 0), ("M0 74 V80", 8)])


def arm_holding():
    joint()
    _limb([("M0 2 C-2 20 -6 34 -10 42 C-20 46 -32 42 -44 32", 0), ("M-50 27 L-54 24", 8)])


def fingers():
    joint()
    path("bare", "M-15 1 C-16 -5 -8 -7 -5 -3 C-3 -7 4 -7 6 -3 C9 -6 16 -5 15 2 C14 12 7 16 0 16 C-7 16 -14 12 -15 1 Z", edge=4)
    line("#5b3a2e88", "M-5 0 V6 M5 0 V6", 3)


def leg():
    joint()
    _limb([("M0 4 C1 40 -1 70 -1 94", 4), ("M2 104 H-12", 2)])


def leg_sitting():
    joint()
    _limb([("M0 6 C-5 14 -9 20 -10 27", 16), ("M-9 36 C-7 50 -8 62 -8 76", 2), ("M-5 86 H-19", 2)])
    line("bare shade", "M-21 40 Q-10 49 2 40", 5)


def _undershirt(color):
    joint()
    path(color, "M-26 -104 L-17 -103 C-14 -84 14 -84 17 -103 L26 -104 C28 -90 33 -80 40 -74 C37 -60 34 -48 34 -32 C36 -20 39 -10 40 0 "
                "C20 8 -20 8 -40 0 C-39 -10 -36 -20 -34 -32 C-34 -48 -37 -60 -40 -74 C-33 -80 -28 -90 -26 -104 Z", edge=5)


def undershirt():
    _undershirt("white")
    heart("pink", 0, -52, 11, flat=True)


def undershirt_star():
    _undershirt("sky")
    star("honey", 0, -52, 15, flat=True)


def _pants(color):
    joint()
    path(color, "M-39 -8 C-20 -2 20 -2 39 -8 C42 2 43 10 42 18 C20 27 -20 27 -42 18 C-43 10 -42 2 -39 -8 Z", edge=5)


def _pants_leg(color):
    joint()
    path(color, "M-19 0 C-8 -4 8 -4 17 0 C18 10 18 18 17 26 C6 31 -8 31 -18 26 C-20 18 -20 10 -19 0 Z", edge=5)


def _pants_leg_sitting(color):
    joint()
    path(color, "M-21 0 C-8 -5 9 -5 20 2 C20 12 18 19 15 26 C2 32 -20 32 -33 25 C-32 15 -28 7 -21 0 Z", edge=5)


def pants_pink():
    _pants("pink")


def pants_pink_leg():
    _pants_leg("pink")


def pants_pink_leg_sitting():
    _pants_leg_sitting("pink")


def pants_blue():
    _pants("blue")


def pants_blue_leg():
    _pants_leg("blue")


def pants_blue_leg_sitting():
    _pants_leg_sitting("blue")


def _head(chin):
    joint()
    for side in (-1, 1):
        circle("bare", side * 66, -50, 13)
    path("bare", f"M-66 -62 C-66 -104 -38 -124 0 -124 C38 -124 66 -104 66 -62 {chin} Z")


def head():
    _head("C66 -22 36 6 0 6 C-36 6 -66 -22 -66 -62")


def head_slim():
    _head("C66 -30 34 10 0 10 C-34 10 -66 -30 -66 -62")


def head_broad():
    _head("C68 -24 60 8 26 10 C10 12 -10 12 -26 10 C-60 8 -68 -24 -66 -62")


def head_plump():
    _head("C74 -30 54 8 0 8 C-54 8 -74 -30 -66 -62")


# --- babies ---

def baby_torso():
    joint()
    path("bare", "M-12 -66 C-26 -64 -32 -58 -33 -46 C-38 -24 -40 -8 -36 8 C-18 18 18 18 36 8 C40 -8 38 -24 33 -46 C32 -58 26 -64 12 -66 Z")
    line("bare shade", "M0 -14 v3", 5)


def baby_arm():
    joint()
    _limb([("M0 2 C-4 12 -6 20 -6 26", 0), ("M-6 33 V35", 4)], width=20)


def baby_leg():
    joint()
    _limb([("M0 4 C-2 12 -3 18 -3 24", 4), ("M-3 33 H-10", 2)], width=22)


def baby_leg_sitting():
    joint()
    _limb([("M0 4 C-6 8 -12 12 -16 14", 4), ("M-24 18 L-26 12", 4)], width=22)


def diaper():
    joint()
    path("white", "M-40 -14 C-20 -8 20 -8 40 -14 C43 -4 43 4 38 12 C28 16 20 20 14 24 H-14 C-20 20 -28 16 -38 12 C-43 4 -43 -4 -40 -14 Z", edge=5)
    for side in (-1, 1):
        rect("butter", side * 28 - 6, -9, 12, 10, 3, edge=3)


def baby_head():
    joint()
    for side in (-1, 1):
        circle("bare", side * 60, -42, 11)
    path("bare", "M-60 -50 C-60 -90 -34 -106 0 -106 C34 -106 60 -90 60 -50 C62 -16 34 4 0 4 C-34 4 -62 -16 -60 -50 Z")


# --- faces: around (0, 0), so that all fit in the same place ---

_EYE = "#3a241e"  # can be seen in a dark face, too


def _eyes(iris=None, wide=9, high=11.5, lashes=False):
    joint()
    for side in (-1, 1):
        x = side * 25
        ellipse(_EYE, x, 0, wide, high, flat=True)
        if iris:
            ellipse(iris, x, 1.5, wide - 2.5, high - 3.5, flat=True)
            ellipse(_EYE, x, 0.5, wide - 5, high - 6, flat=True)
        dot("white", x - 3, -high * 0.35, wide * 0.4)
        dot("#fffdf8aa", x + 3, high * 0.35, wide * 0.2)
        if lashes:
            line(_EYE, f"M{x - side * 6} {-high + 1} Q{x + side * 3} {-high - 3} {x + side * 9} {-high * 0.5} L{x + side * 16} {-high * 0.9} "
                       f"M{x + side * 9} {-high * 0.3} L{x + side * 17} {-high * 0.25}", 3.5)


def eyes_open():
    _eyes()


def eyes_blue():
    _eyes("#5f9fd0", 10, 12.5)


def eyes_green():
    _eyes("#6fa866", 10, 12.5)


def eyes_lashes():
    _eyes(lashes=True)


def eyes_lashes_green():
    _eyes("#6fa866", 10, 12, lashes=True)


def eyes_small():
    """Of old people, and behind glasses."""
    _eyes(wide=6.5, high=7.5)


def eyes_narrow():
    joint()
    for side in (-1, 1):
        x = side * 25
        ellipse(_EYE, x, 0.5, 9, 9.5, flat=True)
        dot("white", x - 3, -2.5, 3.4)
        dot("#fffdf8aa", x + 3, 4, 1.6)
        line(_EYE, f"M{x - side * 11} -3 C{x - side * 6} -11 {x + side * 6} -12 {x + side * 15} -5", 3.5)


def eyes_closed():
    joint()
    line(_EYE, "M-35 0 Q-25 9 -15 0 M15 0 Q25 9 35 0", 5)


def eyes_laughing():
    joint()
    line(_EYE, "M-36 4 Q-25 -12 -14 4 M14 4 Q25 -12 36 4", 6)


def eyes_lashes_closed():
    joint()
    line(_EYE, "M-35 0 Q-25 9 -15 0 M15 0 Q25 9 35 0", 5)
    line(_EYE, "M-33 3 L-40 8 M-27 6 L-30 12 M33 3 L40 8 M27 6 L30 12", 3.5)


def eyes_lashes_laughing():
    joint()
    line(_EYE, "M-36 4 Q-25 -12 -14 4 M14 4 Q25 -12 36 4", 6)
    line(_EYE, "M-35 0 L-43 -3 M-32 -5 L-38 -11 M35 0 L43 -3 M32 -5 L38 -11", 3.5)


_FOLD = "#7d3f2a77"  # lines of a face, darker than any skin


def _blush(strength="38", wide=12):
    for x in (-40, 40):
        ellipse("#f07060" + strength, x, 8, wide, wide * 0.66, flat=True)


def nose():
    joint()
    line(_FOLD, "M-4 0 Q0 5 5 0", 5)
    _blush()


def nose_snub():
    joint()
    _blush("50", 13)
    ellipse("#e0705a55", 0, 0, 8, 6, flat=True)
    dot("#fffdf899", -2, -2.5, 2)


def nose_round():
    """Large, and red in the cold."""
    joint()
    _blush("60", 14)
    ellipse("#d9604c66", 0, 0, 13, 10.5, flat=True)
    line(_FOLD, "M-12 1 C-11 13 11 13 12 1", 4)
    dot("#fffdf899", -4, -4, 3)


def nose_long():
    joint()
    line(_FOLD, "M3 -17 C5 -8 11 -3 7 2 C4 5 0 4 -3 3", 5)
    _blush()


def nose_wide():
    joint()
    line(_FOLD, "M-12 -1 C-13 5 -5 6 0 4 C5 6 13 5 12 -1", 5)
    _blush()


# --- what else there is in a face: around its nose ---

def freckles():
    joint()
    for x, y in ((-46, 2), (-36, -1), (-41, 9), (-31, 8), (-50, 11), (-12, -4), (12, -4), (46, 2), (36, -1), (41, 9), (31, 8), (50, 11)):
        dot("#b0603899", x, y, 2.6)


def wrinkles():
    joint()
    line(_FOLD, "M-46 -15 L-53 -19 M-47 -10 L-55 -10 M46 -15 L53 -19 M47 -10 L55 -10", 3.5)
    line(_FOLD, "M-24 6 C-30 12 -32 18 -30 25 M24 6 C30 12 32 18 30 25", 3.5)
    line(_FOLD, "M-33 -2 Q-25 2 -17 -2 M17 -2 Q25 2 33 -2", 3)


def stubble():
    joint()
    path("#5b3a2e2e", "M-62 -2 C-60 22 -30 39 0 39 C30 39 60 22 62 -2 C52 10 40 8 26 6 C16 4 -16 4 -26 6 C-40 8 -52 10 -62 -2 Z", flat=True)


def beauty_spot():
    joint()
    dot("#5b3a2ecc", 26, 10, 3)


def plaster():
    """He was quicker than the tree."""
    joint()
    with at(36, 6, turn=-24):
        rect("#f5cfa0", -14, -6, 28, 12, 5, edge=3)
        rect("#fff2d9", -5, -4, 10, 8, 1, flat=True)


def cheeks():
    joint()
    for x in (-40, 40):
        ellipse("#ffffff", x, 0, 13, 9, flat=True)


def lids():
    joint()
    for x in (-25, 25):
        path("#ffffff", f"M{x - 13} 0 C{x - 10} -16 {x + 10} -16 {x + 13} 0 C{x + 7} -6 {x - 7} -6 {x - 13} 0 Z", flat=True)


def _brows(text):
    joint()
    line("#ffffff", text, 6)


def brows_calm():
    _brows("M-35 2 Q-26 -5 -15 0 M15 0 Q26 -5 35 2")


def brows_high():
    _brows("M-35 -2 Q-26 -11 -15 -6 M15 -6 Q26 -11 35 -2")


def brows_angry():
    _brows("M-36 -5 L-15 5 M36 -5 L15 5")


def brows_sad():
    _brows("M-36 4 L-16 -6 M36 4 L16 -6")


def _lips(text):
    joint()
    line("#ffffff", text, 5)


def lips_laugh():
    _lips("M-22 -8 C-8 -4 8 -4 22 -8 C20 12 10 18 0 18 C-10 18 -20 12 -22 -8 Z")


def mouth_laugh():
    joint()
    path("#8c3340", "M-22 -8 C-8 -4 8 -4 22 -8 C20 12 10 18 0 18 C-10 18 -20 12 -22 -8 Z", flat=True)
    path("#f08a86", "M-13 13 C-8 5 8 5 13 13 C8 17 4 18 0 18 C-4 18 -8 17 -13 13 Z", flat=True)
    path("white", "M-19 -7 C-8 -4 8 -4 19 -7 C18 -2 17 -1 15 0 C6 2 -6 2 -15 0 C-17 -1 -18 -2 -19 -7 Z", flat=True)


def lips_smile():
    _lips("M-18 -3 Q0 13 18 -3")


def lips_normal():
    _lips("M-11 0 Q0 7 11 0")


def lips_wonder():
    _lips("M0 -9 C8 -9 9 -4 9 1 C9 8 5 11 0 11 C-5 11 -9 8 -9 1 C-9 -4 -8 -9 0 -9 Z")


def mouth_wonder():
    joint()
    ellipse("#8c3340", 0, 1, 9, 10, flat=True)


def lips_angry():
    _lips("M-13 6 Q0 -7 13 6")


def lips_cry():
    _lips("M-17 10 C-14 -8 14 -8 17 10 C8 5 -8 5 -17 10 Z")


def mouth_cry():
    joint()
    path("#8c3340", "M-17 10 C-14 -8 14 -8 17 10 C8 5 -8 5 -17 10 Z", flat=True)


def tears():
    joint()
    for x in (-30, 30):
        for y, size in ((0, 1), (26, 0.75)):
            with at(x + (x > 0) * 4 - (x < 0) * 4, y, scale=size):
                path("#a9dcf5", "M0 -12 C6 -2 9 2 9 7 C9 13 4 16 0 16 C-4 16 -9 13 -9 7 C-9 2 -6 -2 0 -12 Z", flat=True)
                line("#5aa6cf", "M0 -12 C6 -2 9 2 9 7 C9 13 4 16 0 16 C-4 16 -9 13 -9 7 C-9 2 -6 -2 0 -12", 3)
                dot("white", -3, 5, 2.5)


# --- hair, around the neck like the head; the front one covers the forehead ---

_LONG = "M-70 -48 C-80 -104 -46 -140 2 -138 C48 -138 80 -104 70 -48"


def hair_long():
    joint()
    path("bare", _LONG + " C66 -56 62 -66 60 -78 C40 -80 14 -88 -2 -104 C-16 -88 -40 -78 -60 -76 C-62 -66 -66 -56 -70 -48 Z")


def hair_long_safe():
    joint()
    path("bare", "M-70 -40 C-76 -100 -46 -128 0 -128 C46 -128 76 -100 70 -40 C78 -10 76 14 68 30 C58 32 52 26 54 14 C60 -14 62 -44 58 -78 "
                 "C40 -80 14 -88 -2 -100 C-16 -88 -40 -78 -58 -76 C-62 -44 -60 -14 -54 14 C-52 26 -58 32 -68 30 C-76 14 -78 -10 -70 -40 Z")


def hair_long_back():
    joint()
    path("bare", "M-70 -60 C-80 -20 -92 6 -84 34 C-76 50 -56 46 -46 38 C-20 50 20 50 46 38 C56 46 76 50 84 34 C92 6 80 -20 70 -60 C40 -110 -40 -110 -70 -60 Z")


def hair_long_shine():
    joint()
    line("#ffffff", "M-50 -96 C-40 -114 -26 -122 -10 -125 M-54 -84 L-55 -80", 8)


def hair_short():
    joint()
    path("bare", "M-68 -56 C-76 -100 -58 -128 -30 -136 C-26 -146 -8 -154 12 -148 C8 -144 8 -142 10 -139 C20 -144 34 -144 44 -136 C40 -134 39 -132 40 -129 "
                 "C66 -118 76 -92 68 -56 C63 -60 60 -68 58 -78 C48 -86 38 -94 30 -102 C14 -90 -22 -86 -44 -92 C-54 -84 -60 -70 -68 -56 Z")


def hair_short_safe():
    joint()
    path("bare", "M-68 -54 C-76 -104 -44 -128 0 -128 C44 -128 76 -104 68 -54 C63 -60 60 -68 58 -78 C48 -86 38 -94 30 -102 C14 -90 -22 -86 -44 -92 "
                 "C-54 -84 -60 -70 -68 -54 Z")


def hair_short_shine():
    joint()
    line("#ffffff", "M-48 -106 C-40 -118 -28 -126 -14 -129 M-56 -92 L-57 -88", 8)


def hair_curl():
    joint()
    path("bare", "M-34 -98 C-30 -112 -16 -116 -4 -114 C-12 -128 0 -142 14 -136 C24 -130 18 -118 10 -122 C14 -112 26 -110 34 -98 C18 -94 10 -92 2 -88 "
                 "C-4 -94 -20 -96 -34 -98 Z", edge=5)


def hair_curl_safe():
    joint()
    path("bare", "M-34 -98 C-26 -106 26 -106 34 -98 C18 -94 10 -92 2 -88 C-4 -94 -20 -96 -34 -98 Z", edge=5)


def hair_curl_shine():
    joint()
    line("#ffffff", "M-16 -106 Q-8 -109 0 -108", 5)


# --- the buttons around somebody ---

def _button(color, brows, eyes, mouth, lips):
    frame(-52, -52, 52, 52)
    circle(color, 0, 0, 47)
    with at(0, -2, scale=0.95):
        with at(0, -22):
            line("ink", brows, 5)
        with at(0, -5):
            eyes()
        with at(0, 17):
            if mouth:
                mouth()
            line("ink", lips, 5)
    joint(0, 0)


def button_laugh():
    _button("butter", "M-33 0 Q-25 -8 -16 -3 M16 -3 Q25 -8 33 0", eyes_laughing, mouth_laugh, "M-22 -8 C-8 -4 8 -4 22 -8 C20 12 10 18 0 18 C-10 18 -20 12 -22 -8 Z")


def button_smile():
    _button("leaf", "M-33 2 Q-25 -5 -16 0 M16 0 Q25 -5 33 2", eyes_open, None, "M-18 -3 Q0 13 18 -3")


def button_normal():
    _button("mint", "M-33 2 Q-25 -5 -16 0 M16 0 Q25 -5 33 2", eyes_open, None, "M-11 2 H11")


def button_wonder():
    _button("lilac", "M-33 -3 Q-25 -11 -16 -6 M16 -6 Q25 -11 33 -3", eyes_open, mouth_wonder, "M0 -9 C8 -9 9 -4 9 1 C9 8 5 11 0 11 C-5 11 -9 8 -9 1 C-9 -4 -8 -9 0 -9 Z")


def button_angry():
    _button("red", "M-34 -6 L-14 4 M34 -6 L14 4", eyes_open, None, "M-13 8 Q0 -5 13 8")


def button_cry():
    _button("blue", "M-34 3 L-15 -6 M34 3 L15 -6", eyes_open, mouth_cry, "M-17 10 C-14 -8 14 -8 17 10 C8 5 -8 5 -17 10 Z")
    with at(0, 10, scale=0.8):
        tears()
    joint(0, 0)


def bubble():
    circle("#ffffffdd", 16, 16, 15, edge=0, flat=True)
    circle("#d6ecf7aa", 18, 18, 11, edge=0, flat=True)
    dot("white", 11, 11, 4)
