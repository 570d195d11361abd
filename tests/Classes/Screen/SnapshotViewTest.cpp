/*
 * Takes a photo of a dressed figure and checks what is saved, what the device is told and when the
 * photo can be left. PhotoTaken walks the player to the photo and answers the calls to the device
 * itself, giving out a path and noting down file names. Tests change that path between saves, so
 * the log shows which save reached which file. The picture must be on disk before a mail can carry
 * it.
 */
#include "Implementary/Screen/Play/SnapshotView.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "autoplay/DressFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/PhotoFlow.h"
#include "autoplay/RoomFlow.h"
#include "engine/graphics/Image.h"
#include "engine/platform/Jni.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

// A photo of the player's own dressing, on a device that notes what it is told.
struct PhotoTaken : LaunchedGame {
    PhotoTaken() : LaunchedGame("free") {
        // The steps build on one another, and && stops at the first that fails.
        EXPECT_TRUE(GoToScreen(player, kScreenTessaray) && ChooseOwnDressing(player) &&
                    WaitForDressMenu(player));
        const auto note = [this](const char* what) {
            return [this, what](const std::vector<Jni::Argument>& arguments) {
                // Just the file name is kept, so the log does not depend on the folder of the run.
                told += what + std::filesystem::path(arguments[0].text).filename().string() + "; ";
                return true;
            };
        };
        Jni::SetStandIns({{"getCaptureImgPath", [this](const auto&) { return path; }},
                          {"flushCameraEnviroment", note("new ")},
                          {"sendEmail", note("mail ")}});
        EXPECT_TRUE(TakePhoto(player));
    }
    std::string Answer(const char* button) {
        player.Touch(kViewSnapshot, button);
        player.Run(1);
        // The text is read before the answer closes the box.
        const std::string text = player.Read(kViewMsgBox, "Text_content");
        EXPECT_TRUE(AnswerBox(player, "Image_ok"));
        return text;
    }

    std::string path = folder() + "a.png";
    std::string told;
};

bool IsPhotoShown() {
    return FindView<SnapshotView>(kViewSnapshot)->IsShowSnapShot();
}

}  // namespace

TEST(SnapshotView, EachPhotoIsSavedOnceUprightAndWithItsWatermark) {
    PhotoTaken game;
    EXPECT_EQ(game.Answer("Button_photo"), "Your photo is saved!");
    const Retained<Image> photo = Image::Load(game.path), mark = Image::Load("photograph_logo.png");
    ASSERT_TRUE(photo && mark);
    ASSERT_EQ(std::pair(photo->width(), photo->height()), std::pair(640, 960));
    // Pixels lie in rows from the top, four bytes each. Both distances count from 1: in a picture
    // of 640 x 960, 1 and 1 give pixel 960 x 640 - 1, the last one.
    const auto pixel = [](const Image& image, int from_right, int from_bottom) {
        const uint8_t* at =
            image.pixels() + 4 * ((image.height() - from_bottom + 1) * image.width() - from_right);
        return Color4{at[0], at[1], at[2], at[3]};
    };
    // The same distances from the bottom right corner are used in both pictures, so they match
    // only if the watermark sits there unscaled and upright.
    const int bow_x = mark->width() - 18, bow_y = mark->height() / 2;
    EXPECT_TRUE(Near(pixel(*photo, bow_x, bow_y), pixel(*mark, bow_x, bow_y)));
    EXPECT_FALSE(Near(pixel(*photo, 320, 480), {0, 0, 0, 255})) << "the stage is missing";

    game.path = game.folder() + "b.png";
    EXPECT_EQ(game.Answer("Button_photo"), "Your photo is saved!");
    // The same photo was saved before, so the player is told so again but no second file is
    // written. A new photo does go to this path.
    EXPECT_FALSE(std::filesystem::exists(game.path));
    ASSERT_TRUE(ClosePhoto(game.player) && TakePhoto(game.player));
    game.Answer("Button_photo");
    game.player.Run(1);
    EXPECT_EQ(game.told, "new a.png; new b.png; ");
    const Node* frame = game.player.Find(kViewSnapshot, "Panel_draw");
    ASSERT_EQ(frame->children().size(), 1u);
    EXPECT_TRUE(As<Sprite>(frame->children().at(0))->flip_y());
}

TEST(SnapshotView, AnEmailWaitsForThePictureAndThePhotoForTheEmail) {
    PhotoTaken game;
    game.player.Touch(kViewSnapshot, "Button_email");
    game.player.Run(0.7f);
    // The picture is still being saved, so the back key must not close the photo.
    game.player.PressBack();
    EXPECT_TRUE(game.told.empty());
    game.player.Run(1.2f);
    EXPECT_TRUE(IsPhotoShown());
    game.player.Touch(kViewSnapshot, "Button_email");
    game.player.Run(0.7f);
    // The second mail uses the file that is there: one "new", two "mail".
    EXPECT_EQ(game.told, "new a.png; mail a.png; mail a.png; ");

    // The second press falls into the closing of the photo and must not also leave the play
    // screen.
    for (int presses = 0; presses < 2; ++presses) {
        game.player.PressBack();
        game.player.Run(0.25f);
    }
    game.player.Run(0.2f);
    EXPECT_FALSE(IsPhotoShown());
    EXPECT_EQ(game.player.screen(), kScreenPlay);
}

TEST(SnapshotView, APictureThatCannotBeSavedSaysSoTrapsNobodyAndCanBeTriedAgain) {
    PhotoTaken game;
    // Nothing can be written to these paths. Both buttons must report it and free the view again,
    // and the log must stay without an entry.
    for (const char* nowhere : {"", "/dev/null/a.png"}) {
        game.path = nowhere;
        EXPECT_EQ(game.Answer("Button_photo"), "Your picture could not be saved.");
        EXPECT_EQ(game.Answer("Button_email"), "Your picture could not be saved.");
    }
    game.path = game.folder() + "c.png";
    EXPECT_EQ(game.Answer("Button_photo"), "Your photo is saved!");
    EXPECT_TRUE(ClosePhoto(game.player));
    EXPECT_EQ(game.told, "new c.png; ");
}
