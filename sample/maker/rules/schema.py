"""The columns of every table, and how their values are written.

A column is KEY[:FORM][>TABLE[?]]. Forms: none integer, S text, B inverted boolean (0 is true), L flat list, LL list of lists,
R rectangle, C colour. >TABLE names the table that the value, or each value of its list, is a row of; with ? also 0 or -1,
for none. The ids after the file name must all be there, and no others.
"""

COLUMNS = """
 1 audio_tbl              -      ID Name:S File:S PlayType Loop:B
 2 texture_tbl            -      ID Name:S Res:S TextureResType Data:L
 3 ani_tbl                -      ID Name:S Type AniFilePath:S AniFileName:S AniName:S
 4 particle_tbl           1..1   ID Name:S ResFilePath:S
 5 load_res_tbl           -      ID Name:S Type File:S
 6 view_tbl               -      ID Name:S Edit>load_res_tbl Bg>load_res_tbl? Load:L>load_res_tbl
 7 room_tbl               1..6   ClassID Name:S ShopItemID>shop_tbl TipsStrID>string_tbl?
 8 role_tbl               1..6   ID Name:S EventsParm:LL Audio:L>audio_tbl? AniRes:L>ani_tbl RandomID>random_tbl ShopItemID>shop_tbl
 9 prop_tbl               1..18  ClassID SubType SubID>dressup_prop_tbl Targets:LL SoundID:L>audio_tbl? HandleEvents:LL ShopItemID>shop_tbl
10 handler_prop_tbl       none   ClassID ConfigPos:S Trigger:R DisplayRect:R MoveRange:R AniID:L>ani_tbl? HandleEvents:LL ShopItemID:L>shop_tbl
11 dressup_prop_tbl       1..18  ClassID ClothType MakeoverType HandleEvents:LL
12 monster_tbl            1..18  ClassID SubType Name:S Trigger:R AniID:L>ani_tbl? EventsParm:LL SoundID:L>audio_tbl?
13 good_tbl               none   ClassID Name:S Trigger:R AniID:L>ani_tbl? EventsParm:LL SoundID:L>audio_tbl? RandomID>random_tbl ShopItemID>shop_tbl MissionID>mission_tbl?
14 shop_tbl               1..556 ClassID ObjectType ObjectID ObjectIndex UnlockType LimitType EconomyID>economy_tbl IconTexID>texture_tbl?
15 record_tbl             1..31  ID Name:S Type
16 string_tbl             -      ID Text:S
17 frames_event_tbl       1..15  ID FrameName:S
18 economy_tbl            1..517 ClassID Name:S Type ConsumeCoin ProduceCoin ConsumeGem ProduceGem
19 random_tbl             1..514 ClassID Name:S Group WeightMin WeightMax WeightConsume WeightDefault
20 mission_tbl            none   ClassID Name:S ProcessId Parm:L CoolDown RandomId>random_tbl EconomyId>economy_tbl ResId>texture_tbl?
21 painting_tbl           none   ClassID Name:S NativeTexID>texture_tbl FragmentTexID:L>texture_tbl ShopItemID>shop_tbl
22 painting_color_tbl     1..12  ID Color:C ShopItemID>shop_tbl
23 tessaray_grade_tbl     1..3   ID TessarayLevel GuestMaxNum GuestUpdateDuration SummonFreeNum SummonBuyNum GiftUpdateDuration IconSmallResID>texture_tbl IconBigResID>texture_tbl
24 cloth_tbl              1..441 ID Name:S Type Tag:L ClothBaseScore RecommendScore Star Theme Style1 Style2 Weight1 Weight2 Source ShopItemID>shop_tbl SpineFormationIds:L>spine_formation_tbl ResIds:L>texture_tbl
25 dress_mission_tbl      1..212 ID Name:S Type Parms:L Theme
26 management_tbl         1..9   ID NameID>string_tbl DescribeID>string_tbl IconID>texture_tbl MissionIds:LL>dress_mission_tbl LevelObjectives:L TipsIds:LL>string_tbl CharacterIds:LL>character_tbl StoryIds:LL>story_tbl MissionObjectives:LL MissionRandomIds:LL>random_tbl RandomID>random_tbl
27 management_spacial_tbl 1..3   ID NameID>string_tbl DescribeID>string_tbl IconID>texture_tbl MissionIds:L>dress_mission_tbl TipsIds:L>string_tbl CharacterIds:L>character_tbl StoryIds:L>story_tbl MissionObjectives:L
28 level_tbl              1..70  ID Type Chapter>chapter_tbl Level LevelNameID>string_tbl IconID>texture_tbl Color:C DisplayClothID:L>cloth_tbl RecommendClothID:L>cloth_tbl RewardItemID:L>shop_tbl? RewardRandomID:L>random_tbl PlayerCharacterID>character_tbl MissionID>dress_mission_tbl TipsID>string_tbl TouristNameID>string_tbl TouristCharacterID>character_tbl StoryID>story_tbl Objective:L GetScoreParm
29 makeover_tbl           1..48  ID Type NameID>string_tbl Star LevelExp:L StyleBuff:L BuffValue:L ClipNum ClipNumMax ClipExp Source ShopItemID>shop_tbl SpineFormationIds:L>spine_formation_tbl ResIds:L>texture_tbl
30 character_tbl          -      ID Name:S RoleID>role_tbl ClothTypeIds:L>cloth_tbl? MakeoverTypeIds:L>makeover_tbl
31 spine_formation_tbl    1..20  ID Type Slot:S Attachment:S
32 story_tbl              -      ID RoleIds:L ContextIds:L>string_tbl
33 decorate_tbl           1..20  ID Name:S ResIds:L>texture_tbl ShopItemIds:L>shop_tbl
34 achievement_tbl        1..9   ID DescribeID>string_tbl IconID>texture_tbl Progress:L RewardType RewardValue:L
35 day_work_tbl           1..5   ID DescribeID>string_tbl IconID>texture_tbl Progress RewardCoin
36 day_sign_tbl           none   ID Name:S ShopItemID>shop_tbl
37 course_grade_tbl       1..4   ID Process:L ReduceTime:L LimitTime:L Attribute:L Levels:LL
38 course01_tbl           1..36  ID DescribeID:L>string_tbl? KeyWordID:L>string_tbl? ClothesID:LL>cloth_tbl RightClothIndex:L
39 course02_tbl           1..36  ID CharacterID:LL>character_tbl ClothID:LL>cloth_tbl
40 course03_tbl           1..36  ID DescribeID:L>string_tbl CharacterID:LL>character_tbl RightIndex:L
41 course04_tbl           1..12  ID Name:S DesignerNameID>string_tbl GraphicsID>texture_tbl ComingTime Check
42 notification_tbl       -      ID Type TimeData TitleID>string_tbl TextID>string_tbl
43 langues_tbl            1..19  ID Join:B File:S
44 surrounding_tbl        1..18  ID Name:S ResIds:L>texture_tbl
45 census_event_tbl       -      ID Name:S Type Key:S Value:S Value2:S Value3:S Value4:S
46 chapter_tbl            1..10  ID Type ChapterNameID>string_tbl IconID>texture_tbl SceneBgID:L>texture_tbl DressBgID>texture_tbl BGMID>audio_tbl LevelIds:L>level_tbl ConditionChapterID>chapter_tbl? SRewardNum:L ExpReward CoinReward ChallengeLimitNum
"""


