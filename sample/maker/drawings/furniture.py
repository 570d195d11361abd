"""Furniture for rooms and stories. Each piece stands on (0, 0), or hangs from it; SVG, y grows downwards."""

import math

from maker.drawings.brush import GOLD, LEAF, WOOD, bow, box, dark, flower, glow, group, heart, light, mix, oval, path, shape, sparkle, star


def sofa(color="#FF8CB8", trim=GOLD):
    """250 x 130"""
    return (shape("M-104 -60C-104 -128 -60 -126 0 -126S104 -128 104 -60V-24H-104Z", color, 4) + path("M-80 -96Q-70 -112 -40 -114", "none", light(color, 0.5), 7)
            + "".join(oval(x, -84, 4, fill=dark(color, 0.25)) for x in (-50, 0, 50)) + shape("M-92 -52Q0 -64 92 -52V-20H-92Z", light(color, 0.2), 3.5) + path("M0 -57V-22", "none", dark(color, 0.15), 3)
            + shape("M-124 -66Q-124 -84 -106 -84Q-88 -84 -88 -66V-10H-124Z", color, 4) + shape("M124 -66Q124 -84 106 -84Q88 -84 88 -66V-10H124Z", color, 4)
            + shape("M-106 -24H106V-10H-106Z", color, 3) + path("M-122 -12H122", "none", trim, 7) + path("M-104 -6V0M104 -6V0", "none", dark(WOOD), 11) + group(heart(0, 0, 17, light(trim, 0.3)), x=58, y=-72))


def rug(color="#B79AE8", second="#F5E8FC"):
    """320 x 80, lying"""
    return (oval(0, -34, 160, 38, color, dark(color, 0.2), 4) + oval(0, -35, 132, 29, second) + oval(0, -35, 104, 22, color) + heart(0, -36, 15, second, 0)
            + "".join(oval(x, -35 + abs(x) * 0.02, 5, 4, "#FFFFFF") for x in (-118, -60, 60, 118)))


def floor_lamp(color="#FFC94D"):
    """100 x 250"""
    return (glow("g", "#FFF3B0", 0.9, 0) + oval(0, -196, 90, 80, "url(#g)") + path("M0 -8V-190", "none", dark(WOOD), 9) + path("M0 -8V-190", "none", WOOD, 5) + shape("M-28 0Q0 -16 28 0Z", WOOD)
            + shape("M-26 -238H26L46 -178Q0 -164 -46 -178Z", color, 3.5) + path("M-40 -184Q0 -172 40 -184", "none", light(color, 0.6), 5))


def plant(pot="#6FB7E8", leaf=LEAF):
    """110 x 170"""
    leaves = "".join(group(shape("M0 0C-20 -30 -16 -78 0 -96C16 -78 20 -30 0 0Z", mix(leaf, "#4A8F49", i % 2 * 0.25), 3) + path("M0 -6V-80", "none", light(leaf, 0.35), 3), y=-46, turn=a) for i, a in enumerate((-62, 62, -34, 34, 0)))
    return leaves + shape("M-32 -54H32L25 0H-25Z", pot) + box(-36, -60, 72, 15, 6, light(pot, 0.25), dark(pot), 3) + heart(0, -24, 9, "#FFFFFF", 0)


def mirror(frame="#FFC94D"):
    """110 x 230"""
    return (path("M-40 0L-26 -60M40 0L26 -60", "none", dark(WOOD), 8) + oval(0, -126, 52, 92, frame, dark(frame), 4) + oval(0, -126, 41, 80, "#CFEFF7") + path("M-22 -96L12 -176M-2 -82L24 -146", "none", "#FFFFFF", 7, 'opacity="0.8"')
            + bow(0, -216, 20, "#FF8CB8"))


def shelf(color="#E8B98C"):
    """170 x 210, with folded clothes"""
    tones = ("#FF8CB8", "#6FB7E8", "#FFD166", "#8CCB7E", "#B79AE8", "#F25F5C")
    clothes = "".join(box(x, y - 11 * (n + 1), 42, 10, 4, tones[(i + n * 2) % 6], dark(tones[(i + n * 2) % 6], 0.15), 2) for i, (x, y) in enumerate(((-68, -146), (-20, -146), (26, -146), (-68, -84), (26, -84), (-68, -22), (-20, -22))) for n in range(3))
    return box(-80, -206, 160, 206, 10, color, dark(color), 4) + "".join(box(-70, y, 140, 54, 5, dark(color, 0.16)) for y in (-198, -138, -76)) + clothes + group(plant("#FFFFFF"), x=0, y=-85, scale=0.28)


