/*
 * Notes the tasks and goals that an update has just completed, and tells the player of them later,
 * when Tell is called. The two lists are a queue between counting and telling, and Tell looks at
 * each entry's present state again before it shows a tip.
 */
#include "Implementary/GameObject/Hub/News.h"

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ViewManager.h"

void News::CountDayWork(EDayWorkType type) {
    DayWorkList* list = User().GetDayWorkList();
    const DayWorkInfo* info = list->day_work_info(type);
    // Read before the update, which may change it. Only the step that completes the task is noted,
    // so further counting doesn't announce it twice.
    const bool was_complete = info && info->is_complete();
    if (info && list->UpdateDayWorkInfo(type) && !was_complete) tasks_.push_back(type);
}

void News::CountAchievement(EAchievementType type, int amount) {
    AchievementList* list = User().GetAchievementList();
    const AchievementInfo* info = list->achievement_info(type);
    const bool was_complete = info && info->IsCurComplete();
    if (info && list->UpdateAchievementProgress(type, amount) && !was_complete) achievements_.push_back(type);
}

// A new day has other tasks, and a reward may have been taken already. The goal for earnings waits for the
// coins that have reached it.
void News::Tell() {
    auto* tips = FindView<TutorView>(kViewTutor);
    // Leaves before the lists are emptied, so the news waits for a later call.
    if (!tips) return;
    for (const EDayWorkType type : std::exchange(tasks_, {})) {
        const DayWorkInfo* task = Today().day_work_info(type);
        if (task->is_complete() && !task->is_get_gift()) tips->EnterDayWorkTips(type + 1);
    }
    // The loop runs over the list taken out, so an entry put back during it goes into the emptied
    // member and waits for the next call.
    for (const EAchievementType type : std::exchange(achievements_, {})) {
        const AchievementInfo* goal = User().GetAchievementList()->achievement_info(type);
        if (type == kAchievementEarnings && RuntimeInfo::SharedEconomyManager()->UnshownPay() > 0)
            achievements_.push_back(type);
        else if (goal->IsCurComplete() && !goal->is_cur_get_reward())
            tips->EnterAchievementTips(type + 1);
    }
}
