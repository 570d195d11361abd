#pragma once
#include <cstdint>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "engine/base/Retained.h"
#include "engine/base/Weak.h"
#include "engine/scene/Events.h"
#include "engine/scene/Scene.h"

namespace engine {

// The frame: queue, scenes, input, timers, animation, actions, fade, stored settings, drawing, pool, in this
// order.
class Stage {
public:
    static Stage& Get();

    void Step(float delta);  // one frame; while stopped, of the overlay alone
    void Stop() { running_ = false; }
    void Start();  // the first frame afterwards counts the normal interval, not the time away
    bool running() const { return running_; }
    // True once after Start: the loop then uses the normal interval.
    bool TakeJustStarted();
    void SetFrameInterval(float seconds) { frame_interval_ = seconds; }
    float frame_interval() const { return frame_interval_; }
    uint64_t frame() const { return frame_; }
    float delta() const { return delta_; }  // seconds of this frame

    // Only records; the scene enters in the next frame. A cross-fade of 0 s is a plain switch.
    void Show(Scene* scene, float fade = 0);
    Scene* scene() const { return scene_; }  // the running one; the incoming one during a fade
    bool has_scene() const { return scene_.get() != nullptr; }
    bool fading() const { return outgoing_.get() != nullptr; }

    // The system's own dialog: a still scene above everything, which takes all input, also while the stage is
    // stopped. Null takes it away.
    void SetOverlay(Scene* overlay, std::function<void()> on_back = {});
    Scene* overlay() const { return overlay_; }

    // The one operation for other threads: the function runs at the start of the next frame.
    void RunOnEngineThread(std::function<void()> function);
    bool IsEngineThread() const;

    // Input, real or injected, served in the next frame. Points are in world space.
    void InjectTouch(TouchPhase phase, Vec2 world, int id = 0);
    void InjectKey(int key, bool pressed);
    void InjectText(std::string utf8);  // typed into the field that has the keyboard
    void InjectTextEnd();
    void InjectAcceleration(const Acceleration& sample);

    // The text field that has the keyboard until its text ends: by Enter, a touch anywhere or another field.
    // The window shows and hides the keyboard by this flag.
    void SetTextReceiver(Ref* receiver, std::function<void(const std::string& typed, bool ended)> receive);
    Ref* text_receiver() const { return text_receiver_; }
    void EndText();

    void Draw();  // the picture of this moment, without a step
    // Where nobody looks, one of so many frames is enough.
    void DrawOnlyEvery(int frames) { frames_a_picture_ = frames; }

    // Before the services end: no scene, no queue, nobody is called back any more.
    void Clear();

private:
    void RunQueue();
    void EnterPending();
    void ServeInput();
    void Animate();
    void StepFade();
    void EndFade();
    void DrawFade();

    Retained<Scene> scene_, outgoing_, pending_, overlay_;
    std::function<void()> overlay_back_;
    uint64_t pending_frame_ = 0;  // that asked for it
    float pending_fade_ = 0, fade_duration_ = 0;
    double fade_elapsed_ = 0;
    bool fade_started_ = false;
    bool running_ = true, just_started_ = true;
    float frame_interval_ = 1.0f / 60, delta_ = 0;
    uint64_t frame_ = 0;
    int frames_a_picture_ = 1;
    std::thread::id engine_thread_ = std::this_thread::get_id();
    std::mutex queue_mutex_;
    std::vector<std::function<void()>> queue_;
    std::vector<std::function<void()>> input_;
    Weak<Ref> text_receiver_;
    std::function<void(const std::string&, bool)> receive_text_;
};

}  // namespace engine
