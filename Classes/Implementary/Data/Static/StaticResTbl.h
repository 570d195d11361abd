#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A picture.
class StaticRes : public engine::Ref {
public:
    static StaticRes* Create(int id = -1) { return CreateRow<StaticRes>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    const std::string& res_file() const { return res_file_; }
    int res_type() const { return res_type_; }  // 0: a file, 1: a frame of a loaded sheet
    const std::vector<int>& data() const { return data_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_res_file(std::string file) { res_file_ = std::move(file); }
    void set_res_type(int type) { res_type_ = type; }
    void set_data(std::vector<int> data) { data_ = std::move(data); }

private:
    int id_ = -1;
    std::string name_;
    std::string res_file_;
    int res_type_ = 0;
    std::vector<int> data_;
};

class StaticResTbl : public StaticData {
public:
    static StaticResTbl* SharedStaticResTbl();

    bool Load(const std::string& path);
    void Clear() { static_reses_.Clear(); }

    const StaticRes* static_res(int id) const { return static_reses_.Find(id); }
    const RowMap<StaticRes>::ById& static_reses() const { return static_reses_.by_id(); }

private:
    RowMap<StaticRes> static_reses_;
};
