"""The landscape of each chapter, in three layers that drift behind the level map.

They join left to right: whatever crosses an edge comes in again on the other side. On the map the road's ground covers all
below NEAR; a story is told before the whole picture."""

import math

from maker.drawings import kit
from maker.drawings.brush import box, bunting, cloud, dark, fade, flower, glow, group, light, mix, oval, path, sparkle, star, svg
from maker.drawings.landmarks import (boat, castle, clock_tower, gull, kite, lantern, lighthouse, mountain, mushroom, owl, palm, parasol, pine, rainbow, reeds, rose_arch,
                                      rose_bush, snowman, stage_lights, stall, star_lamp, sunflower, swan, town_house, windmill)
from maker.drawings.scenery import bush, lamp, tree
from maker.drawings.town import balloon, small_house, small_tree

WIDTH, HEIGHT = 1024, 960
FAR, MIDDLE, NEAR = 372, 452, 526  # where the things of each layer stand
# Top and bottom of what each layer's picture holds: the near ground hides the rest of the others, and nothing near is higher.
# view_30.json lifts the pictures by what is cut off below.
KEPT = {"far": (0, 520), "middle": (0, 520), "near": (260, HEIGHT)}
REACH = 330  # nothing is wider than twice this
PAINTS = ("#FF8CB8", "#6FA8F0", "#FFB562", "#57C4C0", "#B79AE8")


def row(drawings, places, foot, scale=1):
    """The drawings take turns; a place is an x, or an x and a height above the foot."""
    spots = [place if isinstance(place, tuple) else (place, 0) for place in places]
    return "".join(group(drawings[i % len(drawings)], x=x + side * WIDTH, y=foot - lift, scale=scale)
                   for i, (x, lift) in enumerate(spots) for side in (-1, 0, 1) if -REACH < x + side * WIDTH < WIDTH + REACH)


def land(top, color, waves=((12, 2, 0.2), (5, 5, 0.4))):
    """Rolling ground down to the lower edge; waves: (height, how many, shift)."""
    line = "L".join(f"{x} {top + sum(h * math.sin(math.tau * (n * x / WIDTH + shift)) for h, n, shift in waves):.1f}" for x in range(-16, WIDTH + 17, 16))
    return path(f"M-16 {HEIGHT}L{line}L{WIDTH + 16} {HEIGHT}Z", color) + path(f"M{line}", "none", light(color, 0.3), 6)


def hills(color):
    return land(FAR - 50, light(color, 0.35), ((30, 2, 0.1), (10, 3, 0))) + land(FAR - 12, color, ((18, 3, 0.55),))


def water(color):
    ripple = path("M-30 0Q-15 -9 0 0T30 0", "none", "#FFFFFF", 4, 'opacity="0.6"')
    return box(-4, FAR - 24, WIDTH + 8, HEIGHT, 0, color) + row([ripple], [(x, -(x * 7 % 110)) for x in range(40, WIDTH, 93)], FAR)


def sky(high, low):
    return fade("sky", high, low) + box(-4, 0, WIDTH + 8, FAR + 80, 0, "url(#sky)")


def day(high="#8FD5F0", low="#FFF3E2"):
    return (sky(high, low) + glow("sun", "#FFF6C9") + oval(520, 220, 130, fill="url(#sun)") + oval(520, 220, 40, fill="#FFF1B0")
            + row([cloud(0, 0, 60, opacity=0.92), cloud(0, 0, 42, opacity=0.8)], ((110, 30), (330, 140), (660, 0), (860, 110)), 250))


def night(high, low):
    stars = "".join(sparkle(20 + i * 233 % 990, 20 + i * i * 37 % 290, 4 + i % 4 * 2, "#FFF6C9") for i in range(46))
    return sky(high, low) + stars + glow("moon", "#FFF6C9", 0.8) + oval(470, 240, 130, fill="url(#moon)") + oval(470, 240, 52, fill="#FFF6C9") + oval(454, 228, 10, fill="#F6E8AE") + oval(490, 256, 7, fill="#F6E8AE")


