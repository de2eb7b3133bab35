"""Hair and beards, around the neck like the head, and white: they get their colour in the game. The front covers the
forehead, but not the brows. Below a hat it lies flat, no higher than -128, and what lies behind the head is hidden."""

from words import *

# Where hair begins above a face, from her left ear to her right one.
_PARTED = "C66 -56 62 -66 60 -78 C40 -80 14 -88 -2 -104 C-16 -88 -40 -78 -60 -76 C-62 -66 -66 -56 -70 -48 Z"
_SIDE = "C66 -56 63 -66 61 -82 C36 -78 -8 -86 -34 -108 C-38 -94 -50 -84 -60 -78 C-62 -66 -66 -56 -70 -48 Z"
_FRINGE = "C66 -56 63 -68 60 -87 C40 -82 -40 -82 -60 -87 C-63 -68 -66 -56 -70 -48 Z"
_HIGH = "C66 -58 64 -76 52 -92 C30 -104 -30 -104 -52 -92 C-64 -76 -66 -58 -70 -48 Z"


def _cap(hairline, top=-138):
    """Close to the head, above the ears."""
    joint()
    path("bare", f"M-70 -48 C-80 -104 -46 {top} 0 {top} C46 {top} 80 -104 70 -48 {hairline}")


def _round(x, y, rx, ry, start, end, count, bulge=0.5):
    """The outline of curls: from one angle to another, 0 is above, and how many. First its beginning, then the rest."""
    def on(angle):
        return x + rx * math.sin(math.radians(angle)), y - ry * math.cos(math.radians(angle))

    step, text = (end - start) / count, ""
    for i in range(count):
        (ax, ay), (bx, by), (mx, my) = on(start + i * step), on(start + (i + 1) * step), on(start + (i + 0.5) * step)
        far = math.dist((mx, my), (x, y))
        out_x, out_y = (bulge * math.dist((ax, ay), (bx, by)) * (m - c) / far for m, c in ((mx, x), (my, y)))
        text += f" C{ax + out_x:.1f} {ay + out_y:.1f} {bx + out_x:.1f} {by + out_y:.1f} {bx:.1f} {by:.1f}"
    first = on(start)
    return f"{first[0]:.1f} {first[1]:.1f}", text


def _curl(x, y, size=8, flip=False):
    with at(x, y, scale=size / 8, flip=flip):
        line("bare shade", "M-8 4 C-10 -8 6 -10 7 0 C7 6 -1 6 -1 1", 4 * 8 / size)


def _curly(x, y, rx, ry, end, count, forehead=-84):
    """Round about the face, which stays free."""
    joint()
    first, text = _round(x, y, rx, ry, -end, end, count)
    low = float(first.split()[1])
    if low > -45:  # over the ears
        down, up = f" C52 {low - 6} 60 {low - 24} 57 {forehead + 8}", f" C-60 {low - 24} -52 {low - 6} {first} Z"
    else:
        down, up = f" L67 -50 C63 -56 61 -66 57 {forehead + 8}", f" C-61 -66 -63 -56 -67 -50 L{first} Z"
    path("bare", f"M{first}{text}{down} C50 {forehead - 10} 34 {forehead - 10} 26 {forehead - 3} C18 {forehead - 14} -2 {forehead - 14} -8 {forehead - 4} "
                 f"C-18 {forehead - 14} -36 {forehead - 12} -40 {forehead} C-48 {forehead - 4} -56 {forehead} -57 {forehead + 8}{up}")


def smooth_shine():
    """On whatever is combed."""
    joint()
    line("#ffffff", "M-52 -100 C-42 -114 -28 -122 -12 -125", 8)


# --- curls, down to the chin ---

def curls():
    _curly(0, -66, 80, 74, 130, 12)
    for x, y, flip in ((-46, -108, False), (-14, -122, False), (22, -120, True), (50, -104, True), (-70, -62, False), (70, -62, True)):
        _curl(x, y, 8, flip)


