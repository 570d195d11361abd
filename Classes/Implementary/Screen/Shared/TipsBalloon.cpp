/*
 * Opens and closes a balloon with two opposite animations. A touch on the button picks Enter or
 * Exit from the balloon's visibility and is_shrinking_. Init has to run before Bind, which needs
 * the button that it finds.
 */
#include "Implementary/Screen/Shared/TipsBalloon.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundUnfold = 502, kSoundFold = 503;

}  // namespace

void TipsBalloon::Init(const Node* root) {
    button_ = ViewLogic::GetChild<ImageBox>(root, "Image_tips");
    img_mission_tips_bg_ = ViewLogic::GetChild<ImageBox>(root, "Image_mission_tips_bg");
    text_ = ViewLogic::GetChild<Text>(img_mission_tips_bg_, "Text_tips");
}

void TipsBalloon::Bind(ViewLogic& view) {
    // A touch while the balloon still shrinks opens it again. Enter and Exit play their own
    // sounds, hence kNoSound.
    view.AddTouchListenerNormal(
        button_, [this] { visible() && !is_shrinking_ ? Exit() : Enter(); }, true, kNoSound, 0);
}

void TipsBalloon::Enter(std::function<void()> grown) {
    PlaySound(kSoundUnfold);
    // This also clears is_shrinking_; left set, it would make the next Exit return early.
    SetVisible(true);
    Common::SharedActionCollection()->BulgeNode(img_mission_tips_bg_, {0, 0}, {1, 1}, Call(std::move(grown)));
}

void TipsBalloon::Exit() {
    // The flag is set only if the balloon is visible, and a second Exit finds it set and leaves.
    if (!visible() || std::exchange(is_shrinking_, true)) return;
    PlaySound(kSoundFold);
    Common::SharedActionCollection()->BulgeNodeReverse(img_mission_tips_bg_, 0, 1, Hide());
}

void TipsBalloon::SetVisible(bool visible) {
    is_shrinking_ = false;
    SetShown(img_mission_tips_bg_, visible);
}

bool TipsBalloon::visible() const {
    return IsShown(img_mission_tips_bg_);
}
