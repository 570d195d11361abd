/*
 * Takes a photo of the dressed player from the dress menu, saves it and closes it again, waiting
 * at both ends until the photo panel has really come or gone.
 */
#include "autoplay/PhotoFlow.h"

#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/RoomFlow.h"

namespace {

constexpr float kButtonsAppear = 1.2f;

bool IsPhotoShown() {
    return ScriptedPlayer::IsShown(kViewSnapshot, "Panel_photo");
}

}  // namespace

bool TakePhoto(ScriptedPlayer& player) {
    if (!player.TouchUntil(kViewMenu, "Image_camera", IsPhotoShown)) return false;
    // The panel shows before its buttons do, and a touch on them would come too early.
    player.Run(kButtonsAppear);
    return true;
}

bool ClosePhoto(ScriptedPlayer& player) {
    return player.TouchUntil(kViewSnapshot, "Button_close", [] { return !IsPhotoShown(); });
}

void VisitPhoto(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    if (!walk.Expect(ChooseOwnDressing(player) && WaitForDressMenu(player), "she dresses herself")) return;
    if (!walk.Look(TakePhoto(player), "photo", 0)) return;
    // Saving is confirmed in a message box, which has to be gone before the photo can be closed.
    walk.Expect(player.Touch(kViewSnapshot, "Button_photo") && AnswerBox(player, "Image_ok"),
                "the photo is saved");
    walk.Expect(ClosePhoto(player), "the photo closes");
}
