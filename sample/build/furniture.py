"""Furniture for rooms and stories. Each piece stands on (0, 0), or hangs from it; SVG, y grows downwards."""

from build.brush import GOLD, LEAF, WOOD, bow, box, dark, flower, glow, group, heart, light, mix, oval, path, shape, sparkle, star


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
