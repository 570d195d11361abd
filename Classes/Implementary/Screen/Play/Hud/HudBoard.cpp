/*
 * Finds a board's backdrop, dialog and close button by name and hands them to a PopUp, which does
 * the opening and closing.
 */
#include "Implementary/Screen/Play/Hud/HudBoard.h"

#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/Sounds.h"

using namespace engine;
using namespace hud;

HudBoard::HudBoard(PlayerInfoView& hud, const Node* root, const char* panel, const char* board, Node* origin)
    : hud_(hud) {
    auto* backdrop = ViewLogic::GetChild<Widget>(root, panel);
    auto* dialog = ViewLogic::GetChild<Node>(backdrop, board);
    close_ = ViewLogic::GetChild<Widget>(dialog, "Image_close");
    pop_up_.Init(backdrop, dialog, {close_});
    pop_up_.GrowOutOf(origin);
}

void HudBoard::BindTouches() {
    // Both listeners call the virtual Exit, so a derived board's own closing work runs whichever
    // way the player leaves.
    hud_.AddTouchListener(
        close_, [this] { Exit(); }, true, kSoundButton);
    hud_.AddTouchListenerNormal(
        panel(), [this] { Exit(); }, true, kNoSound, 0);
}
