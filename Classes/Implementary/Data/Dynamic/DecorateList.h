#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DecorateInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class DecorateList {
public:
    bool Initialize();
    void Clear() { decorations_.Clear(); }
    void Reset();  // for a new shop grade

    DecorateInfo* decorate_info(EDecorateType type) const { return decorations_.Get(type); }
    int GetCollectNum() const;
    bool IsAllCollectComplete() const;
    bool IsNoneLeft() const;  // all are collected, and no further grade of the shop brings new ones
    std::string GetCoverFilePath() const;  // of the shop's magazine

    void ReadDecorationInfo();
    void SaveDecorationInfo();

private:
    FixedList<DecorateInfo, 20> decorations_;
};
