#pragma once
#include <string>

#include "Implementary/GameObject/GameObject.h"

// What every picture of a room task has: its content, the sign of its kind and its count.
struct MissionFace {
    void Init(const engine::Node* card, bool count_has_frame);
    void SetCount(const std::string& text);

    GameObject content, type, count;
};
