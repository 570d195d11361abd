/*
 * Plays the game through its screens as a child would. Each step picks a target from the live game
 * data, drives the flow functions through player_, and mostly reads the data again to learn what
 * came of it. PlayDay chains the steps and stops at the first false result, which travels up
 * through the && chains. Did records what went wrong, and tally_ gathers the results for the
 * caller.
 */
#include "autoplay/Career.h"

#include <algorithm>
#include <cstdio>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CourseFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/ScreenManager.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr int kDecorations = 20, kTasks = 5, kAchievements = 9, kPages = 12;
constexpr ECourseGradeType kColouring = 3;

// Her habits.
constexpr int kCustomersARound = 5, kLevelsARound = 4;
constexpr float kThinkingTime = 3;  // seconds a question
constexpr int kOneWrongIn = 5;

constexpr float kLongestWait = 120, kSettleTime = 1.5f;  // seconds
constexpr Vec2 kCorner{5, 5};                            // where only backdrops lie

WealthPackage Wallet() {
    return User().GetEconomyList()->user_economy();
}

// Whoever stands in the room, each place in its turn.
const GameGuest* WaitingCustomer(int turn) {
    // Customers who haven't appeared yet are dropped before the turn is applied: with three left,
    // turn 4 picks index 1. Null means an empty room, which lets ServeNext use this as the
    // condition of its wait.
    std::vector<GameGuest*> customers;
    const ManagementCollection& shop = *RuntimeInfo::SharedRoleCollection()->management_collection();
    shop.GetActiveGuests(customers, shop.GetGuestNum());
    std::erase_if(customers, [](const GameGuest* customer) { return !customer->IsGuestAppear(); });
    return customers.empty() ? nullptr : customers[turn % customers.size()];
}

// Null counts as not missing, so a reward that a level doesn't have adds nothing to the sums
// below.
bool IsMissing(const ClothInfo* cloth) {
    return cloth && !cloth->GetShopItemInfo()->is_unlock();
}

// The customer being dressed names a few garments, and one must be worn.
bool HasAskedGarment() {
    return std::ranges::any_of(Dressing::row_of(*Dressing::order()).parms(),
                               [](int id) { return !IsMissing(AllClothes().cloth(id - 1)); });
}

// Of the garments that a level's page shows.
int MissingPrizes(const LevelInfo& level) {
    // Each bool adds 0 or 1, so the result runs from 0 to 2.
    return IsMissing(level.GetLevelReward()) + IsMissing(level.GetLevelSReward());
}

// For the grade that she has.
int DuePrizes(const LevelInfo& level) {
    return (level.cur_score_type() >= kScoreA && IsMissing(level.GetLevelReward())) +
           (level.IsSScore() && IsMissing(level.GetLevelSReward()));
}

// The first that she has all it recommends for and no S in yet, that owes her a garment, or that she has not
// passed.
const LevelInfo* LevelToPlay() {
    for (const auto& [id, row] : StaticLevelTbl::SharedStaticLevelTbl()->static_levels()) {
        const LevelInfo* level = User().GetLevelList()->level(id - 1);
        // The first level without a score ends the search either way: when its tries for today are
        // used up the answer is null, and no later level is looked at.
        if (!level->IsHasScore()) return level->IsDayNumLimit() ? nullptr : level;
        const bool can_better = !level->IsSScore() && WishesFor(*level).empty();
        if ((can_better || DuePrizes(*level) > 0) && !level->IsDayNumLimit()) return level;
    }
    return nullptr;
}

bool IsDue(const DayWorkInfo* task) {
    return task->is_complete() && !task->is_get_gift();
}

bool IsDue(const AchievementInfo* achievement) {
    return achievement->IsCurComplete() && !achievement->is_cur_get_reward();
}

bool Shows(const char* hud_panel) {
    return Player::IsShown(kViewPlayerInfo, hud_panel);
}

// An open panel is left as it is, so several rewards can be taken from it in a row.
bool OpenBoard(Player& player, const char* button, const char* panel) {
    return Shows(panel) || OpenHudPanel(player, button, panel);
}

std::string TextOf(Node* label) {
    const Text* text = As<Text>(label);
    return text ? text->text() : "";
}

