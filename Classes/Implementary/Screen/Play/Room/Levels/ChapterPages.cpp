/*
 * Builds the pages of a chapter from one hidden template and keeps their icons in step with the
 * player's progress. Show makes the pages first, then lays the road, then refreshes the icons,
 * since the road depends on the final number of pages. Each page carries a tag, a level's id or
 * kNextChapterTag, and touches and refreshes work by that tag. Lock switches off the view and the
 * icons; Unlock works the icons out afresh.
 */
#include "Implementary/Screen/Play/Room/Levels/ChapterPages.h"

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr ETextureId kNextChapterIcon = 800;
constexpr EStringId kTextNextChapter = 600;
constexpr EAudioId kSoundS = 903, kSoundPassed = 904, kSoundFailed = 905;

constexpr int kSuperGlow = 1;  // row of the particle table
constexpr Vec2 kGlowPlace{330, 42};
constexpr float kGlowScale = 2;
constexpr float kValleyDepth = 70;  // of the road, below its crests
constexpr float kScoreJumpScale = 1.4f, kScoreJumpTime = 0.5f;

// From back to front, above the glow.
constexpr const char* kPageParts[] = {"Image_icon", "Image_name_bg", "Image_Score"};

ImageBox* Part(const Node* page, const char* name) {
    return ViewLogic::GetChild<ImageBox>(page, name);
}

// Every level page gets the particle system, but it is visible and restarted only where it should
// shine; elsewhere it stays stopped and hidden.
void AddGlow(Node* page, bool shines) {
    ParticleSystem* glow = Common::SharedAnimationTools()->AddParticle(kSuperGlow, page, kGlowPlace, true);
    if (!glow) return;
    glow->SetScale(kGlowScale);
    glow->SetRelative(true);
    glow->StopEmission();
    glow->SetVisible(shines);
    if (shines) glow->Restart();
}

// A failed attempt counts as played too, so its mark is shown; a level never tried has none.
void ShowResult(ImageBox* mark, const LevelInfo& level) {
    const bool played = level.IsHasScore() || level.IsFaildScore();
    SetShown(mark, played);
    if (played) ShowScore(mark, level);
}

EAudioId SoundOf(const LevelInfo& level) {
    if (level.IsHasScore()) return level.IsSScore() ? kSoundS : kSoundPassed;
    return level.IsFaildScore() ? kSoundFailed : kNoSound;
}

}  // namespace

ChapterPages::ChapterPages(ViewLogic& map, Node* ground, Pick picked)
    : map_(map),
      picked_(std::move(picked)),
      view_(ViewLogic::GetChild<PageView>(ground, "PageView_levels")),
      template_(ViewLogic::GetChild<Widget>(ground, "Panel_level_template")) {
    // The template itself stays hidden, which is why AddPage makes each clone visible.
    SetShown(template_, false);
}

void ChapterPages::Show(const ChapterInfo& chapter) {
    if (!view_ || !template_) return;
    // Kept before the icons are refreshed, because RefreshIcon asks chapter_ whether the next
    // chapter's page is open.
    chapter_ = &chapter;
    view_->RemoveAllPages();
    // An id without a level gets no page, so a page's tag, and not its index, tells which level it
    // stands for.
    for (const int id : chapter.static_chapter()->level_ids())
        if (const LevelInfo* level = LevelOf(id)) AddLevel(*level);
    if (!chapter.IsMaxChapter()) AddNextChapter();
    LayRoad();
    for (int page = 0; page < count(); ++page)
        RefreshIcon(page);
}

Widget* ChapterPages::AddPage(int tag) {
    Widget* page = template_->Clone();
    if (!GAME_CHECK(page)) return nullptr;
    page->SetVisible(true);
    page->SetTag(tag);
    int z = 0;
    // The parts get z 1, 2 and 3 in the order of the table.
    for (const char* name : kPageParts)
        if (Node* part = Part(page, name)) part->SetZ(++z);
    map_.AddTouchListener(
        Part(page, "Image_icon"), [this, tag] { picked_(tag); }, true, kSoundButton);
    view_->AddPage(page);
    return page;
}

