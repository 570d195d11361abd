#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniObject.h"

// Closes over the dressed character and opens again.
class Curtain : public GameAniObject {
public:
    using Callback = std::function<void()>;

    void Init(engine::Node* holder, engine::Node* role);
    // The role is hidden behind it and shown again when it has begun to open; then the callback runs.
    void Trigger(Callback opening);

private:
    void Part(const Callback& opening);
    void PlayOnce(EAniId animation, const Callback& played);
    float DurationOf(EAniId animation) const;

    engine::Node* role_ = nullptr;  // owned by the layout
};
