"""The laboratory package, for tests: the game's own, with additions for the kinds that the game never creates.

Each subject is a module with add(lab), listed in SUBJECTS. Hand-written layouts and armatures lie in sample/lab/.
"""

import json
from pathlib import Path

from maker.lab import bare, boards, tools
from maker.rules.names import FILE, LAYOUT
from maker.rules.schema import TABLES, row

SOURCE = Path(__file__).parents[2] / "lab"
SUBJECTS = (bare, boards, tools)


class Lab:
    def __init__(self, package, rows):
        self.package, self.rows = package, rows

    def put(self, table, *values):
        """A row from values in the order of the table's columns, in place of the one with its id."""
        key, new = TABLES[table].key, row(table, *values)
        self.rows[table] = sorted([old for old in self.rows[table] if old[key] != new[key]] + [new], key=lambda each: each[key])

    def picture(self, texture_id, name, svg, width, height):
        """ui/lab/NAME.png, with its row of the texture table."""
        self.package.picture(f"ui/lab/{name}.png", svg, width, height)
        self.put("texture_tbl", texture_id, name, f"ui/lab/{name}.png", FILE, [])

    def layout(self, name):
        """sample/lab/NAME.json becomes the layout whose path is the answer."""
        self.package.text(f"ui/layout/{name}.json", (SOURCE / f"{name}.json").read_text(encoding="utf-8"))
        return f"layout/{name}.json"

    def view(self, view, name, loads):
        self.put("load_res_tbl", view, f"view_{view:02}", LAYOUT, self.layout(f"view_{view:02}"))
        self.put("view_tbl", view, name, view, 0, loads)

    def armatures(self, name, movements):
        """sample/lab/NAME.json becomes ani/NAME.json. movements: {row of the animation table: (armature, movement)}"""
        self.package.json(f"ani/{name}.json", json.loads((SOURCE / f"{name}.json").read_text(encoding="utf-8")))
        for number, (armature, movement) in movements.items():
            self.put("ani_tbl", number, f"{armature} {movement}", 1, f"ani/{name}.json", armature, movement)


def add(package, rows):
    """Changes the rows, and gives the package the files that they name."""
    lab = Lab(package, rows)
    for subject in SUBJECTS:
        subject.add(lab)
