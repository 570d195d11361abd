#include "autoplay/Career.h"

#include <algorithm>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CourseFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr int kLevels = 70, kDecorations = 20, kTasks = 5, kAchievements = 9, kPages = 12;
constexpr ECourseGradeType kColouring = 3;
constexpr EAchievementType kCustomersServed = 0;

// Her habits.
constexpr int kCustomersARound = 5, kLevelsARound = 4;
constexpr float kThinkingTime = 3;  // seconds a question
constexpr int kOneWrongIn = 5, kAreasAPage = 16;

constexpr float kLongestWait = 120, kSettleTime = 1.5f;  // seconds
constexpr Vec2 kCorner{5, 5};                            // where only backdrops lie

WealthPackage Wallet() {
    return User().GetEconomyList()->user_economy();
}

int CustomersServed() {
    return User().GetAchievementList()->achievement_info(kCustomersServed)->cur_progress();
}

const GameGuest* WaitingCustomer() {
    std::vector<GameGuest*> first;
    RuntimeInfo::SharedRoleCollection()->management_collection()->GetActiveGuests(first, 1);
    return first.empty() || !first[0]->IsGuestAppear() ? nullptr : first[0];
}

// The first that she has all it recommends for and no S in yet, or that she has not passed.
const LevelInfo* LevelToPlay() {
    for (ELevelType type = 0; type < kLevels; ++type) {
        const LevelInfo* level = User().GetLevelList()->level(type);
        if (!level->IsHasScore()) return level->IsDayNumLimit() ? nullptr : level;
        if (!level->IsSScore() && !level->IsDayNumLimit() && WishesFor(*level).empty()) return level;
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

bool OpenBoard(Player& player, const char* button, const char* panel) {
    return Shows(panel) || OpenHudPanel(player, button, panel);
}

// The counter counts up afterwards, and the next reward can't be taken before it stands.
bool TakeRewardAndWait(Player& player) {
    const bool taken = TakeReward(player);
    player.Run(kSettleTime);
    return taken;
}

}  // namespace

bool Career::PlayDay(double seconds) {
    const double end = Clock::Seconds() + seconds;
    bool ok = Practise();
    while (ok && Clock::Seconds() < end)
        ok = ServeCustomers(kCustomersARound) && TakeRewards() && Decorate() && BuyRecommended() &&
             PlayLevels(kLevelsARound);
    return ok;
}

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
    for (; count > 0; --count)
        if (!EnterRoom() || !ServeNext()) return false;
    return true;
}

bool Career::ServeNext() {
    const double start = Clock::Seconds();
    if (!Did(player_.WaitUntil(WaitingCustomer, kLongestWait), "waiting for a customer")) return false;
    tally_.waited += Clock::Seconds() - start;

    const GameGuest* customer = WaitingCustomer();
    const Wishes wishes = WishesFor(*customer);
    const int served = CustomersServed();
    WealthPackage purse = Wallet();
    const bool ok =
        SetAsideFor(wishes, purse)
            ? Buy(wishes) && EnterRoom() && ServeCustomer(player_, Taste::kPleasing, customer->pos_type())
            : RefuseCustomer(player_, customer->pos_type());
    ++(CustomersServed() > served ? tally_.customers : tally_.lost_customers);
    player_.Run(kSettleTime);  // the next one comes in
    return Did(ok, "serving a customer");
}

bool Career::Decorate() {
    const DecorateList* decorations = User().GetDecorateList();
    for (EDecorateType type = 0; type < kDecorations; ++type) {
        const DecorateInfo* decoration = decorations->decorate_info(type);
        if (decoration->is_collect() || decoration->GetCurDecorateEconomyCost() > Wallet().gem) continue;
        if (!Did(EnterRoom() && BuyDecoration(player_, type), Format("buying decoration %d", type + 1)))
            return false;
        player_.Run(kSettleTime);
        const bool rises =
            decorations->IsAllCollectComplete() && !User().GetPlayerInfo()->IsTessarayLevelMax();
        if (rises && !Did(TouchNewShopSign(player_), "moving into the next shop")) return false;
    }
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
    return !User().IsOnlineRewardComing() || User().GetEconomyList()->IsUserCoinFull() ||
           Did(player_.Touch(kViewPlayerInfo, "Image_time_reward") && TakeRewardAndWait(player_),
               "taking the reward for staying");
}

