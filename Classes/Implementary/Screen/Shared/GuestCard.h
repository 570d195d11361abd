#pragma once
#include <string>
#include <vector>

#include "Implementary/Data/Dynamic/PerStoryInfo.h"

class GameGuest;
class LevelInfo;
class StaticRes;

// Who asks for an outfit and what she says: the same facts for a regular customer, a special one and the
// visitor of a level. What a kind doesn't have keeps its start value.
struct GuestCard {
    static GuestCard Of(GameGuest& guest);
    static GuestCard Of(const LevelInfo& level);

    bool is_special = false;
    std::string name, description;
    const StaticRes* portrait = nullptr;
    int level = 0, level_max = 0;  // of a regular customer
    bool is_new = false;           // a regular customer without any experience
    int budget = 0;                // coins, without the bonus of the player's training
    std::string tips;              // the order in her words
    std::vector<PerStoryInfo> story;
};
