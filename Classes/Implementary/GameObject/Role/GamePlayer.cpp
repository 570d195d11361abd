/*
 * Dresses and makes up the player's figure, keeps her choices in the profile and tracks where she
 * is in a state machine. InitPlayer comes first: it makes the skeleton, without which most
 * dressing methods return at once, and registers the states. Clothes and make-up are tried on the
 * role and written to the profile by the Save methods, so a Reset can bring the saved look back.
 * GoState and IsState pick between the outer machine and the travel steps nested in it, while tips
 * and levels are passed on to PlayerTips and PlayerTravel.
 */
#include "Implementary/GameObject/Role/GamePlayer.h"

#include "engine/anim/SkeletonNode.h"
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Belongings.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/ObjectStates.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/Role/Player/PlayerTips.h"
#include "Implementary/GameObject/Role/Player/PlayerTravel.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/FsmScheduler.h"

using namespace engine;

namespace {

constexpr int kFirstOutfit = 1;  // row of the character table

constexpr struct {
    EPlayerModeType mode;
    float scale;
} kScales[] = {{kPlayerInRoom, 0.3f},
               {kPlayerOnStage, 0.55f},
               {kPlayerInClothShop, 0.65f},
               {kPlayerOnLevelMap, 1},
               {kPlayerInMakeover, 1.4f}};

// Counts on the travel steps standing together in the enum, from kTravelActive to kTravelFaild.
// kTravelCheck lies under kTravel, but kTravel itself belongs to the root.
int ParentOf(GamePlayer::State state) {
    const bool in_level = state >= GamePlayer::kTravelActive && state <= GamePlayer::kTravelFaild;
    return in_level ? GamePlayer::kTravel : kRootState;
}

}  // namespace

GamePlayer* GamePlayer::Create() {
    return MakeAutoreleased<GamePlayer>();
}

GamePlayer::GamePlayer()
    : tips_(std::make_unique<PlayerTips>()), travel_(std::make_unique<PlayerTravel>(*this)) {}

// Defined here, where PlayerTips and PlayerTravel are complete types, as their unique_ptr members
// need for deletion.
GamePlayer::~GamePlayer() = default;

void GamePlayer::InitPlayer(Node* parent, EPlayerModeType mode) {
    SkeletonNode* skeleton = CreateSpineAniForCharacter(kFirstOutfit, parent, false);
    if (GAME_CHECK(skeleton)) {
        ScaleFor(mode);
        InitRole(kRoleTypePlayer, skeleton);
        Active();
    }
    // Stands outside the check, so the states are registered even when no skeleton could be made;
    // a repeated call keeps the machine that exists.
    regist_player_fsm();
}

void GamePlayer::ScaleFor(EPlayerModeType mode) {
    // A mode without a row leaves the scale as it is.
    for (const auto& row : kScales)
        if (row.mode == mode) GoScale({row.scale, row.scale});
}

bool GamePlayer::OnTouch(Vec2 point) {
    return touchable() && SelectBoundingBox(point) == kRoleBoxCollision;
}

// --- Clothes

void GamePlayer::UpdatePlayerMakeoverClothAni() {
    if (!spine_ani()) return;
    WearMakeovers(Profile().makeover_ids());
    WearClothes(Profile().cloth_ids());
}

void GamePlayer::ResetPlayerCloth() {
    if (!spine_ani()) return;
    ResetOutfit(*this, Profile().cloth_ids(), true);
    if (auto* menu = RequiredView<GameMenu>(kViewMenu)) menu->ExitSubMenu(true);
}

void GamePlayer::UpdatePlayerCloth(int cloth_id, EClothSubType keep_slot) {
    if (!spine_ani()) return;
    UpdateRoleCloth(cloth_id);
    // Redrawn last and from the profile, not from the role, so this slot shows the saved garment
    // again after the change. A slot that is empty in the profile is left alone.
    if (keep_slot != kClothNone && Profile().GetClothInfo(keep_slot))
        UpdateAniForRoleCloth(spine_ani(), keep_slot, Profile().cloth_ids()[keep_slot]);
}

bool GamePlayer::IsPlayerClothChange() {
    return Profile().IsClothInfosChange(role_cloth_infos());
}

bool GamePlayer::IsPlayerClothAllowed() {
    // A top without a bottom, or the reverse, is refused unless a dress is worn.
    return GetRoleClothInfo(kClothDress) || (GetRoleClothInfo(kClothTop) && GetRoleClothInfo(kClothBottom));
}

