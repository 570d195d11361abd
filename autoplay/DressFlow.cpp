/*
 * Drives the play screen from the story over the dress menu to the result and out again. Most
 * waits go through GoAlongUntil, which follows the tutorial's hand or touches the story on while
 * it polls for a condition. DressAndLeave joins the steps: it waits for the menu, chooses and
 * wears an outfit slot by slot, hands it in and leaves the result. The steps in between can be
 * called alone, but they expect the stage before them to be reached.
 */
#include "autoplay/DressFlow.h"

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/OutfitChoice.h"
#include "autoplay/RoomFlow.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/DressSlots.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr float kPatience = 90, kGlance = 0.2f;  // seconds
constexpr float kListTime = 0.5f;                // until it has scrolled to its top
constexpr float kButtonsTime = 0.6f;             // until reset and OK have followed the outfit
constexpr char kLeave[] = "Image_back", kOk[] = "Image_ok", kList[] = "ListView_submenu";

// Being visible isn't enough: the widget and its parents must be enabled, someone must listen, and
// neither a fade nor the scene's lock may be in the way. A touch sent earlier could be lost.
bool TakesTouches(EViewId view, const std::string& names) {
    const Widget* widget = As<Widget>(Player::Find(view, names));
    return Player::IsShown(view, names) && widget && widget->enabled_in_tree() &&
           widget->has_touch_listener() && !Stage::Get().fading() &&
           !ScreenManager::SharedSceneManager()->current_scene()->IsUiLock();
}

bool IsMenuReady() {
    return TakesTouches(kViewMenu, kLeave);
}

// A result can wait in several forms: with its buttons, with the detail panel, or with the replay
// box over it. Any one of them will do.
bool IsResultReady() {
    return TakesTouches(kViewResult, "Button_ok") || TakesTouches(kViewResult, "Button_leave") ||
           TakesTouches(kViewResult, "Panel_detail") || TakesTouches(kViewMsgBox, "Panel_replay");
}

bool HasLeft() {
    return Player::screen() != kScreenPlay;
}

// The hand leads the way, and the player has no say before it is through.
bool IsLed() {
    // The customer and level tutorials count only in their own play mode. One that is still
    // current leaves her free when she plays in another mode.
    const UserInfo* user = UserInfo::SharedUserInfo();
    return user->IsCurTutor(kTutorOwnDress) ||
           (user->IsCurTutor(kTutorCustomer) && PlayMode() == kPlayGuest) ||
           (user->IsCurTutor(kTutorLevel) && PlayMode() == kPlayLevel);
}

// Polls every 0.2 seconds, up to 450 rounds for 90 seconds. Only the polls are counted, so
// following hands can make the whole wait longer. The story is touched only if there was no hand
// to follow.
bool GoAlongUntil(Player& player, const std::function<bool()>& condition) {
    for (float waited = 0; waited < kPatience; waited += kGlance) {
        if (player.WaitUntil(condition, kGlance)) return true;
        if (!player.FollowHand()) player.Touch(kViewStory, "Text_touch");
    }
    return false;
}

// The position is the child's tag, not its place among the children. Null means that the list is
// missing or doesn't hold the item.
Node* Item(int position) {
    const Node* list = Player::Find(kViewMenu, kList);
    return list ? list->ChildByTag(position) : nullptr;
}

// A theme that was chosen before, by the hand too, may leave it out.
bool FindItem(Player& player, int position) {
    return Item(position) || (player.Touch(kViewMenu, "Node_menu/Image_theme") &&
                              player.TouchUntil(kViewMenu, "Image_all", [=] { return Item(position); }));
}

}  // namespace

// A tutorial may lead her through the whole outfit, so the second wait also ends at the result or
// after the play screen has been left. The outfit is chosen here only if the menu is ready once
// that wait is over.
bool DressAndLeave(Player& player, Taste taste) {
    if (!GoAlongUntil(player, [] { return !HasLeft(); })) return false;
    if (!GoAlongUntil(player, [] { return (IsMenuReady() && !IsLed()) || IsResultReady() || HasLeft(); }))
        return false;
    if (IsMenuReady() && !(ChooseOutfit(player, taste) && HandIn(player))) return false;
    return LeaveResult(player);
}

// Two waits are needed: before the story begins it isn't shown either, so waiting only for its end
// would succeed at once.
bool HearStory(Player& player) {
    return GoAlongUntil(player, IsStoryTold) && GoAlongUntil(player, [] { return !IsStoryTold(); });
}

bool WaitForDressMenu(Player& player) {
    return GoAlongUntil(player, IsMenuReady);
}

bool OpenSlot(Player& player, EClothSubType slot) {
    const std::string cell = std::string("Node_menu/") + AllSlots()[slot].image;
    if (!WaitForDressMenu(player)) return false;
    if (!Player::IsShown(kViewMenu, cell)) {
        // The menu shows one column of slots at a time. Slots from kClothHeadOrnament on are
        // accessories, reached by Image_acc; those before it are reached from there by Image_back.
        const char* other_column = slot >= kClothHeadOrnament ? "Node_main/Image_acc" : "Node_sub/Image_back";
        if (!player.TouchUntil(kViewMenu, other_column, [&] { return Player::IsShown(kViewMenu, cell); }))
            return false;
        player.Run(kListTime);
    }
    const auto is_open = [&] { return Player::IsShown(kViewMenu, cell + "/Image_select"); };
    // A slot that is already open isn't touched again. The menu is awaited once more before the
    // touch, since changing the column may have made it busy.
    if (!is_open() && !(WaitForDressMenu(player) && player.TouchUntil(kViewMenu, cell, is_open)))
        return false;
    player.Run(kListTime);
    return WaitForDressMenu(player);
}