def curls_safe():
    _curly(0, -66, 82, 58, 130, 12)
    for x, flip in ((-70, False), (70, True)):
        _curl(x, -56, 8, flip)


def curls_shine():
    joint()
    line("#ffffff", "M-62 -92 C-56 -106 -48 -114 -40 -120", 7)


# --- an afro: a cloud ---

def afro():
    _curly(0, -84, 98, 86, 122, 15)
    for x, y, flip in ((-56, -118, False), (-20, -142, False), (24, -140, True), (58, -114, True), (-78, -72, False), (78, -72, True)):
        _curl(x, y, 9, flip)


def afro_safe():
    _curly(0, -70, 96, 54, 124, 13)
    for x, flip in ((-78, False), (78, True)):
        _curl(x, -62, 9, flip)


def afro_shine():
    joint()
    line("#ffffff", "M-80 -112 C-72 -132 -58 -146 -42 -154", 8)


# --- two puffs ---

def _puff(x, y, r):
    first, text = _round(x, y, r, r, 0, 360, 9)
    path("bare", f"M{first}{text} Z")
    _curl(x - 4, y - 2, 9)


def puffs():
    joint()
    for side in (-1, 1):
        _puff(side * 62, -132, 29)
    _cap(_HIGH, -134)
    line("bare shade", "M0 -132 V-104", 4)


def puffs_safe():
    joint()
    for side in (-1, 1):
        _puff(side * 80, -78, 24)
    _cap(_HIGH, -128)


def puffs_ties():
    joint()
    for side in (-1, 1):
        with at(side * 44, -118, turn=side * 42):
            rect("bare", -14, -6, 28, 12, 6, edge=4)


# --- all of it on top, in a scarf ---

def updo():
    joint()
    first, text = _round(0, -144, 50, 38, -125, 125, 9)
    path("bare", f"M{first}{text} Z")
    for x, y, flip in ((-26, -148, False), (0, -162, False), (26, -148, True)):
        _curl(x, y, 8, flip)
    _cap(_HIGH, -130)


def updo_safe():
    _cap(_HIGH, -128)


def updo_ties():
    joint()
    path("bare", "M-67 -76 C-62 -108 -36 -126 0 -126 C36 -126 62 -108 67 -76 C60 -88 54 -94 46 -98 C28 -108 -28 -108 -46 -98 C-54 -94 -60 -88 -67 -76 Z", edge=4)
    _bow(8, -118, 1.1)


# --- pigtails ---

def _tail(side, x, y, turn):
    with at(side * x, y, turn=-side * turn, flip=side > 0):
        path("bare", "M6 -8 C-18 -14 -36 6 -34 34 C-34 50 -30 60 -22 68 C-20 60 -16 56 -12 52 C-4 40 8 20 6 -8 Z")
        line("bare shade", "M-16 10 C-22 22 -23 34 -21 46", 4)


def pigtails():
    joint()
    for side in (-1, 1):
        _tail(side, 72, -70, 14)
    _cap(_PARTED)


def pigtails_safe():
    joint()
    for side in (-1, 1):
        _tail(side, 72, -70, 14)
    _cap(_PARTED, -128)


def pigtails_ties():
    joint()
    for side in (-1, 1):
        circle("bare", side * 72, -72, 10, edge=4)


# --- plaits: two, with a bow each ---

def _plait(points, size=1.0):
    """Down from the first of these points, and open at the last one."""
    x, y = points[-1]
    with at(x, y, scale=size):
        path("bare", "M-8 -4 H8 C14 8 10 20 0 28 C-10 20 -14 8 -8 -4 Z", edge=4 / size)
    for x, y in reversed(points[:-1]):
        with at(x, y, scale=size):
            path("bare", "M-16 -8 C-16 -18 -4 -16 0 -8 C4 -16 16 -18 16 -8 C17 5 8 13 0 17 C-8 13 -17 5 -16 -8 Z", edge=4 / size)


def _plaits(top):
    joint()
    for side in (-1, 1):
        _plait([(side * x, y) for x, y in ((66, -34), (69, -16), (71, 2), (72, 20), (72, 38))])
    _cap(_FRINGE, top)


