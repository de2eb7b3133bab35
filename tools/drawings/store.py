"""What the store sells, and the machines that look after it."""

from indoors import lamp_on_cord, post
from words import *


def post_store():
    post("leaf", "#e7f1e3", "#c4d9bf")


def store_lamp():
    lamp_on_cord("leaf", 60)


def _screen(color, width, height, r=10):
    """What a machine shows: it covers all of its glass."""
    frame(0, 0, width, height)
    rect(color, 0, 0, width, height, r, flat=True)


# --- till and gate ---

def _table(width, color, panel):
    foot()
    rect(color, 14, 40, width - 28, 170, 10)
    count = round((width - 48) / 90)
    step = (width - 48) / count
    for i in range(count):
        rect(panel, 24 + step * i + 8, 60, step - 16, 130, 10, edge=5)
    rect("white", 0, 0, width, 46, 16)
    rect("#c9dfc4", 12, 28, width - 24, 8, 4, flat=True)


def toy_table():
    _table(380, "leaf", "mint")


def till_table():
    _table(420, "teal", "mint")


def _keys(color, **look):
    for row in range(3):
        for i in range(4):
            rect(color, 58 - 7 * row + (31 + 3 * row) * i, 180 + 22 * row, 22, 14, 4, **look)


def store_till():
    """Its screen is 150 x 116 and begins at 75, 16."""
    foot()
    frame(2, -6, 298, 268)
    rect("iron", 128, 130, 44, 40, 4)
    rect("iron", 60, 0, 180, 148, 18)
    rect("#3c4a5c", 75, 16, 150, 116, 10, flat=True)
    path("red", "M40 166 H260 L292 250 Q294 262 282 262 H18 Q6 262 8 250 Z")
    _keys("cream", edge=3)
    rect("white", 196, 180, 58, 12, 4, edge=4)
    shine("M30 238 L40 200", 6)


def till_waits():
    """A face for whoever comes."""
    frame(0, 0, 150, 116)
    for x in (52, 98):
        dot("#bce4d0", x, 46, 10)
    line("#bce4d0", "M50 72 Q75 94 100 72", 8)


def till_shows():
    _screen("#e9f7ef", 150, 116)
    rect("#cfe9da", 0, 86, 150, 30, 10, flat=True)


def till_drawer():
    rect("iron", 0, 0, 230, 60, 8)
    rect("#3c3a4c", 10, 5, 210, 24, 5, flat=True)
    for x, color in ((18, "leaf"), (66, "mint"), (114, "sky")):
        rect(color, x, 9, 42, 18, 3, edge=3)
    for x in (172, 188, 202):
        circle("honey", x, 18, 8, edge=3)
    bar("stone", "M96 46 H134", 5)


def till_keys():
    """They light up."""
    foot()
    frame(2, -6, 298, 268)
    _keys("#fff3a0", flat=True)


def shop_gate():
    """One walks through it: 300 wide."""
    foot()
    for x in (0, 248):
        rect("white", x, 40, 52, 440, 18)
        rect("sky", x + 12, 130, 28, 250, 10, edge=4)
        for y in range(150, 370, 34):
            line("#5190c1", f"M{x + 18} {y} q8 -9 16 0", 4)
    rect("white", 0, 10, 300, 58, 22)
    bag = 150
    path("leaf", f"M{bag - 16} 30 H{bag + 16} L{bag + 19} 56 H{bag - 19} Z", edge=4)
    line("ink", f"M{bag - 8} 30 q0 -10 8 -10 q8 0 8 10", 4)
    shine("M14 86 V118", 6)


def _siren(left, right):
    frame(-40, -70, 140, 60)
    if left or right:
        for turn in range(-80, 81, 32):
            with at(50, 30, turn):
                line("#ffe08c", "M0 -62 V-84", 8)
    path("#ff6a55" if left else "red shade", "M14 44 V24 Q14 2 50 2 V44 Z", edge=5)
    path("#7cc4f2" if right else "blue shade", "M50 2 Q86 2 86 24 V44 H50 Z", edge=5)


def siren_red():
    _siren(True, False)


def siren_blue():
    _siren(False, True)


def siren():
    path("red", "M14 44 V24 Q14 2 50 2 Q86 2 86 24 V44 Z")
    rect("iron", 4, 38, 92, 20, 6, edge=5)
    shine("M26 32 Q28 16 40 12", 5)


def gate_box():
    rect("iron", 0, 0, 60, 74, 10, edge=5)
    dot("#9df08a", 30, 20, 9)
    for x in (18, 30, 42):
        for y in (42, 56):
            dot("stone", x, y, 4)


def _watching(x, wide):
    """A camera below the ceiling, that looks to one side or to whoever looks at it."""
    frame(-70, -30, 70, 96)
    rect("iron", -10, -26, 20, 40, 4, edge=5)
    rect("white", -wide / 2, 10, wide, 56, 16)
    circle("iron", x, 40, 21, edge=5)
    circle("#3c4a5c", x, 40, 12, flat=True)
    dot("#9bd2e8", x - 4, 36, 4)


