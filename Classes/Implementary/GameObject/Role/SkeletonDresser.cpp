/*
 * Changes the pictures on a skeleton. Release takes off what hangs in the slots of one formation
 * sub type. Both forms of Wear call it first, so that nothing of the earlier item is left where
 * the new one has no picture, and then set the new pictures one formation at a time.
 */
#include "Implementary/GameObject/Role/SkeletonDresser.h"

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/SpineFormationTbl.h"
#include "Implementary/GameObject/GameAniObject.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"

void SkeletonDresser::Release(ESpineFormationSubType type) const {
    if (!skeleton_) return;
    std::vector<const SpineFormation*> formations;
    SpineFormationTbl::SharedSpineFormationTbl()->GetSubTypeFormations(type, formations);
    for (const SpineFormation* formation : formations)
        Common::SharedSpineTools()->ReleaseSlotAttachmentSkin(skeleton_, formation->slot_name(),
                                                              formation->attachment_name());
}

void SkeletonDresser::Wear(const StaticCloth& cloth) const {
    if (!skeleton_) return;
    Release(cloth.formation_type());
    // Formation ids and pictures are paired by index, so a row needs a picture entry for each of
    // its formations.
    for (int i = 0; i < std::ssize(cloth.spine_formation_ids()); ++i)
        GameAniObject::RefreshSpineSkin(skeleton_, cloth.spine_formation_id(i), cloth.res_id(i));
}

// The texture table holds one block for each tone, with a row for each make-up of the slot.
void SkeletonDresser::Wear(const StaticMakeover& makeover, int tone) const {
    if (!skeleton_) return;
    // With 5 make-ups of this type, tone 2 gives an offset of 10, and a first picture of 300
    // becomes 310. Tone 0 uses the row's own picture.
    const int offset =
        tone * UserInfo::SharedUserInfo()->GetMakeoverList()->GetMakeoverTypeNum(makeover.makeover_type());
    Release(makeover.formation_type());
    // A picture id of 0 is skipped before the offset is added, or the sum would name some other
    // picture. That slot stays released.
    for (int i = 0; i < std::ssize(makeover.spine_formation_ids()); ++i)
        if (const ETextureId first = makeover.res_id(i))
            GameAniObject::RefreshSpineSkin(skeleton_, makeover.spine_formation_id(i), first + offset);
}