def plaits():
    _plaits(-138)
    line("bare shade", "M0 -136 V-112", 4)


def plaits_safe():
    _plaits(-128)


def _bow(x, y, size=1.0):
    with at(x, y, scale=size):
        for side in (-1, 1):
            path("bare", f"M0 0 C{side * 6} -14 {side * 20} -14 {side * 20} -2 C{side * 20} 12 {side * 6} 10 0 0 Z", edge=4)
        circle("bare", 0, 0, 5, edge=4)


def plaits_ties():
    joint()
    for side in (-1, 1):
        _bow(side * 72, 34, 0.9)


# --- one thick plait over a shoulder ---

def _braid(top):
    joint()
    _plait([(62, -24), (62, -2), (59, 20), (55, 42), (50, 64)], 1.3)
    path("bare", f"M-70 -48 C-80 -104 -46 {top} 0 {top} C46 {top} 84 -104 78 -46 C76 -32 66 -20 52 -20 C58 -40 62 -66 60 -82 "
                 "C36 -78 -8 -86 -34 -108 C-38 -94 -50 -84 -60 -78 C-62 -66 -66 -56 -70 -48 Z")
    line("bare shade", "M-28 -112 C4 -94 50 -96 66 -50", 4)


def braid():
    _braid(-138)


def braid_safe():
    _braid(-128)


def braid_ties():
    joint()
    with at(51, 58, turn=12):
        rect("bare", -15, -6, 30, 13, 6, edge=4)


# --- a bun on top ---

def bun():
    joint()
    circle("bare", 0, -150, 28)
    line("bare shade", "M-12 -154 C-6 -166 12 -164 12 -150 C10 -142 0 -142 -2 -149", 4)
    _cap(_HIGH, -136)
    line("bare shade", "M-34 -102 C-28 -116 -18 -126 -8 -132 M34 -102 C28 -116 18 -126 8 -132", 4)


def bun_safe():
    _cap(_HIGH, -128)


def bun_ties():
    joint()
    path("bare", "M-24 -132 C-10 -124 10 -124 24 -132 C26 -126 25 -122 22 -120 C10 -114 -10 -114 -22 -120 C-25 -122 -26 -126 -24 -132 Z", edge=4)


# --- a ponytail that swings to one side ---

def ponytail():
    _cap(_SIDE, -138)
    line("bare shade", "M-28 -114 C-6 -98 20 -108 40 -130 M60 -84 C58 -100 54 -112 48 -124", 4)


def ponytail_safe():
    _cap(_SIDE, -128)


def ponytail_back():
    joint()
    path("bare", "M30 -126 C34 -158 74 -172 98 -148 C122 -122 124 -74 110 -26 C106 -34 100 -38 94 -40 C92 -32 88 -26 82 -22 C88 -60 84 -96 62 -112 Z")
    line("bare shade", "M68 -140 C92 -134 102 -104 100 -70", 4)


def ponytail_ties():
    joint()
    with at(50, -132, turn=40):
        rect("bare", -15, -7, 30, 14, 7, edge=4)


# --- a bob with a fringe ---

def _bob(top):
    joint()
    path("bare", f"M-74 -2 C-88 -44 -88 {top} 0 {top} C88 {top} 88 -44 74 -2 C66 6 56 4 50 -4 C58 -30 61 -60 59 -87 C40 -82 -40 -82 -59 -87 "
                 "C-61 -60 -58 -30 -50 -4 C-56 4 -66 6 -74 -2 Z")
    line("bare shade", "M-20 -100 V-92 M4 -102 V-92 M28 -100 V-92", 4)


def bob():
    _bob(-140)


def bob_safe():
    _bob(-129)


# --- long waves ---

_WAVES = ("C78 -28 88 -14 82 4 C94 20 84 36 70 36 C60 36 56 28 58 20 C50 10 52 -2 60 -10 C54 -24 62 -50 60 -80 C36 -78 -8 -86 -34 -108 "
          "C-38 -94 -50 -84 -60 -78 C-62 -50 -54 -24 -60 -10 C-52 -2 -50 10 -58 20 C-56 28 -60 36 -70 36 C-84 36 -94 20 -82 4 C-88 -14 -78 -28 -72 -48 Z")


