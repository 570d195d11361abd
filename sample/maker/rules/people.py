"""Who appears in the game and what they wear: outfits, roles, regular and special customers."""

from maker.rules.campaign import CHAPTERS, GARMENT_LEVELS, chapter_of, theme_of
from maker.rules.clothes import BAG, BRACELET, DRESS, EARRINGS, GLASSES, HAIR, HEADWEAR, NECKLACE, SHOES, SOCKS, TOP, BOTTOM, find
from maker.rules.economy import FREE_ITEM
from maker.rules.schema import row

PLAYER, CUSTOMER, TRAINER, VISITOR = 1, 2, 3, 4
ROLES = ("player", "customer", "trainer", "visitor", "spare", "mannequin")
BUDGETS = ([2100, 2100], [3000, 2100], [3500, 3000])
SPECIAL_BUDGET = 4000
COURSE_PAIRS = range(96)
# A level there asks for one special dress, and what it pushes off would change how she is judged.
CHAPTERS_BEGUN_IN_A_DRESS = {chapter_of(level) for level in GARMENT_LEVELS}


def face(number):
    """Six make-up ids by slot; neighbours in number look different."""
    return [number % 3 + 1, 19 + 3 * number % 10, 29 + 7 * number % 10, 9 + 3 * number % 10, 4 + 2 * number % 5,
            39 + 7 * number % 10]


def outfit(theme, tier, slots, hair=None):
    """Twelve cloth ids by slot, 0 for nothing. hair: (theme, tier) when it is not of the outfit."""
    clothes = [find(slot, theme, tier) if slot in slots else 0 for slot in range(12)]
    clothes[HAIR] = find(HAIR, *(hair or (theme, tier)))
    return clothes


def richer(number, level):
    """The slots of an outfit: a dress, or top and bottom; from level to level more beside them."""
    base = [DRESS, SHOES] if number % 2 else [TOP, BOTTOM, SHOES]
    more = [[HEADWEAR, SOCKS, BAG], [GLASSES, BAG, BRACELET], [EARRINGS, NECKLACE, HEADWEAR]][number % 3]
    return base + more[:level]


def trainer(course, pair, side):
    """Her character's id, in course 2 or 3."""
    return 100 * course - 99 + 200 * (pair // 48) + 2 * (pair % 48) + side


def course_pair(pair):
    """(slot, theme, tiers of the left and of the right garment) of a question "who has the finer one"."""
    slot = (DRESS, TOP, SHOES, BAG, NECKLACE, HEADWEAR)[pair % 6]
    theme = (1, 3, 2, 4, 6, 5)[(pair + pair // 6) % 6]
    low, high = ((0, 3), (0, 2), (1, 3), (1, 2))[pair // 12 % 4]
    return slot, theme, (low, high) if pair * 5 % 7 < 4 else (high, low)


def unlike_themes(theme):
    """The themes whose colour nobody takes for this one's, the far ones first."""
    alike = {t for hues in ((1, 2, 9), (4, 5, 6), (7, 8, 10), (2, 8), (3,)) if theme in hues for t in hues}
    return [t for t in ((theme + step - 1) % 10 + 1 for step in (5, 3, 8, 1, 7, 2, 4, 6, 9)) if t not in alike]


def course_guess(pair):
    """(occasion, index of the one dressed for it, themes of the left and of the right outfit)"""
    theme, right = pair % 10 + 1, pair * 5 % 7 % 2
    other = unlike_themes(theme)[pair // 10 % 6]
    return theme, right, (theme, other) if right == 0 else (other, theme)


def character_rows():
    def person(number, name, role, clothes, makeup=None):
        return row("character_tbl", number, name, role, clothes, makeup or face(number))

    yield person(1, "player", PLAYER, [1, 2, 3, 0, 5, 0, 0, 0, 0, 0, 0, 0], [1, 19, 29, 9, 4, 39])
    for c in range(1, 10):                         # a regular customer keeps her hair and face; the simplest hair is the player's
        theme = (c + 4) % 10 + 1
        for level in (1, 2, 3):
            yield person(7 + 3 * c + level, f"customer {c} level {level}", CUSTOMER,
                         outfit(theme, level - 1, richer(c, level), hair=(theme, c % 3 or 2)), face(c))
    for s, theme in enumerate((3, 5, 6), 1):
        yield person(40 + s, f"special customer {s}", CUSTOMER,
                     outfit(theme, 3, [DRESS, SHOES, HEADWEAR, EARRINGS, NECKLACE, BAG]), face(9 + s))
    for c in range(1, 11):
        clothes = [DRESS, SHOES] if c in CHAPTERS_BEGUN_IN_A_DRESS else [TOP, BOTTOM, SHOES]
        other_theme = theme_of(CHAPTERS[c][1] + 1)     # what she wears already doesn't count for a level, so none asks for it
        yield person(50 + c, f"player in chapter {c}", PLAYER, outfit(other_theme, 0, clothes), face(0))
    for c in range(1, 11):
        clothes = outfit(1, 3, [DRESS, SHOES, HEADWEAR, NECKLACE]) if c == 10 else outfit((c + 1) % 10 + 1, 1 + c % 2, richer(c, 2))
        yield person(60 + c, f"visitor of chapter {c}", VISITOR, clothes, face(12 + c))
    for pair in COURSE_PAIRS:
        slot, theme, tiers = course_pair(pair)
        for side, tier in enumerate(tiers):
            finery = [HEADWEAR, BAG, NECKLACE, EARRINGS, BRACELET] if tier == max(tiers) else []    # so that it shows who is finer
            slots = [SHOES, slot] + ([] if slot == DRESS else [TOP, BOTTOM]) + finery
            yield person(trainer(2, pair, side), f"course 2 pair {pair + 1}", TRAINER, outfit(theme, tier, slots),
                         face(pair + side))
    for pair in COURSE_PAIRS:
        for side, theme in enumerate(course_guess(pair)[2]):
            tier = (pair // 16 + pair // 48) % 3
            yield person(trainer(3, pair, side), f"course 3 pair {pair + 1}", TRAINER,
                         outfit(theme, tier, richer(pair + side, tier + 1)), face(pair + 5 * side + 1))


def role_rows():
    for number, name in enumerate(ROLES, 1):
        yield row("role_tbl", number, name, [], [-1, -1, -1, -1, 1001, 1002, 1003, -1, 1004, 1005], list(range(1001, 1011)),
                  1, FREE_ITEM)


def management_rows():
    for c in range(1, 10):
        levels = (1, 2, 3)
        draws = [[15 + 6 * (c - 1) + 2 * (level - 1) + i for i in (0, 1)] for level in levels]
        yield row("management_tbl", c, 20300 + c, 20310 + c, 1230 + c, [[c, c % 10 + 1], [10 + c, 20 + c], [30 + c, 40 + c]],
                  [6, 9, 12], [[20386 + draw for draw in pair] for pair in draws],
                  [[7 + 3 * c + level] * 2 for level in levels], [[97 + 3 * c + level] * 2 for level in levels],
                  BUDGETS, draws, 5 + c)


def special_rows():
    for s in range(1, 4):
        orders = range(3 * s - 2, 3 * s + 1)
        yield row("management_spacial_tbl", s, 20320 + s, 20330 + s, 1240 + s, [130 + i for i in orders],
                  [20460 + i for i in orders], [40 + s] * 3, [130 + i for i in orders], [SPECIAL_BUDGET] * 3)


def tables():
    return {"character_tbl": list(character_rows()), "role_tbl": list(role_rows()),
            "management_tbl": list(management_rows()), "management_spacial_tbl": list(special_rows())}
