#pragma once
#include "Implementary/Screen/ViewLogic.h"

// What the views of play have in common: leaving one resets the run-time hub.
class GameView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void Close() override;
    virtual void Reset();
};
