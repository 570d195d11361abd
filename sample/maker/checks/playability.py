"""Can the game be finished with what the tables give? Money, goals, texts and the tutorials, by calculation."""

from itertools import product

from maker.checks.checks import values_of
from maker.rules import campaign, clothes
from maker.rules.clothes import BOTTOM, CLOTHES, DRESS, HAIR, SHOES, TOP
from maker.rules.economy import CLOTH, FREE_PRICE

FIRST_CHAPTER = 1              # teaches that the theme matters
FIRST_CHEST = 10000            # coins earned on one day
START_COINS, START_STAMPS = 500, 40
STARS_3 = (0.8, 1.2)           # share of the budget, above the first and up to the second
# Texts that the code asks for by number.
CODE_TEXTS = ("1-4 8 11-13 15-24 26 120-204 206-213 215-218 220-224 226-292 398-410 416-452 454-464 600 989-999 "
              "5000-5034 5036-5046 6000-6004 9000-9017 10000-10007 19001")
WITH_NUMBER = "3-4 142-145 226 234-238 255 265-266 269-270 399 407 432-433 441 452 454 463"
FIRST_THEME_TEXT, FIRST_SLOT_TEXT = 194, 243


def _numbers(text):
    for part in text.split():
        first, _, last = part.partition("-")
        yield from range(int(first), int(last or first) + 1)


def theme_of(order):
    return clothes.GAME_THEMES.index(order["Theme"])


