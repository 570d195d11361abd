"""Every garment and every piece of make-up: what it is, what it looks like, what it is worth and how one gets it."""

from dataclasses import dataclass

from maker.rules import names
from maker.rules.schema import row

HAIR, TOP, BOTTOM, DRESS, SHOES, BAG, HEADWEAR, EARRINGS, NECKLACE, SOCKS, GLASSES, BRACELET = range(12)
FORMATIONS = ([8, 9], [17], [18], [16], [19], [14], [10], [12], [13], [20], [11], [15])
BASE_SCORE = (50, 110, 100, 200, 90, 50, 40, 30, 40, 30, 30, 30)
WORTH = (500, 1100, 1000, 2100, 900, 500, 400, 300, 400, 300, 300, 300)
WORTH_BY_STARS = (0, 10, 12, 14, 16, 20)          # tenths
# Themes stand here in the order in which the levels ask for them. The game has numbers of its own: its first three share a
# style, and so do the fifth and the sixth. They are given so that the first seven themes differ in style.
GAME_THEMES = (0, 10, 4, 7, 9, 8, 5, 1, 2, 6, 3)
STYLES = (0, 1, 1, 1, 2, 3, 3, 4, 5, 6, 7)        # by the game's number

# The tags: ten patterns, five trims, three cuts.
(PLAIN, STRIPED, DOTTED, STARRY, FLOWERY, CHECKED, HEARTS, ZIGZAG, LEAFY, SHINY,
 RIBBON, LACE, PEARLS, BUTTONS, FRILLS, SLIM, WIDE, SWINGING) = range(1, 19)
# What one sees on the pictures, by slot and shape: two shapes a tier, socks have one. The words stand for the garment's own.
PATTERN, TRIM, CUT = "pattern", "trim", "cut"
SEEN = {
    HAIR: ((PLAIN,), (RIBBON,), (), (RIBBON,), (TRIM,), (TRIM,), (TRIM,), (TRIM,)),
    TOP: ((PATTERN,), (PATTERN, RIBBON), (PATTERN,), (PATTERN,), *[(PATTERN, TRIM)] * 4),
    BOTTOM: ((PATTERN,), (PATTERN, RIBBON), (PATTERN,), (PATTERN,), (PATTERN, TRIM), (PATTERN, TRIM),
             (PATTERN, TRIM, CUT), (FLOWERY, TRIM, CUT)),
    DRESS: ((PATTERN, RIBBON), (PATTERN,), (PATTERN,), (PATTERN,), (PATTERN, TRIM), (PATTERN, TRIM), (TRIM, CUT), (PATTERN, TRIM, CUT)),
    SHOES: ((RIBBON,), (), (PATTERN,), (PATTERN,), *[(PATTERN, TRIM)] * 4),
    BAG: ((HEARTS,), (FLOWERY,), (PATTERN,), (PATTERN,), *[(PATTERN, TRIM)] * 4),
    HEADWEAR: ((RIBBON,), (FLOWERY,), (PATTERN,), (PATTERN,), (PATTERN, TRIM), (PATTERN, TRIM), (TRIM,), (PATTERN, TRIM)),
    EARRINGS: ((PATTERN,), (STARRY,), (PLAIN,), (FLOWERY,), (PATTERN,), (HEARTS,), (PEARLS,), (SHINY,)),
    NECKLACE: ((PATTERN,), (HEARTS,), (PEARLS,), (RIBBON,), (PEARLS,), (FLOWERY,), (PEARLS,), ()),
    SOCKS: ((PATTERN,), (STRIPED,), (PATTERN, PEARLS), (PATTERN, RIBBON)),
    GLASSES: ((PLAIN,), (PLAIN,), (PLAIN,), (HEARTS,), (FLOWERY,), (STARRY,), (HEARTS, FLOWERY), (STARRY,)),
    BRACELET: ((PATTERN,), (PEARLS,), (), (FLOWERY,), (PATTERN,), (HEARTS, STARRY), (PEARLS,), (RIBBON,)),
}

# How an item is unlocked.
OWNED, COINS, STAMPS, VIDEO, LEVEL_REWARD, ACHIEVEMENT, GIFT = 0, 1, 2, 4, 7, 8, 9
# Where it comes from.
FROM_START, FROM_GIFT, FROM_ACHIEVEMENT, FROM_REWARD, FROM_LEVEL, FROM_SHOP = range(1, 7)


def style_of(theme):
    return STYLES[GAME_THEMES[theme]]


