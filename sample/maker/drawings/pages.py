"""Colouring pages: black lines round areas that are empty, so that each can be filled. 600 x 600.

A page is a row of closed shapes from back to front; what lies under a later shape is cut away."""

import math

from maker.drawings.brush import heart_path, star_path, svg

SIZE, LINE = 600, 8


def circle(x, y, rx, ry=None):
    ry = ry or rx
    return f"M{x - rx} {y}A{rx} {ry} 0 1 1 {x + rx} {y}A{rx} {ry} 0 1 1 {x - rx} {y}Z"


def block(x, y, width, height, r=0):
    return f"M{x + r} {y}H{x + width - r}Q{x + width} {y} {x + width} {y + r}V{y + height - r}Q{x + width} {y + height} {x + width - r} {y + height}H{x + r}Q{x} {y + height} {x} {y + height - r}V{y + r}Q{x} {y} {x + r} {y}Z"


def both(make):
    """A shape and its mirror image; make gets 1 and -1."""
    return [make(1), make(-1)]


def cat():
    return [*both(lambda s: f"M{300 + s * 70} 150L{300 + s * 190} 60L{300 + s * 196} 240Z"), *both(lambda s: f"M{300 + s * 112} 160L{300 + s * 166} 112L{300 + s * 170} 210Z"), circle(300, 290, 210, 180),
            *both(lambda s: circle(300 + s * 84, 262, 40, 48)), *both(lambda s: circle(300 + s * 84, 270, 18, 26)), circle(300, 360, 78, 54), "M276 330Q300 320 324 330Q318 356 300 360Q282 356 276 330Z",
            *both(lambda s: f"M300 500C{300 + s * 50} 440 {300 + s * 130} 440 {300 + s * 126} 500C{300 + s * 130} 562 {300 + s * 50} 562 300 500Z"), circle(300, 500, 26, 30)]


def cake():
    tiers = [part for width, y, h in ((210, 430, 110), (150, 320, 110), (90, 220, 100)) for part in (block(300 - width, y, 2 * width, h, 16), f"M{300 - width} {y + 16}Q{300 - width} {y} {300 - width + 16} {y}H{300 + width - 16}Q{300 + width} {y} {300 + width} {y + 16}V{y + 30}"
                                                                                              + "".join(f"q{-width / 4} 50 {-width / 2} 0" for _ in range(4)) + "Z")]
    return [circle(300, 546, 260, 26), *tiers, circle(300, 186, 34), *[heart_path(x, 492, 22) for x in (180, 300, 420)]]


def castle():
    towers = [part for x, w, top in ((120, 56, 250), (480, 56, 250), (300, 80, 190)) for part in (block(x - w, top, 2 * w, 560 - top), f"M{x - w - 16} {top}L{x} {top - 130}L{x + w + 16} {top}Z", circle(x, top + 60, 20, 28))]
    return [*towers, block(176, 400, 248, 160), "M250 560V480A50 50 0 0 1 350 480V560Z", *[block(176 + i * 62, 366, 40, 34) for i in range(4)], heart_path(300, 330, 24)]


def dress():
    return [block(288, 500, 24, 70, 4), circle(300, 572, 90, 16), *both(lambda s: f"M{300 + s * 66} 130Q{300 + s * 150} 130 {300 + s * 150} 200Q{300 + s * 110} 226 {300 + s * 76} 196Z"), "M234 260L110 500Q300 560 490 500L366 260Z", "M262 260L214 520Q300 536 386 520L338 260Z",
            "M230 120Q300 170 370 120Q380 200 366 244H234Q220 200 230 120Z", block(226, 238, 148, 30, 8), heart_path(300, 196, 22), *[circle(x, 440, 16) for x in (256, 300, 344)]]


def fish():
    return ["M430 300L570 190Q540 300 570 410Z", "M240 180Q320 60 400 200Z", "M260 420Q320 520 380 400Z", "M40 300C120 130 360 130 460 300C360 470 120 470 40 300Z", "M190 176C240 250 240 350 190 424C110 400 70 350 40 300C70 250 110 200 190 176Z",
            circle(130, 270, 34), circle(130, 270, 15), *[circle(x, y, 30) for x, y in ((290, 260), (290, 340), (360, 300))], circle(70, 120, 28), circle(130, 60, 18)]


