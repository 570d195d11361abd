/*
 * Turns the touch phases of a widget into the callbacks that a view has bound, with press and
 * release effects, a sound and an optional UI lock. Most of the public overloads only fill a
 * Touches record and pass it to ListenTo, which installs one listener. At a release the sound
 * plays, the lock is taken and the release step runs; the main callback waits for the end of the
 * effect. AddTouchListenerNormal stands apart and installs a listener of its own, without effect
 * or lock.
 */
#include <memory>
#include <utility>

#include "engine/ui/Widget.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

// Locks the UI for as long as a release effect runs, also when something stops the effect half-way.
class UiPause {
public:
    UiPause() {
        if (GameScreen* screen = Screen()) screen->LockUi();
    }
    // Each lock is paired with one unlock, so a pause is shared through a shared_ptr and never
    // copied.
    UiPause(const UiPause&) = delete;
    ~UiPause() { End(); }
    void End() {
        // The first call wins: the destructor, or a second End, finds the flag set and does not
        // unlock again.
        if (std::exchange(ended_, true)) return;
        if (GameScreen* screen = Screen()) screen->UnlockUi();
    }

private:
    static GameScreen* Screen() { return ScreenManager::SharedSceneManager()->current_scene(); }

    bool ended_ = false;
};

// What one binding holds. The listener and the callbacks of a running effect share it, so it
// outlives a new binding made in the middle of an effect.
struct Touches {
    using Step = ViewLogic::NodeCallback;

    Step at_press = {}, at_release = {}, after_effect = {}, cancelled = {};
    bool lock = false, unlock_first = false;
    EAudioId sound = -1;
    Vec2 rest_scale = {};
};

// A step may be empty, and calling an empty std::function would throw.
void Run(const Touches::Step& step, Widget* widget) {
    if (step) step(widget);
}

void Release(Widget* widget, const std::shared_ptr<const Touches>& touches) {
    GameAudioManager::SharedGameAudioManager()->PlayEffect(touches->sound, false);
    // A std::function needs a copyable callable, hence the shared_ptr. If the effect drops its
    // callback without running it, the last copy to go unlocks the UI.
    const auto pause = touches->lock ? std::make_shared<UiPause>() : nullptr;
    Run(touches->at_release, widget);
    const auto after = [widget, touches, pause] {
        // With unlock_first the UI is free before the callback runs, and the End below then does
        // nothing.
        if (pause && touches->unlock_first) pause->End();
        Run(touches->after_effect, widget);
        if (pause) pause->End();
    };
    ActionCollection::SharedActionCollection()->NodeTouchEnd(widget, after, touches->rest_scale);
}

void ListenTo(Widget* widget, Touches bound) {
    if (!widget) return;
    // The scale is read once, at binding, and both closing effects are given it as the one to
    // return to. Bind while the widget has its normal size.
    bound.rest_scale = {widget->scale_x(), widget->scale_y()};
    const auto touches = std::make_shared<const Touches>(std::move(bound));
    widget->SetTouchListener([touches](Widget& touched, TouchPhase phase) {
        ActionCollection* actions = ActionCollection::SharedActionCollection();
        if (phase == TouchPhase::kBegan) {
            Run(touches->at_press, &touched);
            actions->NodeTouchBegin(&touched, nullptr);
        } else if (phase == TouchPhase::kEnded) {
            Release(&touched, touches);
        } else if (phase == TouchPhase::kCancelled) {
            // A cancelled touch plays no sound and takes no lock; its step is handed to the cancel
            // effect instead of being run here.
            const auto cancelled = [touches, widget = &touched] { Run(touches->cancelled, widget); };
            actions->NodeTouchCancel(&touched, cancelled, touches->rest_scale);
        }
    });
}

// An empty callback must stay an empty step: wrapped in a lambda it would pass the test in Run and
// throw when called.
Touches::Step Plain(ViewLogic::Callback callback) {
    if (!callback) return nullptr;
    return [callback = std::move(callback)](Node*) { callback(); };
}