// A slot that the role has no entry for is empty, and must be saved so.
void GamePlayer::SavePlayerCloth() {
    if (!spine_ani()) return;
    PlayerInfo::ClothInfos worn;
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot)
        worn[slot] = GetRoleClothInfo(slot);
    Profile().UpdateClothInfos(worn);
    Profile().SavePlayerInfo();
    RuntimeInfo::SharedRuntimeInfo()->HanldeDayWork(kDayWorkDress);
}

// --- Make-up

void GamePlayer::ResetPlayerMakeover() {
    if (!spine_ani()) return;
    RuntimeInfo::SharedPropCollection()->MakeoverPropsGoActive();
    // She wears the saved make-up before the two calls below, which are handed her and so meet the
    // restored look.
    WearMakeovers(Profile().makeover_ids());
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Prop(this);
    RuntimeInfo::SharedRoleCollection()->UpdateRoleMakeoverInfo2Monster(this);
}

void GamePlayer::UpdatePlayerMakeover(int makeover_id) {
    if (!spine_ani()) return;
    // The slots are all cleared first, so that one item at a time shows; id 0 stops after this and
    // leaves them cleared.
    for (EMakeoverSubType slot = 0; slot < kMakeoverSlotCount; ++slot)
        ClearRoleTypeMakeoverSkin(slot);
    if (!makeover_id) return;
    // Ids count from 1 and the list from 0: id 5 is entry 4. The row id must be non-zero before
    // static_makeover() is read.
    const MakeoverInfo* makeover = User().GetMakeoverList()->makeover_info(makeover_id - 1);
    if (GAME_CHECK(RowId(makeover)))
        UpdateAniForRoleMakeover(spine_ani(), makeover->static_makeover()->makeover_type(), makeover_id);
}

bool GamePlayer::IsPlayerMakeoverChange() {
    return Profile().IsMakeoverInfosChange(role_makeover_infos());
}

void GamePlayer::SavePlayerMakeover() {
    Profile().UpdateMakeoverInfos(role_makeover_infos());
    Profile().SavePlayerInfo();
}

MakeoverInfo* GamePlayer::GetPlayerComplexionMakeover() {
    return GetRoleMakeoverInfo(kMakeoverBody);
}

bool GamePlayer::IsPlayerComplexionChange() {
    const MakeoverInfo* body = GetPlayerComplexionMakeover();
    // Compares pointers, so the same entry object means no change. Without a body item the answer
    // is false.
    return body && body != Profile().GetMakeoverInfo(kMakeoverBody);
}

void GamePlayer::UpdatePlayerComplexionFromMakeover() {
    if (const MakeoverInfo* body = GetPlayerComplexionMakeover())
        Profile().set_cur_player_complexion_type(body->GetSubTypeIndex());
}

// Between two screens that show her she may still wear what she only tried on; her tone waits for the next.
// The body comes last, for eye shadow and nose follow its tone.
void GamePlayer::UpdatePlayerComplexion() {
    if (!spine_ani() || !spine_ani()->parent()) return;
    for (EMakeoverSubType slot = kMakeoverBrow; slot < kMakeoverSlotCount; ++slot)
        UpdateAniForRoleMakeover(spine_ani(), slot, RowId(GetRoleMakeoverInfo(slot)));
    // Complexion types count from 0 and make-up ids from 1, so type 2 is drawn as id 3.
    UpdateAniForRoleMakeover(spine_ani(), kMakeoverBody, Profile().cur_player_complexion_type() + 1);
    SavePlayerMakeover();
}

// --- Where she is

