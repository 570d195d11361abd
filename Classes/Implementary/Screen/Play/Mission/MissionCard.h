#pragma once
#include "Implementary/Screen/Play/Mission/MissionFace.h"

class GameMission;

// One card of the mission board's list: a task, or the time until it comes back.
class MissionCard {
public:
    void Init(engine::Node* card);
    void Show(GameMission* mission);  // null: a card that shows nothing

    GameObject& card() { return card_; }
    engine::Widget* content() const { return face_.content.widget_node(); }  // takes the touch

private:
    GameObject card_;
    MissionFace face_;
    // Owned by the layout.
    engine::Node *count_frame_ = nullptr, *gold_ = nullptr, *gold_label_ = nullptr, *shadow_ = nullptr,
                 *lock_ = nullptr;
    engine::Text* cooldown_ = nullptr;
};
