#include "Implementary/Data/Static/StoryTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
