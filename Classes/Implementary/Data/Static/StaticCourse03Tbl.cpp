/*
 * Serves questions that show two characters and a description, with one group number indexing
 * three parallel lists. The question text takes two strings: the group's own description and a
 * common sentence it is put into.
 */
#include "Implementary/Data/Static/StaticCourse03Tbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

namespace {

constexpr EStringId kStringQuestion = 399;

}  // namespace

EStringId StaticCourse03::describe_id(int group) const {
    return GAME_CHECK(HasIndex(describe_ids_, group)) ? describe_ids_[group] : 0;
}

// A group out of range gives 0, which also stands for the left side, so callers should keep the
// group below group_size().
int StaticCourse03::right_index(int group) const {
    return GAME_CHECK(HasIndex(right_indexes_, group)) ? right_indexes_[group] : 0;
}

int StaticCourse03::character_id(int group, int side) const {
    return GAME_CHECK(HasIndex(character_ids_, group, side)) ? character_ids_[group][side] : 0;
}

std::string StaticCourse03::GetDescribe(int group) const {
    const GameStringTbl* strings = GameStringTbl::SharedGameStringTbl();
    // A bad group gives description id 0 here, which is still looked up; empty text follows if
    // that finds no string.
    const GameString* describe = strings->game_string(describe_id(group));
    return GAME_CHECK(describe) ? strings->sign_str(kStringQuestion, describe->text()) : "";
}

StaticCourse03Tbl* StaticCourse03Tbl::SharedStaticCourse03Tbl() {
    static StaticCourse03Tbl table;
    return &table;
}

bool StaticCourse03Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("DescribeID", &StaticCourse03::set_describe_ids),
                        Key("CharacterID", &StaticCourse03::set_character_ids),
                        Key("RightIndex", &StaticCourse03::set_right_indexes),
                    });
}
