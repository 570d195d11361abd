"""Shop items, prices, weighted draws, and what is bought or collected in the shop room."""

from maker.rules.clothes import (CLOTHES, COINS, LOCKED_MAKEUPS, OWNED, STAMPS, VIDEO, makeup_icon, makeup_unlock)
from maker.rules.names import LEVELS, MAKEUPS
from maker.rules.schema import row

# Kinds of objects behind a shop item.
PACK, TOOL, CLOTH, DECORATION, MAKEUP = 0, 3, 10, 11, 14
STORE_PURCHASE = 5
PERMANENT, TEMPORARY, CONSUMABLE = 1, 2, 3
DECORATIONS, GRADES = range(1, 21), (1, 2, 3)
FREE_ITEM, FREE_PRICE = 556, 517
DECORATION_STAMPS = {1: (2, 3, 4, 5), 2: (6, 9, 12, 15), 3: (10, 15, 20, 25)}


def shop_rows():
    def item(number, kind, thing, unlock, limit, price, icon):
        return row("shop_tbl", number, kind, thing, 0, unlock, limit, price, icon)

    for pack in range(1, 7):
        yield item(pack, PACK, pack, STORE_PURCHASE, CONSUMABLE, pack, 0)
    for c in CLOTHES.values():
        yield item(c.item, CLOTH, c.id, c.unlock, PERMANENT, c.price, 2000 + c.id)
    for m in MAKEUPS:
        by_video = makeup_unlock(m) == VIDEO
        yield item(447 + m, MAKEUP, m, makeup_unlock(m), TEMPORARY if by_video else PERMANENT,
                   FREE_PRICE if by_video else 456 + m, makeup_icon(m))
    for grade in GRADES:
        for d in DECORATIONS:
            yield item(475 + 20 * grade + d, DECORATION, d, STAMPS, PERMANENT, 500 + 4 * grade + (d + 4) // 5,
                       1040 + 20 * grade + d)
    yield item(FREE_ITEM, TOOL, 1, OWNED, PERMANENT, FREE_PRICE, 0)


def economy_rows():
    def price(number, name, pay_coins=0, get_coins=0, pay_stamps=0, get_stamps=0):
        return row("economy_tbl", number, name, 1, pay_coins, get_coins, pay_stamps, get_stamps)

    for i, coins in enumerate((5000, 30000, 200000)):
        yield price(1 + i, f"coin pack {i + 1}", get_coins=coins)
    for i, stamps in enumerate((20, 120, 300)):
        yield price(4 + i, f"stamp pack {i + 1}", get_stamps=stamps)
    yield price(7, "online reward", get_coins=200)
    for i, stamps in enumerate((5, 10, 15)):
        yield price(8 + i, f"S reward {i + 1}", get_stamps=stamps)
    yield price(11, "reward already owned", get_coins=1000, get_stamps=5)
    for i, stamps in enumerate((5, 10, 20, 40)):
        yield price(12 + i, f"turnover reward {i + 1}", get_stamps=stamps)
    for c in CLOTHES.values():
        yield price(c.price, f"cloth {c.id}", c.coins, c.worth, c.stamps, 5)
    for m in MAKEUPS:
        yield price(456 + m, f"make-up {m}", get_stamps=3)
    for grade in GRADES:
        for i, stamps in enumerate(DECORATION_STAMPS[grade]):
            yield price(501 + 4 * grade + i, f"decoration {5 * i + 1} to {5 * i + 5} at grade {grade}", pay_stamps=stamps)
    yield price(FREE_PRICE, "free")


def level_draws(level):
    """What decides about the level's garment and about the one for an S."""
    return [68 + level, 138 + level] if level <= 70 else [67 + 2 * level, 68 + 2 * level]


def random_rows():
    draws = {5: ("need items", 1, 1, 10, 3, 10)}
    for c in range(1, 10):
        draws[5 + c] = (f"customer {c}", 9, 1, 100, 10 + c, 100)
        for order in range(6):
            draws[15 + 6 * (c - 1) + order] = (f"customer {c} level {order // 2 + 1} order {order % 2 + 1}", 0, 1, 100, 50, 100)
    for level in LEVELS:
        for draw, reward in zip(level_draws(level), ("reward", "S reward")):
            draws[draw] = (f"level {level} {reward}", 0, 1, 3, 3, 3)    # hits each time
    for number in range(1, 515):
        yield row("random_tbl", number, *draws.get(number, ("spare", number % 5 + 1, 1, 10, 3, 10)))


def room_tables():
    grades = [(3, 20, 3, 3, 14400), (4, 15, 4, 5, 10800), (5, 10, 5, 8, 7200)]
    return {
        "room_tbl": [row("room_tbl", n, f"room {n}", FREE_ITEM, 0) for n in range(1, 7)],
        "tessaray_grade_tbl": [row("tessaray_grade_tbl", g, g, *numbers, 1203 + g, 1200 + g)
                               for g, numbers in enumerate(grades, 1)],
        "decorate_tbl": [row("decorate_tbl", d, f"decoration {d}", [1000 + d, 1020 + d, 1040 + d], [495 + d, 515 + d, 535 + d])
                         for d in DECORATIONS],
        "surrounding_tbl": [row("surrounding_tbl", n, f"scenery {n}", [1120 + n, 1138 + n, 1156 + n]) for n in range(1, 19)],
    }


def tables():
    return {"shop_tbl": list(shop_rows()), "economy_tbl": list(economy_rows()), "random_tbl": list(random_rows()),
            **room_tables()}
