"""Clothes, drawn on top of the bodies in people.py and around the same joints, so that one size fits all. Each has a
torso, an arm that hangs and one that holds something, a leg that stands and one that sits; left ones are mirrored. What
lies about is put together from the same parts."""

from people import _limb
from words import *


# --- cuts ---

def _sleeve(color, wide=7, cuff=None):
    joint()
    _limb([("M0 1 C-3 25 -3 42 -1 56", wide)], color)
    if cuff:
        line(cuff, f"M{-13 - wide / 2} 60 H{11 + wide / 2}", 6)


def _sleeve_holding(color, wide=7, cuff=None):
    joint()
    _limb([("M0 1 C-2 20 -6 34 -10 42 C-18 46 -26 43 -34 38", wide)], color)
    if cuff:
        line(cuff, f"M-42 {45 + wide / 2} L-31 {24 - wide / 2}", 6)


def _short_sleeve(color):
    joint()
    _limb([("M0 1 C-1 8 -2 14 -2 20", 8)], color)


def _body(color, hem=20, wide=46, neck=-100):
    """From the shoulders to the hips."""
    path(color, f"M-20 -110 C-36 -107 -50 -101 -51 -82 C-50 -62 -41 -50 -40 -34 C-42 -18 {-wide} {hem - 20} {-wide} {hem} "
                f"C-20 {hem + 11} 20 {hem + 11} {wide} {hem} C{wide} {hem - 20} 42 -18 40 -34 C41 -50 50 -62 51 -82 "
                f"C50 -101 36 -107 20 -110 C12 {neck} -12 {neck} -20 -110 Z", edge=5)


def _spread(torso, arm=None, leg=None, size=0.62):
    """How it lies about."""
    with at(scale=size):
        for side in (-1, 1):
            if leg:
                with at(side * 21, -2, turn=-side * 5, flip=side > 0):
                    leg()
        torso()
        for side in (-1, 1):
            if arm:
                with at(side * 41, -86, turn=-side * 32, flip=side > 0):
                    arm()
    joint(0, -35 if arm or not leg else 25)


def _garment(torso, **parts):
    """All pictures of a garment, from its parts on the body: as it is worn, and as it lies about."""
    def folded():
        _spread(torso, parts.get("arm"), parts.get("leg"))
        picture.joint = None  # its middle
    folded.stages = {"": torso, **{"_" + name: part for name, part in parts.items()}, "_folded": folded}
    return folded


def _top(color, details, sleeves=None, cuff=None, short=False, hem=20):
    """From the shoulders to the hips, with details on it."""
    def torso():
        joint()
        _body(color, hem, 46 + (hem - 20) * 0.35)
        details()

    sleeves = sleeves or color
    if short:
        return _garment(torso, arm=lambda: _short_sleeve(sleeves))
    return _garment(torso, arm=lambda: _sleeve(sleeves, cuff=cuff), arm_holding=lambda: _sleeve_holding(sleeves, cuff=cuff))


def _across(color, y, width=8):
    """A stripe around the body."""
    half = next(half for bottom, half in ((-80, 46), (-60, 44), (-40, 38), (-15, 36), (5, 39), (99, 42)) if y <= bottom)
    line(color, f"M{-half} {y} C-20 {y + 8} 20 {y + 8} {half} {y}", width)


def _buttons(color, *heights, x=0):
    for y in heights:
        dot(color, x, y, 4)


def _collar(color):
    for side in (-1, 1):
        path(color, f"M0 -90 C{side * 6} -96 {side * 14} -104 {side * 18} -113 C{side * 30} -108 {side * 31} -96 {side * 24} -84 "
                    f"C{side * 16} -82 {side * 6} -84 0 -90 Z", edge=4)


def _coat(color, cuff, details, hem=44):
    """Over other clothes. It is shorter when she sits; details(hem) is what it has in front."""
    def torso(hem):
        joint()
        _body(color, hem, 46 + (hem - 20) * 0.38)
        details(hem)
    return _garment(lambda: torso(hem), sitting=lambda: torso(24),
                    arm=lambda: _sleeve(color, 11, cuff), arm_holding=lambda: _sleeve_holding(color, 11, cuff))


# --- a pullover with a star: white, as it can be dyed ---

def pullover():
    joint()
    _body("bare", 21)
    line("bare shade", "M-42 14 C-20 23 20 23 42 14", 5)


def pullover_trim():
    joint()
    line("#fff2d9", "M-46 -64 C-20 -56 20 -56 46 -64", 7)
    star("butter", 0, -26, 17, edge=4)
    line("#fff2d9", "M-18 -107 C-10 -97 10 -97 18 -107", 5)


def pullover_arm():
    _sleeve("bare", cuff="#dcc9bd")


def pullover_arm_holding():
    _sleeve_holding("bare", cuff="#dcc9bd")


def pullover_folded():
    _spread(pullover, pullover_arm)


def pullover_folded_trim():
    _spread(pullover_trim)


# --- T-shirts ---

