/*
 * Keeps a button's place in the list, its tag and its slot number the same. Add sets them up,
 * Choose reads the tag back, and LastButton uses it as an index.
 */
#include "Implementary/Screen/Play/Wardrobe/WardrobeSlots.h"

#include "engine/ui/Widget.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

void WardrobeSlots::Add(const Node* row, std::initializer_list<const char*> names) {
    for (const char* name : names) {
        Widget* button = ViewLogic::GetChild<Widget>(row, name);
        // A missing button still takes its place as null. Without Image_shoe, place 4 is null and
        // Image_bao remains 5.
        if (button) button->SetTag(static_cast<int>(buttons_.size()));
        buttons_.push_back(button);
    }
}

void WardrobeSlots::BindTouches(ViewLogic& view, const std::function<void(Node*)>& touched) const {
    for (Widget* button : buttons_)
        view.AddTouchListenerWithNode(button, touched, true, kSoundButton);
}

void WardrobeSlots::Choose(const Node* button) {
    // Null leaves the earlier choice and its mark as they were.
    if (!button) return;
    for (const Widget* each : buttons_)
        SetShown(ViewLogic::GetChild<Node>(each, "Image_select"), each == button);
    chosen_ = button->tag();
}

Node* WardrobeSlots::LastButton() const {
    return buttons_[chosen_ == kNoSlot ? 0 : chosen_];
}
