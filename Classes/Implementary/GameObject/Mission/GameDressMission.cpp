/*
 * Keeps the outfit put on for a dress order and judges it. DressUpCloth and DressDownCloth change
 * worn_, recompute the running value and only then refresh the display. The budget check, the
 * percentage and the ordinary stars read that stored value and do not sum again, so it must be
 * current when they are asked. ActiveMission sets the mode, which decides whether the value is a
 * price or a score and whether success means stars or a grade. What an order demands comes from
 * its table row, by way of AskedSlots and MissingSlot.
 */
#include "Implementary/GameObject/Mission/GameDressMission.h"

#include <algorithm>
#include <limits>

#include "engine/anim/SkeletonNode.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/EditorLink.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/SpineTools.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/Utils.h"

namespace {

// Shares of the budget, in single precision: exactly 80 % is two stars, exactly 120 % still three.
constexpr float kTwoStarsAbove = 0.4f, kThreeStarsAbove = 0.8f, kBudgetLimit = 1.2f;
// Of one garment, so that an outfit's sum fits whatever factor is typed into the level editor.
constexpr int64_t kMostScore = std::numeric_limits<int>::max() / kClothSlotCount;
constexpr float kRoleScale = 0.7f;
constexpr EStringId kTextStillMissing = 255;
constexpr ECourseGradeType kBudgetCourse = 0;

const LevelInfo* PlayedLevel() {
    // Level ids count from 1, the list from 0. The result is null when there is no such level or
    // it has no row, and callers then score nothing.
    const LevelInfo* level =
        User().GetLevelList()->level(RuntimeInfo::SharedRuntimeInfo()->cur_enter_level_id() - 1);
    return level && GAME_CHECK(level->has_row()) ? level : nullptr;
}

EClothSubType SlotOf(int cloth_id) {
    const ClothInfo* cloth = ClothOf(cloth_id);
    return cloth ? cloth->static_cloth()->cloth_type() : kClothNone;
}

int WorthOf(int cloth_id) {
    const ClothInfo* cloth = ClothOf(cloth_id);
    const ShopItemInfo* item = cloth ? cloth->GetShopItemInfo() : nullptr;
    const EconomyInfo* economy = item ? item->GetEconomyInfo() : nullptr;
    return GAME_CHECK(economy) ? economy->GetProduce(kWealthCoin) : 0;
}

int ScoreOf(int cloth_id, EClothThemeType theme) {
    const ClothInfo* cloth = ClothOf(cloth_id);
    const LevelInfo* level = PlayedLevel();
    if (!cloth || !level) return 0;
    const int64_t score = cloth->GetScore(theme, level->IsRecommend(cloth_id));
    // Multiplied in 64 bits and capped before the cast, so a large factor can't overflow the int.
    return static_cast<int>(std::min(score * level->static_level()->score_parm(), kMostScore));
}

// Nobody pays for what she came in.
bool IsCustomersOwn(int cloth_id) {
    // Stays null in other play modes, where nothing counts as the customer's own.
    GameRole* customer = nullptr;
    if (PlayMode() == kPlayGuest) customer = CurrentGuest();
    if (PlayMode() == kPlayEditor) customer = RuntimeInfo::SharedRoleCollection()->game_editor();
    return customer && customer->ExistRoleClothInfo(ClothOf(cloth_id));
}

void RefreshObjectiveDisplay() {
    if (PlayMode() == kPlayEditor) return RefreshEditorObjective();
    if (auto* menu = RequiredView<GameMenu>(kViewMenu)) menu->RefreshObjective();
}

std::string Grouped(int number) {
    return Utils::toStringFromIntForDigits(number, 3);
}

}  // namespace

// An unknown type still yields a mission, just without info, because the result of the init is not
// looked at. The mission is autoreleased, so a caller who keeps it must retain it, as
// DressMissionCollection does by listing it.
GameDressMission* GameDressMission::Create(EDressMissionType type) {
    auto* mission = engine::MakeAutoreleased<GameDressMission>();
    mission->InitDressMission(type);
    return mission;
}

bool GameDressMission::InitDressMission(EDressMissionType type) {
    mission_info_ = User().GetDressMissionList()->mission(type);
    ResetMission();
    return mission_info_;
}

