#pragma once
#include <string>
#include <vector>

#include "Implementary/GameObject/Prop/Cells/CellDresser.h"
#include "Implementary/GameObject/Prop/Cells/CellLists.h"
#include "Implementary/GameObject/Prop/GameProp.h"

class ClothInfo;
class MakeoverInfo;
class StaticDressupProp;

// The button of one clothing or make-up slot. A tap lists the slot's items, and a chosen item dresses the
// model. A position is an item's place in the list that the screen shows; -1 is the empty item.
class GameCellsProp : public GameProp {
public:
    enum CellEvent {
        kEventSubMenu = 300,
        kEventDefaultItem = 302,
        kEventEmptyItem = 303,
        kEventManySlots = 304,
        kEventTakesOff = 306,
        kEventDeselects = 307,
        kEventSwitches = 308,
        kEventSwitchedBy = 309,
        kEventShowsOneOf = 312,
        kEventSwapsProps = 313,
        kEventDefaultProp = 316
    };

    static GameCellsProp* Create();

    using GameProp::InitProp;
    void InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node,
                  bool remember) override;

    const StaticDressupProp* static_dressup_prop() const;  // null while unbound
    EClothSubType cloth_type() const;                      // kClothNone for make-up
    int current_icon_index() const { return current_icon_index_; }
    void set_current_icon_index(int position) { current_icon_index_ = position; }
    int touch_icon_index() const { return lists_.held(); }

    void SetSelect(bool selected);  // the cell's own highlight
    bool IsCellPropLimit() const;   // the order forbids its slot
    void SchedulerSkinTips(float elapsed) { lists_.ShowDetails(); }
    void LetGoOfItem() { lists_.LetGo(); }

    // Lists. Without all, of the clothes that the player owns.
    void RefreshSubIconsForCloth(ViewLogic* view, engine::ListView* list, engine::Widget* model, bool all) {
        lists_.FillClothes(view, list, model, all);
    }
    void RefreshSubIconsForMakeover(ViewLogic* view, engine::ListView* list, engine::Widget* model) {
        lists_.FillMakeovers(view, list, model);
    }
    void RefreshClothIconsForShop(ViewLogic* view, engine::ScrollView* grid, engine::Widget* model,
                                  EClothShoppingType shelf) {
        lists_.FillShop(view, grid, model, shelf);
    }
    void SelectSkinForCloth(int position) { lists_.SelectCloth(position); }
    void SelectSkinForMakeover(int position) { lists_.SelectMakeover(position); }
    void SelectClothForShop(EClothShoppingType shelf, int position) { lists_.SelectInShop(shelf, position); }
    void RefreshSubItemLockInfo() {}
    void OnSelectIcon() {}

    std::vector<ClothInfo*> Clothes(bool all) const;
    std::vector<ClothInfo*> ShopClothes(EClothShoppingType shelf) const;
    // What stands at a position in the present play mode; null and 0 outside the list.
    ClothInfo* ClothAt(int position) const;
    ClothInfo* ShopClothAt(EClothShoppingType shelf, int position) const;
    MakeoverInfo* MakeoverAt(int position) const;
    int ItemIdAt(int position) const;

    // What is chosen; null or -1 when nothing is.
    engine::Widget* GetCurSkinCell() const;
    ClothInfo* GetCurClothInfoForShop(EClothShoppingType shelf) const;
    ClothInfo* GetCurClothInfoForUnlock() const;
    MakeoverInfo* GetCurMakeoverSkin() const { return MakeoverAt(current_icon_index_); }
    ETextureId GetCurIconId() const;
    int GetCurSubIcon() const { return 0; }

    // Another cell may choose which group of this one's items is listed; both then answer true. They append.
    bool GetCellsBySwitchProp(std::vector<int>& positions) const {
        return dresser_.SwitchedPositions(positions);
    }
    bool GetMakeoverSkins(std::vector<int>& positions, std::vector<MakeoverInfo*>& makeovers) const;

    // Dressing. The item is a row id of clothes or make-up; 0 takes off.
    void DressUp(int item_id, int position, bool sound) { dresser_.DressUp(item_id, position, sound); }
    void DressDown() { dresser_.DressDown(); }
    void DressupDefault() { dresser_.DressDefault(); }
    void UpdateSwitchProp() { dresser_.UpdateSwitched(); }
    bool IsDress() const { return current_icon_index_ != -1; }
    bool IsNeedRemove() const;  // its list starts with the empty item
    int GetDefaultDressupIndex() const { return dresser_.DefaultPosition(); }
    GameMonster* GetOneTarget() const { return dresser_.Part(); }
    int GetDressupMonster(std::vector<GameMonster*>& parts, int item_id, bool set_item) const {
        return dresser_.Parts(parts, item_id, set_item);
    }
    void GetDressupMonsterSlotAttachmentInfo(int position, std::vector<std::string>& slots,
                                             std::vector<std::string>& attachments) const {
        dresser_.SlotAttachments(position, slots, attachments);
    }

    // Other props that the cell's row shows and hides.
    void ChangeItemDefault();
    void ChangeItem(int index) { dresser_.ShowOneOfProps(index); }
    void ChangeItem() { dresser_.SwapProps(); }
    static void RemoveSameElement(std::vector<int>& values,
                                  const std::vector<int>& others);  // keeps the same

    void CopyFrom(engine::Ref* other) override;
    void Active() override;
    void Clear() override;
    bool ExistFsmEvent(int event_id) const override;
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool UserTouchMove(int touch_id, engine::Vec2 location) override;
    bool UserTouchEnd(int touch_id, engine::Vec2 location) override;
    bool UserTouchCancelled(int touch_id, engine::Vec2 location) override;
    bool register_fsm() override;
    void state_on_trigger_enter(BaseState* state) override;
    void state_on_hit_enter(BaseState* state) override;
    void state_done_enter(BaseState* state) override;

private:
    std::vector<MakeoverInfo*> Makeovers() const;
    void HandleTouch(engine::Widget& widget, engine::TouchPhase phase);
    void event_submenu_change_monster_res(int event_id) {}

    int current_icon_index_ = -1;
    CellLists lists_{*this};
    CellDresser dresser_{*this};
};
