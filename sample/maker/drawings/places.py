"""Backgrounds of the clothes shop and the make-over, and the pictures of the painting board."""

from maker.drawings import furniture
from maker.drawings.brush import GOLD, TEAL, box, dark, fade, glow, group, heart, oval, path, svg
from maker.drawings.scenery import awning
from maker.drawings.stage import podium, spotlight
from maker.drawings.stories import room


def shop():
    """Inside the clothes shop."""
    return svg(640, 960, room("#E6F6F4", "#DAF1EE", "#E9C39B"), awning(30, 26, 580, 76, TEAL, 13), group(furniture.chandelier(), x=320, y=110, scale=1.1), group(furniture.rail(("#F25F5C", "#FFD166", "#8E5BD0", "#6FB7E8")), x=120, y=716, scale=1.1), group(furniture.rail(("#F4A6C0", "#8CCB7E", "#FF8A5B", "#8FD3E8")), x=520, y=716, scale=1.1),
               group(furniture.hat_shelf(), x=130, y=340), group(furniture.hat_shelf("#F0D3A8", ("#B79AE8", "#FF8A5B", "#6FB7E8")), x=510, y=340), spotlight(), podium("#FFFFFF", "#8ED8D4"))


def pouffe():
    """What the player stands on while she tries things on."""
    return svg(340, 220, path("M20 40V170A150 36 0 0 0 320 170V40Z", "#F7A8C6", dark("#F7A8C6", 0.2), 4),
               *[oval(x, y, 7, fill=GOLD) for x, y in ((52, 112), (108, 126), (170, 130), (232, 126), (288, 112))],
               oval(170, 40, 150, 34, "#FFE3EC", dark("#F7A8C6", 0.2), 4))


def makeover():
    """A vanity mirror with long lamps: round ones would become eggs on a tall screen."""
    places = [(x, y, 11, 28) for x in (60, 580) for y in range(90, 700, 120)] + [(x, 44, 28, 11) for x in (190, 320, 450)]
    bulbs = "".join(glow(f"b{i}", "#FFF3B0", 1, 0) + oval(x, y, 24 + w, 24 + h, f"url(#b{i})") + box(x - w, y - h, 2 * w, 2 * h, 11, "#FFF9DC", GOLD, 4)
                    for i, (x, y, w, h) in enumerate(places))
    return svg(640, 960, fade("w", "#F6E6FB", "#FFE9F1"), box(0, 0, 640, 960, 0, "url(#w)"), box(24, 10, 592, 720, 70, "#FFFFFF", "#E3C6F0", 6), fade("g", "#E3F5FB", "#F9FDFF"), box(96, 80, 448, 580, 50, "url(#g)", "#D6C1F0", 5), path("M150 300L330 100M170 420L440 110", "none", "#FFFFFF", 26, 'opacity="0.7"'), bulbs,
               box(0, 730, 640, 240, 0, "#F3C9DC"), box(0, 724, 640, 20, 0, "#FFFFFF"))


def board_picture():
    return svg(400, 400, box(0, 0, 400, 400, 0, "#FFFFFF"), heart(200, 200, 90, "#FFD1DF"))


def soft_dot():
    """Brush and eraser: what counts is the soft rim of their alpha."""
    return svg(64, 64, '<radialGradient id="d"><stop offset="0" stop-color="#FFFFFF"/><stop offset="0.7" stop-color="#FFFFFF"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></radialGradient>', oval(32, 32, 31, fill="url(#d)"))


def build(package):
    for make in (shop, makeover):
        package.picture(f"ui/background/{make.__name__}.png", make(), 960, 1440)
    package.picture("ui/background/pouffe.png", pouffe(), 680, 440)
    package.picture("ui/painting/picture.png", board_picture(), 400, 400)
    for name in ("brush", "eraser"):
        package.picture(f"ui/painting/{name}.png", soft_dot(), 64, 64)
