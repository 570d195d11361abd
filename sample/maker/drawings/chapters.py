"""The ten chapters: scenery for the level map, a dressing room each, and the icons of chapters and levels.

The scenery joins left to right: whatever crosses an edge comes in again on the other side."""

import math

from maker.characters.garments import THEMES
from maker.drawings import furniture, icons, kit
from maker.drawings.brush import GOLD, WOOD, box, cloud, dark, fade, flower, glow, group, heart, light, mix, oval, path, shape, sparkle, star, svg
from maker.drawings.scenery import bush, lamp, mannequin, tree, window
from maker.drawings.stage import podium, spotlight
from maker.drawings.stories import room
from maker.drawings.town import house_clothes, house_level, house_shop, house_workshop

WIDTH, HEIGHT = 1024, 960
# Sky above and below, far hills, near ground.
PLACES = {
    1: ("#A9DDF2", "#FFF3E2", "#BFE3C4", "#9ED68C"), 2: ("#BFD6F5", "#FFF6E6", "#B9D6C0", "#A3CF92"), 3: ("#B9E8F0", "#F4FBE6", "#B4E0AE", "#8CCB7E"), 4: ("#A9DDF2", "#FFEDEA", "#C3E3B8", "#7CC576"),
    5: ("#8FD8F0", "#FFF6D6", "#7CCBE6", "#FFE3A6"), 6: ("#BFE6FA", "#FFEFE6", "#C9DDF2", "#B9E3A8"), 7: ("#FBD3E0", "#FFF6EE", "#F3C1D2", "#CDE8B5"), 8: ("#5B4A9C", "#E79CC0", "#6B5BB0", "#4A3E86"),
    9: ("#BFE6F5", "#F6FCFF", "#D9EDF6", "#FFFFFF"), 10: ("#CDB4F2", "#FFEAF5", "#D6C1F0", "#B8E0B0")}


def strip(*parts):
    return svg(WIDTH, HEIGHT, *parts)


def around(x, reach, drawing):
    """At x, and at the other edge too when it crosses one."""
    places = [x] + [x + side * WIDTH for side in (-1, 1) if -reach < x + side * WIDTH < WIDTH + reach]
    return "".join(group(drawing, x=place) for place in places)


def ground(top, waves, color, rim=None):
    """Rolling ground down to the lower edge; waves: (height, how many, shift)."""
    points = [(x, top + sum(h * math.sin(math.tau * (n * x / WIDTH + shift)) for h, n, shift in waves)) for x in range(0, WIDTH + 1, 16)]
    line = "L".join(f"{x} {y:.1f}" for x, y in points)
    return path(f"M0 {HEIGHT}L{line}L{WIDTH} {HEIGHT}Z", color) + (path(f"M{line}", "none", rim, 9) if rim else "")


def placed(piece):
    width, height, *drawing = piece
    return group(*drawing, x=-width / 2, y=-height + 14)


def snowman():
    return oval(0, -34, 40, 36, "#FFFFFF", "#C3DCE8", 4) + oval(0, -92, 30, 28, "#FFFFFF", "#C3DCE8", 4) + oval(-10, -98, 3.5, fill="#5B6B85") + oval(10, -98, 3.5, fill="#5B6B85") + path("M0 -92L22 -87L0 -84Z", "#FF9A4D") + path(
        "M-26 -70Q0 -58 26 -70", "none", "#F26D85", 11) + path("M14 -64L20 -42", "none", "#F26D85", 9) + shape("M-24 -114H24L18 -146H-18Z", "#5B6B85", 3)


def pine(size=200, snow=True):
    color = "#7FBFA6"
    layers = "".join(shape(f"M0 {-size * top}L{size * w} {-size * low}Q0 {-size * (low - 0.06):.1f} {-size * w} {-size * low}Z", color, 3.5) + (path(f"M0 {-size * top}L{size * w * 0.5} {-size * (top + low) / 2}Q0 {-size * ((top + low) / 2 - 0.05):.1f} {-size * w * 0.5} {-size * (top + low) / 2}Z", "#FFFFFF") if snow else "")
                     for top, low, w in ((0.62, 0.14, 0.34), (0.82, 0.38, 0.27), (1, 0.62, 0.2)))
    return path(f"M0 0V{-size * 0.2}", "none", WOOD, size * 0.08) + layers


