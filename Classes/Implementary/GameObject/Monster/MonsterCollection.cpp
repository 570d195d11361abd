/*
 * Builds the parts of the dressed model from the static table, keeps them by type and draws an
 * order by which they take over each other's places. InitGameMonsters must run before a lookup can
 * find anything; a part's type is its index in the list, and its row is one higher.
 * UpdateRandomMonsterInfo in turn needs a type that InitRandomMonsterInfo has set.
 */
#include "Implementary/GameObject/Monster/MonsterCollection.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Monster/GameControlMonster.h"
#include "Implementary/GameObject/Monster/GameGraphicsMonster.h"
#include "Implementary/GameObject/Monster/GameInvisibilityMonster.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/Monster/GameSkinMonster.h"
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"

namespace {

constexpr EMonsterRadomType kUseThree = 1;

GameMonster* CreateMonster(const StaticMonster* row) {
    if (!GAME_CHECK(row)) return nullptr;
    switch (row->sub_type()) {
        case kMonsterPlain:
            return GameMonster::Create();
        case kMonsterControl:
            return GameControlMonster::Create();
        case kMonsterLively:
            return GameLivelyMonster::Create();
        case kMonsterSkin:
            return GameSkinMonster::Create();
        case kMonsterGraphics:
            return GameGraphicsMonster::Create();
        case kMonsterInvisibility:
            return GameInvisibilityMonster::Create();
        case kMonsterSpineSlot:
            return GameSpineSlotMonster::Create();
    }
    // An unknown sub type gives null, like a missing row. InitGameMonsters stores the null as
    // well, so the parts after it keep their index.
    return nullptr;
}

}  // namespace

// Both are defined here because the header only declares GameMonster, while this file has the
// complete type that the list of retained parts needs.
MonsterCollection::MonsterCollection() = default;
MonsterCollection::~MonsterCollection() = default;

bool MonsterCollection::InitGameMonsters() {
    ClearGameMonsters();
    for (int id = 1; id <= kMonsterCount; ++id)
        game_monsters_.emplace_back(
            CreateMonster(StaticMonsterTbl::SharedStaticMonsterTbl()->static_monster(id)));
    return true;
}

void MonsterCollection::ClearGameMonsters() {
    for (GameMonster* monster : game_monsters_)
        if (monster) monster->Clear();  // its machine would keep it alive
    game_monsters_.clear();
    current_game_monster_ = nullptr;
}

GameMonster* MonsterCollection::game_monster(EGameMonsterType type) const {
    return GAME_CHECK(HasIndex(game_monsters_, type)) ? game_monsters_[type].get() : nullptr;
}

// The type kFirstMakeoverMonster + 2 gives 2; a type past the last part gives -1, just as clothes
// do.
EMakeoverSubType MonsterCollection::GetCellMonsterMakeoverType(EGameMonsterType type) const {
    return type >= kFirstMakeoverMonster && type < kMonsterCount ? type - kFirstMakeoverMonster : -1;
}

void MonsterCollection::ForEach(void (GameMonster::*operation)()) {
    for (GameMonster* monster : game_monsters_)
        if (GAME_CHECK(monster)) (monster->*operation)();
}

void MonsterCollection::MonstersClear() {
    ForEach(&GameMonster::Clear);
}

void MonsterCollection::MonstersGoReady() {
    ForEach(&GameMonster::GoReady);
}

void MonsterCollection::MonstersGoActive() {
    ForEach(&GameMonster::GoActive);
}

void MonsterCollection::InitRandomMonsterInfo(EMonsterRadomType type) {
    random_type_ = type;
    monster_descending_.clear();
    GetRandomMonsterInfo(type, monster_descending_);
}

void MonsterCollection::GetRandomMonsterInfo(EMonsterRadomType, std::vector<int>& order) const {
    for (EGameMonsterType type = 0; type < kMonsterCount; ++type)
        order.push_back(type);
}

void MonsterCollection::UpdateRandomMonsterInfo() {
    if (!GAME_CHECK(random_type_ != 0)) return;
    // Has to be read before InitRandomMonsterInfo below overwrites the type with kUseThree. That
    // type counts three uses, any other non-zero one counts one.
    const int uses = random_type_ == kUseThree ? 3 : 1;
    const std::vector<int> before = monster_descending_;
    InitRandomMonsterInfo(kUseThree);
    UserInfo::SharedUserInfo()->GetRandomList()->CountGroupRandomForDescending(kRandomMonsters,
                                                                               monster_descending_, uses);
    // The part at a place in the new order copies from the part that held the place before. If [0,
    // 1, 2] became [2, 0, 1], part 2 copies from 0, part 0 from 1 and part 1 from 2. GoInitial
    // waits until all copies are made, so no part changes over while another still has to copy
    // from it.
    for (size_t i = 0; i < monster_descending_.size() && i < before.size(); ++i)
        if (GameMonster* monster = game_monster(monster_descending_[i]))
            monster->Copy2Initial(game_monster(before[i]));
    ForEach(&GameMonster::GoInitial);
}

EGameMonsterType MonsterCollection::GetRandomMonsterType(int index) const {
    return GAME_CHECK(HasIndex(monster_descending_, index)) ? monster_descending_[index] : -1;
}

// The index must be valid but does not choose the part: the result is the first GameControlMonster
// in the drawn order, or -1 if there is none.
EGameMonsterType MonsterCollection::GetRandomMonsterTypeForCabin(int index) const {
    if (!GAME_CHECK(HasIndex(monster_descending_, index))) return -1;
    for (const EGameMonsterType type : monster_descending_)
        if (type != -1 && game_monster_cast<GameControlMonster>(type)) return type;
    return -1;
}
