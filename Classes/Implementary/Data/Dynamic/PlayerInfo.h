/*
 * Holds the player's looks, level, experience, name and shop grade, and answers questions about
 * them with the help of static tables and the lists of UserInfo. The methods that begin with a
 * small set_ change memory only, while SetPlayerName, SetPlayerComplexion, SetPlayerCrownType,
 * AddPlayerExp and TessarayLevelUp also write the record. The name has a record of its own, apart
 * from the other fields.
 */
#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/base/Ref.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// The header uses these through pointers only, so it can do without their own headers.
class ChapterInfo;
class ClothInfo;
class LevelInfo;
class MakeoverInfo;
class StaticRes;
class StaticTessarayGrade;

// The player: looks, level, and the grade of the shop.
class PlayerInfo : public engine::Ref {
public:
    using MakeoverInfos = std::map<EMakeoverSubType, MakeoverInfo*>;  // null: nothing in the slot
    using ClothInfos = std::map<EClothSubType, ClothInfo*>;

    // Comes back with the record already read.
    static PlayerInfo* Create();
    bool Init();

    void ReadPlayerInfo();
    void SavePlayerInfo();

    const std::string& player_name() const { return player_name_; }
    void set_player_name(std::string name) { player_name_ = std::move(name); }
    void SetPlayerName(const std::string& name);
    void ReadPlayerName();
    void SavePlayerName();

    EPlayerComplexionType cur_player_complexion_type() const { return cur_player_complexion_type_; }
    void set_cur_player_complexion_type(EPlayerComplexionType type) { cur_player_complexion_type_ = type; }
    void SetPlayerComplexion(EPlayerComplexionType type);
    ECourseGradeType cur_player_crown_type() const { return cur_player_crown_type_; }  // kNoCourse: none
    void SetPlayerCrownType(ECourseGradeType type);
    const StaticRes* GetPlayerCrowmRes() const;

    int cur_player_level() const { return cur_player_level_; }
    // Counted from the last rise in level, not from the start.
    int cur_player_exp() const { return cur_player_exp_; }
    bool AddPlayerExp(int exp);  // at most one level; true when it rose

    std::string GetCourseTitleName() const;
    std::string GetDayWorkTitleName() const;
    std::string GetAchievementTitleName() const;
    ChapterInfo* GetCurChapterInfo() const;
    LevelInfo* GetCurLevelInfo() const;

    // What the player wears. Updates are saved by the caller.
    const std::vector<int>& makeover_ids() const { return makeover_ids_; }  // by slot, 0: nothing
    const std::vector<int>& cloth_ids() const { return cloth_ids_; }
    void GetMakeoverInfos(MakeoverInfos& infos) const;
    MakeoverInfo* GetMakeoverInfo(EMakeoverSubType slot) const;
    // Give it a full map, as GetMakeoverInfos fills one: a worn slot left out counts as a change
    // here, while UpdateMakeoverInfos would leave that slot alone.
    bool IsMakeoverInfosChange(const MakeoverInfos& infos) const;
    void UpdateMakeoverInfos(const MakeoverInfos& infos);
    void GetClothInfos(ClothInfos& infos) const;
    ClothInfo* GetClothInfo(EClothSubType slot) const;
    bool IsClothInfosChange(const ClothInfos& infos) const;
    void UpdateClothInfos(const ClothInfos& infos);

    // The shop's grade, 1 to 3. Before the first and after the last there is nothing: null or "".
    int cur_tessaray_level() const { return cur_tessaray_level_; }
    const StaticTessarayGrade* cur_static_tessaray_grade() const;
    const StaticTessarayGrade* pre_static_tessaray_grade() const;
    const StaticTessarayGrade* next_static_tessaray_grade() const;
    bool IsTessarayLevelMin() const { return cur_tessaray_level_ == kFirstShopGrade; }
    bool IsTessarayLevelMax() const { return cur_tessaray_level_ == kLastShopGrade; }
    // Stays at 3 on the last grade, where next_static_tessaray_grade gives null.
    int GetTessarayNextLevel() const;
    // False on the last grade, with nothing changed. It does not look at the decorations
    // collected; that is up to the caller.
    bool TessarayLevelUp();

    const StaticRes* GetTessarrayIcon(int level) const;
    const StaticRes* GetTessarrayIconSmall(int level) const;
    const StaticRes* GetTessarrayCurIcon() const;
    const StaticRes* GetTessarrayCurIconSmall() const;
    const StaticRes* GetNextTessarrayIcon() const;
    const StaticRes* GetNextTessarrayIconSmall() const;
    // Measures the decorations collected for the next grade, and has nothing to do with
    // cur_player_exp.
    int GetTessarayLevelExpPrecent() const;
    std::string GetTessarayLevelExpStr() const;

    std::string GetTessarayCurLevelStr() const;
    std::string GetTessarayNextLevelStr() const;
    std::string GetTessarayCurGuestNumMaxStr() const;
    std::string GetTessarayNextGuestNumMaxStr() const;
    std::string GetTessarayCurGuestUpdateDurationStr() const;
    std::string GetTessarayNextGuestUpdateDurationStr() const;
    std::string GetTessarayCurSummonFreeNumStr() const;
    std::string GetTessarayNextSummonFreeNumStr() const;
    std::string GetTessarayCurSummonBuyNumStr() const;
    std::string GetTessarayNextSummonBuyNumStr() const;
    std::string GetTessarayCurGiftUpdateDurationStr() const;
    std::string GetTessarayNextGiftUpdateDurationStr() const;

private:
    // These serve as row numbers of the grade table and as the limits for a stored grade, so a
    // higher last grade needs a row of its own.
    static constexpr int kFirstShopGrade = 1, kLastShopGrade = 3;

    // Not const, because the reader fills the same fields that the writer takes. Its body is in
    // PlayerInfo.cpp, so it can be used only there.
    template <class Codec>
    void Stored(Codec& codec);

    EPlayerComplexionType cur_player_complexion_type_ = 0;
    ECourseGradeType cur_player_crown_type_ = kNoCourse;
    int cur_player_level_ = 1;
    int cur_player_exp_ = 0;
    int cur_tessaray_level_ = kFirstShopGrade;
    std::string player_name_;
    // Row ids, 0: nothing.
    std::vector<int> makeover_ids_ = std::vector<int>(kMakeoverSlotCount);
    // The loops in Stored go by the size of these lists, so their size decides how many ids the
    // record holds.
    std::vector<int> cloth_ids_ = std::vector<int>(kClothSlotCount);
};
