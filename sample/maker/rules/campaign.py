"""Dress orders, and the campaign: chapters, levels with their goals and rewards, and who speaks in the stories."""

from maker.rules.clothes import (ACHIEVEMENT, BAG, BOTTOM, BRACELET, CLOTHES, DRESS, EARRINGS, FROM_LEVEL, GAME_THEMES, GLASSES, HAIR,
                                 HEADWEAR, NECKLACE, SHOES, SOCKS, TOP, find)
from maker.rules.economy import level_draws
from maker.rules.names import LEVELS
from maker.rules.schema import row

WHOLE_OUTFIT, SLOTS, GARMENTS = 1, 2, 3
GARMENT_LEVELS = (21, 42, 63)
# Slots that the levels ask for in turn; none is a whole outfit. A theme comes again every ten levels: in the middle of the
# campaign with other slots each time, so that there is something new to wish for.
USUAL_SLOTS = ([DRESS, BAG, HEADWEAR], [], [TOP, BOTTOM, SHOES, SOCKS], [], [DRESS, SHOES])
OTHER_SLOTS = ([DRESS, EARRINGS, NECKLACE], [TOP, BOTTOM, HAIR], [DRESS, SHOES, BRACELET], [TOP, BOTTOM, BAG, GLASSES])
LEVELS_WITH_OTHER_SLOTS = range(25, 61)
# What is recommended for a whole outfit: the first five, and from level 21 on two more every twenty levels.
WHOLE_OUTFIT_SLOTS = (DRESS, SHOES, HAIR, BAG, HEADWEAR, EARRINGS, NECKLACE, SOCKS, BRACELET, GLASSES)
# The last level that recommends garments of at most so many stars: the shop sells finer ones only after it.
LAST_LEVEL_BY_STARS = {1: 1, 2: 3, 3: 14, 4: 28, 5: LEVELS[-1]}
# First and last level of each chapter, and how many S grades earn its rewards.
CHAPTERS = {1: (1, 5, [1, 3, 5]), 2: (6, 14, [3, 6, 9]), 3: (15, 21, [3, 6]), 4: (22, 28, [2, 4, 7]), 5: (29, 35, [2, 4, 7]),
            6: (36, 42, [2, 4, 7]), 7: (43, 49, [2, 4, 7]), 8: (50, 56, [2, 4, 7]), 9: (57, 63, [2, 4, 7]), 10: (64, 70, [2, 4, 7])}
SUPER_CHAPTERS = (9, 10)
# Levels that give a garment for an S. A pass brings one garment, so the others give the rest; two give both, the second at the
# next pass.
S_GARMENT_LEVELS = (*range(6, 67, 6), 70)
TWO_GARMENT_LEVELS = (60, 66)
# Special customers' orders: theme, a garment for coins, one for stamps, each as (slot, tier). Either pleases her, and the way
# to the shop leads to the first: the one that is for sale from the first day on.
SPECIAL_ORDERS = ((4, (HAIR, 0), (DRESS, 2)), (4, (HEADWEAR, 0), (DRESS, 3)), (4, (BAG, 0), (DRESS, 2)),
                  (8, (HAIR, 0), (DRESS, 2)), (8, (HEADWEAR, 0), (DRESS, 2)), (8, (BAG, 0), (DRESS, 2)),
                  (2, (HEADWEAR, 1), (DRESS, 3)), (2, (SHOES, 1), (TOP, 3)), (2, (SHOES, 1), (BOTTOM, 3)))
# The ground of the level map by chapter, and what each level mixes into it.
GROUNDS = ((166, 218, 146), (250, 218, 150), (134, 198, 124), (186, 222, 136), (214, 196, 178), (96, 140, 172), (182, 222, 162),
           (222, 238, 250), (104, 84, 176), (232, 208, 246))
TINTS = ((255, 226, 110), (110, 210, 220), (255, 170, 150), (120, 220, 140), (170, 150, 250))


def chapter_of(level):
    return next(chapter for chapter, (first, last, _) in CHAPTERS.items() if first <= level <= last)


def theme_of(level):
    return (level - 1) % 10 + 1


def order_of(level):
    """Orders 131 to 139 are the special customers'."""
    return level + (60 if level <= 70 else 69)