def watcher():
    _watching(0, 84)


def watcher_left():
    _watching(-34, 110)


def watcher_right():
    _watching(34, 110)


# --- paper and money ---

def receipt():
    path("white", "M0 0 H72 V112 L60 102 L48 112 L36 102 L24 112 L12 102 L0 112 Z")
    heart("red", 36, 20, 9, flat=True)
    for i, width in enumerate((46, 32, 40, 26)):
        line("#b9aba0", f"M13 {42 + 13 * i} h{width}", 4)


def bank_note():
    rect("leaf", 0, 0, 124, 66, 8)
    rect("mint", 10, 10, 104, 46, 6, edge=4)
    circle("white", 62, 33, 17, edge=4)
    heart("red", 62, 34, 9, flat=True)
    for x in (24, 100):
        dot("pine", x, 33, 6)


# --- the cash machine ---

def cash_machine():
    """Its screen is 196 x 150 and begins at 52, 96."""
    foot()
    rect("iron", 14, 500, 272, 20, 6)
    rect("teal", 0, 0, 300, 508, 26)
    rect("honey", 30, 18, 240, 56, 16, edge=5)
    for i, x in enumerate((92, 150, 208)):
        circle("butter", x, 46, 17, edge=4)
        star("honey shade", x, 46, 9, flat=True)
    rect("iron", 40, 84, 220, 174, 14)
    rect("#3c4a5c", 52, 96, 196, 150, 10, flat=True)
    for row in range(3):
        for i in range(3):
            rect("cream", 48 + 34 * i, 282 + 30 * row, 26, 22, 6, edge=4)
    rect("iron", 172, 284, 88, 26, 8, edge=5)
    rect("#3c3a4c", 180, 293, 72, 8, 4, flat=True)
    rect("leaf", 172, 326, 38, 38, 10, edge=4)
    rect("red", 222, 326, 38, 38, 10, edge=4)
    rect("iron", 40, 392, 220, 90, 14)
    rect("#3c3a4c", 54, 406, 192, 62, 10, flat=True)
    shine("M16 110 V330", 8)


def money_flap():
    rect("honey", 0, 0, 176, 24, 8, edge=5)
    shine("M14 10 H70", 4)


def _sleeps(count):
    _screen("#3c4a6c", 196, 150)
    path("#ffe08c", "M70 30 Q36 44 40 82 Q52 118 92 112 Q62 100 60 70 Q58 44 70 30 Z", flat=True)
    for x, y, size in ((104, 86, 20), (128, 62, 26), (156, 32, 32))[:count]:
        line("#c8eaf5", f"M{x} {y - size / 2} h{size} l{-size} {size} h{size}", 6)


def bank_sleeps_1():
    _sleeps(1)


def bank_sleeps_2():
    _sleeps(2)


def bank_sleeps_3():
    _sleeps(3)


def _greets(size):
    _screen("#7cc4e0", 196, 150)
    circle("#fff3a0", 98, 75, size + 12, flat=True)
    circle("#fabb4c", 98, 75, size, flat=True)
    if size > 30:
        eyes(98, 68, 32, 6)
        line("ink", "M80 86 Q98 102 116 86", 6)


def bank_wakes_1():
    _greets(12)


def bank_wakes_2():
    _greets(28)


def bank_wakes_3():
    _greets(46)


def bank_code():
    """Each tap brings a star."""
    _screen("#bce4d0", 196, 150)
    circle("#5cb3aa", 98, 38, 20, flat=True)
    line("white", "M90 34 Q90 24 98 24 Q106 24 106 34", 5)
    rect("white", 86, 34, 24, 18, 4, flat=True)
    for i in range(4):
        rect("white", 16 + 42 * i, 78, 38, 46, 8, flat=True)


def _pays(count):
    _screen("#e9f7ef", 196, 150)
    for i in range(count):
        rect("#70aa5a", 34 + 12 * i, 94 - 22 * i, 104, 40, 6, flat=True)
        circle("#fffdf8", 86 + 12 * i, 114 - 22 * i, 11, flat=True)


def bank_pays_3():
    _pays(3)


def bank_pays_2():
    _pays(2)


def bank_pays_1():
    _pays(1)


# --- a toy a day ---

def toy_machine():
    """Its globe is 210 wide, with its middle at 125, 130."""
    foot()
    rect("iron", 44, 470, 162, 20, 6)
    path("pink", "M42 236 H208 L226 460 Q227 476 212 476 H38 Q23 476 24 460 Z")
    circle("#e3f4fa", 125, 130, 116)
    rect("red", 26, 222, 198, 34, 12)
    rect("red", 88, 0, 74, 26, 10)
    rect("white", 70, 276, 110, 92, 14, edge=5)
    rect("iron", 62, 384, 126, 76, 12)
    rect("#3c3a4c", 74, 396, 102, 52, 8, flat=True)


