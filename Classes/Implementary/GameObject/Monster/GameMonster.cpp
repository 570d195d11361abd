/*
 * Ties a node on the screen to a monster's saved info and its static row, and lets the row decide
 * what the part does. Bind looks the info up by type, and from then on events, parameters,
 * animations and sounds are read through static_monster(). Changes of state raise row events,
 * while the animation methods share a started flag that chooses between playing and resuming. Hits
 * run through FollowCountedHit or FollowLastHit, which count them, tell the part that the
 * collision has stopped or is complete, and report the frame to the tool. Clear drops the info
 * again.
 */
#include "Implementary/GameObject/Monster/GameMonster.h"

#include <algorithm>

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/AreaOutline.h"
#include "Implementary/GameObject/Monster/GameGraphicsMonster.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/Monster/GameSkinMonster.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

constexpr int kReverseStep = 10;  // frames
constexpr engine::Color4F kOutlineColor{1, 0, 0, 0.4f};

}  // namespace

GameMonster* GameMonster::Create() {
    return engine::MakeAutoreleased<GameMonster>();
}

// This cast and the two below give null for a part of another class, so callers can use them as a
// test.
GameLivelyMonster* GameMonster::cast_lively_monster(GameMonster* monster) {
    return dynamic_cast<GameLivelyMonster*>(monster);
}

GameGraphicsMonster* GameMonster::cast_graphics_monster(GameMonster* monster) {
    return dynamic_cast<GameGraphicsMonster*>(monster);
}

GameSkinMonster* GameMonster::cast_skin_monster(GameMonster* monster) {
    return dynamic_cast<GameSkinMonster*>(monster);
}

void GameMonster::InitMonster(EGameMonsterType type, engine::ImageBox* image, bool remember) {
    Bind(type, image, remember);
}

void GameMonster::InitMonster(EGameMonsterType type, engine::Armature* armature, bool remember) {
    Bind(type, armature, remember);
}

void GameMonster::InitMonster(EGameMonsterType type, engine::SkeletonNode* skeleton, bool remember) {
    Bind(type, skeleton, remember);
}

// All InitMonster overloads end here. The info is fetched anew from the user's list by type, so a
// part can be bound to another node or type later.
void GameMonster::Bind(EGameMonsterType type, engine::Node* node, bool remember) {
    InitNegativeObj(node, remember);
    monster_type_ = type;
    monster_info_ = UserInfo::SharedUserInfo()->GetMonsterList()->monster(type);
}

// Null for an unbound part, and the queries below build on that: no event exists, Parm gives -1,
// EveryParm is empty and the animation id is 0.
const StaticMonster* GameMonster::static_monster() const {
    return monster_info_ ? monster_info_->static_monster() : nullptr;
}

int GameMonster::current_item_id() const {
    return monster_info_ ? monster_info_->current_game_res_id() : -1;
}

void GameMonster::set_current_item_id(int id) {
    if (monster_info_) monster_info_->set_current_game_res_id(id);
}

bool GameMonster::ExistFsmEvent(int event_id) const {
    return static_monster() && static_monster()->ExistEventId(event_id);
}

int GameMonster::Parm(int event_id, int index) const {
    return static_monster() ? static_monster()->GetEventParm(event_id, index) : -1;
}

// Takes the first parameter of every list under the event, so one event can name several parts or
// props.
std::vector<int> GameMonster::EveryParm(int event_id) const {
    return static_monster() ? static_monster()->GetEventsParm(event_id, 1) : std::vector<int>();
}

EAniId GameMonster::ani_id(EMonsterAniType type) const {
    return static_monster() ? static_monster()->ani_id(type) : 0;
}

void GameMonster::PlaySound(EMonsterSoundType type) const {
    if (static_monster()) Common::SharedAudio()->PlayEffect(static_monster()->sound_id(type));
}

bool GameMonster::IsMonsterCanCollision(GameProp*) {
    return !is_sleeping_ && !CheckBlocked();
}

// A part that waits for a prop's trigger also counts as complete while it is merely ready, since
// there is nothing to do to it yet.
bool GameMonster::IsMonsterStateComplete(GameProp*) {
    return IsOnDone() || (IsOnReady() && ExistFsmEvent(kEventTriggeredByProp));
}

