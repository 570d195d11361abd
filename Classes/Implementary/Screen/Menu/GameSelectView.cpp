/*
 * Runs the town map: scrolls it, shifts its background layers by different amounts and starts the
 * trip of a touched house. The table kBuildings, indexed by Building, supplies the node names,
 * labels and destinations. On arrival the interface is locked, the map scrolls to its starting
 * place and a tutorial gets its chance to begin; the lock is lifted here only if none does. A
 * touch goes from Bind to Visit, which waits half a second under a screen lock and then hands over
 * to GoTo.
 */
#include "Implementary/Screen/Menu/GameSelectView.h"

#include <algorithm>

#include "engine/anim/Armature.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundVisit = 102, kMusic = 400;
constexpr EAniId kAniGift = 230;
constexpr EStringId kComingSoon = 21, kGuestsWaiting = 407;
constexpr float kScrollTime = 0.5f, kVisitDelay = 0.5f;
constexpr int kMakeoverVersion = 30;  // of the saved data
constexpr float kMiddleShare = 0.5f, kFarShare = 0.125f;

struct Trip {
    EGameScreenID screen;
    EGamePlayMode mode;  // none: it stays
};
constexpr Trip kToShopping{kScreenClothShop, kPlayShopping}, kToLevels{kScreenLevels, kPlayLevel};

void GoTo(const Trip& trip) {
    // Set before the screen change is requested, so that the new screen finds the mode it is to
    // run in.
    if (trip.mode != kPlayNone) RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(trip.mode);
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(trip.screen, true, true);
}

}  // namespace

struct GameSelectView::BuildingRow {
    const char* name;
    EStringId label;
    Trip trip;  // no screen: there is nothing to visit yet
};

// The rows must stay in the order of Building, because the enum value is the index: a swapped row
// would give a house the name, label and trip of another.
const std::array<GameSelectView::BuildingRow, GameSelectView::kBuildingCount> GameSelectView::kBuildings{{
    {"Image_tessaray", 400, {kScreenTessaray, kPlayNone}},
    {"Image_level", 401, kToLevels},
    {"Image_shopping", 402, kToShopping},
    {"Image_wish", 403, {}},
    {"Image_makeover", 404, {kScreenMakeover, kPlayMakeover}},
    {"Image_competition", 405, {}},
    {"Image_workshop", 406, {}},
}};

void GameSelectView::InitView(Node* root) {
    if (!GAME_CHECK(root, "GameSelectView: ui::Layout* null !")) return;
    scroll_select_ = GetChild<ScrollView>(root, "ScrollView_select");
    if (!scroll_select_) return;
    InitMap(root);
}

void GameSelectView::InitMap(Node* root) {
    const Vec2 ratio = Common::SharedFitResolution()->GetResolutionScale();
    // The larger ratio makes the map fill the screen both ways, and the side with the smaller
    // ratio is shortened to make up for it. With ratios 1.2 and 1.5 the scale is 1.5, and a width
    // of 960 becomes 640, which is drawn 960 wide again.
    const float scale = std::max(ratio.x, ratio.y);
    Size size = scroll_select_->content_size();
    (ratio.x > ratio.y ? size.height : size.width) /= scale;
    scroll_select_->SetScale(scale);
    scroll_select_->SetContentSize(size);
    scroll_select_->SetScrollBar(false);
    Panel* content = GetChild<Panel>(scroll_select_, "Panel_content");
    if (!content) return;
    content->SetContentSize(size);

    node_far_ = GetChild<Node>(content, "Node_far_bg");
    node_middle_ = GetChild<Node>(content, "Node_middle_bg");
    node_near_ = GetChild<Node>(content, "Node_near_bg");
    for (int i = 0; i < kBuildingCount; ++i)
        InitBuilding(static_cast<Building>(i), content);
}

void GameSelectView::InitBuilding(Building building, Node* content) {
    ImageBox* image = buildings_[building] = GetChild<ImageBox>(content, kBuildings[building].name);
    if (!image) return;
    // Only a place to touch; the house is its child.
    image->SetCascadeOpacity(false);
    image->SetCascadeColor(true);
    // Hides just the image itself: with the opacity cascade off, the house inside stays visible.
    image->SetOpacity(0);

    const auto move_along = [&](const char* effect) {
        // Relative particles travel with the house when the map scrolls, instead of staying
        // behind.
        if (ParticleSystem* particles = GetAniPartical(image, "ani", effect)) particles->SetRelative(true);
    };
    if (building == kWish) move_along("effect_wish_add");
    if (building != kTessaray) return;
    move_along("effect_tessaray_add");
    move_along("effect_tessaray_add2");
    img_tessaray_tips_ = GetChild<ImageBox>(image, "Image_tessaray_tips");
    text_tessaray_tips_ = GetChild<Text>(img_tessaray_tips_, "Text_tips");
    img_gift_tips_ = GetChild<ImageBox>(image, "Image_tessaray_gift");
    Common::SharedAnimationTools()->PlayAnimation(GetChild<Armature>(img_gift_tips_, "ani_gift"), kAniGift);
}

void GameSelectView::RefreshData() {
    for (int i = 0; i < kBuildingCount; ++i)
        SetText(GetChild2<Text>(buildings_[i], "Image_tips", "Text_tips"), kBuildings[i].label);
    Common::SharedAudio()->PlayMusic(kMusic);
    SetShown(img_gift_tips_, UserInfo::SharedUserInfo()->IsGiftComing());
    RefreshTessarayTips();
    // This lock is meant to last through the transition and the scroll. ScrollToTutor lifts it, so
    // a way out of that chain without UnlockUI would leave the interface locked.
    LockUI();
    SetEnabled(scroll_select_, false);  // a finger would stop the map on its way to a tutorial's house
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(),
             [this] { ScrollToTutor(); });
}

