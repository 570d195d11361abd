/*
 * Puts the item chosen in a menu cell onto the model part that the cell targets, and clears it
 * again. DressUp is the centre: it sends the part its event, takes off the parts and deselects the
 * cells that the row lists, then moves on to the cells that this one switches. Those are dressed
 * in turn, with a flag against endless recursion. The cell's current index must be set before
 * DressUp, since the switching reads it.
 */
#include "Implementary/GameObject/Prop/Cells/CellDresser.h"

#include <algorithm>
#include <utility>

#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Data/Dynamic/PropInfo.h"
#include "Implementary/Data/Static/SpineFormationTbl.h"
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/RowLookup.h"

namespace {

// The part still knows its item while it takes it off.
void TakeOff(GameMonster* part) {
    if (!part) return;
    part->HandleFsmEvent(GameMonster::kEventDressDown);
    part->set_current_item_id(-1);
}

std::vector<int> EveryParm(const StaticEvent* row, int event_id, int index = 1) {
    return row ? row->GetEventsParm(event_id, index) : std::vector<int>();
}

// One cell whose items come in groups, of which another cell chooses one.
struct Switch {
    int cell_row, group_size;
};

// An entry with fewer than three numbers or a group size below 1 is left out, so UpdateSwitched
// can divide by the size.
std::vector<Switch> SwitchesOf(const GameCellsProp& cell) {
    std::vector<Switch> switches;
    if (const StaticDressupProp* row = cell.static_dressup_prop())
        for (const std::vector<int>& event : row->GetEvents(GameCellsProp::kEventSwitches))
            if (GAME_CHECK(event.size() > 2 && event[2] > 0)) switches.push_back({event[1], event[2]});
    return switches;
}

// No choice, -1, counts as position 0.
int PositionOrFirst(const GameCellsProp& cell) {
    return std::max(cell.current_icon_index(), 0);
}

std::string AttachmentOf(const ClothInfo* cloth, int index) {
    if (!cloth || !HasIndex(cloth->static_cloth()->spine_formation_ids(), index)) return "";
    const SpineFormation* formation = SpineFormationTbl::SharedSpineFormationTbl()->static_formation(
        cloth->static_cloth()->spine_formation_id(index));
    return GAME_CHECK(formation) ? formation->attachment_name() : "";
}

void ShowProp(int row_id, bool shown) {
    if (GameProp* prop = PropOfRow(row_id)) prop->SetVisible(shown);
}

}  // namespace

GameMonster* CellDresser::Part() const {
    const std::vector<PropTargetInfo>& targets = cell_.targets().entries();
    return !targets.empty() && targets[0].type() == kObjectMonster ? MonsterOfRow(targets[0].id()) : nullptr;
}

// Stores the item id on the part before the caller sends any event, so handlers can read it.
// Returns the number of parts found, 0 or 1.
int CellDresser::Parts(std::vector<GameMonster*>& parts, int item_id, bool set_item) const {
    parts.clear();
    GameMonster* part = Part();
    if (!GAME_CHECK(part)) return 0;
    if (set_item) part->set_current_item_id(item_id);
    parts.push_back(part);
    return 1;
}

void CellDresser::DressUp(int item_id, int position, bool sound) {
    std::vector<GameMonster*> parts;
    if (position == -1 || Parts(parts, item_id, true) == 0) return;
    if (item_id == 0) {
        TakeOff(parts[0]);
    } else {
        parts[0]->HandleFsmEvent(GameMonster::kEventDressUp);
        if (sound) parts[0]->PlaySound(kMonsterSoundTrigger);
    }
    for (const int id : EveryParm(cell_.static_dressup_prop(), GameCellsProp::kEventTakesOff))
        TakeOff(MonsterOfRow(id));
    // Comes before the switching, so a cell that is deselected and switched by the same row starts
    // from place 0 of its group.
    for (const int id : EveryParm(cell_.static_dressup_prop(), GameCellsProp::kEventDeselects))
        if (auto* other = PropOfRow<GameCellsProp>(id)) other->set_current_icon_index(-1);
    UpdateSwitched();
    if (sound && cell_.prop_info()) cell_.prop_info()->use();
}

