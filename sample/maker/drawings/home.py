"""Logo, loading screen and home page: their pictures, and the skeletons that move on them."""

import math

from maker.characters import portraits
from maker.drawings import cutouts
from maker.drawings.brush import (CREAM, GOLD, LEAF, NIGHT, PINK, ROSE, SKY, TEAL, bow, box, bunting, cloud, dark, fade, flower, glow, group, heart, light,
                         mix, oval, path, shape, sparkle, star, svg)
from maker.characters.figure import skeleton
from maker.drawings.lettering import letters, word
from maker.drawings.rig import Atlas, Rig
from maker.drawings.scenery import awning, bush, door, fence, flower_box, hill, lamp, mannequin, sign_board, tiles, tree, window

NAME = "Corvanel"
LETTER_COLORS = ("#FF6FA5", "#FF9A4D", "#FFC83D", "#6CC47A", "#4FC3C7", "#6FA8F0", "#A98BE8", "#F481C6")


def spool(color):
    return (box(-22, -30, 44, 60, 4, color, dark(color, 0.2), 3) + "".join(path(f"M-20 {y}L20 {y - 6}", "none", dark(color, 0.14), 3) for y in range(-16, 30, 9))
            + box(-28, -40, 56, 13, 6, "#E3B98C", dark("#E3B98C"), 3) + box(-28, 27, 56, 13, 6, "#E3B98C", dark("#E3B98C"), 3))


def button_disc(color, size=22):
    return (oval(0, 0, size, fill=color, line=dark(color, 0.2), width=3) + oval(0, 0, size * 0.68, fill="none", line=dark(color, 0.12), width=2.5)
            + "".join(oval(x, y, size * 0.13, fill="#FFFFFF") for x in (-size * 0.24, size * 0.24) for y in (-size * 0.24, size * 0.24)))


def scissors(color="#FF8CB8"):
    steel = "#C9D3E0"
    return (shape("M-3 4L14 -46Q20 -44 18 -36L5 10Z", steel, 2.5) + shape("M3 4L-14 -46Q-20 -44 -18 -36L-5 10Z", steel, 2.5) + oval(0, 4, 3.5, fill=dark(steel))
            + path("M-4 10L-11 20M4 10L11 20", "none", color, 8) + oval(-14, 30, 11, 13, "none", color, 7) + oval(14, 30, 11, 13, "none", color, 7))


THINGS = (spool("#FF8CB8"), button_disc("#6FB7E8"), scissors(TEAL), heart(0, 0, 20, "#FFB3C9"), spool("#8ED8D4"), button_disc("#FFC94D"), bow(0, 0, 26, "#B79AE8"), star(0, 0, 22))


def sewing_pattern(opacity, first, last):
    """Rows of sewing things all over the picture, leaving out what lies between first and last."""
    parts = []
    for row in range(9):
        for column in range(-1, 5):
            x, y = 40 + column * 140 + row % 2 * 70, 50 + row * 108
            if not first < y < last:
                parts.append(group(THINGS[(row * 3 + column * 5) % len(THINGS)], x=x, y=y, turn=(row * 47 + column * 71) % 50 - 25, scale=0.8))
    return f'<g opacity="{opacity}">' + "".join(parts) + "</g>"


# Backgrounds are stretched to the shape of the screen: what must keep its own is a picture in front of them.

def logo_picture():
    return svg(640, 960, fade("sky", "#FFE6E9", "#FFF0DF"), box(0, 0, 640, 960, 0, "url(#sky)"), sewing_pattern(0.32, 330, 700),
               glow("g", "#FFFFFF", 1, 0), oval(320, 470, 390, 200, "url(#g)"))


