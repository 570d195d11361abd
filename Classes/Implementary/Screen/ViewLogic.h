#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/base/Bind.h"
#include "engine/base/Check.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/scene/Node.h"
#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/ScreenTypes.h"

namespace engine {
class DigitLabel;
class ParticleSystem;
class Text;
class Timeline;
class Widget;
}  // namespace engine

class GameScreen;

// What drives one view: built once with its layout, then entered and left by the screens that show it.
class ViewLogic : public engine::Ref {
public:
    using Callback = std::function<void()>;
    using TagCallback = std::function<void(int32_t tag)>;
    using NodeCallback = std::function<void(engine::Node* node)>;

    explicit ViewLogic(EViewId id) : id_(id) {}

    // Once, in this order.
    void Initialize();
    void InitAction(engine::Timeline* timeline);
    virtual void InitView(engine::Node* root) {}  // widgets are looked up here

    // Each time a screen shows the view and leaves it. The two actions give the seconds that they last; below
    // 0 the view is not opened or closed.
    virtual void RefreshData() {}
    virtual float ActionEnter() { return 0; }
    virtual float ActionExit() { return 0; }
    virtual void Open() {}
    virtual void Close() {}

    virtual void Dispose() {}  // the built view is about to go
    virtual void HandleUnlock(const EShopItemId& item) {}

    // The callback runs with Open or Close. Its target is not kept, and without one it never runs.
    void Enter(engine::Ref* target, Callback callback);
    void Exit(engine::Ref* target, Callback callback);
    void EnterTranslate();

    EViewId id() const { return id_; }
    engine::Size design_size() const { return design_size_; }
    engine::Size visible_size() const { return visible_size_; }
    engine::Vec2 origin_position() const { return origin_position_; }
    engine::Size frame_size() const { return frame_size_; }
    GameScreen* current_scene_world() const;  // the running screen, for delayed steps
    engine::Node* editor_root() const;
    engine::Timeline* editor_action() const;

    void PlayEditorAction(const std::string& animation, bool loop);
    void StopEditorAction();
    std::string GetEditNodeUserData(engine::Node* node) const { return ""; }
    // What the bone of an armature below the parent shows, when that is a particle effect.
    engine::ParticleSystem* GetAniPartical(engine::Node* parent, const std::string& armature,
                                           const std::string& bone) const;

    // Gives the picture behind a label the label's size times the factor, and the label its place on it. An
    // empty text leaves the one that is there.
    static void SetTextWith9SpirteParent(engine::Text* label, const std::string& text, engine::Vec2 factor,
                                         engine::Vec2 anchor);
    static void SetTextAtlasWith9SpirteParent(engine::DigitLabel* label, const std::string& text,
                                              engine::Vec2 factor, engine::Vec2 anchor);

    // Direct children by name. Null for null; a missing child, or one of another kind, is a failed check.
    template <class T>
    static T* GetChild(const engine::Node* parent, std::string_view name) {
        if (!parent) return nullptr;
        T* child = engine::As<T>(parent->ChildByName(name));
        GAME_CHECK(child);
        return child;
    }
    template <class T>
    static T* GetChild2(const engine::Node* parent, std::string_view name1, std::string_view name2) {
        if (!parent) return nullptr;
        const engine::Node* first = parent->ChildByName(name1);
        if (!GAME_CHECK(first)) return nullptr;
        T* child = engine::As<T>(first->ChildByName(name2));
        GAME_CHECK(child);
        return child;
    }
    template <class T>
    static T* GetChild3(const engine::Node* parent, std::string_view name1, std::string_view name2,
                        std::string_view name3) {
        if (!parent) return nullptr;
        const engine::Node* first = parent->ChildByName(name1);
        if (!GAME_CHECK(first)) return nullptr;
        const engine::Node* second = first->ChildByName(name2);
        if (!GAME_CHECK(second)) return nullptr;
        T* child = engine::As<T>(second->ChildByName(name3));
        GAME_CHECK(child);
        return child;
    }

    // Buttons: the widget swells under the finger, plays its sound at the release and springs back, which
    // takes half a second; the callback runs then. With lock the whole UI rests from the release until after
    // the callback. Binding again replaces what was bound.
    void AddTouchListener(engine::Widget* widget, Callback callback, bool lock, EAudioId sound);
    void AddTouchListener(engine::Widget* widget, Callback at_release, Callback callback, bool lock,
                          EAudioId sound);
    void AddTouchListener(engine::Widget* widget, Callback at_release, Callback callback, Callback cancelled,
                          bool lock, EAudioId sound);
    // Here the UI is free again before the callback.
    void AddTouchListener(engine::Widget* widget, Callback at_press, Callback at_release, Callback callback,
                          Callback cancelled, bool lock, EAudioId sound);
    void AddTouchListenerWithTag(engine::Widget* widget, TagCallback callback, bool lock, EAudioId sound);
    void AddTouchListenerWithTag(engine::Widget* widget, TagCallback at_release, TagCallback callback,
                                 bool lock, EAudioId sound);
    void AddTouchListenerWithNode(engine::Widget* widget, NodeCallback callback, bool lock, EAudioId sound);
    void AddTouchListenerWithNode(engine::Widget* widget, NodeCallback at_release, NodeCallback callback,
                                  bool lock, EAudioId sound);
    // No effect and no lock: the callback at the press or the release, then the sound. With a block time the
    // widget rests from the press until so many seconds after the release.
    void AddTouchListenerNormal(engine::Widget* widget, Callback callback, bool on_press, EAudioId sound,
                                float block_time);

private:
    void OnEditorActionFrameEvent(const std::string& event) {}
    void OnEditorActionLastFrameEvent() {}

    EViewId id_;
    engine::Size design_size_, visible_size_;
    engine::Vec2 origin_position_;
    engine::Size frame_size_;
    engine::Weak<engine::Ref> enter_target_;
    Callback enter_callback_;
};
