#pragma once
#include "engine/anim/Timeline.h"
#include "engine/base/Retained.h"
#include "Implementary/Screen/ViewLogic.h"

// A built view: the nodes of its layout and what drives them.
class View : public engine::Ref {
public:
    static View* Create(EViewId id);  // null when something is missing
    ~View() override;

    EViewId layout_id() const { return layout_id_; }
    engine::Node* ui() const { return ui_; }
    ViewLogic* logic() const { return logic_; }
    EViewZOrder zorder() const { return zorder_; }
    void set_zorder(const EViewZOrder& zorder) { zorder_ = zorder; }
    engine::Timeline* action() const { return action_; }

    template <class T>
    T* logic_cast() const {  // null for another class
        return dynamic_cast<T*>(logic_.get());
    }

private:
    bool Init(EViewId id);

    EViewId layout_id_ = 0;
    engine::Retained<engine::Node> ui_;
    engine::Retained<ViewLogic> logic_;
    EViewZOrder zorder_ = 0;
    engine::Retained<engine::Timeline> action_;
};
