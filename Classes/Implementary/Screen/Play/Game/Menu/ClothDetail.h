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
    void ScrollSubMenuListener(int event);  // of the list, which it listens to by itself

    engine::Node* img_skin_tips() const { return img_skin_tips_; }

private:
    // Owned by the layout.
    engine::Node* img_skin_tips_ = nullptr;
    engine::ListView* list_ = nullptr;
};