void ChapterPages::AddLevel(const LevelInfo& level) {
    Widget* page = AddPage(level.static_level()->id());
    if (!page) return;
    AddGlow(page, level.static_level()->sub_type() == kLevelSuper);
    SetPicture(Part(page, "Image_icon"), level.GetLevelIcon());
    SetPlateText(Part(page, "Image_name_bg"), "Text_name", level.GetLevelNumberName());
    ShowResult(Part(page, "Image_Score"), level);
}

void ChapterPages::AddNextChapter() {
    Widget* page = AddPage(kNextChapterTag);
    SetPicture(Part(page, "Image_icon"), kNextChapterIcon);
    SetPlateText(Part(page, "Image_name_bg"), "Text_name", TextOf(kTextNextChapter));
    SetShown(Part(page, "Image_Score"), false);
}

// The template has its stop on a crest of the road. Every second page has it in a valley, so the road winds;
// the first and the last page lay it on to the edges of the screen.
void ChapterPages::LayRoad() {
    // Without a road in the template there is nothing to wind, and the stops stay at their height.
    if (!template_->ChildByName("Image_road")) return;
    // To be run once for freshly cloned pages: a second run would lower the valley stops again and
    // turn their road back. With four pages, 1 and 3 become valleys, page 0 shows the road before
    // it and page 3 the road after it.
    for (int index = 0; index < count(); ++index) {
        const Widget* page = view_->page(index);
        const bool valley = index % 2 == 1;
        for (const auto& child : page->children()) {
            if (child->name().starts_with("Image_road")) {
                // The comparison works as an exclusive or: a valley turns the template's own flip
                // round, a crest leaves it as it is.
                if (auto* road = As<Widget>(child)) road->SetFlip(false, road->flip_y() != valley);
            } else if (valley) {
                // Whatever isn't road moves down with the stop, from y 200 to 130 for example; the
                // road pieces are mirrored in place instead.
                child->SetPositionY(child->position().y - kValleyDepth);
            }
        }
        SetShown(page->ChildByName("Image_road_before"), index == 0);
        SetShown(page->ChildByName("Image_road_after"), index == count() - 1);
    }
}

void ChapterPages::Lock() {
    SetEnabled(view_, false);
    for (int page = 0; page < count(); ++page)
        SetEnabled(IconOf(page), false);
}

// Goes through RefreshIcon and doesn't simply enable every icon, so levels that the player hasn't
// reached stay shut.
void ChapterPages::Unlock() {
    SetEnabled(view_, true);
    for (int page = 0; page < count(); ++page)
        RefreshIcon(page);
}

// The next chapter's page opens when all levels of this one are passed. The level can be
// dereferenced because AddLevel only makes pages for levels that were found. Needs a page below
// count().
void ChapterPages::RefreshIcon(int page) {
    const int tag = TagOf(page);
    SetAvailable(IconOf(page),
                 tag == kNextChapterTag ? chapter_->IsAllLevelPass() : IsLevelOpen(*LevelOf(tag)));
}

void ChapterPages::TurnTo(int page) {
    if (view_) view_->TurnTo(page);
}

void ChapterPages::CelebrateScore(const LevelInfo& level) {
    // Also covers a missing view: current() and count() are then both 0, and the check fails.
    if (!GAME_CHECK(current() < count())) return;
    ImageBox* mark = Part(view_->page(current()), "Image_Score");
    // The mark may have been hidden until now, so it is filled and shown before it jumps.
    ShowResult(mark, level);
    Common::SharedActionCollection()->JeteNode3Scale(mark, 1, kScoreJumpScale, kScoreJumpTime, false, 0,
                                                     true);
    PlaySound(SoundOf(level));
}

// Gives 0 without a view, so the loops over the pages do nothing.
int ChapterPages::count() const {
    return view_ ? view_->page_count() : 0;
}

int ChapterPages::current() const {
    return view_ ? view_->current_page() : 0;
}

// A page that doesn't exist gets the same tag as the next chapter's page, so a caller that must
// tell them apart has to compare the index with count() first.
int ChapterPages::TagOf(int page) const {
    const Widget* found = view_ ? view_->page(page) : nullptr;
    return found ? found->tag() : kNextChapterTag;
}

Widget* ChapterPages::IconOf(int page) const {
    return Part(view_->page(page), "Image_icon");
}
