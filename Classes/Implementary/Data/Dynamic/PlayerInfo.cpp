/*
 * Keeps the player's looks, level, experience and name in step with the saved record. Init puts on
 * a first outfit and then reads the record over it; from then on the methods change fields in
 * memory, and some of them write the record at once. Outfits are kept as row ids by slot, and the
 * infos behind them are looked up in the lists of UserInfo at each call.
 */
#include "Implementary/Data/Dynamic/PlayerInfo.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/Services/Common.h"

namespace {

constexpr int kFirstOutfit = 1;
constexpr EStringId kTextCourseTitle = 121, kTextDayWorkTitle = 168, kTextAchievementTitle = 169,
                    kTextDefaultName = 445;
constexpr ETextureId kCrowns = 58;  // one for each course
constexpr int kFirstLevelExp = 50;  // doubled at each level
constexpr EPlayerComplexionType kLastComplexion = 2;
constexpr ECourseGradeType kLastCrown = 3;

// Outfits: row ids by slot against infos by slot.

template <class Ids>
int Worn(const Ids& ids, int slot) {
    // A slot outside the outfit counts as an empty one.
    return HasIndex(ids, slot) ? ids[slot] : 0;
}

// A slot missing from infos counts as 0: ids {5, 0} against an empty map differ at slot 0, since 5
// is not 0. Slots that only infos has are not looked at.
template <class Ids, class Infos>
bool IsOther(const Ids& ids, const Infos& infos) {
    for (int slot = 0; slot < static_cast<int>(ids.size()); ++slot) {
        const auto found = infos.find(slot);
        if (ids[slot] != (found == infos.end() ? 0 : RowId(found->second))) return true;
    }
    return false;
}

// Slots missing from infos keep their ids, and keys outside the outfit are skipped.
template <class Ids, class Infos>
void Wear(Ids& ids, const Infos& infos) {
    for (const auto& [slot, info] : infos)
        if (HasIndex(ids, slot)) ids[slot] = RowId(info);
}

// Puts the earlier id back where the stored one is negative; 0 stays, for it is an empty slot.
// Stored {-1, 0, 7} over {3, 4, 5} gives {3, 0, 7}. Both lists must be of the same length.
void KeepWhereNoId(std::vector<int>& stored, const std::vector<int>& before) {
    for (size_t slot = 0; slot < stored.size(); ++slot)
        if (stored[slot] < 0) stored[slot] = before[slot];
}

}  // namespace

PlayerInfo* PlayerInfo::Create() {
    PlayerInfo* player = engine::MakeAutoreleased<PlayerInfo>();
    player->Init();
    return player;
}

// The outfit goes in before the record is read, because ReadPlayerInfo falls back on the ids
// already in place. Without the outfit's row they stay 0.
bool PlayerInfo::Init() {
    const RoleCharacter* outfit =
        RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(kFirstOutfit);
    if (GAME_CHECK(outfit)) {
        for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
            makeover_ids_[slot] = outfit->makeover_id(slot);
        for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
            cloth_ids_[slot] = outfit->cloth_id(slot);
    }
    ReadPlayerInfo();
    ReadPlayerName();
    return true;
}

// One list of fields serves reading and writing, so the two can't drift apart. Its order is the
// format of the record: moving a field, or changing the number of makeover slots, shifts what
// follows in records already saved.
template <class Codec>
void PlayerInfo::Stored(Codec& codec) {
    codec.Some(cur_player_complexion_type_, cur_player_crown_type_, cur_player_level_, cur_player_exp_,
               cur_tessaray_level_);
    for (int& id : makeover_ids_)
        codec(id);
    for (int& id : cloth_ids_)
        codec(id);
}

void PlayerInfo::ReadPlayerInfo() {
    FieldReader reader(Common::SharedRecord()->GetRecord(kRecordPlayer, ""));
    // Copied first, since the reader writes straight into the members.
    const std::vector<int> makeovers = makeover_ids_, clothes = cloth_ids_;
    Stored(reader);
    KeepWhereNoId(makeover_ids_, makeovers);
    KeepWhereNoId(cloth_ids_, clothes);
    cur_player_complexion_type_ = WithinOr(cur_player_complexion_type_, 0, kLastComplexion, 0);
    cur_player_crown_type_ = WithinOr(cur_player_crown_type_, 0, kLastCrown, kNoCourse);
    // AddPlayerExp shifts by the level less 1, which must not be negative.
    cur_player_level_ = std::max(cur_player_level_, 1);
    cur_tessaray_level_ = std::clamp(cur_tessaray_level_, kFirstShopGrade, kLastShopGrade);
    RoleCharacter::Get20MakeoverIds(makeover_ids_);
}

