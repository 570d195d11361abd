#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"

// UserInfo's timed rewards: the regular gift and the reward for staying.

namespace {

constexpr ECourseGradeType kGiftCourse = 3;
constexpr EStringId kTextGiftTime = 270;
constexpr float kSoon = 3600;  // seconds
constexpr int kOnlineRewardPeriod = 180;

}  // namespace

void UserInfo::ResetGiftComingSecond() {
    const StaticTessarayGrade* grade = player_info_.cur_static_tessaray_grade();
    if (GAME_CHECK(grade)) gift_.set_period(LoweredByCourse(grade->gift_duration_second(), kGiftCourse));
}

// A break doesn't take away a gift that is due: a video may have paid for it.
void UserInfo::ReadRegularGiftInfo() {
    ResetGiftComingSecond();
    if (!is_loaded_ || !IsGiftComing()) gift_.Read();
}

void UserInfo::SaveRegularGiftInfo() {
    gift_.Save();
}

bool UserInfo::IsGiftComingSoon() const {
    return gift_.countdown() > 0 && gift_.countdown() < kSoon;
}

std::string UserInfo::GetGiftComingTime() const {
    const float seconds = gift_.countdown();
    return GameStringTbl::SharedGameStringTbl()->sign_str(
        kTextGiftTime, IsGiftComingSoon() ? MinuteCountdown(seconds) : HourCountdown(seconds));
}

void UserInfo::GiftComing() {
    gift_.set_countdown(0);
}

bool UserInfo::GetGift() {
    if (!gift_.Take()) return false;
    AddNotification(kNotifyGift, gift_.period());
    return true;
}

void UserInfo::ResetOnlineRewardComingSecond() {
    online_reward_.set_period(kOnlineRewardPeriod);
}

void UserInfo::ReadOnlineRewardInfo() {
    ResetOnlineRewardComingSecond();
    if (!online_reward_.Read()) online_reward_.set_countdown(0);
}

void UserInfo::SaveOnlineRewardInfo() {
    online_reward_.Save();
}

std::string UserInfo::GetOnlineRewardComingTime() const {
    return MinuteCountdown(online_reward_.countdown());
}

bool UserInfo::GetOnlineReward() {
    return online_reward_.Take();
}
