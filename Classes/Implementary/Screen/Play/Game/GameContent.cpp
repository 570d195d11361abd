/*
 * Sets the stage of the play screen: room, music, the character being dressed and the effects
 * round her. RefreshData branches by play mode, and Model() tells from the mode and the order who
 * she is. A level brings her on at once through RefreshMission, while a guest who doesn't come
 * back from the shop waits for her story. The characters belong to the shared collections and only
 * visit the stage node, which is why Close and the replay send them off it.
 */
#include "Implementary/Screen/Play/Game/GameContent.h"

#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/GameTourist.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr EAudioId kMusicDressing = 500, kMusicLevel = 402, kSoundComplete = 505;
constexpr ETextureId kOwnRoom = 4, kFittingRoom = 5;
constexpr EAniId kAniComplete = 221, kAniComplete2 = 222, kAniCompleteS = 224;
constexpr float kRoleScale = 0.55f;
constexpr Vec2 kStepAside{-85, 0};
constexpr float kStoryZoom = 1.3f, kZoomTime = 0.5f;
constexpr int kSparkleZ = 10000;
// Indexed by the clothing slot, so slot 5 has its sparkle at 440. If the slot count grows without
// a new entry here, the added slot silently gets height 0.
constexpr float kSparkleHeights[kClothSlotCount] = {720, 560, 400, 440, 40,  440,
                                                    740, 720, 620, 150, 720, 560};

// Who is being dressed.
GameRole* Model() {
    // Free dressing has no order, and asking for one would fail a check.
    if (PlayMode() == kPlayFreedom) return RequiredPlayer();
    const GameDressMission* order = Dressing::order();
    if (!order) return nullptr;
    if (order->mission_mode_type() == kDressModeGuest) return Dressing::guest();
    // An order of another kind than guest or level has nobody on the stage, and callers must cope
    // with null.
    return order->mission_mode_type() == kDressModeLevel ? RequiredPlayer() : nullptr;
}

}  // namespace

void GameContent::InitView(Node* root) {
    GameView::InitView(root);
    auto* background = GetChild<ImageBox>(root, "Image_bg");
    // The fitting comes before InitObj because the zooms later work from the initial scale.
    FitResolution::SharedFitResolution()->FitNodeResolutionScale(background);
    img_bg_.InitObj(background, true);
    node_role_.InitObj(GetChild<Node>(root, "Node_role"), true);
    ani_complete_.InitAniObj(GetChild<Armature>(root, "ani_complete"), true);
    ani_complete2_.InitAniObj(GetChild<Armature>(root, "ani_complete2"), true);
    ani_complete_add_.InitAniObj(GetChild<Armature>(root, "ani_complete_add"), true);
    closeup_.Init(root);
    // The curtain is given the role's node, so node_role_ has to be set up first.
    ani_curtain_.Init(GetChild<Node>(root, "Node_curtain"), node_role_.node());
    regist_fsm();
}

void GameContent::RefreshData() {
    hide_ani_complete();
    hide_ani_complete2();
    hide_ani_complete3();
    // Hidden directly, because hide_ani_complete3 belongs to the closeup and not to this armature.
    ani_complete_add_.SetVisible(false);
    hide_ani_curtain();
    switch (PlayMode()) {
        case kPlayFreedom:
            return RefreshFreeDressing();
        case kPlayGuest:
            return RefreshGuest();
        case kPlayLevel:
            return RefreshLevel();
    }
}

void GameContent::Open() {
    const auto put_away = [] {
        // The menu is looked up when the tap comes and not when the listener is made, so no
        // pointer to another view is kept.
        auto* menu = RequiredView<GameMenu>(kViewMenu);
        if (!menu) return;
        menu->ExitSubMenu(true);
        menu->ExitMissionTips();
    };
    AddTouchListenerNormal(img_bg_.widget_node(), put_away, true, kNoSound, 0);
}

void GameContent::Close() {
    GameView::Close();
    RoleCollection* roles = RuntimeInfo::SharedRoleCollection();
    roles->management_collection()->ClearGuestsAni(true);
    // The player lives on in the shared collection, so she has to leave this layout's node before
    // the layout goes.
    if (GamePlayer* player = RequiredPlayer()) player->MigrateNodeExit();
    if (GAME_CHECK(roles->game_tourist())) roles->game_tourist()->Clear();
    ReleaseModelParts();
}

void GameContent::Dispose() {
    DressingView::Dispose();
    closeup_.End();
}

void GameContent::RefreshMission() {
    GameDressMission* order = Dressing::order();
    // Without an order Model() isn't asked, so the same check doesn't fail twice.
    GameRole* model = order ? Model() : nullptr;
    if (!model) return;
    // The order gets her skeleton only if she has really come on the stage; the rest goes on
    // either way.
    if (BringOnStage(*model)) order->InitSpineObj(model->spine_ani(), true);
    RefreshMonster();

    const bool for_guest = order->mission_mode_type() == kDressModeGuest;
    // In a mode with an order, Model() has just returned this same guest or player, so neither
    // pointer is tested again.
    if (for_guest)
        Dressing::guest()->ServeStart();
    else
        RequiredPlayer()->TravelStart();
    // Back from the clothes shop she wears again what had been chosen for her.
    if (Dressing::appointment() == (for_guest ? kAppointPlayCustomer : kAppointPlayLevel))
        RunLater(order, 0, [order] { order->UpdateMissionClothForCurRole(); });
}

