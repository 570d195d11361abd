/*
 * Drives the shop room by handing work to its subjects, keeping little state of its own. InitView
 * builds the subjects from the layout and copies their nodes into nodes_, which the show and hide
 * accessors use, so it has to run before the other methods. RefreshData puts the room in its
 * starting state and locks it, and Settle later decides whether to unlock it. Touches on the floor
 * go through onTouchBegan to the cast, whose choices come back as TouchPlayer or TouchGuest and
 * end in the service subject.
 */
#include "Implementary/Screen/Play/Room/GameTessaray.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubjects.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/Fsm.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 300;
constexpr float kBannerLift = 80;

}  // namespace

GameTessaray::GameTessaray(EViewId id) : GameView(id) {}

// Defined here, where RoomSubjects is a complete type. The header only declares it, and unique_ptr
// can't delete an incomplete type.
GameTessaray::~GameTessaray() = default;

void GameTessaray::InitView(Node* root) {
    GameView::InitView(root);
    const Node* scroller = GetChild<ScrollView>(root, "ScrollView_tessaray");
    subjects_ = std::make_unique<RoomSubjects>(*this, root, GetChild<Node>(scroller, "Node_content"));
    // Needs the subjects, because each pointer is asked from one of them.
    CollectNodes();
    if (Node* floor = GetChild<Node>(scroller, "Panel_touch")) ListenToTouches(floor);
}

// Takes the pointers once, so the accessors don't go through the subjects. A subject that replaced
// its node later would leave an old pointer here, and this would have to run again. The
// initializers must stay in the order in which Nodes declares its members.
void GameTessaray::CollectNodes() {
    RoomSubjects& s = *subjects_;
    nodes_ = {.player = s.cast.player_node(),
              .guest_time = s.clock.plate(),
              .wishes = s.wishes.card().node(),
              .package = s.parcel.panel(),
              .photo = s.photo.panel(),
              .gift = s.gift.box(),
              .gift_time = s.gift.countdown(),
              .summon_button = s.summons.button(),
              .summon_menu = s.summons.board(),
              .decoration_menu = s.decorations.panel().node(),
              .grade_change = s.grade.change_panel(),
              .grade_up = s.grade.fireworks(),
              .turnover_glow = s.turnover.glow(),
              .turnover_clip = s.turnover.tips().panel(),
              .turnover_button = s.turnover.button(),
              .turnover_reward = s.turnover.reward(),
              .turnover_menu = s.turnover.menu().panel(),
              .decoration_button = s.decorations.button().widget_node(),
              .info_button = s.info.button().widget_node(),
              .info_menu = s.info.panel(),
              .info_sign = s.info.sign(),
              .grade_menu = s.grade.menu_panel(),
              .signs = s.camera.signs()};
}

void GameTessaray::ListenToTouches(Node* floor) {
    auto* listener = TouchListener::Create();
    listener->swallows = true;
    listener->on_began = Bind(this, &GameTessaray::onTouchBegan);
    listener->on_moved = Bind(this, &GameTessaray::onTouchMoved);
    listener->on_ended = Bind(this, &GameTessaray::onTouchEnded);
    listener->on_cancelled = Bind(this, &GameTessaray::onTouchCancelled);
    Events::Get().Add(listener, floor);
}

void GameTessaray::RefreshData() {
    RoomSubjects& s = *subjects_;
    // The resets come before the refreshes, so that none of them can undo what a refresh has just
    // shown.
    s.decorations.Reset();
    s.wishes.Reset();
    s.turnover.Reset();
    s.info.Reset();
    s.grade.Reset();
    s.summons.Reset();
    s.photo.Reset();
    hide_package();

    RefreshDecorationMenu();
    RefreshMagazine();
    RefreshSurrounding();
    RefreshPlayer();
    RefreshGuest();
    RefreshGuestTime();
    RefreshRegularGift();
    RefreshRegularGiftTime();
    RefreshTurnoverTips();
    RuntimeInfo::SharedDecorationCollection()->RefreshDecoration();
    // Until the decoration tutorial is passed, guests are summoned on each refresh, with an empty
    // argument.
    if (!IsTutorPassed(kTutorDecoration))
        RuntimeInfo::SharedRoleCollection()->management_collection()->SummonGuests({});

    // The room stays locked while the scenes change, and Settle is the one that may open it again.
    // RefreshLayout doesn't wait for that and runs at once.
    LockUI();
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(), [this] { Settle(); });
    RefreshLayout();
}

