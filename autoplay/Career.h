#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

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
        int earned = 0;                      // coins, from customers
        std::map<int, bool> special_orders;  // whether the customer was pleased, the last time
        int levels = 0;                      // attempts
        int failed_levels = 0;
        std::set<int> levels_in_debt;  // that gave no garment, though their page shows one for her grade
        int garments = 0;              // bought
        double waited = 0;             // seconds in an empty shop
    };

    // A row of a board, as it is read there.
    struct Goal {
        std::string text;
        int reached = 0, target = 0;
    };
    using Goals = std::vector<Goal>;

    // She calls back after everything that she has done.
    explicit Career(ScriptedPlayer& player, std::function<void()> on_progress = {})
        : player_(player), on_progress_(std::move(on_progress)) {}

    bool PlayDay(double seconds);  // at least so long: she finishes what she has begun

    // Its steps, each from any screen that the back key leaves.
    bool ServeCustomers(int count);
    bool Decorate();
    bool DressUp();  // herself
    bool TakeRewards();
    bool ReadBoards();
    bool BuyRecommended();
    bool PlayLevels(int count);  // fewer when there is none to pass or to better today
    bool Practise();

    const Tally& tally() const { return tally_; }
    const Goals& tasks() const { return tasks_; }  // of the day
    const Goals& achievements() const { return achievements_; }
    const std::string& problem() const { return problem_; }

private:
    bool Did(bool ok, const std::string& what);
    bool EnterRoom();
    bool ServeNext();
    bool ServeRegular(const GameGuest& customer);
    bool ServeSpecial(ETessarayGuestPosType place);
    bool BuyAskedGarment();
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
    Goals tasks_, achievements_;
    std::string problem_;
    int answers_ = 0;
};
