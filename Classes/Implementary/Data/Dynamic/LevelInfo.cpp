#include "Implementary/Data/Dynamic/LevelInfo.h"

bool LevelInfo::Init(int id) {
    return {};
}
int LevelInfo::ResetDayNum() {
    return {};
}
ChapterInfo* LevelInfo::GetChapterInfo() const {
    return {};
}
LevelInfo* LevelInfo::GetNextLevelInfo() {
    return {};
}
bool LevelInfo::EnterLevel(int times) {
    return {};
}
ELevelScoreType LevelInfo::CheckResult(int score) const {
    return {};
}
void LevelInfo::PassLevel(ELevelScoreType score_type, int times) {}
void LevelInfo::FaildLevel() {}
bool LevelInfo::IsPassLevel(int chapter, int level) const {
    return {};
}
bool LevelInfo::IsRecommend(int cloth_id) const {
    return {};
}
bool LevelInfo::CheckReward() const {
    return {};
}
bool LevelInfo::CheckSReward() const {
    return {};
}
bool LevelInfo::GetReward() {
    return {};
}
bool LevelInfo::GetSReward() {
    return {};
}
int LevelInfo::GetLevelExp() const {
    return {};
}
std::string LevelInfo::GetLevelExpStr() const {
    return {};
}
int LevelInfo::GetLevelCoin() const {
    return {};
}
std::string LevelInfo::GetLevelCoinStr() const {
    return {};
}
ShopItemInfo* LevelInfo::GetRewardShopItem() const {
    return {};
}
ShopItemInfo* LevelInfo::GetSRewardShopItem() const {
    return {};
}
ClothInfo* LevelInfo::GetLevelReward() const {
    return {};
}
ClothInfo* LevelInfo::GetLevelSReward() const {
    return {};
}
const StaticRes* LevelInfo::GetLevelRewardIcon() const {
    return {};
}
const StaticRes* LevelInfo::GetLevelSRewardIcon() const {
    return {};
}
std::string LevelInfo::GetLevelDayNumStr() const {
    return {};
}
std::string LevelInfo::GetLevelNumber() const {
    return {};
}
std::string LevelInfo::GetLevelNumberInfo() const {
    return {};
}
std::string LevelInfo::GetLevelName() const {
    return {};
}
std::string LevelInfo::GetLevelNumberName() const {
    return {};
}
std::string LevelInfo::GetScoreTypeStr() const {
    return {};
}
const StaticRes* LevelInfo::GetScoreTypeIcon() const {
    return {};
}
const StaticRes* LevelInfo::GetLevelIcon() const {
    return {};
}
int LevelInfo::GetStorySize() const {
    return {};
}
bool LevelInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return {};
}
std::string LevelInfo::GetTouristName() const {
    return {};
}
std::string LevelInfo::GetMissionTips() const {
    return {};
}
