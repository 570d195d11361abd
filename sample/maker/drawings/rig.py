"""Writes skeletons: the drawings of a scene on bones, their movements, and the atlas that holds the pictures.

Drawings are SVG with y growing downwards; bones, keys and boxes of skeletons use y upwards. Turns are clockwise here.
"""

import re

from maker.drawings import cutouts
from maker.drawings.brush import svg
from maker.package import own_ids

SMOOTH = [0.4, 0, 0.6, 1]
PAGE = 2048


class Atlas:
    """Pictures packed on shared pages; a region's name is also its attachment's name."""

    def __init__(self, name):
        self.name = name
        self.regions = {}    # name: (svg, width, height) in pixels

    def add(self, name, drawing, place, density):
        """place: (left, top, right, bottom) of the drawing."""
        left, top, right, bottom = place
        width, height = right - left, bottom - top
        picture = svg(width, height, drawing, box=(left, top, width, height))
        entry = (picture, round(width * density), round(height * density))
        if self.regions.setdefault(name, entry) != entry:
            raise ValueError(f"{self.name}: two pictures are called {name}")

    def store(self, package):
        pages, x, y, row = [[]], 0, 0, 0
        for name, (picture, width, height) in sorted(self.regions.items(), key=lambda item: (-item[1][2], item[0])):
            if x + width > PAGE:
                x, y, row = 0, y + row + 2, 0
            if y + height > PAGE:
                pages.append([])
                x = y = row = 0
            pages[-1].append((name, picture, x, y, width, height))
            x, row = x + width + 2, max(row, height)
        text = ""
        for number, page in enumerate(pages, 1):
            file = f"{self.name}_{number}.png"
            wide, high = (max(entry[a] + entry[b] for entry in page) for a, b in ((2, 4), (3, 5)))
            drawn = "".join(re.sub(r"<svg\b", f'<svg x="{x}" y="{y}" width="{width}" height="{height}"', own_ids(picture, f"r{i}"), count=1)
                            for i, (_, picture, x, y, width, height) in enumerate(page))
            package.picture(f"ani/{file}", svg(wide, high, drawn), wide, high)
            text += f"\n{file}\nsize: {wide},{high}\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n"
            for name, _, x, y, width, height in page:
                text += (f"{name}\n  rotate: false\n  xy: {x}, {y}\n  size: {width}, {height}\n  orig: {width}, {height}\n"
                         "  offset: 0, 0\n  index: -1\n")
        package.text(f"ani/{self.name}.atlas", text)


class Animation:
    def __init__(self, rig):
        self.rig = rig
        self.bones, self.slots, self.events = {}, {}, []

    def _keys(self, table, name, kind, keys, smooth=True):
        rows = table.setdefault(name, {}).setdefault(kind, [])
        for key in keys:
            if smooth:
                key["curve"] = SMOOTH
            rows.append(key)
        rows.sort(key=lambda row: row["time"])

    def turn(self, bone, *keys):
        """(seconds, degrees clockwise from the bone's rest)"""
        self._keys(self.bones, bone, "rotate", [{"time": t, "angle": -angle} for t, angle in keys])

    def move(self, bone, *keys):
        """(seconds, x, y) from the bone's rest, y upwards"""
        self._keys(self.bones, bone, "translate", [{"time": t, "x": x, "y": y} for t, x, y in keys])

    def size(self, bone, *keys):
        """(seconds, factor) or (seconds, across, up)"""
        self._keys(self.bones, bone, "scale", [{"time": k[0], "x": k[1], "y": k[-1]} for k in keys])

    def show(self, slot, *keys):
        """(seconds, attachment or None)"""
        self._keys(self.slots, slot, "attachment", [{"time": t, "name": name} for t, name in keys], smooth=False)

    def alpha(self, slot, *keys):
        """(seconds, 0 to 1)"""
        self._keys(self.slots, slot, "color", [{"time": t, "color": f"ffffff{round(a * 255):02x}"} for t, a in keys])

    def event(self, time, name, bone=""):
        self.events.append({"time": time, "name": name, "string": bone})
        self.rig.event_names.add(name)

    def data(self):
        parts = {"bones": self.bones, "slots": self.slots, "events": sorted(self.events, key=lambda e: e["time"])}
        return {name: part for name, part in parts.items() if part}


