#pragma once
#include <string>
#include <vector>

class GameCellsProp;
class GameMonster;

// Carries the choice of a menu cell to its model part, and to the parts and cells that depend on it.
class CellDresser {
public:
    explicit CellDresser(GameCellsProp& cell) : cell_(cell) {}

    GameMonster* Part() const;
    int Parts(std::vector<GameMonster*>& parts, int item_id, bool set_item) const;

    void DressUp(int item_id, int position, bool sound);
    void DressDown();
    void DressDefault();
    int DefaultPosition() const;
    void UpdateSwitched();
    bool SwitchedPositions(std::vector<int>& positions) const;

    void SlotAttachments(int position, std::vector<std::string>& slots,
                         std::vector<std::string>& attachments) const;
    void ShowOneOfProps(int index);
    void SwapProps();

private:
    GameCellsProp& cell_;
    bool switching_ = false;  // cells may switch each other
};
