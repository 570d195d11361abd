/*
 * Ties a prop to its row, save info, node and lock, and lets the row's events decide which touches
 * it takes and what it does to a target. InitProp has to come before the rest, because the row is
 * reached through the save info, and Clear cuts that link again. A touch must pass the lock, the
 * condition and the row before the base sees it. While the prop moves, CheckTarget looks for a
 * part it meets, HandleCheckTarget hits or triggers that part, and CollisionTargetComplete records
 * the outcome. The shared prop collection is locked on touch and unlocked when the release ends.
 */
#include "Implementary/GameObject/Prop/GameProp.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

// A touched prop at 100000 is drawn over its group's foreground picture at 100.
constexpr int kForegroundZ = 100, kTopZ = 100000;

}  // namespace

void GameProp::InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node, bool remember) {
    InitPositiveObj(widget, remember);
    if (widget) widget->StopAllActions();
    Bind(type, lock_node);
}

void GameProp::InitProp(EGamePropType type, engine::Armature* armature, engine::Node* lock_node,
                        bool remember) {
    InitPositiveObj(armature, remember);
    Bind(type, lock_node);
}

void GameProp::Bind(EGamePropType type, engine::Node* lock_node) {
    item_type_ = type;
    // Has to be set before the targets are filled, since static_prop() reads the row through it.
    prop_info_ = UserInfo::SharedUserInfo()->GetItemList()->item(type);
    InitTargetsInfo();  // a prop that is activated in this frame never gets ready
    lock_.Bind(lock_node);
    const engine::Node* group = node() ? node()->parent() : nullptr;
    if (engine::Node* foreground = group ? group->ChildByName("Image_fg") : nullptr)
        foreground->SetZ(kForegroundZ);
    HideFuulfilSign();
}

// An unbound prop has no row. It then answers no event of its own row and gives -1 for parameters
// and sounds.
const StaticProp* GameProp::static_prop() const {
    return prop_info_ ? prop_info_->static_prop() : nullptr;
}

void GameProp::Sleep() {
    SetVisible(false);
}

// Sleep leaves the prop where it was, so waking also brings it home.
void GameProp::Awake() {
    SetVisible(true);
    GoInitialPos();
}

bool GameProp::ExistFsmEvent(int event_id) const {
    return static_prop() && static_prop()->ExistEventId(event_id);
}

int GameProp::Parm(int event_id) const {
    return static_prop() ? static_prop()->GetEventParm(event_id, 1) : -1;
}

EAudioId GameProp::sound_id(EItemSoundType type) const {
    return static_prop() ? static_prop()->sound_id(type) : -1;
}

void GameProp::PlaySound(EItemSoundType type, bool remember) const {
    Common::SharedAudio()->PlayEffect(sound_id(type), remember);
}

void GameProp::InitTargetsInfo() {
    if (static_prop()) targets_.Fill(*static_prop());
}

void GameProp::ResetTargetInfo(EGameObjectType type, int id) {
    if (PropTargetInfo* entry = targets_.Find(type, id)) entry->Reset();
}

// The part is looked up by the id of its own row; null, another kind of object or a part without a
// row gives null.
PropTargetInfo* GameProp::GetTargetInfo(const GameNegativeObject* object) {
    const auto* part = dynamic_cast<const GameMonster*>(object);
    return part && part->static_monster() ? targets_.Find(kObjectMonster, part->static_monster()->cls_id())
                                          : nullptr;
}

void GameProp::ResetSlotTarget() {
    ResetTargetsInfo();
    auto* cell = dynamic_cast<GameCellsProp*>(this);
    for (const int id : targets_.monster_ids()) {
        auto* part = MonsterOfRow<GameSpineSlotMonster>(id);
        if (!part) continue;
        // Settles whether the part is active for the present role, which the sleep check below
        // depends on.
        part->HandleActiveByAssignedRole();
        if (cell) {
            cell->DressDown();
            cell->DressupDefault();
        } else {
            // A sleeping part has nothing to be done to it, so it counts as clear and does not
            // hold up the rest. This is read before Disappear touches the part.
            targets_.Find(kObjectMonster, id)->set_is_clear(part->is_sleeping());
            part->Disappear();
        }
    }
}

