#pragma once
#include "Implementary/GameObject/GameAniObject.h"
#include "Implementary/Screen/Play/Mission/MissionPanel.h"

namespace engine {
class ParticleSystem;
}

// Shows the reward of a fulfilled room task. Once all of it is there, a touch collects.
class MissionCompletePanel : public MissionPanel {
public:
    void Init(engine::Node* menu, Callback collect);
    void Reset();
    void SetCoins(int coins);
    void Enter();
    void Exit(Callback done);

private:
    void ShowTitle();
    void Offer();

    engine::Node* light_ = nullptr;  // owned by the layout, like the particles
    engine::ParticleSystem* particles_ = nullptr;
    GameObject content_, gold_, gold_label_;
    GameAniObject title_;
};