Touches::Step Tagged(ViewLogic::TagCallback callback) {
    if (!callback) return nullptr;
    // The tag is read when the step runs, so a tag changed after the binding counts.
    return [callback = std::move(callback)](Node* node) { callback(node->tag()); };
}

}  // namespace

void ViewLogic::AddTouchListener(Widget* widget, Callback callback, bool lock, EAudioId sound) {
    ListenTo(widget, {.after_effect = Plain(std::move(callback)), .lock = lock, .sound = sound});
}

void ViewLogic::AddTouchListener(Widget* widget, Callback at_release, Callback callback, bool lock,
                                 EAudioId sound) {
    AddTouchListener(widget, std::move(at_release), std::move(callback), nullptr, lock, sound);
}

void ViewLogic::AddTouchListener(Widget* widget, Callback at_release, Callback callback, Callback cancelled,
                                 bool lock, EAudioId sound) {
    ListenTo(widget, {.at_release = Plain(std::move(at_release)),
                      .after_effect = Plain(std::move(callback)),
                      .cancelled = Plain(std::move(cancelled)),
                      .lock = lock,
                      .sound = sound});
}

void ViewLogic::AddTouchListener(Widget* widget, Callback at_press, Callback at_release, Callback callback,
                                 Callback cancelled, bool lock, EAudioId sound) {
    ListenTo(widget, {.at_press = Plain(std::move(at_press)),
                      .at_release = Plain(std::move(at_release)),
                      .after_effect = Plain(std::move(callback)),
                      .cancelled = Plain(std::move(cancelled)),
                      .lock = lock,
                      .unlock_first = true,
                      .sound = sound});
}

void ViewLogic::AddTouchListenerWithTag(Widget* widget, TagCallback callback, bool lock, EAudioId sound) {
    AddTouchListenerWithTag(widget, nullptr, std::move(callback), lock, sound);
}

void ViewLogic::AddTouchListenerWithTag(Widget* widget, TagCallback at_release, TagCallback callback,
                                        bool lock, EAudioId sound) {
    AddTouchListenerWithNode(widget, Tagged(std::move(at_release)), Tagged(std::move(callback)), lock, sound);
}

void ViewLogic::AddTouchListenerWithNode(Widget* widget, NodeCallback callback, bool lock, EAudioId sound) {
    AddTouchListenerWithNode(widget, nullptr, std::move(callback), lock, sound);
}

void ViewLogic::AddTouchListenerWithNode(Widget* widget, NodeCallback at_release, NodeCallback callback,
                                         bool lock, EAudioId sound) {
    ListenTo(widget, {.at_release = std::move(at_release),
                      .after_effect = std::move(callback),
                      .lock = lock,
                      .sound = sound});
}

void ViewLogic::AddTouchListenerNormal(Widget* widget, Callback callback, bool on_press, EAudioId sound,
                                       float block_time) {
    if (!widget) return;
    // The lambda is copied into the listener, so callback and sound live as long as the binding.
    const auto react = [callback = std::move(callback), sound] {
        if (callback) callback();
        GameAudioManager::SharedGameAudioManager()->PlayEffect(sound, false);
    };
    widget->SetTouchListener([react, on_press, block_time](Widget& touched, TouchPhase phase) {
        if (phase == TouchPhase::kMoved) return;
        const bool pressed = phase == TouchPhase::kBegan;
        if (pressed && block_time > 0) touched.SetEnabled(false);
        // With on_press the reaction comes at kBegan, otherwise at kEnded; a cancelled touch
        // causes none.
        if (pressed ? on_press : phase == TouchPhase::kEnded && !on_press) react();
        // This covers kCancelled as well as kEnded, since a cancelled press has disabled the
        // widget too. With a block time of 0.5 it is enabled again half a second after either.
        if (!pressed && block_time > 0)
            RunLater(&touched, block_time, [widget = &touched] { widget->SetEnabled(true); });
    });
}
