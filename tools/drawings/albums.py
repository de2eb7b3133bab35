"""Albums with stickers, and the packs that these come in."""

import menu
from words import *


# --- stickers: all of one size, with a white rim ---

def _sticker(*outlines):
    frame(0, 0, 240, 240)
    for color, width in (("#5b3a2e33", 34), ("white", 28)):
        for outline in outlines:
            line(color, outline, width)
    for outline in outlines:
        path("white", outline, flat=True)


def _round(x, y, r):
    k = r * 0.5523
    return (f"M{x - r} {y} C{x - r} {y - k} {x - k} {y - r} {x} {y - r} C{x + k} {y - r} {x + r} {y - k} {x + r} {y} "
            f"C{x + r} {y + k} {x + k} {y + r} {x} {y + r} C{x - k} {y + r} {x - r} {y + k} {x - r} {y} Z")


def sticker_car():
    body = "M28 162 V126 Q28 110 46 108 L72 70 Q80 58 96 58 H144 Q158 58 168 70 L194 108 Q212 112 212 130 V162 Q212 172 200 172 H40 Q28 172 28 162 Z"
    _sticker(body, _round(74, 172, 26), _round(166, 172, 26))
    path("red", body)
    path("sky", "M66 108 L88 78 Q92 74 98 74 H114 V108 Z", edge=4)
    path("sky", "M126 108 V74 H142 Q148 74 152 78 L174 108 Z", edge=4)
    circle("butter", 200, 134, 9, edge=4)
    for x in (74, 166):
        circle("iron", x, 172, 24)
        circle("white", x, 172, 9, edge=4)
    shine("M44 128 H70")


def sticker_tree():
    crown = "M120 26 C156 22 176 46 172 66 C204 70 212 110 188 126 C182 154 148 158 120 148 C92 158 58 154 52 126 C28 110 36 70 68 66 C64 46 84 22 120 26 Z"
    _sticker(crown, "M104 140 H136 V212 H104 Z")
    path("oak", "M106 130 H134 L142 212 H98 Z")
    path("leaf", crown)
    for x, y in ((88, 92), (140, 70), (158, 112), (112, 124)):
        circle("red", x, y, 10, edge=4)
    shine("M62 92 C64 84 70 80 78 78")


def sticker_house():
    roof = "M24 112 L120 30 L216 112 Z"
    _sticker(roof, "M46 112 H194 V208 H46 Z")
    rect("butter", 46, 104, 148, 104, r=6)
    rect("iron", 158, 44, 22, 46, r=3, edge=5)
    path("red", roof)
    rect("blue", 68, 140, 40, 68, r=18, edge=5)
    dot("butter", 98, 176, 4)
    rect("sky", 130, 136, 44, 40, r=6, edge=5)
    line("ink", "M152 136 V176 M130 156 H174", 4)
    heart("pink", 120, 80, 13, edge=4)


def sticker_sun():
    _sticker(_round(120, 120, 84))
    for turn in range(0, 360, 45):
        with at(120, 120, turn=turn):
            path("orange", "M-14 -62 L0 -90 L14 -62 Z", edge=5)
    circle("butter", 120, 120, 58)
    eyes(120, 112, 42, 7)
    smile(120, 128, 40, 5)
    for x in (82, 158):
        dot("pink", x, 130, 9)


def sticker_cat():
    head = "M56 50 L92 72 H148 L184 50 Q196 110 186 136 C176 176 64 176 54 136 Q44 110 56 50 Z"
    _sticker(head, "M76 150 H164 V206 H76 Z")
    path("orange", "M76 212 C66 160 92 150 120 150 C148 150 174 160 164 212 Z")
    path("orange", head)
    for x, turn in ((74, -1), (166, 1)):
        path("pink", f"M{x - 8 * turn} 66 L{x - 4 * turn} 92 L{x + 18 * -turn} 80 Z", flat=True)
    eyes(120, 112, 56, 9)
    path("pink", "M112 128 H128 L120 138 Z", edge=4)
    line("ink", "M120 138 Q112 150 102 144 M120 138 Q128 150 138 144 M52 124 L28 118 M52 138 L30 142 M188 124 L212 118 M188 138 L210 142", 4)
    line("orange shade", "M120 74 V90 M104 76 V86 M136 76 V86", 6)


