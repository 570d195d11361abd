/*
 * Loads the skeleton slots from their table file and gathers the ones of a given type by walking
 * through the whole table.
 */
#include "Implementary/Data/Static/SpineFormationTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

SpineFormationTbl* SpineFormationTbl::SharedSpineFormationTbl() {
    static SpineFormationTbl table;
    return &table;
}

bool SpineFormationTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_formations_,
                    {
                        Key("Type", &SpineFormation::set_type),
                        Key("Slot", &SpineFormation::set_slot_name),
                        Key("Attachment", &SpineFormation::set_attachment_name),
                    });
}

void SpineFormationTbl::GetSubTypeFormations(ESpineFormationSubType type,
                                             std::vector<const SpineFormation*>& formations) const {
    // The walk follows ascending ids, so the matches are added in that order, after whatever the
    // caller's list already holds.
    for (const auto& [id, formation] : static_formations_.by_id()) {
        if (formation->type() == type) formations.push_back(formation);
    }
}