Career::Goal ReadGoal(Node* (*part)(int row, const char* name), int row) {
    Career::Goal goal{TextOf(part(row, "Text_detail"))};
    const Node* bar = part(row, "Image_progress_bg");
    std::string progress = bar ? TextOf(bar->ChildByName("Text_progress")) : "";
    // Without this, "1,200" would be read as 1.
    std::erase(progress, ',');
    // The middle part skips any run of plus signs, spaces and slashes without storing it: "12 /
    // 50" gives reached 12 and target 50. Text that doesn't match, or a missing bar, leaves both
    // at 0.
    std::sscanf(progress.c_str(), "%d%*[+ /]%d", &goal.reached, &goal.target);
    return goal;
}

// The counter counts up afterwards, and the next reward can't be taken before it stands.
bool TakeRewardAndWait(Player& player) {
    const bool taken = TakeReward(player);
    player.Run(kSettleTime);
    return taken;
}

}  // namespace

bool Career::PlayDay(double seconds) {
    // The clock is looked at only between rounds, so a round that has begun is finished even when
    // it runs past the end. Practise and DressUp come once, before the first look, even for a day
    // of 0 seconds.
    const double end = Clock::Seconds() + seconds;
    bool ok = Practise() && DressUp();
    while (ok && Clock::Seconds() < end)
        ok = ServeCustomers(kCustomersARound) && TakeRewards() && Decorate() && BuyRecommended() &&
             PlayLevels(kLevelsARound);
    return ok && ReadBoards();
}

// The first problem stays, because an inner step reports before the step around it: when EnterRoom
// fails within Practise, problem_ says "going to the shop room" and not "course 1". The callback
// runs after failures too.
bool Career::Did(bool ok, const std::string& what) {
    if (!ok && problem_.empty()) problem_ = what;
    if (on_progress_) on_progress_();
    return ok;
}

// --- The shop

bool Career::EnterRoom() {
    return Did(GoToScreen(player_, kScreenTessaray) && WaitForRoom(player_), "going to the shop room");
}

bool Career::ServeCustomers(int count) {
    // The room is entered anew for each customer, whatever screen the last one ended on.
    for (; count > 0; --count)
        if (!EnterRoom() || !ServeNext()) return false;
    return true;
}

bool Career::ServeNext() {
    const double start = Clock::Seconds();
    // Lost customers count as well, so the turn moves on after a refusal.
    const int turn = tally_.customers + tally_.lost_customers;
    const auto next = [turn] { return WaitingCustomer(turn); };
    if (!Did(player_.WaitUntil(next, kLongestWait), "waiting for a customer")) return false;
    tally_.waited += Clock::Seconds() - start;

    // The wait has just succeeded and the game hasn't run since, so next() isn't null here.
    const GameGuest& customer = *next();
    // Pay is measured as the growth of the day's turnover: 300 before and 340 after make 40. The
    // order's kind and id are read before serving too, because the customer may be gone
    // afterwards.
    const int earned = Today().day_turnover();
    const bool is_special = customer.current_mission()->IsSpecialMission();
    const int order = Dressing::row_of(*customer.current_mission()).id();
    const bool ok = is_special ? ServeSpecial(customer.pos_type()) : ServeRegular(customer);
    const int pay = Today().day_turnover() - earned;
    // A refused customer pays nothing and is counted as lost, yet ok stays true and the day goes
    // on.
    ++(pay > 0 ? tally_.customers : tally_.lost_customers);
    tally_.earned += pay;
    if (is_special) tally_.special_orders[order] = pay > 0;
    player_.Run(kSettleTime);  // the next one comes in
    return Did(ok, "serving a customer");
}

// She looks first whether she has or can buy what the wish takes.
bool Career::ServeRegular(const GameGuest& customer) {
    const ETessarayGuestPosType place = customer.pos_type();
    const Wishes wishes = WishesFor(customer);
    WealthPackage purse = Wallet();
    // The purse is a copy that only tests whether she can pay; the real coins go in Buy. With no
    // wishes the test passes and Buy has nothing to do. Buying leads to the clothes shop, so the
    // room has to be entered again before serving.
    if (!SetAsideFor(wishes, purse)) return RefuseCustomer(player_, place);
    return Buy(wishes) && EnterRoom() && ServeCustomer(player_, Taste::kPleasing, place);
}