def _tee(color, trim, draw):
    def details():
        line(trim, "M-18 -107 C-10 -97 10 -97 18 -107", 6)
        with at(0, -44):
            draw()
    return _top(color, details, trim, short=True)


def _rocket():
    for side in (-1, 1):
        path("red", f"M{side * 7} 2 L{side * 19} 20 L{side * 6} 15 Z", edge=4)
    path("white", "M0 -28 C14 -14 14 4 8 18 H-8 C-14 4 -14 -14 0 -28 Z", edge=4)
    circle("blue", 0, -6, 5, edge=3)
    path("honey", "M-6 20 H6 L0 33 Z", edge=3)


def _cat():
    path("white", "M-20 -20 L-8 -13 H8 L20 -20 C26 -2 20 17 0 17 C-20 17 -26 -2 -20 -20 Z", edge=4)
    eyes(0, -1, apart=18, r=3.4)
    path("red", "M-4 4 H4 L0 9 Z", edge=0, flat=True)
    line("ink", "M-28 2 H-20 M28 2 H20 M-27 10 L-19 7 M27 10 L19 7", 2.5)


def _sun():
    star("honey", 0, 0, 27, edge=4, points=10, inner=0.7)
    circle("butter", 0, 0, 15, edge=4)
    eyes(0, -2, apart=11, r=2.5)
    smile(0, 4, width=8, thick=2.5)


def _bolt():
    path("butter", "M6 -28 L-17 4 H-3 L-7 28 L17 -6 H3 Z", edge=4)


def _melon():
    path("pine", "M-28 -12 H28 C26 24 -26 24 -28 -12 Z", edge=4)
    path("red", "M-21 -12 H21 C19 13 -19 13 -21 -12 Z", edge=0, flat=True)
    for x, y in ((-9, -5), (0, 1), (9, -5)):
        dot("ink", x, y, 2.4)


def _rainbow():
    for color, r in (("red", 27), ("honey", 19), ("blue", 11)):
        line(color, f"M{-r} 12 C{-r} {-r * 1.3 + 12} {r} {-r * 1.3 + 12} {r} 12", 8)


def _dinosaur():
    path("pine", "M-30 16 C-20 10 -18 -2 -6 -6 C4 -9 2 -26 14 -27 C27 -28 29 -14 19 -11 C14 -9 17 2 14 10 V20 H6 V12 H-4 V20 H-12 V12 "
                 "C-18 16 -24 18 -30 16 Z", edge=4)
    dot("white", 16, -20, 3)


tee_rocket = _tee("blue", "night", _rocket)
tee_cat = _tee("pink", "red", _cat)
tee_sun = _tee("teal", "white", _sun)
tee_bolt = _tee("night", "red", _bolt)
tee_melon = _tee("mint", "pine", _melon)
tee_rainbow = _tee("white", "lilac", _rainbow)
tee_dinosaur = _tee("honey", "leaf", _dinosaur)


def _daisies():
    for x, y in ((-24, -62), (20, -44), (-16, -18), (26, -82), (4, -78), (20, -6)):
        dot("white", x, y, 7)
        dot("honey", x, y, 3)


def _stripes(color, *heights):
    for y in heights:
        _across(color, y)


shirt_daisy = _top("leaf", _daisies, short=True)
shirt_stripes = _top("white", lambda: _stripes("teal", -72, -50, -28, -6), "teal", short=True)


# --- with long sleeves ---

def _sailor(color):
    def details():
        _stripes(color, -78, -58, -38, -18, 2)
        line(color, "M-18 -107 C-10 -97 10 -97 18 -107", 6)
    return _top("white", details, cuff=color)


sailor_red = _sailor("red")
sailor_blue = _sailor("blue")


def _hoodie(color):
    def details():
        path(color, "M-30 -112 C-40 -84 -16 -74 0 -74 C16 -74 40 -84 30 -112 C18 -92 -18 -92 -30 -112 Z", edge=4)
        path(color, "M-20 -24 H20 L31 6 H-31 Z", edge=4)
        line("white", "M-10 -76 V-54 M10 -76 V-58", 5)
        _across(color + " shade", 16, 5)
    return _top(color, details, cuff=color + " shade")


hoodie_pine = _hoodie("pine")
hoodie_orange = _hoodie("orange")
hoodie_pink = _hoodie("pink")


def _checked(color):
    def details():
        for x in (-27, 27):
            line(color + " shade", f"M{x} -98 V16", 7)
        for y in (-70, -42, -14, 12):
            _across(color + " shade", y, 7)
            _across("#fffdf866", y - 8, 3)
        line("white", "M0 -88 V22", 9)
        _buttons(color + " shade", -66, -38, -10)
        _collar(color)
    return _top(color, details, cuff=color + " shade")


checked_red = _checked("red")
checked_blue = _checked("blue")


def _blouse(color, bow):
    def details():
        line(color + " shade", "M-17 -80 V12 M17 -80 V12", 4)
        _buttons(bow, -54, -32, -10)
        _collar("white")
        for side in (-1, 1):
            path(bow, f"M0 -82 L{side * 18} -94 V-70 Z", edge=4)
        circle(bow, 0, -82, 5, edge=4)
    return _top(color, details, short=True)


