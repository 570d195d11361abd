/*
 * Loads dialogues into one shared table and reads single lines of them by index.
 */
#include "Implementary/Data/Static/StoryTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

int Story::role_id(int index) const {
    // Each list is checked against its own length, so an index valid for the texts may still give
    // role 0.
    return GAME_CHECK(HasIndex(role_ids_, index)) ? role_ids_[index] : 0;
}

EStringId Story::text_id(int index) const {
    return GAME_CHECK(HasIndex(text_ids_, index)) ? text_ids_[index] : 0;
}

StoryTbl* StoryTbl::SharedStoryTbl() {
    static StoryTbl table;
    return &table;
}

bool StoryTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", story_tbl_,
                    {
                        Key("RoleIds", &Story::set_role_ids),
                        Key("ContextIds", &Story::set_text_ids),
                    });
}
