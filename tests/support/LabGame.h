#pragma once
#include "tests/support/LaunchedGame.h"

// The real game on the laboratory package (sample/maker/lab/), loaded and resting on the town map.
class LabGame : public BlindGame {
public:
    explicit LabGame(const std::string& save = "free", float frame = 1.0f / 20);

    // Puts a layout on the running screen, which keeps it.
    engine::Node* AddLayout(const std::string& file);
};

// For a game that was just launched: its views get layouts with only the nodes that required.txt asks for.
void UseBareLayouts();