def rail(colors=("#FF8CB8", "#6FB7E8", "#FFD166", "#8CCB7E")):
    """220 x 210, dresses on hangers"""
    dresses = "".join(group(path("M-14 6L0 -6L14 6", "none", "#B9A7C4", 3.5) + shape("M-9 4Q0 10 9 4L17 10L12 36Q24 74 30 98Q0 108 -30 98Q-24 74 -12 36L-17 10Z", color) + path("M-12 36Q0 41 12 36", "none", "#FFFFFF", 4), x=-72 + i * 48, y=-168) for i, color in enumerate(colors))
    return path("M-104 0V-180H104V0M-122 0H-86M86 0H122", "none", dark("#C9B8E0"), 10) + path("M-104 0V-180H104V0M-122 0H-86M86 0H122", "none", "#C9B8E0", 6) + dresses


def chandelier(color=GOLD):
    """Hangs: 180 x 130"""
    lights = "".join(glow(f"g{i}", "#FFF6C9", 1, 0) + oval(x, y - 16, 24, fill=f"url(#g{i})") + shape(f"M{x - 6} {y}Q{x - 8} {y - 14} {x} {y - 24}Q{x + 8} {y - 14} {x + 6} {y}Z", "#FFF3B8", 2) for i, (x, y) in enumerate(((-76, 62), (-38, 78), (0, 84), (38, 78), (76, 62))))
    return path("M0 0V52M0 52C-20 90 -66 96 -76 66M0 52C-10 96 -36 100 -38 82M0 52V88M0 52C10 96 36 100 38 82M0 52C20 90 66 96 76 66", "none", dark(color, 0.12), 6) + lights + oval(0, 54, 10, 12, color, dark(color), 3) + "".join(oval(x, y, 4, 6, "#BDE7F5") for x, y in ((-56, 106), (-20, 116), (20, 116), (56, 106)))


def curtains(color="#FF9EB5"):
    """Hang at a window of 190 x 200: 240 x 230"""
    half = "M-118 6H-30C-36 80 -70 150 -112 168C-116 190 -118 206 -104 222H-122Z"
    return (group(shape(half, color, 3.5) + path("M-100 10C-98 80 -110 130 -114 160M-76 10C-76 70 -96 130 -108 156M-52 10C-56 60 -80 120 -104 156", "none", dark(color, 0.14), 3) + path("M-118 168Q-108 176 -98 164", "none", GOLD, 7))
            + group(shape(half, color, 3.5) + path("M-100 10C-98 80 -110 130 -114 160M-76 10C-76 70 -96 130 -108 156M-52 10C-56 60 -80 120 -104 156", "none", dark(color, 0.14), 3) + path("M-118 168Q-108 176 -98 164", "none", GOLD, 7), scale=(-1, 1))
            + path("M-126 4H126", "none", dark(WOOD), 11) + path("M-126 4H126", "none", WOOD, 7) + oval(-128, 4, 8, fill=GOLD) + oval(128, 4, 8, fill=GOLD))


def frame(color="#FFFFFF", inside="#FFE3EC", *drawing):
    """Hangs, its middle at (0, 0): 90 x 90"""
    return box(-42, -42, 84, 84, 10, color, dark(color, 0.25), 4) + box(-31, -31, 62, 62, 5, inside) + "".join(drawing)


def counter(color="#FFE3EC", top="#E3A77B"):
    """300 x 130, seen from the front"""
    return (shape("M-138 -104H138V0H-138Z", color, 4) + "".join(box(x, -86, 78, 66, 10, light(color, 0.5), dark(color, 0.1), 2.5) for x in (-126, -39, 48)) + "".join(heart(x, -54, 12, "#FF9EB5", 0) for x in (-87, 0, 87))
            + box(-150, -122, 300, 22, 9, top, dark(top), 3.5) + path("M-138 -116H100", "none", light(top, 0.5), 4))


def desk():
    """150 x 90"""
    return path("M-60 -60L-66 0M60 -60L66 0", "none", dark(WOOD), 9) + box(-76, -78, 152, 20, 7, "#E3B98C", dark("#E3B98C"), 3.5) + shape("M-30 -78V-92H24V-78Z", "#6FB7E8", 2.5) + path("M-26 -85H20", "none", "#FFFFFF", 3)


def pouf(color="#FF8CB8", trim=GOLD):
    """130 x 80"""
    return (shape("M-62 -44C-66 -12 -58 -2 0 -2S66 -12 62 -44Z", color, 4) + oval(0, -48, 62, 20, light(color, 0.25), dark(color), 4) + path("M-34 -30L-30 -6M0 -26V-3M34 -30L30 -6", "none", dark(color, 0.15), 3)
            + oval(0, -50, 6, 4, trim) + path("M-60 -38Q0 -16 60 -38", "none", trim, 5))


