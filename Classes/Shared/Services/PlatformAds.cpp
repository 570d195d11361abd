// Ads: which the player sees, and how often.
#include <algorithm>
#include <utility>

#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "Shared/Services/Activity.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

// Any time above the first is enough; Tick parks the timer at the second, so it stops growing.
constexpr float kPopAdDistance = 180, kPopAdRipe = 200;  // seconds of play

// The larger scale keeps ads readable on long screens. The activity gets the grown rectangle in pixels.
Activity::Arguments GrowToPixels(engine::Rect& rect, const char* operation) {
    const engine::Vec2 fit = FitResolution::SharedFitResolution()->GetResolutionScale();
    const engine::Vec2 center = rect.center();
    const float scale = std::max(fit.x, fit.y);
    const float width = rect.width * scale, height = rect.height * scale;
    // A 100 by 50 rectangle centred on (200, 100), with fit scales 1 and 1.5, becomes 150 by 75
    // from (125, 62.5). The caller's own rectangle changes, so passing it again grows it again.
    rect = {center.x - width / 2, center.y - height / 2, width, height};
    const float scale_x = engine::Display::Get().scale_x(), scale_y = engine::Display::Get().scale_y();
    // Passed in this order as the four ints of (IIII)V; the cast below drops fractions.
    const std::pair<char, float> values[] = {
        {'x', rect.x * scale_x}, {'y', rect.y * scale_y}, {'w', width * scale_x}, {'h', height * scale_y}};
    Activity::Arguments pixels;
    for (const auto& [name, value] : values) {
        Activity::Log(engine::Format("%s--real_rect-- %c = %g", operation, name, value));
        pixels.emplace_back(static_cast<int>(value));
    }
    return pixels;
}

}  // namespace

void PlatformInterface::CancelAllAd() {
    // Has to come first: HideNativeAd brings the banner back while ads are on. Icon ads, the gift
    // and rewarded videos don't consult this flag.
    ads_on_ = false;
    HideBannerAD();
    HideNativeAd();
    Activity::LogCall("CancelAllAd");
}

bool PlatformInterface::HasBannerAD() {
    return ads_on_ && Activity::Ask("HasBannerAD", "hasBannerAD", true);
}

void PlatformInterface::ShowBannerAD() {
    if (ads_on_) Activity::Call("ShowBannerAD", "showBannerAD");
}

void PlatformInterface::HideBannerAD() {
    // Asked first, so the log line appears only when there is a method to call.
    if (!Activity::Has("HideBannerAD", "hideBannerAD", "()V")) return;
    Activity::Log("HideBannerAD-----");
    Activity::CallFound("hideBannerAD", "()V");
}

bool PlatformInterface::HasIconAD() {
    return Activity::Ask("HasIconAD", "hasIconAD", false);
}

void PlatformInterface::ShowIconAD(engine::Rect& rect) {
    // Without an icon ad the caller's rectangle stays as it was.
    if (HasIconAD()) Activity::Call("ShowIconAD", "showIconAD", "(IIII)V", GrowToPixels(rect, "ShowIconAD"));
}

void PlatformInterface::HideIconAD() {
    Activity::Call("HideIconAD", "hideIconAD");
}

bool PlatformInterface::HaveNativeAd() {
    return ads_on_ && Activity::Ask("HaveNativeAd", "isNativeLoaded", false);
}

bool PlatformInterface::IsNativeWithPop() {
    return Activity::Ask("IsNativeWithPop", "isNativeWithPop", false);
}

void PlatformInterface::ShowNativeAd(engine::Rect& rect) {
    if (!ads_on_) return;
    Activity::Call("ShowNativeAdForMiniGame", "showNativeAd", "(IIII)V", GrowToPixels(rect, "ShowNativeAd"));
}

void PlatformInterface::HideNativeAd() {
    Activity::Call("HideNativeAd", "hideNativeAd");
    ShowBannerAD();
}

void PlatformInterface::ShowHomePageFullAD(Callback) {
    Activity::Call("ShowHomePageFullAD", "showHomePageFullAD");
}