def toy_globe():
    """In front of the capsules."""
    frame(0, 0, 236, 236)
    path("#ffffff55", "M30 100 Q34 46 84 26 Q60 70 54 120 Q42 124 30 100 Z", flat=True)
    shine("M182 190 Q204 168 208 140", 7)


def _capsule(color):
    circle("white", 24, 24, 23, edge=5)
    path(color, "M2 24 Q2 1 24 1 Q46 1 46 24 Z", edge=5)


def capsule_red():
    _capsule("red")


def capsule_blue():
    _capsule("blue")


def capsule_honey():
    _capsule("honey")


def capsule_leaf():
    _capsule("leaf")


def toy_crank():
    joint(40, 40)
    circle("honey", 40, 40, 38, edge=5)
    bar("white", "M16 40 H64", 8)


def toy_waits():
    circle("#9df08a", 12, 12, 11, edge=4)


def toy_taken():
    circle("#ff6a55", 12, 12, 11, edge=4)


def tin_robot():
    rect("sky", 22, 0, 64, 50, 12)
    line("ink", "M54 0 V-18", 6)
    circle("red", 54, -24, 9, edge=4)
    eyes(54, 20, 26, 6)
    line("ink", "M42 38 H66", 5)
    rect("blue", 14, 54, 80, 64, 10)
    heart("honey", 54, 86, 17, flat=True)
    for x in (2, 94):
        rect("iron", x, 62, 14, 42, 6, edge=5)
    for x in (26, 62):
        rect("iron", x, 114, 22, 26, 6, edge=5)


def little_rocket():
    path("red", "M14 92 L-8 124 L20 116 Z M66 92 L88 124 L60 116 Z", edge=5)
    path("white", "M40 -10 Q78 34 64 118 H16 Q2 34 40 -10 Z")
    path("red", "M40 -10 Q56 8 63 32 H17 Q24 8 40 -10 Z", edge=5)
    circle("sky", 40, 60, 15, edge=5)
    path("honey", "M24 120 Q40 158 56 120 Z", edge=5)


def little_dino():
    path("leaf", "M20 46 Q6 20 34 8 Q72 -4 84 22 Q88 40 66 42 L62 54 Q92 70 98 110 L120 126 Q98 136 86 128 H30 Q14 104 32 66 Z")
    for x, y in ((16, 60), (10, 82), (12, 104)):
        path("honey", f"M{x + 10} {y - 10} L{x - 8} {y} L{x + 8} {y + 10} Z", edge=4)
    dot("ink", 62, 20, 5)
    line("ink", "M64 32 Q76 32 80 27", 4)
    shine("M42 84 Q40 104 48 116", 5)


@food("#ec6a57", bites=1)
def lolly():
    bar("white", "M40 70 V132", 5)
    circle("red", 40, 38, 37)
    line("#fbcfc8", "M40 38 q8 -10 14 0 q2 16 -14 18 q-22 -2 -22 -20 q2 -26 26 -26 q28 4 28 30", 7)


# --- time ---

def store_clock():
    """A digital clock."""
    rect("iron", 0, 0, 250, 124, 22)
    rect("#3c3a4c", 16, 16, 218, 92, 12, flat=True)
    shine("M12 44 V76", 5)


def calendar():
    """Its cells are 34 wide and 30 high: five rows of seven, the first one around 33, 95."""
    rect("white", 0, 20, 270, 226, 12)
    rect("red", 0, 20, 270, 52, 12)
    for x in (60, 210):
        bar("iron", f"M{x} 8 V38", 6)
    path("butter", "M112 46 L135 32 L158 46 V62 H112 Z", edge=4)
    for row in range(5):
        for i in range(7):
            rect("#d8ecdf" if (row + i) % 2 else "#f4e6d0", 18 + 34 * i, 82 + 31 * row, 30, 27, 5, flat=True)


def calendar_mark():
    line("red", "M4 16 Q0 2 16 2 Q32 2 32 16 Q32 30 16 30 Q4 30 4 14", 6)


# --- things for sale ---

def dolls_house():
    path("red", "M-10 62 L72 0 L154 62 Z")
    rect("cream", 4, 58, 136, 108, 4)
    for x, y in ((22, 76), (84, 76)):
        rect("sky", x, y, 36, 32, 5, edge=4)
        line("white", f"M{x + 18} {y + 3} V{y + 29}", 4)
    rect("teal", 54, 120, 36, 46, 8, edge=4)
    dot("honey", 82, 144, 4)


def stack_rings():
    bar("wood", "M54 6 V120", 6)
    for i, (color, width) in enumerate((("red", 44), ("honey", 60), ("leaf", 78), ("blue", 96), ("lilac", 110))):
        rect(color, 54 - width / 2, 24 + 22 * i, width, 24, 12, edge=5)
    circle("butter", 54, 12, 13, edge=5)


# --- photographs ---

def camera_table():
    _table(400, "honey", "cream")


