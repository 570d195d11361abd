#pragma once
#include <array>
#include <functional>
#include <memory>
#include <vector>

#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Play/GameView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

class GameGuest;
class GameObject;
struct RoomSubjects;

// The room of the player's shop, wider than the screen, and the buttons and panels above it. A front: its
// subjects are the classes in Tessaray/. Every visit starts with a new one.
class GameTessaray : public GameView {
public:
    explicit GameTessaray(EViewId id);
    ~GameTessaray() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // Touches on the characters. Once one of them is chosen the screen is about to change, and the room takes
    // no more. The room never claims a touch.
    bool onTouchBegan(const engine::Touch& touch);
    void onTouchMoved(const engine::Touch& touch) {}
    void onTouchEnded(const engine::Touch& touch) {}
    void onTouchCancelled(const engine::Touch& touch) {}
    void TouchPlayer();
    void TouchGuest(GameGuest* guest);
    bool is_select_guset() const { return is_select_guset_; }
    void set_is_select_guset(bool selected) { is_select_guset_ = selected; }

    // Who is in the room. GuestComing gives the customer a place and answers with its node; null when all
    // three are taken.
    engine::Node* GuestComing(EGameGuestType kind, int id, GameGuest* guest);
    void RefreshComingGuest(engine::Node* place, GameGuest* guest);
    void RefreshGuest();
    void RefreshGuestTime();
    void RefreshPlayer();
    void SetGuestUISign(ETessarayGuestPosType place, bool on);
    void ShowNodeRoles();
    void HideNodeRoles();

    // What a customer wishes.
    void EnterGuestTips(GameGuest* guest, Callback accept, Callback refuse);
    void ExitGuestTips();
    void RefreshGuestTips(GameGuest* guest, Callback accept, Callback refuse);

    // How the current customer's visit ends.
    bool CheckCurGuestResult();  // true when she is back from the play screen
    void GuestServedSuccess();
    void GusstServedFaild();
    void GuestServedCancel();
    void GuestGetReward(Callback done);
    void GuestLeave();
    void RefreshPackage(const std::vector<int>& cloth_ids, Callback done);

    // Her photo, and the magazine that shows the last one kept.
    void EnterSave(std::function<void(bool kept)> answered);
    void ExitSave();
    void RefreshSavePhoto();
    void RefreshMagazine();

    // Summons, offered while the room is empty.
    bool CheckSummonInfo();  // true when it is
    void EnterSummonMenu();
    void ExitSummonMenu();
    void RefreshSummonMenu();

    // The day's turnover.
    void EnterTurnoverTips(Callback done);
    void ExitTurnoverTips();
    void RefreshTurnoverTips();
    void EnterTurnoverMenu(Callback done);
    void ExitTurnoverMenu();
    void RefreshTurnoverMenu();
    void HandleGetTurnoverReward(EDayTurnoverType tier, Callback opened, Callback paid);
    bool IsTurnoverChestOpening() const;

    // Decorations, and the grade that they lead to.
    void EnterDecoration(Callback done);
    void ExitDecoration(Callback done);
    void RefreshDecorationMenu();
    void OnDecorationSelect(engine::Widget& entry, engine::TouchPhase phase);
    void RefreshSurrounding();
    void EnterTessarayInfoMenu();
    void ExitTessarayInfoMenu();
    void RefreshTessarayInfoMenu();
    void RefreshStamps(Callback done);
    void EnterTessarayLevelMenu();
    void ExitTessarayLevelMenu();
    void RefreshTessarayLevelMenu();
    void RefreshTessarayLevelUp();
    void EnterGradeTranslate(int grade, int next_grade, Callback done);  // done at a touch on the new sign
    void ExitGradeTranslate();

    void RefreshRegularGift();
    void RefreshRegularGiftTime();

    // The camera. Each move calls back half a second after its start.
    void MoveToPlayer(Callback done);
    void MoveToRolePos(ETessarayGuestPosType place, Callback done);
    void MoveToDecorationPos(EDecorateType type, Callback done);
    void MoveToMagazinePos(bool sparkle, Callback done);

    // The room's own lock, and the heads-up display's with it. Not counted.
    void LockUI();
    void UnlockUI();
    bool IsLockUI() const;
    bool QuitUI();  // true when a menu was open
    void ShowUI();
    void HideUI();
    void RefreshLayout();  // makes place for a banner

    bool CheckSystemTutor();  // true when a tutorial or its story has begun

    engine::Node* GetFirstDecoration() const;
    engine::Node* GetFirstTurnoverReward() const;
    engine::Node* GetMagazine() const;
    engine::Node* GetDoor() const;
    GameObject& img_guest_tips();
    GameObject& img_menu_turnover();
    GameObject& node_decoration();
    engine::Widget* img_decoration() const { return nodes_.decoration_button; }
    engine::Widget* img_tessaray_info() const { return nodes_.info_button; }
    engine::Widget* img_menu_tessaray_info_icon() const { return nodes_.info_sign; }
    engine::Widget* img_turnover() const { return nodes_.turnover_button; }
    engine::Widget* img_turnover_reward() const { return nodes_.turnover_reward; }
    engine::Widget* menu_turnover() const { return nodes_.turnover_menu; }
    engine::Widget* menu_tessaray_info() const { return nodes_.info_menu; }
    engine::Widget* menu_tessaray_level() const { return nodes_.grade_menu; }

