"""File and frame names behind the ids of textures, loadable files, animations and sounds.

Whoever makes a picture, sheet, skeleton, armature or sound stores it under the name given here; the tables name it so too.
Paths start at the package root. Icons lie on sheets as frames, worn pictures are files.
"""

FILE, FRAME = 0, 1
PICTURE, SHEET, ARMATURE, LAYOUT = 0, 1, 2, 3

CLOTHES = range(1, 442)
MAKEUPS = range(1, 49)
LEVELS = range(1, 71)
NOSES, EYE_SHADOWS = range(4, 9), range(9, 19)
CLOTH_SLOTS = ("hair", "top", "bottom", "dress", "shoes", "bag", "headwear", "earrings", "necklace", "socks", "glasses",
               "bracelet")
VIEWS = {
    1: "LogoView", 2: "LoadingView", 3: "GameLockView", 5: "HomePageView", 6: "GameSelectView", 7: "FrameMenuView",
    8: "MsgBoxView", 9: "SnapshotView", 10: "ShopView", 12: "TutorView", 14: "GameMenu", 15: "GameContent",
    16: "GameResult", 17: "GameStory", 18: "PlayerInfoView", 19: "GameTessaray", 20: "CoursePause", 21: "CoursePass",
    22: "GameCourse01", 23: "GameCourse02", 24: "GameCourse03", 25: "GameCourse04", 26: "ScenarioView",
    27: "EditorCharacter", 28: "EditorManagement", 29: "EditorLevel", 30: "GameLevelView", 31: "GameShopView",
    32: "GameMakeoverView", 33: "WardrobeView",
}


def cloth_slot(cloth):
    return (cloth - 1) % 12


def makeup_slot(makeup):
    """0 body, 1 brow, 2 eyeball, 3 eye shadow, 4 nose, 5 mouth."""
    for last, slot in ((3, 0), (8, 4), (18, 3), (28, 1), (38, 2), (48, 5)):
        if makeup <= last:
            return slot
    raise ValueError(makeup)


def _resources():
    """{id: (kind, file)}"""
    rows = {view: (LAYOUT, f"layout/view_{view:02}.json") for view in VIEWS}
    rows[101] = (SHEET, "ui/sheet/common.plist")
    for slot, name in enumerate(CLOTH_SLOTS):
        rows[111 + slot] = (SHEET, f"ui/sheet/icons_{name}.plist")
    rows[123] = (SHEET, "ui/sheet/icons_makeup.plist")
    for index, name in enumerate(("hud", "room", "stage", "town")):
        rows[201 + index] = (ARMATURE, f"ani/{name}.json")
    for index, name in enumerate(("home", "town", "course_1", "course_2", "course_3", "course_4", "shop", "makeover")):
        rows[301 + index] = (PICTURE, f"ui/background/{name}.png")
    return rows


def _textures():
    """{id: (file or frame, FILE or FRAME)}"""
    rows = {}

    def files(first, *names):
        rows.update({first + i: (f"ui/{name}.png", FILE) for i, name in enumerate(names)})

    def frames(first, *names):
        rows.update({first + i: (name, FRAME) for i, name in enumerate(names)})

    def count(name, last):
        return [name.format(n) for n in range(1, last + 1)]

    files(1, *count("portrait/player_{}", 3))                     # fair, golden, dark skin
    files(4, "stage/own", "stage/customer")
    # Frames of the common sheet.
    frames(6, *count("attribute_{}", 4))                          # by course
    frames(10, *count("grade_{}", 6))
    frames(30, *count("medal_{}", 9))
    frames(39, "price_coin", "price_stamp", "lock", "budget_regular", "budget_special")
    frames(56, "toast_work", "toast_achievement")
    frames(58, *count("crown_{}", 4))
    frames(62, "result_s", "result_a", "result_b", "result_c", "result_f", "result_none", "star", "star_off", "reward_empty")
    frames(92, "coin", "stamp")

    files(597, *count("room/room_{}", 3))
    files(800, "chapter/next")
    for grade in (1, 2, 3):
        files(981 + 20 * grade, *[f"room/decoration_{d:02}_{grade}" for d in range(1, 21)])
        files(1041 + 20 * grade, *[f"room/decoration_icon_{d:02}_{grade}" for d in range(1, 21)])
        files(1103 + 18 * grade, *[f"room/scenery_{n:02}_{grade}" for n in range(1, 19)])
    files(1201, *count("room/sign_big_{}", 3), *count("room/sign_small_{}", 3))
    files(1211, *count("icon/achievement_{}", 9))
    files(1221, *count("icon/work_{}", 5))
    files(1231, *count("portrait/customer_{}", 9))
    files(1241, *count("portrait/special_{}", 3))
    files(1251, *count("chapter/icon_{:02}", 10))
    for chapter in range(1, 11):
        files(1258 + 3 * chapter, *[f"chapter/scenery_{chapter:02}_{depth}" for depth in ("far", "middle", "near")])
    files(1291, *count("chapter/dressing_{:02}", 10))
    files(1301, *count("chapter/level_{:02}", len(LEVELS)))
    files(1401, *count("painting/page_{:02}", 12))
    files(1421, "painting/picture", "painting/brush", "painting/eraser")

    for cloth in CLOTHES:
        frames(2000 + cloth, f"icon_cloth_{cloth:04}")            # sheet 111 + slot
        files(3000 + cloth, f"worn/cloth_{cloth:04}")             # of hair: what falls behind the shoulders
        if cloth_slot(cloth) == 0:
            files(3500 + cloth, f"worn/cloth_{cloth:04}_front")
    for makeup in MAKEUPS:                                        # sheet 123; a nose shows the fair skin's icon
        frames(2500 + makeup, f"icon_nose_{makeup:02}_1" if makeup in NOSES else f"icon_makeup_{makeup:02}")
        if makeup_slot(makeup) in (1, 2, 5):
            files(4100 + makeup, f"worn/makeup_{makeup:02}")
    files(4001, *count("worn/body_{}", 3))
    files(4011, *count("worn/head_{}", 3))
    for skin in (1, 2, 3):
        frames(2546 + 5 * skin, *[f"icon_nose_{nose:02}_{skin}" for nose in NOSES])
        files(4196 + 5 * skin, *[f"worn/nose_{nose:02}_{skin}" for nose in NOSES])
        files(4291 + 10 * skin, *[f"worn/eyeshadow_{shadow:02}_{skin}" for shadow in EYE_SHADOWS])
    return rows


