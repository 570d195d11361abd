"""Words as SVG paths, taken from the game's own font: a drawing must not depend on the fonts of a machine."""

import struct
from functools import lru_cache
from pathlib import Path

FONT = Path("/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf")


class Outlines:
    def __init__(self, path):
        self.data = path.read_bytes()
        count = struct.unpack_from(">H", self.data, 4)[0]
        self.tables = {}
        for i in range(count):
            tag, _, offset, _ = struct.unpack_from(">4sIII", self.data, 12 + 16 * i)
            self.tables[tag.decode()] = offset
        head = self.tables["head"]
        self.units = self._u16(head + 18)
        self.long_places = self._u16(head + 50)
        self.widths = self._u16(self.tables["hhea"] + 34)
        self.glyphs = self._character_map()

    def _u16(self, at):
        return struct.unpack_from(">H", self.data, at)[0]

    def _i16(self, at):
        return struct.unpack_from(">h", self.data, at)[0]

    def _character_map(self):
        start = self.tables["cmap"]
        for i in range(self._u16(start + 2)):
            table = start + struct.unpack_from(">I", self.data, start + 8 + 8 * i)[0]
            if self._u16(table) == 4:
                break
        segments = self._u16(table + 6) // 2
        ends, starts = table + 14, table + 16 + 2 * segments
        deltas, ranges = starts + 2 * segments, starts + 4 * segments
        glyphs = {}
        for i in range(segments):
            first, last = self._u16(starts + 2 * i), self._u16(ends + 2 * i)
            delta, offset = self._u16(deltas + 2 * i), self._u16(ranges + 2 * i)
            for code in range(first, min(last, 0xFFFE) + 1):
                glyph = code
                if offset:
                    glyph = self._u16(ranges + 2 * i + offset + 2 * (code - first))
                    if not glyph:
                        continue
                glyphs[code] = (glyph + delta) & 0xFFFF
        return glyphs

    def advance(self, glyph):
        return self._u16(self.tables["hmtx"] + 4 * min(glyph, self.widths - 1))

    def contours(self, glyph):
        places = self.tables["loca"]
        if self.long_places:
            start, end = struct.unpack_from(">II", self.data, places + 4 * glyph)
        else:
            start, end = (2 * n for n in struct.unpack_from(">HH", self.data, places + 2 * glyph))
        if start == end:
            return []
        at = self.tables["glyf"] + start
        number = self._i16(at)
        return self._composed(at + 10) if number < 0 else self._simple(at + 10, number)

    def _composed(self, at):
        parts, more = [], True
        while more:
            flags, glyph = self._u16(at), self._u16(at + 2)
            at += 4
            if flags & 1:
                dx, dy, at = self._i16(at), self._i16(at + 2), at + 4
            else:
                dx, dy = struct.unpack_from(">bb", self.data, at)
                at += 2
            at += 2 if flags & 8 else 4 if flags & 0x40 else 8 if flags & 0x80 else 0
            parts += [[(x + dx, y + dy, on) for x, y, on in contour] for contour in self.contours(glyph)]
            more = flags & 0x20
        return parts

    def _simple(self, at, number):
        ends = [self._u16(at + 2 * i) for i in range(number)]
        at += 2 * number
        at += 2 + self._u16(at)
        flags = []
        while len(flags) <= ends[-1]:
            flag = self.data[at]
            at += 1
            repeat = 1
            if flag & 8:
                repeat += self.data[at]
                at += 1
            flags += [flag] * repeat
        axes = []
        for short, same in ((2, 16), (4, 32)):
            value, values = 0, []
            for flag in flags:
                if flag & short:
                    value += self.data[at] if flag & same else -self.data[at]
                    at += 1
                elif not flag & same:
                    value += self._i16(at)
                    at += 2
                values.append(value)
            axes.append(values)
        points = [(x, y, flag & 1) for x, y, flag in zip(*axes, flags)]
        return [points[a:b] for a, b in zip([0] + [e + 1 for e in ends], [e + 1 for e in ends])]


@lru_cache
def font():
    return Outlines(FONT)


def _path(contour, scale, left):
    def place(x, y):
        return f"{left + x * scale:.1f} {-y * scale:.1f}"

    whole = []    # with the points between two curve points that the font leaves out
    for i, point in enumerate(contour):
        before = contour[i - 1]
        if not point[2] and not before[2]:
            whole.append(((point[0] + before[0]) / 2, (point[1] + before[1]) / 2, 1))
        whole.append(point)
    first = next(i for i, point in enumerate(whole) if point[2])
    whole = whole[first:] + whole[:first + 1]
    text, i = "M" + place(*whole[0][:2]), 1
    while i < len(whole):
        if whole[i][2]:
            text += "L" + place(*whole[i][:2])
            i += 1
        else:
            text += f"Q{place(*whole[i][:2])} {place(*whole[i + 1][:2])}"
            i += 2
    return text + "Z"


def letters(text, size, spacing=0):
    """[(path data, left edge, width)] of each letter, on the base line, beginning at x 0."""
    shapes, left = [], 0
    scale = size / font().units
    for letter in text:
        glyph = font().glyphs[ord(letter)]
        width = font().advance(glyph) * scale
        shapes.append(("".join(_path(c, scale, left) for c in font().contours(glyph)), left, width))
        left += width + spacing
    return shapes


def word(text, size, x, y, style, spacing=0):
    """The word with its middle at x, standing on y; style holds SVG attributes."""
    shapes = letters(text, size, spacing)
    width = shapes[-1][1] + shapes[-1][2]
    data = "".join(shape[0] for shape in shapes)
    return f'<path transform="translate({x - width / 2:.1f} {y:.1f})" d="{data}" {style}/>'
