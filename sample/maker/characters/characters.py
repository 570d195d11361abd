"""The character: skeleton, clothes, faces, icons and portraits."""

from maker.characters import faces, figure, garments, portraits
from maker.characters.drawing import Drawing, view_box
from maker.package import own_ids


def build(package):
    package.json("ani/role.json", figure.skeleton())
    _atlas(package)
    faces.build(package)
    garments.build(package)
    portraits.build(package)


def _atlas(package):
    """Undressed: only body and head have a picture, every other slot shows the same empty corner."""
    frames = figure.frames()
    size = (1024, 704)
    places = {"body": (2, 2, 384, 684), "head": (390, 2, 360, 330)}
    parts = ""
    for name, (x, y, width, height) in places.items():
        drawn = Drawing().add(name, faces.SKINS[0]).svg(view_box(frames[name]))
        parts += own_ids(drawn, name).replace("<svg", f'<svg x="{x}" y="{y}" width="{width}" height="{height}"', 1)
    package.text("ani/role.atlas", figure.atlas({slot: places.get(slot, (1000, 8, 8, 8)) for slot in frames}, "role.png", size))
    package.picture("ani/role.png", f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {size[0]} {size[1]}">{parts}</svg>', *size)