def sticker_bell():
    body = "M120 40 C168 40 172 92 176 130 Q180 156 202 170 V182 H38 V170 Q60 156 64 130 C68 92 72 40 120 40 Z"
    _sticker(body, _round(120, 192, 18), _round(120, 38, 14))
    circle("honey", 120, 36, 13, edge=5)
    circle("oak", 120, 190, 17)
    path("honey", body)
    line("honey shade", "M64 136 H176", 8)
    shine("M88 92 C90 76 96 68 106 64", 9)


def sticker_flower():
    _sticker(_round(120, 92, 66), "M108 150 H132 V212 H108 Z", "M66 176 Q92 160 118 200 Q84 208 66 176 Z")
    bar("leaf", "M120 140 V206", 12)
    path("leaf", "M118 204 C84 212 66 196 58 172 C90 166 112 180 118 204 Z", edge=5)
    for turn in range(0, 360, 60):
        with at(120, 92, turn=turn):
            ellipse("pink", 0, -40, 24, 30)
    circle("butter", 120, 92, 24)
    eyes(120, 90, 18, 4)
    smile(120, 96, 14, 3)


def sticker_butterfly():
    left = "M114 116 C84 40 26 44 30 84 C32 116 60 124 76 126 C44 132 42 182 76 188 C100 190 112 150 114 130 Z"
    right = "M126 116 C156 40 214 44 210 84 C208 116 180 124 164 126 C196 132 198 182 164 188 C140 190 128 150 126 130 Z"
    _sticker(left, right)
    for wing in (left, right):
        path("blue", wing)
    for x in (66, 174):
        circle("butter", x, 86, 14, edge=4)
        circle("pink", x + (8 if x < 120 else -8), 160, 10, edge=4)
    line("ink", "M116 76 Q104 52 90 50 M124 76 Q136 52 150 50", 5)
    rect("night", 110, 74, 20, 100, r=10, edge=5)


def sticker_snail():
    foot_ = "M24 196 C30 178 60 182 76 180 C52 150 40 120 48 96 L78 96 C84 130 104 156 140 178 H206 Q222 196 204 200 H36 Z"
    _sticker(foot_, _round(146, 128, 58))
    line("ink", "M52 100 L42 66 M70 98 L78 66", 5)
    dot("ink", 42, 64, 6)
    dot("ink", 78, 64, 6)
    path("butter", foot_)
    circle("lilac", 146, 128, 56)
    line("lilac shade", "M146 128 C146 112 168 112 170 132 C172 156 128 164 118 134 C110 98 158 78 182 108", 9)
    eyes(62, 114, 16, 4)
    smile(62, 122, 12, 3)


def sticker_mushroom():
    cap = "M28 128 C28 20 212 20 212 128 Q212 142 196 142 H44 Q28 142 28 128 Z"
    _sticker(cap, "M86 140 H154 V206 H86 Z")
    path("white", "M88 132 H152 C150 170 158 190 164 208 H76 C82 190 90 170 88 132 Z")
    path("red", cap)
    for x, y, r in ((78, 94, 15), (130, 70, 18), (172, 108, 13), (118, 118, 9)):
        circle("white", x, y, r, edge=4)
    eyes(120, 166, 26, 5)
    smile(120, 174, 18, 4)


def sticker_ladybird():
    _sticker(_round(120, 132, 76), _round(120, 66, 30))
    line("ink", "M106 48 Q96 28 84 28 M134 48 Q144 28 156 28", 5)
    circle("night", 120, 72, 34)
    circle("red", 120, 136, 72)
    line("ink", "M120 66 V206", 6)
    for x, y, r in ((84, 112, 13), (156, 112, 13), (78, 158, 11), (162, 158, 11), (100, 186, 8), (140, 186, 8)):
        dot("ink", x, y, r)
    for x in (106, 134):
        dot("white", x, 56, 7)
        dot("ink", x, 56, 3)
    shine("M64 122 C66 106 74 96 84 90")


def sticker_bee():
    body = _round(120, 136, 62)
    _sticker(body, _round(82, 72, 34), _round(158, 72, 34))
    for x, turn in ((84, -24), (156, 24)):
        with at(x, 76, turn=turn):
            ellipse("sky", 0, 0, 28, 42)
    ellipse("butter", 120, 138, 74, 58)
    path("ink", "M104 82 H124 V194 H104 Z", flat=True)
    path("ink", "M142 86 H160 V188 H142 Z", flat=True)
    ellipse("#00000000", 120, 138, 74, 58, edge=6, flat=True)
    eyes(76, 128, 24, 6)
    smile(76, 142, 18, 4)