// What she asks for is told when she has been accepted, and the clothes shop is open from there.
bool Career::ServeSpecial(ETessarayGuestPosType place) {
    // The shop is visited only when none of the asked garments is hers.
    return AcceptCustomer(player_, place) && WaitForDressMenu(player_) &&
           (HasAskedGarment() || BuyAskedGarment()) && DressAndLeave(player_) && SeeCustomerOff(player_);
}

// Only what the shop shows her when she comes in.
bool Career::BuyAskedGarment() {
    const auto arrived = [] { return Player::screen() == kScreenClothShop; };
    if (!player_.TouchUntil(kViewMenu, "Image_shopping", arrived) || !player_.WaitForScreen(kScreenClothShop))
        return false;
    player_.Run(kSettleTime);
    // The screen state counts garments from 1, while cloth() takes an index from 0.
    const EClothType led_to = ScreenManager::SharedSceneManager()->screen_appoint_state().obj_id - 1;
    const ClothInfo* cloth = AllClothes().cloth(led_to);
    WealthPackage purse = Wallet();
    // A garment that is null, not on sale yet or too dear is no failure: she goes back and dresses
    // the customer in what she has. Only a purchase that was begun and got stuck returns false.
    if (cloth && SetAsideFor({cloth}, purse)) {
        if (!BuyShown(player_)) return false;
        ++tally_.garments;
    }
    player_.PressBack();
    return player_.WaitForScreen(kScreenPlay);
}

bool Career::DressUp() {
    return EnterRoom() &&
           Did(ChooseOwnDressing(player_) && DressAndLeave(player_), "putting on a new outfit");
}

bool Career::Decorate() {
    const DecorateList* decorations = User().GetDecorateList();
    for (EDecorateType type = 0; type < kDecorations; ++type) {
        const DecorateInfo* decoration = decorations->decorate_info(type);
        // The wallet is read again for each decoration, so gems spent on one are no longer there
        // for the next.
        if (decoration->is_collect() || decoration->GetCurDecorateEconomyCost() > Wallet().gem) continue;
        if (!Did(EnterRoom() && BuyDecoration(player_, type), Format("buying decoration %d", type + 1)))
            return false;
        player_.Run(kSettleTime);
        // Asked after each purchase, since the one that completes the collection is the one that
        // lets the shop rise, unless it is at its top level already.
        const bool rises =
            decorations->IsAllCollectComplete() && !User().GetPlayerInfo()->IsTessarayLevelMax();
        if (rises && !Did(TouchNewShopSign(player_), "moving into the next shop")) return false;
    }
    // The decorations may still be open after a purchase, and are closed here so that the next
    // step starts from a plain room.
    if (!Player::IsShown(kViewTessaray, "Node_decoration")) return true;
    return Did(WaitForRoom(player_) &&
                   player_.TouchUntil(kViewTessaray, "Image_decoration",
                                      [] { return !Player::IsShown(kViewTessaray, "Node_decoration"); }),
               "closing the decorations");
}

// --- Rewards

bool Career::TakeRewards() {
    if (!EnterRoom() || !OpenTurnoverChests() || !TakeTaskRewards() || !TakeAchievementRewards())
        return false;
    if (User().IsGiftComing() &&
        !Did(TouchGiftBox(player_) && TakeRewardAndWait(player_), "opening the gift"))
        return false;
    // The reward for staying is left alone while her coins are full. That counts as success, as
    // does having none to take.
    return !User().IsOnlineRewardComing() || User().GetEconomyList()->IsUserCoinFull() ||
           Did(player_.Touch(kViewPlayerInfo, "Image_time_reward") && TakeRewardAndWait(player_),
               "taking the reward for staying");
}

