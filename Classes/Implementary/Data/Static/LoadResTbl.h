/*
 * Lists the resource files that are loaded and dropped as a unit, keyed by id. The rows only
 * describe a file: nothing in LoadRes or its getters opens it. LoadResTbl::Load() reads the list
 * itself, not the resources named in it.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A file that screens load and drop as a whole.
class LoadRes : public engine::Ref {
public:
    static LoadRes* Create(int id = 0) { return CreateRow<LoadRes>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    ELoadResType type() const { return type_; }
    const std::string& file() const { return file_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_type(ELoadResType type) { type_ = type; }
    void set_file(std::string file) { file_ = std::move(file); }

private:
    int id_ = 0;
    std::string name_;
    // A plain number with 0 as its start, kept without a check against the known types.
    ELoadResType type_ = 0;
    std::string file_;
};

class LoadResTbl : public StaticData {
public:
    static LoadResTbl* SharedLoadResTbl();

    bool Load(const std::string& path);
    void Clear() { load_reses_.Clear(); }

    const LoadRes* load_res(int id) const { return load_reses_.Find(id); }
    const RowMap<LoadRes>::ById& load_reses() const { return load_reses_.by_id(); }

private:
    RowMap<LoadRes> load_reses_;
};
