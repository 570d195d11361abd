/*
 * Places a card with an item's facts to the left of the list item that is being held. Show looks
 * the item up through the cell touched last and fills the card; FollowItem then puts it beside the
 * item, and does so again at each scroll event while the card is shown.
 */
#include "Implementary/Screen/Play/Game/Menu/ClothDetail.h"

#include "engine/base/Check.h"
#include "engine/ui/ListView.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

using namespace engine;

namespace {

constexpr float kGapToItem = 60;  // from its anchor point

// The index counts within the slot's unlocked clothes, not within all clothes; one out of range
// gives null.
const ClothInfo* OwnedCloth(EClothSubType slot, int index) {
    ClothList::Clothes owned;
    UserInfo::SharedUserInfo()->GetClothList()->GetTypeUnlockClothes(slot, owned);
    return GAME_CHECK(index >= 0 && index < std::ssize(owned)) ? owned[index] : nullptr;
}

}  // namespace

void ClothDetail::Init(Node* card, ListView* list) {
    img_skin_tips_ = card;
    list_ = list;
    // The listener keeps the address of this object, which therefore must stay in place as long as
    // the list can scroll.
    if (list)
        list->SetScrollListener(
            [this](ScrollView&, ScrollView::Event event) { ScrollSubMenuListener(event); });
}

void ClothDetail::Show(EGamePropType type) {
    const GameCellsProp* cell = TouchedCell();
    const bool is_held = GAME_CHECK(cell) && cell->item_type() == type;
    const ClothInfo* cloth = is_held ? OwnedCloth(type, cell->touch_icon_index()) : nullptr;
    // A null cloth hides the card, so a failed lookup never leaves the facts of an earlier item on
    // screen.
    SetShown(img_skin_tips_, cloth);
    if (!cloth) return;
    ShowItemCard(img_skin_tips_, FactsOf(cloth));
    FollowItem();
}

void ClothDetail::FollowItem() {
    if (!IsShown(img_skin_tips_) || !list_) return;
    const GameCellsProp* cell = TouchedCell();
    if (!GAME_CHECK(cell) || cell->touch_icon_index() < 0) return;
    const Node* item = list_->ChildByTag(cell->touch_icon_index());
    if (!GAME_CHECK(item)) return;
    // The gap is taken off in world space, then the point is turned into the space of the card's
    // parent. The scaled width is subtracted after that: with the edge at x 500, a card 300 wide
    // at scale 0.5 goes to x 350.
    const Vec2 right_edge = img_skin_tips_->parent()->ToLocal(item->AnchorToWorld() - Vec2{kGapToItem, 0});
    img_skin_tips_->SetPosition(right_edge -
                                Vec2{img_skin_tips_->content_size().width * img_skin_tips_->scale_x(), 0});
}

void ClothDetail::ScrollSubMenuListener(int event) {
    if (event == ScrollView::kScrolling) FollowItem();
}
