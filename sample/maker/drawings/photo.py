"""The card that a photo stands on, and the name in its corner."""

from maker.drawings.brush import ROSE, bow, box, light, svg
from maker.drawings.home import NAME
from maker.drawings.lettering import word

CARD, MARK = (510, 820), (230, 70)


def card():
    """It is stretched to the shape of the screen, so it has nothing round but its small corners."""
    width, height = CARD
    return svg(width, height, box(2, 2, width - 4, height - 4, 12, "#FFFFFF", light(ROSE, 0.3), 4),
               box(14, 14, width - 28, height - 28, 6, "none", light(ROSE, 0.5), 2.5, 'stroke-dasharray="10 7"'),
               box(32, 29, 446, 666, 3, light(ROSE, 0.5)))


def watermark():
    styles = ('fill="#FFFFFF" stroke="#FFFFFF" stroke-width="9" stroke-linejoin="round"', f'fill="{ROSE}" stroke="{ROSE}" stroke-width="1.5"')
    return svg(*MARK, bow(30, 34, 18, "#FF8CB8"), *(word(NAME, 36, 136, 46, style) for style in styles))


def build(package):
    package.picture("ui/dialog/photo_card.png", card(), *CARD)
    package.picture("ui/photograph_logo.png", watermark(), *MARK)
