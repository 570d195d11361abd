/*
 * Runs a load as a chain of delayed steps. SetLoadScreen records the target, Open starts
 * LoadScreen after the screen transition, and LoadingEachFrame then works through load_list_ one
 * entry a step. When the list is done the switch follows shortly or, with native_ad_ set, after
 * the animation ends a loop. Requests and openings both raise load_number_, which voids the steps
 * still waiting from an earlier load, so delayed work that belongs to a load has to go through
 * RunLaterInLoad.
 */
#include "Implementary/Screen/Loading/LoadingView.h"

#include <utility>

#include "engine/anim/ArmatureCache.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/graphics/SheetCache.h"
#include "engine/graphics/TextureCache.h"
#include "engine/platform/Application.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/AdPanel.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/SpineTools.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr EAniId kAniLoading = 21;
constexpr float kAniX = -10;
constexpr EStringId kFirstTip = 10000, kLastTip = 10007;
constexpr Vec2 kRoomForAd{0, -180};
constexpr float kSwitchDelay = 0.2f, kPauseTime = 5;  // seconds

void HandleTexture(const std::string& file, bool load) {
    if (load)
        TextureCache::Main().Add(file);
    else
        TextureCache::Main().Remove(file);
}

void HandleSheet(const std::string& file, bool load) {
    if (load)
        SheetCache::Get().Add(file);
    else
        SheetCache::Get().Remove(file);
}

// Armatures go in and out of the cache by full path. When no path is found, loading still tries
// the name as given, while dropping does nothing.
void HandleArmature(const std::string& file, bool load) {
    const std::string path = Files::Get().FullPath(file);
    if (load)
        ArmatureCache::Get().Add(path.empty() ? file : path);
    else if (!path.empty())
        ArmatureCache::Get().Remove(path);
}

}  // namespace

void LoadingView::InitView(Node* root) {
    if (!GAME_CHECK(root, "LoadingView: ui::Layout* null !")) return;
    img_bg_ = GetChild<ImageBox>(root, "Image_bg");
    FitResolution::SharedFitResolution()->FitNodeResolutionScale(img_bg_);
    Node* place = GetChild<Node>(root, "Node_loading");
    node_loading_.InitObj(place, true);
    text_tips_ = GetChild<Text>(place, "Text_tips");
    panel_ad_ = GetChild<Panel>(root, "Panel_ad");
    if (panel_ad_) panel_ad_->SetVisible(UserInfo::SharedUserInfo()->is_debug());

    SkeletonNode* animation = SpineTools::SharedSpineTools()->AddAnimation(kAniLoading, place, {}, true);
    if (!GAME_CHECK(animation)) return;
    animation->SetPositionX(kAniX);
    ani_loading_.InitSpineObj(animation, true);
}

void LoadingView::RefreshData() {
    hide_ani_loading();
    hide_text_tips();
}

void LoadingView::Open() {
    if (!RuntimeInfo::SharedRuntimeInfo()->is_real_loading()) return hide_img_bg();
    show_img_bg();
    ++load_number_;
    // Waits for the transition to end before the heavy work. The flag is cleared inside the step,
    // so an opening overtaken by a newer request leaves it set for the next Open.
    RunLaterInLoad(ScreenManager::SharedSceneManager()->scene_translate_duration(), [this] {
        LoadScreen();
        RuntimeInfo::SharedRuntimeInfo()->set_is_real_loading(false);
    });
    GameAudioManager::SharedGameAudioManager()->StopAll();
}

void LoadingView::Close() {
    hide_img_bg();
}

// Say A is showing, B is requested, and C is requested before B shows. The first call makes A the
// previous screen; the second finds is_target_shown_ false, so A stays previous and B joins
// given_up_. The load for C then drops what A and B used. On the very first call the target is
// still none and nothing is noted.
void LoadingView::SetLoadScreen(EGameScreenID target, bool native_ad) {
    if (std::exchange(is_target_shown_, false))
        previous_screen_ = target_screen_;
    else if (target_screen_ != kScreenNone)
        given_up_.push_back(target_screen_);
    target_screen_ = target;
    native_ad_ = native_ad;
    finished_ = false;
    ++load_number_;
}

void LoadingView::RunLaterInLoad(float seconds, Callback step) {
    // The number is captured when the step is queued and compared when it is due. A step queued
    // under 3 does nothing once a new request has made it 4.
    RunLater(this, seconds, [this, number = load_number_, step = std::move(step)] {
        if (number == load_number_) step();
    });
}

void LoadingView::LoadScreen() {
    Log::Write(LogLevel::kDebug, "screen", "----------LoadingView------------LoadScreen");
    HandleNativeAdLoading();
    finished_ = false;
    load_list_.clear();
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    // Views and files may be left from the last screen shown and from targets that were given up
    // halfway, so drops are gathered for both before the loads of the new target.
    screens->GetScreenUnLoadRes(previous_screen_, load_list_);
    for (const EGameScreenID screen : given_up_)
        screens->GetScreenUnLoadRes(screen, load_list_);
    screens->GetScreenLoadRes(target_screen_, load_list_);
    next_entry_ = 0;
    LoadingEachFrame();
    RefreshLoadingTips();
    PlayLoading();
}

