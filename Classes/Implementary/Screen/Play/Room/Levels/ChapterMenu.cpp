/*
 * Lists the chapters of one kind in a pop-up and hands the player's choice to the map. Fill
 * empties the list and adds a cell for each chapter whose sub type matches. The check box doesn't
 * refill the list itself: it asks the map for the other kind. Closing also goes through the map,
 * by a touch on the pop-up's panel or after a pick.
 */
#include "Implementary/Screen/Play/Room/Levels/ChapterMenu.h"

#include "engine/ui/CheckBox.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr int kClosedChapter = 8;  // listed, but not to be picked

}  // namespace

// pop_up_ is declared before body_, and body_ before the rest, because InitMenu works on the
// pop-up and the other widgets are looked up in the body.
ChapterMenu::ChapterMenu(GameLevelView& map, Node* root)
    : map_(map),
      body_(InitMenu(pop_up_, root, "Panel_chapter_menu")),
      list_(InitList(body_, "ListView_chapters")),
      template_(ViewLogic::GetChild<Widget>(body_, "Image_chapter_template")),
      kind_(ViewLogic::GetChild<CheckBox>(body_, "CheckBox_type_select")) {}

void ChapterMenu::Reset() {
    pop_up_.SetVisible(false);
    SetText(ViewLogic::GetChild2<Text>(body_, "Image_title", "Text_title"), kTextChapters);
}

void ChapterMenu::Bind() {
    map_.AddTouchListenerNormal(
        pop_up_.panel(), [this] { map_.ExitMenuChapter(); }, true, kNoSound, 0);
    const auto switch_kind = [this] {
        map_.RefreshChapterSelect(kind_->selected() ? kChapterSuper : kChapterNormal);
    };
    map_.AddTouchListenerNormal(kind_, switch_kind, false, kSoundButton, 0);
}

void ChapterMenu::Fill(EChapterSubType kind) {
    // Comes before the test of list_, so the check box agrees with the kind asked for even when
    // there is no list.
    ShowKind(kind_, kind == kChapterSuper);
    if (!list_) return;
    list_->RemoveAllItems();
    // Chapter ids start at 1 and kLastChapter is included; an id without a chapter is passed over.
    for (int id = 1; id <= kLastChapter; ++id) {
        const ChapterInfo* chapter = ChapterOf(id);
        if (chapter && chapter->static_chapter()->sub_type() == kind) AddChapter(*chapter);
    }
    list_->ScrollToTop(0);
}

void ChapterMenu::AddChapter(const ChapterInfo& chapter) {
    Widget* item = AppendCell(list_, template_);
    if (!item) return;
    SetPicture(ViewLogic::GetChild<ImageBox>(item, "Image_icon"), chapter.GetChapterIcon());
    SetText(ViewLogic::GetChild<Text>(item, "Text_name"), chapter.GetChapterName());
    SetText(ViewLogic::GetChild2<Text>(item, "Image_s", "Text_s_progress"),
            chapter.GetChapterSRewardProgressStr());
    // Lock picture and touch hang on the same condition, so a locked cell is listed but disabled.
    SetShown(ViewLogic::GetChild<Node>(item, "Image_lock"), !chapter.IsConditionFulfil());
    item->SetEnabled(chapter.IsConditionFulfil());
    const int id = chapter.static_chapter()->id();
    item->SetTag(id);
    map_.AddTouchListenerNormal(
        item, [this, id] { Pick(id); }, false, kSoundButton, 0);
}

// For the closed chapter only the notice is given: the map keeps its chapter and the menu isn't
// told to close.
void ChapterMenu::Pick(int chapter_id) {
    if (chapter_id == kClosedChapter) return TellOpensSoon();
    map_.RefreshCurChapter(chapter_id);
    map_.ExitMenuChapter();
}
