/*
 * Plays the dressing, clothes shop and makeover screens with scripted touches and checks what the
 * model wears against what the item menu lists and marks. A test opens a screen, taps a cell to
 * fill the menu, chooses an item by its position and then reads the shared role and prop
 * collections. Positions are the tags of the menu items, with -1 for the entry that takes the
 * garment off. Touches act over several frames, so the helpers let time run before anything is
 * read. Some tests rewrite the behaviour lists of static rows to reach cases the normal data may
 * not have.
 */
#include <gtest/gtest.h>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/RoomFlow.h"
#include "engine/graphics/Texture.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

// Types count from zero, while the behaviour lists and targets below name a prop by its type plus
// one: kBrow is 13 and is written there as 14.
constexpr EGamePropType kBody = 12, kBrow = 13, kEyeShadow = 15, kNose = 16;

class CellsTest : public testing::Test {
protected:
    // A failed ASSERT leaves only this helper, and the test that called it goes on. The same holds
    // for Tap and Choose.
    void OpenOwnDressing() {
        ASSERT_TRUE(GoToScreen(player, kScreenTessaray) && ChooseOwnDressing(player) &&
                    WaitForDressMenu(player));
    }
    void Tap(EGamePropType type) {
        ASSERT_TRUE(player.Touch(Cell(type).node()));
        // Gives the menu time to be filled for this cell before a test looks up its items.
        player.Run(0.8f);
    }
    void Choose(int position) {
        ASSERT_TRUE(player.Touch(Item(position)));
        // A choice takes effect some time after the finger is lifted, so it cannot be checked
        // right after the touch.
        player.Run(0.7f);
    }
    // Sends one phase and steps one frame, which lets a test hold an item, slide off it or bring
    // in a second finger with another id.
    void Finger(TouchPhase phase, const Node* node, int id = 0) {
        game.Touch(phase, ScriptedPlayer::Middle(node), id);
        player.Step();
    }

    static PropCollection& Props() { return *RuntimeInfo::SharedPropCollection(); }
    static GameCellsProp& Cell(EGamePropType type) { return *Props().game_prop_cast<GameCellsProp>(type); }
    // Changes the dress-up row that the cell reads, not a copy, and replaces its whole list.
    static void SetEvents(EGamePropType type, IntLists events) {
        const_cast<StaticDressupProp*>(Cell(type).static_dressup_prop())->set_fsm_events(std::move(events));
    }
    // Null when the position is not listed, so Has may be asked about listed positions only.
    static Widget* Item(int position) { return FindCellMenu(false).item(position); }
    static bool Has(int position, const char* child) { return Item(position)->ChildByName(child)->visible(); }
    // The tags of the listed items, or of those that are marked.
    static std::vector<int> Listed(bool marked = false) {
        std::vector<int> tags;
        // The tag is the item's position, which need not be its place among the children.
        for (const Node* item : FindCellMenu(false).list->children())
            if (!marked || Has(item->tag(), "Image_select")) tags.push_back(item->tag());
        return tags;
    }

    static GamePlayer& Model() { return *RuntimeInfo::SharedRoleCollection()->game_player(); }
    // Slot and picture go by the same name here. The result is null when the slot shows nothing.
    static const Texture* Worn(const char* slot) { return Model().spine_ani()->PictureOf(slot, slot); }
    static bool Wears(const char* slot, ETextureId picture) {
        // Compares by file name: the texture's path must end with the file that the resource row
        // names.
        return Worn(slot) && Worn(slot)->file().ends_with(
                                 StaticResTbl::SharedStaticResTbl()->static_res(picture)->res_file());
    }
    static bool Wears(const char* slot, const ClothInfo* cloth) {
        return Wears(slot, cloth->static_cloth()->res_id(0));
    }

    BlindGame game{"free"};
    // Refers into game, which therefore has to be declared first.
    ScriptedPlayer& player = game.player;
};

