#pragma once
#include <string>

#include "Implementary/GameObject/GameObject.h"

// Hands the outfit in: glowing when it may be pressed, else grey, with a hint at what is missing.
class OkButton : public GameObject {
public:
    void Init(const engine::Node* root);
    void RefreshTexts();
    void Show(bool allowed, const std::string& hint);  // "" for no hint
    void Hide();

    engine::Text* text_ok_tips() const { return text_ok_tips_; }
    engine::Node* effect_ok() const { return effect_ok_; }

private:
    // Owned by the layout.
    engine::Text* text_ok_tips_ = nullptr;
    engine::Node *hint_plate_ = nullptr, *effect_ok_ = nullptr;
    bool is_allowed_ = true;  // not the widget's flag: that is also off while the button springs back
};