// Only a cells prop with model parts among its targets can do this. Showing puts the item of the
// current icon back on.
void GameProp::SetPropTargetsDisplay(bool show) {
    auto* cell = dynamic_cast<GameCellsProp*>(this);
    if (!cell || targets_.monster_ids().empty()) return;
    if (show) {
        cell->DressUp(cell->ItemIdAt(cell->current_icon_index()), cell->current_icon_index(), true);
    } else {
        cell->DressDown();
    }
}

bool GameProp::IsPropCheckOnHit() const {
    // The qualified call passes by the override in GameHandlerProp, which would also accept the
    // event from the second row.
    return GameProp::ExistFsmEvent(kEventHits);
}

bool GameProp::IsPropCheckOnTrigger() const {
    return GameProp::ExistFsmEvent(kEventTriggers);
}

// A prop already in a collision, or a blocked one, finds nothing, so one target is dealt with at a
// time.
PropTargetInfo* GameProp::CheckTarget() {
    return is_collision() || CheckBlocked() ? nullptr : targets_.Collide(*this);
}

void GameProp::HandleCheckTarget(const PropTargetInfo* target) {
    if (!target || (!IsPropCheckOnHit() && !IsPropCheckOnTrigger())) return;
    GameMonster* part = GAME_CHECK(target->type() == kObjectMonster) ? MonsterOfRow(target->id()) : nullptr;
    // Hitting wins: a row that lists both kEventHits and kEventTriggers never triggers from here.
    if (IsPropCheckOnHit()) {
        OnHit(part);
    } else {
        OnTrigger(part);
    }
}

void GameProp::HandleCheckTarget() {
    HandleCheckTarget(CheckTarget());
}

void GameProp::CollisionTargetComplete(GameNegativeObject* target) {
    PropTargetInfo* entry = GetTargetInfo(target);
    if (!entry) return;
    // The contact is over even if the part needs more work. The target becomes clear only when the
    // part calls its logic complete for this prop.
    entry->set_is_collision(false);
    // The cast holds because GetTargetInfo finds an entry only for a GameMonster.
    if (!static_cast<GameMonster*>(target)->IsMonsterLogicComplete(this)) return;
    entry->set_is_clear(true);
    EnterMonsterCountTips();
}

// Used on activation, where the lock of an owned item is simply hidden; RefreshUnlockInfo fades it
// out instead.
void GameProp::SetLockInfo() {
    if (static_prop()) lock_.HideIfOwned(static_prop()->shop_item_id());
}

void GameProp::RefreshUnlockInfo() {
    if (static_prop()) lock_.FadeIfOwned(static_prop()->shop_item_id());
}

bool GameProp::CheckPropLock() {
    if (!lock_.shown()) return false;
    if (static_prop()) lock_.OfferToBuy(static_prop()->shop_item_id(), GetWorldPosAR());
    return true;
}

// The prop's own order counts only among its siblings, so its group is raised as well to bring it
// over the other groups.
void GameProp::OnTouchUpdateZOrder() {
    GoZOrder(kTopZ);
    if (node() && node()->parent()) node()->parent()->SetZ(kTopZ);
}

void GameProp::OnReleaseUpdateZOrder() {
    GoInitialZOrder();
    // The group's earlier order is not remembered, so groups are expected to rest at 0.
    if (node() && node()->parent()) node()->parent()->SetZ(0);
}

// Types start at zero and rows at one: type 0 is row 1.
GameMonster* GameProp::monster_widget(EGameMonsterType type) {
    return MonsterOfRow(type + 1);
}

engine::ImageBox* GameProp::monster_img(EGameMonsterType type) {
    return engine::As<engine::ImageBox>(monster_ui(type));
}

engine::Widget* GameProp::monster_ui(EGameMonsterType type) {
    const GameMonster* part = monster_widget(type);
    return part ? part->widget_node() : nullptr;
}

engine::Armature* GameProp::monster_ani(EGameMonsterType type) {
    const GameMonster* part = monster_widget(type);
    return part ? part->armature() : nullptr;
}

// Takes over the type and save info but neither lock nor targets. The copy fills its targets from
// the row when it gets ready.
void GameProp::CopyFrom(engine::Ref* other) {
    GamePositiveObject::CopyFrom(other);
    const auto* source = dynamic_cast<GameProp*>(other);
    if (!source) return;
    item_type_ = source->item_type_;
    prop_info_ = source->prop_info_;
}

