/*
 * Offers to call in customers when the room has none, for free or for a price. Both buttons hand
 * the request to the economy, whose callback leads to Summoned; that logs the use and lets Check
 * decide anew. Check ties the menu and its button to the emptiness of the room: both appear when
 * no guest is there and go when one is.
 */
#include "Implementary/Screen/Play/Room/Tessaray/SummonMenu.h"

#include <string>

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/Sounds.h"

using namespace engine;

namespace {

constexpr EStringId kStringTitle = 267, kStringFree = 268, kStringPrice = 269;
constexpr Vec2 kCaptionMargin{1.45f, 1.6f}, kCaptionPlace{0.48f, 0.54f};
constexpr int kCensusSummon = 206;

void SetCaption(const Node* button, const std::string& text) {
    ViewLogic::SetTextWith9SpirteParent(ViewLogic::GetChild<Text>(button, "Text_name"), text, kCaptionMargin,
                                        kCaptionPlace);
}

}  // namespace

SummonMenu::SummonMenu(GameTessaray& room, Node* root)
    : RoomSubject(room),
      button_(Child<Widget>(root, "Image_summon")),
      board_(Child<Widget>(root, "Image_summon_menu")),
      free_(Child<Widget>(board_, "Image_summon_free")),
      buy_(Child<Widget>(board_, "Image_summon_buy")) {
    // There is no panel behind this board, so no press beside it closes it; the button does that,
    // and Check.
    menu_.Init(nullptr, board_, {button_, free_, buy_});
    menu_.GrowOutOf(button_);
}

void SummonMenu::Reset() {
    SetText(Child<Text>(board_, "Image_title", "Text_title"), kStringTitle);
    SetCaption(free_, TextOf(kStringFree));
    menu_.SetVisible(false);
    SetShown(button_, false);
}

void SummonMenu::Bind() {
    EconomyManager* economy = RuntimeInfo::SharedEconomyManager();
    const Callback free = WhileHere([this] { Summoned(kFree); });
    const Callback bought = WhileHere([this] { Summoned(kBought); });
    OnPress(
        free_, [economy, free] { economy->SummonGuestsForFree(free); }, kSoundSwitch);
    OnPress(
        buy_, [economy, bought] { economy->SummonGuestsForBuy(bought); }, kSoundSwitch);
    OnPress(button_, [this] { menu_.visible() ? Exit() : Enter(); });
    OnPress(board_, {});  // a touch on the board isn't one on who stands behind it
}

void SummonMenu::Summoned(Way way) {
    // Without a grade only the census is skipped; the menu is still checked.
    if (const StaticTessarayGrade* grade = Profile().cur_static_tessaray_grade()) {
        // What has been used is the grade's allowance less the current number: with 3 allowed and
        // 1 left, 2 is logged.
        const int used = way == kFree ? grade->summon_guest_free_num() - Today().cur_summon_guest_free_num()
                                      : grade->summon_guest_buy_num() - Today().cur_summon_guest_buy_num();
        // The way is logged as its enum value, 0 for free and 1 for bought, so changing the order
        // of Way would change the meaning of the records.
        UserInfo::SharedUserInfo()->CensusEventTimesDu(kCensusSummon, way, used);
    }
    Check();
}

bool SummonMenu::Check() {
    const bool is_empty = !Guests().ExsitGuestNow();
    is_empty ? Enter() : Exit();
    SetShown(button_, is_empty);
    return is_empty;
}

void SummonMenu::Enter() {
    // Check may call this again and again while the room is empty; an open menu neither starts its
    // entrance anew nor is refreshed.
    if (menu_.visible()) return;
    Refresh();
    menu_.Enter();
}

void SummonMenu::Refresh() {
    const int price = UserInfo::SharedUserInfo()->GetManagermentList()->GetNextSummonConsume();
    SetCaption(buy_, GameStringTbl::SharedGameStringTbl()->sign_str(kStringPrice, price));
    SetText(Child<Text>(board_, "Text_summon_free"), Today().GetSummonGuestFreeStr());
    SetText(Child<Text>(board_, "Text_summon_buy"), Today().GetSummonGuestBuyStr());
    // The two offers are judged separately, so one, both or neither may be shown.
    SetShown(free_, Today().CanSummonGuestFree());
    SetShown(buy_, Today().CanSummonGuestBuy());
}