# --- the book ---

def _cover(color, band, print_):
    frame(-3, -3, 463, 563)
    rect("white", 14, 20, 446, 540, r=22)
    rect(color, 0, 0, 446, 548, r=30)
    rect(band, 0, 0, 58, 548, r=26, edge=5)
    circle("cream", 252, 220, 150, edge=6)
    with at(132, 100):
        print_()
    shine("M84 40 H150")


def cover_town():
    _cover("blue", "blue shade", _small_town)
    frame(-3, -3, 463, 563)


def _small_town():
    for x, color, roof, top in ((16, "butter", "red", 110), (92, "pink", "teal", 76), (168, "mint", "orange", 118)):
        rect(color, x, top, 66, 206 - top, r=4, edge=5)
        path(roof, f"M{x - 8} {top} L{x + 33} {top - 44} L{x + 74} {top} Z", edge=5)
        rect("sky", x + 20, top + 22, 26, 26, r=4, edge=4)


def cover_garden():
    _cover("leaf", "leaf shade", _small_garden)
    frame(-3, -3, 463, 563)


def _small_garden():
    for x, y, color in ((62, 120, "pink"), (178, 126, "lilac"), (120, 70, "butter")):
        bar("pine", f"M{x} {y} V214", 8, edge=4)
        for turn in range(0, 360, 72):
            with at(x, y, turn=turn):
                ellipse(color, 0, -26, 18, 22, edge=5)
        circle("honey", x, y, 14, edge=4)


def book():
    """What lies below the pages."""
    stretched(40)
    rect("brown", 0, 0, 160, 160, r=34)


def _page(sky, *ground, left):
    """A landscape that stickers belong into. Its inner edge is darker."""
    frame(0, 0, 700, 700)
    rect("white", 0, 0, 700, 700, r=18, flat=True)
    rect(sky, 22, 22, 656, 656, r=26, flat=True)
    for color, high in ground:
        path(color, f"M22 {high} C190 {high - 60} 420 {high + 50} 678 {high - 20} V652 Q678 678 652 678 H48 Q22 678 22 652 Z", flat=True)
    edge = ("#5b3a2e00", "#5b3a2e44") if left else ("#5b3a2e44", "#5b3a2e00")
    wash(620 if left else 0, 0, 700 if left else 80, 700, *edge, way="across")


def _clouds(*places):
    for x, y in places:
        for dx, dy, r in ((-44, 8, 26), (0, -8, 38), (46, 6, 28)):
            dot("#ffffffaa", x + dx, y + dy, r)


def page_street():
    _page("#dcf1f7", ("#c5e2ad", 430), ("#cfc6d6", 520), left=True)
    _clouds((170, 110), (500, 160))
    for x in range(70, 640, 130):
        rect("#ffffff", x, 600, 70, 14, r=7, flat=True)


def page_hill():
    _page("#dcf1f7", ("#b9dc9f", 400), ("#a5cf88", 540), left=False)
    _clouds((520, 110))
    line("#f0d8b2", "M330 690 C300 620 420 560 360 470", 46)


def page_roofs():
    _page("#ffe9d6", left=True)
    for x, high, color in ((22, 520, "#e9b7a4"), (230, 470, "#d9a3b5"), (450, 540, "#c9b0d8")):
        path(color, f"M{x} {high} L{x + 110} {high - 80} L{x + 220} {high} V650 H{x} Z", flat=True)
    _page_frame(left=True)


def page_tower():
    _page("#d6dcf3", ("#b3bde0", 560), left=False)
    path("#c9b0d8", "M230 560 V250 L350 130 L470 250 V560 Z", flat=True)
    for x, y in ((120, 120), (580, 160), (150, 300), (560, 350)):
        star("#fff6c4", x, y, 18, flat=True)


def page_bed():
    _page("#e6f5ea", ("#a5cf88", 470), ("#b98a63", 580), left=True)
    _clouds((500, 120))


def page_path():
    _page("#e6f5ea", ("#b9dc9f", 380), ("#a5cf88", 560), left=False)
    for x, y in ((150, 610), (300, 590), (450, 620), (590, 580)):
        dot("#dcd1c6", x, y, 34)


def page_wood():
    _page("#dbe9d3", ("#9cc48e", 520), left=True)
    for x in (90, 330, 600):
        path("#b79c86", f"M{x - 22} 560 V60 H{x + 22} V560 Z", flat=True)
    _page_frame(left=True)