// Hides the two buttons that belong to the decoration tutorial while that tutorial is still a
// limit. ShowUI guards the same two buttons with IsTutorPassed.
void GameTessaray::HideUntaughtButtons() {
    if (!RuntimeInfo::SharedRuntimeInfo()->IsTutorLimit(kTutorDecoration)) return;
    hide_img_decoration();
    hide_img_tessaray_info();
}

// The cross-fade is over. A customer who comes back, a new sign or a tutorial keeps the room locked.
void GameTessaray::Settle() {
    // The order of the tests matters. This one takes the customer back as well as answering, and
    // when it is true neither the decorations nor the tutorials are looked at.
    if (CheckCurGuestResult()) {
        if (auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo)) hud->HideSystemUI();
    } else if (RuntimeInfo::SharedDecorationCollection()->CheckAllDecorations()) {
        // The game was ended between the last decoration and the new sign.
        current_scene_world()->HideUI();
        // The room is still locked here, so unlocking is left to whatever follows the rise in
        // grade.
        RefreshTessarayLevelUp();
    } else {
        if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player()) {
            player->RoleOnIdleWithExpression();
            player->StartTips();
        }
        // Asking also starts the tutorial, so it is asked only when nothing else is going on. The
        // full-screen ad is for the one case in which the room is really free.
        if (!CheckSystemTutor()) {
            UnlockUI();
            Common::SharedPlatform()->ShowOtherFullAD(false, {});
        }
    }
    // Runs after all three branches, even when the room stays locked.
    CheckSummonInfo();
}

void GameTessaray::Open() {
    Common::SharedAudio()->PlayMusic(kMusic);
    if (GamePlayer* player = RuntimeInfo::SharedRoleCollection()->game_player()) player->EnterTessaray();
    RoomSubjects& s = *subjects_;
    s.camera.Bind();
    s.decorations.Bind();
    s.wishes.Bind();
    s.turnover.Bind();
    s.info.Bind();
    s.grade.Bind();
    s.summons.Bind();
    s.photo.Bind();
    HideUntaughtButtons();
}

void GameTessaray::Close() {
    GameView::Close();
    // The ending of a visit is broken off before the cast is released, so that it can't go on with
    // characters that have left the room.
    subjects_->service.BreakOff();
    subjects_->cast.Release();
    // The state machine outlives this room. States that still name it as their target would point
    // to a deleted view.
    if (Fsm* modes = RuntimeInfo::SharedRuntimeInfo()->game_fsm()) modes->RemoveStateInfoForTarget(this);
    // Comes after the release of the cast, since textures still in use by the characters wouldn't
    // count as unused.
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
}

// A customer who came in while the room was locked can be hit, but must not be chosen.
bool GameTessaray::onTouchBegan(const Touch& touch) {
    // Only the first finger counts, and none once a character is chosen or a visit is ending.
    if (touch.id != 0 || is_select_guset_ || subjects_->service.is_ending()) return false;
    if (!IsLockUI()) subjects_->cast.TouchAt(touch.location);
    // Runs for a locked room too: the lock keeps touches from the characters, not from this.
    subjects_->decorations.ExitForHud();
    return false;
}

void GameTessaray::TouchPlayer() {
    subjects_->service.DressPlayer();
}

// The queue keeps its customers for as long as the game runs.
void GameTessaray::TouchGuest(GameGuest* guest) {
    // Nothing is decided yet. The card opens, and the service hears of it only when one of the two
    // answers is given.
    EnterGuestTips(
        guest, [this, guest] { subjects_->service.Accept(*guest); },
        [this, guest] { subjects_->service.Refuse(*guest); });
}