void GameSelectView::ScrollToTutor() {
    if (scroll_select_) {
        const bool to_shopping = UserInfo::SharedUserInfo()->IsCurTutor(kTutorShopping);
        scroll_select_->ScrollToHorizontal(to_shopping ? 40 : 0, kScrollTime, false);
    }
    // Queued even when there is no scroll view, since the unlocking depends on it. The delay
    // equals the scroll time, so a tutorial starts when the map has come to rest. If one starts,
    // the interface stays locked here.
    RunLater(this, kScrollTime, [this] {
        SetEnabled(scroll_select_, true);
        if (!CheckSystemTutor()) UnlockUI();
    });
}

void GameSelectView::RefreshTessarayTips() {
    const int guests = RuntimeInfo::SharedRoleCollection()->management_collection()->GetGuestNum();
    // With no guests the bubble is hidden and its old text left alone. ResumeGame calls this as
    // well, so the number is brought up to date when the game goes on.
    SetShown(img_tessaray_tips_, guests > 0);
    if (guests > 0)
        SetText(text_tessaray_tips_, GameStringTbl::SharedGameStringTbl()->sign_str(kGuestsWaiting, guests));
}

bool GameSelectView::CheckSystemTutor() {
    RuntimeInfo* runtime = RuntimeInfo::SharedRuntimeInfo();
    // The level tutorial is tried only when the shopping one doesn't start, so the two can't run
    // together. Their callbacks go straight to GoTo, without the delay and lock of Visit.
    return runtime->CheckTutor(kTutorShopping, kStepShopHouse, [] { GoTo(kToShopping); }) ||
           runtime->CheckTutor(kTutorLevel, kStepLevelHouse, [] { GoTo(kToLevels); });
}

void GameSelectView::Open() {
    for (int i = 0; i < kBuildingCount; ++i)
        Bind(static_cast<Building>(i));
    if (scroll_select_)
        scroll_select_->SetScrollListener([this](ScrollView&, ScrollView::Event) { MoveLayers(); });
    // Has to follow the loop, which binds this house like the others. It has no destination, so it
    // takes no touch and shows no label.
    SetEnabled(buildings_[kWish], false);
    SetShown(GetChild<Node>(buildings_[kWish], "Image_tips"), false);
}

void GameSelectView::Bind(Building building) {
    // These two have no destination either, but they do answer a touch. Their message comes from
    // the second callback; Visit merely restores their colour, so it isn't shown twice.
    const bool closed = building == kCompetition || building == kWorkshop;
    AddTouchListener(
        buildings_[building], [this, building] { Tint(building, Color3::kGrey); },
        [this, closed] {
            if (closed) ShowComingSoon();
        },
        [this, building] { Visit(building); }, [this, building] { Tint(building, Color3::kWhite); }, true,
        kSoundVisit);
}

void GameSelectView::Visit(Building building) {
    const Trip& trip = kBuildings[building].trip;
    // Data of version 29 gets the message instead of the trip, and data of version 30 may go in.
    const bool opens_later =
        building == kMakeover && UserInfo::SharedUserInfo()->game_version() < kMakeoverVersion;
    if (trip.screen == kScreenNone || opens_later) {
        Tint(building, Color3::kWhite);
        if (opens_later) ShowComingSoon();
        return;
    }
    // Keeps a second touch during the delay from starting another trip.
    if (GameScreen* screen = current_scene_world()) screen->LockUi();
    // Capturing trip by reference is sound because it points into the static table, which outlives
    // the delay.
    RunLater(this, kVisitDelay, [this, building, &trip] {
        Tint(building, Color3::kWhite);
        GoTo(trip);
        // The current screen is looked up again, as it need not be the one that was locked half a
        // second ago.
        if (GameScreen* screen = current_scene_world()) screen->UnlockUi();
    });
}

void GameSelectView::Tint(Building building, Color3 color) {
    if (Armature* house = GetChild<Armature>(buildings_[building], "ani")) house->SetColor(color);
}

void GameSelectView::ShowComingSoon() {
    auto* box = FindView<MsgBoxView>(kViewMsgBox);
    if (GAME_CHECK(box)) box->ShowMsgWithOk(kComingSoon, {}, true, false);
}

// The nearer a layer, the further it moves across; all keep their height.
void GameSelectView::MoveLayers() {
    if (!node_near_) return;
    // The near layer's place on the screen drives the others. With it at x = -400 the middle layer
    // goes to -200 and the far one to -50, each turned into its parent's coordinates before it is
    // set.
    const Vec2 near = node_near_->ToWorld();
    const auto follow = [&](Node* layer, float share) {
        if (layer) layer->SetPositionX(layer->parent()->ToLocal(near * share).x);
    };
    follow(node_middle_, kMiddleShare);
    follow(node_far_, kFarShare);
}

void GameSelectView::LockUI() {
    auto* player = FindView<PlayerInfoView>(kViewPlayerInfo);
    if (GAME_CHECK(player)) player->LockUI();
}

void GameSelectView::UnlockUI() {
    auto* player = FindView<PlayerInfoView>(kViewPlayerInfo);
    if (GAME_CHECK(player)) player->UnlockUI();
}
