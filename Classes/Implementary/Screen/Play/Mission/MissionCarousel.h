#pragma once
#include <array>
#include <vector>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Play/Mission/MissionCard.h"
#include "Implementary/Screen/Play/Mission/MissionPanel.h"

// The list of the mission board: three cards that turn, of which the middle one can be chosen.
class MissionCarousel : public MissionPanel {
public:
    enum Arrow { kLeft, kRight };
    static constexpr int kCards = 3;

    void Init(engine::Node* menu, std::function<void(EGameMissionType)> chosen);
    void Reset();
    void Enter(Callback done);
    void Exit(Callback done);  // also while it is leaving: every callback runs when it has gone

    void Deal(const std::vector<GameMission*>& missions);  // the first comes into the middle
    void RefreshCards();
    void RefreshDots();
    void Turn(Arrow arrow);

private:
    enum class Phase { kClosed, kOpening, kOpen, kTurning, kSquashing, kClosing };
    struct ArrowParts {
        GameObject shadow, arrow;
    };

    void onMissionCheckArrowBtnClick(Arrow arrow);
    void onMissionCheckCloseBtnClick();

    Phase phase_ = Phase::kClosed;  // only an open list takes touches
    std::array<MissionCard, kCards> cards_;
    std::array<ArrowParts, 2> arrows_;
    GameObject title_, close_;
    engine::CheckBox* dot_template_ = nullptr;  // owned by the layout, like the dots
    std::vector<engine::CheckBox*> dots_;
    std::array<engine::Weak<GameMission>, kCards> missions_;  // in the order of the dots
    int middle_ = 0;                                          // which of them the middle card shows
    std::vector<Callback> when_gone_;
};
