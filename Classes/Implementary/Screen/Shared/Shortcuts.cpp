/*
 * Forwards short requests to the shared services, to the running screen or to a view found by its
 * id. A missing screen or view drops the request, except that TellNotSaved still runs its
 * callback.
 */
#include "Implementary/Screen/Shared/Shortcuts.h"

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

void PlaySound(EAudioId sound) {
    Common::SharedAudio()->PlayEffect(sound);
}

bool IsTutorPassed(ETutorId tutor) {
    return UserInfo::SharedUserInfo()->IsPassTutor(tutor);
}

bool IsScreenLeft() {
    return ScreenManager::SharedSceneManager()->current_scene_id() == kScreenLoading;
}

// Does nothing when no screen is running, as before the first one.
void LockScreen() {
    if (GameScreen* screen = RunningScreen()) screen->LockUi();
}

void UnlockScreen() {
    if (GameScreen* screen = RunningScreen()) screen->UnlockUi();
}

void LockHud() {
    if (auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo)) hud->LockUI();
}

void UnlockHud() {
    if (auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo)) hud->UnlockUI();
}

void OpenStore() {
    if (auto* store = RequiredView<ShopView>(kViewShop)) store->EnterShop();
}

void TellNotSaved(std::function<void()> closed) {
    // Without a box the callback runs at once, so a caller that goes on from it isn't left
    // waiting.
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
        box->ShowMsgWithOk(kTextNotSaved, std::move(closed), true, false);
    else if (closed)
        closed();
}

void LeaveTo(EGameScreenID screen) {
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameReset);
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(screen);
}

void BannerShift(GameObject& control, float lift) {
    const bool banner = Common::SharedPlatform()->HasBannerAD();
    // Counted from the initial position and not the present one, so repeated calls don't add up:
    // with a lift of 80 the target is 80 above it after one call or three.
    control.GoPos(control.initial_pos() + engine::Vec2{0, banner ? lift : 0});
}
