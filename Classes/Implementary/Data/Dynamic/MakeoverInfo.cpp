#include "Implementary/Data/Dynamic/MakeoverInfo.h"

bool MakeoverInfo::Init(int id) {
    return {};
}
ShopItemInfo* MakeoverInfo::GetShopItemInfo() const {
    return {};
}
int MakeoverInfo::GetSubTypeIndex() const {
    return {};
}
bool MakeoverInfo::IsClipMax() const {
    return {};
}
bool MakeoverInfo::AddClip(int number) {
    return {};
}
bool MakeoverInfo::ConsumeClip(int number) {
    return {};
}
int MakeoverInfo::GetClipExp(int number) const {
    return {};
}
int MakeoverInfo::GetCurLevelExpMax() const {
    return {};
}
int MakeoverInfo::GetLevelMax() const {
    return {};
}
bool MakeoverInfo::IsCurLevelMax() const {
    return {};
}
int MakeoverInfo::GetCurOverExp() const {
    return {};
}
bool MakeoverInfo::AddExp(int exp) {
    return {};
}
int MakeoverInfo::GetStyleBuffNum() const {
    return {};
}
int MakeoverInfo::GetCurLevelStyleBuffValue(int index) const {
    return {};
}
int MakeoverInfo::GetNextLevelStyleBuffValue(int index) const {
    return {};
}
float MakeoverInfo::GetCurLevelStyleBuffValueP(int index) const {
    return {};
}
float MakeoverInfo::GetNextLevelStyleBuffValueP(int index) const {
    return {};
}
std::string MakeoverInfo::GetCurLevelStyleBuffValueStr(int index) const {
    return {};
}
std::string MakeoverInfo::GetNextLevelStyleBuffValueStr(int index) const {
    return {};
}
std::string MakeoverInfo::GetCurLevelStyleBuffValueStrP(int index) const {
    return {};
}
std::string MakeoverInfo::GetNextLevelStyleBuffValueStrP(int index) const {
    return {};
}
std::string MakeoverInfo::GetMakeoverName() const {
    return {};
}
std::string MakeoverInfo::GetMakeoverClipName() const {
    return {};
}
std::string MakeoverInfo::GetMakeoverClipNumStr() const {
    return {};
}
int MakeoverInfo::GetCurLevelExpPrecent() const {
    return {};
}
std::string MakeoverInfo::GetCurLevelExpStr() const {
    return {};
}
std::string MakeoverInfo::GetCurLevelStr() const {
    return {};
}
