"""Bodies, heads and make-up: the worn pictures and their icons."""

from maker.characters import drawing, figure
from maker.characters.drawing import Drawing, mixed, view_box
from maker.rules import names

SKINS = ({"skin": "#FFE2CF", "blush": "#FF8F8F", "tone": "#F0B49E"},
         {"skin": "#F8CFA4", "blush": "#F07F6C", "tone": "#E2A47C"},
         {"skin": "#A9724E", "blush": "#C4503F", "tone": "#8A5638"})
# Each must stand out from all three skins.
BROWS = ("#66392B", "#4A3230", "#7E3C1A", "#5C3A34", "#D09A45", "#3A2A30", "#742F27", "#5A3C50", "#69421F", "#54403C")
EYES = (("#7A4A2E", "#CF9152"), ("#3C7FC0", "#93D3F6"), ("#4C9A5B", "#AAE093"), ("#7A55B5", "#C9A8F1"), ("#8E6A22", "#EBC864"),
        ("#5B6B85", "#B3C3DA"), ("#2B8F93", "#8FE3DA"), ("#4A302C", "#A06A50"), ("#C0547E", "#F9B3CC"), ("#3B4FA0", "#9DB2F2"))
LIPS = ("#C9545E", "#C9545E", "#B8464F", "#C9545E", "#E0707E", "#C9545E", "#B8464F", "#D8425C", "#C9545E", "#C9545E")
SHADOWS = ("#F49AC1", "#B48BE0", "#7FB9EC", "#8ED3A8", "#F5B26B", "#E86F8E", "#8C7BD8", "#54BDB9", "#E5C04F", "#C98BB9")
FACE_SCALE, BODY_SCALE = 1, 0.6       # pixels a unit


def feature(makeup, skin=1, drawn=None):
    """The drawing of one make-up; skin counts from 1."""
    drawn = drawn or Drawing()
    slot = names.makeup_slot(makeup)
    if slot == 1:
        n = makeup - 19
        return drawn.add(f"brow_{n % 5 + 1}", {"brow": BROWS[n]})
    if slot == 2:
        n = makeup - 29
        iris, glow = EYES[n]
        return drawn.add(f"eyes_{n % 5 + 1}", {"iris": iris, "glow": glow, "pupil": "#3A2630", "lash": "#4A2E35"})
    if slot == 3:
        n = makeup - 9
        return drawn.add(f"eyeshadow_{n % 2 + 1}", {"tint": mixed(SHADOWS[n], SKINS[skin - 1]["skin"], 0.25)})
    if slot == 4:
        return drawn.add(f"nose_{makeup - 3}", SKINS[skin - 1])
    if slot == 5:
        n = makeup - 39
        return drawn.add(f"mouth_{n + 1}", {"lip": LIPS[n], "inside": "#A83E4C", "tongue": "#FF9AA2"})
    return drawn.add("head", SKINS[makeup - 1])


def build(package):
    frames = figure.frames()

    def worn(texture, drawn, slot, scale=FACE_SCALE):
        _, _, width, height = frames[slot]
        package.picture(names.texture(texture)[0], drawn.svg(view_box(frames[slot])), round(width * scale), round(height * scale))

    for skin in (1, 2, 3):
        worn(4000 + skin, Drawing().add("body", SKINS[skin - 1]), "body", BODY_SCALE)
        worn(4010 + skin, Drawing().add("head", SKINS[skin - 1]), "head")
        for nose in names.NOSES:
            worn(4192 + 5 * skin + nose, feature(nose, skin), "nose")
        for shadow in names.EYE_SHADOWS:
            worn(4282 + 10 * skin + shadow, feature(shadow, skin), "eyeshadow")
    for makeup in names.MAKEUPS:
        slot = {1: "brow", 2: "eyeball", 5: "mouth"}.get(names.makeup_slot(makeup))
        if slot:
            worn(4100 + makeup, feature(makeup), slot)
    _icons(package)


# What an icon shows: the middle of the picture and its width, in figure units.
VIEWS = {0: (0, 1248, 290), 1: (0, 1298, 230), 2: (0, 1240, 246), 3: (0, 1245, 274), 4: (0, 1204, 66), 5: (0, 1153, 110)}


def _icons(package):
    frames = {}
    for makeup in names.MAKEUPS:
        slot = names.makeup_slot(makeup)
        for skin in (1, 2, 3) if slot == 4 else (1,):
            name = names.texture(2546 + 5 * skin + makeup - 4 if slot == 4 else 2500 + makeup)[0]
            frames[name] = (icon(makeup, skin), 100, 100)
    package.sheet(names.sheet(), frames)


def icon(makeup, skin=1):
    slot = names.makeup_slot(makeup)
    x, y, width = VIEWS[slot]
    drawn = Drawing()
    if slot:
        tone = SKINS[skin - 1]["skin"]
        drawn.parts.append(f'<circle cx="{x}" cy="{-y}" r="{width * 0.47}" fill="{tone}" stroke="{drawing.outline(tone)}" '
                           f'stroke-width="{width * 0.02}"/>')
    feature(makeup, skin, drawn)
    if slot == 3:
        feature(29, skin, drawn)
    return drawn.svg((x - width / 2, -y - width / 2, width, width))
