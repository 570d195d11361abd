#include "Implementary/Data/Dynamic/UserInfo.h"

#include <algorithm>

#include "engine/base/AutoreleasePool.h"
#include "engine/base/Log.h"
#include "Implementary/Data/ConfigManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Singleton.h"

namespace {

constexpr int kFirstVersion = 10;
constexpr ETutorId kFirstTutorStep = 1, kLastTutorStep = 13;  // the last one: every tutorial is passed
constexpr EShopItemId kStorePacks = 6;

void Tell(const char* text) {
    engine::Log::Write(engine::LogLevel::kDebug, "user", text);
}

GameRecordManager& Records() {
    return *Common::SharedRecord();
}

}  // namespace

UserInfo* UserInfo::SharedUserInfo() {
    return Singleton<UserInfo>::Shared();
}

// The order matters: lists read the shop's grade, and a new day resets levels and courses.
bool UserInfo::Initialize() {
    Tell("----c++-----UserInfo::Initialize---begin");
    const bool has_tables = ConfigManager::SharedConfigManager()->LoadGame();
    Records().set_is_locked(!has_tables);
    if (!has_tables) return false;

    if (game_version_ == 0) {
        ReadVersionCode();
        CheckVersionUpdate();
        SaveVersionCode();
    }
    ResetNotification();
    player_info_.Init();
    cloth_list_.Initialize();
    makeover_list_.Initialize();
    dress_mission_list_.Initialize();
    management_list_.Initialize();
    chapter_list_.Initialize();
    level_list_.Initialize();
    role_list_.Initialize();
    role_list_.Check();
    item_list_.Initialize();
    item_list_.Check();
    monster_list_.Initialize();
    good_list_.Initialize();
    decorate_list_.Initialize();
    economy_list_.Initialize();
    shop_item_list_.Initialize();
    room_list_.Initialize();
    painting_list_.Initialize();
    mission_list_.Initialize();
    random_list_.Initialize();
    course_grade_list_.Initialize();
    day_work_list_.Initialize();
    achievement_list_.Initialize();
    colorfy_list_.Initialize();

    ReadTutorStep();
    ReadRateInfo();
    ReadRemoveAdsInfo();
    ReadRegularGiftInfo();
    ReadOnlineRewardInfo();
    RuntimeInfo::SharedRuntimeInfo()->Initialize();
    InitialPurchaseAllShopItems();
    is_loaded_ = true;
    Tell("----c++-----UserInfo::Initialize---end");
    return true;
}

void UserInfo::Clear() {
    is_loaded_ = false;
    role_list_.Clear();
    item_list_.Clear();
    monster_list_.Clear();
    good_list_.Clear();
    decorate_list_.Clear();
    room_list_.Clear();
    economy_list_.Clear();
    shop_item_list_.Clear();
    painting_list_.Clear();
    mission_list_.Clear();
    random_list_.Clear();
    cloth_list_.Clear();
    makeover_list_.Clear();
    dress_mission_list_.Clear();
    management_list_.Clear();
    level_list_.Clear();
    chapter_list_.Clear();
    day_work_list_.Clear();
    achievement_list_.Clear();
    course_grade_list_.Clear();
    colorfy_list_.Clear();
    engine::AutoreleasePool::Drain();
}

void UserInfo::Tick(float dt) {
    gift_.Tick(dt);
    online_reward_.Tick(dt);
    colorfy_list_.Tick(dt);
}

void UserInfo::ReadVersionCode() {
    game_version_ = Records().GetRecord(kRecordVersionCode, kFirstVersion);
}

void UserInfo::SaveVersionCode() {
    Records().SetRecord(kRecordVersionCode, game_version_);
}

void UserInfo::TutorStep() {
    user_tutor_step_id_ = std::min(user_tutor_step_id_, kLastTutorStep - 1) + 1;
    SaveTutorStep();
}

void UserInfo::ReadTutorStep() {
    user_tutor_step_id_ = std::max(Records().GetRecord(kRecordTutorStep, kFirstTutorStep), kFirstTutorStep);
}

void UserInfo::SaveTutorStep() {
    Records().SetRecord(kRecordTutorStep, user_tutor_step_id_);
}

void UserInfo::RateGame() {
    Common::SharedPlatform()->Comment();
    is_rate_ = true;
    SaveRateInfo();
}

void UserInfo::ReadRateInfo() {
    is_rate_ = Records().GetRecord(kRecordRated, false);
}

void UserInfo::SaveRateInfo() {
    Records().SetRecord(kRecordRated, is_rate_);
}

void UserInfo::RemoveAds() {
    is_remove_ads_ = true;
    SaveRemoveAdsInfo();
    Common::SharedPlatform()->CancelAllAd();
}

void UserInfo::ReadRemoveAdsInfo() {
    is_remove_ads_ = Records().GetRecord(kRecordAdsRemoved, false);
    if (is_remove_ads_) Common::SharedPlatform()->CancelAllAd();
}

void UserInfo::SaveRemoveAdsInfo() {
    Records().SetRecord(kRecordAdsRemoved, is_remove_ads_);
}

bool UserInfo::IsPurchaseShopItemComplete(EShopItemId id) const {
    const ShopItemInfo* item = shop_item_list_.shopitem_info(id);
    return item && item->is_unlock();
}

void UserInfo::UnpdatePurchaseShopItem(EShopItemId) {
    economy_list_.CheckAllPurchase();
}

void UserInfo::InitialPurchaseAllShopItems() {
    for (EShopItemId id = 1; id <= kStorePacks; ++id)
        if (IsPurchaseShopItemComplete(id)) UnpdatePurchaseShopItem(id);
}

int UserInfo::GetNeedPurchaseCoin(int need, EShopItemId& pack) const {
    int coins = 0;
    for (EShopItemId id = 1; id <= kStorePacks && (id == 1 || coins < need); ++id) {
        pack = id;
        const ShopItemInfo* item = shop_item_list_.shopitem_info(id);
        const EconomyInfo* economy = item ? item->GetEconomyInfo() : nullptr;
        coins = economy ? economy->GetProduce(kWealthCoin) : 0;
    }
    return coins;
}
