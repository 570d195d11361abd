/*
 * Shows the card of a garment or a make-up and offers a button to the ways to get it. Show opens
 * the pop-up if it is hidden, then looks the item up by type: a garment goes straight to Fill, a
 * make-up through FillMakeover, which calls Fill and adds level, experience and buffs. The button
 * hands the item's id back to the shop view, which the panel holds by reference and which must
 * outlive it.
 */
#include "Implementary/Screen/Play/Store/ItemInfoPanel.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/Utils.h"

using namespace engine;

ItemInfoPanel::ItemInfoPanel(ShopView& view, Node* root) : view_(view) {
    auto* panel = ViewLogic::GetChild<Widget>(root, "Panel_item_info");
    Node* board = ViewLogic::GetChild<Node>(panel, "Image_bg");
    pop_up_.Init(panel, board);
    icon_ = ViewLogic::GetChild2<ImageBox>(board, "Image_icon_bg", "Image_icon");
    detail_ = ViewLogic::GetChild2<Text>(board, "Image_detail", "Text_detail");
    way_button_ = ViewLogic::GetChild<Widget>(board, "Image_getway");
    number_ = ViewLogic::GetChild<Node>(board, "Text_num");
    attributes_ = ViewLogic::GetChild<Node>(board, "Node_attribute");
}

void ItemInfoPanel::Enter() {
    if (!pop_up_.visible()) pop_up_.Enter();
}

void ItemInfoPanel::Show(const StaticShopItem& item) {
    Enter();
    SetShown(number_, false);
    // The attributes belong to make-ups, so a garment shown after one must hide them again.
    SetShown(attributes_, item.obj_type() == kObjectMakeover);
    UserInfo* user = UserInfo::SharedUserInfo();
    if (item.obj_type() == kObjectCloth) Fill(FactsOf(user->GetClothList()->cloth(item.obj_id() - 1)));
    if (item.obj_type() == kObjectMakeover)
        FillMakeover(user->GetMakeoverList()->makeover_info(item.obj_id() - 1));
    // Keeps the id rather than the item: the reference is good for this call, while the touch
    // comes later.
    view_.AddTouchListener(
        way_button_, [this, id = item.id()] { view_.RefreshGetWay(id, nullptr); }, true, kSoundButton);
}

void ItemInfoPanel::Fill(const ItemFacts& facts) {
    const Node* board = pop_up_.dialog().node();
    LightStars(board, facts.stars);
    SetItemIcon(icon_, facts.item);
    SetText(detail_, facts.name);
    ShowTags(board, facts.tags);
}

void ItemInfoPanel::FillMakeover(const MakeoverInfo* makeover) {
    const ItemFacts facts = FactsOf(makeover);
    // Everything below reads the make-up, so one without facts ends here.
    if (!facts.item) return;
    Fill(facts);
    const Node* exp = ViewLogic::GetChild<Node>(attributes_, "Image_exp_bg");
    if (auto* bar = ViewLogic::GetChild<LoadingBar>(exp, "LoadingBar_bar"))
        bar->SetPercent(static_cast<float>(makeover->GetCurLevelExpPrecent()));
    SetText(ViewLogic::GetChild<Text>(exp, "Text_progress"), makeover->GetCurLevelExpStr());
    SetText(ViewLogic::GetChild<Text>(attributes_, "Text_level"),
            Utils::toStringFromInt(makeover->cur_level()));
    // The tags are shown a second time, here on the attribute node's own Image_buff widgets; Fill
    // has put them on the board.
    ShowTags(attributes_, facts.tags, TagFit::kFixed, "Image_buff");
}
