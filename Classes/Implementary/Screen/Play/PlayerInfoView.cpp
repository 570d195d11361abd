#include "Implementary/Screen/Play/PlayerInfoView.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Screen/ScreenManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundButton = 1;

// Of the whole layout only the way to one node stays in sight.
void ShowAlone(const Node* root, Node* shown) {
    for (Node* node = shown; node && node != root; node = node->parent())
        for (const auto& sibling : node->parent()->children())
            sibling->SetVisible(sibling == node);
}

}  // namespace

void PlayerInfoView::InitView(Node* root) {
    if (!GAME_CHECK(root, "PlayerInfoView: ui::Layout* null !")) return;
    img_player_back_ = GetChild2<ImageBox>(root, "Node_player_info", "Image_back");
    if (!img_player_back_) return;
    ShowAlone(root, img_player_back_);
    AddTouchListener(
        img_player_back_, [this] { HandleBtnBackLogic(); }, true, kSoundButton);
}

void PlayerInfoView::SetBackEnabled(bool enabled) {
    if (img_player_back_) img_player_back_->SetEnabled(enabled);
}

void PlayerInfoView::HandleBtnBackLogic() {
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    if (screens->current_scene_id() == kScreenTown) screens->LoadingAndGoToScreen(kScreenHomePage);
}