TEST_F(CellsTest, AnItemDressesTheModelAndTakesOffWhatDoesNotGoWithIt) {
    OpenOwnDressing();
    // Set before the menu is filled, so that the item comes up with its badge.
    Cell(kClothTop).ClothAt(1)->GetShopItemInfo()->set_is_new(true);
    Tap(kClothTop);
    // One more than the garments, for the entry -1 that takes them off; it stands first.
    EXPECT_EQ(Listed().size(), Cell(kClothTop).Clothes(false).size() + 1);
    EXPECT_EQ(Listed()[0], -1);
    EXPECT_FALSE(Has(1, "Image_price") || Has(1, "Image_lock"));
    EXPECT_TRUE(Has(1, "Image_new") && Has(1, "Image_star1"));
    Choose(1);
    EXPECT_TRUE(Wears("top", Cell(kClothTop).ClothAt(1)));
    EXPECT_EQ(Model().GetRoleClothInfo(kClothTop), Cell(kClothTop).ClothAt(1));
    EXPECT_EQ(Listed(true), std::vector{1});

    Tap(kClothDress);
    EXPECT_FALSE(Cell(kClothTop).node()->ChildByName("Image_select")->visible());
    Choose(2);
    EXPECT_TRUE(Wears("dress", Cell(kClothDress).ClothAt(2)));
    // A dress replaces top and bottom, and both the picture on the model and the record of what is
    // worn have to go.
    EXPECT_FALSE(Worn("top") || Worn("bottom") || Model().GetRoleClothInfo(kClothTop) ||
                 Cell(kClothTop).IsDress());
    Choose(-1);
    EXPECT_FALSE(Worn("dress") || Model().GetRoleClothInfo(kClothDress));
    // With nothing worn, the mark moves to the entry -1.
    EXPECT_EQ(Listed(true), std::vector{-1});

    Tap(kClothHair);
    EXPECT_EQ(Listed()[0], 0);  // nobody goes bald
    EXPECT_EQ(Listed(true), std::vector{Cell(kClothHair).current_icon_index()});
    Model().ResetPlayerCloth();
    EXPECT_TRUE(Cell(kClothTop).IsDress());
}

TEST_F(CellsTest, PositionsCountWhatTheThemeLeavesOut) {
    OpenOwnDressing();
    GameCellsProp& cell = Cell(kClothTop);
    // The theme is taken from garment 2, so that one is sure to be listed; the ASSERT below makes
    // sure that garment 1 is not.
    const EClothThemeType theme = cell.ClothAt(2)->static_cloth()->theme_type();
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_theme_type(theme);
    Tap(kClothTop);
    ASSERT_TRUE(Item(2) && !Item(1));
    // Garment 2 keeps position 2 although 1 is left out: positions index the full list, not the
    // filtered one.
    Choose(2);
    EXPECT_TRUE(Wears("top", cell.ClothAt(2)));

    cell.SelectSkinForCloth(1);
    // Position 500 is beyond the list and changes nothing, so garment 1 stays on. The theme hides
    // that one, so no listed item is marked.
    cell.SelectSkinForCloth(500);
    EXPECT_TRUE(Wears("top", cell.ClothAt(1)));
    EXPECT_TRUE(Listed(true).empty());
}

TEST_F(CellsTest, ASecondFingerLeavesNoHoldAndNoWrongCellBehind) {
    OpenOwnDressing();
    Tap(kClothTop);
    const int before = Cell(kClothTop).current_icon_index();
    Finger(TouchPhase::kBegan, Item(1));
    EXPECT_EQ(Cell(kClothTop).touch_icon_index(), 1);
    // The second finger taps another cell while the first still holds an item, so the menu changes
    // under the held finger.
    Finger(TouchPhase::kBegan, Cell(kClothShoes).node(), 1);
    Finger(TouchPhase::kEnded, Cell(kClothShoes).node(), 1);
    Finger(TouchPhase::kEnded, Item(1));
    // Longer than a hold needs, so one that was still being timed would show by now.
    player.Run(1.5f);
    EXPECT_EQ(Cell(kClothTop).touch_icon_index(), -1);
    EXPECT_EQ(Cell(kClothTop).current_icon_index(), before);

    Finger(TouchPhase::kBegan, Cell(kClothBag).node());
    Finger(TouchPhase::kEnded, Item(1));  // slid off
    // The bag was pressed but the finger was lifted elsewhere, so the shoes from the second
    // finger's tap stay current.
    EXPECT_EQ(Props().current_cell(), &Cell(kClothShoes));

    // No time is run after this touch, so the dressing closes while the choice is still pending,
    // and the choice must then be dropped.
    player.Touch(Item(1));
    CloseDressing();  // within the item's release
    player.Run(1.5f);
    EXPECT_EQ(Cell(kClothShoes).touch_icon_index(), -1);
    EXPECT_FALSE(Cell(kClothShoes).IsDress());
}

