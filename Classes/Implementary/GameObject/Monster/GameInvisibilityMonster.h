#pragma once
#include <span>

#include "Implementary/GameObject/Monster/GameMonster.h"

// A part whose picture, the first child of its node, is seen only through a window that a tool carries
// about, or only beside that window.
class GameInvisibilityMonster : public GameMonster {
public:
    static GameInvisibilityMonster* Create();

    // Of the area's size. Inverted, the content is hidden inside the window.
    void InitClippingNodeForRect(engine::Node* content, const engine::Rect& area, bool inverted);
    void InitClippingNodeForOval(engine::Node* content, const engine::Rect& area, int points, bool inverted);
    GameObject& stencil_node() { return stencil_; }  // unbound until there is a window
    void UpdatePos(engine::Vec2 world);
    void SetStencilVisible(bool visible) { stencil_.SetVisible(visible); }

    void RefreshImgRes(ETextureId id) override;
    void Active() override;
    void Clear() override;
    bool OnCollision(GamePositiveObject* dragged) override;
    bool OnIdleMoment() override;
    bool OnActionMoment() override;
    bool OnHitMoment() override;
    using GameMonster::OnHitEvent;
    void OnHitEvent(const std::string& event) override;
    bool register_fsm() override;

private:
    engine::Node* Content() const;
    void BuildWindow(engine::Node* content, std::span<const engine::Vec2> shape, engine::Vec2 place,
                     bool inverted);
    void RemoveWindow();
    void event_monster_init_invisibility_stencil(int event_id);

    GameObject stencil_;
    GameObject content_;                 // what has moved into the window
    engine::Weak<engine::Node> window_;  // the clipping node
};
