/*
 * Changes what one slot of a shared skeleton shows, in two ways. Dress-up and dress-down events
 * look up the part's current item, record the change through OutfitReports, dress or release the
 * skeleton and then inform the view. A hit by a tool instead makes one attachment from the part's
 * row visible, with an optional effect and hit frames that are timed here. The attachment side
 * needs RefreshSlot to have filled slot_name_; until then HasSlot is false and the slot is left
 * alone.
 */
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/HitFrames.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Monster/OutfitReports.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/SkeletonDresser.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"

namespace {

enum SlotEvent { kEventSlot = 600, kEventAttachments = 601, kEventAttachmentSelect = 602 };
enum AppearEffect { kFadeIn = 1, kScaleIn = 2, kFadeAndScaleIn = 3, kPop = 4 };

constexpr float kAppearTime = 0.8f;

SpineTools& Tools() {
    return *Common::SharedSpineTools();
}

// Items are numbered from 1 and the list from 0, so item 5 is cloth(4). A missing entry, or one
// without a row, fails the check and gives null, which the callers take as nothing to do.
ClothInfo* ClothOfRow(int id) {
    ClothInfo* cloth = UserInfo::SharedUserInfo()->GetClothList()->cloth(id - 1);
    return GAME_CHECK(cloth && cloth->has_row()) ? cloth : nullptr;
}

MakeoverInfo* MakeoverOfRow(int id) {
    MakeoverInfo* makeover = UserInfo::SharedUserInfo()->GetMakeoverList()->makeover_info(id - 1);
    return GAME_CHECK(makeover && makeover->has_row()) ? makeover : nullptr;
}

}  // namespace

GameSpineSlotMonster* GameSpineSlotMonster::Create() {
    return engine::MakeAutoreleased<GameSpineSlotMonster>();
}

void GameSpineSlotMonster::DressupForCloth() {
    ClothInfo* cloth = ClothOfRow(current_item_id());
    if (!cloth) return;
    RecordCloth(cloth, true);
    SkeletonDresser(spine_ani()).Wear(*cloth->static_cloth());
    TellViewOfCloth(cloth, true);
}

void GameSpineSlotMonster::DressdownForCloth() {
    // A part that wears nothing stops here: testing IsWearing first keeps item 0 from reaching
    // ClothOfRow, where it would ask for index -1.
    ClothInfo* cloth = IsWearing() ? ClothOfRow(current_item_id()) : nullptr;
    if (!cloth) return;
    RecordCloth(cloth, false);
    SkeletonDresser(spine_ani()).Release(cloth->static_cloth()->formation_type());
    TellViewOfCloth(cloth, false);
}

void GameSpineSlotMonster::DressupForMakeover() {
    MakeoverInfo* makeover = MakeoverOfRow(current_item_id());
    if (!makeover) return;
    RecordMakeover(makeover, true);
    const MonsterCollection& parts = *RuntimeInfo::SharedMonsterCollection();
    const EMakeoverSubType slot = parts.GetCellMonsterMakeoverType(monster_type());
    const int tone = RuntimeInfo::SharedPropCollection()->skin_tone();
    // A new body with a tone other than -1 also dresses the nose and eye shadow parts again in
    // that tone. Those that wear nothing ignore the call.
    if (slot == kMakeoverBody && tone != -1)
        for (const EMakeoverSubType toned : {kMakeoverNose, kMakeoverEyeShadow})
            if (auto* part = parts.game_monster_cast<GameSpineSlotMonster>(kFirstMakeoverMonster + toned))
                part->ChangeMakeoverOffset(tone);
    // This call is what puts the new item on the skeleton. A slot that follows the tone gets it
    // with -1 raised to 0, and the others get 0: tone 3 reaches a following slot as 3 and another
    // slot as 0.
    ChangeMakeoverOffset(SkeletonDresser::FollowsTone(slot) ? std::max(tone, 0) : 0);
    TellViewOfMakeover(makeover, true);
}

void GameSpineSlotMonster::DressdownForMakeover() {
    MakeoverInfo* makeover = IsWearing() ? MakeoverOfRow(current_item_id()) : nullptr;
    if (!makeover) return;
    RecordMakeover(makeover, false);
    SkeletonDresser(spine_ani()).Release(makeover->static_makeover()->formation_type());
    TellViewOfMakeover(makeover, false);
}

// Puts the current item on again in the given tone without recording it or telling the view, so
// the body part can call it on other parts.
void GameSpineSlotMonster::ChangeMakeoverOffset(int tone) {
    if (const MakeoverInfo* makeover = IsWearing() ? MakeoverOfRow(current_item_id()) : nullptr)
        SkeletonDresser(spine_ani()).Wear(*makeover->static_makeover(), tone);
}

// A row without the slot event leaves the old name in place, but HasSlot tests the event too and
// still answers false.
void GameSpineSlotMonster::RefreshSlot() {
    if (ExistFsmEvent(kEventSlot)) slot_name_ = TextOf(Parm(kEventSlot));
}

bool GameSpineSlotMonster::HasSlot() const {
    return !slot_name_.empty() && ExistFsmEvent(kEventSlot) && spine_ani() && spine_ani()->slot(slot_name_);
}

// The event's first parameter is not an attachment, so the size is one too many: with 4
// parameters, indexes 0 to 2 are valid. With no parameters the limit is -1 and every index fails.
bool GameSpineSlotMonster::HasAttachment(int index) const {
    return index >= 0 && index < GetAttachmentSize() - 1;
}

std::string GameSpineSlotMonster::AttachmentName(int index) const {
    return TextOf(Parm(kEventAttachments, index + 1));
}

