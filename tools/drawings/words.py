"""The words that pictures are drawn with. 100 pixels are one world unit, y goes down, and nobody needs to know where
the picture begins: it is cropped to what is drawn.

    rect("red", 0, 0, 120, 90)          a body: its shade, its light from the upper left, and its outline
    shine("M20 30 L24 60")              a white stroke of light on it
    dot("white", 60, 40, 8)             flat, without an outline
"""

import functools
import math
import random
import re

INK = "#5b3a2e"
EDGE = 6  # pixels, of an outline

COLORS = {  # light, shade
    "red": ("#ec6a57", "#c94d45"), "orange": ("#f69254", "#d96f3b"), "honey": ("#fabb4c", "#e0933a"),
    "butter": ("#ffe08c", "#f2be5c"), "leaf": ("#9acb70", "#70aa5a"), "pine": ("#65a568", "#478457"),
    "mint": ("#bce4d0", "#8fc8b2"), "teal": ("#5cb3aa", "#3f8f8c"), "white": ("#fffdf8", "#eadfd6"),
    "sky": ("#c8eaf5", "#9bd2e8"), "blue": ("#78b6de", "#5190c1"), "lilac": ("#cab3e2", "#a48bcb"),
    "pink": ("#fabbb0", "#e9948d"), "wood": ("#ecc28b", "#d39a5f"), "oak": ("#cb905a", "#a86f43"),
    "stone": ("#dcd1c6", "#b9aba0"), "iron": ("#83869a", "#62647a"), "cream": ("#fff2d9", "#f0d8b2"),
    "fur": ("#dba56c", "#b97f4b"), "skin": ("#fbd3b4", "#ecb28f"), "brown": ("#a06a48", "#7d4f36"),
    "night": ("#55558a", "#3e3f6b"), "ink": (INK, INK),
    "bare": ("#ffffff", "#f1dccf"),  # skin and hair, which get their colour in the game
}


def tint(color):
    """The light and the shade of "red", of "red shade" (its darker half) or of any "#rrggbb"."""
    name, _, half = color.partition(" ")
    if name in COLORS:
        return (COLORS[name][1],) * 2 if half == "shade" else COLORS[name]
    if not re.fullmatch("#([0-9a-f]{2}){3,4}", color):
        raise ValueError(f"no colour is called {color}: there are {', '.join(COLORS)} and #rrggbb")
    darker = (int(int(color[i:i + 2], 16) * share) for i, share in ((1, 0.82), (3, 0.74), (5, 0.76)))
    return color, "#" + "".join(f"{value:02x}" for value in darker)


# --- the picture that is being drawn ---

FOOT = "foot"


class Picture:
    def __init__(self):
        self.lines, self.gradients, self.frame, self.joint, self.ends = [], [], None, None, None
        self.left = self.top = math.inf
        self.right = self.bottom = -math.inf
        self.matrix = (1, 0, 0, 1, 0, 0)
        self.bites = []

    def cover(self, points, margin):
        for x, y in points:
            self.left, self.right = min(self.left, x - margin), max(self.right, x + margin)
            self.top, self.bottom = min(self.top, y - margin), max(self.bottom, y + margin)

    def box(self):
        return self.frame or [math.floor(self.left), math.floor(self.top), math.ceil(self.right), math.ceil(self.bottom)]

    def text(self):
        box = self.box()
        x, y, width, height = box[0], box[1], box[2] - box[0], box[3] - box[1]
        head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{x} {y} {width} {height}"'
        if self.joint == FOOT:
            head += ' data-pivot="0.5 0"'
        elif self.joint:
            head += f' data-pivot="{(self.joint[0] - x) / width:.4f} {(y + height - self.joint[1]) / height:.4f}"'
        if self.ends:
            head += f' data-border="{self.ends} {self.ends} {self.ends} {self.ends}"'
        head += ">"
        defs = ["  <defs>", *self.gradients, "  </defs>"] if self.gradients else []
        return "\n".join([head, *defs, '  <g stroke-linecap="round" stroke-linejoin="round">', *self.lines, "  </g>", "</svg>", ""])


picture = Picture()


def begin():
    picture.__init__()


