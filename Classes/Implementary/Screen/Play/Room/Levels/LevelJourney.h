#pragma once
#include <functional>

class ClothInfo;
class GameLevelView;
class LevelInfo;

// The ways that lead from the level map and back to it: into a level through the day's check and the story,
// to where a garment is to be had, and the taking of a level's result.
class LevelJourney {
public:
    using Callback = std::function<void()>;

    explicit LevelJourney(GameLevelView& map) : map_(map) {}

    // From the moment an attempt is certain until the map is entered again, nothing else may begin.
    bool is_setting_out() const { return is_setting_out_; }
    void Reset() { is_setting_out_ = false; }

    void Go(int level_id);
    void CheckAttempts(LevelInfo* level, Callback enter);
    void StartStory();
    void EndStory();

    bool TakeResult();
    bool StartTutor();

    void ShowWays(int level_id, ClothInfo* cloth);

private:
    void Enter(int level_id);
    void OfferReplay(LevelInfo* level, const Callback& enter);
    void SetOut(Callback enter);
    void GoToGivingLevel(const ClothInfo* cloth);
    Callback WhileMapLives(Callback step) const;

    GameLevelView& map_;
    bool is_setting_out_ = false;
};