def waves():
    joint()
    path("bare", f"M-72 -48 C-84 -104 -50 -142 0 -140 C50 -142 84 -104 72 -48 {_WAVES}")
    line("bare shade", "M-28 -112 C0 -94 40 -98 66 -70 M-70 -20 C-64 -8 -74 4 -68 18 M70 -20 C64 -8 74 4 68 18", 4)


def waves_safe():
    joint()
    path("bare", f"M-72 -48 C-80 -104 -46 -128 0 -128 C46 -128 80 -104 72 -48 {_WAVES}")


def waves_back():
    joint()
    path("bare", "M-70 -60 C-90 -20 -96 10 -88 34 C-80 46 -66 46 -58 38 C-48 50 -30 50 -20 40 C-8 50 8 50 20 40 C30 50 48 50 58 38 C66 46 80 46 88 34 "
                 "C96 10 90 -20 70 -60 C40 -110 -40 -110 -70 -60 Z")


# --- a mane that nobody can comb ---

def _tufts(x, y, rx, ry, deep=0.74):
    """The outline of tufts that stand off to all sides."""
    tips = (-104, -76, -48, -20, 10, 40, 68, 98)

    def on(angle, far):
        return f"{x + rx * far * math.sin(math.radians(angle)):.1f} {y - ry * far * math.cos(math.radians(angle)):.1f}"

    text = ""
    for i, tip in enumerate(tips):
        before, after = tip - 14, tip + 14
        lean = 6 if tip > 0 else -6
        text += f" Q{on(before + 2, 0.97)} {on(tip + lean, 1)} Q{on(after - 2, 0.95 if tip < 0 else 0.88)} {on(after, deep)}"
    return text


_SHAGGY = "C60 -50 62 -66 58 -80 C52 -78 46 -82 42 -90 C36 -82 28 -78 18 -80 C12 -82 8 -86 4 -92 C-2 -84 -12 -78 -22 -80 C-28 -82 -32 -86 -34 -92 C-40 -84 -48 -80 -58 -80 C-62 -66 -60 -50"


def wild():
    joint()
    path("bare", f"M-76 -32{_tufts(0, -72, 108, 96)} L76 -32 {_SHAGGY} -76 -32 Z")
    line("bare shade", "M-44 -104 C-52 -114 -56 -124 -56 -130 M-4 -108 C-8 -122 -8 -130 -6 -138 M40 -106 C46 -116 52 -122 58 -126", 4)


def wild_safe():
    joint()
    path("bare", f"M-76 -32{_tufts(0, -62, 104, 66, 0.8)} L76 -32 {_SHAGGY} -76 -32 Z")


# --- short hair ---

_CREW = "C68 -58 66 -70 62 -82 C58 -94 48 -96 40 -96 C20 -102 -20 -102 -40 -96 C-48 -96 -58 -94 -62 -82 C-66 -70 -68 -58 -70 -48 Z"


def crew():
    _cap(_CREW, -133)
    line("bare shade", "M-36 -110 l2 -7 M-18 -114 l1 -7 M0 -115 v-7 M18 -114 l-1 -7 M36 -110 l-2 -7 M-50 -100 l3 -6 M50 -100 l-3 -6", 4)


def crew_safe():
    _cap(_CREW, -127)


_MOP = ("C70 -52 64 -60 60 -74 C56 -70 50 -72 46 -80 C38 -72 26 -72 20 -82 C10 -72 -4 -72 -12 -82 C-20 -72 -34 -72 -40 -82 C-46 -74 -54 -70 -60 -74 "
        "C-64 -60 -70 -52 -76 -46 Z")