blouse_butter = _blouse("butter", "red")
blouse_sky = _blouse("sky", "night")


def _cardigan(color, blouse):
    """Open above, over something lighter."""
    def details():
        path(blouse, "M-20 -109 C-17 -84 -8 -60 0 -48 C8 -60 17 -84 20 -109 C10 -99 -10 -99 -20 -109 Z", edge=4)
        line(color + " shade", "M0 -46 V22", 5)
        _buttons("butter", -34, -14, 6, x=9)
        for side in (-1, 1):
            line(color + " shade", f"M{side * 16} -4 H{side * 32}", 5)
    return _top(color, details, cuff=color + " shade", hem=26)


cardigan_lilac = _cardigan("lilac", "white")
cardigan_teal = _cardigan("teal", "butter")
cardigan_oak = _cardigan("oak", "sky")


def _diamonds():
    path("white", "M-17 -108 L0 -72 L17 -108 C10 -98 -10 -98 -17 -108 Z", edge=4)
    for x in (-24, 0, 24):
        path("butter", f"M{x} -52 L{x + 11} -34 L{x} -16 L{x - 11} -34 Z", edge=0, flat=True)
    _across("red shade", 14, 6)


vest = _top("red", _diamonds, "white", cuff="#dcc9bd")


def _zip():
    line("white", "M0 -92 V22", 5)
    for side in (-1, 1):
        line("white", f"M{side * 24} -106 C{side * 34} -96 {side * 42} -86 {side * 44} -74", 6)
        line("leaf shade", f"M{side * 18} -8 L{side * 30} -18", 5)
    path("leaf", "M-20 -112 C-16 -92 16 -92 20 -112 L23 -98 C12 -84 -12 -84 -23 -98 Z", edge=4)


track_jacket = _top("leaf", _zip, cuff="#fffdf8")


# --- trousers ---

def _legs(color, standing, sitting, wide=9):
    """standing and sitting draw what a leg has on it."""
    def leg():
        joint()
        _limb([("M0 6 C1 40 0 66 0 82", wide)], color)
        standing()

    def leg_sitting():
        joint()
        _limb([("M0 6 C-5 14 -9 20 -10 27", 12 + wide), ("M-9 36 C-7 48 -8 54 -8 64", wide)], color)
        sitting()
    return {"leg": leg, "leg_sitting": leg_sitting}


def _ends(color):
    return lambda: line(color, "M-16 84 H16", 7), lambda: line(color, "M-24 66 H8", 7)


def _hips(color, details):
    def torso():
        joint()
        path(color, "M-41 -20 C-20 -13 20 -13 41 -20 C44 -6 45 8 44 19 C20 29 -20 29 -44 19 C-45 8 -44 -6 -41 -20 Z", edge=5)
        line(color + " shade", "M-38 -8 C-20 -2 20 -2 38 -8 M0 -4 V12", 4)
        details()
    return torso


def _trousers(color, ends=None, details=lambda: None):
    return _garment(_hips(color, details), **_legs(color, *_ends(ends or color + " shade")))


def _seams():
    line("#fabb4c", "M-33 2 Q-22 8 -15 0 M33 2 Q22 8 15 0", 3)
    dot("honey", 0, -10, 4)


def _belt():
    line("brown", "M-40 -13 C-20 -6 20 -6 40 -13", 7)
    rect("butter", -7, -13, 14, 11, 3, edge=3)


def _cord():
    line("white", "M-7 -7 L-9 6 M7 -7 L9 6", 3)


jeans = _trousers("blue", "sky", _seams)
trousers_sand = _trousers("wood", details=_belt)
trousers_night = _trousers("night")
trousers_pine = _trousers("pine", details=_belt)
trousers_red = _trousers("red")
joggers = _trousers("iron", "white", _cord)


def _shorts(color, ends):
    def leg():
        joint()
        _limb([("M0 6 C1 18 0 26 0 34", 13)], color)
        line(ends, "M-15 46 H15", 6)

    def leg_sitting():
        joint()
        _limb([("M0 6 C-5 13 -8 18 -9 23", 22)], color)
    return _garment(_hips(color, _cord), leg=leg, leg_sitting=leg_sitting)


shorts = _shorts("orange", "orange shade")
shorts_blue = _shorts("blue", "white")
shorts_red = _shorts("red", "butter")


def _tights(color, standing, sitting):
    return _garment(_hips(color, lambda: None), **_legs(color, standing, sitting, 6))


def _dotted():
    for x, y in ((-4, 36), (7, 48), (-4, 60), (7, 72)):
        dot("white", x, y, 4)


def _dotted_sitting():
    for x, y in ((-12, 52), (-2, 62)):
        dot("white", x, y, 4)


def _ringed(color):
    return lambda: line(color, "M-10 30 H11 M-10 48 H11 M-10 66 H11", 6), lambda: line(color, "M-17 48 H2 M-17 62 H2", 6)


leggings = _tights("lilac", _dotted, _dotted_sitting)
tights_teal = _tights("teal", *_ringed("mint"))
tights_honey = _tights("honey", *_ringed("red"))


