#pragma once
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The text of the parent's child of that name.
inline void SetLabel(const engine::Node* parent, const char* label, const std::string& text) {
    SetText(ViewLogic::GetChild<engine::Text>(parent, label), text);
}
