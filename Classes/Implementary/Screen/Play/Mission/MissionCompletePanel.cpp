/*
 * Builds up the reward in steps, from the panel to its gold, the title and at last the particles,
 * and keeps the panel locked until the end. A touch anywhere on the panel then calls the collect
 * callback given to Init. The panel doesn't close itself on that touch: the callback has to lead
 * to Exit.
 */
#include "Implementary/Screen/Play/Mission/MissionCompletePanel.h"

#include <string>

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/GlyphText.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewLogic.h"

namespace {

constexpr float kContentDelay = 0.2f, kGoldDelay = 0.5f, kTitleDelay = 1, kOfferDelay = 2, kLightTurn = 4;
constexpr EAniId kAniTitle = 514;
constexpr EAudioId kSoundTitle = 20;

}  // namespace

void MissionCompletePanel::Init(engine::Node* menu, Callback collect) {
    Bind(menu, "Image_complete");
    const engine::Node* panel = panel_.node();
    light_ = ViewLogic::GetChild<engine::Node>(panel, "Image_content_bg");
    particles_ = ViewLogic::GetChild<engine::ParticleSystem>(panel, "Particle_effect");
    content_.InitObj(ViewLogic::GetChild<engine::Node>(panel, "Image_content"), true);
    gold_.InitObj(ViewLogic::GetChild<engine::Node>(panel, "Image_gold"), true);
    gold_label_.InitObj(ViewLogic::GetChild<engine::BitmapText>(panel, "BitmapFontLabel_gold"), true);
    title_.InitAniObj(ViewLogic::GetChild<engine::Armature>(panel, "ani_title"), false);
    OnPress(panel_.widget_node(), [collect = std::move(collect)] {
        PlaySound(kSoundButton);
        collect();
    });
}

void MissionCompletePanel::Reset() {
    Show(false);
    if (particles_) particles_->StopEmission();
}

void MissionCompletePanel::SetCoins(int coins) {
    if (gold_label_.bmf_node()) gold_label_.bmf_node()->SetText(std::to_string(coins));
}

void MissionCompletePanel::Enter() {
    PlaySound(kSoundPanelOpen);
    // Stops particles that may still run from the last reward; they restart in Offer.
    Reset();
    Show(true);
    title_.HideAni();
    // Locked before anything appears, so that a touch can't collect in the first two seconds,
    // until Offer unlocks it.
    panel_.Lock();
    Pop(panel_, 0);
    Pop(content_, kContentDelay);
    Pop(gold_, kGoldDelay);
    Pop(gold_label_, kGoldDelay);
    // The title comes at 1 second, after the gold that starts at 0.5, and the offer follows at 2.
    RunLater(this, kTitleDelay, [this] { ShowTitle(); });
    RunLater(this, kOfferDelay, [this] { Offer(); });
    Spin(light_, kLightTurn);
}

void MissionCompletePanel::ShowTitle() {
    title_.PlayAni(kAniTitle);
    PlaySound(kSoundTitle);
}

void MissionCompletePanel::Offer() {
    if (particles_) particles_->Restart();
    panel_.UnLock();
}

void MissionCompletePanel::Exit(Callback done) {
    // Keeps a second touch from collecting again while the panel vanishes.
    panel_.Lock();
    Vanish([this, done = std::move(done)] {
        // The light's turn repeats forever and has to be stopped by hand.
        if (light_) light_->StopAllActions();
        title_.HideAni();
        if (done) done();
    });
}
