#include "Implementary/Screen/Play/Game/Menu/Outfit.h"

#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/Screen/Play/Game/Dressing.h"

bool Outfit::IsChanged() {
    if (Dressing::mode() == kPlayGuest) return Dressing::guest() && Dressing::guest()->IsGuestClothChange();
    GamePlayer* player = Dressing::player();
    if (!player) return false;
    if (Dressing::mode() == kPlayLevel) return player->IsTravelClothChange();
    return Dressing::mode() == kPlayFreedom && player->IsPlayerClothChange();
}

void Outfit::Reset() {
    if (Dressing::mode() == kPlayGuest) {
        if (GameGuest* guest = Dressing::guest()) guest->ResetGuestCloth();
    } else if (GamePlayer* player = Dressing::player()) {
        Dressing::mode() == kPlayLevel ? player->ResetTravelCloth() : player->ResetPlayerCloth();
    }
}

bool Outfit::MayBeHandedIn() {
    if (Dressing::mode() == kPlayFreedom) return IsChanged() && Dressing::player()->IsPlayerClothAllowed();
    const GameDressMission* order = Dressing::has_order() ? Dressing::order() : nullptr;
    return order && order->IsMissionComplete();
}

std::string Outfit::MissingText() {
    const GameDressMission* order = Dressing::mode() == kPlayGuest ? Dressing::order() : nullptr;
    return order && !order->IsMissionComplete() ? order->GetCompleteTips() : "";
}