    void show_node_player() { SetShown(nodes_.player, true); }
    void show_ani_gift() { SetShown(nodes_.gift, true); }
    void hide_ani_gift() { SetShown(nodes_.gift, false); }
    bool is_show_ani_gift() const { return IsShown(nodes_.gift); }
    void show_text_gift_time() { SetShown(nodes_.gift_time, true); }
    void hide_text_gift_time() { SetShown(nodes_.gift_time, false); }
    void show_img_summon() { SetShown(nodes_.summon_button, true); }
    void hide_img_summon() { SetShown(nodes_.summon_button, false); }
    void show_img_summon_bg() { SetShown(nodes_.summon_menu, true); }
    void hide_img_summon_bg() { SetShown(nodes_.summon_menu, false); }
    bool is_show_img_summon_bg() const { return IsShown(nodes_.summon_menu); }
    void hide_node_decoration() { SetShown(nodes_.decoration_menu, false); }
    bool is_show_node_decoration() const { return IsShown(nodes_.decoration_menu); }
    void show_img_decoration() { SetShown(nodes_.decoration_button, true); }
    void hide_img_decoration() { SetShown(nodes_.decoration_button, false); }
    void show_img_tessaray_info() { SetShown(nodes_.info_button, true); }
    void hide_img_tessaray_info() { SetShown(nodes_.info_button, false); }
    bool is_show_img_tessaray_info() const { return IsShown(nodes_.info_button); }
    void show_img_guest_time() { SetShown(nodes_.guest_time, true); }
    void hide_img_guest_time() { SetShown(nodes_.guest_time, false); }
    void show_img_guest_tips() { SetShown(nodes_.wishes, true); }
    void hide_img_guest_tips() { SetShown(nodes_.wishes, false); }
    bool is_show_img_guest_tips() const { return IsShown(nodes_.wishes); }
    void show_img_turnover() { SetShown(nodes_.turnover_button, true); }
    void hide_img_turnover() { SetShown(nodes_.turnover_button, false); }
    void show_effect_turnover_tips() { SetShown(nodes_.turnover_glow, true); }
    void hide_effect_turnover_tips() { SetShown(nodes_.turnover_glow, false); }
    void show_clip_turnover() { SetShown(nodes_.turnover_clip, true); }
    void hide_clip_turnover() { SetShown(nodes_.turnover_clip, false); }
    bool is_show_clip_turnover() const { return IsShown(nodes_.turnover_clip); }
    void show_menu_turnover() { SetShown(nodes_.turnover_menu, true); }
    void hide_menu_turnover() { SetShown(nodes_.turnover_menu, false); }
    bool is_show_menu_turnover() const { return IsShown(nodes_.turnover_menu); }
    void show_menu_tessaray_info() { SetShown(nodes_.info_menu, true); }
    void hide_menu_tessaray_info() { SetShown(nodes_.info_menu, false); }
    bool is_show_menu_tessaray_info() const { return IsShown(nodes_.info_menu); }
    void show_menu_tessaray_level() { SetShown(nodes_.grade_menu, true); }
    void hide_menu_tessaray_level() { SetShown(nodes_.grade_menu, false); }
    bool is_show_menu_tessaray_level() const { return IsShown(nodes_.grade_menu); }
    void show_package() { SetShown(nodes_.package, true); }
    void hide_package() { SetShown(nodes_.package, false); }
    void show_tessaray_translate() { SetShown(nodes_.grade_change, true); }
    void hide_tessaray_translate() { SetShown(nodes_.grade_change, false); }
    void show_ani_tessaray_levelup() { SetShown(nodes_.grade_up, true); }
    void hide_ani_tessaray_levelup() { SetShown(nodes_.grade_up, false); }
    void show_img_sign_pos0() { SetShown(nodes_.signs[0], true); }
    void hide_img_sign_pos0() { SetShown(nodes_.signs[0], false); }
    void show_img_sign_pos1() { SetShown(nodes_.signs[1], true); }
    void hide_img_sign_pos1() { SetShown(nodes_.signs[1], false); }
    void show_img_sign_pos2() { SetShown(nodes_.signs[2], true); }
    void hide_img_sign_pos2() { SetShown(nodes_.signs[2], false); }
    void show_img_sign_pos3() { SetShown(nodes_.signs[3], true); }
    void hide_img_sign_pos3() { SetShown(nodes_.signs[3], false); }
    void show_node_save() { SetShown(nodes_.photo, true); }
    void hide_node_save() { SetShown(nodes_.photo, false); }

private:
    // What the accessors reach. Owned by the layout, driven by the subjects.
    struct Nodes {
        engine::Node *player, *guest_time, *wishes, *package, *photo, *gift, *gift_time;
        engine::Node *summon_button, *summon_menu, *decoration_menu, *grade_change, *grade_up;
        engine::Node *turnover_glow, *turnover_clip;
        engine::Widget *turnover_button, *turnover_reward, *turnover_menu;
        engine::Widget *decoration_button, *info_button, *info_menu, *info_sign, *grade_menu;
        std::array<engine::Widget*, 4> signs;  // the player's, then those of the places
    };

    void CollectNodes();
    void ListenToTouches(engine::Node* floor);
    void HideUntaughtButtons();
    void Settle();
    void SetLocked(bool locked);

    std::unique_ptr<RoomSubjects> subjects_;  // made by InitView
    Nodes nodes_{};
    bool is_select_guset_ = false;
};
