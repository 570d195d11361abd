/*
 * Takes a customer through one visit as a state machine: active in the shop, served, checked, then
 * success or failure. InitGuest gives her an order, from which her stars and stamps are read, and
 * Leave gives it back. ServeGuest opens the service, and ServeComplete starts a chain of
 * callbacks, curtain, close-up, pose and delay, whose last step moves her to the check; there the
 * result view is entered and a successful order is booked. mission_, presentation_ and is_booked_
 * carry the visit, and ServeGuest resets the last two.
 */
#include "Implementary/GameObject/Role/GameGuest.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/RoleInfo.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Role/GameNormalGuest.h"
#include "Implementary/GameObject/Role/GameSpacialGuest.h"
#include "Implementary/GameObject/Role/OutfitReset.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameResult.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

// Seconds, counted in turn from the opening of the close-up, from its end, and from the end of the
// pose.
constexpr float kCheerDelay = 0.5f, kPoseDelay = 0.1f, kResultDelay = 1.5f;
constexpr int kMostStars = 3, kSpecialStampFactor = 3;

}  // namespace

bool GameGuest::regist_fsm() {
    // The pairs carry no state id, so their place in the list has to follow the order of State.
    // Pointers to virtual methods call the override of the actual customer, so a subclass need not
    // register its own.
    return states_.Add<GameGuest>(this, {
                                            {&GameGuest::state_ready_enter, &GameGuest::state_ready_exit},
                                            {&GameGuest::state_active_enter, &GameGuest::state_active_exit},
                                            {&GameGuest::state_served_enter, &GameGuest::state_served_exit},
                                            {&GameGuest::state_cancel_enter, &GameGuest::state_cancel_exit},
                                            {&GameGuest::state_check_enter, &GameGuest::state_check_exit},
                                            {&GameGuest::state_success_enter, &GameGuest::state_success_exit},
                                            {&GameGuest::state_faild_enter, &GameGuest::state_faild_exit},
                                        });
}

bool GameGuest::InitGuest(EDressMissionType mission_type, EGameRoleType role_type,
                          engine::SkeletonNode* skeleton) {
    // A negative type asks for no order, and the method then ends before InitRole, leaving the
    // role as it was.
    mission_ = mission_type >= 0 ? Orders().AddMission(mission_type) : nullptr;
    if (!GAME_CHECK(current_mission())) return false;
    mission_->set_cur_mission_objective(0);
    InitRole(role_type, skeleton);
    return true;
}

GameNormalGuest* GameGuest::normal_guest() {
    return dynamic_cast<GameNormalGuest*>(this);
}

GameSpacialGuest* GameGuest::spacial_guest() {
    return dynamic_cast<GameSpacialGuest*>(this);
}

void GameGuest::AppearGuest() {
    if (is_on_active() || is_on_served() || is_on_check()) SetVisible(true);
}

void GameGuest::Leave() {
    // mission_ is emptied first, so a second Leave finds nothing to remove. The collection lets go
    // of its current mission before the order is removed.
    if (GameDressMission* order = std::exchange(mission_, nullptr)) {
        Orders().set_current_game_mission(nullptr);
        Orders().RemoveMission(order);
    }
    GoReady();
    Clear();
}

void GameGuest::GoReady() {
    is_on_ready() ? Ready() : states_.Go(kReady);
}

void GameGuest::GoActive() {
    is_on_active() ? Active() : states_.Go(kActive);
}

// Refuses a move from any state but the expected one, which keeps a late or repeated call from
// pushing her on twice.
bool GameGuest::Step(State from, State to) {
    if (!states_.IsOn(from)) return false;
    states_.Go(to);
    return true;
}

bool GameGuest::ServeGuest() {
    if (!Step(kActive, kServed)) return false;
    // Steps left from an earlier presentation see kNone and do nothing, and the new service may be
    // booked once more.
    presentation_ = Presentation::kNone;
    is_booked_ = false;
    Orders().set_current_game_mission(mission_);
    return true;
}

bool GameGuest::ServeStart() {
    if (!is_on_served() || !GAME_CHECK(current_mission())) return false;
    presentation_ = Presentation::kNone;
    ShowOutfitInCells(*this, true);
    if (mission_->IsNormalMission()) HandleGuestDefaultDressupLogic();
    RoleOnDressUp();
    return true;
}

bool GameGuest::ServeComplete() {
    // A value other than kNone means that the presentation already runs, so a second call is
    // refused. The stage is looked up before the mark is set, so that a missing one leaves her
    // free to try again.
    if (!is_on_served() || presentation_ != Presentation::kNone) return false;
    auto* stage = FindView<GameContent>(kViewContent);
    if (!GAME_CHECK(stage)) return false;
    presentation_ = Presentation::kCloseup;
    stage->TriggerCurtain(Then(&GameGuest::OpenCloseup));
    return true;
}

// A step that comes after her service has ended or begun anew is dropped.
GameRole::Callback GameGuest::Then(void (GameGuest::*step)()) {
    // The callback may outlive her, so it holds her weakly and tests that before anything else.
    return [self = engine::Weak(this), step] {
        if (self && self->is_on_served() && self->presentation_ != Presentation::kNone) (self.get()->*step)();
    };
}

void GameGuest::After(float seconds, void (GameGuest::*step)()) {
    Common::SharedActionCollection()->DelayTimeFunc(node(), seconds, engine::Call(Then(step)));
}

