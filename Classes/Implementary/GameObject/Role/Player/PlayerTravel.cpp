/*
 * Takes the player through one level, from Enter() over dressing and result to End(). level_ marks
 * a visit in progress and news_ what has been booked for it; End() clears both. Complete() books
 * the result and shows it, then Pass() or Fail() plays the reaction and goes on to reward and map
 * through player_, while Cancel() itself books nothing. Sweep() stands apart: it repeats a level
 * that already has a score and touches neither level_ nor news_.
 */
#include "Implementary/GameObject/Role/Player/PlayerTravel.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameResult.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr int kCensusKindLevel = 30, kCensusPassed = 227, kCensusFailed = 228;

// Why a level may have been failed, for the analytics.
enum Shortage { kShortOfNothing, kShortOfCoins, kShortOfStamps };

GameDressMission* Order() {
    return RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
}

GameLevelView* Map(engine::Caller caller = {}) {
    return RequiredView<GameLevelView>(kViewLevels, caller);
}

int IdOf(const LevelInfo& level) {
    return level.static_level()->id();
}

// The first recommended garment that is for sale and costs more than the wallet holds decides;
// prices aren't added up. At 300 coins against 200 the answer is kShortOfCoins, and later garments
// aren't looked at.
Shortage ShortageFor(const LevelInfo& level) {
    for (const int id : level.static_level()->recommend_cloth_ids()) {
        const ClothInfo* cloth = User().GetClothList()->cloth(id - 1);
        const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
        if (!GAME_CHECK(item && item->has_row())) continue;
        const EconomyInfo* price = item->GetEconomyInfo();
        if (cloth->static_cloth()->source_type() != kSourceSold || !price) continue;
        const EWealthType currency =
            item->static_shop_item()->unlock_type() == kUnlockGem ? kWealthGem : kWealthCoin;
        const WealthPackage wallet = User().GetEconomyList()->user_economy();
        if (price->GetConsume(currency) > (currency == kWealthGem ? wallet.gem : wallet.coin))
            return currency == kWealthGem ? kShortOfStamps : kShortOfCoins;
    }
    return kShortOfNothing;
}

EconomyManager& Economy() {
    return *RuntimeInfo::SharedEconomyManager();
}

}  // namespace

void PlayerTravel::Enter(int level_id) {
    // The list counts from 0, so level 5 is entry 4; the 1 is the number of runs, as in Sweep().
    // On null the player goes to kTravelActive and no order is set up.
    level_ = User().GetLevelList()->EnterLevel(level_id - 1, 1);
    player_.GoState(level_ ? GamePlayer::kTravelStart : GamePlayer::kTravelActive);
    if (!GAME_CHECK(level_)) return;

    const StaticLevel& row = *level_->static_level();
    DressMissionCollection* orders = RuntimeInfo::SharedDressMissionCollection();
    GameDressMission* order = orders->AddMission(row.dress_mission_id() - 1);
    orders->set_current_game_mission(order);
    if (GAME_CHECK(order)) order->ActiveMission(kDressModeLevel, row.GetObjectiveScoreS());
    User().CensusLevelStart(kCensusKindLevel, level_id);
}

// --- The dressing

std::vector<int> PlayerTravel::Outfit() const {
    // Empty stands for no outfit, when there is no level, no such character or the player lacks
    // its role; callers must test for it.
    if (!level_) return {};
    const RoleCharacter* character = RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(
        level_->static_level()->player_character_id());
    if (!GAME_CHECK(character) || !User().GetRoleList()->role(character->role_id() - 1)) return {};
    std::vector<int> ids = character->cloth_ids();
    // The character lends the clothes, but the hair remains the player's own.
    if (!ids.empty()) ids[kClothHair] = User().GetPlayerInfo()->cloth_ids()[kClothHair];
    return ids;
}

void PlayerTravel::PutOnOutfit() {
    const std::vector<int> ids = Outfit();
    if (ids.empty() || !player_.spine_ani()) return;
    for (EClothSubType slot = kClothTop; slot < static_cast<int>(ids.size()); ++slot)
        player_.UpdateAniForRoleCloth(player_.spine_ani(), slot, ids[slot]);
    ShowOutfitInCells(player_, true);
    player_.RoleOnDressUp();
}

bool PlayerTravel::IsOutfitChanged() const {
    const std::vector<int> ids = Outfit();
    return !ids.empty() && Order() && ::IsOutfitChanged(ids, *Order());
}

void PlayerTravel::ResetOutfit() {
    const std::vector<int> ids = Outfit();
    if (ids.empty()) return;
    ::ResetOutfit(player_, ids, true);
    if (GAME_CHECK(Order())) Order()->ResetMission();
    ResetDressMenu();
}

void PlayerTravel::Complete() {
    if (!level_ || !GAME_CHECK(Order())) return;
    player_.GoState(GamePlayer::kTravelCheck);
    Book();
    // The score is copied now, since the curtain may run this after the order has been taken away.
    // Grade F gets no show on the stage, only pose and result.
    const auto present = [this, score = Order()->GetScoreType()] {
        auto* stage = FindView<GameContent>(kViewContent);
        if (stage && score != kScoreF) stage->DressCompleteForTravel(score == kScoreS);
        player_.RoleOnPose([] {
            if (auto* result = RequiredView<GameResult>(kViewResult)) result->EnterScoreProgress();
        });
    };
    if (auto* stage = RequiredView<GameContent>(kViewContent))
        stage->TriggerCurtain(present);
    else
        present();
}

bool PlayerTravel::IsSuccess() {
    return Order() && Order()->IsMissionSuccess();
}

bool PlayerTravel::IsComplete() {
    return Order() && Order()->IsMissionComplete();
}

