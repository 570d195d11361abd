"""Cut-out people for stories and the home page: one set of joints, many looks.

Every part is drawn in the place of its joint, which is the part's (0, 0); y grows downwards. A person stands on (0, 0)
and is 720 high. figure() gives a drawing of somebody in a pose; the skeletons hang the same parts on their bones.
"""

from dataclasses import dataclass, replace

from maker.drawings.brush import GOLD, bow, dark, group, heart, light, mix, oval, path, shape, star

# joint: (parent, x, y) from the parent's joint; parts are drawn in this order
JOINTS = {
    "hip": (None, 0, -322), "chest": ("hip", 0, -62), "head": ("chest", 0, -126),
    "leg_left": ("hip", -25, 44), "leg_right": ("hip", 25, 44),
    "arm_left": ("chest", -43, -92), "hand_left": ("arm_left", 0, 70),
    "arm_right": ("chest", 43, -92), "hand_right": ("arm_right", 0, 70),
}
ORDER = ("hair_back", "leg_left", "leg_right", "skirt", "chest", "arm_left", "hand_left", "arm_right", "hand_right", "head",
         "eyes", "mouth", "hair_front")
HOLDER = {"hair_back": "head", "skirt": "hip", "eyes": "head", "mouth": "head", "hair_front": "head"}

# left, top, right, bottom of what a part draws, whatever the look
PLACES = {
    "hair_back": (-138, -182, 138, 124), "leg_left": (-28, -4, 28, 286), "leg_right": (-28, -4, 28, 286),
    "skirt": (-114, -72, 114, 126), "chest": (-60, -144, 60, 12), "arm_left": (-28, -24, 28, 92), "hand_left": (-26, -16, 26, 96),
    "arm_right": (-28, -24, 28, 92), "hand_right": (-26, -16, 26, 96), "head": (-100, -160, 100, 4), "eyes": (-64, -124, 64, -52),
    "mouth": (-20, -46, 20, -16), "hair_front": (-112, -220, 112, -52),
}


@dataclass(frozen=True)
class Look:
    skin: str = "#FFDFC8"
    hair: str = "#8A5A44"
    eyes: str = "#5B3A2E"
    style: str = "long"         # long, bob, tails, bun, curls, short
    dress: str = "#FF8CB8"
    trim: str = "#FFFFFF"
    shoes: str = "#C9577F"
    socks: str = "#FFFFFF"
    bow: str = ""
    apron: bool = False
    trousers: bool = False


GIRL = Look(bow="#FFD166", apron=True)


def cut(look, *names):
    return replace(look, **dict(names))


def _limb(length, top, bottom, color, outline=3):
    """A limb from (0, 0) downwards; open at the top, where it joins."""
    t, b = top / 2, bottom / 2
    sides = f"M{-t} 0C{-t} {length * 0.4} {-b} {length * 0.6} {-b} {length}"
    return (path(f"{sides}A{b} {b} 0 0 0 {b} {length}C{b} {length * 0.6} {t} {length * 0.4} {t} 0A{t} {t} 0 0 0 {-t} 0Z", color)
            + path(f"{sides}M{b} {length}C{b} {length * 0.6} {t} {length * 0.4} {t} 0", "none", dark(color, 0.28), outline))


def leg(look, side):
    skin = dark(look.skin, 0.04)
    shoe = group(shape("M-15 -14C-17 -4 -24 6 -22 13Q-20 18 0 18Q20 18 21 12C22 2 15 -4 15 -14Q0 -8 -15 -14Z", look.shoes),
                 path("M-19 13Q0 16 18 12", "none", light(look.shoes, 0.5), 3),
                 path("M-13 -3Q0 3 13 -3", "none", light(look.shoes, 0.35), 4), x=0, y=262, scale=(side, 1))
    if look.trousers:
        return _limb(250, 46, 40, look.trim) + shoe
    return (_limb(252, 36, 25, skin)
            + shape("M-15 176Q0 181 15 176L14 254H-14Z", look.socks, 2.5) + path("M-14 184Q0 189 14 184", "none", dark(look.socks, 0.12), 3) + shoe)


