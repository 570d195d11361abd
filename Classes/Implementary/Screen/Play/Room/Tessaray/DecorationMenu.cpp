/*
 * Shows the list of decorations and runs the chain of steps that a pick sets off: collecting,
 * scrolling to the place, unveiling, and then either the rise of the shop or the return of the
 * buttons. The room is locked when the scroll begins and is released at the end of the chain. Two
 * parts of the decoration tutorial hang on this path, one starting when the menu has opened and
 * one when the room has reached the decoration.
 */
#include "Implementary/Screen/Play/Room/Tessaray/DecorationMenu.h"

#include <string>

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

constexpr int kDecorations = 20;
constexpr Vec2 kAway{100, 0};
constexpr EAudioId kSoundUnveil = 301;
constexpr int kCensusDecoration = 216;
constexpr float kAdmireTime = 1;
constexpr float kQuestionTime = 0.6f, kInfoButtonDelay = 1.5f, kInfoMenuTime = 1;  // of the tutorial

DecorateList& Saved() {
    return *UserInfo::SharedUserInfo()->GetDecorateList();
}

// Tells the tutorial whether the purchase of the first decoration is still to be made. A missing
// record counts as nothing to buy.
bool IsFirstMissing() {
    const DecorateInfo* first = Saved().decorate_info(0);
    return first && !first->is_collect();
}

}  // namespace

DecorationMenu::DecorationMenu(GameTessaray& room, Node* root) : RoomSubject(room) {
    button_.InitObj(Child<Widget>(root, "Image_decoration"), true);
    Node* panel = Child<Node>(root, "Node_decoration");
    list_ = Child<ListView>(panel, "ListView_collection");
    if (list_) list_->SetScrollBarColor(kScrollBarColor);
    menu_.Init(nullptr, panel, {list_});
    menu_.SlideFrom(kAway);
}

void DecorationMenu::Bind() {
    // A press while the menu is still sliding in finds it visible but not yet open; Exit then does
    // nothing, and the display's buttons stay away.
    OnPress(
        button_.widget_node(), [this] { menu_.visible() ? ExitForHud() : Enter({}); }, kSoundSwitch);
}

// When the menu is visible already, done is dropped without being called.
void DecorationMenu::Enter(Callback done) {
    if (menu_.visible()) return;
    menu_.Enter([this, done = std::move(done)] {
        if (done) done();
        // Only now that the menu has come to rest, and after done, can the tutorial point at an
        // entry.
        LeadToFirstEntry();
    });
    if (PlayerInfoView* hud = Hud()) hud->ExitRightBtns({});
}

// Unless the menu is open, done is dropped and not called, so nothing that must happen may depend
// on it.
void DecorationMenu::Exit(Callback done) {
    if (menu_.is_open()) menu_.Exit(std::move(done));
}

void DecorationMenu::ExitForHud() {
    Exit([] {
        if (PlayerInfoView* hud = Hud()) hud->EnterRightBtns({});
    });
}

void DecorationMenu::Refresh() {
    // The index of an entry, 0 to 19, serves as its decoration type.
    FillList(list_, Child<Widget>(panel().node(), "Image_collection_template"), kDecorations,
             [this](int index, Widget* entry) { FillEntry(index, entry); });
}

void DecorationMenu::FillEntry(EDecorateType type, Widget* entry) {
    // The tag is one more than the type: the first entry, type 0, has tag 1. Pick subtracts the
    // one again and first_entry looks for tag 1, so the three must change together.
    entry->SetTag(type + 1);
    entry->SetTouchListener(
        [this](Widget& touched, TouchPhase phase) { room_.OnDecorationSelect(touched, phase); });
    const DecorateInfo* info = Saved().decorate_info(type);
    if (!GAME_CHECK(info)) return;
    Node* price = Child<Node>(entry, "Image_lock");
    SetShown(price, !info->is_collect());
    SetText(Child<Text>(price, "Text_cost"), std::to_string(info->GetCurDecorateEconomyCost()));
    const StaticShopItem* item =
        StaticShopTbl::SharedStaticShopTbl()->static_shop_item(info->GetCurDecorateShopItemID());
    if (GAME_CHECK(item)) SetPicture(As<ImageBox>(entry), item->icon_static_res());
}

Widget* DecorationMenu::first_entry() const {
    Widget* entry = list_ ? As<Widget>(list_->ChildByTag(1)) : nullptr;
    GAME_CHECK(entry);
    return entry;
}

