from words import *


def postbox():
    rect("red", 0, 22, 128, 140, 18)
    path("red", "M0 40 Q0 0 64 0 Q128 0 128 40 Z")
    rect("iron", 20, 48, 88, 18, 8)
    rect("cream", 26, 84, 76, 52, 10)
    line("ink", "M34 92 L64 114 L94 92")
    shine("M14 34 Q18 18 36 12")


def letter():
    rect("white", 0, 0, 124, 82, 9)
    line("ink", "M8 8 L62 48 L116 8")
    heart("red", 62, 50, 14)


# Closed, and open: what lies in it is seen between its inside and its front. All take each other's place.
def parcel():
    frame(-3, -22, 123, 99)
    rect("wood", 0, 0, 120, 96, 10)
    rect("blue", 50, 0, 20, 96, 2)
    rect("blue", 0, 36, 120, 18, 2)
    ellipse("blue", 42, -8, 18, 11)
    ellipse("blue", 78, -8, 18, 11)
    shine("M12 12 H34")


def parcel_inside():
    frame(-3, -22, 123, 99)
    rect("brown", 4, 12, 112, 70, 6)


def parcel_flaps():
    frame(-43, -22, 163, 99)
    path("wood shade", "M4 20 L-30 0 L-38 18 L4 40 Z")
    path("wood shade", "M116 20 L150 0 L158 18 L116 40 Z")


def parcel_front():
    frame(-3, -22, 123, 99)
    rect("wood", 0, 26, 120, 70, 8)
    rect("blue", 50, 26, 20, 70, 2)
    heart("red", 92, 74, 10)
    shine("M12 40 V58")


def mail_tray():
    rect("oak", 0, 0, 180, 52, 14)
    rect("cream", 62, 12, 56, 28, 6)
    heart("red", 90, 26, 8)
    shine("M16 14 H44")


def wagon_back():
    rect("red shade", 0, 0, 220, 44, 10)
    line("ink", "M218 30 L268 -34")
    rect("iron", 252, -46, 34, 14, 7)


def wagon_front():
    rect("red", 0, 0, 220, 62, 12)
    star("butter", 110, 30, 19)
    shine("M16 14 H60")
    for x in (46, 174):
        circle("iron", x, 70, 28)
        circle("cream", x, 70, 11)


def kite_poster():
    rect("cream", 0, 0, 140, 180, 8)
    path("lilac", "M70 22 L112 72 L70 128 L28 72 Z")
    line("ink", "M70 22 V128")
    line("ink", "M28 72 H112")
    line("ink", "M70 128 Q54 146 72 152 Q90 158 78 170")
    dot("red", 70, 4, 6)


def tick():
    circle("leaf", 34, 34, 32)
    line("ink", "M18 36 L30 48 L52 22")


def boathouse():
    rect("sky", 0, 170, 400, 300, 6)
    for x in range(50, 400, 50):
        line("sky shade", f"M{x} 190 V452")
    path("teal", "M-30 180 L200 0 L430 180 L400 206 L200 52 L0 206 Z")
    path("oak", "M110 470 V330 Q110 250 200 250 Q290 250 290 330 V470 Z")
    line("ink", "M200 254 V468")
    circle("white", 200, 150, 40)
    line("blue", "M200 126 V172", 7)
    line("blue", "M180 154 Q200 186 220 154", 7)
    line("blue", "M188 136 H212", 7)


def pier():
    """The end of the street: water, a jetty and a boat."""
    rect("blue", 0, 96, 600, 230, 4, flat=True)
    for x, y in ((60, 140), (230, 176), (420, 132), (500, 210)):
        line("sky", f"M{x} {y} q14 -10 28 0 q14 10 28 0", 5)
    path("red", "M330 60 H560 Q546 128 500 128 H392 Q346 128 330 60 Z")
    path("white", "M440 44 V-130 Q530 -60 540 44 Z")
    line("ink", "M434 56 V-150", 7)
    for x in (20, 130, 240):
        rect("oak", x, 60, 22, 130, 6)
    rect("wood", 0, 52, 290, 28, 8)
    for x in range(40, 290, 40):
        line("wood shade", f"M{x} 58 V74")


def boathouse_inside():
    """Its doors stand open. Oars and a ring hang on the wall."""
    joint(90, 110)
    path("#5f6f8f", "M0 220 V80 Q0 0 90 0 Q180 0 180 80 V220 Z")
    for side in (-1, 1):
        with at(90, 0, flip=side > 0):
            path("oak", "M-90 220 V74 L-142 62 V232 Z")
            line("oak shade", "M-116 72 V226")
    for turn in (-18, 18):
        with at(90, 92, turn=turn):
            bar("wood", "M0 -52 V36", 6, edge=4)
            ellipse("red", 0, 44, 11, 22, edge=4)
    circle("white", 90, 62, 27, edge=5)
    for turn in (0, 90, 180, 270):
        with at(90, 62, turn=turn):
            path("red", "M-9 -25 H9 L6 -13 H-6 Z", edge=0)
    circle("#5f6f8f", 90, 62, 12, edge=4)
    rect("wood", 2, 206, 176, 16, 4, edge=5)


def bench():
    """For two, with a view."""
    for x in (-108, 92):
        rect("iron", x, 0, 16, 82, 6)
    for y in (-92, -56):
        rect("wood", -132, y, 264, 26, 9)
    for x in (-100, 84):
        rect("iron", x, -104, 14, 92, 5, edge=5)
    rect("wood", -140, -14, 280, 28, 10)
    shine("M-126 -4 H-40", 5)
    joint()
