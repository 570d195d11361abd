#include "Implementary/Data/Dynamic/LevelList.h"

bool LevelList::Initialize() {
    return true;
}
void LevelList::Reset() {}
LevelInfo* LevelList::EnterLevel(ELevelType type, int times) {
    return {};
}
void LevelList::PassLevel(ELevelType type, ELevelScoreType score_type, int times) {}
bool LevelList::CheckReward(ELevelType type) const {
    return {};
}
bool LevelList::CheckSReward(ELevelType type) const {
    return {};
}
bool LevelList::GetReward(ELevelType type) {
    return {};
}
bool LevelList::GetSReward(ELevelType type) {
    return {};
}
LevelInfo* LevelList::GetClothRewardLevel(const ClothInfo* cloth) const {
    return {};
}
LevelInfo* LevelList::GetClothRecommendLevel(const ClothInfo* cloth) const {
    return {};
}
void LevelList::ReadLevelInfo() {}
void LevelList::SaveLevelInfo() {}
