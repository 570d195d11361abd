/*
 * Runs a guest from a management record: binding finds the record, InitGuest() gives her its
 * order, and the room, when it is the screen shown, gives her a place to stand. Entering and
 * leaving the screen can happen while an order is open, so the record outlasts the skeleton, which
 * is carried over or built anew. Leaving ends the binding.
 */
#include "Implementary/GameObject/Role/GuestOfRecord.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kScale = 0.35f;
constexpr ECourseGradeType kBudgetCourse = 0;

// Null on every other screen.
GameTessaray* ShownRoom(engine::Caller caller = {}) {
    if (ScreenManager::SharedSceneManager()->current_scene_id() != kScreenTessaray) return nullptr;
    return RequiredView<GameTessaray>(kViewTessaray, caller);
}

int BudgetBonus() {
    const CourseGradeInfo* course =
        UserInfo::SharedUserInfo()->GetCourseGradeList()->course_grade_info(kBudgetCourse);
    return course ? course->GetFunctionAttribute() : 0;
}

}  // namespace

template <class Info>
void GuestOfRecord<Info>::set_pos_type(ETessarayGuestPosType place) {
    if (info_) info_->set_pos_type(place);
}

template <class Info>
ETessarayGuestPosType GuestOfRecord<Info>::pos_type() const {
    return info_ ? info_->pos_type() : kGuestNowhere;
}

template <class Info>
GuestRecordInfo GuestOfRecord<Info>::GetGuestRecordInfo() const {
    return {guest_type(), guest_id(), info_ ? info_->cur_mission_index() : -1, pos_type()};
}

template <class Info>
int GuestOfRecord<Info>::GetCharacterId() const {
    return info_ ? info_->GetCharacterId() : 0;
}

template <class Info>
bool GuestOfRecord<Info>::ExistMission(int mission_id) const {
    return info_ && info_->ExistMission(mission_id);
}

template <class Info>
bool GuestOfRecord<Info>::Bind(int management_id) {
    // Management ids count from 1 and records from 0: id 3 binds record 2 and sets type_ to 2.
    // Without a record type_ is -1.
    info_ = FindRecord(management_id - 1);
    type_ = info_ ? management_id - 1 : -1;
    return info_;
}

template <class Info>
void GuestOfRecord<Info>::Unbind() {
    // The place is given up while info_ is still set, because set_pos_type() writes through it and
    // does nothing afterwards.
    set_pos_type(kGuestNowhere);
    info_ = nullptr;
    type_ = -1;
}

template <class Info>
void GuestOfRecord<Info>::ActiveGuestForRecord(int management_id) {
    if (!GAME_CHECK(Bind(management_id))) return;
    if (!InitGuest(info_->GetMissionId() - 1, kRoleTypeGuest, nullptr)) return Unbind();
    GoActive();
}

// The order comes before the place: one who has none takes no place.
template <class Info>
void GuestOfRecord<Info>::ActiveGuest(int management_id, bool) {
    // The state is tested before Bind(), so a guest who is already busy keeps the record she has.
    if (!is_on_ready() || !GAME_CHECK(Bind(management_id))) return;
    if (!InitGuest(TakeMissionId() - 1, kRoleTypeGuest, nullptr)) return Unbind();
    GameTessaray* room = ShownRoom();
    engine::Node* place = room ? room->GuestComing(guest_type(), management_id, this) : nullptr;
    // StandIn() has bound a new skeleton since InitGuest(), so she is made ready again before she
    // goes active.
    if (place && StandIn(place)) Ready();
    GoActive();
    if (room) room->RefreshComingGuest(place, this);
}

template <class Info>
void GuestOfRecord<Info>::AppearGuest() {
    GameGuest::AppearGuest();
    if (!is_on_active() && !is_on_served() && !is_on_check()) return;
    GameTessaray* room = ShownRoom();
    if (!room) return;
    engine::Node* place = room->GuestComing(guest_type(), guest_id(), this);
    if (place && MigrateNodeEnter(place, {})) {
        node()->SetScale(kScale);
        TakeTips(place);
    } else if (place) {
        // No node could be moved in, so she gets a new skeleton in the same place.
        StandIn(place);
    }
    room->RefreshComingGuest(place, this);
}

// In her own clothes.
template <class Info>
bool GuestOfRecord<Info>::StandIn(engine::Node* place, engine::Caller caller) {
    engine::SkeletonNode* skeleton = CreateSpineAniForCharacter(GetCharacterId(), place, false);
    if (!caller.Check(skeleton)) return false;
    // Only the middle place shows her unmirrored; elsewhere x is -0.35. The place must therefore
    // be settled before this runs, and both callers ask GuestComing() first.
    skeleton->SetScale(pos_type() == kGuestMiddle ? kScale : -kScale, kScale);
    InitSpineObj(skeleton, true);
    TakeTips(place);
    return true;
}

template <class Info>
void GuestOfRecord<Info>::TakeTips(engine::Node* place) {
    // The bubble belongs to the place and not to her, so it is looked up again at each new place.
    set_node_tips(place->ChildByName("Image_tips"));
    HideGuestTips();
}

template <class Info>
void GuestOfRecord<Info>::Leave() {
    GameGuest::Leave();
    Unbind();
}

template <class Info>
void GuestOfRecord<Info>::state_served_enter(BaseState* state) {
    GameGuest::state_served_enter(state);
    // The course bonus is added to the record's objective: 500 with a bonus of 50 starts the
    // mission at 550. Without that course the bonus is 0.
    if (current_mission() && info_)
        current_mission()->ActiveMission(kDressModeGuest, info_->GetMissionObjective() + BudgetBonus());
}

// The bodies above are visible only in this file, so each record type needs its own line here, or
// its guests won't link.
template class GuestOfRecord<ManagementInfo>;
template class GuestOfRecord<SpacialManagementInfo>;
