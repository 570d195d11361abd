/*
 * Fills a list with one row for each cloth that a level recommends. The fixed texts are put on the
 * row template and the rows are made from it, so Reset has to run before Fill. Closing the menu
 * and asking where to get a cloth both go through the map view.
 */
#include "Implementary/Screen/Play/Room/Levels/RecommendMenu.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr EStringId kTextTitle = 427, kTextAdvice = 428, kTextWhereFrom = 429, kTextOwned = 430,
                    kTextDetail = 455;

}  // namespace

// Members are initialised in the order of their declaration: pop_up_ has to come before body_,
// which InitMenu gets while it sets up the pop-up, and body_ before the list and the template that
// are looked up under it.
RecommendMenu::RecommendMenu(GameLevelView& map, Node* root)
    : map_(map),
      body_(InitMenu(pop_up_, root, "Panel_level_tips")),
      list_(InitList(body_, "ListView_recommend")),
      template_(ViewLogic::GetChild<Widget>(body_, "Image_recommend_template")) {}

void RecommendMenu::Reset() {
    pop_up_.SetVisible(false);
    SetText(ViewLogic::GetChild2<Text>(body_, "Image_title", "Text_title"), kTextTitle);
    SetText(body_, "Text_tips", kTextAdvice);
    // AddCloth doesn't touch the labels set from here on, so a row has them only from the
    // template.
    SetPlateText(ViewLogic::GetChild<Node>(template_, "Image_get_way"), "Text_name", TextOf(kTextWhereFrom));
    SetPlateText(ViewLogic::GetChild<Node>(template_, "Image_get"), "Text_get", TextOf(kTextOwned));
    SetText(template_, "Text_detail_ui", kTextDetail);
}

void RecommendMenu::Bind() {
    map_.AddTouchListenerNormal(
        pop_up_.panel(), [this] { map_.ExitMenuRecommend(nullptr, true); }, true, kNoSound, 0);
}

void RecommendMenu::Fill(const LevelInfo& level) {
    if (!list_) return;
    // The rows of the level shown before go first, so Fill may be called again and again.
    list_->RemoveAllItems();
    for (const int id : level.static_level()->display_cloth_ids()) {
        // Cloth ids count from 1: id 7 is at index 6. An id without a cloth or a row is left out,
        // and the rest of the list is still filled.
        ClothInfo* cloth = UserInfo::SharedUserInfo()->GetClothList()->cloth(id - 1);
        if (GAME_CHECK(cloth && cloth->has_row())) AddCloth(level.static_level()->id(), cloth);
    }
    list_->ScrollToTop(0);
}

void RecommendMenu::AddCloth(int level_id, ClothInfo* cloth) {
    const Widget* row = AppendCell(list_, template_);
    const ItemFacts facts = FactsOf(cloth);
    ShowStars(row, facts.stars);
    ShowTags(row, facts.tags, TagFit::kInRow);
    SetText(ViewLogic::GetChild<Text>(row, "Text_detail"), facts.name);
    if (facts.item && facts.item->has_row())
        SetPicture(ViewLogic::GetChild<ImageBox>(row, "Image_icon"),
                   facts.item->static_shop_item()->icon_static_res());

    // A cloth without a shop item counts as not owned and gets the button.
    const bool owned = facts.item && facts.item->is_unlock();
    Widget* get_way = ViewLogic::GetChild<Widget>(row, "Image_get_way");
    SetShown(ViewLogic::GetChild<Node>(row, "Image_get"), owned);
    SetShown(get_way, !owned);
    // The handler runs long after this call, so it keeps the id and the cloth pointer by value and
    // nothing of the local facts.
    map_.AddTouchListenerNormal(
        get_way, [this, level_id, cloth] { map_.RefreshGetWay(level_id, cloth); }, true, kNoSound, 0);
}
