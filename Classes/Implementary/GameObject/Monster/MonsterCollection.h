#pragma once
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GameMonster;

// The clothing slots, then the make-up slots.
inline constexpr EGameMonsterType kFirstMakeoverMonster = kClothSlotCount;
inline constexpr int kMonsterCount = kFirstMakeoverMonster + kMakeoverSlotCount;

using EMonsterRadomType = int;  // how many parts of a drawn order count as used; 0 is none set

// The parts of the dressed model. They outlive the screens, which bind them to their character.
class MonsterCollection : public engine::Ref {
public:
    MonsterCollection();
    ~MonsterCollection() override;

    bool InitGameMonsters();
    void ClearGameMonsters();  // before the save state goes

    const std::vector<engine::Retained<GameMonster>>& game_monsters() const { return game_monsters_; }
    GameMonster* game_monster(EGameMonsterType type) const;
    template <class Kind>
    Kind* game_monster_cast(EGameMonsterType type) const {
        return dynamic_cast<Kind*>(game_monster(type));
    }
    GameMonster* current_game_monster() const { return current_game_monster_; }
    void set_current_game_monster(GameMonster* monster) { current_game_monster_ = monster; }
    void SetCurGameMonster(GameMonster* monster) { set_current_game_monster(monster); }
    EMakeoverSubType GetCellMonsterMakeoverType(EGameMonsterType type) const;  // -1 for clothes

    void MonstersClear();  // unbinds all; stops the actions of their nodes
    void MonstersGoReady();
    void MonstersGoActive();
    void ReadyMonsters() { MonstersGoReady(); }
    void ActivateMonsters() { MonstersGoActive(); }
    void UpdateMonstersPos() {}
    void ReadyDressupMonsters() {}
    void MoveEyesMonster(engine::Vec2 point) {}

    // An order of the parts, the heaviest first. With an update they change places.
    void InitRandomMonsterInfo(EMonsterRadomType type);
    void GetRandomMonsterInfo(EMonsterRadomType type, std::vector<int>& order) const;
    void UpdateRandomMonsterInfo();
    EGameMonsterType GetRandomMonsterType(int index) const;
    EGameMonsterType GetRandomMonsterTypeForCabin(int index) const;  // the first that can be dragged
    const std::vector<int>& monster_descending() const { return monster_descending_; }

private:
    void ForEach(void (GameMonster::*operation)());

    GameMonster* current_game_monster_ = nullptr;  // one of the list
    EMonsterRadomType random_type_ = 0;
    std::vector<engine::Retained<GameMonster>> game_monsters_;
    std::vector<int> monster_descending_;
};
