"""The character's skeleton: bones, slots, meshes over the frames of the worn pictures, and animations."""

import json
import math
from pathlib import Path

SOURCE = Path(__file__).parents[2] / "skeletons" / "role.json"
# Units between the points of a mesh, on all meshes at the same places, so that clothes follow the body. Across the figure
# they lie closer: the gaps beside arms and between legs must hold whole cells, which may stretch.
ROWS, COLUMNS = 32, 16
GAP = ((960, 87), (940, 93), (900, 100), (860, 110), (830, 121), (800, 138), (770, 144), (760, 163), (730, 175))   # height and distance from the middle, from the armpit down
HANGING = "grip"    # turned back by every animation: a bag hangs down from a raised hand
SMOOTH = [0.3, 0, 0.7, 1]
REST = {"rotate": (0,), "translate": (0, 0), "scale": (1, 1)}
FIELDS = {"rotate": ("angle",), "translate": ("x", "y"), "scale": ("x", "y")}


def load():
    return json.loads(SOURCE.read_text())


def frames():
    """{slot: (x, y, width, height)} in figure units, y from the ground."""
    return {slot: tuple(row["frame"]) for slot, row in load()["slots"].items()}


def skeleton(animations=None):
    """With animations of its own, written like those of the source, or with those."""
    source = load()
    bones = {name: {"parent": parent, "at": (x, y), "reach": reach} for name, (parent, x, y, *reach) in source["bones"].items()}
    slots, skin = [], {}
    for name, row in source["slots"].items():
        bone = f"{name}_slot"   # of its own: code scales it
        bones[bone] = {"parent": row.get("bone", "root"), "at": row.get("at", (0, 0)), "reach": []}
        make = _mesh if row.get("mesh") else _region
        attachment = _skinned_mesh(row, bones) if "moved_by" in row else make(row)
        slots.append({"name": name, "bone": bone, "attachment": name})
        skin[name] = {name: attachment}
    slots.append({"name": "collision", "bone": "root", "attachment": "collision"})
    skin["collision"] = {"collision": {"type": "boundingbox", "vertices": [-210, 0, 210, 0, 210, 1400, -210, 1400]}}
    return {
        "skeleton": {"width": 800, "height": 1400},
        "bones": [_bone(name, row, bones) for name, row in bones.items()],
        "slots": slots,
        "skins": {"default": skin},
        "animations": _animations(animations or source["animations"]),
    }


def _bone(name, row, bones):
    if row["parent"] is None:
        return {"name": name}
    x, y = bones[row["parent"]]["at"]
    return {"name": name, "parent": row["parent"], "x": row["at"][0] - x, "y": row["at"][1] - y}


def _region(row):
    x, y, width, height = row["frame"]
    return {"x": x + width / 2 - row["at"][0], "y": y + height / 2 - row["at"][1], "width": width, "height": height}


