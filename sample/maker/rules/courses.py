"""The four practice courses, their questions, and the colouring pages."""

from maker.rules.clothes import BAG, BOTTOM, CLOTHES, DRESS, HEADWEAR, SHINY, SHOES, STARRY, TOP, find
from maker.rules.economy import FREE_ITEM
from maker.rules.people import COURSE_PAIRS, course_guess, course_pair, trainer, unlike_themes
from maker.rules.schema import row

ROWS = range(1, 37)
SETS = [1, 3, 4] * 12                      # questions of each row
QUESTIONS = range(sum(SETS))
TESTED = (DRESS, TOP, SHOES, BOTTOM, BAG, HEADWEAR)
ODD_ONES = {47: (DRESS, 8, 3), 95: (TOP, 4, 9)}        # slot, theme of the three, theme of the odd one
NEEDED = ([8, 16, 24, 40, 60, 80],) * 3 + ([3, 6, 9, 12, 15, 22],)    # a page's points can be earned only once
PERKS = ([0, 100, 200, 300, 400, 500], [0, 3, 6, 9, 12, 15], [0, 1, 2, 3, 4, 5], [0, 5, 10, 15, 20, 25])
TO_COLOUR = (5, 4, 4, 5, 5, 5, 3, 6, 5, 3, 5, 5)       # about a third of each page; all of it still brings a daily task's 10 points
PALETTE = ((237, 85, 101), (252, 134, 74), (255, 206, 84), (160, 212, 104), (72, 207, 173), (79, 193, 233), (93, 156, 236),
           (172, 146, 236), (236, 135, 192), (192, 132, 92), (255, 218, 196), (250, 250, 250))


def grade_rows():
    # The questions of two grades each: a quick player answers the sixteen of one within the minute.
    levels = [[half + 3 * rows + i for rows in (first, first + 1) for half in (0, 18) for i in (1, 2, 3)] for first in (0, 1, 2, 3, 4, 4)]
    for course, (needed, perk) in enumerate(zip(NEEDED, PERKS), 1):
        yield row("course_grade_tbl", course, needed, [3, 3, 4, 4, 5, 5], [60, 60, 55, 55, 50, 50], perk, levels)


def sets_of(questions):
    """Deals the questions to the rows."""
    questions = iter(questions)
    return [[next(questions) for _ in range(size)] for size in SETS]


def garment_question(number):
    """(describing text, keyword or 0, four garments, index of the right one)"""
    slot, right, theme = TESTED[number // 2 % 6], (number * 7 // 3 + number // 12) % 4, (number * 3 + number // 10) % 10 + 1
    if number in ODD_ONES:                 # three of a kind and one that is not
        slot, theme, odd = ODD_ONES[number]
        clothes = [find(slot, theme, tier) for tier in (0, 1, 2)]
        return 23250, 0, clothes[:right] + [find(slot, odd, 1)] + clothes[right:], right
    by_occasion = number % 2 == 0
    if slot == BOTTOM and not by_occasion:     # "shiny bottoms" would make children laugh
        slot, theme = (TOP, SHOES, BAG, HEADWEAR, DRESS)[number // 12 % 5], (theme + 1) % 10 + 1
    # A sparkle and a star look alike.
    themes = [theme, *(t for t in unlike_themes(theme) if by_occasion or
                       {CLOTHES[find(slot, t, 1)].pattern, CLOTHES[find(slot, theme, 1)].pattern} != {STARRY, SHINY})][:4]
    # In one tier the themes differ in colour and in pattern. The second tier's only tag is the pattern: several read badly.
    tier = 1 if not by_occasion else 0 if number < 6 else 1 + number // 48
    clothes = [find(slot, t, tier) for t in themes]
    clothes[0], clothes[right] = clothes[right], clothes[0]
    if by_occasion:
        return 23211 + number // 2 % 20, 23200 + themes[0], clothes, right
    return 23231 + number // 2 % 19, 0, clothes, right


def question_rows():
    for number, group in zip(ROWS, sets_of(map(garment_question, QUESTIONS))):
        yield row("course01_tbl", number, *map(list, zip(*group)))


def finer_rows():
    for number, group in zip(ROWS, sets_of(COURSE_PAIRS)):
        clothes = [[find(slot, theme, tier) for tier in tiers] for slot, theme, tiers in map(course_pair, group)]
        yield row("course02_tbl", number, [[trainer(2, p, side) for side in (0, 1)] for p in group], clothes)


def guess_rows():
    for number, group in zip(ROWS, sets_of(COURSE_PAIRS)):
        guesses = [course_guess(p) for p in group]
        yield row("course03_tbl", number, [23200 + theme for theme, _, _ in guesses],
                  [[trainer(3, p, side) for side in (0, 1)] for p in group], [right for _, right, _ in guesses])


def tables():
    return {
        "course_grade_tbl": list(grade_rows()), "course01_tbl": list(question_rows()),
        "course02_tbl": list(finer_rows()), "course03_tbl": list(guess_rows()),
        "course04_tbl": [row("course04_tbl", page, f"page{page:02}", 23100 + page, 1400 + page, 30 if page > 1 else 0, to_colour)
                         for page, to_colour in enumerate(TO_COLOUR, 1)],
        "painting_color_tbl": [row("painting_color_tbl", i, colour, FREE_ITEM) for i, colour in enumerate(PALETTE, 1)],
    }
