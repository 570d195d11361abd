/*
 * Works the panels of the heads-up display by touching a control until the panel has come or gone,
 * then lets the growing board finish. The visit goes from the player's card to the rewards and
 * then to the name, and the helpers that open and close panels also serve other flows. Nodes are
 * looked up by name again at each step, so no pointer is kept from one panel to the next.
 */
#include "autoplay/HudFlow.h"

#include "autoplay/FrontEndFlow.h"
#include "autoplay/GameWalk.h"
#include "autoplay/StoreFlow.h"

using namespace engine;

namespace {

constexpr float kFlight = 0.5f;  // a board has grown by then
// Wide letters throughout, which puts the name's label to the test when the last picture looks for
// cut texts.
constexpr char kLongestName[] = "WMWMWM";

// Rows are tagged from 1, so index 0 asks for tag 1. Null when the list, the row or the part isn't
// there.
Node* RowPart(const char* list, int index, const char* part) {
    const Node* rows = ScriptedPlayer::Find(kViewPlayerInfo, list);
    const Node* row = rows ? rows->ChildByTag(index + 1) : nullptr;
    return row ? row->ChildByName(part) : nullptr;
}

void VisitCard(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    // The steps below start on the card, so without it the visit ends here with a single problem
    // noted.
    if (!walk.Look(OpenHudPanel(player, "Image_player_info", "Panel_player_detail"), "hud_card", 0)) return;
    player.Touch(player.Find(kViewPlayerInfo, "Node_detail")->ChildByName("Image_display"));
    walk.Look(player.Touch(kViewPlayerInfo, "Image_display2/Image_btn"), "hud_crowns", 0.2f);
    walk.Look(OpenHudPanel(player, "Node_detail/Image_icon", "Panel_complexion"), "hud_skin", 0);
    walk.Expect(ChooseSkin(player, 1), "a skin tone is chosen");
    walk.Look(OpenTraining(player), "hud_training", 0);
    walk.Expect(CloseHudPanel(player, "Panel_training"), "the training closes");
}

// The save must have a reward ready in the first achievement and in the second of the day's tasks,
// or problems are noted.
void VisitRewards(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    walk.Look(OpenHudPanel(player, "Image_achievement", "Panel_achievement"), "hud_achievements", 0);
    walk.Expect(player.Touch(AchievementRow(0, "Image_reward")) && TakeReward(player), "an achievement pays");
    walk.Expect(CloseHudPanel(player, "Panel_achievement"), "the achievements close");

    OpenHudPanel(player, "Image_work", "Panel_daywork");
    walk.Look(player.Touch(DayWorkRow(1, "ani_reward")) && TakeReward(player), "hud_day_work", 0.6f);
    walk.Expect(CloseHudPanel(player, "Panel_daywork"), "the day's tasks close");

    // The gift may not be due yet. Without its mark it is left alone, and that counts as no
    // problem.
    if (HudShows("Image_time_reward/Image_mark"))
        walk.Expect(player.Touch(kViewPlayerInfo, "Image_time_reward") && TakeReward(player),
                    "the time gift pays");
}

void VisitName(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    if (!walk.Look(OpenHudPanel(player, "Image_player_info/Image_name", "Panel_name"), "hud_name", 0)) return;
    walk.Expect(TypeName(player, kLongestName) && AnswerBox(player, "Image_yes"), "the new name is paid for");
    // The result of this wait is dropped, because the comparison below tells whether the name has
    // arrived.
    player.WaitUntil([] { return !HudShows("Panel_name"); }, 2);
    walk.Look(player.Read(kViewPlayerInfo, "Image_name/Text_name") == kLongestName, "hud", 0);
}

}  // namespace

// The extra half second is why callers can give Look a settling time of 0 and still get a
// full-sized panel.
bool OpenHudPanel(ScriptedPlayer& player, const std::string& button, const std::string& panel) {
    if (!player.TouchUntil(kViewPlayerInfo, button, [&] { return HudShows(panel); })) return false;
    player.Run(kFlight);
    return true;
}

bool CloseHudPanel(ScriptedPlayer& player, const std::string& panel) {
    return player.TouchUntil(kViewPlayerInfo, panel + "/Image_close", [&] { return !HudShows(panel); });
}

// The button is on the player's card, which is opened first unless it already shows.
bool OpenTraining(ScriptedPlayer& player) {
    if (!HudShows("Panel_player_detail") && !OpenHudPanel(player, "Image_player_info", "Panel_player_detail"))
        return false;
    return OpenHudPanel(player, "ani_training", "Panel_training");
}

// The tone is an index into the list below, so it must be 0, 1 or 2. The panel closes by itself
// once a tone is taken, and that is the sign of success.
bool ChooseSkin(ScriptedPlayer& player, int tone) {
    constexpr const char* kTones[] = {"Image_white", "Image_yellow", "Image_black"};
    return player.WaitUntil([] { return HudShows("Panel_complexion"); }) &&
           player.TouchUntil(kViewPlayerInfo, kTones[tone], [] { return !HudShows("Panel_complexion"); });
}

bool TypeName(ScriptedPlayer& player, const std::string& name) {
    // The touch itself is the condition, so it is tried again until the field takes it. OK is
    // pressed only when the typing has worked.
    return player.WaitUntil([&] { return player.Touch(kViewPlayerInfo, "TextField_name"); }, 5) &&
           player.Type(name) && player.Touch(kViewPlayerInfo, "Panel_name/Image_ok");
}

Node* AchievementRow(int index, const char* part) {
    return RowPart("ListView_achievement", index, part);
}

Node* DayWorkRow(int index, const char* part) {
    return RowPart("ListView_daywork", index, part);
}

void VisitHud(GameWalk& walk) {
    walk.player().Run(1);
    VisitCard(walk);
    VisitRewards(walk);
    VisitName(walk);
}