// --- The result

// All that the score panel is about to tell is hers from now on, wherever the game ends. The map shows it.
void PlayerTravel::Book() {
    // Complete() books first and Pass() or Fail() calls again; this keeps score, experience and
    // reward from being counted twice.
    if (news_) return;
    news_ = News{level_->cur_score_type()};
    if (IsSuccess()) return BookPass(Order()->GetScoreType());
    level_->FaildLevel();
    User().GetLevelList()->SaveLevelInfo();
}

void PlayerTravel::BookPass(ELevelScoreType score) {
    const int id = IdOf(*level_);
    // Has to be asked before PassLevel() stores a score, after which a first pass would look like
    // a repeat.
    news_->is_first_pass = !level_->IsHasScore();
    User().GetLevelList()->PassLevel(id - 1, score, 1);
    const ChapterInfo* chapter = level_->GetChapterInfo();
    // Replaying a level of a finished chapter must not count the chapter again.
    if (news_->is_first_pass && chapter && chapter->IsAllLevelPass())
        RuntimeInfo::SharedRuntimeInfo()->CountAchievement(kAchievementChapters, 1);
    User().GetPlayerInfo()->AddPlayerExp(level_->GetLevelExp());
    Economy().PrepayCurLevel(id, 1);
}

// Puts the old score and this level's page in place, draws, and restores both: with 1 before and 3
// now, draw() sees 1 and the level ends at 3 again. draw() must do its work at once, as anything
// it puts off would see the new score.
void PlayerTravel::DrawWithoutResult(const std::function<void()>& draw) {
    ChapterInfo* chapter = news_ && level_ ? level_->GetChapterInfo() : nullptr;
    if (!chapter) return draw();
    const ELevelScoreType score = level_->cur_score_type();
    const int page = chapter->cur_level_index();
    level_->set_cur_score_type(news_->score_before);
    chapter->SetCurLevelIndex(IdOf(*level_));
    draw();
    level_->set_cur_score_type(score);
    chapter->set_cur_level_index(page);
}

void PlayerTravel::Pass() {
    if (!level_ || !GAME_CHECK(Order())) return;
    player_.GoState(GamePlayer::kTravelSuccess);
    Book();
    const int id = IdOf(*level_);
    User().CensusLevelFinish(kCensusKindLevel, id);
    User().CensusEventTimesDu(kCensusPassed, level_->cur_score_type() - 1, id);

    if (GameLevelView* map = Map()) map->RefreshCurLevelScore();
    // first_time is a copy and level_ is tested again because the visit may be over when the
    // reward is through.
    const auto go_on = [this, first_time = news_->is_first_pass] {
        if (GameLevelView* map = first_time && level_ ? Map() : nullptr) map->ProgressNextLevel();
        player_.TravelEnd();
    };
    React(&GameRole::RoleOnHappy, [this, go_on] { player_.TravelReward(go_on); });
}

void PlayerTravel::Fail() {
    if (!level_) return;
    player_.GoState(GamePlayer::kTravelFaild);
    // Works without an order too: IsSuccess() is then false and the level is booked as failed.
    Book();
    const int id = IdOf(*level_);
    User().CensusLevelFaild(kCensusKindLevel, id);
    User().CensusEventTimesDu(kCensusFailed, ShortageFor(*level_), id);

    if (GameLevelView* map = Map()) map->RefreshCurLevelScore();
    React(&GameRole::RoleOnUnhappy, [this, id] {
        if (GameLevelView* map = Map()) map->RefreshRecommend(id);
        player_.TravelEnd();
    });
}

// What follows a reaction is lost when she leaves the screen before its end, so nothing can be touched
// meanwhile.
void PlayerTravel::React(void (GameRole::*reaction)(Done), Done then) {
    // Without a model there is no reaction to wait for, so nothing is locked.
    if (!player_.spine_ani()) return then();
    LockScreen();
    (player_.*reaction)([then = std::move(then)] {
        UnlockScreen();
        then();
    });
}

void PlayerTravel::Cancel() {
    if (!level_) return;
    player_.GoState(GamePlayer::kTravelCancel);
    player_.RoleOnIdleWithExpression();
    player_.TravelEnd();
}

void PlayerTravel::Reward(Done done) {
    if (level_) Economy().ProduceEconomyForCurLevel(IdOf(*level_), 1, std::move(done));
}

void PlayerTravel::End() {
    player_.GoState(GamePlayer::kTravelActive);
    // The chapter is read through level_, so the map is dealt with before level_ is cleared.
    if (GameLevelView* map = level_ ? Map() : nullptr) {
        map->UnlockUI();
        map->RefreshCurChapterSReward(level_->static_level()->chapter_id());
    }
    RuntimeInfo::SharedDressMissionCollection()->set_current_game_mission(nullptr);
    RuntimeInfo::SharedRuntimeInfo()->set_cur_enter_level_id(0);
    level_ = nullptr;
    // Book() does nothing while news_ is set, so the booking of the next level depends on this.
    news_.reset();
}

bool PlayerTravel::Sweep(int level_id, int times, Done done) {
    LevelList* levels = User().GetLevelList();
    const LevelInfo* level = levels->level(level_id - 1);
    // EnterLevel() stands last because it really enters the level: it must not be reached without
    // an earlier score or for fewer than one run.
    if (!level || !level->IsHasScore() || times < 1 || !levels->EnterLevel(level_id - 1, times)) return false;
    levels->PassLevel(level_id - 1, level->cur_score_type(), times);
    // Three runs at 20 experience add 60.
    User().GetPlayerInfo()->AddPlayerExp(level->GetLevelExp() * times);
    Economy().ProduceEconomyForCurLevel(level_id, times, std::move(done));
    return true;
}
