#pragma once
#include "Implementary/Screen/ViewLogic.h"

// The first thing to see; then it asks for the home page.
class LogoView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void Open() override;
    void GoToLoadingScreen();
};
