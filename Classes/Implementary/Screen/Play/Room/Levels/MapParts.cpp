/*
 * Looks up levels and chapters in the save state, tells whether a level is open, and sets up the
 * plates, marks, menus and lists of the level map. The functions keep no state of their own: they
 * read the save state or change the widgets that they are given.
 */
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"

#include "engine/ui/CheckBox.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace MapParts {

namespace {

constexpr int kLastVersionWithoutSuper = 29;
constexpr EStringId kTextOpensSoon = 21;
constexpr float kListMargin = 15;
constexpr Vec2 kTextOnPlate{0.5f, 0.48f};

}  // namespace

// Row ids count from 1 and the list from 0, so id 1 is found at index 0. The check here is about a
// level that exists without a row; for the caller both cases end in null.
LevelInfo* LevelOf(int level_id) {
    LevelInfo* level = UserInfo::SharedUserInfo()->GetLevelList()->level(level_id - 1);
    return level && GAME_CHECK(level->has_row()) ? level : nullptr;
}

ChapterInfo* ChapterOf(int chapter_id) {
    ChapterInfo* chapter = UserInfo::SharedUserInfo()->GetChapterList()->chapter(chapter_id - 1);
    return chapter && GAME_CHECK(chapter->has_row()) ? chapter : nullptr;
}

LevelInfo* LevelInPlay() {
    const GamePlayer* player = RequiredPlayer();
    return player ? player->cur_level_info() : nullptr;
}

// A level with a score stays open whatever its chapter's conditions say. Without one it must be
// the chapter's current level, which is compared by address, so a copy of a LevelInfo would not
// do.
bool IsLevelOpen(const LevelInfo& level) {
    const ChapterInfo* chapter = level.GetChapterInfo();
    return level.IsHasScore() ||
           (chapter && chapter->IsConditionFulfil() && chapter->GetCurLevel() == &level);
}

void SetPlateText(const Node* plate, const char* label, const std::string& text, Vec2 room) {
    ViewLogic::SetTextWith9SpirteParent(ViewLogic::GetChild<Text>(plate, label), text, room, kTextOnPlate);
}

void ShowScore(ImageBox* mark, const LevelInfo& level) {
    SetPicture(mark, level.GetScoreTypeIcon());
    // Set both ways, so that a mark which showed an S before loses its star for a lesser result.
    SetShown(ViewLogic::GetChild<Node>(mark, "Image_s_add"), level.IsSScore());
}

void ShowKind(CheckBox* box, bool is_super) {
    if (!box) return;
    // Version 29 still hides the switch, version 30 shows it.
    box->SetVisible(UserInfo::SharedUserInfo()->game_version() > kLastVersionWithoutSuper);
    box->SetSelected(is_super);
    SetShown(ViewLogic::GetChild<Node>(box, "Text_normal"), !is_super);
    SetShown(ViewLogic::GetChild<Node>(box, "Text_super"), is_super);
}

// The panel itself becomes the backdrop and its child the body. Callers look up their own widgets
// under the body that is returned.
Node* InitMenu(PopUp& menu, const Node* root, const char* panel) {
    Widget* backdrop = ViewLogic::GetChild<Widget>(root, panel);
    Node* body = ViewLogic::GetChild<Node>(backdrop, "Image_bg");
    menu.Init(backdrop, body);
    return body;
}

// Null when the layout has no such list; the caller has to test for it before filling.
ListView* InitList(const Node* body, const char* name) {
    ListView* list = ViewLogic::GetChild<ListView>(body, name);
    if (!list) return nullptr;
    list->SetScrollBarColor(kScrollBarColor);
    list->SetItemMargin(kListMargin);
    return list;
}

void TellOpensSoon() {
    if (auto* box = RequiredView<MsgBoxView>(kViewMsgBox))
        box->ShowMsgWithOk(kTextOpensSoon, nullptr, true, false);
}

}  // namespace MapParts
