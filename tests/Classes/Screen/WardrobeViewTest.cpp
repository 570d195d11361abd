/*
 * Walks through the wardrobe of a launched game by scripted touches and compares what shows with
 * the game's own clothes data. Each test opens the book from the town, presses tabs and buttons by
 * node name, then reads the cells of the visible grid. Covered are owned and locked clothes, the
 * slot remembered between visits, and the make-up list with its grade panel.
 */
#include "Implementary/Screen/Play/WardrobeView.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "autoplay/FrontEndFlow.h"
#include "autoplay/WardrobeFlow.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

bool Shows(const std::string& names) {
    return ScriptedPlayer::IsShown(kViewWardrobe, names);
}

// Hidden cells are left out because a grid may be filled up with them, so the size of the result
// is the number of items on show. The pointers hold only as long as the grid keeps those cells.
std::vector<Node*> Cells(const char* grid = "ScrollView_items") {
    std::vector<Node*> shown;
    for (Node* cell : ScriptedPlayer::Find(kViewWardrobe, grid)->children())
        if (cell->visible()) shown.push_back(cell);
    return shown;
}

bool IsLocked(const Node* cell) {
    return cell->ChildByName("Image_unget")->visible();
}

// Reaches the wardrobe in its constructor; the steps are joined by &&, so opening is tried only
// once the town is there. ASSERT_TRUE returns and can't be used in a constructor, hence
// EXPECT_TRUE: a failure is recorded and the test goes on.
struct OpenBook : BlindGame {
    OpenBook() : BlindGame("walk") { EXPECT_TRUE(GoToScreen(player, kScreenTown) && OpenWardrobe(player)); }
    bool Press(const std::string& names) { return PressInWardrobe(player, names); }
};

}  // namespace

TEST(WardrobeView, OwnedClothesShowTheirCardAndTheOthersTheWayToThem) {
    OpenBook game;
    ASSERT_TRUE(game.Press("Image_shoe"));
    ClothList::Clothes shoes;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeClothes(kClothShoes, shoes);
    const std::vector<Node*> cells = Cells();
    ASSERT_EQ(cells.size(), shoes.size());
    for (size_t i = 0; i < cells.size(); ++i) {
        EXPECT_EQ(cells[i]->tag(), shoes[i]->static_cloth()->id());
        EXPECT_EQ(IsLocked(cells[i]), !shoes[i]->GetShopItemInfo()->is_unlock());
        EXPECT_EQ(cells[i]->ChildByName("Image_handle")->visible(), IsLocked(cells[i]));
        EXPECT_EQ(As<Text>(cells[i]->ChildByName("Text_info"))->text(), IsLocked(cells[i]) ? "0" : "1");
        EXPECT_EQ(As<ImageBox>(cells[i]->ChildByName("Image_icon"))->picture_name(),
                  shoes[i]->GetShopItemInfo()->static_shop_item()->icon_static_res()->res_file());
    }
    EXPECT_TRUE(Shows("Image_shoe/Image_select") && !Shows("Image_hair/Image_select"));
    EXPECT_EQ(game.player.Read(kViewWardrobe, "Image_sub_collection/Text_num"),
              UserInfo::SharedUserInfo()->GetClothList()->GetUnlockTypeClothesNumStr(kClothShoes));
    EXPECT_EQ(game.player.Read(kViewWardrobe, "Image_main_collection/Text_num"),
              UserInfo::SharedUserInfo()->GetClothList()->GetUnlockClothesNumStr());

    // Touches a node, waits up to two seconds for the shop panel, then taps near the corner and
    // waits for it to go again, so the next call starts with that panel closed. It gives false if
    // the touch fails or either wait runs out.
    const auto opens = [&](Node* touched, const char* panel) {
        const auto is_open = [panel] { return ScriptedPlayer::IsShown(kViewShop, panel); };
        if (!game.player.Touch(touched) || !game.player.WaitUntil(is_open, 2)) return false;
        game.player.Run(0.5f);
        game.player.TouchAt({10, 10});
        return game.player.WaitUntil([&] { return !is_open(); }, 2);
    };
    EXPECT_TRUE(opens(*std::ranges::find_if_not(cells, IsLocked), "Panel_item_info"));
    EXPECT_TRUE(
        opens((*std::ranges::find_if(cells, IsLocked))->ChildByName("Image_handle"), "Panel_get_way"));
}

TEST(WardrobeView, ItOpensOnTheSlotChosenLastAndTabsWithoutItemsAreEmpty) {
    OpenBook game;
    EXPECT_EQ(game.player.Read(kViewWardrobe, "Image_sub_collection/Text_name"), "hair");
    ASSERT_TRUE(game.Press("Image_acc") && game.Press("Image_wazi"));
    // Holding the cell keeps its address from being reused, so the comparison below really tells
    // whether the same list is still there.
    const Retained<Node> first = Cells().front();
    ASSERT_TRUE(game.Press("Image_cloth"));
    EXPECT_EQ(Cells().front(), first.get()) << "the tab of the list that shows";

    ASSERT_TRUE(game.Press("Image_material"));
    EXPECT_TRUE(Cells().empty() && Shows("Text_empty") && !Shows("Node_cloth"));
    ASSERT_TRUE(game.Press("Image_back") && !Shows("Panel_wardrobe") && OpenWardrobe(game.player));
    // Tags are compared here, as the reopened book may hold new cells for the same clothes.
    EXPECT_EQ(Cells().front()->tag(), first->tag());
    EXPECT_TRUE(Shows("Node_main") && !Shows("Node_sub") && !Shows("Text_empty"));
}

TEST(WardrobeView, MakeUpHasItsOwnedOnesItsClipsAndAGradePanelThatClosesFirst) {
    OpenBook game;
    FindView<WardrobeView>(kViewWardrobe)->EnterWardrobeList(kWardrobeMakeovers, true);
    EXPECT_FALSE(Shows("Image_cloth"));
    ASSERT_TRUE(game.Press("Image_mouth"));
    const size_t owned = Cells().size();
    EXPECT_FALSE(game.Press("Image_get")) << "it shows already";
    ASSERT_TRUE(game.Press("Image_clip"));
    EXPECT_GT(Cells().size(), owned);
    // The clip tab adds locked items to the owned ones: with 6 owned and 10 shown, 4 must be
    // locked.
    EXPECT_EQ(static_cast<size_t>(std::ranges::count_if(Cells(), IsLocked)), Cells().size() - owned);

    EXPECT_EQ(As<Text>(Cells().at(8)->ChildByName("Text_info"))->text(), "3");
    ASSERT_TRUE(game.Press("Image_get") && game.Press("ScrollView_items/Image_handle"));
    EXPECT_EQ(game.player.Read(kViewWardrobe, "Text_detail"),
              game.player.Read(kViewWardrobe, "ScrollView_items/Text_name"));
    std::vector<int> with_clips;
    for (const Node* cell : Cells("ScrollView_clips"))
        with_clips.push_back(cell->tag());
    EXPECT_EQ(with_clips, (std::vector{10, 20, 38, 47}));
    ASSERT_TRUE(game.Press("Image_back"));
    EXPECT_TRUE(Shows("Panel_wardrobe") && !Shows("Panel_makeover_grade"));
}