TEST_F(CellsTest, AllCellsAreUndressedDressedAgainAndSetToTheirDefaults) {
    OpenOwnDressing();
    GameCellsProp& shoes = Cell(kClothShoes);
    Tap(kClothShoes), Choose(1);
    Props().SetPropTargetsDisplay(false, kPropCell);
    EXPECT_FALSE(Worn("shoes") || Worn("hair_front"));
    // Hiding did not forget the choice: the shoes come back as garment 1.
    Props().SetPropTargetsDisplay(true, kPropCell);
    EXPECT_TRUE(Wears("shoes", shoes.ClothAt(1)) && Worn("hair_front"));

    // The second number acts as the default position: 0 puts on the first shoes, while -1 leaves
    // even the hair empty, though its menu has no such entry.
    SetEvents(kClothShoes, {{302, 0}});
    SetEvents(kClothHair, {{302, -1}});
    Props().ResetPropsSlotTarget(kPropCell);
    EXPECT_TRUE(Wears("shoes", shoes.ClothAt(0)) && !Worn("hair_front"));
    EXPECT_EQ(shoes.current_icon_index(), 0);

    Props().CellPropsDressDown();
    // The shoes end up with nothing chosen, but the hair counts as dressed although the reset had
    // just emptied its slot.
    EXPECT_TRUE(!shoes.IsDress() && shoes.GetOneTarget()->current_item_id() == -1 &&
                Cell(kClothHair).IsDress());
}

TEST_F(CellsTest, ACellNamesItsAttachmentsAndShowsTheOtherPropsOfItsRow) {
    OpenOwnDressing();
    GameCellsProp& hair = Cell(kClothHair);
    // Gives the hair a second target. Without the behaviour the cell names one attachment, with it
    // one for each of the two.
    hair.AddTargetInfo(kObjectMonster, kClothTop + 1);
    for (const bool many : {false, true}) {
        SetEvents(kClothHair, many ? IntLists{{304}} : IntLists{});
        std::vector<std::string> slots, attachments;
        hair.GetDressupMonsterSlotAttachmentInfo(0, slots, attachments);
        ASSERT_EQ(attachments.size(), many ? 2u : 1u);
        EXPECT_TRUE(attachments.back().starts_with("hair_")) << attachments.back();
    }

    // This goes to the prop's own row, not to the dress-up row that SetEvents changes.
    const_cast<StaticProp*>(hair.static_prop())
        ->set_fsm_events(
            {{312, kClothShoes + 1, kClothBag + 1}, {313, kClothShoes + 1, kClothBag + 1}, {316, 1}});
    const auto shown = [] {
        return std::pair(Cell(kClothShoes).node()->visible(), Cell(kClothBag).node()->visible());
    };
    // The two calls show the row's props the opposite way round: the default hides the shoes and
    // shows the bag, a change does the reverse.
    hair.ChangeItemDefault();
    EXPECT_EQ(shown(), std::pair(false, true));
    hair.ChangeItem();
    EXPECT_EQ(shown(), std::pair(true, false));
}

TEST_F(CellsTest, ASlotThatTheOrderForbidsIgnoresTouchesAndOthersShowWhatAGarmentBrings) {
    OpenOwnDressing();
    // Makes the hair current, so that the ignored tap on the bag below has a cell to stay on.
    Tap(kClothHair);
    DressMissionCollection& orders = *RuntimeInfo::SharedDressMissionCollection();
    GameDressMission* order = nullptr;
    // Tries the orders in turn until one allows shoes but forbids bags. If AddMission gives null
    // first, the ASSERT ends the search and the test.
    for (EDressMissionType type = 0;
         !order || order->IsClothTypeLimit(kClothShoes) || !order->IsClothTypeLimit(kClothBag); ++type)
        ASSERT_TRUE(order = orders.AddMission(type));
    orders.set_current_game_mission(order);
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayGuest);
    Tap(kClothBag);
    EXPECT_EQ(Props().current_cell(), &Cell(kClothHair));
    Tap(kClothShoes);
    EXPECT_EQ(Props().current_cell(), &Cell(kClothShoes));
    // Prices are shown while dressing a guest; in the player's own dressing the same image is
    // hidden.
    EXPECT_TRUE(Has(0, "Image_price"));
    EXPECT_EQ(As<Text>(Item(0)->ChildByName("Image_price")->ChildByName("Text_price"))->text(), "900");
}