def mop():
    """So long that he can hardly see."""
    joint()
    path("bare", f"M-76 -46 C-88 -104 -60 -146 -8 -142 C-6 -150 4 -156 14 -154 C12 -150 12 -146 14 -142 C60 -138 88 -104 76 -46 {_MOP}")
    line("bare shade", "M46 -80 C46 -96 38 -110 26 -118 M20 -82 C22 -96 16 -108 8 -116 M-40 -82 C-42 -98 -34 -110 -22 -118", 4)


def mop_safe():
    joint()
    path("bare", f"M-76 -46 C-86 -104 -50 -128 0 -128 C50 -128 86 -104 76 -46 {_MOP}")


def quiff():
    joint()
    path("bare", "M-70 -48 C-76 -74 -74 -96 -62 -108 C-74 -134 -58 -160 -26 -166 C10 -180 62 -172 80 -146 C88 -132 80 -120 66 -122 "
                 "C74 -104 76 -76 70 -48 C66 -56 66 -70 62 -84 C52 -90 44 -96 40 -104 C14 -92 -26 -92 -50 -96 C-60 -84 -66 -64 -70 -48 Z")
    line("bare shade", "M-42 -98 C-52 -122 -36 -146 -6 -152 M-14 -96 C-22 -116 -6 -136 26 -142 M14 -98 C10 -112 26 -124 52 -128", 4)


def quiff_safe():
    _cap(_HIGH, -128)


def quiff_shine():
    joint()
    line("#ffffff", "M-50 -132 C-42 -150 -26 -160 -6 -163", 7)


_SHAVED = "M-68 -60 C-68 -104 -38 -126 0 -126 C38 -126 68 -104 68 -60 C62 -76 56 -90 44 -98 C20 -106 -20 -106 -44 -98 C-56 -90 -62 -76 -68 -60 Z"


def mohawk():
    joint()
    path("#ffffff55", _SHAVED, flat=True)
    path("bare", "M-20 -98 C-32 -112 -36 -124 -34 -134 L-24 -130 C-34 -144 -36 -154 -32 -164 L-16 -152 C-18 -166 -12 -178 -2 -184 L6 -164 "
                 "C12 -176 20 -180 30 -180 L24 -156 C32 -160 38 -160 44 -158 C36 -140 34 -116 20 -98 C8 -92 -8 -92 -20 -98 Z")


def mohawk_safe():
    joint()
    path("#ffffff55", _SHAVED, flat=True)
    path("bare", "M-18 -98 C-22 -110 -22 -120 -18 -127 H18 C22 -120 22 -110 18 -98 C8 -92 -8 -92 -18 -98 Z")


def wreath():
    """All that he has left."""
    joint()
    for side in (-1, 1):
        with at(flip=side > 0):
            path("bare", "M-62 -42 C-76 -40 -86 -50 -82 -62 C-90 -72 -84 -86 -74 -86 C-72 -96 -62 -98 -58 -92 C-62 -80 -60 -60 -62 -42 Z")


def wreath_shine():
    joint()
    line("#ffffff88", "M-44 -98 C-36 -108 -26 -114 -14 -116", 8)


# --- for small old ladies: a wave that sits ---

def perm():
    _curly(0, -78, 76, 62, 116, 13, -90)
    for x, y, flip in ((-50, -102, False), (-18, -118, False), (18, -118, True), (50, -102, True)):
        _curl(x, y, 7, flip)


def perm_safe():
    _curly(0, -72, 78, 50, 116, 12, -90)


# --- thin plaits with beads ---

def _strands(top):
    joint()
    for side in (-1, 1):
        for x, end in ((84, -8), (72, 6), (60, 16)):
            bar("bare", f"M{side * 44} -112 C{side * (x - 2)} -100 {side * (x + 4)} -40 {side * x} {end}", 11, edge=5)
    _cap("C58 -60 64 -76 52 -92 C30 -104 -30 -104 -52 -92 C-64 -76 -58 -60 -70 -48 Z", top)
    line("bare shade", f"M0 {top + 6} V-102 M-28 {top + 8} C-32 -116 -36 -108 -40 -100 M28 {top + 8} C32 -116 36 -108 40 -100", 4)


def strands():
    _strands(-138)


