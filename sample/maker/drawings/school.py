"""The practice courses: their rooms, and the pictures of their panels."""

import math

from maker.drawings import furniture, kit
from maker.drawings.brush import GOLD, TEAL, WOOD, box, bunting, cloud, dark, fade, glow, group, heart, oval, path, shape, sparkle, star, svg
from maker.drawings.lettering import word
from maker.drawings.scenery import awning
from maker.drawings.stage import spotlight
from maker.drawings.stories import room

PAINTS = ("#FF8CB8", "#FFD166", "#8CCB7E", "#6FB7E8", "#B79AE8", "#FF9A4D")


def course_1():
    """A market of shelves: pick the right garment."""
    return svg(640, 960, room("#EAF5FC", "#DDEFFA", "#E3BD95"), awning(-10, -4, 660, 150, "#A9D6F5", 11),
               group(furniture.shelf(), x=100, y=700, scale=1.5), group(furniture.shelf("#F0D3A8"), x=540, y=700, scale=1.5),
               group(furniture.hat_shelf(), x=320, y=400, scale=1.1), group(furniture.rug("#A9D6F5", "#FFFFFF"), x=320, y=930, scale=1.3),
               group(furniture.plant("#FFD166"), x=56, y=930), group(furniture.plant("#FF8CB8"), x=584, y=930))


def course_2():
    """A catwalk between curtains."""
    folds = "".join(path(f"M{x} 0C{x + 8} 300 {x - 6} 500 {x + 4} 640", "none", "#C9577F", 6, 'opacity="0.35"') for x in (24, 56, 584, 616))
    return svg(640, 960, fade("w", "#FBD9E6", "#FFF1F5"), box(0, 0, 640, 960, 0, "url(#w)"), spotlight(),
               bunting(100, 130, 540, 130, 40, 10, ("#FFFFFF", "#FFD166", "#B79AE8")),
               *[sparkle(x, y, size, "#FFD166") for x, y, size in ((320, 330, 22), (290, 420, 11), (346, 490, 14))],
               box(0, 630, 640, 340, 0, "#E9C6D6"), path("M110 630H530L700 970H-60Z", "#FFF6FA", "#F3C1D2", 5),
               path("M136 630L-10 970M504 630L650 970", "none", "#FFD166", 5),
               path("M-4 0H120C140 300 100 500 76 644H-4ZM644 0H520C500 300 540 500 564 644H644Z", "#F27C98", "#D9607F", 4), folds,
               *[oval(i * 128, 0, 72, 64, "#F27C98", "#D9607F", 4) for i in range(6)])


