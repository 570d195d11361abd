/*
 * Paints the ground panel of the level map by fades of 0.4 seconds, one step a frame through
 * fade_. Show keeps the chapter and sets the first colour at once. After that the chapter's sub
 * type decides which refresh works: RefreshChapterColor returns at once for a super chapter,
 * RefreshChapterColorSelf for the others. Both share start_ and elapsed_, so only one fade can be
 * under way.
 */
#include "Implementary/Screen/Play/Room/Levels/ChapterColor.h"

#include "engine/base/Check.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Screen/Play/Room/Levels/ChapterPages.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"

using namespace engine;

namespace {

constexpr float kFadeTime = 0.4f;
constexpr Color3 kNextChapterColor{68, 196, 237};

Color3 ColorOf(const LevelInfo* level) {
    return GAME_CHECK(level && level->has_row()) ? level->static_level()->level_color() : Color3{};
}

bool IsSuper(const ChapterInfo& chapter) {
    return chapter.static_chapter()->sub_type() == kChapterSuper;
}

}  // namespace

void ChapterColor::Show(const ChapterInfo& chapter) {
    // chapter_ stays null without a ground, and the other public methods return on a null
    // chapter_, so they need no test of ground_ themselves.
    if (!ground_) return;
    fade_.Stop();
    chapter_ = &chapter;
    const Color3 first = ColorOf(chapter.GetLevel(0));
    IsSuper(chapter) ? ResetChapterColorSelf(first) : ground_->SetFillColor(first);
}

void ChapterColor::RefreshChapterColor(int page_tag) {
    if (!chapter_ || IsSuper(*chapter_)) return;
    elapsed_ = 0;
    start_ = ground_->fill_color();
    target_ =
        page_tag == ChapterPages::kNextChapterTag ? kNextChapterColor : ColorOf(MapParts::LevelOf(page_tag));
    FadeOn();
}

void ChapterColor::FadeOn() {
    if (StepTowards(target_))
        fade_.Next(ground_, [this] { FadeOn(); });
    else
        ground_->SetFillColor(target_);
}

void ChapterColor::RefreshChapterColorSelf() {
    if (!chapter_ || !IsSuper(*chapter_)) return;
    const Color3 target = ColorOf(chapter_->GetLevel(cycle_index_));
    // Once the time is up, the target becomes the new start and the index moves on, back to 0
    // after the last level.
    if (!StepTowards(target)) ResetChapterColorSelf(target);
    fade_.Next(ground_, [this] { RefreshChapterColorSelf(); });
}

void ChapterColor::ResetChapterColorSelf(Color3 color) {
    if (!chapter_) return;
    start_ = color;
    if (++cycle_index_ >= chapter_->GetLevelSize()) cycle_index_ = 0;
    elapsed_ = 0;
    ground_->SetFillColor(color);
}

// Mixes before it adds the frame's time, so a fade's first step still paints start_. From 100 to
// 200, a channel stands at 150 after 0.2 seconds. The share stays below 1, so the exact target is
// left to the caller.
bool ChapterColor::StepTowards(Color3 target) {
    if (elapsed_ >= kFadeTime) return false;
    const auto mix = [share = elapsed_ / kFadeTime](int from, int to) {
        return static_cast<uint8_t>(static_cast<float>(from) + static_cast<float>(to - from) * share);
    };
    ground_->SetFillColor({mix(start_.r, target.r), mix(start_.g, target.g), mix(start_.b, target.b)});
    elapsed_ += Stage::Get().delta();
    return true;
}