void GameContent::RefreshMonster() {
    if (const GameRole* model = Model()) BindModelParts(AllSlots(), model->spine_ani());
}

void GameContent::DressUp(EClothSubType slot) {
    auto* sparkle = GetChild<ParticleSystem>(node_role_.node(), "Particle_effect");
    if (!sparkle) return;
    sparkle->SetZ(kSparkleZ);
    // A slot outside the table leaves the sparkle at its last height, but it still plays.
    if (slot >= 0 && slot < kClothSlotCount) sparkle->SetPositionY(kSparkleHeights[slot]);
    sparkle->Restart();
}

void GameContent::DressCompleteForGuest() {
    DressCompleteForTravel(false);
}

// Two animations play for every finished dressing, and the third is added only for an S.
void GameContent::DressCompleteForTravel(bool is_s) {
    ani_complete_.PlayAni(kAniComplete);
    ani_complete2_.PlayAni(kAniComplete2);
    if (is_s) ani_complete_add_.PlayAni(kAniCompleteS);
    PlaySound(kSoundComplete);
}

void GameContent::RoleOnLeft() {
    // Reckoned from the initial place and not from where she is, so repeated calls don't add up:
    // from (320, 200) the goal stays (235, 200). The comparison below keeps her from setting out
    // again once she is there.
    const Vec2 aside = node_role_.initial_pos() + kStepAside;
    if (node_role_.node() && node_role_.node()->position() != aside) node_role_.TurnPos(aside);
}

void GameContent::RoleOnCentre() {
    // She may stand there and be about to leave.
    node_role_.IsInitialPos() ? node_role_.StopAll() : node_role_.TurnInitialPos();
}

void GameContent::ScaleBg() {
    // Starts from the initial scale, so a second call doesn't enlarge the room further: 1.2
    // becomes 1.56 both times.
    ZoomBg(img_bg_.initial_scale() * kStoryZoom, {});
}

// She is out of sight for the half second in which the room goes back, and the zoom's callback
// shows her again.
void GameContent::ResetBg() {
    hide_node_role();
    ZoomBg(img_bg_.initial_scale(), [this] { show_node_role(); });
}

// Gets the guest ready to be served again but doesn't bring her on the stage. GameMenu answers the
// same event by going back to the story phase.
void GameContent::game_replay_event(int) {
    if (GamePlayer* player = RequiredPlayer()) player->MigrateNodeExit();
    if (GameGuest* guest = Dressing::guest()) {
        guest->MigrateNodeExit();
        guest->SetVisible(true);  // the result has hidden her
        guest->GoActive();
        guest->ServeGuest();
    }
    // The clean-up is put off until after this handler, once the exits above have let go of what
    // was worn.
    RunLater(this, 0, [] { SpineTextureCache::SharedSpineTextureCache()->RemoveUnused(); });
}

void GameContent::RefreshFreeDressing() {
    Common::SharedAudio()->PlayMusic(kMusicDressing);
    SetPicture(img_bg_.image_node(), kOwnRoom);
    GamePlayer* player = RequiredPlayer();
    if (!player) return;
    BringOnStage(*player);
    player->UpdatePlayerMakeoverClothAni();
    RefreshMonster();
    RuntimeInfo::SharedRoleCollection()->UpdateRoleClothInfo2Prop(player, true);
    RuntimeInfo::SharedRoleCollection()->UpdateRoleClothInfo2Monster(player);
}

void GameContent::RefreshGuest() {
    Common::SharedAudio()->PlayMusic(kMusicDressing);
    SetPicture(img_bg_.image_node(), kFittingRoom);
    // Otherwise she comes when her story has been told.
    if (Dressing::appointment() == kAppointPlayCustomer) RefreshMission();
}

void GameContent::RefreshLevel() {
    Common::SharedAudio()->PlayMusic(kMusicLevel);
    const int level_id = RuntimeInfo::SharedRuntimeInfo()->cur_enter_level_id();
    // Level ids count from 1 and the list from 0, so level 7 is found at index 6.
    const LevelInfo* level = UserInfo::SharedUserInfo()->GetLevelList()->level(level_id - 1);
    const ChapterInfo* chapter = level ? level->GetChapterInfo() : nullptr;
    // If the chapter is missing, the old picture stays and the mission is still brought on.
    if (GAME_CHECK(chapter)) SetPicture(img_bg_.image_node(), chapter->GetChapterRoomBg());
    RefreshMission();
}

bool GameContent::BringOnStage(GameRole& role) {
    // A character who can't enter keeps her scale, and the caller learns that the stage is empty.
    if (!GAME_CHECK(role.MigrateNodeEnter(node_role_.node(), {}))) return false;
    role.GoScale({kRoleScale, kRoleScale});
    return true;
}

void GameContent::ZoomBg(Vec2 scale, Callback done) {
    // Also drops the callback of a zoom under way, so `done` runs only for a zoom that reaches its
    // end. One that interrupts ResetBg must see to it that the character is shown.
    img_bg_.StopAll();
    img_bg_.RunAction(Sequence(
        {ScaleTo(kZoomTime, scale.x, scale.y), SetScaleNow(scale.x, scale.y), Call(std::move(done))}));
}
