#pragma once
#include <deque>
#include <functional>

#include "engine/scene/Node.h"
#include "Implementary/GameObject/GameObject.h"

// One card that slides in from above, for any number of messages. Each waits its turn, and one that shows
// makes place after three seconds when another is waiting.
class ToastQueue {
public:
    using Callback = std::function<void()>;

    void Init(engine::Node* card) { card_.InitObj(card, true); }
    void Reset();  // hides the card and forgets who waits
    engine::Node* card() const { return card_.node(); }

    // Prepare fills the card when the turn has come; arrived runs when it is in its place.
    void Enter(Callback prepare, Callback arrived);
    void Exit(Callback gone);
    void ExitAfter(float seconds);

private:
    struct Toast {
        Callback prepare, arrived;
    };

    void ShowNext();

    GameObject card_;
    std::deque<Toast> waiting_;
};
