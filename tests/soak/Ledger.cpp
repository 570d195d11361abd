#include "tests/soak/Ledger.h"

#include <utility>

#include "autoplay/HudFlow.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

// The save state, as far as payments show in it.
struct Books {
    int coins = 0, stamps = 0;
    int customers = 0, turnover_chests = 0, bought_summons_left = 0, free_summons_left = 0;
    int decorations = 0, grade = 0, garments = 0, packs = 0, tasks = 0, achievements = 0;
    int quiz_exp = 0, colouring_exp = 0, pages = 0;
    int tries_left = 0, level_garments = 0, chapter_chests = 0;
    int level_coins = 0;  // that the level in play would pay
    std::string day, gift_taken, staying_taken;
    bool is_gift_due = false, is_staying_due = false;
    bool is_outfit_judged = false;  // a customer's
    int stamps_at_verdict = 0;
    bool may_show_ad_gift = false;
    // What only its amount tells is owed once: else a second payment of anything might pass for it.
    bool is_ad_gift_owed = false, is_level_paid = false, is_sharing_paid = false;
    EGameScreenID screen = kScreenNone;
};

namespace {

constexpr int kLevels = 70, kChapters = 10, kChestsAChapter = 3, kTasks = 5, kAchievementRows = 9,
              kPages = 12;
constexpr ECourseGradeType kColouring = 3;
constexpr int kClocksApart = 10;  // seconds
constexpr int kNamePrice = 20, kSharingStamps = 2, kAdGiftStamps = 3, kOfferCoins = 20;

void ReadDay(Books& books) {
    constexpr size_t kBraceAndDay = 8;
    const DayWorkList* day = User().GetDayWorkList();
    books.day =
        GameRecordManager::SharedGameRecordManager()->GetRecord(kRecordDayWork, "").substr(0, kBraceAndDay);
    books.bought_summons_left = day->cur_summon_guest_buy_num();
    books.free_summons_left = day->cur_summon_guest_free_num();
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        books.turnover_chests += day->IsGetTurnoverReward(tier);
    for (EDayWorkType type = 0; type < kTasks; ++type)
        books.tasks += day->day_work_info(type)->is_get_gift();
}

void ReadLevels(Books& books) {
    for (ELevelType type = 0; type < kLevels; ++type) {
        const LevelInfo* level = User().GetLevelList()->level(type);
        books.tries_left += level->cur_day_num();
        books.level_garments += level->is_get_reward() + level->is_get_s_reward();
    }
    for (int chapter = 0; chapter < kChapters; ++chapter)
        for (int chest = 0; chest < kChestsAChapter; ++chest)
            books.chapter_chests += User().GetChapterList()->chapter(chapter)->IsGetSReward(chest);
    if (const LevelInfo* level = RequiredPlayer()->cur_level_info())
        books.level_coins = level->GetLevelCoin();
}

void ReadCourses(Books& books) {
    for (ECourseGradeType type = 0; type <= kColouring; ++type)
        (type == kColouring ? books.colouring_exp : books.quiz_exp) +=
            User().GetCourseGradeList()->course_grade_info(type)->GetAttribute();
    for (ECourse04Type type = 0; type < kPages; ++type)
        books.pages += User().GetColorfyList()->colorfy_info(type)->is_unlock();
}

Books ReadBooks(const Books* before) {
    UserInfo& user = User();
    const GameRecordManager* records = GameRecordManager::SharedGameRecordManager();
    Books books;
    books.coins = user.GetEconomyList()->user_economy().coin;
    books.stamps = user.GetEconomyList()->user_economy().gem;
    books.customers = user.GetAchievementList()->achievement_info(kAchievementGuests)->cur_progress();
    books.decorations = user.GetShopItemList()->GetUnlockShopItemNum(kObjectDecoration);
    books.grade = user.GetPlayerInfo()->cur_tessaray_level();
    books.garments = user.GetShopItemList()->GetUnlockShopItemNum(kObjectCloth);
    books.packs = records->GetRecord(kRecordPurchaseSum, 0);
    for (EAchievementType type = 0; type < kAchievementRows; ++type) {
        const AchievementInfo* achievement = user.GetAchievementList()->achievement_info(type);
        books.achievements += achievement->cur_index() + achievement->is_cur_get_reward();
    }
    books.gift_taken = records->GetRecord(kRecordGiftTime, "");
    books.staying_taken = records->GetRecord(kRecordOnlineRewardTime, "");
    books.is_gift_due = user.IsGiftComing();
    books.is_staying_due = user.IsOnlineRewardComing();
    books.is_outfit_judged = CurrentGuest() && CurrentGuest()->is_on_check();
    books.stamps_at_verdict = before && before->is_outfit_judged ? before->stamps_at_verdict : books.stamps;
    books.screen = ScriptedPlayer::screen();
    ReadDay(books);
    ReadLevels(books);
    ReadCourses(books);
    books.may_show_ad_gift = Common::SharedPlatform()->can_gift_ad_show();
    if (!before) return books;
    books.is_ad_gift_owed = before->is_ad_gift_owed || (before->may_show_ad_gift && !books.may_show_ad_gift);
    books.is_level_paid = before->is_level_paid && books.level_coins > 0;
    books.is_sharing_paid = before->is_sharing_paid && books.level_coins > 0;
    return books;
}

// What one frame has changed.
struct Change {
    const Books &before, &after;

