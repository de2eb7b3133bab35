from indoors import *


def _below():
    """What both walls stand on."""
    panels("#f3eef8", "#faf7fc", "#d8cfe6")
    daylight("#6a6a9c")
    skirting("#fffaf5", "#ded3e4")
    floor("#e2c3a4", None, "#eed3b4", "#f2dabd", "#efd5b6", "#f4dfc4")


def wall_dreams():
    frame(0, 0, 2000, 1000)
    stripes("#d9def3", "#e1e5f7", 700, 100, 200)
    stars("#f3f1fb", 520)
    for x, y, size in ((240, 230, 1), (1040, 170, 0.8), (1730, 260, 0.9)):
        with at(x, y, scale=size):
            for cx, r in ((-46, 26), (-14, 38), (28, 32), (56, 20)):
                circle("#f6f7fd", cx, -r * 0.5, r, flat=True)
            rect("#f6f7fd", -68, -22, 142, 24, 12, flat=True)
    _below()
    ellipse("#b9a3d833", 1000, 832, 420, 84, flat=True)


def wall_gifts():
    """Where gifts turn up."""
    frame(0, 0, 2000, 1000)
    stripes("#f6e1e6", "#f9e9ec", 700, 100, 200)
    stars("#fdf5f5", 520)
    bunting("#f3c9cf", "#fbe3b8", "#cfe4d6", "#cdd5ee")
    _below()
    for r, color in ((500, "#e9948d2e"), (400, "#fffdf844"), (300, "#e9948d2e")):
        ellipse(color, 1360, 850, r, r * 0.24, flat=True)


def post_dreams():
    post("#e6dcf0", "#f7f2fb", "#cdbfdd")


def window_dreams():
    window("lilac", "butter")


def window_gifts():
    window("pink", "butter")


def bed():
    """Seen from its foot. People lie with their heads on the pillows, below the blanket."""
    path("wood", "M-178 20 V-150 C-178 -200 -120 -214 0 -214 C120 -214 178 -200 178 -150 V20 Z")
    path("oak", "M-150 -110 V-144 C-150 -176 -100 -188 0 -188 C100 -188 150 -176 150 -144 V-110 Z", edge=4)
    heart("butter", 0, -160, 14, flat=True)
    rect("white", -166, -92, 332, 200, 26)
    for x in (-78, 78):
        path("sky", f"M{x - 66} -104 C{x - 30} -120 {x + 30} -120 {x + 66} -104 C{x + 78} -76 {x + 76} -48 {x + 64} -30 "
                    f"C{x + 30} -22 {x - 30} -22 {x - 64} -30 C{x - 76} -48 {x - 78} -76 {x - 66} -104 Z")
        shine(f"M{x - 50} -92 Q{x - 30} -102 {x - 6} -103")
    joint(0, -30)


def blanket():
    path("lilac", "M-182 -4 C-100 -18 100 -18 182 -4 C190 30 190 84 184 116 C100 130 -100 130 -184 116 C-190 84 -190 30 -182 -4 Z")
    for x, y in ((-130, 58), (-66, 84), (0, 56), (66, 84), (130, 58), (-20, 102)):
        star("butter", x, y, 12, flat=True)
    path("white", "M-184 -10 C-100 -26 100 -26 184 -10 C188 2 188 12 185 22 C100 8 -100 8 -185 22 C-188 12 -188 2 -184 -10 Z")
    rect("wood", -190, 106, 380, 42, 14)
    for x in (-176, 150):
        rect("oak", x, 140, 26, 22, 6)
    joint(0, -30)


def chair():
    for x in (-50, 36):
        rect("oak", x, 10, 14, 86, 6)
    path("honey", "M-58 -8 L-64 -112 C-64 -142 -40 -150 0 -150 C40 -150 64 -142 64 -112 L58 -8 Z")
    heart("cream", 0, -100, 17, flat=True)
    path("red", "M-66 -6 C-40 -16 40 -16 66 -6 C72 6 72 16 66 24 C40 32 -40 32 -66 24 C-72 16 -72 6 -66 -6 Z")
    shine("M-50 2 Q-30 -5 -8 -6")
    joint()


def potty():
    path("teal", "M-44 0 C-48 30 -40 52 -34 60 H34 C40 52 48 30 44 0 Z")
    path("mint", "M-58 -6 C-58 -18 58 -18 58 -6 C58 8 40 12 0 12 C-40 12 -58 8 -58 -6 Z")
    ellipse("teal shade", 0, -5, 36, 6, flat=True)
    circle("butter", -14, 34, 4, flat=True)
    circle("butter", 14, 34, 4, flat=True)
    smile(0, 40, 16)
    joint()


def mirror():
    ellipse("honey", 0, 0, 56, 68)
    ellipse("sky", 0, 0, 42, 54, edge=4)
    shine("M-24 -12 Q-20 -32 -4 -40")
    heart("red", 0, -68, 14, edge=4)


