/*
 * Fills and opens the board with the shop's current figures, and switches those of the next grade
 * on and off. The table of lines drives it: Reset writes the labels, Refresh the figures, and
 * ShowNextFigures shows or hides the second column. Enter refreshes before the pop-up appears, and
 * from then on FollowStamps keeps the stamp count up to date until the board is closed.
 * PulseStamps works with the board open or closed, as it picks the icon that is in view.
 */
#include "Implementary/Screen/Play/Room/Tessaray/ShopInfoMenu.h"

#include <string>

#include "engine/action/Actions.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundStamps = 13;
constexpr EStringId kStringTitle = 227, kStringShopName = 239, kStringNextGrade = 240;
constexpr Size kDriftArea{20, 20};
constexpr float kPulseScale = 1.1f, kPulseTime = 0.5f;

// A line of the board: its label is the parent of both figures.
constexpr struct {
    // Figures are looked up under their label, so names need to be unique only within a line: both
    // summon lines use Text_summon and Text_next_summon.
    const char* label;
    EStringId label_text;
    const char *now, *next;
    // Getters of the profile, called through the pointer at each Refresh. The line of Text_num_ui,
    // for example, puts GetTessarayCurGuestNumMaxStr into Text_num and
    // GetTessarayNextGuestNumMaxStr into Text_next_num.
    std::string (PlayerInfo::*now_text)() const;
    std::string (PlayerInfo::*next_text)() const;
} kLines[] = {
    {"Text_level_ui", 228, "Text_level", "Text_next_level", &PlayerInfo::GetTessarayCurLevelStr,
     &PlayerInfo::GetTessarayNextLevelStr},
    {"Text_num_ui", 229, "Text_num", "Text_next_num", &PlayerInfo::GetTessarayCurGuestNumMaxStr,
     &PlayerInfo::GetTessarayNextGuestNumMaxStr},
    {"Text_speed_ui", 230, "Text_speed", "Text_next_speed", &PlayerInfo::GetTessarayCurGuestUpdateDurationStr,
     &PlayerInfo::GetTessarayNextGuestUpdateDurationStr},
    {"Text_summon_free_ui", 231, "Text_summon", "Text_next_summon",
     &PlayerInfo::GetTessarayCurSummonFreeNumStr, &PlayerInfo::GetTessarayNextSummonFreeNumStr},
    {"Text_summon_buy_ui", 232, "Text_summon", "Text_next_summon", &PlayerInfo::GetTessarayCurSummonBuyNumStr,
     &PlayerInfo::GetTessarayNextSummonBuyNumStr},
    {"Text_gift_update_ui", 233, "Text_time", "Text_next_time",
     &PlayerInfo::GetTessarayCurGiftUpdateDurationStr, &PlayerInfo::GetTessarayNextGiftUpdateDurationStr},
};

}  // namespace

ShopInfoMenu::ShopInfoMenu(GameTessaray& room, Node* root) : RoomSubject(room) {
    button_.InitObj(Child<Widget>(root, "Image_tessaray"), true);
    Widget* panel = Child<Widget>(root, "Panel_tessaray_info");
    board_ = Child<Widget>(panel, "Image_bg");
    menu_.Init(panel, board_);
    menu_.GrowOutOf(button_.node());
    base_.InitObj(Child<Widget>(board_, "Image_base"), true);
    // The sign is a child of the base, so moving the base carries it along.
    sign_ = Child<ImageBox>(base_.node(), "Image_icon");
}

void ShopInfoMenu::Reset() {
    SetText(Child<Text>(board_, "Image_title", "Text_title"), kStringTitle);
    SetText(Child<Text>(board_, "Image_info", "Text_info"), kStringNextGrade);
    SetText(Child<Text>(board_, "Image_name_bg", "Text_name"), kStringShopName);
    for (const auto& line : kLines)
        SetText(board_, line.label, line.label_text);
    menu_.SetVisible(false);
}

void ShopInfoMenu::Bind() {
    OnPress(
        button_.widget_node(), [this] { Enter(); }, kNoSound, kButtonRest);
    OnPress(
        sign_, [this] { room_.EnterTessarayLevelMenu(); }, kNoSound, kButtonRest);
    OnPress(menu_.panel(), [this] { Exit(); });
    OnPress(Child<Widget>(board_, "Image_stamp"), OpenStore);
    // Flips what is shown now; the figures themselves were already written by Refresh.
    OnPress(
        Child<Widget>(board_, "Image_info"), [this] { ShowNextFigures(!shows_next_); }, kSoundSwitch);
}

void ShopInfoMenu::Enter() {
    Refresh();
    menu_.Enter();
}

void ShopInfoMenu::Refresh() {
    const PlayerInfo& shop = Profile();
    // Enter calls this before the pop-up is visible. That works because FollowStamps tests
    // visibility only in its delayed call, when the menu has been entered.
    FollowStamps();
    for (const auto& line : kLines) {
        SetText(Child<Text>(board_, line.label, line.now), (shop.*line.now_text)());
        // At the highest grade there is no next one to read. The old texts stay in place, but the
        // next two calls hide both them and the switch that would show them.
        if (!shop.IsTessarayLevelMax())
            SetText(Child<Text>(board_, line.label, line.next), (shop.*line.next_text)());
    }
    // Each refresh goes back to the current figures alone, whatever was switched on before.
    ShowNextFigures(false);
    SetShown(Child<Node>(board_, "Image_info"), !shop.IsTessarayLevelMax());
    SetPicture(sign_, shop.GetTessarrayCurIcon());
    // The drift is given the initial position and not the present one, so repeated refreshes don't
    // shift its centre.
    Common::SharedActionCollection()->NodeFlutter(base_.node(), base_.initial_pos(), kDriftArea, true);
}

// The store opens over the board, and sells more of them.
void ShopInfoMenu::FollowStamps() {
    // Takes the shown wallet, so the count keeps step with what the player has seen arrive.
    const int stamps = RuntimeInfo::SharedEconomyManager()->ShownWallet().gem;
    SetText(Child<Text>(board_, "Image_value_bg", "Text_value"), std::to_string(stamps));
    // Each call books the next one, and the first that finds the menu hidden ends the row. Enter
    // starts it again through Refresh.
    frames_.Next(room_.editor_root(), [this] {
        if (menu_.visible()) FollowStamps();
    });
}

void ShopInfoMenu::ShowNextFigures(bool shown) {
    shows_next_ = shown;
    for (const auto& line : kLines)
        SetShown(Child<Node>(board_, line.label, line.next), shown);
}

void ShopInfoMenu::PulseStamps(Callback done) {
    PlaySound(kSoundStamps);
    // The stamp on the board if that is open, otherwise the button that opens it.
    Node* icon = menu_.visible() ? Child<Node>(board_, "Image_stamp") : button_.node();
    // With the icon hidden there is no pulse to wait for, so the callback runs at once and the
    // caller isn't left waiting.
    if (IsShown(icon))
        Common::SharedActionCollection()->PulseNode(icon, kPulseScale, 1, kPulseTime, false, true,
                                                    done ? Call(std::move(done)) : nullptr);
    else if (done)
        done();
}