void GameGuest::OpenCloseup() {
    After(kCheerDelay, &GameGuest::Cheer);
    if (auto* stage = RequiredView<GameContent>(kViewContent))
        stage->OpenCloseupShot(Then(&GameGuest::EndCloseup));
}

// After a very short close-up it would cut the pose short, for whose end the result waits.
void GameGuest::Cheer() {
    // With a close-up of 0.2 s, EndCloseup sets kPose at 0.2, the pose starts at 0.3, and the
    // cheer due at 0.5 is skipped.
    if (presentation_ == Presentation::kCloseup) RoleOnHappy();
}

void GameGuest::EndCloseup() {
    presentation_ = Presentation::kPose;
    After(kPoseDelay, &GameGuest::Pose);
}

void GameGuest::Pose() {
    // Only a successful order updates the magazine and tells the stage; the pose is struck either
    // way, since its end leads on to the result.
    if (IsServeSuccess()) {
        RuntimeInfo::SharedRuntimeInfo()->UpdateMagazine();
        if (auto* stage = RequiredView<GameContent>(kViewContent)) stage->DressCompleteForGuest();
    }
    RoleOnPose(Then(&GameGuest::EndPose));
}

void GameGuest::EndPose() {
    After(kResultDelay, &GameGuest::GoCheck);
}

bool GameGuest::ServeCancel() {
    states_.Go(kCancel);
    return true;
}

bool GameGuest::ServeSuccess() {
    return Step(kCheck, kSuccess);
}

bool GameGuest::ServeFaild() {
    return Step(kCheck, kFaild);
}

bool GameGuest::IsServeComplete() const {
    return mission_ && mission_->IsMissionComplete();
}

bool GameGuest::IsServeSuccess() const {
    return mission_ && mission_->IsMissionSuccess();
}

// Without a star she pays nothing, not even coins.
int GameGuest::GetStamps() const {
    const int stars = mission_ ? mission_->GetStarsNum() : 0;
    // Two stars bring 2 stamps from a regular customer and 6 from a special one.
    return guest_type() == kGuestSpacial ? stars * kSpecialStampFactor : stars;
}

void GameGuest::Book() {
    // The flag is set before the booking runs, so a second call does nothing until ServeGuest
    // clears it.
    if (!std::exchange(is_booked_, true)) BookSuccess();
}

void GameGuest::BookSuccess() {
    RuntimeInfo* runtime = RuntimeInfo::SharedRuntimeInfo();
    // Zero stamps skip only the prepayment; the record, the day's work and the achievement are
    // still counted.
    if (const int stamps = GetStamps(); stamps > 0)
        RuntimeInfo::SharedEconomyManager()->PrepayCurGuest(stamps);
    const GuestRecordInfo record = GetGuestRecordInfo();
    GuestRecords().ServeGuestSuccess(record.guest_type, record.guest_id);
    runtime->CountDayWork(kDayWorkServe);
    if (mission_ && mission_->GetStarsNum() == kMostStars) runtime->CountDayWork(kDayWorkPerfectService);
    runtime->CountAchievement(kAchievementGuests, 1);
}

const RoleCharacter* GameGuest::OwnOutfit() const {
    return RoleCharacterTbl::SharedRoleCharacterTbl()->static_role_character(GetCharacterId());
}

bool GameGuest::IsGuestClothChange() const {
    const RoleCharacter* outfit = OwnOutfit();
    return GAME_CHECK(outfit) && mission_ && IsOutfitChanged(outfit->cloth_ids(), *mission_);
}

void GameGuest::ResetGuestCloth() {
    const RoleCharacter* outfit = OwnOutfit();
    // Both checks come before the first change, so that clothes and order are reset together or
    // not at all.
    if (!GAME_CHECK(outfit) || !GAME_CHECK(current_mission())) return;
    ResetOutfit(*this, outfit->cloth_ids(), true);
    mission_->ResetMission();
    if (mission_->IsNormalMission()) HandleGuestDefaultDressupLogic();
    ResetDressMenu();
}

bool GameGuest::OnTouch(engine::Vec2 world) const {
    return touchable() && SelectBoundingBox(world) == kRoleBoxCollision;
}

void GameGuest::ShowGuestTips(EStringId) {
    if (node_tips_) node_tips_->SetVisible(true);
}

void GameGuest::HideGuestTips() {
    if (node_tips_) node_tips_->SetVisible(false);
}

bool GameGuest::ExistFsmEvent(int event_id) const {
    // Each test guards the next: static_role() is read only once there is a role info with a row.
    return role_info() && role_info()->has_row() && role_info()->static_role()->ExistEventId(event_id);
}

void GameGuest::HandleFsmEvent(int event_id) {
    if (states_.fsm()) states_.fsm()->HandleEvent(event_id);
}

void GameGuest::CopyFrom(engine::Ref* other) {
    GameRole::CopyFrom(other);
    GAME_CHECK(dynamic_cast<GameGuest*>(other));
}

void GameGuest::state_cancel_enter(BaseState*) {
    Guests().GuestServeCancelCallBack();
}

void GameGuest::state_check_enter(BaseState*) {
    auto* result = FindView<GameResult>(kViewResult);
    if (GAME_CHECK(result)) result->EnterResult();
    if (IsServeSuccess()) Book();
}

void GameGuest::state_success_enter(BaseState*) {
    Guests().GuestServeSuccessCallBack();
}

void GameGuest::state_faild_enter(BaseState*) {
    Guests().GuestServeFaildCallBack();
}
