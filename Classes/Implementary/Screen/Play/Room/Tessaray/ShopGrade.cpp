/*
 * Shows how far the shop is from its next grade, and leads through the rise to it. Rise locks the
 * room and starts the change of signs; a touch on the new sign hides them and starts the
 * fireworks, and shortly after MoveIn refreshes the room and unlocks it. The steps are joined by
 * callbacks and delays, so a step that doesn't call the next one leaves the room locked. At the
 * highest grade neither the menu nor the rise begins.
 */
#include "Implementary/Screen/Play/Room/Tessaray/ShopGrade.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomScenery.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/PlayToEnd.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace engine;

namespace {

constexpr EAniId kAniSignChange = 232, kAniFireworks = 228;
constexpr EAudioId kSoundSignChange = 312, kSoundFireworks = 302;
constexpr EStringId kStringTitle = 241, kStringDecorations = 242;
constexpr int kCensusGrade = 217;
constexpr float kPreloadDelay = 3, kMoveInDelay = 0.5f;
constexpr char kOldSign[] = "tessaray_cur", kNewSign[] = "tessaray_next";

}  // namespace

ShopGrade::ShopGrade(GameTessaray& room, Node* root)
    : RoomSubject(room), change_panel_(Child<Node>(root, "Panel_grade_translate")) {
    Widget* panel = Child<Widget>(root, "Panel_tessaray_level");
    menu_.Init(panel, Child<Widget>(panel, "Image_bg"));
    signs_.InitAniEventObj(Child<Armature>(change_panel_, "ani_translate"), true);
    // The fireworks are taken from the root and not from the change panel, so they can play after
    // ExitChange has hidden that panel.
    fireworks_.InitAniEventObj(Child<Armature>(root, "ani_levelup"), true);
}

void ShopGrade::Reset() {
    const Node* board = menu_.dialog().node();
    SetText(Child<Text>(board, "Image_title", "Text_title"), kStringTitle);
    SetText(Child<Text>(board, "Image_precent_bg", "Text_name"), kStringDecorations);
    menu_.SetVisible(false);
    fireworks_.HideAni();
    ExitChange();
}

void ShopGrade::Bind() {
    OnPress(menu_.panel(), [this] { ExitMenu(); });
}

void ShopGrade::EnterMenu() {
    if (Profile().IsTessarayLevelMax()) return;
    RefreshMenu();
    menu_.Enter();
}

void ShopGrade::RefreshMenu() {
    const Node* board = menu_.dialog().node();
    const PlayerInfo& shop = Profile();
    SetText(Child<Text>(board, "Image_progress_bg", "Text_progress"), shop.GetTessarayLevelExpStr());
    if (auto* bar = Child<LoadingBar>(board, "Image_precent_bg", "LoadingBar"))
        bar->SetPercent(static_cast<float>(shop.GetTessarayLevelExpPrecent()));
    const auto caption = [board](const char* side) {
        return ViewLogic::GetChild3<Text>(board, side, "Image_base", "Text_level_ui");
    };
    SetText(caption("Image_cur_level_bg"), shop.GetTessarayCurLevelStr());
    SetText(caption("Image_next_level_bg"), shop.GetTessarayNextLevelStr());
    SetPicture(Child<ImageBox>(board, "Image_cur_icon"), shop.GetTessarrayCurIconSmall());
    // Without a next icon the picture is left as it was.
    if (const StaticRes* next = shop.GetNextTessarrayIconSmall())
        SetPicture(Child<ImageBox>(board, "Image_next_icon"), next);
}

// The controls are hidden until the shop has moved in, so the room is locked and can't be left till then.
void ShopGrade::Rise() {
    if (Profile().IsTessarayLevelMax()) return;
    // The lock and the reading of both grades wait for the delayed call; only the test for the
    // highest grade is made at once.
    Later(0, [this] {
        room_.LockUI();
        EnterChange(Profile().cur_tessaray_level(), Profile().GetTessarayNextLevel(),
                    [this] { Celebrate(); });
    });
}

void ShopGrade::EnterChange(int grade, int next_grade, Callback done) {
    SetShown(change_panel_, true);
    signs_.ChangeAniRes(kOldSign, Profile().GetTessarrayIcon(grade));
    signs_.ChangeAniRes(kNewSign, Profile().GetTessarrayIcon(next_grade));
    // Touches are off during the animation, and the listener is added only when it has ended, so
    // the change can't be skipped.
    signs_.set_touchable(false);
    PlayToEnd(signs_, kAniSignChange, [this, done = std::move(done)] { WaitForTouchOnNewSign(done); });
    PlaySound(kSoundSignChange);
    // Runs on its own timer, bound neither to the end of the animation nor to the touch, and needs
    // nothing but the grade, which it holds by value.
    Later(kPreloadDelay, [next_grade] { RoomScenery::Preload(next_grade); });
}

void ShopGrade::WaitForTouchOnNewSign(Callback done) {
    signs_.AddBoneTouchListener(kNewSign,
                                [this, done = std::move(done)](Node*, TouchPhase phase, const Touch&) {
                                    // Only the start of a touch counts. Touches are switched off
                                    // before the callback, so a second one doesn't set off the
                                    // celebration again.
                                    if (phase != TouchPhase::kBegan) return false;
                                    signs_.set_touchable(false);
                                    ExitChange();
                                    if (done) done();
                                    return false;
                                });
}

void ShopGrade::Celebrate() {
    PlaySound(kSoundFireworks);
    fireworks_.PlayAniOnce(kAniFireworks);
    // Counted from the start of the fireworks, not from their end, so the room changes while they
    // may still be playing.
    Later(kMoveInDelay, [this] { MoveIn(); });
}

void ShopGrade::MoveIn() {
    // The decorations are completed first, because the refreshes below and the census read the
    // state that this leaves.
    RuntimeInfo::SharedDecorationCollection()->CollectDecorationsComplete();
    room_.RefreshDecorationMenu();
    room_.RefreshSurrounding();
    if (PlayerInfoView* hud = Hud()) {
        hud->RefreshPlayInfo();
        hud->EnterRightBtns({});
    }
    room_.current_scene_world()->ShowUI();
    // Ends the lock set in Rise. It stands outside the test for the HUD, so the room is given back
    // even without one.
    room_.UnlockUI();
    // The parameter is the grade as it is now, less one: at grade 3 it is 2.
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusGrade, Profile().cur_tessaray_level() - 1);
}