def skirt(look):
    if look.trousers:
        return shape("M-42 -66Q0 -58 42 -66L50 60Q25 70 0 58Q-25 70 -50 60Z", look.trim)
    color = look.dress
    parts = [
        shape("M-39 -66Q0 -58 39 -66C56 -30 92 40 106 92Q110 104 96 108Q50 120 0 120Q-50 120 -96 108Q-110 104 -106 92C-92 40 -56 -30 -39 -66Z", color),
        path("M-30 -52C-44 -10 -70 50 -78 96M0 -50V104M30 -52C44 -10 70 50 78 96", "none", dark(color, 0.14), 3),
        path("M-101 88Q0 116 101 88", "none", light(color, 0.6), 7), path("M-24 -40C-30 -10 -46 34 -52 60", "none", light(color, 0.35), 7)]
    if look.apron:
        parts += [shape("M-33 -62Q0 -56 33 -62C42 -20 58 26 60 62Q30 86 0 86Q-30 86 -60 62C-58 26 -42 -20 -33 -62Z", "#FFFDF8", 2.5),
                  path("M-54 58Q0 86 54 58", "none", light(color, 0.35), 4), shape("M-20 6Q0 10 20 6L18 36Q0 44 -18 36Z", light(color, 0.75), 2.5),
                  heart(0, 20, 7, color, 0)]
    return "".join(parts)


def chest(look):
    color = look.dress
    parts = [
        path("M-15 -140H15V-100Q0 -86 -15 -100Z", dark(look.skin, 0.1)),
        shape("M-17 -112Q0 -96 17 -112L46 -102Q56 -94 54 -76Q42 -40 41 0Q0 8 -41 0Q-42 -40 -54 -76Q-56 -94 -46 -102Z", color),
        path("M-34 -84Q-30 -40 -32 -12", "none", light(color, 0.35), 7)]
    if look.apron:
        parts += [shape("M-24 -74Q0 -66 24 -74L31 2Q0 8 -31 2Z", "#FFFDF8", 2.5),
                  path("M-24 -74L-34 -104M24 -74L34 -104", "none", "#FFFDF8", 8)]
    else:
        parts += [oval(0, -62, 4, fill=look.trim), oval(0, -40, 4, fill=look.trim), oval(0, -18, 4, fill=look.trim)]
    parts += [shape("M-17 -113Q-34 -114 -37 -96Q-22 -82 -2 -92Q-12 -100 -17 -113Z", look.trim, 2.5),
              shape("M17 -113Q34 -114 37 -96Q22 -82 2 -92Q12 -100 17 -113Z", look.trim, 2.5),
              path("M-41 -3Q0 6 41 -3", "none", dark(color, 0.2) if not look.apron else light(color, 0.2), 8)]
    return "".join(parts)


def arm(look):
    return _limb(72, 24, 22, look.skin) + shape(
        "M-17 -10C-24 8 -23 24 -18 34Q0 42 18 34C23 24 24 8 17 -10Q0 -24 -17 -10Z", look.dress) + path(
        "M-17 33Q0 40 17 33", "none", look.trim, 5)


def hand(look, side):
    """Forearm with a mitten hand, its thumb towards the body; side is -1 for the left arm."""
    return (path("M-11 -2A11 11 0 0 1 11 -2Z", look.skin) + _limb(52, 22, 18, look.skin)
            + group(shape("M-9 -6C-15 6 -14 24 -7 31Q0 36 8 30C14 22 13 4 9 -6Z", look.skin), path("M-7 -7H7", "none", look.skin, 7),
                    shape("M9 -1C17 2 20 11 16 16Q11 19 8 11Z", look.skin, 2.5), path("M8 1V10", "none", look.skin, 5),
                    path("M-3 30V20M3 31V21", "none", dark(look.skin, 0.2), 2), x=0, y=58, scale=(-side, 1)))


