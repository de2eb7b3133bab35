from indoors import *


def _stretch(color, other, print_, panelling):
    frame(0, 0, 2000, 1000)
    stripes(color, other, 700, 80, 160)
    stars(print_, 520)
    bunting("#f2a093", "#fbd683", "#a9d6b4", "#9ccbe6", "#d3bfe8")
    panels(*panelling)
    daylight("#8a6a8c")
    skirting("#fffaf5", "#e6cdbf")
    floor("#ecc9a2", None, "#f2d2aa", "#f6dcb9", "#f4d7b1", "#f8e1c2")


def wall_floor():
    _stretch("#cfe6ee", "#d8ecf2", "#f2f9fa", ("#fbeee6", "#fdf3ec", "#ecd5cb"))
    rect("#9fc0cc99", 910, 195, 190, 150, flat=True)
    rect("#f4c98f", 905, 187, 190, 150, flat=True)
    rect("#fffdf8", 917, 199, 166, 126, 4, flat=True)
    for i, color in enumerate(("#f2988a", "#fbcf7c", "#a8d488", "#93c6e4")):
        line(color, f"M{938 + 12 * i} 306 C{938 + 12 * i} {225 + 16 * i} {1062 - 12 * i} {225 + 16 * i} {1062 - 12 * i} 306", 9)


def wall_lilac():
    _stretch("#e4dcf0", "#ebe4f5", "#f8f5fc", ("#f4ecf6", "#faf5fb", "#dccfe2"))


def wall_butter():
    _stretch("#fdebc0", "#fef1d0", "#fffaec", ("#fbf0e0", "#fef9f0", "#ecd9bd"))


def wall_mint():
    _stretch("#d2eadc", "#dcf0e4", "#f3faf5", ("#eef6ee", "#f8fcf7", "#cfdfd0"))


def wall_peach():
    _stretch("#fbdfd0", "#fde9de", "#fff6f0", ("#fbeee6", "#fdf5ef", "#ecd0c4"))


def post_white():
    post("#fbeee6", "#fffaf5", "#e3cfc4")


def window_lilac():
    window("lilac", "honey")


def window_teal():
    window("teal", "red")


def firefly_jar():
    rect("#d9f0f2", 6, 26, 88, 104, r=20)
    rect("wood", 16, 4, 68, 26, r=8, edge=5)
    line("leaf shade", "M50 122 C46 104 56 96 50 80", 6)
    for x, y in ((32, 62), (66, 54), (60, 92), (34, 98)):
        dot("ink", x, y, 5)
    shine("M20 50 V96")


def firefly_glow():
    for radius, color in ((62, "#ffe08c33"), (44, "#ffe08c55"), (28, "#ffe08c66")):
        circle(color, 62, 62, radius, flat=True)
    for x, y in ((44, 44), (78, 36), (72, 74), (46, 80)):
        dot("#fff6b0", x, y, 9)


def chameleon():
    bar("oak", "M0 176 H330", 22)
    bar("leaf", "M236 120 C290 110 300 160 262 166 C236 166 240 138 258 140", 18)
    blob("leaf", (60, 92), (120, 56), (200, 66), (246, 118), (220, 158), (120, 162), (70, 140))
    circle("leaf", 66, 96, 46)
    bar("leaf", "M124 150 V176", 16)
    bar("leaf", "M200 150 V176", 16)
    dot("white", 56, 80, 17)
    dot("ink", 52, 80, 8)
    for x, y in ((130, 96), (168, 88), (200, 108), (156, 124)):
        dot("butter", x, y, 9)
    bar("pink", "M28 114 C0 118 -18 112 -34 116", 12)


def chameleon_smile():
    line("ink", "M0 0 Q22 26 46 2", 6)


def chameleon_frown():
    line("ink", "M0 18 Q22 -6 46 16", 6)


def fly():
    ellipse("sky", 22, 18, 18, 12, edge=4)
    ellipse("sky", 58, 18, 18, 12, edge=4)
    ellipse("iron", 40, 38, 26, 20, edge=5)
    dot("red", 28, 32, 7)
    dot("red", 52, 32, 7)


def brick():
    rect("red", 0, 22, 120, 62, r=8)
    for x in (14, 50, 86):
        rect("red", x, 4, 22, 20, r=5, edge=5)
    shine("M16 40 H50")


def magnifier():
    bar("oak", "M178 178 L236 236", 26)
    circle("iron", 104, 104, 100)
    circle("#d9f0f2", 104, 104, 78, edge=5)
    shine("M56 92 Q64 62 92 54")


def owl():
    rect("oak", 20, 230, 160, 60, r=12)
    blob("brown", (100, 20), (168, 60), (178, 150), (150, 226), (100, 238), (50, 226), (22, 150), (32, 60))
    path("brown", "M36 62 L30 6 L76 34 Z")
    path("brown", "M164 62 L170 6 L124 34 Z")
    ellipse("cream", 100, 168, 46, 54, edge=4)
    for x, y in ((82, 150), (118, 150), (100, 174), (82, 196), (118, 196)):
        line("wood shade", f"M{x - 9} {y} Q{x} {y + 11} {x + 9} {y}", 5)
    circle("cream", 68, 86, 30, edge=5)
    circle("cream", 132, 86, 30, edge=5)
    line("ink", "M48 88 Q68 104 88 88", 6)
    line("ink", "M112 88 Q132 104 152 88", 6)
    path("honey", "M88 104 L112 104 L100 128 Z", edge=4)


