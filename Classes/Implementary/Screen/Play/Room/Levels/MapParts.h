#pragma once
#include <string>

#include "engine/base/Geometry.h"
#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/Screen/Shared/PopUp.h"

namespace engine {
class CheckBox;
class ImageBox;
}  // namespace engine

class ChapterInfo;
class LevelInfo;

// What the parts of the level map share.
namespace MapParts {

constexpr EStringId kTextChapters = 408;
constexpr int kLastChapter = 10;

// By row id. Null, after a failed check, when the save state has none with a row.
LevelInfo* LevelOf(int level_id);
ChapterInfo* ChapterOf(int chapter_id);
LevelInfo* LevelInPlay();  // null when there is none
// Whether the player has come so far that she may play it.
bool IsLevelOpen(const LevelInfo& level);

// Sets the child label of a plate, and makes the plate so many times as large as the text.
void SetPlateText(const engine::Node* plate, const char* label, const std::string& text,
                  engine::Vec2 room = {1.2f, 1.2f});
// The mark of a level's best result, with its extra star for an S.
void ShowScore(engine::ImageBox* mark, const LevelInfo& level);
// A switch between normal and super chapters. Saved games of old versions have no super chapters.
void ShowKind(engine::CheckBox* box, bool is_super);

// Binds a menu to its panel under the root; gives its body.
engine::Node* InitMenu(PopUp& menu, const engine::Node* root, const char* panel);
engine::ListView* InitList(const engine::Node* body, const char* name);

void TellOpensSoon();

}  // namespace MapParts
