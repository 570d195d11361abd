"""The sewn cards that messages, questions and settings are written on."""

from maker.drawings.brush import box, dark, fade, svg
from maker.drawings.home import sewing_pattern

CARDS = {"message": (540, 440), "replay": (500, 380), "rate": (500, 400), "settings": (520, 620), "tips": (520, 150)}
RIM = "#F79DB5"


def card(width, height):
    return svg(width, height, fade("f", "#FFFFFF", "#FFEDF2"), f'<clipPath id="c"><rect x="4" y="4" width="{width - 8}" height="{height - 12}" rx="32"/></clipPath>',
               box(2, 8, width - 4, height - 8, 34, dark(RIM, 0.25)), box(4, 4, width - 8, height - 12, 32, "url(#f)"), '<g clip-path="url(#c)">', sewing_pattern(0.13, 0, 0), "</g>",
               box(4, 4, width - 8, height - 12, 32, "none", RIM, 6), box(16, 16, width - 32, height - 36, 22, "none", "#FBC3D1", 3, 'stroke-dasharray="12 9" stroke-linecap="round"'))


def build(package):
    for name, (width, height) in CARDS.items():
        package.picture(f"ui/dialog/{name}.png", card(width, height), round(width * 1.5), round(height * 1.5))
