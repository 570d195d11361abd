#pragma once
#include <functional>

class GamePlayer;
class LevelInfo;
class RoleCharacter;

// The player's side of a level: its order and outfit, the curtain and the pose, the result and the reward.
class PlayerTravel {
public:
    using Done = std::function<void()>;

    explicit PlayerTravel(GamePlayer& player) : player_(player) {}

    LevelInfo* level() const { return level_; }

    void Enter(int level_id);
    void PutOnOutfit();
    bool IsOutfitChanged() const;
    void ResetOutfit();
    void Complete();

    void Pass();
    void Fail();
    void Cancel();
    void Reward(Done done);
    void End();

    static bool Sweep(int level_id, int times, Done done);

private:
    const RoleCharacter* Outfit() const;

    GamePlayer& player_;
    LevelInfo* level_ = nullptr;  // of the save state; null outside a level
};