class Mistake(Exception):
    """Something in the sources that only its author can put right."""


class Column:
    def __init__(self, text):
        text, _, self.table = text.partition(">")
        self.may_be_none = self.table.endswith("?")
        self.table = self.table.rstrip("?")
        self.key, _, self.form = text.partition(":")


class Table:
    def __init__(self, line):
        number, self.name, ids, *columns = line.split()
        self.config_id = int(number)
        self.columns = [Column(text) for text in columns]
        self.key = self.columns[0].key
        first, _, last = ids.partition("..")
        self.ids = None if ids == "-" else [] if ids == "none" else list(range(int(first), int(last) + 1))


TABLES = {table.name: table for table in map(Table, COLUMNS.strip().splitlines())}


def flat(values):
    return "{" + ",".join(map(str, values)) + "}"


def stored(value, form):
    if form == "B":
        return 0 if value else 1
    if form == "LL":
        return "[" + ".".join(map(flat, value)) + "]"
    return flat(value) if form in ("L", "R", "C") else value


def stored_rows(table, rows):
    return [{column.key: stored(row[column.key], column.form) for column in table.columns} for row in rows]


def row(table, *values):
    """A row from values in the order of the table's columns."""
    return dict(zip((column.key for column in TABLES[table].columns), values, strict=True))