void DecorationMenu::Pick(Widget& entry) {
    const EDecorateType type = entry.tag() - 1;
    // This may run after the list has been filled anew, so the type is copied and the entry is
    // held only weakly.
    const auto collected = [this, type, entry = Weak<Widget>(&entry)] {
        SetShown(Child<Node>(entry, "Image_lock"), false);
        GoTo(type);
    };
    RuntimeInfo::SharedDecorationCollection()->CollectDecoration(type, WhileHere(collected));
}

void DecorationMenu::GoTo(EDecorateType type) {
    if (PlayerInfoView* hud = Hud()) hud->RefreshStamps(false, {});
    // The lock and the hidden UI last through the scroll and the unveiling; EndPick takes both
    // back.
    room_.LockUI();
    room_.ExitGuestTips();
    room_.current_scene_world()->HideUI();
    room_.MoveToDecorationPos(type, [this, type] {
        // The unveiling and the tutorial both start on arrival and run side by side; neither waits
        // for the other.
        Unveil(type);
        LeadToShopGrade();
    });
    UserInfo::SharedUserInfo()->CensusEventTimesDu(kCensusDecoration, Profile().cur_tessaray_level() - 1,
                                                   Saved().GetCollectNum());
}

void DecorationMenu::Unveil(EDecorateType type) {
    PlaySound(kSoundUnveil);
    if (PlayerInfoView* hud = Hud()) hud->RefreshPlayInfo();
    // Shared by both ways below: it follows the store's effect, or runs at once when there is no
    // store or decoration to show. Without the second way EndPick would not be reached and the
    // room would stay locked.
    const Callback admire = WhileHere([this] { Later(kAdmireTime, [this] { EndPick(); }); });
    const GameDecoration* decoration = RuntimeInfo::SharedDecorationCollection()->game_decoration(type);
    auto* store = RequiredView<ShopView>(kViewShop);
    if (store && decoration)
        store->EnterUnlockComplete(decoration->GetWorldPosAR(), admire, false);
    else
        admire();
}

void DecorationMenu::EndPick() {
    // With the last decoration the rise of the shop takes over, so the buttons, the UI and the
    // lock are not restored here.
    if (RuntimeInfo::SharedDecorationCollection()->CheckAllDecorations())
        return room_.RefreshTessarayLevelUp();
    if (PlayerInfoView* hud = Hud()) {
        hud->RefreshPlayInfo();
        hud->EnterRightBtns({});
    }
    room_.current_scene_world()->ShowUI();
    room_.UnlockUI();
}

// A player who is short of stamps gets the room back: the store opens, and the tutorial comes again later.
void DecorationMenu::LeadToFirstEntry() {
    using namespace TutorChain;
    // False when the list has no first entry, which tells Try that there is nothing to go on with.
    const auto pick = [this] {
        Widget* entry = first_entry();
        if (entry) Pick(*entry);
        return entry != nullptr;
    };
    const auto say_yes = [this] {
        if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox)) box->HandleYesBtn();
        if (PlayerInfoView* hud = Hud()) hud->RefreshStamps(false, {});
        UnlockScreen();
        // Still missing after the yes means that nothing was bought, so GoTo and EndPick don't
        // follow and the room has to be unlocked here. If it was bought, the unlocking is left to
        // them.
        if (IsFirstMissing()) room_.UnlockUI();
    };
    // The question and its answer apply only while the first decoration is missing. The condition
    // is handed over as a function, not as a value worked out before the pick.
    Run(&room_, kTutorDecoration,
        {Step(kStepDecoration), Try(pick), Wait(kQuestionTime).If(IsFirstMissing),
         Step(kStepDecorationYes).If(IsFirstMissing), Do(say_yes).If(IsFirstMissing)},
        [this] { room_.UnlockUI(); });
}

void DecorationMenu::LeadToShopGrade() {
    using namespace TutorChain;
    const auto show_buttons = [this] {
        room_.show_img_tessaray_info();
        room_.show_img_decoration();
    };
    const auto unlock = [this] { room_.UnlockUI(); };
    // Both buttons have to be shown before the steps that lead to the info menu and from there to
    // the level menu. Fulfil stands after the last of them, so a chain that ends early doesn't
    // reach it.
    Run(&room_, kTutorDecoration,
        {Do(LockScreen), Wait(kInfoButtonDelay), Do(show_buttons), Step(kStepShopInfo),
         Do([this] { room_.EnterTessarayInfoMenu(); }), Wait(kInfoMenuTime), Step(kStepShopSign),
         Do([this] { room_.EnterTessarayLevelMenu(); }), Fulfil(), Do(unlock)},
        unlock);
}
