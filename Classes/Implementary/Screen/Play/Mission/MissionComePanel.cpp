/*
 * Plays the coming and going of the announcement: the light turns while the card, its content and
 * then its type and count pop up. It takes no touches, so the owner has to call Exit.
 */
#include "Implementary/Screen/Play/Mission/MissionComePanel.h"

#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kLightTurn = 4.5f, kContentDelay = 0.2f, kDetailDelay = 0.4f, kFadeTime = 0.2f;

}  // namespace

void MissionComePanel::Init(engine::Node* menu) {
    Bind(menu, "Node_mission_come");
    light_ = ViewLogic::GetChild<engine::Node>(panel_.node(), "Image_bg");
    card_.InitObj(ViewLogic::GetChild<engine::Node>(panel_.node(), "Image_mission_come"), true);
    face_.Init(card_.node(), true);
}

void MissionComePanel::Enter() {
    Show(true);
    // Spin also brings back the light's full opacity, which the fade in Exit takes away.
    Spin(light_, kLightTurn);
    card_.GoInitialPos();
    Pop(card_, 0);
    Pop(face_.content, kContentDelay);
    Pop(face_.type, kDetailDelay);
    Pop(face_.count, kDetailDelay);
    PlaySound(kSoundPanelOpen);
}

void MissionComePanel::Exit(Callback done) {
    const auto hide = [this, done = std::move(done)] {
        // Hidden first, so that done already finds this panel gone and may open another on the
        // same backdrop.
        Show(false);
        if (done) done();
    };
    Common::SharedActionCollection()->FadeOutNode(light_, kFadeTime, engine::Call(hide), false);
    PlaySound(kSoundPanelClose);
}