def course_3():
    """A big calendar full of occasions."""
    days = "".join(box(150 + i % 5 * 70, 346 + i // 5 * 60, 56, 46, 8, ("#FFE3EC", "#E3F7F5", "#FFF1CC", "#EADFF8")[i % 4]) for i in range(15))
    return svg(640, 960, room("#FFF8E6", "#FFF1D2", "#E3BD95"), bunting(0, 20, 640, 20, 70, 13, PAINTS),
               box(124, 250, 392, 290, 22, "#FFFFFF", "#F3CFA8", 5), box(124, 250, 392, 76, 22, "#FFC857"), days, star(320, 292, 22, "#FFFFFF"),
               heart(318, 428, 14, "#FF8CB8", 0),
               group(furniture.plant("#8ED8D4"), x=30, y=706), group(furniture.plant("#FF8CB8"), x=610, y=706))


def course_4():
    """A painter's studio, quiet behind the page."""
    pots = [group(shape("M-26 -46H26L21 0H-21Z", "#FFFFFF", 3), oval(0, -46, 26, 8, color, dark(color), 3), x=60 + i * 104, y=962) for i, color in enumerate(PAINTS)]
    blots = [group(oval(0, 0, 60, 48, color), oval(38, 30, 20, 16, color), oval(-50, 34, 12, 10, color), x=x, y=y, more='opacity="0.35"')
             for x, y, color in ((70, 200, "#FFB3C9"), (570, 270, "#FFE08A"), (40, 480, "#D6C1F0"), (600, 540, "#A9E3DF"), (80, 730, "#FFE08A"), (570, 780, "#FFB3C9"))]
    return svg(640, 960, fade("w", "#F1E9FB", "#FFF6E9"), box(0, 0, 640, 960, 0, "url(#w)"), *blots, *pots)


def header():
    """Its scallops hang over the list of pages."""
    scallops = "".join(oval(20 + i * 40, 100, 20, 20, "#CDB4F2") for i in range(16))
    return svg(640, 124, group(scallops, y=4, more='opacity="0.4"'), scallops, box(0, 0, 640, 100, 0, "#CDB4F2"),
               path("M0 98H640", "none", "#FFFFFF", 3, 'stroke-dasharray="9 7" opacity="0.8"'))


def easel():
    """Round a page of 600 x 600 in its middle."""
    legs = "".join(shape(f"M{320 + s * 150} 800L{320 + s * 200} 1010H{320 + s * 228}L{320 + s * 180} 800Z", WOOD) for s in (1, -1))
    return svg(640, 1020, legs, shape("M304 140H336V210H304Z", WOOD), box(8, 202, 624, 626, 14, dark(WOOD, 0.15)),
               box(8, 198, 624, 624, 14, "#E8B98C", dark("#E8B98C"), 3), box(260, 176, 120, 28, 8, WOOD, dark(WOOD), 3))


def mark(color, sign):
    return svg(128, 128, oval(64, 67, 58, fill=dark(color), more='opacity="0.4"'), oval(64, 62, 55, fill=color, line="#FFFFFF", width=9),
               path(sign, "none", "#FFFFFF", 15))


def trophy():
    rays = "".join(path("M0 0L-22 -160H22Z", "url(#r)", more=f'transform="rotate({a})"') for a in range(0, 360, 30))
    confetti = [group(box(-7, -4, 14, 8, 2, PAINTS[i % 6]), x=220 + (150 + i % 3 * 24) * math.cos(i * 0.9), y=150 + (92 + i % 2 * 34) * math.sin(i * 0.9), turn=i * 50)
                for i in range(21)]
    return svg(440, 320, '<linearGradient id="r" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#FFF3B0"/><stop offset="1" stop-color="#FFF3B0" stop-opacity="0"/></linearGradient>',
               group(rays, x=220, y=160), *confetti,
               group(path("M-56 -66H-96Q-96 4 -40 12M56 -66H96Q96 4 40 12", "none", dark(GOLD, 0.15), 15), shape("M-14 30H14V66H-14Z", dark(GOLD, 0.1), 4),
                     shape("M-62 -92H62V-34Q62 38 0 38Q-62 38 -62 -34Z", GOLD, 5), path("M-44 -72V-34Q-44 -6 -30 8", "none", "#FFFFFF", 8, 'opacity="0.6"'),
                     star(4, -32, 28, "#FFFFFF", 3), box(-58, 62, 116, 36, 10, "#FF8CB8", dark("#FF8CB8"), 4), heart(0, 80, 9, "#FFFFFF", 0), x=220, y=170),
               sparkle(104, 84, 20), sparkle(338, 200, 16), sparkle(322, 62, 11))


def tea_break():
    return svg(420, 300, glow("g", "#FFE6EE", 1, 0), oval(210, 160, 210, 140, "url(#g)"), cloud(60, 80, 30, "#E3F1FC"), cloud(366, 110, 24, "#E3F1FC"),
               group(furniture.rug("#CDB4F2"), x=210, y=296, scale=1.15), group(furniture.pouf(), x=150, y=268, scale=1.15),
               group(furniture.teddy(), x=150, y=216, scale=1.2), group(furniture.cake_stand(), x=296, y=264, scale=1.1),
               *[word("z", size, x, y, 'fill="#B79AE8"') for x, y, size in ((232, 84, 28), (258, 62, 36), (290, 42, 46))])


def rug():
    return svg(240, 64, oval(120, 34, 116, 28, "#5A2F4F", more='opacity="0.12"'), oval(120, 30, 112, 26, "#FFFFFF", "#F6B7C6", 4),
               oval(120, 30, 94, 18, "none", "#F6B7C6", 3, 'stroke-dasharray="10 8"'))


def chosen_ring():
    """Behind a colour, with room round it for the glow of the chosen one."""
    return svg(76, 76, oval(38, 38, 28, fill="#B9A3C9"))


def any_colour():
    slices = [path(f"M38 38L{38 + 30 * math.cos(a)} {38 + 30 * math.sin(a)}A30 30 0 0 1 {38 + 30 * math.cos(a + math.tau / 6)} {38 + 30 * math.sin(a + math.tau / 6)}Z", color)
              for color, a in zip(PAINTS, (i * math.tau / 6 for i in range(6)))]
    return svg(76, 76, *slices, sparkle(38, 38, 15))


def build(package):
    for make in (course_1, course_2, course_3, course_4):
        package.picture(f"ui/background/{make.__name__}.png", make(), 960, 1440)
    lens = oval(-4, -4, 14, fill="none", line="#FFFFFF", width=6) + path("M7 7L18 18", "none", "#FFFFFF", 8) + path("M-4 -10V2M-10 -4H2", "none", "#FFFFFF", 4)
    for name, drawing, width, height in (
            ("header", header(), 640, 124), ("easel", easel(), 640, 1020), ("trophy", trophy(), 660, 480), ("tea_break", tea_break(), 630, 450),
            ("right", mark(TEAL, "M38 64L56 83L91 44"), 192, 192), ("wrong", mark("#FF7F8F", "M43 41L85 83M85 41L43 83"), 192, 192),
            ("rug", rug(), 240, 64), ("ring", chosen_ring(), 76, 76), ("any_colour", any_colour(), 76, 76), ("lens", kit.disc("#B79AE8", lens, size=68), 68, 68)):
        package.picture(f"ui/course/{name}.png", drawing, width, height)