void PlatformInterface::ShowOtherFullAD(bool force, Callback) {
    // A forced ad skips the check, so it neither waits nor counts as refused.
    if (!ads_on_ || (!force && !CheckPopAdShow())) return;
    Activity::Call("ShowOtherFullAD", "showOtherFullAD");
    // Forced ads restart the wait as well.
    ResetPopAdLimit();
}

void PlatformInterface::ShowPopADBegin(bool, Callback) {
    if (ads_on_) Activity::Call("ShowPopADBegin", "showPopAdBegin");
}

void PlatformInterface::ShowPopADEnd(bool) {
    if (ads_on_) Activity::Call("ShowPopADEnd", "showPopAdEnd");
}

bool PlatformInterface::CanPlayVideo(bool) {
    return Activity::Ask("CanPlayVideo", "canPlayVideo", false);
}

void PlatformInterface::PlayVideoAD(Callback done, Callback failed) {
    const bool plays = Activity::Call("playVideoAD", "playVideoAD");
    // Spends the video offer whatever the call above answered; that answer goes to video_ with
    // both callbacks.
    ResetVideoAdLimit();
    video_.Start(plays, std::move(done), std::move(failed));
}

void PlatformInterface::ReturnToForeground() {
    video_.ReturnToForeground();
}

bool PlatformInterface::HasGift() {
    // After the first ShowGift this is false without asking the activity.
    return CheckGiftAdShow() && Activity::Ask("HasGift", "hasGift", true);
}

void PlatformInterface::ShowGift(Callback callback) {
    // Stored before the call, so that it is in place when the report comes. A second request
    // replaces a callback that has not run yet.
    gift_callback_ = std::move(callback);
    Activity::Log("ShowGift-----");
    Activity::Call("ShowGift", "showGift");
    ResetGiftAdLimit();
}

bool PlatformInterface::HasOffer() {
    return Activity::Ask("HasOffer", "hasOffer", true);
}

void PlatformInterface::SetOfferName(const std::string& name) {
    Activity::Call("SetOfferName", "setOfferName", "(Ljava/lang/String;)V", {name});
}

void PlatformInterface::SetOfferCurrency(float currency) {
    Activity::Call("SetOfferCurrency", "setOfferCurrency", "(F)V", {currency});
}

void PlatformInterface::ShowOffer(IntCallback callback) {
    offer_callback_ = std::move(callback);
    is_offer_shown_ = true;
    Activity::Log("ShowOffer-----");
    Activity::Call("ShowOffer", "showOffer");
}

void PlatformInterface::CheckOfferReward(IntCallback callback) {
    // The same slot as in ShowOffer, so the later request gets the report; is_offer_shown_ is left
    // alone.
    offer_callback_ = std::move(callback);
    Activity::Log("CheckOfferReward-----");
    Activity::Call("CheckOfferReward", "checkOfferReward");
}

void PlatformInterface::Tick(float dt) {
    pop_ad_timer_ += dt;
    // A timer at 179.9 and a step of 0.2 give 180.1, which becomes 200; exactly 180 still waits.
    if (pop_ad_timer_ > kPopAdDistance) pop_ad_timer_ = kPopAdRipe;
    video_.Tick(dt);
}

// More than a question, as each refusal is counted. Once the wait is over the flag stays set until
// ResetPopAdLimit; it also starts set, so the first ad need not wait.
bool PlatformInterface::CheckPopAdShow() {
    if (pop_ad_timer_ > kPopAdDistance) can_pop_ad_show_ = true;
    if (can_pop_ad_show_) return true;
    ++pop_ad_limit_num_;
    Activity::Log(engine::Format("RecordPopAdCall pop_ad_limit_num_ = %d", pop_ad_limit_num_));
    return false;
}

// Gift and offer reports call this too, so the next unforced full-screen ad then has to wait
// again.
void PlatformInterface::ResetPopAdLimit() {
    can_pop_ad_show_ = false;
    pop_ad_timer_ = 0;
    pop_ad_limit_num_ = 0;
}
