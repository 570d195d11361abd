/*
 * Ties the game modes to a state machine and prepares the play mode, the player and the screen
 * when one is entered. Register has to come first, as it builds the machine that Go drives. Guest
 * and training modes check what they need before they load a screen, and go back to reset when it
 * is missing.
 */
#include "Implementary/GameObject/Hub/GameModes.h"

#include "engine/base/Check.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"

namespace {

constexpr int kCourseCount = 4;

void SetPlayMode(EGamePlayMode mode) {
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(mode);
}

GamePlayer& Player() {
    return *RuntimeInfo::SharedRoleCollection()->game_player();
}

void Load(EGameScreenID screen) {
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(screen, true, true);
}

}  // namespace

bool GameModes::Register() {
    // The handlers are given as pairs of enter and exit, and their order in the list is what tells
    // the states apart.
    const bool added = states_.Add<GameModes>(
        this, {
                  {&GameModes::game_reset_enter, &GameModes::game_reset_exit},
                  {&GameModes::mode_freedom_enter, &GameModes::mode_freedom_exit},
                  {&GameModes::mode_guest_enter, &GameModes::mode_guest_exit},
                  {&GameModes::mode_level_enter, &GameModes::mode_level_exit},
                  {&GameModes::mode_competition_enter, &GameModes::mode_competition_exit},
                  {&GameModes::mode_training_enter, &GameModes::mode_training_exit},
              });
    // A repeated call ends here, before the phases are added a second time.
    if (!added) return false;
    for (EGameState phase = kGameStory; phase <= kGamePass; ++phase)
        fsm()->AddNativeState(phase);
    return true;
}

void GameModes::mode_freedom_enter(BaseState*) {
    // Set before the screen is loaded, so that the mode is already in place when loading starts.
    SetPlayMode(kPlayFreedom);
    Player().EnterDressSelf();
    Load(kScreenPlay);
}

void GameModes::mode_guest_enter(BaseState*) {
    GameGuest* guest = RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest();
    // The guest is tested first because the second check uses it. A guest whom ServeGuest turns
    // down is still accepted if she is already being served. Both checks come before SetPlayMode,
    // so a refusal leaves the play mode unchanged.
    if (!GAME_CHECK(guest) || !GAME_CHECK(guest->ServeGuest() || guest->is_on_served()))
        return Go(kGameReset);
    SetPlayMode(kPlayGuest);
    Player().EnterServeGuest();
    Load(kScreenPlay);
}

void GameModes::mode_level_enter(BaseState*) {
    SetPlayMode(kPlayLevel);
    Load(kScreenPlay);
}

void GameModes::mode_competition_enter(BaseState*) {
    SetPlayMode(kPlayCompetition);
    Player().EnterCompetition();
}

void GameModes::mode_training_enter(BaseState*) {
    SetPlayMode(kPlayTraining);
    const ECourseGradeType course = RuntimeInfo::SharedRuntimeInfo()->cur_course_type();
    // The course is added to the first course screen, so only 0 to 3 lead to a course; 2 gives
    // kScreenCourse01 + 2.
    if (!GAME_CHECK(course >= 0 && course < kCourseCount)) return Go(kGameReset);
    Load(kScreenCourse01 + course);
}
