#pragma once
#include <array>

#include "Implementary/Screen/Play/Hud/RewardBoard.h"
#include "Implementary/Screen/Shared/ChestArmature.h"

// The five tasks of the day, each with a box that opens at a touch once the task is done. One box at a time.
class DayWorkPanel : public RewardBoard {
public:
    DayWorkPanel(PlayerInfoView& hud, const engine::Node* root);

    static bool IsRewardWaiting();
    void Reset();
    void BindTouches() override;
    void LockBoxes();
    void UnlockBoxes();  // those that are ready
    bool IsBoxOpening() const;

private:
    static constexpr int kTasks = 5;

    void RefreshRow(int index, engine::Node* row) override;
    void OpenBox(EDayWorkType task);
    void PayOut(EDayWorkType task);

    std::array<ChestArmature, kTasks> boxes_;
};