void GamePlayer::regist_player_fsm() {
    if (player_fsm_) return;
    player_fsm_ = FsmScheduler::SharedFsmScheduler()->AddFsm();
    if (!GAME_CHECK(player_fsm_.get())) return;

    using P = GamePlayer;
    // Indexed by the state id, so the rows must keep the order of State, beginning with kActive; a
    // state added to the enum needs its row at the same place.
    static constexpr StateHandlers<P> kHandlers[] = {
        {&P::player_state_active_enter, &P::player_state_active_exit},
        {&P::player_state_tessaray_enter, &P::player_state_tessaray_exit},
        {&P::player_state_dressself_enter, &P::player_state_dressself_exit},
        {&P::player_state_serveguest_enter, &P::player_state_serveguest_exit},
        {&P::player_state_travel_enter, &P::player_state_travel_exit},
        {&P::player_state_travelactive_enter, &P::player_state_travelactive_exit},
        {&P::player_state_travelstart_enter, &P::player_state_travelstart_exit},
        {&P::player_state_travelcancel_enter, &P::player_state_travelcancel_exit},
        {&P::player_state_travelcheck_enter, &P::player_state_travelcheck_exit},
        {&P::player_state_travelsuccess_enter, &P::player_state_travelsuccess_exit},
        {&P::player_state_travelfaild_enter, &P::player_state_travelfaild_exit},
        {&P::player_state_shopping_enter, &P::player_state_shopping_exit},
        {&P::player_state_makeover_enter, &P::player_state_makeover_exit},
        {&P::player_state_competition_enter, &P::player_state_competition_exit},
    };
    // Switched off until the states have their handlers and the start state is set, so that it
    // does not run half built.
    player_fsm_->set_active(false);
    // Made before the loop because the travel steps are added to it. The loop reaches kTravel as
    // well, and then only fetches its state info instead of adding the state again.
    NestedState* travel = player_fsm_->AddNestedState(kTravel);
    for (int id = kActive; id <= kCompetition; ++id) {
        NestedState* parent = ParentOf(static_cast<State>(id)) == kTravel ? travel : player_fsm_.get();
        StateInfo& info = (id == kTravel ? travel : parent->AddNativeState(id))->state_info();
        info.AddOnEnterInfo(this, kHandlers[id].enter);
        info.AddOnExitInfo(this, kHandlers[id].exit);
    }
    player_fsm_->set_current_state_id(kActive);
    player_fsm_->set_active(true);
}

void GamePlayer::GoState(State state) {
    if (player_fsm_) player_fsm_->GoState(ParentOf(state), state);
}

bool GamePlayer::IsState(State state) const {
    if (!player_fsm_) return false;
    // A travel step is compared with the current step of the nested machine, any other state with
    // that of the outer one.
    const NestedState* parent =
        ParentOf(state) == kTravel ? player_fsm_->FindNestedState(kTravel) : player_fsm_.get();
    return GAME_CHECK(parent) && parent->current_state_id() == state;
}

void GamePlayer::EnterTravel() {
    GoState(kTravel);
    // A travel that stands at its check stays there; otherwise she begins at kTravelActive.
    if (!is_state_travel_check()) GoState(kTravelActive);
}

// --- What her parts do under her name

// clang-format off
void GamePlayer::set_node_tips(Node* bubble) { tips_->set_node_tips(bubble); }
void GamePlayer::StartTips() { tips_->StartTips(); }
void GamePlayer::EndTips() { tips_->EndTips(); }
void GamePlayer::ResetTips() { tips_->ResetTips(); }
void GamePlayer::ShowPlayerTips(EStringId) { tips_->SetVisible(true); }
void GamePlayer::HidePlayerTips() { tips_->SetVisible(false); }
bool GamePlayer::SetDressTips() { return tips_->SetDressTips(); }
bool GamePlayer::SetCourseTips() { return tips_->SetCourseTips(); }
bool GamePlayer::SetDecorateTips() { return tips_->SetDecorateTips(); }
bool GamePlayer::SetManagementTips() { return tips_->SetManagementTips(); }

LevelInfo* GamePlayer::cur_level_info() const { return travel_->level(); }
void GamePlayer::DrawWithoutResult(const Done& draw) { travel_->DrawWithoutResult(draw); }
// Unlike the overload without a level, which moves the states itself, this one hands the level to
// PlayerTravel.
void GamePlayer::EnterTravel(int level_id) { travel_->Enter(level_id); }
void GamePlayer::TravelStart() { travel_->PutOnOutfit(); }
bool GamePlayer::IsTravelClothChange() { return travel_->IsOutfitChanged(); }
void GamePlayer::ResetTravelCloth() { travel_->ResetOutfit(); }
void GamePlayer::TravelComplete() { travel_->Complete(); }
// IsSuccess and IsComplete are static, so they read nothing from travel_.
bool GamePlayer::IsTravelSuccess() const { return PlayerTravel::IsSuccess(); }
bool GamePlayer::IsTravelComplete() const { return PlayerTravel::IsComplete(); }
void GamePlayer::TravelSuccess() { travel_->Pass(); }
void GamePlayer::TravelFaild() { travel_->Fail(); }
void GamePlayer::TravelCancel() { travel_->Cancel(); }
void GamePlayer::TravelReward(Done done) { travel_->Reward(std::move(done)); }
void GamePlayer::TravelEnd() { travel_->End(); }
// clang-format on

bool GamePlayer::TravelClearNum(int level_id, int times, Done done) {
    // Static too: the level and the number of times come from the caller, not from the level that
    // travel_ holds.
    return PlayerTravel::Sweep(level_id, times, std::move(done));
}
