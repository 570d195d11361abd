#pragma once
#include "Implementary/Screen/Play/GameView.h"

class BaseState;

// A view that follows the phases of a dressing on the game's mode machine, for as long as it is built.
class DressingView : public GameView {
public:
    using GameView::GameView;
    void Dispose() override;

protected:
    void regist_fsm();

    virtual void game_replay_event(int event) = 0;  // a customer who wasn't pleased is dressed again
    virtual void game_story_enter(BaseState*) {}
    virtual void game_start_enter(BaseState*) {}

private:
    // Nothing enters the phases after the start: from there on a dressing is a chain of callbacks.
    void game_story_exit(BaseState*) {}
    void game_start_exit(BaseState*) {}
    void game_play_enter(BaseState*) {}
    void game_play_exit(BaseState*) {}
    void game_complete_enter(BaseState*) {}
    void game_complete_exit(BaseState*) {}
    void game_result_enter(BaseState*) {}
    void game_result_exit(BaseState*) {}
    void game_pass_enter(BaseState*) {}
    void game_pass_exit(BaseState*) {}
};
