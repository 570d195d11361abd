"""The shop room in its three grades: the room, its scenery, and the decorations that the player puts up.

Every piece is drawn once, from the colours of a grade, and finer with each."""

from maker.drawings import furniture as f
from maker.drawings.brush import GOLD, LEAF, box, bunting, dark, fade, group, heart, light, oval, path, sparkle, star, svg
from maker.drawings.icons import happy_face
from maker.drawings.kit import disc, dress
from maker.drawings.lettering import word
from maker.drawings.scenery import door, flower_box, mannequin, sign_board, window

DENSITY = 1.25
ICON = 128
MAGAZINE = ("scenery", 12)    # the game lays a photo of a fixed size on it, so it can't be shrunk
# Of each grade: main, second, pale, trim and wood.
COLORS = (("#9DB8CF", "#C9B79C", "#F1EAE0", "#B9A58C", "#C9A27A"), ("#FF9EB5", "#8ED8D4", "#FFF6E9", "#57C4C0", "#E3B98C"), ("#B79AE8", "#FF9EC8", "#FFF3D6", "#FFC94D", "#F0D3A8"))


def shop_window(a, b, pale, trim, wood):
    return window(-95, -110, 190, 220, "#FFFFFF", "#BDE7F5", True, 16) + flower_box(-84, 106, 168, (a, b, "#FFFFFF"))


def booth(a, b, pale, trim, wood):
    """Where clothes are tried on."""
    folds = "".join(path(f"M{x} -352C{x + 5} -220 {x - 5} -110 {x} -8", "none", dark(a, 0.14), 6) for x in range(-92, 110, 30))
    return (box(-120, -366, 240, 366, 16, light(b, 0.5), dark(b, 0.2), 4) + path("M-108 -354H108V-10Q0 8 -108 -10Z", a, dark(a), 3.5) + folds + path("M-126 -356H126", "none", dark(trim), 13) + path("M-126 -356H126", "none", trim, 8)
            + group(heart(0, 0, 22, "#FFFFFF", 0), y=-210))


def magazine(a, b, pale, trim, wood):
    """The cover on the wall. Its middle is kept free for the photo, which has no ground of its own."""
    return (box(-102, -136, 204, 272, 12, "#FFFFFF", dark(a, 0.2), 4) + box(-90, -124, 180, 248, 7, light(a, 0.5)) + word("Style", 44, 0, -84, f'fill="{dark(a, 0.2)}"') + oval(0, 2, 66, 72, light(a, 0.85)) + oval(0, -2, 20, fill="#FFFFFF")
            + heart(0, -2, 11, light(a, 0.3), 0) + sparkle(-66, -50, 11) + sparkle(68, 52, 13) + path("M-62 92H62M-40 108H40", "none", trim, 6))


def pieces_of(colors):
    """(scenery, decorations): rows of (left, top, right, bottom) and drawing."""
    a, b, pale, trim, wood = colors
    scenery = [
        ((-104, -114, 104, 126), shop_window(*colors)), ((-84, -306, 84, 4), door(-76, -300, 152, 300, b)), ((-104, -114, 104, 126), shop_window(*colors)), ((-60, -64, 60, 58), f.wall_lamp(light(trim, 0.4), trim)),
        ((-154, -126, 154, 4), f.counter(light(a, 0.6), wood)), ((-60, -64, 60, 58), f.wall_lamp(light(trim, 0.4), trim)), ((-84, -210, 84, 4), f.shelf(wood)), ((-126, -190, 126, 8), f.rail((a, b, trim, light(a, 0.4)))),
        ((-132, -372, 132, 8), booth(*colors)), ((-104, -4, 104, 126), f.chandelier(trim)), ((-104, -4, 104, 126), f.chandelier(trim)), ((-106, -140, 106, 140), magazine(*colors)),
        ((-152, -52, 152, 52), sign_board(0, 0, 296, 92, pale, word("Boutique", 54, 0, 18, f'fill="{dark(a, 0.25)}"'))), ((-56, -56, 56, 56), f.clock(trim, pale)), ((-164, -76, 164, 8), f.rug(a, pale)), ((-104, -152, 104, 4), f.sewing_table(wood, a)),
        ((-66, -212, 66, 6), mannequin(0, 0, 206, a, trim)), ((-84, -270, 84, 4), f.hat_stand(wood, (a, b, trim)))]
    flags = (a, trim, b, "#FFFFFF")
    decorations = [
        ((-100, -150, 100, 4), f.plant(a)), ((-46, -46, 46, 46), f.frame(trim, light(b, 0.6), star(0, 2, 20))), ((-94, -286, 94, 4), f.floor_lamp(light(a, 0.2))), ((-140, -8, 140, 230), f.curtains(a)), ((-164, -76, 164, 8), f.rug(b, pale)),
        ((-46, -46, 46, 46), f.frame("#FFFFFF", light(a, 0.6), heart(0, 0, 18, a))), ((-130, -132, 130, 8), f.sofa(a, trim)), ((-140, -8, 140, 230), f.curtains(b)), ((-84, -266, 84, 6), f.balloons((a, trim, b))), ((-124, -50, 124, 40), f.hat_shelf(wood, (a, b, trim))),
        ((-304, -6, 304, 96), bunting(-300, 0, 300, 0, 24, 14, flags)), ((-304, -6, 304, 96), bunting(-300, 0, 300, 0, 24, 14, flags[::-1])), ((-64, -200, 64, 4), f.flower_table(pale, b, a)), ((-62, -148, 62, 12), f.teddy("#D9A679", a)), ((-60, -242, 60, 6), f.mirror(trim)),
        ((-58, -116, 58, 6), f.cake_stand("#FFFFFF", a)), ((-68, -74, 68, 4), f.pouf(a, trim)), ((-104, -4, 104, 126), f.chandelier(a)), ((-104, -186, 104, 6), f.aquarium(wood)), ((-66, -66, 66, 70), f.wreath(LEAF, a, pale))]
    return scenery, decorations


