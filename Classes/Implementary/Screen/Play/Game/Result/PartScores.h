#pragma once
#include <vector>

#include "Implementary/GameObject/GameObject.h"

namespace engine {
class DigitLabel;
}

class GameDressMission;

// What each part of a level's outfit adds to the score, counted beside the total. The panel covers the
// screen: a touch on it goes on.
class PartScores : public GameObject {
public:
    void Init(engine::Node* panel);
    void RefreshTexts();

    void Enter();  // at 0, and deaf to touches
    void Exit();   // nothing without the share button
    void Step(const GameDressMission& order, float seconds, bool is_last);
    void AwaitTouch(bool awaited);
    bool is_touch_awaited() const { return is_touch_awaited_; }

    engine::Widget* share_button() const { return share_button_; }

private:
    struct Part {
        engine::Node* image;  // tagged with its slot
        engine::DigitLabel* label;
        int shown = 0;
    };

    static void ShowPoints(Part& part, int points);

    // Owned by the layout.
    std::vector<Part> parts_;
    engine::Widget* share_button_ = nullptr;
    engine::Node* go_on_ = nullptr;

    bool is_touch_awaited_ = false;
};
