#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/anim/ArmatureData.h"
#include "engine/anim/Bone.h"
#include "engine/scene/Node.h"

namespace engine {

// A figure of bones that plays named movements. Its position is the local origin, its anchor (0, 0).
class Armature : public Node {
public:
    enum class MovementEvent { kStart = 0, kComplete = 1, kLoopComplete = 2 };
    using MovementHandler = std::function<void(Armature*, MovementEvent, const std::string& movement)>;
    using FrameHandler =
        std::function<void(Bone*, const std::string& event, int origin_frame, int current_frame)>;

    static Armature* Create(const std::string& name);  // of a loaded file; null when unknown

    const ArmatureData& data() const { return *data_; }
    bool HasMovement(const std::string& movement) const { return data_->Find(movement) != nullptr; }

    // -1 means the movement's own blend and loop. An unknown name is false, and the former movement goes on.
    bool Play(const std::string& movement, int blend = -1, int loop = -1);
    void GoToAndPlay(int frame);  // frames from 0
    void GoToAndPause(int frame);
    void Pause() { paused_ = true; }
    void Resume() { paused_ = false; }
    void Stop() { playing_ = false; }
    bool playing() const { return playing_ && !paused_; }
    bool paused() const { return paused_; }
    const std::string& movement() const { return movement_; }
    int current_frame() const;

    // Two receivers: setting or clearing one leaves the other.
    void SetMovementFunction(MovementHandler function) { on_movement_ = std::move(function); }
    void SetMovementReceiver(MovementHandler bound) { movement_receiver_ = std::move(bound); }
    void SetFrameHandler(FrameHandler handler) { on_frame_ = std::move(handler); }

    Bone* bone(const std::string& name) const;  // null when missing
    std::vector<Bone*> bones() const;

    void Animate(float delta) override;

private:
    void Send(MovementEvent event);
    void SendFrameEvents(float from, float to);
    void ApplyPose();

    Retained<ArmatureData> data_;
    std::string movement_;
    const ArmatureData::Movement* playing_movement_ = nullptr;
    float frame_ = 0;
    bool playing_ = false, paused_ = false, loops_ = false, start_due_ = false;
    MovementHandler on_movement_, movement_receiver_;
    FrameHandler on_frame_;
    std::vector<ArmatureData::Pose> blend_from_;
    float blend_frames_ = 0, blend_elapsed_ = 0;
};

}  // namespace engine
