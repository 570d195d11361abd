/*
 * Works the level, management and character editors through their fields, lists and buttons, and
 * checks the tables in memory, the files they export and the game that runs with those files. The
 * fixture launches a game on a private copy of the sample package's tables, so a test can damage
 * or replace them. A typical path goes from typing or picking, through the changed row in memory,
 * to Image_save and a comparison with the package's file in which just the expected texts were
 * exchanged. Some tests then put the exported file into the package and restart. An editor is
 * opened from the home page, so one has to be left before the next is opened.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "autoplay/EditorFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/RandomPlayer.h"
#include "engine/base/Files.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextField.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/Data/Static/SpacialManagementTbl.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Mishaps.h"
#include "tests/support/TemporaryFolder.h"

using namespace engine;
namespace fs = std::filesystem;

namespace {

// Each table has the same file name in the package's data folder and in the folder of exported
// files.
constexpr char kLevels[] = "level_tbl.json", kCharacters[] = "character_tbl.json";
constexpr char kRegulars[] = "management_tbl.json", kSpecials[] = "management_spacial_tbl.json";
constexpr char kNoNumber[] = "MUST INPUT A NUMBER !!!", kBelowOne[] = "MUST INPUT ( >= 1 ) !!!";

// The sample package, with table files that a test may replace.
struct OwnPackage {
    OwnPackage() {
        // Only data is really copied. Everything else is a link into the sample package, which is
        // quick but means that a test must not write there.
        for (const auto& entry : fs::directory_iterator(SAMPLE_PACKAGE)) {
            const fs::path copy = root.path() / entry.path().filename();
            if (entry.path().filename() == "data")
                fs::copy(entry, copy, fs::copy_options::recursive);
            else
                fs::create_symlink(entry, copy);
        }
    }
    // The path of the folder ends with a slash, so the rest is simply appended.
    std::string table(const char* file) const { return root.path() + "data/" + file; }

    TemporaryFolder root;
};

class Editors : public testing::Test {
protected:
    // The ASSERTs leave only this helper. If the editor does not open, the test goes on and fails
    // at its next step.
    void Open(EGameScreenID editor) {
        ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
        ASSERT_TRUE(OpenEditor(player, editor));
    }
    void Press(const std::string& names) { EXPECT_TRUE(PressInEditor(player, names)) << names; }
    // The index counts from 0. With a child name, that part of the item is pressed and not the
    // item. A missing item is handed on as null, so the failure is reported with the list's name
    // and index.
    void PressItem(const std::string& list, int index, const char* child = nullptr) {
        Node* item = EditorItem(list, index);
        EXPECT_TRUE(PressInEditor(player, item && child ? item->ChildByName(child) : item)) << list << index;
    }
    void Type(const char* field, const std::string& text) { EXPECT_TRUE(TypeInEditor(player, field, text)); }
    // The point lies beside the lists and menus. The wait gives an opened list time to slide away
    // before a test asks whether it is still shown.
    void TouchBackground() {
        player.TouchAt({20, 400});
        player.Run(0.6f);
    }
    // What the message box says; it is answered.
    std::string Told() {
        // A box that was just called up needs a moment to appear. An empty result means that none
        // came, so a test can compare with "" to demand silence.
        player.Run(0.2f);
        if (!ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg")) return "";
        const std::string text = ScriptedPlayer::Read(kViewMsgBox, "Panel_bg/Text_content");
        EXPECT_TRUE(AnswerBox(player, "Image_ok"));
        return text;
    }

    // Looks at the parents too, so a visible widget in a hidden panel counts as hidden. The widget
    // itself has to exist, since the pointer is not checked.
    static bool Shows(const std::string& names) { return FindInEditor(names)->visible_in_tree(); }
    static const Text* Label(const std::string& names) { return As<Text>(FindInEditor(names)); }
    static const Text* CellText(const std::string& list, int index) {
        return As<Text>(EditorItem(list, index)->ChildByName("Text_content"));
    }
    static std::string Field(const char* name) { return As<TextField>(FindInEditor(name))->text(); }
    // With an empty name this is the folder itself, which one test uses to create it before the
    // game does.
    static std::string ExportPath(const char* file) {
        return Files::Get().writable_path() + "exported/" + file;
    }
    static std::string Exported(const char* file) { return Files::Get().ReadText(ExportPath(file)); }
    // Takes the id of the level, which counts from 1, while the rows of the list count from 0: row
    // 1 is Level(2).
    static const StaticLevel& Level(int id) {
        return *StaticLevelTbl::SharedStaticLevelTbl()->static_level(id);
    }
    // Exists only while an editor with a mannequin is open. After leaving it the current mission
    // is null, and calling this would dereference that.
    static const GameDressMission& Order() {
        return *RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    }

    // The package's file, with the first of each text replaced, from the row of this id on.
    std::string Edited(const char* file, int id,
                       std::initializer_list<std::pair<std::string, std::string>> changes) const {
        std::string text = Files::Get().ReadText(package.table(file));
        // The comma after the number keeps id 5 from matching 50. Each change is searched from the
        // start of this row, not from the previous change, and a text that is not found makes
        // replace throw, so a wrong expectation cannot pass unnoticed.
        const size_t row = text.find("{\"ID\":" + std::to_string(id) + ",");
        for (const auto& [before, after] : changes)
            text.replace(text.find(before, row), before.size(), after);
        // Whatever follows the closing bracket, such as a line break, is cut off, because the
        // exported file ends with the bracket.
        return text.substr(0, text.rfind(']') + 1);
    }
    void RestartWithExported(std::initializer_list<const char*> files) {
        for (const char* file : files)
            fs::copy_file(ExportPath(file), package.table(file), fs::copy_options::overwrite_existing);
        // The tables are singletons and outlive a restart within the same process. Without
        // clearing them the game would go on with the rows in memory, and the copied files would
        // not be tested.
        StaticLevelTbl::SharedStaticLevelTbl()->Clear();
        RoleCharacterTbl::SharedRoleCharacterTbl()->Clear();
        StaticManagementTbl::SharedStaticManagementTbl()->Clear();
        SpacialManagementTbl::SharedSpacialManagementTbl()->Clear();
        game.Restart();
        ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    }

    // The order of these members matters: the game is given the path of the package and must be
    // built after it and destroyed before it, and player refers into the game.
    OwnPackage package;
    BlindGame game{GameWalk::kSave, true, 1.0f / 20, package.root.path().c_str()};
    ScriptedPlayer& player = game.player;
};

}  // namespace

TEST_F(Editors, TypedScoresChangeOneRowOfTheFileAndTheGamePlaysWithThem) {
    Open(kScreenEditorLevel);
    PressItem("ListView_level", 1);
    EXPECT_EQ(Label("Text_budget")->text(), "Level:1_2");
    EXPECT_EQ(CellText("ListView_level", 0)->text_color(), Color4(Color3::kWhite));
    EXPECT_EQ(CellText("ListView_level", 1)->text_color(), Color4(Color3::kBlack));
    const std::string old_s = Field("TextField_S"), old_a = Field("TextField_A");
    // The leading zero is dropped, so 09000 is stored as 9000. The list shows the new scores at
    // once, but the progress text keeps the old S score until the row is pressed again.
    Type("TextField_S", "09000");
    Type("TextField_A", "8000");
    Type("TextField_LevelParm", "5");
    EXPECT_EQ(Label("Text_progress")->text(), "0/" + old_s);
    EXPECT_NE(CellText("ListView_level", 1)->text().find(",8000,9000}\nparm: 5\n"), std::string::npos);
    EXPECT_EQ(Level(2).score_parm(), 5);
    PressItem("ListView_level", 1);
    EXPECT_EQ(Label("Text_progress")->text(), "0/9000");

    Press("Image_share");
    EXPECT_TRUE(game.Logged(",8000,9000}, parm : 5, display : {"));
    EXPECT_TRUE(game.Logged("}\nlevel_id : 70, objective : {"));
    Press("Image_save");
    EXPECT_TRUE(game.Logged("shares a file: " + ExportPath(kLevels)));
    // In the file the scores stand in braces with A and S last, so replacing "A,S}" reaches
    // exactly these two. All the other rows must come out letter for letter as they were.
    EXPECT_EQ(Exported(kLevels),
              Edited(kLevels, 2, {{old_a + "," + old_s + "}", "8000,9000}"}, {"Parm\":1", "Parm\":5"}}));

    RestartWithExported({kLevels});
    const LevelInfo* level = UserInfo::SharedUserInfo()->GetLevelList()->level(1);
    // A score that equals the limit already earns the grade: 8999 is still A, 9000 is S.
    EXPECT_EQ(level->CheckResult(8999), kScoreA);
    EXPECT_EQ(level->CheckResult(9000), kScoreS);
}

TEST_F(Editors, WhatIsNoNumberIsRefusedAndChangesNothing) {
    // An empty told means that the input is refused without a message. 2147483648 is one more than
    // an int can hold. TextField_S accepts a leading zero, as the test before shows, but 05 for
    // TextField_LevelParm brings the message for numbers below one.
    const struct {
        const char *field, *typed, *told;
    } cases[] = {
        {"TextField_A", "12a", kNoNumber},
        {"TextField_B", "-5", kNoNumber},
        {"TextField_C", " 5", kNoNumber},
        {"TextField_S", "2147483648", kNoNumber},
        {"TextField_S", "0", ""},
        {"TextField_S", "", ""},
        {"TextField_LevelParm", "05", kBelowOne},
        {"TextField_LevelParm", "", ""},
    };
    Open(kScreenEditorLevel);
    for (const auto& [field, typed, told] : cases) {
        const std::string before = Field(field);
        Type(field, typed);
        EXPECT_EQ(Told(), told) << typed;
        // After the box is answered the field needs a moment to return to its former text, which
        // is then compared.
        player.Run(0.6f);
        EXPECT_EQ(Field(field), before) << typed;
    }
    Press("Image_save");
    EXPECT_EQ(Exported(kLevels), Edited(kLevels, 1, {}));
}

TEST_F(Editors, AFileThatCannotBeWrittenIsToldAndNotShared) {
    Open(kScreenEditorManagement);
    Type("TextField_objective", "777");
    // An output stream does not create folders, so this one must exist before the old file is
    // placed in it. The stream is a temporary and closes at the end of its statement, so the text
    // is on the disk before saving.
    fs::create_directories(ExportPath(""));
    std::ofstream(ExportPath(kRegulars)) << "the old one";
    fs::create_directories(ExportPath(kRegulars) + ".new");  // where the new one is written first
    Press("Image_save");
    EXPECT_EQ(Told(), std::string("CANNOT WRITE !!!\n") + kRegulars);
    // The failure comes before the old file is touched, so its content stays. The other table is
    // written independently of it and is still shared.
    EXPECT_EQ(Exported(kRegulars), "the old one");
    EXPECT_FALSE(game.Logged("shares a file: " + ExportPath(kRegulars)));
    EXPECT_TRUE(game.Logged("shares a file: " + ExportPath(kSpecials)));

    const std::string specials = Exported(kSpecials);
    // As long as this object lives, no table can be written, and the message names both files,
    // each on a line of its own. The special table exported a moment ago must stay as it was, and
    // the editor can still be left.
    const FullDisk full;
    Press("Image_save");
    EXPECT_EQ(Told(), std::string("CANNOT WRITE !!!\n") + kSpecials + "\n" + kRegulars);
    EXPECT_TRUE(Exported(kSpecials) == specials);
    EXPECT_TRUE(LeaveEditor(player));
}

TEST_F(Editors, TheGameCanEndWhileAFieldHasTheKeyboard) {
    Open(kScreenEditorManagement);
    Press("TextField_objective");
    Stage::Get().InjectText("no number");
    player.Step();
    // Makes sure the field really holds the keyboard, with text that would be refused. Nothing is
    // checked after the restart: reaching the end of the test without a crash is the result.
    ASSERT_TRUE(Stage::Get().text_receiver());
    game.Restart();
}

TEST_F(Editors, TheBarFollowsTheMannequinsOutfit) {
    Open(kScreenEditorLevel);
    TouchBackground();
    EXPECT_FALSE(Shows("ListView_level"));
    ASSERT_TRUE(DressMannequin(player, "Image_dress", 1));
    const int score = Order().cur_mission_objective();
    // With a score of 0 the product further down would be 0 as well and prove nothing.
    ASSERT_GT(score, 0);
    EXPECT_EQ(Label("Text_progress")->text(), std::to_string(score) + "/" + Field("TextField_S"));
    Type("TextField_LevelParm", "100");
    EXPECT_EQ(Order().cur_mission_objective(), 100 * score);
    EXPECT_EQ(Label("Text_progress")->text_color(), Color4(Color3::kRed));
    // The largest int times any score above 1 does not fit into an int. The result must still be
    // larger than the earlier one, so it may not wrap round to a negative number.
    Type("TextField_LevelParm", "2147483647");
    ASSERT_TRUE(DressMannequin(player, "Image_shoe", 2));
    EXPECT_GT(Order().cur_mission_objective(), 100 * score);

    const float open_menu = FindInEditor("Node_menu_dressup")->position().x;
    Press("Image_reset");
    player.Run(0.5f);
    // Resetting also closes the menu, which moves 137 to the right of where it stood open. The
    // open position therefore has to be read before the press.
    EXPECT_EQ(FindInEditor("Node_menu_dressup")->position().x, open_menu + 137);
    EXPECT_EQ(Label("Text_progress")->text(), "0/" + Field("TextField_S"));
    EXPECT_EQ(Label("Text_progress")->text_color(), Color4(Color3::kWhite));
    ASSERT_TRUE(LeaveEditor(player));
    EXPECT_FALSE(RuntimeInfo::SharedDressMissionCollection()->current_game_mission());
}

TEST_F(Editors, ALevelsGarmentsArePickedRecommendedAndReordered) {
    constexpr char kPicked[] = "Panel_wardrobe/ListView_recommend";
    constexpr int kLevel = 5;
    Open(kScreenEditorLevel);
    PressItem("ListView_level", kLevel - 1);
    // A copy, because the lists of the level change below and are compared with their first state.
    // At the start all three garments are also recommended, and the numbers below rest on that.
    const std::vector<int> old = Level(kLevel).display_cloth_ids();
    ASSERT_EQ(old.size(), 3u);
    ASSERT_EQ(Level(kLevel).recommend_cloth_ids(), old);
    Press("Image_modify");
    // Removed in the wardrobe and closed without Image_ok, so the level keeps all three garments.
    PressItem(kPicked, 0, "Image_remve");
    Press("Image_close");
    EXPECT_EQ(Level(kLevel).display_cloth_ids(), old) << "not confirmed";

    Press("Image_modify");
    PressItem(kPicked, 1, "Image_remve");
    const int picked = EditorItem("ScrollView_items", 3)->tag();
    PressItem("ScrollView_items", 3, "Image_handle");
    PressItem("ScrollView_items", 3, "Image_handle");
    PressItem(kPicked, 1, "Image_change");
    PressItem(kPicked, 2, "Image_change");
    Press("Image_ok");
    Press("Image_close");
    // Entry 1 was removed and one garment added twice, which gives old 0, old 2, picked, picked.
    // Image_change turns the recommendation round: entry 1, old 2, loses it and entry 2, the first
    // picked, gains it, while the second picked has none. The extra brackets keep the macro from
    // splitting the list at its commas.
    EXPECT_EQ(Level(kLevel).display_cloth_ids(), (std::vector{old[0], old[2], picked, picked}));
    EXPECT_EQ(Level(kLevel).recommend_cloth_ids(), (std::vector{old[0], picked}));

    Press("Image_sequence");
    Press("Image_modify");
    EXPECT_FALSE(Shows("Panel_wardrobe"));
    // While reordering, the order of the presses becomes the new order, and the second press on 2
    // changes nothing. Entries 2, 1, 0, 3 of old 0, old 2, picked, picked give picked, old 2, old
    // 0, picked.
    for (const int index : {2, 2, 1, 0, 3})
        PressItem("ListView_recommend", index);
    EXPECT_EQ(Level(kLevel).display_cloth_ids(), (std::vector{picked, old[2], old[0], picked}));

    Press("Image_sequence");
    PressItem("ListView_level", 1);
    Press("Image_modify");
    EXPECT_TRUE(Shows("Panel_wardrobe")) << "another level ends the reordering";
}

TEST_F(Editors, RewardsComeFromAWardrobeThatMakesOnlyTheCardsInSight) {
    Open(kScreenEditorLevel);
    Press("Panel_reward_s");
    const auto* grid = As<ScrollView>(FindInEditor("ScrollView_items"));
    const size_t first_cards = grid->children().size();
    EXPECT_LE(first_cards, 10u);
    // Cards are added while scrolling. Twenty drags are meant to reach the end, where there must
    // be exactly one card for each dress and the last card must be the last dress.
    for (int drags = 0; drags < 20; ++drags)
        player.Drag({270, 200}, {270, 780});
    ClothList::Clothes dresses;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeClothes(kClothDress, dresses);
    ASSERT_GT(dresses.size(), first_cards);
    ASSERT_EQ(grid->children().size(), dresses.size());
    EXPECT_EQ(grid->children().back()->tag(), dresses.back()->static_cloth()->id());

    // Image_drop shows what is a reward already, and such a garment offers no handle to pick it
    // again. Image_undrop goes back to the others, from which the new reward is taken.
    Press("Panel_wardrobe/Image_drop");
    EXPECT_FALSE(Shows("ScrollView_items/Image_handle")) << "it is a reward already";
    Press("Image_undrop");
    const int picked = EditorItem("ScrollView_items", 0)->tag();
    PressItem("ScrollView_items", 0, "Image_handle");
    Press("Panel_drop/Panel_reward_a/Image_remove");
    Press("Image_ok");
    // No row was pressed, so the first level is the one being edited. Its A reward was removed and
    // is 0, and the garment chosen for S has left the list of those still free.
    EXPECT_EQ(Level(1).reward_item_id(), 0);
    EXPECT_EQ(Level(1).s_reward_cloth_id(), picked);
    EXPECT_NE(EditorItem("ScrollView_items", 0)->tag(), picked);
}

TEST_F(Editors, OddRowsAreReadAsFarAsTheyGoAndKeepWhatIsUnknown) {
    // Holds a bare number, a row whose ID is no number, two rows with ID 1 and a key that the game
    // does not know. The later row with ID 1 is the one edited; everything in start must come back
    // unchanged, down to the digits of the fraction and the accented letter.
    const std::string start =
        R"([7,{"ID":"x"},{"ID":1,"Objective":"{5}"},)"
        R"({"Note":[0.9868011474609375,"é"],"ID":1,"Chapter":"one","PlayerCharacterID":1,)"
        R"("MissionID":61,"TipsID":1,)";
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    // Written after the home page has come and before the editor opens, and closed at the end of
    // the statement, so the editor finds the whole file.
    std::ofstream(package.table(kLevels)) << start << R"("Objective":"{1,2}"}])";
    Open(kScreenEditorLevel);
    EXPECT_EQ(Field("TextField_B"), "2");
    Type("TextField_S", "9");
    Press("Image_save");
    // The objective had two numbers. Typing S fills the gap with a 0 for A, so {1,2} becomes
    // {1,2,0,9}, and the keys missing from the row are added with empty values.
    EXPECT_EQ(Exported(kLevels), start + R"("Objective":"{1,2,0,9}","GetScoreParm":0,"DisplayClothID":"{}",)"
                                         R"("RecommendClothID":"{}","RewardItemID":"{0,0}"}])");
}

TEST_F(Editors, WithoutItsFileAnEditorIsEmptyAndCanBeLeft) {
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    for (const char* file : {kLevels, kCharacters, kRegulars, kSpecials})
        fs::remove(package.table(file));
    // Failed checks under this path are announced beforehand, because opening an editor without
    // its table brings them about.
    game.ExpectFailedCheck("Screen/Editor/Editor");
    for (const EGameScreenID editor : {kScreenEditorCharacter, kScreenEditorManagement, kScreenEditorLevel}) {
        Open(editor);
        // What the presses return is ignored here, as it only matters that they do no harm.
        // Image_save has to come last, since the message read afterwards is the one about writing.
        for (const char* button :
             {"Image_select", "Image_reset", "Image_modify", "Image_share", "Image_save"})
            PressInEditor(player, button);
        EXPECT_TRUE(Told().starts_with("CANNOT WRITE"));
        player.Run(0.6f);
        ASSERT_TRUE(LeaveEditor(player));
    }
    EXPECT_FALSE(game.Logged("shares a file"));
}

TEST_F(Editors, BudgetsOfRegularAndSpecialCustomersAreTypedAndSaved) {
    Open(kScreenEditorManagement);
    const float home = FindInEditor("Node_role")->position().x;
    Press("Image_select");
    player.Run(1);
    EXPECT_EQ(FindInEditor("Node_role")->position().x, home - 240);
    PressItem("ListView_guest", 1);
    // Typed with a guest chosen but no mission, so there is nothing to change. The comparison with
    // the exported file below shows that 111 went nowhere.
    Type("TextField_objective", "111");  // for no mission
    PressItem("ListView_guest", 1);
    PressItem("ListView_level", 0);
    PressItem("ListView_mission", 1);
    const std::string regular_budget = Field("TextField_objective");
    Type("TextField_objective", "0");
    EXPECT_EQ(Told(), kBelowOne);
    player.Run(0.6f);
    Type("TextField_objective", "250");
    EXPECT_TRUE(CellText("ListView_mission", 1)->text().ends_with("\nobjective: 250"));
    PressItem("ListView_level", 2);
    PressItem("ListView_mission", 0);
    const std::string later_budget = Field("TextField_objective");
    Type("TextField_objective", "255");

    // The last guest is a special one, who has no levels. The list of levels disappears and the
    // missions move into its place.
    PressItem("ListView_guest", static_cast<int>(FindInEditor("ListView_guest")->children().size()) - 1);
    EXPECT_FALSE(Shows("ListView_level"));
    EXPECT_EQ(FindInEditor("ListView_mission")->position(), FindInEditor("ListView_level")->position());
    PressItem("ListView_mission", 0);
    const std::string special_budget = Field("TextField_objective");
    Type("TextField_objective", "260");
    TouchBackground();
    EXPECT_FALSE(Shows("ListView_mission"));
    EXPECT_TRUE(Shows("ListView_guest"));

    Press("Image_share");
    EXPECT_TRUE(game.Logged("\nspacial_guest_id : 3, {260,"));
    Press("Image_save");
    // The second mission is the last in its braces, so it is found between a comma and a closing
    // brace. The first mission of the later level opens its braces and is found behind ".{".
    EXPECT_EQ(
        Exported(kRegulars),
        Edited(kRegulars, 2, {{"," + regular_budget + "}", ",250}"}, {".{" + later_budget + ",", ".{255,"}}));
    EXPECT_EQ(Exported(kSpecials), Edited(kSpecials, 3, {{"{" + special_budget + ",", "{260,"}}));
    // The first pass reads the tables the editor changed in memory, the second the same rows
    // loaded from the exported files. The pointers are fetched inside the loop, because the
    // restart clears the tables and would leave older ones dangling.
    for (const bool restarted : {false, true}) {
        if (restarted) RestartWithExported({kRegulars, kSpecials});
        const auto* regular = StaticManagementTbl::SharedStaticManagementTbl()->static_management(2);
        const auto* special = SpacialManagementTbl::SharedSpacialManagementTbl()->spacial_management(3);
        EXPECT_EQ(regular->guest_mission_objective(0, 1), 250) << restarted;
        EXPECT_EQ(regular->guest_mission_objective(2, 0), 255) << restarted;
        EXPECT_EQ(special->guest_mission_objective(0), 260) << restarted;
    }
}

TEST_F(Editors, WhatTheMannequinPutsOnBecomesTheCharacters) {
    // Fetches the row at each call, since the restart at the end clears the table.
    const auto character = [] {
        return RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(1);
    };
    Open(kScreenEditorCharacter);
    const std::string old_clothes = character()->cloth_ids_str(), old_face = character()->makeover_ids_str();
    // The character must wear a top at first, or it would prove nothing that the dress takes it
    // off.
    ASSERT_NE(character()->cloth_id(kClothTop), 0);
    ASSERT_TRUE(DressMannequin(player, "Image_dress", 2));
    ASSERT_TRUE(DressMannequin(player, "Image_mouth", 3));
    EXPECT_NE(character()->cloth_id(kClothDress), 0);
    EXPECT_EQ(character()->cloth_id(kClothTop), 0) << "a dress takes it off";
    const std::string clothes = character()->cloth_ids_str(), face = character()->makeover_ids_str();
    EXPECT_NE(face, old_face);
    EXPECT_TRUE(
        CellText("ListView_list", 0)->text().ends_with("\nmakeover: " + face + "\ncloth: " + clothes));

    const size_t all_dresses = FindInEditor("Node_menu_dressup/ListView_submenu")->children().size();
    Press("Image_theme");
    Press("Image_theme3");
    const size_t of_theme = FindInEditor("Node_menu_dressup/ListView_submenu")->children().size();
    // A theme must narrow the choice without emptying it, so the number of entries lies between 1
    // and that of all dresses.
    EXPECT_TRUE(of_theme > 1 && of_theme < all_dresses) << of_theme;

    Press("Image_share");
    EXPECT_TRUE(game.Logged("shares a text: makeover : " + face + "\ncloth : " + clothes));
    Press("Image_select");
    Press("Image_spot5");
    // Choosing another character before saving must not carry the outfit over to it. In the
    // exported file only the first row may differ.
    PressItem("ListView_list", static_cast<int>(FindInEditor("ListView_list")->children().size()) - 1);
    Press("Image_save");
    EXPECT_EQ(Exported(kCharacters), Edited(kCharacters, 1, {{old_clothes, clothes}, {old_face, face}}));
    RestartWithExported({kCharacters});
    EXPECT_EQ(character()->cloth_ids_str(), clothes);
}

TEST_F(Editors, RandomFingersBreakNothing) {
    for (const EGameScreenID editor : {kScreenEditorCharacter, kScreenEditorManagement, kScreenEditorLevel}) {
        Open(editor);
        RandomPlayer child(player, editor);
        for (int rounds = 0; rounds < 30 && player.screen() == editor; ++rounds)
            child.Play(1);
        // An ASSERT, because the next editor can only be opened from the home page. The child may
        // have ended anywhere, and has to find its way back from there.
        ASSERT_TRUE(child.FindWayHome()) << editor;
    }
}

TEST(EditorsWithoutDebugMode, TheWalkPassesThemBy) {
    // Built without the fixture, whose game has the second argument set to true. With false the
    // walk must find no editor to enter, report no problem and still be on the home page.
    BlindGame game(GameWalk::kSave, false);
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    GameWalk walk(game.player);
    VisitEditors(walk);
    EXPECT_TRUE(walk.problems().empty());
    EXPECT_EQ(game.player.screen(), kScreenHomePage);
}
