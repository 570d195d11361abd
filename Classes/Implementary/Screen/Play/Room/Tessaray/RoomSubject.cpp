/*
 * Ties delayed steps and button presses to the room, so that the room's parts need not check for
 * themselves whether it still exists.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

void RoomSubject::Later(float seconds, Callback step) const {
    RunLater(&room_, seconds, std::move(step));
}

RoomSubject::Callback RoomSubject::WhileHere(Callback step) const {
    // Holds the room weakly, so a waiting step doesn't keep it alive; an empty step is skipped
    // too.
    return [room = Weak<GameTessaray>(&room_), step = std::move(step)] {
        if (room && step) step();
    };
}

void RoomSubject::OnPress(Widget* widget, Callback pressed, EAudioId sound, float rest) const {
    room_.AddTouchListenerNormal(widget, std::move(pressed), true, sound, rest);
}

PlayerInfoView* RoomSubject::Hud() {
    return RequiredView<PlayerInfoView>(kViewPlayerInfo);
}
