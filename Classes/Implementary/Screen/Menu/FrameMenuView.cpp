/*
 * Connects the settings dialog and the edge buttons to the platform, audio and economy services.
 * InitView finds the widgets, RefreshData sets labels and visibility, and Open attaches the touch
 * handlers, so InitView has to run before the other two. RefreshGift, RefreshOffer and
 * RefreshWardrobe work out the edge buttons anew from the current screen and the services, and
 * GameScreen::RefreshLayout calls them from outside too. Reward callbacks look the view up again
 * instead of holding on to it.
 */
#include "Implementary/Screen/Menu/FrameMenuView.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/WardrobeView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr Vec2 kAboveBanner{0, 90};
constexpr int kWardrobeVersion = 30;  // of the saved data
constexpr int kClothList = 1;

enum CensusId {
    kCensusRated = 214,
    kCensusMoreGames = 215,
    kCensusOffer = 230,
    kCensusGift = 231,
    kCensusShared = 232
};
enum MoreGamesPlace { kFromSettings, kFromTown };

bool IsOnTown() {
    return ScreenManager::SharedSceneManager()->current_scene_id() == kScreenTown;
}

}  // namespace

void FrameMenuView::InitView(Node* root) {
    if (!GAME_CHECK(root, "FrameMenuView: ui::Layout* null !")) return;
    img_setting_ = GetChild<ImageBox>(root, "Image_setting");
    Widget* panel = GetChild<Widget>(root, "Panel_setting");
    ImageBox* dialog = GetChild<ImageBox>(panel, "Image_bg");
    check_music_ = GetChild<CheckBox>(dialog, "CheckBox_music");
    check_sound_ = GetChild<CheckBox>(dialog, "CheckBox_sound");
    img_rate_ = GetChild<ImageBox>(dialog, "Image_rate");
    img_more_ = GetChild<ImageBox>(dialog, "Image_more");
    img_shared_ = GetChild<ImageBox>(dialog, "Image_shared");
    img_facebook_ = GetChild<ImageBox>(dialog, "Image_facebook");
    img_close_ = GetChild<ImageBox>(dialog, "Image_close");
    setting_.Init(panel, dialog, {img_close_});
    img_gift_.InitObj(GetChild<ImageBox>(root, "Image_gift"), true);
    img_offer_.InitObj(GetChild<ImageBox>(root, "Image_offer"), true);
    img_moregame_ = GetChild<ImageBox>(root, "Image_moregame");
    img_wardrobe_.InitObj(GetChild<ImageBox>(root, "Image_wardrobe"), true);
}

void FrameMenuView::RefreshData() {
    SetTextWith9SpirteParent(GetChild<Text>(img_setting_, "Text_setting"),
                             GameStringTbl::SharedGameStringTbl()->str(446), {1.4f, 1.3f}, {0.5f, 0.52f});
    // A row names the widget, its text child and the string to put there. The label \"more games\"
    // appears twice because the dialog and the map have a button each.
    const struct {
        const Node* parent;
        const char* label;
        EStringId text;
    } texts[] = {
        {img_more_, "Text_words", 284},        {img_offer_.node(), "Text_words", 285},
        {img_gift_.node(), "Text_words", 286}, {img_moregame_, "Text_words", 284},
        {check_music_, "Text_name", 447},      {check_sound_, "Text_name", 448},
        {img_shared_, "Text_words", 449},      {img_facebook_, "Text_words", 450},
        {img_rate_, "Text_words", 451},
    };
    for (const auto& [parent, label, text] : texts)
        SetText(parent, label, text);
    SetText(GetChild2<Text>(setting_.dialog().node(), "Image_title", "Text_title"), 446);

    // Everything is hidden first, since away from the town the method returns before the edge
    // buttons are refreshed and they must not keep an earlier state.
    hide_setting();
    hide_img_gift();
    hide_img_offer();
    hide_img_moregame();
    hide_img_wardrobe();
    RefreshSetting();
    if (!IsOnTown()) return;
    RefreshGift();
    RefreshOffer();
    RefreshWardrobe();
    // What was earned on the offer wall while the app was away.
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(),
             [] { RuntimeInfo::SharedEconomyManager()->CheckOfferReward({}); });
}

