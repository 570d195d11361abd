"""What stands about in the chapters' landscapes. Each is drawn with its foot at (0, 0)."""

from maker.drawings.brush import GOLD, WOOD, box, dark, group, heart, light, oval, path, shape, star
from maker.drawings.scenery import awning, door, flower_box, window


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
    return path("M0 0V-186", "none", WOOD, 8) + wedges + oval(0, -192, 7, fill=GOLD)


def castle():
    wall, roof = "#FBEFFC", "#B79AE8"
    towers = "".join(shape(f"M{x - w} 0V{-h}H{x + w}V0Z", wall, 4) + shape(f"M{x - w - 12} {-h}L{x} {-h - w * 2.6}L{x + w + 12} {-h}Z", roof, 4) + path(f"M{x} {-h - w * 2.6}V{-h - w * 2.6 - 30}", "none", WOOD, 4) + path(
        f"M{x + 2} {-h - w * 2.6 - 30}L{x + 34} {-h - w * 2.6 - 20}L{x + 2} {-h - w * 2.6 - 8}Z", "#FF8CB8") + path(f"M{x - 11} {-h + 62}V{-h + 36}A11 11 0 0 1 {x + 11} {-h + 36}V{-h + 62}Z", "#8E7BC0") for x, w, h in ((-120, 34, 210), (120, 34, 210), (0, 46, 290)))
    return towers + shape("M-92 0V-130H92V0Z", wall, 4) + "".join(shape(f"M{x} -130V-150H{x + 22}V-130Z", wall, 3) for x in range(-90, 90, 39)) + shape("M-32 0V-50A32 32 0 0 1 32 -50V0Z", "#C9765A", 4) + heart(0, -104, 13, "#FF8CB8")


def stage_lights():
    return "".join(path(f"M{x} -250L{x - 70} 0H{x + 70}Z", c, more='opacity="0.35"') for x, c in ((-90, "#FFE14D"), (0, "#FF9EC8"), (90, "#8ED8D4"))) + box(-130, -266, 260, 20, 8, "#3E3470") + "".join(oval(x, -246, 16, fill="#FFF6C9") for x in (-90, 0, 90)) + box(
        -140, -22, 280, 26, 8, "#7A68BE", dark("#7A68BE"), 4)


def rainbow():
    return "".join(path(f"M{-r} 0A{r} {r} 0 0 1 {r} 0", "none", c, 27) for r, c in ((300, "#FF8CA0"), (274, "#FFB57A"), (248, "#FFE08A"), (222, "#A9E0A0"), (196, "#94CFF2"), (170, "#C6A8F0")))


def town_house(wall, roof, height=150):
    top = -height
    windows = "".join(window(x, y, 26, 32) for x in (-40, 14) for y in range(top + 14, -84, 46))
    return (shape(f"M-54 0V{top}H54V0Z", wall, 3.5) + shape(f"M-66 {top + 4}L0 {top - 56}L66 {top + 4}Z", roof, 3.5) + oval(0, top - 18, 10, fill="#FFFFFF", line=dark(roof), width=2.5)
            + windows + door(10, -58, 30, 58, roof) + window(-42, -58, 36, 34) + flower_box(-42, -22, 36))


def lighthouse():
    bands = "".join(path(f"M{-40 + 0.085 * y} {-y}H{40 - 0.085 * y}L{40 - 0.085 * (y + 36)} {-y - 36}H{-40 + 0.085 * (y + 36)}Z", "#F2727F") for y in (30, 102))
    return (shape("M-90 10Q-60 -26 0 -22T92 10Z", "#B9B4C9") + shape("M-40 -6L-25 -180H25L40 -6Z", "#FFFFFF") + bands + box(-20, -216, 40, 36, 4, "#FFF3B8", dark("#FFF3B8"), 3)
            + box(-34, -186, 68, 10, 4, "#5B6B85") + shape("M-28 -214Q0 -252 28 -214Z", "#F2727F") + shape("M-10 -8V-28A10 10 0 0 1 10 -28V-8Z", "#6FA8F0", 2.5))


def boat(sail="#FF8CB8"):
    return shape("M-60 -4H60L44 24H-44Z", "#C9765A") + shape("M4 -12V-110Q60 -70 66 -14Z", "#FFFFFF") + shape("M-4 -12V-96Q-44 -60 -50 -14Z", sail)


def gull():
    return path("M-20 0Q-10 -13 0 0Q10 -13 20 0", "none", "#FFFFFF", 4.5)


def mushroom(color="#F25F5C"):
    return shape("M-14 0Q-8 -30 -11 -54H11Q8 -30 14 0Z", "#FFF3E2") + shape("M-56 -50C-56 -116 56 -116 56 -50Q0 -36 -56 -50Z", color) + oval(-20, -72, 9, 7) + oval(16, -80, 11, 8) + oval(34, -62, 6, 5)


def owl():
    eyes = "".join(oval(x, -40, 11) + oval(x, -40, 5, fill="#5B3A2E") for x in (-11, 11))
    return shape("M-22 -62L-10 -54H10L22 -62C34 -20 24 0 0 0S-34 -20 -22 -62Z", "#B98A5E") + oval(0, -15, 14, 13, "#F6DEC8") + eyes + path("M-4 -33H4L0 -25Z", "#FF9A4D")


def sails(length, color="#FFFFFF"):
    sail = path(f"M0 0V{-length}", "none", dark(WOOD), 5) + box(3, -length, length * 0.26, length * 0.72, 3, color, dark(WOOD, 0.1), 2.5)
    return "".join(group(sail, turn=turn) for turn in range(35, 395, 90)) + oval(0, 0, 8, fill=GOLD, line=dark(GOLD), width=2.5)


