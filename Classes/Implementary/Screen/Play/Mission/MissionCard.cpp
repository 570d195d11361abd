/*
 * Switches one card between three looks: the task's face, a lock with a countdown while the
 * mission cools down, and nothing for null. Init finds the parts once, and Show may then be called
 * again and again with other missions.
 */
#include "Implementary/Screen/Play/Mission/MissionCard.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/MissionInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

namespace {

constexpr char kCountdown[] = "countdown";

}  // namespace

void MissionCard::Init(engine::Node* card) {
    card_.InitObj(card, true);
    face_.Init(card, true);
    count_frame_ = ViewLogic::GetChild<engine::Node>(card, "Image_num");
    gold_ = ViewLogic::GetChild<engine::Node>(card, "Image_gold");
    gold_label_ = ViewLogic::GetChild<engine::Node>(card, "BitmapFontLabel_gold");
    shadow_ = ViewLogic::GetChild<engine::Node>(card, "Image_shadow");
    lock_ = ViewLogic::GetChild<engine::Node>(card, "Image_lock");
    cooldown_ = ViewLogic::GetChild<engine::Text>(card, "Text_cooldown");
}

void MissionCard::Show(GameMission* mission) {
    const bool rests = mission && mission->IsCoolingDown();
    for (engine::Node* part : {face_.content.node(), face_.type.node(), count_frame_, gold_, gold_label_})
        SetShown(part, mission && !rests);
    for (engine::Node* part : std::initializer_list<engine::Node*>{cooldown_, lock_, shadow_})
        SetShown(part, rests);
    if (!cooldown_) return;
    // The countdown of the mission shown before would otherwise go on writing into this label.
    cooldown_->Unschedule(kCountdown);
    if (!rests) return;
    // The mission is held weakly and looked at on each tick, so the countdown ends itself when the
    // mission is gone or has rested.
    const auto count_down = [label = cooldown_, mission = engine::Weak(mission)](float) {
        if (!mission || !mission->IsCoolingDown()) return label->Unschedule(kCountdown);
        label->SetText(mission->mission_info()->cooling_down_info().GetCoolingDown());
    };
    // Fills the label at once instead of leaving the old text until the first tick.
    count_down(0);
    cooldown_->Schedule(kCountdown, count_down);
}
