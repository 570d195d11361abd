/*
 * Plays the level map by touch: finds a chapter, swipes to a house, opens its menu and starts the
 * level, then hands over to the dressing steps and waits for the map to come back. Nearly every
 * step is a chain of conditions that stops at the first failure, so a later touch never lands on a
 * screen that an earlier one didn't bring. Menus and rewards can lie over the map, and the waiting
 * steps clear or count them. The two visits at the end string these steps together and picture the
 * results.
 */
#include "autoplay/LevelFlow.h"

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/HudFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/scene/Stage.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr float kPatience = 60, kGlance = 0.2f, kFlight = 0.5f;  // seconds
constexpr Vec2 kCorner{5, 5};                                    // where only backdrops lie
constexpr char kLevelMenu[] = "Panel_level_menu", kChapterMenu[] = "Panel_chapter_menu",
               kRecommendMenu[] = "Panel_level_tips";

GameLevelView* Map() {
    return FindView<GameLevelView>(kViewLevels);
}

bool Shows(const char* names) {
    return Player::IsShown(kViewLevels, names);
}

// Each shown menu adds 1, which lets CloseMapMenu notice that one has gone without knowing which.
int OpenMenus() {
    return Shows(kLevelMenu) + Shows(kChapterMenu) + Shows(kRecommendMenu);
}

bool IsReplayOffered() {
    return Player::IsShown(kViewMsgBox, "Panel_replay");
}

// The map may have no chapter yet, and that counts as not shown.
bool IsChapterShown(int chapter) {
    return Map()->chapter() && Map()->chapter()->static_chapter()->id() == chapter;
}

// A menu shows before it has stopped moving, hence the wait after it.
bool HasArrived(Player& player, const char* menu) {
    if (!player.WaitUntil([menu] { return Shows(menu); }, 2)) return false;
    player.Run(kFlight);
    return true;
}

}  // namespace

// A replay offer means that the level can't be started just now. PressGo counts the offer as a
// success, so it is sorted out here.
bool PlayLevel(Player& player, int level, Taste taste) {
    if (!OpenLevelMenu(player, level) || !PressGo(player)) return false;
    return !IsReplayOffered() && DressAndLeave(player, taste) && WaitForMap(player);
}

bool FollowLevelTutor(Player& player, const std::string& name) {
    return FollowHandToName(player) && TypeName(player, name) && DressAndLeave(player) && WaitForMap(player);
}

// Each round counts as 0.2 s, which gives about 300 rounds for the 60 s. The time that the touches
// take isn't counted, so the real wait can be longer.
bool FollowHandToName(Player& player) {
    for (float waited = 0; waited < kPatience; waited += kGlance) {
        if (player.WaitUntil([] { return Player::IsShown(kViewPlayerInfo, "Panel_name"); }, kGlance)) {
            player.Run(kFlight);
            return true;
        }
        // Where no hand points, the scenario may be talking, and skipping it brings the next hand.
        if (!player.FollowHand()) player.Touch(kViewScenario, "Image_skip");
    }
    return false;
}

// The screen is checked first, as the later conditions are about the level map. An open menu
// doesn't make the map count as busy.
bool IsMapFree() {
    const GameScreen* screen = ScreenManager::SharedSceneManager()->current_scene();
    return Player::screen() == kScreenLevels && screen->on_stage() && !Stage::Get().fading() &&
           !screen->IsUiLock() && Map() && !Map()->IsLockUI() && !IsRewardShown();
}

// Each reward that is taken starts the 60 s anew, so a row of rewards can't use up the patience.
// It fails when neither map nor reward comes in that time, or when a reward can't be taken.
bool WaitForMap(Player& player) {
    while (player.WaitUntil([] { return IsMapFree() || IsRewardShown(); }, kPatience)) {
        if (IsMapFree()) {
            player.Run(kFlight);
            return true;
        }
        if (!TakeReward(player)) break;
    }
    return false;
}

