"""Turns the plain drawings of sample/art/characters into finished ones.

A drawing is an ordinary SVG file of paths and ellipses. Their classes say what the build makes of them:
  main light dark accent white skin hair ...   the colour, taken from the palette
  print          carries the pattern of the garment
  joined         grows together with the joined shapes beside it in the file: no outline between them
  line           a stroke in the outline's tone, no area
  wire           a stroke in the colour itself with a thin outline: chains, handles, rims
  flat           an area without outline and shade
  starN          only on garments of N stars and more;  odd, even  only for themes of that kind
All other areas get a second tone on the side away from the light and a soft outline in a darker tone.
"""

import re
import xml.etree.ElementTree as ElementTree
from functools import cache
from itertools import groupby
from pathlib import Path

ART = Path(__file__).parent.parent / "art" / "characters"
OUTLINE = 4.5
LIGHT = (-7, -6)      # how far the lit tone is moved towards the light
FORM = ("d", "cx", "cy", "rx", "ry", "transform")


def rgb(colour):
    return tuple(int(colour[i:i + 2], 16) for i in (1, 3, 5))


def tinted(colour, factors):
    return "#" + "".join(f"{min(255, round(c * f)):02X}" for c, f in zip(rgb(colour), factors))


def mixed(a, b, share):
    return "#" + "".join(f"{round(x + (y - x) * share):02X}" for x, y in zip(rgb(a), rgb(b)))


def _tone(colour, warm, cool, grey):
    """Darker tones lean towards red in warm colours and towards violet in cool ones; that keeps them clean."""
    red, green, blue = rgb(colour)
    if max(red, green, blue) - min(red, green, blue) < 24:
        return tinted(colour, grey)
    return tinted(colour, warm if red > blue else cool)


def shade(colour):
    return _tone(colour, (0.95, 0.83, 0.80), (0.84, 0.84, 0.93), (0.91, 0.89, 0.95))


def outline(colour):
    return _tone(colour, (0.73, 0.50, 0.49), (0.58, 0.56, 0.72), (0.68, 0.63, 0.74))


@cache
def _load(name):
    """(view box, shapes); a shape is (words of its class, tag, attributes)."""
    root = ElementTree.parse(ART / f"{name}.svg").getroot()
    shapes = []
    for element in root:
        tag = element.tag.split("}")[1]
        if tag in ("path", "ellipse"):
            shapes.append((frozenset(element.get("class").split()), tag, dict(element.attrib)))
    return tuple(float(n) for n in root.get("viewBox").split()), shapes


class Drawing:
    """Collects shapes of one picture; the numbers of its clip paths are its own."""

    def __init__(self):
        self.parts = []
        self.clips = 0

    def add(self, name, palette, pattern="", stars=5, theme=0, outline_width=OUTLINE):
        """pattern: a fill that lies over the printed areas, such as "url(#pattern)"."""
        shapes = [shape for shape in _load(name)[1] if _shown(shape[0], stars, theme)]
        for joined, run in groupby(shapes, lambda shape: "joined" in shape[0]):
            run = [(*shape, next((palette[word] for word in sorted(shape[0]) if word in palette), "#FFFFFF")) for shape in run]
            if joined:
                for _, tag, form, colour in run:
                    self.parts.append(f'{_form(tag, form)} fill="none" stroke="{outline(colour)}" stroke-width="{outline_width * 1.5}"/>')
            for words, tag, form, colour in run:
                self._shape(words, tag, form, colour, pattern, 0 if joined else outline_width)
        return self

    def _shape(self, words, tag, form, colour, pattern, width):
        shape = _form(tag, form)
        opacity = f' opacity="{form["opacity"]}"' if "opacity" in form else ""
        width = float(form.get("stroke-width", width))
        if "line" in words:
            self.parts.append(f'{shape} fill="none" stroke="{outline(colour)}" stroke-width="{width}"{opacity}/>')
            return
        if "wire" in words:
            for tone, size in ((outline(colour), width), (colour, width - 5)):
                self.parts.append(f'{shape} fill="none" stroke="{tone}" stroke-width="{size:g}"/>')
            return
        if "flat" in words:
            self.parts.append(f'{shape} fill="{colour}"{opacity}/>')
            return
        self.clips += 1
        clip = f"c{self.clips}"
        x, y = (float(n) for n in form["light"].split()) if "light" in form else LIGHT
        lit = f'<g transform="translate({x} {y})">{shape} fill="{colour}"/></g>'
        printed = f'{shape} fill="{pattern}"/>' if pattern and "print" in words else ""
        self.parts.append(
            f'<clipPath id="{clip}">{shape}/></clipPath><g clip-path="url(#{clip})"{opacity}>'
            f'{shape} fill="{shade(colour)}"/>{lit}{printed}</g>')
        if width:
            self.parts.append(f'{shape} fill="none" stroke="{outline(colour)}" stroke-width="{width}"{opacity}/>')

    def svg(self, view_box, definitions=""):
        return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
                f'viewBox="{" ".join(f"{n:g}" for n in view_box)}">{definitions}'
                f'<g stroke-linejoin="round" stroke-linecap="round">{"".join(self.parts)}</g></svg>')


def _form(tag, form):
    return f"<{tag} " + " ".join(f'{key}="{form[key]}"' for key in FORM if key in form)


def _shown(words, stars, theme):
    for word in words:
        if word.startswith("star") and stars < int(word[4:]):
            return False
    return not ("odd" in words and theme % 2 == 0 or "even" in words and theme % 2 == 1)


def view_box(frame):
    """Of a frame in figure units, whose y runs upwards."""
    x, y, width, height = frame
    return x, -y - height, width, height
