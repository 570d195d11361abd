#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/RandomInfo.h"

// Choices that even out over time: the highest running weight wins, the earliest of equals.
class RandomList {
public:
    using Randoms = std::vector<RandomInfo*>;

    static RandomList* GetRandomList();  // a second, empty list

    bool Initialize();
    void Clear() { randoms_.Clear(); }
    void Reset();

    RandomInfo* random_info(EGameRandomId id) const { return randoms_.Get(id > 0 ? id - 1 : -1); }

    // Appends the group's infos; with object ids one per id, null where there is none.
    void GetGroupRandom(EGameRandomGroupType group, Randoms& randoms) const;
    void GetGroupRandom(EGameRandomGroupType group, const std::vector<int>& object_ids,
                        Randoms& randoms) const;

    // The winner is used once.
    RandomInfo* GetGroupMaxWeightRandom(EGameRandomGroupType group);
    int GetGroupMaxWeightRandom(EGameRandomGroupType group,
                                const std::vector<int>& object_ids);  // its id or -1
    int GetUseRandomIndex(const std::vector<int>& random_ids);        // its position or -1
    // Sort the ids by weight and use the first of them.
    void CountGroupRandomForDescending(EGameRandomGroupType group, std::vector<int>& object_ids, int count);
    void CountGroupRandomForIncreasing(EGameRandomGroupType group, std::vector<int>& object_ids, int count);

    // Refill all when even the highest weight is below its minimum.
    RandomInfo* GetGroupMaxWeightRandomForAdjust(EGameRandomGroupType group, Randoms& randoms) const;
    bool AdjustGroupWeight(EGameRandomGroupType group);
    bool AdjustRandomsWeight(const std::vector<int>& random_ids);

    int GetSystemRandomData(EGameRandomId id) const;

    void ReadRandomRecod();
    void SaveRandomRecord(int id);
    int GetRecordIdIndex(int id) const;

private:
    Randoms Listed(const std::vector<int>& random_ids) const;  // null where there is none
    bool Refill(const Randoms& randoms);
    void SortAndUse(EGameRandomGroupType group, std::vector<int>& object_ids, int count, int sign);
    bool Record(int id, int weight);  // false when it was recorded already
    void WriteRecord() const;

    std::vector<std::vector<int>> recorded_weights_;  // {id, weight}, in the order of their first change
    FixedList<RandomInfo, 514> randoms_;
};