def flower_table(cloth="#FFFFFF", vase="#6FB7E8", blossom="#FF8CB8"):
    """130 x 190: a little round table with a vase"""
    stems = "".join(path(f"M0 -112Q{x * 0.4} {y + 30} {x} {y}", "none", "#7CBF78", 4) for x, y in ((-26, -156), (0, -172), (26, -156)))
    return (path("M0 -60V-6M-26 0Q0 -14 26 0", "none", dark(WOOD), 9) + shape("M-58 -80L-48 -34Q-24 -22 0 -34Q24 -22 48 -34L58 -80Z", cloth, 3.5) + oval(0, -80, 58, 14, light(cloth, 0.4), dark(cloth, 0.2), 3.5) + stems
            + shape("M-15 -118C-24 -100 -18 -82 0 -82S24 -100 15 -118Z", vase, 3) + "".join(flower(x, y, 17, blossom) for x, y in ((-26, -158), (26, -158), (0, -174))))


def hat_stand(color="#C99A6B", hats=("#FF8CB8", "#6FB7E8", "#FFD166")):
    """150 x 260"""
    hat = "".join(group(shape("M-34 6Q0 18 34 6Q30 -2 18 -3C18 -26 -18 -26 -18 -3Q-30 -2 -34 6Z", c, 3) + path("M-18 -5Q0 2 18 -5", "none", "#FFFFFF", 5), x=x, y=y, turn=t)
                  for c, x, y, t in zip(hats, (-42, 42, 0), (-186, -168, -236), (-14, 14, 0)))
    return path("M0 -6V-224M0 -180L-40 -196M0 -160L40 -176M-34 0Q0 -22 34 0", "none", dark(color), 12) + path("M0 -6V-224M0 -180L-40 -196M0 -160L40 -176M-34 0Q0 -22 34 0", "none", color, 7) + hat


def balloons(colors=("#FF8CB8", "#FFD166", "#8ED8D4")):
    """150 x 260, tied to the ground"""
    spots = ((-38, -176, -10), (38, -170, 10), (0, -218, 0))
    return ("".join(path(f"M0 -10Q{x * 0.3} -90 {x} {y + 40}", "none", "#C9BCD0", 3) for x, y, _ in spots)
            + "".join(group(shape("M0 40C-44 14 -38 -40 0 -40S44 14 0 40L6 48H-6Z", c, 3) + path("M-18 -6Q-18 -24 -6 -28", "none", "#FFFFFF", 6, 'opacity="0.8"'), x=x, y=y, turn=t) for c, (x, y, t) in zip(colors, spots)) + heart(0, -8, 11, "#FF8CB8"))


def teddy(color="#D9A679", tie="#FF8CB8"):
    """120 x 150, sitting"""
    pale = light(color, 0.5)
    return ("".join(oval(x, -8, 24, 16, color, dark(color), 3.5) + oval(x, -8, 12, 8, pale) for x in (-34, 34)) + oval(0, -42, 38, 40, color, dark(color), 3.5) + oval(0, -38, 22, 24, pale)
            + "".join(oval(x, -128, 15, fill=color, line=dark(color), width=3.5) + oval(x, -128, 7, fill=pale) for x in (-32, 32)) + oval(0, -100, 42, 36, color, dark(color), 3.5) + oval(0, -90, 18, 13, pale)
            + oval(-16, -106, 4.5, fill="#5B3A2E") + oval(16, -106, 4.5, fill="#5B3A2E") + oval(0, -96, 6, 4.5, "#5B3A2E") + path("M-6 -88Q0 -82 6 -88", "none", "#5B3A2E", 3) + bow(0, -64, 18, tie))


def cake_stand(plate="#FFFFFF", icing="#FF9EB5"):
    """110 x 110"""
    return (path("M0 -2V-26M-22 0H22", "none", dark(plate, 0.2), 8) + oval(0, -30, 52, 9, plate, dark(plate, 0.2), 3) + shape("M-38 -70H38V-34Q0 -24 -38 -34Z", "#FFE9C9", 3)
            + shape("M-38 -74C-38 -92 38 -92 38 -74V-58Q30 -48 24 -58T8 -58T-8 -58T-24 -58T-38 -58Z", icing, 3) + oval(0, -94, 8, fill="#F25F5C", line=dark("#F25F5C"), width=2) + path("M0 -101Q4 -110 10 -108", "none", "#7CBF78", 3))


