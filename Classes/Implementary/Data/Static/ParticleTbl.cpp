#include "Implementary/Data/Static/ParticleTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

ParticleTbl* ParticleTbl::SharedParticalTbl() {
    static ParticleTbl table;
    return &table;
}

bool ParticleTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", particles_,
                    {
                        Key("Name", &Particle::set_name),
                        Key("ResFilePath", &Particle::set_res_file),
                    });
}