// Rows store the prop type plus one: a prop of type 4 is matched by a parameter of 5.
bool GameMonster::IsPropCanTriggerMonster(const GameProp* prop) const {
    return prop && std::ranges::count(EveryParm(kEventTriggeredByProp), prop->item_type() + 1) > 0;
}

bool GameMonster::IsHitDone() const {
    return monster_info_ && monster_info_->IsHitDone();
}

void GameMonster::HitOnce() {
    if (monster_info_) monster_info_->HitOnce();
}

// One active or triggered part from the list is enough to block this one. Ids for which no part is
// found are skipped.
bool GameMonster::CheckBlocked() const {
    for (const int id : EveryParm(kEventBlockedBy)) {
        const GameMonster* other = MonsterOfRow(id);
        if (other && other->IsInTheWay()) return true;
    }
    return false;
}

// Without an animation of this type nothing happens, and the node isn't even made visible. Reverse
// wins over resuming. After StartAni and EndAni a second StartAni resumes; after OnStopAni it
// plays from the start.
void GameMonster::StartAni(EMonsterAniType type, bool reverse) {
    if (ani_id(type) == 0) return;
    SetVisible(true);
    if (reverse) {
        OnChangeReverseAni(type, kReverseStep);
    } else if (ani_started_) {
        OnResumeAni(type);
    } else {
        OnPlayAni(type);
    }
}

// An animation started by this class is only paused and keeps its flag, which is what lets
// StartAni resume it; any other is stopped.
void GameMonster::EndAni() {
    if (ani_started_) {
        OnPauseAni();
    } else {
        OnStopAni();
    }
}

bool GameMonster::OnPlayAni(EMonsterAniType type) {
    current_ani_type_ = type;
    ani_started_ = true;
    return PlayAni(ani_id(type));
}

void GameMonster::OnChangeReverseAni(EMonsterAniType type, int step) {
    current_ani_type_ = type;
    ani_started_ = true;
    PlayReverseAni(ani_id(type), step);
}

void GameMonster::OnResumeAni(EMonsterAniType type) {
    current_ani_type_ = type;
    ResumeAni(ani_id(type));
}

// Clears the flag and the type together, so current_ani_type() names no animation after a stop.
void GameMonster::OnStopAni() {
    StopAni();
    ani_started_ = false;
    current_ani_type_ = -1;
}

void GameMonster::RefreshImgRes(ETextureId id) {
    LoadPicture(image_node(), id);
}

// If the picture has no row, the old picture and opacity stay. Otherwise the opacity is restored,
// since a part that starts transparent would keep its new picture unseen.
void GameMonster::LoadPicture(engine::ImageBox* image, ETextureId id) {
    const StaticRes* picture = StaticResTbl::SharedStaticResTbl()->static_res(id);
    if (!GAME_CHECK(picture)) return;
    SetOpacity(255);
    SetPicture(image, picture);
}

// The index counts from 0 and parameters from 1, so index 2 reads the third picture.
void GameMonster::RefreshImgResEvent(int index) {
    if (ExistFsmEvent(kEventPictures)) RefreshImgRes(Parm(kEventPictures, index + 1));
}

void GameMonster::RefreshAniResForEvent(int index) {
    // Stored before any check, so that later calls with cur_refresh_ani_skin_index() can apply the
    // same display again.
    cur_refresh_ani_skin_index_ = index;
    if (!static_monster() || index < 0) return;  // none was chosen yet
    // In each list element 1 names the bone and the displays begin at element 2, so index 0 reads
    // element 2 and index 3 reads element 5. A list too short for the index is skipped.
    for (const std::vector<int>& bone : static_monster()->GetEvents(kEventDisplays))
        if (GAME_CHECK(HasIndex(bone, index + 2))) RefreshAniRes(TextOf(bone[1]), bone[index + 2]);
}

// The info is shared and not duplicated, so hits counted on either part show on both. The
// animation state and the chosen display aren't copied.
void GameMonster::CopyFrom(engine::Ref* other) {
    GameNegativeObject::CopyFrom(other);
    const auto* source = dynamic_cast<GameMonster*>(other);
    if (!source) return;
    monster_type_ = source->monster_type_;
    monster_info_ = source->monster_info_;
    is_sleeping_ = source->is_sleeping_;
}

