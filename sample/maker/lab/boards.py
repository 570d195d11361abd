"""The reward view, the mission board, and room tasks for it to show."""

from maker.rules.economy import FREE_ITEM

COMMON_SHEET, TASK_DRAWS = 101, 5
USE_ITEM, MORE_GAMES, SHARE, RATE = 3, 5, 6, 7
REWARD, COOL_DOWN = 7, 30
FIRST_DRAW = 511
# Name, kind, the values to match and a last one that is not matched.
TASKS = (("share the game", SHARE, [1]), ("look at more games", MORE_GAMES, [1]), ("rate the game", RATE, [1]),
         ("use the first prop", USE_ITEM, [FREE_ITEM, 1]))


def add(lab):
    lab.view(11, "RewardView", [COMMON_SHEET])
    lab.view(13, "MissionView", [COMMON_SHEET])
    lab.armatures("boards", {514: ("title", "play"), 516: ("shower", "few"), 517: ("shower", "many"), 519: ("shower", "most")})
    for i, (name, kind, values) in enumerate(TASKS):
        lab.put("random_tbl", FIRST_DRAW + i, name, TASK_DRAWS, 1, 10, 3, 10)
        lab.put("mission_tbl", i + 1, name, kind, values, COOL_DOWN, FIRST_DRAW + i, REWARD, 0)
