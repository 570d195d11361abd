/*
 * Keeps the props of dressing in a list whose index is the prop type, and turns requests about a
 * group into calls on its members. InitGameProps fills the list from the static table and has to
 * run before a lookup by type can succeed; ClearGameProps empties it again. Group calls take their
 * props from Range or OfSubType, which hand out plain pointers and skip gaps. Two marks are shared
 * between the calls: the prop last touched and the type last selected. PropsClear drops only the
 * selection, ClearGameProps both.
 */
#include "Implementary/GameObject/Prop/PropCollection.h"

#include "engine/base/Check.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Static/StaticPropTbl.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"

namespace {

// A missing row or an unknown sub type gives null after a failed check. InitGameProps stores that
// null as well, so the props after it keep their index.
GameProp* CreateProp(const StaticProp* row) {
    if (!GAME_CHECK(row)) return nullptr;
    if (row->sub_type() == kPropLively) return GameLivelyProp::Create();
    return GAME_CHECK(row->sub_type() == kPropCell) ? GameCellsProp::Create() : nullptr;
}

void Each(const std::vector<GameProp*>& props, void (GameProp::*operation)()) {
    for (GameProp* prop : props)
        (prop->*operation)();
}

}  // namespace

PropCollection::PropCollection() = default;
PropCollection::~PropCollection() = default;

bool PropCollection::InitGameProps() {
    ClearGameProps();
    // Row ids start at 1 and prop types at 0, so the row with id 1 lands at index 0 and the type
    // is the id less one.
    for (int id = 1; id <= kPropCount; ++id)
        game_props_.emplace_back(CreateProp(StaticPropTbl::SharedStaticPropTbl()->static_prop(id)));
    return true;
}

void PropCollection::ClearGameProps() {
    for (GameProp* prop : game_props_)
        if (prop) prop->Clear();  // its machine would keep it alive
    game_props_.clear();
    // This is a plain pointer to a prop of the list, so it must not outlive the list's hold on it.
    current_game_prop_ = nullptr;
    selected_type_ = -1;
}

GameProp* PropCollection::game_prop(EGamePropType type) const {
    return GAME_CHECK(HasIndex(game_props_, type)) ? game_props_[type].get() : nullptr;
}

GameCellsProp* PropCollection::current_cell() const {
    return dynamic_cast<GameCellsProp*>(current_game_prop_);
}

GameCellsProp* PropCollection::selected_cell() const {
    // The test for -1 comes first because game_prop treats an index outside the list as a failed
    // check, and having no selection is a normal state.
    return selected_type_ != -1 ? game_prop_cast<GameCellsProp>(selected_type_) : nullptr;
}

int PropCollection::skin_tone() const {
    const GameCellsProp* body = GetCellPropForMakeover(kMakeoverBody);
    return body ? body->current_icon_index() : -1;
}

// Clothing slots and prop types share their numbers, so the slot is used as the index unchanged.
GameCellsProp* PropCollection::GetCellPropForCloth(EClothSubType slot) const {
    return slot >= 0 && slot < kClothSlotCount ? game_prop_cast<GameCellsProp>(slot) : nullptr;
}

// Make-up slots are counted from 0 but stand behind the clothes: slot 2 is the prop at
// kFirstMakeoverProp + 2. GetCellPropMakeoverType takes the same offset off again.
GameCellsProp* PropCollection::GetCellPropForMakeover(EMakeoverSubType slot) const {
    return slot >= 0 && slot < kMakeoverSlotCount ? game_prop_cast<GameCellsProp>(kFirstMakeoverProp + slot)
                                                  : nullptr;
}

EClothSubType PropCollection::GetCellPropClothType(EGamePropType type) const {
    return type >= 0 && type < kFirstMakeoverProp ? type : kClothNone;
}

EMakeoverSubType PropCollection::GetCellPropMakeoverType(EGamePropType type) const {
    return type >= kFirstMakeoverProp && type < kPropCount ? type - kFirstMakeoverProp : -1;
}

// The end is exclusive. A list shorter than asked for ends the loop quietly, so after
// ClearGameProps the result is empty; a null entry within the list fails a check and is left out.
std::vector<GameProp*> PropCollection::Range(EGamePropType first, EGamePropType end) const {
    std::vector<GameProp*> props;
    for (EGamePropType type = first; type < end && HasIndex(game_props_, type); ++type)
        if (GAME_CHECK(game_props_[type])) props.push_back(game_props_[type]);
    return props;
}

