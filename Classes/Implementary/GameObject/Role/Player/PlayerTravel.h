#pragma once
#include <functional>
#include <optional>
#include <vector>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GamePlayer;
class GameRole;
class LevelInfo;

// The player's side of a level: its order and outfit, the curtain and the pose, the result and the reward.
class PlayerTravel {
public:
    using Done = std::function<void()>;

    explicit PlayerTravel(GamePlayer& player) : player_(player) {}

    LevelInfo* level() const { return level_; }
    // Draws the map as it was before a result that it has yet to show.
    void DrawWithoutResult(const std::function<void()>& draw);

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
    // What the level's record doesn't tell any more once the result is booked.
    struct News {
        ELevelScoreType score_before;
        bool is_first_pass = false;
    };

    std::vector<int> Outfit() const;  // with her own hair; empty when a row is missing
    void Book();
    void BookPass(ELevelScoreType score);
    void React(void (GameRole::*reaction)(Done), Done then);

    GamePlayer& player_;
    LevelInfo* level_ = nullptr;  // of the save state; null outside a level
    std::optional<News> news_;    // from the hand-in until the map has shown it
};
