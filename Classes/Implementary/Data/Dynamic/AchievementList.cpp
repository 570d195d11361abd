/*
 * Keeps the achievements and writes them to the game record after each update or reward. Changes
 * made directly on an AchievementInfo are stored only with the next save.
 */
#include "Implementary/Data/Dynamic/AchievementList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Shared/Services/Common.h"

bool AchievementList::Initialize() {
    // The infos must exist before reading, since the saved values are written into them.
    achievements_.Create();
    ReadAchievementInfo();
    return true;
}

bool AchievementList::UpdateAchievementProgress(EAchievementType type, int amount) {
    AchievementInfo* achievement = achievement_info(type);
    if (!achievement) return false;
    const bool complete = achievement->UpdateProgress(amount);
    SaveAchievementInfo();
    return complete;
}

int AchievementList::GetAchievementReward(EAchievementType type) {
    AchievementInfo* achievement = achievement_info(type);
    if (!achievement) return 0;
    const int reward = achievement->GetCurReward();
    SaveAchievementInfo();
    return reward;
}

void AchievementList::ReadAchievementInfo() {
    ReadFlatInfos(Common::SharedRecord()->GetRecord(kRecordAchievements, ""), achievements_);
    for (const auto& achievement : achievements_.with_rows()) {
        const int last_step = achievement->static_achievement()->progress_size() - 1;
        // A saved index of 5 in a row of three steps becomes 2. The outer max catches a row
        // without steps, where the last step is -1.
        achievement->set_cur_index(std::max(std::min(achievement->cur_index(), last_step), 0));
        achievement->set_cur_progress(std::max(achievement->cur_progress(), 0));  // tutorials wait for it
    }
}

void AchievementList::SaveAchievementInfo() {
    // Has to stay paired with ReadFlatInfos, which reads this format back.
    Common::SharedRecord()->SetRecord(kRecordAchievements, WriteFlatInfos(achievements_));
}
