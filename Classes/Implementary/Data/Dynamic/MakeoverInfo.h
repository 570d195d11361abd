/*
 * Keeps three numbers for a make-up item and works out everything else from them and the static
 * row when asked. Pieces and exp are separate stocks: GetClipExp only converts a number, so
 * ConsumeClip and AddExp have to be called on their own.
 */
#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticMakeoverTbl.h"

class ShopItemInfo;

// A make-up item: its pieces, level and exp. The make-up list saves them.
class MakeoverInfo : public RowInfo<StaticMakeover> {
public:
    static MakeoverInfo* Create(int id) { return CreateInfo<MakeoverInfo>(id); }
    bool Init(int id);

    const StaticMakeover* static_makeover() const { return row_or_null(); }
    int cur_clip_num() const { return cur_clip_num_; }
    // The setters take any value; the limits are kept by AddClip, ConsumeClip and AddExp.
    void set_cur_clip_num(int number) { cur_clip_num_ = number; }
    int cur_level() const { return cur_level_; }
    void set_cur_level(int level) { cur_level_ = level; }
    int cur_exp() const { return cur_exp_; }
    void set_cur_exp(int exp) { cur_exp_ = exp; }
    ShopItemInfo* GetShopItemInfo() const;
    int GetSubTypeIndex() const;  // among the items of its slot

    bool IsClipMax() const;
    bool AddClip(int number);
    bool ConsumeClip(int number);
    int GetClipExp(int number) const;

    int GetCurLevelExpMax() const;  // 0 at the top level
    int GetLevelMax() const;
    bool IsCurLevelMax() const;
    int GetCurOverExp() const;
    bool AddExp(int exp);  // true when the level rose

    int GetStyleBuffNum() const;
    int GetCurLevelStyleBuffValue(int index) const;
    int GetNextLevelStyleBuffValue(int index) const;
    // The forms ending in P use the value divided by 10000, the others the raw one.
    float GetCurLevelStyleBuffValueP(int index) const;
    float GetNextLevelStyleBuffValueP(int index) const;
    std::string GetCurLevelStyleBuffValueStr(int index) const;
    std::string GetNextLevelStyleBuffValueStr(int index) const;
    std::string GetCurLevelStyleBuffValueStrP(int index) const;
    std::string GetNextLevelStyleBuffValueStrP(int index) const;

    std::string GetMakeoverName() const;
    std::string GetMakeoverClipName() const;
    std::string GetMakeoverClipNumStr() const;
    int GetCurLevelExpPrecent() const;
    std::string GetCurLevelExpStr() const;
    std::string GetCurLevelStr() const;

private:
    int cur_clip_num_ = 0;
    // Levels count from 1, which is also what the make-up list falls back to for a stored level
    // out of range.
    int cur_level_ = 1;
    // Counts within the current level only: a rise takes off what the step cost.
    int cur_exp_ = 0;
};
