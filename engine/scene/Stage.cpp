/*
 * Runs the frame and moves scenes from pending_ to scene_ to outgoing_, where the old one stays
 * until its fade ends. Requests are recorded first and served at fixed points of the step. Only
 * queue_ has a lock; the input list has none and belongs to the engine thread. Members are often
 * copied or emptied before a callback runs, because the callback may come back and change them.
 */
#include "engine/scene/Stage.h"

#include <array>
#include <utility>

#include "engine/action/ActionRunner.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Check.h"
#include "engine/base/Settings.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Scheduler.h"

namespace engine {

Stage& Stage::Get() {
    // The thread that gets here first becomes the engine thread, as its id is stored on
    // construction.
    static auto& stage = *new Stage;
    return stage;
}

void Stage::Step(float delta) {
    if (!running_) {
        // Without an overlay nothing happens at all, and input waits in its list until the stage
        // runs again. With one, frame_ stands still and no timer or action moves.
        if (!overlay_) return;
        ServeInput();
        Draw();
        AutoreleasePool::Drain();
        return;
    }
    ++frame_;
    delta_ = delta;
    // A purchase takes money and gives an item: a killed game must not keep one without the other. So a
    // frame's changes are stored together, before the player sees them.
    Settings::Get().Hold();
    RunQueue();
    // A scene asked for by the queue in this same frame carries the current frame number and so
    // waits for the next one.
    EnterPending();
    ServeInput();
    Scheduler::Get().Step(delta);
    Animate();
    ActionRunner::Get().Step(delta);
    StepFade();
    Settings::Get().Release();
    // Skipped frames lack only the picture: with a value of 4, frames 4, 8 and 12 are drawn.
    if (frame_ % frames_a_picture_ == 0) Draw();
    AutoreleasePool::Drain();
}

void Stage::Start() {
    // Starting a stage that already runs doesn't set the flag again.
    if (!running_) just_started_ = true;
    running_ = true;
}

bool Stage::TakeJustStarted() {
    return std::exchange(just_started_, false);
}

void Stage::RunOnEngineThread(std::function<void()> function) {
    const std::lock_guard lock(queue_mutex_);
    queue_.push_back(std::move(function));
}

bool Stage::IsEngineThread() const {
    return std::this_thread::get_id() == engine_thread_;
}

void Stage::RunQueue() {
    std::vector<std::function<void()>> due;
    {
        const std::lock_guard lock(queue_mutex_);
        // Taken out under the lock but run without it: a function may queue another without a
        // deadlock, and that one runs in the next frame.
        due.swap(queue_);
    }
    for (const auto& function : due)
        function();
}

void Stage::Show(Scene* scene, float fade) {
    if (!GAME_CHECK(scene)) return;
    // A second request before the scene enters replaces the first.
    pending_ = scene;
    pending_fade_ = fade;
    pending_frame_ = frame_;
}

void Stage::SetOverlay(Scene* overlay, std::function<void()> on_back) {
    EndText();
    // Touches that began below the old state are cancelled, so that neither side gets the end of a
    // touch whose beginning went to the other.
    Events::Get().CancelTouches();
    if (overlay_) overlay_->OnExit();
    overlay_ = overlay;
    overlay_back_ = std::move(on_back);
    if (overlay_) overlay_->OnEnter();
}

void Stage::EnterPending() {
    if (!pending_ || pending_frame_ >= frame_) return;
    const Retained<Scene> next = std::exchange(pending_, nullptr);
    const float fade = pending_fade_;
    // Finishes a fade still under way; otherwise the exchange below would drop its outgoing scene
    // without OnExit and CleanUp.
    EndFade();
    if (next == scene_) return;
    Events::Get().CancelTouches();
    outgoing_ = std::exchange(scene_, next);
    fade_duration_ = fade;
    fade_elapsed_ = 0;
    fade_started_ = false;
    // The new scene enters before the old one leaves, even in a plain switch, where the old one
    // leaves on the next line.
    next->OnEnter();
    if (fade_duration_ <= 0) EndFade();
}

void Stage::StepFade() {
    if (!outgoing_) return;
    // The first frame counts 0, like an action's first step, and the sum grows as an action's does: a delay
    // as long as the fade, asked for together with it, ends just before it.
    if (std::exchange(fade_started_, true)) fade_elapsed_ += delta_;
    // A fade of 1 s in steps of 0.25 s counts 0, 0.25, 0.5 and 0.75, and ends in its fifth frame.
    if (fade_elapsed_ >= fade_duration_) EndFade();
}

void Stage::EndFade() {
    // Emptied first, so fading() is already false while the old scene leaves, and a nested call
    // finds nothing to end.
    const Retained<Scene> old = std::exchange(outgoing_, nullptr);
    if (!old) return;
    old->OnExit();
    old->CleanUp();
}

void Stage::ServeInput() {
    // Input injected while this batch is served waits for the next one.
    const auto due = std::exchange(input_, {});
    for (const auto& function : due)
        function();
}

void Stage::InjectTouch(TouchPhase phase, Vec2 world, int id) {
    // Who gets the touch is decided when it is served, as an overlay or a fade may have begun
    // since it was injected. During a fade without an overlay it is dropped.
    input_.push_back([this, phase, world, id] {
        if (const Retained<Scene> overlay = overlay_)
            return Events::Get().Dispatch(phase, id, world, overlay);
        if (fading()) return;
        if (phase == TouchPhase::kBegan) EndText();
        Events::Get().Dispatch(phase, id, world, scene_);
    });
}

void Stage::InjectKey(int key, bool pressed) {
    input_.push_back([this, key, pressed] {
        if (!overlay_ && !fading()) return Events::Get().DispatchKey(key, pressed);
        // While an overlay shows or a fade runs, other keys are swallowed; the back key acts on
        // release. The handler is copied because it may take the overlay away and so replace the
        // original.
        if (const auto back = overlay_back_; back && key == kKeyBack && !pressed) back();
    });
}

void Stage::InjectAcceleration(const Acceleration& sample) {
    input_.push_back([sample] { Events::Get().Dispatch(sample); });
}

void Stage::InjectText(std::string utf8) {
    input_.push_back([this, text = std::move(utf8)] {
        // A copy, since the receiver may end its text or hand the keyboard on during the call.
        // Text for a receiver that has died is dropped.
        const auto receive = receive_text_;
        if (text_receiver_ && receive) receive(text, false);
    });
}

void Stage::InjectTextEnd() {
    input_.push_back([this] { EndText(); });
}

void Stage::SetTextReceiver(Ref* receiver, std::function<void(const std::string&, bool)> receive) {
    // The previous receiver hears that its text has ended before the new one takes its place.
    EndText();
    text_receiver_ = receiver;
    receive_text_ = std::move(receive);
}

void Stage::EndText() {
    // Both members are cleared before the call, so the receiver may set a new one or call EndText
    // again without a loop.
    const Retained<Ref> receiver = std::exchange(text_receiver_, nullptr).get();
    const auto receive = std::exchange(receive_text_, nullptr);
    if (receiver && receive) receive("", true);
}

void Stage::Animate() {
    // Held for the whole loop, because animation may change the scenes. During a fade both of them
    // move.
    const Retained<Scene> scenes[] = {outgoing_, scene_};
    for (Scene* scene : scenes)
        if (scene) scene->AnimateTree(delta_);
}

void Stage::Draw() {
    Renderer& renderer = Renderer::Get();
    if (!renderer.has_context()) return;
    renderer.BeginFrame();
    if (outgoing_)
        DrawFade();
    else if (scene_)
        scene_->Visit(renderer, {});
    if (overlay_) overlay_->Visit(renderer, {});
    renderer.EndFrame();
}

// Out to black in the first half, in from black in the second.
void Stage::DrawFade() {
    // EnterPending ends a fade of 0 s or less right away, which keeps a zero out of this division.
    const auto share = static_cast<float>(fade_elapsed_ / fade_duration_);
    const bool leaving = share < 0.5f;
    (leaving ? outgoing_ : scene_)->Visit(Renderer::Get(), {});

    // At a share of 0.25 the old scene is half dark, at 0.75 the new one is, and at 0.5 the switch
    // happens under full black.
    const float darkness = leaving ? share * 2 : (1 - share) * 2;
    const Color4 black(0, 0, 0, static_cast<uint8_t>(darkness * 255));
    const auto [width, height] = Display::Get().design_resolution();
    const std::array<Vertex, 4> corners = {Vertex{{0, 0}, {}, black}, Vertex{{width, 0}, {}, black},
                                           Vertex{{width, height}, {}, black},
                                           Vertex{{0, height}, {}, black}};
    Renderer::Get().Quad(nullptr, nullptr, Blend{}, corners);
}

void Stage::Clear() {
    running_ = just_started_ = true;
    frames_a_picture_ = 1;
    // Cleared directly and not through EndText, which would call the receiver back.
    text_receiver_ = nullptr;
    receive_text_ = nullptr;
    Events::Get().Clear();
    Scheduler::Get().Clear();
    ActionRunner::Get().Clear();
    {
        const std::lock_guard lock(queue_mutex_);
        queue_.clear();
    }
    input_.clear();
    overlay_back_ = nullptr;
    pending_ = nullptr;
    for (Retained<Scene>* scene : {&outgoing_, &scene_, &overlay_}) {
        // Pending scenes never entered and are just released above; these three leave through
        // LeaveSilently, not OnExit.
        if (*scene) (*scene)->LeaveSilently();
        *scene = nullptr;
    }
}

}  // namespace engine