void GameDressMission::InitRoleAni(EAniId id, engine::Node* parent, bool use_cache) {
    // The old figure goes first, so an id of 0 simply removes it.
    if (!is_node_null()) Clear();
    if (id == 0) return;
    engine::SkeletonNode* skeleton =
        Common::SharedSpineTools()->AddAnimationAndPlay(id, parent, {}, use_cache);
    if (!GAME_CHECK(skeleton)) return;
    skeleton->SetScale(kRoleScale);
    InitSpineObj(skeleton, true);
}

void GameDressMission::ResetMission() {
    // Mode and objective stay as they are; only the outfit, the running value and the progress in
    // the info start over.
    cur_mission_objective_ = 0;
    worn_.clear();
    if (mission_info_) mission_info_->Reset();
}

void GameDressMission::ActiveMission(EGameDressMissionModeType mode, int objective) {
    mission_mode_type_ = mode;
    mission_objective_ = objective;
    // The outfit is kept, so the running value stays 0 until a garment changes or a sum is asked
    // for.
    cur_mission_objective_ = 0;
}

// An order without a row is of no kind: it allows nothing and is never complete.
const StaticDressMission& GameDressMission::row() const {
    // Static because a reference to it is returned; callers can then read a row without testing
    // for null.
    static const StaticDressMission none;
    return mission_info_ && mission_info_->has_row() ? *mission_info_->static_dress_mission() : none;
}

// --- The outfit

void GameDressMission::DressUpCloth(EClothSubType slot, EClothType cloth) {
    // The type counts from 0 and the stored id from 1: type 41 is kept as 42, which leaves 0 free
    // to mean an empty slot. An unknown garment changes nothing, and a known one replaces what the
    // slot held.
    if (!ClothOf(cloth + 1)) return;
    worn_[slot] = cloth + 1;
    // A level's special order takes the ordinary sum here, and the special one when a garment comes off.
    IsSpecialMission() && mission_mode_type_ == kDressModeGuest ? GetSpacialMissionObjective()
                                                                : GetMissionObjective();
    RefreshObjectiveDisplay();
}

void GameDressMission::DressDownCloth(EClothSubType slot, EClothType) {
    worn_.erase(slot);
    IsSpecialMission() ? GetSpacialMissionObjective() : GetMissionObjective();
    RefreshObjectiveDisplay();
}

int GameDressMission::GetDressupClothId(EClothSubType slot) const {
    // Searched with find, since operator[] would add an entry for an empty slot and can't be used
    // in a const method.
    const auto found = worn_.find(slot);
    return found == worn_.end() ? 0 : found->second;
}

void GameDressMission::GetClothIds(std::vector<int>& ids, int limit) const {
    for (const auto& [slot, cloth_id] : worn_) {
        ids.push_back(cloth_id);
        // Counted down before the test: a limit of 2 stops after the second id, while 0 goes to -1
        // at once and never stops the loop.
        if (--limit == 0) return;
    }
}

void GameDressMission::UpdateMissionClothForCurRole() {
    // There must be somebody to dress: the current guest in guest mode, the player in level mode.
    const bool has_model =
        mission_mode_type_ == kDressModeGuest
            ? CurrentGuest() != nullptr
            : mission_mode_type_ == kDressModeLevel && RuntimeInfo::SharedRoleCollection()->game_player();
    if (!has_model) return;
    const auto outfit = worn_;  // choosing one garment may take others off
    for (const auto& [slot, cloth_id] : outfit) {
        if (slot == kClothNone || !ExistClothSubtype(slot)) continue;
        const int position = User().GetClothList()->GetUnlockClothIndex(slot, cloth_id, true);
        GameCellsProp* cell = RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(slot);
        // A negative position means that the garment is not among the unlocked ones of its slot.
        // It is skipped here and the loop goes on with the next.
        if (position < 0 || !GAME_CHECK(cell)) continue;
        TapCell(slot);
        cell->SelectSkinForCloth(position);
    }
}

// --- Its value