def _skirt(color, details):
    def torso():
        joint()
        path(color, "M-40 -20 C-20 -13 20 -13 40 -20 C46 2 56 24 61 46 C38 58 -38 58 -61 46 C-56 24 -46 2 -40 -20 Z", edge=5)
        line(color + " shade", "M-38 -8 C-20 -2 20 -2 38 -8", 5)
        details()
    return _garment(torso)


def _pleats():
    line("#c94d45", "M-20 4 L-28 48 M0 6 V51 M20 4 L28 48", 4)


def _pockets():
    line("#fabb4c", "M-32 4 Q-24 14 -14 4 M32 4 Q24 14 14 4 M-54 40 C-34 50 34 50 54 40", 3.5)


def _spots():
    for x, y in ((-34, 12), (-12, 8), (12, 14), (34, 10), (-42, 34), (-20, 32), (2, 36), (24, 34), (44, 34)):
        dot("white", x, y, 5)


skirt_red = _skirt("red", _pleats)
skirt_denim = _skirt("blue", _pockets)
skirt_dots = _skirt("lilac", _spots)


def _dungarees(color, details=lambda: None):
    """With a bib: its torso belongs above shirts."""
    def torso():
        joint()
        for side in (-1, 1):
            line("ink", f"M{side * 27} -106 L{side * 19} -60", 17)
            line(color, f"M{side * 27} -106 L{side * 19} -60", 8)
        path(color, "M-25 -64 C-10 -60 10 -60 25 -64 C26 -44 30 -30 40 -20 C44 -6 45 8 44 19 C20 29 -20 29 -44 19 C-45 8 -44 -6 -40 -20 "
                    "C-30 -30 -26 -44 -25 -64 Z", edge=5)
        path(color, "M-14 -44 H14 V-30 C14 -18 -14 -18 -14 -30 Z", edge=4)
        for side in (-1, 1):
            dot("butter", side * 19, -56, 4.5)
        details()
    return _garment(torso, **_legs(color, *_ends(color + " shade")))


def _splashes():
    for color, x, y, r in (("red", -30, -8, 7), ("blue", 24, 6, 8), ("honey", -8, 8, 6), ("leaf", 10, -50, 5), ("lilac", 32, -12, 5)):
        dot(color, x, y, r)


dungarees_blue = _dungarees("blue")
dungarees_red = _dungarees("red")
dungarees_painted = _dungarees("white", _splashes)


# --- a raincoat ---

def _rainproof(hem):
    line("butter shade", f"M0 -96 V{hem + 3}", 4)
    _buttons("red", -66, -34, -2, x=10)
    for side in (-1, 1):
        line("butter shade", f"M{side * 20} {hem - 22} H{side * 37}", 5)
    _collar("butter")


raincoat = _coat("butter", "#f2be5c", _rainproof)


# --- for babies: a romper with a duck ---

def _baby_body(color):
    joint()
    path(color, "M-17 -63 C-29 -61 -38 -55 -39 -42 C-43 -24 -46 -8 -43 14 C-30 24 -16 25 -8 20 H8 C16 25 30 24 43 14 "
                "C46 -8 43 -24 39 -42 C38 -55 29 -61 17 -63 C8 -53 -8 -53 -17 -63 Z", edge=5)


def _baby_sleeve(color):
    joint()
    _limb([("M0 2 C-3 8 -4 12 -5 17", 7)], color, 20)


def _baby_folded(body, arm, leg=None):
    with at(scale=0.9):
        for side in (-1, 1):
            if leg:
                with at(side * 20, 2, flip=side > 0):
                    leg()
        body()
        for side in (-1, 1):
            with at(side * 32, -48, turn=-side * 38, flip=side > 0):
                arm()
    joint(0, -18)


def romper():
    _baby_body("mint")
    ellipse("butter", 2, -16, 15, 11, edge=4)
    circle("butter", -11, -30, 9, edge=4)
    line("orange", "M-21 -28 H-24", 6)
    dot("ink", -13, -32, 2.4)


def romper_arm():
    _baby_sleeve("mint")


def romper_leg():
    joint()
    _limb([("M0 4 C-2 10 -3 13 -3 18", 10)], "mint", 22)


def romper_leg_sitting():
    joint()
    _limb([("M0 4 C-6 8 -10 11 -14 13", 10)], "mint", 22)


def romper_folded():
    _baby_folded(romper, romper_arm, romper_leg)


def bodysuit():
    _baby_body("butter")
    for x, y in ((-22, -34), (4, -42), (24, -26), (-8, -20), (-28, -4), (12, -6), (32, 2)):
        heart("orange", x, y, 4.5, flat=True)
    for x in (-8, 0, 8):
        dot("white", x, 14, 2.6)


def bodysuit_arm():
    _baby_sleeve("butter")


def bodysuit_folded():
    _baby_folded(bodysuit, bodysuit_arm)


# --- shoes and gloves: around the middle of a right foot, and of a right hand ---