def strands_safe():
    _strands(-128)


def strands_ties():
    joint()
    for side in (-1, 1):
        for x, y in ((84, -10), (72, 4), (60, 14)):
            circle("bare", side * x, y, 8, edge=4)


# --- all to one side, and short on the other ---

def swoop():
    joint()
    path("bare", "M-68 -54 C-74 -92 -60 -130 -20 -142 C40 -156 92 -118 88 -58 C86 -30 80 -8 64 10 C56 4 52 -8 56 -26 C62 -48 62 -66 58 -78 "
                 "C30 -78 -10 -90 -36 -112 C-44 -100 -54 -88 -60 -80 C-63 -70 -66 -62 -68 -54 Z")
    line("bare shade", "M-30 -118 C6 -92 60 -100 72 -60 C74 -44 72 -30 68 -18", 4)


def swoop_safe():
    joint()
    path("bare", "M-68 -54 C-74 -100 -46 -128 0 -128 C50 -128 90 -104 86 -58 C86 -30 80 -8 64 10 C56 4 52 -8 56 -26 C62 -48 62 -66 58 -78 "
                 "C30 -78 -10 -90 -36 -112 C-44 -100 -54 -88 -60 -80 C-63 -70 -66 -62 -68 -54 Z")


# --- babies ---

# --- instead of ties ---

def flower():
    joint()
    for i in range(5):
        angle = math.radians(72 * i)
        circle("pink", -56 + 11 * math.sin(angle), -94 - 11 * math.cos(angle), 9, edge=4)
    dot("honey", -56, -94, 7)


def clip():
    joint()
    star("butter", -52, -92, 15, edge=4)


def earrings():
    joint()
    for side in (-1, 1):
        line("ink", f"M{side * 68} -38 C{side * 80} -38 {side * 80} -18 {side * 68} -18 C{side * 56} -18 {side * 56} -38 {side * 68} -38", 9)
        line("honey", f"M{side * 68} -38 C{side * 80} -38 {side * 80} -18 {side * 68} -18 C{side * 56} -18 {side * 56} -38 {side * 68} -38", 4)


# --- beards: the mouth stays free ---

def _moustache(wide, high, droop):
    for side in (-1, 1):
        path("bare", f"M0 -37 C{side * 8} -43 {side * 22} {-38 - high} {side * wide} {-28 + droop} C{side * (wide - 10)} {-22 + droop} {side * 14} -25 0 -29 Z", edge=4)


def beard_santa():
    joint()
    path("bare", "M-68 -58 C-76 -40 -84 -20 -74 0 C-80 16 -68 30 -56 32 C-52 48 -34 54 -24 50 C-16 64 16 64 24 50 C34 54 52 48 56 32 C68 30 80 16 74 0 "
                 "C84 -20 76 -40 68 -58 C62 -56 58 -48 56 -40 C50 -32 40 -34 30 -32 C34 -12 18 4 0 4 C-18 4 -34 -12 -30 -32 C-40 -34 -50 -32 -56 -40 C-58 -48 -62 -56 -68 -58 Z")
    line("bare shade", "M-46 0 C-48 12 -42 20 -36 24 M46 0 C48 12 42 20 36 24 M-14 22 C-14 32 -6 38 0 40", 4)
    _moustache(40, 2, 0)


def _beard(low):
    """From ear to ear and around the mouth; "low" is how long it is."""
    path("bare", f"M-66 -56 C-74 -40 -80 -18 -66 2 C-56 {low - 4} -28 {low + 2} 0 {low + 2} C28 {low + 2} 56 {low - 4} 66 2 C80 -18 74 -40 66 -56 "
                 "C60 -54 58 -46 54 -38 C48 -32 40 -34 30 -32 C34 -12 18 4 0 4 C-18 4 -34 -12 -30 -32 C-40 -34 -48 -32 -54 -38 C-58 -46 -60 -54 -66 -56 Z")


def beard():
    joint()
    _beard(24)
    _moustache(32, 2, 0)