    int By(int Books::*number) const { return after.*number - before.*number; }
    int coins() const { return By(&Books::coins); }
    int stamps() const { return By(&Books::stamps); }
    bool HasNewTries() const { return By(&Books::tries_left) > 0 && after.day == before.day; }
};

template <int Books::*number>
bool Rises(Change change) {
    return change.By(number) > 0;
}

template <int Books::*number>
bool Falls(Change change) {
    return change.By(number) < 0;
}

int GiftPeriod() {
    return LoweredByCourse(CurShopGrade()->gift_duration_second(), kColouring);
}

enum Flux { kNothing = 0, kCoinsIn = 1, kCoinsOut = 2, kStampsIn = 4, kStampsOut = 8 };

enum Proof {
    kSurely,   // it has a record of its own, and the money must move in the same frame
    kPerhaps,  // likewise, but it may give something else than money
    kByAmount  // only the money tells of it, where nothing above has moved that
};

constexpr struct {
    Payment payment;
    const char* name;
    int flux;
    Proof proof;
    bool (*happens)(Change change);
} kRules[] = {
    {kPayCustomer, "customer", kCoinsIn | kStampsIn, kSurely, Rises<&Books::customers>},
    {kPayTurnoverChest, "turnover-chest", kStampsIn, kSurely, Rises<&Books::turnover_chests>},
    {kPayGift, "gift", kCoinsIn | kStampsIn, kPerhaps,
     [](Change c) { return c.before.is_gift_due && c.after.gift_taken != c.before.gift_taken; }},
    {kPayGiftForVideo, "gift-for-video", kNothing, kSurely,
     [](Change c) {
         return !c.before.is_gift_due && c.after.is_gift_due &&
                SecondsSince(c.before.gift_taken) + kClocksApart < GiftPeriod();
     }},
    {kPaySummonsForStamps, "summons-for-stamps", kStampsOut, kSurely, Falls<&Books::bought_summons_left>},
    {kPaySummonsForVideo, "summons-for-video", kNothing, kSurely, Falls<&Books::free_summons_left>},
    {kPayDecoration, "decoration", kStampsOut, kSurely, Rises<&Books::decorations>},
    {kPayGradeRise, "grade-rise", kNothing, kSurely, Rises<&Books::grade>},
    {kPayGarmentForCoins, "garment-for-coins", kCoinsOut, kSurely,
     [](Change c) { return Rises<&Books::garments>(c) && c.coins() < 0; }},
    {kPayGarmentForStamps, "garment-for-stamps", kStampsOut, kSurely,
     [](Change c) { return Rises<&Books::garments>(c) && c.stamps() < 0; }},
    {kPayPack, "store-pack", kCoinsIn | kStampsIn, kPerhaps, Rises<&Books::packs>},
    {kPayTask, "daily-task", kCoinsIn, kSurely, Rises<&Books::tasks>},
    {kPayAchievement, "achievement", kCoinsIn | kStampsIn, kPerhaps, Rises<&Books::achievements>},
    {kPayStaying, "reward-for-staying", kCoinsIn, kSurely,
     [](Change c) { return c.before.is_staying_due && c.after.staying_taken != c.before.staying_taken; }},
    {kPayCourse, "course", kNothing, kSurely, Rises<&Books::quiz_exp>},
    {kPayNewPage, "new-page", kNothing, kSurely, Rises<&Books::pages>},
    {kPayColouredPage, "coloured-page", kNothing, kSurely, Rises<&Books::colouring_exp>},
    {kPayLevelGarment, "level-garment", kNothing, kSurely, Rises<&Books::level_garments>},
    {kPayChapterChest, "chapter-chest", kStampsIn, kSurely, Rises<&Books::chapter_chests>},
    {kPayTriesForStamps, "tries-for-stamps", kStampsOut, kSurely,
     [](Change c) { return c.HasNewTries() && c.stamps() < 0; }},
    {kPayTriesForVideo, "tries-for-video", kNothing, kSurely,
     [](Change c) { return c.HasNewTries() && c.stamps() == 0; }},
    {kPayReplayForVideo, "replay-for-video", kNothing, kSurely,
     [](Change c) {
         return c.before.is_outfit_judged && !c.after.is_outfit_judged && c.after.screen == kScreenPlay &&
                c.after.stamps == c.after.stamps_at_verdict;
     }},
    {kPayReplayForStamps, "replay-for-stamps", kStampsOut, kByAmount,
     [](Change c) { return c.stamps() == -EconomyManager::kReplayStamps && c.before.is_outfit_judged; }},
    {kPayName, "new-name", kStampsOut, kByAmount,  // it may be the old one
     [](Change c) { return c.stamps() == -kNamePrice && HudShows("Panel_name"); }},
    {kPayLevel, "level", kCoinsIn, kByAmount,
     [](Change c) { return c.coins() > 0 && c.coins() == c.after.level_coins && !c.after.is_level_paid; }},
    {kPaySharing, "sharing", kStampsIn, kByAmount,
     [](Change c) {
         return c.stamps() == kSharingStamps && c.after.level_coins > 0 && !c.after.is_sharing_paid;
     }},
    {kPayAdGift, "ad-gift", kStampsIn, kByAmount,
     [](Change c) { return c.stamps() == kAdGiftStamps && c.after.is_ad_gift_owed; }},
    {kPayOffer, "offer-wall", kCoinsIn, kByAmount, [](Change c) { return c.coins() == kOfferCoins; }},
};
static_assert(std::size(kRules) == kPayments);

int FluxOf(Change change) {
    return (change.coins() > 0) * kCoinsIn | (change.coins() < 0) * kCoinsOut |
           (change.stamps() > 0) * kStampsIn | (change.stamps() < 0) * kStampsOut;
}

}  // namespace