void CellDresser::DressDown() {
    for (const int id : cell_.targets().monster_ids())
        TakeOff(MonsterOfRow(id));
}

int CellDresser::DefaultPosition() const {
    const StaticDressupProp* row = cell_.static_dressup_prop();
    return row ? row->GetEventParm(GameCellsProp::kEventDefaultItem, 1) : -1;
}

// A cell whose row lacks the event keeps what it has, while a default of -1 undresses it.
void CellDresser::DressDefault() {
    if (!cell_.ExistFsmEvent(GameCellsProp::kEventDefaultItem)) return;
    const int position = DefaultPosition();
    if (position == -1) return DressDown();
    cell_.set_current_icon_index(position);
    DressUp(cell_.ItemIdAt(position), position, true);
}

// The switched cell keeps its own position, and with it its place within a group.
void CellDresser::UpdateSwitched() {
    // Returns when this cell is already switching, as can happen when the cell it dresses switches
    // it back.
    if (std::exchange(switching_, true)) return;
    for (const auto& [cell_row, group_size] : SwitchesOf(cell_)) {
        auto* other = PropOfRow<GameCellsProp>(cell_row);
        if (!other) continue;
        // With groups of 5, a switched cell at 7 and this cell at 2 give 7 % 5 + 2 * 5 = 12: place
        // 2 in group 2.
        const int position = PositionOrFirst(*other) % group_size + PositionOrFirst(cell_) * group_size;
        if (const int item_id = other->ItemIdAt(position)) other->DressUp(item_id, position, true);
    }
    switching_ = false;
}

bool CellDresser::SwitchedPositions(std::vector<int>& positions) const {
    const std::vector<int> by = EveryParm(cell_.static_dressup_prop(), GameCellsProp::kEventSwitchedBy);
    const auto* controller = by.empty() ? nullptr : PropOfRow<GameCellsProp>(by[0]);
    if (!controller) return false;
    for (const auto& [cell_row, group_size] : SwitchesOf(*controller)) {
        // The events name cells by row id, one more than the item type: type 4 matches row 5.
        if (cell_row != cell_.item_type() + 1) continue;
        const int first = PositionOrFirst(*controller) * group_size;
        // An item id of 0 ends the group early, so a last group may be short.
        for (int position = first; position < first + group_size && cell_.ItemIdAt(position) != 0; ++position)
            positions.push_back(position);
        return true;
    }
    return false;
}

void CellDresser::SlotAttachments(int position, std::vector<std::string>& slots,
                                  std::vector<std::string>& attachments) const {
    const ClothInfo* cloth = cell_.ClothAt(position == -1 ? DefaultPosition() : position);
    std::vector<int> ids = cell_.targets().monster_ids();
    if (!cell_.ExistFsmEvent(GameCellsProp::kEventManySlots) && !ids.empty()) ids.resize(1);
    // The index counts targets, not results: a target without a slot part is skipped in both
    // lists, and the next still reads its own formation.
    for (int i = 0; HasIndex(ids, i); ++i) {
        const auto* part = MonsterOfRow<GameSpineSlotMonster>(ids[i]);
        if (!part) continue;
        slots.push_back(part->slot_name());
        attachments.push_back(AttachmentOf(cloth, i));
    }
}

// An index that matches no place, such as -1, hides them all.
void CellDresser::ShowOneOfProps(int index) {
    if (!cell_.static_prop()) return;
    std::vector<int> ids;
    cell_.static_prop()->GetEventsParmsFromStart(GameCellsProp::kEventShowsOneOf, 1, ids);
    for (int i = 0; HasIndex(ids, i); ++i)
        ShowProp(ids[i], i == index);
}

// Parameter 1 lists what to show and parameter 2 what to hide; a prop in both ends up hidden.
void CellDresser::SwapProps() {
    for (const int id : EveryParm(cell_.static_prop(), GameCellsProp::kEventSwapsProps, 1))
        ShowProp(id, true);
    for (const int id : EveryParm(cell_.static_prop(), GameCellsProp::kEventSwapsProps, 2))
        ShowProp(id, false);
}
