#include "tests/soak/Ledger.h"

#include <algorithm>
#include <map>
#include <utility>

#include "autoplay/HudFlow.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticCourse04Tbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

constexpr int kChestsAChapter = 3;
constexpr ECourseGradeType kPriceCourse = 1, kColouring = 3;
constexpr int kClocksApart = 10;  // seconds
constexpr int kSpecialStampFactor = 3, kNamePrice = 20, kSharingStamps = 2, kAdGiftStamps = 3,
              kOfferCoins = 20;
constexpr EGameEconomyId kStayingReward = 7, kChapterChests = 8, kInPlaceOfItem = 11, kTurnoverChests = 11;
constexpr int kPackWeights[] = {1, 5, 30, 2, 10, 16};  // in the order of the packs

WealthPackage operator+(WealthPackage a, WealthPackage b) {
    return {a.coin + b.coin, a.gem + b.gem};
}

WealthPackage operator-(WealthPackage a, WealthPackage b) {
    return {a.coin - b.coin, a.gem - b.gem};
}

// All that the player has had of a kind, and what the tables name for it.
struct Total {
    int number = 0;
    WealthPackage money;

    void Add(WealthPackage amount) {
        ++number;
        money = money + amount;
    }
};

}  // namespace

// The save state, as far as payments show in it.
struct Books {
    WealthPackage wallet;
    Total turnover_chests, decorations, garments, tasks, chapter_chests;
    std::map<int, int> achievement_steps;  // that are paid, by row
    int customers = 0, bought_summons_left = 0, summon_price = 0, free_summons_left = 0;
    int items = 0, grade = 0, packs = 0;
    int quiz_exp = 0, colouring_exp = 0, pages = 0;
    int tries_left = 0, level_garments = 0;
    int level_coins = 0;  // that the level in play would pay
    std::string day, gift_taken, staying_taken;
    bool is_gift_due = false, is_staying_due = false;
    bool is_outfit_judged = false;  // a customer's
    WealthPackage verdict;          // what she pays for it
    int stamps_at_verdict = 0;
    bool may_show_ad_gift = false;
    // What only its amount tells is owed once: else a second payment of anything might pass for it.
    bool is_ad_gift_owed = false, is_offer_owed = false, is_level_paid = false, is_sharing_paid = false;
    EGameScreenID screen = kScreenNone;
};