def page_pond():
    _page("#dcf1f7", ("#b9dc9f", 400), left=False)
    ellipse("#9bd2e8", 350, 570, 250, 70, flat=True)


def _page_frame(left):
    """Over what would stand out."""
    path("white", "M0 0 H700 V700 H0 Z M48 22 Q22 22 22 48 V652 Q22 678 48 678 H652 Q678 678 678 652 V48 Q678 22 652 22 Z", flat=True)
    wash(620 if left else 0, 0, 700 if left else 80, 700, *(("#5b3a2e00", "#5b3a2e44") if left else ("#5b3a2e44", "#5b3a2e00")), way="across")


def place():
    """Where a sticker belongs."""
    for turn in range(0, 360, 24):
        with at(122, 122, turn=turn):
            line("#ffffffee", "M-12 -110 Q0 -113 12 -110", 9)
    circle("#ffffff66", 122, 122, 100, flat=True)


def spine():
    """The shadow that a page throws while it turns."""
    frame(0, 0, 200, 700)
    wash(0, 0, 100, 700, "#3a241c00", "#3a241c88", way="across")
    wash(100, 0, 200, 700, "#3a241c88", "#3a241c00", way="across")


def beam():
    """Light that runs over a page."""
    frame(0, 0, 160, 1100)
    wash(0, 0, 80, 1100, "#fffdf800", "#fffdf8cc", way="across")
    wash(80, 0, 160, 1100, "#fffdf8cc", "#fffdf800", way="across")


# --- cards ---

def _card(color, rim):
    frame(-3, -3, 303, 403)
    rect(rim, 0, 0, 300, 400, r=36)
    rect(color, 20, 20, 260, 360, r=24, edge=5)


def _back(color, rim):
    _card(color, rim)
    for x, y in ((80, 90), (220, 90), (80, 310), (220, 310)):
        star("#ffffff66", x, y, 26, flat=True)
    circle("white", 150, 200, 64, edge=5)
    star(rim, 150, 198, 44, edge=5)


def card_common():
    _card("cream", "blue")


def card_common_back():
    _back("sky", "blue")


def card_rare():
    _card("cream", "lilac")


def card_rare_back():
    _back("pink", "lilac")


def card_golden():
    _card("cream", "honey")


def card_golden_back():
    _back("butter", "honey")


# --- packs: whole, and torn into two pieces of the same size ---

def _pack(color, mark, top=True, bottom=True):
    frame(-5, -5, 265, 365)  # room for smooth edges on a wheel that turns
    tear = "L260 92 L232 80 L204 94 L176 78 L148 92 L120 78 L92 94 L64 80 L36 94 L0 82"
    if top and bottom:
        path(color, "M0 0 H260 V360 H0 Z")
    elif top:
        path(color, f"M0 0 H260 {tear} Z")
    else:
        path(color, f"M0 360 V82 L36 94 L64 80 L92 94 L120 78 L148 92 L176 78 L204 94 L232 80 L260 92 V360 Z")
    if top:
        line(f"{color} shade", "M14 22 H246 M14 36 H246", 5)
    if bottom:
        line(f"{color} shade", "M14 326 H246 M14 340 H246", 5)
        circle("white", 130, 206, 74, edge=5)
        mark()
        shine("M28 120 V170", 9)


def _car_mark():
    with at(58, 132, scale=0.6):
        path("red", "M28 162 V126 Q28 110 46 108 L72 70 Q80 58 96 58 H144 Q158 58 168 70 L194 108 Q212 112 212 130 V162 Q212 172 200 172 H40 Q28 172 28 162 Z", edge=5)
        for x in (74, 166):
            circle("iron", x, 172, 24, edge=5)


def _star_mark():
    star("butter", 130, 204, 54)


def _heart_mark():
    heart("pink", 130, 206, 42)


def pack_common():
    _pack("blue", _car_mark)


def pack_common_top():
    _pack("blue", _car_mark, bottom=False)


def pack_common_bottom():
    _pack("blue", _car_mark, top=False)


def pack_rare():
    _pack("lilac", _heart_mark)


def pack_rare_top():
    _pack("lilac", _heart_mark, bottom=False)


def pack_rare_bottom():
    _pack("lilac", _heart_mark, top=False)


def pack_golden():
    _pack("honey", _star_mark)


