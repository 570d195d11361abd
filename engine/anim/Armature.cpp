/*
 * Plays keyed movements on child bones. Create fetches the shared data, the constructor makes one
 * Bone for each data bone, and Play or a jump chooses movement and frame. Animate then moves
 * frame_ on, and ApplyPose turns it into poses for the bones. Handlers may play or jump in the
 * middle of a step: GoTo counts changes_, and a sender that sees a new count makes Animate return
 * at once.
 */
#include "engine/anim/Armature.h"

#include <algorithm>

#include "engine/anim/ArmatureCache.h"
#include "engine/base/Check.h"

namespace engine {
namespace {

ArmatureData::Pose Mix(const ArmatureData::Pose& from, const ArmatureData::Pose& to, float share) {
    return {from.position + (to.position - from.position) * share,
            from.scale + (to.scale - from.scale) * share,
            from.rotation + (to.rotation - from.rotation) * share,
            from.opacity + (to.opacity - from.opacity) * share, to.show};
}

}  // namespace

Armature* Armature::Create(const std::string& name) {
    static auto& being_made = *new std::vector<const ArmatureData*>;  // each is a display in the one before
    ArmatureData* data = ArmatureCache::Get().Find(name);
    if (!data) return nullptr;
    // Bones create nested armatures through Create, so this runs recursively: if hand shows ring
    // and ring shows hand, the second hand is found here and its display stays null.
    const bool contains_itself = std::find(being_made.begin(), being_made.end(), data) != being_made.end();
    if (!GAME_CHECK(!contains_itself, ("the armature " + name + " contains itself").c_str())) return nullptr;
    being_made.push_back(data);
    Armature* armature = MakeAutoreleased<Armature>(data);
    being_made.pop_back();
    return armature;
}

Armature::Armature(ArmatureData* data) : data_(data), current_(data->Find(data->start)) {
    SetContentSize(data->size);
    SetCascadeColor(true);
    SetAnimated(true);
    for (const ArmatureData::Bone& bone : data->bones) {
        bones_.push_back(Make<Bone>(bone));
        AddChild(bones_.back());
    }
    ApplyPose();
}

bool Armature::Play(const std::string& movement, int blend, int loop) {
    const ArmatureData::Movement* found = data_->Find(movement);
    if (!found) return false;
    blend_frames_ = static_cast<float>(blend < 0 ? found->blend : blend);
    blended_ = 0;
    blend_from_.clear();
    // Must precede GoToAndPlay, whose ApplyPose overwrites the poses on the bones.
    for (const Bone* bone : bones_)
        blend_from_.push_back(bone->shown_pose());
    current_ = found;
    movement_ = movement;
    loops_ = loop < 0 ? found->loop : loop > 0;
    start_due_ = true;
    GoToAndPlay(0);
    return true;
}

void Armature::GoToAndPlay(int frame) {
    playing_ = current_ != nullptr;
    paused_ = false;
    GoTo(frame);
}

void Armature::GoToAndPause(int frame) {
    playing_ = current_ != nullptr;
    paused_ = true;
    GoTo(frame);
}

void Armature::GoTo(int frame) {
    if (!current_) return;
    ++changes_;
    frame_ = static_cast<float>(std::clamp(frame, 0, current_->length - 1));
    // Events before the frame are passed over; one on the frame itself is still due.
    next_event_ = 0;
    while (next_event_ < current_->events.size() &&
           static_cast<float>(current_->events[next_event_].frame) < frame_)
        ++next_event_;
    ApplyPose();
}

int Armature::current_frame() const {
    return current_ ? std::min(static_cast<int>(frame_), current_->length - 1) : 0;
}

Bone* Armature::bone(const std::string& name) const {
    for (Bone* bone : bones_)
        if (bone->name() == name) return bone;
    return nullptr;
}

std::vector<Bone*> Armature::bones() const {
    return {bones_.begin(), bones_.end()};
}

void Armature::Animate(float delta) {
    if (!playing()) return;
    // A handler may release the last outside reference during the step.
    const Retained<Armature> alive(this);
    float frames = delta * data_->fps;
    if (start_due_) {
        start_due_ = false;
        frames = 0;  // the first step shows the first frame
        if (!Send(MovementEvent::kStart) || !playing()) return;
    }
    blended_ += frames;
    const float length = static_cast<float>(current_->length);
    // With length 10, frame 8 and 25 new frames, target runs 33, 23, 13, 3: three passes end at
    // 10, each with its events, and the pose settles at 3.
    for (float target = frame_ + frames;; target -= length) {
        frame_ = std::min(target, length);
        ApplyPose();
        if (!SendFrameEvents() || target < length) return;
        // Set before the handler runs, so that a Play from within it is not undone.
        playing_ = loops_;
        if (!Send(loops_ ? MovementEvent::kLoopComplete : MovementEvent::kComplete) || !loops_) return;
        frame_ = 0;
        next_event_ = 0;
        if (!playing()) return;
    }
}

bool Armature::Send(MovementEvent event) {
    const uint32_t changes = changes_;
    const std::string movement = movement_;
    // The list copies both handlers, so one may replace itself while it runs. The second is called
    // even if the first changed the movement.
    for (const MovementHandler& handler : {on_movement_, movement_receiver_})
        if (handler) handler(this, event, movement);
    return changes == changes_;
}

bool Armature::SendFrameEvents() {
    while (next_event_ < current_->events.size()) {
        const ArmatureData::Event& event = current_->events[next_event_];
        if (static_cast<float>(event.frame) > frame_) break;
        // Counted before the call, so an event whose handler pauses is not sent again on resuming.
        ++next_event_;
        const uint32_t changes = changes_;
        const FrameHandler handler = on_frame_;
        if (handler) handler(bone(event.bone), event.name, event.frame, current_frame());
        if (changes != changes_) return false;
        if (!playing()) {  // paused here, however far this step went
            frame_ = static_cast<float>(event.frame);
            ApplyPose();
            return false;
        }
    }
    return true;
}

void Armature::ApplyPose() {
    if (!current_) return;
    const bool blends = blended_ < blend_frames_;
    for (size_t i = 0; i < bones_.size(); ++i) {
        const ArmatureData::BoneKeys& keys = current_->bones[i];
        ArmatureData::Pose pose = bones_[i]->own_pose();
        keys.Apply(frame_, pose);
        // Four frames into a blend of 10 the share is 0.4, so rotation 0 to 90 gives 36.
        if (blends) pose = Mix(blend_from_[i], pose, blended_ / blend_frames_);
        // Without keys the bone treats scale and rotation as keyed, so each blended value reaches
        // it.
        bones_[i]->SetPose(pose, blends ? nullptr : &keys);
    }
}

}  // namespace engine