// Starts a new round: saved progress is reset and the targets are filled from the row again.
void GameProp::Ready() {
    GamePositiveObject::Ready();
    if (prop_info_) prop_info_->Reset();
    InitTargetsInfo();
    HideFuulfilSign();
}

void GameProp::Active() {
    GamePositiveObject::Active();
    HandleFsmEvent(kEventTouchBone);
    HandleFsmEvent(kEventInitialHide);
    SetLockInfo();
}

// The base goes first, while the row can still be asked for events; afterwards static_prop() is
// null.
void GameProp::Clear() {
    GamePositiveObject::Clear();
    lock_.Bind(nullptr);
    item_type_ = -1;
    prop_info_ = nullptr;
}

bool GameProp::UserTouchBegin(int touch_id, engine::Vec2 location) {
    // The order shows to the player: a locked prop offers its purchase before anything else, and
    // an unmet condition makes the earlier prop hop. A row without the touch event is turned away
    // silently, after both.
    if (CheckPropLock() || !IsConditionPropComplete() || !ExistFsmEvent(kEventTouchBegin)) return false;
    if (!GamePositiveObject::UserTouchBegin(touch_id, location)) return false;
    if (IsOnControl()) RuntimeInfo::SharedPropCollection()->set_current_game_prop(this);
    return true;
}

bool GameProp::UserTouchMove(int touch_id, engine::Vec2 location) {
    return ExistFsmEvent(kEventTouchMove) && GamePositiveObject::UserTouchMove(touch_id, location);
}

bool GameProp::UserTouchEnd(int touch_id, engine::Vec2 location) {
    return ExistFsmEvent(kEventTouchEnd) && GamePositiveObject::UserTouchEnd(touch_id, location);
}

bool GameProp::UserTouchCancelled(int touch_id, engine::Vec2 location) {
    // Asks for the begin event, not the end event, so a prop that could take a touch also hears of
    // its cancelling.
    return ExistFsmEvent(kEventTouchBegin) && GamePositiveObject::UserTouchCancelled(touch_id, location);
}

bool GameProp::OnTouchMoment() {
    if (!GamePositiveObject::OnTouchMoment()) return false;
    PlaySound(kItemSoundTouch, true);
    OnTouchUpdateZOrder();
    OnTouchShowTips();
    EnterMonsterCountTips();
    // Holds until one of the OnReleaseEvent overloads unlocks the props again.
    RuntimeInfo::SharedPropCollection()->LockProps(item_type_);
    return true;
}

bool GameProp::OnHitMoment() {
    if (!GamePositiveObject::OnHitMoment()) return false;
    Common::SharedAudio()->PlayEffectAutoSaveLoop(sound_id(kItemSoundHit));
    return true;
}

bool GameProp::OnTriggerMoment() {
    if (!GamePositiveObject::OnTriggerMoment()) return false;
    PlaySound(kItemSoundTrigger);
    return true;
}

bool GameProp::OnReleaseMoment() {
    if (!GamePositiveObject::OnReleaseMoment()) return false;
    // These sounds may be looping, so they are stopped before the release sound starts.
    for (const EItemSoundType type : {kItemSoundTouch, kItemSoundHit, kItemSoundTrigger})
        Common::SharedAudio()->StopLoopEffect(sound_id(type));
    PlaySound(kItemSoundRelease);
    OnReleaseUpdateZOrder();
    OnReleaseHideTips();
    ExitMonsterCountTips();
    return true;
}

void GameProp::OnReleaseEvent(MovementEvent type) {
    GamePositiveObject::OnReleaseEvent(type);
    // With an animation the props stay locked until it has played to its end; the overload without
    // an event unlocks them at once.
    if (type == MovementEvent::kComplete) RuntimeInfo::SharedPropCollection()->UnLockProps();
}

void GameProp::OnReleaseEvent() {
    GamePositiveObject::OnReleaseEvent();
    RuntimeInfo::SharedPropCollection()->UnLockProps();
}

void GameProp::state_done_enter(BaseState* state) {
    GamePositiveObject::state_done_enter(state);
    HandleFsmEvent(kEventComplete);
}
