/*
 * Keeps make-up items in a fixed list of 48 places and answers questions about them. A single item
 * is looked up straight in the list by its type, while the slot queries fill a vector that the
 * caller supplies, with plain pointers to the items. The methods that change clips or experience
 * report with a bool, and reading and saving are calls of their own.
 */
#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/MakeoverInfo.h"

// The make-up. Queries append to the caller's list, by item id.
class MakeoverList {
public:
    using Makeovers = std::vector<MakeoverInfo*>;

    bool Initialize();
    void Clear() { makeovers_.Clear(); }

    MakeoverInfo* makeover_info(EMakeoverType type) const { return makeovers_.Find(type); }
    void GetTypeMakeover(EMakeoverSubType slot, Makeovers& makeovers) const;
    void GetTypeUnlockMakeover(EMakeoverSubType slot, Makeovers& makeovers) const;
    void GetTypeMakeoverForIndex(EMakeoverSubType slot, const std::vector<int>& positions,
                                 Makeovers& makeovers) const;
    void GetExistClipsMakeover(Makeovers& makeovers) const;
    int GetMakeoverTypeNum(EMakeoverSubType slot) const;
    int GetMakeoverIndex(EMakeoverSubType slot, int id) const;  // among the slot's items, -1 when absent
    int GetBeautyValue() const;

    bool AddMakeoverClip(EMakeoverType type, int number);
    bool AddMakeoverExp(EMakeoverType type, int exp);
    bool ConsumeMakeoverClip(EMakeoverType type, int number);

    void ReadMakeovers();
    void SaveMakeovers();

private:
    FixedList<MakeoverInfo, 48> makeovers_;
};
