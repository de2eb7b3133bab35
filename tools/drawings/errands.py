"""Cars, and what comes with them. They look to the right, and the ground between their wheels is at 0, 0. What is
"bare" gets its colour in the template."""

from words import *


def _hole(left, top, right, bottom, r=22):
    return (f"M{left + r} {top} H{right - r} Q{right} {top} {right} {top + r} V{bottom - r} Q{right} {bottom} {right - r} {bottom} "
            f"H{left + r} Q{left} {bottom} {left} {bottom - r} V{top + r} Q{left} {top} {left + r} {top} Z")


def _arch(x, r=70):
    """Over a wheel, on the way from right to left along the lower edge."""
    return f"H{x + r} Q{x + r} {-62 - r} {x} {-62 - r} Q{x - r} {-62 - r} {x - r} -62 "


def _arches(*wheels):
    for x in wheels:
        circle("#4a3a44", x, -62, 74, flat=True)


# --- the small car: a seat behind the open door, the driver's before it ---

def car_back():
    joint()
    path("stone", "M-196 -68 V-380 Q-190 -410 -160 -410 H96 Q130 -410 150 -360 L196 -230 V-68 Z")
    rect("oak", -168, -262, 46, 150, 18)
    rect("oak", -160, -150, 140, 46, 16)
    bar("iron", "M118 -150 L150 -214", 8)
    bar("iron", "M132 -236 L172 -196", 10)
    _arches(-202, 202)


def _body(color):
    path(color, "M-304 -62 V-170 Q-300 -222 -236 -232 L-214 -398 Q-206 -436 -166 -436 H96 Q134 -436 150 -404 L208 -242 "
                 "Q306 -232 314 -170 V-84 Q314 -62 294 -62 " + _arch(202) + _arch(-202) + "H-304 Z "
                 + _hole(-140, -402, 6, -76, 14) + " M36 -404 H92 Q114 -404 126 -380 L176 -244 H36 Z")


def car_front():
    joint()
    _body("bare")


def car_lights():
    joint()
    shine("M238 -214 Q270 -208 282 -188")
    circle("butter", 292, -160, 20)
    rect("red", -310, -190, 24, 44, 8)


def _door(color, wide):
    """Behind its hinge on the left, as it turns to the child."""
    left, right = -140, -140 + 146 * wide
    inner = 16 * wide
    path(color, f"M{left} -402 H{right} V-76 H{left} Z M{left + inner} -386 V-236 H{right - inner} V-386 Z")
    rect("iron", right - 40 * wide, -212, 26 * wide, 12, 5, edge=4)


def _car_door(wide):
    joint()
    frame(-150, -412, 16, -66)
    _door("bare", wide)


def car_door_closed():
    _car_door(1)


def car_door_half():
    _car_door(0.6)


def car_door_open():
    _car_door(0.22)


def wheel():
    circle("iron", 0, 0, 56)
    circle("white", 0, 0, 27)
    for turn in range(0, 360, 72):
        with at(0, 0, turn=turn):
            circle("iron", 0, -15, 5, flat=True)


def taxi_marks():
    joint()
    rect("white", -62, -480, 124, 46, 10)
    for i in range(6):
        rect("ink", -50 + i * 17, -470 + i % 2 * 14, 15, 13, 1, flat=True)
    for i in range(9):
        rect("ink", 20 + i * 17, -206 + i % 2 * 15, 15, 13, 1, flat=True)


def post_marks():
    joint()
    rect("white", 50, -214, 106, 70, 8)
    line("ink", "M58 -206 L103 -168 L148 -206", 5)
    heart("red", 103, -164, 10, flat=True)


def pizza_marks():
    joint()
    bar("iron", "M-40 -436 V-470", 10)
    path("honey", "M-120 -520 Q-40 -560 40 -520 L-40 -452 Z")
    for x, y in ((-72, -514), (-34, -522), (-46, -490), (4, -512)):
        circle("red", x, y, 10, edge=4)


def garage_marks():
    joint()
    star("white", 100, -178, 30, edge=4)


# --- bus and ambulance ---

def bus_back():
    joint()
    rect("stone", -450, -480, 900, 412, 20)
    for x in (-420, -170, 80):
        rect("oak", x, -262, 44, 150, 18)
        rect("oak", x + 8, -150, 140, 46, 16)
    _arches(-300, 320)


