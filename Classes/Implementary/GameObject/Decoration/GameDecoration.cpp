/*
 * Ties a node of the shop room to its decoration record and sells the decoration.
 * CollectDecoration starts the purchase at the economy manager, whose done callback reaches
 * Collect; that marks the record, tells the caller and schedules ShowCollected, which loads the
 * picture. InitDecoration must come first, as it sets the record that the others read.
 */
#include "Implementary/GameObject/Decoration/GameDecoration.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kShowDelay = 0.5f;

}  // namespace

GameDecoration* GameDecoration::Create() {
    return engine::MakeAutoreleased<GameDecoration>();
}

void GameDecoration::InitDecoration(EDecorateType type, engine::Node* node, bool remember) {
    InitObj(node, remember);
    type_ = type;
    info_ = UserInfo::SharedUserInfo()->GetDecorateList()->decorate_info(type);
    // It is collected when its pop-up has closed: a game that ended before has paid for it all the same.
    if (GAME_CHECK(info_) &&
        UserInfo::SharedUserInfo()->GetShopItemList()->IsRecordExistId(info_->GetCurDecorateShopItemID()))
        info_->Collect();
    Reset();
}

void GameDecoration::Reset() {
    SetVisible(info_ && info_->is_collect());
}

bool GameDecoration::CollectDecoration(Callback callback) {
    if (!GAME_CHECK(info_)) return false;
    if (info_->is_collect()) {
        // Already collected: the callback runs at once, nothing is charged or counted, and the
        // result is false.
        if (callback) callback();
        return false;
    }
    // The callbacks can outlive this call, so the retained self keeps the decoration alive until
    // the purchase lets go of them.
    const engine::Retained<GameDecoration> self(this);
    const auto count = [] { RuntimeInfo::SharedRuntimeInfo()->CountDayWork(kDayWorkDecorate); };
    const bool cost_nothing = RuntimeInfo::SharedEconomyManager()->ConsumeEconomyForShop(
        info_->GetCurDecorateShopItemID(),
        [self, callback = std::move(callback)] { self->Collect(callback); }, nullptr, {}, count);
    // An item unlocked before has no price taken, so the paid callback does not come and the day's
    // work is counted here instead.
    if (cost_nothing) count();
    return cost_nothing;
}

void GameDecoration::Collect(const Callback& callback) {
    if (!info_->Collect()) return;
    if (callback) callback();
    Common::SharedActionCollection()->DelayTimeFunc(ScreenManager::SharedSceneManager()->current_scene(),
                                                    kShowDelay, this, &GameDecoration::ShowCollected);
}

void GameDecoration::ShowCollected() {
    if (ShowPicture()) RuntimeInfo::SharedRuntimeInfo()->TellNews();
}

bool GameDecoration::ShowPicture() {
    engine::ImageBox* image = image_node();
    if (!image) return false;
    SetVisible(true);
    SetOpacity(255);
    // If the picture's row is missing, the node is still shown with what it held and the result is
    // true; false means only that there is no image node.
    const StaticRes* picture = StaticResTbl::SharedStaticResTbl()->static_res(info_->GetCurDecorateResID());
    if (GAME_CHECK(picture))
        image->Load(picture->res_file(), static_cast<engine::PictureKind>(picture->res_type()));
    return true;
}

void GameDecoration::RefreshDecoration() {
    if (!image_node() || !info_) return;
    // Goes by the shop item's lock, not by is_collect as Reset does.
    if (UserInfo::SharedUserInfo()->GetShopItemList()->IsLock(info_->GetCurDecorateShopItemID())) {
        SetVisible(false);
    } else {
        ShowPicture();
    }
}