int GameDressMission::GetPartObjective(EClothSubType slot) const {
    const int cloth_id = GetDressupClothId(slot);
    if (cloth_id == 0) return 0;
    // What the customer came in costs nothing, so only garments added to her outfit use up the
    // budget.
    if (mission_mode_type_ == kDressModeGuest) return IsCustomersOwn(cloth_id) ? 0 : WorthOf(cloth_id);
    return mission_mode_type_ == kDressModeLevel ? ScoreOf(cloth_id, row().theme()) : 0;
}

int GameDressMission::GetMissionObjective() {
    int sum = 0;
    for (const auto& [slot, cloth_id] : worn_)
        sum += GetPartObjective(slot);
    // Stored as well as returned, so asking for the sum also changes what the verdict methods see.
    return cur_mission_objective_ = sum;
}

// A customer pays for what is worn in the slot of each listed garment; a level scores the listed one.
int GameDressMission::GetSpacialMissionObjective() {
    // For other kinds of order the last value stands.
    if (!IsSpecialMission()) return cur_mission_objective_;
    int sum = 0;
    // Garments in slots that the order doesn't list add nothing. If garment 12 is listed and 15 is
    // worn in its slot, a customer pays the price of 15 and a level counts the score of 12.
    for (const int listed : row().parms()) {
        const int worn = GetDressupClothId(SlotOf(listed));
        if (worn == 0) continue;
        if (mission_mode_type_ == kDressModeGuest) sum += WorthOf(worn);
        if (mission_mode_type_ == kDressModeLevel) sum += ScoreOf(listed, row().theme());
    }
    return cur_mission_objective_ = sum;
}

// --- The verdict

bool GameDressMission::IsNormalMission() const {
    return row().sub_type() == kDressBasic;
}

bool GameDressMission::IsSpecialMission() const {
    return row().sub_type() == kDressSpecialClothes;
}

// In the row's order. A whole outfit is first tried with a dress.
std::vector<EClothSubType> GameDressMission::AskedSlots() const {
    if (IsNormalMission()) return {kClothDress, kClothShoes};
    // Here the row's parameters are slots already; a special order lists garments, whose slots
    // must be looked up. Other kinds ask for nothing.
    if (row().sub_type() == kDressSlots) return row().parms();
    std::vector<EClothSubType> slots;
    if (IsSpecialMission())
        for (const int listed : row().parms())
            slots.push_back(SlotOf(listed));
    return slots;
}

std::optional<EClothSubType> GameDressMission::MissingSlot() const {
    // Without a dress a whole outfit needs a top, a bottom and shoes. With only a top and shoes
    // on, the bottom is reported; with a dress alone, the shoes.
    const bool in_two_pieces = IsNormalMission() && !ExistClothSubtype(kClothDress);
    for (const EClothSubType slot :
         in_two_pieces ? std::vector<EClothSubType>{kClothTop, kClothBottom, kClothShoes} : AskedSlots())
        if (!ExistClothSubtype(slot)) return slot;
    return std::nullopt;
}

bool GameDressMission::IsMissionComplete() const {
    // The range test is needed because an order of unknown kind asks for no slots and would
    // otherwise pass as complete. It relies on the kinds being numbered without strangers in
    // between.
    return row().sub_type() >= kDressBasic && row().sub_type() <= kDressSpecialClothes && !MissingSlot();
}

bool GameDressMission::IsThemeFulfil() const {
    // One garment of another theme spoils the outfit. An empty outfit passes, as do ids without a
    // garment.
    return std::ranges::all_of(worn_, [this](const auto& entry) {
        const ClothInfo* cloth = ClothOf(entry.second);
        return !cloth || cloth->static_cloth()->theme_type() == row().theme();
    });
}

bool GameDressMission::IsSpecialFulfil() const {
    return IsSpecialMission() && std::ranges::any_of(row().parms(), [this](int listed) {
               // One listed garment is enough. A listed 0 is left out, as it would match the 0
               // that stands for an empty slot.
               return listed != 0 && GetDressupClothId(SlotOf(listed)) == listed;
           });
}

bool GameDressMission::IsCurBudgetOver() const {
    // With a budget of 1000, a cost of 1200 still passes and 1300 is over.
    return static_cast<float>(cur_mission_objective_) > static_cast<float>(mission_objective_) * kBudgetLimit;
}

