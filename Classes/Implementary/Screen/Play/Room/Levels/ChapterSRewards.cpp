/*
 * Runs a drawer with up to three chests that a chapter's S results earn. Show sets each chest to
 * open, ready or closed, and lights the glow if one is ready. A touch leads through OpenChest and
 * its animation to Pay, which first has the reward taken in the chapter list and then has the
 * economy pay it. When that is done the map refreshes the rewards, if it still exists and has a
 * chapter.
 */
#include "Implementary/Screen/Play/Room/Levels/ChapterSRewards.h"

#include <string>

#include "engine/action/Actions.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr ChestKind kChest{"turnover_box", 204, 205, 206};
constexpr EAudioId kSoundReady = 14, kSoundOpening = 15;
constexpr Vec2 kSlide{-177, 0}, kWhole{1, 1};
constexpr float kSlideBackTime = 0.4f;

}  // namespace

ChapterSRewards::ChapterSRewards(GameLevelView& map, Node* root) : map_(map) {
    Widget* drawer = ViewLogic::GetChild<Widget>(root, "Image_s_reward");
    // Must come before any slide, as both take the drawer's home from initial_pos().
    drawer_.InitObj(drawer, true);
    glow_ = ViewLogic::GetChild<Node>(drawer, "Particle_effect");
    // The layout counts from 1: index 0 belongs to "ani_reward1" and "Image_tips1".
    for (size_t i = 0; i < rewards_.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        rewards_[i].chest.Init(ViewLogic::GetChild<Armature>(drawer, "ani_reward" + number), kChest);
        rewards_[i].label = ViewLogic::GetChild<Node>(drawer, "Image_tips" + number);
    }
}

// Both slides run between fixed ends, not from where the drawer is at the moment. With its home at
// x 500, it is out at 323. is_out_ changes at once, before the movement has ended.
void ChapterSRewards::SlideOut() {
    is_out_ = true;
    const Vec2 home = drawer_.initial_pos();
    Common::SharedActionCollection()->MenuIn(drawer(), kWhole, home, kWhole, home + kSlide, nullptr, 0);
}

void ChapterSRewards::SlideBack() {
    is_out_ = false;
    const Vec2 home = drawer_.initial_pos();
    Common::SharedActionCollection()->MenuOut(drawer(), kWhole, home + kSlide, kWhole, home, nullptr, 0,
                                              false, kSlideBackTime);
}

void ChapterSRewards::Show(const ChapterInfo& chapter) {
    SetPlateText(ViewLogic::GetChild<Node>(drawer(), "Image_progress"), "Text_progress",
                 chapter.GetChapterSRewardProgressStr());
    bool any_ready = false;
    // The |= doesn't stop at the first ready chest, as || would, so every chest is brought up to
    // date.
    for (int i = 0; i < static_cast<int>(rewards_.size()); ++i)
        any_ready |= ShowReward(chapter, i);
    SetShown(glow_, any_ready);
}

bool ChapterSRewards::ShowReward(const ChapterInfo& chapter, EChapterSRewardType index) {
    auto& [chest, label] = rewards_[index];
    // A chapter may have fewer rewards than there are chests; the spare chests and their labels
    // are hidden.
    const bool exists = index < chapter.static_chapter()->s_reward_size();
    const bool taken = chapter.IsGetSReward(index);
    // A taken reward is never ready, whatever CheckSReward would say, so it can't light the glow
    // or play the sound.
    const bool ready = !taken && chapter.CheckSReward(index);
    // Bound anew at each Show, since the chest must name the chapter that is shown now.
    chest.BindTouch([this, id = chapter.static_chapter()->id(), index] { OpenChest(id, index); });
    if (taken)
        chest.ShowOpen();
    else if (ready)
        chest.ShowReady();
    else
        chest.ShowClosed();
    if (ready) PlaySound(kSoundReady);
    chest.SetVisible(exists);
    SetShown(label, exists);
    SetPlateText(label, "Text_tips", chapter.GetChapterSRewardSubProgress(index));
    return ready;
}

// Nothing is taken or paid here: that waits for the end of the opening. A touch while the map is
// locked is dropped.
void ChapterSRewards::OpenChest(int chapter_id, EChapterSRewardType index) {
    if (map_.IsLockUI()) return;
    PlaySound(kSoundOpening);
    rewards_[index].chest.PlayOpening([this, chapter_id, index] { Pay(chapter_id, index); });
}

// A chest that opens while the map is being left waits for the next visit.
void ChapterSRewards::Pay(int chapter_id, EChapterSRewardType index) {
    if (ScreenManager::SharedSceneManager()->current_scene_id() != kScreenLevels) return;
    // The list counts from 0 and chapter ids from 1, so chapter 3 is entry 2. If the list refuses
    // the reward, nothing is paid.
    if (!UserInfo::SharedUserInfo()->GetChapterList()->GetSReward(chapter_id - 1, index)) return;
    // The map may be gone when the payment is done, hence the weak pointer. It refreshes the
    // chapter shown by then, which needn't be the one that paid.
    RuntimeInfo::SharedEconomyManager()->ProduceEconomyForChapterSReward(
        index, [map = Weak<GameLevelView>(&map_)] {
            if (map && map->chapter()) map->RefreshCurChapterSReward(map->chapter()->static_chapter()->id());
        });
}
