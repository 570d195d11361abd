#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniObject.h"

// The coins or the stamps at the top of the screen.
class WealthCounter {
public:
    struct Kind {
        const char *plate, *armature, *label;
        EAniId rest, gain;
    };

    WealthCounter(const engine::Node* parent, const Kind& kind);

    void Show(int amount);
    void PlayGain(std::function<void()> done);
    engine::Widget* plate() const { return plate_; }

private:
    Kind kind_;
    engine::Widget* plate_;  // owned by the layout, as the label is
    engine::Text* label_;
    GameAniObject sign_;
};
