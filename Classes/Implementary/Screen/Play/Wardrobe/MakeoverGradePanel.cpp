/*
 * Writes a make-up record into widgets that the layout already holds. The constructor looks them
 * up by name; Refresh then redraws the card and fetches the held clips anew, so it has to be
 * called again once a level or a clip count has changed. The record itself is not kept between
 * calls.
 */
#include "Implementary/Screen/Play/Wardrobe/MakeoverGradePanel.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

// Nine cells make three full rows of three columns.
constexpr GridShape kGrid{.columns = 3, .gap = 25, .margin = 25, .min_cells = 9};
constexpr int kFullBar = 100;

// The card and the clip cells nest their icon under the same two names, so one lookup serves both.
ImageBox* IconOf(const Node* card) {
    return ViewLogic::GetChild2<ImageBox>(card, "Image_icon_bg", "Image_icon");
}

}  // namespace

MakeoverGradePanel::MakeoverGradePanel(ViewLogic& view, const Node* root)
    : view_(view),
      panel_(ViewLogic::GetChild<Node>(root, "Panel_makeover_grade")),
      card_(ViewLogic::GetChild<Node>(panel_, "Image_makeover")),
      clips_(ViewLogic::GetChild<ScrollView>(panel_, "ScrollView_clips")),
      clip_template_(ViewLogic::GetChild<Widget>(panel_, "Panel_template")) {
    SetShown(ViewLogic::GetChild<Node>(panel_, "Image_mix"), false);  // clips can't be mixed in
}

void MakeoverGradePanel::Refresh(const MakeoverInfo& makeover) {
    ShowCard(makeover);
    MakeoverList::Makeovers held;
    UserInfo::SharedUserInfo()->GetMakeoverList()->GetExistClipsMakeover(held);
    // The lambda borrows held, so FillGrid has to be done with it before this method returns.
    FillGrid(clips_, clip_template_, kGrid, static_cast<int>(held.size()),
             [&](int index, Widget* cell) { ShowClip(*held[index], cell); });
    SetShown(OptionalChild(panel_, "Text_empty"), held.empty());
}

void MakeoverGradePanel::ShowCard(const MakeoverInfo& makeover) const {
    const ItemFacts facts = FactsOf(&makeover);
    SetItemIcon(IconOf(card_), facts.item);
    LightStars(card_, facts.stars);
    ShowTags(card_, facts.tags, TagFit::kFixed, "Image_buff");
    SetText(ViewLogic::GetChild2<Text>(card_, "Image_detail", "Text_detail"), facts.name);
    SetText(ViewLogic::GetChild<Text>(card_, "Text_level"), makeover.GetCurLevelStr());
    SetText(ViewLogic::GetChild2<Text>(card_, "Image_exp_bg", "Text_progress"), makeover.GetCurLevelExpStr());
    // At the top level the bar is set to 100 and the experience percentage isn't asked for.
    if (auto* bar = ViewLogic::GetChild2<LoadingBar>(card_, "Image_exp_bg", "LoadingBar_bar"))
        bar->SetPercent(makeover.IsCurLevelMax() ? kFullBar : makeover.GetCurLevelExpPrecent());
}

void MakeoverGradePanel::ShowClip(const MakeoverInfo& makeover, Widget* cell) const {
    // The lines below read the static row, so a record without one leaves its cell unfilled.
    if (!GAME_CHECK(makeover.has_row())) return;
    cell->SetTag(makeover.static_makeover()->cls_id());
    SetItemIcon(IconOf(cell), makeover.GetShopItemInfo());
    ShowStars(cell, makeover.static_makeover()->star_type());
    SetText(ViewLogic::GetChild<Text>(cell, "Text_name"), makeover.GetMakeoverClipName());
    // The left number is fixed: a count string of "7" gives "0/7".
    SetText(ViewLogic::GetChild<Text>(cell, "Text_info"), "0/" + makeover.GetMakeoverClipNumStr());
    auto* reduce = ViewLogic::GetChild<Widget>(cell, "Image_reduce");
    SetShown(reduce, false);
    // No action is bound here: both widgets get a null callback along with the button sound.
    for (Widget* button : {cell, reduce})
        view_.AddTouchListener(button, nullptr, true, kSoundButton);
}