def head(look):
    skin = look.skin
    return (oval(-83, -78, 13, 16, skin, dark(skin, 0.25), 3) + oval(83, -78, 13, 16, skin, dark(skin, 0.25), 3)
            + shape("M-84 -96C-90 -176 90 -176 84 -96C84 -40 48 -2 0 -2C-48 -2 -84 -40 -84 -96Z", skin)
            + path("M-66 -52C-56 -22 -28 -9 0 -9C28 -9 56 -22 66 -52C50 -28 24 -21 0 -21C-24 -21 -50 -28 -66 -52Z", dark(skin, 0.07))
            + oval(-53, -48, 15, 9.5, "#FF8FA3", more='opacity="0.5"') + oval(53, -48, 15, 9.5, "#FF8FA3", more='opacity="0.5"')
            + path("M-3 -56Q1 -51 5 -55", "none", dark(skin, 0.32), 3.5))


def eyes(look, closed=False):
    line = dark(look.hair, 0.55)
    brow = dark(look.hair, 0.25)
    parts = []
    for side in (-1, 1):
        if closed:
            eye = path("M-16 -74Q0 -62 16 -74M16 -73L21 -77", "none", line, 5)
        else:
            eye = (oval(0, -77, 15, 20, "#FFFFFF") + oval(-1, -75, 12.5, 17, look.eyes) + oval(-1, -68, 8.5, 8.5, light(look.eyes, 0.35))
                   + oval(-1, -77, 6, 9, dark(look.eyes, 0.65)) + oval(-5 * side - 1, -83, 4.8, 5.6, "#FFFFFF") + oval(4 * side, -69, 2.4, fill="#FFFFFF")
                   + path("M-16 -84Q-10 -99 2 -98Q13 -97 17 -84M16 -86L22 -90M13 -92L18 -98", "none", line, 4.5))
        parts.append(group(eye, path("M-14 -117Q-2 -124 15 -112", "none", brow, 4.5), x=35 * side, scale=(side, 1)))
    return "".join(parts)


def mouth(look, kind="smile"):
    if kind == "open":
        return path("M-15 -40Q0 -36 15 -40Q13 -20 0 -20Q-13 -20 -15 -40Z", "#B5435F", dark(look.skin, 0.5), 2.5) + path(
            "M-8 -25Q0 -31 8 -25Q4 -21 0 -21Q-4 -21 -8 -25Z", "#FF9DAE")
    if kind == "oh":
        return oval(0, -32, 6.5, 8, "#B5435F", dark(look.skin, 0.5), 2.5)
    if kind == "sad":
        return path("M-11 -28Q0 -37 11 -28", "none", "#B5435F", 4.5)
    return path("M-15 -38Q0 -25 15 -38", "none", "#B5435F", 4.5)


BACK = {
    "long": "M-92 -92C-112 -10 -112 70 -84 104C-60 116 -40 100 -30 84C-12 96 12 96 30 84C40 100 60 116 84 104C112 70 112 -10 92 -92C70 -170 -70 -170 -92 -92Z",
    "bob": "M-94 -92C-108 -50 -106 0 -82 14C-50 22 50 22 82 14C106 0 108 -50 94 -92C70 -170 -70 -170 -94 -92Z",
    "curls": "M-90 -100C-122 -90 -124 -56 -108 -44C-126 -24 -112 6 -90 4C-84 28 -48 30 -36 12H36C48 30 84 28 90 4C112 6 126 -24 108 -44C124 -56 122 -90 90 -100C70 -170 -70 -170 -90 -100Z",
}


