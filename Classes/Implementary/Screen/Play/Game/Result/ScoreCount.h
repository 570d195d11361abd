#pragma once
#include <array>
#include <functional>

#include "Implementary/GameObject/GameObject.h"

namespace engine {
class DigitLabel;
class ParticleSystem;
}  // namespace engine

class GameDressMission;
class StaticLevel;

// What a count gains in a frame of so many seconds, on its way to the total: 1 at least.
int CountStep(int total, float seconds);

// A level's score as it is counted: five digits, and a bar that climbs past the marks C, B, A and S.
class ScoreCount {
public:
    using Callback = std::function<void()>;

    void Init(const engine::Node* root);
    void Enter(Callback arrived);  // at 0
    void Exit(Callback gone);      // nothing unless it stands in its place
    // One frame. True when the count has reached what the outfit has earned.
    bool Step(const GameDressMission& order, const StaticLevel& level, float seconds);

    GameObject& digits_panel() { return node_score_; }
    GameObject& bar_panel() { return node_progress_; }
    engine::Node* effect_progress_light() const { return effect_progress_light_; }
    engine::Node* img_progress(ELevelScoreType grade) const { return marks_[grade - kScoreC].image; }

private:
    struct Mark {
        engine::Node* image = nullptr;
        engine::ParticleSystem* burst = nullptr;
    };

    void ShowDigits();
    void FillBar(float grades);  // 0 to 4
    void ReachMark(ELevelScoreType grade);

    GameObject node_score_, node_progress_;
    // Owned by the layout.
    std::array<engine::DigitLabel*, 5> atlas_score_{};  // the ten-thousands first
    engine::Node *panel_clip_ = nullptr, *img_bar_ = nullptr, *effect_progress_light_ = nullptr;
    std::array<Mark, kScoreS> marks_;
    int score_count_ = 0;
    ELevelScoreType reached_ = kScoreF;
};
