#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class ListView;
class Node;
}  // namespace engine

// The card beside an item of the list while a finger rests on it.
class ClothDetail {
public:
    void Init(engine::Node* card, engine::ListView* list);
    // For the held item of the cell that was touched last; when that is another cell the card goes.
    void Show(EGamePropType type);
    void FollowItem();

    engine::Node* card() const { return card_; }

private:
    void ScrollSubMenuListener(int event);

    // Owned by the layout.
    engine::Node* card_ = nullptr;
    engine::ListView* list_ = nullptr;
};
