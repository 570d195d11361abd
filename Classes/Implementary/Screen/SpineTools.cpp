/*
 * Creates and plays skeleton nodes and changes the pictures, scale and alpha of single slots.
 * Calls by id look up the table's row and pass its names to the overload for strings.
 * ReplaceSlotAttachmentSkin and ReleaseSlotAttachmentSkin work as a pair on the spine texture
 * cache, while ReplaceSlotSkin takes its picture from the main one. The entrances share
 * PrepareEntrance, put the slot at its starting values and run a sequence on the node that ends
 * with the callback.
 */
#include "Implementary/Screen/SpineTools.h"

#include "engine/base/Check.h"
#include "engine/graphics/TextureCache.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Screen/Shared/PlaceAnimation.h"
#include "Shared/Services/ScaleSteps.h"
#include "Shared/Services/Singleton.h"
#include "Shared/Tools/SpineAction.h"
#include "Shared/Tools/SpineCache.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

// The mixed rows play on track 0 as well, so a call of either kind takes over from the other.
constexpr int kTrack = 0;

const Ani* Row(EAniId id) {
    return AniTbl::SharedAniTbl()->ani(id);
}

// The slot of an entrance, its node stopped and shown; null when something is missing.
SkeletonSlot* PrepareEntrance(SkeletonNode* node, const std::string& name, Caller caller = {}) {
    SkeletonSlot* slot = node ? node->slot(name) : nullptr;
    if (!caller.Check(slot)) return nullptr;
    // An entrance still under way would go on changing the slot. All actions of the node stop,
    // also those for its other slots, along with the callbacks they had yet to make. A missing
    // slot has returned before this and leaves the node as it was.
    node->StopAllActions();
    node->SetVisible(true);
    return slot;
}

}  // namespace

SpineTools* SpineTools::SharedSpineTools() {
    return Singleton<SpineTools>::Shared();
}

void SpineTools::PurgeSpineTools() {
    Singleton<SpineTools>::Purge();
}

SkeletonNode* SpineTools::AddAnimation(EAniId id, Node* parent, Vec2 position, bool use_cache) {
    const Ani* row = Row(id);
    // Only a missing row is a failed check; a row of another type gives null quietly.
    if (!GAME_CHECK(row) || row->type() != kAniSkeleton) return nullptr;
    return AddAnimation(row->ani_file_path(), row->ani_file_name(), parent, id, position, use_cache);
}

SkeletonNode* SpineTools::AddAnimation(const std::string& skeleton_file, const std::string& atlas_file,
                                       Node* parent, int tag, Vec2 position, bool use_cache) {
    if (!GAME_CHECK(parent)) return nullptr;
    SkeletonNode* node = use_cache ? SpineCache::SharedSpineCache()->AddSpineAni(skeleton_file, atlas_file)
                                   : SkeletonNode::Create(skeleton_file, atlas_file);
    return GAME_CHECK(node) ? PlaceAnimation(node, parent, tag, position) : nullptr;
}

SkeletonNode* SpineTools::AddAnimationAndPlay(EAniId id, Node* parent, Vec2 position, bool use_cache) {
    SkeletonNode* node = AddAnimation(id, parent, position, use_cache);
    if (node) PlayAnimation(node, id, nullptr, nullptr, nullptr, nullptr, true);
    return node;
}

bool SpineTools::PlayAnimation(SkeletonNode* node, const std::string& animation, TrackListener start,
                               TrackListener end, CompleteListener complete, EventListener event, bool loop) {
    if (!GAME_CHECK(node)) return false;
    // The listeners are set before the animation, so that they are in place when it starts.
    if (start) node->SetStartListener(std::move(start));
    if (end) node->SetEndListener(std::move(end));
    if (complete) node->SetCompleteListener(std::move(complete));
    if (event) node->SetEventListener(std::move(event));
    node->SetVisible(true);
    // The listeners and the visibility have changed by now, and a false from here doesn't undo
    // them.
    return node->SetAnimation(kTrack, animation, loop);
}

