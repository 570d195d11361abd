/*
 * Combines a level's static row with the player's saved state to settle attempts, grades and
 * rewards and to supply texts and pictures. EnterLevel pays the attempts, CheckResult only grades
 * a score, and PassLevel keeps the best grade and draws the rewards. A drawn reward waits until
 * GetReward or GetSReward takes it. These changes stay in memory until the level list saves them.
 */
#include "Implementary/Data/Dynamic/LevelInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/PerStoryInfo.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr EStringId kTextLevel = 409;
constexpr ETextureId kIconScoreF = 66;  // the better grades stand before it, "never played" behind

const StaticChapter& ChapterOf(const StaticLevel& level) {
    // Stands in for a missing chapter, so that callers can read a value from the result without a
    // null test.
    static const StaticChapter none;
    const StaticChapter* chapter =
        StaticChapterTbl::SharedStaticChapterTbl()->static_chapter(level.chapter_id());
    return GAME_CHECK(chapter) ? *chapter : none;
}

bool Drops(EGameRandomId id, int times) {
    RandomInfo* random = UserInfo::SharedUserInfo()->GetRandomList()->random_info(id);
    // The draw covers all the times at once, and any positive result counts as a single drop.
    return random && random->UseAndAdjustForTimes(times) > 0;
}

ClothInfo* Cloth(int id) {
    // Id 0 means that the level gives no garment. That is a normal case, so it leaves before the
    // check below, which is meant for ids that should exist.
    if (!id) return nullptr;
    // Garment ids start at 1 and list positions at 0.
    ClothInfo* cloth = UserInfo::SharedUserInfo()->GetClothList()->cloth(id - 1);
    return GAME_CHECK(cloth) ? cloth : nullptr;
}

ShopItemInfo* ShopItem(const ClothInfo* cloth) {
    return cloth ? cloth->GetShopItemInfo() : nullptr;
}

const StaticRes* Icon(const ShopItemInfo* item) {
    return item && item->has_row() ? item->static_shop_item()->icon_static_res() : nullptr;
}

std::string Text(EStringId id) {
    return GameStringTbl::SharedGameStringTbl()->str(id);
}

}  // namespace

bool LevelInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticLevelTbl::SharedStaticLevelTbl()->static_level(id)),
                      "static_level_ is null !");
}

int LevelInfo::ResetDayNum() {
    // Sets the attempts to the chapter's limit instead of adding to them, so unused ones don't
    // carry over.
    return cur_day_num_ = ChapterOf(row()).challenge_limit_num();
}

ChapterInfo* LevelInfo::GetChapterInfo() const {
    return UserInfo::SharedUserInfo()->GetChapterList()->chapter(row().chapter_id() - 1);
}

LevelInfo* LevelInfo::GetNextLevelInfo() {
    const ChapterInfo* chapter = GetChapterInfo();
    return chapter ? chapter->GetNextLevel(this) : nullptr;
}

bool LevelInfo::EnterLevel(int times) {
    // The first test matters for a times of 0, which would otherwise pass with nothing left. With
    // 3 attempts, a times of 2 leaves 1, and a second such call is refused and takes nothing.
    if (cur_day_num_ <= 0 || cur_day_num_ < times) return false;
    cur_day_num_ -= times;
    return true;
}

ELevelScoreType LevelInfo::CheckResult(int score) const {
    if (!has_row()) return kScoreF;
    // Tried from the best grade down, so the first objective reached decides. With objectives of
    // 900, 700, 500 and 300, a score of 750 misses S and gives A.
    for (const ELevelScoreType type : {kScoreS, kScoreA, kScoreB, kScoreC})
        if (score >= row().GetObjectiveScore(type)) return type;
    return kScoreF;
}

void LevelInfo::PassLevel(ELevelScoreType score_type, int times) {
    // The grade never falls here: a B after an A leaves the A. This and the tests below need the
    // grades to be numbered from worst to best.
    cur_score_type_ = std::max(cur_score_type_, score_type);
    // A reward that waits or has been taken isn't drawn again, while one that failed to drop gets
    // a new draw on the next pass. An S also meets this condition, so one call can draw both
    // rewards.
    if (score_type >= kScoreA && !is_get_reward_ && !can_get_reward_)
        can_get_reward_ = Drops(row().reward_random_id(), times);
    if (score_type == kScoreS && !is_get_s_reward_ && !can_get_s_reward_)
        can_get_s_reward_ = Drops(row().s_reward_random_id(), times);
}

