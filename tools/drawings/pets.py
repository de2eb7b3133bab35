"""Animals that look to the right. Each part hangs by its joint, which is (0, 0): the neck for a head, the hip for a leg.
All heads have their eyes at the same place, so that eyelids fit."""

from words import *


def _face(eyes_at=(24, -34), apart=30):
    eyes(*eyes_at, apart, 7)


def _eyelid(color):
    joint()
    circle(color, 0, 0, 11, flat=True)
    line("ink", "M-9 1 Q0 9 9 1", 4)


def _leg(color, height, paw="white", width=22):
    joint()
    line("ink", f"M0 4 V{height} M0 {height} H7", width + 12)
    line(color + " shade", f"M0 4 V{height}", width)
    with at(-2, -1):
        line(color, f"M0 4 V{height - 4}", width * 0.7)
    line(paw, f"M0 {height} H7", width)


# --- dog ---

def dog_body():
    joint()
    path("fur", "M-66 -6 C-66 -30 -44 -36 -14 -34 C12 -36 34 -46 56 -40 C72 -34 72 -6 62 14 C52 32 20 30 -8 32 C-46 36 -66 22 -66 -6 Z")
    path("white", "M62 8 C48 28 20 26 -2 27 C14 14 34 10 50 -2 C60 -8 66 -2 62 8 Z", flat=True)
    shine("M-46 -20 Q-36 -26 -22 -26")


def dog_head():
    joint()
    path("fur", "M-28 -30 C-30 -66 0 -80 26 -76 C54 -72 62 -50 62 -34 C80 -32 86 -16 78 -4 C66 10 34 10 12 6 C-12 4 -26 -8 -28 -30 Z")
    path("white", "M34 -26 C50 -38 78 -30 80 -16 C78 -2 54 4 36 2 C24 -2 24 -18 34 -26 Z", flat=True)
    ellipse("ink", 68, -25, 11, 8, flat=True)
    dot("white", 65, -28, 2.5)
    line("ink", "M68 -17 C66 -6 54 -4 46 -9", 4)
    _face()
    path("brown", "M-8 -70 C-26 -76 -44 -52 -40 -22 C-38 -4 -22 -2 -16 -16 C-10 -32 -2 -48 4 -60 Z")
    shine("M16 -66 Q28 -68 36 -62")


def dog_leg():
    _leg("fur", 40)


def dog_tail():
    joint()
    bar("fur", "M0 0 C-16 -8 -28 -24 -26 -44", 15)


def dog_eyelid():
    _eyelid("fur")


# --- cat ---

def cat_body():
    joint()
    path("honey", "M-60 -4 C-60 -28 -34 -34 -8 -32 C18 -32 40 -38 54 -30 C68 -20 64 8 54 18 C40 30 8 26 -12 28 C-44 32 -60 18 -60 -4 Z")
    for x in (-36, -16, 4):
        line("honey shade", f"M{x} -31 q4 14 -2 24", 8)


def cat_head():
    joint()
    path("honey", "M-26 -40 L-30 -82 L0 -68 Q22 -72 42 -66 L70 -80 L68 -38 C72 -12 52 6 24 6 C-6 6 -28 -10 -26 -40 Z")
    path("pink", "M-22 -56 L-23 -70 L-8 -64 Z", flat=True)
    path("pink", "M63 -54 L64 -68 L50 -63 Z", flat=True)
    for x in (8, 22, 36):
        line("honey shade", f"M{x} -68 v14", 7)
    _face()
    path("pink", "M18 -22 H32 L25 -14 Z", edge=3)
    line("ink", "M25 -13 Q24 -6 16 -7 M25 -13 Q26 -6 34 -7", 3.5)
    line("ink", "M2 -16 L-16 -20 M2 -11 L-15 -8 M48 -16 L66 -20 M48 -11 L65 -8", 2.5)


def cat_leg():
    _leg("honey", 38, width=18)


def cat_tail():
    joint()
    bar("honey", "M2 0 C-24 6 -40 -12 -34 -34 C-30 -48 -38 -58 -48 -58", 13)


def cat_eyelid():
    _eyelid("honey")


# --- rabbit ---

def rabbit_body():
    joint()
    path("stone", "M-46 2 C-48 -30 -20 -40 6 -36 C32 -32 46 -16 42 8 C38 28 10 30 -10 30 C-34 30 -46 20 -46 2 Z")
    path("white", "M40 8 C34 26 14 26 0 26 C10 12 24 4 38 -2 Z", flat=True)
    shine("M-28 -18 Q-20 -26 -8 -28")


