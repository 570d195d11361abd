#pragma once
#include "Implementary/Screen/Play/Hud/RewardBoard.h"

// The nine achievements, each at its present step. A reward that is due rocks until it is touched.
class AchievementPanel : public RewardBoard {
public:
    AchievementPanel(PlayerInfoView& hud, const engine::Node* root);

    static bool IsRewardWaiting();
    void Reset();

private:
    void RefreshRow(int index, engine::Node* row) override;
    void OfferReward(engine::Widget* reward, EAchievementType type);
};