def _steps(start, length, step):
    inner = range((start // step + 1) * step, start + length, step)
    return [start, *[n for n in inner if step // 3 < n - start < length - step // 3], start + length]


def _columns(left, width, y):
    """Across a mesh at one height. Beside the arms they follow the gap between arm and body, which is a column of its own."""
    gap, edge = _gap(y), left + width
    outer = [gap + n * COLUMNS for n in range((edge - GAP[-1][1]) // COLUMNS)] + [edge]
    inner = list(range(0, GAP[0][1], COLUMNS))
    half = inner + outer
    return [-x for x in half[:0:-1]] + half, len(inner)


def _gap(y):
    for (high, near), (low, far) in zip(GAP, GAP[1:]):
        if y >= high:
            return near
        if y > low:
            return near + (far - near) * (high - y) / (high - low)
    return GAP[-1][1]


def _with_arms(frame, lowest):
    """Like _grid, for pictures with arms, which are cut loose from the body up to the armpit. A point's part is "arm" or
    "body" there, "" above; below lowest everything is body."""
    left, bottom, width, height = frame
    rows = _steps(bottom, height, ROWS)
    across, inner = _columns(left, width, 0)
    middle = len(across) // 2
    points, triangles = {}, []

    def point(i, j, part):
        part = part if rows[j] < GAP[0][0] else ""
        return points.setdefault((i, j, part), len(points))

    for j in range(len(rows) - 1):
        for i in range(len(across) - 1):
            part = "arm" if rows[j] >= lowest and not middle - inner <= i < middle + inner else "body"
            a, b, c, d = (point(*place, part) for place in ((i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)))
            # The diagonals lean as the arms do.
            triangles += [a, b, d, b, c, d] if i >= middle else [a, b, c, a, c, d]
    places = [(round(_columns(left, width, rows[j])[0][i], 1), rows[j], part) for i, j, part in points]
    uvs = [round(n, 4) for x, y, _ in places for n in ((x - left) / width, 1 - (y - bottom) / height)]
    return places, uvs, triangles


def _grid(frame):
    """Points, texture coordinates and triangles of a mesh."""
    left, bottom, width, height = frame
    columns, rows = _steps(left, width, COLUMNS), _steps(bottom, height, ROWS)
    points = [(x, y) for y in rows for x in columns]
    uvs = [round(n, 4) for x, y in points for n in ((x - left) / width, 1 - (y - bottom) / height)]
    triangles, wide = [], len(columns)
    for a in (j * wide + i for j in range(len(rows) - 1) for i in range(wide - 1)):
        triangles += [a, a + 1, a + 1 + wide, a, a + 1 + wide, a + wide]
    return points, uvs, triangles


def _mesh(row):
    points, uvs, triangles = _grid(row["frame"])
    x, y = row["at"]
    return {"type": "mesh", "uvs": uvs, "triangles": triangles, "vertices": [n for p in points for n in (p[0] - x, p[1] - y)],
            "width": row["frame"][2], "height": row["frame"][3]}


def _skinned_mesh(row, bones):
    order = list(bones)
    movers = [name for name in bones if bones[name]["reach"] and any(part in name for part in row["moved_by"])]
    if "arms_above" in row:
        points, uvs, triangles = _with_arms(row["frame"], row["arms_above"])
    else:
        points, uvs, triangles = _grid(row["frame"])
    vertices = []
    for x, y, *part in points:
        barred = {"arm": ("hip", "spine", "leg", "foot"), "body": ("arm", "hand")}.get("".join(part), ())
        bound = _bound((x, y), [name for name in movers if not any(word in name for word in barred)], bones)
        vertices.append(len(bound))
        for name, weight in bound.items():
            left, bottom = bones[name]["at"]
            vertices += [order.index(name), round(x - left, 1), y - bottom, weight]
    return {"type": "skinnedmesh", "uvs": uvs, "triangles": triangles, "vertices": vertices,
            "width": row["frame"][2], "height": row["frame"][3]}


def _bound(point, movers, bones):
    """{bone: weight}: the nearest bone and the nearest of those that it is joined to."""
    pulls = {name: (8 + _distance(point, bones[name])) ** -2 for name in movers}
    first = max(pulls, key=pulls.get)
    joined = [name for name in movers if bones[name]["parent"] == first or bones[first]["parent"] == name]
    second = max(joined, key=pulls.get, default=first)
    share = round(pulls[second] / (pulls[first] + pulls[second]), 3)
    return {first: 1} if second == first or share < 0.02 else {first: round(1 - share, 3), second: share}


def _distance(point, bone):
    """From the flesh around a bone, rising a little inside it too."""
    (x1, y1), (x2, y2, girth) = bone["at"], bone["reach"]
    dx, dy = x2 - x1, y2 - y1
    along = max(0, min(1, ((point[0] - x1) * dx + (point[1] - y1) * dy) / (dx * dx + dy * dy)))
    distance = math.hypot(point[0] - x1 - along * dx, point[1] - y1 - along * dy)
    return max(0, distance - 0.8 * girth) + 0.15 * distance


def _animations(source):
    """Every animation sets all that any of them moves, so that none shows the rest of another."""
    parents = {name: row[0] for name, row in load()["bones"].items()}
    source = {name: {**animation, HANGING: {"rotate": _turned_back(animation, parents)}} for name, animation in source.items()}
    moved = sorted({(bone, kind) for animation in source.values() for bone, keys in animation.items() for kind in keys})
    animations = {}
    for name, animation in source.items():
        bones = {}
        for bone, kind in moved:
            keys = animation.get(bone, {}).get(kind, [[0, *REST[kind]]])
            bones.setdefault(bone, {})[kind] = [
                {"time": time, **dict(zip(FIELDS[kind], values)), **({"curve": SMOOTH} if time != keys[-1][0] else {})}
                for time, *values in keys]
        animations[name] = {"bones": bones}
    return animations


def _turned_back(animation, parents):
    """Keys that undo the turns of all bones above the hanging one."""
    turns = []
    bone = parents[HANGING]
    while bone:
        turns.append(animation.get(bone, {}).get("rotate", [[0, 0]]))
        bone = parents[bone]
    times = sorted({time for keys in turns for time, _ in keys})
    return [[time, round(-sum(_angle(keys, time) for keys in turns), 2)] for time in times]


def _angle(keys, time):
    for (start, first), (end, last) in zip(keys, keys[1:]):
        if start <= time < end:
            share = (time - start) / (end - start)
            return first + (last - first) * share * share * (3 - 2 * share)
    return keys[-1][1]


def atlas(pictures, page, size):
    """pictures: {region: (x, y, width, height)} on the page, in pixels."""
    text = f"\n{page}\nsize: {size[0]},{size[1]}\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n"
    for name, (x, y, width, height) in pictures.items():
        text += (f"{name}\n  rotate: false\n  xy: {x}, {y}\n  size: {width}, {height}\n  orig: {width}, {height}\n"
                 "  offset: 0, 0\n  index: -1\n")
    return text