def _boot(color, top):
    def draw():
        joint()
        path(color, "M-15 -36 C-6 -40 10 -40 19 -36 V10 C19 19 14 22 6 22 H-22 C-36 22 -38 -1 -24 -6 C-17 -8 -15 -12 -15 -18 Z", edge=5)
        line(top, "M-14 -28 C-5 -31 9 -31 18 -28", 6)
        line(color + " shade" if color in COLORS else top, "M-30 14 H16", 5)
        shine("M-8 -16 V-10", 4)
    return draw


def _sneaker(color):
    def draw():
        joint()
        path(color, "M-14 -20 C-6 -24 10 -24 18 -20 V10 C18 19 14 22 6 22 H-22 C-36 22 -38 -1 -24 -6 C-17 -8 -14 -12 -14 -20 Z", edge=5)
        line("white", "M-29 15 H13", 8)
        line("white", "M-18 -4 L-9 1 M-11 -10 L-3 -5", 4)
    return draw


def _low_shoe(color, strap):
    def draw():
        joint()
        path(color, "M-16 -6 C-12 2 8 2 18 -8 V12 C18 19 14 22 6 22 H-22 C-36 22 -37 0 -25 -5 Z", edge=5)
        line(strap, "M-12 0 C-4 6 8 4 15 -2 M-30 16 H13", 5)
    return draw


boot = _boot("red", "#fff2d9")
boot_pine = _boot("pine", "leaf")
boot_black = _boot("#4b4650", "#83869a")
sneaker_red = _sneaker("red")
sneaker_blue = _sneaker("blue")
sneaker_honey = _sneaker("honey")
shoe_brown = _low_shoe("brown", "#5b3a2e")
shoe_black = _low_shoe("#4b4650", "#83869a")
shoe_pink = _low_shoe("pink", "red")


def mitten():
    joint()
    path("teal", "M-14 -22 H14 C20 -8 24 4 19 14 C12 26 -12 26 -18 13 C-21 4 -18 -8 -14 -22 Z", edge=5)
    path("teal", "M12 -8 C22 -16 30 -6 26 2 C23 9 16 11 12 8", edge=4)
    rect("white", -18, -32, 36, 14, 6, edge=5)
    heart("white", -1, 4, 7, flat=True)


# --- dresses ---

def _dress(color, details):
    def torso():
        joint()
        path(color, "M-28 -108 L-17 -106 C-12 -88 12 -88 17 -106 L28 -108 C29 -92 34 -82 42 -76 C41 -60 36 -48 35 -36 C44 -10 58 20 64 62 "
                    "C40 75 -40 75 -64 62 C-58 20 -44 -10 -35 -36 C-36 -48 -41 -60 -42 -76 C-34 -82 -29 -92 -28 -108 Z", edge=5)
        details()
    return _garment(torso)


def _summer():
    line("butter", "M-36 -38 C-18 -31 18 -31 36 -38", 9)
    for x, y in ((-34, 26), (0, 4), (34, 26), (-14, 46), (18, 50), (-2, -62)):
        for dx, dy in ((-5, 0), (5, 0), (0, -5), (0, 5)):
            dot("white", x + dx, y + dy, 4.5)
        dot("honey", x, y, 3.6)
    line("#fff2d9", "M-58 58 C-38 69 38 69 58 58", 5)


def _dots():
    for x, y in ((-26, -64), (0, -54), (26, -64), (-14, -14), (14, -14), (-34, 12), (0, 10), (34, 12), (-44, 40), (-16, 36), (16, 36), (44, 40)):
        dot("white", x, y, 5)
    line("red", "M-36 -38 C-18 -31 18 -31 36 -38", 10)


def _cherries():
    for x, y in ((-20, -60), (18, -56), (-30, 14), (4, 6), (36, 18), (-10, 42), (24, 46)):
        line("pine", f"M{x - 5} {y} L{x} {y - 10} L{x + 5} {y}", 3)
        dot("red", x - 5, y + 2, 5)
        dot("red", x + 5, y + 2, 5)
    line("pine", "M-36 -36 C-18 -29 18 -29 36 -36", 7)


def _tulle():
    path("#fffdf899", "M-36 -30 C-18 -24 18 -24 36 -30 C44 -8 54 18 59 42 C46 54 38 36 26 50 C14 60 6 42 0 54 C-8 42 -14 60 -26 50 C-38 36 -46 54 -59 42 "
                      "C-54 18 -44 -8 -36 -30 Z", edge=0, flat=True)
    line("butter", "M-36 -36 C-18 -29 18 -29 36 -36", 8)
    star("butter", 0, -60, 15, edge=4)


def _sailors_collar():
    path("white", "M-26 -109 L-17 -106 C-12 -86 12 -86 17 -106 L26 -109 C31 -92 30 -78 0 -58 C-30 -78 -31 -92 -26 -109 Z", edge=4)
    path("red", "M0 -62 L-15 -44 L-3 -48 L0 -40 L3 -48 L15 -44 Z", edge=4)
    line("white", "M-54 46 C-36 56 36 56 54 46", 5)