def rabbit_head():
    """Without eyes and mouth: they change."""
    joint()
    for flip, turn in ((False, -14), (False, 10)):
        with at(8 if turn < 0 else 30, -56, turn=turn):
            path("stone", "M-12 6 C-20 -24 -16 -66 0 -72 C16 -66 20 -24 12 6 Z")
            path("pink", "M-5 2 C-9 -20 -8 -50 0 -56 C8 -50 9 -20 5 2 Z", flat=True)
    path("stone", "M-20 -30 C-20 -58 2 -68 24 -66 C50 -64 62 -46 60 -26 C58 -4 40 6 20 6 C-4 6 -20 -8 -20 -30 Z")
    ellipse("white", 25, -8, 20, 12, flat=True)
    path("pink", "M18 -21 H32 L25 -13 Z", edge=3)


def rabbit_eyes():
    joint()
    frame(-26, -12, 26, 12)
    eyes(0, 0, 30, 7)


def rabbit_eyes_angry():
    joint()
    frame(-26, -12, 26, 12)
    eyes(0, 1, 30, 7)
    path("stone", "M-26 -12 H26 V-8 L6 1 H-6 L-26 -8 Z", flat=True)


def rabbit_eyebrows():
    joint()
    frame(-30, -10, 30, 10)
    line("ink", "M-22 2 Q-15 -5 -8 1 M8 1 Q15 -5 22 2", 4)


def rabbit_eyebrows_angry():
    joint()
    frame(-30, -10, 30, 10)
    line("ink", "M-24 -6 L-6 5 M24 -6 L6 5", 5.5)


def rabbit_mouth():
    joint()
    frame(-14, -4, 14, 14)
    path("white", "M-5 3 H5 V11 Q0 13 -5 11 Z", edge=2.5)
    line("ink", "M0 0 Q-1 5 -9 3 M0 0 Q1 5 9 3", 3.5)


def rabbit_mouth_angry():
    joint()
    frame(-14, -4, 14, 14)
    line("ink", "M-10 9 Q0 -3 10 9", 4.5)


def rabbit_leg():
    _leg("stone", 30, width=20)


def rabbit_tail():
    joint()
    circle("white", -6, -2, 15)


def rabbit_eyelid():
    _eyelid("stone")


# --- budgie ---

def budgie_body():
    joint()
    path("leaf", "M-34 18 C-44 -8 -24 -34 4 -32 C28 -30 36 -8 26 14 C16 34 -24 36 -34 18 Z")
    path("teal", "M-44 16 C-34 -14 -14 -18 2 -10 C2 12 -16 26 -44 16 Z", edge=5)
    line("teal shade", "M-30 14 Q-16 10 -8 0 M-20 18 Q-8 14 -2 4", 4)


def budgie_head():
    joint()
    path("butter", "M-20 -22 C-20 -50 4 -64 26 -62 C50 -60 62 -42 58 -24 C54 0 34 6 16 4 C-4 2 -20 -6 -20 -22 Z")
    _face((22, -34), 26)
    path("orange", "M14 -24 Q24 -30 34 -24 Q34 -10 24 -6 Q14 -10 14 -24 Z", edge=4)
    dot("blue", 2, -14, 4)
    dot("blue", 46, -14, 4)


def budgie_leg():
    joint()
    for color, width in (("ink", 11), ("orange", 5)):
        line(color, "M0 0 V40 M0 40 L-10 46 M0 40 L14 46", width)


def budgie_tail():
    joint()
    path("teal", "M4 -8 L-44 8 Q-54 18 -42 22 L6 10 Z")


def budgie_eyelid():
    _eyelid("butter")


# --- snake ---

def snake_body():
    joint()
    bar("pine", "M-88 32 C-70 8 -56 8 -44 26 C-34 40 -20 40 -8 24 C4 8 18 8 30 24 C40 36 52 20 50 -12", 24)
    for x, y in ((-66, 16), (-30, 32), (8, 15), (42, 22)):
        dot("butter", x, y, 5)


def snake_head():
    joint()
    path("red", "M52 -12 L84 -10 L92 -18 L86 -9 L92 -2 L82 -5 L52 -6 Z", flat=True)
    path("pine", "M-20 -22 C-20 -48 2 -60 24 -58 C52 -56 64 -36 62 -20 C60 0 36 6 16 4 C-6 2 -20 -6 -20 -22 Z")
    _face()
    line("ink", "M14 -10 Q36 2 56 -14", 4)


def snake_eyelid():
    _eyelid("pine")


# --- what they like, and what they leave behind ---

def spot():
    blob("brown", (-16, -4), (-4, -13), (12, -9), (17, 3), (4, 12), (-11, 9), flat=True)