void PlayerInfo::SavePlayerInfo() {
    FieldWriter writer;
    Stored(writer);
    Common::SharedRecord()->SetRecord(kRecordPlayer, writer.list());
}

void PlayerInfo::SetPlayerName(const std::string& name) {
    player_name_ = name;
    SavePlayerName();
}

void PlayerInfo::ReadPlayerName() {
    player_name_ = Common::SharedRecord()->GetRecord(kRecordPlayerName, "");
    if (player_name_.empty()) player_name_ = TextOf(kTextDefaultName);
}

// An empty name is not stored, so the record keeps the last one that had text.
void PlayerInfo::SavePlayerName() {
    if (!player_name_.empty()) Common::SharedRecord()->SetRecord(kRecordPlayerName, player_name_);
}

void PlayerInfo::SetPlayerComplexion(EPlayerComplexionType type) {
    cur_player_complexion_type_ = type;
    SavePlayerInfo();
}

void PlayerInfo::SetPlayerCrownType(ECourseGradeType type) {
    cur_player_crown_type_ = type;
    SavePlayerInfo();
}

// The crowns lie in a row by course: type 0 is resource 58, type 3 is 61.
const StaticRes* PlayerInfo::GetPlayerCrowmRes() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(kCrowns + cur_player_crown_type_);
}

// Level 1 needs 50, level 2 needs 100, level 3 needs 200. At level 2 with 80, adding 150 makes
// 230: the level becomes 3 and 130 is left. What is left may be enough for another level, which
// then waits for the next call.
bool PlayerInfo::AddPlayerExp(int exp) {
    constexpr int64_t kMost = std::numeric_limits<int>::max();
    // The cap keeps the shift within 64 bits. From 26 doublings on, the need is above the largest
    // int, where the sum is cut, so level 27 is the last one to be reached.
    const int doublings = std::min(cur_player_level_ - 1, 31);
    const int64_t needed = int64_t{kFirstLevelExp} << doublings;
    // Added in 64 bits and then cut, so that a large exp can't overflow the int.
    const int64_t sum = std::min(int64_t{cur_player_exp_} + exp, kMost);
    const bool level_up = sum >= needed;
    if (level_up) ++cur_player_level_;
    cur_player_exp_ = static_cast<int>(level_up ? sum - needed : sum);
    SavePlayerInfo();
    return level_up;
}

std::string PlayerInfo::GetCourseTitleName() const {
    return TextOf(kTextCourseTitle);
}

std::string PlayerInfo::GetDayWorkTitleName() const {
    return TextOf(kTextDayWorkTitle);
}

std::string PlayerInfo::GetAchievementTitleName() const {
    return TextOf(kTextAchievementTitle);
}

ChapterInfo* PlayerInfo::GetCurChapterInfo() const {
    return UserInfo::SharedUserInfo()->GetChapterList()->GetCurProgressChapter();
}

LevelInfo* PlayerInfo::GetCurLevelInfo() const {
    const ChapterInfo* chapter = GetCurChapterInfo();
    return chapter ? chapter->GetCurLevel() : nullptr;
}

void PlayerInfo::GetMakeoverInfos(MakeoverInfos& infos) const {
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
        infos[slot] = GetMakeoverInfo(slot);
}

// Ids count from 1 and positions from 0, so id 7 asks for position 6 and an empty slot for -1.
MakeoverInfo* PlayerInfo::GetMakeoverInfo(EMakeoverSubType slot) const {
    return UserInfo::SharedUserInfo()->GetMakeoverList()->makeover_info(Worn(makeover_ids_, slot) - 1);
}

bool PlayerInfo::IsMakeoverInfosChange(const MakeoverInfos& infos) const {
    return IsOther(makeover_ids_, infos);
}

void PlayerInfo::UpdateMakeoverInfos(const MakeoverInfos& infos) {
    Wear(makeover_ids_, infos);
}

void PlayerInfo::GetClothInfos(ClothInfos& infos) const {
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        infos[slot] = GetClothInfo(slot);
}

ClothInfo* PlayerInfo::GetClothInfo(EClothSubType slot) const {
    return UserInfo::SharedUserInfo()->GetClothList()->cloth(Worn(cloth_ids_, slot) - 1);
}

bool PlayerInfo::IsClothInfosChange(const ClothInfos& infos) const {
    return IsOther(cloth_ids_, infos);
}

void PlayerInfo::UpdateClothInfos(const ClothInfos& infos) {
    Wear(cloth_ids_, infos);
}