def owl_eyes():
    for x in (30, 94):
        circle("butter", x, 30, 28, edge=5)
        dot("ink", x, 30, 14)
        dot("white", x - 5, 24, 5)


def _block(color, print_):
    rect(color, 0, 0, 116, 96, r=10)
    star(print_, 58, 48, 26, flat=True)
    shine("M16 30 V56")


def block_blue():
    _block("blue", "#c8eaf5")


def block_red():
    _block("red", "#fabbb0")


def block_green():
    _block("leaf", "#dff0c8")


def snow_globe():
    path("oak", "M26 128 H114 L126 166 H14 Z")
    circle("sky", 70, 70, 66)
    path("white", "M14 106 Q40 84 72 96 Q104 82 126 106 Q104 134 70 135 Q36 134 14 106 Z", edge=0)
    path("pine", "M70 28 L98 74 H42 Z", edge=4)
    path("pine", "M70 50 L106 102 H34 Z", edge=4)
    for x, y in ((34, 50), (108, 52), (26, 80), (88, 24), (112, 80), (50, 24)):
        dot("white", x, y, 5)
    shine("M22 58 Q28 32 48 20")


def snow_globe_shards():
    path("oak", "M66 54 H154 L166 92 H54 Z")
    path("sky", "M0 92 L14 58 L44 92 Z", edge=5)
    path("sky", "M70 52 L84 18 L100 40 L122 8 L150 52 Z", edge=5)
    path("sky", "M176 92 L206 62 L214 92 Z", edge=5)
    path("pine", "M150 92 L190 74 L186 92 Z", edge=4)
    for x, y in ((30, 84), (110, 40), (196, 84)):
        dot("white", x, y, 5)


def duck():
    frame(-14, 2, 178, 165)  # down to the wheels
    path("honey", "M30 66 C30 46 52 44 62 62 C82 84 104 86 128 74 C150 60 166 64 168 56 C176 84 158 128 108 130 C56 132 30 112 34 84 Z")
    circle("butter", 52, 46, 38)
    path("orange", "M18 44 Q-12 46 -8 58 Q2 66 22 60 Z", edge=5)
    blob("butter", (84, 92), (112, 84), (134, 96), (112, 112), edge=4)
    dot("ink", 40, 40, 7)
    dot("white", 38, 37, 2.5)
    shine("M58 18 Q72 22 76 34")
    rect("red", 32, 124, 120, 16, r=7)


def duck_wheel():
    circle("blue", 22, 22, 20)
    dot("white", 22, 22, 6)
    line("#fffdf8", "M22 8 V36", 4)
    line("#fffdf8", "M8 22 H36", 4)


def play_mat():
    path("mint", "M40 0 H580 L620 96 H0 Z")
    path("#9db0b8", "M58 22 H564 L584 74 H38 Z", flat=True)
    for x in range(80, 540, 70):
        line("#fffdf8", f"M{x} 48 H{x + 34}", 7)


def robot():
    line("ink", "M110 34 V8", 7)
    circle("red", 110, 10, 9, edge=4)
    bar("iron", "M30 176 C2 190 2 226 18 240", 16)
    bar("iron", "M190 176 C218 190 218 226 202 240", 16)
    rect("iron", 62, 254, 34, 38, r=8)
    rect("iron", 124, 254, 34, 38, r=8)
    rect("iron", 92, 126, 36, 30, r=4)
    rect("teal", 34, 146, 152, 114, r=18)
    rect("teal", 46, 32, 128, 104, r=24)
    rect("night", 60, 52, 100, 50, r=18, edge=4)
    line("ink", "M86 118 H134", 5)
    rect("#2f5f66", 54, 170, 48, 66, r=8, edge=4)
    rect("#2f5f66", 118, 170, 48, 66, r=8, edge=4)
    shine("M48 168 V196")
    shine("M58 62 Q60 46 76 42")


def robot_eyes():
    for x in (18, 64):
        circle("butter", x, 18, 15, edge=0)
        dot("white", x - 4, 13, 5)


def battery():
    rect("iron", 11, 0, 16, 10, r=4, edge=4)
    rect("honey", 0, 8, 38, 52, r=7, edge=5)
    path("white", "M22 16 L10 36 H18 L15 52 L29 31 H20 Z", flat=True)


def party_hat():
    path("lilac", "M52 14 L100 112 Q52 130 4 112 Z")
    line("white", "M34 56 Q52 64 72 54", 7)
    line("white", "M20 86 Q52 100 86 84", 7)
    star("honey", 52, 14, 17, edge=4)
    shine("M40 48 L30 72")


