/*
 * Fills and opens a pop-up that shows an item's icon, stars, tags and name, with a button that
 * tells how to get it. Show opens the panel when it is hidden, looks the item up in the player's
 * lists by its type and passes it to FillCloth or FillMakeover; both turn it into facts and end in
 * the shared Fill. The constructor finds the widgets, RefreshData sets the fixed texts and hides
 * the panel, and Show can then be called again and again.
 */
#include "Implementary/Screen/Play/Store/GetWayPanel.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EStringId kTextShop = 402, kTextOwned = 430, kTextTitle = 431;
constexpr EStringId kTextLevelReward = 432, kTextLevelSReward = 433;
constexpr EMakeoverSourceType kSourceExpert = 4;
constexpr Vec2 kWayMargin{1.3f, 1.4f}, kWayPlace{0.5f, 0.48f};

// A garment that is no level reward, or whose level can't be found, gets the shop text. Otherwise
// the garment's id decides: if it is the level's reward_cloth_id the plain text is used, if not
// the S text, both with the level number put in.
std::string WayTo(const ClothInfo& cloth) {
    const StaticCloth& row = *cloth.static_cloth();
    if (row.source_type() != kSourceLevelReward) return TextOf(kTextShop);
    const LevelInfo* level = UserInfo::SharedUserInfo()->GetLevelList()->GetClothRewardLevel(&cloth);
    if (!GAME_CHECK(level)) return TextOf(kTextShop);
    const bool plain = level->static_level()->reward_cloth_id() == row.id();
    return GameStringTbl::SharedGameStringTbl()->sign_str(plain ? kTextLevelReward : kTextLevelSReward,
                                                          level->GetLevelNumber());
}

}  // namespace

GetWayPanel::GetWayPanel(ViewLogic& view, Node* root) : view_(view) {
    auto* panel = ViewLogic::GetChild<Widget>(root, "Panel_get_way");
    Node* board = ViewLogic::GetChild<Node>(panel, "Image_bg");
    pop_up_.Init(panel, board);
    target_ = ViewLogic::GetChild<Node>(board, "Panel_target");
    detail_ = ViewLogic::GetChild2<Text>(board, "Image_detail", "Text_detail");
    way_button_ = ViewLogic::GetChild<Widget>(board, "Image_way");
    way_ = ViewLogic::GetChild<Text>(way_button_, "Text_name");
    owned_ = ViewLogic::GetChild<Text>(board, "Text_num");
}

void GetWayPanel::RefreshData() {
    SetText(ViewLogic::GetChild2<Text>(pop_up_.dialog().node(), "Image_title", "Text_title"), kTextTitle);
    SetText(way_, kTextShop);
    pop_up_.SetVisible(false);
}

void GetWayPanel::Enter() {
    if (!pop_up_.visible()) pop_up_.Enter();
}

void GetWayPanel::Show(const StaticShopItem& item, Callback on_way) {
    Enter();
    // Hidden first because the panel is reused: FillCloth shows the count again, a make-up has
    // none.
    SetShown(owned_, false);
    ShowMakeoverFrame(item.obj_type() == kObjectMakeover);
    UserInfo* user = UserInfo::SharedUserInfo();
    // Object ids count from one and the list from zero: id 1 is read at index 0.
    if (item.obj_type() == kObjectCloth) FillCloth(user->GetClothList()->cloth(item.obj_id() - 1));
    if (item.obj_type() == kObjectMakeover)
        FillMakeover(user->GetMakeoverList()->makeover_info(item.obj_id() - 1));
    // Set on every Show, as each caller brings its own on_way. The lambda owns the callback, so it
    // outlives this call, and hands it to the pop-up's Exit.
    view_.AddTouchListener(
        way_button_, [this, on_way = std::move(on_way)] { pop_up_.Exit(on_way); }, true, kSoundButton);
}

void GetWayPanel::FillCloth(const ClothInfo* cloth) {
    const ItemFacts facts = FactsOf(cloth);
    // Must stay before WayTo, which reads through the cloth pointer without a check.
    if (!facts.item) return;
    Fill(facts, WayTo(*cloth));
    SetText(owned_, TextOf(kTextOwned) + (facts.item->is_unlock() ? " : 1" : ": 0"));
    SetShown(owned_, true);
}

void GetWayPanel::FillMakeover(const MakeoverInfo* makeover) {
    ItemFacts facts = FactsOf(makeover);
    if (!facts.item) return;
    facts.name += "Clip";
    Fill(facts, makeover->static_makeover()->source_type() == kSourceExpert ? "da ren" : TextOf(kTextShop));
}

void GetWayPanel::Fill(const ItemFacts& facts, const std::string& way) {
    ShowStars(target_, facts.stars);
    SetItemIcon(ViewLogic::GetChild<ImageBox>(target_, "Image_icon"), facts.item);
    SetPlateText(detail_, facts.name);
    ShowTags(pop_up_.dialog().node(), facts.tags, TagFit::kToText);
    ViewLogic::SetTextWith9SpirteParent(way_, way, kWayMargin, kWayPlace);
}

void GetWayPanel::ShowMakeoverFrame(bool shown) {
    for (const char* name : {"Image_bg", "Image_sign"})
        SetShown(ViewLogic::GetChild<Node>(target_, name), shown);
}
