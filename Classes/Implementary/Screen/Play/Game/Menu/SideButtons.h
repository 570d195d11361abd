#pragma once
#include <array>

#include "Implementary/GameObject/GameObject.h"

// The round buttons at the left edge of the dress menu.
struct SideButtons {
    void Init(const engine::Node* root);
    void RefreshTexts();

    void Enter(bool with_shopping);  // the reset button comes with the first change of the outfit
    void Exit();
    void Hide();
    void SetEnabled(bool enabled);

    GameObject img_back, img_camera, img_reset, img_shopping;

private:
    std::array<GameObject*, 4> all() { return {&img_back, &img_camera, &img_reset, &img_shopping}; }
};