bool SwipeToPage(Player& player, int page) {
    const PageView* pages = Map()->page_levels();
    // One swipe for each page is the limit, so a view that doesn't follow the finger can't hold
    // the loop for ever.
    for (int swipes = pages->page_count(); swipes > 0 && pages->current_page() != page; --swipes) {
        // The finger goes against the way the pages move. For a later page and a width of 500 it
        // starts 200 right of the middle and ends 200 left of it; for an earlier page the sign
        // turns this round.
        const Vec2 half{pages->content_size().width * (page > pages->current_page() ? 0.4f : -0.4f), 0};
        player.Drag(Player::Middle(pages) + half, Player::Middle(pages) - half);
        player.Run(kFlight);
    }
    return pages->current_page() == page;
}

bool TouchHouse(Player& player, int page) {
    return SwipeToPage(player, page) &&
           player.Touch(Map()->page_levels()->page(page)->ChildByName("Image_icon"));
}

// The map has to be free before the chapter is looked at. The level's index in its chapter serves
// as the page number, from 0.
bool OpenLevelMenu(Player& player, int level) {
    const StaticLevel* row = StaticLevelTbl::SharedStaticLevelTbl()->static_level(level);
    if (!row || !WaitForMap(player)) return false;
    return ShowChapter(player, row->chapter_id()) && TouchHouse(player, row->GetLevelIndexForChapter()) &&
           HasArrived(player, kLevelMenu);
}

bool PressGo(Player& player) {
    if (!player.Touch(kViewLevels, "Image_go")) return false;
    // Either outcome ends the wait: the offer comes, or the map's foreground panel goes away
    // because the level starts. The caller asks IsReplayOffered to tell them apart.
    if (!player.WaitUntil([] { return IsReplayOffered() || !Shows("Panel_fg"); }, 3)) return false;
    player.Run(kFlight);
    return true;
}

bool OpenChapterMenu(Player& player, EChapterSubType kind) {
    if (!Shows(kChapterMenu) &&
        !(player.Touch(kViewLevels, "Image_chapter") && HasArrived(player, kChapterMenu)))
        return false;
    auto* super = As<CheckBox>(Player::Find(kViewLevels, "CheckBox_type_select"));
    // The box is touched only when it stands on the other kind. It is ticked for super chapters,
    // so asking for normal ones while it is ticked unticks it.
    return super->selected() == (kind == kChapterSuper) || player.Touch(super);
}

// Rows in this list carry the chapter's id as their tag, and not their position. A closed menu
// isn't proof enough, so the chapter on the map is compared too.
bool PickChapter(Player& player, int chapter) {
    const StaticChapter* row = StaticChapterTbl::SharedStaticChapterTbl()->static_chapter(chapter);
    return row && OpenChapterMenu(player, row->sub_type()) &&
           player.Touch(Player::Find(kViewLevels, "ListView_chapters")->ChildByTag(chapter)) &&
           player.WaitUntil([] { return !Shows(kChapterMenu); }, 2) && IsChapterShown(chapter);
}

bool ShowChapter(Player& player, int chapter) {
    // The list says that it opens soon, and has the super chapters after it only where the kinds can be
    // switched.
    constexpr int kOnlyByRoad = 8;
    if (IsChapterShown(chapter)) return true;
    if (chapter < kOnlyByRoad || (chapter > kOnlyByRoad && Shows("CheckBox_level_type_select")))
        return PickChapter(player, chapter);
    // The last page of a chapter leads on to the next one. Chapter 8 is reached from 7, which the
    // list offers. Without the switch for the kinds, 9 goes back to 8 and that to 7, then forward
    // over two last houses. The calls end at 7 at the latest, or earlier at the chapter that is
    // already shown.
    return ShowChapter(player, chapter - 1) && TouchHouse(player, Map()->page_levels()->page_count() - 1) &&
           player.WaitUntil([=] { return IsChapterShown(chapter); }, 2) && WaitForMap(player);
}

// The count has to fall below what it was before the touch. With no menu open it can't, and the
// answer is false after 2 s.
bool CloseMapMenu(Player& player) {
    const int open = OpenMenus();
    player.TouchAt(kCorner);
    return player.WaitUntil([open] { return OpenMenus() < open; }, 2);
}