std::vector<GameProp*> PropCollection::OfSubType(EPropSubType sub_type) const {
    std::vector<GameProp*> props = Range();
    // kPropAny skips the filter and so keeps props that have no static row. With a definite sub
    // type those are dropped, as there is nothing to compare.
    if (sub_type != kPropAny)
        std::erase_if(props, [&](const GameProp* prop) {
            return !prop->static_prop() || prop->static_prop()->sub_type() != sub_type;
        });
    return props;
}

void PropCollection::ClothPropsGoReady() {
    Each(Range(0, kFirstAccessoryProp), &GameProp::GoReady);
}

void PropCollection::ClothPropsGoActive() {
    Each(Range(0, kFirstAccessoryProp), &GameProp::GoActive);
}

void PropCollection::AccPropsGoReady() {
    Each(Range(kFirstAccessoryProp, kFirstMakeoverProp), &GameProp::GoReady);
}

void PropCollection::AccPropsGoActive() {
    Each(Range(kFirstAccessoryProp, kFirstMakeoverProp), &GameProp::GoActive);
}

void PropCollection::MakeoverPropsGoReady() {
    Each(Range(kFirstMakeoverProp), &GameProp::GoReady);
}

void PropCollection::MakeoverPropsGoActive() {
    Each(Range(kFirstMakeoverProp), &GameProp::GoActive);
}

void PropCollection::PropsGoReady(EPropSubType sub_type) {
    Each(OfSubType(sub_type), &GameProp::GoReady);
}

void PropCollection::PropsGoActive(EPropSubType sub_type) {
    Each(OfSubType(sub_type), &GameProp::GoActive);
}

// The props stay in the list and can be bound again, unlike after ClearGameProps.
void PropCollection::PropsClear() {
    Each(Range(), &GameProp::Clear);
    selected_type_ = -1;
}

// Only cells of the same family, clothes or make-up, are visited, so a highlight in the other
// family stays. Within the family the cell of this type is switched on and the others off.
void PropCollection::CellPropOnSelect(EGamePropType type) {
    selected_type_ = type;
    const bool clothes = GetCellPropClothType(type) != kClothNone;
    for (GameProp* prop : clothes ? Range(0, kFirstMakeoverProp) : Range(kFirstMakeoverProp))
        if (auto* cell = dynamic_cast<GameCellsProp*>(prop)) cell->SetSelect(cell->item_type() == type);
    // The report is about the cell last touched, which need not be the selected type; when the
    // last touched prop is no cell, nothing is reported.
    if (const GameCellsProp* cell = current_cell()) ReportCellSelected(cell->cloth_type());
}

void PropCollection::CellPropsDressDown() {
    // Starting at kClothTop is what spares the hair. Cell and part are both set to -1, or the menu
    // and the model would disagree about what is worn.
    for (GameProp* prop : Range(kClothTop, kFirstMakeoverProp)) {
        auto* cell = dynamic_cast<GameCellsProp*>(prop);
        if (!cell) continue;
        cell->set_current_icon_index(-1);
        if (GameMonster* part = cell->GetOneTarget()) part->set_current_item_id(-1);
    }
}

void PropCollection::SetPropTargetsDisplay(bool show, EPropSubType sub_type) {
    for (GameProp* prop : OfSubType(sub_type))
        prop->SetPropTargetsDisplay(show);
}

void PropCollection::ResetPropsSlotTarget(EPropSubType sub_type) {
    // Here kPropAny means none: the call does nothing, whereas PropsGoReady and PropsGoActive take
    // it for all props.
    if (sub_type != kPropAny) Each(OfSubType(sub_type), &GameProp::ResetSlotTarget);
}

// The excepted prop is switched on, not merely left alone, even if it was disabled before. Types
// start at 0, so -1 matches none of them. Props without a widget are passed over.
void PropCollection::LockProps(EGamePropType except) {
    for (const GameProp* prop : Range())
        if (engine::Widget* widget = prop->widget_node()) widget->SetEnabled(prop->item_type() == except);
}

void PropCollection::UnLockProps() {
    for (const GameProp* prop : Range())
        if (engine::Widget* widget = prop->widget_node()) widget->SetEnabled(true);
}

void PropCollection::NotifyMonsterOnHitEnd(GameMonster* monster) {
    if (!monster) return;
    // Targets are kept by row id, which is one above the part's type: type 4 is target 5. The call
    // goes to all props, as more than one may aim at the same part.
    for (GameProp* prop : Range())
        prop->ResetTargetInfo(monster->obj_type(), monster->monster_type() + 1);
}