def frame(left, top, right, bottom):
    """For pictures that take each other's place, and for backgrounds: what is seen, instead of all that is drawn."""
    picture.frame = [left, top, right, bottom]


def whole_room():
    """For what stands behind a room without a second view: as wide as the widest phones, with 2000 in their middle."""
    frame(-330, 0, 2330, 1000)


def joint(x=0, y=0):
    """The point that the picture hangs and turns by, instead of its middle: a shoulder, a hinge."""
    picture.joint = (x, y)


def stretched(ends):
    """For an Image of the type Sliced, of any size: only what lies between its ends is stretched."""
    picture.ends = ends


def foot():
    """For furniture: its place is where it stands, at the middle of its lower edge."""
    picture.joint = FOOT


class at:
    """with at(50, 20, turn=10, scale=0.5): what follows is drawn there. flip=True mirrors it; the light stays."""

    def __init__(self, x=0, y=0, turn=0, scale=1, flip=False):
        wide, high = scale if isinstance(scale, tuple) else (scale, scale)
        c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
        if flip:
            wide = -wide
        self.own = (c * wide, s * wide, -s * high, c * high, x, y)

    def __enter__(self):
        self.before = (a, b, c, d, e, f) = picture.matrix
        p, q, r, s, x, y = self.own
        picture.matrix = (a * p + c * q, b * p + d * q, a * r + c * s, b * r + d * s, a * x + c * y + e, b * x + d * y + f)

    def __exit__(self, *_):
        picture.matrix = self.before


def _place(point, matrix=None):
    a, b, c, d, e, f = matrix or picture.matrix
    x, y = point
    return a * x + c * y + e, b * x + d * y + f


def _size():
    a, b, c, d, _, _ = picture.matrix
    return math.sqrt(abs(a * d - b * c))


# --- outlines: lists of curves (4 points each), one list for each closed or open line ---

def _curves(text):
    """Reads M L H V C S Q Z of an SVG path, capital or small."""
    parts, at_, start, handle, bad = [], (0, 0), (0, 0), None, re.sub(r"[MLHVCSQZmlhvcsqz\d\s.,e+-]", "", text)
    if bad:
        raise ValueError(f"a path knows M L H V C S Q Z, not {bad[0]}: {text}")
    for letter, numbers in re.findall(r"([MLHVCSQZ])([^MLHVCSQZ]*)", text, re.I):
        values = [float(value) for value in re.findall(r"-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?", numbers)]
        kind = letter.upper()
        count = {"M": 2, "L": 2, "H": 1, "V": 1, "C": 6, "S": 4, "Q": 4, "Z": 0}[kind]
        if len(values) % (count or 1) or bool(values) != bool(count):
            raise ValueError(f"{letter} takes {count} numbers, or several times as many, not {len(values)}: {text}")
        for i in range(0, max(len(values), 1), count or 1):
            group = values[i:i + count]
            x0, y0 = at_ if letter.islower() else (0, 0)
            if kind == "H":
                points = [(group[0] + x0, at_[1])]
            elif kind == "V":
                points = [(at_[0], group[0] + y0)]
            else:
                points = [(x + x0, y + y0) for x, y in zip(group[::2], group[1::2])]
            if kind == "M" and i == 0:
                parts.append([])
                start = at_ = points[0]
                continue
            if kind == "Z":
                points = [start]
                if math.dist(at_, start) < 0.01:
                    continue
            if kind in "MLHVZ":
                points = [at_, points[0], points[0]]
            elif kind == "S":
                mirrored = (2 * at_[0] - handle[0], 2 * at_[1] - handle[1]) if handle else at_
                points = [mirrored, *points]
            elif kind == "Q":
                (qx, qy), (x, y) = points
                points = [(at_[0] + (qx - at_[0]) * 2 / 3, at_[1] + (qy - at_[1]) * 2 / 3),
                          (x + (qx - x) * 2 / 3, y + (qy - y) * 2 / 3), (x, y)]
            parts[-1].append((at_, *points))
            handle = points[1] if kind in "CS" else None
            at_ = points[-1]
    return [[tuple(map(_place, curve)) for curve in part] for part in parts]


def _is_straight(curve):
    return curve[0] == curve[1] and curve[2] == curve[3]


