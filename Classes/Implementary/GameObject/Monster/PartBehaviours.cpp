// What every model part does at the events that its row lists.
#include "engine/scene/Sprite.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticMonsterTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"

namespace {

constexpr float kRoomCheckDelay = 0.5f;
constexpr char kRayBone[] = "ray_line_left";
constexpr engine::Vec2 kAdjustedBonePlace{150, 150}, kRayBonePlace{300, 150};

}  // namespace

// The base goes first, because the bindings below rely on the machine that its success stands for;
// when it fails, nothing is bound and the failure is passed on.
bool GameMonster::register_fsm() {
    if (!GameNegativeObject::register_fsm()) return false;
    BindRowEvents(this, {
                            {kEventTouchBone, &GameMonster::event_monster_ani_on_touch},
                            {kEventInitialHide, &GameMonster::event_monster_initial_hide},
                            {kEventInitialTransparent, &GameMonster::event_monster_initial_transparent},
                            {kEventAlwaysShow, &GameMonster::event_monster_always_show},
                            {kEventCopyFrom, &GameMonster::event_monster_copy_from_monster},
                            {kEventRefreshOther, &GameMonster::event_monster_refresh_monster_img},
                            {kEventInitialDisplay, &GameMonster::event_monster_initial_refresh_ani},
                            {kEventAdjustBones, &GameMonster::event_monster_adjust_bone_pos},
                            {kEventBonePictures, &GameMonster::event_monster_replace_bone_res},
                        });
    // For every row.
    fsm()->state_info().AddEventInfo(kEventDone, this, &GameMonster::event_monster_execute_monster_donelogic);
    return true;
}

// The room check is put off by half a second and tied to this part through RunLater. The event id
// is not used.
void GameMonster::event_monster_execute_monster_donelogic(int) {
    RunLater(this, kRoomCheckDelay, [] { RuntimeInfo::SharedRuntimeInfo()->CheckRoomCompleteLogic(); });
}

// Each non-empty bone name in the row becomes a touch target. A row whose names are all empty
// still makes the part touchable.
void GameMonster::event_monster_ani_on_touch(int event_id) {
    for (const EStringId name : EveryParm(event_id))
        if (const std::string bone = TextOf(name); !bone.empty()) RegisterTouchListener(bone);
    set_touchable(true);
}

void GameMonster::event_monster_initial_refresh_ani(int event_id) {
    if (const std::string bone = TextOf(Parm(event_id)); !bone.empty())
        RefreshAniRes(bone, Parm(event_id, 2));
}

// Pulls from the other model into this one; without a model for that row nothing changes.
void GameMonster::event_monster_copy_from_monster(int event_id) {
    if (GameMonster* other = MonsterOfRow(Parm(event_id))) CopyFrom(other);
}

// Works the other way round from the copy: this part's event changes the other one, and only if
// that is a GameLivelyMonster.
void GameMonster::event_monster_refresh_monster_img(int event_id) {
    if (auto* other = MonsterOfRow<GameLivelyMonster>(Parm(event_id)))
        other->RefreshImgRes(Parm(event_id, 2));
}

// Null without an armature, so a handler that did get a bone may use armature() without a further
// test.
engine::Bone* GameMonster::BoneOf(int event_id) const {
    return armature() ? armature()->bone(TextOf(Parm(event_id))) : nullptr;
}

void GameMonster::event_monster_adjust_bone_pos(int event_id) {
    engine::Bone* bone = BoneOf(event_id);
    if (!GAME_CHECK(bone)) return;
    bone->SetPosition(kAdjustedBonePlace);
    // This bone is optional, unlike the one that the row names, so its absence is no failed check.
    if (engine::Bone* ray = armature()->bone(kRayBone)) ray->SetPosition(kRayBonePlace);
}

void GameMonster::event_monster_replace_bone_res(int event_id) {
    engine::Bone* bone = BoneOf(event_id);
    if (!GAME_CHECK(bone)) return;
    // Pictures start at parameter 2, hence the offset: with a size of 4, parameters 2 and 3 become
    // displays 0 and 1. A size of 2 or less replaces nothing.
    for (int display = 0; display + 2 < static_monster()->GetEventParmsSize(event_id); ++display) {
        const StaticRes* picture =
            StaticResTbl::SharedStaticResTbl()->static_res(Parm(event_id, display + 2));
        // A picture that fails ends the loop; the displays set before it keep their new sprites.
        if (!GAME_CHECK(picture)) return;
        engine::Sprite* skin = engine::Sprite::Create(picture->res_file(), engine::PictureKind::kFrame);
        if (!GAME_CHECK(skin)) return;
        skin->SetAnchor({0.5f, 0.5f});
        bone->SetDisplay(skin, display);
    }
}