summer_dress = _dress("orange", _summer)
dress_dots = _dress("blue", _dots)
dress_cherries = _dress("mint", _cherries)
dress_tulle = _dress("pink", _tulle)
dress_sailor = _dress("night", _sailors_collar)


def _expecting():
    for x, y in ((-40, 34), (0, 46), (40, 34), (-20, 54), (22, 20), (-22, 16), (24, 56), (-18, -66), (16, -70)):
        dot("white", x, y, 4.5)
    line("white", "M-29 -94 C-20 -76 20 -76 29 -94", 5)


belly_dress = _dress("pink", _expecting)


def belly():
    joint()
    ellipse("pink", 0, -13, 45, 37, flat=True)
    for side in (-1, 1):
        line("ink", f"M{side * 35} -40 C{side * 47} -34 {side * 53} -18 {side * 50} -2", 5)
    line("#d98478", "M-46 2 C-38 32 38 32 46 2", 5)
    heart("white", 0, -12, 12, flat=True)
    shine("M-32 -22 Q-26 -34 -12 -38", 5)


# --- on heads ---

def straw_hat():
    """Hangs by the middle of its brim."""
    path("butter", "M-58 4 C-60 -52 -34 -72 0 -72 C34 -72 60 -52 58 4 Z")
    path("red", "M-59 -20 C-30 -10 30 -10 59 -20 L60 4 C30 12 -30 12 -60 4 Z", edge=4)
    path("butter", "M-104 10 C-96 -6 -72 -8 -58 -4 C-24 8 24 8 58 -4 C72 -8 96 -6 104 10 C84 30 -84 30 -104 10 Z")
    line("butter shade", "M-86 12 C-50 22 50 22 86 12 M-40 -50 Q-24 -60 -8 -61", 4)
    for dx, dy in ((-8, 0), (8, 0), (0, -8), (0, 8)):
        dot("white", 42 + dx, -8 + dy, 6.5)
    dot("honey", 42, -8, 5.5)
    joint()


def wig():
    """Goes around the neck like all hair."""
    joint()
    path("red", "M-72 -44 C-82 -104 -48 -142 0 -142 C48 -142 82 -104 72 -44 C82 -12 82 18 72 38 C58 42 48 34 50 12 C56 -14 60 -46 57 -80 "
                "C36 -78 12 -88 0 -104 C-12 -88 -36 -78 -57 -80 C-60 -46 -56 -14 -50 12 C-48 34 -58 42 -72 38 C-82 18 -82 -12 -72 -44 Z")
    line("red shade", "M0 -138 V-108 M-30 -130 C-44 -120 -54 -106 -57 -92 M30 -130 C44 -120 54 -106 57 -92", 4)
    shine("M-50 -106 C-42 -118 -32 -126 -18 -130", 6)


def wig_buns():
    joint()
    for side in (-1, 1):
        with at(side * 76, -112, flip=side > 0):
            circle("red", 0, 0, 33)
            line("red shade", "M-12 4 C-12 -14 12 -14 11 2 C10 12 -2 12 -2 4", 5)
            path("butter", "M14 16 L30 6 L32 26 L18 22 L10 36 L0 22 Z", edge=4)


def glasses():
    joint()
    line("ink", "M-9 -3 Q0 -9 9 -3 M-48 -5 L-62 -10 M48 -5 L62 -10", 7)
    for side in (-1, 1):
        circle("#c8eaf566", side * 28, 0, 21, flat=True)
        line("ink", f"M{side * 28 - 20} 0 C{side * 28 - 20} -27 {side * 28 + 20} -27 {side * 28 + 20} 0 C{side * 28 + 20} 27 {side * 28 - 20} 27 {side * 28 - 20} 0", 11)
        line("teal", f"M{side * 28 - 20} 0 C{side * 28 - 20} -27 {side * 28 + 20} -27 {side * 28 + 20} 0 C{side * 28 + 20} 27 {side * 28 - 20} 27 {side * 28 - 20} 0", 5)
        line("white", f"M{side * 28 - 9} -6 Q{side * 28 - 6} -11 {side * 28} -12", 3)


def cap():
    """Around the middle of its brim."""
    joint(60, 50)
    path("blue", "M6 50 C4 10 34 0 60 0 C90 0 114 14 112 50 Z")
    path("red", "M2 44 H114 Q150 46 150 58 Q120 62 4 58 Q-4 50 2 44 Z")
    circle("red", 60, 0, 8, edge=5)
    star("butter", 58, 26, 12, flat=True)
    shine("M20 34 Q22 20 34 12")


# --- costumes: they show whose task is what. Hats are drawn on a head whose neck is (0, 0) ---

# --- Santa ---

def _fur(hem):
    wide = 44 + (hem - 20) * 0.38
    line("white", f"M0 -92 V{hem}", 13)
    line("ink", f"M{-wide + 8} -22 C-20 -14 20 -14 {wide - 8} -22" if hem < 30 else "M-40 -22 C-20 -14 20 -14 40 -22", 13)
    rect("butter", -11, -27, 22, 18, 4, edge=4)
    line("ink", f"M{-wide} {hem - 2} C-20 {hem + 9} 20 {hem + 9} {wide} {hem - 2}", 21)
    line("white", f"M{-wide} {hem - 2} C-20 {hem + 9} 20 {hem + 9} {wide} {hem - 2}", 13)
    blob("white", (-30, -108), (-20, -92), (0, -84), (20, -92), (30, -108), (0, -100), edge=4)