void LoadingView::LoadingEachFrame() {
    LoadingEffect();
    // No previous screen marks the first load of a run. StartGame takes a step of its own and sets
    // previous_screen_, so the next step moves on to the list.
    if (previous_screen_ == kScreenNone) {
        if (!StartGame()) return Application::Current()->Quit(1);  // as when the launch fails
    } else if (next_entry_ < load_list_.size()) {
        HandleEntry(load_list_[next_entry_++]);
    } else {
        finished_ = true;
        if (!native_ad_) GoToTarget();
        return;
    }
    RunLaterInLoad(0, [this] { LoadingEachFrame(); });
}

bool LoadingView::StartGame() {
    if (!GAME_CHECK(UserInfo::SharedUserInfo()->Initialize(),
                    "KXUserInfo::SharedUserInfo()->Initialize() error !"))
        return false;
    GameAudioManager::SharedGameAudioManager()->PreloadEffects();
    PlatformInterface::SharedPlatformInterface()->ShowBannerAD();
    previous_screen_ = target_screen_;
    return true;
}

void LoadingView::HandleEntry(const LoadingMsg& message) {
    const std::string& file = message.res->file();
    switch (message.res->type()) {
        case kLoadTexture:
            return HandleTexture(file, message.load);
        case kLoadSheet:
            return HandleSheet(file, message.load);
        case kLoadArmature:
            return HandleArmature(file, message.load);
        case kLoadView:
            break;
        default:
            return;
    }
    const StaticView* view =
        StaticViewTbl::SharedStaticViewTbl()->GetStaticViewFromeEditId(message.res->id());
    if (!GAME_CHECK(view)) return;
    if (message.load)
        ViewManager::SharedLayoutManager()->AddLayout(view->id());
    else
        ViewManager::SharedLayoutManager()->RemoveLayout(view->id());
}

void LoadingView::PlayLoading() {
    // Without an ad no loop end is needed, so an animation already on show may simply run on.
    if (!native_ad_ && is_show_ani_loading()) return;
    show_ani_loading();
    show_text_tips();
    ani_loading_.StopSpine();  // also forgets the loop end of a load that was given up
    const auto loop_end = [this](int, int) { OnLoopEnd(); };
    const bool plays = ani_loading_.PlaySpine(
        kAniLoading, {}, {}, native_ad_ ? GameAniObject::CompleteListener(loop_end) : nullptr, {}, true);
    if (plays || !native_ad_) return;
    // From here the load counts as one without an ad. If the list is already done, the switch has
    // to be started here; otherwise LoadingEachFrame starts it when it gets to the end.
    native_ad_ = false;  // no loop will end
    if (finished_) GoToTarget();
}

void LoadingView::OnLoopEnd() {
    // Loops that end while entries are still waiting are ignored. Clearing the flag afterwards
    // keeps a further loop end from starting the switch twice.
    if (!finished_) return;
    finished_ = false;
    hide_ani_loading();
    hide_text_tips();
    PlatformInterface::SharedPlatformInterface()->HideNativeAd();
    RefreshLayoutForNative();
    // The animation is stopped in a later step, not from within its own loop-end callback.
    RunLaterInLoad(0, [this] {
        ani_loading_.StopSpine();
        GoToTarget();
    });
}

void LoadingView::GoToTarget() {
    RunLaterInLoad(kSwitchDelay, [this] {
        // Set when the step runs, not when it is queued: a request during the 0.2 seconds voids
        // the step, and the target then rightly counts as given up.
        is_target_shown_ = true;
        given_up_.clear();
        ScreenManager::SharedSceneManager()->GoToScreen(target_screen_);
    });
}

void LoadingView::RefreshLoadingTips() {
    if (!text_tips_) return;
    show_text_tips();
    text_tips_->SetText(GameStringTbl::SharedGameStringTbl()->str(Random::Between(kFirstTip, kLastTip)));
}

void LoadingView::HandleNativeAdLoading() {
    PlatformInterface* platform = PlatformInterface::SharedPlatformInterface();
    platform->HideNativeAd();
    // When no ad is available the animation keeps its normal place, but native_ad_ stays set, so
    // the switch still waits for the end of a loop.
    if (!native_ad_ || !platform->HaveNativeAd()) return RefreshLayoutForNative();
    ShowNativeAdOn(panel_ad_);
    RefreshLayoutForAd();
}

void LoadingView::RefreshLayoutForAd() {
    // Counted from the initial position, so repeated calls don't push the node further down.
    node_loading_.GoPos(node_loading_.initial_pos() + kRoomForAd);
}

void LoadingView::RefreshLayoutForNative() {
    node_loading_.GoInitialPos();
}

void LoadingView::ShowNativeAdLoading(Callback callback) {
    native_ad_ = true;
    HandleNativeAdLoading();
    show_img_bg();
    // Uses plain RunLater because this pause is not part of a load: a change of load_number_ must
    // not swallow the callback.
    RunLater(this, kPauseTime, [this, callback = std::move(callback)] {
        hide_img_bg();
        PlatformInterface::SharedPlatformInterface()->HideNativeAd();
        if (callback) callback();
    });
}

bool LoadingView::is_show_ani_loading() const {
    return ani_loading_.node() && ani_loading_.node()->visible();
}

void LoadingView::show_img_bg() {
    if (img_bg_) img_bg_->SetVisible(true);
}

void LoadingView::hide_img_bg() {
    if (img_bg_) img_bg_->SetVisible(false);
}

void LoadingView::show_text_tips() {
    if (text_tips_) text_tips_->SetVisible(true);
}

void LoadingView::hide_text_tips() {
    if (text_tips_) text_tips_->SetVisible(false);
}