def grove(colors, size=50):
    return row([small_tree(0, 0, size + i * 9, color) for i, color in enumerate(colors)], [(x, x * 13 % 22) for x in range(20, WIDTH, 64)], FAR + 16)


def maple_street():
    houses = [town_house(light(paint, 0.8), paint, height) for paint, height in zip(PAINTS, (150, 106, 150, 106, 150))]
    maples = [tree(0, 0, 104, color) for color in ("#F6A05C", "#F2836B", "#F6C45C")]
    village = row([small_house(0, 0, 54, "#FFE9D6", "#F3A3B3"), small_house(0, 0, 46, "#E9F1FB", "#8FB4DE")], range(60, WIDTH, 128), FAR - 4)
    return (day() + hills("#B4E0B4") + village, land(MIDDLE - 24, "#A9DC9E") + row(houses, (90, 230, 450, 590, 810), MIDDLE, 0.95) + row(maples, (340, 700, 950), MIDDLE + 4),
            row(maples[::-1], (20, 660), NEAR, 1.2) + row([lamp(0, 0, 140)], (370, 870), NEAR) + row([bush(0, 0, 34, blossom="#FFFFFF")], (170, 500, 780), NEAR))


def harbour_town():
    quay = box(-200, -8, 400, 26, 8, "#D8CFE0", dark("#D8CFE0"), 3) + "".join(group(town_house(light(paint, 0.75), paint, 106), x=x, y=-8, scale=0.85) for x, paint in zip((-140, -46, 48, 142), PAINTS[1:]))
    return (day() + water("#7CCBE6") + row([boat("#FFC94D")], (330, 720), FAR, 0.4) + row([gull()], ((90, 60), (140, 90), (600, 70), (880, 30)), FAR - 60),
            row([lighthouse()], (520,), MIDDLE, 0.95) + row([quay], (900,), MIDDLE) + row([boat(), boat("#57C4C0")], ((200, 10), (350, -10)), MIDDLE, 0.8),
            row([palm()], (40, 760), NEAR, 0.72) + row([parasol()], (400, 900), NEAR, 0.6) + row([star(0, -10, 14, "#FF9A7A", 3)], (250, 600), NEAR))


def hazel_wood():
    trees = [tree(0, 0, 170, "#7FC274", "#C98F5A"), pine(230, False), tree(0, 0, 140, "#9AD489")]
    return (day("#B0E4E4", "#F4FBE0") + hills("#A4D6A8") + grove(("#8FCF94", "#7FC48E", "#9BD69A"), 90), land(MIDDLE - 24, "#8FCC8C") + row(trees, range(60, WIDTH, 114), MIDDLE),
            row([tree(0, 0, 200, "#6DB564", "#C98F5A") + group(owl(), x=30, y=-124, scale=0.9)], (570,), NEAR) + row([mushroom(), mushroom("#FF8CB8")], (60, 330, 400, 800), NEAR, 0.6)
            + row([bush(0, 0, 42, "#6DB564", "#FFD166")], (200, 700, 930), NEAR))


def windmill_hill():
    return (day() + hills("#CDE6A4") + row([windmill("#8FB4DE")], (80, 400, 760), FAR - 6, 0.36) + row([kite(paint) for paint in PAINTS], ((150, 150), (620, 120), (900, 170)), FAR, 0.8),
            land(MIDDLE - 28, "#E9DC8E", ((20, 2, 0.1),)) + row([windmill(), windmill("#FFB562")], (470, 930), MIDDLE + 4) + row([tree(0, 0, 100, fruit="#F25F5C")], (140, 260, 700), MIDDLE),
            row([sunflower()], [(x + step * 44, -step % 2 * -14) for x in (30, 540, 800) for step in range(3)], NEAR, 0.85) + row([bush(0, 0, 34, blossom="#FFFFFF")], (330, 720), NEAR))