def hair_back(look):
    color = dark(look.hair, 0.16)
    if look.style in BACK:
        return shape(BACK[look.style], color) + path("M-78 -30C-86 20 -82 60 -70 84M78 -30C86 20 82 60 70 84" if look.style == "long" else "", "none", dark(color, 0.2), 4)
    if look.style == "tails":
        tail = "M0 0C34 -14 56 20 50 62C46 92 24 108 8 116C12 84 -14 60 -16 32Q-14 8 0 0Z"
        return "".join(group(shape(tail, look.hair), path("M22 18C34 40 30 70 20 92", "none", light(look.hair, 0.25), 5), oval(0, 4, 12, 11, look.bow or look.dress, dark(look.bow or look.dress), 3),
                             x=84 * side, y=-112, scale=(side, 1)) for side in (-1, 1))
    if look.style == "bun":
        return shape("M-90 -92C-96 -50 -84 -16 -70 -10H70C84 -16 96 -50 90 -92Z", color)
    return shape("M-88 -96C-92 -60 -84 -30 -74 -26H74C84 -30 92 -60 88 -96Z", color)


def hair_front(look):
    hair, shine = look.hair, light(look.hair, 0.28)
    parts = []
    if look.style == "bun":
        parts += [oval(0, -186, 34, 30, hair, dark(hair), 3), path("M-16 -196Q0 -208 16 -196M-20 -182Q0 -194 20 -182", "none", dark(hair, 0.2), 3)]
    if look.style == "short":
        parts.append(shape("M-90 -82C-106 -150 -70 -184 -20 -180C10 -196 96 -180 90 -84C84 -96 80 -106 74 -118C50 -112 30 -122 20 -136C0 -116 -40 -112 -66 -120C-74 -108 -84 -96 -90 -82Z", hair))
    elif look.style == "curls":
        parts.append(shape("M-92 -76C-112 -92 -106 -122 -92 -126C-96 -156 -64 -176 -44 -164C-30 -186 16 -186 30 -166C56 -180 90 -158 88 -130C108 -124 112 -92 92 -76"
                           "C84 -82 80 -92 80 -104C62 -98 52 -104 46 -116C30 -102 10 -104 0 -116C-12 -102 -34 -102 -46 -116C-54 -102 -66 -98 -80 -104C-80 -92 -84 -82 -92 -76Z", hair))
    else:
        parts.append(shape("M-93 -62C-112 -150 -64 -186 0 -184C64 -186 112 -150 93 -62C88 -56 82 -60 80 -70C79 -92 70 -112 52 -126"
                           "C46 -110 20 -98 -8 -102C4 -108 12 -118 14 -130C-14 -108 -50 -104 -66 -112C-74 -100 -79 -86 -80 -70C-82 -60 -88 -56 -93 -62Z", hair))
    parts.append(path("M-62 -142Q-36 -166 6 -164", "none", shine, 9))
    parts.append(path("M24 -160Q32 -158 38 -154", "none", shine, 8))
    if look.bow and look.style != "tails":
        parts.append(bow(52, -162, 25, look.bow))
    return "".join(parts)


def parts(look, mouth_kind="smile", closed=False):
    """{part: drawing}"""
    return {
        "hair_back": hair_back(look), "leg_left": leg(look, 1), "leg_right": leg(look, -1), "skirt": skirt(look), "chest": chest(look),
        "arm_left": arm(look), "hand_left": hand(look, -1), "arm_right": arm(look), "hand_right": hand(look, 1),
        "head": head(look), "eyes": eyes(look, closed), "mouth": mouth(look, mouth_kind), "hair_front": hair_front(look)}


REST = {"arm_left": 22, "hand_left": -14, "arm_right": -22, "hand_right": 14}


def figure(look, pose=(), mouth_kind="smile", closed=False):
    """A person standing on (0, 0). pose: {joint: degrees, clockwise}."""
    turns = {**REST, **dict(pose)}

    def placed(joint, drawing):
        while joint:
            parent, x, y = JOINTS[joint]
            drawing = group(drawing, x=x, y=y, turn=turns.get(joint, 0))
            joint = parent
        return drawing

    drawn = parts(look, mouth_kind, closed)
    return "".join(placed(HOLDER.get(name, name), drawn[name]) for name in ORDER)