bool Career::OpenTurnoverChests() {
    const DayWorkList* day = User().GetDayWorkList();
    if (!day->IsCanGetTurnoverReward()) return true;
    bool ok = OpenTurnoverMenu(player_);
    // Tiers count from 1. One that isn't due passes without a touch, and a chest that fails to
    // open ends the loop.
    for (EDayTurnoverType tier = 1; ok && tier <= kDayTurnoverTiers; ++tier)
        ok = !day->IsCanGetTurnoverReward(tier) || OpenChest(player_, tier);
    // Done after a failed chest too, so that the menu is dismissed before the failure is reported.
    player_.TouchAt(kCorner);
    player_.Run(kSettleTime);
    return Did(ok, "opening the turnover's chests");
}

bool Career::TakeTaskRewards() {
    constexpr char kPanel[] = "Panel_daywork";
    for (EDayWorkType type = 0; type < kTasks; ++type) {
        const DayWorkInfo* task = User().GetDayWorkList()->day_work_info(type);
        // The board is opened only for a task that is due, so a day without rewards never touches
        // it.
        if (IsDue(task) &&
            !Did(OpenBoard(player_, "Image_work", kPanel) && player_.Touch(DayWorkRow(type, "ani_reward")) &&
                     TakeRewardAndWait(player_),
                 Format("taking the reward of task %d", type + 1)))
            return false;
    }
    return !Shows(kPanel) || Did(CloseHudPanel(player_, kPanel), "closing the tasks");
}

bool Career::TakeAchievementRewards() {
    constexpr char kPanel[] = "Panel_achievement";
    // Each achievement is asked again after its reward is taken, so one that is due several times
    // over is emptied before the next is looked at.
    for (EAchievementType type = 0; type < kAchievements; ++type)
        while (IsDue(User().GetAchievementList()->achievement_info(type)))
            if (!Did(OpenBoard(player_, "Image_achievement", kPanel) &&
                         player_.Touch(AchievementRow(type, "Image_reward")) && TakeRewardAndWait(player_),
                     Format("taking the reward of achievement %d", type + 1)))
                return false;
    return !Shows(kPanel) || Did(CloseHudPanel(player_, kPanel), "closing the achievements");
}

bool Career::ReadBoards() {
    // The old goals are cleared only once the panel is open, so a board that can't be opened keeps
    // its last reading. A failure at the tasks leaves the achievements unread.
    const auto read = [this](const char* button, const char* panel, auto part, int rows, Goals& goals) {
        if (!OpenHudPanel(player_, button, panel)) return false;
        goals.clear();
        for (int row = 0; row < rows; ++row)
            goals.push_back(ReadGoal(part, row));
        return CloseHudPanel(player_, panel);
    };
    return EnterRoom() && Did(read("Image_work", "Panel_daywork", DayWorkRow, kTasks, tasks_) &&
                                  read("Image_achievement", "Panel_achievement", AchievementRow,
                                       kAchievements, achievements_),
                              "reading the boards");
}

// --- Clothes and levels

// For the levels that she has tried, the earliest first.
bool Career::BuyRecommended() {
    Wishes all;
    // One purse serves all levels, and each level's wishes are set aside whole or not at all. With
    // 500 coins, a level that wants 600 is passed over, and a later one that wants 300 still fits
    // and leaves 200.
    WealthPackage purse = Wallet();
    for (const auto& [id, row] : StaticLevelTbl::SharedStaticLevelTbl()->static_levels()) {
        const LevelInfo* level = User().GetLevelList()->level(id - 1);
        if (level->cur_score_type() == kScoreNone || level->IsSScore()) continue;
        Wishes wishes = WishesFor(*level);
        // A garment that an earlier level has already claimed is dropped, so it is neither charged
        // nor bought twice.
        std::erase_if(wishes, [&](const ClothInfo* cloth) { return std::ranges::count(all, cloth) > 0; });
        if (SetAsideFor(wishes, purse)) all.insert(all.end(), wishes.begin(), wishes.end());
    }
    return Buy(all);
}

