/*
 * Drives a launched game through six of its parts with a scripted player and prints the count,
 * median and slowest time of frames and touches beside an aim. MeasureScreens launches one game
 * and hands its player to the Measure functions in turn, so each starts wherever the one before
 * left off and first walks to its own screen. Times gather in a Row, which measures a touch, keeps
 * its slowest frame and prints them all at the end. A step that can't be done makes a function
 * return false; that is told as a failure, and the next function still runs.
 */
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/DressFlow.h"
#include "autoplay/EditorFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "engine/base/Log.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "tests/bench/Bench.h"
#include "tests/bench/FrameTimer.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr double kFrame = 1000.0 / 60;  // milliseconds
// About 0.33 ms for a frame, 16.7 ms for a touch and 4.2 ms for a garment.
constexpr double kAimOfFrame = 0.02 * kFrame, kAimOfTouch = kFrame, kAimOfGarment = kFrame / 4;
constexpr float kWatchTime = 3;  // seconds
constexpr int kItemsInSight = 4, kChapterChanges = 6;

// Times of one kind, in milliseconds. The aim is for the slowest.
struct Row {
    const char* name;
    double aim;
    std::vector<double> times = {};

    // A time of zero counts as a touch that never happened: it is told as a failure and leaves no
    // entry, which would pull the median down.
    void Touch(const Node* node) {
        if (const double time = FrameTimer::SlowestAfterTouch(node))
            times.push_back(time);
        else
            Fail(Format("%s: NOTHING TO TOUCH", name));
    }

    void Touch(EViewId view, const std::string& names) { Touch(Player::Find(view, names)); }

    // Sorts in place, so the slowest is the last. Of an even count the median is the upper of the
    // middle two: of six times, the fourth.
    void Print() {
        if (times.empty()) return;
        std::ranges::sort(times);
        std::printf("%46s %5zu %8.3f ms %8.3f ms %8.3f ms\n", name, times.size(), times[times.size() / 2],
                    times.back(), aim);
    }
};

void PrintFrames(Player& player, const char* name) {
    Row{name, kAimOfFrame, FrameTimer::Run(kWatchTime)}.Print();
    // The picture comes after the timed frames, so that saving it costs none of them.
    player.SavePicture(name);
}

bool MeasureRoom(Player& player) {
    if (!GoToScreen(player, kScreenTessaray) || !WaitForRoom(player)) return false;
    PrintFrames(player, "frames of the fullest room");
    return true;
}

bool MeasurePlayScreen(Player& player) {
    if (!ChooseOwnDressing(player) || !OpenSlot(player, kClothShoes)) return false;
    Row lists{"touches that open a garment list", kAimOfTouch};
    Row garments{"touches that put on a new garment", kAimOfGarment};
    for (const DressSlot& slot : ClothSlots()) {
        lists.Touch(kViewMenu, std::string("Node_menu/") + slot.image);
        // Tags 1 to 3: three garments of each list, without the item of tag 0.
        for (int item = 1; item < kItemsInSight; ++item)
            garments.Touch(Player::Find(kViewMenu, "ListView_submenu")->ChildByTag(item));
    }
    // Opens the same list again, so that the frames don't depend on which slot the loop ended
    // with.
    if (!OpenSlot(player, kClothDress)) return false;
    PrintFrames(player, "frames of the play screen, a list open");
    lists.Print();
    garments.Print();
    // Handing in leads back to the room, where the next measurement sets out.
    return HandIn(player) && LeaveResult(player) && WaitForRoom(player);
}

bool MeasureLevelMap(Player& player) {
    if (!GoToScreen(player, kScreenLevels) || !WaitForMap(player)) return false;
    PrintFrames(player, "frames of the level map");
    Row menu{"touches that open the list of chapters", kAimOfTouch};
    Row chapters{"touches that open a chapter", kAimOfTouch};
    for (int i = 0; i < kChapterChanges; ++i) {
        menu.Touch(kViewLevels, "Image_chapter");
        const Node* list = Player::Find(kViewLevels, "ListView_chapters");
        std::vector<Node*> in_sight;
        // The list's box is given in the space of its parent, so the middle of a chapter is turned
        // into that space before the two are compared.
        for (Node* chapter : list->children())
            if (list->bounding_box().Contains(list->parent()->ToLocal(Player::Middle(chapter))))
                in_sight.push_back(chapter);
        // Without a chapter in sight the remainder below would divide by zero.
        if (in_sight.empty()) return false;
        // Goes round the chapters in sight: with four of them the six rounds take 0, 1, 2, 3, 0,
        // 1.
        chapters.Touch(in_sight[i % in_sight.size()]);
    }
    menu.Print();
    chapters.Print();
    player.SavePicture(chapters.name);
    return true;
}

bool MeasureShelves(Player& player) {
    if (!GoToScreen(player, kScreenClothShop)) return false;
    Row shelves{"touches that open a shelf", kAimOfTouch};
    shelves.Touch(kViewClothShop, "Panel_shop1/Image_icon");
    // A slot that is hidden or lies off the screen is passed over here, where Touch would tell a
    // failure.
    for (const DressSlot& slot : AllSlots().first(kClothSlotCount))
        if (Player::IsShown(kViewClothShop, slot.image) &&
            Player::IsOnScreen(Player::Middle(Player::Find(kViewClothShop, slot.image))))
            shelves.Touch(kViewClothShop, slot.image);
    shelves.Print();
    player.SavePicture(shelves.name);
    return true;
}

bool MeasureBook(Player& player) {
    if (!GoToScreen(player, kScreenTown)) return false;
    Row book{"touches that open the wardrobe book, or a page", kAimOfTouch};
    book.Touch(kViewFrameMenu, "Image_wardrobe");
    for (const DressSlot& slot : ClothSlots())
        book.Touch(kViewWardrobe, slot.image);
    player.SavePicture(book.name);
    book.Touch(kViewWardrobe, "Panel_wardrobe/Image_makeover");
    book.Touch(kViewWardrobe, "Image_back");
    book.Print();
    return true;
}

bool MeasureEditor(Player& player) {
    if (!GoToScreen(player, kScreenHomePage) || !OpenEditor(player, kScreenEditorLevel)) return false;
    // Pressed outside the row, so its time isn't among those of the wardrobe.
    if (!PressInEditor(player, "Image_select")) return false;
    Row wardrobe{"touches that open an editor's wardrobe", kAimOfTouch};
    wardrobe.Touch(FindInEditor("Panel_reward_s"));
    for (const DressSlot& slot : ClothSlots())
        wardrobe.Touch(FindInEditor(std::string("Panel_wardrobe/") + slot.image));
    wardrobe.Print();
    player.SavePicture(wardrobe.name);
    return true;
}

}  // namespace

void MeasureScreens() {
    // The last argument, 0, keeps a size that the environment has already.
    setenv("CORVANEL_SIZE", "640x960", 0);
    LaunchedGame game("complete", true);
    std::puts("The screens at 640 x 960, without the driver's drawing; of a touch its slowest frame:");
    std::printf("%46s %5s %11s %11s %11s\n", "", "count", "median", "slowest", "aim");
    for (const auto measure :
         {MeasureRoom, MeasurePlayScreen, MeasureLevelMap, MeasureShelves, MeasureBook, MeasureEditor})
        if (!measure(game.player)) Fail(Format("STUCK on screen %d", Player::screen()));
}
