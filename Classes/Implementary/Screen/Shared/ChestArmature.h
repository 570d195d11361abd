#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniEventObject.h"

struct ChestKind {
    const char* bone;  // the one that takes the touch
    EAniId closed, ready, opening;
};

// A box with a reward in it. It takes touches only while it shows ready, unless its owner says otherwise
// afterwards. Sounds are the owner's.
class ChestArmature : public GameAniEventObject {
public:
    using Callback = std::function<void()>;

    void Init(engine::Armature* armature, const ChestKind& kind);
    void BindTouch(Callback touched);  // at the press; whether the chest is touchable stays as it is

    // Each of the three ends an opening that runs, without its callback.
    void ShowClosed();
    void ShowReady();
    void ShowOpen();  // the last frame of the opening

    void PlayOpening(Callback opened);  // the callback runs once
    bool is_opening() const { return is_opening_; }

private:
    void Rest(bool touchable);

    ChestKind kind_{};
    bool is_opening_ = false;
};
