#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Dynamic/UserLog.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/NotificationTbl.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

// UserInfo's device notifications, which call the player back.

namespace {

constexpr int kDailyHour = 19;
constexpr int kCensusOpenedByNotification = 223;

void Schedule(int id, ENotifyTimeType type, int time_data) {
    const Notification* row = NotificationTbl::SharedNotificationTbl()->notification(id);
    if (!GAME_CHECK(row)) return;
    const GameString* title = GameStringTbl::SharedGameStringTbl()->game_string(row->title_id());
    const GameString* text = GameStringTbl::SharedGameStringTbl()->game_string(row->text_id());
    if (!GAME_CHECK(title) || !GAME_CHECK(text)) return;
    if (type == kNotifyCountdown) LogUserCall("AddCountdownNotification", id);
    Common::SharedPlatform()->AddDeviceNotify(id, title->text(), text->text(), 0, type, time_data, false,
                                              true);
}

}  // namespace

void UserInfo::AddNotification(int id, int seconds) {
    RemoveNotification(id);
    Schedule(id, kNotifyCountdown, seconds);
}

void UserInfo::RemoveNotification(int id) {
    LogUserCall("RemoveCountdownNotification", id);
    Common::SharedPlatform()->RemoveDeviceNotify(id);
}

void UserInfo::ResetNotification() {
    for (int id = 0; id < kNotifyCount; ++id)
        RemoveNotification(id);
    Schedule(kNotifyDailyCall, kNotifyDaily, kDailyHour);
}

void UserInfo::CheckNotificationForOutGame() {
    if (!IsGiftComing()) AddNotification(kNotifyGift, engine::ClampToInt(gift_.countdown()));
    if (!RuntimeInfo::SharedRoleCollection()->management_collection()->IsGuestNumMax())
        AddNotification(kNotifyGuest, engine::ClampToInt(management_list_.coming_time()));
}

void UserInfo::CheckNotificationListener() {
    Common::SharedPlatform()->CheckNotifyListener([](int id) {
        engine::Log::Write(
            engine::LogLevel::kDebug, "user",
            engine::Format("----c++-----UserInfo::CheckNotificationListener CallBack : id = %d, ", id));
        const int opened_by[] = {kNotifyDailyCall, kNotifyGift, kNotifyGuest};
        for (int index = 0; index < 3; ++index)
            if (opened_by[index] == id)
                SharedUserInfo()->CensusEventTimesParms(kCensusOpenedByNotification, index);
    });
}