def _number(value):
    return f"{value:.1f}".removesuffix(".0").replace("-0", "0") if abs(value) < 0.05 else f"{value:.1f}".removesuffix(".0")


def _text(parts, closed=True):
    words = []
    for part in parts:
        words.append("M" + " ".join(map(_number, part[0][0])))
        for curve in part:
            points = curve[3:] if _is_straight(curve) else curve[1:]
            words.append(("L" if len(points) == 1 else "C") + " ".join(_number(v) for point in points for v in point))
        if closed:
            words.append("Z")
    return " ".join(words)


def _points(part, steps=10):
    points = []
    for a, b, c, d in part:
        count = 1 if _is_straight((a, b, c, d)) else steps
        for i in range(count):
            t = i / count
            u = 1 - t
            points.append(tuple(u**3 * p + 3 * u * u * t * q + 3 * u * t * t * r + t**3 * s for p, q, r, s in zip(a, b, c, d)))
    return points


def _corners(part, steps=10):
    """The curves as a polygon, without corners that turn nowhere."""
    points = _points(part, steps)
    kept = []
    for i, point in enumerate(points):
        before, after = kept[-1] if kept else points[-1], points[(i + 1) % len(points)]
        turn = (point[0] - before[0]) * (after[1] - point[1]) - (point[1] - before[1]) * (after[0] - point[0])
        if math.dist(before, point) > 0.05 and abs(turn) > 0.001 * math.dist(before, point) * max(math.dist(point, after), 0.01):
            kept.append(point)
    return kept


def _ends(part):
    """What an open line covers."""
    return [point for curve in part for point in (curve[0], *_corners([curve]), curve[3])]


def _area(points):
    return sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(points, points[1:] + points[:1])) / 2


def _lit(points, is_hole):
    """The part of a shape that light from the upper left reaches: its edges moved inwards, those below and on the right
    more than the others."""
    area = _area(points)
    around = sum(math.dist(a, b) for a, b in zip(points, points[1:] + points[:1]))
    depth = min(max(0.9 * abs(area) / max(around, 1), 2.5), 10) * min(_size(), 1)
    rim = 2 * min(_size(), 1)
    out = (1 if area > 0 else -1) * (-1 if is_hole else 1)
    edges = []  # normal that points out, and how far along it the moved edge lies
    for (x0, y0), (x1, y1) in zip(points, points[1:] + points[:1]):
        length = math.hypot(x1 - x0, y1 - y0)
        nx, ny = out * (y1 - y0) / length, out * (x0 - x1) / length
        inwards = sum(n * n * (depth if n > 0 else rim) for n in (nx, ny))
        edges.append((nx, ny, nx * x0 + ny * y0 - inwards))

    def meet(a, b):
        turn = a[0] * b[1] - a[1] * b[0]
        if abs(turn) < 1e-6:
            return None
        return (a[2] * b[1] - b[2] * a[1]) / turn, (a[0] * b[2] - b[0] * a[2]) / turn

    while len(edges) > 2:  # an edge that was moved past its end is gone, the worst first
        corners = [meet(edges[i - 1], edges[i]) for i in range(len(edges))]
        worst, shortest = None, -0.001
        for i, edge in enumerate(edges):
            begin_, end = corners[i], corners[(i + 1) % len(edges)]
            if begin_ is None:
                worst = i
                break
            if end is None:
                continue
            along = out * (-edge[1] * (end[0] - begin_[0]) + edge[0] * (end[1] - begin_[1]))
            if along < shortest:
                worst, shortest = i, along
        if worst is None:
            return corners
        del edges[worst]
    return []


# --- food ---

TOOTH = 24  # pixels, and how deep its mark is
MARK = 9
CRUMB = 60  # square pixels: what is smaller falls off