def bus_front():
    joint()
    windows = " ".join(_hole(x, -450, x + 200, -190) for x in (-440, -200, 40))
    path("red", "M-480 -62 V-470 Q-480 -512 -440 -512 H400 Q462 -512 470 -440 L484 -190 V-84 Q484 -62 464 -62 "
                + _arch(320) + _arch(-300) + "H-480 Z " + windows + " " + _hole(290, -450, 420, -76))
    rect("butter", -466, -176, 740, 22, 6, edge=0, flat=True)
    shine("M-456 -486 H-330")
    circle("butter", 462, -136, 20)


def _bus_door(wide):
    joint()
    frame(280, -460, 430, -66)
    left, right = 290, 290 + 130 * wide
    inner = 18 * wide
    path("butter", f"M{left} -450 H{right} V-76 H{left} Z M{left + inner} -430 V-200 H{right - inner} V-430 Z")


def bus_door_closed():
    _bus_door(1)


def bus_door_half():
    _bus_door(0.6)


def bus_door_open():
    _bus_door(0.22)


def ambulance_back():
    joint()
    path("mint", "M-350 -68 V-460 H160 L266 -236 V-68 Z")
    rect("white", -336, -250, 330, 40, 10)
    rect("sky", -230, -296, 120, 56, 20)
    rect("oak", 62, -262, 42, 150, 18)
    rect("oak", 66, -150, 120, 46, 16)
    _arches(-230, 230)


def stretcher_blanket():
    joint()
    path("blue", "M-340 -226 C-250 -238 -90 -238 0 -226 V-180 H-340 Z")
    path("white", "M-340 -238 C-250 -250 -90 -250 0 -238 V-220 C-90 -232 -250 -232 -340 -220 Z")


def ambulance_front():
    joint()
    path("white", "M-370 -62 V-460 Q-370 -496 -334 -496 H120 Q154 -496 172 -464 L270 -250 Q352 -240 360 -176 V-84 Q360 -62 340 -62 "
                  + _arch(230) + _arch(-230) + "H-370 Z " + _hole(-344, -440, 4, -196) + " M44 -440 H126 Q144 -440 152 -424 L232 -250 H44 Z")
    rect("red", -362, -176, 712, 20, 4, edge=0, flat=True)
    heart("red", 0, -108, 36, flat=True)
    circle("butter", 338, -150, 18)


def _ambulance_door(wide):
    joint()
    frame(-354, -450, 14, -186)
    left, right = -344, -344 + 348 * wide
    inner = 40 * wide
    path("white", f"M{left} -440 H{right} V-196 H{left} Z M{left + inner} -410 V-226 H{right - inner} V-410 Z")


def ambulance_door_closed():
    _ambulance_door(1)


def ambulance_door_half():
    _ambulance_door(0.6)


def ambulance_door_open():
    _ambulance_door(0.14)


def _beacon(color):
    path(color, "M-34 0 Q-34 -46 0 -46 Q34 -46 34 0 Z")
    shine("M-18 -12 Q-18 -28 -8 -32")


def beacon_off():
    _beacon("blue shade")


def beacon_on():
    _beacon("sky")


# --- what the courier brings ---

def _pizza_box(topping):
    rect("white", 0, 0, 130, 34, 6)
    path("cream", "M6 0 L18 -70 H112 L124 0 Z")
    with at(65, -34, scale=(1, 0.6)):
        circle("honey", 0, 0, 36)
        for x, y in ((-14, -10), (12, 8), (14, -16), (-10, 14)):
            topping(x, y)


def mushroom_box():
    _pizza_box(lambda x, y: path("white", f"M{x - 11} {y} Q{x} {y - 20} {x + 11} {y} Z", edge=3))


def tomato_box():
    _pizza_box(lambda x, y: circle("red", x, y, 9, edge=3))


# --- the truck and its boxes ---

def truck():
    joint()
    rect("iron", -330, -100, 640, 34, 8)
    rect("oak", -340, -176, 420, 84, 8)
    for x in (-236, -132, -28):
        line("oak shade", f"M{x} -168 V-100")
    path("teal", "M104 -62 V-330 Q104 -360 134 -360 H222 Q248 -360 260 -336 L304 -226 Q330 -216 330 -186 V-84 Q330 -62 308 -62 "
                 + _arch(230) + "Z " + _hole(130, -336, 240, -226, 12))
    shine("M126 -300 V-260")
    circle("butter", 312, -150, 18)
    heart("white", 150, -160, 22, edge=4)


def truck_window():
    rect("sky", 0, 0, 110, 110, 12, edge=4)
    shine("M20 70 L56 24")


def truck_box():
    rect("wood", 0, 0, 170, 140, 8)
    rect("red", 68, 0, 34, 140, 2, edge=4)
    rect("red", 0, 50, 170, 30, 2, edge=4)
    path("red", "M85 0 Q30 -54 24 -16 Q30 6 85 0 Q140 6 146 -16 Q140 -54 85 0 Z", edge=5)


