#pragma once
#include <functional>

#include "Implementary/GameObject/GameObject.h"

class DecorateInfo;

// A decoration of the shop room: the picture of what its record says.
class GameDecoration : public GameObject {
public:
    using Callback = std::function<void()>;

    GameDecoration() { set_obj_type(kObjectDecoration); }
    static GameDecoration* Create();

    virtual void InitDecoration(EDecorateType type, engine::Node* node, bool remember);
    DecorateInfo* decoratation_info() const { return info_; }

    // Buys it. The callback runs once it is the player's; the picture follows half a second later. True when
    // its shop item was unlocked before.
    bool CollectDecoration(Callback callback);
    void Reset();              // shown when it is collected
    void RefreshDecoration();  // the present grade's picture, when that is unlocked

private:
    void Collect(const Callback& callback);
    void ShowCollected();
    bool ShowPicture();  // false when the node shows no pictures

    EDecorateType type_ = -1;
    DecorateInfo* info_ = nullptr;  // of the save state
};