def photo_desk():
    _table(440, "blue", "sky")


def hand_camera():
    rect("red", 0, 20, 136, 92, 16)
    rect("red shade", 20, 4, 36, 22, 6, edge=5)
    rect("white", 92, 34, 30, 20, 6, edge=4)
    circle("iron", 56, 68, 33)
    circle("#3c4a5c", 56, 68, 20, flat=True)
    dot("#9bd2e8", 49, 60, 7)
    rect("ink", 22, 16, 92, 5, 2, flat=True)
    shine("M12 44 V82", 6)


def photo_blank():
    """Nobody has taken a picture on it."""
    rect("#cfd6dd", 0, 0, 180, 130, 0, flat=True)
    path("#dfe5ea", "M0 130 L60 60 L96 100 L128 72 L180 130 Z", flat=True)
    circle("#dfe5ea", 136, 36, 16, flat=True)


def photo_card():
    rect("white", 0, 0, 204, 178, 8)


def pin_board():
    rect("oak", 0, 0, 480, 290, 14)
    rect("wood", 18, 18, 444, 254, 6, edge=4)
    for i in range(46):
        x, y = 32 + (i * 97) % 420, 32 + (i * 61) % 228
        dot("#d39a5f", x, y, 4 + i % 3)


def _pin(color):
    line("iron", "M16 26 L12 44", 4)
    circle(color, 18, 16, 14, edge=4)
    shine("M12 14 L16 9", 4)


def pin_red():
    _pin("red")


def pin_blue():
    _pin("blue")


def pin_honey():
    _pin("honey")


def copier():
    """Paper lies on its glass, and copies come out on the left."""
    foot()
    for x in (30, 270):
        rect("iron", x, 330, 40, 18, 6)
    rect("white", 0, 70, 340, 264, 18)
    rect("stone", 22, 190, 296, 56, 8, edge=5)
    rect("stone", 22, 258, 296, 56, 8, edge=5)
    for y in (214, 282):
        bar("white", f"M140 {y} H200", 5)
    path("iron", "M10 30 H330 L344 78 H-4 Z")
    path("#bfe4ef", "M34 40 H306 L314 68 H26 Z", flat=True)
    rect("#3c3a4c", 34, 104, 130, 46, 8, flat=True)
    circle("leaf", 262, 128, 28, edge=5)
    path("white", "M250 112 H266 L276 122 V144 H250 Z", flat=True)
    shine("M14 100 V170", 7)


def copier_light():
    """Runs along below the paper."""
    rect("#f4ffb8", 0, 0, 22, 34, 6, flat=True)


def copier_lip():
    path("stone", "M0 0 H150 L164 30 H-14 Z")


def desk_camera():
    bar("iron", "M52 92 V128", 9)
    rect("iron", 12, 122, 80, 14, 6, edge=5)
    rect("lilac", 0, 20, 104, 74, 16)
    rect("iron", 34, 4, 36, 20, 6, edge=5)
    circle("iron", 52, 56, 28, edge=5)
    circle("#3c4a5c", 52, 56, 16, flat=True)
    dot("#9bd2e8", 46, 50, 6)
    dot("#ff6a55", 88, 34, 5)


def photo_screen():
    """Its screen is 180 x 130 and begins at 15, 15."""
    rect("iron", 84, 154, 42, 34, 4)
    rect("iron", 44, 182, 122, 16, 7)
    rect("white", 0, 0, 210, 160, 16)
    rect("#3c4a5c", 15, 15, 180, 130, 4, flat=True)


def photo_screen_waits():
    rect("#8ec9e8", 0, 0, 180, 130, 4, flat=True)
    circle("#ffe08c", 90, 65, 34, flat=True)
    for x in (78, 102):
        dot("ink", x, 58, 6)
    line("ink", "M74 74 Q90 90 106 74", 6)


def printer():
    """Its paper comes out above."""
    path("white", "M6 34 H154 L166 104 Q168 116 156 116 H4 Q-8 116 -6 104 Z")
    rect("#3c3a4c", 18, 34, 124, 12, 5, flat=True)
    rect("stone", 24, 72, 112, 24, 6, edge=4)
    dot("#9df08a", 138, 60, 6)


def print_card():
    rect("white", 0, 0, 106, 104, 4, edge=5)


def photo_corner():
    """A curtain to be photographed in front of."""
    frame(-6, -6, 346, 460)
    path("#f7c9bd", "M10 20 H330 V440 H10 Z", flat=True)
    for i in range(8):
        path("#f3b5a6" if i % 2 else "#f9d5cb", f"M{10 + 40 * i} 20 h40 l-6 420 h-30 Z", flat=True)
    for x, y in ((60, 110), (170, 70), (280, 120), (110, 230), (230, 240), (60, 350), (170, 370), (280, 340)):
        star("#fff3d6", x, y, 16, flat=True)
    bar("oak", "M0 14 H340", 9)
    for x in (-2, 342):
        circle("honey", x, 14, 11, edge=4)


