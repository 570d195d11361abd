#pragma once
#include "engine/ui/CheckBox.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/PopUp.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The settings button with its dialog and, on the town map only, the buttons at the edge of the screen. Those
// stand higher while a banner ad shows.
class FrameMenuView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void EnterSettingMenu();
    void ExitSettingMenu();  // nothing when it isn't open
    void RefreshSetting();

    void RefreshGift();  // other games take the place of a missing gift
    void RefreshOffer();
    void RefreshWardrobe();

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    void show_setting() { setting_.SetVisible(true); }
    void hide_setting() { setting_.SetVisible(false); }
    bool is_show_setting() const { return setting_.visible(); }
    void hide_img_gift() { img_gift_.SetVisible(false); }
    void hide_img_offer() { img_offer_.SetVisible(false); }
    void hide_img_moregame() { SetShown(img_moregame_, false); }
    void show_img_wardrobe() { img_wardrobe_.SetVisible(true); }
    void hide_img_wardrobe() { img_wardrobe_.SetVisible(false); }

private:
    void RefreshEdgeButton(GameObject& button, bool offered);
    void GetGift();
    void GetOffer();
    void OpenWardrobe();
    void ShowMoreGames(int place);

    // Owned by the layout.
    engine::ImageBox* img_setting_ = nullptr;
    PopUp setting_;
    engine::CheckBox *check_music_ = nullptr, *check_sound_ = nullptr;
    engine::ImageBox *img_rate_ = nullptr, *img_more_ = nullptr, *img_shared_ = nullptr,
                     *img_facebook_ = nullptr, *img_close_ = nullptr;
    GameObject img_gift_, img_offer_;
    engine::ImageBox* img_moregame_ = nullptr;
    GameObject img_wardrobe_;
};
