"""Finds mistakes in the tables before the game does. Each message names table, row, key and value."""

from maker.rules import clothes, economy
from maker.rules.schema import TABLES

INTEGER_LIMIT = 2 ** 31
# Lists of one row that run side by side.
PARALLEL = {
    "cloth_tbl": [("SpineFormationIds", "ResIds")], "makeover_tbl": [("SpineFormationIds", "ResIds"), ("StyleBuff", "BuffValue")],
    "story_tbl": [("RoleIds", "ContextIds")], "decorate_tbl": [("ResIds", "ShopItemIds")],
    "achievement_tbl": [("Progress", "RewardValue")], "course03_tbl": [("DescribeID", "CharacterID", "RightIndex")],
    "course01_tbl": [("DescribeID", "KeyWordID", "ClothesID", "RightClothIndex")], "course02_tbl": [("CharacterID", "ClothID")],
    "course_grade_tbl": [("Process", "ReduceTime", "LimitTime", "Attribute", "Levels")],
    "management_tbl": [("LevelObjectives", "MissionIds", "TipsIds", "CharacterIds", "StoryIds", "MissionObjectives",
                        "MissionRandomIds")],
    "management_spacial_tbl": [("MissionIds", "TipsIds", "CharacterIds", "StoryIds", "MissionObjectives")],
}
LENGTHS = {
    "level_tbl": {"RewardItemID": 2, "RewardRandomID": 2, "Objective": 4}, "chapter_tbl": {"SceneBgID": 3},
    "character_tbl": {"ClothTypeIds": 12, "MakeoverTypeIds": 6}, "role_tbl": {"Audio": 10, "AniRes": 10},
    "decorate_tbl": {"ResIds": 3}, "surrounding_tbl": {"ResIds": 3}, "course_grade_tbl": {"Process": 6},
    "monster_tbl": {"AniID": 5, "SoundID": 3}, "prop_tbl": {"SoundID": 4},
}
# The game divides by these.
ABOVE_ZERO = {
    "tessaray_grade_tbl": ("GuestUpdateDuration", "GiftUpdateDuration"), "day_work_tbl": ("Progress",),
    "course04_tbl": ("Check",),
    "achievement_tbl": ("Progress",), "course_grade_tbl": ("Process", "LimitTime"), "level_tbl": ("Objective",),
    "management_tbl": ("LevelObjectives", "MissionObjectives"), "management_spacial_tbl": ("MissionObjectives",),
    "makeover_tbl": ("LevelExp", "ClipNum"),
}
SHOP_OBJECTS = {economy.CLOTH: "cloth_tbl", economy.DECORATION: "decorate_tbl", economy.MAKEUP: "makeover_tbl"}


def values_of(value):
    """The single values of a number, a list or a list of lists."""
    if isinstance(value, (list, tuple)):
        for part in value:
            yield from values_of(part)
    else:
        yield value


def _has_form(value, form):
    def integers(values):
        return isinstance(values, (list, tuple)) and all(_has_form(v, "") for v in values)

    if form == "S":
        return isinstance(value, str)
    if form == "B":
        return isinstance(value, bool)
    if form == "L":
        return integers(value)
    if form == "LL":
        return isinstance(value, (list, tuple)) and all(map(integers, value))
    if form == "R":
        return integers(value) and len(value) == 4
    if form == "C":
        return integers(value) and len(value) == 3 and all(0 <= v <= 255 for v in value)
    return type(value) is int and abs(value) < INTEGER_LIMIT


