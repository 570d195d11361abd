#include "Implementary/GameObject/RuntimeInfo.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Singleton.h"

namespace {

constexpr float kScenarioDelay = 2;
constexpr int kAsksBeforeRate = 4;

// Stories that are told before a tutorial.
constexpr struct {
    ETutorId tutor;
    EAniId animation;
    EGameScreenID return_screen;
} kTutorScenarios[] = {
    {1, 12, kScreenTessaray}, {2, 13, kScreenTessaray}, {3, 14, kScreenTessaray},
    {4, 15, kScreenTessaray}, {9, 16, kScreenTown},
};
constexpr ETutorId kLastTutor = 12;

GameScreen* RunningScreen() {
    return ScreenManager::SharedSceneManager()->current_scene();
}

}  // namespace

RuntimeInfo* RuntimeInfo::SharedRuntimeInfo() {
    return Singleton<RuntimeInfo>::Shared();
}

bool RuntimeInfo::Initialize() {
    role_collection_.InitGameRoles();
    good_collection_.InitGameGoods();
    decoration_collection_.InitGameDecorations();
    economy_manager_.InitEconomyManager();
    dress_mission_collection_.InitDressMissions();
    regist_game_fsm();
    return true;
}

void RuntimeInfo::Clear() {
    role_collection_.ClearGameRoles();
    good_collection_.ClearGameGoods();
    economy_manager_.ClearEconomyManager();
    dress_mission_collection_.ClearDressMissions();
}

void RuntimeInfo::Reset() {
    UserInfo::SharedUserInfo()->GetEconomyList()->Reset();
}

void RuntimeInfo::regist_game_fsm() {
    if (!game_fsm_.Add<RuntimeInfo>(this, {{&RuntimeInfo::game_reset_enter, &RuntimeInfo::game_reset_exit}}))
        return;
    game_fsm()->state_info().AddUpdateInfo(this, &RuntimeInfo::game_tick);
}

void RuntimeInfo::game_tick(float dt, BaseState*) {
    UserInfo::SharedUserInfo()->Tick(dt);
    role_collection_.management_collection()->ManagementTick(dt);
    economy_manager_.EconomyTick(dt);
}

// Until the save state is loaded there is nothing to look after.
void RuntimeInfo::PauseGame() {
    is_pause_ = true;
    if (!UserInfo::SharedUserInfo()->is_loaded()) return;
    UserInfo::SharedUserInfo()->CheckNotificationForOutGame();
    if (RunningScreen()) RunningScreen()->PauseGame();
}

void RuntimeInfo::ResumeGame() {
    is_pause_ = false;
    UserInfo* user = UserInfo::SharedUserInfo();
    if (!user->is_loaded()) return;
    user->ReadRegularGiftInfo();
    user->ReadOnlineRewardInfo();
    user->GetManagermentList()->ReadManagementTimeInfo();
    user->GetColorfyList()->ReadUnlockColorfyCoolingTime();
    Common::SharedActionCollection()->DelayTimeFunc(RunningScreen(), 0, this, &RuntimeInfo::GuestsReturn);
    Common::SharedPlatform()->ResetPopAdLimit();
}

void RuntimeInfo::GuestsReturn() {
    role_collection_.management_collection()->InitRecordGuest();
    if (RunningScreen()) RunningScreen()->ResumeGame();
}

void RuntimeInfo::ExitGame() {
    UserInfo::SharedUserInfo()->CheckNotificationForOutGame();
    if (RunningScreen()) RunningScreen()->ExitGame();
}

bool RuntimeInfo::IsTutorLimit(ETutorId tutor) {
    const UserInfo* user = UserInfo::SharedUserInfo();
    if (user->IsPassTutor(tutor)) return false;
    if (!user->IsCurTutor(tutor)) return true;
    const auto served = [] {
        const AchievementInfo* info = UserInfo::SharedUserInfo()->GetAchievementList()->achievement_info(0);
        return info ? info->cur_progress() : 0;
    };
    switch (tutor) {
        case 1:
        case 2:
        case 9:
            return false;
        case 3:
            return served() <= 1;
        case 4:
            return served() <= 4;
        case 5:
        case 6:
        case 7:
        case 8:
            is_need_tutor_scenario_ = false;
            return false;
    }
    return true;
}

bool RuntimeInfo::CheckTutor(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback) {
    if (!UserInfo::SharedUserInfo()->IsCurTutor(tutor) || IsTutorLimit(tutor)) return false;
    // A view that is being left must not lock the next screen.
    if (ScreenManager::SharedSceneManager()->current_scene_id() == kScreenLoading) return false;
    GameScreen* screen = RunningScreen();
    if (!GAME_CHECK(screen)) return false;
    screen->LockUi();
    if (is_need_tutor_scenario_) {
        StartTutorScenario(tutor);
        return true;
    }
    if (ScreenManager::SharedSceneManager()->HandleTutor(tutor, step, std::move(callback))) return true;
    screen->UnlockUi();
    return false;
}

void RuntimeInfo::StartTutorScenario(ETutorId tutor) {
    is_need_tutor_scenario_ = false;
    if (tutor == 2) role_collection_.management_collection()->set_current_guest(nullptr);
    for (const auto& scenario : kTutorScenarios)
        if (scenario.tutor == tutor) EnterScenario(scenario.animation, scenario.return_screen);
}

void RuntimeInfo::FulfilTutor(ETutorId tutor) {
    UserInfo* user = UserInfo::SharedUserInfo();
    if (!user->IsCurTutor(tutor)) return;
    user->TutorStep();
    is_need_tutor_scenario_ = user->user_tutor_step_id() <= kLastTutor;
    if (RunningScreen()) RunningScreen()->UnlockUi();
}

void RuntimeInfo::EnterScenario(EAniId animation, EGameScreenID return_screen) {
    cur_scenario_ani_id_ = animation;
    cur_scenario_goto_screen_id_ = return_screen;
    Common::SharedActionCollection()->DelayTimeFunc(
        RunningScreen(), kScenarioDelay, engine::Call([] {
            ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenScenario, true, true);
        }));
}

void RuntimeInfo::HanldeDayWork(EDayWorkType type) {
    DayWorkList* list = UserInfo::SharedUserInfo()->GetDayWorkList();
    const DayWorkInfo* info = list->day_work_info(type);
    if (!info) return;
    const bool was_complete = info->is_complete();
    if (!list->UpdateDayWorkInfo(type) || was_complete) return;
    if (auto* tips = FindView<TutorView>(kViewTutor)) tips->EnterDayWorkTips(type + 1);
}

void RuntimeInfo::HandleAchievement(EAchievementType type, int amount) {
    AchievementList* list = UserInfo::SharedUserInfo()->GetAchievementList();
    const AchievementInfo* info = list->achievement_info(type);
    if (!info) return;
    const bool was_complete = info->IsCurComplete();
    if (!list->UpdateAchievementProgress(type, amount) || was_complete) return;
    if (auto* tips = FindView<TutorView>(kViewTutor)) tips->EnterAchievementTips(type + 1);
}

bool RuntimeInfo::IsNeedRate() {
    if (UserInfo::SharedUserInfo()->is_rate()) return false;
    if (rate_counter_++ < kAsksBeforeRate) return false;
    rate_counter_ = 0;
    return true;
}
