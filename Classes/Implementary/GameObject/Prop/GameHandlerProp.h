#pragma once
#include "Implementary/GameObject/Prop/GameProp.h"

class StaticHandlerProp;

// What the dragged props share: a second row, with animations, areas and more events.
class GameHandlerProp : public GameProp {
public:
    void InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node,
                  bool remember) override;
    void InitProp(EGamePropType type, engine::Armature* armature, engine::Node* lock_node,
                  bool remember) override;

    const StaticHandlerProp& handler_row() const;  // an empty one when there is none

    // The frame menu has no tips to show.
    void ShowPropTips();
    void HidePropTips();
    void HandlerPropDebug();
    void ShowDebug() { SetDebugShown(true); }
    void HideDebug() { SetDebugShown(false); }

    bool ExistFsmEvent(int event_id) const override;  // of either row
    engine::Rect GetObjAreaInWorld() const override;

    EAniId on_idle_ani_id() const override { return ani_id(kItemAniIdle); }
    EAniId on_touch_ani_id() const override { return ani_id(kItemAniTouch); }
    EAniId on_trigger_ani_id() const override { return ani_id(kItemAniTrigger); }
    EAniId on_hit_ani_id() const override { return ani_id(kItemAniHit); }
    EAniId on_release_ani_id() const override { return ani_id(kItemAniRelease); }
    EAniId on_done_ani_id() const override { return ani_id(kItemAniDone); }

    bool OnTouchMoment() override;
    using GameProp::OnReleaseEvent;
    void OnReleaseEvent(MovementEvent type) override;

protected:
    // Moves the node so far that this area, which goes with it, lies in the move range.
    void KeepInMoveRange(const engine::Rect& world);

private:
    const StaticHandlerProp* FindHandlerRow() const;
    EAniId ani_id(EItemAniType type) const;
    void SetDebugShown(bool shown);
};
