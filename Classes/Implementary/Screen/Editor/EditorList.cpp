/*
 * Runs a scrolling list of tagged rows built from a template cell of the layout. After Init,
 * callers empty the list with Clear, fill it with Add and move the highlight with Mark, while
 * marked_ remembers the highlighted row in between. Enter and Exit scale the list in and out at a
 * given place, and is_open reads the state back from that scale instead of from a flag.
 */
#include "Implementary/Screen/Editor/EditorList.h"

#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr float kFreeBelow = 150, kItemMargin = 15;
constexpr float kScrollTime = 0.2f, kCentreTime = 0.5f, kCloseTime = 0.4f;

void SetColor(const Node* parent, const char* name, Color3 color) {
    if (Text* label = ViewLogic::GetChild<Text>(parent, name)) label->SetTextColor(color);
}

}  // namespace

void EditorList::Init(ViewLogic& view, const Node* root, const char* list, const char* model) {
    view_ = &view;
    list_.InitObj(ViewLogic::GetChild<ListView>(root, list), true);
    model_ = ViewLogic::GetChild<Panel>(root, model);
}

void EditorList::Clear() {
    // Dropped even when there is no list, so that the next Mark doesn't go back to a row of the
    // old contents.
    marked_ = nullptr;
    if (!list()) return;
    list()->RemoveAllItems();
    // The height is the layout's y less the free strip: with the list placed at y 700 it becomes
    // 550.
    list()->SetContentSize({list()->content_size().width, place().y - kFreeBelow});
    list()->SetItemMargin(kItemMargin);
    list()->ScrollToTop(kScrollTime);
}

Widget* EditorList::Add(int tag, const std::string& text, std::optional<Color3> color, Callback select) {
    auto* cell = As<Panel>(AppendCell(list(), model_));
    if (!cell) return nullptr;
    cell->SetTag(tag);
    if (color) cell->SetFillColor(*color);
    SetText(ViewLogic::GetChild<Text>(cell, "Text_content"), text);
    view_->AddTouchListenerNormal(cell, std::move(select), false, kSoundButton, 0);
    return cell;
}

Node* EditorList::cell(int tag) const {
    Node* cell = list() ? list()->ChildByTag(tag) : nullptr;
    GAME_CHECK(cell);
    return cell;
}

Node* EditorList::cell(const std::string& name) const {
    return ViewLogic::GetChild<Node>(list(), name);
}

void EditorList::SetCellText(int tag, const std::string& text) {
    SetText(ViewLogic::GetChild<Text>(cell(tag), "Text_content"), text);
}

void EditorList::Mark(Node* cell) {
    // Whitened before the new cell is blackened, so marking the same cell twice still leaves it
    // black.
    SetColor(marked_, "Text_content", Color3::kWhite);
    marked_ = cell;
    SetColor(cell, "Text_content", Color3::kBlack);
}

void EditorList::CentreOn(int tag) {
    const Node* middle = cell(tag);
    if (!middle) return;
    const float height = list()->content_size().height, hidden = list()->inner_size().height - height;
    // Nothing is out of view, so there is nowhere to scroll, and a zero would also be the divisor
    // below.
    if (hidden <= 0) return;
    // Positions count from the bottom, the percentage from the top. With 1000 inside, 400 in view
    // and the cell at y 500, 600 is hidden, 300 of it belongs below the view, and (600 - 300) /
    // 600 gives 50 percent.
    list()->ScrollToVertical((hidden - (middle->position().y - height / 2)) / hidden * 100, kCentreTime);
}

void EditorList::Enter(Callback opened, Vec2 place) {
    if (is_open()) return;
    Common::SharedActionCollection()->MenuIn(list(), {0, 0}, place, list_.initial_scale(), place,
                                             Call(std::move(opened)), 0);
    PlaySound(kSoundPanelOpen);
}

void EditorList::Exit(Callback closed, Vec2 place) {
    if (!is_open()) return;
    Common::SharedActionCollection()->MenuOut(list(), list_.initial_scale(), place, {0, 0}, place,
                                              Call(std::move(closed)), 0, true, kCloseTime);
    PlaySound(kSoundPanelClose);
}

bool EditorList::is_open() const {
    // At any other scale the list counts as not open, and Exit then leaves it alone, as it does
    // when the list is missing.
    return list() && list()->scale_x() == list_.initial_scale().x;
}

bool EditorList::visible() const {
    return IsShown(list());
}

void EditorList::HideTemplate() {
    SetShown(model_, false);
}

void LightButton(const Node* button, bool on) {
    SetColor(button, "Text_name", on ? Color3::kGreen : Color3::kWhite);
}
