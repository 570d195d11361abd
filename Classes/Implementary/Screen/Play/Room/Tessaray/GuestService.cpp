/*
 * Leads a guest from being chosen to her departure. Accept and Refuse make her the current guest,
 * TakeBack settles how her service ended, and a happy guest then goes through parcel, pay and
 * photo, while an unhappy one leaves straight after her reaction. Most steps wait for a scroll, an
 * animation or a timer, so they look the guest up again instead of keeping a pointer. is_ending_
 * spans the time from the outcome until Depart or BreakOff.
 */
#include "Implementary/Screen/Play/Room/Tessaray/GuestService.h"

#include <vector>

#include "engine/graphics/TextureCache.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomCast.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomTutor.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr int kCensusKindGuest = 1, kCensusSpecialGuest = 7;
constexpr int kClothesInPackage = 4;
constexpr float kMagazineTime = 0.5f, kAdDelay = 0.5f, kGoneAfter = 1, kNextAfter = 2;

}  // namespace

// Dressing the player herself uses the same choice as a guest does, but makes nobody the current
// guest.
void GuestService::DressPlayer() {
    if (!MayChoose()) return;
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameFreedom);
    room_.set_is_select_guset(true);
}

void GuestService::Accept(GameGuest& guest) {
    if (!MayChoose() || !guest.is_on_active()) return;
    Guests().GuestServe(&guest);
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameGuest);
    room_.set_is_select_guset(true);
    if (guest.spacial_guest())
        UserInfo::SharedUserInfo()->CensusLevelStart(kCensusSpecialGuest);
    else
        UserInfo::SharedUserInfo()->CensusLevelStart(kCensusKindGuest, GuestCard::Of(guest).level);
}

void GuestService::Refuse(GameGuest& guest) {
    if (!MayChoose() || !guest.is_on_active()) return;
    // The refused guest ends like a served one, so the ending is marked before her state changes.
    // The lock at the end holds until Depart.
    SetEnding(true);
    Guests().GuestServe(&guest);
    guest.ServeCancel();
    room_.ExitGuestTips();
    room_.LockUI();
}

// Her new state calls the outcome at the next tick.
bool GuestService::TakeBack() {
    GameGuest* guest = Guests().current_guest();
    if (!guest) return false;
    // A guest who is still being served is cancelled; otherwise the result picks success or
    // failure. Each of the three calls tells whether an ending follows, and that answer becomes
    // is_ending_.
    if (guest->is_on_served())
        SetEnding(guest->ServeCancel());
    else
        SetEnding(guest->IsServeSuccess() ? guest->ServeSuccess() : guest->ServeFaild());
    if (!is_ending_) Guests().set_current_guest(nullptr);  // she was chosen, but her service never began
    // The game state is reset whether or not an ending follows, but not when there was no guest at
    // all.
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameReset);
    return is_ending_;
}

// Her pay is booked already, and shown when she has her parcel.
void GuestService::Succeed() {
    React(&GameRole::RoleOnHappy, [this] { HandOver(); });
}

void GuestService::Fail() {
    React(&GameRole::RoleOnUnhappy, [this] { Leave(); });
}

// The way that both outcomes share: the guest is made visible, the room scrolls to her, and only
// then does she react. done follows her reaction.
void GuestService::React(void (GameRole::*reaction)(Callback), Callback done) {
    GameGuest* guest = Current();
    if (!guest) return;
    SetEnding(true);
    guest->SetVisible(true);
    room_.MoveToRolePos(guest->pos_type(), [reaction, done = WhileHere(std::move(done))] {
        // She is looked up again because the scroll takes time and her visit may have been broken
        // off meanwhile.
        if (GameGuest* in_sight = Current()) (in_sight->*reaction)(done);
    });
}

void GuestService::HandOver() {
    const GameGuest* guest = Current();
    if (!guest) return;
    std::vector<int> clothes;
    if (const GameDressMission* order = guest->current_mission())
        order->GetClothIds(clothes, kClothesInPackage);
    // Without an order the list is empty, but the package step still runs, since the pay, the
    // photo and the farewell hang on it.
    room_.RefreshPackage(clothes, [this] { Pay([this] { OfferPhoto(); }); });
}

void GuestService::Pay(Callback done) {
    done = WhileHere(std::move(done));
    const GameGuest* guest = Current();
    const int stamps = guest ? guest->GetStamps() : 0;
    // No guest or no stamps skips the payment but still calls done, or the photo and the farewell
    // would not come.
    if (stamps == 0) return done();
    // After BreakOff the stamps would be paid a second time.
    RuntimeInfo::SharedEconomyManager()->ProduceEconomyForCurGuest(WhileHere([stamps, done] {
        if (Current()) RuntimeInfo::SharedEconomyManager()->ProduceEconomyForResult(stamps, done);
    }));
}

