"""The town map: sky, hills and street in three depths, and the seven buildings with what moves on them.

The armature file sample/armatures/town.json puts the pieces together; the pictures are twice as large as they are shown.
"""

from maker.drawings.brush import (CREAM, GOLD, LEAF, ROSE, TEAL, WOOD, bow, box, bunting, cloud, dark, fade, flower, glow, group, heart, light, mix, oval,
                         path, shape, sparkle, star, star_path, svg)
from maker.drawings.lettering import word
from maker.drawings.scenery import (awning, bush, door, fence, flower_box, hill, lamp, mannequin, sign_board, tiles, tree, window)

GRASS, FAR_GRASS = "#9ED68C", "#B7E3AE"


def sky():
    """960 x 1040; it moves an eighth of the street's way."""
    return svg(960, 1040, fade("sky", "#86D3F0", "#FFF3E2"), box(0, 0, 960, 1040, 0, "url(#sky)"), glow("sun", "#FFF6C9", 1, 0), oval(250, 300, 210, fill="url(#sun)"),
               oval(250, 300, 62, fill="#FFF1B0"), cloud(120, 250, 66, opacity=0.95), cloud(430, 200, 52, opacity=0.85), cloud(640, 320, 80, opacity=0.95), cloud(860, 210, 60, opacity=0.9),
               cloud(330, 400, 44, opacity=0.7), cloud(800, 430, 40, opacity=0.7),
               path("M-20 1060V560L90 470L170 540L290 430L400 540L500 480L590 550L720 440L830 540L980 450V1060Z", "#BFDDF0"),
               path("M90 470L112 488L96 506L74 500L58 496ZM290 430L318 458L296 476L276 460L258 460ZM720 440L746 464L728 482L704 468L690 466Z", "#FFFFFF", more='opacity="0.85"'),
               hill(-200, 420, 520, 800, "#C9E9CF"), hill(260, 900, 540, 820, "#BDE3C4"), hill(640, 1200, 510, 800, "#C9E9CF"), box(0, 780, 960, 270, 0, "#C3E6C9"))


def small_house(x, y, size, wall, roof):
    """Far away, so without outlines."""
    s = size
    return group(box(-s * 0.42, -s * 0.6, s * 0.84, s * 0.6, 2, wall), path(f"M{-s * 0.55} {-s * 0.56}L0 {-s}L{s * 0.55} {-s * 0.56}Z", roof, roof, 3),
                 box(-s * 0.1, -s * 0.3, s * 0.2, s * 0.3, s * 0.08, dark(wall, 0.2)), oval(-s * 0.24, -s * 0.38, s * 0.07, fill="#FFFFFF"), oval(s * 0.24, -s * 0.38, s * 0.07, fill="#FFFFFF"), x=x, y=y)


def small_tree(x, y, size, color):
    return path(f"M{x} {y}V{y - size * 0.5}", "none", "#C9AE93", size * 0.12) + oval(x, y - size * 0.75, size * 0.36, size * 0.44, color)


def hills(number):
    """Two pictures of 720 x 420 side by side; they move half of the street's way."""
    drawn = [hill(-200, 520, 60, 440, "#AEE0B0"), hill(240, 1040, 100, 440, "#A4DAA6"), hill(760, 1500, 50, 440, "#AEE0B0"), hill(1180, 1800, 90, 440, "#A4DAA6"),
             box(-20, 330, 1480, 120, 0, "#A4DAA6")]
    tones = (("#FFE9D6", "#F3A3B3"), ("#E9F1FB", "#8FB4DE"), ("#FFF3CF", "#EFAF6B"), ("#F1E6FA", "#B59ADB"))
    for i, (x, y, size) in enumerate(((70, 128, 66), (150, 108, 78), (232, 124, 62), (470, 190, 58), (560, 142, 74), (650, 126, 86), (742, 142, 64), (930, 140, 62), (1020, 104, 76),
                                      (1110, 84, 88), (1204, 100, 66), (1330, 140, 70))):
        wall, roof = tones[i % 4]
        drawn.append(small_house(x, y + 26, size, wall, roof))
    for i, x in enumerate(range(20, 1440, 88)):
        drawn.append(small_tree(x + i % 3 * 14, 190 + i * 37 % 60, 52 + i % 4 * 9, ("#8FCF94", "#9BD69A", "#85C78E")[i % 3]))
    return svg(720, 420, *drawn, box=((number - 1) * 720, 0, 720, 420))


