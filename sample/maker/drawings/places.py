"""Backgrounds of the courses, the clothes shop and the make-over, and the pictures of the painting board."""

from maker.drawings import furniture
from maker.drawings.brush import GOLD, TEAL, box, bunting, dark, fade, glow, group, heart, oval, path, shape, star, svg
from maker.drawings.scenery import awning
from maker.drawings.stage import podium, spotlight
from maker.drawings.stories import room


def course_1():
    """A market of shelves: pick the right garment."""
    return svg(640, 960, room("#EAF5FC", "#DDEFFA", "#E3BD95"), awning(20, 30, 600, 84, "#6FB7E8", 13), group(furniture.shelf(), x=100, y=700, scale=1.5), group(furniture.shelf("#F0D3A8"), x=540, y=700, scale=1.5), group(furniture.hat_shelf(), x=320, y=330, scale=1.1),
               group(furniture.plant("#FFD166"), x=46, y=850), group(furniture.plant("#FF8CB8"), x=596, y=850))


def course_2():
    """A catwalk between curtains."""
    fold = "".join(path(f"M{x} 0C{x + 8} 300 {x - 6} 500 {x + 4} 716", "none", "#C9577F", 6, 'opacity="0.35"') for x in (30, 66, 104, 536, 574, 610))
    return svg(640, 960, fade("w", "#FBD9E6", "#FFF1F5"), box(0, 0, 640, 960, 0, "url(#w)"), bunting(120, 60, 520, 60, 26, 10, ("#FFFFFF", "#FFD166", "#B79AE8")), spotlight(), path("M0 0H150C170 300 130 520 90 716H0ZM640 0H490C470 300 510 520 550 716H640Z", "#F27C98", "#D9607F", 4), fold,
               box(0, 700, 640, 270, 0, "#E9C6D6"), path("M150 700H490L620 970H20Z", "#FFF6FA", "#F3C1D2", 5), path("M196 700L100 970M444 700L540 970", "none", "#FFD166", 5), *[oval(60 + i * 130, 40, 14, fill="#FFF3B8", line=GOLD, width=4) for i in range(5)])


def course_3():
    """Two podiums in front of a big calendar."""
    days = "".join(box(150 + i % 5 * 70, 236 + i // 5 * 60, 56, 46, 8, ("#FFE3EC", "#E3F7F5", "#FFF1CC", "#EADFF8")[i % 4]) for i in range(15))
    return svg(640, 960, room("#FFF8E6", "#FFF1D2", "#E3BD95"), box(124, 120, 392, 320, 22, "#FFFFFF", "#F3CFA8", 5), box(124, 120, 392, 84, 22, "#FFC857"), days, star(180, 162, 22, "#FFFFFF"), heart(460, 160, 18, "#FFFFFF", 0), *[path(f"M{x} 96V140", "none", "#C98F1D", 9) for x in (220, 320, 420)],
               group(podium("#FFFFFF", "#FFD98A"), x=38, y=260, scale=0.44) + group(podium("#FFFFFF", "#8ED8D4"), x=320, y=260, scale=0.44), group(furniture.plant("#8ED8D4"), x=40, y=716), group(furniture.plant("#FF8CB8"), x=600, y=716))


def course_4():
    """A painter's studio, quiet behind the page."""
    pots = "".join(group(shape("M-26 -46H26L21 0H-21Z", "#FFFFFF", 3) + oval(0, -46, 26, 8, c, dark(c), 3), x=60 + i * 104, y=948) for i, c in enumerate(("#FF8CB8", "#FFD166", "#8CCB7E", "#6FB7E8", "#B79AE8", "#FF9A4D")))
    return svg(640, 960, fade("w", "#F1E9FB", "#FFF6E9"), box(0, 0, 640, 960, 0, "url(#w)"), *[group(oval(0, 0, 60, 48, c) + oval(38, 30, 20, 16, c) + oval(-50, 34, 12, 10, c), x=x, y=y, more='opacity="0.35"') for x, y, c in ((70, 180, "#FFB3C9"), (560, 240, "#FFE08A"), (90, 820, "#A9E3DF"), (570, 800, "#D6C1F0"))], pots)


def shop():
    """Inside the clothes shop."""
    return svg(640, 960, room("#E6F6F4", "#DAF1EE", "#E9C39B"), awning(30, 26, 580, 76, TEAL, 13), group(furniture.chandelier(), x=320, y=110, scale=1.1), group(furniture.rail(("#F25F5C", "#FFD166", "#8E5BD0", "#6FB7E8")), x=120, y=716, scale=1.1), group(furniture.rail(("#F4A6C0", "#8CCB7E", "#FF8A5B", "#8FD3E8")), x=520, y=716, scale=1.1),
               group(furniture.hat_shelf(), x=130, y=340), group(furniture.hat_shelf("#F0D3A8", ("#B79AE8", "#FF8A5B", "#6FB7E8")), x=510, y=340), spotlight(), podium("#FFFFFF", "#8ED8D4"))


def makeover():
    """A vanity mirror with lamps."""
    bulbs = "".join(glow(f"b{i}", "#FFF3B0", 1, 0) + oval(x, y, 34, fill=f"url(#b{i})") + oval(x, y, 14, fill="#FFF9DC", line=GOLD, width=4) for i, (x, y) in enumerate([(60, y) for y in range(90, 700, 120)] + [(580, y) for y in range(90, 700, 120)] + [(x, 44) for x in (190, 320, 450)]))
    return svg(640, 960, fade("w", "#F6E6FB", "#FFE9F1"), box(0, 0, 640, 960, 0, "url(#w)"), box(24, 10, 592, 720, 70, "#FFFFFF", "#E3C6F0", 6), fade("g", "#E3F5FB", "#F9FDFF"), box(96, 80, 448, 580, 50, "url(#g)", "#D6C1F0", 5), path("M150 300L330 100M170 420L440 110", "none", "#FFFFFF", 26, 'opacity="0.7"'), bulbs,
               box(0, 730, 640, 240, 0, "#F3C9DC"), box(0, 724, 640, 20, 0, "#FFFFFF"))


def board_picture():
    return svg(400, 400, box(0, 0, 400, 400, 0, "#FFFFFF"), heart(200, 200, 90, "#FFD1DF"))


def soft_dot():
    """Brush and eraser: what counts is the soft rim of their alpha."""
    return svg(64, 64, '<radialGradient id="d"><stop offset="0" stop-color="#FFFFFF"/><stop offset="0.7" stop-color="#FFFFFF"/><stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/></radialGradient>', oval(32, 32, 31, fill="url(#d)"))


def build(package):
    for make in (course_1, course_2, course_3, course_4, shop, makeover):
        package.picture(f"ui/background/{make.__name__}.png", make(), 960, 1440)
    package.picture("ui/painting/picture.png", board_picture(), 400, 400)
    for name in ("brush", "eraser"):
        package.picture(f"ui/painting/{name}.png", soft_dot(), 64, 64)
