#pragma once
#include "Implementary/Screen/Play/Mission/MissionFace.h"
#include "Implementary/Screen/Play/Mission/MissionPanel.h"

// Announces a new room task.
class MissionComePanel : public MissionPanel {
public:
    void Init(engine::Node* menu);
    void SetProgress(const std::string& text) { face_.SetCount(text); }
    void Enter();
    void Exit(Callback done);

private:
    engine::Node* light_ = nullptr;  // owned by the layout
    GameObject card_;
    MissionFace face_;
};
