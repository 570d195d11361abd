#pragma once
#include "Implementary/GameObject/GameObject.h"

namespace engine {
class LoadingBar;
}

class GameDressMission;

// The bar that tells how much of a customer's budget the outfit takes.
class BudgetTitle : public GameObject {
public:
    void Init(engine::Node* title);
    void RefreshTexts();
    void Show(const GameDressMission& order);

private:
    // Owned by the layout.
    engine::Node* board_ = nullptr;
    engine::LoadingBar* bar_ = nullptr;
    engine::Text *progress_ = nullptr, *bonus_ = nullptr;
};
