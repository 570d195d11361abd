#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "Implementary/GameObject/DetachedNode.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/GameObject/Role/RoleAnimator.h"

class ClothInfo;
class MakeoverInfo;
class RoleInfo;

enum : EGameRoleType {
    kRoleTypeNone = -1,
    kRoleTypePlayer,
    kRoleTypeGuest,
    kRoleTypeTrainer,
    kRoleTypeTourist,
    kRoleTypeEditor = 5
};

using ERoleBoundingBoxType = int;
enum : ERoleBoundingBoxType { kRoleBoxNone = -1, kRoleBoxCollision };

// A character: a skeleton, and the record of what it wears. The role lives for the whole run; its skeleton is
// built anew or carried from screen to screen.
class GameRole : public GameAniEventObject {
public:
    using Callback = std::function<void()>;
    using ClothInfos = std::map<EClothSubType, ClothInfo*>;  // null or no entry: nothing worn
    using MakeoverInfos = std::map<EMakeoverSubType, MakeoverInfo*>;

    static GameRole* Create() { return engine::MakeAutoreleased<GameRole>(); }
    GameRole();

    // With a node the role is then ready, that is hidden and still: activate it and start its idle loop.
    void InitRole(EGameRoleType type);
    void InitRole(EGameRoleType type, engine::SkeletonNode* skeleton);
    void InitRole(EGameRoleType type, engine::Armature* armature);
    // Each takes the former skeleton away, and binds and gives the new one; null when it can't be built.
    engine::SkeletonNode* CreateSpineAni(EAniId id, engine::Node* parent, bool use_cache);
    engine::SkeletonNode* CreateSpineAniForRole(EGameRoleType type, engine::Node* parent,
                                                bool use_cache);  // undressed
    engine::SkeletonNode* CreateSpineAniForCharacter(int character_id, engine::Node* parent,
                                                     bool use_cache);  // InitRole follows
    void GoReady() { Ready(); }
    void GoActive() { Active(); }

    EGameRoleType role_type() const { return role_type_; }
    RoleInfo* role_info() const { return role_info_; }

    // From one screen to the next. Don't activate a carried role: that puts it back into its first parent.
    bool MigrateNodeExit();
    bool MigrateNodeEnter(engine::Node* parent, engine::Vec2 position);

    // Wearing: skeleton and record together. Id 0 takes the slot off; the lists hold one id a slot.
    void UpdateAniForRoleCloth(engine::SkeletonNode* skeleton, EClothSubType slot, int cloth_id);
    void UpdateAniForRoleMakeover(engine::SkeletonNode* skeleton, EMakeoverSubType slot, int makeover_id);
    void WearClothes(const std::vector<int>& cloth_ids);
    void WearMakeovers(const std::vector<int>& makeover_ids);
    void UpdateRoleCharacter(int character_id);
    void UpdateRoleCloth(int cloth_id);  // this garment and the hair alone
    void ClearRoleClothInfos();
    void ClearRoleMakeoverInfos();

    // The skeleton alone.
    void RefreshRoleClothInfoAni();  // as recorded
    void RefreshRoleMakeoverInfoAni();
    void RefreshRoleMakeoverSkin(engine::SkeletonNode* skeleton,
                                 MakeoverInfo* makeover);  // in the worn body's tone
    void RefreshRoleMakeoverSkinOffset(engine::SkeletonNode* skeleton, MakeoverInfo* makeover, int tone);
    void ClearRoleTypeClothSkin(EClothSubType slot);
    void ClearRoleTypeMakeoverSkin(EMakeoverSubType slot);

