#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GamePositiveObject.h"
#include "Implementary/GameObject/LockPicture.h"
#include "Implementary/GameObject/Prop/FulfilSign.h"
#include "Implementary/GameObject/Prop/PropTargets.h"

class GameMonster;
class PropInfo;
class StaticProp;

// A thing to dress with: touched, or dragged onto its targets. What it does is chosen by the events of its
// row. It lives as long as the game; a screen binds it to a node and clears it again.
class GameProp : public GamePositiveObject {
public:
    enum Event {
        kEventComplete = 0,
        kEventMenuComplete = 1,
        kEventRoomComplete = 2,
        kEventHits = 50,
        kEventTriggers = 51,
        kEventTouchBone = 52,
        kEventTouchBegin = 53,
        kEventTouchMove = 54,
        kEventTouchEnd = 55,
        kEventCondition = 56,
        kEventLocksProp = 57,
        kEventLink = 58,
        kEventBlockedBy = 59,
        kEventEnterWindow = 60,
        kEventExitWindow = 61,
        kEventInitialHide = 62
    };

    GameProp() { set_obj_type(kObjectProp); }

    // The lock node lies over the prop until its shop item is bought; it may be null.
    virtual void InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node, bool remember);
    virtual void InitProp(EGamePropType type, engine::Armature* armature, engine::Node* lock_node,
                          bool remember);

    // Unbound: -1 and null.
    EGamePropType item_type() const { return item_type_; }
    PropInfo* prop_info() const { return prop_info_; }
    const StaticProp* static_prop() const;
    engine::Node* lock_node() const { return lock_.node(); }

    virtual void Sleep();
    virtual void Awake();
    virtual bool ExistFsmEvent(int event_id) const;
    void PlaySound(EItemSoundType type, bool remember = false) const;

    // Targets
    const PropTargets& targets() const { return targets_; }
    void InitTargetsInfo();
    void ClearTargetsInfo() { targets_.Clear(); }
    void ResetTargetsInfo() { targets_.Reset(); }
    void ResetTargetInfo(EGameObjectType type, int id);
    PropTargetInfo* GetTargetInfo(EGameObjectType type, int id) { return targets_.Find(type, id); }
    PropTargetInfo* GetTargetInfo(const GameNegativeObject* object);  // null unless it is a listed model part
    bool AddTargetInfo(EGameObjectType type, int id) { return targets_.Add(type, id); }
    bool RemoveTargetInfo(EGameObjectType type, int id) { return targets_.Remove(type, id); }
    bool IsTargetsAllClear() const { return targets_.AllClear(); }
    bool IsOneTargetClear() { return targets_.CountComplete(*this) > 0; }
    bool IsOnlyOneTargetClear() { return targets_.CountComplete(*this) == 1; }
    bool IsSlotTargetAllClear() const { return targets_.AllSlotsClear(); }
    void GetTargetCountInfo(PropTargetCountInfo& count) { targets_.Count(*this, count); }
    void ResetSlotTarget();
    void SetPropTargetsDisplay(bool show);

    // Collisions
    bool IsPropCheckOnHit() const;  // these two ask the prop's own row alone
    bool IsPropCheckOnTrigger() const;
    bool CheckBlocked() const;
    PropTargetInfo* CheckTarget();
    void HandleCheckTarget(const PropTargetInfo* target);  // hits or triggers it
    void HandleCheckTarget();                              // the one that the prop touches now, if any

    // Its work, and the check mark that shows it done.
    virtual bool IsClearMonsterComplete() { return targets_.AllComplete(*this); }
    bool IsPropComplete() { return IsClearMonsterComplete(); }
    virtual bool IsAwakeItemComplete() const { return true; }
    virtual bool IsCurMission(EGameMissionType type) const { return false; }
    bool ExistMission() const { return false; }
    engine::ImageBox* GetFulfilSign() const { return FulfilSign(node()).image(); }
    void ShowFulfilSign() { FulfilSign(node()).Show(); }
    void HideFuulfilSign() { FulfilSign(node()).Hide(); }
    void EffectFulfilSign() { FulfilSign(node()).Pulse(); }

    // What keeps it from being touched.
    void SetLockInfo();
    void RefreshUnlockInfo();
    bool CheckPropLock();            // true when it is locked; the player is then asked to buy it
    bool IsConditionPropComplete();  // when not, the prop that must come first hops
    void LockProp();                 // the other prop that the row names
    void UnlockProp();

    engine::Vec2 Beside(float offset) const { return initial_pos() + engine::Vec2{offset, 0}; }  // its home
    void OnTouchUpdateZOrder();
    void OnReleaseUpdateZOrder();
    // There are no hints to show.
    void OnTouchShowTips() {}
    void OnReleaseHideTips() {}
    void EnterMonsterCountTips() {}
    void ExitMonsterCountTips() {}

    static GameMonster* monster_widget(EGameMonsterType type);
    static engine::ImageBox* monster_img(EGameMonsterType type);
    static engine::Widget* monster_ui(EGameMonsterType type);
    static engine::Armature* monster_ani(EGameMonsterType type);

    void CopyFrom(engine::Ref* other) override;
    void Ready() override;
    void Active() override;
    void Clear() override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;
    bool OnTouchMoment() override;
    bool OnHitMoment() override;
    bool OnTriggerMoment() override;
    bool OnReleaseMoment() override;
    void OnReleaseEvent(MovementEvent type) override;
    void OnReleaseEvent() override;
    void CollisionTargetComplete(GameNegativeObject* target) override;
    bool register_fsm() override;
    void state_done_enter(BaseState* state) override;

protected:
    virtual void event_prop_complete_logic(int event_id);
    virtual void event_menu_complete_logic(int event_id) {}
    virtual void event_room_complete_logic(int event_id) {}
    virtual void event_condition_prop(int event_id) {}
    virtual void event_link_prop(int event_id) {}

private:
    void Bind(EGamePropType type, engine::Node* lock_node);
    int Parm(int event_id) const;  // the first, from the prop's own row
    EAudioId sound_id(EItemSoundType type) const;
    engine::Vec2 OutsideWindow() const;

    void event_prop_ani_on_touch(int event_id);
    void event_prop_enter_window(int event_id);
    void event_prop_exit_window(int event_id);
    void event_prop_initial_hide(int event_id);

    LockPicture lock_;
    EGamePropType item_type_ = -1;
    PropInfo* prop_info_ = nullptr;  // the save state keeps it
    PropTargets targets_;
};