def logo_name():
    """Stands in the middle of the screen."""
    colored, left = [], 320 - sum(l[2] for l in letters(NAME, 118, -3)) / 2 + 12
    for layer in ("edge", "fill"):
        for i, (data, _, _) in enumerate(letters(NAME, 118, -3)):
            y = 500 + (6 if i % 2 else -6)
            color = LETTER_COLORS[i]
            style = f'fill="#FFFFFF" stroke="#FFFFFF" stroke-width="26"' if layer == "edge" else f'fill="{color}" stroke="{color}" stroke-width="7"'
            colored.append(f'<path transform="translate({left:.1f} {y})" d="{data}" {style} stroke-linejoin="round"/>')
    return svg(640, 420, path("M60 590C160 560 200 640 300 610S470 560 560 600", "none", ROSE, 5, 'stroke-dasharray="16 11"'),
               group(path("M-40 0H34", "none", "#B9C4D2", 8), path("M34 0L46 0", "none", "#B9C4D2", 4), oval(-30, 0, 6, 2.4, "#FFFFFF"), x=586, y=590, turn=-25),
               "".join(colored), word("a dress-up studio", 30, 320, 672, f'fill="{dark(ROSE, 0.1)}"', 1), box=(0, 270, 640, 420))


# What the needle of the loading screen sews on; it lies on the card before the needle comes.
CLOTH = box(-190, -46, 380, 92, 26, "#FFFFFF", "#F6B7C6", 5) + path("M-160 16H144", "none", "#F3E3EA", 7, 'stroke-dasharray="24 16"')


def loading_picture():
    return svg(640, 960, fade("sky", "#DFF1F6", "#F9EBF1"), box(0, 0, 640, 960, 0, "url(#sky)"), sewing_pattern(0.3, 230, 850))


def loading_card():
    """Stands in the middle of the screen."""
    return svg(640, 700, box(46, 262, 548, 560, 46, "#FFFFFF", more='opacity="0.62"'),
               box(58, 274, 524, 536, 38, "none", "#F6B7C6", 4, 'stroke-dasharray="15 10"'),
               bow(320, 264, 44, "#FF8CB8"), group(CLOTH, x=320, y=672), oval(320, 548, 170, 16, "#F3DCE6"), mannequin(214, 548, 190, "#8ED8D4", "#FFFFFF"), mannequin(426, 548, 190, "#B79AE8", GOLD),
               mannequin(320, 554, 226, "#FF8CB8", GOLD), sparkle(262, 340, 14), sparkle(388, 322, 18), heart(150, 400, 13, "#FFB3C9", 0), heart(494, 380, 10, "#FFB3C9", 0), box=(0, 130, 640, 700))


def plain_picture():
    """Behind albums and menus."""
    return svg(640, 960, fade("sky", "#FFE9F0", "#E3F5F7"), box(0, 0, 640, 960, 0, "url(#sky)"), sewing_pattern(0.25, 0, 0))


def shop_front():
    """The boutique behind the girl of the home page; the start button hangs before its window."""
    wall = "#FFEFD9"
    return "".join((
        shape("M-70 430H500V880H-70Z", wall, 4), "".join(path(f"M{x} 470V870", "none", dark(wall, 0.05), 3) for x in range(-62, 500, 36)),
        tiles(-60, 530, 318, 436, -10, 480, "#F29BB2", 4),
        window(18, 520, 320, 270, "#FFFFFF", "#FFE3C9", False, 16, mannequin(-92, 0, 215, "#6FB7E8", "#FFD166"), mannequin(92, 0, 215, "#B79AE8", "#FFFFFF")),
        awning(8, 446, 342, 92, "#FF8CB8", 11), flower_box(24, 790, 308), door(384, 560, 96, 320, "#57C4C0")))


def shop_sign():
    return svg(280, 84, sign_board(140, 42, 270, 74, "#FFF6E9", word("Boutique", 46, 0, 16, f'fill="{ROSE}"')))