def finer(place, drawing, grade):
    """The best grade glitters."""
    left, top, right, bottom = place
    if grade < 3:
        return drawing
    return drawing + "".join(sparkle(left + (right - left) * x, top + (bottom - top) * y, 12) for x, y in ((0.18, 0.2), (0.74, 0.12), (0.3, 0.76)))


def walls(grade):
    """1920 x 960; the floor begins at 640."""
    main, second, pale, trim, wood = COLORS[grade - 1]
    wall, floor = (("#EFE6DA", "#CDAE8C"), ("#FFEAF0", "#EBC39B"), ("#F3EAFB", "#F0CFA6"))[grade - 1]
    parts = [fade("w", light(wall, 0.3), wall), box(0, 0, 1920, 650, 0, "url(#w)")]
    if grade == 1:
        parts += [path(f"M{x} 0V640", "none", dark(wall, 0.07), 4) for x in range(60, 1920, 120)] + [path("M500 200L530 250L516 290M1240 420L1272 452L1258 500M1700 140L1730 176", "none", dark(wall, 0.2), 4)]
    else:
        parts += [box(x, 0, 60, 650, 0, light(main, 0.72)) for x in range(0, 1920, 120)]
        parts += [(heart if grade == 2 else star)(x + 90, y, 9, light(main, 0.45), 0) for x in range(0, 1920, 120) for y in range(90 + x // 120 % 2 * 70, 620, 140)]
    parts += [box(0, 0, 1920, 24, 0, "#FFFFFF"), path("M0 26H1920", "none", dark("#FFFFFF", 0.15), 3), box(0, 640, 1920, 330, 0, floor)]
    parts += [path(f"M0 {y}H1920", "none", dark(floor, 0.12), 3.5) for y in (694, 760, 842)]
    parts += [path(f"M{x + row % 2 * 110} {top}V{bottom}", "none", dark(floor, 0.12), 3.5) for row, (top, bottom) in enumerate(((640, 694), (694, 760), (760, 842), (842, 960))) for x in range(70, 1920, 230)]
    parts += [box(0, 618, 1920, 28, 0, "#FFFFFF"), path("M0 620H1920M0 647H1920", "none", dark("#FFFFFF", 0.15), 3)]
    if grade > 1:
        parts += [path("M0 596H1920", "none", trim, 8), *[oval(x, 596, 7, fill="#FFFFFF", line=trim, width=3) for x in range(30, 1920, 60)]]
    if grade > 2:
        parts += [path(f"M{x} 24Q{x + 80} 104 {x + 160} 24Z", light(main, 0.25), dark(main, 0.1), 3) + path(f"M{x + 6} 30Q{x + 80} 112 {x + 154} 30", "none", GOLD, 6) + oval(x, 30, 10, fill=GOLD) for x in range(0, 1920, 160)]
    return svg(1920, 960, *parts)


def picture(place, drawing):
    left, top, right, bottom = place
    return svg(right - left, bottom - top, drawing, box=(left, top, right - left, bottom - top))


def icon(place, drawing):
    left, top, right, bottom = place
    size = max(right - left, bottom - top) * 1.06
    return svg(ICON, ICON, drawing, box=((left + right - size) / 2, (top + bottom - size) / 2, size, size))


def photo_ground():
    """360 x 460, behind the photo of a customer."""
    glitter = [sparkle(x, y, size) for x, y, size in ((48, 70, 16), (310, 120, 20), (70, 250, 11), (300, 300, 13))]
    return svg(360, 460, fade("g", "#FFE3EC", "#FFF3DC"), box(0, 0, 360, 460, 18, "url(#g)"), oval(180, 210, 140, 170, "#FFFFFF", more='opacity="0.6"'), oval(180, 420, 120, 24, "#F9C3D0"), *glitter)


def buttons():
    """The round buttons that only the room has."""
    return {"button_decorations": disc("#D8EFC9", group(f.sofa(), y=15, scale=0.23)), "place_player": disc("#B79AE8", dress("#FFFFFF")),
            "place_free": disc("#EADFE6", oval(0, -9, 10, fill="#FFFFFF"), path("M-17 21Q-17 4 0 4Q17 4 17 21Z", "#FFFFFF", "#FFFFFF", 2)), "place_taken": disc("#FFB3C9", happy_face())}


def build(package):
    package.picture("ui/room/photo_ground.png", photo_ground(), 360, 460)
    for name, drawing in buttons().items():
        package.picture(f"ui/room/{name}.png", drawing, ICON, ICON)
    for grade, colors in enumerate(COLORS, 1):
        package.picture(f"ui/room/room_{grade}.png", walls(grade), 1920, 960)
        for name, rows in zip(("scenery", "decoration"), pieces_of(colors)):
            for number, (place, drawing) in enumerate(rows, 1):
                left, top, right, bottom = place
                drawing = finer(place, drawing, grade)
                density = 1 if (name, number) == MAGAZINE else DENSITY
                package.picture(f"ui/room/{name}_{number:02}_{grade}.png", picture(place, drawing), round((right - left) * density), round((bottom - top) * density))
                if name == "decoration":
                    package.picture(f"ui/room/decoration_icon_{number:02}_{grade}.png", icon(place, drawing), ICON, ICON)
