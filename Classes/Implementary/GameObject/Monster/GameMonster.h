#pragma once
#include <string>
#include <vector>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameNegativeObject.h"
#include "Implementary/GameObject/HitFrames.h"

class GameGraphicsMonster;
class GameLivelyMonster;
class GameProp;
class GameSkinMonster;
class MonsterInfo;
class StaticMonster;

// A part of the dressed model. What it does is chosen by the events of its row. It lives as long as the game;
// a screen binds it to a node and clears it again.
class GameMonster : public GameNegativeObject {
public:
    enum Event {
        kEventDone = 0,
        kEventTouchBegin = 5,
        kEventTouchMove = 6,
        kEventTouchEnd = 7,
        kEventTouchBone = 10,
        kEventInitialHide = 11,
        kEventInitialTransparent = 12,
        kEventAlwaysShow = 13,
        kEventInitialDisplay = 14,
        kEventCopyFrom = 15,
        kEventRefreshOther = 16,
        kEventBlockedBy = 17,
        kEventPictures = 18,
        kEventDisplays = 19,
        kEventAdjustBones = 20,
        kEventBonePictures = 21,
        kEventAgain = 100,  // it doesn't stay done
        kEventTriggeredByProp = 101,
        kEventHits = 107,
        kEventTriggers = 115,
        kEventHitSign = 120,
        kEventDressUp = 200,
        kEventDressDown = 201
    };

    GameMonster() { set_obj_type(kObjectMonster); }
    static GameMonster* Create();
    static GameLivelyMonster* cast_lively_monster(GameMonster* monster);
    static GameGraphicsMonster* cast_graphics_monster(GameMonster* monster);
    static GameSkinMonster* cast_skin_monster(GameMonster* monster);

    // GoActive must follow before the next frame, or the part gets ready and hides the node.
    virtual void InitMonster(EGameMonsterType type, engine::ImageBox* image, bool remember);
    virtual void InitMonster(EGameMonsterType type, engine::Armature* armature, bool remember);
    virtual void InitMonster(EGameMonsterType type, engine::SkeletonNode* skeleton, bool remember);

    // Unbound: -1 and null.
    EGameMonsterType monster_type() const { return monster_type_; }
    MonsterInfo* monster_info() const { return monster_info_; }
    const StaticMonster* static_monster() const;
    int current_item_id() const;  // what it wears: a row of clothes, make-up or pictures; -1 for nothing
    void set_current_item_id(int id);
    bool ExistFsmEvent(int event_id) const;
    void PlaySound(EMonsterSoundType type) const;

    // A sleeping part takes no collisions.
    bool is_sleeping() const { return is_sleeping_; }
    void set_is_sleeping(bool sleeping) { is_sleeping_ = sleeping; }
    virtual void Sleep() { is_sleeping_ = true; }
    virtual void Awake() { is_sleeping_ = false; }

    // What props ask.
    virtual bool IsMonsterCanCollision(GameProp* prop);
    virtual bool IsMonsterCanTips(GameProp* prop) { return IsOnActive(); }
    virtual bool IsMonsterStateComplete(GameProp* prop);
    virtual bool IsMonsterLogicComplete(GameProp* prop) { return IsHitDone(); }
    bool IsPropCanTriggerMonster(const GameProp* prop) const;
    bool IsHitDone() const;
    bool IsInTheWay() const { return IsOnActive() || IsOnTrigger(); }  // of those whose rows name it
    bool CheckBlocked() const;

    void StartAni(EMonsterAniType type, bool reverse);
    void EndAni();
    bool OnPlayAni(EMonsterAniType type);
    void OnChangeReverseAni(EMonsterAniType type, int step);
    void OnResumeAni(EMonsterAniType type);
    void OnPauseAni() { PauseAni(); }
    void OnStopAni();

    virtual void RefreshImgRes(ETextureId id);
    void RefreshImgResEvent(int index);     // one of the row's pictures
    void RefreshAniResForEvent(int index);  // one of the row's displays, on each bone that it names
    int cur_refresh_ani_skin_index() const { return cur_refresh_ani_skin_index_; }

    void CopyFrom(engine::Ref* other) override;
    engine::Rect GetObjAreaInWorld() const override;
    void Ready() override;
    void Active() override;
    void Clear() override;
    bool UserTouchBegin(int, engine::Vec2) override { return ExistFsmEvent(kEventTouchBegin); }
    bool UserTouchMove(int, engine::Vec2) override { return ExistFsmEvent(kEventTouchMove); }
    bool UserTouchEnd(int, engine::Vec2) override { return ExistFsmEvent(kEventTouchEnd); }
    bool UserTouchCancelled(int, engine::Vec2) override { return false; }

    EAniId on_idle_ani_id() const override { return ani_id(kMonsterAniIdle); }
    EAniId on_action_ani_id() const override { return ani_id(kMonsterAniAction); }
    EAniId on_trigger_ani_id() const override { return ani_id(kMonsterAniTrigger); }
    EAniId on_hit_ani_id() const override { return ani_id(kMonsterAniHit); }
    EAniId on_done_ani_id() const override { return ani_id(kMonsterAniDone); }

    using GameNegativeObject::OnIdleEvent;
    void OnIdleEvent(MovementEvent type) override;
    bool OnHitMoment() override;
    bool OnTriggerMoment() override;
    bool OnDoneMoment() override;
    bool register_fsm() override;
    void state_done_enter(BaseState* state) override;

protected:
    int Parm(int event_id, int index = 1) const;     // of the first list; -1 without one
    std::vector<int> EveryParm(int event_id) const;  // the first of each list
    EMonsterAniType current_ani_type() const { return current_ani_type_; }
    engine::Rect TriggerAreaAt(engine::Vec2 world) const;
    bool HasTriggerArea() const;
    void LoadPicture(engine::ImageBox* image, ETextureId id);  // and the part is opaque again
    // A frame of a hit, of which a tool is then told. After a counted hit the part is done when it has none
    // left; after a last one it is, however many there are.
    void FollowCountedHit(StepFrame frame);
    void FollowLastHit(StepFrame frame);

private:
    void Bind(EGameMonsterType type, engine::Node* node, bool remember);
    void HitOnce();
    EAniId ani_id(EMonsterAniType type) const;
    engine::Bone* BoneOf(int event_id) const;  // named by its first parameter

    void event_monster_execute_monster_donelogic(int event_id);
    void event_monster_ani_on_touch(int event_id);
    void event_monster_initial_hide(int event_id) { SetVisible(false); }
    void event_monster_initial_transparent(int event_id) { SetOpacity(0); }
    void event_monster_always_show(int event_id) { SetVisible(true); }
    void event_monster_initial_refresh_ani(int event_id);
    void event_monster_copy_from_monster(int event_id);
    void event_monster_refresh_monster_img(int event_id);
    void event_monster_adjust_bone_pos(int event_id);
    void event_monster_replace_bone_res(int event_id);

    EGameMonsterType monster_type_ = -1;
    MonsterInfo* monster_info_ = nullptr;  // the save state keeps it
    bool is_sleeping_ = false;
    int cur_refresh_ani_skin_index_ = -1;
    bool ani_started_ = false;  // by this class, which then resumes it
    EMonsterAniType current_ani_type_ = -1;
};
