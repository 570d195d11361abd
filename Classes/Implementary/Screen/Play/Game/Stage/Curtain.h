#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniObject.h"

// Closes over the dressed character and opens again.
class Curtain : public GameAniObject {
public:
    void Init(engine::Node* holder);
    // The role is hidden behind it and shown again when it has begun to open; then the callback runs.
    void Trigger(engine::Node* role, std::function<void()> opening);

private:
    void Part(engine::Node* role, const std::function<void()>& opening);
    float DurationOf(EAniId animation) const;
};