@dataclass(frozen=True)
class Cloth:
    id: int
    slot: int
    tier: int       # 0..3, the shape
    theme: int      # 1..10, the colours
    stars: int
    pattern: int    # these three as far as the shape shows them
    trim: int
    cut: int        # 0: the usual one
    source: int
    unlock: int

    @property
    def shape(self):
        return self.tier if self.slot == SOCKS else 2 * self.tier + (self.theme + 1) % 2

    @property
    def tags(self):
        own = {PATTERN: self.pattern, TRIM: self.trim, CUT: self.cut}
        return tuple(own.get(tag, tag) for tag in SEEN[self.slot][self.shape])

    # Saved games hold item ids, so these never move: garments after the 441st get the rows behind all others.
    @property
    def item(self):
        return self.id + (6 if self.id <= 441 else 115)

    @property
    def price(self):
        return self.id + (15 if self.id <= 441 else 76)

    @property
    def worth(self):
        """Coins that it brings in a customer's order."""
        return WORTH[self.slot] * WORTH_BY_STARS[self.stars] // 10

    @property
    def coins(self):
        return 0 if self.unlock == STAMPS else self.worth * self.stars

    @property
    def stamps(self):
        return 4 * self.stars if self.unlock == STAMPS else 0

    @property
    def on_shelf(self):
        return self.source != FROM_LEVEL

    def score(self, theme, recommended=False):
        """Points of a level that asks for the theme."""
        style, own = style_of(theme), style_of(self.theme)
        weight = 100 if style == own else 40 if style == own % 7 + 1 else 10
        points = BASE_SCORE[self.slot] * 13 ** (self.stars - 1) * weight // (100 * 10 ** (self.stars - 1))
        return points + 50 * recommended


def _look(slot, tier, theme):
    """(pattern, trim, cut). In one slot and tier the ten themes have ten different patterns, but two plain ones among the simplest."""
    pattern = PLAIN if tier == 0 and theme in (2, 7) else (3 * theme + 4 * tier + slot) % 10 + 1
    return pattern, RIBBON + (theme + slot) % 5, SLIM + (theme + slot) % 3 if tier == 3 else 0


def _way(cloth, slot, tier, theme):
    if (tier in (1, 2) and theme in (5, 10)) or (tier == 3 and theme in (5, 6)):
        return FROM_LEVEL, LEVEL_REWARD
    if theme == 9 and (tier in (1, 2) or (tier == 0 and slot >= HEADWEAR)):
        return FROM_GIFT, GIFT
    if 433 <= cloth <= 441:
        return FROM_ACHIEVEMENT, ACHIEVEMENT
    if tier == 0 and (TOP <= slot <= SHOES or theme == 1 or (slot in (HAIR, BAG) and theme <= 3)):
        return FROM_START, OWNED
    if (tier in (1, 2) and theme in (4, 8)) or (tier == 3 and theme in (2, 4)):
        return FROM_SHOP, STAMPS
    return FROM_SHOP, COINS


def _cloth(cloth):
    slot, group = names.cloth_slot(cloth), (cloth - 1) // 12
    tier, theme = min(group // 10, 3), group % 10 + 1
    stars = (1, 2, 3 if theme % 2 else 4, 5)[tier]
    return Cloth(cloth, slot, tier, theme, stars, *_look(slot, tier, theme), *_way(cloth, slot, tier, theme))


CLOTHES = {cloth: _cloth(cloth) for cloth in names.CLOTHES}


def find(slot, theme, tier=0):
    """The id of the garment; tier 3 knows themes 1 to 6 in all slots."""
    return 12 * (10 * tier + theme - 1) + slot + 1


def cloth_rows():
    for c in CLOTHES.values():
        style = style_of(c.theme)
        pictures = [3000 + c.id, 3500 + c.id] if c.slot == HAIR else [3000 + c.id]
        yield row("cloth_tbl", c.id, f"theme {c.theme} {names.CLOTH_SLOTS[c.slot]} {c.tier + 1}", c.slot, c.tags,
                  BASE_SCORE[c.slot], 50, c.stars, GAME_THEMES[c.theme], style, style % 7 + 1, 100, 40, c.source, c.item,
                  FORMATIONS[c.slot], pictures)


# Make-up. All of it is owned but a few pieces, of which a video gives one.
LOCKED_MAKEUPS = (8, 17, 18, 27, 28, 37, 38, 48)
# The fair, the golden and the dark skin are worth the same.
SKIN_STARS, SKIN_BUFFS = 5, [2, 4]


def makeup_unlock(makeup):
    if makeup not in LOCKED_MAKEUPS:
        return OWNED
    return VIDEO if makeup == 18 else LEVEL_REWARD


def makeup_icon(makeup):
    return (2547 if makeup in names.NOSES else 2500) + makeup


def makeup_rows():
    pictures = {0: (4000, 4010), 3: (4292,), 4: (4197,)}
    for m in names.MAKEUPS:
        slot = names.makeup_slot(m)
        buffs = SKIN_BUFFS if slot == 0 else [(m + 2 * i) % 7 + 1 for i in range(m % 3 + 1)]
        stars = SKIN_STARS if slot == 0 else (m - 1) % 5 + 1
        yield row("makeover_tbl", m, slot, 23000 + m, stars, [100, 200, 400], buffs, [10, 6, 4][:len(buffs)],
                  10, 50, 10, FROM_SHOP if m in LOCKED_MAKEUPS else FROM_START, 447 + m,
                  [1, 2] if slot == 0 else [slot + 2], [first + m for first in pictures.get(slot, (4100,))])