    // The record alone.
    const ClothInfos& role_cloth_infos() const { return cloth_infos_; }
    void InitRoleClothInfos();
    void UpdateRoleClothInfo(EClothSubType slot, ClothInfo* cloth) { cloth_infos_[slot] = cloth; }
    void ResetRoleClothInfo(EClothSubType slot);
    ClothInfo* GetRoleClothInfo(EClothSubType slot) const;
    bool ExistRoleClothInfo(const ClothInfo* cloth) const;
    const MakeoverInfos& role_makeover_infos() const { return makeover_infos_; }
    void InitRoleMakeoverInfos();
    void UpdateRoleMakeoverInfo(EMakeoverSubType slot, MakeoverInfo* makeover) {
        makeover_infos_[slot] = makeover;
    }
    void ResetRoleMakeoverInfo(EMakeoverSubType slot);
    MakeoverInfo* GetRoleMakeoverInfo(EMakeoverSubType slot) const;

    ERoleBoundingBoxType SelectBoundingBox(engine::Vec2 world) const;
    static std::string GetSlotName(ERoleBoundingBoxType type);

    void RoleIdleAniLoop() { animator_.Idle(); }
    void RoleOnIdleWithExpression() { animator_.IdleWithExpression(); }  // stops the node's actions
    bool IsCurRoleAni(ERoleAniType type) const { return animator_.current() == type; }
    bool IsCurRoleAniIdle() const { return IsCurRoleAni(kRoleIdle); }
    void PlayAudioFromAni(ERoleAniType type) const { animator_.PlayAudio(type); }

    // Reactions: once, then plain idle, then the callback. It never comes without a skeleton, or when another
    // animation cuts the reaction short. Happy and unhappy stop the node's actions.
    void RoleOnDressUp(Callback done = {});
    void RoleOnSpacial1(Callback done = {}) { animator_.React(kRoleSpecial1, std::move(done)); }
    void RoleOnSpacial2(Callback done = {}) { animator_.React(kRoleSpecial2, std::move(done)); }
    void RoleOnTalk(Callback done = {}) { animator_.React(kRoleTalk, std::move(done)); }
    void RoleOnPose(Callback done = {}) { animator_.React(kRolePose, std::move(done)); }
    void RoleOnHappy(Callback done = {}) { animator_.React(kRoleHappy, std::move(done)); }
    void RoleOnUnhappy(Callback done = {}) { animator_.React(kRoleUnhappy, std::move(done)); }
    void RoleOnPass(Callback done);

    void PlayRoleAni(ERoleAniType type, bool loop, Callback done, bool back_to_idle) {
        animator_.Play(type, loop, std::move(done), back_to_idle);
    }
    void PlayMixRoleAni(ERoleAniType first, ERoleAniType second, bool loop, float mix_time, bool stay) {
        animator_.Mix(first, second, loop, mix_time, stay);
    }
    void PlayMix3RoleAni(ERoleAniType first, ERoleAniType second, ERoleAniType third, float first_time,
                         float second_time, bool stay) {
        animator_.Mix3(first, second, third, first_time, second_time, stay);
    }
    void PlayMixBackRoleAni(ERoleAniType first, ERoleAniType second, float mix_time, bool stay) {
        animator_.MixBack(first, second, mix_time, stay);
    }
    bool CheckRoleAniPriority(ERoleAniType type) const { return animator_.Outranks(type); }
    void CheckRoleRest() { animator_.StartRestTimer(); }

    void CopyFrom(engine::Ref* other) override;
    engine::Rect GetObjAreaInWorld() const override;
    void Clear() override;  // undresses, and takes the skeleton out of the scene
    void AnimationFrameEventListener(engine::Bone* bone, const std::string& event, int origin_frame,
                                     int current_frame) override {}
    virtual void AnimationMovementEventListener(engine::Armature* armature, MovementEvent type,
                                                const std::string& movement) {}

private:
    int WornTone() const;

    EGameRoleType role_type_ = kRoleTypeNone;
    RoleInfo* role_info_ = nullptr;  // of the save state, like what is worn
    ClothInfos cloth_infos_;
    MakeoverInfos makeover_infos_;
    DetachedNode carried_;
    RoleAnimator animator_{*this};
};
