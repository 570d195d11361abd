"""Tables of files, views and stored records, and of the menu cells and parts that dress a character."""

from maker.rules import names
from maker.rules.clothes import BOTTOM, BRACELET, DRESS, FORMATIONS, TOP
from maker.rules.economy import FREE_ITEM
from maker.rules.schema import row

ICON_SHEETS = list(range(111, 124))
ICON_VIEWS = (14, 18, 19, 22, 23, *range(27, 34))
HUD, ROOM, STAGE, TOWN = range(201, 205)
ARMATURES = {6: [ROOM, TOWN], 15: [STAGE], 16: [STAGE], 18: [HUD, ROOM], 19: [HUD, ROOM], 30: [ROOM]}
BACKGROUNDS = {5: 301, 6: 302, 22: 303, 23: 304, 24: 305, 25: 306, 31: 307, 32: 308}
FORMATION_SLOTS = ((1, "body"), (1, "head"), (2, "brow"), (3, "eyeball"), (4, "eyeshadow"), (5, "nose"), (6, "mouth"),
                   (7, "hair_back"), (7, "hair_front"), (8, "headwear"), (9, "glasses"), (10, "earrings"), (11, "necklace"),
                   (12, "bag"), (13, "bracelet"), (14, "dress"), (15, "top"), (16, "bottom"), (17, "shoes"), (18, "socks"))
FRAME_EVENTS = ("tool_hit_start", "tool_hit", "tool_hit_end", "tool_trigger_start", "tool_trigger", "tool_trigger_end",
                "part_hit_start", "part_hit", "part_hit_end", "part_trigger_start", "part_trigger", "part_trigger_end",
                "toy_hit_start", "toy_hit", "toy_hit_end")


def view_rows():
    for view, name in names.VIEWS.items():
        yield row("view_tbl", view, name, view, BACKGROUNDS.get(view, 0),
                  [101] + ICON_SHEETS * (view in ICON_VIEWS) + ARMATURES.get(view, []))


def dressing_events(slot):
    """What a menu cell does to the other parts: a dress takes off top and bottom, and they the dress."""
    off = {TOP: [DRESS], BOTTOM: [DRESS], DRESS: [TOP, BOTTOM]}.get(slot, [])
    return [[303]] + [[306, other + 1] for other in off] + [[307, other + 1] for other in off]


def dressing_tables():
    """One menu cell and one part of the character for each clothing slot (1..12) and make-up slot (13..18)."""
    cells = range(1, 19)
    sounding = {TOP + 1, BOTTOM + 1, DRESS + 1, *range(5, BRACELET + 2), 14, 17}
    return {
        "prop_tbl": [row("prop_tbl", n, 2, n, [[4, n]], [-1] * 4, [], FREE_ITEM) for n in cells],
        "dressup_prop_tbl": [row("dressup_prop_tbl", n, n - 1 if n <= 12 else -1, 0 if n <= 12 else n - 13,
                                 dressing_events(n - 1) if n in sounding else []) for n in cells],
        "monster_tbl": [row("monster_tbl", n, 6, names.CLOTH_SLOTS[n - 1] if n <= 12 else f"make-up {n - 13}", [0] * 4, [0] * 5,
                            [[200], [201]], [-1, 1011, -1]) for n in cells],
    }


def event_rows(events):
    def level(number, name):
        return row("census_event_tbl", number, name, 0, *["null"] * 5)

    for number in range(1, 7):
        yield level(number, f"customer_level_{number}")
    yield level(7, "special_customer")
    for number in range(8, 26):
        yield level(number, f"course_{number - 7}")
    for number in names.LEVELS:
        yield level(29 + number, f"level_{number}")
    for number, (kind, name, key, values) in events.items():
        yield row("census_event_tbl", int(number), name, kind, key, *(values + ["null"] * 4)[:4])


def tables(records, events):
    kinds = {"bool": 0, "int": 1, "text": 3}
    sounds = [(i, file, 0, True) for i, file in names.MUSIC.items()]
    sounds += [(i, file, 1, i in names.LOOPING_EFFECTS) for i, file in names.EFFECTS.items()]
    return {
        "langues_tbl": [row("langues_tbl", n, False, "") for n in range(1, 20)],
        "notification_tbl": [row("notification_tbl", n, kind, time, 23321 + i, 23331 + i)
                             for i, (n, kind, time) in enumerate(((1, 1, 19), (4, 0, 0), (5, 0, 0)))],
        "load_res_tbl": [row("load_res_tbl", i, file.rpartition("/")[2].partition(".")[0], kind, file)
                         for i, (kind, file) in sorted(names.RESOURCES.items())],
        "view_tbl": list(view_rows()),
        "ani_tbl": [row("ani_tbl", i, f"{file.rpartition('/')[2].partition('.')[0]} {play}", kind, file, part, play)
                    for i, (kind, file, part, play) in sorted(names.ANIMATIONS.items())],
        "record_tbl": [row("record_tbl", i, name, kinds[kind]) for i, (name, kind) in enumerate(records, 1)],
        "census_event_tbl": list(event_rows(events)),
        "audio_tbl": [row("audio_tbl", i, f"{file} {i}", file, kind, loops) for i, file, kind, loops in sorted(sounds)],
        "texture_tbl": [row("texture_tbl", i, res.rpartition("/")[2], res, kind, [])
                        for i, (res, kind) in sorted(names.TEXTURES.items())],
        "particle_tbl": [row("particle_tbl", 1, "super_glow", "particle/super_glow.plist")],
        "frames_event_tbl": [row("frames_event_tbl", i, name) for i, name in enumerate(FRAME_EVENTS, 1)],
        "spine_formation_tbl": [row("spine_formation_tbl", i, kind, slot, slot)
                                for i, (kind, slot) in enumerate(FORMATION_SLOTS, 1)],
        **dressing_tables(),
    }
