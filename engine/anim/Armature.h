#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/anim/ArmatureData.h"
#include "engine/anim/Bone.h"
#include "engine/scene/Node.h"

namespace engine {

// A figure of bones that plays named movements. Its position is the local origin, its anchor (0, 0). Until it
// plays something it shows the first frame of its start movement.
class Armature : public Node {
public:
    enum class MovementEvent { kStart = 0, kComplete = 1, kLoopComplete = 2 };
    using MovementHandler = std::function<void(Armature*, MovementEvent, const std::string& movement)>;
    using FrameHandler =
        std::function<void(Bone*, const std::string& event, int origin_frame, int current_frame)>;

    static Armature* Create(const std::string& name);  // of a loaded file; null when unknown
    explicit Armature(ArmatureData* data);

    const ArmatureData& data() const { return *data_; }

    // -1 means the movement's own blend and loop. An unknown name is false, and the former movement goes on.
    bool Play(const std::string& movement, int blend = -1, int loop = -1);
    void GoToAndPlay(int frame);  // frames from 0
    void GoToAndPause(int frame);
    void Pause() { paused_ = true; }
    void Resume() { paused_ = false; }
    void Stop() { playing_ = false; }
    bool playing() const { return playing_ && !paused_; }
    bool paused() const { return playing_ && paused_; }
    const std::string& movement() const { return movement_; }  // the last one played, "" when none was
    int current_frame() const;

    // Two receivers: setting or clearing one leaves the other.
    void SetMovementFunction(MovementHandler function) { on_movement_ = std::move(function); }
    void SetMovementReceiver(MovementHandler bound) { movement_receiver_ = std::move(bound); }
    void SetFrameHandler(FrameHandler handler) { on_frame_ = std::move(handler); }

    Bone* bone(const std::string& name) const;  // null when missing
    std::vector<Bone*> bones() const;

    void Animate(float delta) override;

private:
    // These two are false when a receiver has changed what plays: the step then ends.
    bool Send(MovementEvent event);
    bool SendFrameEvents();
    void GoTo(int frame);
    void ApplyPose();

    Retained<ArmatureData> data_;
    std::vector<Retained<Bone>> bones_;
    std::string movement_;
    const ArmatureData::Movement* current_ = nullptr;  // the start movement until one is played
    float frame_ = 0;
    size_t next_event_ = 0;  // of the movement, in this pass
    bool playing_ = false, paused_ = false, loops_ = false, start_due_ = false;
    uint32_t changes_ = 0;  // of movement or frame by the game
    MovementHandler on_movement_, movement_receiver_;
    FrameHandler on_frame_;
    std::vector<ArmatureData::Pose> blend_from_;  // one a bone
    float blend_frames_ = 0, blended_ = 0;
};

}  // namespace engine
