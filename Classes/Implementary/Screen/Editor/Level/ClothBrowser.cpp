/*
 * Shows the player's clothes as a scrolling grid of cards, filtered by slot, theme and list type.
 * Init finds the nodes, Bind connects the buttons, and Open sets the filters for an order. A
 * change of filter ends in Refresh, which queries the clothes and sizes the grid; AddCardsInSight
 * then creates cards only as far down as they are visible and continues when the grid moves.
 * Pressing a card's handle passes its cloth to pick_.
 */
#include "Implementary/Screen/Editor/Level/ClothBrowser.h"

#include <algorithm>

#include "engine/ui/ScrollView.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/Editor/Level/LevelCards.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr int kColumns = 2, kLeastCells = 8;
constexpr float kGap = 20, kMargin = 10;

// Ties each list type to its button and its query. Binding, lighting and querying loop over this
// table, so a new type needs only a new row here.
constexpr struct {
    ELevelWardrobeListType type;
    const char* button;
    void (ClothList::*query)(EClothSubType, EClothThemeType, ClothList::Clothes&) const;
} kListTypes[] = {
    {kLevelListAll, "Image_all", &ClothList::GetThemeTypeCloth},
    {kLevelListDrop, "Image_drop", &ClothList::GetTypeAllDropClothes},
    {kLevelListUndrop, "Image_undrop", &ClothList::GetTypeAllUnDropClothes},
    {kLevelListRecommend, "Image_recommend", &ClothList::GetTypeAllRecommendClothes},
    {kLevelListUnrecommend, "Image_unrecommend", &ClothList::GetTypeAllUnRecommendClothes},
};

Widget* Child(const Node* parent, const char* name) {
    return ViewLogic::GetChild<Widget>(parent, name);
}

}  // namespace

void ClothBrowser::Init(ViewLogic& view, const Node* panel, Pick pick) {
    view_ = &view;
    pick_ = std::move(pick);
    panel_ = panel;
    slots_ = ViewLogic::GetChild<Node>(panel, "Node_cloth");
    clothing_ = ViewLogic::GetChild<Node>(slots_, "Node_main");
    accessories_ = ViewLogic::GetChild<Node>(slots_, "Node_sub");
    grid_ = ViewLogic::GetChild<ScrollView>(panel, "ScrollView_items");
    model_ = Child(panel, "Panel_template");
    SetShown(model_, false);
    themes_.Init(ViewLogic::GetChild<Node>(panel, "Node_theme"));
}

void ClothBrowser::Bind() {
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot) {
        Widget* button = SlotButton(slot);
        // SelectSlot reads the slot back from this tag.
        if (button) button->SetTag(slot);
        BindCardButton(*view_, button, [this, button] { SelectSlot(button); });
    }
    BindCardButton(*view_, Child(clothing_, "Image_acc"), [this] { ShowAccessories(true); });
    BindCardButton(*view_, Child(accessories_, "Image_back"), [this] { ShowAccessories(false); });
    view_->AddTouchListenerNormal(
        Child(panel_, "Image_theme"), [this] { ShowThemes(!themes_.visible()); }, true, kSoundButton, 0);
    themes_.Bind(*view_, [this](EClothThemeType theme) { SelectTheme(theme); });
    for (const auto& list : kListTypes)
        BindCardButton(*view_, Child(panel_, list.button), [this, type = list.type] {
            // Only records the type and lights its button, which is why Refresh follows; Open
            // relies on this to set the type without a query.
            SelectListType(type);
            Refresh();
        });
    if (!grid_) return;
    grid_->SetScrollListener([this](ScrollView&, ScrollView::Event event) {
        if (event == ScrollView::kMoved) AddCardsInSight();
    });
}

// Sets everything that the cards depend on before the slot, because selecting the slot is what
// fills the grid.
void ClothBrowser::Open(const GameDressMission& order, bool picks_reward) {
    picks_reward_ = picks_reward;
    ShowThemes(false);
    ShowAccessories(false);
    SelectListType(kLevelListAll);
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot) {
        // When a reward is being picked, the order's limits on slots don't apply.
        const bool available = picks_reward || !order.IsClothTypeLimit(slot);
        SetAvailable(SlotButton(slot), available);
        SetAvailable(As<Widget>(OptionalChild(SlotButton(slot), "Image_picture")), available);
    }
    // Clamped because the result indexes the slots: -1, for example, becomes slot 0.
    SelectSlot(SlotButton(std::clamp<int>(order.GetTutor1stClothSubType(), 0, kClothSlotCount - 1)));
}

