"""Where people are dressed: the player's own dressing room, and the fitting room of the shop. 640 x 960, feet at 862."""

from maker.drawings import furniture
from maker.drawings.brush import GOLD, TEAL, box, bunting, dark, fade, glow, group, heart, light, oval, path, star, svg
from maker.drawings.scenery import window
from maker.drawings.stories import room


def podium(color, carpet):
    """A round step that shows who stands on it."""
    return (oval(320, 914, 262, 46, dark(color, 0.2)) + oval(320, 898, 262, 46, color, dark(color, 0.12), 4) + oval(320, 895, 226, 36, carpet) + oval(320, 895, 200, 29, "none", light(carpet, 0.6), 4, 'stroke-dasharray="16 12"'))


def stand(carpet):
    """The podium of the play screen, so far up that her shoes are clear of a banner."""
    return group(podium("#FFFFFF", carpet), y=-28)


def garland(*colors):
    return bunting(-10, 40, 660, 40, 30, 14, colors)


def spotlight():
    return glow("spot", "#FFFFFF", 0.75, 0) + oval(320, 500, 300, 470, "url(#spot)")


def own():
    """A cosy bedroom corner."""
    return svg(640, 960, room("#FFEFF4", "#FFE3EC", "#EBC39B"), garland("#B79AE8", "#FFFFFF", "#8ED8D4", "#FF8CB8"), window(34, 170, 150, 190, "#FFFFFF", "#BDE7F5", True, 14), group(furniture.curtains("#B79AE8"), x=109, y=156, scale=0.84),
               group(furniture.frame("#FFD166", "#E3F7F5", star(0, 2, 20)), x=524, y=190, scale=1.1), group(furniture.frame("#FFFFFF", "#FFE3EC", heart(0, 0, 18)), x=584, y=300, scale=0.9),
               group(furniture.shelf(), x=84, y=704, scale=1.15), group(furniture.mirror(), x=556, y=716, scale=1.3), spotlight(), group(furniture.plant("#8ED8D4"), x=36, y=800, scale=0.9), stand("#FFC2D6"))


def customer():
    """The shop's fitting room, with a curtain behind the customer."""
    folds = "".join(path(f"M{x} 108C{x + 6} 320 {x - 4} 520 {x} 690", "none", dark("#8ED8D4", 0.12), 6) for x in range(150, 510, 34))
    return svg(640, 960, room("#FFF6E9", "#FFEDD6", "#D9A679"), fade("c", "#A9E3DF", "#7CCFCA"), path("M118 100H522V676Q320 720 118 676Z", "url(#c)", dark("#8ED8D4", 0.2), 4), folds,
               path("M96 98H544", "none", dark(GOLD), 15), path("M96 98H544", "none", GOLD, 9), oval(92, 98, 12, fill=GOLD), oval(548, 98, 12, fill=GOLD), garland("#FF8CB8", "#FFD166", "#B79AE8", "#FFFFFF"),
               group(furniture.rail(), x=62, y=716, scale=0.9), group(furniture.floor_lamp(), x=586, y=724, scale=1.2), spotlight(), stand("#FFD98A"))


def build(package):
    for make in (own, customer):
        package.picture(f"ui/stage/{make.__name__}.png", make(), 960, 1440)
