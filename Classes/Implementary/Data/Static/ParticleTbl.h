/*
 * Maps particle ids to the name and resource file of an effect. ParticleTbl holds the rows, and a
 * caller takes the path from the row to build the effect itself.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class Particle : public engine::Ref {
public:
    static Particle* Create(int id = 0) { return CreateRow<Particle>(id); }

    int id() const { return id_; }
    // Changing a name in the table also changes the name by which the node can be found.
    const std::string& name() const { return name_; }  // also the name of the particle node
    const std::string& res_file() const { return res_file_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_res_file(std::string file) { res_file_ = std::move(file); }

private:
    int id_ = 0;
    std::string name_;
    std::string res_file_;
};

class ParticleTbl : public StaticData {
public:
    static ParticleTbl* SharedParticalTbl();

    bool Load(const std::string& path);
    void Clear() { particles_.Clear(); }

    const Particle* particle(int id) const;  // 0 is no particle
    const RowMap<Particle>::ById& particles() const { return particles_.by_id(); }

private:
    RowMap<Particle> particles_;
};
