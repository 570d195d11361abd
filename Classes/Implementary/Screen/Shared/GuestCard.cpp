/*
 * Gathers what a view tells of a guest into one plain card, whichever record it comes from. The
 * two Of functions pick the source; customers pass through CustomerCard for the shared facts, and
 * their own kind's function adds the rest. The story is copied line by line, so the card holds its
 * own list.
 */
#include "Implementary/Screen/Shared/GuestCard.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Data/Dynamic/ManagementInfo.h"
#include "Implementary/Data/Dynamic/SpacialManagementInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Role/GameNormalGuest.h"
#include "Implementary/GameObject/Role/GameSpacialGuest.h"

namespace {

// Lines that the record can't deliver are left out: of 3 lines with the second failing, the card
// gets 2, so a position in the result need not be the record's index.
template <class Record>
std::vector<PerStoryInfo> StoryOf(const Record& record) {
    std::vector<PerStoryInfo> story;
    for (int index = 0; index < record.GetStorySize(); ++index)
        if (PerStoryInfo line; record.GetPerStoryInfo(line, index)) story.push_back(line);
    return story;
}

// What both kinds of customers have, under the same names.
template <class Record, class Row>
GuestCard CustomerCard(const Record& record, const Row& row) {
    GuestCard card;
    card.name = row.GetName();
    card.description = row.GetDescribe();
    card.portrait = row.GetIconRes();
    card.budget = record.GetMissionObjective();
    card.tips = TextOf(record.GetTipsId());
    card.story = StoryOf(record);
    return card;
}

GuestCard RegularCard(const ManagementInfo* record) {
    // The row is dereferenced right below, so a record without one ends here with an empty card.
    if (!GAME_CHECK(record && record->has_row())) return {};
    GuestCard card = CustomerCard(*record, *record->static_management());
    card.level = record->cur_level();
    card.level_max = record->level_max();
    card.is_new = record->is_new();
    return card;
}

GuestCard SpecialCard(const SpacialManagementInfo* record) {
    if (!GAME_CHECK(record && record->has_row())) return {};
    GuestCard card = CustomerCard(*record, *record->spacial_management());
    card.is_special = true;
    return card;
}

}  // namespace

// The special kind is asked for first. A guest of neither kind reaches RegularCard with null,
// which fails its check and gives an empty card.
GuestCard GuestCard::Of(GameGuest& guest) {
    if (const GameSpacialGuest* special = guest.spacial_guest())
        return SpecialCard(special->spacial_management_info());
    const GameNormalGuest* regular = guest.normal_guest();
    return RegularCard(regular ? regular->management_info() : nullptr);
}

GuestCard GuestCard::Of(const LevelInfo& level) {
    GuestCard card;
    card.name = level.GetTouristName();
    card.tips = level.GetMissionTips();
    card.story = StoryOf(level);
    return card;
}
