"""Dragged tools, a model part of every kind, a toy and a painting, on a bench to try them at.

The rows do one plain thing each; tests give them the events of the behaviour that they look at.
tests/Classes/GameObject/Bench.h knows these numbers.
"""

from maker.drawings.brush import box, oval, svg
from maker.rules.clothes import COINS, VIDEO
from maker.rules.economy import CONSUMABLE, FREE_ITEM, FREE_PRICE, PERMANENT, TEMPORARY, TOOL as TOOL_ITEM
from maker.rules.names import FRAME

MOVEMENTS = dict(enumerate(("idle", "touch", "trigger", "hit", "release", "done", "action"), 601))
IDLE, TOUCH, TRIGGER, HIT, RELEASE, DONE, ACTION = MOVEMENTS
BUBBLES = {220: "floats", 221: "pops", 222: "special_floats", 223: "special_pops"}
RED, BLUE, WHITE, GLASS, SHEET, BLUE_SHEET, BRUSH, CELL_FRAME = range(9001, 9009)
TEXTS = dict(enumerate(("handle", "face", "marks", "Particle_trail", "mouth"), 30001))
HANDLE, FACE, MARKS, TRAIL, MOUTH = TEXTS
SOUNDS = [611, 3, 4, 5]    # the first loops

PROP, PART = range(9, 13), range(5, 13)
PEN, TOOL, OTHER_TOOL, ANIMATED_TOOL = PROP
PLAIN, DRAGGED, LIVELY, OTHER_LIVELY, SKIN, BOARD, HIDDEN, SLOT = PART
HITS, TAKES_TOUCHES = [50], [[53], [54], [55]]
AROUND = [-50, -50, 100, 100]
NOWHERE = [0] * 4
# The game counts its shop items and prices, so these take the places of the last decorations.
FIRST_ITEM, PRICE = 541, 516


def pictures(lab):
    def plain(texture, name, color, width=100, height=100, more=""):
        lab.picture(texture, name, svg(width, height, box(0, 0, width, height, 0, color, more=more)), width, height)

    plain(RED, "red", "#FF0000")
    plain(BLUE, "blue", "#0000FF")
    plain(WHITE, "white", "#FFFFFF")
    plain(GLASS, "glass", "#FFFFFF", more='opacity="0"')
    plain(SHEET, "sheet", "#FF0000", 400, 300)
    plain(BLUE_SHEET, "blue_sheet", "#0000FF", 400, 300)
    lab.picture(BRUSH, "brush", svg(40, 40, oval(20, 20, 20, fill="#FFFFFF")), 40, 40)
    lab.put("texture_tbl", CELL_FRAME, "cell", "cell", FRAME, [])


def props(lab):
    def tool(number, target, own_events, area, shown, movements, events):
        lab.put("prop_tbl", number, 1, number, [[4, target]], SOUNDS, [[0], HITS, *TAKES_TOUCHES, *own_events], FREE_ITEM)
        lab.put("handler_prop_tbl", number, "", area, shown, NOWHERE, movements, events, [])

    still, whole = [0] * 6, [0, 0, 100, 100]
    tool(PEN, BOARD, [], NOWHERE, whole, still, [[310, BOARD, 0]])
    tool(TOOL, LIVELY, [], NOWHERE, whole, still, [[119, 6]])
    tool(OTHER_TOOL, OTHER_LIVELY, [], NOWHERE, whole, still, [[119, 6]])
    tool(ANIMATED_TOOL, LIVELY, [[52, HANDLE]], AROUND, AROUND, [IDLE, TOUCH, TRIGGER, HIT, RELEASE, DONE], [[119, 2]])


def shop_items(lab):
    """One for each way in which a tool can be locked."""
    ways = [(unlock, PERMANENT) for unlock in (1, 2, 3, 4, *range(6, 13))] + [(COINS, TEMPORARY), (COINS, CONSUMABLE)]
    lab.put("economy_tbl", PRICE, "tool", 1, 100, 0, 2, 0)
    for number, (unlock, limit) in enumerate(ways, FIRST_ITEM):
        lab.put("shop_tbl", number, TOOL_ITEM, TOOL, 0, unlock, limit, FREE_PRICE if unlock == VIDEO else PRICE, 0)


def parts(lab):
    def part(number, kind, name, area, movements, events):
        lab.put("monster_tbl", number, kind, name, area, movements, events, [6, 7, 12])

    still, moving = [0] * 5, [TRIGGER, IDLE, ACTION, HIT, DONE]
    part(PLAIN, 0, "plain", AROUND, moving,
         [[5], [10, HANDLE], [12], [14, FACE, 1], [17, LIVELY], [19, MARKS, 2, 1], [20, FACE], [21, HANDLE, CELL_FRAME]])
    part(DRAGGED, 1, "dragged", AROUND, moving, [[5], [6], [7], [400, TOOL], [401]])
    part(LIVELY, 2, "hit twice", AROUND, moving, [[107, 2]])
    part(OTHER_LIVELY, 2, "triggered twice", AROUND, moving, [[101, OTHER_TOOL], [115, 2]])
    part(SKIN, 3, "picture", NOWHERE, still, [[200], [201]])
    part(BOARD, 4, "board", NOWHERE, still, [[300, 0, BRUSH, BRUSH]])
    part(HIDDEN, 5, "hidden", NOWHERE, moving, [[500, TOOL, 1, 1]])
    part(SLOT, 6, "slot", AROUND, still, [[107, 2], [600, MOUTH, 1], [601, MOUTH]])


def add(lab):
    pictures(lab)
    props(lab)
    shop_items(lab)
    parts(lab)
    for number, text in TEXTS.items():
        lab.put("string_tbl", number, text)
    lab.layout("bench")
    lab.armatures("tools", {**{number: ("lab", name) for number, name in MOVEMENTS.items()},
                            **{number: ("bubble", name) for number, name in BUBBLES.items()}})
    lab.put("good_tbl", 1, "toy", AROUND, [IDLE, TOUCH, RELEASE, TRIGGER, HIT, DONE], [[100, HANDLE]], [3, 4, 611, 5], 5, FREE_ITEM, 0)
    lab.put("painting_tbl", 1, "sheet", SHEET, [RED, BLUE], FREE_ITEM)
