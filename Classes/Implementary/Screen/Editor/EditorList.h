#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/base/Color.h"
#include "Implementary/GameObject/GameObject.h"

class ViewLogic;

// The list from which an editor picks a row. It grows out of its place and shrinks back, and is open while it
// has the layout's scale: so it can't be opened again in the frame in which it begins to close.
class EditorList {
public:
    using Callback = std::function<void()>;

    // Children of the root. The view owns the list.
    void Init(ViewLogic& view, const engine::Node* root, const char* list, const char* model);

    void Clear();
    // Without a colour the cell keeps the template's.
    engine::Widget* Add(int tag, const std::string& text, std::optional<engine::Color3> color,
                        Callback select);
    // A cell that is missing is a failed check.
    engine::Node* cell(int tag) const;
    engine::Node* cell(const std::string& name) const;
    void SetCellText(int tag, const std::string& text);
    void Mark(engine::Node* cell);  // that one alone
    void CentreOn(int tag);

    // Nothing happens, and the callback doesn't run, when it is open already, or not open.
    void Enter(Callback opened) { Enter(std::move(opened), place()); }
    void Enter(Callback opened, engine::Vec2 place);
    void Exit(Callback closed) { Exit(std::move(closed), place()); }
    void Exit(Callback closed, engine::Vec2 place);
    bool is_open() const;
    engine::Vec2 place() const { return list_.initial_pos(); }

    engine::ListView* list() const { return list_.list_node(); }
    void SetVisible(bool visible) { list_.SetVisible(visible); }
    bool visible() const;
    void HideTemplate();

private:
    ViewLogic* view_ = nullptr;
    GameObject list_;
    engine::Panel* model_ = nullptr;  // owned by the layout
    engine::Weak<engine::Node> marked_;
};

// The "Text_name" of a button: green while what it stands for is on, else white.
void LightButton(const engine::Node* button, bool on);