def market_square():
    houses = [town_house(light(paint, 0.8), paint) for paint in PAINTS]
    stalls = [stall(paint, goods) for paint, goods in zip(PAINTS, (("#F25F5C", "#FFC94D"), ("#8CCB7E", "#FF9A4D", "#B79AE8"), ("#FFC2D6", "#F25F5C")))]
    flags = row([bunting(0, 0, 256, 0, 26, 7, PAINTS)], range(0, WIDTH, 256), NEAR - 150) + row([lamp(0, 0, 170)], range(0, WIDTH, 256), NEAR)
    return (day() + hills("#C3E3C0") + grove(("#9BD69A", "#85C78E")), land(MIDDLE - 20, "#EBD9C4", ()) + row([clock_tower()], (440,), MIDDLE, 0.95) + row(houses, (50, 160, 270, 610, 720, 830, 940), MIDDLE, 0.85),
            flags + row(stalls, (128, 640, 896), NEAR, 0.8) + row([bush(0, 0, 34, blossom="#FF9EB5")], (384,), NEAR))


def moon_lake():
    shine = "".join(path(f"M{470 - w} {FAR + y}h{2 * w}", "none", "#FFF6C9", 5, 'opacity="0.7"') for y, w in ((-10, 26), (8, 44), (28, 30), (50, 54), (74, 24)))
    lily = oval(0, 0, 26, 8, "#6FB5A0") + flower(0, -6, 11, "#FFD1DF")
    return (night("#3F4494", "#A99BDD") + land(FAR - 56, "#6468B4", ((24, 2, 0.3),)) + row([small_tree(0, 0, 60, "#5A6FAE")], range(30, WIDTH, 79), FAR - 22) + water("#6F8FD8") + shine,
            row([swan()], ((340, 10), (420, -4), (860, 0)), MIDDLE, 0.9) + row([lily], ((90, 0), (570, -14), (660, 20), (980, 10)), MIDDLE) + row([boat("#FFE08A")], (740,), MIDDLE - 40, 0.6),
            row([reeds()], (30, 90, 520, 760), NEAR) + row([lantern("#FFD166"), lantern("#FF9EC8")], (280, 590, 900), NEAR))


def rose_valley():
    bushes = [rose_bush(color) for color in ("#FF8CB8", "#F25F7C", "#FFE9A8", "#FFFFFF")]
    return (day("#F9C6DA", "#FFF6EE") + hills("#EFC6D6") + grove(("#F6AFC6", "#B5DBA8", "#FBD3E0")),
            land(MIDDLE - 26, "#C3E3AE") + row([town_house("#FFF6EE", "#F28CA8", 106)], (470,), MIDDLE) + row([tree(0, 0, 136, "#F9BCD0", "#FFFFFF")], (80, 310, 640, 880), MIDDLE) + row(bushes, (200, 760, 980), MIDDLE + 4, 0.7),
            row([rose_arch(), rose_arch("#F25F7C")], (600, 960), NEAR, 0.9) + row(bushes, (120, 300, 420, 780), NEAR, 0.85))


def snowy_peak():
    flakes = "".join(oval(14 + i * 181 % 996, 20 + i * i * 53 % 420, 3 + i % 3) for i in range(60))
    return (sky("#9CCFF0", "#F6FCFF") + row([mountain(200), mountain(140, "#C6DCF0")], (420, 200, 860, 640, 20), FAR + 10) + land(FAR, "#E3F0F9"),
            land(MIDDLE - 24, "#F2F9FE") + row([pine(150), pine(190)], (60, 150, 330, 660, 740, 930), MIDDLE) + row([town_house("#E8C39E", "#F26D85", 106)], (500,), MIDDLE, 0.85) + flakes,
            row([snowman()], (400, 860), NEAR, 0.8) + row([pine(220)], (20, 620), NEAR))


