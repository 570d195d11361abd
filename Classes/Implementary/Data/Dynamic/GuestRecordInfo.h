#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// A customer who is in the shop. The kind and the id tell who it is.
struct GuestRecordInfo {
    EGameGuestType guest_type = kGuestNormal;
    int guest_id = 0;        // table row of its kind
    int mission_index = -1;  // in its list of orders
    ETessarayGuestPosType pos_type = kGuestNowhere;

    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(guest_type, guest_id, mission_index, pos_type);
    }
};