class Playability:
    def __init__(self, rows):
        self.mistakes = []
        self.tables = {name: {next(iter(row.values())): row for row in table} for name, table in rows.items()}

    def expect(self, holds, what):
        if not holds:
            self.mistakes.append(what)

    def owned(self, slot, theme):
        """Worth of the garments of a theme that every player has."""
        return [c.worth for c in CLOTHES.values() if (c.slot, c.theme, c.unlock) == (slot, theme, clothes.OWNED)]

    def run(self):
        self._texts()
        self._stories()
        self._wishes()
        self._customers()
        self._levels()
        self._level_garments()
        self._achievements()
        self._questions()
        self._tutorials()
        self._prices()
        return self.mistakes

    def _texts(self):
        texts = self.tables["string_tbl"]
        for number in _numbers(CODE_TEXTS):
            self.expect(texts.get(number, {}).get("Text"),
                        f"string_tbl.json, row {number}: the game shows this text, and it is missing")
        for number in _numbers(WITH_NUMBER):
            text = texts.get(number, {"Text": "#"})["Text"]
            self.expect("#" in text, f"string_tbl.json, row {number}: \"{text}\" has no # for the number")

    def _stories(self):
        texts = self.tables["string_tbl"]
        for story in self.tables["story_tbl"].values():
            lines = [texts[line]["Text"] for line in story["ContextIds"]]
            who = f"story_tbl.json, row {story['ID']}"
            self.expect(2 <= len(lines) <= 4, f"{who}: {len(lines)} lines instead of 2 to 4")
            self.expect(set(story["RoleIds"]) == {1, 2}, f"{who}: both must speak")
            names = sum(line.count("#") for line in lines)
            wanted = 1 if story["ID"] in campaign.LEVELS else 0
            self.expect(names == wanted, f"{who}: the player's name, #, stands there {names} times instead of {wanted}")

    def _wishes(self):
        """What is read while dressing names the theme and each piece of the order."""
        texts = {number: row["Text"] for number, row in self.tables["string_tbl"].items()}
        wishes = [(level["MissionID"], level["TipsID"]) for level in self.tables["level_tbl"].values()]
        for customer in (*self.tables["management_tbl"].values(), *self.tables["management_spacial_tbl"].values()):
            wishes += zip(values_of(customer["MissionIds"]), values_of(customer["TipsIds"]))
        for number, wish in wishes:
            order = self.tables["dress_mission_tbl"][number]
            slots = [CLOTHES[cloth].slot for cloth in order["Parms"]] if order["Type"] == campaign.GARMENTS else order["Parms"]
            named = [FIRST_THEME_TEXT + order["Theme"] - 1, *[FIRST_SLOT_TEXT + slot for slot in slots]]
            for word in [texts.get(text, "") for text in named] + ["whole outfit"] * (not slots):
                self.expect(word in texts[wish], f"string_tbl.json, row {wish}: order {number} asks for \"{word}\" too")

    def _customers(self):
        orders = self.tables["dress_mission_tbl"]
        for customer in self.tables["management_tbl"].values():
            own = {cloth for levels in customer["CharacterIds"] for outfit in levels
                   for cloth in self.tables["character_tbl"][outfit]["ClothTypeIds"] if cloth}
            for level, (ids, budgets) in enumerate(zip(customer["MissionIds"], customer["MissionObjectives"]), 1):
                for number, budget in zip(ids, budgets):
                    who = f"management_tbl.json, row {customer['ID']}, level {level}, order {number}"
                    theme, slots = theme_of(orders[number]), orders[number]["Parms"] or [DRESS, SHOES]
                    self.expect(all(CLOTHES[cloth].theme != theme for cloth in own), f"{who}: she wears that theme already")
                    worth = [self.owned(slot, theme) if level < 3 else [CLOTHES[clothes.find(slot, theme)].worth]
                             for slot in slots]
                    shares = [sum(choice) / budget for choice in product(*worth)]
                    kind = "free" if level < 3 else "simple"
                    self.expect(any(STARS_3[0] < share <= STARS_3[1] for share in shares),
                                f"{who}: no choice of {kind} garments earns three stars of {budget} coins")

    def _levels(self):
        for level in self.tables["level_tbl"].values():
            who = f"level_tbl.json, row {level['ID']}"
            order = self.tables["dress_mission_tbl"][level["MissionID"]]
            theme = theme_of(order)
            slots = [DRESS, SHOES] if order["Type"] != 2 else order["Parms"]
            c, b, a, s = level["Objective"]
            self.expect(c < b < a < s, f"{who}, Objective: {level['Objective']} must rise")
            free = sum(max([clothes.BASE_SCORE[slot] for _ in self.owned(slot, theme)], default=0) for slot in slots)
            self.expect(free >= c, f"{who}, Objective: free clothes bring {free} points and a C needs {c}")
            best = [CLOTHES[cloth] for cloth in level["RecommendClothID"]]
            points = sum(cloth.score(theme, recommended=True) for cloth in best)
            self.expect(points >= s, f"{who}, Objective: recommended clothes bring {points} points and an S needs {s}")
            self.expect(all(cloth.theme == theme and cloth.on_shelf for cloth in best),
                        f"{who}, RecommendClothID: {level['RecommendClothID']} are not all of the theme and for sale")
            self.expect({cloth.slot for cloth in best} >= set(slots), f"{who}, RecommendClothID: a slot of the order is left out")
            self.expect(order["Type"] != 2 or {cloth.slot for cloth in best} <= set(slots),
                        f"{who}, RecommendClothID: the order forbids one of {level['RecommendClothID']}")
            self.expect(set(level["DisplayClothID"]) <= set(level["RecommendClothID"]),
                        f"{who}, DisplayClothID: all that the page shows must bring extra points")
            if level["Chapter"] == FIRST_CHAPTER:
                others = {t: sum(CLOTHES[clothes.find(slot, t)].score(theme) for slot in slots) for t in range(1, 11) if t != theme}
                other, points = max(others.items(), key=lambda pair: pair[1])
                self.expect(points < c, f"{who}, Objective: clothes of theme {other} bring {points} points and a C needs {c}")
            worn = self.tables["character_tbl"][level["PlayerCharacterID"]]["ClothTypeIds"]
            self.expect(all(CLOTHES[cloth].theme != theme for cloth in worn if cloth),
                        f"{who}, PlayerCharacterID: she arrives in the theme, and it doesn't count")
            self.expect(order["Type"] != campaign.GARMENTS or not worn[TOP] and not worn[BOTTOM],
                        f"{who}, PlayerCharacterID: the order's dress would push off a top or bottom, and count too much")

    def _level_garments(self):
        """What a level's page promises for an A and for an S comes with the first one."""
        levels, given = self.tables["level_tbl"].values(), []
        for level in levels:
            for item, draw in zip(level["RewardItemID"], level["RewardRandomID"]):
                if item:
                    given.append(self.tables["shop_tbl"][item]["ObjectID"])
                chance = self.tables["random_tbl"][draw]
                self.expect(max(chance["WeightDefault"], chance["WeightMax"]) - chance["WeightConsume"] < chance["WeightMin"],
                            f"random_tbl.json, row {draw}: misses at times, and level {level['ID']} promises its garment each time")
        only_from_levels = [c.id for c in CLOTHES.values() if c.source == clothes.FROM_LEVEL]
        self.expect(sorted(given) == only_from_levels,
                    "level_tbl.json, RewardItemID: each garment that only levels give must be given by one of them")
        for level in levels:
            self.expect(level["ID"] in campaign.TWO_GARMENT_LEVELS or not all(level["RewardItemID"]),
                        f"level_tbl.json, row {level['ID']}, RewardItemID: a pass brings one garment, and this promises two")
        for chapter in self.tables["chapter_tbl"].values():
            needed = chapter["SRewardNum"]
            self.expect(needed and needed[-1] <= len(chapter["LevelIds"]),
                        f"chapter_tbl.json, row {chapter['ID']}, SRewardNum: {needed} with {len(chapter['LevelIds'])} levels")

    def _achievements(self):
        goals = self.tables["achievement_tbl"]
        ends = {3: len(self.tables["tessaray_grade_tbl"]), 8: len(CLOTHES), 9: len(self.tables["chapter_tbl"]),
                **{3 + course: len(row["Process"]) for course, row in self.tables["course_grade_tbl"].items()}}
        for number, end in ends.items():
            self.expect(goals[number]["Progress"][-1] <= end,
                        f"achievement_tbl.json, row {number}, Progress: {goals[number]['Progress'][-1]}, and there are only {end}")
        for number, goal in goals.items():
            items = goal["RewardValue"] if goal["RewardType"] == 3 else []
            self.expect(all(self.tables["shop_tbl"][item]["ObjectType"] == CLOTH for item in items),
                        f"achievement_tbl.json, row {number}, RewardValue: a new game can use clothes, and no make-up")

    def _questions(self):
        """A garment that a course describes by its tags has one, which reads well, and none of the others has it."""
        texts, garments = self.tables["string_tbl"], self.tables["cloth_tbl"]
        for row in self.tables["course01_tbl"].values():
            for text, word, choice, right in zip(row["DescribeID"], row["KeyWordID"], row["ClothesID"], row["RightClothIndex"]):
                if word or "#" not in texts[text]["Text"]:
                    continue
                tags = [tag for cloth in choice for tag in garments[cloth]["Tag"]]
                own = garments[choice[right]]["Tag"]
                self.expect(len(own) == 1 and tags.count(own[0]) == 1,
                            f"course01_tbl.json, row {row['ID']}: the tags {list(own)} do not tell garment {choice[right]} from the others")

    def _tutorials(self):
        worn = self.tables["character_tbl"][1]["ClothTypeIds"]
        self.expect(worn[TOP] and worn[BOTTOM] and worn[SHOES] and not worn[DRESS],
                    "character_tbl.json, row 1: the player must wear top, bottom and shoes, and no dress")
        dresses = [c.id for c in CLOTHES.values() if c.slot == DRESS and c.unlock == clothes.OWNED]
        self.expect(len(dresses) >= 3, "cloth_tbl.json: the first tutorial puts on the third dress that the player owns")
        first = [self.tables["management_tbl"][c] for c in (1, 2, 3)]
        for customer in first:
            order = self.tables["dress_mission_tbl"][customer["MissionIds"][0][0]]
            self.expect(order["Type"] == 2 and len(order["Parms"]) == 1,
                        f"management_tbl.json, row {customer['ID']}: the first order must ask for one piece")
        self.expect(self.tables["tessaray_grade_tbl"][1]["GuestMaxNum"] >= 3,
                    "tessaray_grade_tbl.json, row 1, GuestMaxNum: the tutorials need room for three customers")
        earned = 5 * clothes.WORTH[DRESS]
        self.expect(earned > FIRST_CHEST,
                    f"cloth_tbl.json: five dresses bring {earned} coins, and the first chest needs more than {FIRST_CHEST}")
        hair = [c.coins for c in CLOTHES.values() if c.slot == HAIR and c.unlock == clothes.COINS and c.stars <= 2]
        self.expect(min(hair) <= START_COINS,
                    f"economy_tbl.json: the cheapest hair costs {min(hair)} coins, and a new player has {START_COINS}")
        for row, count in ((1, 6), (2, 10000)):
            last = self.tables["achievement_tbl"][row]["Progress"][-1]
            self.expect(last >= count,
                        f"achievement_tbl.json, row {row}, Progress: the tutorials count to {count}, and it ends at {last}")
        level = self.tables["level_tbl"][1]
        self.expect(CLOTHES[level["RecommendClothID"][0]].unlock == clothes.OWNED,
                    "level_tbl.json, row 1: what it recommends must be owned")

    def _prices(self):
        prices = self.tables["economy_tbl"]
        for c in CLOTHES.values():
            price = prices[c.price]
            if c.on_shelf and c.unlock != clothes.OWNED:
                self.expect(price["ConsumeCoin"] + price["ConsumeGem"] > 0,
                            f"economy_tbl.json, row {c.price}: a garment on the shelf needs a price")
            if c.stars == 1:
                self.expect(price["ConsumeCoin"] <= clothes.WORTH[DRESS],
                            f"economy_tbl.json, row {c.price}: a simple garment costs more than an order brings")
        first = [self.tables["economy_tbl"][self.tables["shop_tbl"][row["ShopItemIds"][0]]["EconomyID"]]["ConsumeGem"]
                 for row in self.tables["decorate_tbl"].values()]
        self.expect(first[0] <= START_STAMPS,
                    f"decorate_tbl.json, row 1: costs {first[0]} stamps, and a new player has {START_STAMPS}")
        for order, (theme, *_) in enumerate(campaign.SPECIAL_ORDERS, 131):
            first, second = (CLOTHES[cloth] for cloth in self.tables["dress_mission_tbl"][order]["Parms"])
            self.expect(first.unlock == clothes.COINS and first.stars <= 2 and second.unlock == clothes.STAMPS,
                        f"dress_mission_tbl.json, row {order}, Parms: first a garment for coins that is never locked, then one for stamps")
        free = prices[FREE_PRICE]
        self.expect(not free["ConsumeCoin"] and not free["ConsumeGem"],
                    f"economy_tbl.json, row {FREE_PRICE}: this price must stay free")


def mistakes(rows):
    return Playability(rows).run()