namespace {

WealthPackage Produce(EGameEconomyId id) {
    const StaticEconomy* row = StaticEconomyTbl::SharedStaticEconomyTbl()->static_economy(id);
    return {row->produce_coin(), row->produce_gem()};
}

WealthPackage Price(const StaticShopItem& item) {
    const StaticEconomy* row = StaticEconomyTbl::SharedStaticEconomyTbl()->static_economy(item.economy_id());
    return row ? WealthPackage{row->consume_coin(), row->consume_gem()} : WealthPackage{};
}

void ReadItems(Books& books) {
    for (const auto& [id, item] : StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl()) {
        if (User().GetShopItemList()->IsLock(id)) continue;
        ++books.items;
        if (item->obj_type() == kObjectDecoration)
            books.decorations.Add(Price(*item));
        else if (item->obj_type() == kObjectCloth)
            books.garments.Add(Price(*item));
    }
}

void ReadDay(Books& books) {
    constexpr size_t kBraceAndDay = 8;
    const DayWorkList* day = User().GetDayWorkList();
    books.day =
        GameRecordManager::SharedGameRecordManager()->GetRecord(kRecordDayWork, "").substr(0, kBraceAndDay);
    books.bought_summons_left = day->cur_summon_guest_buy_num();
    books.summon_price = User().GetManagermentList()->GetNextSummonConsume();
    books.free_summons_left = day->cur_summon_guest_free_num();
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        if (day->IsGetTurnoverReward(tier)) books.turnover_chests.Add(Produce(kTurnoverChests + tier));
    for (const auto& [id, task] : StaticDayWorkTbl::SharedStaticDayWorkTbl()->static_day_works())
        if (day->day_work_info(id - 1)->is_get_gift()) books.tasks.Add({task->reward_coin(), 0});
}

void ReadLevels(Books& books) {
    for (const auto& [id, row] : StaticLevelTbl::SharedStaticLevelTbl()->static_levels()) {
        const LevelInfo* level = User().GetLevelList()->level(id - 1);
        books.tries_left += level->cur_day_num();
        books.level_garments += level->is_get_reward() + level->is_get_s_reward();
    }
    for (const auto& [id, row] : StaticChapterTbl::SharedStaticChapterTbl()->static_chapters())
        for (int chest = 0; chest < kChestsAChapter; ++chest)
            if (User().GetChapterList()->chapter(id - 1)->IsGetSReward(chest))
                books.chapter_chests.Add(Produce(kChapterChests + chest));
    if (const LevelInfo* level = RequiredPlayer()->cur_level_info())
        books.level_coins = level->GetLevelCoin();
}

void ReadCourses(Books& books) {
    for (ECourseGradeType type = 0; type <= kColouring; ++type)
        (type == kColouring ? books.colouring_exp : books.quiz_exp) +=
            User().GetCourseGradeList()->course_grade_info(type)->GetAttribute();
    for (const auto& [id, row] : StaticCourse04Tbl::SharedStaticCourse04Tbl()->static_courses())
        books.pages += User().GetColorfyList()->colorfy_info(id - 1)->is_unlock();
}

Books ReadBooks(const Books* before) {
    UserInfo& user = User();
    const GameRecordManager* records = GameRecordManager::SharedGameRecordManager();
    Books books;
    books.wallet = user.GetEconomyList()->user_economy();
    books.customers = user.GetAchievementList()->achievement_info(kAchievementGuests)->cur_progress();
    books.grade = user.GetPlayerInfo()->cur_tessaray_level();
    books.packs = records->GetRecord(kRecordPurchaseSum, 0);
    for (const auto& [id, row] : StaticAchievementTbl::SharedStaticAchievementTbl()->static_achievements()) {
        const AchievementInfo* achievement = user.GetAchievementList()->achievement_info(id - 1);
        books.achievement_steps[id] = achievement->cur_index() + achievement->is_cur_get_reward();
    }
    books.gift_taken = records->GetRecord(kRecordGiftTime, "");
    books.staying_taken = records->GetRecord(kRecordOnlineRewardTime, "");
    books.is_gift_due = user.IsGiftComing();
    books.is_staying_due = user.IsOnlineRewardComing();
    GameGuest* guest = CurrentGuest();
    books.is_outfit_judged = guest && guest->is_on_check();
    if (before) books.verdict = before->verdict;
    if (books.is_outfit_judged) {
        const GameDressMission& order = *guest->current_mission();
        books.verdict = {order.cur_mission_objective(),
                         order.GetStarsNum() * (guest->spacial_guest() ? kSpecialStampFactor : 1)};
    }
    books.stamps_at_verdict =
        before && before->is_outfit_judged ? before->stamps_at_verdict : books.wallet.gem;
    books.screen = ScriptedPlayer::screen();
    ReadItems(books);
    ReadDay(books);
    ReadLevels(books);
    ReadCourses(books);
    books.may_show_ad_gift = Common::SharedPlatform()->can_gift_ad_show();
    books.is_offer_owed = Common::SharedPlatform()->is_offer_shown();
    if (!before) return books;
    books.is_ad_gift_owed = before->is_ad_gift_owed || (before->may_show_ad_gift && !books.may_show_ad_gift);
    books.is_level_paid = before->is_level_paid && books.level_coins > 0;
    books.is_sharing_paid = before->is_sharing_paid && books.level_coins > 0;
    return books;
}

// What one frame has changed.
struct Change {
    const Books &before, &after;
    WealthPackage rest;  // that no payment has explained so far

