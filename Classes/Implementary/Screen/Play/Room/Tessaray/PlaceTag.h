#pragma once
#include <cstdint>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

// Who stands at a place of the shop room, as the tag of the place's node holds it.
struct PlaceTag {
    EGameGuestType kind = kGuestNormal;
    int id = 0;  // table row of its kind

    static constexpr PlaceTag Unpack(int32_t tag) { return {tag >> 16, static_cast<int16_t>(tag)}; }
    constexpr int32_t Pack() const { return kind << 16 | (id & 0xffff); }
};
