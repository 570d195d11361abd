/*
 * Builds a character's skeleton, dresses it and keeps two maps of what is worn, one entry a slot.
 * The wearing calls change map and skeleton together; the refresh calls release every slot and
 * dress the skeleton again from the maps, as when a carried character arrives under a new parent.
 * Building a skeleton goes through Clear(), which empties both maps, so dressing has to follow
 * building. Cloth, make-up and role ids count from 1, while the lists of the save state are asked
 * for id - 1.
 */
#include "Implementary/GameObject/Role/GameRole.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Check.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Role/SkeletonDresser.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"

using engine::SkeletonNode;

namespace {

constexpr float kAreaSide = 800, kAreaHeight = 1240;  // a square round the head, at scale 1
constexpr float kPassTime = 3.5f;

const RoleCharacter* Character(int id) {
    return RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(id);
}

EAniId IdleOf(const RoleInfo* role) {
    return role && role->static_role() ? role->static_role()->ani_id(kRoleIdle) : 0;
}

template <class Info>
Info* Worn(const std::map<int, Info*>& infos, int slot) {
    const auto found = infos.find(slot);
    return found == infos.end() ? nullptr : found->second;
}

}  // namespace

GameRole::GameRole() {
    set_obj_type(kObjectRole);
    InitRoleClothInfos();
}

void GameRole::InitRole(EGameRoleType type) {
    role_type_ = type;
    role_info_ = User().GetRoleList()->role(type);
}

void GameRole::InitRole(EGameRoleType type, SkeletonNode* skeleton) {
    InitSpineObj(skeleton, true);
    InitRole(type);
    GoReady();
}

void GameRole::InitRole(EGameRoleType type, engine::Armature* armature) {
    InitAniObj(armature, true);
    InitRole(type);
    GoReady();
}

SkeletonNode* GameRole::CreateSpineAni(EAniId id, engine::Node* parent, bool use_cache) {
    Clear();  // also when the former skeleton went with its layout: its record is still here
    if (id == 0) return nullptr;
    InitSpineObj(Common::SharedSpineTools()->AddAnimationAndPlay(id, parent, {}, use_cache), true);
    return spine_ani();
}

SkeletonNode* GameRole::CreateSpineAniForRole(EGameRoleType type, engine::Node* parent, bool use_cache) {
    InitRole(type);
    // This return comes before Clear(), so a missing role leaves the former skeleton and its
    // clothes in place, though the type has already changed.
    if (!role_info_) return nullptr;
    animator_.set_current(kRoleIdle);
    return CreateSpineAni(IdleOf(role_info_), parent, use_cache);
}

SkeletonNode* GameRole::CreateSpineAniForCharacter(int character_id, engine::Node* parent, bool use_cache) {
    const RoleCharacter* character = Character(character_id);
    if (!GAME_CHECK(character)) return nullptr;
    const RoleInfo* role = User().GetRoleList()->role(character->role_id() - 1);
    if (!role || !GAME_CHECK(CreateSpineAni(IdleOf(role), parent, use_cache))) return nullptr;
    // Only now is there a skeleton to dress: UpdateRoleCharacter() does nothing without one, and
    // CreateSpineAni() has just emptied the maps.
    UpdateRoleCharacter(character_id);
    return spine_ani();
}

bool GameRole::MigrateNodeExit() {
    return carried_.Take(node());
}

bool GameRole::MigrateNodeEnter(engine::Node* parent, engine::Vec2 position) {
    // A node that still has a parent is refused, since it can't be added to a second one;
    // MigrateNodeExit() has to come first.
    if (!node() || node()->parent() || !parent) return false;
    parent->AddChild(node());
    carried_.Drop();
    GoPos(position);
    RefreshRoleMakeoverInfoAni();
    RefreshRoleClothInfoAni();
    return true;
}

void GameRole::UpdateAniForRoleCloth(SkeletonNode* skeleton, EClothSubType slot, int cloth_id) {
    ClothInfo* cloth = User().GetClothList()->cloth(cloth_id - 1);
    // A non-zero id without a row leaves the slot as it was. Id 0 passes, looks up index -1 and
    // relies on finding nothing there, so the slot is emptied; id 1 is entry 0 of the list.
    if (cloth_id != 0 && !GAME_CHECK(cloth && cloth->has_row())) return;
    ClearRoleTypeClothSkin(slot);
    if (!cloth) return ResetRoleClothInfo(slot);
    UpdateRoleClothInfo(slot, cloth);
    SkeletonDresser(skeleton).Wear(*cloth->static_cloth());
}