bool Career::Buy(const Wishes& wishes) {
    const ClothList* clothes = User().GetClothList();
    for (const ClothInfo* cloth : wishes) {
        const StaticCloth& row = *cloth->static_cloth();
        // The garment's stars decide the shelf, and the index is its place among that shelf's
        // garments of the same type. TryOn needs both to be right, or she would buy another one.
        // The check of is_unlock at the end of the chain confirms from the data that the intended
        // garment is now hers.
        const EClothShoppingType shelf = clothes->StarType2ShoppingType(row.star_type());
        const int index = clothes->GetShopClothIndex(shelf, row.cloth_type(), row.id());
        if (!Did(GoToScreen(player_, kScreenClothShop) && OpenShelf(player_, shelf) &&
                     TryOn(player_, row.cloth_type(), index) && BuyShown(player_) &&
                     cloth->GetShopItemInfo()->is_unlock(),
                 Format("buying garment %d", row.id())))
            return false;
        ++tally_.garments;
    }
    return true;
}

bool Career::PlayLevels(int count) {
    // The count is tested first, and the level is chosen anew each time, because the last attempt
    // may have changed which one comes next.
    for (const LevelInfo* level; count > 0 && (level = LevelToPlay()); --count) {
        const int id = level->static_level()->id();
        const int missing = MissingPrizes(*level);
        const bool ok = GoToScreen(player_, kScreenLevels) && PlayLevel(player_, id);
        ++tally_.levels;
        // The level object is live, so it now holds the new grade. If 2 garments were missing
        // before, one is due for the grade and 2 are still missing, the level is noted; if only 1
        // is missing now, something was given and it isn't.
        if (DuePrizes(*level) > 0 && MissingPrizes(*level) == missing) tally_.levels_in_debt.insert(id);
        if (!level->IsHasScore()) ++tally_.failed_levels;
        // There may be several menus on top of each other, so closing goes on until CloseMapMenu
        // returns false.
        for (bool is_open = !level->IsHasScore(); is_open;)  // the recommended clothes, over the level's menu
            is_open = CloseMapMenu(player_);
        if (!Did(ok, Format("playing level %d", id)) || !OpenSChests(*level)) return false;
    }
    return true;
}

bool Career::OpenSChests(const LevelInfo& played) {
    const ChapterInfo* chapter = played.GetChapterInfo();
    const StaticChapter& row = *chapter->static_chapter();
    for (int index = 0; index < row.s_reward_size(); ++index) {
        // Chests already taken or not yet earned are passed over, so this can run after every
        // level.
        if (chapter->IsGetSReward(index) || !chapter->CheckSReward(index)) continue;
        if (!Did(ShowChapter(player_, row.id()) && OpenSChest(player_, index) && WaitForMap(player_),
                 Format("opening chest %d of chapter %d", index + 1, row.id())))
            return false;
    }
    return true;
}

// --- Courses

bool Career::Practise() {
    // Colouring is the last course of the loop; the ones before it are quizzes.
    for (ECourseGradeType course = 0; course <= kColouring; ++course)
        if (!Did(EnterRoom() && StartCourse(player_, course) &&
                     (course == kColouring ? ColourPage() : AnswerQuiz()) && QuitCourse(player_),
                 Format("course %d", course + 1)))
            return false;
    return true;
}

bool Career::AnswerQuiz() {
    // While the run lasts, each wait ends without success after the thinking time, and then she
    // answers. Every fifth answer is passed as false. The count runs on from quiz to quiz: after 7
    // answers in one, the next quiz gets its wrong one at its third, the tenth in all.
    while (!player_.WaitUntil(IsRunOver, kThinkingTime))
        if (!AnswerQuestion(player_, ++answers_ % kOneWrongIn != 0)) break;  // the time ran out meanwhile
    return RunOutOfTime(player_);
}

// The first that she hasn't coloured yet, if it has come.
bool Career::ColourPage() {
    player_.Run(kSettleTime);
    for (ECourse04Type type = 0; type < kPages; ++type) {
        const ColorfyInfo* page = User().GetColorfyList()->colorfy_info(type);
        if (page->IsSave()) continue;
        // Pages come in order, so the first one that she can't have yet ends the search. Having
        // nothing to colour is a success.
        if (!page->is_unlock() && !User().GetColorfyList()->IsCurUnlockColorfyNew(page)) break;
        // The areas are counted only after OpenPage has succeeded, since they belong to the page
        // that is open.
        return OpenPage(player_, type) && ColourAreas(player_, static_cast<int>(AreasOfPage().size())) &&
               FinishPage(player_);
    }
    return true;
}