class Checks:
    def __init__(self, rows):
        self.rows = rows
        self.mistakes = []
        self.by_id = {}

    def note(self, table, row, key, what):
        self.mistakes.append(f"{table}.json, row {row[TABLES[table].key]}, {key}: {what}")

    def run(self):
        for table in TABLES.values():
            self._ids(table)
        if self.mistakes:                  # what follows looks rows up
            return self.mistakes
        for table in TABLES.values():
            for row in self.rows[table.name]:
                for column in table.columns:
                    self._value(table.name, row, column)
        if not self.mistakes:
            self._lists()
            self._shop()
            self._dressing()
            self._rewards()
        return self.mistakes

    def _ids(self, table):
        rows = self.rows[table.name]
        for row in rows:
            missing = [column.key for column in table.columns if column.key not in row]
            if missing:
                self.mistakes.append(f"{table.name}.json, row {row.get(table.key)}: no {', '.join(missing)}")
                return
        ids = [row[table.key] for row in rows]
        self.by_id[table.name] = dict(zip(ids, rows))
        for number in sorted({i for i in ids if ids.count(i) > 1} if len(self.by_id[table.name]) < len(ids) else ()):
            self.mistakes.append(f"{table.name}.json: row {number} stands there twice")
        if table.ids is not None:
            for number in sorted(set(table.ids) - set(ids)):
                self.mistakes.append(f"{table.name}.json: row {number} is missing")
            for number in sorted(set(ids) - set(table.ids)):
                self.mistakes.append(f"{table.name}.json: there is no place for a row {number}")

    def _value(self, table, row, column):
        value = row[column.key]
        if not _has_form(value, column.form):
            forms = {"": "a whole number", "S": "a text", "B": "true or false", "L": "a list", "LL": "a list of lists",
                     "R": "x, y, width and height", "C": "red, green and blue"}
            return self.note(table, row, column.key, f"{value!r} is not {forms[column.form]}")
        if column.table:
            for number in values_of(value):
                if number not in self.by_id[column.table] and not (column.may_be_none and number in (0, -1)):
                    self.note(table, row, column.key, f"{number} is no row of {column.table}.json")

    def _lists(self):
        for table, groups in PARALLEL.items():
            for row in self.rows[table]:
                for first, *others in groups:
                    for key in others:
                        if len(row[key]) != len(row[first]):
                            self.note(table, row, key, f"{len(row[key])} entries beside {len(row[first])} of {first}")
        for table, keys in LENGTHS.items():
            for row in self.rows[table]:
                for key, length in keys.items():
                    if len(row[key]) != length:
                        self.note(table, row, key, f"{len(row[key])} entries instead of {length}")
        for table, keys in ABOVE_ZERO.items():
            for row in self.rows[table]:
                for key in keys:
                    if min(values_of(row[key]), default=1) <= 0:
                        self.note(table, row, key, f"{row[key]} must be above 0")

    def _shop(self):
        for row in self.rows["shop_tbl"]:
            table = SHOP_OBJECTS.get(row["ObjectType"])
            if table and row["ObjectID"] not in self.by_id[table]:
                self.note("shop_tbl", row, "ObjectID", f"{row['ObjectID']} is no row of {table}.json")
            price = self.by_id["economy_tbl"][row["EconomyID"]]
            for unlock, key in ((clothes.COINS, "ConsumeCoin"), (clothes.STAMPS, "ConsumeGem")):
                if row["UnlockType"] == unlock and price[key] <= 0:
                    self.note("shop_tbl", row, "EconomyID", f"price {row['EconomyID']} has no {key}")
        for table, kind in (("cloth_tbl", economy.CLOTH), ("makeover_tbl", economy.MAKEUP)):
            for row in self.rows[table]:
                item = self.by_id["shop_tbl"][row["ShopItemID"]]
                if (item["ObjectType"], item["ObjectID"]) != (kind, row["ID"]):
                    self.note(table, row, "ShopItemID", f"item {row['ShopItemID']} sells something else")

    def _dressing(self):
        groups = {"cloth_tbl": (7, 15, 16, 14, 17, 12, 8, 10, 11, 18, 9, 13), "makeover_tbl": (1, 2, 3, 4, 5, 6)}
        for table, kinds in groups.items():
            for row in self.rows[table]:
                for formation in row["SpineFormationIds"]:
                    if self.by_id["spine_formation_tbl"][formation]["Type"] != kinds[row["Type"]]:
                        self.note(table, row, "SpineFormationIds", f"{formation} belongs to another slot")
        for row in self.rows["character_tbl"]:
            for key, table in (("ClothTypeIds", "cloth_tbl"), ("MakeoverTypeIds", "makeover_tbl")):
                for slot, number in enumerate(row[key]):
                    if number and self.by_id[table][number]["Type"] != slot:
                        self.note("character_tbl", row, key, f"{number} does not belong in slot {slot}")
        for row in self.rows["dress_mission_tbl"]:
            if row["Type"] == 3:
                for cloth in row["Parms"]:
                    if cloth not in self.by_id["cloth_tbl"]:
                        self.note("dress_mission_tbl", row, "Parms", f"{cloth} is no row of cloth_tbl.json")

    def _rewards(self):
        owners = {}
        for row in self.rows["level_tbl"]:
            for draw in row["RewardRandomID"]:           # also without a reward: the level editor may add one
                if owners.setdefault(draw, row) is not row:
                    self.note("level_tbl", row, "RewardRandomID", f"draw {draw} is that of row {owners[draw]['ID']}")
        for row in self.rows["achievement_tbl"]:
            if row["RewardType"] == 3:
                for item in row["RewardValue"]:
                    if item not in self.by_id["shop_tbl"]:
                        self.note("achievement_tbl", row, "RewardValue", f"{item} is no row of shop_tbl.json")


def mistakes(rows):
    return Checks(rows).run()
