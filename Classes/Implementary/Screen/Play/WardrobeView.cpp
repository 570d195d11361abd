/*
 * Runs the wardrobe book: which list is open, which slot is chosen and when the grade panel is
 * shown. InitView has to come first, since it looks up the widgets and makes the helpers that the
 * other methods use; Open then binds the touches. A touch on a tab or a slot changes list_type_ or
 * the chosen slot and ends in RefreshWardrobeList, which fills the grid from those two. A make-up
 * card's handle comes back in through RefreshMakeoverGrade.
 */
#include "Implementary/Screen/Play/WardrobeView.h"

#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Play/Wardrobe/MakeoverGradePanel.h"
#include "Implementary/Screen/Play/Wardrobe/WardrobeGrid.h"
#include "Implementary/Screen/Play/Wardrobe/WardrobeSlots.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"

using namespace engine;

namespace {

// Serves both the plate of one slot and that of all clothes, as their children have the same
// names. The bar takes the number and the label the ready text, so both have to come from the same
// count.
void ShowCollected(const Node* plate, const std::string& count, int percent, const std::string& share) {
    SetText(ViewLogic::GetChild<Text>(plate, "Text_num"), count);
    SetText(ViewLogic::GetChild<Text>(plate, "Text_percent"), share);
    if (auto* bar = ViewLogic::GetChild2<LoadingBar>(plate, "Image_collection_bg", "LoadingBar_bar"))
        bar->SetPercent(percent);
}

bool IsMakeup(EWardrobeListType type) {
    return type == kWardrobeMakeovers || type == kWardrobeClips;
}

}  // namespace

WardrobeView::WardrobeView(EViewId id) : ViewLogic(id) {}

// Destroying the unique_ptr members needs their complete types, which the headers included above
// supply.
WardrobeView::~WardrobeView() = default;

void WardrobeView::InitView(Node* root) {
    GAME_CHECK(root, "WardrobeView: ui::Layout* null !");
    nodes_.back = GetChild<Widget>(root, "Image_back");
    const Widget* book = nodes_.book = GetChild<Widget>(root, "Panel_wardrobe");
    nodes_.cloth_tab = GetChild<Widget>(book, "Image_cloth");
    nodes_.makeover_tab = GetChild<Widget>(book, "Image_makeover");
    nodes_.paper_tab = GetChild<Widget>(book, "Image_paper");
    nodes_.material_tab = GetChild<Widget>(book, "Image_material");
    nodes_.owned_tab = GetChild<Widget>(book, "Image_get");
    nodes_.clips_tab = GetChild<Widget>(book, "Image_clip");
    nodes_.cloth_slots = GetChild<Node>(book, "Node_cloth");
    nodes_.main_row = GetChild<Node>(nodes_.cloth_slots, "Node_main");
    nodes_.accessory_row = GetChild<Node>(nodes_.cloth_slots, "Node_sub");
    nodes_.makeover_slots = GetChild<Node>(book, "Node_makeover");
    nodes_.slot_progress = GetChild<Node>(book, "Image_sub_collection");
    nodes_.total_progress = GetChild<Node>(book, "Image_main_collection");

    // The order of the names is the slot number: Image_hair is 0 and Image_bao 5, then the
    // accessory row goes on from Image_toushi, 6, to Image_shoushi, 11. The clothes list is asked
    // by these numbers, so a changed order would put other clothes under a button.
    cloth_slots_ = std::make_unique<WardrobeSlots>();
    cloth_slots_->Add(nodes_.main_row, {"Image_hair", "Image_cloth_up", "Image_cloth_down", "Image_dress",
                                        "Image_shoe", "Image_bao"});
    cloth_slots_->Add(nodes_.accessory_row, {"Image_toushi", "Image_erhuan", "Image_xianglian", "Image_wazi",
                                             "Image_mojing", "Image_shoushi"});
    // Counting starts again, from Image_body, 0, to Image_mouth, 5, so a slot number has a meaning
    // only together with the list type.
    makeover_slots_ = std::make_unique<WardrobeSlots>();
    makeover_slots_->Add(nodes_.makeover_slots, {"Image_body", "Image_brow", "Image_eye_ball",
                                                 "Image_eye_shadow", "Image_nose", "Image_mouth"});
    // The grid and the grade panel keep a reference to this view. Owning them here ends them with
    // it.
    grid_ = std::make_unique<WardrobeGrid>(*this, book);
    grade_ = std::make_unique<MakeoverGradePanel>(*this, root);
    nodes_.cell_template = grid_->cell_template();
    nodes_.grade = grade_->panel();
    nodes_.clip_template = grade_->clip_template();
}

// Closes the book and the grade panel; the chosen slots are kept.
void WardrobeView::RefreshData() {
    ExitWardrobeList();
    ExitMakeoverGrade();
}

void WardrobeView::Open() {
    const auto tab = [this](EWardrobeListType type) {
        return [this, type] { EnterWardrobeList(type, false); };
    };
    // Switches between make-ups and clips without passing through EnterWardrobeList, so the chosen
    // slot carries over: slot 2 of the make-ups becomes slot 2 of the clips.
    const auto sub_tab = [this](EWardrobeListType type) {
        return [this, type] {
            SelectWardrobeListType(type);
            RefreshWardrobeList();
        };
    };
    const struct {
        Widget* widget;
        Callback action;
    } buttons[] = {
        {nodes_.back, [this] { GoBack(); }},
        {nodes_.cloth_tab, tab(kWardrobeClothes)},
        {nodes_.makeover_tab, tab(kWardrobeMakeovers)},
        {nodes_.paper_tab, tab(kWardrobePaper)},
        {nodes_.material_tab, tab(kWardrobeMaterial)},
        {nodes_.owned_tab, sub_tab(kWardrobeMakeovers)},
        {nodes_.clips_tab, sub_tab(kWardrobeClips)},
        {GetChild<Widget>(nodes_.main_row, "Image_acc"), [this] { ShowAccessoryRow(true); }},
        {GetChild<Widget>(nodes_.accessory_row, "Image_back"), [this] { ShowAccessoryRow(false); }},
    };
    for (const auto& [widget, action] : buttons)
        AddTouchListener(widget, action, true, kSoundButton);
    cloth_slots_->BindTouches(*this, [this](Node* button) { SelectClothSubTypeNode(button); });
    makeover_slots_->BindTouches(*this, [this](Node* button) { SelectMakeoverSubTypeNode(button); });
}