def windmill(roof="#F28CA8"):
    return shape("M-52 0L-32 -140H32L52 0Z", "#FFF1E0", 3.5) + shape("M-42 -138Q0 -206 42 -138Z", roof, 3.5) + door(-15, -50, 30, 50, roof) + group(sails(112), y=-144)


def sunflower():
    petals = "".join(group(oval(0, -19, 7, 12, "#FFC94D"), turn=turn) for turn in range(0, 360, 30))
    return path("M0 0V-80", "none", "#5FAE74", 6) + shape("M0 -26Q16 -52 34 -42Q22 -20 0 -26Z", "#7CC576", 2) + group(petals, oval(0, 0, 13, fill="#A9703F"), y=-92)


def kite(color):
    return path("M0 34Q-30 70 -10 100T-44 170", "none", "#FFFFFF", 3) + shape("M0 -34L26 -6L0 36L-26 -6Z", color) + path("M0 -32V34M-24 -6H24", "none", light(color, 0.7), 3)


def stall(color, goods):
    heaps = "".join(oval(x, -52 - row * 11, 8, fill=goods[(x + 60) // 40 % len(goods)], line=dark(WOOD), width=1.5) for row in (1, 0) for x in range(-48 + row * 7, 54 - row * 7, 14))
    return path("M-58 0V-120M58 0V-120", "none", dark(WOOD, 0.1), 7) + heaps + box(-64, -48, 128, 46, 5, light(WOOD, 0.3), dark(WOOD), 3) + path("M-60 -26H60", "none", WOOD, 3) + awning(-62, -146, 124, 46, color, 7)


def clock_tower():
    wall = "#FFE3C9"
    return (shape("M-110 0V-110H110V0Z", wall, 3.5) + shape("M-120 -108L-96 -146H96L120 -108Z", "#E8896B", 3.5) + shape("M-38 0V-206H38V0Z", light(wall), 3.5) + shape("M-50 -204L0 -272L50 -204Z", "#E8896B", 3.5)
            + oval(0, -166, 24, fill="#FFFFFF", line=dark(wall, 0.3), width=4) + path("M0 -166V-182M0 -166L11 -160", "none", "#DE7D91", 4) + door(-20, -68, 40, 68, "#57C4C0") + window(-92, -84, 36, 46) + window(56, -84, 36, 46))


def swan():
    neck = "M20 -12C40 -26 14 -44 24 -58Q32 -66 40 -56"
    return path(neck, "none", "#FFFFFF", 9) + path("M42 -60L54 -52L41 -51Z", "#FF9A4D") + oval(35, -59, 1.8, fill="#5B6B85") + path("M-42 -30Q-14 -14 8 -26Q34 -22 28 -6Q24 2 0 2Q-36 2 -42 -30Z", "#FFFFFF") + path("M-22 -14Q-4 -4 10 -16", "none", "#D6D0F0", 3)


def reeds():
    return "".join(path(f"M{x / 3} 0Q{x / 2} {-h / 2} {x} {-h}", "none", "#6FB5A0", 4) + oval(x, -h, 5, 14, "#C9976B") for x, h in ((-22, 74), (2, 100), (24, 82)))


def lantern(color):
    return path("M0 0V-120Q0 -140 26 -136V-126", "none", "#C9AE93", 5) + oval(26, -104, 36, fill=color, more='opacity="0.25"') + oval(26, -104, 19, 21, color, dark(color), 2.5) + oval(26, -104, 8, 20, light(color, 0.6))


def rose(x, y, size, color):
    s = size
    return oval(x, y, s, fill=color, line=dark(color, 0.2), width=2) + path(f"M{x} {y}a{s * 0.2} {s * 0.2} 0 1 1 {s * 0.35} {s * 0.15}a{s * 0.5} {s * 0.5} 0 1 1 {-s * 0.3} {-s * 0.7}", "none", dark(color, 0.2), 2)


def rose_arch(color="#FF8CB8"):
    arch = "M-62 0V-96A62 62 0 0 1 62 -96V0"
    blooms = ((-62, -24), (-64, -70), (-54, -122), (-20, -154), (20, -154), (54, -122), (64, -70), (62, -24))
    return path(arch, "none", dark("#7FC274"), 32) + path(arch, "none", "#7FC274", 26) + "".join(rose(x, y, 12, color if i % 2 else light(color, 0.6)) for i, (x, y) in enumerate(blooms))


def rose_bush(color):
    return shape("M-56 0C-72 -34 -44 -54 -28 -48C-16 -76 22 -74 28 -48C50 -56 70 -30 56 0Z", "#7FC274") + "".join(rose(x, y, 11, color) for x, y in ((-36, -24), (-4, -48), (6, -18), (36, -30)))


def mountain(height, color="#B5D0EA"):
    h = height
    return path(f"M{-h} 0L0 {-h}L{h} 0Z", color, color, 10) + path(f"M0 {-h}L{h * 0.34} {-h * 0.66}L{h * 0.14} {-h * 0.7}L0 {-h * 0.58}L{-h * 0.14} {-h * 0.7}L{-h * 0.34} {-h * 0.66}Z", "#FFFFFF", "#FFFFFF", 10)


def star_lamp(color):
    return path("M0 0V-100", "none", "#B9A6EC", 5) + oval(0, -116, 36, fill=color, more='opacity="0.22"') + star(0, -116, 20, color, 3)
