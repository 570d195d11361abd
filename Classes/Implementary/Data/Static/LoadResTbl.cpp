/*
 * Loads the list of resource files, with the name, type and path of each, into the shared table.
 */
#include "Implementary/Data/Static/LoadResTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

LoadResTbl* LoadResTbl::SharedLoadResTbl() {
    static LoadResTbl table;
    return &table;
}

bool LoadResTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", load_reses_,
                    {
                        Key("Name", &LoadRes::set_name),
                        Key("Type", &LoadRes::set_type),
                        Key("File", &LoadRes::set_file),
                    });
}