void GameRole::UpdateAniForRoleMakeover(SkeletonNode* skeleton, EMakeoverSubType slot, int makeover_id) {
    MakeoverInfo* makeover = User().GetMakeoverList()->makeover_info(makeover_id - 1);
    if (makeover_id != 0 && !GAME_CHECK(makeover && makeover->has_row())) return;
    ClearRoleTypeMakeoverSkin(slot);
    if (!makeover) return ResetRoleMakeoverInfo(slot);
    // The record goes first, because the skin is drawn in the tone that WornTone() reads from it:
    // a body recorded after the drawing would show in the old tone.
    UpdateRoleMakeoverInfo(slot, makeover);
    RefreshRoleMakeoverSkin(skeleton, makeover);
}

void GameRole::WearClothes(const std::vector<int>& cloth_ids) {
    if (!spine_ani()) return;
    // The place in the list is the slot: {0, 7} takes off slot 0 and puts garment 7 on slot 1.
    // Slots past the end of a short list stay as they are.
    for (EClothSubType slot = 0; slot < std::ssize(cloth_ids); ++slot)
        UpdateAniForRoleCloth(spine_ani(), slot, cloth_ids[slot]);
}

void GameRole::WearMakeovers(const std::vector<int>& makeover_ids) {
    if (!spine_ani()) return;
    for (EMakeoverSubType slot = 0; slot < std::ssize(makeover_ids); ++slot)
        UpdateAniForRoleMakeover(spine_ani(), slot, makeover_ids[slot]);
}

void GameRole::UpdateRoleCharacter(int character_id) {
    const RoleCharacter* character = Character(character_id);
    if (!spine_ani() || !GAME_CHECK(character)) return;
    WearMakeovers(character->makeover_ids());
    WearClothes(character->cloth_ids());
}

void GameRole::UpdateRoleCloth(int cloth_id) {
    if (!spine_ani()) return;
    // Only skins go here; the map keeps what was worn in the other slots, so
    // RefreshRoleClothInfoAni() can bring it back. The new garment does replace the entry of its
    // own slot.
    for (EClothSubType slot = kClothHair + 1; slot < kClothSlotCount; ++slot)
        ClearRoleTypeClothSkin(slot);
    const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(cloth_id);
    if (cloth_id != 0 && GAME_CHECK(cloth)) UpdateAniForRoleCloth(spine_ani(), cloth->cloth_type(), cloth_id);
}

void GameRole::ClearRoleClothInfos() {
    cloth_infos_.clear();
    RefreshRoleClothInfoAni();
}

void GameRole::ClearRoleMakeoverInfos() {
    makeover_infos_.clear();
    RefreshRoleMakeoverInfoAni();
}

void GameRole::RefreshRoleClothInfoAni() {
    // Every slot is released before any is worn, so one that has lost its entry doesn't keep its
    // old skin. Clear() comes here for a role without a skeleton as well.
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        ClearRoleTypeClothSkin(slot);
    for (const auto& [slot, cloth] : cloth_infos_)
        if (cloth && cloth->has_row()) SkeletonDresser(spine_ani()).Wear(*cloth->static_cloth());
}

void GameRole::RefreshRoleMakeoverInfoAni() {
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
        ClearRoleTypeMakeoverSkin(slot);
    for (const auto& [slot, makeover] : makeover_infos_)
        RefreshRoleMakeoverSkin(spine_ani(), makeover);
}

void GameRole::RefreshRoleMakeoverSkin(SkeletonNode* skeleton, MakeoverInfo* makeover) {
    if (!makeover || !makeover->has_row()) return;
    const EMakeoverSubType slot = makeover->static_makeover()->makeover_type();
    // A change of body changes the tone of the nose and the eye shadow too, so both are worn
    // again. With a body of index 2 they come out in tone 2, although their own entries haven't
    // changed.
    if (slot == kMakeoverBody && GetRoleMakeoverInfo(kMakeoverBody)) {
        for (const EMakeoverSubType toned : {kMakeoverNose, kMakeoverEyeShadow})
            RefreshRoleMakeoverSkinOffset(skeleton, GetRoleMakeoverInfo(toned), WornTone());
    }
    RefreshRoleMakeoverSkinOffset(skeleton, makeover, SkeletonDresser::FollowsTone(slot) ? WornTone() : 0);
}

void GameRole::RefreshRoleMakeoverSkinOffset(SkeletonNode* skeleton, MakeoverInfo* makeover, int tone) {
    if (makeover && makeover->has_row()) SkeletonDresser(skeleton).Wear(*makeover->static_makeover(), tone);
}