// A rectangle equal to the default one means that the row sets no area.
bool GameMonster::HasTriggerArea() const {
    return static_monster() && static_monster()->trigger_rect() != engine::Rect{};
}

// Call it only when HasTriggerArea() is true, because the row is used without a check. The offset
// scales along with the size: at world (300, 200) with scale 0.5, an area of (-40, 20, 80, 60)
// becomes (280, 210, 40, 30).
engine::Rect GameMonster::TriggerAreaAt(engine::Vec2 world) const {
    const engine::Rect area = static_monster()->trigger_rect();
    const engine::Vec2 scale = initial_scale();
    return {world.x + area.x * scale.x, world.y + area.y * scale.y, area.width * scale.x,
            area.height * scale.y};
}

engine::Rect GameMonster::GetObjAreaInWorld() const {
    return HasTriggerArea() ? TriggerAreaAt(GetWorldPosAR()) : GameNegativeObject::GetObjAreaInWorld();
}

// Starts afresh: the next StartAni plays from the beginning, and the info is reset before the
// initial display and bone pictures are raised.
void GameMonster::Ready() {
    GameNegativeObject::Ready();
    ani_started_ = false;
    if (monster_info_) monster_info_->Reset();
    HandleFsmEvent(kEventInitialDisplay);
    HandleFsmEvent(kEventBonePictures);
}

// The idle animation starts first because StartAni makes the node visible; the row's events then
// adjust what is shown.
void GameMonster::Active() {
    GameNegativeObject::Active();
    StartAni(kMonsterAniIdle, false);
    HandleFsmEvent(kEventTouchBone);
    HandleFsmEvent(kEventInitialTransparent);
    HandleFsmEvent(kEventAdjustBones);
    AddAreaOutline(*this, kOutlineColor);
}

// Without its info the part answers every row query with nothing until it is bound again. The
// sleeping flag and the chosen display index are kept.
void GameMonster::Clear() {
    GameNegativeObject::Clear();
    monster_info_ = nullptr;
    monster_type_ = -1;
    ani_started_ = false;  // the next node has nothing to resume
}

// Active raises this event once; here it is raised again after every loop of the idle animation.
void GameMonster::OnIdleEvent(MovementEvent type) {
    if (type == MovementEvent::kLoopComplete) HandleFsmEvent(kEventAdjustBones);
}

// The sound is played only if the base class accepts the hit; triggers work the same way.
bool GameMonster::OnHitMoment() {
    if (!GameNegativeObject::OnHitMoment()) return false;
    PlaySound(kMonsterSoundHit);
    return true;
}

bool GameMonster::OnTriggerMoment() {
    if (!GameNegativeObject::OnTriggerMoment()) return false;
    PlaySound(kMonsterSoundTrigger);
    return true;
}

// Doesn't ask the base class, so unlike the hit and trigger moments it always plays its sound and
// returns true.
bool GameMonster::OnDoneMoment() {
    PlaySound(kMonsterSoundDone);
    return true;
}

// The hit is counted before IsHitDone is asked. With three hits needed, the first two sign frames
// call OnCollisionStop and then OnCollisionComplete, the third only the latter; the end frames
// lead to idle, idle and done. The tool is told last, on the start frame too.
void GameMonster::FollowCountedHit(StepFrame frame) {
    if (frame == StepFrame::kSign) {
        HitOnce();
        if (!IsHitDone()) OnCollisionStop();
        OnCollisionComplete();
        HandleFsmEvent(kEventHitSign);
    }
    if (frame == StepFrame::kEnd) IsHitDone() ? OnDone() : OnIdle();
    ReportFrameToTool(current_target(), frame);
}

// The collision is completed at the end frame and not at the sign, and the part is done whatever
// the count says.
void GameMonster::FollowLastHit(StepFrame frame) {
    if (frame == StepFrame::kSign) HitOnce();
    if (frame == StepFrame::kEnd) {
        OnCollisionComplete();
        OnDone();
    }
    ReportFrameToTool(current_target(), frame);
}

void GameMonster::state_done_enter(BaseState* state) {
    GameNegativeObject::state_done_enter(state);
    HandleFsmEvent(kEventDone);
}