def mirror_large():
    ellipse("honey", 0, 0, 190, 226)
    ellipse("sky", 0, 0, 164, 200, edge=4)
    shine("M-132 -60 Q-118 -128 -70 -158", 12)
    heart("red", 0, -226, 34)
    joint()


def mirror_pane():
    """What shows in the large mirror ends there."""
    ellipse("white", 0, 0, 162, 198, flat=True)
    joint()


def nightcap():
    """Hangs by the middle of its rim."""
    path("blue", "M-66 -2 C-62 -52 -32 -86 12 -88 C56 -88 88 -60 96 -14 C98 2 92 12 84 12 C74 10 74 -6 68 -18 C66 -26 62 -30 58 -30 C62 -20 65 -12 66 -2 Z")
    line("white", "M-50 -40 C-30 -30 20 -34 52 -44 M-22 -72 C-4 -62 34 -62 68 -68", 8)
    circle("butter", 86, 22, 15)
    path("white", "M-72 -12 C-30 -22 30 -22 72 -12 C78 -4 78 8 72 14 C30 6 -30 6 -72 14 C-78 8 -78 -4 -72 -12 Z")
    joint()


def star_small():
    star("butter", 0, 0, 16, edge=4)


def wardrobe():
    """Open: a board for hats, a rail and a board for shoes."""
    for x in (-170, 138):
        rect("oak", x, 250, 32, 22, 6)
    rect("wood", -195, -262, 390, 520, 22)
    rect("oak shade", -174, -238, 348, 446, 10, flat=True)
    rect("#93603b", -174, -238, 348, 26, 8, flat=True)
    for y in (-134, 76):
        rect("wood", -176, y, 352, 18, 5, edge=4)
    line("iron", "M-172 -94 H172", 9)
    shine("M-160 -97 H-60", 3)
    rect("wood", -176, 206, 352, 18, 5, edge=4)
    path("wood", "M-206 -258 C-140 -286 140 -286 206 -258 V-242 H-206 Z")
    heart("red", 0, -262, 13, edge=4)
    joint(0, 0)


def wardrobe_doors():
    for side in (-1, 1):
        with at(side * 88, 0, flip=side > 0):
            rect("lilac", -88, -240, 176, 466, 12)
            rect("lilac", -66, -214, 128, 192, 16, edge=4)
            rect("lilac", -66, 6, 128, 192, 16, edge=4)
            star("butter", -2, -118, 26, edge=4)
            star("butter", -2, 102, 26, edge=4)
            circle("honey", 66, -8, 9, edge=4)
    joint(0, 0)


def wardrobe_door_open():
    """The left one, seen from the side."""
    path("lilac", "M0 -238 L-46 -252 V238 L0 224 Z")
    path("lilac", "M-10 -212 L-36 -220 V-20 L-10 -22 Z", edge=4)
    path("lilac", "M-10 6 L-36 8 V206 L-10 198 Z", edge=4)
    joint(0, 0)


def hanger():
    line("iron", "M0 -10 C0 -16 9 -16 9 -23 C9 -32 -6 -32 -7 -24", 5)
    line("ink", "M-34 12 L0 -8 L34 12 Z", 12)
    line("honey", "M-34 12 L0 -8 L34 12 Z", 6)
    joint(0, -24)


def mannequin():
    """Its hips are where those of people are, so that all clothes fit."""
    line("ink", "M0 10 V150", 22)
    line("wood", "M0 10 V150", 11)
    path("oak", "M-46 162 C-46 148 -20 142 0 142 C20 142 46 148 46 162 Z")
    joint()


def mannequin_body():
    path("cream", "M-13 -122 L-14 -106 C-32 -103 -45 -98 -46 -82 C-45 -62 -34 -48 -34 -32 C-37 -16 -41 -2 -39 12 "
                  "C-20 22 20 22 39 12 C41 -2 37 -16 34 -32 C34 -48 45 -62 46 -82 C45 -98 32 -103 14 -106 L13 -122 Z")
    line("cream shade", "M0 -102 V14 M-32 -40 C-16 -34 16 -34 32 -40", 4)
    ellipse("wood", 0, -124, 17, 8, edge=5)
    circle("oak", 0, -137, 8, edge=4)
    joint()


def dye_copper():
    rect("wood", -62, 0, 124, 16, 6)
    path("orange", "M-22 0 C-30 -18 -26 -46 -12 -56 H12 C26 -46 30 -18 22 0 Z")
    rect("red", -11, -74, 22, 20, 5, edge=5)
    path("white", "M-18 -14 C-20 -24 -18 -34 -13 -40 H13 C18 -34 20 -24 18 -14 Z", edge=4)
    path("red", "M0 -36 C6 -28 8 -25 8 -22 C8 -17 4 -15 0 -15 C-4 -15 -8 -17 -8 -22 C-8 -25 -6 -28 0 -36 Z", flat=True)
    joint()
