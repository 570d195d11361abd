#pragma once
#include "Implementary/Data/Dynamic/GuestRecordInfo.h"
#include "Implementary/GameObject/ObjectStates.h"
#include "Implementary/GameObject/Role/GameRole.h"

class GameDressMission;
class GameNormalGuest;
class GameSpacialGuest;
class RoleCharacter;

// A customer on her way through one visit. The queue keeps the object and uses it again for the next one. A
// new state answers the queries at once; its handlers run at the next frame.
class GameGuest : public GameRole {
public:
    enum State { kReady, kActive, kServed, kCancel, kCheck, kSuccess, kFaild };

    bool regist_fsm();  // false when she has a machine
    void unregist_fsm() { states_.Remove(); }
    bool InitGuest(EDressMissionType mission_type, EGameRoleType role_type,
                   engine::SkeletonNode* skeleton);  // false without the order

    // Who she is, from the record that she is bound to while she is in the shop.
    virtual EGameGuestType guest_type() const = 0;
    virtual int guest_id() const = 0;  // 0 when unbound
    virtual void set_pos_type(ETessarayGuestPosType place) = 0;
    virtual ETessarayGuestPosType pos_type() const = 0;
    virtual GuestRecordInfo GetGuestRecordInfo() const = 0;
    virtual int GetCharacterId() const = 0;  // what she came in
    virtual bool ExistMission(int mission_id) const { return false; }
    GameNormalGuest* normal_guest();  // null for the other kind
    GameSpacialGuest* spacial_guest();
    EGameGuestType GetGuestType() const { return guest_type(); }
    GameDressMission* current_mission() const { return mission_; }  // her order, null without one

    // Coming and going. A customer who could not come stays ready.
    virtual void AppearGuest();
    virtual void ActiveGuestForRecord(int management_id) {}
    virtual void ActiveGuest(int management_id, bool restart) {}
    virtual void Leave();
    void GoReady();
    void GoActive();

    bool is_on_ready() const { return states_.IsOn(kReady); }
    bool is_on_active() const { return states_.IsOn(kActive); }
    bool is_on_served() const { return states_.IsOn(kServed); }
    bool is_on_check() const { return states_.IsOn(kCheck); }
    bool is_on_success() const { return states_.IsOn(kSuccess); }
    bool is_on_faild() const { return states_.IsOn(kFaild); }
    bool IsActiveGuest() const { return !is_on_ready(); }  // in the shop
    bool IsServeGuest() const { return is_on_served(); }
    bool IsGuestAppear() const { return is_on_active() && node(); }

    // The service. Each step is false, and does nothing, outside its state.
    bool ServeGuest();
    bool ServeStart();     // on the stage
    bool ServeComplete();  // curtain, close-up and pose, then the result; false too while that runs
    bool ServeCancel();
    bool ServeSuccess();
    bool ServeFaild();
    bool IsServeComplete() const;
    bool IsServeSuccess() const;
    int GetStamps() const;  // that her stars bring
    void Book();            // all that they bring, once: when they show, or else with her success
    bool IsGuestClothChange() const;
    void ResetGuestCloth();
    void HandleGuestDefaultDressupLogic() {}

    bool OnTouch(engine::Vec2 world) const;
    void set_node_tips(engine::Node* node) { node_tips_ = node; }
    void ShowGuestTips(EStringId id);
    void HideGuestTips();

    bool ExistFsmEvent(int event_id) const;
    void HandleFsmEvent(int event_id);

    void CopyFrom(engine::Ref* other) override;

protected:
    virtual void BookSuccess();

    virtual void state_ready_enter(BaseState* state) {}
    virtual void state_ready_exit(BaseState* state) {}
    virtual void state_active_enter(BaseState* state) { Active(); }
    virtual void state_active_exit(BaseState* state) {}
    virtual void state_served_enter(BaseState* state) {}
    virtual void state_served_exit(BaseState* state) {}
    virtual void state_cancel_enter(BaseState* state);
    virtual void state_cancel_exit(BaseState* state) {}
    virtual void state_check_enter(BaseState* state);
    virtual void state_check_exit(BaseState* state) {}
    virtual void state_success_enter(BaseState* state);
    virtual void state_success_exit(BaseState* state) {}
    virtual void state_faild_enter(BaseState* state);
    virtual void state_faild_exit(BaseState* state) {}

private:
    enum class Presentation { kNone, kCloseup, kPose };

    const RoleCharacter* OwnOutfit() const;
    bool Step(State from, State to);

    // The presentation of the finished outfit, in its order.
    Callback Then(void (GameGuest::*step)());
    void After(float seconds, void (GameGuest::*step)());
    void OpenCloseup();
    void Cheer();
    void EndCloseup();
    void Pose();
    void EndPose();
    void GoCheck() { Step(kServed, kCheck); }

    engine::Weak<GameDressMission> mission_;  // of the dress-mission collection
    ObjectStates states_;
    engine::Weak<engine::Node> node_tips_;
    Presentation presentation_ = Presentation::kNone;  // from the menu's OK until she is served anew
    bool is_booked_ = false;                           // likewise
};
