/*
 * Gives the board's panels their common moves: showing with the backdrop, vanishing, popping parts
 * up, turning a light and listening for touches. Bind must come first, as the other members work
 * on the nodes it finds.
 */
#include "Implementary/Screen/Play/Mission/MissionPanel.h"

#include "engine/ui/Widget.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

void MissionPanel::Bind(engine::Node* menu, const char* name) {
    menu_ = menu;
    panel_.InitObj(ViewLogic::GetChild<engine::Node>(menu, name), true);
}

void MissionPanel::Show(bool shown) {
    is_shown_ = shown;
    // Panels bound to the same menu share this backdrop, so hiding one of them takes it from the
    // others too. One has to be gone before the next is shown.
    SetShown(menu_, shown);
    panel_.SetVisible(shown);
}

void MissionPanel::Vanish(Callback gone) {
    const auto hide = [this, gone = std::move(gone)] {
        Show(false);
        // Called without a check, so gone must not be empty; callers wrap their optional
        // callbacks.
        gone();
    };
    Common::SharedActionCollection()->NodeCuteDisAppear(panel_.node(), hide, 0, true, false);
    PlaySound(kSoundPanelClose);
}

void MissionPanel::Pop(GameObject& part, float delay) {
    part.GoInitialScale();
    Common::SharedActionCollection()->NodeCuteAppear(part.node(), {}, delay, true, false);
}

void MissionPanel::Spin(engine::Node* light, float seconds_a_turn) {
    if (!light) return;
    // Without this an earlier endless turn would run on beside the new one.
    light->StopAllActions();
    light->SetRotation(0);
    light->SetOpacity(255);
    light->RunAction(engine::RepeatForever(engine::RotateBy(seconds_a_turn, 360)));
}

void MissionPanel::OnPress(engine::Widget* widget, Callback pressed) {
    if (!widget) return;
    widget->SetTouchListener([pressed = std::move(pressed)](engine::Widget&, engine::TouchPhase phase) {
        // Reacts to the start of a touch, not to its release.
        if (phase == engine::TouchPhase::kBegan) pressed();
    });
}
