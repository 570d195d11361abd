"""Ready-made saves, which skip the long way to a place in the game.

saves/NAME.json holds "records", by their names in the record table, and "like", the saves that it builds on. A list becomes
the text that the game stores; in it "7-66" stands for these numbers and {"times": n, "of": value} for a repetition.
The package holds {record id: value}. Whoever loads it puts the day in place of "{today}" (7 digits: year and day of the
year) and the time, so many seconds ago, in place of "{now}" and "{now-30}" (13 digits: the same, then hour, minute, second).
"""

from maker.rules.schema import Mistake, flat, stored
from maker.rules.tables import SOURCE, read

TYPES = {"bool": bool, "int": int, "text": str}
LENGTHS = {"levels": 70, "chapters": 10, "decorations": 20, "courses": 12, "course_day": 4, "pages": 12, "day": 15,
           "achievements": 27}
UNPLAYED_LEVELS = [{"times": LENGTHS["levels"], "of": [[3, -1, 1, 1, 1, 1]]}]


def spread(values):
    for value in values:
        if isinstance(value, dict):
            yield from value["times"] * list(spread(value["of"] if isinstance(value["of"], list) else [value["of"]]))
        elif isinstance(value, str) and not value.startswith("{"):
            first, _, last = value.partition("-")
            yield from range(int(first), int(last) + 1)
        else:
            yield value


def records(name):
    save = read(f"saves/{name}")
    like = save.get("like", [])
    below = [records(other) for other in ([like] if isinstance(like, str) else like)]
    return {record: value for layer in [*below, save["records"]] for record, value in layer.items()}


def as_stored(record, value, kind):
    """The value as the settings hold it."""
    if isinstance(value, list):
        values = list(spread(value))
        if len(values) != LENGTHS.get(record, len(values)):
            raise Mistake(f"{len(values)} values instead of {LENGTHS[record]}")
        value = stored(values, "LL") if isinstance(values[0], list) else flat(values)
    if type(value) is not TYPES[kind]:
        raise Mistake(f"{value!r} is not of the type {kind}")
    return value


def build(package):
    kinds = dict(read("tables/records"))
    for name in sorted(path.stem for path in (SOURCE / "saves").glob("*.json")):
        values = records(name)
        if "day" in values:  # only a new day gives the levels their attempts
            values.setdefault("levels", UNPLAYED_LEVELS)
        for record in values:
            if record not in kinds:
                raise Mistake(f"saves/{name}.json, {record}: there is no such record")
            try:
                values[record] = as_stored(record, values[record], kinds[record])
            except Mistake as mistake:
                raise Mistake(f"saves/{name}.json, {record}: {mistake}") from None
        package.json(f"saves/{name}.json", {number: values[record] for number, record in enumerate(kinds) if record in values})
