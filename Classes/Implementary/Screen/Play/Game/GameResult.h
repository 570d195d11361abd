#pragma once
#include <memory>

#include "Implementary/Screen/ViewLogic.h"

class GuestVerdict;
class PartScores;
class ScoreCount;

// How a dressing has ended: a customer's stars and words, or the count of a level's score.
class GameResult : public ViewLogic {
public:
    explicit GameResult(EViewId id);
    ~GameResult() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // The customer who is being served.
    void EnterResult();
    void ExitResult(Callback gone);
    void RefreshResultBtn();
    void HandleReplayBtn();

    // The level that is being played.
    void EnterScoreProgress();
    void EffectScoreProgress();  // one frame of the count, which asks for the next one
    void ExitScoreProgress(Callback gone);
    void EnterScoreDetail();
    void ExitScoreDetail();

private:
    void HandleOkBtn();
    void HandleLeaveBtn();
    void Replay(int way);
    void EndCount();

    std::unique_ptr<GuestVerdict> verdict_;
    std::unique_ptr<ScoreCount> score_;
    std::unique_ptr<PartScores> detail_;
};
