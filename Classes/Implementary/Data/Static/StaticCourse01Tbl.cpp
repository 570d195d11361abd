/*
 * Loads the questions of the course and builds the text of each description. A group is one
 * question, and its number picks the entry in all four lists. The text is completed either with a
 * key word or with the tags and part of the right garment, so the string and garment tables must
 * be loaded first.
 */
#include "Implementary/Data/Static/StaticCourse01Tbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

EStringId StaticCourse01::describe_id(int group) const {
    return GAME_CHECK(HasIndex(describe_ids_, group)) ? describe_ids_[group] : 0;
}

EStringId StaticCourse01::key_word_id(int group) const {
    return GAME_CHECK(HasIndex(key_word_ids_, group)) ? key_word_ids_[group] : 0;
}

int StaticCourse01::cloth_id(int group, int choice) const {
    return GAME_CHECK(HasIndex(cloth_ids_, group, choice)) ? cloth_ids_[group][choice] : 0;
}

int StaticCourse01::right_index(int group) const {
    return GAME_CHECK(HasIndex(right_indexes_, group)) ? right_indexes_[group] : 0;
}

std::string StaticCourse01::GetDescribeText(int group) const {
    // A group without a description gives an empty text before anything else is looked up.
    if (describe_id(group) == 0) return "";
    const GameStringTbl* strings = GameStringTbl::SharedGameStringTbl();
    const GameString* describe = strings->game_string(describe_id(group));
    if (!GAME_CHECK(describe)) return "";

    // A key word settles the text by itself, and the right garment isn't consulted.
    if (const EStringId key_word = key_word_id(group)) {
        GAME_CHECK(strings->game_string(key_word));
        return describe->GetSignString(strings->str(key_word));
    }
    // The right index is a position among the group's choices. With choices {5, 6, 7} and right
    // index 2, garment 7 is looked up.
    const StaticCloth* cloth =
        StaticClothTbl::SharedStaticClothTbl()->static_cloth(cloth_id(group, right_index(group)));
    // Without the garment there is nothing to fill in, so the description is returned with its
    // signs still in it.
    if (!GAME_CHECK(cloth)) return describe->text();
    // A copy, so that the replacement leaves the text in the string table as it is.
    std::string text = describe->text();
    Utils::replaceSign2String(text, "#", cloth->GetTagsStr(), "^", cloth->GetPartStr());
    return text;
}

StaticCourse01Tbl* StaticCourse01Tbl::SharedStaticCourse01Tbl() {
    static StaticCourse01Tbl table;
    return &table;
}

bool StaticCourse01Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("DescribeID", &StaticCourse01::set_describe_ids),
                        Key("KeyWordID", &StaticCourse01::set_key_word_ids),
                        Key("ClothesID", &StaticCourse01::set_cloth_ids),
                        Key("RightClothIndex", &StaticCourse01::set_right_indexes),
                    });
}