void ClothBrowser::SelectTheme(EClothThemeType theme) {
    ShowThemes(false);
    theme_ = theme;
    Refresh();
}

void ClothBrowser::SelectListType(ELevelWardrobeListType type) {
    list_type_ = type;
    for (const auto& list : kListTypes)
        LightButton(Child(panel_, list.button), list.type == type);
}

// The highlight is set for every slot, so the previous one goes out without being remembered.
void ClothBrowser::SelectSlot(const Node* button) {
    if (!button) return;
    slot_ = button->tag();
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        SetShown(Child(SlotButton(slot), "Image_select"), slot == slot_);
    Refresh();
}

void ClothBrowser::Refresh() {
    if (!grid_ || !model_) return;
    clothes_.clear();  // first, since the grid tells of every move
    grid_->RemoveAllChildren();
    ClothList::Clothes clothes;
    for (const auto& list : kListTypes)
        if (list.type == list_type_)
            (UserInfo::SharedUserInfo()->GetClothList()->*list.query)(slot_, theme_, clothes);

    // Rounds up to whole rows and keeps at least four: 5 clothes count as 8 cells and give (8 + 1)
    // / 2 = 4 rows, 9 clothes give 5.
    const int rows = (std::max(static_cast<int>(clothes.size()), kLeastCells) + kColumns - 1) / kColumns;
    // One row more than needed leaves room at the bottom. With cards 180 high, 4 rows make 5 * 200
    // = 1000.
    grid_->SetInnerSize({grid_->content_size().width, (rows + 1) * (model_->content_size().height + kGap)});
    grid_->ScrollToTop(0);
    // Handed over only now that size and scroll position are final; moves reported before this
    // found an empty list and added no cards.
    clothes_ = std::move(clothes);
    AddCardsInSight();
}

void ClothBrowser::AddCardsInSight() {
    const auto [width, height] = model_->content_size();
    // Cards are added in order and are the grid's only children, so their number is the index of
    // the next one to create.
    for (size_t index = grid_->children().size(); index < clothes_.size(); ++index) {
        const size_t column = index % kColumns, row = index / kColumns;
        // Rows are laid from the top down while y counts upwards: in an inner height of 1000 with
        // cards 180 high, row 0 starts at 800 and row 3 at 200.
        const Vec2 corner{kMargin + column * (width + kGap),
                          grid_->inner_size().height - (row + 1) * (height + kGap)};
        // Stops at the first card whose top edge is below the view, since those after it are no
        // higher. With the inner position at -400, row 3 gives 200 + 180 - 400 = -20 and has to
        // wait for a scroll.
        if (corner.y + height + grid_->inner_position().y < 0) return;
        AddCard(*clothes_[index], corner);
    }
}

void ClothBrowser::AddCard(const ClothInfo& cloth, Vec2 corner) {
    Widget* card = model_->Clone();
    if (!GAME_CHECK(card)) return;
    const auto [width, height] = card->content_size();
    // A position refers to the anchor, so the corner is shifted by the anchor's share of the size:
    // 100 to the right for a width of 200 and an anchor of 0.5.
    card->SetPosition(corner + Vec2{width * card->anchor().x, height * card->anchor().y});
    // The template was hidden in Init, and its copy has to be shown explicitly.
    card->SetVisible(true);
    card->SetTag(cloth.static_cloth()->id());
    grid_->AddChild(card);
    ShowWardrobeCard(card, cloth, picks_reward_);
    BindCardButton(*view_, card);
    // Captures the address of the cloth itself, not of an entry in clothes_, so the cloth must
    // outlive its card.
    BindCardButton(*view_, Child(card, "Image_handle"), [this, cloth = &cloth] { pick_(*cloth); });
}

Widget* ClothBrowser::SlotButton(EClothSubType slot) const {
    // Slots before kClothHeadOrnament have their buttons in the clothing group, the rest among the
    // accessories.
    return Child(slot < kClothHeadOrnament ? clothing_ : accessories_, AllSlots()[slot].image);
}

// Themes and slots take turns: showing one hides the other.
void ClothBrowser::ShowThemes(bool shown) {
    themes_.SetVisible(shown);
    SetShown(slots_, !shown);
}

void ClothBrowser::ShowAccessories(bool shown) {
    SetShown(accessories_, shown);
    SetShown(clothing_, !shown);
}
