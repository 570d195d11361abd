"""The layout of every view, and what its code wants to find there."""

from pathlib import Path

from maker.checks import required
from maker.drawings.brush import svg
from maker.drawings.lettering import word
from maker.rules import names

LAYOUTS = Path(__file__).parents[1] / "layouts"
DIGITS, DIGIT_SIZE = "+0123456789", (28, 40)     # a label asks for the first cell with "/"


def needs():
    return required.read((LAYOUTS / "required.txt").read_text(encoding="utf-8"))


def layout(view):
    return (LAYOUTS / f"view_{view:02}.json").read_text(encoding="utf-8")


def digits():
    """One row of cells of the same width, for the labels that count scores."""
    width, height = DIGIT_SIZE
    shapes = [word(digit, 36, width * (i + 0.5), 33, 'fill="#DE7D91" stroke="#DE7D91" stroke-width="1.5"')
              for i, digit in enumerate(DIGITS)]
    return svg(width * len(DIGITS), height, *shapes)


def build(package):
    package.picture("ui/digits.png", digits(), DIGIT_SIZE[0] * len(DIGITS), DIGIT_SIZE[1])
    for view in names.VIEWS:
        package.text(f"ui/{names.RESOURCES[view][1]}", layout(view))
