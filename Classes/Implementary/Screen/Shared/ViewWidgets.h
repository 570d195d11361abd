#pragma once
#include <string>

#include "engine/base/Color.h"
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Node;
class Text;
class Widget;
}  // namespace engine

constexpr engine::Color3 kScrollBarColor{222, 125, 145};

// A child that a layout may do without ("?" in required.txt): null then, and no failed check.
engine::Node* OptionalChild(const engine::Node* parent, const char* name);

// For what a view has found in its layout. What is missing there has been reported and is skipped here.
void SetShown(engine::Node* node, bool shown);
bool IsShown(const engine::Node* node);
void SetEnabled(engine::Widget* widget, bool enabled);
void SetGrey(engine::Node* node, bool grey);
void SetAvailable(engine::Widget* widget, bool available);  // enabled, or disabled and grey
void SetText(engine::Text* label, const std::string& text);
// The game's text of this id. A text that doesn't exist is a failed check and leaves the label as it is.
void SetText(engine::Text* label, EStringId id);
void SetText(const engine::Node* parent, const char* label, EStringId id);