void FrameMenuView::Open() {
    // The two check box actions pass selected() on as the new setting, so they rely on the box
    // having changed before the action runs.
    const struct {
        Widget* widget;
        bool on_press;
        EAudioId sound;
        Callback action;
    } plain[] = {
        {img_setting_, true, kNoSound, [this] { EnterSettingMenu(); }},
        {setting_.panel(), true, kNoSound, [this] { ExitSettingMenu(); }},
        {check_music_, false, kSoundSwitch,
         [this] { Common::SharedAudio()->SetMusicOn(check_music_->selected(), true); }},
        {check_sound_, false, kSoundButton,
         [this] { Common::SharedAudio()->SetEffectOn(check_sound_->selected()); }},
        {img_gift_.widget_node(), true, kSoundSwitch, [this] { GetGift(); }},
        {img_offer_.widget_node(), true, kSoundSwitch, [this] { GetOffer(); }},
        {img_moregame_, true, kSoundSwitch, [this] { ShowMoreGames(kFromTown); }},
    };
    for (const auto& [widget, on_press, sound, action] : plain)
        AddTouchListenerNormal(widget, action, on_press, sound, 0);

    const struct {
        Widget* widget;
        Callback action;
    } with_effect[] = {
        {img_close_, [this] { ExitSettingMenu(); }},
        {img_rate_,
         [] {
             Common::SharedPlatform()->Comment();
             UserInfo::SharedUserInfo()->CensusEventTimes(kCensusRated);
         }},
        {img_more_, [this] { ShowMoreGames(kFromSettings); }},
        {img_shared_, [] { Common::SharedPlatform()->Share(); }},
        {img_facebook_,
         [] {
             Common::SharedPlatform()->ShareToFacebook();
             UserInfo::SharedUserInfo()->CensusEventTimes(kCensusShared);
         }},
        {img_wardrobe_.widget_node(), [this] { OpenWardrobe(); }},
    };
    for (const auto& [widget, action] : with_effect)
        AddTouchListener(widget, action, true, kSoundButton);
}

void FrameMenuView::EnterSettingMenu() {
    // The sound settings or the offer of other games may have changed since the dialog was last
    // filled.
    RefreshSetting();
    // The dialog is given the settings button as its starting point, and ExitSettingMenu names the
    // same point for the way back.
    setting_.Enter(setting_.PointOf(img_setting_));
}

void FrameMenuView::ExitSettingMenu() {
    if (is_show_setting()) setting_.Exit(setting_.PointOf(img_setting_));
}

// The audio manager holds the settings and the boxes mirror them, so a change made elsewhere shows
// up after this call.
void FrameMenuView::RefreshSetting() {
    const GameAudioManager* audio = Common::SharedAudio();
    if (check_music_) check_music_->SetSelected(audio->IsMusicOn());
    if (check_sound_) check_sound_->SetSelected(audio->IsEffectOn());
    SetShown(img_more_, Common::SharedPlatform()->HasMore());
}

void FrameMenuView::RefreshGift() {
    PlatformInterface* platform = Common::SharedPlatform();
    // The order matters in this method: the gift button is settled first, because the next lines
    // read its visibility and position.
    RefreshEdgeButton(img_gift_, platform->can_gift_ad_show() && platform->HasGift());
    // With no gift on the town map and other games on offer, the second button is shown; once a
    // gift is there it goes away, so the two never share the place.
    SetShown(img_moregame_, IsOnTown() && !IsShown(img_gift_.node()) && platform->HasMore());
    // Copied after the gift button has been placed, so the height added for a banner carries over
    // even when the gift itself is hidden.
    if (img_moregame_ && img_gift_.node()) img_moregame_->SetPosition(img_gift_.node()->position());
}

void FrameMenuView::RefreshOffer() {
    RefreshEdgeButton(img_offer_, Common::SharedPlatform()->HasOffer());
}

void FrameMenuView::RefreshWardrobe() {
    // Saved data of version 29 keeps the button hidden; from 30 on it shows, though on the town
    // map only.
    RefreshEdgeButton(img_wardrobe_, UserInfo::SharedUserInfo()->game_version() >= kWardrobeVersion);
}

void FrameMenuView::RefreshEdgeButton(GameObject& button, bool offered) {
    button.SetVisible(IsOnTown() && offered);
    const bool banner = Common::SharedPlatform()->HasBannerAD();
    // Worked out from the initial position, never from the current one: a button at height 40
    // stands at 130 with a banner however often this runs, and returns to 40 without it.
    button.GoPos(banner ? button.initial_pos() + kAboveBanner : button.initial_pos());
}

void FrameMenuView::GetGift() {
    // The reward may arrive after the player has left this screen. The callback therefore captures
    // nothing and finds the menu again, while the unlocking and the count happen even if there is
    // no menu.
    RuntimeInfo::SharedEconomyManager()->GetGiftReward([] {
        if (auto* menu = FindView<FrameMenuView>(kViewFrameMenu)) menu->RefreshGift();
        UnlockScreen();
        UserInfo::SharedUserInfo()->CensusEventTimes(kCensusGift);
    });
}

void FrameMenuView::GetOffer() {
    // Works as in GetGift: the screen is unlocked and the event counted wherever the player is by
    // then, and just the button depends on being in town.
    RuntimeInfo::SharedEconomyManager()->GetOfferReward([] {
        auto* menu = FindView<FrameMenuView>(kViewFrameMenu);
        if (menu && IsOnTown()) menu->RefreshOffer();
        UnlockScreen();
        UserInfo::SharedUserInfo()->CensusEventTimes(kCensusOffer);
    });
}

// The place goes into the statistics with the event, which tells the button in the dialog (0) from
// the one on the map (1).
void FrameMenuView::ShowMoreGames(int place) {
    Common::SharedPlatform()->More();
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusMoreGames, place);
}

void FrameMenuView::OpenWardrobe() {
    auto* wardrobe = FindView<WardrobeView>(kViewWardrobe);
    if (GAME_CHECK(wardrobe)) wardrobe->EnterWardrobeList(kClothList, false);
}
