/*
 * Decides for each device language whether the game texts come from a file of their own.
 * GameStringTbl::Load() looks up the row here, so this table must be filled before the texts are
 * loaded.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Rows are numbered by the language number + 1.
class Langue : public engine::Ref {
public:
    static Langue* Create(int id = 0) { return CreateRow<Langue>(id); }

    int id() const { return id_; }
    bool is_join() const { return is_join_; }  // the strings come from file() instead of the configured file
    const std::string& file() const { return file_; }

    void set_id(int id) { id_ = id; }
    void set_is_join(bool join) { is_join_ = join; }
    void set_file(std::string file) { file_ = std::move(file); }

private:
    int id_ = 0;
    // Starts as false, so a row without this setting leaves the configured string file in use.
    bool is_join_ = false;
    std::string file_;
};

class LanguesTbl : public StaticData {
public:
    static LanguesTbl* SharedLanguesTbl();

    bool Load(const std::string& path);
    void Clear() { langues_.Clear(); }

    const Langue* langue(int id) const { return langues_.Find(id); }
    const RowMap<Langue>::ById& langues() const { return langues_.by_id(); }

private:
    RowMap<Langue> langues_;
};
