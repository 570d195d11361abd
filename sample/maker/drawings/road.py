"""The road of the level map and its stops. A stop is a house in the manner of its chapter, with the colour and the sign of
its level's theme."""

import math

from maker.drawings import kit
from maker.drawings.brush import GOLD, WOOD, box, cloud, dark, flower, group, heart, light, oval, path, shape, star, svg
from maker.drawings.landmarks import rose, sails
from maker.drawings.scenery import awning, bush, door, fence, flower_box, tiles, window
from maker.rules.campaign import LEVELS, chapter_of, theme_of

PAGE, SWING = 290, 35  # the width of a page, and how far the road bends to either side
STOP = 200, 220


def road():
    """One bend, a point wider than its page on both sides. Upside down it is the next one."""
    line = "M" + "L".join(f"{x} {-SWING * math.sin(math.pi * x / PAGE):.1f}" for x in range(-40, PAGE + 41, 10))
    stones = "".join(oval(x, side - SWING * math.sin(math.pi * x / PAGE), 9 + x % 5, 4, "#F3D5B0") for x, side in ((24, 14), (66, -16), (112, 18), (168, -14), (216, 16), (262, -12)))
    # Tufts on a lawn, and ripples where the way to the next chapter leads over water.
    tufts = "".join(path(f"M{x - 13} {y}Q{x - 6} {y - 9} {x} {y}Q{x + 6} {y - 9} {x + 13} {y}M{x + 14} {y + 11}Q{x + 20} {y + 4} {x + 26} {y + 11}", "none", "#FFFFFF", 3.5, 'opacity="0.7"') for x, y in ((40, -112), (238, -132), (64, 96), (150, 132), (226, 88), (30, 152)))
    return svg(PAGE + 2, 340, tufts, path(line, "none", "#5A2F4F", 98, 'opacity="0.08"'), path(line, "none", "#E3BF98", 86), path(line, "none", "#FFEED6", 74), stones, box=(-1, -170, PAGE + 2, 340))


def walls(color, top=-104, half=66):
    return shape(f"M{-half} 0V{top}H{half}V0Z", color, 3.5) + door(-18, -68, 36, 68, "#F6A94A") + window(-58, -70, 30, 36) + window(28, -70, 30, 36)


def cottage(color):
    return shape("M36 -186H56V-140H36Z", "#E8A87C") + walls("#FFF6E9") + tiles(-84, 84, -166, -100, -50, 50, color, 3) + flower_box(-59, -32, 32) + flower_box(27, -32, 32)


def beach_hut(color):
    stripes = "".join(box(x, -106, 14, 104, 0, light(color, 0.45)) for x in range(-60, 60, 26))
    buoy = oval(44, -48, 13, fill="none", line="#FFFFFF", width=9) + oval(44, -48, 13, fill="none", line="#F25F5C", width=9, more='stroke-dasharray="10.2"')
    return shape("M-66 0V-108L0 -168L66 -108V0Z", "#FFFFFF", 3.5) + stripes + shape("M-86 -104L0 -186L86 -104L74 -92L0 -160L-74 -92Z", color, 3.5) + door(-18, -68, 36, 68, color) + window(-58, -68, 28, 32, radius=14) + buoy


def toadstool(color):
    dots = "".join(oval(x, y, r, r * 0.75) for x, y, r in ((-58, -118, 12), (58, -120, 11), (-34, -160, 9), (38, -160, 10)))
    return shape("M-62 0Q-66 -60 -48 -104H48Q66 -60 62 0Z", "#FFF3E2", 3.5) + door(-18, -66, 36, 66, WOOD) + window(-54, -66, 26, 26, radius=13) + window(28, -66, 26, 26, radius=13) + shape("M-92 -98C-92 -216 92 -216 92 -98Q0 -72 -92 -98Z", color, 3.5) + dots


def mill(color):
    return shape("M-62 0L-42 -124H42L62 0Z", "#FFF1E0", 3.5) + shape("M-52 -120Q0 -206 52 -120Z", color, 3.5) + door(-17, -58, 34, 58, color) + group(sails(76, light(color, 0.6)), y=-130)


