/*
 * Answers questions about the outfit on the stage by passing them to whoever wears it in the
 * present play mode: the guest, the player on a level, or the player dressing for herself. Nothing
 * is stored here, so each answer reflects the state at the time of the call.
 */
#include "Implementary/Screen/Play/Game/Menu/Outfit.h"

#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/Screen/Play/Game/Dressing.h"

// With no wearer, or in a mode other than these three, the outfit counts as unchanged.
bool Outfit::IsChanged() {
    if (PlayMode() == kPlayGuest) return Dressing::guest() && Dressing::guest()->IsGuestClothChange();
    GamePlayer* player = RequiredPlayer();
    if (!player) return false;
    if (PlayMode() == kPlayLevel) return player->IsTravelClothChange();
    return PlayMode() == kPlayFreedom && player->IsPlayerClothChange();
}

void Outfit::Reset() {
    if (PlayMode() == kPlayGuest) {
        if (GameGuest* guest = Dressing::guest()) guest->ResetGuestCloth();
    } else if (GamePlayer* player = RequiredPlayer()) {
        // Unlike IsChanged, this treats every mode but guest and level as the player's own outfit.
        PlayMode() == kPlayLevel ? player->ResetTravelCloth() : player->ResetPlayerCloth();
    }
}

bool Outfit::MayBeHandedIn() {
    // IsChanged is true in this mode only when there is a player, so it must stay first: it guards
    // the call after it.
    if (PlayMode() == kPlayFreedom) return IsChanged() && RequiredPlayer()->IsPlayerClothAllowed();
    const GameDressMission* order = Dressing::has_order() ? Dressing::order() : nullptr;
    return order && order->IsMissionComplete();
}

std::string Outfit::MissingText() {
    const GameDressMission* order = PlayMode() == kPlayGuest ? Dressing::order() : nullptr;
    return order && !order->IsMissionComplete() ? order->GetCompleteTips() : "";
}
