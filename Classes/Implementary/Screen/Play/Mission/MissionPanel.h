#pragma once
#include <functional>

#include "Implementary/GameObject/GameObject.h"

// What the three panels of the mission board share: each comes and goes with the board's backdrop, and its
// parts pop up one after the other.
class MissionPanel : public engine::Ref {
public:
    using Callback = std::function<void()>;

    void Show(bool shown);
    bool is_shown() const { return is_shown_; }

protected:
    void Bind(engine::Node* menu, const char* name);
    void Vanish(Callback gone);  // like jelly, with its sound

    static void Pop(GameObject& part, float delay);  // to its first scale
    static void Spin(engine::Node* light, float seconds_a_turn);
    static void OnPress(engine::Widget* widget, Callback pressed);

    GameObject panel_;

private:
    engine::Node* menu_ = nullptr;  // owned by the layout
    bool is_shown_ = false;
};
