#pragma once
#include <cstddef>
#include <vector>

#include "Implementary/GameObject/GameAniObject.h"
#include "Implementary/Screen/Loading/LoadingMsg.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class ImageBox;
class Panel;
class Text;
}  // namespace engine

// Stands between two screens: drops what the old one used and loads what the new one needs, one file a frame.
// The first load of a run also reads the saved game.
class LoadingView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // With a native ad, when there is one, and the switch at the end of a loop of the animation.
    void SetLoadScreen(EGameScreenID target, bool native_ad);
    EGameScreenID previous_loading_screen() const { return previous_screen_; }  // the last target that showed

    void LoadScreen();
    void LoadingEachFrame();
    void LoadingEffect() {}
    void RefreshLoadingTips();

    void HandleNativeAdLoading();
    void RefreshLayoutForAd();
    void RefreshLayoutForNative();
    void ShowNativeAdLoading(Callback callback);  // a pause of 5 s

    void show_img_bg();
    void hide_img_bg();
    void show_text_tips();
    void hide_text_tips();
    void show_ani_loading() { ani_loading_.SetVisible(true); }
    void hide_ani_loading() { ani_loading_.SetVisible(false); }
    bool is_show_ani_loading() const;

private:
    bool StartGame();
    void HandleEntry(const LoadingMsg& message);
    void PlayLoading();
    void OnLoopEnd();
    void GoToTarget();
    void RunLaterInLoad(float seconds, Callback step);

    engine::Panel* panel_ad_ = nullptr;  // owned by the layout, as all widgets
    engine::ImageBox* img_bg_ = nullptr;
    GameObject node_loading_;
    engine::Text* text_tips_ = nullptr;
    GameAniObject ani_loading_;
    bool finished_ = false;
    EGameScreenID previous_screen_ = kScreenNone, target_screen_ = kScreenNone;
    bool is_target_shown_ = false;
    std::vector<EGameScreenID> given_up_;  // targets that never showed; some of their views may be built
    bool native_ad_ = true;
    std::vector<LoadingMsg> load_list_;
    size_t next_entry_ = 0;  // everything before it is done
    int load_number_ = 0;    // counts requests and openings: what is left of an older load is void
};
