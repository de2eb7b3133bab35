"""A garage where cars are mended. All on the cars is drawn around its own middle."""

from indoors import *


def wall():
    frame(0, 0, 2000, 1000)
    stripes("#d5e2ec", "#deeaf2", 700, 100, 200)
    tiles("#c3d0da", "#eff5f9", "#e6eff5", "#f6fafc")
    for x in (260, 980, 1500):
        rect("#f6cf74", x, 60, 180, 16, 8, flat=True)
        rect("#fff3cf88", x - 20, 78, 220, 40, 20, flat=True)
    daylight("#7a8ca0")
    skirting("#fffaf5", "#c9d2da")
    rect("#b9c2ca", 0, 702, 2000, 298, 0, flat=True)
    for x in range(0, 2000, 100):
        rect("#f6cf74" if x // 100 % 2 else "#8a93a0", x, 728, 100, 18, 0, flat=True)


def _gate(open_):
    """Rolls up to let the cars in."""
    frame(-170, -480, 170, 6)
    joint(0, 0)
    rect("iron", -166, -474, 332, 480, 12)
    rect("#cdeaf2", -140, -440, 280, 440, 4, flat=True)
    rect("#a9d6a3", -140, -110, 280, 110, 0, flat=True)
    height = 440 * (1 - open_)
    if height:
        rect("honey", -140, -440, 280, height, 4, edge=5)
        for i in range(1, int(height // 55) + 1):
            line("honey shade", f"M-132 {-440 + 55 * i - 6} H132")


def gate_closed():
    _gate(0)


def gate_half():
    _gate(0.5)


def gate_open():
    _gate(0.88)


def lift():
    """The platform that cars stand on."""
    joint(0, 0)
    rect("iron", -340, 0, 680, 34, 10)
    for x in range(-300, 300, 100):
        rect("honey", x, 8, 50, 14, 4, flat=True)


def lift_posts():
    """The platform slides along them."""
    joint(0, 0)
    for x in (-326, 290):
        rect("honey", x, -190, 36, 330, 8)
        line("honey shade", f"M{x + 18} -170 V120", 7)
        rect("iron", x - 16, 124, 68, 26, 6)


def carousel():
    rect("blue", -210, -130, 420, 280, 30)
    rect("#e8f3f8", -184, -104, 368, 200, 18, edge=5)
    rect("stone", -184, 62, 368, 34, 8, edge=4)


def scanner():
    rect("iron", -9, -30, 18, 150, 5)
    rect("leaf", -44, -96, 88, 80, 18)
    circle("white", 0, -56, 24, edge=5)
    circle("teal", 0, -56, 11, edge=4)


def screen():
    rect("night", -130, -100, 260, 200, 22)
    rect("teal shade", -110, -80, 220, 160, 12, edge=4)


def _picture(color):
    frame(-80, -70, 80, 70)
    circle(color, 0, 0, 62, edge=5)


def fault_tyre():
    _picture("cream")
    circle("ink", 0, 4, 36, flat=True)
    circle("stone", 0, 4, 16, edge=4)
    rect("cream", -44, 30, 88, 20, 0, flat=True)


def fault_dirt():
    _picture("cream")
    blob("brown", (-34, 6), (-14, -22), (12, -12), (34, 4), (10, 28), (-16, 24))


def fault_spark():
    _picture("cream")
    path("honey", "M6 -42 L-26 6 H-2 L-8 42 L26 -8 H4 Z", edge=5)


def car_done():
    _picture("leaf")
    line("white", "M-28 2 L-8 24 L30 -20", 14)


def mark_tyre():
    path("red", "M-22 -6 L-6 -2 L0 -22 L6 -2 L22 -6 L10 8 L16 24 L0 14 L-16 24 L-10 8 Z", edge=4)


def mark_dirt():
    blob("brown", (-70, 4), (-30, -32), (14, -20), (66, 0), (40, 30), (-20, 26))
    dot("brown", 84, 18, 9)
    dot("brown", -84, -16, 7)


def mark_spark():
    circle("stone", -24, -12, 24, edge=4)
    circle("white", 12, -24, 30, edge=4)
    path("honey", "M4 -22 L-16 8 H0 L-4 32 L20 -2 H4 Z", edge=4)


def wheel_star():
    circle("ink", 0, 0, 50)
    circle("butter", 0, 0, 32, edge=5)
    star("red", 0, 0, 22, edge=4)


def _key(color):
    circle(color, 0, 0, 42)


def scan_button():
    _key("teal")
    circle("white", -4, -4, 14, edge=4)
    line("ink", "M8 8 L20 20", 8)


def polish_button():
    _key("butter")
    star("white", 0, 0, 24, edge=4)


def blower_button():
    _key("sky")
    line("white", "M-22 -10 H10 Q22 -12 16 -22 M-22 4 H20 M-22 16 H4", 7)


def soap_button():
    _key("pink")
    for x, y, r in ((-10, 6, 12), (10, -6, 15), (14, 16, 7)):
        circle("white", x, y, r, edge=4)


def street_button():
    circle("red", 0, 0, 60)
    path("white", "M-30 -12 H4 V-30 L36 0 L4 30 V12 H-30 Z", edge=5)


def beam():
    rect("#bff4e655", -40, -190, 80, 380, 20, flat=True)
    rect("#eafffa", -4, -190, 8, 380, 4, flat=True)


def brush():
    rect("iron", -8, -240, 16, 90, 4)
    for i, color in enumerate(("blue", "red", "blue", "red", "blue")):
        rect(color, -60, -160 + 60 * i, 120, 54, 24, edge=5)


def foam():
    for x, y, r in ((-180, 0, 50), (-110, -40, 60), (-30, -10, 66), (60, -44, 58), (130, -4, 62), (190, 20, 40)):
        circle("white", x, y, r, edge=4)
