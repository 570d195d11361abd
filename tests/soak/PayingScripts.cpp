/*
 * Holds for each payment a script that brings it about: the save to start from, the time to stay
 * away, the screen, and two steps. Approach runs everything up to the brink of the payment, and
 * the caller then runs the play step itself. Between the two lies the moment from which a caller
 * can count frames or payments. Steps are chained so that the first one that fails ends the script
 * with false. Variants are templates because the table holds plain function pointers, which can't
 * carry a bound argument.
 */
#include "tests/soak/PayingScripts.h"

#include <algorithm>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CourseFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

namespace {

using Player = ScriptedPlayer;

constexpr double kHour = 3600, kGiftDue = 5 * kHour, kGiftSoon = 3.5 * kHour, kStayingDue = 200;  // seconds
constexpr EDecorateType kLastDecoration = 19;
constexpr ECourseGradeType kColouring = 3;
constexpr int kFirstLevel = 1, kLevelWithoutTries = 6, kTaskDone = 1;
constexpr int kAnswers = 4, kAreas = 12;

bool WatchVideo(Player& player) {
    return AnswerBox(player, "Image_unlock_video");
}

template <Taste taste>
bool DressCustomer(Player& player) {
    return AcceptCustomer(player) && ChooseOutfit(player, taste);
}

// Another try costs stamps once a video has been watched.
template <bool for_stamps>
bool DisappointCustomer(Player& player) {
    // Comes before the outfit is handed in, so that the limit is already reset when the replay
    // panel makes its offers.
    if (for_stamps) Common::SharedPlatform()->ResetVideoAdLimit();
    return DressCustomer<Taste::kWrong>(player) && HandIn(player);
}

// Serves the disappointed customer and the level without tries alike, since both lead to the same
// panel. The touch alone pays the stamps, while the free try needs the video confirmed in a box as
// well.
template <bool for_stamps>
bool TakeAnotherTry(Player& player) {
    if (!player.WaitUntil([] { return Player::IsShown(kViewMsgBox, "Panel_replay"); })) return false;
    player.Run(1);
    return player.Touch(kViewMsgBox, for_stamps ? "Image_replay_buy" : "Image_replay_free") &&
           (for_stamps || WatchVideo(player)) && player.WaitUntil(IsStoryTold);
}

template <bool for_stamps>
bool GoWithoutTries(Player& player) {
    if (for_stamps) Common::SharedPlatform()->ResetVideoAdLimit();
    return PressGo(player) && TakeAnotherTry<for_stamps>(player);
}

bool OpenLevelWithoutTries(Player& player) {
    return OpenLevelMenu(player, kLevelWithoutTries);
}

bool OpenGift(Player& player) {
    return TouchGiftBox(player) && TakeReward(player);
}

// Uses up the gift that the absence of 5 hours has brought, then stays away only 3.5 hours, in
// town, so that the room is entered anew. The play step gets the next gift through a video.
bool AwaitNextGift(Player& player) {
    if (!OpenGift(player) || !GoToScreen(player, kScreenTown)) return false;
    player.GoAway(kGiftSoon);
    return GoToScreen(player, kScreenTessaray);
}

// Refuses guests one by one, waiting for the room before each look. The loop also ends when that
// wait fails, so the last check tells an empty shop from a stuck one.
bool EmptyShop(Player& player) {
    while (WaitForRoom(player) && Guests().ExsitGuestNow())
        if (!RefuseCustomer(player)) return false;
    return IsRoomFree();
}

// Takes the first garment, by slot from hair to shoes, that is still locked and sold for this
// currency. Its result is final: if the shelf or the fitting fails, no other garment is tried.
// False too when nothing is left to buy.
template <EShopItemUnlockType currency>
bool TryOnGarmentFor(Player& player) {
    const ClothList& clothes = AllClothes();
    for (EClothSubType slot = kClothHair; slot <= kClothShoes; ++slot) {
        ClothList::Clothes on_sale;
        clothes.GetTypeAllShopClothes(slot, on_sale);
        for (const ClothInfo* cloth : on_sale) {
            const ShopItemInfo* item = cloth->GetShopItemInfo();
            if (item->is_unlock() || item->static_shop_item()->unlock_type() != currency) continue;
            const EClothShoppingType shelf =
                clothes.StarType2ShoppingType(cloth->static_cloth()->star_type());
            // The place on the shelf can't be counted in this loop, because on_sale holds the
            // whole slot, whatever the shelf.
            const int index = clothes.GetShopClothIndex(shelf, slot, cloth->static_cloth()->id());
            return OpenShelf(player, shelf) && TryOn(player, slot, index);
        }
    }
    return false;
}

template <int level>
bool DressForLevel(Player& player) {
    return OpenLevelMenu(player, level) && PressGo(player) && ChooseOutfit(player);
}

bool PassLevel(Player& player) {
    return HandIn(player) && LeaveResult(player) && WaitForMap(player);
}

// Leaves the course running after four answers; the play step of its row lets the time run out,
// which ends it.
bool AnswerSome(Player& player) {
    bool ok = StartCourse(player, 0);
    for (int answers = 0; ok && answers < kAnswers; ++answers)
        ok = AnswerQuestion(player, true);
    return ok;
}

// The order of the rows doesn't matter, as they are found by payment. What a row puts into its
// approach happens before anyone counts, so the payment itself must fall into the play step. A
// level pays both kPayLevel and kPayLevelGarment, hence two rows with the same steps. A null
// approach means that reaching the screen is enough.
constexpr PayingScript kScripts[] = {
    {kPayCustomer, "room", 0, kScreenTessaray, DressCustomer<Taste::kPleasing>,
     [](Player& p) { return HandIn(p) && LeaveResult(p) && SeeCustomerOff(p, true); }},
    {kPayReplayForStamps, "room", 0, kScreenTessaray, DisappointCustomer<true>, TakeAnotherTry<true>},
    {kPayReplayForVideo, "room", 0, kScreenTessaray, DisappointCustomer<false>, TakeAnotherTry<false>},
    {kPayTurnoverChest, "room", 0, kScreenTessaray, OpenTurnoverMenu,
     [](Player& p) { return OpenChest(p, 1); }},
    {kPayGift, "room", kGiftDue, kScreenTessaray, WaitForRoom, OpenGift},
    {kPayGiftForVideo, "room", kGiftDue, kScreenTessaray, AwaitNextGift,
     [](Player& p) { return TouchGiftBox(p) && WatchVideo(p); }},
    {kPaySummonsForStamps, "room", 0, kScreenTessaray, EmptyShop,
     [](Player& p) { return SummonCustomers(p, true); }},
    {kPaySummonsForVideo, "room", 0, kScreenTessaray, EmptyShop,
     [](Player& p) { return SummonCustomers(p, false); }},
    {kPayDecoration, "free", 0, kScreenTessaray, WaitForRoom, [](Player& p) { return BuyDecoration(p, 0); }},
    {kPayGradeRise, "room", 0, kScreenTessaray, WaitForRoom,
     [](Player& p) { return BuyDecoration(p, kLastDecoration) && TouchNewShopSign(p); }},
    {kPayGarmentForCoins, "champion", 0, kScreenClothShop, TryOnGarmentFor<kUnlockCoin>, BuyShown},
    {kPayGarmentForStamps, "champion", 0, kScreenClothShop, TryOnGarmentFor<kUnlockGem>, BuyShown},
    {kPayPack, "room", 0, kScreenTessaray, EnterStore,
     [](Player& p) { return BuyPack(p, "Image_coin1") && TakeReward(p); }},
    {kPayTask, "walk", 0, kScreenTessaray,
     [](Player& p) { return OpenHudPanel(p, "Image_work", "Panel_daywork"); },
     [](Player& p) { return p.Touch(DayWorkRow(kTaskDone, "ani_reward")) && TakeReward(p); }},
    {kPayAchievement, "walk", 0, kScreenTown,
     [](Player& p) { return OpenHudPanel(p, "Image_achievement", "Panel_achievement"); },
     [](Player& p) { return p.Touch(AchievementRow(0, "Image_reward")) && TakeReward(p); }},
    {kPayStaying, "room", kStayingDue, kScreenTessaray, WaitForRoom,
     [](Player& p) { return p.Touch(kViewPlayerInfo, "Image_time_reward") && TakeReward(p); }},
    {kPayName, "free", 0, kScreenTown,
     [](Player& p) { return OpenHudPanel(p, "Image_player_info/Image_name", "Panel_name"); },
     [](Player& p) { return TypeName(p, "Zoe") && AnswerBox(p, "Image_yes"); }},
    {kPayCourse, "training", 0, kScreenTown, AnswerSome, RunOutOfTime},
    {kPayNewPage, "training", 24 * kHour, kScreenTown, [](Player& p) { return StartCourse(p, kColouring); },
     [](Player& p) { return OpenPage(p, 1); }},
    {kPayColouredPage, "free", kHour, kScreenTown,
     [](Player& p) { return StartCourse(p, kColouring) && OpenPage(p, 0) && ColourAreas(p, kAreas); },
     FinishPage},
    {kPayLevel, "free", 0, kScreenLevels, DressForLevel<kFirstLevel>, PassLevel},
    {kPayLevelGarment, "free", 0, kScreenLevels, DressForLevel<kFirstLevel>, PassLevel},
    {kPayChapterChest, "campaign", 0, kScreenLevels,
     [](Player& p) { return WaitForMap(p) && PickChapter(p, 1) && OpenSDrawer(p); },
     [](Player& p) { return OpenSChest(p, 0) && WaitForMap(p); }},
    {kPayTriesForStamps, "campaign", 0, kScreenLevels, OpenLevelWithoutTries, GoWithoutTries<true>},
    {kPayTriesForVideo, "campaign", 0, kScreenLevels, OpenLevelWithoutTries, GoWithoutTries<false>},
    {kPaySharing, "free", 0, kScreenLevels,
     [](Player& p) {
         // The outfit is handed in here already, unlike in the level rows, so that the play step
         // begins at the result with the sharing still to come.
         return DressForLevel<kFirstLevel>(p) && HandIn(p) &&
                p.WaitUntil([] { return Player::IsShown(kViewResult, "Image_shared"); });
     },
     [](Player& p) { return p.TouchUntil(kViewResult, "Image_shared", IsRewardShown) && TakeReward(p); }},
    {kPayAdGift, "free", 0, kScreenTown, nullptr,
     [](Player& p) {
         return p.TouchUntil(kViewFrameMenu, "Image_gift", IsBoxShown) && WatchVideo(p) && TakeReward(p);
     }},
    {kPayOffer, "free", 0, kScreenTown, nullptr,
     [](Player& p) { return p.TouchUntil(kViewFrameMenu, "Image_offer", IsRewardShown) && TakeReward(p); }},
};
// Compares only the number of rows. A new payment needs a row of its own, since ScriptFor
// dereferences what it finds without asking whether it found anything.
static_assert(std::size(kScripts) == kPayments);

}  // namespace

const PayingScript& ScriptFor(Payment payment) {
    return *std::ranges::find(kScripts, payment, &PayingScript::payment);
}

// The absence is spent on the home page, before the script's screen is entered, so that the screen
// is built with the time already gone by.
bool Approach(const PayingScript& script, Player& player) {
    if (!GoToScreen(player, kScreenHomePage)) return false;
    if (script.absence > 0) player.GoAway(script.absence);
    return GoToScreen(player, script.screen) && (!script.approach || script.approach(player));
}