bool SpineTools::PlayAnimation(SkeletonNode* node, EAniId id, TrackListener start, TrackListener end,
                               CompleteListener complete, EventListener event, bool loop) {
    const Ani* row = Row(id);
    // A missing row gives false before the node is touched.
    return row && PlayAnimation(node, row->ani_name(), std::move(start), std::move(end), std::move(complete),
                                std::move(event), loop);
}

// Leaves the visibility alone; a caller that wants the node gone has to hide it.
void SpineTools::StopAnimation(SkeletonNode* node) {
    if (!node) return;
    node->ClearTracks();
    node->SetStartListener(nullptr);
    node->SetEndListener(nullptr);
    node->SetCompleteListener(nullptr);
    node->SetEventListener(nullptr);
}

float SpineTools::GetAnimationDuration(SkeletonNode* node, const std::string& animation) const {
    return node ? node->AnimationDuration(animation) : 0;
}

float SpineTools::GetAnimationDuration(SkeletonNode* node, EAniId id) const {
    const Ani* row = Row(id);
    return row ? GetAnimationDuration(node, row->ani_name()) : 0;
}

bool SpineTools::UpdateSlotSkin(SkeletonNode* node, const std::string& slot, const std::string& attachment) {
    // Picks another attachment by its name and loads no picture, unlike the two Replace methods.
    return GAME_CHECK(node) && node->skeleton().Show(slot, attachment);
}

bool SpineTools::ReplaceSlotAttachmentSkin(SkeletonNode* node, const std::string& slot,
                                           const std::string& attachment, const std::string& image_file) {
    if (!GAME_CHECK(node)) return false;
    Texture* picture = SpineTextureCache::SharedSpineTextureCache()->Add(image_file);
    // The picture is checked first, so a file that gives none leaves the slot dressed as it was.
    return GAME_CHECK(picture) && node->SwapPicture(slot, attachment, picture);
}

void SpineTools::ReleaseSlotAttachmentSkin(SkeletonNode* node, const std::string& slot,
                                           const std::string& attachment) {
    if (!GAME_CHECK(node)) return;
    SpineTextureCache* cache = SpineTextureCache::SharedSpineTextureCache();
    // Looks at the picture before taking it off: one that this cache doesn't hold stays on the
    // slot.
    if (cache->Holds(node->PictureOf(slot, attachment)))
        cache->RemoveTexture(node->TakePicture(slot, attachment));
}

bool SpineTools::IsDisplaySkin(SkeletonNode* node, const std::string& name) const {
    const SkeletonSlot* slot = GetSlot(node, name);
    // GetSlot has already reported a null node; testing it first keeps the check on the slot from
    // reporting it again.
    return node && GAME_CHECK(slot) && slot->attachment;
}

std::string SpineTools::GetDisplaySkinName(SkeletonNode* node, const std::string& name) const {
    const SkeletonSlot* slot = GetSlot(node, name);
    return slot && slot->attachment ? slot->attachment->name : "";
}

bool SpineTools::ReplaceSlotSkin(SkeletonNode* node, const std::string& image_file, const std::string& slot) {
    const std::string shown = GetDisplaySkinName(node, slot);
    // A slot that shows nothing has no attachment to dress. Then the file isn't loaded, and the
    // null picture fails the check below.
    Texture* picture = shown.empty() ? nullptr : TextureCache::Main().Add(image_file);
    return GAME_CHECK(picture) && node->SwapPicture(slot, shown, picture);
}

void SpineTools::SetSlotDefaultSkin(SkeletonNode* node, const std::string& name) {
    if (const SkeletonSlot* slot = GetSlot(node, name)) node->skeleton().Show(name, slot->data->attachment);
}