class bitten:
    """with bitten(60): what follows has nothing on the right of x = 60 but the marks of teeth. Within at(turn=90) it is
    bitten from below, and so on."""

    def __init__(self, x):
        self.x = x

    def __enter__(self):
        a, b, c, d, e, f = self.there = picture.matrix
        area = a * d - b * c
        self.back = (d / area, -b / area, -c / area, a / area, (c * f - d * e) / area, (b * e - a * f) / area)
        picture.bites.append(self)

    def __exit__(self, *_):
        picture.bites.pop()

    def _edge(self, y):
        return self.end - MARK * (1 - (2 * (y / TOOTH % 1) - 1) ** 2)

    def _over(self, point):
        """How far a point is on the side that is gone."""
        return point[0] - self._edge(point[1])

    def _fine(self, points):
        """With so many points that straight lines can follow the marks."""
        for a, b in zip(points, points[1:]):
            is_near = min(a[0], b[0]) < self.end and max(a[0], b[0]) > self.end - MARK
            count = math.ceil(math.dist(a, b) / 2) if is_near else 1
            yield from ((a[0] + (b[0] - a[0]) * i / count, a[1] + (b[1] - a[1]) * i / count) for i in range(count))
        yield points[-1]

    def _left(self, points):
        """The pieces of a line that are left."""
        pieces, before = [], None
        for point in points:
            over = self._over(point)
            if before and (over < 0) != (self._over(before) < 0):
                share = self._over(before) / (self._over(before) - over)
                cut = tuple(p + (q - p) * share for p, q in zip(before, point))
                pieces.append([cut]) if over < 0 else pieces[-1].append(cut)
            if over < 0:
                pieces[-1].append(point) if before and pieces else pieces.append([point])
            before = point
        return pieces

    def cut(self, parts, closed, inset):
        self.end = self.x - inset
        lines = []
        for part in parts:
            line_ = [_place(point, self.back) for point in (*_points(part, 30), part[-1][3])]
            if closed:  # begin where nothing is left, so that no piece is in two
                line_ = line_[:-1] if math.dist(line_[0], line_[-1]) < 0.01 else line_
                start = max(range(len(line_)), key=lambda i: self._over(line_[i]))
                line_ = line_[start:] + line_[:start + 1]
            lines.append(list(self._fine(line_)))
        whole = [points for points in lines if closed and self._over(points[0]) < 0]
        pieces = [piece for points in lines if points not in whole for piece in self._left(points)]
        if closed:
            pieces = [ring for ring in whole + self._joined(pieces) if abs(_area(ring)) > CRUMB]
        return [[(a, a, b, b) for a, b in zip(points, points[1:])]
                for points in ([_place(point, self.there) for point in piece] for piece in pieces) if len(points) > 1]

    def _joined(self, pieces):
        """Along the marks, from each end to the next one below it, and on."""
        ends = sorted((point[1], i, end) for i, piece in enumerate(pieces) for end, point in ((0, piece[0]), (-1, piece[-1])))
        partner = {}
        for (y, i, end), (other_y, other, other_end) in zip(ends[::2], ends[1::2]):
            partner[i, end], partner[other, other_end] = (other, other_end, y, other_y), (i, end, other_y, y)
        rings, left = [], set(range(len(pieces)))
        while left:
            at_, begin_, ring = min(left), 0, []
            while at_ in left:
                left.remove(at_)
                ring += pieces[at_] if begin_ == 0 else pieces[at_][::-1]
                at_, begin_, y, to = partner[at_, -1 - begin_]
                count = math.ceil(abs(to - y) / 2)
                ring += [(self._edge(y + (to - y) * i / count), y + (to - y) * i / count) for i in range(1, count)]
            rings.append([*ring, ring[0]])
        return rings


def food(crumbs, bites=2):
    """@food("honey") above loaf() draws it whole, as loaf_1 and loaf_2 with a bite less each, and as loaf_crumbs, which
    have that colour. All of them have one size."""
    def decorate(draw):
        def begin_as_large():
            dice = random.getstate()
            draw()
            random.setstate(dice)
            box, own_joint = picture.box(), picture.joint
            begin()
            frame(*box)
            picture.joint = own_joint
            return box

        def bite(number):
            left, _, right, _ = begin_as_large()
            with bitten(right - (right - left) * number / (bites + 1)):
                draw()

        def leave_crumbs():
            left, _, right, bottom = begin_as_large()
            for share, r in ((0.3, 6), (0.5, 9), (0.7, 6)):
                circle(crumbs, left + (right - left) * share, bottom - r - EDGE, r, edge=3)

        draw.stages = {"": draw, **{f"_{i}": functools.partial(bite, i) for i in range(1, bites + 1)}, "_crumbs": leave_crumbs}
        return draw
    return decorate


