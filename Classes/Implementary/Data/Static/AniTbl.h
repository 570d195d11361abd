#pragma once
#include "Implementary/Data/Static/StaticData.h"

class Ani : public engine::Ref {
public:
    static Ani* Create(int id = 0) { return CreateRow<Ani>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EAniType type() const { return type_; }
    const std::string& ani_file_path() const { return ani_file_path_; }  // armature data or skeleton
    // Name of the armature, or the atlas of the skeleton.
    const std::string& ani_file_name() const { return ani_file_name_; }
    const std::string& ani_name() const { return ani_name_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_type(EAniType type) { type_ = type; }
    void set_ani_file_path(std::string path) { ani_file_path_ = std::move(path); }
    void set_ani_file_name(std::string name) { ani_file_name_ = std::move(name); }
    void set_ani_name(std::string name) { ani_name_ = std::move(name); }

private:
    int id_ = 0;
    std::string name_;
    EAniType type_ = 0;
    std::string ani_file_path_;
    std::string ani_file_name_;
    std::string ani_name_;
};

class AniTbl : public StaticData {
public:
    static AniTbl* SharedAniTbl();

    bool Load(const std::string& path);
    void Clear() { anis_.Clear(); }

    const Ani* ani(int id) const { return anis_.Find(id); }
    const RowMap<Ani>::ById& anis() const { return anis_.by_id(); }

private:
    RowMap<Ani> anis_;
};