def street(number):
    """Two pictures of 1042 x 700 that overlap by two points: the meadow with its ways, from the terrace down to the road."""
    way, rim = "#FFE9CC", "#EBCBA6"
    drawn = [fade("g", "#AEE09A", "#8CCB7E"),
             path("M-20 720V250C80 150 230 96 400 110C560 120 640 200 800 214C940 226 1000 130 1180 112C1340 98 1420 190 1560 210C1720 232 1900 170 2110 190V720Z", "url(#g)"),
             path("M-20 250C80 150 230 96 400 110C560 120 640 200 800 214C940 226 1000 130 1180 112C1340 98 1420 190 1560 210C1720 232 1900 170 2110 190", "none", "#C5EBB2", 10)]
    road = "M-20 566C300 546 700 586 1080 566S1800 556 2110 570"
    lanes = ("M378 150C384 214 470 250 560 300C650 350 560 440 480 560", "M1150 152C1160 220 1060 280 990 340C940 390 960 480 930 560", "M600 430C600 470 620 500 640 560",
             "M1420 480V566", "M1800 490V566", "M280 500V566", "M890 490V560")
    for color, extra in ((rim, 14), (way, 0)):
        drawn += [path(d, "none", color, 54 + extra) for d in lanes] + [path(road, "none", color, 96 + extra)]
    drawn += [oval(x, 552 + x * 13 % 40, 13 + x % 7, 5, "#F6D8B4") for x in range(10, 2080, 64)]
    drawn += [path("M-20 720V662C200 640 420 668 700 656S1300 646 1600 662S1900 650 2110 658V720Z", "#7FC274"), path("M-20 662C200 640 420 668 700 656S1300 646 1600 662S1900 650 2110 658", "none", "#A5DB92", 7)]
    # Between the houses: trees and flowers on the meadow, lamps along the road.
    for x, y, size, color, fruit in ((40, 300, 150, "#8CCB7E", "#FF8CB8"), (110, 236, 110, "#9AD489", None), (620, 262, 130, "#8CCB7E", None), (708, 300, 160, "#7FC274", "#FFC94D"),
                                     (800, 272, 118, "#9AD489", None), (900, 250, 140, "#8CCB7E", "#FF8CB8"), (1345, 240, 140, "#7FC274", None), (1440, 262, 170, "#8CCB7E", "#FFC94D"),
                                     (1560, 270, 130, "#9AD489", None), (1660, 280, 160, "#7FC274", "#FF8CB8"), (1980, 300, 170, "#8CCB7E", None), (2050, 330, 130, "#9AD489", "#FF8CB8")):
        drawn.append(tree(x, y, size, color, fruit))
    for x, y, size, blossom in ((470, 330, 30, "#FFFFFF"), (690, 420, 34, "#FFD1DF"), (1120, 420, 36, "#FFFFFF"), (1210, 300, 28, "#FFE3A3"), (1640, 470, 36, "#FFD1DF"), (2010, 480, 40, "#FFFFFF"),
                                (60, 470, 34, "#FFE3A3"), (760, 480, 28, "#FFFFFF")):
        drawn.append(bush(x, y, size, "#7FC274", blossom))
    for i in range(60):
        x, y = 30 + i * 347 % 2040, 240 + i * 149 % 230
        drawn.append(flower(x, y, 5, ("#FFFFFF", "#FFD1DF", "#FFE9A8")[i % 3]))
    drawn += [lamp(x, 520, 130) for x in (745, 1130, 1610)]
    drawn += [fence(x, 668, 200, 42) for x in (60, 620, 1240, 1780)]
    drawn += [bush(x, 688, 44, "#6DB564", blossom) for x, blossom in ((20, "#FF9EB5"), (330, "#FFFFFF"), (560, "#FFD166"), (900, "#FF9EB5"), (1180, "#FFFFFF"), (1520, "#FFD166"), (1720, "#FF9EB5"), (2040, "#FFFFFF"))]
    return svg(1042, 700, *drawn, box=((number - 1) * 1040, 0, 1042, 700))