santa_coat = _coat("red", "#fffdf8", _fur, 42)
def santa_cap():
    with at(0, 105):
        path("red", "M-66 -104 C-60 -150 -30 -184 14 -182 C62 -180 92 -146 96 -104 C82 -118 66 -128 50 -130 C60 -120 64 -112 66 -104 Z")
        line("red shade", "M50 -130 C38 -136 26 -138 14 -136", 5)
        circle("white", 94, -94, 17)
        blob("white", (-74, -112), (-78, -92), (-64, -82), (0, -90), (64, -82), (78, -92), (74, -112), (0, -122), edge=5)
    joint()


santa_trousers = _trousers("red", "white")


# --- who drives and flies ---

def _uniform(color, trim, badge):
    def details(hem):
        path("white", "M-18 -110 L0 -62 L18 -110 C10 -99 -10 -99 -18 -110 Z", edge=4)
        path("red", "M-5 -96 H5 L7 -76 L0 -66 L-7 -76 Z", edge=3)
        line(color + " shade", f"M0 -60 V{hem + 2}", 4)
        for x in (-11, 11):
            _buttons(trim, -46, -24, -2, x=x)
        with at(21, -70, scale=0.55):
            badge()
    return _coat(color, tint(trim)[0], details, 30)


def _cap_with(color, trim, badge):
    """With a peak, for who wears a uniform."""
    def draw():
        with at(0, 105):
            path(color, "M-82 -128 C-86 -160 -40 -172 0 -172 C40 -172 86 -160 82 -128 C78 -114 72 -108 68 -100 H-68 C-72 -108 -78 -114 -82 -128 Z")
            path(trim, "M-68 -112 C-30 -102 30 -102 68 -112 V-92 C30 -82 -30 -82 -68 -92 Z", edge=5)
            path("night", "M-60 -92 C-30 -84 30 -84 60 -92 C58 -70 30 -66 0 -66 C-30 -66 -58 -70 -60 -92 Z", edge=5)
            with at(0, -134):
                badge()
        joint()
    return draw


def _letter():
    rect("white", -20, -14, 40, 28, 4, edge=4)
    line("ink", "M-16 -10 L0 3 L16 -10", 4)


def _wheel():
    circle("white", 0, 0, 17, edge=4)
    line("ink", "M-15 -2 H15 M0 0 V15", 4)
    dot("ink", 0, 0, 5)


def _wings():
    for side in (-1, 1):
        path("butter", f"M{side * 6} -4 C{side * 18} -14 {side * 28} -12 {side * 34} -14 C{side * 32} 2 {side * 20} 10 {side * 6} 8 Z", edge=4)
    circle("butter", 0, 0, 11, edge=4)
    star("red", 0, 0, 7, edge=0, flat=True)


post_jacket = _uniform("blue", "butter", _letter)
post_cap = _cap_with("blue", "butter", _letter)
driver_jacket = _uniform("teal", "honey", _wheel)
driver_cap = _cap_with("teal", "honey", _wheel)
pilot_jacket = _uniform("night", "butter", _wings)
pilot_cap = _cap_with("white", "night", _wings)


# --- who brings pizza ---

def _slice():
    path("honey", "M-24 -16 C-10 -26 10 -26 24 -16 L0 28 Z", edge=4)
    line("oak", "M-22 -16 C-10 -24 10 -24 22 -16", 6)
    for x, y in ((-7, -8), (8, -6), (0, 8)):
        dot("red", x, y, 4.5)


pizza_shirt = _tee("red", "white", _slice)


def pizza_cap():
    with at(0, 105):
        path("red", "M-72 -92 C-78 -142 -42 -162 0 -162 C42 -162 78 -142 72 -92 C30 -104 -30 -104 -72 -92 Z")
        path("white", "M-38 -98 C-44 -134 -24 -156 0 -160 C24 -156 44 -134 38 -98 C14 -102 -14 -102 -38 -98 Z", edge=4)
        path("red", "M-64 -94 C-30 -108 30 -108 64 -94 C72 -74 40 -70 0 -74 C-40 -70 -72 -74 -64 -94 Z", edge=5)
        with at(0, -128, scale=0.8):
            _slice()
    joint()


# --- who cures ---

def _rescue(hem):
    for y in (-34, hem - 14):
        line("#fff2d9", f"M-38 {y} C-20 {y + 8} 20 {y + 8} 38 {y}", 11)
    line("white", f"M0 -92 V{hem + 2}", 5)
    circle("white", 20, -62, 13, edge=4)
    heart("red", 20, -61, 10, flat=True)
    _collar("orange")


rescue_jacket = _coat("orange", "#fff2d9", _rescue, 28)