class Rig:
    def __init__(self, name, atlas):
        self.name, self.atlas = name, atlas
        self.bones = [{"name": "root"}]
        self.slots, self.skin, self.animations, self.event_names = [], {}, {}, set()

    def bone(self, name, parent="root", x=0, y=0, turn=0, scale=1):
        across, up = scale if isinstance(scale, tuple) else (scale, scale)
        self.bones.append({"name": name, "parent": parent, "x": x, "y": y, "rotation": -turn, "scaleX": across, "scaleY": up})
        return name

    def piece(self, slot, bone, drawing, place, density=1.0, name=None, shown=True, alpha=1.0):
        """A drawing on a bone, whose place is the drawing's (0, 0). A slot may get several; one of them is shown."""
        name = name or slot
        self.atlas.add(name, drawing, place, density)
        left, top, right, bottom = place
        if slot not in self.skin:
            self.skin[slot] = {}
            self.slots.append({"name": slot, "bone": bone, "color": f"ffffff{round(alpha * 255):02x}"})
            if shown:
                self.slots[-1]["attachment"] = name
        self.skin[slot][name] = {"x": (left + right) / 2, "y": -(top + bottom) / 2, "width": right - left, "height": bottom - top}

    def touch_area(self, bone, left, bottom, right, top):
        self.slots.append({"name": "collision", "bone": bone, "attachment": "collision"})
        self.skin["collision"] = {"collision": {"type": "boundingbox", "vertices": [left, bottom, right, bottom, right, top, left, top]}}

    def person(self, name, look, x, y, scale=1.0, parent="root", density=1.0, mouths=("smile",), pose=(), picture=None):
        """Somebody on joints called name_joint; (x, y) is where she stands. People may share the pictures of a look."""
        picture = picture or name
        turns = {**cutouts.REST, **dict(pose)}
        self.bone(name, parent, x, y, scale=scale)
        for joint, (above, jx, jy) in cutouts.JOINTS.items():
            self.bone(f"{name}_{joint}", f"{name}_{above}" if above else name, jx, -jy, turns.get(joint, 0))
        drawn = cutouts.parts(look)
        for part in cutouts.ORDER:
            bone = f"{name}_{cutouts.HOLDER.get(part, part)}"
            place = cutouts.PLACES[part]
            if part == "mouth":
                for mouth in mouths:
                    self.piece(f"{name}_mouth", bone, cutouts.mouth(look, mouth), place, density, f"{picture}_{mouth}")
            else:
                self.piece(f"{name}_{part}", bone, drawn[part], place, density, f"{picture}_{part}")
            if part == "eyes":
                self.piece(f"{name}_eyes", bone, cutouts.eyes(look, True), place, density, f"{picture}_closed")

    def animation(self, name):
        self.animations[name] = Animation(self)
        return self.animations[name]

    def store(self, package):
        package.json(f"ani/{self.name}.json", {
            "bones": self.bones, "slots": self.slots, "skins": {"default": self.skin},
            "events": {name: {} for name in sorted(self.event_names)},
            "animations": {name: animation.data() for name, animation in self.animations.items()}})


def blink(animation, person, picture, *times):
    for time in times:
        animation.show(f"{person}_eyes", (time, f"{picture}_closed"), (time + 0.13, f"{picture}_eyes"))


def breathe(animation, person, length, depth=1.0):
    """A quiet sway that ends where it began."""
    half = length / 2
    animation.size(f"{person}_chest", (0, 1, 1), (half, 1 + 0.008 * depth, 1 + 0.018 * depth), (length, 1, 1))
    animation.turn(f"{person}_head", (0, 0), (half * 0.9, 1.6 * depth), (length, 0))
    animation.turn(f"{person}_arm_left", (0, 0), (half, 2.5 * depth), (length, 0))
    animation.turn(f"{person}_arm_right", (0, 0), (half, -2.5 * depth), (length, 0))


def talk(animation, person, picture, start, end, other="smile"):
    time, is_open = start, True
    while time < end:
        animation.show(f"{person}_mouth", (round(time, 2), f"{picture}_{'open' if is_open else other}"))
        time, is_open = time + 0.17, not is_open
    animation.show(f"{person}_mouth", (end, f"{picture}_{other}"))


def walk(animation, person, start, end, step=0.5):
    """Legs and arms swing; the way itself is a move of the person's own bone."""
    time, side = start, 1
    for joint in ("leg_left", "leg_right", "arm_left", "arm_right"):
        animation.turn(f"{person}_{joint}", (start, 0))
    animation.move(f"{person}_hip", (start, 0, 0))
    while time + step <= end + 0.001:
        middle = round(time + step / 2, 3)
        for joint, angle in (("leg_left", 16), ("leg_right", -16), ("arm_left", -14), ("arm_right", 14)):
            animation.turn(f"{person}_{joint}", (middle, side * angle), (round(time + step, 3), 0))
        animation.move(f"{person}_hip", (middle, 0, -5), (round(time + step, 3), 0, 3))
        time, side = time + step, -side
