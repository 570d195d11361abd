/*
 * Runs a loop of requests: a task is drawn from the user's mission list, a timer starts, and
 * completion or time-out ends the request and starts a pause, after which the next one is drawn.
 * NeedStart enters the loop and NeedEnd leaves it, stopping both timers. In the pause nothing is
 * asked for and is_running_ is false, so NeedItemStart and NeedItemEnd answer false.
 */
#include "Implementary/GameObject/Mission/NeedsCollection.h"

#include <vector>

#include "engine/action/Actions.h"
#include "engine/base/Bind.h"
#include "engine/base/Check.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kTimeToFulfil = 25, kPauseAfterTimeOut = 8, kPauseAfterComplete = 5;
// The two tags must differ, because starting a timer stops the one that runs under the same tag.
constexpr auto kTimeOutTag = static_cast<int32_t>(0xDE0E62BC), kPauseTag = kTimeOutTag + 1;
constexpr EGameRandomId kLockedItemDraw = 5;

bool IsStageBuilt() {
    return ViewManager::SharedLayoutManager()->ExsitLayout(kViewContent);
}

// The timer is an action of the scene that is current now, and StopTimer looks for it on the scene
// that is current then.
void StartTimer(int32_t tag, float seconds, std::function<void()> step) {
    engine::Node* screen = ScreenManager::SharedSceneManager()->current_scene();
    if (!GAME_CHECK(screen)) return;
    screen->StopActionByTag(tag);
    screen->RunAction(engine::Sequence({engine::Delay(seconds), engine::Call(std::move(step))}))->SetTag(tag);
}

void StopTimer(int32_t tag) {
    if (engine::Node* screen = ScreenManager::SharedSceneManager()->current_scene())
        screen->StopActionByTag(tag);
}

// A lively prop counts as in use by its own flag, a cells prop when it is dressed; other props,
// and null, count as not in use.
bool IsInUse(GameProp* prop) {
    if (const auto* tool = dynamic_cast<GameLivelyProp*>(prop)) return tool->is_used();
    const auto* cell = dynamic_cast<GameCellsProp*>(prop);
    return cell && cell->IsDress();
}

}  // namespace

bool NeedsCollection::NeedStart() {
    current_need_item_ = kNothing;
    return NewNeedItem();
}

void NeedsCollection::NeedEnd() {
    is_running_ = false;
    current_need_item_ = kNothing;
    CancelCheckNeedItem();
    StopTimer(kPauseTag);
}

bool NeedsCollection::NeedItemStart(EGameMissionType type, bool quiet) {
    if (is_running_ && !quiet) GAME_CHECK(IsStageBuilt());
    return is_running_ && current_need_item_ == type;
}

bool NeedsCollection::NeedItemEnd(EGameMissionType type, std::function<bool()> check, bool quiet) {
    if (!is_running_) return false;
    // Kept before the completion, which resets current_need_item_ through Pause and NeedEnd; a
    // comparison afterwards would answer false for the very task that was just completed.
    const bool asked = current_need_item_ == type;
    if (asked && check && check())
        NeedItemComplete();
    else if (!quiet)
        GAME_CHECK(IsStageBuilt());
    return asked;
}

bool NeedsCollection::NewNeedItem() {
    is_running_ = UpdateNeedItem();
    if (!is_running_) return false;
    GAME_CHECK(IsStageBuilt());
    CheckNeedItem();
    return true;
}

// Now and then the draw asks for something that the player has yet to buy.
bool NeedsCollection::UpdateNeedItem() {
    UserInfo* user = UserInfo::SharedUserInfo();
    RandomInfo* draw = user->GetRandomList()->random_info(kLockedItemDraw);
    // UseAndAdjust is called once per draw, before it is known whether a locked candidate exists.
    const bool wants_locked = GAME_CHECK(draw) && draw->UseAndAdjust();
    std::vector<EGameMissionType> ordinary, locked;
    for (EGameMissionType type = 0; type < user->GetMissionList()->size(); ++type) {
        const StaticMission* task = user->GetMissionList()->mission(type)->static_mission();
        const Candidate candidate = GAME_CHECK(task) ? Classify(*task) : Candidate::kNo;
        if (candidate != Candidate::kNo)
            (candidate == Candidate::kLocked ? locked : ordinary).push_back(type);
    }
    // A wish for a locked item falls back to the ordinary pool when nothing is locked. The
    // opposite does not happen: with no wish, locked candidates are not used even if the ordinary
    // pool is empty.
    const std::vector<EGameMissionType>& pool = wants_locked && !locked.empty() ? locked : ordinary;
    if (GAME_CHECK(!pool.empty()))
        current_need_item_ = pool[engine::Random::Between(0, static_cast<int>(pool.size()) - 1)];
    // NeedStart and Pause set the item to kNothing before a new draw, so after an empty pool this
    // is false and the loop stops.
    return current_need_item_ != kNothing;
}

// Tasks other than using an item are ordinary, except rating once the user has rated. A use-item
// task names its shop item in parameter 0; it drops out if the item has no record or row, or if
// its prop is in use already. What remains is locked until it is owned from the start or unlocked.
NeedsCollection::Candidate NeedsCollection::Classify(const StaticMission& task) {
    UserInfo* user = UserInfo::SharedUserInfo();
    if (task.process_id() == kProcessRate && user->is_rate()) return Candidate::kNo;
    if (task.process_id() != kProcessUseItem) return Candidate::kOrdinary;
    const ShopItemInfo* item = user->GetShopItemList()->shopitem_info(task.GetParm(0));
    if (!item || !GAME_CHECK(item->has_row())) return Candidate::kNo;
    const StaticShopItem& row = *item->static_shop_item();
    if (row.obj_type() == kObjectProp && IsInUse(PropOfRow(row.obj_id()))) return Candidate::kNo;
    return row.unlock_type() == kUnlockOwned || item->is_unlock() ? Candidate::kOrdinary : Candidate::kLocked;
}

void NeedsCollection::CheckNeedItem() {
    StartTimer(kTimeOutTag, kTimeToFulfil, engine::Bind(this, &NeedsCollection::NeedItemTimeOut));
}

void NeedsCollection::CancelCheckNeedItem() {
    StopTimer(kTimeOutTag);
}

void NeedsCollection::NeedItemTimeOut() {
    GAME_CHECK(IsStageBuilt());
    Pause(kPauseAfterTimeOut);
}

void NeedsCollection::NeedItemComplete() {
    GAME_CHECK(IsStageBuilt());
    Pause(kPauseAfterComplete);
}

void NeedsCollection::Pause(float seconds) {
    // NeedEnd also stops the pause timer, so it has to come before the new one is started.
    NeedEnd();
    StartTimer(kPauseTag, seconds, engine::Bind(this, &NeedsCollection::NewNeedItem));
}
