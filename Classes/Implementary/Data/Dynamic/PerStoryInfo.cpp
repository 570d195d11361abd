/*
 * Copies one line of a story into this object, once the line is known to lie inside it.
 */
#include "Implementary/Data/Dynamic/PerStoryInfo.h"

#include "Implementary/Data/Static/StoryTbl.h"

bool PerStoryInfo::Read(const Story* story, int line) {
    if (!story || line < 0 || line >= story->story_size()) return false;
    role_id_ = story->role_id(line);
    text_id_ = story->text_id(line);
    return true;
}
