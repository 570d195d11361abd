#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticChapterTbl.h"

class LevelInfo;
class StaticRes;

// What the player has reached in a chapter. The chapter list saves it.
class ChapterInfo : public RowInfo<StaticChapter> {
public:
    static ChapterInfo* Create(int id) { return CreateInfo<ChapterInfo>(id); }
    bool Init(int id);

    const StaticChapter* static_chapter() const { return row_or_null(); }
    int cur_level_index() const { return cur_level_index_; }
    void set_cur_level_index(int index) { cur_level_index_ = index; }
    bool is_get_s_reward1() const { return is_get_s_reward1_; }
    void set_is_get_s_reward1(bool taken) { is_get_s_reward1_ = taken; }
    bool is_get_s_reward2() const { return is_get_s_reward2_; }
    void set_is_get_s_reward2(bool taken) { is_get_s_reward2_ = taken; }
    bool is_get_s_reward3() const { return is_get_s_reward3_; }
    void set_is_get_s_reward3(bool taken) { is_get_s_reward3_ = taken; }

    bool IsAllLevelPass() const;
    ChapterInfo* GetConditionChapterInfo() const;
    bool IsConditionFulfil() const;
    bool IsMaxChapter() const;
    int GetNextChapterId() const;  // 0 after the last one

    int GetLevelSize() const;
    LevelInfo* GetLevel(int index) const;
    LevelInfo* GetCurLevel() const;  // the first without a grade of C or better, else the last
    int GetCurLevelIndex() const;
    int GetLevelIndex(int level_id) const;  // -1 when it isn't here
    void SetCurLevelIndex(int level_id);
    void EnterLevel(int level_id);
    void PassLevel(int level_id);
    LevelInfo* GetNextLevel(const LevelInfo* level) const;  // null unless it has a grade already

    // Rewards for S grades, counted from 0.
    int GetChapterSRewardProgress() const;
    std::string GetChapterSRewardProgressStr() const;
    std::string GetChapterSRewardSubProgress(int index) const;
    bool CheckSReward(int index) const;
    bool GetSReward(int index);
    bool IsGetSReward(int index) const;

    std::string GetChapterName() const;
    const StaticRes* GetChapterIcon() const;
    const StaticRes* GetChapterRoomBg() const;

    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(cur_level_index_, is_get_s_reward1_, is_get_s_reward2_, is_get_s_reward3_);
    }

private:
    int FirstOpenLevel() const;  // without a grade of C or better; the number of levels when there is none

    int cur_level_index_ = 0;  // the level entered last, or the one after the level passed last
    bool is_get_s_reward1_ = false;
    bool is_get_s_reward2_ = false;
    bool is_get_s_reward3_ = false;
};