def palm():
    leaves = "".join(group(shape("M0 0Q60 -44 118 6Q60 -14 0 0Z", "#6CBF8A", 3), scale=(s, 1), turn=t) for s, t in ((1, 0), (-1, 0), (1, -34), (-1, 34), (1, 28), (-1, -28)))
    return path("M0 0Q26 -120 8 -236", "none", dark(WOOD), 24) + path("M0 0Q26 -120 8 -236", "none", WOOD, 17) + group(leaves, x=8, y=-236) + oval(0, -226, 10, fill="#B98A5E") + oval(20, -228, 10, fill="#B98A5E")


def parasol():
    colors = ("#FF8CB8", "#FFFFFF", "#FF8CB8", "#FFFFFF", "#FF8CB8")
    wedges = "".join(path(f"M0 -190L{-110 + 44 * i} -120Q{-88 + 44 * i} -108 {-66 + 44 * i} -120Z", c, dark(c, 0.15), 2.5) for i, c in enumerate(colors))
    return path("M0 0V-186", "none", WOOD, 8) + wedges + oval(0, -192, 7, fill=GOLD) + shape("M40 -4Q70 -60 130 -64L136 -54Q84 -46 60 0Z", "#8ED8D4", 3)


def teacup(color="#F4A6C0"):
    return (path("M70 -84Q120 -96 112 -54Q104 -24 62 -30", "none", dark(color), 18) + path("M70 -84Q120 -96 112 -54Q104 -24 62 -30", "none", color, 11) + shape("M-80 -110H80Q84 -10 24 -6H-24Q-84 -10 -80 -110Z", color, 4)
            + oval(0, -110, 80, 17, light(color, 0.5), dark(color), 4) + oval(0, -108, 66, 11, "#C98F5A") + oval(0, -4, 100, 13, light(color, 0.4), dark(color), 4) + heart(0, -62, 20, "#FFFFFF", 0) + path("M-26 -136Q-36 -154 -24 -170M14 -136Q4 -154 16 -172", "none", "#FFFFFF", 7))


def cake():
    return "".join(shape(f"M{-w} {y}V{y - 54}Q{-w} {y - 66} {-w + 12} {y - 66}H{w - 12}Q{w} {y - 66} {w} {y - 54}V{y}Z", c, 4) + "".join(oval(x, y - 58, 12, 15, "#FFFFFF") for x in range(-w + 14, w, 24)) for w, y, c in ((100, 0, "#FFC2D6"), (70, -62, "#FFE9C9"), (40, -124, "#B9E3DF"))) + oval(
        0, -202, 15, fill="#F25F5C", line=dark("#F25F5C"), width=3)


def castle():
    wall, roof = "#FBEFFC", "#B79AE8"
    towers = "".join(shape(f"M{x - w} 0V{-h}H{x + w}V0Z", wall, 4) + shape(f"M{x - w - 12} {-h}L{x} {-h - w * 2.6}L{x + w + 12} {-h}Z", roof, 4) + path(f"M{x} {-h - w * 2.6}V{-h - w * 2.6 - 30}", "none", WOOD, 4) + path(
        f"M{x + 2} {-h - w * 2.6 - 30}L{x + 34} {-h - w * 2.6 - 20}L{x + 2} {-h - w * 2.6 - 8}Z", "#FF8CB8") + path(f"M{x - 11} {-h + 62}V{-h + 36}A11 11 0 0 1 {x + 11} {-h + 36}V{-h + 62}Z", "#8E7BC0") for x, w, h in ((-120, 34, 210), (120, 34, 210), (0, 46, 290)))
    return towers + shape("M-92 0V-130H92V0Z", wall, 4) + "".join(shape(f"M{x} -130V-150H{x + 22}V-130Z", wall, 3) for x in range(-90, 90, 39)) + shape("M-32 0V-50A32 32 0 0 1 32 -50V0Z", "#C9765A", 4) + heart(0, -104, 13, "#FF8CB8")