def butterfly():
    return [*both(lambda s: f"M300 280C{300 + s * 60} 60 {300 + s * 270} 40 {300 + s * 260} 190C{300 + s * 250} 290 {300 + s * 120} 320 300 280Z"), *both(lambda s: f"M300 300C{300 + s * 120} 310 {300 + s * 220} 380 {300 + s * 180} 480C{300 + s * 130} 560 {300 + s * 30} 460 300 300Z"),
            *both(lambda s: circle(300 + s * 170, 170, 46)), *both(lambda s: circle(300 + s * 170, 170, 20)), *both(lambda s: heart_path(300 + s * 116, 410, 30)), circle(300, 340, 24, 130), circle(300, 190, 40)]


def flower():
    petals = [circle(300 + 92 * math.cos(a), 200 + 92 * math.sin(a), 62) for a in (i * math.tau / 6 for i in range(6))]
    return [block(291, 300, 18, 150), *both(lambda s: f"M300 420C{300 + s * 40} 330 {300 + s * 150} 320 {300 + s * 170} 350C{300 + s * 150} 420 {300 + s * 60} 430 300 420Z"), *petals, circle(300, 200, 52), "M200 440H400L370 570H230Z", block(186, 420, 228, 40, 8), heart_path(300, 512, 24)]


def house():
    panes = [block(x + a, y + b, 36, 36) for x, y in ((150, 320), (370, 320)) for a in (0, 44) for b in (0, 44)]
    return [block(400, 90, 56, 130), block(110, 270, 380, 290), "M70 280L300 90L530 280Z", circle(300, 206, 36), *panes, "M256 560V440A44 44 0 0 1 344 440V560Z", circle(326, 500, 9), circle(90, 90, 50)]


def teddy():
    return [*both(lambda s: circle(300 + s * 110, 110, 52)), *both(lambda s: circle(300 + s * 110, 110, 24)), *both(lambda s: circle(300 + s * 120, 520, 70, 50)), *both(lambda s: circle(300 + s * 140, 380, 40, 70)), circle(300, 420, 130, 140), circle(300, 440, 74, 84), circle(300, 200, 150, 126), circle(300, 240, 60, 46),
            *both(lambda s: circle(300 + s * 66, 178, 15)), circle(300, 222, 20, 14), *both(lambda s: f"M300 330C{300 + s * 40} 290 {300 + s * 90} 290 {300 + s * 86} 330C{300 + s * 90} 372 {300 + s * 40} 370 300 330Z"), circle(300, 330, 16)]


def cupcake():
    return ["M160 360H440L400 560H200Z", *[f"M{160 + i * 56} 360H{216 + i * 56}L{240 + i * 40} 560H{200 + i * 40}Z" for i in range(5)], block(130, 290, 340, 80, 40), block(170, 220, 260, 80, 40), block(216, 156, 168, 74, 36),
            circle(300, 120, 44), star_path(210, 330, 22), star_path(300, 260, 22), star_path(390, 330, 22)]


def balloon():
    return ["M230 440H370L350 540H250Z", block(226, 420, 148, 28, 8), "M300 40C480 40 500 250 340 400H260C100 250 120 40 300 40Z", "M300 40C400 60 410 250 322 400H278C190 250 200 60 300 40Z", "M300 40C340 80 344 260 310 400H290C256 260 260 80 300 40Z", circle(90, 460, 50, 34), circle(510, 480, 60, 38), circle(500, 90, 44)]


def bow_tie():
    """A present whose ribbon crosses: two of its areas touch only at a corner."""
    return [block(130, 260, 340, 290, 10), "M130 270L300 410L130 550Z", "M470 270L300 410L470 550Z", block(110, 210, 380, 60, 8), *both(lambda s: f"M300 200C{300 + s * 60} 70 {300 + s * 210} 70 {300 + s * 190} 150C{300 + s * 180} 220 {300 + s * 80} 210 300 200Z"),
            *both(lambda s: circle(300 + s * 126, 150, 26)), circle(300, 190, 34)]


PAGES = (flower, cat, cake, dress, fish, castle, butterfly, house, teddy, cupcake, balloon, bow_tie)


def page(shapes):
    masks, drawn = "", ""
    for number, outline in enumerate(shapes):
        if drawn:
            masks += f'<mask id="m{number}" maskUnits="userSpaceOnUse" x="0" y="0" width="{SIZE}" height="{SIZE}"><rect width="{SIZE}" height="{SIZE}" fill="#FFFFFF"/><path d="{outline}" fill="#000000"/></mask>'
            drawn = f'<g mask="url(#m{number})">{drawn}</g>'
        drawn += f'<path d="{outline}" fill="none" stroke="#000000" stroke-width="{LINE}" stroke-linejoin="round"/>'
    return svg(SIZE, SIZE, masks, drawn)


def build(package):
    for number, make in enumerate(PAGES, 1):
        package.picture(f"ui/painting/page_{number:02}.png", page(make()), SIZE, SIZE)
