/*
 * Hooks a view's handlers to the phases of the shared mode machine and takes them off again in
 * Dispose. Derived views call regist_fsm themselves while they are being built.
 */
#include "Implementary/Screen/Play/Game/DressingView.h"

#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/FSM/Fsm.h"

void DressingView::Dispose() {
    GameView::Dispose();
    // The machine is shared and can outlast the view, and would go on calling handlers on an
    // object that is gone.
    if (Fsm* modes = RuntimeInfo::SharedRuntimeInfo()->game_fsm()) modes->RemoveStateInfoForTarget(this);
}

void DressingView::regist_fsm() {
    using Handler = void (DressingView::*)(BaseState*);
    // Pointers to virtual methods reach the override: for GameMenu, entering kGameStory runs its
    // own game_story_enter.
    const struct {
        int id;
        Handler enter, exit;
    } phases[] = {
        {kGameStory, &DressingView::game_story_enter, &DressingView::game_story_exit},
        {kGameStart, &DressingView::game_start_enter, &DressingView::game_start_exit},
        {kGamePlay, &DressingView::game_play_enter, &DressingView::game_play_exit},
        {kGameComplete, &DressingView::game_complete_enter, &DressingView::game_complete_exit},
        {kGameResult, &DressingView::game_result_enter, &DressingView::game_result_exit},
        {kGamePass, &DressingView::game_pass_enter, &DressingView::game_pass_exit},
    };
    Fsm* modes = RuntimeInfo::SharedRuntimeInfo()->game_fsm();
    if (!GAME_CHECK(modes)) return;
    // Replay hangs on the machine itself and not on one of the phases below.
    modes->state_info().AddEventInfo(kGameEventReplay, this, &DressingView::game_replay_event);
    for (const auto& phase : phases) {
        NativeState* state = modes->GetState(phase.id);
        // A phase the machine doesn't know is skipped, and the others are still hooked up.
        if (!GAME_CHECK(state)) continue;
        state->state_info().AddOnEnterInfo(this, phase.enter);
        state->state_info().AddOnExitInfo(this, phase.exit);
    }
}