def home_picture():
    rays = "".join(path(f"M320 300L{320 + 1100 * math.cos(a):.0f} {300 + 1100 * math.sin(a):.0f}L{320 + 1100 * math.cos(a + 0.13):.0f} {300 + 1100 * math.sin(a + 0.13):.0f}Z", "#FFFFFF", more='opacity="0.2"')
                   for a in [i * math.tau / 24 for i in range(24)])
    return svg(640, 960, fade("sky", "#AFE0F0", "#EFEEE3"), box(0, 0, 640, 960, 0, "url(#sky)"), rays,
               cloud(110, 300, 70, opacity=0.9), cloud(560, 250, 60, opacity=0.9), cloud(600, 420, 46, opacity=0.7),
               hill(300, 900, 500, 900, "#BFE5B4"), hill(380, 760, 560, 900, "#A5D99B"), tree(600, 800, 190, "#8CCB7E", "#FF8CB8"), tree(520, 810, 140, "#A3D68E"),
               bunting(-70, 40, 330, 30, 36, 9, ("#FF8CB8", "#FFD166", "#57C4C0", "#B79AE8")), bunting(320, 30, 710, 40, 36, 9, ("#FFD166", "#57C4C0", "#B79AE8", "#FF8CB8")),
               shop_front(), fade("way", "#FBE3CF", "#F3CDB4"), path("M-70 868H710V1210H-70Z", "url(#way)"), path("M-70 868H710", "none", "#E6BBA0", 5),
               "".join(path(f"M{x} {872}L{x - 92} 1210", "none", "#E9C3AA", 4) for x in range(-62, 820, 92)),
               "".join(path(f"M-70 {y}H710", "none", "#E9C3AA", 4) for y in (916, 972, 1038, 1114)),
               lamp(566, 880, 250), bush(630, 884, 46, LEAF, "#FFFFFF"))


def start_button(package):
    rig = Rig("start", Atlas("start"))
    rig.bone("button", "root", 0, -36)    # below the waving hand
    rig.bone("face", "button")
    rig.bone("shine", "button")
    for side in (-1, 1):
        rig.bone(f"sparkle_{side}", "button", 112 * side, 44)
    color = "#FF6FA5"
    rig.piece("glow", "button", glow("g", "#FFF3B0", 0.95, 0) + oval(0, 0, 186, 110, "url(#g)"), (-190, -114, 190, 114), 1, alpha=0.8)
    rig.piece("plate", "face",
              box(-131, -52, 262, 116, 56, dark(color, 0.35)) + fade("f", "#FF9FC4", color) + box(-131, -60, 262, 112, 56, "url(#f)", "#FFFFFF", 7)
              + box(-116, -46, 232, 84, 42, "none", "#FFFFFF", 3, 'stroke-dasharray="12 9" opacity="0.75"')
              + path("M-84 -44Q0 -52 84 -44", "none", "#FFFFFF", 7, 'opacity="0.6"')
              + word("Start", 66, 0, 20, f'fill="{dark(color, 0.35)}" stroke="{dark(color, 0.35)}" stroke-width="9" stroke-linejoin="round"') + word("Start", 66, 0, 17, 'fill="#FFFFFF" stroke="#FFFFFF" stroke-width="3"'),
              (-138, -68, 138, 70), 2)
    rig.piece("bow", "face", bow(0, 0, 34, GOLD), (-46, -30, 46, 30), 2)
    rig.slots[-1]["bone"] = rig.bone("bow", "face", 0, 62)
    for side in (-1, 1):
        rig.piece(f"sparkle_{side}", f"sparkle_{side}", sparkle(0, 0, 26, "#FFFFFF"), (-28, -28, 28, 28), 2)
    rig.touch_area("face", -131, -64, 131, 60)

    enter = rig.animation("enter")
    enter.size("button", (0, 0), (0.35, 1.15), (0.5, 0.92), (0.65, 1.04), (0.8, 1))
    enter.turn("button", (0, -14), (0.35, 5), (0.55, -2), (0.8, 0))
    enter.alpha("glow", (0, 0), (0.8, 0.8))
    for side in (-1, 1):
        enter.size(f"sparkle_{side}", (0, 0), (0.5, 0), (0.8, 0.3))
    idle = rig.animation("idle")
    idle.size("face", (0, 1), (0.7, 1.045), (1.4, 1))
    idle.turn("bow", (0, -4), (0.7, 4), (1.4, -4))
    idle.alpha("glow", (0, 0.8), (0.7, 0.45), (1.4, 0.8))
    idle.size("sparkle_-1", (0, 0.3), (0.35, 1.2), (0.8, 0.1), (1.4, 0.3))
    idle.size("sparkle_1", (0, 0.3), (0.6, 0.1), (1.05, 1.2), (1.4, 0.3))
    press = rig.animation("press")
    press.size("face", (0, 1), (0.1, 0.84), (0.3, 1.12), (0.45, 1))
    press.alpha("glow", (0, 0.8), (0.3, 1), (0.6, 0))
    for side in (-1, 1):
        press.size(f"sparkle_{side}", (0, 0.3), (0.25, 2), (0.6, 0))
        press.move(f"sparkle_{side}", (0, 0, 0), (0.6, 60 * side, 40))
    rig.atlas.store(package)
    rig.store(package)


