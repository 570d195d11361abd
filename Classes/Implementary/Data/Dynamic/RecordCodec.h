#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "Shared/Services/Utils.h"

// Stored lists: flat ones "{3,-1,1}" and lists of them "[{1,0}.{2,1}]". An info names its stored fields once,
// for both ways:
//
//     template <class Codec>
//     bool Stored(Codec& codec) { return codec(cur_level_, is_day_played_); }

class FieldReader {
public:
    explicit FieldReader(std::string_view list) : texts_(Utils::SplitString(list, ",")) {}
    explicit FieldReader(std::vector<std::string> texts) : texts_(std::move(texts)) {}

    // All of the fields; none of them, and false, when the record is too short.
    template <class... Fields>
    bool operator()(Fields&... fields) {
        if (texts_.size() - next_ < sizeof...(fields)) return false;
        (Take(fields), ...);
        return true;
    }
    // As many as there are.
    template <class... Fields>
    bool Some(Fields&... fields) {
        return ((*this)(fields) && ...);
    }

private:
    void Take(std::string& field) { field = texts_[next_++]; }
    void Take(int& field) { field = Utils::toInt(texts_[next_++]); }
    void Take(bool& field) { field = Utils::toBoolFromInt(Utils::toInt(texts_[next_++])); }

    std::vector<std::string> texts_;
    size_t next_ = 0;
};

class FieldWriter {
public:
    template <class... Fields>
    bool operator()(const Fields&... fields) {
        (Add(fields), ...);
        return true;
    }
    template <class... Fields>
    bool Some(const Fields&... fields) {
        return (*this)(fields...);
    }

    std::string list() const { return Utils::ToSplitString(texts_, ","); }

private:
    void Add(const std::string& field) { texts_.push_back(field); }
    void Add(int field) { texts_.push_back(Utils::toStringFromInt(field)); }
    void Add(bool field) { Add(Utils::toIntFromBool(field)); }

    std::vector<std::string> texts_;
};

// A number that the game can't have stored counts as not stored. Where no table sets a limit there is this
// one: far beyond all play, and far from an overflow.
constexpr int kMostStored = 1'000'000;
inline int WithinOr(int stored, int low, int high, int fallback) {
    return stored >= low && stored <= high ? stored : fallback;
}

template <class Info>
std::string WriteFields(Info& info) {
    FieldWriter writer;
    info.Stored(writer);
    return writer.list();
}

// The inner lists, one reader each.
std::vector<FieldReader> ReadLists(std::string_view record);
std::string JoinLists(const std::vector<std::string>& lists);

// One inner list per info, in order; what the record lacks stays as it is.
template <class Infos>
void ReadInfos(std::string_view record, const Infos& infos) {
    std::vector<FieldReader> lists = ReadLists(record);
    for (size_t i = 0; i < lists.size(); ++i)
        if (auto* info = infos.Find(static_cast<int>(i))) info->Stored(lists[i]);
}

template <class Infos>
std::string WriteInfos(const Infos& infos) {
    std::vector<std::string> lists;
    for (const auto& info : infos)
        lists.push_back(WriteFields(*info));
    return JoinLists(lists);
}

// The same with the fields of all infos in one flat list.
template <class Infos>
void ReadFlatInfos(std::string_view record, const Infos& infos) {
    FieldReader reader(record);
    for (const auto& info : infos)
        if (!info->Stored(reader)) return;
}

template <class Infos>
std::string WriteFlatInfos(const Infos& infos) {
    FieldWriter writer;
    for (const auto& info : infos)
        info->Stored(writer);
    return writer.list();
}
