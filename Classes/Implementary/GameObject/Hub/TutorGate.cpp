/*
 * Decides whether a tutorial may run now, and starts its story or its next step. Check asks
 * IsLimit, locks the screen, and then either tells the scenario, once, or hands the step to the
 * screen manager. Fulfil moves the player on to the next tutorial, marks its scenario as still to
 * be told and unlocks the screen. needs_scenario_ carries that mark between the calls. The two
 * limit queries hold back daily tasks and achievements until the tutorial that introduces them is
 * passed.
 */
#include "Implementary/GameObject/Hub/TutorGate.h"

#include <span>
#include <utility>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

namespace {

constexpr ETutorId kNoTutor = 0, kLastTutor = 12;
constexpr EAniId kNoScenario = 0;

struct Tutorial {
    ETutorId id;
    int guests_served;  // before it may run
    EAniId scenario;
    EGameScreenID return_screen;
};
// One that isn't listed never runs.
constexpr Tutorial kTutorials[] = {
    {kTutorOwnDress, 0, 12, kScreenTessaray},
    {kTutorCustomer, 0, 13, kScreenTessaray},
    {kTutorTraining, 2, 14, kScreenTessaray},
    {kTutorDecoration, 5, 15, kScreenTessaray},
    {kTutorDayWork, 0, kNoScenario, kScreenNone},
    {kTutorAchievement, 0, kNoScenario, kScreenNone},
    {kTutorTurnover, 0, kNoScenario, kScreenNone},
    {kTutorShopping, 0, kNoScenario, kScreenNone},
    {kTutorLevel, 0, 16, kScreenTown},
};

// By type, the tutorial that introduces it.
constexpr ETutorId kDayWorkTutors[] = {kTutorOwnDress, kTutorCustomer, kTutorCustomer, kTutorDecoration,
                                       kTutorTraining};
// Indexed by the achievement's type; kNoTutor marks one that waits for no tutorial.
constexpr ETutorId kAchievementTutors[] = {kTutorCustomer, kTutorCustomer, kTutorDecoration,
                                           kTutorTraining, kTutorTraining, kTutorTraining,
                                           kTutorTraining, kNoTutor,       kTutorLevel};

const Tutorial* FindTutorial(ETutorId id) {
    for (const Tutorial& tutorial : kTutorials)
        if (tutorial.id == id) return &tutorial;
    return nullptr;
}

// A type outside the table waits for nothing.
bool WaitsFor(std::span<const ETutorId> tutors, int type) {
    return type >= 0 && type < std::ssize(tutors) && tutors[type] != kNoTutor &&
           !User().IsPassTutor(tutors[type]);
}

// One whose stars are booked counts here when the room has taken her back: what she teaches would show, and
// could be touched, before her pay.
int GuestsServed() {
    const AchievementInfo* info = User().GetAchievementList()->achievement_info(kAchievementGuests);
    const GameGuest* guest = CurrentGuest();
    const bool is_coming_back = guest && guest->is_on_check() && guest->IsServeSuccess();
    // The flag counts as 1: with a progress of 2 and one guest coming back the result is 1, and
    // kTutorTraining, which needs 2, has to wait.
    return info ? info->cur_progress() - is_coming_back : 0;
}

void TellScenario(const Tutorial& tutorial) {
    if (tutorial.id == kTutorCustomer)
        RuntimeInfo::SharedRoleCollection()->management_collection()->set_current_guest(nullptr);
    RuntimeInfo::SharedRuntimeInfo()->EnterScenario(tutorial.scenario, tutorial.return_screen);
}

}  // namespace

// A passed tutorial is never limited; one that is neither passed nor current, or isn't listed,
// always is. For a current one the number of guests served decides. The call also clears
// needs_scenario_ when that tutorial has no scenario, so it isn't a pure query.
bool TutorGate::IsLimit(ETutorId tutor) {
    if (User().IsPassTutor(tutor)) return false;
    const Tutorial* tutorial = FindTutorial(tutor);
    if (!User().IsCurTutor(tutor) || !tutorial) return true;
    if (tutorial->scenario == kNoScenario) needs_scenario_ = false;
    return GuestsServed() < tutorial->guests_served;
}

bool TutorGate::Check(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback) {
    // IsLimit lets a passed tutorial through, hence the separate test for the current one. It has
    // to run before needs_scenario_ is read below, because it may clear it.
    if (!User().IsCurTutor(tutor) || IsLimit(tutor)) return false;
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    // A view that is being left must not lock the next screen.
    if (IsScreenLeft()) return false;
    // The home page can only tell the story: the targets are in the room.
    if (screens->current_scene_id() == kScreenHomePage && !needs_scenario_) return false;
    GameScreen* screen = screens->current_scene();
    if (!GAME_CHECK(screen)) return false;
    // Stays locked when this returns true; Fulfil unlocks it.
    screen->LockUi();
    // The mark is cleared as it is read, so the next call goes on to the step. The callback isn't
    // run or kept on this path. The tutorial is surely found, since IsLimit refuses a current one
    // that isn't listed.
    if (std::exchange(needs_scenario_, false)) {
        TellScenario(*FindTutorial(tutor));
        return true;
    }
    if (screens->HandleTutor(tutor, step, std::move(callback))) return true;
    // No step was started, so the lock is taken back at once.
    screen->UnlockUi();
    return false;
}

void TutorGate::Fulfil(ETutorId tutor) {
    // A late or repeated call for another tutorial must not move the player on.
    if (!User().IsCurTutor(tutor)) return;
    User().TutorStep();
    // A step id of 12 still asks for a scenario; 13 is past the last tutorial and doesn't.
    needs_scenario_ = User().user_tutor_step_id() <= kLastTutor;
    if (GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene()) screen->UnlockUi();
}

bool TutorGate::IsDayWorkLimit(EDayWorkType type) {
    return WaitsFor(kDayWorkTutors, type);
}

bool TutorGate::IsAchievementLimit(EAchievementType type) {
    return WaitsFor(kAchievementTutors, type);
}
