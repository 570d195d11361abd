/*
 * Puts null checks in front of widget calls, so that views can pass on whatever a layout lookup
 * gave them. The SetText overloads for ids resolve the text, and if need be the label, and end in
 * the plain one.
 */
#include "Implementary/Screen/Shared/ViewWidgets.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Tools/ShaderCollection.h"

// A null parent gives null, so lookups can be chained through a child that is absent.
engine::Node* OptionalChild(const engine::Node* parent, const char* name) {
    return parent ? parent->ChildByName(name) : nullptr;
}

void SetShown(engine::Node* node, bool shown) {
    if (node) node->SetVisible(shown);
}

// A missing node counts as hidden.
bool IsShown(const engine::Node* node) {
    return node && node->visible();
}

void SetEnabled(engine::Widget* widget, bool enabled) {
    if (widget) widget->SetEnabled(enabled);
}

void SetGrey(engine::Node* node, bool grey) {
    if (!node) return;
    const ShaderCollection* shaders = ShaderCollection::SharedShaderCollection();
    // The way back sets the sprite shader, not one remembered from before the grey.
    grey ? shaders->SetGreyShader(node) : shaders->SetSpriteShader(node);
}

void SetAvailable(engine::Widget* widget, bool available) {
    SetEnabled(widget, available);
    SetGrey(widget, !available);
}

void SetText(engine::Text* label, const std::string& text) {
    if (label) label->SetText(text);
}

void SetText(engine::Text* label, EStringId id) {
    const GameString* text = GameStringTbl::SharedGameStringTbl()->game_string(id);
    if (GAME_CHECK(text)) SetText(label, text->text());
}

void SetText(const engine::Node* parent, const char* label, EStringId id) {
    SetText(ViewLogic::GetChild<engine::Text>(parent, label), id);
}
