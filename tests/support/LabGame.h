#pragma once
#include "Implementary/Screen/ScreenTypes.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LaunchedGame.h"

// The real game on the laboratory package (sample/maker/lab/), loaded and resting on the town map.
class LabGame : public BlindGame {
public:
    explicit LabGame(const std::string& save = "free", float frame = 1.0f / 20);

    // Puts a view that no screen lists on the running screen.
    template <class T>
    T& Open(EViewId id) {
        OpenView(id);
        return *FindView<T>(id);
    }
    // The same for a layout without a view; the screen keeps it.
    engine::Node* AddLayout(const std::string& file);

private:
    void OpenView(EViewId id);
};

// For a game that was just launched: its views get layouts with only the nodes that required.txt asks for.
void UseBareLayouts();