const char* NameOf(Payment payment) {
    for (const auto& rule : kRules)
        if (rule.payment == payment) return rule.name;
    return "";
}

Ledger::Ledger() = default;
Ledger::~Ledger() = default;

std::string Ledger::Look(PaymentCounts& counts) {
    const std::unique_ptr<Books> before = std::move(books_);
    if (!User().is_loaded()) return "";
    books_ = std::make_unique<Books>(ReadBooks(before.get()));
    if (!before) return "";

    const Change change{*before, *books_};
    int explained = kNothing, promised = kNothing;
    std::string reasons;
    for (const auto& rule : kRules) {
        if ((rule.proof == kByAmount && (explained & rule.flux)) || !rule.happens(change)) continue;
        ++counts[rule.payment];
        books_->is_ad_gift_owed &= rule.payment != kPayAdGift;
        books_->is_level_paid |= rule.payment == kPayLevel;
        books_->is_sharing_paid |= rule.payment == kPaySharing;
        explained |= rule.flux;
        if (rule.proof == kSurely) promised |= rule.flux;
        reasons += std::string(" ") + rule.name;
    }
    // A full wallet takes a part of a payment, or none.
    const EconomyList* wallet = User().GetEconomyList();
    const int capped = wallet->IsUserCoinFull() * kCoinsIn | wallet->IsUserGemFull() * kStampsIn;
    const int moved = FluxOf(change);
    if (!((moved & ~explained & ~capped) | (promised & ~moved & ~capped))) return "";
    return engine::Format("wrong money: %+d coins and %+d stamps for%s", change.coins(), change.stamps(),
                          reasons.empty() ? " nothing" : reasons.c_str());
}
