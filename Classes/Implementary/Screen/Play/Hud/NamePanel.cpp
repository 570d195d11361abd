/*
 * Asks for a new name, checks it and stores it, with or without a price. Enter binds the two
 * touches with the callbacks of that opening; the button leads to Confirm, which passes a finished
 * rename step to the economy manager or runs it at once. Rename then stores the name, refreshes
 * the hud and closes the panel.
 */
#include "Implementary/Screen/Play/Hud/NamePanel.h"

#include "engine/scene/Stage.h"
#include "engine/ui/TextField.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;
using namespace hud;

namespace {

constexpr EStringId kTextOk = 279, kTextRule = 443, kTextPlaceholder = 444;
constexpr int kShortestName = 3, kLongestName = 6;
constexpr int kCensusRenamed = 233;

}  // namespace

NamePanel::NamePanel(PlayerInfoView& hud, const Node* root) : hud_(hud) {
    auto* panel = ViewLogic::GetChild<Widget>(root, "Panel_name");
    auto* board = ViewLogic::GetChild<Node>(panel, "Image_menu");
    field_ = ViewLogic::GetChild2<TextField>(board, "Image_bg", "TextField_name");
    ok_ = ViewLogic::GetChild<Widget>(board, "Image_ok");
    pop_up_.Init(panel, board, {hud.img_player_name(), ok_});
    if (!field_) return;
    field_->SetEventListener([](TextField&, int event) {  // the keyboard has brought the system's bars out
        if (event == TextField::kEditingEnded) Common::SharedPlatform()->HideDeviceSystemUI();
    });
}

void NamePanel::Reset() {
    SetText(pop_up_.dialog().node(), "Text_msg", kTextRule);
    SetText(ok_, "Text_words", kTextOk);
    if (field_) field_->SetPlaceholder(TextOf(kTextPlaceholder));
    pop_up_.SetVisible(false);
}

void NamePanel::Enter(Callback renamed, Callback cancelled) {
    // Until the shopping tutorial is passed the call does nothing, and neither callback runs.
    if (!IsTutorPassed(kTutorShopping)) return;
    if (field_) field_->SetText("");
    // The touches are bound here and not once at the start, because they carry the callbacks given
    // to this opening.
    hud_.AddTouchListenerNormal(
        panel(), [this, cancelled] { Exit(cancelled); }, true, kNoSound, 0);
    hud_.AddTouchListener(
        ok_, [this, renamed] { Confirm(renamed); }, true, kSoundButton);
    pop_up_.Enter();
}

void NamePanel::Exit(Callback done) {
    // Text input is ended only if this field holds it, so another field's input is left alone.
    if (Stage::Get().text_receiver() == field_) Stage::Get().EndText();
    pop_up_.Exit(pop_up_.home(), std::move(done));
}

bool NamePanel::IsTypedNameValid() const {
    if (!field_) return false;
    const int length = field_->length();
    // Both limits are included: "Ann" passes with 3, "Jo" fails with 2, and "Ann B" has a fitting
    // 5 but fails for its space.
    return length >= kShortestName && length <= kLongestName && field_->text().find(' ') == std::string::npos;
}

// The name is the one that was checked, whatever is typed while the price is asked for.
void NamePanel::Confirm(const Callback& renamed) {
    if (!pop_up_.is_open() || !IsTypedNameValid()) return;
    // The answer about the price may come after the hud is gone. The weak reference is tested
    // before the panel is touched through the captured pointer.
    const auto rename = [this, hud = Weak<PlayerInfoView>(&hud_), name = field_->text(), renamed] {
        if (hud) Rename(name, renamed);
    };
    if (IsTutorPassed(kTutorLevel))
        RuntimeInfo::SharedEconomyManager()->ChangePlayerNameForStamp(rename);
    else
        rename();
}

void NamePanel::Rename(const std::string& name, Callback renamed) {
    // The name is stored before the hud refreshes, so that the refresh reads the new one.
    UserInfo::SharedUserInfo()->GetPlayerInfo()->SetPlayerName(name);
    hud_.RefreshPlayInfo();
    Exit(std::move(renamed));
    UserInfo::SharedUserInfo()->CensusEventTimes(kCensusRenamed);
}
