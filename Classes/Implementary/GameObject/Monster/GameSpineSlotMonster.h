#pragma once
#include <string>
#include <vector>

#include "Implementary/GameObject/Monster/GameMonster.h"

// One clothing or make-up slot of the dressed skeleton, which all these parts share. As the target of a tool
// it makes an attachment appear.
class GameSpineSlotMonster : public GameMonster {
public:
    static GameSpineSlotMonster* Create();

    // With the part's current item: changes the skeleton, records it for the play mode and tells the view.
    void DressupForCloth();
    void DressdownForCloth();
    void DressupForMakeover();
    void DressdownForMakeover();
    void ChangeMakeoverOffset(int tone);

    const std::string& slot_name() const { return slot_name_; }
    void RefreshSlot();  // until then the part has no slot
    void Appear(int index);
    void Disappear();
    bool IsAppear() const;
    bool IsAppear(int index) const;
    bool IsAttachmentSelect() const;
    void GetAttachmentIds(std::vector<int>& string_ids) const;  // appends
    int GetAttachmentSize() const;                              // one more than there are
    void ReplaceSkin(ETextureId id);
    void ReplaceSkin(const std::string& file);
    void HandleActiveByAssignedRole() {}

    engine::Vec2 GetWorldPos() const override;
    engine::Vec2 GetWorldPosAR() const override { return GetWorldPos(); }
    engine::Rect GetObjAreaInWorld() const override;
    bool OnCollision(GamePositiveObject* dragged) override;
    bool OnActionMoment() override;
    bool OnHitMoment() override;
    using GameMonster::OnHitEvent;
    void OnHitEvent(const std::string& event) override;
    bool OnDoneMoment() override { return false; }  // what has appeared stays
    bool IsMonsterStateComplete(GameProp* prop) override { return IsAppear(); }
    bool register_fsm() override;

private:
    void monster_dressup(int event_id);
    void monster_dressdown(int event_id);

    bool IsWearing() const { return current_item_id() > 0; }
    bool HasSlot() const;
    bool HasAttachment(int index) const;
    std::string AttachmentName(int index) const;
    void PlayAppearEffect();

    std::string slot_name_;
};