// The item is looked up anew on each poll and counts as worn once it is enabled and its selection
// mark is visible. It is false if that takes more than 2 seconds.
bool Wear(Player& player, EClothSubType slot, int position) {
    if (!OpenSlot(player, slot) || !FindItem(player, position) || !player.Touch(Item(position))) return false;
    const auto is_chosen = [position] {
        const auto* item = As<Widget>(Item(position));
        return item && item->enabled() && item->ChildByName("Image_select")->visible();
    };
    return player.WaitUntil(is_chosen, 2);
}

// Only the beginning of a touch is sent. The caller has to end or cancel it, as VisitOwnDressing
// does, before it touches anything else.
bool HoldItem(Player& player, int position) {
    if (!Item(position)) return false;
    Stage::Get().InjectTouch(TouchPhase::kBegan, Player::Middle(Item(position)));
    return player.WaitUntil([] { return Player::IsShown(kViewMenu, "Node_menu/Image_tips"); }, 2);
}

// Stops at the first piece that can't be worn and leaves the earlier ones on. The pause at the end
// lets the buttons settle, so that HandIn can follow directly.
bool ChooseOutfit(Player& player, Taste taste) {
    if (!WaitForDressMenu(player)) return false;
    for (const MenuItem& item : OutfitFor(taste))
        if (!Wear(player, item.slot, item.position)) return false;
    player.Run(kButtonsTime);
    return true;
}

bool HandIn(Player& player) {
    return player.TouchUntil(kViewMenu, kOk, [] { return !Player::IsShown(kViewMenu, kOk); });
}

bool WaitForResult(Player& player) {
    return player.WaitUntil(IsResultReady);
}

// Each round makes one touch at most: the ways to a replay that the box offers are tried in turn,
// the video first and buying last, and the result's own button only if none of them could be
// touched. The story's return is the proof of success.
bool Replay(Player& player) {
    for (float waited = 0; waited < kPatience; waited += kGlance) {
        if (player.WaitUntil(IsStoryTold, kGlance)) return true;
        if (!player.Touch(kViewMsgBox, "Image_unlock_video") &&
            !player.Touch(kViewMsgBox, "Image_replay_free") && !player.Touch(kViewMsgBox, "Image_replay_buy"))
            player.Touch(kViewResult, "Button_replay");
    }
    return false;
}

// Whatever lies over the result is touched away at the corner first, and only then are OK and
// leave tried. Several rounds may be needed, as one layer can follow another.
bool LeaveResult(Player& player) {
    constexpr Vec2 kCorner{10, 10};  // where only backdrops lie
    for (float waited = 0; waited < kPatience; waited += kGlance) {
        if (player.WaitUntil(HasLeft, kGlance)) return true;
        if (TakesTouches(kViewMsgBox, "Panel_replay") || Player::IsShown(kViewTutor, "Image_rate") ||
            TakesTouches(kViewResult, "Panel_detail"))
            player.TouchAt(kCorner);
        else if (!player.Touch(kViewResult, "Button_ok"))
            player.Touch(kViewResult, "Button_leave");
    }
    return false;
}

void VisitOwnDressing(GameWalk& walk) {
    Player& player = walk.player();
    if (!walk.Look(ChooseOwnDressing(player) && WaitForDressMenu(player), "own_dressing")) return;
    walk.Look(ChooseOutfit(player), "own_dressing_list", 0.2f);
    walk.Look(HoldItem(player, 1), "own_dressing_item", 0);
    // Lifts the finger that HoldItem left down, without choosing the item.
    Stage::Get().InjectTouch(TouchPhase::kCancelled, {});
    walk.Look(player.Touch(kViewMenu, "Node_menu/Image_theme"), "own_dressing_themes", 0.2f);
    walk.Look(OpenSlot(player, kClothNecklace), "own_dressing_accessories", 0.2f);
    walk.Look(HandIn(player), "own_dressing_curtain", 1.2f);
    walk.Expect(LeaveResult(player) && WaitForRoom(player), "she comes back in her new dress");
}

// The wrong outfit is handed in on purpose, to reach the sad result and the replay. The second,
// pleasing one then shows the pose and the stars.
void VisitCustomerDressing(GameWalk& walk) {
    Player& player = walk.player();
    const auto shows = [&](EViewId view, const char* names) {
        return player.WaitUntil([=] { return Player::IsShown(view, names); });
    };
    if (!walk.Look(AcceptCustomer(player) && shows(kViewStory, "Text_story"), "story", 1)) return;
    walk.Look(player.Touch(kViewStory, "Text_touch"), "story_answer");
    walk.Look(WaitForDressMenu(player) && player.Touch(kViewMenu, "Image_tips"), "customer_order", 1);
    walk.Look(ChooseOutfit(player, Taste::kWrong), "customer_dressed", 0.5f);
    walk.Look(HandIn(player) && shows(kViewContent, "Panel_clip_target"), "customer_closeup", 1);
    walk.Look(shows(kViewResult, "Text_words"), "customer_sad", 1.5f);
    walk.Expect(WaitForResult(player) && Replay(player), "she is dressed again");
    if (!walk.Expect(ChooseOutfit(player) && HandIn(player), "the second outfit is handed in")) return;
    walk.Look(shows(kViewContent, "ani_complete"), "customer_pose", 0.6f);
    walk.Look(WaitForResult(player), "customer_stars", 0.5f);
    walk.Expect(LeaveResult(player) && SeeCustomerOff(player), "the customer pays and leaves");
}