def shadow(width, height):
    return oval(width / 2, height - 10, width * 0.47, 11, "#4A8F49", more='opacity="0.28"')


def house_shop():
    wall = "#FFF1E0"
    return (320, 340, shadow(320, 340), shape("M36 140H284V326H36Z", wall, 4), "".join(path(f"M{x} 150V322", "none", dark(wall, 0.06), 2.5) for x in range(54, 280, 18)),
            tiles(18, 302, 52, 146, 62, 258, "#F28CA8", 4), shape("M122 96V44L160 14L198 44V96Z", wall, 4), shape("M108 52L160 6L212 52L200 62L160 28L120 62Z", "#F28CA8", 4),
            heart(160, 62, 17, "#FF6FA5"), window(52, 196, 132, 104, "#FFFFFF", "#FFE3C9", False, 10, mannequin(-32, 0, 90, "#6FB7E8"), mannequin(30, 0, 90, "#FFC94D", "#FFFFFF")),
            awning(48, 160, 140, 42, "#FF8CB8", 7), flower_box(58, 300, 120), door(210, 196, 56, 128, TEAL), awning(204, 166, 68, 30, TEAL, 5))


def house_level():
    wall = "#EAF3FF"
    return (250, 260, shadow(250, 260), shape("M50 120H200V246H50Z", wall, 4), shape("M36 126L125 52L214 126L202 138H48Z", "#6FA8F0", 4), path("M58 120L125 65L192 120", "none", light("#6FA8F0", 0.4), 5),
            oval(125, 112, 23, fill="#FFFFFF", line=dark(wall, 0.3), width=4), path("M125 112V97M125 112L135 118", "none", ROSE, 4), door(102, 166, 46, 80, "#FF9A4D"),
            window(62, 164, 32, 42, "#FFFFFF", "#BDE7F5"), window(156, 164, 32, 42, "#FFFFFF", "#BDE7F5"), flower_box(62, 208, 32), flower_box(156, 208, 32))


def balloon():
    """What travels: it floats over the station."""
    stripes = "".join(path(f"M50 4C{50 + a} 8 {50 + a * 1.5} 70 50 104C{50 + b * 1.5} 70 {50 + b} 8 50 4Z", color) for a, b, color in ((-46, -22, "#FF8CB8"), (-22, 0, "#FFF1DC"), (0, 22, "#FF8CB8"), (22, 46, "#FFF1DC")))
    return (100, 150, path("M38 100L42 124M62 100L58 124", "none", WOOD, 2.5), path("M50 3C-14 3 -6 66 36 102H64C106 66 114 3 50 3Z", "#FF8CB8", dark("#FF8CB8"), 3.5), stripes,
            path("M20 34Q26 18 38 13", "none", "#FFFFFF", 5, 'opacity="0.8"'), shape("M37 122H63L60 144H40Z", WOOD, 2.5), path("M39 130H61", "none", light(WOOD, 0.4), 3))


