#pragma once
#include <functional>

#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Goods/GoodCollection.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Mission/NeedsCollection.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/ScreenTypes.h"

class BaseState;
class Fsm;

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

// The hub of a running game: everything alive, and what screens leave for each other.
class RuntimeInfo : public engine::Ref {
public:
    static RuntimeInfo* SharedRuntimeInfo();
    static RoleCollection* SharedRoleCollection() { return &SharedRuntimeInfo()->role_collection_; }
    static PropCollection* SharedPropCollection() { return &SharedRuntimeInfo()->prop_collection_; }
    static GoodCollection* SharedGoodCollection() { return &SharedRuntimeInfo()->good_collection_; }
    static DressMissionCollection* SharedDressMissionCollection() {
        return &SharedRuntimeInfo()->dress_mission_collection_;
    }
    static DecorationCollection* SharedDecorationCollection() {
        return &SharedRuntimeInfo()->decoration_collection_;
    }
    static NeedsCollection* SharedNeedsCollection() { return &SharedRuntimeInfo()->needs_collection_; }
    static EconomyManager* SharedEconomyManager() { return &SharedRuntimeInfo()->economy_manager_; }

    bool Initialize();  // needs the save state
    void Clear();
    void Reset();  // the counters of prices and rewards alone

    void PauseGame();
    void ResumeGame();
    void ExitGame();

    bool is_draw_debug() const { return is_draw_debug_; }
    bool is_pause() const { return is_pause_; }
    void set_is_pause(bool pause) { is_pause_ = pause; }
    bool is_real_loading() const { return is_real_loading_; }
    void set_is_real_loading(bool loading) { is_real_loading_ = loading; }
    EGamePlayMode cur_game_play_mode() const { return cur_game_play_mode_; }
    void set_cur_game_play_mode(EGamePlayMode mode) { cur_game_play_mode_ = mode; }
    Fsm* game_fsm() const { return game_fsm_.fsm(); }  // the game's mode; null before Initialize

    // Tutorials, and the stories that come before some of them. CheckTutor answers whether one has begun.
    bool CheckTutor(ETutorId tutor, ETutorStepIndex step, std::function<void()> callback);
    void FulfilTutor(ETutorId tutor);
    bool IsTutorLimit(ETutorId tutor);
    bool is_need_tutor_scenario() const { return is_need_tutor_scenario_; }
    void set_is_need_tutor_scenario(bool need) { is_need_tutor_scenario_ = need; }
    void EnterScenario(EAniId animation, EGameScreenID return_screen);
    EAniId cur_scenario_ani_id() const { return cur_scenario_ani_id_; }
    EGameScreenID cur_scenario_goto_screen_id() const { return cur_scenario_goto_screen_id_; }

    // One step further; when that completes it, the player is told.
    void HanldeDayWork(EDayWorkType type);
    void HandleAchievement(EAchievementType type, int amount);

    bool IsNeedRate();  // whether to ask for a rating now: every fifth time until the game is rated
    void CheckRoomCompleteLogic() {}

private:
    void regist_game_fsm();
    void game_reset_enter(BaseState* state) {}
    void game_reset_exit(BaseState* state) {}
    void game_tick(float dt, BaseState* state);

    void StartTutorScenario(ETutorId tutor);
    void GuestsReturn();

    bool is_draw_debug_ = false, is_pause_ = false;
    ObjectStates game_fsm_;
    int rate_counter_ = 0;
    bool is_real_loading_ = true;
    RoleCollection role_collection_;
    PropCollection prop_collection_;
    GoodCollection good_collection_;
    DressMissionCollection dress_mission_collection_;
    DecorationCollection decoration_collection_;
    NeedsCollection needs_collection_;
    EconomyManager economy_manager_;
    EGamePlayMode cur_game_play_mode_ = kPlayNone;
    EAniId cur_scenario_ani_id_ = 0;
    EGameScreenID cur_scenario_goto_screen_id_ = kScreenNone;
    bool is_need_tutor_scenario_ = true;
};
