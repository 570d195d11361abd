#include "Implementary/Screen/Play/PlayerInfoView.h"

#include "Implementary/Screen/ScreenManager.h"

void PlayerInfoView::HandleBtnBackLogic() {
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    if (screens->current_scene_id() == kScreenTown) screens->LoadingAndGoToScreen(kScreenHomePage);
}