def beard_sailor():
    joint()
    path("bare", "M-68 -52 C-76 -36 -82 -16 -70 4 C-58 26 -28 34 0 34 C28 34 58 26 70 4 C82 -16 76 -36 68 -52 C62 -50 60 -42 58 -32 "
                 "C50 -10 24 2 0 2 C-24 2 -50 -10 -58 -32 C-60 -42 -62 -50 -68 -52 Z")
    line("bare shade", "M-30 14 C-28 20 -24 24 -20 26 M0 16 V28 M30 14 C28 20 24 24 20 26", 4)


def moustache():
    """A broad one, that has seen much soup."""
    joint()
    _moustache(46, 4, 10)


def moustache_curled():
    joint()
    for side in (-1, 1):
        line("ink", f"M{side * 4} -31 C{side * 16} -34 {side * 22} -22 {side * 34} -26 C{side * 42} -30 {side * 38} -40 {side * 31} -35", 14)
    for side in (-1, 1):
        line("bare", f"M{side * 4} -31 C{side * 16} -34 {side * 22} -22 {side * 34} -26 C{side * 42} -30 {side * 38} -40 {side * 31} -35", 6)


def goatee():
    joint()
    path("bare", "M-17 -2 C-6 2 6 2 17 -2 C20 8 12 22 0 26 C-12 22 -20 8 -17 -2 Z", edge=4)


# --- more short hair ---

def neat():
    """With a parting that his mother drew."""
    _cap("C66 -56 63 -66 60 -84 C40 -98 0 -92 -30 -112 C-42 -104 -54 -92 -60 -80 C-62 -66 -66 -56 -70 -48 Z", -142)
    line("bare shade", "M-30 -112 C-26 -122 -20 -130 -12 -134 M0 -106 C20 -104 44 -106 56 -94", 4)


def neat_safe():
    _cap("C66 -56 63 -66 60 -84 C40 -98 0 -92 -30 -112 C-42 -104 -54 -92 -60 -80 C-62 -66 -66 -56 -70 -48 Z", -128)


def curly_top():
    _curly(0, -88, 74, 56, 112, 10, -84)
    for x, y, flip in ((-48, -106, False), (-16, -124, False), (20, -122, True), (50, -104, True)):
        _curl(x, y, 8, flip)


def curly_top_safe():
    _curly(0, -76, 74, 50, 104, 10, -84)


def box():
    """High and flat."""
    joint()
    path("bare", "M-70 -50 C-78 -78 -76 -112 -68 -132 C-72 -146 -58 -158 -46 -154 C-38 -164 -20 -164 -12 -157 C-4 -165 14 -165 20 -157 C30 -165 46 -162 50 -153 "
                 "C64 -154 72 -144 68 -132 C76 -112 78 -78 70 -50 C66 -58 64 -74 58 -90 C50 -96 44 -96 40 -96 C20 -100 -20 -100 -40 -96 C-44 -96 -50 -96 -58 -90 "
                 "C-64 -74 -66 -58 -70 -50 Z")
    for x, y, flip in ((-44, -132, False), (-14, -138, False), (16, -138, True), (46, -132, True), (-30, -112, False), (0, -116, True), (30, -112, True)):
        _curl(x, y, 7, flip)


def box_safe():
    _cap("C66 -58 64 -74 58 -92 C30 -100 -30 -100 -58 -92 C-64 -74 -66 -58 -70 -48 Z", -128)


def sprout():
    """A baby's first tail, straight up."""
    joint()
    path("bare", "M-7 -108 C-12 -124 -30 -128 -36 -140 C-24 -144 -14 -140 -8 -134 C-10 -146 -4 -156 4 -160 C10 -152 10 -142 8 -134 "
                 "C16 -142 26 -144 36 -138 C30 -126 12 -124 7 -108 Z")


def sprout_safe():
    joint()
    path("bare", "M-24 -98 C-16 -108 16 -108 24 -98 C10 -92 -10 -92 -24 -98 Z", edge=4)


def sprout_ties():
    joint()
    rect("bare", -13, -116, 26, 12, 6, edge=4)
