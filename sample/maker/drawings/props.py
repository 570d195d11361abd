"""Pictures of the small animated things: boxes, signs, coins, stars. sample/armatures/ puts them together.

They lie in "ani/props/".
"""

import math

from maker.drawings import kit
from maker.drawings.brush import GOLD, ROSE, TEAL, WOOD, bow, box, dark, flower, glow, group, heart, light, oval, path, shape, sparkle, star, star_path, svg
from maker.drawings.scenery import awning, door, flower_box, mannequin, tiles, window


def chest_body(color=WOOD, metal=GOLD):
    return (120, 76, shape("M8 6H112V62Q112 72 102 72H18Q8 72 8 62Z", color), path("M14 30H106M14 50H106", "none", dark(color, 0.14), 3), path("M24 6V71M96 6V71", "none", metal, 10),
            shape("M46 2H74V26Q60 38 46 26Z", light(metal, 0.2), 2.5), oval(60, 14, 4.5, fill=dark(metal, 0.5)), path("M60 15V22", "none", dark(metal, 0.5), 3.5))


def chest_lid(color=WOOD, metal=GOLD):
    return (124, 52, shape("M6 48C4 2 30 4 62 4S120 2 118 48Z", color), path("M14 26Q62 18 110 26", "none", dark(color, 0.14), 3), path("M26 47V9M98 47V9", "none", metal, 10),
            path("M20 16Q38 9 58 9", "none", light(color, 0.45), 5), path("M6 46H118", "none", light(metal, 0.15), 7))


def present(color, band, width=120, height=84):
    return (width, height, shape(f"M5 4H{width - 5}V{height - 14}Q{width - 5} {height - 4} {width - 15} {height - 4}H15Q5 {height - 4} 5 {height - 14}Z", color),
            "".join(oval(x, y, 5, fill=light(color, 0.35)) for x in range(20, width - 10, 22) for y in range(24, height - 24, 26) if abs(x - width / 2) > 16), box(width / 2 - 10, 4, 20, height - 9, 0, band, dark(band, 0.12), 2))


def present_lid(color, band, width=134, height=70):
    return (width, height, bow(width / 2, 26, 27, band), shape(f"M5 38H{width - 5}V62Q{width - 5} 66 {width - 9} 66H9Q5 66 5 62Z", color), path(f"M12 44H{width - 12}", "none", light(color, 0.5), 4),
            box(width / 2 - 11, 38, 22, 27, 0, band, dark(band, 0.12), 2), oval(width / 2, 27, 7, 8, light(band, 0.15), dark(band), 2.5))


def rays(size, color="#FFF1A8"):
    m = size / 2
    beams = "".join(path(f"M{m} {m}L{m + m * math.cos(a):.1f} {m + m * math.sin(a):.1f}L{m + m * math.cos(a + 0.26):.1f} {m + m * math.sin(a + 0.26):.1f}Z", "url(#r)") for a in [i * math.tau / 12 for i in range(12)])
    return (size, size, f'<radialGradient id="r" gradientUnits="userSpaceOnUse" cx="{m}" cy="{m}" r="{m}"><stop offset="0" stop-color="{color}" stop-opacity="0.95"/>'
            f'<stop offset="1" stop-color="{color}" stop-opacity="0"/></radialGradient>', beams, glow("g", "#FFFFFF", 0.9, 0), oval(m, m, m * 0.5, fill="url(#g)"))


def school():
    wall = "#FFF1DC"
    return (110, 100, shape("M14 44H96V94H14Z", wall, 3), shape("M8 46L30 22H80L102 46Z", "#FF9A4D", 3), shape("M42 44V22L55 8L68 22V44Z", wall, 3), shape("M38 24L55 5L72 24Z", "#FF9A4D", 3),
            oval(55, 30, 8, fill="#FFFFFF", line=ROSE, width=3), path("M55 30V25M55 30H59", "none", ROSE, 2), door(46, 62, 18, 32, TEAL), window(20, 56, 20, 22, radius=4), window(70, 56, 20, 22, radius=4),
            path("M55 6V-2", "none", WOOD, 3))


def big_star(color="#FFCB3D"):
    return (130, 130, star(65, 69, 54, color, 7), *([oval(48, 62, 5, 7, dark("#FFCB3D", 0.6)), oval(82, 62, 5, 7, dark("#FFCB3D", 0.6)), path("M54 77Q65 88 76 77", "none", dark("#FFCB3D", 0.6), 4.5),
                                                    oval(40, 75, 6, 4, "#FF9A7A", more='opacity="0.7"'), oval(90, 75, 6, 4, "#FF9A7A", more='opacity="0.7"')] if color == "#FFCB3D" else []))


