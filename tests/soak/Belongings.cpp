#include "tests/soak/Belongings.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameRandomTbl.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"

namespace {

constexpr ERecordId kTimes[] = {kRecordGuestTime, kRecordGiftTime, kRecordOnlineRewardTime,
                                kRecordColorfyTime, kRecordCoursesPlayed};
constexpr ERecordId kChangeWithDay[] = {kRecordDayWork, kRecordLevels, kRecordCourseGrades};
constexpr ERecordId kChangeWithCustomer[] = {kRecordGuests, kRecordRandoms};
constexpr size_t kBraceAndDay = 1 + kDayStampDigits;

void StoreAll() {
    UserInfo& user = User();
    user.GetPlayerInfo()->SavePlayerInfo();
    user.GetPlayerInfo()->SavePlayerName();
    user.GetMakeoverList()->SaveMakeovers();
    user.GetManagermentList()->SaveManagementExp();
    user.GetManagermentList()->SaveGuestsInfo();
    user.GetChapterList()->SaveChapterInfo();
    user.GetLevelList()->SaveLevelInfo();
    user.GetDecorateList()->SaveDecorationInfo();
    user.GetEconomyList()->SetRecordUserEconomy();
    user.GetEconomyList()->SavePurchaseSum();
    user.GetPaintingList()->SavePaintingPhotoFrameNum();
    user.GetPaintingList()->SavePaintingRecord();
    user.GetCourseGradeList()->SaveCourseGradeInfo();
    user.GetDayWorkList()->SaveDayWordInfo();
    user.GetAchievementList()->SaveAchievementInfo();
    user.GetColorfyList()->SaveColorfyInfo();
    user.SaveTutorStep();
    user.SaveRateInfo();
    user.SaveRemoveAdsInfo();
    user.SaveVersionCode();
}

// These two store single changes only.
std::string OwnedItems() {
    std::string ids;
    for (const auto& [id, item] : StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl())
        if (item->limit_type() == kLimitPermanent && !User().GetShopItemList()->IsLock(id))
            ids += std::to_string(id) + " ";
    return ids;
}

std::string Draws() {
    std::string weights;
    for (const auto& [id, draw] : GameRandomTbl::SharedGameRandomTbl()->game_random_tbl())
        weights += std::to_string(User().GetRandomList()->random_info(id)->dynamic_weight()) + " ";
    return weights;
}

// Beyond the last goal nobody counts, but a start counts the clothes anew.
std::string Achievements() {
    std::string rows;
    for (const auto& [id, row] : StaticAchievementTbl::SharedStaticAchievementTbl()->static_achievements()) {
        const AchievementInfo* achievement = User().GetAchievementList()->achievement_info(id - 1);
        const int last_goal = row->progress(row->progress_size() - 1);
        rows += engine::Format("{%d,%d,%d}", achievement->cur_index(),
                               std::min(achievement->cur_progress(), last_goal),
                               achievement->is_cur_get_reward());
    }
    return rows;
}

std::string Stored(ERecordId id) {
    const GameRecordManager* records = GameRecordManager::SharedGameRecordManager();
    switch (RecordTbl::SharedRecordTbl()->record(id + 1)->type()) {
        case kRecordBool:
            return std::to_string(records->GetRecord(id, false));
        case kRecordInt:
            return std::to_string(records->GetRecord(id, 0));
        default:
            return records->GetRecord(id, "");
    }
}

bool HasCustomerCome(const std::string& before, const std::string& after) {
    return after.size() > before.size() && after.starts_with(before.substr(0, before.rfind(']')));
}

}  // namespace

Belongings ReadBelongings() {
    StoreAll();
    Belongings belongings;
    for (ERecordId id = 0; RecordTbl::SharedRecordTbl()->record(id + 1); ++id)
        if (!std::ranges::count(kTimes, id)) belongings[id] = Stored(id);
    belongings[kRecordShopItems] = OwnedItems();
    belongings[kRecordRandoms] = Draws();
    belongings[kRecordAchievements] = Achievements();
    return belongings;
}

std::string TellLosses(const Belongings& before, const Belongings& after) {
    const bool is_new_day =
        before.at(kRecordDayWork).substr(0, kBraceAndDay) != after.at(kRecordDayWork).substr(0, kBraceAndDay);
    const bool has_customer_come = HasCustomerCome(before.at(kRecordGuests), after.at(kRecordGuests));
    std::string losses;
    for (const auto& [id, value] : before) {
        if (value == after.at(id) || (is_new_day && std::ranges::count(kChangeWithDay, id)) ||
            (has_customer_come && std::ranges::count(kChangeWithCustomer, id)))
            continue;
        losses += "\n" + RecordTbl::SharedRecordTbl()->record(id + 1)->name() + ": " + value + "\n  became " +
                  after.at(id);
    }
    return losses;
}
