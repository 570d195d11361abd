/*
 * Loads the particle effects, a name and a resource file for each, and looks them up by id.
 */
#include "Implementary/Data/Static/ParticleTbl.h"

#include "engine/base/Check.h"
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

const Particle* ParticleTbl::particle(int id) const {
    // Asking for 0 is reported as a mistake of the caller, but the lookup still runs and decides
    // the answer.
    GAME_CHECK(id != 0);
    return particles_.Find(id);
}
