#pragma once
#include <functional>

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Shared/Sounds.h"

class PlayerInfoView;

// One of the things that the shop room is made of. Each finds its own widgets in the room's layout, which
// owns them, lives as long as the room, and reaches the others through the room's front.
class RoomSubject {
public:
    using Callback = std::function<void()>;

    explicit RoomSubject(GameTessaray& room) : room_(room) {}
    RoomSubject(const RoomSubject&) = delete;  // callbacks know their subject

protected:
    // Steps that wait outside the room's own nodes. They are skipped once the room is gone.
    void Later(float seconds, Callback step) const;
    Callback WhileHere(Callback step) const;

    template <class T>
    static T* Child(const engine::Node* parent, std::string_view name) {
        return ViewLogic::GetChild<T>(parent, name);
    }
    template <class T>
    static T* Child(const engine::Node* parent, std::string_view name1, std::string_view name2) {
        return ViewLogic::GetChild2<T>(parent, name1, name2);
    }
    // The room's buttons answer at the press.
    void OnPress(engine::Widget* widget, Callback pressed, EAudioId sound = kNoSound, float rest = 0) const;

    static PlayerInfoView* Hud();  // null is a failed check

    static constexpr float kButtonRest = 0.5f;  // seconds

    GameTessaray& room_;
};
