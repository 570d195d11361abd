/*
 * Plays the dress menu's tutorials as chains of timed steps that open a slot, pick a garment,
 * close the submenu and press OK in the player's place. The customer and level tutorials share one
 * chain and differ in their step ids, while the own dress has a shorter chain. During a chain the
 * item list and the back button are locked, and they are given back through the last argument of
 * Run or when handing in fails.
 */
#include "Implementary/Screen/Play/Game/Menu/MenuTutor.h"

#include <algorithm>

#include "engine/ui/ListView.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticDressMissionTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"

using namespace TutorChain;

namespace {

// Lets one chain serve two tutorials: the fields are the step ids in the order in which
// LeadThroughOrder runs them.
struct OrderSteps {
    ETutorStepIndex tips, wish, cell, themes, theme, cloth, ok;
};
constexpr OrderSteps kCustomerSteps{kStepGuestTips,  kStepGuestWish,  kStepGuestCell, kStepGuestThemes,
                                    kStepGuestTheme, kStepGuestCloth, kStepGuestOk};
constexpr OrderSteps kLevelSteps{kStepLevelTips,  kStepLevelWish,  kStepLevelCell, kStepLevelThemes,
                                 kStepLevelTheme, kStepLevelCloth, kStepLevelOk};

// Tag of the list item to scroll to and also the index that is chosen, so both must mean the same
// dress.
constexpr int kOwnDressItem = 2;
constexpr float kOwnDressScroll = 32, kScrollTime = 0.2f;  // per cent of the list, seconds
constexpr float kListTime = 0.6f, kScrollPause = 0.3f, kPause = 1;

// Locks or frees the two controls with which the player could leave the path of a tutorial.
// Whatever locks them must see to it that they are freed again.
void SetOwnChoice(GameMenu& menu, bool allowed) {
    SetEnabled(menu.scroll_submenu(), allowed);
    SetEnabled(menu.img_back().widget_node(), allowed);
}

// The cell is looked up before anything is touched, so a false answer leaves the menu unlocked and
// unchanged. Both chains run this ahead of Choose, which works on the touched cell.
bool OpenSlot(GameMenu& menu, EClothSubType slot) {
    if (!RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(slot)) return false;
    TapCell(slot);
    SetOwnChoice(menu, false);
    return true;
}

// Answers whether there was a touched cell, not whether the index fitted a garment.
bool Choose(int index) {
    GameCellsProp* cell = TouchedCell();
    if (cell) cell->SelectSkinForCloth(index);
    return cell;
}

// A player whose tutorial step was lost may own many dresses: the list stops before this one is out of sight.
void ScrollToOwnDress(engine::ListView* list) {
    if (!list) return;
    float percent = kOwnDressScroll;
    const float height = list->inner_size().height, way = height - list->content_size().height;
    // With no such item, or a list too short to scroll, the fixed percentage stays; asking for a
    // way above 0 also keeps the division below from a zero.
    if (const engine::Node* item = list->ChildByTag(kOwnDressItem); item && way > 0) {
        const engine::Rect box = item->bounding_box();
        // The item's distance from the top of the content, as a share of the scrollable way. For a
        // content 1000 high in a view of 400 the way is 600: an item with y 700 and height 100
        // gives 33.3, so 32 is kept, while one with y 800 gives 16.7 and the list stops there with
        // the item at its top edge.
        percent = std::min(percent, 100 * (height - box.y - box.height) / way);
    }
    list->ScrollToVertical(percent, kScrollTime);
}

// From the order's wording to its first garment: seven steps in a row.
void LeadThroughOrder(GameMenu& menu, ETutorId tutor, const OrderSteps& steps) {
    // Asked before the order is read, so at any other time the function has no effect.
    if (!UserInfo::SharedUserInfo()->IsCurTutor(tutor)) return;
    const GameDressMission* order = Dressing::order();
    // Slot and theme are read once and copied into the steps, which run after this function has
    // returned. The menu is held by reference and must outlive the chain.
    const EClothSubType slot = order ? order->GetTutor1stClothSubType() : kClothNone;
    const EClothThemeType theme = order ? Dressing::row_of(*order).theme() : kThemeAny;
    const auto show_themes = [&menu] {
        menu.EnterTheme();
        menu.ExitClothes();
    };
    // Index 0 asks for the first unlocked garment of the slot that fits the order's theme; the
    // theme step before it has put that theme on show.
    const auto choose_first_of_theme = [slot, theme] {
        return Choose(
            UserInfo::SharedUserInfo()->GetClothList()->GetThemeTypeUnlockClothIndex(slot, theme, 0));
    };
    // Used twice: by hand_in when the order isn't accepted, and by Run as its closing argument.
    const auto give_back = [&menu] { SetOwnChoice(menu, true); };
    // When one garment isn't enough, the player finishes the outfit alone.
    const auto hand_in = [&menu, give_back] {
        // A false answer means that the menu stays open, so the player needs the list and the back
        // button again.
        if (!menu.ClickOkBtnForMission()) give_back();
    };
    // clang-format off
    Run(&menu, tutor, {
        Step(steps.tips),   Await([&menu](const Callback& next) { menu.EnterMissionTips(next); }),
        Step(steps.wish),   Wait(kPause),
        Step(steps.cell),   Try([&menu, slot] { return OpenSlot(menu, slot); }), Wait(kPause),
        Step(steps.themes), Do(show_themes), Wait(kPause),
        Step(steps.theme),  Do([&menu, theme] { menu.SelectTheme(theme); }), Wait(kPause),
        Step(steps.cloth),  Try(choose_first_of_theme), Wait(kPause), Do([&menu] { menu.ExitSubMenu(true); }),
        Step(steps.ok),     Do(hand_in), Fulfil()}, give_back);
    // clang-format on
}

}  // namespace

// The waits carry the order here: the list gets 0.6 seconds after the slot opens before it is
// scrolled, and the 0.2 second scroll ends within the 0.3 second pause before the dress is chosen.
void MenuTutor::StartOwnDress(GameMenu& menu) {
    const auto scroll = [&menu] { ScrollToOwnDress(menu.scroll_submenu()); };
    // clang-format off
    Run(&menu, kTutorOwnDress, {
        Step(kStepDressCell),  Try([&menu] { return OpenSlot(menu, kClothDress); }), Wait(kListTime),
                               Do(scroll), Wait(kScrollPause),
        Step(kStepDress),      Try([] { return Choose(kOwnDressItem); }), Wait(kPause),
                               Do([&menu] { menu.ExitSubMenu(true); }),
        Step(kStepOwnDressOk), Do([&menu] { menu.ClickOkBtnForPlayer(); }), Fulfil()},
        [&menu] { SetOwnChoice(menu, true); });
    // clang-format on
}

void MenuTutor::StartFirstCustomer(GameMenu& menu) {
    LeadThroughOrder(menu, kTutorCustomer, kCustomerSteps);
}

void MenuTutor::StartFirstLevel(GameMenu& menu) {
    LeadThroughOrder(menu, kTutorLevel, kLevelSteps);
}
