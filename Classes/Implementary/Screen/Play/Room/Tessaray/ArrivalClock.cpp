/*
 * Writes the time until the next guest on its plate and books itself for the next frame. When the
 * guests are at their maximum it hides the plate and books nothing, so it has to be called again
 * once a place is free.
 */
#include "Implementary/Screen/Play/Room/Tessaray/ArrivalClock.h"

#include <cmath>

#include "engine/ui/Text.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Shared/Services/Utils.h"

using namespace engine;

ArrivalClock::ArrivalClock(GameTessaray& room, Node* root)
    : RoomSubject(room),
      plate_(Child<Node>(root, "Image_tessaray", "Image_time")),
      text_(Child<Text>(plate_, "Text_time")) {}

void ArrivalClock::Refresh() {
    const bool is_full = Guests().IsGuestNumMax();
    SetShown(plate_, !is_full);
    if (is_full) return;
    // Cut to whole seconds first, so 65.9 counts as 65 for both halves of the text.
    const float seconds = std::trunc(Guests().GetComingTime());
    SetText(text_, Utils::toStringForMinuteTime(seconds) + ":" + Utils::toStringForSecondTime(seconds));
    frames_.Next(room_.editor_root(), [this] { Refresh(); });
}
