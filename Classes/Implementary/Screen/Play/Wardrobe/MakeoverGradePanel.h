#pragma once

namespace engine {
class Node;
class ScrollView;
class Widget;
}  // namespace engine

class MakeoverInfo;
class ViewLogic;

// The card of one make-up with its level, above all the clips that the player holds.
class MakeoverGradePanel {
public:
    MakeoverGradePanel(ViewLogic& view, const engine::Node* root);

    void Refresh(const MakeoverInfo& makeover);

    engine::Node* panel() const { return panel_; }
    engine::Widget* clip_template() const { return clip_template_; }

private:
    void ShowCard(const MakeoverInfo& makeover) const;
    void ShowClip(const MakeoverInfo& makeover, engine::Widget* cell) const;

    ViewLogic& view_;
    engine::Node *panel_, *card_;  // owned by the layout, as the others
    engine::ScrollView* clips_;
    engine::Widget* clip_template_;
};
