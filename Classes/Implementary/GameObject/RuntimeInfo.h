#pragma once
#include <functional>
#include <memory>

#include "engine/base/Ref.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/ScreenTypes.h"

namespace engine {
struct Acceleration;
class RenderTexture;
}  // namespace engine

class BaseState;
class DecorationCollection;
class DressMissionCollection;
class EconomyManager;
class Fsm;
class GoodCollection;
class MissionCollection;
class MonsterCollection;
class NeedsCollection;
class PropCollection;
class RoleCollection;

using EGamePlayMode = int;
enum : EGamePlayMode {
    kPlayNone,
    kPlayFreedom,
    kPlayGuest,
    kPlayLevel,
    kPlayCompetition,
    kPlayTraining,
    kPlayShopping,
    kPlayMakeover,
    kPlayEditor
};

// The states of the game-mode machine. Entering a mode sets the play mode and opens its screen; the phases,
// from the story on, belong to the views of the play screen.
using EGameState = int;
enum : EGameState {
    kGameReset,
    kGameFreedom,
    kGameGuest,
    kGameLevel,
    kGameCompetition,
    kGameTraining,
    kGameStory,
    kGameStart,
    kGamePlay,
    kGameComplete,
    kGameResult,
    kGamePass
};
constexpr int kGameEventReplay = 0;

// The hub of a running game: everything alive, and what screens leave for each other. Whoever uses a
// collection includes its header.
class RuntimeInfo : public engine::Ref {
public:
    RuntimeInfo();
    ~RuntimeInfo() override;

    // Never null.
    static RuntimeInfo* SharedRuntimeInfo();
    static RoleCollection* SharedRoleCollection() { return SharedRuntimeInfo()->role_collection(); }
    static PropCollection* SharedPropCollection() { return SharedRuntimeInfo()->prop_collection(); }
    static MonsterCollection* SharedMonsterCollection() { return SharedRuntimeInfo()->monster_collection(); }
    static GoodCollection* SharedGoodCollection() { return SharedRuntimeInfo()->good_collection(); }
    static MissionCollection* SharedMissionCollection() { return SharedRuntimeInfo()->mission_collection(); }
    static DressMissionCollection* SharedDressMissionCollection() {
        return SharedRuntimeInfo()->dress_mission_collection();
    }
    static DecorationCollection* SharedDecorationCollection() {
        return SharedRuntimeInfo()->decoration_collection();
    }
    static NeedsCollection* SharedNeedsCollection() { return SharedRuntimeInfo()->needs_collection(); }
    static EconomyManager* SharedEconomyManager() { return SharedRuntimeInfo()->economy_manager(); }
    RoleCollection* role_collection() const;
    PropCollection* prop_collection() const;
    MonsterCollection* monster_collection() const;
    GoodCollection* good_collection() const;
    MissionCollection* mission_collection() const;
    DressMissionCollection* dress_mission_collection() const;
    DecorationCollection* decoration_collection() const;
    NeedsCollection* needs_collection() const;
    EconomyManager* economy_manager() const;

    bool Initialize();  // needs the save state
    void Clear();
    void Reset();  // the counters of prices and rewards alone
    void ResetGameView() {}

    void PauseGame();
    void ResumeGame();
    void ExitGame();

    // The game's mode. A wanted state is entered at the next frame, and only when it isn't the present one.
    Fsm* game_fsm() const;  // null before Initialize
    void GoGameState(EGameState state);
    void reset_game_fsm() { GoGameState(kGameReset); }

    bool is_draw_debug() const { return is_draw_debug_; }
    bool is_pause() const { return is_pause_; }
    void set_is_pause(bool pause) { is_pause_ = pause; }
    bool is_real_loading() const { return is_real_loading_; }
    void set_is_real_loading(bool loading) { is_real_loading_ = loading; }
    EGamePlayMode cur_game_play_mode() const { return cur_game_play_mode_; }
    void set_cur_game_play_mode(EGamePlayMode mode) { cur_game_play_mode_ = mode; }
    ECourseGradeType cur_course_type() const { return cur_course_type_; }
    void set_cur_course_type(ECourseGradeType type) { cur_course_type_ = type; }
    EClothThemeType cur_game_theme_type() const { return cur_game_theme_type_; }  // the dress menu's filter
    void set_cur_game_theme_type(EClothThemeType type) { cur_game_theme_type_ = type; }
    int cur_enter_level_id() const { return cur_enter_level_id_; }  // 0: none
    void set_cur_enter_level_id(int id) { cur_enter_level_id_ = id; }

    // The running screen.
    bool IsGamePlayScreen() const;
    bool IsGameSelectScreen() const;
    int GetCurPlayRoom() const;  // 1 in the shop room, else -1
    bool IsCurPlayRoomLock() const;
    void HandleUnlockEffect(EShopItemId id);
    void EnterGameRoom(EGameRoomType room) {}
    void EnterGamePass(EGameRoomType room);
    void CheckRoomCompleteLogic() {}

    // Tutorials, and the stories that come before some of them. CheckTutor answers whether one has begun.
    bool CheckTutor(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback);
    void FulfilTutor(ETutorId tutor);
    bool IsTutorLimit(ETutorId tutor);
    bool IsDayWorkLimit(EDayWorkType type) const;  // until the tutorial that introduces it is passed
    bool IsAchievementLimit(EAchievementType type) const;
    bool is_need_tutor_scenario() const;
    void set_is_need_tutor_scenario(bool need);
    void EnterScenario(EAniId animation, EGameScreenID return_screen);
    EAniId cur_scenario_ani_id() const { return cur_scenario_ani_id_; }
    EGameScreenID cur_scenario_goto_screen_id() const { return cur_scenario_goto_screen_id_; }

    // One step further; when that completes it, the player is told.
    void HanldeDayWork(EDayWorkType type);
    void HandleAchievement(EAchievementType type, int amount);
    // Their halves, for a caller who has something to show between them.
    void CountDayWork(EDayWorkType type);
    void CountAchievement(EAchievementType type, int amount);
    void TellNews();  // of all that was completed since and still is

    // The picture of the stage's character for the magazine. Saving also drops it.
    void UpdateMagazine();
    bool SaveMagazine();
    void DestroyMagazine();
    engine::RenderTexture* rt_cover() const;  // null without a picture

    // A shake is measured against the first sample since the last stop.
    void use_acc(const engine::Acceleration& sample);
    bool is_shake(const engine::Acceleration& sample) const;
    void stop_acc();

    bool IsNeedRate();  // whether to ask for a rating now: every fifth time until the game is rated

private:
    struct Members;  // the collections and the hub's own services

    void regist_game_fsm();
    void game_tick(float dt, BaseState* state);
    void game_replay_event(int event) {}
    void GuestsReturn();

    const std::unique_ptr<Members> members_;
    bool is_draw_debug_ = false, is_pause_ = false, is_real_loading_ = true;
    int rate_counter_ = 0;
    EGamePlayMode cur_game_play_mode_ = kPlayNone;
    ECourseGradeType cur_course_type_ = kNoCourse;
    EClothThemeType cur_game_theme_type_ = kThemeAny;
    EAniId cur_scenario_ani_id_ = 0;
    EGameScreenID cur_scenario_goto_screen_id_ = kScreenNone;
    int cur_enter_level_id_ = 0;
};
