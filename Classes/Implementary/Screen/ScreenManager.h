#pragma once
#include <functional>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "engine/base/Weak.h"
#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Loading/LoadingMsg.h"
#include "Implementary/Screen/ScreenAppointState.h"

// Switches between screens. All but the first go through the loading screen: LoadingAndGoToScreen.
class ScreenManager : public engine::Ref {
public:
    using Callback = std::function<void()>;

    static ScreenManager* SharedSceneManager();

    GameScreen* current_scene() const { return current_scene_; }  // null before the first screen
    GameScreen* next_scene() const { return next_scene_; }
    EGameScreenID current_scene_id() const { return current_scene_id_; }  // during a fade the coming one's
    float scene_translate_duration() const { return 1.4f; }               // seconds of a cross-fade

    // Asks for a screen by way of the loading screen. Whoever has just set the appointment does not reset it.
    void LoadingAndGoToScreen(const EGameScreenID& target, bool reset_appointment = true,
                              bool native_ad = true);
    void LoadingAndGoToPreviousScreen(bool reset_appointment = true, bool native_ad = true);
    EGameScreenID GetPreviousSceneId();

    const ScreenAppointState& screen_appoint_state() const { return screen_appoint_state_; }
    void SetScreenAppointState(EScreenAppointStateType type, int obj_id = 0, int tag = -1) {
        screen_appoint_state_ = {type, obj_id, tag};
    }
    void ResetScreenAppointState() { screen_appoint_state_ = {}; }

    // Switch at once; for the launch and the loading view only.
    void GoToScreen(const EGameScreenID& id);
    void GoToLogoScreen() { GoToScreen(kScreenLogo); }
    void GoToLoadingScreen() { GoToScreen(kScreenLoading); }
    void GoToHomePageScreen() { GoToScreen(kScreenHomePage); }
    void GoToGameSelectScreen() { GoToScreen(kScreenTown); }
    void GoToTessarayScreen() { GoToScreen(kScreenTessaray); }
    void GoToGamePlayScreen() { GoToScreen(kScreenPlay); }
    void GoToGameCourse01Screen() { GoToScreen(kScreenCourse01); }
    void GoToGameCourse02Screen() { GoToScreen(kScreenCourse02); }
    void GoToGameCourse03Screen() { GoToScreen(kScreenCourse03); }
    void GoToGameCourse04Screen() { GoToScreen(kScreenCourse04); }
    void GoToScenarioScreen() { GoToScreen(kScreenScenario); }
    void GoToEditorCharacterScreen() { GoToScreen(kScreenEditorCharacter); }
    void GoToEditorManagementScreen() { GoToScreen(kScreenEditorManagement); }
    void GoToEditorLevelScreen() { GoToScreen(kScreenEditorLevel); }
    void GoToGameLevelScreen() { GoToScreen(kScreenLevels); }
    void GoToGameShoppingScreen() { GoToScreen(kScreenClothShop); }
    void GoToGameMakeoverScreen() { GoToScreen(kScreenMakeover); }

    // The steps of a switch.
    void Begin();
    void CloseRunningLayouts();
    void OpenLayout(EViewId id);
    void CloseLayout(EViewId id);
    void End();

    // What the loading screen does between two screens. A resource that one drops and the other loads stands
    // once in the list and stays.
    void GetScreenUnLoadRes(const EGameScreenID& id, std::vector<LoadingMsg>& list) const;
    void GetScreenLoadRes(const EGameScreenID& id, std::vector<LoadingMsg>& list) const;
    void GetViewLoadRes(const EViewId& id, std::vector<LoadingMsg>& list, bool load) const;
    void AddLoadingMsg(std::vector<LoadingMsg>& list, const LoadingMsg& message) const;

    // Points at one control of an open view and takes every other touch until the player has touched it; then
    // the callback runs. False when the step can't start: the caller then gives the UI back.
    bool HandleTutor(ETutorId tutor, ETutorStepIndex step, Callback callback);

    // The loading view as a curtain over the running screen.
    void BorrowLoadingView();
    void ReverLoadingView();

    void EnterMiniGameForCoin(Callback ok, Callback cancel) {}
    void EnterMiniGameForItem(const EShopItemId& item, Callback ok, Callback cancel) {}
    void EnterMiniGame(Callback ok, Callback cancel) {}
    void ExitMiniGame() {}

    void Clear();

private:
    EGameScreenID current_scene_id_ = kScreenNone;
    engine::Retained<GameScreen> current_scene_, next_scene_;
    engine::Weak<engine::Node> borrowed_parent_;
    ScreenAppointState screen_appoint_state_;
};
