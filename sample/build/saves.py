"""Ready-made saves, which skip the long way to a place in the game.

saves/NAME.json holds "records", by their names in the record table, and "like", the save that it builds on. A list becomes
the text that the game stores; in it "7-66" stands for these numbers and {"times": n, "of": value} for a repetition.
The package holds {record id: value}. Whoever loads it puts the day in place of "{today}" (7 digits: year and day of the
year) and the time, so many seconds ago, in place of "{now}" and "{now-30}" (13 digits: the same, then hour, minute, second).
"""

from pathlib import Path

from .schema import flat, stored
from .tables import SOURCE, read

TYPES = {"bool": bool, "int": int, "text": str}


def spread(values):
    for value in values:
        if isinstance(value, dict):
            yield from value["times"] * list(spread(value["of"] if isinstance(value["of"], list) else [value["of"]]))
        elif isinstance(value, str) and not value.startswith("{"):
            first, _, last = value.partition("-")
            yield from range(int(first), int(last) + 1)
        else:
            yield value


def as_stored(value):
    if not isinstance(value, list):
        return value
    values = list(spread(value))
    return stored(values, "LL") if isinstance(values[0], list) else flat(values)


def records(name):
    save = read(f"saves/{name}")
    return {**(records(save["like"]) if "like" in save else {}), **save["records"]}


def build(package):
    types = dict(read("tables/records"))
    ids = {record: number for number, record in enumerate(types)}
    for name in sorted(path.stem for path in Path(SOURCE / "saves").glob("*.json")):
        values = {record: as_stored(value) for record, value in records(name).items()}
        for record, value in values.items():
            if type(value) is not TYPES.get(types.get(record)):
                raise ValueError(f"saves/{name}.json, {record}: {value!r} is not {types.get(record, 'a record')}")
        package.json(f"saves/{name}.json", {str(ids[record]): value for record, value in values.items()})