def glasses():
    line("ink", "M52 22 Q62 12 72 22", 7)
    for x in (28, 96):
        star("pink", x, 26, 34, edge=5, inner=0.62)
        circle("#d9f0f2", x, 26, 13, edge=4)


def crown():
    path("honey", "M6 84 L0 22 L28 48 L52 6 L76 48 L104 22 L98 84 Z")
    for x, color in ((26, "red"), (52, "blue"), (78, "red")):
        circle(color, x, 66, 8, edge=3)
    shine("M14 42 L16 60")


def umbrella_open():
    bar("oak", "M122 60 V196 Q122 216 140 216 Q156 216 156 198", 9)
    path("red", "M4 108 C8 40 62 6 122 6 C182 6 236 40 240 108 Q222 90 200 106 Q180 88 160 106 Q140 88 122 106 Q102 88 84 106 Q64 88 44 106 Q22 90 4 108 Z")
    line("red shade", "M84 104 Q88 44 122 8", 5)
    line("red shade", "M160 104 Q156 44 122 8", 5)
    for x, y in ((50, 66), (122, 54), (194, 66)):
        dot("white", x, y, 11)
    shine("M40 44 Q58 26 80 20")


def umbrella_closed():
    bar("oak", "M30 150 V196 Q30 216 48 216 Q64 216 64 198", 9)
    path("red", "M30 4 L50 40 L48 160 L36 148 L30 164 L22 148 L12 160 L10 40 Z")
    line("red shade", "M30 20 V140", 5)
    line("white", "M12 96 H48", 8)
    shine("M19 48 V80")


def watering_can():
    bar("blue", "M116 36 C182 16 186 116 130 112", 13)
    path("blue", "M50 92 L10 40 L24 30 L66 66 Z")
    ellipse("blue", 14, 32, 24, 11, edge=5)
    rect("blue", 46, 38, 92, 88, r=14)
    heart("white", 92, 84, 17, flat=True)
    shine("M60 56 V90")


def water_drop():
    path("#78b6de", "M12 0 C20 14 24 20 24 27 C24 42 0 42 0 27 C0 20 4 14 12 0 Z", flat=True)
    dot("white", 8, 27, 3)


def cactus():
    bar("pine", "M30 66 V84 Q30 100 48 100", 20)
    bar("pine", "M124 50 V74 Q124 90 104 90", 20)
    rect("pine", 50, 14, 52, 126, r=26)
    for x, y in ((64, 44), (86, 62), (66, 84), (88, 104)):
        line("cream", f"M{x - 5} {y - 4} L{x} {y} L{x + 5} {y - 4}", 4)
    star("pink", 76, 14, 17, edge=4, inner=0.6)
    path("orange", "M32 128 H120 L108 190 H44 Z")
    rect("orange", 26, 120, 100, 22, r=7)


def torch_beam():
    path("#ffe08c66", "M0 46 L150 0 Q166 46 150 92 Z", flat=True)
    path("#ffe08c66", "M0 46 L110 22 Q120 46 110 70 Z", flat=True)


def torch():
    rect("red", 4, 22, 80, 28, r=9)
    path("red", "M80 22 L112 8 V64 L80 50 Z")
    ellipse("butter", 113, 36, 8, 28, edge=5)
    rect("butter", 36, 18, 20, 9, r=4, edge=3)
    shine("M16 31 H34", 5)


def mouse_hole():
    path("wood", "M0 110 V56 C0 -18 110 -18 110 56 V110 Z")
    path("#5b3f4e", "M16 110 V58 C16 6 94 6 94 58 V110 Z", edge=4)


def mouse():
    circle("stone", 14, 14, 14, edge=4)
    circle("stone", 58, 14, 14, edge=4)
    dot("pink", 14, 15, 7)
    dot("pink", 58, 15, 7)
    blob("stone", (36, 10), (60, 34), (36, 62), (12, 34), edge=4)
    eyes(36, 32, 20, 4)
    dot("pink", 36, 50, 5)


def owl_wink():
    """One of its eyes, which lies in the place of both."""
    frame(0, 0, 124, 60)
    circle("butter", 30, 30, 28, edge=5)
    dot("ink", 30, 30, 14)
    dot("white", 25, 24, 5)


def chameleon_wish():
    """What it would like."""
    joint(8, 126)
    circle("white", 8, 118, 8, edge=4)
    circle("white", 26, 98, 12, edge=4)
    blob("white", (30, 52), (52, 14), (96, 4), (138, 18), (152, 52), (132, 82), (88, 92), (48, 84), edge=5)
    with at(50, 18):
        fly()


def toybox_inside():
    """In the place of its front, which lies before it."""
    joint(150, 118)
    rect("#a86f43", 20, 114, 260, 112, 8, edge=5)
    rect("#8f5c38", 23, 117, 254, 24, 5, flat=True)
    path("wood", "M12 226 H288 L304 258 Q305 264 298 264 H2 Q-5 264 -4 258 Z")
    shine("M18 244 H90", 5)