GIRL_CLOTHES = (121, 316, 317, 79)      # long hair, a dress with bows, its shoes, a hairband
GIRL_FACE = (1, 19, 30, 9, 4, 41)
WAVE = {
    "spine": {"rotate": [[0, 0], [1.2, 0.8], [2.4, 0], [3.6, 0.8], [4.8, 0]]},
    "chest": {"scale": [[0, 1, 1], [1.2, 1.015, 1.012], [2.4, 1, 1], [3.6, 1.015, 1.012], [4.8, 1, 1]]},
    "head": {"rotate": [[0, 2], [1.4, -4], [2.8, -4], [3.9, 3], [4.8, 2]]},
    "hair": {"rotate": [[0, -0.8], [1.2, 0.8], [2.4, -0.8], [3.6, 0.8], [4.8, -0.8]]},
    "upper_arm_left": {"rotate": [[0, -58], [1.3, -64], [2.9, -64], [4.8, -58]]},
    "lower_arm_left": {"rotate": [[0, -54], [1.3, -50], [1.6, -62], [1.9, -44], [2.2, -62], [2.5, -44], [2.9, -56], [4.8, -54]]},
    "upper_arm_right": {"rotate": [[0, 26], [2.4, 29], [4.8, 26]]},
    "lower_arm_right": {"rotate": [[0, -92], [2.4, -95], [4.8, -92]]},
    "eyes": {"scale": [[0, 1, 1], [1.0, 1, 1], [1.08, 1, 0.08], [1.2, 1, 1], [3.4, 1, 1], [3.48, 1, 0.08], [3.6, 1, 1], [4.8, 1, 1]]},
}


def figure(package):
    """The shop girl, made like the people of the game: her soles lie below the screen."""
    atlas, pictures = Atlas("figure"), portraits.parts(GIRL_CLOTHES, GIRL_FACE)
    for slot, (drawn, width, height) in pictures.items():
        atlas.regions[slot] = (drawn, round(width * 1.2), round(height * 1.2))
    atlas.store(package)
    data = skeleton({"idle": WAVE})
    data["bones"][0] |= {"x": 252, "y": -398, "scaleX": 0.83, "scaleY": 0.83}
    data["slots"] = [slot for slot in data["slots"] if slot["name"] in pictures]
    data["skins"]["default"] = {slot: row for slot, row in data["skins"]["default"].items() if slot in pictures}
    package.json("ani/figure.json", data)