def goal():
    return "".join(path(f"M{x} -4V-112", "none", "#E3E9F0", 3) for x in range(-84, 90, 24)) + "".join(path(f"M-92 {y}H92", "none", "#E3E9F0", 3) for y in range(-100, 0, 22)) + path("M-94 0V-118H94V0", "none", "#FFFFFF", 11) + oval(128, -20, 21, fill="#FFFFFF", line="#9AA3B5", width=3.5) + path(
        "M128 -30L137 -23L133 -13H123L119 -23Z", "#6B7590")


def stage_lights():
    return "".join(path(f"M{x} -250L{x - 70} 0H{x + 70}Z", c, more='opacity="0.35"') for x, c in ((-90, "#FFE14D"), (0, "#FF9EC8"), (90, "#8ED8D4"))) + box(-130, -266, 260, 20, 8, "#3E3470") + "".join(oval(x, -246, 16, fill="#FFF6C9") for x in (-90, 0, 90)) + box(
        -140, -22, 280, 26, 8, "#7A68BE", dark("#7A68BE"), 4)


def notes(color):
    return group(kit.note(color), scale=2.4)


def rainbow():
    return "".join(path(f"M{-r} 0A{r} {r} 0 0 1 {r} 0", "none", c, 27) for r, c in ((300, "#FF8CA0"), (274, "#FFB57A"), (248, "#FFE08A"), (222, "#A9E0A0"), (196, "#94CFF2"), (170, "#C6A8F0")))