void GuestService::OfferPhoto() {
    room_.RefreshTurnoverTips();
    // Both answers lead to SayGoodbye. A kept photo first scrolls to the magazine, which is
    // refreshed on arrival and shown for half a second.
    room_.EnterSave([this](bool kept) {
        if (!kept) return SayGoodbye();
        room_.MoveToMagazinePos(true, [this] {
            room_.RefreshMagazine();
            Later(kMagazineTime, [this] { SayGoodbye(); });
        });
    });
}

void GuestService::SayGoodbye() {
    Leave();
    // The delay of 0.5 seconds runs from the same moment as the timers in Leave, so the
    // advertisement is asked for half a second before the guest departs.
    if (IsTutorPassed(kTutorDecoration))
        Later(kAdDelay, [] { Common::SharedPlatform()->ShowOtherFullAD(false, {}); });
}

void GuestService::Leave() {
    room_.LockUI();
    // Both timers start now: she is gone after 1 second, and the next guest is let in after 2, one
    // second later. kNextAfter has to stay the longer one, since the place is freed in Depart.
    Later(kGoneAfter, [this] { Depart(); });
    Later(kNextAfter, [this] { LetNextIn(); });
}

void GuestService::Depart() {
    // The ending and the lock are lifted before the guest is looked up, so the room can be used
    // again even when she is gone.
    SetEnding(false);
    room_.UnlockUI();
    const GameGuest* guest = Current();
    if (!guest) return;
    // She forgets both as she leaves.
    const ETessarayGuestPosType place = guest->pos_type();
    Node* skeleton = guest->node();
    Guests().GuestLeaving();
    cast_.FreePlace(place);
    if (skeleton) skeleton->RemoveFromParent();
    // Put off until this call is over, so that the skeleton just removed no longer counts as a
    // user of its textures.
    Later(0, [] {
        TextureCache::Main().RemoveUnused();
        SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
    });

    if (PlayerInfoView* hud = Hud()) hud->RefreshPlayInfo();
    // Until the decoration tutorial is passed, new guests are summoned right here.
    if (!IsTutorPassed(kTutorDecoration)) Guests().SummonGuests({});
    room_.RefreshGuestTime();
    // The scroll to the next guest is left out when CheckSummonInfo has something of its own. It
    // works from the copied place, as the guest no longer has one.
    if (!room_.CheckSummonInfo()) room_.MoveToRolePos(Guests().GetNextPosGuest(place), {});
    if (GamePlayer* player = RequiredPlayer()) player->StartTips();
}

void GuestService::LetNextIn() {
    // The guests and the tutorial are seen to before the display is asked for, so they go on
    // without it.
    Guests().CheckActiveGuest();
    tutor_.StartWhenQuiet();
    PlayerInfoView* hud = Hud();
    if (!hud) return;
    hud->ShowSystemUI();
    if (room_.is_show_node_decoration()) hud->ExitRightBtns({});  // opened in the last second
}

// Nobody would take her back: her visit is already written off, and paid.
void GuestService::BreakOff() {
    // Before an ending there is nothing to write off: the guest stays current, and TakeBack can
    // still settle her service.
    if (!is_ending_) return;
    RuntimeInfo::SharedEconomyManager()->ForgetPrepaid();
    SetEnding(false);
    if (Guests().current_guest()) Guests().GuestLeaving();
}

// The player's icon is no part of the lock, but while the training is to be taught it leads out of the room,
// and she would not see her pay.
void GuestService::SetEnding(bool ending) {
    is_ending_ = ending;
    // At any other time the icon is left as it is. While the training is the current tutorial, it
    // is enabled only if no ending runs and the tutorial isn't limited, so a call with false
    // doesn't enable it by itself.
    if (!UserInfo::SharedUserInfo()->IsCurTutor(kTutorTraining)) return;
    const bool may_train = !RuntimeInfo::SharedRuntimeInfo()->IsTutorLimit(kTutorTraining);
    if (const PlayerInfoView* hud = Hud()) SetEnabled(hud->img_player_icon(), !ending && may_train);
}

// May give null once the screen is left, and that passes the check. Each caller has to test the
// result before using it.
GameGuest* GuestService::Current() {
    GameGuest* guest = Guests().current_guest();
    GAME_CHECK(guest || IsScreenLeft());  // see BreakOff
    return guest;
}
