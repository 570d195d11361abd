#pragma once
#include <functional>

#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

class ViewLogic;

// A "Node_theme": one button for each of the ten themes of clothes, and one for all of them (kThemeAny).
class ThemePanel {
public:
    void Init(engine::Node* panel) { panel_ = panel; }
    void RefreshTexts();
    void Bind(ViewLogic& view, const std::function<void(EClothThemeType)>& select);

    engine::Widget* button(EClothThemeType theme) const;  // a missing one is a failed check
    void SetButtonsEnabled(bool enabled);
    void SetVisible(bool visible) { SetShown(panel_, visible); }
    bool visible() const { return IsShown(panel_); }

private:
    engine::Node* panel_ = nullptr;  // owned by the layout
};
