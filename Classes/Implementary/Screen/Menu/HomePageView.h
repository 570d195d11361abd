#pragma once
#include <array>

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/GameControlObject.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The title screen: the way into the game, and the stories that the player has earned so far. Built anew at
// each visit.
class HomePageView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    void show_node_logo() { SetShown(node_logo_, true); }
    void hide_node_logo() { SetShown(node_logo_, false); }
    void show_effect_start_btn() { SetShown(effect_start_btn_, true); }
    void hide_effect_start_btn() { SetShown(effect_start_btn_, false); }
    void show_img_scenario1() { SetShown(img_scenarios_[0], true); }
    void hide_img_scenario1() { SetShown(img_scenarios_[0], false); }
    void show_img_scenario2() { SetShown(img_scenarios_[1], true); }
    void hide_img_scenario2() { SetShown(img_scenarios_[1], false); }
    void show_img_scenario3() { SetShown(img_scenarios_[2], true); }
    void hide_img_scenario3() { SetShown(img_scenarios_[2], false); }
    void show_img_scenario4() { SetShown(img_scenarios_[3], true); }
    void hide_img_scenario4() { SetShown(img_scenarios_[3], false); }
    void show_img_scenario5() { SetShown(img_scenarios_[4], true); }
    void hide_img_scenario5() { SetShown(img_scenarios_[4], false); }

private:
    void InitEditorButtons(engine::Node* root);
    void Appear();
    // Plays the first once, then the second for ever.
    void PlayEntrance(GameAniObject& object, EAniId entrance, EAniId idle, Callback done);
    void HandleStart();
    void GoIntoGame();
    void HandleScenario(int index);  // from 0
    bool Choose();  // false when the player has chosen already; from now on nothing else can be

    // Owned by the layout.
    engine::ImageBox* img_bg_ = nullptr;
    engine::Node* node_logo_ = nullptr;
    GameAniObject ani_logo_, ani_figure_;
    GameControlObject btn_start_;
    engine::ParticleSystem* effect_start_btn_ = nullptr;
    std::array<engine::ImageBox*, 5> img_scenarios_{};
    engine::Node* panel_ad_ = nullptr;
    bool has_chosen_ = false;  // the start or a story
};
