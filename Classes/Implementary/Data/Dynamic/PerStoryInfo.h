#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

class Story;

// A line of a dialogue.
class PerStoryInfo {
public:
    bool Read(const Story* story, int line);  // false, and unchanged, outside the story

    int role_id() const { return role_id_; }
    EStringId text_id() const { return text_id_; }
    void set_role_id(int id) { role_id_ = id; }
    void set_text_id(EStringId id) { text_id_ = id; }

private:
    int role_id_ = 0;  // who speaks
    EStringId text_id_ = 0;
};