Node* GameTessaray::GuestComing(EGameGuestType kind, int id, GameGuest* guest) {
    return GAME_CHECK(guest) ? subjects_->cast.GivePlace(kind, id, *guest) : nullptr;
}

// The place is only tested. A null from GuestComing can be passed straight in, and the guest is
// then left as he is.
void GameTessaray::RefreshComingGuest(Node* place, GameGuest* guest) {
    if (place && guest) guest->RoleOnIdleWithExpression();
}

// With a null guest neither callback is kept or called, so a caller must not count on an answer.
void GameTessaray::EnterGuestTips(GameGuest* guest, Callback accept, Callback refuse) {
    if (GAME_CHECK(guest)) subjects_->wishes.Enter(*guest, std::move(accept), std::move(refuse));
}

void GameTessaray::RefreshGuestTips(GameGuest* guest, Callback accept, Callback refuse) {
    if (GAME_CHECK(guest)) subjects_->wishes.Refresh(*guest, std::move(accept), std::move(refuse));
}

// Only lifting the finger picks an entry; the other phases do nothing.
void GameTessaray::OnDecorationSelect(Widget& entry, TouchPhase phase) {
    if (phase == TouchPhase::kEnded) subjects_->decorations.Pick(entry);
}

void GameTessaray::MoveToDecorationPos(EDecorateType type, Callback done) {
    const GameDecoration* decoration = RuntimeInfo::SharedDecorationCollection()->game_decoration(type);
    // A decoration that doesn't exist gives a null target, but done is still passed on with it.
    subjects_->camera.MoveTo(decoration ? decoration->node() : nullptr, std::move(done));
}

void GameTessaray::MoveToMagazinePos(bool sparkle, Callback done) {
    // The sparkle starts before done is called, and done may be empty.
    subjects_->camera.MoveTo(GetMagazine(), [this, sparkle, done = std::move(done)] {
        if (sparkle) subjects_->scenery.SparkleMagazine();
        if (done) done();
    });
}

void GameTessaray::LockUI() {
    SetLocked(true);
    LockHud();
}

void GameTessaray::UnlockUI() {
    SetLocked(false);
    UnlockHud();
}

// The camera keeps the flag that IsLockUI reads, so the lock has no second copy here. The buttons
// and the cast are switched along with it and must not be switched apart from it.
void GameTessaray::SetLocked(bool locked) {
    subjects_->camera.SetLocked(locked);
    SetEnabled(img_decoration(), !locked);
    SetEnabled(img_turnover_reward(), !locked);
    subjects_->cast.SetTouchable(!locked);
}

bool GameTessaray::QuitUI() {
    // Read before the exits below, which may hide the very panels it asks about.
    const bool was_open = is_show_menu_turnover() || is_show_menu_tessaray_info() ||
                          is_show_menu_tessaray_level() || is_show_node_decoration();
    // All four exits are called whether or not their menu is open, so each has to bear being
    // called on a closed one.
    ExitTurnoverMenu();
    ExitTessarayInfoMenu();
    ExitTessarayLevelMenu();
    ExitDecoration({});
    return was_open;
}

void GameTessaray::ShowUI() {
    if (IsTutorPassed(kTutorDecoration)) {
        show_img_tessaray_info();
        show_img_decoration();
    }
    subjects_->turnover.ShowButtonIfTaught();
    subjects_->camera.ShowSigns(true);
}

// Also closes open menus, and drops the answer of QuitUI. ShowUI brings back the buttons and signs
// but not the menus.
void GameTessaray::HideUI() {
    hide_img_tessaray_info();
    hide_img_decoration();
    hide_img_turnover();
    subjects_->camera.ShowSigns(false);
    QuitUI();
}

void GameTessaray::RefreshLayout() {
    BannerShift(subjects_->decorations.button(), kBannerLift);
    BannerShift(subjects_->info.button(), kBannerLift);
    BannerShift(subjects_->camera.sign_group(), kBannerLift);
}
