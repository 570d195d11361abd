#pragma once
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/PopUp.h"

// The three buttons at the right edge: day work and achievements, each from its tutorial on, and the time
// gift with its countdown.
class RightButtons {
public:
    using Callback = PopUp::Callback;

    explicit RightButtons(const engine::Node* root);

    void Reset();  // only the town and the shop room have them
    void Show();
    void Hide();
    void SlideIn(Callback done);
    void SlideOut(Callback done);

    void RefreshCountdown();
    void StopCountdown() { countdown_.Stop(); }

    GameObject& work() { return work_.dialog(); }
    GameObject& achievement() { return achievement_.dialog(); }
    GameObject& gift() { return gift_.dialog(); }

private:
    bool IsOffered(const PopUp& button) const;

    PopUp work_, achievement_, gift_;
    engine::Node* clock_ = nullptr;  // owned by the layout, as the next two
    engine::Text* time_left_ = nullptr;
    engine::Node* sparkle_ = nullptr;
    FrameChain countdown_;
};
