#pragma once
#include <deque>

#include "Implementary/Screen/Play/Mission/MissionFace.h"

namespace engine {
class ParticleSystem;
}

class GameMission;

// Tells the progress of room tasks at the screen's edge, one after the other.
class MissionToast : public engine::Ref {
public:
    void Init(const engine::Node* root);
    void Reset();

    void Add(GameMission* mission);  // one that is neither accepted nor fulfilled is passed over
    void Show(bool shown) { toast_.SetVisible(shown); }
    void Enter();
    void Exit();

private:
    void TellNext();

    GameObject toast_;
    MissionFace face_;
    engine::ParticleSystem* particles_ = nullptr;  // owned by the layout
    std::deque<engine::Weak<GameMission>> queue_;  // the first is being told
};