def rain_cloud():
    tone = "#C9D3E6"
    return (190, 160, group(path("M-66 0C-90 0 -92 -34 -62 -34C-60 -64 -18 -72 -8 -46C8 -68 48 -58 46 -30C84 -34 84 0 60 0Z", tone, dark(tone, 0.2), 4), path("M-50 -40Q-44 -52 -32 -54", "none", "#FFFFFF", 6),
                                  oval(-18, -24, 4.5, 6, "#6B6F8C"), oval(18, -24, 4.5, 6, "#6B6F8C"), path("M-10 -8Q0 -16 10 -8", "none", "#6B6F8C", 4), x=97, y=98),
            *[path(f"M{x} {y}Q{x - 9} {y + 16} {x} {y + 18}Q{x + 9} {y + 16} {x} {y}Z", "#7CC8E8") for x, y in ((56, 112), (88, 122), (122, 110))])


def ribbon_banner():
    drawing = kit.ribbon("#FF8CB8")
    return drawing.replace("<svg ", '<svg x="0" y="0" width="420" height="110" ', 1)


def shop_sign(grade):
    """The shop as it looks at a grade, on a round board."""
    wall, roof, trim = (("#EAD9C6", "#B98A5E", "#C9B8A6"), ("#FFF1E0", "#F28CA8", TEAL), ("#F6E9FB", "#A98BE8", GOLD))[grade - 1]
    extra = [] if grade < 3 else [star(130, 52, 18), path("M60 112Q130 138 200 112", "none", GOLD, 3), *[oval(74 + i * 22, 118 + (1 - ((i - 2.5) / 2.5) ** 2) * 11, 5, fill=("#FF8CB8", GOLD, TEAL)[i % 3]) for i in range(6)]]
    return svg(260, 260, path(star_path(130, 130, 122, 0.93, 20), ("#D9A679", "#C9E4F5", "#FFD166")[grade - 1], dark(("#D9A679", "#C9E4F5", "#FFD166")[grade - 1]), 4), oval(130, 130, 102, fill="#E6F7FB"),
               path("M40 178Q130 160 220 178A102 102 0 0 1 40 178Z", "#A5D99B"), shape("M78 106H182V192H78Z", wall, 3), tiles(62, 198, 66, 110, 88, 172, roof, 2), window(88, 132, 50, 46, "#FFFFFF", "#FFE3C9", False, 6, *([] if grade == 1 else [mannequin(0, 0, 40, "#FF8CB8")])),
               door(148, 136, 26, 56, trim), *([awning(84, 118, 58, 20, trim, 5)] if grade > 1 else [path("M92 140L132 172", "none", "#B98A5E", 6)]), *([flower_box(90, 178, 46)] if grade > 1 else []), *extra)


def build(package):
    coin, stamp = kit.coin(), kit.stamp()
    pieces = {
        "coin": (56, 56, coin.replace("<svg ", '<svg width="56" height="56" ', 1)), "stamp": (56, 56, stamp.replace("<svg ", '<svg width="56" height="56" ', 1)), "school": school(),
        "work_box": present("#7FB8F0", "#FFFFFF", 96, 66), "work_lid": present_lid("#7FB8F0", "#FF8CB8", 108, 62), "chest": chest_body(), "chest_lid": chest_lid(),
        "gift_box": present("#FF8CB8", GOLD), "gift_cap": present_lid("#FF8CB8", GOLD), "parcel": present("#E3B98C", "#FF8CB8", 240, 170), "parcel_lid": present_lid("#E3B98C", "#FF8CB8", 262, 78),
        "rays": rays(360), "sparkle": (60, 60, sparkle(30, 30, 28)), "hanger": (100, 100, oval(50, 50, 46, fill="#FFFFFF", line="#F6B7C6", width=4), group(kit.hanger("#FF8CB8"), x=50, y=50)),
        "star": big_star(), "star_off": big_star("#E3DCE8"), "rain": rain_cloud(), "ribbon": (420, 110, ribbon_banner()),
        "crown": (200, 168, kit.crown("#FFD166", "#FF5C8A").replace("<svg ", '<svg width="200" height="168" ', 1)), "rosette_s": (220, 220, kit.result("S", "#FF8CB8").replace("<svg ", '<svg width="220" height="220" ', 1)),
        "ring": (300, 300, oval(150, 150, 138, fill="none", line="#FFFFFF", width=14, more='opacity="0.9"'), oval(150, 150, 138, fill="none", line="#FFD1E3", width=5)),
        "heart": (60, 56, heart(30, 28, 21, "#FF8CB8")), "flower": (60, 60, flower(30, 30, 27, "#FFB3C9")),
    }
    for name, (width, height, *drawing) in pieces.items():
        density = 1 if name == "hanger" else 2    # the game puts icons of its own size in the hanger's place
        package.picture(f"ani/props/{name}.png", svg(width, height, *drawing), width * density, height * density)
    # Serves as a stencil, whose own size counts: neither enlarged nor reduced.
    package.picture("ani/props/closeup.png", svg(200, 200, oval(100, 100, 98, fill="#FFFFFF")), 200, 200)
    for grade in (1, 2, 3):
        package.picture(f"ui/room/sign_big_{grade}.png", shop_sign(grade), 260, 260)
        package.picture(f"ui/room/sign_small_{grade}.png", shop_sign(grade), 96, 96)
