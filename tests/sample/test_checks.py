"""Makes one mistake after the other in the sample content and reads what the package builder says."""

import copy
import json
import sys
import unittest
from pathlib import Path

sys.path.insert(0, str(Path(__file__).parents[2] / "sample"))

from maker import views  # noqa: E402
from maker.characters import characters, drawing, garments  # noqa: E402
from maker.checks import checks, files, playability  # noqa: E402
from maker.drawings import front  # noqa: E402
from maker.package import Package  # noqa: E402
from maker.rules import clothes, saves, tables  # noqa: E402
from maker.rules.schema import Mistake  # noqa: E402


def row(rows, table, number):
    return next(row for row in rows[table] if next(iter(row.values())) == number)


def change(table, number, **values):
    return lambda rows: row(rows, table, number).update(values)


def remove(table, number):
    return lambda rows: rows[table].remove(row(rows, table, number))


def add_twin(table, number):
    return lambda rows: rows[table].append(dict(row(rows, table, number)))


def reword(number, text):
    return change("string_tbl", number, Text=text)


TABLE_MISTAKES = [
    (remove("cloth_tbl", 441), "cloth_tbl.json: row 441 is missing"),
    (add_twin("shop_tbl", 7), "shop_tbl.json: row 7 stands there twice"),
    (lambda rows: row(rows, "economy_tbl", 3).pop("ConsumeGem"), "economy_tbl.json, row 3: no ConsumeGem"),
    (change("day_work_tbl", 2, Progress="3"), "day_work_tbl.json, row 2, Progress: '3' is not a whole number"),
    (change("painting_color_tbl", 1, Color=(300, 0, 0)), "painting_color_tbl.json, row 1, Color: (300, 0, 0) is not red, green"),
    (change("level_tbl", 5, MissionID=999), "level_tbl.json, row 5, MissionID: 999 is no row of dress_mission_tbl.json"),
    (change("management_tbl", 1, TipsIds=[[1, 2], [3, 9998], [1, 1]]), "management_tbl.json, row 1, TipsIds: 9998 is no row of string_tbl"),
    (change("story_tbl", 1, RoleIds=[2]), "story_tbl.json, row 1, ContextIds: 4 entries beside 1 of RoleIds"),
    (change("character_tbl", 1, ClothTypeIds=[1, 2, 3]), "character_tbl.json, row 1, ClothTypeIds: 3 entries instead of 12"),
    (change("character_tbl", 1, ClothTypeIds=[2] + [0] * 11), "character_tbl.json, row 1, ClothTypeIds: 2 does not belong in slot 0"),
    (change("tessaray_grade_tbl", 2, GuestUpdateDuration=0), "tessaray_grade_tbl.json, row 2, GuestUpdateDuration: 0 must be above 0"),
    (change("cloth_tbl", 4, SpineFormationIds=[17]), "cloth_tbl.json, row 4, SpineFormationIds: 17 belongs to another slot"),
    (change("cloth_tbl", 4, ShopItemID=11), "cloth_tbl.json, row 4, ShopItemID: item 11 sells something else"),
    (change("shop_tbl", 43, EconomyID=517), "shop_tbl.json, row 43, EconomyID: price 517 has no ConsumeCoin"),
    (change("level_tbl", 2, RewardRandomID=[69, 140]), "level_tbl.json, row 2, RewardRandomID: draw 69 is that of row 1"),
]