def _bite(parts, closed=True, inset=0):
    """Details end a little earlier, or they would lie over the outline of the bite."""
    for bite in picture.bites:
        parts = bite.cut(parts, closed, inset)
    return parts


def _holds(polygon, point):
    inside = False
    for (x0, y0), (x1, y1) in zip(polygon, polygon[1:] + polygon[:1]):
        if (y0 > point[1]) != (y1 > point[1]) and point[0] < x0 + (point[1] - y0) / (y1 - y0) * (x1 - x0):
            inside = not inside
    return inside


def _paint(color):
    """fill="..." of a colour, which can be see-through, or of (top, bottom) across the picture's shape."""
    return f'"{color[:7]}"' + (f' fill-opacity="{int(color[7:], 16) / 255:.2f}"' if len(color) > 7 else "")


def _shape(color, parts, edge, flat):
    if not (parts := _bite(parts, inset=EDGE / 2 if flat else 0)):
        return
    polygons = [_corners(part) for part in parts]
    width = EDGE * _size() if edge is None else edge
    if flat:
        width = edge or 0
    picture.cover([point for polygon in polygons for point in polygon], width / 2)
    light, shade = tint(color)
    outline = _text(parts)
    rule = ' fill-rule="evenodd"' if len(parts) > 1 else ""
    if flat:
        picture.lines.append(f'    <path d="{outline}" fill={_paint(light)}{rule}/>')
    else:
        picture.lines.append(f'    <path d="{outline}" fill="{shade}"{rule}/>')
        lit = [_lit(polygon, sum(_holds(other, polygon[0]) for other in polygons if other is not polygon) % 2)
               for polygon in polygons]
        text = " ".join("M" + " L".join(f"{_number(x)} {_number(y)}" for x, y in polygon) + " Z" for polygon in lit if polygon)
        if text and light != shade:
            picture.lines.append(f'    <path d="{text}" fill="{light}"{rule}/>')
    if width:
        picture.lines.append(f'    <path d="{outline}" fill="none" stroke="{INK}" stroke-width="{_number(width)}"/>')


# --- bodies: with shade, light and outline. edge=4 for details, edge=0 for none; flat=True is one colour alone ---

def path(color, text, edge=None, flat=False):
    """Any closed shape: "M0 0 H80 Q90 0 90 10 V60 H0 Z"."""
    _shape(color, _curves(text), edge, flat)


def rect(color, x, y, width, height, r=10, edge=None, flat=False):
    r = min(r, width / 2, height / 2)
    k = r * 0.448  # from a handle to the corner
    right, bottom = x + width, y + height
    path(color, f"M{x + r} {y} H{right - r} C{right - k} {y} {right} {y + k} {right} {y + r} V{bottom - r} "
                f"C{right} {bottom - k} {right - k} {bottom} {right - r} {bottom} H{x + r} "
                f"C{x + k} {bottom} {x} {bottom - k} {x} {bottom - r} V{y + r} C{x} {y + k} {x + k} {y} {x + r} {y} Z", edge, flat)


def ellipse(color, x, y, rx, ry, edge=None, flat=False):
    kx, ky = rx * 0.5523, ry * 0.5523
    path(color, f"M{x - rx} {y} C{x - rx} {y - ky} {x - kx} {y - ry} {x} {y - ry} C{x + kx} {y - ry} {x + rx} {y - ky} {x + rx} {y} "
                f"C{x + rx} {y + ky} {x + kx} {y + ry} {x} {y + ry} C{x - kx} {y + ry} {x - rx} {y + ky} {x - rx} {y} Z", edge, flat)


def circle(color, x, y, r, edge=None, flat=False):
    ellipse(color, x, y, r, r, edge, flat)


def blob(color, *points, edge=None, flat=False):
    """Round, through these points: blob("leaf", (0, 40), (60, 0), (120, 50), (60, 80))."""
    text = f"M{points[0][0]} {points[0][1]}"
    for i, (x, y) in enumerate(points):
        before, (nx, ny), after = points[i - 1], points[(i + 1) % len(points)], points[(i + 2) % len(points)]
        text += (f" C{x + (nx - before[0]) / 6} {y + (ny - before[1]) / 6} "
                 f"{nx - (after[0] - x) / 6} {ny - (after[1] - y) / 6} {nx} {ny}")
    path(color, text + " Z", edge, flat)


