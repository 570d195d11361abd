/*
 * Opens the wardrobe book, leafs through its pages and closes it, handing the outcome of each step
 * to the walk. The steps build on each other: each begins on the page where the last one left the
 * book.
 */
#include "autoplay/WardrobeFlow.h"

#include "autoplay/GameWalk.h"

namespace {

constexpr float kSpringBack = 0.7f;

bool IsBookShown() {
    return ScriptedPlayer::IsShown(kViewWardrobe, "Panel_wardrobe");
}

}  // namespace

bool OpenWardrobe(ScriptedPlayer& player) {
    return player.TouchUntil(kViewFrameMenu, "Image_wardrobe", IsBookShown);
}

bool PressInWardrobe(ScriptedPlayer& player, const std::string& names) {
    if (!player.Touch(kViewWardrobe, names)) return false;
    player.Run(kSpringBack);
    return true;
}

void VisitWardrobe(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    const auto press = [&](const char* names) { return PressInWardrobe(player, names); };
    // The pages can only be reached through the open book, so the visit ends here without it.
    if (!walk.Expect(OpenWardrobe(player), "the wardrobe book opens")) return;
    walk.Look(press("Image_dress"), "book_clothes", 0.3f);
    // The second button is pressed only if the first could be touched.
    walk.Look(press("Image_acc") && press("Image_toushi"), "book_accessories", 0.3f);
    walk.Look(press("Image_paper"), "book_paper", 0);
    walk.Look(press("Panel_wardrobe/Image_makeover") && press("Image_mouth"), "book_make_up", 0.3f);
    walk.Look(press("ScrollView_items/Image_handle"), "book_grade", 0.3f);
    walk.Look(press("Image_back") && press("Image_clip"), "book_clips", 0.3f);
    walk.Expect(press("Image_back") && !IsBookShown(), "the wardrobe book closes");
}
