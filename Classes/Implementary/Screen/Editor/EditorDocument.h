#pragma once
#include <initializer_list>
#include <map>
#include <string>
#include <variant>

#include "Implementary/Data/Static/StaticData.h"

// An editor's copy of a table file. Edits replace single values; all else stays as it was read.
class EditorDocument {
public:
    struct Member {
        const char* key;
        std::variant<int, std::string> value;
    };

    // Writes each to the external storage and offers it for sharing. One that can't be written is not shared,
    // and the message box says so. The caller's name is for the log.
    static void SaveAndShare(const char* caller, std::initializer_list<const EditorDocument*> documents);

protected:
    explicit EditorDocument(const char* file) : file_(file) {}

    // Into the last row of this id, which is the one that a table holds. False when there is none.
    bool Replace(int id, std::initializer_list<Member> members);

    const std::string file_;
    engine::Retained<StaticData> table_;  // holds the document

private:
    bool Save(const char* caller) const;
};

// The document with its rows, which are read by a table of the editor's own. kRows lists a table's rows.
template <class Table, class Row, auto kRows>
class EditorTable : public EditorDocument {
public:
    EditorTable(const char* file, Table* live) : EditorDocument(file), live_(live) {}

    // Once. A file that is missing or broken leaves no rows.
    void Load() {
        if (table_) return;
        const engine::Retained<Table> table = engine::Make<Table>();
        table_ = table.get();
        table->KeepForEditing();
        table->Load("data/" + file_);
        for (const auto& [id, row] : (table.get()->*kRows)())
            rows_[id] = const_cast<Row*>(row);  // nobody else sees this table
    }
    void Clear() {
        rows_.clear();
        table_ = nullptr;
    }

    const std::map<int, Row*>& rows() const { return rows_; }
    Row* row(int id) const { return rows_.contains(id) ? rows_.at(id) : nullptr; }

    // After a row was changed: these values go into the document, and the game's table follows the row.
    void WriteBack(int id, std::initializer_list<Member> members) {
        if (Replace(id, members)) live_->CopyFrom(row(id));
    }

private:
    Table* live_;
    std::map<int, Row*> rows_;
};

// As the table files write it.
std::string ListText(const std::vector<int>& list);
std::vector<int> Padded(std::vector<int> list, size_t size);  // with 0; a longer one stays
void ShareText(const std::string& text);                      // and logs it