def clock(rim=GOLD, face="#FFFFFF"):
    """Hangs, its middle at (0, 0): 110 x 110"""
    return oval(0, 0, 50, fill=rim, line=dark(rim), width=4) + oval(0, 0, 39, fill=face) + "".join(path("M0 -33V-27", "none", rim, 5, f'transform="rotate({a})"') for a in range(0, 360, 30)) + path("M0 0V-20M0 0L14 8", "none", "#8A5A78", 5) + oval(0, 0, 4, fill="#8A5A78")


def wall_lamp(shade="#FFD98A", metal=GOLD):
    """Hangs: 110 x 110"""
    return (glow("g", "#FFF3B0", 0.9, 0) + oval(0, -6, 56, fill="url(#g)") + path("M0 40V14Q0 6 0 2", "none", dark(metal), 8) + oval(0, 40, 11, 14, metal, dark(metal), 3) + shape("M-14 -32H14L28 6Q0 16 -28 6Z", shade, 3.5) + path("M-24 2Q0 10 24 2", "none", "#FFFFFF", 4, 'opacity="0.7"'))


def hat_shelf(board="#E3B98C", colors=("#FF8CB8", "#8ED8D4", "#FFD166")):
    """Hangs: 240 x 100, the board's top at (0, 0)"""
    hats = "".join(group(shape("M-36 0Q0 12 36 0Q32 -8 20 -9C20 -36 -20 -36 -20 -9Q-32 -8 -36 0Z", c, 3) + path("M-20 -11Q0 -3 20 -11", "none", "#FFFFFF", 5), x=x, y=-6) for c, x in zip(colors, (-76, 0, 76)))
    return path("M-86 12V34M86 12V34", "none", dark(board), 9) + box(-118, 0, 236, 16, 7, board, dark(board), 3.5) + hats


def wreath(leaf=LEAF, tie="#FF8CB8", blossom="#FFFFFF"):
    """Hangs, its middle at (0, 0): 120 x 120"""
    ring = [(44 * math.cos(i * math.tau / 14), 44 * math.sin(i * math.tau / 14)) for i in range(14)]
    return "".join(oval(round(x, 1), round(y, 1), 15, 12, mix(leaf, "#4A8F49", i % 2 * 0.25), dark(leaf, 0.2), 2) for i, (x, y) in enumerate(ring)) + "".join(
        flower(round(x, 1), round(y, 1), 9, blossom) for x, y in ring[1::3]) + bow(0, 44, 20, tie)


def aquarium(wood="#E3B98C", water="#A9E3F0"):
    """200 x 200 with its table"""
    fish = "".join(group(shape("M-16 0Q0 -16 16 0Q0 16 -16 0Z", c, 2.5) + shape("M-14 0L-28 -9V9Z", c, 2.5) + oval(8, -2, 2.4, fill="#5B3A2E"), x=x, y=y, scale=(s, 1)) for c, x, y, s in (("#FF9A4D", -34, -124, 1), ("#FF8CB8", 36, -146, -1), ("#FFD166", 24, -106, 1)))
    return (path("M-76 -56V0M76 -56V0", "none", dark(wood), 11) + box(-96, -72, 192, 20, 8, wood, dark(wood), 3.5) + box(-82, -180, 164, 110, 14, "#E9F8FC", dark(water, 0.2), 4) + box(-76, -164, 152, 88, 9, water)
            + path("M-58 -78Q-66 -100 -54 -120M-46 -78Q-40 -96 -48 -108M60 -78Q66 -96 56 -112", "none", "#7CBF78", 6) + fish + path("M-76 -82Q0 -92 76 -82V-76H-76Z", "#FFE3B3") + path("M-66 -150V-120", "none", "#FFFFFF", 6, 'opacity="0.8"'))


def sewing_table(wood="#E3B98C", machine="#FF8CB8"):
    """200 x 170"""
    return (path("M-76 -66L-82 0M76 -66L82 0", "none", dark(wood), 11) + box(-98, -82, 196, 22, 8, wood, dark(wood), 3.5) + shape("M-62 -82V-96H62V-82Z", machine, 3) + shape("M-58 -96V-110H10V-132H-40Q-62 -132 -62 -148H46Q60 -148 60 -134V-96Z", machine, 3.5)
            + path("M-48 -132V-104", "none", "#A9B6C6", 5) + oval(64, -126, 11, 15, light(machine, 0.4), dark(machine), 3) + heart(24, -120, 8, "#FFFFFF", 0) + path("M-92 -82Q-70 -70 -60 -82T-30 -84", "none", "#8ED8D4", 9))
