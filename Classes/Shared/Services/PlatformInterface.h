#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "Shared/Services/RewardedVideo.h"

using EPurchaseResultCode = int;  // the activity's own values pass unchanged
enum : EPurchaseResultCode { kPurchaseSuccess, kPurchaseFailed, kPurchaseGivenUp };

using ENotifyTimeType = int;
enum : ENotifyTimeType { kNotifyCountdown, kNotifyDaily };

// The way to the app's activity: ads, purchases, device notifications, analytics, sharing and paths. What the
// activity does not offer is skipped, and a question about it gets the answer that lets the game go on.
class PlatformInterface : public engine::Ref {
public:
    using Callback = std::function<void()>;
    using IntCallback = std::function<void(int)>;
    using PurchaseCallback = std::function<void(EPurchaseResultCode result, const std::string& product)>;

    static PlatformInterface* SharedPlatformInterface();
    static void PurgePlatformInterface();

    PlatformInterface();

    void InitPlugin() {}
    void Tick(float dt);
    void ReturnToForeground();  // a video that was open has to report soon

    // Banner, icon, native and full-screen ads. A rectangle is in world space and grows to the ad's size.
    void CancelAllAd();  // for the rest of the run
    bool HasBannerAD();
    void ShowBannerAD();
    void HideBannerAD();
    bool HasIconAD();
    void ShowIconAD(engine::Rect& rect);
    void HideIconAD();
    bool HaveNativeAd();
    bool IsNativeWithPop();
    void ShowNativeAd(engine::Rect& rect);
    void HideNativeAd();  // the banner returns
    void ShowHomePageFullAD(Callback callback);
    void ShowOtherFullAD(bool force, Callback callback);
    void ShowPopADBegin(bool flag, Callback callback);
    void ShowPopADEnd(bool flag);

    // Rewarded videos, the gift and the offer wall. One of the video's callbacks runs, once.
    bool CanPlayVideo(bool flag);
    void PlayVideoAD(Callback done, Callback failed);
    bool HasGift();
    void ShowGift(Callback callback);
    bool HasOffer();
    void SetOfferName(const std::string& name);
    void SetOfferCurrency(float currency);
    void ShowOffer(IntCallback callback);
    void CheckOfferReward(IntCallback callback);
    bool is_offer_shown() const { return is_offer_shown_; }  // and hasn't reported yet

    // Pacing: full-screen ads keep their distance; videos and the gift are offered once a run.
    bool CheckPopAdShow();
    void ResetPopAdLimit();
    void ResetVideoAdLimit() { can_video_ad_show_ = false; }
    bool CheckGiftAdShow() const { return can_gift_ad_show_; }
    void ResetGiftAdLimit() { can_gift_ad_show_ = false; }
    bool can_pop_ad_show() const { return can_pop_ad_show_; }
    bool can_video_ad_show() const { return can_video_ad_show_; }
    bool can_gift_ad_show() const { return can_gift_ad_show_; }

    // A result goes to the latest pending purchase of its product, else to the latest of all. When none is
    // pending, it goes to the one that was asked for last.
    void PurchaseItem(const std::string& product, PurchaseCallback callback);

    void AddDeviceNotify(int id, const std::string& title, const std::string& content, int delay_second,
                         ENotifyTimeType time_type, int time_data, bool is_elapsed, bool is_wakeup);
    void RemoveDeviceNotify(int id);
    void CheckNotifyListener(IntCallback callback);  // gets the notification that opened the game

    void CensusLevelStart(const std::string& name);
    void CensusLevelFinish(const std::string& name);
    void CensusLevelFaild(const std::string& name);
    void CensusEventTimes(const std::string& name);
    void CensusEventTimes(const std::string& name, const std::string& key, const std::string& value);
    void CensusEventValue(const std::string& name, const std::string& key, const std::string& value,
                          int number);

    void Share();
    void ShareToFacebook();
    void ShareToEmail(const std::string& picture);
    void ShareTxt(const std::string& text);
    void ShareFile(const std::string& path);
    void Comment();
    bool HasMore();
    void More();

    std::string GetSDCardPath(const std::string& file);  // where to write it, "" when unknown
    std::string GetCaptureImgPath();
    void FlushCapturePicture(const std::string& path);
    void HideDeviceSystemUI();
    void ExitAD(Callback callback);

    // What the activity reports, on the engine thread.
    void HandleGameExitComplete();
    void HandleGiftComplete();
    void HandleOfferComplete(int amount);
    void HandleVideoCompleteFunc();
    void PurchaseItemCallback(EPurchaseResultCode result, const std::string& product);
    void NotificationEnterGame(int id);
    void NotifyPurchaseSuccess(engine::Ref* object);
    void NotifyPurchaseFaild(engine::Ref* object);

private:
    struct PendingPurchase {
        std::string product;
        PurchaseCallback callback;
    };

    void RegistNotification();

    bool ads_on_ = true;
    Callback exit_callback_, gift_callback_;
    RewardedVideo video_;
    IntCallback offer_callback_, notification_callback_;
    bool is_offer_shown_ = false;
    PurchaseCallback purchase_callback_;
    std::vector<PendingPurchase> pending_purchases_;  // oldest first
    float pop_ad_timer_ = 200;                        // seconds of play since the last full-screen ad
    int pop_ad_limit_num_ = 0;                        // refused since then
    bool can_pop_ad_show_ = true, can_video_ad_show_ = true, can_gift_ad_show_ = true;
};
