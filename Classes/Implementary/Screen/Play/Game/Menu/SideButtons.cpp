/*
 * Moves the four buttons of the left edge in and out together, using the slides that measure from
 * each button's place in the layout. Enter leaves the reset button out and the shopping button
 * optional, whereas Exit, Hide and SetEnabled treat all four alike.
 */
#include "Implementary/Screen/Play/Game/Menu/SideButtons.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/Play/Game/Menu/Slides.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EStringId kStringShopping = 402;
// Added to the layout position: a button at x 80 waits at x -70.
constexpr Vec2 kWing{-150, 0};

}  // namespace

void SideButtons::Init(const Node* root) {
    img_back.InitObj(ViewLogic::GetChild<ImageBox>(root, "Image_back"), true);
    img_camera.InitObj(ViewLogic::GetChild<ImageBox>(root, "Image_camera"), true);
    img_reset.InitObj(ViewLogic::GetChild<ImageBox>(root, "Image_reset"), true);
    img_shopping.InitObj(ViewLogic::GetChild<ImageBox>(root, "Image_shopping"), true);
}

void SideButtons::RefreshTexts() {
    SetPlateText(ViewLogic::GetChild2<Text>(img_shopping.node(), "Image_bg", "Text_words"),
                 TextOf(kStringShopping));
}

void SideButtons::Enter(bool with_shopping) {
    SlideOnScreen(img_back, kWing);
    SlideOnScreen(img_camera, kWing);
    if (with_shopping) SlideOnScreen(img_shopping, kWing);
    // The reset button isn't slid in, but a slide that Exit started on it may still be running and
    // is stopped here.
    img_reset.StopAll();
}

void SideButtons::Exit() {
    for (GameObject* button : all())
        SlideOffScreen(*button, kWing);
}

// Takes effect at once, without a slide; Enter makes the buttons it brings in visible again.
void SideButtons::Hide() {
    for (GameObject* button : all())
        button->SetVisible(false);
}

void SideButtons::SetEnabled(bool enabled) {
    // The leading colons are needed: inside this struct the plain name would find the member
    // function, which takes one argument.
    for (const GameObject* button : all())
        ::SetEnabled(button->widget_node(), enabled);
}
