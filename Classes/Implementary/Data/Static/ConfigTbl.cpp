/*
 * Reads the configuration table into a temporary RowMap and copies each file path into the slot of
 * its id.
 */
#include "Implementary/Data/Static/ConfigTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

namespace {

class ConfigFile : public engine::Ref {
public:
    const std::string& file() const { return file_; }
    // The id is dropped here because ConfigTbl::Load() takes it from the map key.
    void set_id(int) {}
    void set_file(std::string file) { file_ = std::move(file); }

private:
    std::string file_;
};

}  // namespace

ConfigTbl* ConfigTbl::SharedConfigTbl() {
    static ConfigTbl table;
    return &table;
}

bool ConfigTbl::Load(const std::string& path) {
    RowMap<ConfigFile> rows;
    if (!LoadRows(path, "ID", rows, {Key("File", &ConfigFile::set_file)})) return false;
    for (const auto& [id, row] : rows.by_id()) {
        // Ids from 1 to 46 have a slot; any other row is skipped.
        if (id > 0 && HasIndex(files_, id)) files_[id] = row->file();
    }
    return true;
}
