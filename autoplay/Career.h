#pragma once
#include <functional>
#include <string>

#include "autoplay/CareerWishes.h"
#include "autoplay/ScriptedPlayer.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// A keen child who has the tutorials behind her: she serves customers, decorates her shop, tries each level
// with what she has and again with what it recommends, and practises daily. She never buys a pack or watches
// a video. Every step is false when she gets stuck, and problem() says at what.
class Career {
public:
    struct Tally {
        int customers = 0;  // who paid
        int lost_customers = 0;
        int levels = 0;  // attempts
        int failed_levels = 0;
        int garments = 0;   // bought
        double waited = 0;  // seconds in an empty shop
    };

    // She calls back after everything that she has done.
    explicit Career(ScriptedPlayer& player, std::function<void()> on_progress = {})
        : player_(player), on_progress_(std::move(on_progress)) {}

    bool PlayDay(double seconds);  // at least so long: she finishes what she has begun

    // Its steps, each from any screen that the back key leaves.
    bool ServeCustomers(int count);
    bool Decorate();
    bool TakeRewards();
    bool BuyRecommended();
    bool PlayLevels(int count);  // fewer when there is none to pass or to better today
    bool Practise();

    const Tally& tally() const { return tally_; }
    const std::string& problem() const { return problem_; }

private:
    bool Did(bool ok, const std::string& what);
    bool EnterRoom();
    bool ServeNext();
    bool Buy(const Wishes& wishes);
    bool OpenTurnoverChests();
    bool OpenSChests(const LevelInfo& played);
    bool TakeTaskRewards();
    bool TakeAchievementRewards();
    bool AnswerQuiz();
    bool ColourPage();

    ScriptedPlayer& player_;
    std::function<void()> on_progress_;
    Tally tally_;
    std::string problem_;
    int answers_ = 0;
};