GAME_MISTAKES = [
    (reword(3, "Buy it?"), 'string_tbl.json, row 3: "Buy it?" has no # for the number'),
    (remove("string_tbl", 279), "string_tbl.json, row 279: the game shows this text, and it is missing"),
    (reword(20204, "A dress for Sport!"), 'string_tbl.json, row 20204: order 64 asks for "shoes" too'),
    (reword(22001, "Hello #!"), "story_tbl.json, row 101: the player's name, #, stands there 1 times instead of 0"),
    (change("management_tbl", 1, MissionObjectives=[[9000, 2000], [3000, 2000], [3500, 3000]]), "earns three stars of 9000 coins"),
    (change("level_tbl", 7, Objective=[500, 600, 700, 800]), "level_tbl.json, row 7, Objective: free clothes bring"),
    (change("level_tbl", 7, Objective=[5, 4, 700, 800]), "level_tbl.json, row 7, Objective: [5, 4, 700, 800] must rise"),
    (change("character_tbl", 1, ClothTypeIds=[1, 0, 0, 4, 5, 0, 0, 0, 0, 0, 0, 0]), "the player must wear top, bottom and shoes"),
    (change("level_tbl", 1, DisplayClothID=[4, 5]), "level_tbl.json, row 1, DisplayClothID: all that the page shows"),
    (change("level_tbl", 1, RecommendClothID=[4, 5]), "level_tbl.json, row 1, RecommendClothID: the order forbids one of [4, 5]"),
    (change("level_tbl", 2, Objective=[80, 189, 271, 354]), "level_tbl.json, row 2, Objective: clothes of theme 7 bring 84 points"),
    (change("level_tbl", 15, PlayerCharacterID=52), "level_tbl.json, row 15, PlayerCharacterID: she arrives in the theme"),
    (change("level_tbl", 21, PlayerCharacterID=54), "level_tbl.json, row 21, PlayerCharacterID: the order's dress would push off"),
    (change("random_tbl", 144, WeightConsume=2), "random_tbl.json, row 144: misses at times, and level 6"),
    (change("level_tbl", 1, RewardItemID=[0, 0]), "each garment that only levels give must be given"),
    (change("level_tbl", 1, RewardItemID=[177, 177]), "level_tbl.json, row 1, RewardItemID: a pass brings one garment"),
    (change("chapter_tbl", 10, SRewardNum=[]), "chapter_tbl.json, row 10, SRewardNum: [] with 7 levels"),
    (change("achievement_tbl", 3, Progress=[2, 4]), "achievement_tbl.json, row 3, Progress: 4, and there are only 3"),
    (change("achievement_tbl", 9, RewardType=3, RewardValue=[455] * 7), "achievement_tbl.json, row 9, RewardValue: a new game"),
    (change("cloth_tbl", 160, Tag=[10, 11]), "course01_tbl.json, row 2: the tags [10, 11] do not tell garment 160 from the others"),
    (change("cloth_tbl", 160, Tag=[5]), "course01_tbl.json, row 2: the tags [5] do not tell garment 160 from the others"),
    (change("dress_mission_tbl", 131, Parms=[280, 37]), "dress_mission_tbl.json, row 131, Parms: first a garment for coins"),
]


def edit_layout(view, edit):
    """edit gets the layout's nodes by name."""
    def apply(package):
        path = f"ui/layout/view_{view:02}.json"
        layout = json.loads(package.bytes[path])
        nodes, queue = {}, [layout["root"]]
        for node in queue:
            nodes.setdefault(node.get("name", "root"), node)
            queue += node.get("children", [])
        edit(nodes)
        package.bytes[path] = json.dumps(layout).encode()
    return apply


FILE_MISTAKES = [
    (lambda package: package.wanted.pop("ui/worn/body_2.png"), "texture_tbl.json, row 4002, Res: there is no file ui/worn/body_2.png"),
    (edit_layout(8, lambda n: n["Image_ok"].update(name="Image_okay")), "view_08.json/Panel_bg/Panel_board/Image_ok: this image is missing"),
    (edit_layout(29, lambda n: n["Node_menu_dressup"].update(name="Node_menu")), "view_29.json/Node_menu_dressup: this node is missing"),
    (edit_layout(8, lambda n: n["Text_content"].update(kind="image")), "Text_content: is of the kind image and must be text"),
    (edit_layout(8, lambda n: n["Image_yes"].update(touch=False)), "Image_yes: touch must be true"),
    (edit_layout(8, lambda n: n["Image_yes"].update(frame="button_tael")), "Image_yes: no sheet has a frame button_tael"),
    (edit_layout(8, lambda n: n["Image_no"].update(name="Image_yes")), "Panel_board: two children have the name Image_yes"),
]

SAVE_MISTAKES = [
    (("coins", "500", "int"), "'500' is not of the type int"),
    (("levels", [[3, -1, 1, 1, 1, 1]], "text"), "1 values instead of 70"),
]


