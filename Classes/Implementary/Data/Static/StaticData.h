#pragma once
#include <rapidjson/fwd.h>

#include <functional>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Check.h"
#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Static/RowMap.h"
#include "Implementary/Data/Static/StaticTypes.h"

struct Column;
using IntLists = std::vector<std::vector<int>>;

// Base of every table. Holds a JSON document only while a file is read; the table editors keep one for as
// long as they edit.
class StaticData : public engine::Ref {
public:
    StaticData();
    ~StaticData() override;

    bool CreateJson();                        // false when a document is held already
    bool ParseJson(const std::string& path);  // into the held document; a failure empties it
    bool DestroyJson();
    bool SaveJson(const std::string& path);  // compact; false unless all of it was written
    rapidjson::Document* doc() { return json_.get(); }
    // For an editor's own table, before Load: the document stays, an element without an id is skipped, and a
    // key that is missing or not in its form keeps the row's start value.
    void KeepForEditing() { is_edited_ = true; }

protected:
    // Adds the file's rows, or none when any of them is broken. Sources of tables include TableLoader.h for
    // it.
    template <class Row>
    bool LoadRows(const std::string& path, std::string_view id_key, RowMap<Row>& rows,
                  std::initializer_list<Column> columns);

private:
    // Fills the object that `add` gives for the id of each row.
    bool ReadRows(const std::string& path, std::string_view id_key, std::initializer_list<Column> columns,
                  const std::function<engine::Ref&(int id)>& add);

    std::string text_;  // the document's strings stay in it
    std::unique_ptr<rapidjson::Document> json_;
    bool is_edited_ = false;
};

// Base of rows that carry events: lists {event id, parameters...}, in which an event id may occur several
// times.
class StaticEvent : public engine::Ref {
public:
    void set_fsm_events(IntLists events) { fsm_events_ = std::move(events); }

    bool ExistEventId(int event_id) const;
    bool ExistEventParm(int event_id, EGameProcessParmIndex index, int value) const;
    IntLists GetEvents(int event_id) const;
    std::vector<int> GetEventsParm(int event_id, EGameProcessParmIndex index) const;  // one of each event

    // Of the first event with this id.
    int GetEventParmsSize(int event_id) const;                          // the id included; 0 without one
    int GetEventParm(int event_id, EGameProcessParmIndex index) const;  // -1 without one
    std::vector<int> GetEventsParms(int event_id) const;
    void GetEventsParmsFromStart(int event_id, EGameProcessParmIndex start, std::vector<int>& parms) const;
    engine::Vec2 GetEventParmForVec2(int event_id) const;

private:
    const std::vector<int>* First(int event_id, engine::Caller caller = {}) const;

    IntLists fsm_events_;
};

// What the static Create of every row does.
template <class Row>
Row* CreateRow(int id) {
    Row* row = engine::MakeAutoreleased<Row>();
    row->set_id(id);
    return row;
}

template <class List>
bool HasIndex(const List& list, int index) {
    return index >= 0 && index < static_cast<int>(list.size());
}

inline bool HasIndex(const IntLists& lists, int outer, int inner) {
    return HasIndex(lists, outer) && HasIndex(lists[outer], inner);
}