float GameDressMission::GetCurMissionObjectPrecent() const {
    // Avoids dividing by zero; an order without an objective stays at 0 percent. Otherwise 600 of
    // 800 gives 75.
    if (mission_objective_ <= 0) return 0;
    return static_cast<float>(cur_mission_objective_) / static_cast<float>(mission_objective_) * 100.0f;
}

bool GameDressMission::IsMissionSuccess() const {
    if (mission_mode_type_ == kDressModeGuest) return GetStarsNum() > 0;
    return mission_mode_type_ == kDressModeLevel && GetScoreType() > kScoreF;
}

int GameDressMission::GetStarsNum() const {
    // A special order is all or nothing, whatever its theme and cost.
    if (IsSpecialMission()) return IsSpecialFulfil() ? 3 : 0;
    if (!IsThemeFulfil() || IsCurBudgetOver()) return 0;
    // For a budget of 1000 in the right theme, 300 earns one star, 500 two, 900 three and 1300
    // none. Even an empty outfit within budget gets one star, because completeness is judged
    // apart, by IsMissionComplete.
    const float share = GetCurMissionObjectPrecent() / 100.0f;
    return share > kThreeStarsAbove ? 3 : share > kTwoStarsAbove ? 2 : 1;
}

ELevelScoreType GameDressMission::GetScoreType(int value) const {
    const LevelInfo* level = PlayedLevel();
    // Outside a level the grade is F, which IsMissionSuccess takes as failure.
    return level ? level->CheckResult(value) : kScoreF;
}

// --- For the dress menu and the tutorials

std::string GameDressMission::GetCurMissionObjectiveStr() const {
    if (mission_mode_type_ != kDressModeGuest)
        return Utils::toStringFromInt(cur_mission_objective_) + "/" +
               Utils::toStringFromInt(mission_objective_);
    // In the editor a field with the budget stands behind it.
    return Grouped(cur_mission_objective_) + " / " +
           (PlayMode() == kPlayEditor ? "" : Grouped(mission_objective_));
}

std::string GameDressMission::GetCurMissionObjectiveAddStr() const {
    if (mission_mode_type_ != kDressModeGuest) return "";
    const CourseGradeInfo* course = User().GetCourseGradeList()->course_grade_info(kBudgetCourse);
    return GAME_CHECK(course) ? "+" + Grouped(course->GetFunctionAttribute()) : "";
}

std::string GameDressMission::GetCompleteTips() const {
    if (mission_mode_type_ != kDressModeGuest) return "";
    // Names the first missing slot only. The range test below keeps a slot without a name from
    // being looked up as a string; the sign is then replaced by nothing.
    const EClothSubType slot = MissingSlot().value_or(kClothNone);
    std::string tips = TextOf(kTextStillMissing);
    Utils::replaceSignString(tips, "#",
                             slot >= 0 && slot < kClothSlotCount ? TextOf(kStringPart + slot) : "");
    return tips;
}

bool GameDressMission::IsClothTypeLimit(EClothSubType slot) const {
    // A whole outfit may use any slot, other orders only those they ask for.
    return !IsNormalMission() && std::ranges::count(AskedSlots(), slot) == 0;
}

EClothSubType GameDressMission::Pick(size_t index) const {
    const std::vector<EClothSubType> slots = AskedSlots();
    return index < slots.size() ? slots[index] : kClothNone;
}

EClothSubType GameDressMission::PickWithin(EClothSubType first, EClothSubType last) const {
    // Only the first two asked slots are tried, and both bounds count as inside. If the first lies
    // outside the range, the second can still be chosen; a third is never looked at.
    for (const EClothSubType slot : {Pick(0), Pick(1)})
        if (slot >= first && slot <= last) return slot;
    return kClothNone;
}

EClothSubType GameDressMission::GetClothDefaultSubType() const {
    return PickWithin(kClothHair, kClothBag);
}

EClothSubType GameDressMission::GetAccDefaultSubType() const {
    // A whole outfit asks only for clothes and shoes, so a fixed slot is given for it.
    return IsNormalMission() ? kClothHeadOrnament : PickWithin(kClothHeadOrnament, kClothBracelet);
}