def star(color, x, y, r, edge=None, flat=False, points=5, inner=0.5):
    corners = [(x + size * math.sin(math.pi * i / points), y - size * math.cos(math.pi * i / points))
               for i in range(2 * points) for size in ([r, r * inner][i % 2],)]
    path(color, "M" + " L".join(f"{a} {b}" for a, b in corners) + " Z", edge, flat)


def heart(color, x, y, r, edge=None, flat=False):
    path(color, f"M{x} {y + r} C{x - 1.5 * r} {y} {x - 0.9 * r} {y - 0.95 * r} {x} {y - 0.25 * r} "
                f"C{x + 0.9 * r} {y - 0.95 * r} {x + 1.5 * r} {y} {x} {y + r} Z", edge, flat)


def bar(color, text, width=14, edge=None):
    """A line with a body, open or closed: handles, pipes, legs."""
    edge = EDGE if edge is None else edge
    parts, light = _bite(_curves(text), False, width / 2 + edge), tint(color)[0]
    outer = (width + 2 * edge) * _size()
    picture.cover([point for part in parts for point in _ends(part)], outer / 2)
    for paint, thick in ((INK, outer), (tint(color)[1], width * _size()), (light, width * 0.6 * _size())):
        lift = -0.12 * width * _size() if paint == light else 0
        moved = [[tuple((x + lift, y + lift) for x, y in curve) for curve in part] for part in parts]
        picture.lines.append(f'    <path d="{_text(moved, False)}" fill="none" stroke="{paint}" stroke-width="{_number(thick)}"/>')


# --- details: flat, without an outline ---

def line(color, text, width=4):
    """"red shade" is good for folds and seams in something red."""
    parts = _bite(_curves(text), False, (width + EDGE) / 2)
    paint = tint(color)[0]
    picture.cover([point for part in parts for point in _ends(part)], width / 2 * _size())
    opacity = f' stroke-opacity="{int(paint[7:], 16) / 255:.2f}"' if len(paint) > 7 else ""
    picture.lines.append(f'    <path d="{_text(parts, False)}" fill="none" stroke="{paint[:7]}" '
                         f'stroke-width="{_number(width * _size())}"{opacity}/>')


def shine(text, width=7):
    """Where the light is strongest: one short stroke, up on the left."""
    line("#fffdf8b3", text, width)


def dot(color, x, y, r):
    circle(color, x, y, r, flat=True)


def eyes(x, y, apart=30, r=6):
    """Friendly ones, in the middle between them."""
    for side in (-0.5, 0.5):
        dot("ink", x + side * apart, y, r)
        dot("white", x + side * apart - r * 0.3, y - r * 0.35, r * 0.35)


def smile(x, y, width=20, thick=4):
    line("ink", f"M{x - width / 2} {y} Q{x} {y + width * 0.7} {x + width / 2} {y}", thick)


def wash(left, top, right, bottom, *stops, way="down"):
    """A rectangle that goes from one colour to the next: "#rrggbb", or "#rrggbbaa" to let through what lies behind.
    The way is "down", "across" or to the "corner"."""
    name = f"wash{len(picture.gradients)}"
    x2, y2 = {"down": (left, bottom), "across": (right, top), "corner": (right, bottom)}[way]
    marks = "".join(
        f'<stop offset="{100 * i / (len(stops) - 1):.0f}%" stop-color="{color[:7]}"'
        + (f' stop-opacity="{int(color[7:], 16) / 255:.2f}"' if len(color) > 7 else "") + "/>"
        for i, color in enumerate(stops))
    picture.gradients.append(f'    <linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="{left}" y1="{top}" '
                             f'x2="{x2}" y2="{y2}">{marks}</linearGradient>')
    picture.cover([(left, top), (right, bottom)], 0)
    picture.lines.append(f'    <rect x="{left}" y="{top}" width="{right - left}" height="{bottom - top}" fill="url(#{name})"/>')