def logo(package):
    """The game's name, letter by letter, on a sewn ribbon."""
    rig = Rig("logo", Atlas("logo"))
    rig.bone("all")
    rig.bone("thread", "all", 36, -66)
    rig.piece("thread", "thread", path("M-186 -4C-110 -26 -60 22 0 2S120 -20 196 0", "none", "#FFFFFF", 13) + path("M-186 -4C-110 -26 -60 22 0 2S120 -20 196 0", "none", ROSE, 5, 'stroke-dasharray="15 10"')
              + bow(0, 6, 22, "#FF8CB8"), (-262, -40, 262, 40), 2)
    shapes = letters(NAME, 108, -3)
    width = shapes[-1][1] + shapes[-1][2]
    bones = []
    for i, (data, left, wide) in enumerate(shapes):
        middle, color = left + wide / 2, LETTER_COLORS[i]
        high = math.sin(i / 7 * math.pi) * 20
        bones.append(rig.bone(f"letter_{i}", "all", round(middle - width / 2, 1), round(high - 34, 1), turn=round((i - 3.5) * 2.6, 1)))
        drawing = f'<g transform="translate({-middle:.1f} 0)" stroke-linejoin="round">'
        for fill, line, dy in ((dark(color, 0.4), 30, 6), ("#FFFFFF", 25, 0), (color, 7, 0)):
            drawing += f'<path transform="translate(0 {dy})" d="{data}" fill="{fill}" stroke="{fill}" stroke-width="{line}"/>'
        drawing += "</g>"
        rig.piece(f"letter_{i}", f"letter_{i}", drawing, (-72, -124, 72, 30), 2)
    rig.bone("needle", "all", 262, -58, turn=-14)
    rig.piece("needle", "needle", path("M-46 0H40", "none", "#FFFFFF", 17) + path("M-46 0H34", "none", "#AEBBCB", 9) + path("M30 0H48", "none", "#AEBBCB", 4) + oval(-35, 0, 7, 2.6, "#FFFFFF"), (-58, -12, 58, 12), 2)
    enter = rig.animation("enter")
    for i, bone in enumerate(bones):
        start = 0.1 + i * 0.08
        enter.size(bone, (0, 0), (start, 0), (start + 0.22, 1.25), (start + 0.36, 0.94), (start + 0.5, 1))
        enter.move(bone, (0, 0, 60), (start, 0, 60), (start + 0.3, 0, -6), (start + 0.5, 0, 0))
    enter.size("thread", (0, 0, 1), (0.5, 0, 1), (1.2, 1, 1))
    enter.move("needle", (0, -400, 0), (0.5, -400, 0), (1.2, 0, 0))
    enter.alpha("needle", (0, 0), (0.45, 0), (0.5, 1))
    idle = rig.animation("idle")
    for i, bone in enumerate(bones):
        start = 0.4 + i * 0.11
        idle.move(bone, (0, 0, 0), (start, 0, 0), (start + 0.22, 0, 14), (start + 0.44, 0, 0), (3.6, 0, 0))
    idle.turn("needle", (0, 0), (0.9, -9), (1.8, 0), (2.7, 9), (3.6, 0))
    rig.atlas.store(package)
    rig.store(package)


def loading(package):
    """A needle that sews a dotted line; at the end of the loop the line is whole, and begins anew."""
    rig = Rig("loading", Atlas("loading"))
    rig.bone("cloth", x=10, y=-192)    # on the card of the background, which stands in the middle of the screen
    rig.piece("cloth", "cloth", CLOTH, (-196, -52, 196, 52), 2)
    loop = rig.animation("loop")
    count = 8
    for i in range(count):
        x = -148 + i * 40
        rig.bone(f"stitch_{i}", "cloth", x, -16)
        rig.piece(f"stitch_{i}", f"stitch_{i}", path("M-12 0H12", "none", LETTER_COLORS[i], 9), (-18, -6, 18, 6), 2)
        at = 0.08 + (i + 0.6) * 1.1 / count
        loop.size(f"stitch_{i}", (0, 0), (at, 0), (at + 0.1, 1.35), (at + 0.18, 1))
        loop.alpha(f"stitch_{i}", (0, 1), (1.36, 1), (1.5, 0))
    rig.bone("needle", "cloth", -176, -14)
    rig.piece("needle", "needle", path("M0 0L-52 -60", "none", "#8E9DB0", 11) + path("M-3 -3L-50 -58", "none", "#D5DEE8", 6) + path("M-40 -46L-46 -53", "none", "#8E9DB0", 3)
              + path("M-45 -52C-90 -70 -60 -20 -110 -34", "none", "#FF6FA5", 4), (-116, -72, 8, 8), 2)
    keys, turns = [(0, 0, 0)], [(0, 0)]
    for i in range(count):
        at = 0.08 + i * 1.1 / count
        keys += [(round(at + 0.06, 3), i * 40 + 24, 20), (round(at + 0.1375, 3), (i + 1) * 40, 0)]
    loop.move("needle", *keys, (1.3, 350, 70), (1.5, 0, 0))
    loop.turn("needle", *turns, (0.7, 6), (1.2, 0), (1.35, 30), (1.5, 0))
    rig.atlas.store(package)
    rig.store(package)


