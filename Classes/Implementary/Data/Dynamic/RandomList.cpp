/*
 * Draws from groups of weighted choices: the heaviest wins and its use lowers its weight, so the
 * others get their turn. Chance comes in only with GetSystemRandomData. Goods, missions and guests
 * are first turned into random ids, and an id less 1 is the position of its RandomInfo. Weights
 * are recorded as pairs of id and weight, which RandomInfo updates through SaveRandomRecord.
 */
#include "Implementary/Data/Dynamic/RandomList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"

namespace {

// Groups whose draws take every member, whatever objects are asked for.
bool IsWholeGroup(EGameRandomGroupType group) {
    return group == 1 || group == 2;
}

// Gives 0 when the object or its row is missing. A group that is neither goods nor missions is
// taken for guests, so the caller must rule out other groups first, as GetGroupRandom does.
EGameRandomId RandomIdOf(EGameRandomGroupType group, int object_id) {
    UserInfo* user = UserInfo::SharedUserInfo();
    if (group == kRandomGoods) {
        const GoodInfo* good = user->GetGoodList()->good(object_id);
        return good && good->has_row() ? good->static_good()->random_id() : 0;
    }
    if (group == kRandomMissions) {
        const MissionInfo* mission = user->GetMissionList()->mission(object_id);
        return mission && mission->has_row() ? mission->static_mission()->random_id() : 0;
    }
    // Guests are looked up by position, one less than the id; goods and missions by the id itself.
    const ManagementInfo* guest = user->GetManagermentList()->management_normal(object_id - 1);
    return guest && guest->has_row() ? guest->static_management()->random_id() : 0;
}

// The position of the highest weight, the first of equals; -1 without any.
int Heaviest(const RandomList::Randoms& randoms) {
    int best = -1;
    for (int i = 0; i < static_cast<int>(randoms.size()); ++i) {
        if (!randoms[i]) continue;
        if (best < 0 || randoms[i]->dynamic_weight() > randoms[best]->dynamic_weight()) best = i;
    }
    return best;
}

}  // namespace

RandomList* RandomList::GetRandomList() {
    static RandomList list;
    return &list;
}

bool RandomList::Initialize() {
    // The infos must exist before the record is read, because its weights are put into them.
    randoms_.Create();
    ReadRandomRecod();
    return true;
}

void RandomList::Reset() {
    for (const auto& random : randoms_)
        random->Reset();
}

void RandomList::GetGroupRandom(EGameRandomGroupType group, Randoms& randoms) const {
    for (const auto& random : randoms_.with_rows())
        if (random->game_random()->group_type() == group) randoms.push_back(random);
}

// For goods, missions and guests this adds one entry for each object id, in the same order,
// because the callers match the two lists by position. An unknown group adds nothing.
void RandomList::GetGroupRandom(EGameRandomGroupType group, const std::vector<int>& object_ids,
                                Randoms& randoms) const {
    if (IsWholeGroup(group)) return GetGroupRandom(group, randoms);
    if (group != kRandomGoods && group != kRandomMissions && group != kRandomManagement) return;
    for (const int object_id : object_ids)
        randoms.push_back(randoms_.Find(RandomIdOf(group, object_id) - 1));
}

// Lowers the winner only; lifting a worn-down group again is left to AdjustGroupWeight.
RandomInfo* RandomList::GetGroupMaxWeightRandom(EGameRandomGroupType group) {
    Randoms randoms;
    RandomInfo* best = GetGroupMaxWeightRandomForAdjust(group, randoms);
    if (best) best->Use();
    return best;
}

// Gives the object's id, not its position, or -1 when no entry has a weight.
int RandomList::GetGroupMaxWeightRandom(EGameRandomGroupType group, const std::vector<int>& object_ids) {
    Randoms randoms;
    GetGroupRandom(group, object_ids, randoms);
    GAME_CHECK(randoms.size() == object_ids.size());
    // A whole group can have more or fewer members than there are ids; cut to the same length, the
    // best position is valid for object_ids.
    randoms.resize(object_ids.size());
    // Unfit entries are set to null and not erased, so the positions still match.
    for (RandomInfo*& random : randoms)
        if (random && (!random->has_row() || random->game_random()->group_type() != group)) random = nullptr;
    const int best = Heaviest(randoms);
    if (best < 0) return -1;
    randoms[best]->Use();
    return object_ids[best];
}

// Gives a position in random_ids, not an id.
int RandomList::GetUseRandomIndex(const std::vector<int>& random_ids) {
    const Randoms randoms = Listed(random_ids);
    const int best = Heaviest(randoms);
    if (best >= 0) randoms[best]->Use();
    return best;
}

void RandomList::CountGroupRandomForDescending(EGameRandomGroupType group, std::vector<int>& object_ids,
                                               int count) {
    SortAndUse(group, object_ids, count, 1);
}

void RandomList::CountGroupRandomForIncreasing(EGameRandomGroupType group, std::vector<int>& object_ids,
                                               int count) {
    SortAndUse(group, object_ids, count, -1);
}

