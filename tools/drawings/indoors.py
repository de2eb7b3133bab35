"""What walls and floors are made of. A stretch of a room is 2000 x 1000; its wall ends 300 above the lower edge, and its
floor goes on in the next stretch. What cannot be touched has paler colours and no outlines."""

import random

from words import *


def stripes(color, other, height, width, step):
    rect(color, 0, 0, 2000, height, 0, flat=True)
    for x in range(0, 2000, step):
        rect(other, x, 0, width, height, 0, flat=True)


def dots(color, height, r=7):
    for column, x in enumerate(range(50, 2000, 100)):
        for y in range(60 + column % 2 * 60, height - 30, 120):
            circle(color, x, y, r, flat=True)


def stars(color, height):
    for column, x in enumerate(range(40, 2000, 80)):
        for row, y in enumerate(range(150, height - 30, 96)):
            if (column + row) % 2:
                star(color, x, y, 9, flat=True)
            else:
                circle(color, x, y + 48 * (column % 2), 5, flat=True)


def leaves(color, height):
    for column, x in enumerate(range(50, 2000, 100)):
        for y in range(70 + column % 2 * 60, height - 30, 120):
            for turn in (-38, 38):
                with at(x, y, turn):
                    path(color, "M0 0 C-9 -8 -8 -20 0 -28 C8 -20 9 -8 0 0 Z", flat=True)


def tiles(grout, *colors):
    """Up to the height of a table."""
    rect(grout, 0, 470, 2000, 230, 0, flat=True)
    for row, y in enumerate((484, 554, 624)):
        row_colors = [random.choice(colors) for _ in range(20)]
        for i in range(-1, 21):
            rect(row_colors[i % 20], 100 * i + 4 + 50 * (row % 2), y, 92, 63, 9, flat=True)
    rect("#f3cf94", 0, 462, 2000, 22, 0, flat=True)
    rect("#fbdfae", 0, 462, 2000, 8, 0, flat=True)
    rect("#8a6a4f22", 0, 484, 2000, 6, 0, flat=True)


def panels(color, light, dark):
    rect(color, 0, 530, 2000, 170, 0, flat=True)
    rect("#fff8f2", 0, 522, 2000, 18, 0, flat=True)
    rect(dark, 0, 538, 2000, 6, 0, flat=True)
    for i in range(13):
        x = 16 + i * 2000 / 13
        rect(dark, x, 560, 122, 96, 14, flat=True)
        rect(light, x + 4, 565, 118, 91, 12, flat=True)


def bunting(*colors):
    for start in range(0, 2000, 500):
        line("#fffaf2", f"M{start} 34 Q{start + 250} 130 {start + 500} 34", 5)
        for i in range(7):
            t = (i + 0.5) / 7
            x, y = start + 500 * t, 34 + 192 * t * (1 - t)
            with at(x, y, turn=math.degrees(math.atan2(192 * (1 - 2 * t), 500))):
                path(colors[(start // 500 * 7 + i) % len(colors)], "M-27 0 H27 Q28 1 27 3 L2 54 Q0 57 -2 54 L-27 3 Q-28 1 -27 0 Z", flat=True)


def floor(gap, grain, *boards):
    """The same boards in each stretch, so that they go on where the next one begins."""
    dice = random.Random(len(boards))
    rect(gap, 0, 700, 2000, 300, 0, flat=True)
    for top, height in ((702, 34), (740, 44), (788, 56), (848, 68), (920, 78)):
        joints = [dice.randint(-200, 100)]
        while joints[0] + 2000 - joints[-1] > 850:
            joints.append(joints[-1] + dice.randint(400, 580))
        last = None
        for left, right in zip(joints, joints[1:] + [joints[0] + 2000]):
            last = dice.choice([board for board in boards if board != last])
            seam = dice.randint(50, 110)
            for x in (left - 2000, left, left + 2000):
                if x < 2000 and x + right - left > 0:
                    rect(last, x, top, right - left - 4, height, 6, flat=True)
                    if grain:
                        line(grain, f"M{x + seam} {top + height / 2} h{seam + 40}", 3)
    wash(0, 700, 2000, 1000, "#a86f4300", "#a86f4326")
    rect("#a86f4333", 0, 700, 2000, 16, 0, flat=True)


def skirting(color, shade):
    rect(color, 0, 676, 2000, 26, 0, flat=True)
    rect(shade, 0, 694, 2000, 8, 0, flat=True)


def daylight(shade):
    """Falls in from the upper left, and fades towards the next stretch."""
    wash(0, 0, 2000, 700, "#fffdf855", "#fffdf800", shade + "0c", way="corner")
    wash(0, 0, 2000, 700, "#fffdf822", shade + "0c")


def post(color, light, shade):
    """Stands where two stretches meet, and carries a beam's end."""
    frame(0, 0, 80, 716)
    rect(shade, 8, 0, 64, 700, 0, flat=True)
    rect(color, 8, 0, 54, 700, 0, flat=True)
    rect(light, 14, 0, 12, 700, 0, flat=True)
    rect(shade, 0, 640, 80, 74, 8, flat=True)
    rect(color, 0, 640, 74, 68, 8, flat=True)
    rect(light, 6, 646, 60, 8, 4, flat=True)
    rect(shade, 0, 44, 80, 26, 8, flat=True)
    rect(color, 0, 44, 76, 20, 8, flat=True)


def lamp_on_cord(color, cord, width=120):
    middle, rim = width // 2, cord + 62
    line("ink", f"M{middle} 0 V{cord + 6}", 6)
    path(color, f"M4 {rim} Q10 {cord} {middle} {cord} Q{width - 10} {cord} {width - 4} {rim} Z")
    ellipse("butter", middle, rim, middle // 2, 10, edge=4)
    shine(f"M26 {cord + 44} Q32 {cord + 22} 48 {cord + 16}", 6)


def window(curtain, ribbon):
    """Its panes are holes: the sky lies behind."""
    panes = [(74, 44, 138, 130), (228, 44, 138, 130), (74, 190, 138, 128), (228, 190, 138, 128)]
    hole = lambda x, y, w, h: f"M{x + 10} {y} h{w - 20} q10 0 10 10 v{h - 20} q0 10 -10 10 h{20 - w} q-10 0 -10 -10 v{20 - h} q0 -10 10 -10 Z"
    path("white", " ".join(hole(*box) for box in [(50, 20, 340, 322), *panes]), edge=5)
    line("#fffdf899", "M96 108 L136 66 M106 130 L164 70 M250 108 L290 66 M260 130 L318 70", 7)
    rect("wood", 30, 334, 380, 26)
    for flip in (False, True):
        with at(440 if flip else 0, 0, flip=flip):
            path(curtain, "M20 14 H128 C124 90 96 150 62 196 C66 240 68 290 70 330 Q46 344 22 332 Q10 330 10 318 C14 210 20 100 20 14 Z")
            line(curtain + " shade", "M58 20 C58 90 46 150 36 188 M94 20 C90 80 70 150 48 190 M40 210 C42 250 40 290 40 328")
            for x, y in ((44, 54), (84, 70), (52, 104), (88, 128), (44, 156), (38, 236), (50, 282)):
                dot("white", x, y, 6)
            path(ribbon, "M16 186 L64 184 Q72 194 64 206 L16 208 Q10 198 16 186 Z")
    rect("oak", 4, 6, 432, 18)
    circle("honey", 14, 15, 12)
    circle("honey", 426, 15, 12)