TEST_F(CellsTest, TheShelfShowsPricesAndLevelsAndATriedGarmentIsWornAlone) {
    ASSERT_TRUE(GoToScreen(player, kScreenClothShop));
    ASSERT_TRUE(OpenShelf(player, kShelfStar34));
    player.Run(1);
    Tap(kClothShoes);
    // The menu keeps the order of this list, so a position is also an index into shelf.
    const std::vector<ClothInfo*> shelf = Cell(kClothShoes).ShopClothes(kShelfStar34);
    ASSERT_EQ(Listed().size(), shelf.size());
    EXPECT_EQ(Item(1)->position().x - Item(0)->position().x, Item(0)->content_size().width + 24);
    // Item 4 lies one row below item 0, so a row holds four. The gaps are 24 across and 20 down,
    // and y grows upwards.
    EXPECT_EQ(Item(0)->position().y - Item(4)->position().y, Item(0)->content_size().height + 20);
    for (const int position : Listed()) {
        const bool owned = shelf[position]->GetShopItemInfo()->is_unlock();
        // An item shows either that it is owned or what it costs, and not both.
        EXPECT_TRUE(Has(position, "Text_own") == owned && Has(position, "Image_cost") != owned) << position;
        EXPECT_NE(Has(position, "Panel_lock"), owned) << position;  // no level is passed
    }
    EXPECT_EQ(As<Text>(ScriptedPlayer::Find(Item(2), "Text_lock"))->text(), "After level 1-3");
    Choose(1), Tap(kClothShoes);
    EXPECT_EQ(Listed(true), std::vector{1});
    // Trying on takes off other garments but leaves the hair; further down the bag takes the place
    // of the shoes in the same way.
    EXPECT_TRUE(Wears("shoes", shelf[1]) && Worn("hair_front"));
    EXPECT_EQ(Cell(kClothShoes).GetCurSkinCell(), Item(1));

    // Passing these levels has to lift the locks. The bag is tapped afterwards, so its menu is
    // filled with the new state.
    for (ELevelType level = 0; level < 70; ++level)
        UserInfo::SharedUserInfo()->GetLevelList()->PassLevel(level, kScoreS, 1);
    Tap(kClothBag);
    for (const int position : Listed())
        EXPECT_FALSE(Has(position, "Panel_lock")) << position;
    Choose(0);
    EXPECT_TRUE(Worn("bag") && !Worn("shoes"));
}

class MakeupCellsTest : public CellsTest {
protected:
    // A fatal failure in SetUp keeps the test body from running, so the tests may rely on an open
    // makeup menu.
    void SetUp() override {
        ASSERT_TRUE(GoToScreen(player, kScreenTown));
        // The mode is set before loading, so that the screen comes up for a makeover.
        RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayMakeover);
        ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenMakeover);
        ASSERT_TRUE(player.WaitForScreen(kScreenMakeover) && OpenMakeupHandle(player));
        player.Run(0.5f);
    }
};

