/*
 * Holds the saved state of one colouring page next to its static row. The setters change memory
 * only; ColorfyList writes the state to the record through Stored().
 */
#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticCourse04Tbl.h"

class StaticRes;

// A colouring page. The colouring list saves it.
class ColorfyInfo : public RowInfo<StaticCourse04> {
public:
    static ColorfyInfo* Create(int id) { return CreateInfo<ColorfyInfo>(id); }
    bool Init(int id);
    // Forgets the last colouring but keeps the page unlocked if it was, and leaves the record as
    // it is.
    void Reset() { cur_check_num_ = 0; }

    const StaticCourse04* static_course04() const { return row_or_null(); }
    bool is_new() const { return is_new_; }
    void set_is_new(bool is_new) { is_new_ = is_new; }
    bool is_unlock() const { return is_unlock_; }
    void set_is_unlock(bool unlock) { is_unlock_ = unlock; }
    int cur_check_num() const { return cur_check_num_; }
    void set_cur_check_num(int number) { cur_check_num_ = number; }

    std::string GetDesignerName() const;
    // A count of 0 stands for no finished colouring, which is why cleaning a page stores 0.
    bool IsSave() const { return cur_check_num_ > 0; }
    bool IsOk(int fills) const;
    int GetScore(int fills) const;
    const StaticRes* GetGraphicsRes() const;
    std::string GetCheckNumStr(int fills) const;
    std::string GetGraphicsSaveFileName() const;

    // Reading and writing share this one list of fields, so they can't drift apart. The order is
    // part of the saved format: swapping two fields would misread records already stored.
    template <class Codec>
    bool Stored(Codec& codec) {
        return codec.Some(is_new_, is_unlock_, cur_check_num_);
    }

private:
    bool is_new_ = true;
    bool is_unlock_ = false;
    int cur_check_num_ = 0;  // areas filled in the last finished colouring
};