def booth(color):
    fruit = "".join(oval(x, -54, 9, fill=("#F25F5C", "#FFC94D", "#8CCB7E")[(x + 60) // 40], line=dark(WOOD), width=1.5) for x in range(-56, 60, 16))
    return box(-66, -120, 132, 80, 0, light(color, 0.75)) + path("M-68 0V-126M68 0V-126", "none", dark(WOOD, 0.1), 8) + fruit + box(-76, -50, 152, 50, 6, light(WOOD, 0.35), dark(WOOD), 3) + heart(0, -26, 13, color) + awning(-72, -156, 144, 62, color, 7)


def tent(color):
    return (path("M0 -176V-204", "none", WOOD, 4) + star(0, -198, 10, GOLD, 2) + shape("M-90 0Q-40 -80 0 -182Q40 -80 90 0Z", color, 3.5) + path("M-34 0Q-12 -40 0 -86Q12 -40 34 0Z", "#FFF3B8", dark(color), 3)
            + "".join(star(x, y, 7, "#FFF6C9", 1) for x, y in ((-52, -22), (52, -22), (-34, -62), (34, -62))))


def gazebo(color):
    posts = "".join(box(x - 5, -106, 10, 100, 3, "#FFFFFF", dark("#FFFFFF", 0.2), 2.5) for x in (-62, -24, 24, 62))
    roses = "".join(rose(x, y, 9, "#FF8CB8" if y % 20 else "#FFFFFF") for x, y in ((-64, -90), (-60, -60), (-66, -30), (64, -90), (60, -60), (66, -30)))
    return box(-62, -106, 124, 100, 0, light(color, 0.7)) + posts + box(-76, -12, 152, 12, 4, "#FFFFFF", dark("#FFFFFF", 0.2), 2.5) + shape("M-82 -100C-76 -170 -20 -160 0 -196C20 -160 76 -170 82 -100Z", color, 3.5) + roses


def chalet(color):
    roof = "M-80 -96L0 -178L80 -96"
    return shape("M-66 -100L0 -168L66 -100Z", light(color, 0.3), 3.5) + walls("#E8C39E") + path(roof, "none", dark(color, 0.1), 22) + group(path(roof, "none", "#C3DCE8", 19), path(roof, "none", "#FFFFFF", 14), y=-11)


def theatre(color):
    bulbs = "".join(oval(x, -104, 4.5, fill="#FFF6C9") for x in (-66, -48, 48, 66))
    return (box(-70, -104, 140, 100, 0, "#3E3470") + star(0, -46, 20) + shape("M-72 -104H-10Q-20 -50 -50 -8H-72Z", "#F27C98") + shape("M72 -104H10Q20 -50 50 -8H72Z", "#F27C98")
            + shape("M-84 -94Q-80 -178 0 -182Q80 -178 84 -94Z", color, 3.5) + bulbs + box(-82, -14, 164, 14, 4, GOLD, dark(GOLD), 3))


def tower(color):
    turrets = "".join(shape(f"M{x - 18} 0V-84H{x + 18}V0Z", "#FBEFFC") + shape(f"M{x - 25} -82L{x} -132L{x + 25} -82Z", color) + oval(x, -56, 6, 10, "#8E7BC0") for x in (-60, 60))
    return turrets + shape("M-42 0V-140H42V0Z", "#FFFFFF", 3.5) + shape("M-52 -136L0 -204L52 -136Z", color, 3.5) + door(-18, -62, 36, 62, color) + cloud(-58, 6, 26) + cloud(58, 6, 26)


# By chapter: the house, and the height of its sign.
HOUSES = ((cottage, 128), (beach_hut, 116), (toadstool, 130), (mill, 130), (booth, 152), (tent, 118), (gazebo, 132), (chalet, 118), (theatre, 136), (tower, 112))


def standing(*parts):
    width, height = STOP
    return svg(width, height, group(oval(0, 0, 94, 9, "#5A2F4F", more='opacity="0.16"'), *parts, x=width / 2, y=height - 10))


def stop(level):
    house, height = HOUSES[chapter_of(level) - 1]
    color, picture = kit.THEMES[theme_of(level) - 1]
    return standing(house(light(color, 0.15)), oval(0, 2 - height, 32, fill=dark(color)), oval(0, -height, 29, fill=color, line="#FFFFFF", width=5), group(picture(), y=-height, scale=0.95))


def signpost():
    arrow = shape("M-78 -176H44L90 -130L44 -84H-78Z", "#FFF1DC", 4) + path("M-48 -130H44M18 -156L46 -130L18 -104", "none", "#FF8CB8", 15)
    return standing(box(-9, -196, 18, 196, 6, WOOD, dark(WOOD), 3), arrow, bush(-30, 2, 34), bush(36, 4, 26))


def kind_switch(color, x, sign):
    return svg(104, 56, box(2, 4, 100, 50, 25, light(color, 0.35), dark(color), 3), oval(x, 28, 23, fill="#FFFFFF", line=dark(color), width=3), group(sign, x=x, y=28))


def drawer():
    """The S rewards' board, and its handle on the left."""
    outline = "M280 5H106Q80 5 80 31V160Q80 172 68 172H29Q5 172 5 196V268Q5 292 29 292H280"
    return svg(270, 300, path(outline + "Z", "#FFE9F0", "#F2A5BB", 6), box(94, 19, 190, 259, 16, "none", "#F6B7C6", 2.5, 'stroke-dasharray="7 6"'))


def build(package):
    def save(name, drawing, width, height, scale=2):
        package.picture(f"ui/chapter/{name}.png", drawing, round(width * scale), round(height * scale))

    save("road", road(), PAGE + 2, 340)
    save("fence", svg(900, 48, fence(0, 44, 900, 40)), 900, 48)
    save("drawer", drawer(), 270, 300)
    package.picture("ui/chapter/kind_normal.png", kind_switch("#8CCB7E", 28, flower(0, 0, 15, "#FF9EB5")), 104, 56)
    package.picture("ui/chapter/kind_super.png", kind_switch("#A06ED2", 76, star(0, 1, 13, width=3)), 104, 56)
    # A chapter's stops all load in the frame that opens it.
    save("next", signpost(), *STOP, 1.5)
    for level in LEVELS:
        save(f"level_{level:02}", stop(level), *STOP, 1.5)
