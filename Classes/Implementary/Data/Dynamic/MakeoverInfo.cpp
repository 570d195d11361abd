/*
 * Works out a make-up item's pieces, exp, level and buffs from its static row and three saved
 * numbers. Pieces are collected up to the row's maximum and spent, GetClipExp tells what a number
 * of them is worth, and AddExp turns exp into levels. The buff getters read the row by level and
 * give the value raw, as a fraction or as text. Saving is left to the make-up list.
 */
#include "Implementary/Data/Dynamic/MakeoverInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr EStringId kTextClips = 452;

float Part(int buff_value) {
    // The value counts in ten-thousandths: 250 gives 0.025. The float literal keeps the first
    // division from dropping the remainder.
    return buff_value / 100.0f / 100;
}

std::string BuffText(int buff_value) {
    // Works on the raw value as a whole multiple: 3 shows as "+300%".
    return "+" + Utils::toStringFromInt(buff_value * 100) + "%";
}

std::string PartText(float part) {
    // Takes the fraction that Part gives: 0.025 is shown as 2.5 percent.
    return "+" + Utils::toStringFromFloat(part * 100) + "%";
}

}  // namespace

bool MakeoverInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticMakeoverTbl::SharedStaticMakeoverTbl()->static_makeover(id)),
                      "static_makeover_ is null !");
}

ShopItemInfo* MakeoverInfo::GetShopItemInfo() const {
    return UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(row().shop_item_id());
}

int MakeoverInfo::GetSubTypeIndex() const {
    return UserInfo::SharedUserInfo()->GetMakeoverList()->GetMakeoverIndex(row().makeover_type(),
                                                                           row().cls_id());
}

bool MakeoverInfo::IsClipMax() const {
    return cur_clip_num_ >= row().clip_num_max();
}

bool MakeoverInfo::AddClip(int number) {
    if (IsClipMax()) return false;
    // Pieces above the maximum are lost, and the call still succeeds: with 8 held and a maximum of
    // 10, adding 5 gives 10 and true. Only a full stock gives false.
    cur_clip_num_ = std::min(cur_clip_num_ + number, row().clip_num_max());
    return true;
}

bool MakeoverInfo::ConsumeClip(int number) {
    // All or nothing: with too few pieces none are taken.
    if (cur_clip_num_ < number) return false;
    cur_clip_num_ -= number;
    return true;
}

int MakeoverInfo::GetClipExp(int number) const {
    return number * row().clip_exp();
}

int MakeoverInfo::GetCurLevelExpMax() const {
    return row().exp_max(cur_level_);
}

int MakeoverInfo::GetLevelMax() const {
    // Each entry is the exp for one step up, and the first level needs none: 4 entries make 5
    // levels.
    return static_cast<int>(row().level_exp().size()) + 1;
}

bool MakeoverInfo::IsCurLevelMax() const {
    return cur_level_ >= GetLevelMax();
}

int MakeoverInfo::GetCurOverExp() const {
    // The exp beyond the current threshold: 120 held with 100 needed gives 20.
    return IsCurLevelMax() ? 0 : std::max(cur_exp_ - GetCurLevelExpMax(), 0);
}

bool MakeoverInfo::AddExp(int exp) {
    if (IsCurLevelMax()) return false;
    cur_exp_ += exp;
    // Read before the level rises, because the threshold depends on cur_level_ and the old one has
    // to be paid.
    const int needed = GetCurLevelExpMax();
    if (cur_exp_ < needed) return false;
    ++cur_level_;
    // A call raises one level at most and keeps the rest: 80 held plus 150 with 100 needed leaves
    // 130 on the next level. At the top nothing more can be bought, so the rest is dropped.
    cur_exp_ = IsCurLevelMax() ? 0 : cur_exp_ - needed;
    return true;
}

int MakeoverInfo::GetStyleBuffNum() const {
    return row().buff_num();
}

int MakeoverInfo::GetCurLevelStyleBuffValue(int index) const {
    return row().buff_value(index, cur_level_);
}

int MakeoverInfo::GetNextLevelStyleBuffValue(int index) const {
    // At the top level the current value stands in for the next, so the row isn't asked for a
    // level beyond the last.
    return row().buff_value(index, IsCurLevelMax() ? cur_level_ : cur_level_ + 1);
}

float MakeoverInfo::GetCurLevelStyleBuffValueP(int index) const {
    return Part(GetCurLevelStyleBuffValue(index));
}

float MakeoverInfo::GetNextLevelStyleBuffValueP(int index) const {
    return Part(GetNextLevelStyleBuffValue(index));
}

std::string MakeoverInfo::GetCurLevelStyleBuffValueStr(int index) const {
    return BuffText(GetCurLevelStyleBuffValue(index));
}

std::string MakeoverInfo::GetNextLevelStyleBuffValueStr(int index) const {
    return BuffText(GetNextLevelStyleBuffValue(index));
}

std::string MakeoverInfo::GetCurLevelStyleBuffValueStrP(int index) const {
    return PartText(GetCurLevelStyleBuffValueP(index));
}

std::string MakeoverInfo::GetNextLevelStyleBuffValueStrP(int index) const {
    return PartText(GetNextLevelStyleBuffValueP(index));
}

std::string MakeoverInfo::GetMakeoverName() const {
    return row().makeover_name();
}

std::string MakeoverInfo::GetMakeoverClipName() const {
    return GetMakeoverName() + "Clip";
}

std::string MakeoverInfo::GetMakeoverClipNumStr() const {
    std::string text = GameStringTbl::SharedGameStringTbl()->str(kTextClips);
    // In the text, # stands for the pieces held and ^ for the row's clip_num, which is a different
    // field from the maximum that AddClip keeps to.
    Utils::replaceSign2String(text, "#", Utils::toStringFromInt(cur_clip_num_), "^",
                              Utils::toStringFromInt(row().clip_num()));
    return text;
}

int MakeoverInfo::GetCurLevelExpPrecent() const {
    return Percent(cur_exp_, GetCurLevelExpMax());
}

std::string MakeoverInfo::GetCurLevelExpStr() const {
    return ProgressText(cur_exp_, GetCurLevelExpMax());
}

std::string MakeoverInfo::GetCurLevelStr() const {
    return ProgressText(cur_level_, GetLevelMax());
}
