#pragma once
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/Screen/ViewLogic.h"

// A shower of coins, the larger the more there are. No screen of the game lists it.
class RewardView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void RefreshData() override;

    void ShowReward();
    void HideReward();
    bool IsRewardShow() const;
    // Both callbacks run at the exit, in this order.
    void EnterReward(int coins, Callback done);
    void ExitReward(Callback done);

private:
    void Shower(int coins);

    engine::Node *panel_ = nullptr, *coin_label_ = nullptr;  // owned by the layout
    GameAniEventObject ani_reward_;
    Callback done_;
};
