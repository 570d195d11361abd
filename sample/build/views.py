"""The layout of every view: the drawn one, or a bare one until somebody draws it."""

from pathlib import Path

from . import bare, names, required
from .brush import svg
from .lettering import word

LAYOUTS = Path(__file__).parent.parent / "layouts"
DIGITS, DIGIT_SIZE = "/0123456789", (28, 40)


def needs():
    return required.read((LAYOUTS / "required.txt").read_text(encoding="utf-8"))


def bare_views():
    return [view for view in names.VIEWS if not (LAYOUTS / f"view_{view:02}.json").exists()]


def digits():
    """One row of cells of the same width, for the labels that count scores."""
    width, height = DIGIT_SIZE
    shapes = [word(digit, 36, width * (i + 0.5), 33, 'fill="#DE7D91" stroke="#DE7D91" stroke-width="1.5"')
              for i, digit in enumerate(DIGITS)]
    return svg(width * len(DIGITS), height, *shapes)


def build(package):
    package.picture("ui/digits.png", digits(), DIGIT_SIZE[0] * len(DIGITS), DIGIT_SIZE[1])
    undrawn, needed = bare_views(), needs()
    for view in names.VIEWS:
        path = f"ui/{names.RESOURCES[view][1]}"
        if view in undrawn:
            package.json(path, bare.layout(view, needed[view]))
        else:
            package.text(path, (LAYOUTS / f"view_{view:02}.json").read_text(encoding="utf-8"))
