/*
 * Works through a queue of missions, sliding the toast in and out once for each. The mission being
 * told stays at the front until its turn is over, so a non-empty queue also means that the toast
 * is busy. Add starts the chain, and TellNext keeps it going until the queue is empty.
 */
#include "Implementary/Screen/Play/Mission/MissionToast.h"

#include "engine/scene/ParticleSystem.h"
#include "Implementary/Data/Dynamic/MissionInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kPulseDelay = 0.5f, kStayTime = 2.5f, kTurnTime = 3, kSlideTime = 0.4f;
constexpr float kCountScale = 0.6f, kPulseTime = 0.8f;
constexpr engine::Vec2 kOutside{300, 0};

}  // namespace

void MissionToast::Init(const engine::Node* root) {
    toast_.InitObj(ViewLogic::GetChild<engine::Node>(root, "Node_mission_tips"), true);
    face_.Init(toast_.node(), false);
    particles_ = ViewLogic::GetChild<engine::ParticleSystem>(toast_.node(), "Particle_effect");
}

void MissionToast::Reset() {
    if (particles_) particles_->StopEmission();
    Show(false);
    queue_.clear();
}

void MissionToast::Add(GameMission* mission) {
    if (!mission || (!mission->IsAccept() && !mission->IsFulfil())) return;
    queue_.emplace_back(mission);
    // Exactly one entry means that nothing was being told. With more, the running chain gets to
    // the new one by itself.
    if (queue_.size() == 1) TellNext();
}

void MissionToast::TellNext() {
    if (queue_.empty()) return;
    // The progress is read when the toast comes, not when it was added, so a mission that waited
    // shows its latest count.
    if (const GameMission* mission = queue_.front())
        face_.SetCount(mission->mission_info()->process_info().GetProcessInfo());
    Enter();
    RunLater(this, kPulseDelay, [this] {
        face_.count.GoScale({kCountScale, kCountScale});
        Common::SharedActionCollection()->PulseNode(face_.count.node(), 1, kCountScale, kPulseTime, false,
                                                    true, nullptr);
    });
    RunLater(this, kStayTime, [this] { Exit(); });
    // The toast starts to leave at 2.5 seconds and slides for 0.4, so it is out at 2.9, just
    // before the next one comes at 3.
    RunLater(this, kTurnTime, [this] {
        // Reset may have emptied the queue since this turn began, and pop_front on an empty deque
        // is undefined.
        if (!queue_.empty()) queue_.pop_front();
        TellNext();
    });
}

void MissionToast::Enter() {
    Show(true);
    // No sparks while the toast slides in; sparkle, handed to MenuIn, starts them again.
    if (particles_) particles_->StopEmission();
    const auto sparkle = [this] {
        if (particles_) particles_->Restart();
    };
    // Slides from 300 beside the toast's place in the layout to that place; Exit passes the same
    // two points the other way round.
    Common::SharedActionCollection()->MenuIn(toast_.node(), {}, toast_.initial_pos() + kOutside,
                                             toast_.initial_scale(), toast_.initial_pos(),
                                             engine::Call(sparkle), 0);
}

void MissionToast::Exit() {
    Common::SharedActionCollection()->MenuOut(toast_.node(), toast_.initial_scale(), toast_.initial_pos(), {},
                                              toast_.initial_pos() + kOutside, nullptr, 0, true, kSlideTime);
}