int GameRole::WornTone() const {
    const MakeoverInfo* body = GetRoleMakeoverInfo(kMakeoverBody);
    // No body, or one whose index is negative, counts as tone 0.
    return body ? std::max(body->GetSubTypeIndex(), 0) : 0;
}

void GameRole::ClearRoleTypeClothSkin(EClothSubType slot) {
    SkeletonDresser(spine_ani()).Release(StaticCloth::formation_type(slot));
}

void GameRole::ClearRoleTypeMakeoverSkin(EMakeoverSubType slot) {
    SkeletonDresser(spine_ani()).Release(StaticMakeover::formation_type(slot));
}

void GameRole::InitRoleClothInfos() {
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        cloth_infos_[slot] = nullptr;
}

void GameRole::ResetRoleClothInfo(EClothSubType slot) {
    if (cloth_infos_.contains(slot)) cloth_infos_[slot] = nullptr;
}

ClothInfo* GameRole::GetRoleClothInfo(EClothSubType slot) const {
    return Worn(cloth_infos_, slot);
}

bool GameRole::ExistRoleClothInfo(const ClothInfo* cloth) const {
    // Null is ruled out first, because empty slots hold null and would match it.
    return cloth &&
           std::ranges::any_of(cloth_infos_, [cloth](const auto& worn) { return worn.second == cloth; });
}

void GameRole::InitRoleMakeoverInfos() {
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
        makeover_infos_[slot] = nullptr;
}

void GameRole::ResetRoleMakeoverInfo(EMakeoverSubType slot) {
    if (makeover_infos_.contains(slot)) makeover_infos_[slot] = nullptr;
}

MakeoverInfo* GameRole::GetRoleMakeoverInfo(EMakeoverSubType slot) const {
    return Worn(makeover_infos_, slot);
}

ERoleBoundingBoxType GameRole::SelectBoundingBox(engine::Vec2 world) const {
    return IsSlotConsit(world, GetSlotName(kRoleBoxCollision)) ? kRoleBoxCollision : kRoleBoxNone;
}

std::string GameRole::GetSlotName(ERoleBoundingBoxType type) {
    return type == kRoleBoxCollision ? "collision" : "";
}

void GameRole::RoleOnDressUp(Callback done) {
    if (spine_ani()) animator_.React(engine::Random::Between(kRoleSpecial1, kRoleSpecial2), std::move(done));
}

void GameRole::RoleOnPass(Callback done) {
    if (!spine_ani()) return;
    PlayRoleAni(kRoleHappy, false, {}, true);
    // The callback is timed from the start of the animation and not tied to its end, so the
    // animation's own callback stays empty. Without a skeleton it never comes.
    if (done) RunLater(this, kPassTime, std::move(done));
}

void GameRole::CopyFrom(engine::Ref* other) {
    GameAniEventObject::CopyFrom(other);
    const auto* source = dynamic_cast<GameRole*>(other);
    if (!source) return;
    // What is worn isn't copied here, nor is a carried node; both roles then point to the same
    // role record.
    role_type_ = source->role_type_;
    role_info_ = source->role_info_;
}

// A mirrored character has the same area as one who isn't.
engine::Rect GameRole::GetObjAreaInWorld() const {
    const SkeletonNode* skeleton = spine_ani();
    if (!skeleton) return GameAniEventObject::GetObjAreaInWorld();
    const engine::Vec2 feet = skeleton->ToWorld();
    const engine::Affine world = skeleton->WorldTransform();  // the shop room is scaled to the screen
    // At a scale of 0.35 the square is 280 wide and its middle 434 above the feet, so it reaches
    // from 294 to 574. Mirroring makes world.a -0.35; without abs() the width would be negative.
    const float width = kAreaSide * std::abs(world.a), height = kAreaSide * world.d;
    return {feet.x - width / 2, feet.y + kAreaHeight * world.d - height / 2, width, height};
}

void GameRole::Clear() {
    // Undressing works through spine_ani(), so it comes before the skeleton is taken out and the
    // base class clears. Without a skeleton the maps are still emptied.
    ClearRoleMakeoverInfos();
    ClearRoleClothInfos();
    if (SkeletonNode* skeleton = spine_ani()) {
        // Whoever is working with it may go on until the frame ends.
        skeleton->Retain();
        skeleton->Autorelease();
        skeleton->RemoveFromParent();
    }
    GameAniEventObject::Clear();
    carried_.Drop();
}