def bone():
    with at(turn=-8):
        for x in (-32, 32):
            circle("cream", x, -9, 12)
            circle("cream", x, 9, 12)
        rect("cream", -34, -9, 68, 18, 6, edge=0)
        line("ink", "M-22 -10 H22 M-22 10 H22", 6)


def carrot():
    for turn in (-30, 0, 30):
        with at(-34, 0, turn=turn - 90):
            path("pine", "M-5 0 C-10 -18 -4 -28 0 -30 C4 -28 10 -18 5 0 Z", edge=4)
    path("orange", "M-36 -14 C-20 -20 30 -10 50 2 C30 14 -20 20 -36 14 C-42 6 -42 -6 -36 -14 Z")
    line("orange shade", "M-18 -14 V-6 M0 12 V5 M14 -8 V-2", 4)


def bow():
    for flip in (False, True):
        with at(flip=flip):
            path("red", "M4 0 C14 -18 34 -20 38 -14 C42 -4 42 6 38 14 C34 20 14 16 4 0 Z", edge=5)
    circle("red", 0, 0, 10, edge=5)


def clown_nose():
    circle("red", 0, 0, 15, edge=5)
    shine("M-6 -4 Q-4 -8 0 -9", 4)


# --- where they live ---

def basket():
    """Behind who sleeps in it."""
    ellipse("oak shade", 0, 0, 118, 34)
    ellipse("pink", 0, 6, 100, 26, edge=4)


def basket_front():
    path("wood", "M-118 -4 C-80 34 80 34 118 -4 C120 26 104 58 88 62 H-88 C-104 58 -120 26 -118 -4 Z")
    for x in range(-84, 85, 28):
        line("wood shade", f"M{x} {28 - abs(x) * 0.1} V54", 5)
    line("wood shade", "M-104 34 Q0 62 104 34", 5)


def cushion():
    path("lilac", "M-92 6 C-100 -20 -70 -22 0 -22 C70 -22 100 -20 92 6 C96 30 60 30 0 30 C-60 30 -96 30 -92 6 Z")
    line("lilac shade", "M-70 10 Q0 22 70 10", 5)
    for x in (-94, 94):
        circle("butter", x, 8, 9, edge=4)


def pond():
    frame(-260, -70, 260, 70)
    ellipse("#c9b79a", 0, 4, 256, 64, flat=True)
    ellipse("blue shade", 0, 0, 240, 54, flat=True)
    ellipse("blue", 0, 4, 236, 48, flat=True)
    for x, y in ((-150, -10), (-40, 16), (70, -14), (150, 14)):
        line("sky", f"M{x} {y} q16 -9 32 0 q16 9 32 0", 5)
    for x, y, r in ((-96, 20, 28), (118, -20, 22)):
        ellipse("leaf", x, y, r, r * 0.45, edge=4)
    heart("pink", -96, 10, 9, edge=3)


def mud():
    blob("#8a6248", (-120, 0), (-60, -26), (10, -20), (84, -28), (124, 2), (70, 26), (0, 22), (-72, 28), flat=True)
    blob("#a17556", (-104, 0), (-52, -18), (10, -13), (76, -20), (106, 2), (64, 18), (0, 14), (-64, 19), flat=True)
    line("#c79f7d", "M-66 -4 q14 -7 28 0 M22 4 q14 -7 28 0", 5)


def tub():
    ellipse("iron", 0, 0, 116, 26)
    ellipse("sky", 0, 4, 100, 18, edge=4)
    for x, y, r in ((-70, -4, 13), (-46, -10, 16), (52, -8, 15), (76, -2, 11)):
        circle("white", x, y, r, edge=3)


def tub_front():
    path("blue", "M-116 0 C-84 28 84 28 116 0 L100 84 Q98 96 84 96 H-84 Q-98 96 -100 84 Z")
    line("blue shade", "M-108 44 Q0 72 108 44", 7)
    for x, y, r in ((-64, 24, 14), (-40, 32, 11), (48, 28, 14)):
        circle("white", x, y, r, edge=3)
    shine("M-94 30 L-88 64")


def fish():
    """Looks out of the pond."""
    joint(0, 10)
    path("orange", "M-12 -30 C-34 -54 -52 -46 -44 -66 C-28 -70 -14 -62 -4 -46 Z", edge=4)
    blob("orange", (-30, 10), (-22, -38), (6, -62), (34, -40), (38, 10), edge=5)
    path("butter", "M-20 4 Q4 -22 30 4 Z", edge=0)
    dot("white", 14, -32, 9)
    dot("ink", 17, -33, 5)
    line("sky", "M-46 10 q16 -9 32 0 q16 9 32 0 q16 -9 32 0", 6)
