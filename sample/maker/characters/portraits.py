"""Whole people as one drawing, and the round portraits of the player and of the customers."""

from functools import partial

from maker.characters import faces, figure, garments
from maker.characters.drawing import Drawing, view_box
from maker.rules import clothes, names, people

FACE_SLOTS = {"brow": 1, "eyeball": 2, "eyeshadow": 3, "nose": 4, "mouth": 5}
SIZE = 200
RADIUS = 224
FRAME = (-235, 1010, 470, 470)      # head and shoulders, figure units
CROWNED = 0.9       # size of those whose crown would not fit in
SKY = ("#BFE6F5", "#FFE0C2", "#D9F0CF", "#FFD3DD", "#E3D7F7", "#FFF0B8")


def _dressed(outfit, makeup):
    """(slot, what draws it into a drawing, definitions of its pattern), from back to front; outfit and makeup as in the
    table of characters."""
    worn = {part: clothes.CLOTHES[number] for number in outfit if number for part in garments.drawings(clothes.CLOTHES[number])}
    skin = makeup[0]
    for slot in figure.frames():
        if slot in worn:
            yield slot, partial(garments.draw, cloth=worn[slot], part=slot), garments.prints(worn[slot])
        elif slot in ("body", "head"):
            yield slot, partial(Drawing.add, name=slot, palette=faces.SKINS[skin - 1]), ""
        elif slot in FACE_SLOTS:
            yield slot, partial(_feature, makeup=makeup[FACE_SLOTS[slot]], skin=skin), ""


def _feature(drawn, makeup, skin):
    faces.feature(makeup, skin, drawn)


def person(outfit, makeup, drawn=None):
    """(drawing, definitions) of somebody who stands still."""
    drawn, definitions = drawn or Drawing(), []
    for _, draw, prints in _dressed(outfit, makeup):
        draw(drawn)
        definitions.append(prints)
    return drawn, "".join(dict.fromkeys(definitions))


def parts(outfit, makeup):
    """{slot: (svg, width, height)} of the same person, each in the frame of its slot."""
    made = {}
    for slot, draw, prints in _dressed(outfit, makeup):
        frame, drawn = figure.frames()[slot], Drawing()
        draw(drawn)
        made[slot] = (drawn.svg(view_box(frame), prints), frame[2], frame[3])
    return made


def build(package):
    people_by_id = {row["ID"]: (row["ClothTypeIds"], row["MakeoverTypeIds"]) for row in people.character_rows()}

    def portrait(texture, outfit, makeup, sky, scale=1.0):
        x, y, width, height = view_box(FRAME)
        middle = f'cx="{x + width / 2}" cy="{y + height / 2}"'
        drawn = Drawing()
        drawn.parts.append(f'<clipPath id="rim"><circle {middle} r="{RADIUS}"/></clipPath><g clip-path="url(#rim)">'
                           f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="{sky}"/>'
                           f'<circle cx="{x + 70}" cy="{y + 90}" r="120" fill="#FFFFFF" opacity="0.35"/>'
                           f'<g transform="translate(0 {(1 - scale) * (y + height):g}) scale({scale:g})">')
        _, definitions = person(outfit, makeup, drawn)
        drawn.parts.append(f'</g></g><circle {middle} r="{RADIUS}" fill="none" stroke="#FFFFFF" stroke-width="14"/>'
                           f'<circle {middle} r="{RADIUS + 7}" fill="none" stroke="#DE7D91" stroke-width="5"/>')
        package.picture(names.texture(texture)[0], drawn.svg((x, y, width, height), definitions), SIZE, SIZE)

    clothing, face = people_by_id[1]
    for skin in (1, 2, 3):
        portrait(skin, clothing, [skin, *face[1:]], SKY[skin - 1])
    for customer in range(1, 10):
        portrait(1230 + customer, *people_by_id[8 + 3 * customer], SKY[customer % 6])
    for special in (1, 2, 3):
        portrait(1240 + special, *people_by_id[40 + special], SKY[5 - special], CROWNED)
