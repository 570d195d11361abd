/*
 * Holds the tables of regular and special customers and a chain of choices that leads to one
 * mission. A choice sets those below it back to kNone, so a set level_ means that regular_ is set
 * too, and a set mission_ was in range for the current customer and level. The other methods rely
 * on this and index the rows without further checks. SetObjective changes the chosen row and
 * writes its text back to the table; Save then hands over both tables, whichever was edited.
 */
#include "Implementary/Screen/Editor/Management/GuestTables.h"

#include "engine/base/Log.h"

using engine::Format;

namespace {

constexpr char kObjectivesKey[] = "MissionObjectives";

}  // namespace

GuestTables::GuestTables()
    : regulars_("management_tbl.json", StaticManagementTbl::SharedStaticManagementTbl()),
      specials_("management_spacial_tbl.json", SpacialManagementTbl::SharedSpacialManagementTbl()) {}

void GuestTables::Load() {
    regulars_.Load();
    specials_.Load();
}

void GuestTables::Clear() {
    // These point to rows of the tables, so they are dropped before the tables are cleared.
    regular_ = nullptr;
    special_ = nullptr;
    level_ = mission_ = kNone;
    regulars_.Clear();
    specials_.Clear();
}

void GuestTables::Save() const {
    EditorDocument::SaveAndShare("EditorManagement::SaveManagement", {&specials_, &regulars_});
}

std::string GuestTables::Summary() const {
    std::string text;
    for (const auto& [id, guest] : regulars())
        text += Format("normal_guest_id : %d, ", id) + guest->mission_objectives_str() + "\n";
    for (const auto& [id, guest] : specials())
        text += Format("spacial_guest_id : %d, ", id) + guest->mission_objectives_str() + "\n";
    return text;
}

bool GuestTables::Choose(StaticManagement* regular, SpacialManagement* special) {
    if (!regular && !special) return false;
    regular_ = regular;
    special_ = special;
    level_ = mission_ = kNone;
    return true;
}

bool GuestTables::ChooseLevel(int level) {
    // Only regular customers have levels: with a special one chosen, regular_ is null and any
    // level is refused.
    if (!regular_ || level < 0 || level >= regular_->guest_level_max()) return false;
    level_ = level;
    mission_ = kNone;
    return true;
}

bool GuestTables::ChooseMission(int index) {
    if (index < 0 || index >= mission_count()) return false;
    mission_ = index;
    return true;
}

int GuestTables::mission_count() const {
    if (special_) return static_cast<int>(special_->dress_mission_ids().size());
    // A level is set only while a regular customer is chosen, so regular_ isn't null once level_
    // is.
    return level_ == kNone ? 0 : regular_->guest_level_missions_size(level_);
}

std::optional<GuestTables::Mission> GuestTables::mission() const {
    if (mission_ == kNone) return std::nullopt;
    if (special_)
        return Mission{special_->guest_mission_id(mission_), special_->guest_mission_objective(mission_),
                       special_->guest_mission_character_id(mission_),
                       special_->guest_mission_tips_id(mission_)};
    return Mission{regular_->guest_mission_id(level_, mission_),
                   regular_->guest_mission_objective(level_, mission_),
                   regular_->guest_mission_character_id(level_, mission_),
                   regular_->guest_mission_tips_id(level_, mission_)};
}

// A list that is shorter than that of the missions grows.
bool GuestTables::SetObjective(int objective) {
    if (mission_ == kNone) return false;
    const auto changed = [&](const std::vector<int>& objectives) {
        // With 3 missions but a single objective, the list is first brought to 3 entries, so that
        // index 2 can be written.
        std::vector<int> list = Padded(objectives, mission_count());
        list[mission_] = objective;
        return list;
    };
    if (special_) {
        special_->set_missions_objective(changed(special_->missions_objective()));
        specials_.WriteBack(special_->id(), {{kObjectivesKey, special_->mission_objectives_str()}});
        return true;
    }
    IntLists levels = regular_->mission_objectives();
    // A row with lists for 1 level and a level_ of 3 grows to 4 lists; those of levels 1 and 2
    // stay empty.
    if (!HasIndex(levels, level_)) levels.resize(level_ + 1);
    levels[level_] = changed(levels[level_]);
    // The row changes before WriteBack, because the text to write is read from the row.
    regular_->set_mission_objectives(std::move(levels));
    regulars_.WriteBack(regular_->id(), {{kObjectivesKey, regular_->mission_objectives_str()}});
    return true;
}