def asked_slots(level):
    """Slots that the level's order names; none for a whole outfit."""
    if level in GARMENT_LEVELS:
        return [DRESS, SHOES]
    usual = {1: [DRESS], 2: [TOP, BOTTOM]}.get(level, USUAL_SLOTS[level % 5])
    return OTHER_SLOTS[(level // 10 + level % 10) % 4] if usual and level in LEVELS_WITH_OTHER_SLOTS else usual


def recommended(level):
    """For each slot that the order needs, the best garment of its theme that the player can have by then."""
    most_stars = min(stars for stars, last in LAST_LEVEL_BY_STARS.items() if level <= last)
    theme = theme_of(level)
    best = {}
    for cloth in CLOTHES.values():
        if cloth.theme == theme and cloth.on_shelf and cloth.unlock != ACHIEVEMENT and cloth.stars <= most_stars:
            if cloth.slot not in best or cloth.stars > best[cloth.slot].stars:
                best[cloth.slot] = cloth
    return [best[slot].id for slot in asked_slots(level) or WHOLE_OUTFIT_SLOTS[:5 + (level - 1) // 20 * 2]]


def objective(level):
    """The scores for C, B, A and S: free clothes reach C and mostly B, what is recommended earns an S."""
    theme = theme_of(level)
    free = sum(CLOTHES[find(slot, theme)].score(theme) for slot in asked_slots(level) or [DRESS, SHOES])
    best = sum(CLOTHES[cloth].score(theme, recommended=True) for cloth in recommended(level))
    b, s = free * 90 // 100, best * 95 // 100
    return [free * 60 // 100, b, (b + s) // 2, s]


def rewards():
    """{level: [garment, garment for an S]}, 0 for none. Each garment that only levels give is given by one of them."""
    garments = iter([cloth.id for cloth in CLOTHES.values() if cloth.source == FROM_LEVEL])
    given = {level: [0, 0] for level in LEVELS}
    plain_levels = [level for level in range(1, 71) if level not in S_GARMENT_LEVELS or level in TWO_GARMENT_LEVELS]
    for reward, levels in enumerate((plain_levels, S_GARMENT_LEVELS)):
        for level in levels:
            given[level][reward] = next(garments)
    return given


def ground_colour(chapter, number):
    tint = TINTS[(number - 1) % len(TINTS)]
    return tuple(round(ground + (other - ground) * 0.11) for ground, other in zip(GROUNDS[chapter - 1], tint))


def level_rows():
    given = rewards()
    for n in LEVELS:
        c = chapter_of(n)
        number = n - CHAPTERS[c][0] + 1
        items = [cloth and CLOTHES[cloth].item for cloth in given[n]]
        yield row("level_tbl", n, 2 if c in SUPER_CHAPTERS else 1, c, number, 20100 + n, 1300 + n, ground_colour(c, number),
                  recommended(n), recommended(n), items, level_draws(n), 50 + c, order_of(n), 20200 + n, 20010 + c, 60 + c, n, objective(n), 1)


def chapter_rows():
    for c, (first, last, s_rewards) in CHAPTERS.items():
        scenery = [1258 + 3 * c, 1259 + 3 * c, 1260 + 3 * c]
        yield row("chapter_tbl", c, 2 if c in SUPER_CHAPTERS else 1, 20000 + c, 1250 + c, scenery, 1290 + c,
                  1101 + (c - 1) % 3, list(range(first, last + 1)), 0 if c in (1, 9) else c - 1, s_rewards,
                  20, 300 + 100 * c, 1 if c == 3 else 3)


def order_rows():
    def order(number, kind, parameters, theme):
        return row("dress_mission_tbl", number, f"order {number}", kind, parameters, GAME_THEMES[theme])

    by_tens = ((SLOTS, [DRESS]), (WHOLE_OUTFIT, []), (SLOTS, [TOP, BOTTOM]), (SLOTS, [DRESS, SHOES, BAG]),
               (SLOTS, [DRESS, HEADWEAR, NECKLACE]), (SLOTS, [EARRINGS, NECKLACE]))
    for i in range(60):
        yield order(i + 1, *by_tens[i // 10], i % 10 + 1)
    for n in LEVELS:
        if n in GARMENT_LEVELS:
            yield order(order_of(n), GARMENTS, recommended(n), theme_of(n))
        else:
            slots = asked_slots(n)
            yield order(order_of(n), SLOTS if slots else WHOLE_OUTFIT, slots, theme_of(n))
    for i, (theme, *garments) in enumerate(SPECIAL_ORDERS):
        yield order(131 + i, GARMENTS, [find(slot, theme, tier) for slot, tier in garments], theme)
    for number in range(max(140, order_of(LEVELS[-1]) + 1), 213):
        yield order(number, WHOLE_OUTFIT, [], number % 10 + 1)


def story_rows(strings):
    """A story's lines are the texts that stand from its first id on; the visitor begins, then they take turns."""
    firsts = {n: 20991 + 10 * n for n in LEVELS}
    firsts.update({story: 22001 + 10 * (story - 101) for story in [*range(101, 128), *range(131, 140)]})
    for story, first in firsts.items():
        lines = [text for text in range(first, first + 10) if text in strings]
        yield row("story_tbl", story, [2 - i % 2 for i in range(len(lines))], lines)


def tables(strings):
    return {"level_tbl": list(level_rows()), "chapter_tbl": list(chapter_rows()), "dress_mission_tbl": list(order_rows()),
            "story_tbl": list(story_rows(strings))}