def podium():
    foot()
    path("red", "M30 0 H430 L460 54 H0 Z")
    rect("oak", 0, 54, 460, 54, 8)
    for i in range(9):
        circle("butter", 34 + 49 * i, 81, 11, edge=4)


def stage_screen():
    """Its screen is 320 x 200 and begins at 20, 20. The cords come from above the view."""
    joint(180, 89.5)
    for x in (70, 290):
        line("ink", f"M{x} 0 V-110", 7)
    rect("iron", 0, 0, 360, 240, 16)
    rect("#3c4a5c", 20, 20, 320, 200, 6, flat=True)
    path("#5f7288", "M146 84 L214 120 L146 156 Z", flat=True)
    dot("#ff6a55", 180, 230, 5)


def stage_film():
    """As large as what its camera draws."""
    rect("#000000", 0, 0, 320, 200, 0, flat=True)


# --- new faces and new hair ---

def _salon_chair(color):
    frame(-80, -110, 80, 120)
    joint(0, 32)
    rect(color, -58, -104, 116, 150, 30)
    rect("white", -38, -88, 76, 90, 20, edge=4)
    rect("iron", -12, 60, 24, 44, 4, edge=5)
    rect("iron", -52, 98, 104, 18, 9, edge=5)
    rect(color, -68, 24, 136, 44, 18)
    shine("M-46 -60 Q-46 -82 -30 -90", 6)


def sticker_chair():
    _salon_chair("teal")


def hair_chair():
    _salon_chair("pink")


def sticker_machine():
    """Its screen is 190 x 170 and begins at 25, 25."""
    foot()
    rect("iron", 92, 210, 56, 210, 8)
    rect("iron", 34, 412, 172, 26, 12)
    rect("teal", 0, 0, 240, 300, 28)
    rect("iron", 15, 15, 210, 190, 18)
    rect("#3c4a5c", 25, 25, 190, 170, 12, flat=True)
    shine("M14 230 V270", 6)


def sticker_screen_off():
    _screen("#3c4a5c", 190, 170, 12)


def sticker_screen_on():
    """A face without anything on it, as large as those of people."""
    _screen("#e4f3f0", 190, 170, 12)
    ellipse("#fbdcc4", 95, 92, 68, 66, flat=True)
    for x in (67, 123):
        dot("#5b3a2e", x, 85, 7)
    line("#5b3a2e", "M82 122 Q95 132 108 122", 5)


def salon_arrow():
    """Points to the right."""
    circle("white", 0, 0, 26, edge=5)
    path("teal", "M-7 -13 L13 0 L-7 13 Z", flat=True)


def face_button():
    circle("honey", 0, 0, 30, edge=5)
    star("white", 0, 0, 17, flat=True)


def _on_face():
    """Its middle lies between the eyes."""
    joint(0, 0)


def sticker_hearts():
    _on_face()
    for x in (-42, 42):
        heart("red", x, 26, 17, edge=4)


def sticker_cat():
    _on_face()
    path("pink", "M-9 12 H9 L0 24 Z", edge=4)
    for side in (-1, 1):
        for y in (14, 26, 38):
            line("ink", f"M{side * 26} {24 + (y - 24) // 3} L{side * 62} {y}", 4)


def face_star():
    _on_face()
    star("honey", 30, -2, 30, edge=5)
    dot("ink", 30, 0, 6)


def sticker_moustache():
    _on_face()
    path("oak", "M0 26 Q-14 18 -26 26 Q-40 38 -56 24 Q-50 48 -26 46 Q-8 44 0 36 Q8 44 26 46 Q50 48 56 24 Q40 38 26 26 Q14 18 0 26 Z", edge=4)


def sticker_butterfly():
    _on_face()
    for flip in (False, True):
        with at(0, 0, flip=flip):
            path("lilac", "M8 0 Q24 -36 54 -28 Q64 -4 40 8 Q58 14 48 34 Q26 40 8 12 Z", edge=4)
            dot("butter", 36, -12, 7)


def hair_machine_back():
    """Behind its window."""
    foot()
    frame(0, 0, 290, 440)
    rect("#f7e3ea", 40, 30, 210, 230, 20, flat=True)


def hair_machine():
    """Its window is 186 x 206 and begins at 52, 42."""
    foot()
    frame(0, 0, 290, 440)
    rect("iron", 60, 408, 170, 28, 12)
    path("pink", "M10 36 Q10 6 40 6 H250 Q280 6 280 36 V390 Q280 416 254 416 H36 Q10 416 10 390 Z M52 62 V228 Q52 248 72 248 H218 Q238 248 238 228 V62 Q238 42 218 42 H72 Q52 42 52 62 Z")
    rect("white", 36, 276, 218, 104, 18, edge=5)
    shine("M24 60 V200", 6)