bool Career::OpenTurnoverChests() {
    const DayWorkList* day = User().GetDayWorkList();
    if (!day->IsCanGetTurnoverReward()) return true;
    bool ok = OpenTurnoverMenu(player_);
    for (EDayTurnoverType tier = 1; ok && tier <= kDayTurnoverTiers; ++tier)
        ok = !day->IsCanGetTurnoverReward(tier) || OpenChest(player_, tier);
    player_.TouchAt(kCorner);
    player_.Run(kSettleTime);
    return Did(ok, "opening the turnover's chests");
}

bool Career::TakeTaskRewards() {
    constexpr char kPanel[] = "Panel_daywork";
    for (EDayWorkType type = 0; type < kTasks; ++type) {
        const DayWorkInfo* task = User().GetDayWorkList()->day_work_info(type);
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
    for (EAchievementType type = 0; type < kAchievements; ++type)
        while (IsDue(User().GetAchievementList()->achievement_info(type)))
            if (!Did(OpenBoard(player_, "Image_achievement", kPanel) &&
                         player_.Touch(AchievementRow(type, "Image_reward")) && TakeRewardAndWait(player_),
                     Format("taking the reward of achievement %d", type + 1)))
                return false;
    return !Shows(kPanel) || Did(CloseHudPanel(player_, kPanel), "closing the achievements");
}

// --- Clothes and levels

// For the levels that she has tried, the earliest first.
bool Career::BuyRecommended() {
    Wishes all;
    WealthPackage purse = Wallet();
    for (ELevelType type = 0; type < kLevels; ++type) {
        const LevelInfo* level = User().GetLevelList()->level(type);
        if (level->cur_score_type() == kScoreNone || level->IsSScore()) continue;
        Wishes wishes = WishesFor(*level);
        std::erase_if(wishes, [&](const ClothInfo* cloth) { return std::ranges::count(all, cloth) > 0; });
        if (SetAsideFor(wishes, purse)) all.insert(all.end(), wishes.begin(), wishes.end());
    }
    return Buy(all);
}

bool Career::Buy(const Wishes& wishes) {
    const ClothList* clothes = User().GetClothList();
    for (const ClothInfo* cloth : wishes) {
        const StaticCloth& row = *cloth->static_cloth();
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
    for (const LevelInfo* level; count > 0 && (level = LevelToPlay()); --count) {
        const int id = level->static_level()->id();
        const bool ok = GoToScreen(player_, kScreenLevels) && PlayLevel(player_, id);
        ++tally_.levels;
        if (!level->IsHasScore()) ++tally_.failed_levels;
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
        if (chapter->IsGetSReward(index) || !chapter->CheckSReward(index)) continue;
        if (!Did(ShowChapter(player_, row.id()) && OpenSChest(player_, index) && WaitForMap(player_),
                 Format("opening chest %d of chapter %d", index + 1, row.id())))
            return false;
    }
    return true;
}

// --- Courses

bool Career::Practise() {
    for (ECourseGradeType course = 0; course <= kColouring; ++course)
        if (!Did(EnterRoom() && StartCourse(player_, course) &&
                     (course == kColouring ? ColourPage() : AnswerQuiz()) && QuitCourse(player_),
                 Format("course %d", course + 1)))
            return false;
    return true;
}

bool Career::AnswerQuiz() {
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
        if (!page->is_unlock() && !User().GetColorfyList()->IsCurUnlockColorfyNew(page)) break;
        return OpenPage(player_, type) &&
               ColourAreas(player_, std::min(kAreasAPage, static_cast<int>(AreasOfPage().size()))) &&
               FinishPage(player_);
    }
    return true;
}