// Plays a whole hit by timer: start at once, sign after 0.4 s and end after 0.8 s, the time also
// given to the fade and scale effects. An index without an attachment raises none of these frames,
// while a missing slot skips only the picture and its effect.
void GameSpineSlotMonster::Appear(int index) {
    if (!HasAttachment(index)) return;
    if (HasSlot()) Tools().UpdateSlotSkin(spine_ani(), slot_name_, AttachmentName(index));
    // There is no animation that would name the frames of the hit.
    const auto frame = [this](StepFrame step) {
        return [this, step] { OnHitEvent(FrameName(kMonsterHitFrames, step)); };
    };
    frame(StepFrame::kStart)();
    RunLater(this, kAppearTime / 2, frame(StepFrame::kSign));
    RunLater(this, kAppearTime, frame(StepFrame::kEnd));
    if (HasSlot()) PlayAppearEffect();
    PlaySound(kMonsterSoundTrigger);
}

void GameSpineSlotMonster::PlayAppearEffect() {
    switch (Parm(kEventSlot, 2)) {
        case kFadeIn:
            return Tools().SlotFadeIn(spine_ani(), slot_name_, kAppearTime, nullptr);
        case kScaleIn:
            return Tools().SlotScaleIn(spine_ani(), slot_name_, kAppearTime, nullptr);
        case kFadeAndScaleIn:
            return Tools().SlotFadeScaleIn(spine_ani(), slot_name_, kAppearTime, nullptr);
        case kPop:
            return Tools().SlotAppearAction(spine_ani(), slot_name_, nullptr, 0, true);
    }
}

void GameSpineSlotMonster::Disappear() {
    if (HasSlot()) Tools().UpdateSlotSkin(spine_ani(), slot_name_, "");
}

bool GameSpineSlotMonster::IsAppear() const {
    return HasSlot() && Tools().IsDisplaySkin(spine_ani(), slot_name_);
}

bool GameSpineSlotMonster::IsAppear(int index) const {
    return HasAttachment(index) && IsAppear() &&
           Tools().GetDisplaySkinName(spine_ani(), slot_name_) == AttachmentName(index);
}

bool GameSpineSlotMonster::IsAttachmentSelect() const {
    return ExistFsmEvent(kEventAttachmentSelect);
}

void GameSpineSlotMonster::GetAttachmentIds(std::vector<int>& string_ids) const {
    if (HasAttachment(0)) static_monster()->GetEventsParmsFromStart(kEventAttachments, 1, string_ids);
}

int GameSpineSlotMonster::GetAttachmentSize() const {
    return static_monster() ? static_monster()->GetEventParmsSize(kEventAttachments) : 0;
}

void GameSpineSlotMonster::ReplaceSkin(ETextureId id) {
    const StaticRes* picture = StaticResTbl::SharedStaticResTbl()->static_res(id);
    if (GAME_CHECK(picture)) ReplaceSkin(picture->res_file());
}

void GameSpineSlotMonster::ReplaceSkin(const std::string& file) {
    if (!HasSlot()) return;
    Tools().SetSlotDefaultSkin(spine_ani(), slot_name_);
    Tools().ReplaceSlotSkin(spine_ani(), file, slot_name_);
    PlaySound(kMonsterSoundTrigger);
}

engine::Vec2 GameSpineSlotMonster::GetWorldPos() const {
    return HasSlot() ? Tools().GetSlotWorldPos(spine_ani(), slot_name_) : GameMonster::GetWorldPos();
}

// The trigger area moves with the slot's position on the skeleton. Without a slot or a trigger
// area the answer comes from GameNegativeObject directly, not from GameMonster.
engine::Rect GameSpineSlotMonster::GetObjAreaInWorld() const {
    return HasSlot() && HasTriggerArea() ? TriggerAreaAt(GetWorldPos())
                                         : GameNegativeObject::GetObjAreaInWorld();
}

bool GameSpineSlotMonster::OnCollision(GamePositiveObject* dragged) {
    return GameMonster::OnCollision(dragged) && OnHit(dragged);
}

bool GameSpineSlotMonster::OnActionMoment() {
    GameMonster::OnActionMoment();
    return false;
}

bool GameSpineSlotMonster::OnHitMoment() {
    if (!GameMonster::OnHitMoment()) return false;
    // Rows with the select event show the attachment at the current skin index; the others show
    // the first one.
    Appear(IsAttachmentSelect() ? cur_refresh_ani_skin_index() : 0);
    PlaySound(kMonsterSoundHit);
    return true;
}

// Also reached from the timers in Appear. The props are notified only at the end frame, and only
// for a row with kEventAgain, after FollowCountedHit has seen that frame.
void GameSpineSlotMonster::OnHitEvent(const std::string& event) {
    const StepFrame frame = FrameOf(kMonsterHitFrames, event);
    FollowCountedHit(frame);
    if (frame == StepFrame::kEnd && ExistFsmEvent(kEventAgain))
        RuntimeInfo::SharedPropCollection()->NotifyMonsterOnHitEnd(this);
}

bool GameSpineSlotMonster::register_fsm() {
    if (!GameMonster::register_fsm()) return false;
    BindRowEvents(this, {
                            {kEventDressUp, &GameSpineSlotMonster::monster_dressup},
                            {kEventDressDown, &GameSpineSlotMonster::monster_dressdown},
                        });
    return true;
}

void GameSpineSlotMonster::monster_dressup(int) {
    monster_type() < kFirstMakeoverMonster ? DressupForCloth() : DressupForMakeover();
}

void GameSpineSlotMonster::monster_dressdown(int) {
    monster_type() < kFirstMakeoverMonster ? DressdownForCloth() : DressdownForMakeover();
}