def house_clothes():
    wall = "#DDF4F2"
    return (330, 350, shadow(330, 350), shape("M46 70H284V336H46Z", wall, 4), shape("M34 56H296V80H34Z", TEAL, 4), path("M42 63H288", "none", light(TEAL, 0.5), 4),
            shape("M96 60Q165 -14 234 60Z", light(TEAL, 0.25), 4), window(64, 96, 52, 62, "#FFFFFF", "#BDE7F5"), window(139, 96, 52, 62, "#FFFFFF", "#BDE7F5"), window(214, 96, 52, 62, "#FFFFFF", "#BDE7F5"),
            flower_box(62, 160, 56), flower_box(137, 160, 56), flower_box(212, 160, 56),
            window(58, 222, 76, 94, "#FFFFFF", "#FFE3EC", False, 8, mannequin(0, 0, 84, "#F25F5C")), window(196, 222, 76, 94, "#FFFFFF", "#FFE3EC", False, 8, mannequin(0, 0, 84, "#8E5BD0")),
            door(142, 214, 46, 122, "#FFC94D"), awning(52, 186, 226, 38, "#57C4C0", 13))


def house_wish():
    stone = "#D8D4E4"
    return (200, 240, shadow(200, 240), path("M46 160V84M154 160V84", "none", dark(WOOD), 15), path("M46 160V84M154 160V84", "none", WOOD, 10), path("M46 104H154", "none", dark(WOOD), 9), path("M100 104V136", "none", "#E3C9A6", 4),
            tiles(18, 182, 26, 92, 66, 134, "#B79AE8", 3), shape("M86 134H114L111 156H89Z", WOOD, 2.5), shape("M34 154H166L158 224Q100 238 42 224Z", stone, 4), oval(100, 155, 68, 15, light(stone, 0.3), dark(stone, 0.25), 3.5), oval(100, 156, 55, 9.5, "#7CC8E8"),
            path("M38 182Q100 196 162 182M41 204Q100 218 159 204M70 170V188M110 172V191M140 168V186M56 190V208M92 192V212M128 190V209", "none", dark(stone, 0.16), 3),
            flower(40, 222, 8), flower(58, 230, 7, "#FFFFFF"), flower(160, 224, 8, "#FFD166", "#FF8CB8"), flower(144, 231, 6, "#FFFFFF"))


def house_makeover():
    wall = "#F6E9FB"
    return (260, 270, shadow(260, 270), shape("M40 126Q40 110 56 110H204Q220 110 220 126V256H40Z", wall, 4), shape("M26 116C26 58 80 34 130 34S234 58 234 116Q130 96 26 116Z", "#C58BE8", 4),
            path("M46 96C58 66 90 52 130 50", "none", light("#C58BE8", 0.5), 6), oval(130, 78, 24, 27, "#FFF6D8", "#F2C14E", 6), oval(130, 78, 14, 17, "#CFEFF7"), path("M122 84L132 66", "none", "#FFFFFF", 4),
            window(54, 146, 52, 64, "#FFFFFF", "#FFE3EC", True, 18), window(156, 146, 52, 64, "#FFFFFF", "#FFE3EC", True, 18), flower_box(52, 212, 56), flower_box(154, 212, 56), door(110, 160, 42, 96, "#FF8CB8"))


def lipstick():
    return (44, 92, shape("M8 50H36V88H8Z", "#6B5B8C", 3), shape("M11 34H33V52H11Z", GOLD, 3), shape("M13 35V14Q18 2 31 6V35Z", "#FF5C8A", 3), path("M18 30V15", "none", "#FFFFFF", 3.5, 'opacity="0.7"'))


def house_contest():
    gold = "#FFC94D"
    curtain = "#E8557A"
    folds = "".join(path(f"M{x} 130V272", "none", dark(curtain, 0.14), 5) for x in (78, 96, 114, 286, 304, 322))
    return (400, 330, shadow(400, 330), shape("M40 110H360V300H40Z", "#FFF1DC", 4), box(66, 122, 268, 156, 10, "#5A3D74"), glow("g", "#FFE9A8", 0.9, 0), oval(200, 214, 120, 74, "url(#g)"),
            shape("M66 122H150Q142 220 106 276H66Z", curtain, 3), shape("M334 122H250Q258 220 294 276H334Z", curtain, 3), folds, path("M66 216Q100 214 122 196M334 216Q300 214 278 196", "none", gold, 7),
            awning(66, 116, 268, 32, "#F27C98", 13, "#F27C98"), shape("M24 116Q26 40 200 24Q374 40 376 116Q200 74 24 116Z", "#F6A94A", 4), path("M48 92Q70 52 200 42Q330 52 352 92", "none", light("#F6A94A", 0.55), 5),
            "".join(oval(46 + i * 44, 95 - (1 - ((i - 3.5) / 3.5) ** 2) * 28, 6, fill="#FFFFFF") for i in range(8)), shape("M30 276H370L384 318H16Z", "#C99A6B", 4), path("M24 298H376", "none", dark("#C99A6B", 0.14), 3),
            shape("M150 276V236H176V216H224V246H250V276Z", "#FFFFFF", 3), word("1", 26, 200, 250, f'fill="{ROSE}"'), word("2", 20, 163, 264, f'fill="{TEAL}"'), word("3", 18, 237, 268, 'fill="#F6A94A"'))


