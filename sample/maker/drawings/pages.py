"""Colouring pages: dark lines round areas that are empty, so that each can be filled. 600 x 600.

A page is a row of closed shapes from back to front; what lies under a later shape is cut away. Every area has room for
a finger: what is too small for that is drawn in ink."""

import math

from maker.drawings.brush import heart_path, star_path, svg

SIZE, LINE, INK = 600, 7, "#4A2F45"


class Dot(str):
    """A shape full of ink."""


class Line(str):
    """An open stroke, which hides nothing."""


def circle(x, y, rx, ry=None):
    ry = ry or rx
    return f"M{x - rx} {y}A{rx} {ry} 0 1 1 {x + rx} {y}A{rx} {ry} 0 1 1 {x - rx} {y}Z"


def block(x, y, width, height, r=0):
    right, low = x + width, y + height
    return (f"M{x + r} {y}H{right - r}Q{right} {y} {right} {y + r}V{low - r}Q{right} {low} {right - r} {low}"
            f"H{x + r}Q{x} {low} {x} {low - r}V{y + r}Q{x} {y} {x + r} {y}Z")


def both(make):
    """A shape and its mirror image; make gets a function from the distance off the middle to x."""
    return [make(lambda distance, side=side: 300 + side * distance) for side in (1, -1)]


def ground(y, rise=0):
    return f"M-20 {y}Q300 {y - rise} 620 {y}V620H-20Z"


def cloud(x, y):
    return f"M{x - 42} {y + 26}A24 24 0 0 1 {x - 36} {y - 20}A36 36 0 0 1 {x + 30} {y - 22}A25 25 0 0 1 {x + 42} {y + 26}Z"


def sun(x, y):
    rays = "".join(f"M{x + 54 * math.cos(a):.1f} {y + 54 * math.sin(a):.1f}l{14 * math.cos(a):.1f} {14 * math.sin(a):.1f}"
                   for a in (i * math.tau / 8 for i in range(8)))
    return [circle(x, y, 40), Line(rays)]


def star(x, y, size=44):
    return star_path(x, y, size, 0.58)


def face(x, y, half=18):
    return [Dot(circle(x - half, y, 3, 5)), Dot(circle(x + half, y, 3, 5)), Line(f"M{x - 10} {y + 16}q10 11 20 0")]


def ribbon(y, reach, knot=26):
    wings = both(lambda x: f"M300 {y}C{x(reach * 0.4)} {y - reach * 0.6} {x(reach)} {y - reach * 0.6} {x(reach)} {y}"
                           f"C{x(reach)} {y + reach * 0.6} {x(reach * 0.4)} {y + reach * 0.6} 300 {y}Z")
    return [*wings, circle(300, y, knot)]


def icing(half, y, drops):
    return f"M{300 - half} {y + 14}q0 -14 14 -14H{286 + half}q14 0 14 14V{y + 26}" + f"q{-half / drops} 44 {-2 * half / drops} 0" * drops + "Z"


def flower():
    petals = [circle(300 + 92 * math.cos(a), 180 + 92 * math.sin(a), 58) for a in (i * math.tau / 6 for i in range(6))]
    leaves = both(lambda x: f"M300 412C{x(40)} 336 {x(130)} 320 {x(190)} 340C{x(160)} 410 {x(70)} 420 300 412Z")
    return [ground(520), *leaves, block(279, 260, 42, 190), *petals, circle(300, 180, 62), *face(300, 172),
            "M200 460H400L376 576H224Z", block(184, 424, 232, 46, 10), heart_path(300, 518, 38), heart_path(76, 110, 44), heart_path(524, 110, 44)]


