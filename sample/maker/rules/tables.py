"""All tables of the game, and its texts."""

import json
from pathlib import Path

from maker.rules import campaign, clothes, courses, economy, media, people
from maker.rules.schema import TABLES, row, stored_rows

SOURCE = Path(__file__).parents[2]
# The game looks into one of these, by the device's language. The texts are English in all of them.
LANGUAGE_FOLDERS = ("language/en", "language/zh_cn", "ui/language/en")


def read(name):
    return json.loads((SOURCE / f"{name}.json").read_text(encoding="utf-8"))


def texts():
    """{string id: text}"""
    return {int(number): text for number, text in read("strings/en").items()}


def all_rows():
    """{table: rows}, lists and booleans as Python has them."""
    strings = texts()
    rows = {name: [] for name in TABLES}
    rows.update(media.tables(read("tables/records"), read("tables/events")))
    rows.update(cloth_tbl=list(clothes.cloth_rows()), makeover_tbl=list(clothes.makeup_rows()))
    rows.update(economy.tables())
    rows.update(people.tables())
    rows.update(campaign.tables(strings))
    rows.update(courses.tables())
    rows.update(economy_goals())
    rows["string_tbl"] = [row("string_tbl", number, text) for number, text in sorted(strings.items())]
    return rows


def economy_goals():
    """Daily tasks and achievements."""
    coins, stamps, items = 1, 2, 3
    tasks = ((1, 200), (3, 500), (2, 500), (1, 300), (1, 400))    # how often, coins; "once" needs no # in the text
    courses_reward = (coins, [300, 600, 1000, 1500, 3000])
    goals = (([5, 20, 50, 100, 200], stamps, [3, 5, 10, 15, 20]),
             ([10000, 50000, 200000, 1000000], coins, [500, 2000, 5000, 20000]),
             ([2, 3], stamps, [20, 40]),
             *[([2, 3, 4, 5, 6], *courses_reward)] * 4,
             ([55, 70, 110, 180], items, [439, 440, 441, 442]),
             ([1, 2, 3, 5, 6, 8, 10], stamps, [5, 10, 15, 20, 25, 30, 40]))
    return {
        "day_work_tbl": [row("day_work_tbl", n, 23300 + n, 1220 + n, *task) for n, task in enumerate(tasks, 1)],
        "achievement_tbl": [row("achievement_tbl", n, 23310 + n, 1210 + n, *goal) for n, goal in enumerate(goals, 1)],
    }


def build(package, rows):
    package.json("data/config.json", [
        {"ID": table.config_id, "File": "string_tbl.json" if table.name == "string_tbl" else f"data/{table.name}.json"}
        for table in TABLES.values()])
    for table in TABLES.values():
        if table.name != "string_tbl":
            package.json(f"data/{table.name}.json", stored_rows(table, rows[table.name]))
    for folder in LANGUAGE_FOLDERS:
        package.json(f"{folder}/string_tbl.json", sorted(rows["string_tbl"], key=lambda line: line["ID"]))
