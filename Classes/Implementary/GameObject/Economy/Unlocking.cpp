// Unlocking shop items: for coins, stamps, a video, a rating or real money.
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Economy/Purchase.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/ShopView.h"

using namespace till;

namespace {

constexpr float kRateDelay = 0.5f;

// Types that can't be bought, with the text that says so: an item of type 7 shows text 16.
constexpr struct {
    EShopItemUnlockType type;
    EStringId why;
} kNotForSale[] = {{7, 16}, {8, 18}, {kUnlockGift, 17}};

// One wish for an item, as it travels through boxes, videos and the store.
struct Sale {
    const ShopItemInfo* item;  // of the save state; it has a row and a price
    Callback done, cancel;
    // The point where the closing effect starts. The zero vector stands for no effect, see
    // Sparkle.
    engine::Vec2 from;
    Callback paid = {};

    const StaticShopItem& row() const { return *item->static_shop_item(); }
    bool has_icon() const { return row().icon_tex_id() != 0; }
    int price(EWealthType money) const { return item->GetEconomyInfo()->GetConsume(money); }
    bool IsAffordable(EWealthType money) const { return Balance(money) >= price(money); }
};

// Null for an item without a price.
const ShopItemInfo* PricedItem(EShopItemId id) {
    const ShopItemInfo* item = User().GetShopItemList()->shopitem_info(id);
    if (!GAME_CHECK(item && item->has_row()) || item->static_shop_item()->economy_id() == 0) return nullptr;
    return GAME_CHECK(item->GetEconomyInfo()) ? item : nullptr;
}

void Refuse(const Sale& sale) {
    // The sale counted on the balance and fell short, so the counters are brought up to date
    // before the store opens.
    RefreshCounters();
    SendToStore(sale.cancel);
}

void Sparkle(const Sale& sale) {
    // Without a starting point done runs directly; otherwise the store runs it when the effect is
    // over.
    if (sale.from == engine::Vec2{}) return Run(sale.done);
    if (ShopView* store = Store()) store->EnterUnlockComplete(sale.from, sale.done, true);
}

// Must follow the unlocking, because CountGarment looks for the record. next runs after the
// pop-up, or at once for an item without a picture or one sold for real money. Without the store's
// view it doesn't run.
void Present(const Sale& sale, bool pop_ad, Callback next) {
    CountGarment(sale.row());
    RuntimeInfo::SharedRuntimeInfo()->TellNews();
    RuntimeInfo::SharedRuntimeInfo()->HandleUnlockEffect(sale.row().id());
    ShopView* store = Store();
    if (!store) return;
    if (sale.has_icon() && sale.row().unlock_type() != kUnlockPurchase)
        store->EnterUnlock(sale.row().id(), std::move(next), pop_ad);
    else
        next();
}

// False when the wallet falls short. A video or real money has been given already, and is not refused.
bool Acquire(const StaticShopItem& row) {
    ShopItemList* items = User().GetShopItemList();
    if (items->Unlock(row.id()) || row.unlock_type() == kUnlockPurchase) return true;
    if (row.unlock_type() != kUnlockVideo) return false;
    if (row.limit_type() != kLimitConsumable)
        items->ForceUnlock(row.id(), row.limit_type() == kLimitPermanent);
    return true;
}

void Unlock(const Sale& sale) {
    if (sale.item->is_unlock()) return Run(sale.done);  // while the player was asked
    const StaticShopItem& row = sale.row();
    if (!Acquire(row)) return Refuse(sale);
    if (row.unlock_type() == kUnlockCoin) RefreshCounter(kWealthCoin);
    // The sale is copied into the callback, which may wait behind the pop-up until this function
    // has long returned.
    Present(sale, true, [sale] { Sparkle(sale); });
    // paid doesn't wait for the pop-up, so it can run before done.
    Run(sale.paid);  // what that completes isn't told yet
}

// The price of an item with a picture is told even to a player who can't pay it.
void SellFor(EWealthType money, const Sale& sale) {
    // With a price of 50 and a balance of 30, an item without a picture goes straight to the
    // store. One with a picture first asks for 50, and a yes then leads to the store.
    if (!sale.has_icon() && !sale.IsAffordable(money)) return SendToStore(sale.cancel);
    const Callback pay = [money, sale] {
        // Tested again, because the balance and the item may have changed while the box was open.
        // An item unlocked meanwhile goes to Unlock, which runs done and charges nothing.
        sale.item->is_unlock() || sale.IsAffordable(money) ? Unlock(sale) : SendToStore(sale.cancel);
    };
    AskToPay(money, sale.price(money), pay, sale.cancel);
}

void Sell(const Sale& sale, MsgBoxView& box) {
    const Callback unlock = [sale] { Unlock(sale); };
    // Comes before the switch: while a rating is wanted, a temporary item is offered for that,
    // whatever its unlock type.
    if (sale.row().limit_type() == kLimitTemporary && RuntimeInfo::SharedRuntimeInfo()->IsNeedRate())
        return box.ShowRateMsg([unlock] {
            User().RateGame();
            Later(kRateDelay, unlock);
        });
    switch (sale.row().unlock_type()) {
        case kUnlockCoin:
            return SellFor(kWealthCoin, sale);
        case kUnlockGem:
            return SellFor(kWealthGem, sale);
        case kUnlockVideo:
            // A video that breaks off cancels at once. One that can't be played is explained
            // first, and cancel runs when that message is closed.
            return OfferVideo(
                {.prize = VideoOffer::kItem, .watched = unlock, .failed = sale.cancel, .unavailable = [sale] {
                     TellNoVideo(sale.cancel);
                 }});
        case kUnlockPurchase:
            // unlock serves as the paid callback. The store has the money by then, which is why
            // Acquire never refuses this type.
            return Purchase::Start(*sale.item->GetEconomyInfo()->static_economy(), unlock, sale.cancel);
    }
    // Reached by types that have no way to pay. The box gets no callback, so neither done nor
    // cancel runs.
    for (const auto& [type, why] : kNotForSale)
        if (type == sale.row().unlock_type()) box.ShowMsgWithOk(why, nullptr, false, false);
}

void UnlockFromShelf(EWealthType money, const Sale& sale) {
    if (sale.item->is_unlock()) return Run(sale.done);
    ShopItemList* items = User().GetShopItemList();
    const EShopItemId id = sale.row().id();
    // Charges in the currency of the shelf, by its own call, and doesn't look at the item's unlock
    // type as Acquire does.
    if (!(money == kWealthCoin ? items->UnlockForCoin(id) : items->UnlockForGem(id))) return Refuse(sale);
    // The counter changes after the pop-up, together with the effect, and not behind it.
    Present(sale, false, [money, sale] {
        Sparkle(sale);
        RefreshCounter(money);
    });
}

// The shelf shows the price, so only an item without a picture is asked about.
bool SellFromShelf(EWealthType money, const Sale& sale) {
    // Tested first, since each further step reads the item. False tells the caller that nothing
    // was started and no callback will run.
    if (!sale.item) return false;
    if (sale.item->is_unlock() || sale.has_icon())
        UnlockFromShelf(money, sale);
    else if (sale.IsAffordable(money))
        AskToPay(
            money, sale.price(money), [money, sale] { UnlockFromShelf(money, sale); }, nullptr);
    else
        SendToStore(sale.cancel);
    return true;
}

}  // namespace