    int By(int Books::*number) const { return after.*number - before.*number; }
    int By(Total Books::*total) const { return (after.*total).number - (before.*total).number; }
    bool HasNewTries() const { return By(&Books::tries_left) > 0 && after.day == before.day; }
    bool HasNewItem() const { return By(&Books::items) > 0; }
};

template <auto number>
bool Rises(Change change) {
    return change.By(number) > 0;
}

template <int Books::*number>
bool Falls(Change change) {
    return change.By(number) < 0;
}

template <Total Books::*total>
WealthPackage Reward(Change change) {
    return (change.after.*total).money - (change.before.*total).money;
}

template <Total Books::*total>
WealthPackage Charge(Change change) {
    const WealthPackage price = Reward<total>(change);
    return {-LoweredByCourse(price.coin, kPriceCourse), -price.gem};
}

template <int coins, int stamps>
WealthPackage Always(Change) {
    return {coins, stamps};
}

constexpr auto Nothing = Always<0, 0>;
constexpr auto kReplay = Always<0, -EconomyManager::kReplayStamps>;

bool RisesAchievement(Change change) {
    return change.before.achievement_steps != change.after.achievement_steps;
}

bool IsGiftTaken(Change change) {
    return change.before.is_gift_due && change.after.gift_taken != change.before.gift_taken;
}

bool IsGarmentSold(Change change) {
    return Rises<&Books::garments>(change) && !IsGiftTaken(change) && !RisesAchievement(change) &&
           !Rises<&Books::level_garments>(change);
}

WealthPackage AchievementReward(Change change) {
    for (const auto& [id, step] : change.before.achievement_steps) {
        if (change.after.achievement_steps.at(id) == step) continue;
        const StaticAchievement& row =
            *StaticAchievementTbl::SharedStaticAchievementTbl()->static_achievement(id);
        const int reward = row.reward(step);
        if (row.reward_type() == kRewardCoin) return {reward, 0};
        if (row.reward_type() == kRewardGem) return {0, reward};
        return change.HasNewItem() ? WealthPackage{} : Produce(ShopItemEconomyId(reward));
    }
    return {};
}

WealthPackage PackContent(Change change) {
    const auto* weight = std::ranges::find(kPackWeights, change.By(&Books::packs));
    return weight == std::end(kPackWeights) ? WealthPackage{} : Produce(1 + (weight - kPackWeights));
}

int GiftPeriod() {
    return LoweredByCourse(CurShopGrade()->gift_duration_second(), kColouring);
}

constexpr struct {
    Payment payment;
    const char* name;
    bool (*happens)(Change change);
    WealthPackage (*amount)(Change change);
} kRules[] = {
    // These have a record of their own, and their money moves in the same frame.
    {kPayCustomer, "customer", Rises<&Books::customers>, [](Change c) { return c.before.verdict; }},
    {kPayTurnoverChest, "turnover-chest", Rises<&Books::turnover_chests>, Reward<&Books::turnover_chests>},
    {kPayGift, "gift", IsGiftTaken,
     [](Change c) { return c.HasNewItem() ? WealthPackage{} : Produce(kInPlaceOfItem); }},
    {kPayGiftForVideo, "gift-for-video",
     [](Change c) {
         return !c.before.is_gift_due && c.after.is_gift_due &&
                SecondsSince(c.before.gift_taken) + kClocksApart < GiftPeriod();
     },
     Nothing},
    {kPaySummonsForStamps, "summons-for-stamps", Falls<&Books::bought_summons_left>,
     [](Change c) {
         return WealthPackage{0, -c.before.summon_price};
     }},
    {kPaySummonsForVideo, "summons-for-video", Falls<&Books::free_summons_left>, Nothing},
    {kPayDecoration, "decoration", Rises<&Books::decorations>, Charge<&Books::decorations>},
    {kPayGradeRise, "grade-rise", Rises<&Books::grade>, Nothing},
    {kPayGarmentForCoins, "garment-for-coins",
     [](Change c) { return IsGarmentSold(c) && Charge<&Books::garments>(c).coin < 0; },
     Charge<&Books::garments>},
    {kPayGarmentForStamps, "garment-for-stamps",
     [](Change c) { return IsGarmentSold(c) && Charge<&Books::garments>(c).gem < 0; },
     Charge<&Books::garments>},
    {kPayPack, "store-pack", Rises<&Books::packs>, PackContent},
    {kPayTask, "daily-task", Rises<&Books::tasks>, Reward<&Books::tasks>},
    {kPayAchievement, "achievement", RisesAchievement, AchievementReward},
    {kPayStaying, "reward-for-staying",
     [](Change c) { return c.before.is_staying_due && c.after.staying_taken != c.before.staying_taken; },
     [](Change) { return Produce(kStayingReward); }},
    {kPayCourse, "course", Rises<&Books::quiz_exp>, Nothing},
    {kPayNewPage, "new-page", Rises<&Books::pages>, Nothing},
    {kPayColouredPage, "coloured-page", Rises<&Books::colouring_exp>, Nothing},
    {kPayLevelGarment, "level-garment", Rises<&Books::level_garments>, Nothing},
    {kPayChapterChest, "chapter-chest", Rises<&Books::chapter_chests>, Reward<&Books::chapter_chests>},
    {kPayTriesForStamps, "tries-for-stamps", [](Change c) { return c.HasNewTries() && c.rest.gem < 0; },
     kReplay},
    {kPayTriesForVideo, "tries-for-video", [](Change c) { return c.HasNewTries() && c.rest.gem == 0; },
     Nothing},
    {kPayReplayForVideo, "replay-for-video",
     [](Change c) {
         return c.before.is_outfit_judged && !c.after.is_outfit_judged && c.after.screen == kScreenPlay &&
                c.after.wallet.gem == c.after.stamps_at_verdict;
     },
     Nothing},
    // Only the money tells of these.
    {kPayReplayForStamps, "replay-for-stamps",
     [](Change c) { return c.rest == kReplay(c) && c.before.is_outfit_judged; }, kReplay},
    {kPayName, "new-name",  // it may be the old one
     [](Change c) { return c.rest.gem == -kNamePrice && HudShows("Panel_name"); }, Always<0, -kNamePrice>},
    {kPayLevel, "level",
     [](Change c) { return c.rest.coin > 0 && c.rest.coin == c.after.level_coins && !c.after.is_level_paid; },
     [](Change c) {
         return WealthPackage{c.after.level_coins, 0};
     }},
    {kPaySharing, "sharing",
     [](Change c) {
         return c.rest.gem == kSharingStamps && c.after.level_coins > 0 && !c.after.is_sharing_paid;
     },
     Always<0, kSharingStamps>},
    {kPayAdGift, "ad-gift", [](Change c) { return c.rest.gem == kAdGiftStamps && c.after.is_ad_gift_owed; },
     Always<0, kAdGiftStamps>},
    {kPayOffer, "offer-wall", [](Change c) { return c.rest.coin == kOfferCoins && c.before.is_offer_owed; },
     Always<kOfferCoins, 0>},
};
static_assert(std::size(kRules) == kPayments);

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

    const WealthPackage moved = books_->wallet - before->wallet;
    Change change{*before, *books_, moved};
    std::string reasons;
    for (const auto& rule : kRules) {
        if (!rule.happens(change)) continue;
        ++counts[rule.payment];
        books_->is_ad_gift_owed &= rule.payment != kPayAdGift;
        books_->is_level_paid |= rule.payment == kPayLevel;
        books_->is_sharing_paid |= rule.payment == kPaySharing;
        change.rest = change.rest - rule.amount(change);
        reasons += std::string(" ") + rule.name;
    }
    // A full wallet takes a part of a payment, or none.
    const EconomyList* wallet = User().GetEconomyList();
    if (wallet->IsUserCoinFull()) change.rest.coin = std::max(change.rest.coin, 0);
    if (wallet->IsUserGemFull()) change.rest.gem = std::max(change.rest.gem, 0);
    if (change.rest == WealthPackage{}) return "";
    return engine::Format("wrong money: %+d coins and %+d stamps for%s, which is %+d and %+d too much",
                          moved.coin, moved.gem, reasons.empty() ? " nothing" : reasons.c_str(),
                          change.rest.coin, change.rest.gem);
}
