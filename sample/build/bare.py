"""Layouts for views that nobody has drawn yet: everything that the code needs, in rows, with the common plates and buttons."""

GAP = 10
SIZES = {"text": (130, 32), "bar": (180, 20), "button": (100, 80), "check": (84, 44), "list": (180, 300), "page": (600, 300),
         "scroll": (600, 420), "field": (220, 50), "slider": (260, 30), "digits": (120, 40), "armature": (100, 100),
         "panel": (160, 100), "image": (84, 84), "particle": (0, 0), "node": (0, 0)}
SMALL = {"Image_star": (24, 24), "Image_select": (30, 30), "Image_sign": (30, 30), "Image_mark": (30, 30), "Image_lock": (30, 30)}
LOOKS = {
    "image": {"frame": "plate", "slice": [23, 20, 23, 20]},
    "button": {"frame": "button_teal", "slice": [34, 36, 34, 34]},
    "check": {"frame": "toggle_off", "on": {"frame": "toggle_on"}},
    "bar": {"frame": "bar_pink", "percent": 50},
    "slider": {"frame": "bar_bg", "knob": {"frame": "coin"}, "percent": 50},
    "digits": {"texture": "ui/digits.png", "cell": [28, 40], "text": "0"},
    "list": {"direction": "y", "margin": GAP, "scroll_bar": [222, 125, 145]},
    "scroll": {"direction": "y", "scroll_bar": False},
    "field": {"font_size": 24, "max_length": 12},
    "panel": {"fill": [255, 246, 233, 160]},
}
FRAMES = {"Image_back": "disc_back", "Image_close": "disc_close"}
BOARD = {"frame": "board", "slice": [34, 36, 34, 34]}
ARMATURES = {
    "ani_coin": ("hud", "coin"), "ani_stamp": ("hud", "stamp"), "ani_training": ("hud", "school"), "ani_tips": ("hud", "school"),
    "ani_gift": ("room", "gift"), "ani_package": ("room", "package"), "ani_translate": ("room", "sign_change"),
    "ani_levelup": ("room", "levelup"), "ani_result": ("stage", "result"), "ani_complete": ("stage", "finish1"),
    "ani_complete2": ("stage", "finish2"), "ani_complete3": ("stage", "closeup"), "ani_complete_add": ("stage", "finish_s"),
}
GLOWING_VIEWS = (14, 18, 19, 30)
FULL = {"left": 0, "right": 0, "top": 0, "bottom": 0}


def _armature(view, name):
    file, armature = ARMATURES.get(name) or (("hud", "work_box") if view == 18 else ("room", "turnover_box"))
    return {"file": f"ani/{file}.json", "armature": armature}


def _rows(boxes, width):
    """Places boxes left to right and row by row; gives the lower left corners from the top, and the whole height."""
    x = y = row = 0
    places = []
    for w, h in boxes:
        if x and x + w > width:
            x, y, row = 0, y + row + GAP, 0
        places.append((x, y + h))
        x, row = x + w + GAP * bool(w), max(row, h)
    return places, y + row


def _node(view, need, width):
    """(layout node without place, size)"""
    kind, flags = need.kind, need.flags
    node = {"kind": kind, "name": need.name}
    size = next((s for start, s in SMALL.items() if need.name.startswith(start)), SIZES[kind])
    if kind == "armature":
        node |= _armature(view, need.name)
    elif kind == "particle":
        node |= {"file": f"particle/{'glow' if view in GLOWING_VIEWS else 'sparkle'}.plist", "playing": False}
    elif kind == "text":
        node |= {"text": need.name.partition("_")[2], "font_size": 20, "color": [120, 120, 120]}
    else:
        node |= BOARD if kind == "image" and len(need.children) > 3 else LOOKS.get(kind, {})
        if kind == "image" and need.name in FRAMES:
            node["frame"] = FRAMES[need.name]
            del node["slice"]
    if "f" in flags:
        node["edge"] = FULL
        size = (640, 960)
    if need.children:
        inner = 600 if "f" in flags or kind in ("scroll", "node") else min(width, max(120, 150 * len(need.children) ** 0.5))
        node["children"], height = _place(view, need.children, inner)
        if "f" not in flags:
            size = (max(size[0], round(inner) + 2 * GAP), max(size[1], height + 2 * GAP))
    if kind == "scroll" and need.children:
        node["inner"] = list(size)
    if kind not in ("text", "digits", "particle", "armature", "node") and "f" not in flags:
        node["size"] = list(size)
    node |= {"touch": True} if "*" in flags else {}
    node |= {"visible": False} if "h" in flags else {}
    node |= {"clip": True} if "c" in flags else {}
    return node, size


def _place(view, needs, width):
    nodes = [_node(view, need, width) for need in needs]
    places, height = _rows([(0, 0) if "edge" in node else size for node, size in nodes], width)
    for (node, size), (x, bottom) in zip(nodes, places):
        if "edge" not in node:
            centred = node["kind"] not in ("node", "panel", "scroll", "list", "page", "armature")
            node["pos"] = [round(GAP + x + size[0] / 2 * centred), round(GAP + height - bottom + size[1] / 2 * centred)]
    return [node for node, _ in nodes], height


def layout(view, needs):
    return {"root": {"kind": "node", "size": [640, 960], "children": _place(view, needs, 600)[0]}}
