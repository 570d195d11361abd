"""Turns the plain drawings of sample/art/characters into finished ones.

A drawing is an ordinary SVG file of paths (only M, L, C, Z) and ellipses. Their classes say what the build makes of them:
  main light dark accent white skin hair ...   the colour, taken from the palette
  print          carries the pattern of the garment
  joined         grows together with the joined shapes beside it in the file: no outline between them
  line           a stroke in the outline's tone, no area
  wire           a stroke in the colour itself with a thin outline: chains, handles, rims
  flat           an area without outline and shade
  ornament       the place and size of the garment's ornament, if it has one
All other areas get a second tone on the side away from the light and a soft outline in a darker tone.
"""

import re
import xml.etree.ElementTree as ElementTree
from functools import cache
from itertools import groupby
from pathlib import Path

ART = Path(__file__).parents[2] / "art" / "characters"
OUTLINE = 4.5
ORNAMENT = 50         # half the width that ornaments are drawn in
FORM = ("d", "cx", "cy", "rx", "ry")
NUMBER = re.compile(r"-?\d+(?:\.\d+)?")


def rgb(colour):
    return tuple(int(colour[i:i + 2], 16) for i in (1, 3, 5))


def tinted(colour, factors):
    return "#" + "".join(f"{min(255, round(c * f)):02X}" for c, f in zip(rgb(colour), factors))


def mixed(a, b, share):
    return "#" + "".join(f"{round(x + (y - x) * share):02X}" for x, y in zip(rgb(a), rgb(b)))


def _tone(colour, warm, cool, leafy, grey):
    """Darker tones lean towards red in warm colours, towards violet in cool ones and stay green in greens: so they look clean."""
    red, green, blue = rgb(colour)
    if max(red, green, blue) - min(red, green, blue) < 24:
        return tinted(colour, grey)
    if green > red and green > blue:
        return tinted(colour, leafy)
    return tinted(colour, warm if red > blue else cool)


def shade(colour):
    return _tone(colour, (0.95, 0.83, 0.80), (0.84, 0.84, 0.93), (0.82, 0.90, 0.90), (0.91, 0.89, 0.95))


def outline(colour):
    return _tone(colour, (0.73, 0.50, 0.49), (0.58, 0.56, 0.72), (0.46, 0.62, 0.58), (0.68, 0.63, 0.74))


def view_box(frame):
    """Of a frame in figure units, whose y runs upwards."""
    x, y, width, height = frame
    return x, -y - height, width, height


@cache
def _load(name):
    """[(words of the class, tag, attributes)]"""
    shapes = []
    for element in ElementTree.parse(ART / f"{name}.svg").getroot():
        tag = element.tag.split("}")[1]
        if tag in ("path", "ellipse"):
            shapes.append((frozenset(element.get("class").split()), tag, dict(element.attrib)))
    return shapes


def bounds(*names):
    """(left, top, right, bottom) around all shapes of some drawings."""
    xs, ys = [], []
    for _, tag, form in (shape for name in names for shape in _load(name)):
        if tag == "ellipse":
            x, y, rx, ry = (float(form[key]) for key in ("cx", "cy", "rx", "ry"))
            xs += [x - rx, x + rx]
            ys += [y - ry, y + ry]
        else:
            numbers = [float(n) for n in NUMBER.findall(form["d"])]
            xs += numbers[::2]
            ys += numbers[1::2]
    return min(xs), min(ys), max(xs), max(ys)


class Drawing:
    """One picture, put together from drawings.

    prints: {colour word: fill that lies over printed areas of that colour}; pen: thickness of all outlines, 1 = as worn;
    bend: moves every point, for cuts of one garment."""

    def __init__(self, pen=1.0):
        self.pen = pen
        self.parts = []
        self.clips = 0

    def add(self, name, palette, prints=None, ornament=None, bend=None):
        for joined, run in groupby(_load(name), lambda shape: "joined" in shape[0]):
            run = [(words, tag, _bent(form, bend), next((palette[word] for word in sorted(words) if word in palette), "#FFFFFF"))
                   for words, tag, form in run]
            if joined:
                for _, tag, form, colour in run:
                    self.parts.append(f'{_form(tag, form)} fill="none" stroke="{outline(colour)}" '
                                      f'stroke-width="{OUTLINE * 1.5 * self.pen:.3g}"/>')
            for words, tag, form, colour in run:
                if "ornament" in words:
                    self._ornament(ornament, form, palette)
                else:
                    fill = next((prints[word] for word in sorted(words) if word in prints), "") if prints and "print" in words else ""
                    self._shape(words, _form(tag, form), form, colour, fill)
        return self

    def _ornament(self, name, form, palette):
        if not name:
            return
        scale = float(form["rx"]) / ORNAMENT
        self.parts.append(f'<g transform="translate({form["cx"]} {form["cy"]}) scale({scale:.3g})">')
        pen, self.pen = self.pen, self.pen / scale * 0.9
        self.add(name, palette)
        self.pen = pen
        self.parts.append("</g>")

    def _shape(self, words, shape, form, colour, fill):
        opacity = f' opacity="{form["opacity"]}"' if "opacity" in form else ""
        width = float(form.get("stroke-width", OUTLINE)) * self.pen
        stroke = f'fill="none" stroke="{outline(colour)}" stroke-width="{width:.3g}"{opacity}/>'
        if "wire" in words:
            core = float(form["stroke-width"]) - OUTLINE
            for tone, size in ((outline(colour), core + OUTLINE * self.pen), (colour, core)):
                self.parts.append(f'{shape} fill="none" stroke="{tone}" stroke-width="{size:.3g}"/>')
        elif "line" in words:
            self.parts.append(f"{shape} {stroke}")
        elif "flat" in words:
            self.parts.append(f'{shape} fill="{colour}"{opacity}/>')
        else:
            self.clips += 1
            x, y = -7 * self.pen ** 0.5, -6 * self.pen ** 0.5       # the lit tone lies nearer to the light
            printed = f'{shape} fill="{fill}"/>' if fill else ""
            self.parts.append(
                f'<clipPath id="c{self.clips}">{shape}/></clipPath><g clip-path="url(#c{self.clips})"{opacity}>'
                f'{shape} fill="{shade(colour)}"/><g transform="translate({x:.3g} {y:.3g})">{shape} fill="{colour}"/></g>{printed}</g>')
            if "joined" not in words:
                self.parts.append(f"{shape} {stroke}")

    def svg(self, box, definitions=""):
        return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
                f'viewBox="{" ".join(f"{n:g}" for n in box)}"><defs>{definitions}</defs>'
                f'<g stroke-linejoin="round" stroke-linecap="round">{"".join(self.parts)}</g></svg>')


def _bent(form, bend):
    if not bend:
        return form
    if "cx" in form:
        x, y = bend(float(form["cx"]), float(form["cy"]))
        return {**form, "cx": f"{x:.1f}", "cy": f"{y:.1f}"}
    numbers = [float(n) for n in NUMBER.findall(form["d"])]
    moved = iter([n for x, y in zip(numbers[::2], numbers[1::2]) for n in bend(x, y)])
    return {**form, "d": NUMBER.sub(lambda _: f"{next(moved):.1f}", form["d"])}


def _form(tag, form):
    return f"<{tag} " + " ".join(f'{key}="{form[key]}"' for key in FORM if key in form)