# What stands about, by theme: (x, height of its foot, reach, drawing); first behind the hills, then on them, then near.
def things(theme):
    far, middle, near = [], [], []
    leaf = {2: "#8FC48A", 6: "#8ED8B4", 7: "#B5DB9C", 10: "#A3D8A0"}.get(theme, "#8CCB7E")
    if theme in (1, 2, 3, 4, 6, 7, 10):
        near += [(x, y, 130, tree(0, 0, size, mix(leaf, "#5FAE74", i % 2 * 0.25), fruit)) for i, (x, y, size, fruit) in enumerate(((70, 640, 190, None), (985, 650, 210, {3: "#FF8CB8", 6: "#FF8A5B", 7: "#F4A6C0"}.get(theme, "#FFC94D"))))]
        near += [(x, 690, 60, bush(0, 0, 44, leaf, blossom)) for x, blossom in ((250, "#FFFFFF"), (760, "#FFD1DF"))]
    if theme == 1:
        middle += [(300, 560, 170, placed(house_shop())), (720, 560, 160, placed(house_workshop()))]
        near += [(520, 690, 40, lamp(0, 0, 230))]
    elif theme == 2:
        middle += [(330, 560, 200, group(placed(house_level()), scale=1.25)), (740, 566, 120, tree(0, 0, 170, "#9BD69A"))]
        near += [(560, 700, 80, group(kit.book("#4F6DB8"), y=-34, scale=1.6)), (850, 700, 40, lamp(0, 0, 220, "#4F6DB8"))]
    elif theme == 3:
        middle += [(x, 570, 80, bush(0, 0, 70, "#9BD69A", c)) for x, c in ((200, "#FF9EB5"), (480, "#FFFFFF"), (800, "#FFD166"))]
        near += [(x, 700, 60, path("M0 0V-110M0 -40Q30 -60 44 -44M0 -24Q-30 -48 -42 -30", "none", "#5FAE74", 9) + flower(0, -126, 46, c)) for x, c in ((360, "#FF9EB5"), (520, "#FFFFFF"), (650, "#B79AE8"))]
    elif theme == 4:
        middle += [(520, 566, 240, group(goal(), scale=1.5))]
        near += [(x, 700, 60, path("M0 0V-170", "none", WOOD, 8) + shape("M4 -168Q50 -184 96 -160L74 -136L96 -112Q50 -134 4 -116Z", c)) for x, c in ((300, "#F25F5C"), (700, "#FFD166"))]
    elif theme == 5:
        far += [(700, 470, 90, shape("M-60 -4H60L44 24H-44Z", "#C9765A") + shape("M4 -12V-110Q60 -70 66 -14Z", "#FFFFFF") + shape("M-4 -12V-96Q-44 -60 -50 -14Z", "#FF8CB8"))]
        near += [(160, 690, 140, palm()), (480, 716, 150, parasol()), (840, 680, 140, palm()), (660, 730, 60, star(0, -18, 26, "#FF9A7A"))]
    elif theme == 6:
        far += [(512, 560, 330, rainbow())]
        middle += [(x, 570, 70, group(shape("M0 40C-44 14 -38 -40 0 -40S44 14 0 40Z", c, 3), y=y, scale=1.5) + path(f"M0 {y + 60}Q10 {y + 110} 0 0", "none", "#FFFFFF", 3)) for x, y, c in ((260, -190, "#FF8A5B"), (340, -250, "#58C4DD"), (760, -210, "#FFE08A"))]
    elif theme == 7:
        middle += [(300, 570, 130, group(cake(), scale=1.1)), (740, 570, 130, group(teacup("#8ED8D4"), scale=1.2))]
        near += [(520, 706, 130, teacup())]
    elif theme == 8:
        far += [(x, 120 + x * 37 % 260, 10, sparkle(0, 0, 7 + x % 5)) for x in range(40, 1000, 70)]
        middle += [(512, 580, 170, group(stage_lights(), scale=1.4))]
        near += [(x, y, 60, notes(c)) for x, y, c in ((160, 420, "#FFE14D"), (840, 380, "#FF9EC8"), (930, 560, "#8ED8D4"))]
    elif theme == 9:
        middle += [(x, 580, 80, pine(size)) for x, size in ((160, 200), (280, 250), (700, 230), (860, 190))]
        near += [(480, 700, 60, group(snowman(), scale=1.15)), (60, 690, 110, pine(290)), (940, 700, 110, pine(270))]
        far += [(x, 60 + x * 53 % 420, 10, oval(0, 0, 5 + x % 4, fill="#FFFFFF")) for x in range(20, 1010, 46)]
    else:
        middle += [(512, 570, 200, group(castle(), scale=1.1))]
        near += [(x, 700, 50, path("M0 0V-54", "none", "#FFF3E2", 26) + shape("M-56 -50C-56 -116 56 -116 56 -50Q0 -36 -56 -50Z", c) + oval(-20, -72, 9, 7) + oval(16, -80, 11, 8) + oval(34, -62, 6, 5)) for x, c in ((300, "#FF8CB8"), (700, "#F25F5C"))]
    return far, middle, near


def stand(rows):
    return "".join(around(x, reach, group(drawing, y=y)) for x, y, reach, drawing in rows)