bool OpenSDrawer(Player& player) {
    // A closed drawer still has its chests, only outside the screen, so their position tells
    // whether it is open.
    if (Player::IsOnScreen(Player::Middle(Player::Find(kViewLevels, "ani_reward1")))) return true;
    constexpr Vec2 kTab{40, 90};  // on the strip that looks into the screen
    if (const Node* drawer = Player::Find(kViewLevels, "Image_s_reward"))
        player.TouchAt(drawer->ToWorld(kTab));
    // The drawer slides, so the chest's place is only read again after the flight.
    player.Run(kFlight);
    return Player::IsOnScreen(Player::Middle(Player::Find(kViewLevels, "ani_reward1")));
}

bool OpenSChest(Player& player, int index) {
    // The chests are named from 1: index 0 touches "ani_reward1/turnover_box".
    return OpenSDrawer(player) &&
           player.Touch(kViewLevels, "ani_reward" + std::to_string(index + 1) + "/turnover_box") &&
           player.WaitUntil(IsRewardShown, 3);
}

bool FollowWayOfRow(Player& player, int row) {
    const auto& rows = Player::Find(kViewLevels, "ListView_recommend")->children();
    // The list may be shorter than the caller thinks, and a row past its end is a plain false.
    if (row >= std::ssize(rows) || !player.Touch(rows[row]->ChildByName("Image_get_way"))) return false;
    player.Run(kFlight);
    return player.TouchUntil(kViewShop, "Panel_get_way/Image_way",
                             [] { return !Player::IsShown(kViewShop, "Panel_get_way"); });
}

void VisitLevelMap(GameWalk& walk) {
    constexpr int kLevelWithoutAttempts = 6, kFirstSuperChapter = 9;
    Player& player = walk.player();
    if (!walk.Look(WaitForMap(player), "levels", 0)) return;
    walk.Look(OpenLevelMenu(player, kLevelWithoutAttempts), "level_menu", 0);
    walk.Look(PressGo(player) && IsReplayOffered(), "level_replay", 0);
    // This touch closes only the replay offer. The level menu under it is left for CloseMapMenu.
    player.TouchAt(kCorner);
    walk.Expect(WaitForMap(player) && CloseMapMenu(player), "the offer and the menu close");

    walk.Look(OpenChapterMenu(player), "chapters", 0);
    walk.Look(PickChapter(player, kFirstSuperChapter), "super_chapter", 1);
    walk.Look(PickChapter(player, 1) && OpenSDrawer(player), "s_rewards", 0.3f);
    // WaitForMap takes the reward that the chest has brought, so the picture shows the map after
    // it.
    walk.Look(OpenSChest(player, 0) && WaitForMap(player), "s_reward_taken", 0);
}

void VisitLevel(GameWalk& walk) {
    constexpr int kLevel = 4;
    Player& player = walk.player();
    if (!walk.Expect(OpenLevelMenu(player, kLevel) && PressGo(player), "a level begins")) return;
    walk.Look(player.WaitUntil([] { return Player::IsShown(kViewStory, "Text_story"); }, 5), "level_story",
              0.8f);
    walk.Look(WaitForDressMenu(player) && ChooseOutfit(player), "level_dressing", 0.5f);
    walk.Look(HandIn(player) && WaitForResult(player), "level_score", 0.3f);
    // The reward is pictured before WaitForMap runs, since that would touch it away.
    walk.Look(LeaveResult(player) && player.WaitUntil(IsRewardShown), "level_reward", 1);
    walk.Look(WaitForMap(player), "level_passed", 0);
    walk.Look(OpenLevelMenu(player, kLevel), "passed_level_menu", 0);
    walk.Look(player.Touch(kViewLevels, "Image_recommend") && HasArrived(player, kRecommendMenu),
              "recommended", 0);
    // The recommended clothes lie over the level menu, and each call closes one of the two.
    walk.Expect(CloseMapMenu(player) && CloseMapMenu(player), "the menus close");
}
