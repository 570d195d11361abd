/*
 * Plays the parcel animation as a chain of three movements, each with its own sound and each
 * started when the one before it has ended. Play copies the ids and the callback into that chain,
 * so the caller's own may go at once. Cloth ids count from 1.
 */
#include "Implementary/Screen/Play/Room/Tessaray/Parcel.h"

#include <string>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Shared/PlayToEnd.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace engine;

namespace {

constexpr size_t kHangers = 4;

}  // namespace

Parcel::Parcel(GameTessaray& room, Node* root)
    : RoomSubject(room), panel_(Child<Node>(root, "Panel_package")) {
    parcel_.InitAniEventObj(Child<Armature>(panel_, "ani_package"), true);
}

void Parcel::Play(const std::vector<int>& cloth_ids, Callback done) {
    static constexpr Movement kOpen{225, 304}, kShow{227, 305}, kClose{226, 306};
    const Callback end = [this, done = std::move(done)] {
        if (done) done();
        SetShown(panel_, false);
    };
    room_.current_scene_world()->QuitUI();
    SetShown(panel_, true);
    // Fill runs right after the second movement starts, not when it ends. The closing movement is
    // the last, and there done runs before the panel is hidden.
    Move(kOpen, [this, cloth_ids, end] {
        Move(kShow, [this, end] { Move(kClose, end); });
        Fill(cloth_ids);
    });
}

void Parcel::Move(Movement movement, Callback then) {
    PlaySound(movement.sound);
    PlayToEnd(parcel_, movement.id, then);
}

void Parcel::Fill(const std::vector<int>& cloth_ids) {
    for (size_t i = 0; i < kHangers; ++i) {
        const std::string bone = "staff" + std::to_string(i + 1);
        // Each hanger is emptied first, so with two clothes staff3 and staff4 stay bare, and a
        // failed lookup leaves no picture of an earlier parcel.
        parcel_.RemoveAniRes(bone);
        if (i >= cloth_ids.size()) continue;
        const ClothInfo* cloth = UserInfo::SharedUserInfo()->GetClothList()->cloth(cloth_ids[i] - 1);
        const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
        if (GAME_CHECK(item && item->static_shop_item()))
            parcel_.ChangeAniRes(bone, item->static_shop_item()->icon_tex_id());
    }
}
