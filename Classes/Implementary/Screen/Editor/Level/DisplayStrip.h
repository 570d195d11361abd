#pragma once
#include <optional>

#include "Implementary/Screen/Editor/Level/LevelCards.h"

// The garments that a level shows, in their order. To reorder them, each is touched in its new turn.
class DisplayStrip {
public:
    using Reordered = std::function<void(const RecommendList& entries)>;

    void Init(ViewLogic& view, const engine::Node* root, Reordered reordered);  // the view owns the strip
    void Show(RecommendList entries);                                           // ends a reordering
    void StartReordering();
    bool is_reordering() const { return new_order_.has_value(); }
    void ShowTemplate(bool shown);

private:
    void Number(int index);

    ViewLogic* view_ = nullptr;
    Reordered reordered_;
    // Owned by the layout.
    engine::ListView* strip_ = nullptr;
    engine::Widget *model_ = nullptr, *button_ = nullptr;
    RecommendList entries_;
    std::optional<std::vector<int>> new_order_;  // indexes of the entries that were touched so far
};
