#include "Implementary/Data/Static/StaticResTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticResTbl* StaticResTbl::SharedStaticResTbl() {
    static StaticResTbl table;
    return &table;
}

bool StaticResTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_reses_,
                    {
                        Key("Name", &StaticRes::set_name),
                        Key("Res", &StaticRes::set_res_file),
                        Key("TextureResType", &StaticRes::set_res_type),
                        Key("Data", &StaticRes::set_data),
                    });
}