def cat():
    whiskers = "".join(both(lambda x: f"M{x(120)} 320L{x(176)} 310M{x(120)} 346L{x(170)} 356"))
    return [circle(300, 620, 170, 200), *both(lambda x: f"M{x(40)} 150L{x(216)} 24L{x(212)} 270Z"), *both(lambda x: f"M{x(90)} 180L{x(168)} 112L{x(172)} 230Z"),
            circle(300, 296, 214, 160), *both(lambda x: circle(x(90), 256, 42, 50)), *both(lambda x: Dot(circle(x(74), 262, 14, 22))),
            circle(300, 366, 76, 52), Dot("M284 342H316L300 360Z"), Line("M300 358Q290 390 268 376M300 358Q310 390 332 376"), Line(whiskers),
            *ribbon(478, 120), heart_path(300, 186, 34)]


def cake():
    tiers = [part for half, y, height, drops in ((220, 404, 130, 4), (160, 296, 108, 3), (100, 190, 106, 2))
             for part in (block(300 - half, y, 2 * half, height, 14), icing(half, y, drops))]
    return [block(40, 534, 520, 44, 20), block(280, 110, 40, 100), "M300 24Q344 80 326 98Q300 122 274 98Q256 80 300 24Z", *tiers,
            *both(lambda x: star(x(204), 110)), *both(lambda x: heart_path(x(236), 270, 38))]


def dress():
    return [block(279, 480, 42, 90), circle(300, 566, 100, 22), *both(lambda x: f"M{x(60)} 60Q{x(166)} 56 {x(166)} 140Q{x(116)} 176 {x(70)} 134Z"),
            "M124 400L84 462Q300 540 516 462L476 400Z", "M234 240L108 420Q300 490 492 420L366 240Z", "M272 240L228 450Q300 460 372 450L328 240Z",
            "M226 52Q300 104 374 52Q386 150 366 210H234Q214 150 226 52Z", block(224, 204, 152, 44, 10), heart_path(300, 140, 38), circle(300, 396, 24),
            *both(lambda x: star(x(226), 250))]


def fish():
    weeds = [f"M{x - 26} 560Q{x - 44} 480 {x} 420Q{x + 40} 490 {x + 26} 560Z" for x in (70, 530)]
    return [*weeds, ground(550, 40), "M420 280L556 176Q574 176 570 196Q550 280 570 364Q574 384 556 384Z", "M220 190Q320 20 370 220Z", "M240 380Q300 530 380 360Z",
            "M50 280C120 110 370 110 470 280C370 450 120 450 50 280Z", Line("M206 156Q256 280 206 404"), circle(150, 250, 36), Dot(circle(134, 254, 9)),
            Line("M110 320q24 20 50 6"), *[circle(x, y, 30) for x, y in ((298, 236), (298, 324), (374, 280))], circle(66, 130, 30), circle(130, 60, 23), circle(500, 76, 32)]


def castle():
    towers = [part for x, half, top in ((300, 86, 190), (110, 62, 290), (490, 62, 290))
              for part in (block(x - half, top, 2 * half, 550 - top), f"M{x - half - 16} {top}L{x} {top - 130}L{x + half + 16} {top}Z", circle(x, top + 70, 24, 34))]
    return [ground(500), *towers[:3], "M172 550V350h50v34h52v-34h52v34h52v-34h50V550Z", *towers[3:], "M248 550V480A52 52 0 0 1 352 480V550Z", Line("M300 428V550"),
            cloud(100, 84), *sun(510, 80)]


def butterfly():
    feelers = "".join(both(lambda x: f"M{x(14)} 150Q{x(20)} 84 {x(56)} 66"))
    return [*both(lambda x: f"M300 300C{x(120)} 290 {x(250)} 370 {x(216)} 490C{x(160)} 590 {x(20)} 500 300 300Z"),
            *both(lambda x: f"M300 270C{x(70)} 70 {x(284)} 40 {x(274)} 200C{x(262)} 330 {x(120)} 350 300 310Z"),
            *both(lambda x: circle(x(180), 196, 54)), *both(lambda x: Dot(circle(x(192), 184, 10))), *both(lambda x: heart_path(x(132), 436, 44)),
            circle(300, 356, 36, 140), Line("M268 320q32 16 64 0M268 400q32 16 64 0"), Line(feelers), *both(lambda x: Dot(circle(x(58), 64, 7))),
            circle(300, 192, 54), *face(300, 192)]


