/*
 * Lets the player choose one of three complexions and shows the choice on the portraits and the
 * character. A touch on a tone goes through Select, which stores it and redraws, and then through
 * Exit, which closes the panel and runs the callback given to Enter. That callback is kept in
 * chosen_ and taken out before it is run, so it runs at most once for each opening.
 */
#include "Implementary/Screen/Play/Hud/ComplexionPanel.h"

#include <utility>

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace hud;

namespace {

// The index is the tone that is stored, so the order here has to follow the values of the type.
constexpr struct {
    const char* button;
    ETextureId portrait;
} kTones[] = {{"Image_white", 1}, {"Image_yellow", 2}, {"Image_black", 3}};
constexpr int kToneCount = std::size(kTones);

constexpr EStringId kTextChoose = 273;
constexpr EAudioId kSoundChosen = 2;
constexpr Size kDriftArea{2, 8};
constexpr int kCensusTone = 207;

}  // namespace

ComplexionPanel::ComplexionPanel(PlayerInfoView& hud, const Node* root, Widget* card_portrait)
    : hud_(hud), panel_(ViewLogic::GetChild<Widget>(root, "Panel_complexion")) {
    card_portrait_.InitObj(card_portrait, true);
    for (EPlayerComplexionType tone = 0; tone < kToneCount; ++tone) {
        const auto choose = [this, tone] {
            Select(tone);
            // Emptying chosen_ here keeps Exit from finding it as well and running it a second
            // time in the tutorial.
            Exit(std::exchange(chosen_, nullptr));
        };
        hud.AddTouchListenerNormal(ViewLogic::GetChild<Widget>(panel_, kTones[tone].button), choose, true,
                                   kSoundChosen, 0);
    }
}

void ComplexionPanel::Reset() {
    SetText(panel_, "Text_decribe", kTextChoose);
    // A callback left from an earlier opening is dropped without being run.
    chosen_ = nullptr;
    SetOpen(false);
}

void ComplexionPanel::Enter(Callback chosen) {
    chosen_ = std::move(chosen);
    SetOpen(true);
    PlaySound(kSoundPanelOpen);
}

// The first tutorial waits for this panel with everything else locked. It goes on however the panel is
// closed.
void ComplexionPanel::Exit(Callback done) {
    SetOpen(false);
    // Taken out before anything is called, so a callback that opens the panel again doesn't lose
    // its new one. Outside the first tutorial, closing without a choice drops it.
    const Callback waiting = std::exchange(chosen_, nullptr);
    if (waiting && UserInfo::SharedUserInfo()->IsCurTutor(kTutorOwnDress)) waiting();
    if (done) done();
}

void ComplexionPanel::Select(EPlayerComplexionType tone) {
    // Stored first, because Refresh reads the tone back from the player's record.
    UserInfo::SharedUserInfo()->GetPlayerInfo()->SetPlayerComplexion(tone);
    Refresh();
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusTone, tone);
}

void ComplexionPanel::Refresh() {
    const EPlayerComplexionType tone =
        UserInfo::SharedUserInfo()->GetPlayerInfo()->cur_player_complexion_type();
    // A stored tone outside 0 to 2 would read past the table; the portraits then stay as they are,
    // while the drift and the character's update still follow.
    if (GAME_CHECK(tone >= 0 && tone < kToneCount))
        for (ImageBox* portrait : {card_portrait_.image_node(), As<ImageBox>(hud_.img_player_icon())})
            SetPicture(portrait, kTones[tone].portrait);
    Common::SharedActionCollection()->NodeFlutter(card_portrait_.node(), card_portrait_.initial_pos(),
                                                  kDriftArea, true);
    if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player())
        player->UpdatePlayerComplexion();
}

void ComplexionPanel::SetOpen(bool open) {
    // Enabled and shown change together, so a closed panel takes no touches.
    SetEnabled(panel_, open);
    SetShown(panel_, open);
}