void WardrobeView::EnterWardrobeList(const EWardrobeListType& type, bool only_its_tab) {
    // A touch on the tab of the open list changes nothing. With the clips open, though, the
    // make-up tab passes, since its type is kWardrobeMakeovers, and leads back to the make-ups.
    if (type == list_type_) return;
    show_wardrobe();
    show_img_back();
    ShowTabs(type, only_its_tab);
    SelectWardrobeListType(type);
    if (type == kWardrobeClothes) {
        ShowCollected(nodes_.total_progress, AllClothes().GetUnlockClothesNumStr(),
                      AllClothes().GetUnlockClothesPercent(), AllClothes().GetUnlockClothesPercentStr());
        // Choosing the last slot again also fills the grid, so this branch and the next need no
        // refresh of their own.
        SelectClothSubTypeNode(cloth_slots_->LastButton());
    } else if (IsMakeup(type)) {
        SelectMakeoverSubTypeNode(makeover_slots_->LastButton());
    } else {
        // Paper and material have no slots to choose; the refresh empties the grid and shows its
        // note.
        RefreshWardrobeList();
    }
}

void WardrobeView::ExitWardrobeList() {
    hide_wardrobe();
    hide_img_back();
    // Without this reset, opening the same list again would stop at the first check in
    // EnterWardrobeList.
    list_type_ = kWardrobeClosed;
}

// One step at a time: the first touch closes the grade panel, the next one the book.
void WardrobeView::GoBack() {
    if (is_show_makeover_grade())
        ExitMakeoverGrade();
    else
        ExitWardrobeList();
}

// The chosen tab is shown in either case, and only_its_tab hides the other three. Clips count as
// make-up: with kWardrobeClips and true, the make-up tab alone is left, marked.
void WardrobeView::ShowTabs(EWardrobeListType type, bool only_its_tab) {
    const std::pair<Widget*, bool> tabs[] = {{nodes_.cloth_tab, type == kWardrobeClothes},
                                             {nodes_.makeover_tab, IsMakeup(type)},
                                             {nodes_.paper_tab, type == kWardrobePaper},
                                             {nodes_.material_tab, type == kWardrobeMaterial}};
    for (const auto& [tab, is_chosen] : tabs) {
        SetShown(tab, is_chosen || !only_its_tab);
        SetShown(OptionalChild(tab, "Image_select"), is_chosen);
    }
}

void WardrobeView::ShowAccessoryRow(bool shown) {
    SetShown(nodes_.main_row, !shown);
    SetShown(nodes_.accessory_row, shown);
}

// Sets the type and the controls that go with it, but leaves the grid alone; the caller has to
// refresh it afterwards.
void WardrobeView::SelectWardrobeListType(const EWardrobeListType& type) {
    list_type_ = type;
    for (Node* control : {nodes_.cloth_slots, nodes_.slot_progress, nodes_.total_progress})
        SetShown(control, type == kWardrobeClothes);
    // The list's type is spelled out because it mixes Node and Widget pointers, from which none
    // could be deduced.
    for (Node* control :
         std::initializer_list<Node*>{nodes_.makeover_slots, nodes_.owned_tab, nodes_.clips_tab})
        SetShown(control, IsMakeup(type));
    ShowAccessoryRow(false);
    // The sub-tab of the open list can't be chosen again.
    SetAvailable(nodes_.owned_tab, type != kWardrobeMakeovers);
    SetAvailable(nodes_.clips_tab, type != kWardrobeClips);
}

// The choice comes first, since the progress and the grid below both read the slot from it.
void WardrobeView::SelectClothSubTypeNode(Node* button) {
    cloth_slots_->Choose(button);
    const EClothSubType slot = cloth_slots_->chosen();
    ShowCollected(nodes_.slot_progress, AllClothes().GetUnlockTypeClothesNumStr(slot),
                  AllClothes().GetUnlockTypeClothesPercent(slot),
                  AllClothes().GetUnlockTypeClothesPercentStr(slot));
    // Slot names lie in the string table in slot order from kStringPart on, so slot 7 takes
    // kStringPart + 7.
    SetText(nodes_.slot_progress, "Text_name", kStringPart + slot);
    RefreshWardrobeList();
}

void WardrobeView::SelectMakeoverSubTypeNode(Node* button) {
    makeover_slots_->Choose(button);
    RefreshWardrobeList();
}

// Paper and material fall to the clothes' slot here, which has no effect as the grid ignores it
// for them.
void WardrobeView::RefreshWardrobeList() {
    grid_->Fill(list_type_, (IsMakeup(list_type_) ? makeover_slots_ : cloth_slots_)->chosen());
}

// Called from a make-up card's handle. The record is used during this call and not stored by the
// view.
void WardrobeView::RefreshMakeoverGrade(const MakeoverInfo* makeover) {
    if (!GAME_CHECK(makeover)) return;
    EnterMakeoverGrade();
    grade_->Refresh(*makeover);
}

void WardrobeView::LockUI() {
    LockHud();
}

void WardrobeView::UnlockUI() {
    UnlockHud();
}
