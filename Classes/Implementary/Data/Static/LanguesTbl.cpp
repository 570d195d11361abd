/*
 * Loads which languages have a string file of their own, and where that file is.
 */
#include "Implementary/Data/Static/LanguesTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

LanguesTbl* LanguesTbl::SharedLanguesTbl() {
    static LanguesTbl table;
    return &table;
}

bool LanguesTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", langues_,
                    {
                        Key("Join", &Langue::set_is_join),
                        Key("File", &Langue::set_file),
                    });
}