def scenery(theme):
    """{depth: svg}"""
    high, low, hills, floor = PLACES[theme]
    far, middle, near = things(theme)
    clouds = "" if theme == 8 else "".join(around(x, 120, cloud(0, y, size, opacity=0.9)) for x, y, size in ((140, 190, 66), (480, 120, 50), (830, 230, 72)))
    moon = glow("m", "#FFF6C9", 0.9, 0) + oval(250, 170, 120, fill="url(#m)") + oval(250, 170, 46, fill="#FFF6C9") if theme == 8 else ""
    waves = "".join(around(x, 60, path(f"M-40 {y}Q-20 {y - 12} 0 {y}T40 {y}", "none", "#FFFFFF", 5, 'opacity="0.7"')) for x, y in ((120, 540), (420, 570), (700, 530), (930, 580))) if theme == 5 else ""
    return {
        "far": strip(fade("sky", high, low), box(0, 0, WIDTH, HEIGHT, 0, "url(#sky)"), moon, clouds, stand(far), ground(500 if theme != 5 else 480, ((0 if theme == 5 else 26, 2, 0.1),), hills), waves),
        "middle": strip(*([] if theme == 5 else [ground(560, ((18, 1, 0.3), (10, 3, 0)), mix(hills, floor, 0.5))]), stand(middle)),
        "near": strip(ground(650, ((14, 2, 0.2), (6, 5, 0.4)), floor, light(floor, 0.5)), stand(near), *([flower_dots(theme)] if theme in (1, 3, 6, 7, 10) else []))}


def flower_dots(theme):
    colors = ("#FFFFFF", "#FFD1DF", "#FFE9A8")
    return "".join(flower(20 + i * 97 % 990, 730 + i * 61 % 200, 7, colors[i % 3]) for i in range(26))


def sign(theme):
    color, picture = kit.THEMES[theme - 1]
    return color, picture()


def dressing(theme):
    """Where a chapter's girl is dressed, 640 x 960."""
    main, pale, deep, accent = THEMES[theme]
    marks = "".join(group(sign(theme)[1], x=60 + column * 130, y=120 + row * 120 + column % 2 * 60, scale=0.7) for row in range(5) for column in range(5))
    return svg(640, 960, room(light(main, 0.78), light(main, 0.7)), f'<g opacity="0.5">{marks}</g>', window(40, 190, 140, 190, "#FFFFFF", "#BDE7F5", True, 14), group(furniture.curtains(main), x=110, y=176, scale=0.8),
               group(furniture.frame(accent if accent != "#FFFFFF" else GOLD, "#FFFFFF", group(*[oval(0, 0, 27, fill=main)], sign(theme)[1], scale=0.9)), x=540, y=250, scale=1.5), group(furniture.rail((main, accent, light(main, 0.4), deep)), x=70, y=706, scale=0.95),
               group(furniture.mirror(), x=564, y=716, scale=1.25), spotlight(), podium("#FFFFFF", light(main, 0.35)))


def chapter_icon(theme):
    """A framed look into the chapter, 200 x 200."""
    layers = "".join(f'<g transform="scale(0.36) translate(-230 -190)">{drawing.split(">", 1)[1].removesuffix("</svg>")}</g>' for drawing in scenery(theme).values())
    return svg(200, 200, '<clipPath id="frame"><rect x="12" y="12" width="176" height="170" rx="26"/></clipPath>', box(4, 10, 192, 186, 36, dark("#F6B7C6", 0.3), more='opacity="0.4"'), box(4, 4, 192, 186, 36, "#FFFFFF", "#F6B7C6", 5), f'<g clip-path="url(#frame)">{layers}</g>')


def next_chapter():
    return svg(200, 200, box(4, 10, 192, 186, 36, dark("#F6B7C6", 0.3), more='opacity="0.4"'), box(4, 4, 192, 186, 36, "#FFF1DC", "#F3CFA8", 5), path("M70 54L118 97L70 140M104 54L152 97L104 140", "none", "#FF8CB8", 17))


def build(package):
    for chapter in range(1, 11):
        for depth, drawing in scenery(chapter).items():
            package.picture(f"ui/chapter/scenery_{chapter:02}_{depth}.png", drawing, WIDTH, HEIGHT)
        package.picture(f"ui/chapter/dressing_{chapter:02}.png", dressing(chapter), 960, 1440)
        package.picture(f"ui/chapter/icon_{chapter:02}.png", chapter_icon(chapter), 200, 200)
        color, picture = sign(chapter)
        package.picture(f"ui/chapter/level_{chapter:02}.png", icons.medallion(color, picture), 180, 180)
    package.picture("ui/chapter/next.png", next_chapter(), 200, 200)