void LevelInfo::FaildLevel() {
    // Only a level without any grade becomes an F; a better result from an earlier game stays.
    if (cur_score_type_ == kScoreNone) cur_score_type_ = kScoreF;
}

bool LevelInfo::IsPassLevel(int chapter, int level) const {
    // The level number counts only within the same chapter: 2-1 comes after 1-9. A level doesn't
    // come after itself, so equal numbers give false.
    if (row().chapter_id() != chapter) return row().chapter_id() > chapter;
    return row().level_id() > level;
}

bool LevelInfo::IsRecommend(int cloth_id) const {
    return row().is_recommend_cloth_id(cloth_id);
}

bool LevelInfo::CheckReward() const {
    return cur_score_type_ >= kScoreA && !is_get_reward_ && can_get_reward_;
}

bool LevelInfo::CheckSReward() const {
    return cur_score_type_ >= kScoreS && !is_get_s_reward_ && can_get_s_reward_;
}

bool LevelInfo::GetReward() {
    if (!CheckReward()) return false;
    // Both flags change together: the reward stops waiting, and the taken flag keeps PassLevel
    // from drawing it again.
    is_get_reward_ = true;
    can_get_reward_ = false;
    return true;
}

bool LevelInfo::GetSReward() {
    if (!CheckSReward()) return false;
    is_get_s_reward_ = true;
    can_get_s_reward_ = false;
    return true;
}

int LevelInfo::GetLevelExp() const {
    return ChapterOf(row()).exp_reward();
}

std::string LevelInfo::GetLevelExpStr() const {
    return Utils::toStringFromInt(GetLevelExp());
}

int LevelInfo::GetLevelCoin() const {
    return ChapterOf(row()).coin_reward();
}

std::string LevelInfo::GetLevelCoinStr() const {
    return Utils::toStringFromInt(GetLevelCoin());
}

ShopItemInfo* LevelInfo::GetRewardShopItem() const {
    return ShopItem(GetLevelReward());
}

ShopItemInfo* LevelInfo::GetSRewardShopItem() const {
    return ShopItem(GetLevelSReward());
}

ClothInfo* LevelInfo::GetLevelReward() const {
    return Cloth(row().reward_cloth_id());
}

ClothInfo* LevelInfo::GetLevelSReward() const {
    return Cloth(row().s_reward_cloth_id());
}

const StaticRes* LevelInfo::GetLevelRewardIcon() const {
    return Icon(GetRewardShopItem());
}

const StaticRes* LevelInfo::GetLevelSRewardIcon() const {
    return Icon(GetSRewardShopItem());
}

std::string LevelInfo::GetLevelDayNumStr() const {
    return ProgressText(cur_day_num_, ChapterOf(row()).challenge_limit_num(), "/");
}

std::string LevelInfo::GetLevelNumber() const {
    return ProgressText(row().chapter_id(), row().level_id(), " - ");
}

std::string LevelInfo::GetLevelNumberInfo() const {
    return Text(kTextLevel) + " " + GetLevelNumber();
}

std::string LevelInfo::GetLevelName() const {
    return row().GetName();
}

std::string LevelInfo::GetLevelNumberName() const {
    return GetLevelNumber() + " " + GetLevelName();
}

std::string LevelInfo::GetScoreTypeStr() const {
    // The position in this list is the value of the grade, so the order must follow the enum. A
    // grade outside the list gives an empty text.
    static const std::vector<std::string> names = {"F", "C", "B", "A", "S"};
    return HasIndex(names, cur_score_type_) ? names[cur_score_type_] : "";
}

const StaticRes* LevelInfo::GetScoreTypeIcon() const {
    const bool is_result = cur_score_type_ >= kScoreF && cur_score_type_ <= kScoreS;
    // The icon ids run against the grades: F gives 66, and value 4, the place of S in the names
    // above, gives 66 - 4 = 62. A value outside F to S is shown as never played.
    return StaticResTbl::SharedStaticResTbl()->static_res(kIconScoreF -
                                                          (is_result ? cur_score_type_ : kScoreNone));
}

const StaticRes* LevelInfo::GetLevelIcon() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(row().icon_id());
}

int LevelInfo::GetStorySize() const {
    const Story* story = row().level_mission_story();
    // A level without a story counts as having no lines.
    return story ? story->story_size() : 0;
}

bool LevelInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return line.Read(row().level_mission_story(), index);
}

std::string LevelInfo::GetTouristName() const {
    return Text(row().tourist_name_id());
}

std::string LevelInfo::GetMissionTips() const {
    return Text(row().tips_id());
}