bool EconomyManager::ConsumeEconomyForShop(EShopItemId id, Callback done, Callback cancel, engine::Vec2 from,
                                           Callback paid) {
    const ShopItemInfo* item = PricedItem(id);
    if (!item) return false;
    // An owned item needs no box: done runs before this returns, and true says so.
    if (item->is_unlock()) {
        Run(done);
        return true;
    }
    if (MsgBoxView* box = Box())
        Sell({item, std::move(done), std::move(cancel), from, std::move(paid)}, *box);
    // Also returned while a sale is under way, so false is no failure: the outcome comes through
    // done or cancel.
    return false;
}

bool EconomyManager::ConsumeEconomyForCoin(EShopItemId id, Callback done, Callback cancel,
                                           engine::Vec2 from) {
    // PricedItem may give null here; SellFromShelf turns that into false.
    return SellFromShelf(kWealthCoin, {PricedItem(id), std::move(done), std::move(cancel), from});
}

bool EconomyManager::ConsumeEconomyForStamp(EShopItemId id, Callback done, Callback cancel,
                                            engine::Vec2 from) {
    return SellFromShelf(kWealthGem, {PricedItem(id), std::move(done), std::move(cancel), from});
}

void EconomyManager::PurchaseForShopItem(EShopItemId id, Callback done, Callback cancel) {
    // Handed over as the done of the sale, so the currency is produced after the purchase went
    // through. The row is looked up again by id, which keeps no pointer alive across the store.
    const Callback paid = [this, id, done = std::move(done)] {
        const StaticShopItem* pack = StaticShopTbl::SharedStaticShopTbl()->static_shop_item(id);
        if (GAME_CHECK(pack)) ProduceEconomy(pack->economy_id(), done, false);
    };
    // The empty vector makes Sparkle skip the effect and run the callback directly.
    ConsumeEconomyForShop(id, paid, std::move(cancel), {});
}