TEST_F(MakeupCellsTest, NoseAndEyeShadowFollowTheSkinTone) {
    const auto picture = [](EGamePropType type, int position, int tone) {
        const StaticMakeover* row = Cell(type).MakeoverAt(position)->static_makeover();
        // The pictures of one tone lie together, one for each row of the type. With 8 rows of that
        // type, tone 2 is found 16 ids after the row's first picture.
        return row->res_id(0) +
               tone * UserInfo::SharedUserInfo()->GetMakeoverList()->GetMakeoverTypeNum(row->makeover_type());
    };
    // The body cell is open from the start and needs no tap. Its position is the tone, here 1.
    Choose(1);
    Tap(kNose), Choose(2);
    Tap(kEyeShadow), Choose(1);
    EXPECT_TRUE(Wears("nose", picture(kNose, 2, 1)) && Wears("eyeshadow", picture(kEyeShadow, 1, 1)));
    Tap(kBody), Choose(2);
    // Changing the body again swaps the pictures of the nose and the eye shadow already worn,
    // without choosing them anew.
    EXPECT_TRUE(Wears("nose", picture(kNose, 2, 2)) && Wears("eyeshadow", picture(kEyeShadow, 1, 2)));
    Tap(kNose);
    // The icons follow as well: tone 2 has the ending 3.
    EXPECT_EQ(As<ImageBox>(Item(2)->ChildByName("Image_icon"))->picture_name(), "icon_nose_06_3");
    Choose(-1);
    EXPECT_FALSE(Worn("nose"));
    // Taking the nose off leaves the chosen body alone.
    EXPECT_EQ(Model().GetRoleMakeoverInfo(kMakeoverBody), Cell(kBody).MakeoverAt(2));

    Cell(kBody).set_current_icon_index(-1);  // counts as the first
    Tap(kNose), Choose(1);
    EXPECT_TRUE(Wears("nose", picture(kNose, 1, 0)));
}

TEST_F(MakeupCellsTest, AHeldMakeupIsExplainedAndNotChosen) {
    const int before = Cell(kBody).current_icon_index();
    // An item next to the current one is held, so that a choice made by mistake would show in the
    // index.
    Finger(TouchPhase::kBegan, Item(before + 1));
    player.Run(0.7f);
    Finger(TouchPhase::kEnded, Item(before + 1));
    player.Run(1);
    EXPECT_TRUE(FindView<ShopView>(kViewShop)->is_show_menu_item_info());
    EXPECT_EQ(Cell(kBody).current_icon_index(), before);
}

TEST_F(MakeupCellsTest, OneCellChoosesTheGroupOfAnotherEvenWhenTheyNameEachOther) {
    // The last number is the size of a group: position p of the body lists brows 2p and 2p + 1.
    // The brow's own list names the body in return.
    SetEvents(kBody, {{308, kBrow + 1, 2}});
    SetEvents(kBrow, {{309, kBody + 1}});
    Cell(kBody).set_current_icon_index(-1);
    Tap(kBrow);
    EXPECT_EQ(Listed(), (std::vector{0, 1}));
    Choose(1);
    Tap(kBody), Choose(1);
    // The brow keeps its place within the group: it was 1 in group 0, so body 1 gives 1 * 2 + 1 =
    // 3.
    EXPECT_EQ(Model().GetRoleMakeoverInfo(kMakeoverBrow), Cell(kBrow).MakeoverAt(3));
    Tap(kBrow);
    EXPECT_EQ(Listed(), (std::vector{2, 3}));

    // Group 100 would start at brow 200, beyond the list, so the menu stays empty.
    Cell(kBody).set_current_icon_index(100);
    Tap(kBrow);
    EXPECT_TRUE(Listed().empty());
    // Now a choice in either cell leads to one in the other, so the call below must come to an end
    // by itself. Body 0 gives brow 0 * 2 + 1 = 1.
    SetEvents(kBrow, {{308, kBody + 1, 1}});
    Cell(kBody).SelectSkinForMakeover(0);
    EXPECT_EQ(Model().GetRoleMakeoverInfo(kMakeoverBrow), Cell(kBrow).MakeoverAt(1));
}

TEST_F(MakeupCellsTest, ALockedOneTellsItsClipsAndTheWayToThem) {
    Tap(kEyeShadow);
    const Node* lock = Item(9)->ChildByName("Panel_lock");
    // First the clips owned, then the number needed to unlock the item.
    EXPECT_EQ(As<Text>(lock->ChildByName("Text_collect"))->text(), "0 (need 10)");
    EXPECT_TRUE(player.Touch(lock->ChildByName("Image_get")));
    player.Run(1);
    // The button on the lock opens the panel in the shop view, which names the place where the
    // clips are to be had.
    EXPECT_TRUE(ScriptedPlayer::IsShown(kViewShop, "Panel_get_way"));
    EXPECT_EQ(ScriptedPlayer::Read(kViewShop, "Image_way/Text_name"), "Clothes shop");
}

}  // namespace