def _animations():
    """{id: (type, file, armature or atlas, movement or animation)}; type 1 armature, 2 skeleton."""
    rows = {}

    def skeleton(name, animations, atlas=None):
        for row, animation in animations.items():
            rows[row] = (2, f"ani/{name}.json", f"ani/{atlas or name}.atlas", animation)

    def armature(file, name, movements):
        for row, movement in movements.items():
            rows[row] = (1, f"ani/{file}.json", name, movement)

    for story in range(11, 17):
        skeleton(f"story{story}", {story: "play"}, "story")
    skeleton("start", {17: "enter", 18: "idle", 19: "press"})
    skeleton("figure", {20: "idle"})
    skeleton("loading", {21: "loop"})
    skeleton("curtain", {23: "close", 24: "open"})
    skeleton("logo", {25: "enter", 26: "idle"})
    skeleton("role", {1001 + i: name for i, name in enumerate(
        ("idle", "express1", "express2", "express3", "react1", "react2", "pose", "talk", "happy", "unhappy"))})

    armature("hud", "work_box", {201: "closed", 202: "ready", 203: "open"})
    armature("hud", "coin", {207: "rest", 208: "gain"})
    armature("hud", "stamp", {209: "rest", 210: "gain"})
    armature("hud", "school", {212: "hint"})
    armature("room", "turnover_box", {204: "closed", 205: "ready", 206: "open"})
    armature("room", "package", {225: "open", 227: "show", 226: "close"})
    armature("room", "levelup", {228: "play"})
    armature("room", "gift", {229: "closed", 230: "ready", 231: "open"})
    armature("room", "sign_change", {232: "play"})
    armature("stage", "result", {213: "one", 214: "two", 215: "three", 219: "none",
                                 216: "one_goes", 217: "two_goes", 218: "three_goes", 220: "none_goes"})
    for row, name in {221: "finish1", 222: "finish2", 223: "closeup", 224: "finish_s"}.items():
        armature("stage", name, {row: "play"})
    return rows


# {id: file}; every file lies at sound/android/<file>.ogg.
MUSIC = {
    100: "tune_home", 300: "tune_room", 400: "tune_town", 401: "tune_shop", 402: "tune_level", 500: "tune_dressing",
    **dict.fromkeys(range(600, 604), "tune_course"), **dict.fromkeys(range(700, 706), "tune_story"),
    1101: "tune_level", 1102: "tune_town", 1103: "tune_home",
}
EFFECTS = {
    1: "button", 2: "select", 3: "panel_open", 4: "panel_close", 5: "camera", 6: "reward", 7: "burst", 8: "null",
    10: "button", 12: "count", 13: "stamp", 14: "box_ready", 15: "box_open", 16: "toast", 17: "target", 18: "select",
    20: "reward", 25: "burst", 101: "start_appear", 102: "start_touch",
    301: "decoration", 302: "grade_up", 303: "customer", 304: "package_open", 305: "package_show", 306: "package_close",
    307: "photo_in", 308: "photo_out", 309: "magazine", 310: "gift_ready", 311: "gift_taken", 312: "sign_change",
    502: "tips_open", 503: "tips_close", 504: "ok_ready", 505: "dressed", 506: "speaker_in", 507: "speaker_out",
    508: "menu_in", 509: "result_good", 510: "result_star", 511: "result_bad", 512: "curtain_close", 513: "curtain_open",
    604: "course_pick", 605: "course_right", 606: "course_wrong", 607: "course_score", 608: "course_time",
    609: "course_next", 610: "course_pass", 611: "counting", 612: "course_grade", 903: "mark_s", 904: "mark", 905: "mark_f",
    906: "counting", 907: "fanfare", 1001: "react_a", 1002: "react_b", 1003: "pose", 1004: "happy", 1005: "unhappy",
    1011: "garment",
}
LOOPING_EFFECTS = (611, 906)

RESOURCES = _resources()
TEXTURES = _textures()
ANIMATIONS = _animations()


def texture(texture_id):
    """(file path or frame name, FILE or FRAME)"""
    return TEXTURES[texture_id]


def sheet(cloth_slot_index=None):
    """Path without ending, as Package.sheet takes it, of a clothing slot's icons; without a slot that of the make-up."""
    return RESOURCES[123 if cloth_slot_index is None else 111 + cloth_slot_index][1].removesuffix(".plist")