def pack_golden_top():
    _pack("honey", _star_mark, bottom=False)


def pack_golden_bottom():
    _pack("honey", _star_mark, top=False)


# --- buttons ---

def _little_album(x=0, y=0, size=1):
    with at(x, y, scale=size):
        rect("white", 6, 6, 62, 70, r=7, edge=5)
        rect("blue", 0, 0, 62, 72, r=9, edge=5)
        rect("blue shade", 0, 0, 14, 72, r=7, edge=4)
        star("butter", 38, 36, 18, edge=4)


def album_button():
    menu._round("orange")
    _little_album(26, 20)


def packs_button():
    menu._round("lilac")
    with at(30, 18, turn=-6, scale=0.22):
        path("blue", "M0 0 H260 V360 H0 Z", edge=5)
        star("butter", 130, 190, 90, edge=5)


def open_button():
    """A pack that is torn."""
    menu._round("leaf")
    with at(34, 44, scale=0.2):
        path("blue", "M0 300 V30 L52 60 L104 20 L156 60 L208 20 L260 50 V300 Z", edge=5)
    with at(40, 10, turn=-14, scale=0.2):
        path("blue", "M0 0 H260 V90 L208 60 L156 100 L104 60 L52 100 L0 70 Z", edge=5)


def stick_button():
    """A sticker that goes to its place."""
    menu._round("leaf")
    star("butter", 59, 42, 24, edge=5)
    bar("white", "M38 84 L59 98 L80 84", 9)


def album():
    """Where new stickers fly to."""
    _little_album(size=2)


def warning():
    """Something new waits."""
    circle("red", 22, 22, 20, edge=5)
    bar("white", "M22 12 V24", 5, edge=0)
    dot("white", 22, 33, 4)


def offline():
    """No way to the net."""
    circle("sky", 120, 110, 100)
    line("blue", "M20 110 H220 M120 10 V210 M120 10 C60 60 60 160 120 210 M120 10 C180 60 180 160 120 210", 8)
    circle("#00000000", 120, 110, 100, edge=6, flat=True)
    bar("red", "M40 200 L200 20", 20)


def track():
    """Behind the bar that fills up."""
    stretched(21)
    rect("white", 0, 0, 60, 44, r=22, edge=5)


def track_edge():
    """In front of that bar."""
    stretched(21)
    line("ink", "M22 0 H38 C50 0 60 10 60 22 C60 34 50 44 38 44 H22 C10 44 0 34 0 22 C0 10 10 0 22 0", 5)


def mat():
    """Where a card will lie."""
    frame(-4, -4, 304, 404)
    rect("#ffffff44", 0, 0, 300, 400, r=36, flat=True)
    line("#ffffffcc", "M60 0 H120 M180 0 H240 M60 400 H120 M180 400 H240 M0 60 V110 M0 175 V225 M0 290 V340 M300 60 V110 M300 175 V225 M300 290 V340", 8)


# --- where they stand ---

def shelf():
    """As wide as the widest phone."""
    frame(0, -4, 2600, 110)
    for x in (520, 2080):
        path("oak", f"M{x - 24} 40 H{x + 24} V70 Q{x + 20} 104 {x} 104 Q{x - 20} 104 {x - 24} 70 Z", edge=5)
    rect("wood", -20, 0, 2640, 48, r=8)


def table():
    """Packs lie on it."""
    frame(0, -4, 2600, 400)
    path("#e3b57c", "M-20 0 H2620 V420 H-20 Z", edge=6, flat=True)
    path("wood", "M-20 6 H2620 V34 H-20 Z", flat=True)
    for y in (110, 230, 340):
        line("#d39a5f88", f"M0 {y} H2600", 4)
    for x, y in ((420, 56), (1180, 170), (1960, 60), (760, 290), (2240, 280), (1500, 300)):
        line("wood shade", f"M{x} {y} H{x + 130} M{x + 50} {y + 22} H{x + 210}", 4)


def pencils():
    """In a cup, for whoever looks after the albums."""
    for x, turn, color in ((34, -12, "red"), (58, 2, "honey"), (82, 14, "leaf")):
        with at(x, 70, turn=turn):
            path(color, "M-9 0 V-84 L0 -106 L9 -84 V0 Z", edge=5)
            path("cream", "M-9 -84 L0 -106 L9 -84 Z", edge=4)
    path("blue", "M10 44 H106 L98 150 H18 Z")
    star("butter", 58, 96, 22, edge=4)