def hair_logo():
    """Scissors and a comb."""
    rect("#f7e3ea", 0, 0, 186, 206, 12, flat=True)
    with at(70, 96, 20):
        for side in (-1, 1):
            with at(0, 0, 16 * side):
                path("stone", "M-6 10 L0 -66 L6 10 Z", edge=4)
            circle("red", 17 * side, 30, 14, edge=5)
            circle("#f7e3ea", 17 * side, 30, 6, flat=True)
    with at(136, 104, 12):
        rect("honey", -14, -60, 16, 120, 6, edge=4)
        for y in range(-48, 52, 14):
            rect("honey", 0, y, 22, 7, 2, edge=3)


def hair_hood():
    """Its lower rim comes to the forehead, and its rod from the ceiling."""
    frame(-100, -700, 100, 20)
    joint(0, 0)
    line("ink", "M0 -104 V-700", 16)
    line("#a9acbf", "M0 -104 V-700", 7)
    path("lilac", "M-92 0 Q-92 -108 0 -108 Q92 -108 92 0 Z")
    rect("white", -98, -12, 196, 26, 12, edge=5)
    shine("M-64 -34 Q-56 -76 -24 -88", 7)


def _hood_lamps(lit):
    frame(-100, -190, 100, 20)
    joint(0, 0)
    for i, (x, y) in enumerate(((-56, -36), (-22, -62), (22, -62), (56, -36))):
        circle("#fff3a0" if i % 2 == lit or lit == 2 else "#a48bcb", x, y, 10, edge=4)


def hood_lamps_1():
    _hood_lamps(0)


def hood_lamps_2():
    _hood_lamps(1)


def hood_lamps_all():
    _hood_lamps(2)


def hair_button():
    circle("leaf", 0, 0, 30, edge=5)
    line("white", "M-13 0 L-3 11 L15 -11", 8)


def store_mirror():
    """Its glass is 190 x 300, in the middle."""
    rect("honey", 0, 0, 240, 350, 40)
    rect("#d7eef5", 25, 25, 190, 300, 24, flat=True)


def mirror_glint():
    line("#ffffff", "M0 74 L64 0 M6 120 L112 -2", 9)


def mirror_film():
    rect("#000000", 0, 0, 190, 300, 0, flat=True)


def mirror_rim():
    """In front of what it shows."""
    path("honey", "M0 40 Q0 0 40 0 H200 Q240 0 240 40 V310 Q240 350 200 350 H40 Q0 350 0 310 Z M25 49 V301 Q25 325 49 325 H191 Q215 325 215 301 V49 Q215 25 191 25 H49 Q25 25 25 49 Z")


# --- to write, to spray and to paint ---

def chalkboard():
    """Its board is 440 x 250 and begins at 22, 22."""
    rect("oak", 0, 0, 484, 294, 14)
    rect("#3f6b5c", 22, 22, 440, 250, 6, flat=True)
    rect("wood", -8, 288, 500, 22, 8)


def _chalk(color):
    """It writes with its lower end."""
    joint(0, 0)
    rect(color, -8, -56, 16, 56, 7, edge=4)


def chalk_white():
    _chalk("#fffdf8")


def chalk_red():
    _chalk("#f9a08f")


def chalk_yellow():
    _chalk("#ffe27a")


def sponge():
    rect("honey", -38, -20, 76, 36, 12, edge=5)
    for x, y in ((-20, -6), (0, 4), (18, -8), (26, 6)):
        dot("honey shade", x, y, 4)


def brick_wall():
    """440 x 240."""
    frame(0, 0, 440, 240)
    rect("#e3b9a0", 0, 0, 440, 240, 0, flat=True)
    for row in range(8):
        for i in range(-1, 7):
            color = ("#f0cdb6", "#ecc4ab", "#f4d6c2")[(i * 2 + row) % 3]
            rect(color, 70 * i + 35 * (row % 2) + 3, 30 * row + 3, 64, 24, 4, flat=True)


def wall_edge():
    """Around the bricks."""
    frame(-14, -14, 454, 254)
    bar("stone", "M-4 -4 H444 V244 H-4 Z", 10)


def graffiti_roses():
    """As large as the wall."""
    frame(0, 0, 440, 240)
    for i, (x, y, r) in enumerate(((60, 60, 40), (170, 46, 34), (280, 66, 42), (392, 50, 36), (112, 158, 42), (226, 168, 38), (338, 160, 42), (30, 200, 30), (420, 206, 30))):
        for turn in (30, 150, 265):
            with at(x, y, turn):
                path("leaf", f"M{r * 0.8} 0 Q{r * 1.3} {-r * 0.5} {r * 1.7} 0 Q{r * 1.3} {r * 0.5} {r * 0.8} 0 Z", edge=4)
        circle(("red", "pink", "orange")[i % 3], x, y, r, edge=5)
        line("#fff3ee", f"M{x} {y} q{r * 0.3} {-r * 0.35} {r * 0.5} 0 q0 {r * 0.6} {-r * 0.55} {r * 0.5} q{-r * 0.7} {-r * 0.1} {-r * 0.6} {-r * 0.7} q{r * 0.2} {-r * 0.6} {r * 0.8} {-r * 0.45}", 5)