void SpineTools::SlotAppearAction(SkeletonNode* node, const std::string& name, Callback callback, float delay,
                                  bool keep_scale) {
    SkeletonSlot* slot = PrepareEntrance(node, name);
    if (!slot) return;
    // Read before the next line sets the bone to 0, or there would be no scale left to keep. With
    // keep_scale a bone at 1.2 hands 1.2 to the steps, else they get 1.
    const Vec2 scale = keep_scale ? GetSlotScale(slot) : Vec2{1, 1};
    SetSlotScale(slot, {0, 0});
    // The function makes the action for a step, so that the steps scale the slot's bone and not
    // the whole node.
    Action* pop = RunScaleSteps(kPopSteps, kPopTime, scale, [slot](float seconds, float x, float y) {
        return SlotScaleTo::Create(slot, seconds, x, y);
    });
    // The scale is 0 already, so the slot stays unseen during the delay. Without a delay the first
    // entry is null.
    node->RunAction(Sequence({delay > 0 ? Delay(delay) : nullptr, pop, Call(std::move(callback))}));
}

void SpineTools::SlotFadeIn(SkeletonNode* node, const std::string& name, float duration, Callback callback) {
    SkeletonSlot* slot = PrepareEntrance(node, name);
    if (!slot) return;
    // Set at once and not by the action, so the slot doesn't show at full alpha before the fade
    // begins.
    SetSlotAlpha(slot, 0);
    // The leading :: picks the action class; the bare name would mean this method.
    node->RunAction(Sequence({::SlotFadeIn::Create(slot, duration), Call(std::move(callback))}));
}

void SpineTools::SlotScaleIn(SkeletonNode* node, const std::string& name, float duration, Callback callback) {
    SkeletonSlot* slot = PrepareEntrance(node, name);
    if (!slot) return;
    SetSlotAlpha(slot, 0);
    SetSlotScale(slot, {0, 0});
    // Alpha returns as the first step, while the scale is still 0, so the slot is seen growing at
    // full alpha and not fading in.
    node->RunAction(Sequence({Call([this, slot] { SetSlotAlpha(slot, 1); }),
                              SlotScaleTo::Create(slot, duration, 1, 1), Call(std::move(callback))}));
}

void SpineTools::SlotFadeScaleIn(SkeletonNode* node, const std::string& name, float duration,
                                 Callback callback) {
    SkeletonSlot* slot = PrepareEntrance(node, name);
    if (!slot) return;
    SetSlotAlpha(slot, 0);
    SetSlotScale(slot, {0, 0});
    // Fade and growth run side by side over the same duration, and the callback waits for both.
    node->RunAction(
        Sequence({Spawn({::SlotFadeIn::Create(slot, duration), SlotScaleTo::Create(slot, duration, 1, 1)}),
                  Call(std::move(callback))}));
}

SkeletonBone* SpineTools::GetBone(SkeletonNode* node, const std::string& bone) const {
    return GAME_CHECK(node) ? node->bone(bone) : nullptr;
}

// A null node is a failed check. A name that isn't found is left to the caller: IsDisplaySkin
// reports it, while GetSlotWorldPos falls back on the node's origin.
SkeletonSlot* SpineTools::GetSlot(SkeletonNode* node, const std::string& slot) const {
    return GAME_CHECK(node) ? node->slot(slot) : nullptr;
}

Vec2 SpineTools::GetSlotWorldPos(SkeletonNode* node, const std::string& name) const {
    const SkeletonSlot* slot = GetSlot(node, name);
    if (!node) return {};
    // With the node at (100, 50) and the bone at (10, 20) the result is (110, 70), even when the
    // node is scaled by 2. Without the slot it is (100, 50).
    const Vec2 origin = node->ToWorld();
    // The bone's way is added as it is, whatever the node's own scale and rotation.
    return slot ? origin + Vec2{slot->bone->world_x(), slot->bone->world_y()} : origin;
}

Vec2 SpineTools::GetSlotScale(const SkeletonSlot* slot) const {
    return slot ? Vec2{slot->bone->scale_x, slot->bone->scale_y} : Vec2{1, 1};
}

void SpineTools::SetSlotScale(SkeletonSlot* slot, Vec2 scale) const {
    if (!slot) return;
    slot->bone->scale_x = scale.x;
    slot->bone->scale_y = scale.y;
}

void SpineTools::SetSlotAlpha(SkeletonSlot* slot, float alpha) const {
    // Only the fourth component changes, so a tint in the other three is kept.
    if (slot) slot->color[3] = alpha;
}
