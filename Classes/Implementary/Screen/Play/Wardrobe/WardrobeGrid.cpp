/*
 * Turns the records of a list type and slot into grid cells in two steps. CardsOf first reduces
 * clothes, make-ups and clips to the same Card, with texts, flags and callbacks; ShowCard then
 * writes a Card into a cell without knowing which kind it came from. A new kind of item therefore
 * needs its own Card builder and a branch in CardsOf, while the drawing stays as it is. Touches
 * lead on to the shop view or back to the wardrobe view.
 */
#include "Implementary/Screen/Play/Wardrobe/WardrobeGrid.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Play/WardrobeView.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

using Callback = ViewLogic::Callback;

// Eight cells make four full rows of two columns.
constexpr GridShape kGrid{.columns = 2, .gap = 20, .margin = 10, .min_cells = 8};

// What one cell shows and does.
struct Card {
    int id;
    ItemFacts facts;
    // The defaults suit clothes and clips; a make-up replaces both this and the handle's text.
    const char* caption = "Num:";
    int number = 0;
    bool is_owned = true;
    bool is_clip = false;
    // None: the cell itself gets no touch listener.
    Callback on_touch = nullptr;
    const char* handle = "Get";
    Callback on_handle = nullptr;  // none: the handle is hidden
};

// The item alone is captured, by value, because the Card is gone by the time of the touch. The
// shop view is looked up only then, and without it the touch does nothing.
Callback ShowInfo(const ItemFacts& facts) {
    return [item = facts.item] {
        if (auto* store = RequiredView<ShopView>(kViewShop)) store->RefreshItemInfo(item);
    };
}

Callback ShowWays(const ItemFacts& facts) {
    return [item = facts.item] {
        if (auto* store = RequiredView<ShopView>(kViewShop)) store->RefreshGetWay(item, nullptr);
    };
}

// A cloth has no count of its own, so the number is 1 or 0. An owned one reacts to a touch on the
// cell and hides the handle; one not owned has the "Get" handle instead.
Card ClothCard(const ClothInfo* cloth) {
    Card card{cloth->static_cloth()->id(), FactsOf(cloth)};
    card.facts.name = cloth->static_cloth()->GetThemeStr();
    card.is_owned = IsOwned(card.facts.item);
    card.number = card.is_owned ? 1 : 0;
    if (card.is_owned)
        card.on_touch = ShowInfo(card.facts);
    else
        card.on_handle = ShowWays(card.facts);
    return card;
}

// is_owned keeps its default of true, which hides Image_unget. The handle's callback holds the
// bare record pointer and a reference to the view, so both have to live as long as the listener.
Card MakeoverCard(const MakeoverInfo* makeover, WardrobeView& view) {
    Card card{makeover->static_makeover()->cls_id(), FactsOf(makeover), "Level:", makeover->cur_level()};
    card.on_touch = ShowInfo(card.facts);
    card.handle = "Mix";
    card.on_handle = [&view, makeover] { view.RefreshMakeoverGrade(makeover); };
    return card;
}

// The handle stays even when the item is owned, and on_touch stays empty.
Card ClipCard(const MakeoverInfo* makeover) {
    Card card{makeover->static_makeover()->cls_id(), FactsOf(makeover)};
    card.facts.name = makeover->GetMakeoverClipName();
    card.number = makeover->cur_clip_num();
    card.is_owned = IsOwned(card.facts.item);
    card.is_clip = true;
    card.on_handle = ShowWays(card.facts);
    return card;
}

// At most one of the two lists is filled. Closed, paper and material match none of the conditions,
// so they give no cards and the slot is not used.
std::vector<Card> CardsOf(EWardrobeListType type, int slot, WardrobeView& view) {
    UserInfo* user = UserInfo::SharedUserInfo();
    ClothList::Clothes clothes;
    MakeoverList::Makeovers makeovers;
    if (type == kWardrobeClothes) user->GetClothList()->GetTypeClothes(slot, clothes);
    if (type == kWardrobeMakeovers) user->GetMakeoverList()->GetTypeUnlockMakeover(slot, makeovers);
    if (type == kWardrobeClips) user->GetMakeoverList()->GetTypeMakeover(slot, makeovers);

    std::vector<Card> cards;
    for (const ClothInfo* cloth : clothes)
        cards.push_back(ClothCard(cloth));
    for (const MakeoverInfo* makeover : makeovers)
        cards.push_back(type == kWardrobeClips ? ClipCard(makeover) : MakeoverCard(makeover, view));
    return cards;
}

void ShowCard(const Card& card, Widget* cell, ViewLogic& view) {
    cell->SetTag(card.id);
    auto* icon = ViewLogic::GetChild<ImageBox>(cell, "Image_icon");
    SetItemIcon(icon, card.facts.item);
    ShowStars(cell, card.facts.stars);
    ShowTags(cell, card.facts.tags);
    SetShown(ViewLogic::GetChild<Node>(cell, "Image_bg"), card.is_clip);
    SetShown(ViewLogic::GetChild<Node>(icon, "Image_add"), card.is_clip);
    SetShown(ViewLogic::GetChild<Node>(cell, "Image_unget"), !card.is_owned);
    SetText(ViewLogic::GetChild<Text>(cell, "Text_name"), card.facts.name);
    SetText(ViewLogic::GetChild<Text>(cell, "Text_info_ui"), card.caption);
    SetText(ViewLogic::GetChild<Text>(cell, "Text_info"), std::to_string(card.number));

    auto* handle = ViewLogic::GetChild<Widget>(cell, "Image_handle");
    SetText(ViewLogic::GetChild<Text>(handle, "Text_words"), card.handle);
    // One test decides both whether the handle is seen and whether it gets a listener, so a
    // visible handle has an action.
    SetShown(handle, card.on_handle != nullptr);
    if (card.on_handle) view.AddTouchListener(handle, card.on_handle, true, kSoundButton);
    if (card.on_touch) view.AddTouchListener(cell, card.on_touch, true, kSoundButton);
}

}  // namespace

WardrobeGrid::WardrobeGrid(WardrobeView& view, const Node* book)
    : view_(view),
      scroll_(ViewLogic::GetChild<ScrollView>(book, "ScrollView_items")),
      cell_template_(ViewLogic::GetChild<Widget>(book, "Panel_template")),
      empty_note_(OptionalChild(book, "Text_empty")) {}

void WardrobeGrid::Fill(EWardrobeListType type, int slot) {
    const std::vector<Card> cards = CardsOf(type, slot, view_);
    // The lambda borrows the local cards, so they must outlast the whole FillGrid call.
    FillGrid(scroll_, cell_template_, kGrid, static_cast<int>(cards.size()),
             [&](int index, Widget* cell) { ShowCard(cards[index], cell, view_); });
    SetShown(empty_note_, cards.empty());
}
