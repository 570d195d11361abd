#pragma once
#include <optional>

#include "Implementary/Data/Static/SpacialManagementTbl.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"
#include "Implementary/Screen/Editor/EditorDocument.h"

// The customer editor's two tables and what is chosen in them: a regular customer and one of her levels, or a
// special customer; then one of the missions.
class GuestTables {
public:
    static constexpr int kNone = -1;
    struct Mission {
        int id, objective, character_id;
        EStringId tips_id;
    };

    GuestTables();
    void Load();
    void Clear();
    void Save() const;
    std::string Summary() const;  // the objectives of everybody

    const auto& regulars() const { return regulars_.rows(); }
    const auto& specials() const { return specials_.rows(); }

    // Each clears the choices below it. What doesn't exist gives false and changes nothing.
    bool ChooseRegular(int id) { return Choose(regulars_.row(id), nullptr); }
    bool ChooseSpecial(int id) { return Choose(nullptr, specials_.row(id)); }
    bool ChooseLevel(int level);
    bool ChooseMission(int index);

    // At most one of the two is chosen.
    const StaticManagement* regular() const { return regular_; }
    const SpacialManagement* special() const { return special_; }
    int level() const { return level_; }
    int mission_index() const { return mission_; }
    int mission_count() const;
    std::optional<Mission> mission() const;

    bool SetObjective(int objective);  // of the chosen mission; false without one

private:
    bool Choose(StaticManagement* regular, SpacialManagement* special);

    EditorTable<StaticManagementTbl, StaticManagement, &StaticManagementTbl::static_managements> regulars_;
    EditorTable<SpacialManagementTbl, SpacialManagement, &SpacialManagementTbl::static_managements> specials_;
    StaticManagement* regular_ = nullptr;
    SpacialManagement* special_ = nullptr;
    int level_ = kNone, mission_ = kNone;
};
