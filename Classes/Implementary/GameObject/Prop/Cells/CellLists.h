#pragma once
#include <functional>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

namespace engine {
class ListView;
class ScrollView;
class Widget;
}  // namespace engine

class GameCellsProp;
class ViewLogic;
struct CellMenu;

// The items of a menu cell in the list of the present screen: filled, held and chosen. An item's tag is its
// position.
class CellLists {
public:
    explicit CellLists(GameCellsProp& cell) : cell_(cell) {}

    void Open();

    void FillClothes(ViewLogic* view, engine::ListView* list, engine::Widget* model, bool all);
    void FillMakeovers(ViewLogic* view, engine::ListView* list, engine::Widget* model);
    void FillShop(ViewLogic* view, engine::ScrollView* grid, engine::Widget* model, EClothShoppingType shelf);

    void SelectCloth(int position);
    void SelectMakeover(int position);
    void SelectInShop(EClothShoppingType shelf, int position);

    int held() const { return held_; }
    void ShowDetails();
    void LetGo();  // and the details go
    void StopTimer();

private:
    using Step = void (CellLists::*)(int position);

    std::function<void()> Later(Step step, int position);
    void StartList(engine::ListView& list);
    engine::Widget* AddItem(const CellMenu& menu, int position, Step released);
    void Choose(int position, int item_id);
    void WearCloth(int position);

    void Pressed(int position);
    void ClothReleased(int position);
    void MakeoverReleased(int position);
    void Cancelled(int position) { LetGo(); }

    GameCellsProp& cell_;
    int held_ = -1;  // the position under the finger
};