def scenario_pictures(package):
    """Small framed pictures of the five stories."""
    girl = cutouts.GIRL
    scenes = {
        1: (box(0, 0, 116, 116, 0, "#CBE9F7"), hill(-40, 160, 70, 130, "#A5D99B"), door(42, 34, 34, 66, "#C7B7A5", "#E3E9EC"), path("M34 40L84 90", "none", WOODEN, 6), group(cutouts.figure(girl), x=92, y=116, scale=0.11)),
        2: (box(0, 0, 116, 116, 0, "#FFE3EC"), group(cutouts.figure(cutouts.Look(style="bob", hair="#E8B35A", eyes="#4A7FB5", dress="#6FB7E8", bow="#F25F5C"), mouth_kind="open"), x=58, y=196, scale=0.25)),
        3: (box(0, 0, 116, 116, 0, "#FFF0CC"), box(14, 18, 88, 54, 6, "#5E9A7B", "#C99A6B", 5), star(58, 44, 17), group(cutouts.figure(cutouts.Look(style="bun", hair="#4B3A52", dress="#8E5BD0", trim="#FFE14D")), x=24, y=140, scale=0.15)),
        4: (box(0, 0, 116, 116, 0, "#E8DDFA"), shape("M22 66Q22 44 58 44Q94 44 94 66V92H22Z", "#FF8CB8"), shape("M14 64Q26 62 28 78H88Q90 62 102 64V98H14Z", "#FFA9C8"), lamp(16, 100, 74), star(92, 24, 10), star(60, 18, 8)),
        5: (box(0, 0, 116, 116, 0, "#BFE8F7"), hill(-50, 170, 44, 120, "#8CCB7E"), path("M36 118C60 90 50 74 66 50", "none", "#FFE9C9", 16), star(72, 30, 19), cloud(26, 34, 15)),
    }
    for number, scene in scenes.items():    # with room for the story's name below
        package.picture(f"ui/home/scenario_{number}.png", svg(
            116, 154, '<clipPath id="c"><rect x="8" y="8" width="100" height="96" rx="16"/></clipPath>', box(3, 6, 110, 146, 22, dark("#F6B7C6", 0.3), more='opacity="0.4"'),
            box(3, 3, 110, 146, 21, "#FFFFFF", "#F6B7C6", 4), '<g clip-path="url(#c)">', *scene, "</g>"), 232, 308)


WOODEN = "#B98A5E"


def build(package):
    for name, picture in (("logo", logo_picture()), ("loading", loading_picture()), ("home", home_picture()), ("plain", plain_picture())):
        package.picture(f"ui/background/{name}.png", picture, 960, 1440)
    package.picture("ui/home/name.png", logo_name(), 960, 630)
    package.picture("ui/home/card.png", loading_card(), 960, 1050)
    package.picture("ui/home/sign.png", shop_sign(), 420, 126)
    scenario_pictures(package)
    for make in (start_button, figure, logo, loading):
        make(package)
