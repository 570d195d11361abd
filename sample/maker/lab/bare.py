"""bare/layout/: the views' layouts with nothing but the nodes that required.txt asks for."""

import json

from maker import views
from maker.rules import names


def _bare(node, needs):
    kept = {need.name: need.children for need in needs if "?" not in need.flags}
    children = [_bare(child, kept[child["name"]]) for child in node.get("children", []) if child.get("name") in kept]
    return {**node, "children": children}


def add(lab):
    needs = views.needs()
    for view in names.VIEWS:
        layout = json.loads(views.layout(view))
        lab.package.json(f"bare/{names.RESOURCES[view][1]}", {**layout, "root": _bare(layout["root"], needs[view])})
