#pragma once
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Static/StaticTypes.h"

class GameCellsProp;
class GameMonster;
class GameProp;

// Props and model parts stand in one order: the clothing slots, of which the last six are accessories, then
// the make-up slots.
inline constexpr EGamePropType kFirstAccessoryProp = kClothHeadOrnament, kFirstMakeoverProp = kClothSlotCount;
inline constexpr int kPropCount = kFirstMakeoverProp + kMakeoverSlotCount;
inline constexpr EPropSubType kPropAny = 3;

// The props of dressing. They outlive the screens, which bind them to their widgets.
class PropCollection : public engine::Ref {
public:
    using Props = std::vector<engine::Retained<GameProp>>;

    PropCollection();
    ~PropCollection() override;

    bool InitGameProps();
    void ClearGameProps();  // before the save state goes

    const Props& game_props() const { return game_props_; }
    GameProp* game_prop(EGamePropType type) const;
    template <class Kind>
    Kind* game_prop_cast(EGamePropType type) const {
        return dynamic_cast<Kind*>(game_prop(type));
    }
    GameProp* current_game_prop() const { return current_game_prop_; }  // the one last touched
    void set_current_game_prop(GameProp* prop) { current_game_prop_ = prop; }
    GameCellsProp* current_cell() const;   // the same when it is a menu cell
    GameCellsProp* selected_cell() const;  // the one whose list was opened last; null once it is unbound
    int skin_tone() const;                 // the position that the body's cell has chosen, -1 for none

    // Null and -1 for what is of the other sort.
    GameCellsProp* GetCellPropForCloth(EClothSubType slot) const;
    GameCellsProp* GetCellPropForMakeover(EMakeoverSubType slot) const;
    EClothSubType GetCellPropClothType(EGamePropType type) const;
    EMakeoverSubType GetCellPropMakeoverType(EGamePropType type) const;

    void ClothPropsGoReady();
    void ClothPropsGoActive();
    void AccPropsGoReady();
    void AccPropsGoActive();
    void MakeoverPropsGoReady();
    void MakeoverPropsGoActive();
    void PropsGoReady(EPropSubType sub_type);
    void PropsGoActive(EPropSubType sub_type);
    void PropsClear();  // unbinds all

    void CellPropOnSelect(EGamePropType type);  // moves the highlight
    void CellPropsDressDown();                  // forgets what is worn, but the hair
    void SetPropTargetsDisplay(bool show, EPropSubType sub_type);
    void ResetPropsSlotTarget(EPropSubType sub_type);

    void LockProps(EGamePropType except);  // -1: all
    void UnLockProps();

    // From the model parts. After a hit the part is a target again; the others change nothing.
    void NotifyMonsterOnHitEnd(GameMonster* monster);
    void NotifyMonsterAppear(GameMonster* monster) { CheckProps(); }
    void NotifyMonsterOnTriggerEnd(GameMonster* monster) { CheckProps(); }
    void NotifyMonsterSleep(GameMonster* monster) { CheckProps(); }

private:
    // Those that exist; a missing one is a failed check.
    std::vector<GameProp*> Range(EGamePropType first = 0, EGamePropType end = kPropCount) const;
    std::vector<GameProp*> OfSubType(EPropSubType sub_type) const;
    void CheckProps() const { Range(); }

    GameProp* current_game_prop_ = nullptr;  // one of the list
    EGamePropType selected_type_ = -1;
    Props game_props_;
};