def graffiti_fish():
    frame(0, 0, 440, 240)
    rect("#a9def0", 0, 0, 440, 240, 0, flat=True)
    for y in range(20, 240, 44):
        line("#d5f1f9", "M0 %d %s" % (y, " ".join("q22 -16 44 0 q22 16 44 0" for _ in range(5))), 6)
    for x, y, color, flip in ((90, 70, "orange", False), (270, 56, "honey", True), (180, 166, "pink", False), (360, 170, "lilac", True)):
        with at(x, y, flip=flip):
            path(color, "M-50 0 Q-10 -44 40 0 L66 -22 V22 L40 0 Q-10 44 -50 0 Z", edge=5)
            dot("ink", -24, -6, 5)


def spray_stamp():
    """Soft at its rim."""
    frame(0, 0, 80, 80)
    for r, alpha in ((39, "30"), (35, "50"), (31, "80"), (26, "c0"), (20, "ff")):
        circle("#ffffff" + alpha, 40, 40, r, flat=True)


def _spray_can(color, print_):
    rect("iron", 14, -14, 26, 18, 5, edge=5)
    dot("ink", 18, -8, 3)
    path("stone", "M6 18 Q8 2 27 2 Q46 2 48 18 Z", edge=5)
    rect(color, 0, 16, 54, 104, 10)
    rect("white", 0, 44, 54, 46, 0, edge=4)
    print_()
    shine("M10 26 V36", 5)


def spray_roses():
    _spray_can("red", lambda: (circle("red", 27, 67, 15, edge=4), line("#fff3ee", "M27 67 q4 -5 7 0 q0 8 -8 6 q-8 -4 -3 -12", 3)))


def spray_fish():
    _spray_can("blue", lambda: path("orange", "M10 67 Q22 54 36 67 L45 59 V75 L36 67 Q22 80 10 67 Z", edge=4))


def picket_fence():
    """White: it gets its colour in the game."""
    foot()
    for y in (62, 170):
        rect("bare", 0, y, 400, 24, 6)
    for i in range(7):
        x = 8 + 57 * i
        path("bare", f"M{x} 36 L{x + 21} 6 L{x + 42} 36 V230 H{x} Z")


def _paint_brush(color):
    rect("wood", 34, 62, 20, 74, 8, edge=5)
    rect("iron", 14, 42, 60, 28, 6, edge=5)
    path(color, "M14 44 V12 Q22 -2 32 8 Q44 -8 54 6 Q68 -4 74 12 V44 Z", edge=5)


def brush_green():
    _paint_brush("leaf")


def brush_blue():
    _paint_brush("blue")


def paint_table():
    _table(300, "lilac", "white")


# --- the stall ---

def stall():
    """Its back begins at 30, 90, and its counter at 352."""
    foot()
    rect("#fdf3e0", 26, 60, 408, 330, 0, flat=True)
    for x in (22, 422):
        rect("oak", x, 50, 20, 470, 6, edge=5)
    rect("wood", 6, 372, 448, 150, 10)
    for i in range(5):
        rect("honey", 22 + 84 * i, 400, 74, 104, 8, edge=4)
    rect("white", -6, 352, 472, 40, 14)
    for i in range(8):
        path("teal" if i % 2 else "white", f"M{-8 + 59.5 * i} 20 h59.5 v66 q-30 34 -59.5 0 Z", edge=5)
    rect("teal", -16, 0, 492, 32, 10)


def _sign_on_string(color):
    line("ink", "M44 -14 L20 6 M44 -14 L68 6", 4)
    rect(color, 0, 4, 88, 44, 10, edge=5)


def tag_price():
    _sign_on_string("cream")
    circle("honey", 26, 26, 12, edge=4)
    line("oak", "M50 20 H76 M50 32 H68", 5)


def tag_bought():
    _sign_on_string("leaf")
    line("white", "M28 26 L40 38 L62 14", 8)


def tag_gone():
    _sign_on_string("stone")
    line("white", "M32 14 L56 38 M56 14 L32 38", 8)


def umbrella():
    bar("oak", "M64 10 V126 Q64 142 80 142 Q94 142 94 128", 7)
    path("red", "M0 66 Q6 8 64 6 Q122 8 128 66 Q112 52 96 64 Q80 52 64 64 Q48 52 32 64 Q16 52 0 66 Z")
    path("white", "M42 58 Q46 18 64 8 Q82 18 86 58 Q74 54 64 64 Q54 54 42 58 Z", edge=4)
    dot("ink", 64, 4, 5)
    shine("M16 46 Q22 26 36 20", 5)


