#pragma once
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

// Base of the infos: what the player has reached of one table row.
template <class Row>
class RowInfo : public engine::Ref {
public:
    bool has_row() const { return row_; }

protected:
    bool Bind(const Row* row) {
        row_ = row;
        return row_;
    }
    const Row* row_or_null() const { return row_; }
    // Queries of an info whose row is missing read neutral values.
    const Row& row() const {
        static const Row none;
        return row_ ? *row_ : none;
    }

private:
    const Row* row_ = nullptr;  // the table keeps it
};

// What the static Create of every info does.
template <class Info>
Info* CreateInfo(int id) {
    Info* info = engine::MakeAutoreleased<Info>();
    info->Init(id);
    return info;
}
