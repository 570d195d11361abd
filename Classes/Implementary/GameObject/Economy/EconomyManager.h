#pragma once
#include <functional>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "Implementary/Data/Static/StaticTypes.h"

// Charges and pays the player. It keeps nothing itself: callbacks run when the player has seen the outcome.
class EconomyManager : public engine::Ref {
public:
    using Callback = std::function<void()>;

    void InitEconomyManager() {}
    void ClearEconomyManager() {}
    void EconomyTick(float dt) {}

    // Unlocks a shop item in the way its row asks for. True when it was unlocked before: done has run. From a
    // point in the world that isn't the origin, new items sparkle.
    bool ConsumeEconomyForShop(EShopItemId id, Callback done, Callback cancel, engine::Vec2 from);

    // Each false when there is nothing to be had.
    bool GetGiftReward(Callback done);
    bool GetOfferReward(Callback done);
    void CheckOfferReward(Callback done);
};