class ChecksTest(unittest.TestCase):
    @classmethod
    def setUpClass(cls):
        cls.rows = tables.all_rows()
        cls.package = Package("unused")
        tables.build(cls.package, cls.rows)
        for part in (views, characters, front):
            part.build(cls.package)

    def expect(self, mistakes, message):
        with self.subTest(message):
            self.assertTrue(any(message in mistake for mistake in mistakes), mistakes[:5])

    def test_content_as_it_stands_has_no_mistakes(self):
        self.assertEqual(checks.mistakes(self.rows), [])
        self.assertEqual(playability.mistakes(self.rows), [])
        self.assertEqual(files.mistakes(self.package, self.rows, views.needs()), [])

    def test_the_skins_differ_in_nothing_but_their_looks(self):
        def worth(skin):
            item = row(self.rows, "shop_tbl", skin["ShopItemID"])
            price = row(self.rows, "economy_tbl", item["EconomyID"])
            own = ("ID", "ClassID", "Name", "NameID", "ResIds", "ShopItemID", "ObjectID", "EconomyID", "IconTexID")
            return [{key: value for key, value in part.items() if key not in own} for part in (skin, item, price)]

        fair, golden, dark = (worth(makeup) for makeup in self.rows["makeover_tbl"] if makeup["Type"] == 0)
        self.assertEqual(fair, golden)
        self.assertEqual(fair, dark)

    def test_labels_name_only_patterns_and_trims_that_are_drawn(self):
        for cloth in clothes.CLOTHES.values():
            art = "".join((drawing.ART / f"{name}.svg").read_text() for name in garments.drawings(cloth).values())
            for tag, drawn in ((clothes.PATTERN, r'class="[^"]*\bprint\b'), (clothes.TRIM, 'class="ornament"')):
                if tag in clothes.SEEN[cloth.slot][cloth.shape]:
                    with self.subTest(cloth=cloth.id, tag=tag):
                        self.assertRegex(art, drawn)

    def test_the_shelf_shows_what_is_worn(self):
        for cloth in self.rows["cloth_tbl"]:
            icon = row(self.rows, "texture_tbl", row(self.rows, "shop_tbl", cloth["ShopItemID"])["IconTexID"])["Res"]
            worn = row(self.rows, "texture_tbl", cloth["ResIds"][0])["Res"]
            self.assertIn(icon.removeprefix("icon_"), worn)

    def test_only_the_visitor_calls_the_player_by_her_name(self):
        for story in self.rows["story_tbl"]:
            for role, line in zip(story["RoleIds"], story["ContextIds"]):
                self.assertTrue(role == 2 or "#" not in row(self.rows, "string_tbl", line)["Text"], story)

    def test_the_right_garment_suits_the_occasion(self):
        for group in self.rows["course01_tbl"]:
            for occasion, choice, right in zip(group["KeyWordID"], group["ClothesID"], group["RightClothIndex"]):
                suited = [cloth for cloth in choice if 23200 + clothes.CLOTHES[cloth].theme == occasion]
                self.assertEqual(suited, [choice[right]] if occasion else [])

    def test_the_right_trainer_suits_the_occasion(self):
        for group in self.rows["course03_tbl"]:
            for occasion, pair, right in zip(group["DescribeID"], group["CharacterID"], group["RightIndex"]):
                shoes = [row(self.rows, "character_tbl", trainer)["ClothTypeIds"][clothes.SHOES] for trainer in pair]
                self.assertEqual([23200 + clothes.CLOTHES[shoe].theme == occasion for shoe in shoes], [right == 0, right == 1])

    def test_tables(self):
        for find, cases in ((checks.mistakes, TABLE_MISTAKES), (playability.mistakes, GAME_MISTAKES)):
            for spoil, message in cases:
                rows = copy.deepcopy(self.rows)
                spoil(rows)
                self.expect(find(rows), message)

    def test_files_and_layouts(self):
        for spoil, message in FILE_MISTAKES:
            package = Package("unused")
            package.wanted, package.bytes = dict(self.package.wanted), dict(self.package.bytes)
            spoil(package)
            self.expect(files.mistakes(package, self.rows, views.needs()), message)

    def test_saves(self):
        for arguments, message in SAVE_MISTAKES:
            with self.subTest(message), self.assertRaisesRegex(Mistake, message):
                saves.as_stored(*arguments)


if __name__ == "__main__":
    unittest.main()
