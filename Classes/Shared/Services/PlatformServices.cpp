// Purchases, device notifications, analytics, sharing and paths.
#include <algorithm>
#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Notifications.h"
#include "Shared/Services/Activity.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

// Java method descriptor for one String argument and no result (V), shared by the calls below that
// pass a single text. A Java method is found by name and descriptor together, so this has to match
// the Java side exactly, and the values in braces have to match the descriptor in number, order
// and type.
constexpr char kTakesText[] = "(Ljava/lang/String;)V";

}  // namespace

// The two strings are the keys by which postings are matched, so renaming one means changing the
// poster too. Until this has run, those notifications aren't connected to the handlers below.
void PlatformInterface::RegistNotification() {
    engine::Notifications& notifications = engine::Notifications::Get();
    notifications.Observe(this, &PlatformInterface::NotifyPurchaseSuccess, "BuySuccess");
    notifications.Observe(this, &PlatformInterface::NotifyPurchaseFaild, "BuyFailed");
    Activity::LogCall("RegistNotification----------");
}

// Several purchases may be open at once. Each gets an entry of its own, even for the same product,
// and PurchaseItemCallback takes out one entry per result.
void PlatformInterface::PurchaseItem(const std::string& product, PurchaseCallback callback) {
    // The entry is made before the activity is called, so a result that arrives during the call
    // already finds it. The callback is copied here and moved on the next line; in the other order
    // an empty one would be queued.
    pending_purchases_.push_back({product, callback});
    // This copy outlives the entry in the list and serves a result that arrives when nothing is
    // pending.
    purchase_callback_ = std::move(callback);
    const bool found = Activity::Call("PurchaseItem", "purchaseItem", kTakesText, {product});
    Activity::Log(engine::Format("PurchaseItem isHaved = %s, end", YesNo(found)));
}

// Matches a result to one pending purchase and runs its callback with the reported name. With an
// empty list the callback of the latest PurchaseItem runs instead, and since it stays stored, a
// further result runs it again.
void PlatformInterface::PurchaseItemCallback(EPurchaseResultCode result, const std::string& product) {
    Activity::LogCall(engine::Format("PurchaseItemCallback: result = %d, ", result));
    Activity::LogCall(engine::Format("PurchaseItemCallback: sku = %s", product.c_str()));
    const std::string reported = product;  // it may be the pending one itself
    PurchaseCallback callback = purchase_callback_;
    if (!pending_purchases_.empty()) {  // it leaves the list first: its callback may start the next one
        // The search goes from the newest entry to the oldest: with A, B, A pending, a result for
        // A answers the third entry and leaves A, B.
        auto answered =
            std::find_if(pending_purchases_.rbegin(), pending_purchases_.rend(),
                         [&](const PendingPurchase& pending) { return pending.product == reported; });
        // A name that isn't pending is credited to the newest purchase. The list isn't empty here,
        // so rbegin() refers to a real entry.
        if (answered == pending_purchases_.rend()) answered = pending_purchases_.rbegin();
        callback = std::move(answered->callback);
        // The base() of a reverse iterator lies one element behind the one it refers to, hence the
        // step first: for the last of three entries this erases begin() + 2.
        pending_purchases_.erase(std::next(answered).base());
    }
    if (callback) callback(result, reported);
}

// The notification's argument isn't read, so the newest pending purchase counts as the one that
// succeeded. With none pending nothing happens, and the stored purchase_callback_ isn't used.
void PlatformInterface::NotifyPurchaseSuccess(engine::Ref*) {
    if (!pending_purchases_.empty())
        PurchaseItemCallback(kPurchaseSuccess, pending_purchases_.back().product);
}

void PlatformInterface::NotifyPurchaseFaild(engine::Ref*) {
    if (!pending_purchases_.empty()) PurchaseItemCallback(kPurchaseFailed, pending_purchases_.back().product);
}