// Sorts object_ids in place and uses the first count of them. A sign of -1 turns the order round:
// 30 and 50 are compared as -30 and -50, so 30 comes first.
void RandomList::SortAndUse(EGameRandomGroupType group, std::vector<int>& object_ids, int count, int sign) {
    Randoms randoms;
    GetGroupRandom(group, object_ids, randoms);
    // With unequal lengths, weights would be paired with the wrong objects, so the ids stay as
    // they came.
    if (!GAME_CHECK(randoms.size() == object_ids.size())) return;
    std::vector<std::pair<RandomInfo*, int>> order;
    for (size_t i = 0; i < randoms.size(); ++i)
        order.emplace_back(randoms[i], object_ids[i]);
    // Equal weights keep the caller's order.
    std::ranges::stable_sort(order, [sign](const auto& left, const auto& right) {
        if (!left.first || !right.first) return left.first && !right.first;  // who has no weight comes last
        return sign * left.first->dynamic_weight() > sign * right.first->dynamic_weight();
    });
    for (size_t i = 0; i < order.size(); ++i) {
        object_ids[i] = order[i].second;
        // Use comes after the sort, since it changes the weights that the sort compares.
        if (static_cast<int>(i) < count && order[i].first) order[i].first->Use();
    }
}

// Leaves the weights alone. The members are gathered apart from randoms, so entries the caller
// already had there can't win.
RandomInfo* RandomList::GetGroupMaxWeightRandomForAdjust(EGameRandomGroupType group, Randoms& randoms) const {
    Randoms members;
    GetGroupRandom(group, members);
    randoms.insert(randoms.end(), members.begin(), members.end());
    const int best = Heaviest(members);
    return best < 0 ? nullptr : members[best];
}

bool RandomList::AdjustGroupWeight(EGameRandomGroupType group) {
    Randoms randoms;
    GetGroupRandom(group, randoms);
    return Refill(randoms);
}

// List each id once, because Refill raises an entry as often as it appears.
bool RandomList::AdjustRandomsWeight(const std::vector<int>& random_ids) {
    return Refill(Listed(random_ids));
}

// Keeps one entry for each id, null where it can't be used, so that positions fit random_ids.
RandomList::Randoms RandomList::Listed(const std::vector<int>& random_ids) const {
    Randoms randoms;
    for (const int id : random_ids) {
        RandomInfo* random = random_info(id);
        randoms.push_back(random && GAME_CHECK(random->has_row()) ? random : nullptr);
    }
    return randoms;
}

// All rise by the same, and reach the record together.
bool RandomList::Refill(const Randoms& randoms) {
    // Acts only when even the heaviest is below its minimum. With weights 10 and 4, a minimum of
    // 20 and a maximum of 100, 90 is missing, so they become 100 and 94 and keep their distance.
    const int best = Heaviest(randoms);
    if (best < 0 || !randoms[best]->IsLessMin()) return false;
    const int missing = randoms[best]->GetDistanceMax();
    for (RandomInfo* random : randoms) {
        if (!random) continue;
        random->set_dynamic_weight(random->dynamic_weight() + missing);
        Record(random->game_random()->id(), random->dynamic_weight());
    }
    WriteRecord();
    return true;
}

// Draws between the limits of the row; the running weight plays no part. Without a row it gives 0.
int RandomList::GetSystemRandomData(EGameRandomId id) const {
    const RandomInfo* random = random_info(id);
    if (!random || !random->has_row()) return 0;
    GAME_CHECK(random->game_random()->group_type() == 1);
    return random->GetSysytemRandomValue();
}

void RandomList::ReadRandomRecod() {
    recorded_weights_ =
        Utils::SplitString2dToInt(Common::SharedRecord()->GetRecord(kRecordRandoms, "[]"), ".");
    // Damaged entries go first, because the code after this reads entry[0] and entry[1] without
    // looking at the size.
    std::erase_if(recorded_weights_, [](const std::vector<int>& entry) {
        return entry.size() != 2 || entry[0] < 1 || entry[1] < -kMostStored || entry[1] > kMostStored;
    });
    // A pair whose id has no info stays in the list, and is written back with the rest.
    for (const std::vector<int>& entry : recorded_weights_)
        if (RandomInfo* random = random_info(entry[0])) random->set_dynamic_weight(entry[1]);
}

void RandomList::SaveRandomRecord(int id) {
    const RandomInfo* random = random_info(id);
    if (random && Record(id, random->dynamic_weight())) WriteRecord();
}

// True when the pair is new or its weight differs, so an unchanged weight causes no write: 40 in
// place of 55 gives true, 40 in place of 40 false.
bool RandomList::Record(int id, int weight) {
    const int index = GetRecordIdIndex(id);
    if (index < 0) {
        recorded_weights_.push_back({id, weight});
        return true;
    }
    return std::exchange(recorded_weights_[index][1], weight) != weight;
}

// The separator must be the one that ReadRandomRecod splits by.
void RandomList::WriteRecord() const {
    Common::SharedRecord()->SetRecord(kRecordRandoms, Utils::IntArrayToSplitString(recorded_weights_, "."));
}

int RandomList::GetRecordIdIndex(int id) const {
    const auto found = std::ranges::find_if(recorded_weights_,
                                            [id](const std::vector<int>& entry) { return entry[0] == id; });
    return found == recorded_weights_.end() ? -1 : static_cast<int>(found - recorded_weights_.begin());
}
