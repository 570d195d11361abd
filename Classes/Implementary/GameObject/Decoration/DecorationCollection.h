#pragma once
#include <vector>

#include "engine/base/Retained.h"
#include "Implementary/GameObject/Decoration/GameDecoration.h"

// The decorations of the shop room, by their type. With all of them collected the shop can rise a grade,
// which has new ones.
class DecorationCollection : public engine::Ref {
public:
    using Decorations = std::vector<engine::Retained<GameDecoration>>;

    bool InitGameDecorations();
    GameDecoration* game_decoration(EDecorateType type) const;
    Decorations game_decorations() const { return decorations_; }

    bool CollectDecoration(EDecorateType type, GameDecoration::Callback callback);
    bool CheckAllDecorations() const;   // the shop can rise
    void CollectDecorationsComplete();  // it rises
    void RefreshDecoration();

    void DecorationsClear();
    void ClearGameDecorations() { decorations_.clear(); }

private:
    Decorations decorations_;
};