def rescue_helmet():
    with at(0, 105):
        path("white", "M-76 -92 C-84 -146 -44 -168 0 -168 C44 -168 84 -146 76 -92 C30 -102 -30 -102 -76 -92 Z")
        path("orange", "M-13 -166 C-6 -169 6 -169 13 -166 L15 -100 H-15 Z", edge=4)
        path("orange", "M-82 -94 C-30 -108 30 -108 82 -94 C84 -80 40 -84 0 -84 C-40 -84 -84 -80 -82 -94 Z", edge=5)
        circle("white", 0, -126, 17, edge=4)
        heart("red", 0, -125, 12, flat=True)
    joint()


# --- who cooks and sells ---

def _double_breasted(hem):
    line("white shade", f"M-17 -80 V{hem + 2} M17 -80 V{hem + 2}", 4)
    for x in (-9, 9):
        _buttons("night", -56, -34, -12, x=x)
    path("red", "M-24 -109 C-14 -92 14 -92 24 -109 C30 -92 14 -82 5 -80 L12 -62 L0 -68 L-12 -62 L-5 -80 C-14 -82 -30 -92 -24 -109 Z", edge=4)


cook_jacket = _coat("white", "#78b6de", _double_breasted, 28)


def cook_hat():
    with at(0, 105):
        blob("white", (-62, -112), (-92, -140), (-76, -174), (-42, -178), (0, -196), (42, -178), (76, -174), (92, -140), (62, -112))
        line("white shade", "M-30 -124 C-32 -140 -38 -150 -44 -156 M0 -124 V-160 M30 -124 C32 -140 38 -150 44 -156", 5)
        path("white", "M-68 -122 C-30 -112 30 -112 68 -122 V-92 C30 -82 -30 -82 -68 -92 Z")
    joint()


def _apron(color, print_):
    """Over the shirt, whose sleeves are seen."""
    def torso(hem):
        joint()
        wide = 40 + hem * 0.16
        for side in (-1, 1):
            line("ink", f"M{side * 24} -106 L{side * 20} -70", 15)
            line("white", f"M{side * 24} -106 L{side * 20} -70", 7)
        path(color, f"M-26 -74 C-10 -69 10 -69 26 -74 C27 -54 30 -40 39 -32 C44 -10 {wide} {hem - 20} {wide} {hem} C24 {hem + 11} -24 {hem + 11} {-wide} {hem} "
                    f"C{-wide} {hem - 20} -44 -10 -39 -32 C-30 -40 -27 -54 -26 -74 Z", edge=5)
        line("white", "M-38 -28 C-20 -21 20 -21 38 -28", 6)
        with at(0, -50, scale=0.7):
            print_()
        path(color, f"M-22 -8 H22 V{min(hem - 10, 18)} C22 {min(hem, 28)} -22 {min(hem, 28)} -22 {min(hem - 10, 18)} Z", edge=4)
    return _garment(lambda: torso(52), sitting=lambda: torso(22))


def _cup():
    path("white", "M-16 -10 H12 V6 C12 18 -16 18 -16 6 Z", edge=4)
    line("ink", "M14 -5 C24 -6 24 8 13 7", 4)


def _bear():
    for side in (-1, 1):
        circle("fur", side * 14, -13, 8, edge=4)
    circle("fur", 0, 0, 18, edge=4)
    eyes(0, -3, apart=14, r=3)
    dot("ink", 0, 5, 3.5)


def _scissors():
    for side in (-1, 1):
        line("ink", f"M{side * -9} -20 L{side * 6} 8", 6)
        line("ink", f"M{side * 9} 10 C{side * 18} 10 {side * 18} 22 {side * 9} 21 C{side * 2} 20 {side * 3} 11 {side * 9} 10", 5)


def _flower():
    for turn in range(0, 360, 72):
        with at(turn=turn):
            circle("white", 0, -12, 8, edge=4)
    circle("butter", 0, 0, 7, edge=4)


apron_diner = _apron("red", _cup)
apron_toys = _apron("leaf", _bear)
apron_salon = _apron("lilac", _scissors)
apron_flowers = _apron("pine", _flower)


# --- who repairs ---

def _wrench():
    line("ink", "M-20 4 L-8 -8", 11)
    line("#dcd1c6", "M-20 4 L-8 -8", 5)


overall = _dungarees("iron", _wrench)


# --- the buttons to undress ---

def _button(color, clothes, y, size):
    def draw():
        frame(-52, -52, 52, 52)
        circle(color, 0, 0, 47)
        with at(0, y, scale=size):
            clothes()
        joint(0, 0)
    return draw


def _pair_of_sneakers():
    for side in (1, -1):
        with at(side * -21, 0, scale=(side, 1)):
            sneaker_red()


button_shirt = _button("sky", shirt_stripes, 23, 0.8)
button_jacket = _button("mint", raincoat, 14, 0.71)
button_pants = _button("lilac", jeans, -16, 0.8)
button_baby = _button("butter", romper_folded, 9, 0.68)
button_shoes = _button("leaf", _pair_of_sneakers, 1, 0.82)
