#pragma once

// What the wardrobe book lists. Nothing of paper or material can be collected.
using EWardrobeListType = int;
enum : EWardrobeListType {
    kWardrobeClosed,
    kWardrobeClothes,
    kWardrobeMakeovers,  // those that the player owns
    kWardrobeClips,
    kWardrobePaper,
    kWardrobeMaterial
};