def guitar():
    rect("oak", 44, -4, 18, 80, 4, edge=5)
    rect("brown", 38, -22, 30, 26, 6, edge=5)
    path("honey", "M53 56 Q88 52 84 82 Q80 96 90 108 Q104 150 53 152 Q2 150 16 108 Q26 96 22 82 Q18 52 53 56 Z")
    circle("brown", 53, 100, 14, edge=4)
    rect("brown", 38, 128, 30, 8, 3, edge=3)
    line("white", "M49 0 V130 M57 0 V130", 2)


def binoculars():
    for x in (0, 62):
        path("iron", f"M{x + 6} 6 H{x + 36} L{x + 44} 70 H{x - 2} Z")
        ellipse("sky", x + 21, 70, 23, 9, edge=5)
        rect("ink", x + 6, -6, 30, 14, 5, edge=4)
    rect("teal", 36, 18, 32, 22, 6, edge=5)
    shine("M12 18 L8 50", 5)


# --- the cheque ---

def cheque():
    rect("cream", 0, 0, 1000, 480, 26)
    rect("white", 26, 26, 948, 428, 16, edge=5)
    for x in range(60, 950, 46):
        dot("#bce4d0", x, 54, 7)
        dot("#bce4d0", x, 426, 7)
    rect("#eaf6ee", 60, 92, 250, 250, 24, edge=5)
    circle("honey", 400, 150, 34, edge=5)
    star("butter", 400, 150, 19, flat=True)
    line("#8fc8b2", "M400 330 H930", 6)
    line("#ec6a57", "M372 316 L392 336 M392 316 L372 336", 7)


def signature():
    """As sharp as what is written on it."""
    rect("#ffffff00", 0, 0, 800, 450, 0, flat=True)


# --- looking into bags ---

def scanner_belt():
    """Six units long, with room for three buttons."""
    foot()
    rect("iron", 40, 190, 50, 30, 6)
    rect("iron", 510, 190, 50, 30, 6)
    rect("sky", 0, 30, 600, 166, 22)
    rect("white", 120, 74, 360, 100, 22, edge=5)
    rect("iron", -6, 0, 612, 44, 20)
    for x in range(24, 590, 46):
        circle("stone", x, 22, 12, edge=4)


def scanner_back():
    """Seen where bags go in and come out."""
    rect("#3c4a5c", 0, 0, 250, 250, 20, flat=True)
    rect("#55657a", 16, 16, 218, 234, 12, flat=True)


def scanner_front():
    """A tunnel. What is in it shows through its window."""
    path("blue", "M0 40 Q0 0 40 0 H230 Q270 0 270 40 V262 H0 Z M50 74 V206 Q50 222 66 222 H204 Q220 222 220 206 V74 Q220 58 204 58 H66 Q50 58 50 74 Z")
    for x in (16, 254):
        for y in (24, 244):
            dot("#5b3a2e88", x, y, 5)
    shine("M20 80 V170", 7)


def scanner_glass():
    rect("#8fe0c055", 0, 0, 172, 166, 16, flat=True)
    line("#ffffff77", "M20 120 L90 20 M40 140 L126 18", 7)


def scanner_tray():
    rect("stone", 0, 0, 190, 26, 10)


def scanner_screen():
    """Its glass is 150 x 96 and begins at 13, 13."""
    rect("iron", 76, 118, 26, 34, 4)
    rect("iron", 0, 0, 176, 122, 14)
    rect("#3c4a5c", 13, 13, 150, 96, 6, flat=True)


def scan_waits():
    _screen("#4f7fa0", 150, 96, 6)
    path("#9bd2e8", "M44 40 H106 V78 H44 Z", flat=True)
    line("#9bd2e8", "M60 40 Q60 22 75 22 Q90 22 90 40", 6)


def scan_good():
    _screen("#70c08a", 150, 96, 6)
    line("#ffffff", "M48 48 L68 68 L106 26", 13)


def scan_metal():
    _screen("#e0564a", 150, 96, 6)
    path("#ffffff", "M75 10 L138 84 H12 Z", flat=True)
    line("#e0564a", "M75 36 V58", 9)
    dot("#e0564a", 75, 72, 5)


def scan_scissors():
    _screen("#e0564a", 150, 96, 6)
    for side in (-1, 1):
        with at(75, 50, 24 * side):
            line("#ffffff", "M0 -38 V16", 8)
            line("#ffffff", "M0 18 q-10 2 -9 12 q4 9 11 5 q9 -8 -2 -17", 6)


def scan_light_off():
    frame(-30, -40, 70, 30)
    path("red", "M0 26 V16 Q0 0 20 0 Q40 0 40 16 V26 Z", edge=5)


def scan_light_on():
    frame(-30, -40, 70, 30)
    for turn in (-60, -20, 20, 60):
        with at(20, 16, turn):
            line("#ffe08c", "M0 -26 V-42", 7)
    path("#ff8a70", "M0 26 V16 Q0 0 20 0 Q40 0 40 16 V26 Z", edge=5)


def scanner_button():
    circle("leaf", 0, 0, 30, edge=5)
    circle("white", -4, -4, 11, edge=4)
    line("ink", "M5 5 L14 14", 7)