def house_workshop():
    wall = "#FFEBC6"
    return (300, 340, shadow(300, 340), shape("M192 60H226V130H192Z", "#E8A87C", 3.5), box(186, 52, 46, 14, 5, "#C9765A", dark("#C9765A"), 3), shape("M38 150H262V326H38Z", wall, 4),
            "".join(path(f"M42 {y}H258", "none", dark(wall, 0.07), 2.5) for y in range(170, 322, 20)), tiles(16, 284, 84, 156, 60, 240, "#FF9A4D", 4),
            window(54, 190, 108, 98, "#FFFFFF", "#CFEFF7", False, 10, shape("M-40 0V-12H40V0Z", WOOD, 2.5), shape("M-32 -13V-24H6V-48H-26V-62H28V-13Z", "#6B7FB5", 2.5), path("M-20 -48V-24", "none", "#E3E9F0", 3), oval(31, -46, 8, fill=GOLD)),
            flower_box(58, 290, 100), door(188, 202, 54, 124, "#6FA8F0"), awning(50, 160, 116, 34, "#FFB562", 7))


def scissors_sign():
    return (90, 84, path("M20 4V22M70 4V22", "none", WOOD, 4), box(6, 18, 78, 60, 18, "#FFFFFF", dark("#FF9A4D", 0.1), 4),
            path("M32 66L58 32M58 66L32 32", "none", "#A9B6C6", 6), oval(30, 66, 6, fill="none", line="#FF6FA5", width=4.5), oval(60, 66, 6, fill="none", line="#FF6FA5", width=4.5))


def hanger_sign():
    return (96, 96, oval(48, 48, 44, fill="#FFFFFF", line=dark(TEAL, 0.1), width=5), group(path("M0 -6L-26 14Q-30 20 -22 20H22Q30 20 26 14Z M0 -6V-12Q10 -16 7 -23Q1 -30 -6 -22", "none", "#FF6FA5", 6), x=48, y=48, scale=1.1))


def flag(color):
    return (64, 60, path("M6 4V58", "none", WOOD, 5), shape("M8 6Q30 -2 56 10Q40 20 54 32Q28 22 8 34Z", color, 3), oval(6, 4, 4, fill=GOLD))


def smoke():
    return (50, 44, cloud(24, 38, 20, "#FFFFFF", 0.85))


def spot_star():
    return (60, 60, star(30, 32, 24))


def build(package):
    package.picture("ui/background/town.png", sky(), 960, 1040)
    for number in (1, 2):
        package.picture(f"ui/town/hills_{number}.png", hills(number), 900, 525)
        package.picture(f"ui/town/street_{number}.png", street(number), 1563, 1050)
    pieces = {make.__name__: make() for make in (house_shop, house_level, house_clothes, house_wish, house_makeover, house_contest, house_workshop,
                                                 balloon, lipstick, scissors_sign, hanger_sign, smoke, spot_star)}
    pieces |= {"flag_pink": flag("#FF8CB8"), "flag_teal": flag(TEAL)}
    for name, (width, height, *drawing) in pieces.items():
        package.picture(f"ani/town/{name}.png", svg(width, height, *drawing), width * 2, height * 2)
