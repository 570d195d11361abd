#pragma once
#include <functional>
#include <vector>

class GamePlayer;
class GameRole;
class LevelInfo;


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

    static bool IsSuccess();
    static bool IsComplete();
    static bool Sweep(int level_id, int times, Done done);

private:
    std::vector<int> Outfit() const;  // with her own hair; empty when a row is missing
    void React(void (GameRole::*reaction)(Done), Done then);

    GamePlayer& player_;
    LevelInfo* level_ = nullptr;  // of the save state; null outside a level
};
