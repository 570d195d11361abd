#include "Implementary/Data/Dynamic/AchievementList.h"

bool AchievementList::Initialize() {
    return true;
}
bool AchievementList::UpdateAchievementProgress(EAchievementType type, int amount) {
    return {};
}
int AchievementList::GetAchievementReward(EAchievementType type) {
    return {};
}
void AchievementList::ReadAchievementInfo() {}
void AchievementList::SaveAchievementInfo() {}
