/*
 * Fills the widgets of one item in a menu cell's list from the cloth or makeover it stands for:
 * icon, stars, price, lock and marks. The three fill functions fetch the shop item first and read
 * no further into it when it is missing or has no row. The lighter functions for a chosen item
 * redo only what a choice or purchase can change, and filling a shelf item goes through its own
 * one too.
 */
#include "Implementary/GameObject/Prop/Cells/CellItems.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Utils.h"

using engine::ImageBox;
using engine::Node;
using engine::Text;
using engine::Widget;

namespace {

constexpr ETextureId kCoinPicture = 39, kStampPicture = 40, kLockPicture = 41;
constexpr EStringId kPassLevelFirst = 441;
constexpr EAudioId kButtonSound = 1;

template <class T = Node>
T* Child(const Node* parent, const char* name) {
    return ViewLogic::GetChild<T>(parent, name);
}

bool IsServing() {
    return RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() == kPlayGuest;
}

// Null, after a failed check, unless it has its row.
const ShopItemInfo* Checked(const ShopItemInfo* item) {
    return GAME_CHECK(item && item->has_row()) ? item : nullptr;
}

// Zero when the item has no economy info, so such an item is shown as costing 0.
int Price(const ShopItemInfo& item, EWealthType currency) {
    const EconomyInfo* economy = item.GetEconomyInfo();
    return economy ? economy->GetConsume(currency) : 0;
}

std::string Coins(int amount) {
    return Utils::toStringFromIntForDigits(amount, 3);
}

void ShowLock(ImageBox* lock, const ShopItemInfo& item) {
    if (!lock) return;
    const bool for_coins = item.static_shop_item()->unlock_type() == kUnlockCoin;
    SetText(Child<Text>(lock, "Text_cost"), Coins(Price(item, kWealthCoin)));
    // The cost text is a child of the lock, so clearing the children leaves the plain lock picture
    // for items that coins do not unlock.
    if (!for_coins) lock->RemoveAllChildren();
    SetPicture(lock, for_coins ? kCoinPicture : kLockPicture);
}

// Every unlock type but the gem one is shown with a coin price.
void ShowCost(ImageBox* cost, const ShopItemInfo& item) {
    const bool for_stamps = item.static_shop_item()->unlock_type() == kUnlockGem;
    SetPicture(cost, for_stamps ? kStampPicture : kCoinPicture);
    SetText(Child<Text>(cost, "Text_cost"),
            for_stamps ? Utils::toStringFromInt(Price(item, kWealthGem)) : Coins(Price(item, kWealthCoin)));
}

void ShowMakeoverLock(ViewLogic& view, Node* lock, const MakeoverInfo& makeover, const ShopItemInfo& item) {
    lock->SetVisible(!item.is_unlock());
    if (item.is_unlock()) return;
    SetText(Child<Text>(lock, "Text_collect"), makeover.GetMakeoverClipNumStr());
    // Keeps the shop item's id by value, since the touch may come long after this call.
    const auto show_ways = [id = item.static_shop_item()->id()] {
        if (auto* store = RequiredView<ShopView>(kViewShop)) store->RefreshGetWay(id, nullptr);
    };
    view.AddTouchListener(Child<Widget>(lock, "Image_get"), show_ways, false, kButtonSound);
}

}  // namespace

void ShowClothItem(Widget* item, const ClothInfo* cloth) {
    const ShopItemInfo* good = cloth ? Checked(cloth->GetShopItemInfo()) : nullptr;
    // Without a shop item both are false, which hides lock, price and new mark alike.
    const bool owned = good && good->is_unlock(), locked = good && !owned;
    auto* lock = Child<ImageBox>(item, "Image_lock");
    Node* price = Child(item, "Image_price");
    SetShown(lock, locked);
    SetShown(price, owned && IsServing());
    SetShown(Child(item, "Image_new"), owned && good->is_new());
    ShowStars(item, good ? cloth->static_cloth()->star_type() : 0);
    if (!good) return;

    SetItemIcon(Child<ImageBox>(item, "Image_icon"), good);
    // This is what the cloth earns, not what it costs: GetProduce here, GetConsume on the lock.
    if (const EconomyInfo* economy = good->GetEconomyInfo())
        SetText(Child<Text>(price, "Text_price"), Coins(economy->GetProduce(kWealthCoin)));
    if (locked) ShowLock(lock, *good);
}

// Hides the lock without asking whether the item is owned, so call it only once the choice has
// gone through.
void ShowClothChosen(const Widget* item, const ClothInfo& cloth) {
    const ShopItemInfo* good = cloth.GetShopItemInfo();
    SetShown(Child(item, "Image_lock"), false);
    SetShown(Child(item, "Image_price"), IsServing());
    SetShown(Child(item, "Image_new"), good && good->is_new());
}

// The character editor's template has no stars, name or lock.
void ShowMakeoverItem(ViewLogic& view, Widget* item, const MakeoverInfo* makeover, int tone) {
    const ShopItemInfo* good = makeover ? Checked(makeover->GetShopItemInfo()) : nullptr;
    Node* lock = item->ChildByName("Panel_lock");
    SetShown(lock, false);
    if (item->ChildByName("Image_star1"))
        ShowStars(item, good ? makeover->static_makeover()->star_type() : 0);
    SetText(engine::As<Text>(item->ChildByName("Text_name")), good ? makeover->GetMakeoverName() : "");
    if (!good) return;

    // Icons lie in blocks, one per skin tone: with 10 makeovers of the type, icon 500 at tone 2
    // becomes picture 500 + 2 * 10 = 520. Tone 0 leaves the id as it is.
    const int block =
        User().GetMakeoverList()->GetMakeoverTypeNum(makeover->static_makeover()->makeover_type());
    SetPicture(Child<ImageBox>(item, "Image_icon"), good->static_shop_item()->icon_tex_id() + tone * block,
               PictureSize::kOwn);
    if (lock) ShowMakeoverLock(view, lock, *makeover, *good);
}

void ShowShelfItem(Widget* item, const ClothInfo& cloth) {
    const ShopItemInfo* good = Checked(cloth.GetShopItemInfo());
    if (!good) return;
    SetItemIcon(Child<ImageBox>(item, "Image_icon"), good);
    ShowShelfItemChosen(item, cloth);
    auto* cost = Child<ImageBox>(item, "Image_cost");
    SetShown(cost, !good->is_unlock());
    if (!good->is_unlock()) ShowCost(cost, *good);

    const std::string level = User().GetLevelList()->GetShopLevelToPass(cloth.static_cloth()->star_type());
    Node* lock = Child(item, "Panel_lock");
    // An empty level means that none has to be passed. An owned item is not locked, whatever the
    // level.
    const bool is_locked = !good->is_unlock() && !level.empty();
    SetShown(lock, is_locked);
    if (is_locked)
        SetText(Child<Text>(lock, "Text_lock"),
                GameStringTbl::SharedGameStringTbl()->sign_str(kPassLevelFirst, level));
}

// Makes no check of its own, so a cloth without a shop item just loses both marks.
void ShowShelfItemChosen(const Widget* item, const ClothInfo& cloth) {
    const ShopItemInfo* good = cloth.GetShopItemInfo();
    SetShown(Child(item, "Image_new"), good && good->is_new());
    SetShown(Child(item, "Text_own"), good && good->is_unlock());
}