def starlight_stage():
    notes = [group(kit.note(color), scale=1.5) for color in ("#FFE14D", "#FF9EC8", "#8ED8D4")]
    stage = stage_lights() + path("M-126 -250V-20M126 -250V-20", "none", "#3E3470", 10) + star(0, -120, 44)
    return (night("#4A3A92", "#E79CC0") + hills("#7A68BE"), land(MIDDLE - 24, "#6B5BB0") + row([stage], (380, 890), MIDDLE + 6, 0.85) + row(notes, ((90, 130), (180, 80), (570, 70), (650, 150), (720, 90)), MIDDLE),
            row([star_lamp(color) for color in ("#FFD166", "#FF9EC8", "#8ED8D4")], range(60, WIDTH, 171), NEAR, 0.85))


def cloud_castle():
    def bank(foot, size, color):
        return row([cloud(0, 0, size, color), cloud(0, 0, size * 0.8, color)], range(0, WIDTH, 128), foot) + box(-4, foot - 6, WIDTH + 8, HEIGHT, 0, color)

    flier = group(*balloon()[2:], x=-50, y=-150)
    return (sky("#BBA4F0", "#FFE3F0") + row([rainbow()], (200,), FAR + 20, 0.62) + row([flier], ((640, 60), (900, 120)), FAR, 0.6) + bank(FAR + 40, 90, "#F3DDF6"),
            row([castle()], (440,), MIDDLE, 0.68) + row([castle()], (880,), MIDDLE, 0.45) + bank(MIDDLE + 40, 80, "#FFF3FB"), row([cloud(0, 0, 60), star(0, -24, 18)], range(40, WIDTH, 128), NEAR))


# By chapter: the three layers, and the colour of the near ground.
LANDSCAPES = ((maple_street, "#9ED68C"), (harbour_town, "#FFE3A6"), (hazel_wood, "#7FC274"), (windmill_hill, "#B4DB84"), (market_square, "#E3CDB4"),
              (moon_lake, "#5C86A8"), (rose_valley, "#B0DB9C"), (snowy_peak, "#FFFFFF"), (starlight_stage, "#5A4AA0"), (cloud_castle, "#F6E3FA"))


def hazy(parts):
    """Paler, so that its houses aren't taken for the stops of the road."""
    channels = "".join(f'<feFunc{c} type="linear" slope="0.8" intercept="0.19"/>' for c in "RGB")
    return f'<filter id="haze" color-interpolation-filters="sRGB"><feComponentTransfer>{channels}</feComponentTransfer></filter><g filter="url(#haze)">{parts}</g>'


def layers(chapter):
    """{depth: the parts of its picture}"""
    draw, floor = LANDSCAPES[chapter - 1]
    far, middle, near = draw()
    specks = "".join(oval(30 + i * 197 % 964, NEAR + 50 + i * 71 % 370, 12 + i % 4 * 3, 4, dark(floor, 0.07)) for i in range(26))
    red, green, blue = floor[1:3], floor[3:5], floor[5:7]
    if green > max(red, blue):  # a lawn: nothing blooms on sand, water or snow
        specks += "".join(flower(60 + i * 283 % 920, NEAR + 40 + i * 113 % 380, 7, mix(floor, "#FFFFFF", 0.8)) for i in range(26))
    return {"far": far, "middle": hazy(middle), "near": land(NEAR - 22, floor, ((7, 2, 0.2), (4, 5, 0.4))) + specks + near}


def build(package):
    for chapter in range(1, len(LANDSCAPES) + 1):
        for depth, parts in layers(chapter).items():
            top, bottom = KEPT[depth]
            picture = svg(WIDTH, HEIGHT, parts, box=(0, top, WIDTH, bottom - top))
            package.picture(f"ui/chapter/scenery_{chapter:02}_{depth}.png", picture, WIDTH, bottom - top)
