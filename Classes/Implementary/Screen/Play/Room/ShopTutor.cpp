#include "Implementary/Screen/Play/Room/ShopTutor.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

using namespace TutorChain;

namespace {

constexpr float kPause = 0.5f;

// -1 when she has them all.
int FirstUnboughtHair() {
    return AllClothes().GetShopUnlockTypeClothIndex(kShelfStar12, kClothHair);
}

// One is enough: a game that was ended before the way out doesn't sell her another.
bool NeedsHair() {
    ClothList::Clothes hairs;
    AllClothes().GetTypeShopClothes(kShelfStar12, kClothHair, hairs);
    const bool has_bought = std::ranges::any_of(hairs, [](const ClothInfo* hair) {
        return hair->static_cloth()->source_type() == kSourceSold &&
               User().GetShopItemList()->IsRecordExistId(hair->static_cloth()->shop_item_id());
    });
    return !has_bought && FirstUnboughtHair() >= 0;
}

// A player who can't buy would be led here for ever.
void BuyHair(GameShopView& shop) {
    const ClothInfo* hair = shop.SelectedCloth(kClothHair);
    const bool buys = NeedsHair() && GameShopView::CanBuy(hair);
    if (buys) shop.BuyItem(hair);
    UnlockScreen();
    if (!buys) ShopTutor::LeadOut(shop);
}

void StepBack() {
    if (auto* display = RequiredView<PlayerInfoView>(kViewPlayerInfo)) display->HandleBtnBackLogic();
}

}  // namespace

bool ShopTutor::Start(GameShopView& shop) {
    if (shop.is_show_node_shop_menu()) return false;  // she has come for one garment
    const auto open_shelf = [&shop] { shop.RefreshCurShop(kShelfStar12); };
    const auto list_hair = [&shop] { shop.ShowShelf(kShelfStar12, kClothHair, 0); };
    const auto scroll = [&shop] { shop.ScrollClothForIndex(FirstUnboughtHair()); };
    const auto try_on = [&shop] { shop.SelectCloth(kClothHair, FirstUnboughtHair()); };
    return Run(
        &shop, kTutorShopping,
        {Step(kStepShelf), Do(open_shelf), Wait(kPause), Step(kStepHairCell), Do(list_hair), Wait(kPause),
         Do(scroll), Wait(kPause), Step(kStepHair).If(NeedsHair), Do(try_on).If(NeedsHair), Wait(kPause),
         Step(kStepBuy).If(NeedsHair), Do([&shop] { BuyHair(shop); })},
        [&shop] { shop.UnlockUI(); });
}

void ShopTutor::LeadOut(GameShopView& shop) {
    // Who has come for one garment is out after a single step back.
    if (ScreenManager::SharedSceneManager()->screen_appoint_state().obj_id != 0) return;
    Run(&shop, kTutorShopping,
        {Step(kStepLeaveShelf), Do(StepBack), Wait(kPause), Step(kStepLeaveShop), Do(StepBack), Fulfil()},
        [&shop] { shop.UnlockUI(); });
}