def house():
    windows = [part for x in (136, 376) for part in (block(x, 320, 88, 88), Line(f"M{x + 44} 320v88M{x} 364h88"))]
    return [ground(500), block(396, 110, 56, 130), block(110, 270, 380, 270), "M70 280L300 90L530 280Z", heart_path(300, 206, 44), *windows,
            "M254 540V430A46 46 0 0 1 346 430V540Z", Dot(circle(326, 480, 4)), "M254 540L220 620H380L346 540Z", *sun(84, 84), cloud(510, 62)]


def teddy():
    return [ground(500), *both(lambda x: circle(x(120), 86, 54)), *both(lambda x: circle(x(142), 384, 52, 66)), circle(300, 424, 130, 140), heart_path(300, 460, 54),
            *both(lambda x: circle(x(128), 530, 70, 50)), circle(300, 186, 150, 122), circle(300, 226, 62, 48), *both(lambda x: Dot(circle(x(66), 160, 9, 12))),
            Dot(circle(300, 200, 13, 8)), Line("M300 206v12M280 218q20 14 40 0"), *ribbon(326, 96, 23)]


def cupcake():
    folds = [f"M{140 + i * 64} 380H{204 + i * 64}L{234 + i * 44} 570H{190 + i * 44}Z" for i in range(5)]
    return [ground(520), *folds, block(110, 296, 380, 94, 46), block(156, 216, 288, 86, 42), block(210, 144, 180, 78, 38), circle(300, 110, 46),
            Line("M300 64q4 -28 30 -34"), *face(300, 332, 40), *both(lambda x: star(x(210), 110)), *both(lambda x: Line(f"M{x(60)} 250l14 12M{x(130)} 340l10 -12"))]


def balloon():
    return [ground(570, 60), Line("M262 380L256 450M338 380L344 450"), "M244 470H356L342 520H258Z", block(232, 432, 136, 42, 10),
            "M300 30C520 30 520 250 350 350H250C80 250 80 30 300 30Z", "M300 30C440 40 430 250 330 350H270C170 250 160 40 300 30Z",
            "M300 30C360 60 356 250 310 350H290C244 250 240 60 300 30Z", block(244, 344, 112, 42, 10), cloud(100, 400), cloud(500, 440), star(536, 70), star(64, 70)]


def present():
    return [ground(500), block(120, 290, 360, 270, 10), block(264, 290, 72, 270), block(96, 222, 408, 72, 10), block(258, 222, 84, 72),
            *both(lambda x: f"M300 214C{x(50)} 40 {x(210)} 40 {x(190)} 140C{x(180)} 200 {x(100)} 222 300 222Z"), circle(300, 194, 38),
            *both(lambda x: heart_path(x(108), 370, 40)), *both(lambda x: star(x(108), 486, 42))]


PAGES = (flower, cat, cake, dress, fish, castle, butterfly, house, teddy, cupcake, balloon, present)


def page(shapes):
    masks, drawn = "", ""
    for number, outline in enumerate(shapes):
        if drawn and not isinstance(outline, (Dot, Line)):
            masks += (f'<mask id="m{number}" maskUnits="userSpaceOnUse" x="0" y="0" width="{SIZE}" height="{SIZE}">'
                      f'<rect width="{SIZE}" height="{SIZE}" fill="#FFFFFF"/><path d="{outline}" fill="#000000"/></mask>')
            drawn = f'<g mask="url(#m{number})">{drawn}</g>'
        fill = INK if isinstance(outline, Dot) else "none"
        drawn += f'<path d="{outline}" fill="{fill}" stroke="{INK}" stroke-width="{LINE}" stroke-linejoin="round" stroke-linecap="round"/>'
    return svg(SIZE, SIZE, masks, drawn)


def build(package):
    for number, make in enumerate(PAGES, 1):
        package.picture(f"ui/painting/page_{number:02}.png", page(make()), SIZE, SIZE)
