#include "Implementary/Data/Dynamic/AchievementInfo.h"

bool AchievementInfo::Init(int id) {
    return {};
}
bool AchievementInfo::UpdateProgress(int amount) {
    return {};
}
bool AchievementInfo::IsCurComplete() const {
    return {};
}
int AchievementInfo::GetCurReward() {
    return {};
}
int AchievementInfo::GetRewardValue() const {
    return {};
}
std::string AchievementInfo::GetDescribe() const {
    return {};
}
int AchievementInfo::GetPercent() const {
    return {};
}
std::string AchievementInfo::GetProgressStr() const {
    return {};
}
ETextureId AchievementInfo::GetRewardIconId() const {
    return {};
}
const StaticRes* AchievementInfo::GetLevelIconRes() const {
    return {};
}