void PlatformInterface::AddDeviceNotify(int id, const std::string& title, const std::string& content,
                                        int delay_second, ENotifyTimeType time_type, int time_data,
                                        bool is_elapsed, bool is_wakeup) {
    // The descriptor reads int, String, String, three ints, two booleans, which is the order of
    // the list given to CallFound below. The method is looked up by the name exactly as it is
    // spelt here.
    constexpr char kMethod[] = "addNoticfy", kSignature[] = "(ILjava/lang/String;Ljava/lang/String;IIIZZ)V";
    const bool found = Activity::Has("AddDeviceNotify", kMethod, kSignature);
    if (found) {
        Activity::Log(engine::Format("AddDeviceNotify id = %d", id));
        Activity::Log(engine::Format("AddDeviceNotify title = %s", title.c_str()));
        Activity::Log(engine::Format("AddDeviceNotify content = %s", content.c_str()));
        Activity::Log(engine::Format("AddDeviceNotify delay_second = %d", delay_second));
        Activity::Log(engine::Format("AddDeviceNotify time_type = %d", time_type));
        Activity::Log(engine::Format("AddDeviceNotify time_data = %d", time_data));
        Activity::Log(engine::Format("AddDeviceNotify is_elapsed = %s", YesNo(is_elapsed)));
        Activity::Log(engine::Format("AddDeviceNotify is_wakeup = %s", YesNo(is_wakeup)));
        Activity::CallFound(kMethod, kSignature,
                            {id, title, content, delay_second, time_type, time_data, is_elapsed, is_wakeup});
    }
    Activity::Log(engine::Format("AddDeviceNotify isHaved = %s, end", YesNo(found)));
}

void PlatformInterface::RemoveDeviceNotify(int id) {
    const bool found = Activity::Call("RemoveDeviceNotify", "cancelNoticfy", "(I)V", {id});
    Activity::Log(engine::Format("RemoveDeviceNotify isHaved = %s, end", YesNo(found)));
}

void PlatformInterface::CheckNotifyListener(IntCallback callback) {
    // Stored before the activity is asked, so that an answer during the call finds it. A later
    // call replaces the callback.
    notification_callback_ = std::move(callback);
    Activity::Call("checkNotificationEnterGame", "checkNotificationEnterGame");
}

void PlatformInterface::CensusLevelStart(const std::string& name) {
    Activity::Call("CensusLevelStart", "censusLevelStart", kTakesText, {name});
}

void PlatformInterface::CensusLevelFinish(const std::string& name) {
    Activity::Call("CensusLevelFinish", "censusLevelFinish", kTakesText, {name});
}

void PlatformInterface::CensusLevelFaild(const std::string& name) {
    Activity::Call("CensusLevelFaild", "censusLevelFaild", kTakesText, {name});
}

void PlatformInterface::CensusEventTimes(const std::string& name) {
    Activity::Call("CensusEventTimes", "censusEventTimes", kTakesText, {name});
}

// Shares its Java method name with the overload above; the descriptor with three Strings is what
// tells the two apart.
void PlatformInterface::CensusEventTimes(const std::string& name, const std::string& key,
                                         const std::string& value) {
    Activity::Call("CensusEventTimes", "censusEventTimes",
                   "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V", {name, key, value});
}

void PlatformInterface::CensusEventValue(const std::string& name, const std::string& key,
                                         const std::string& value, int number) {
    Activity::Call("CensusEventValue", "censusEventValue",
                   "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;I)V", {name, key, value, number});
}

void PlatformInterface::Share() {
    Activity::Call("Share", "share");
}

void PlatformInterface::ShareToFacebook() {
    Activity::Call("ShareToFacebook", "shareToFacebook");
}

void PlatformInterface::ShareToEmail(const std::string& picture) {
    Activity::Call("ShareToEmail", "sendEmail", kTakesText, {picture});
}

void PlatformInterface::ShareTxt(const std::string& text) {
    Activity::Call("ShareTxt", "sendTxt", kTakesText, {text});
}

void PlatformInterface::ShareFile(const std::string& path) {
    Activity::Call("ShareFile", "sendFile", kTakesText, {path});
}

void PlatformInterface::Comment() {
    Activity::Call("Comment", "comment");
}

bool PlatformInterface::HasMore() {
    return Activity::Ask("HasMore", "hasMore", true);
}

void PlatformInterface::More() {
    Activity::Log("More-----");
    Activity::Call("More", "more");
}

// The type after the closing parenthesis is the result: a String here, where the other calls have
// V.
std::string PlatformInterface::GetSDCardPath(const std::string& file) {
    return Activity::AskForText("GetSDCardPath", "getSDCardPath", "(Ljava/lang/String;)Ljava/lang/String;",
                                {file});
}

std::string PlatformInterface::GetCaptureImgPath() {
    return Activity::AskForText("GetCaptureImgPath", "getCaptureImgPath", "()Ljava/lang/String;");
}

void PlatformInterface::FlushCapturePicture(const std::string& path) {
    const bool found = Activity::Call("FlushCapturePicture", "flushCameraEnviroment", kTakesText, {path});
    Activity::Log(engine::Format("FlushCapturePicture isHaved = %s, end", YesNo(found)));
}
