/*
 * Takes one pack through the platform's store and turns its reports into a paid or a cancel
 * callback. Start builds the purchase and hands it to the platform inside the report callback,
 * which is its sole owner. Hear then judges each report: a matching success is booked, and
 * anything else tells the player why it failed. The is_paid_ flag ties the reports together, so
 * that a pack is paid out once.
 */
#include "Implementary/GameObject/Economy/Purchase.h"

#include <memory>

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Shared/Services/Common.h"

namespace {

constexpr int kCensusPurchase = 210;
constexpr int kCensusPaid = 0;

struct Failure {
    EStringId text;
    int census_value;
};
constexpr Failure kFailed{22, 1}, kGivenUp{23, 2}, kWrongProduct{24, 1};

}  // namespace

// Keeps the address of the pack, not a copy: the row must outlive the last report.
Purchase::Purchase(const StaticEconomy& pack, Callback paid, Callback cancel)
    : pack_(&pack), paid_(std::move(paid)), cancel_(std::move(cancel)) {}

void Purchase::Start(const StaticEconomy& pack, Callback paid, Callback cancel) {
    // The constructor is private and make_shared can't call it, so a temporary is built here and
    // moved into the shared object.
    const auto purchase = std::make_shared<Purchase>(Purchase(pack, std::move(paid), std::move(cancel)));
    Common::SharedPlatform()->PurchaseItem(
        pack.GetPurchaseKey(), [purchase](EPurchaseResultCode result, const std::string& product) {
            purchase->Hear(result, product);
        });
}

void Purchase::Hear(EPurchaseResultCode result, const std::string& product) {
    if (is_paid_) return;
    UserInfo& user = User();
    // A success for another product is no success: it drops through to kWrongProduct, with text 24
    // and the same census value as a plain failure.
    if (result == kPurchaseSuccess && product == pack_->GetPurchaseKey()) {
        // Set before any callback runs, so a second report that arrives during paid_ is already
        // ignored.
        is_paid_ = true;
        user.GetEconomyList()->AddPurchaseSum(pack_->cls_id());
        if (GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene())
            screen->RefreshLayout();  // the ads may have gone
        till::Run(paid_);
        return user.CensusEventTimesDu(kCensusPurchase, kCensusPaid, pack_->cls_id());
    }
    const Failure failure = result == kPurchaseSuccess   ? kWrongProduct
                            : result == kPurchaseGivenUp ? kGivenUp
                                                         : kFailed;
    if (MsgBoxView* box = till::Box()) box->ShowMsgWithOk(failure.text, cancel_, false, false);
    user.CensusEventTimesDu(kCensusPurchase, failure.census_value, pack_->cls_id());
}