def kite():
    path("lilac", "M70 0 L134 78 L70 176 L6 78 Z")
    path("butter", "M70 0 L134 78 H70 Z", edge=4)
    line("ink", "M70 4 V170", 5)
    line("ink", "M10 78 H130", 5)
    line("ink", "M70 176 Q50 196 70 210 Q90 224 72 244", 5)
    for y in (196, 226):
        path("red", f"M56 {y - 8} L70 {y} L56 {y + 8} Z M84 {y - 8} L70 {y} L84 {y + 8} Z", edge=3)


# --- the sleigh ---

def sleigh_back():
    joint()
    path("oak", "M-230 -70 V-250 Q-226 -300 -180 -300 Q-140 -296 -140 -250 V-130 H60 V-70 Z")
    rect("honey", -130, -170, 170, 56, 18)


def reins():
    """From the sleigh to both collars."""
    joint()
    bar("red", "M-152 212 Q30 330 208 280 Q362 326 516 280", 7)


def sleigh_front():
    joint()
    bar("honey", "M-250 -12 H210 Q270 -12 276 -70 Q278 -104 248 -108", 14)
    bar("honey", "M-130 -40 V-14", 12)
    bar("honey", "M90 -40 V-14", 12)
    path("red", "M-250 -44 Q-290 -130 -250 -216 Q-232 -240 -214 -210 Q-196 -160 -130 -158 H80 Q150 -160 176 -214 "
                "Q196 -240 214 -214 Q230 -120 150 -44 Z")
    path("butter", "M-244 -92 Q-60 -76 190 -104 L184 -84 Q-60 -54 -238 -70 Z", edge=0, flat=True)
    star("butter", -30, -112, 18, edge=4)
    shine("M-240 -190 Q-248 -170 -246 -150")


def present_bag():
    path("oak", "M-90 0 Q-124 -110 -46 -158 Q-64 -196 -30 -204 H34 Q66 -196 48 -158 Q124 -110 90 0 Q0 20 -90 0 Z")
    line("butter", "M-48 -158 Q0 -142 48 -158", 10)
    heart("red", 0, -76, 26, edge=4)


def reindeer():
    joint()
    for x in (-64, -34, 34, 62):
        bar("fur", f"M{x} -74 V-12", 17)
        line("brown", f"M{x} -8 V-6", 18)
    path("fur", "M44 -118 Q60 -170 84 -206 L128 -190 Q112 -130 84 -92 Z")
    ellipse("fur", 0, -104, 96, 50)
    ellipse("white", -94, -124, 16, 13, edge=4)
    for x, flip in ((92, True), (112, False)):
        with at(x, -236, flip=flip):
            bar("oak", "M0 0 Q6 -34 30 -56", 8, edge=4)
            bar("oak", "M8 -26 Q26 -26 36 -36", 8, edge=4)
    ellipse("fur", 112, -212, 46, 34)
    dot("ink", 112, -220, 5)
    circle("red", 154, -206, 13)
    bar("red", "M58 -150 L104 -128", 10, edge=4)


def star_dust():
    star("butter", 0, 0, 16, edge=0, flat=True)


# --- on the phone ---

def _icon(color, *draws, x=120, size=0.33):
    rect(color, 0, 0, 240, 240, r=56)
    with at(x, 196, scale=size):
        for draw in draws:
            draw()
        for side in (-202, 202):
            with at(side, -56):
                wheel()
    frame(-3, -3, 243, 243)
    joint(120, 120)


def _car(color, marks):
    return car_back, lambda: _body(color), car_lights, marks, lambda: _door(color, 1)


def taxi_icon():
    _icon("sky", *_car("honey", taxi_marks))


def postcar_icon():
    _icon("leaf", *_car("butter", post_marks))


def garagecar_icon():
    _icon("pink", *_car("teal", garage_marks))


def pizza_icon():
    _icon("butter", *_car("red", pizza_marks))


def bus_icon():
    _icon("mint", bus_back, bus_front, lambda: _bus_door(1), size=0.22)


def ambulance_icon():
    _icon("lilac", ambulance_back, ambulance_front, lambda: _ambulance_door(1), size=0.29)


def sleigh_icon():
    rect("night", 0, 0, 240, 240, r=56)
    for x, y in ((40, 52), (190, 40), (120, 70), (206, 106)):
        star("butter", x, y, 9, edge=0, flat=True)
    with at(124, 190, scale=0.36):
        sleigh_back()
        sleigh_front()
    frame(-3, -3, 243, 243)
    joint(120, 120)
