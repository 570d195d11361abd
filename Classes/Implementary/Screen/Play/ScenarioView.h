/*
 * Holds the layout nodes, the skeleton and the optional film of a story screen, with small
 * switches for showing and hiding them. InitView has to come first, because it finds the nodes
 * that the other methods use; RefreshData then hides the pictures and effects, and Open starts the
 * story. Both the skeleton and the film finish in ScenarioEnd.
 */
#pragma once
#include <array>

#include "engine/anim/SkeletonNode.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/VideoPlayer.h"
#include "Implementary/GameObject/GameAniObject.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// Plays the story that the run-time hub remembers, with music and with effects that its events fire, and then
// goes to the screen that the hub remembers. A story can be skipped once its tutorial is passed.
class ScenarioView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    // Needs the animation node from InitView and the hub's story number, so both must be set by
    // the time it runs.
    void InitScenario();
    void ScenarioStart();
    void ScenarioEnd();

    // A film in place of the skeleton.
    void InitVideo(engine::Node* parent, const std::string& file);
    // Does nothing until InitVideo has made a film.
    void PlayVideo();
    void PauseVideo();
    void ResumeVideo();
    void StopVideo();
    void VideoEventCallback(engine::Ref* sender, int event);

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void show_img_skip() { SetShown(img_skip_, true); }
    void hide_img_skip() { SetShown(img_skip_, false); }
    void show_img_story_bg() { SetShown(img_story_bg_, true); }
    void hide_img_story_bg() { SetShown(img_story_bg_, false); }
    engine::ParticleSystem* effect_01_01() const { return effects_[k0101]; }
    void hide_effect_01_01() { SetShown(effects_[k0101], false); }
    engine::ParticleSystem* effect_01_02() const { return effects_[k0102]; }
    void hide_effect_01_02() { SetShown(effects_[k0102], false); }
    engine::ParticleSystem* effect_02_01() const { return effects_[k0201]; }
    void hide_effect_02_01() { SetShown(effects_[k0201], false); }
    engine::ParticleSystem* effect_02_02() const { return effects_[k0202]; }
    void hide_effect_02_02() { SetShown(effects_[k0202], false); }
    engine::ParticleSystem* effect_02_03() const { return effects_[k0203]; }
    void hide_effect_02_03() { SetShown(effects_[k0203], false); }
    engine::ParticleSystem* effect_03_01() const { return effects_[k0301]; }
    void hide_effect_03_01() { SetShown(effects_[k0301], false); }
    engine::ParticleSystem* effect_04_01() const { return effects_[k0401]; }
    void hide_effect_04_01() { SetShown(effects_[k0401], false); }
    void show_effect_start1() { SetShown(effects_[kStart1], true); }
    void hide_effect_start1() { SetShown(effects_[kStart1], false); }
    void show_effect_start2() { SetShown(effects_[kStart2], true); }
    void hide_effect_start2() { SetShown(effects_[kStart2], false); }

private:
    // The values index effects_ and follow the order of the layout names in the source file.
    // Effects of one scene must stay side by side, because a cue adds its number to the first one:
    // k0201, k0202, k0203. kEffectCount stays last, as it sizes the array.
    enum Effect { k0101, k0102, k0201, k0202, k0203, k0301, k0401, kStart1, kStart2, kEffectCount };
    struct Cue;

    void OnEvent(const engine::SkeletonData::Event& event);
    void TellIntro(const engine::SkeletonData::Event& event);
    // The bone name comes from the text of the event, so the animation itself decides where the
    // effect appears.
    void Fire(Effect effect, const std::string& bone);

    // Owned by the layout.
    engine::Node* node_ani_ = nullptr;
    // Wraps the skeleton that InitScenario adds under node_ani_; Close clears it.
    GameAniObject ani_scenario_;
    engine::ImageBox *img_skip_ = nullptr, *img_story_bg_ = nullptr;
    engine::Text* text_story_ = nullptr;
    std::array<engine::ParticleSystem*, kEffectCount> effects_{};
    // Empty unless InitVideo ran. The view holds its own reference beside the parent's, and
    // StopVideo gives up both.
    engine::Retained<engine::VideoPlayer> video_;
};
