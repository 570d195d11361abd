#pragma once
#include "Implementary/GameObject/ObjectStates.h"

// The game-mode machine: entering a mode sets the play mode and loads its screen. A mode that can't begin
// goes back to reset, or it could never be asked for again.
class GameModes : public engine::Ref {
public:
    bool Register();  // false when the machine exists
    Fsm* fsm() const { return states_.fsm(); }
    void Go(int state) { states_.Go(state); }

private:
    void game_reset_enter(BaseState* state) {}
    void game_reset_exit(BaseState* state) {}
    void mode_freedom_enter(BaseState* state);
    void mode_freedom_exit(BaseState* state) {}
    void mode_guest_enter(BaseState* state);
    void mode_guest_exit(BaseState* state) {}
    void mode_level_enter(BaseState* state);
    void mode_level_exit(BaseState* state) {}
    void mode_competition_enter(BaseState* state);
    void mode_competition_exit(BaseState* state) {}
    void mode_training_enter(BaseState* state);
    void mode_training_exit(BaseState* state) {}

    ObjectStates states_;
};
