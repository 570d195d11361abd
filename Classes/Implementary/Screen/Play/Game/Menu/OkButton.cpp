/*
 * Drives the button that hands the outfit in, together with its glow and its hint. Show may be
 * called again and again as the outfit changes; it remembers the last answer so that the sound
 * marks only a change to allowed.
 */
#include "Implementary/Screen/Play/Game/Menu/OkButton.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EStringId kStringOk = 274;
constexpr EAudioId kSoundAllowed = 504;

}  // namespace

void OkButton::Init(const Node* root) {
    InitObj(ViewLogic::GetChild<ImageBox>(root, "Image_ok"), true);
    text_ok_tips_ = ViewLogic::GetChild<Text>(node(), "Text_tips");
    hint_plate_ = OptionalChild(node(), "Image_hint");
    effect_ok_ = ViewLogic::GetChild<Node>(root, "Particle_effect");
}

void OkButton::RefreshTexts() {
    SetText(node(), "Text_words", kStringOk);
}

void OkButton::Show(bool allowed, const std::string& hint) {
    SetVisible(true);
    SetShown(effect_ok_, allowed);
    // Text and plate go together, so an empty hint leaves no bare plate behind.
    SetShown(text_ok_tips_, !hint.empty());
    SetShown(hint_plate_, !hint.empty());
    SetText(text_ok_tips_, hint);
    SetAvailable(widget_node(), allowed);
    // The flag starts as true, so a first Show with true is silent; false followed by true plays
    // the sound once, and a further true doesn't.
    if (!std::exchange(is_allowed_, allowed) && allowed) PlaySound(kSoundAllowed);
}

void OkButton::Hide() {
    SetVisible(false);
    // The effect is looked up under the root, not under the button, so it has to be hidden
    // separately.
    SetShown(effect_ok_, false);
}
