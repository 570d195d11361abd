/*
 * Brings in the title screen and lets the player make one choice on it. InitView finds the nodes
 * and adds the animations, RefreshData hides the logo, the start button and the stories, and
 * Appear reveals them once the scene change is over. The start button and the stories both pass
 * through Choose, so that the first choice shuts out the others. A start goes on through the
 * pressed animation to GoIntoGame, which prefers a tutorial over the usual screens, while a story
 * goes straight to its scenario.
 */
#include "Implementary/Screen/Menu/HomePageView.h"

#include <string>
#include <utility>

#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/AdPanel.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/SpineTools.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr EAudioId kMusic = 100, kSoundAppear = 101, kSoundStart = 102;
// A story's index from 0 is added to kScenarioFirst, so the five stories use 12 to 16 and the next
// id in this list is 17.
constexpr EAniId kScenarioFirst = 12, kStartEntrance = 17, kStartIdle = 18, kStartPressed = 19, kFigure = 20,
                 kLogoEntrance = 25, kLogoIdle = 26;
constexpr char kStartSlot[] = "collision";
constexpr EStringId kScenarioName = 260;
constexpr int kCensusScenario = 208;
constexpr float kStartTouchDelay = 0.2f;

// Each story is earned by passing one.
constexpr ETutorId kScenarioTutors[] = {kTutorOwnDress, kTutorCustomer, kTutorTraining, kTutorDecoration,
                                        kTutorLevel};

// Tutorials that begin behind the start button, in the order in which they are tried.
constexpr struct {
    ETutorId tutor;
    // Handed to CheckTutor together with the tutorial, as the step at which it begins.
    ETutorStepIndex first_step;
} kStartTutors[] = {{kTutorOwnDress, kStepPlayer},
                    {kTutorCustomer, kStepGuest},
                    {kTutorTraining, kStepPlayerIcon},
                    {kTutorDecoration, kStepDecorations}};
constexpr ETutorId kTownTutor = kTutorTurnover;  // from here on the game begins on the town map

// The layout counts from 1 and the array from 0: index 0 gives "Image_scenario1", index 4
// "Image_scenario5".
std::string ScenarioName(size_t index) {
    return "Image_scenario" + std::to_string(index + 1);
}

}  // namespace

void HomePageView::InitView(Node* root) {
    if (!GAME_CHECK(root, "HomePageView: ui::Layout* null !")) return;
    SpineTools* spine = Common::SharedSpineTools();
    FitResolution* fit = Common::SharedFitResolution();

    img_bg_ = GetChild<ImageBox>(root, "Image_bg");
    fit->FitNodeResolutionScale(img_bg_);
    node_logo_ = GetChild<Node>(root, "Node_logo");
    ani_logo_.InitSpineObj(spine->AddAnimationAndPlay(kLogoEntrance, node_logo_, {}, true), true);
    ani_figure_.InitSpineObj(
        spine->AddAnimationAndPlay(kFigure, GetChild<Node>(root, "Node_ani"), {-80, -520}, true), true);
    // Only added here, since Appear starts the entrance once the screen has faded in. The
    // particles below read the position after the fitting, so that they sit where the button ends
    // up.
    SkeletonNode* start = spine->AddAnimation(kStartEntrance, root, {310, 390}, true);
    fit->FitNodeRelativeEditor(start, FitResolution::kCenter, FitResolution::kCenter);
    btn_start_.InitSpineObj(start, true);
    effect_start_btn_ = GetChild<ParticleSystem>(root, "Particle_start_btn");
    if (effect_start_btn_ && start) {
        effect_start_btn_->SetZ(10);
        effect_start_btn_->SetPosition(start->position());
    }
    for (size_t i = 0; i < img_scenarios_.size(); ++i)
        img_scenarios_[i] = GetChild<ImageBox>(root, ScenarioName(i));
    panel_ad_ = GetChild<Panel>(root, "Panel_ad");
    if (Node* effect = GetChild<ParticleSystem>(node_logo_, "Particle_add1")) effect->SetZ(10);
    if (Node* effect = GetChild<ParticleSystem>(node_logo_, "Particle_add2")) effect->SetZ(20);
    InitEditorButtons(root);
}

// Binds every editor button and then hides them unless this is a debug user. It also hides
// panel_ad_ for other users, so InitView has to look that panel up before it calls this.
void HomePageView::InitEditorButtons(Node* root) {
    const struct {
        const char* name;
        EGameScreenID editor;
    } buttons[] = {{"Image_edit_character", kScreenEditorCharacter},
                   {"Image_edit_level", kScreenEditorLevel},
                   {"Image_edit_management", kScreenEditorManagement}};
    const bool is_debug = UserInfo::SharedUserInfo()->is_debug();
    for (const auto& [name, editor] : buttons) {
        ImageBox* button = GetChild<ImageBox>(root, name);
        // The listener outlives the loop, so it keeps its own copy of the screen id.
        const auto open = [editor = editor] {
            Common::SharedPlatform()->HideIconAD();
            ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(editor, true, true);
        };
        AddTouchListenerNormal(button, open, true, kSoundButton, 0);
        if (!is_debug) SetShown(button, false);
    }
    if (!is_debug) SetShown(panel_ad_, false);
}

void HomePageView::RefreshData() {
    for (size_t i = 0; i < img_scenarios_.size(); ++i) {
        SetText(img_scenarios_[i], "Text_name", kScenarioName + static_cast<EStringId>(i));
        SetShown(img_scenarios_[i], false);
    }
    hide_effect_start_btn();
    hide_node_logo();
    btn_start_.SetVisible(false);

    // Both delays hang on the length of the scene change: with a fade of 1 second the icon ad
    // comes after 0.5 seconds and Appear after 1.
    const float fade = ScreenManager::SharedSceneManager()->scene_translate_duration();
    if (Common::SharedPlatform()->HasIconAD())
        RunLater(this, fade * 0.5f, [this] { ShowIconAdOn(panel_ad_); });
    RunLater(this, fade, [this] { Appear(); });
}

void HomePageView::Open() {
    Common::SharedAudio()->PlayMusic(kMusic);
    // Reacts when the finger goes down, not when it lifts, and only on the slot named by
    // kStartSlot.
    btn_start_.AddSlotTouchListener(kStartSlot, [this](Node*, TouchPhase phase, const Touch&) {
        if (phase == TouchPhase::kBegan) HandleStart();
        return false;  // it never follows the finger
    });
    btn_start_.set_touchable(false);  // until its entrance has ended
    for (size_t i = 0; i < img_scenarios_.size(); ++i)
        AddTouchListener(
            img_scenarios_[i], [this, i] { HandleScenario(static_cast<int>(i)); }, true, kSoundButton);
}

void HomePageView::Appear() {
    // The two arrays go by the same index: passing kTutorCustomer, entry 1, reveals
    // img_scenarios_[1]. A new story needs an entry in both.
    for (size_t i = 0; i < img_scenarios_.size(); ++i)
        if (UserInfo::SharedUserInfo()->IsPassTutor(kScenarioTutors[i])) SetShown(img_scenarios_[i], true);
    show_node_logo();
    PlayEntrance(ani_logo_, kLogoEntrance, kLogoIdle, {});
    btn_start_.SetVisible(true);
    Common::SharedAudio()->PlayEffect(kSoundAppear);
    // The touch comes on last: the entrance ends, the idle loop and the particles start, and 0.2
    // seconds later the button accepts a press.
    PlayEntrance(btn_start_, kStartEntrance, kStartIdle, [this] {
        show_effect_start_btn();
        RunLater(this, kStartTouchDelay, [this] { btn_start_.set_touchable(true); });
    });
}

// The object is captured by reference and used after this method has returned, so pass a member of
// the view, not a local.
void HomePageView::PlayEntrance(GameAniObject& object, EAniId entrance, EAniId idle, Callback done) {
    const auto settle = [&object, idle, done] {
        object.StopSpine();
        object.PlaySpine(idle, {}, {}, {}, {}, true);
        if (done) done();
    };
    // The end of the entrance only queues settle, so that StopSpine does not run inside the
    // callback of the animation that it stops.
    const auto completed = [this, settle](int, int) { RunLater(this, 0, settle); };
    // Without its animation the button still has to work.
    if (!object.PlaySpine(entrance, {}, {}, completed, {}, false)) RunLater(this, 0, settle);
}

void HomePageView::HandleStart() {
    if (!Choose()) return;
    Common::SharedPlatform()->HideIconAD();
    Common::SharedAudio()->PlayEffect(kSoundStart);
    btn_start_.StopSpine();
    hide_effect_start_btn();
    const auto go = [this] { RunLater(this, 0, [this] { GoIntoGame(); }); };
    // When PlaySpine returns false no completion is expected, so the way into the game is started
    // directly; otherwise the button would be dead after Choose has locked everything.
    if (!btn_start_.PlaySpine(
            kStartPressed, {}, {}, [go](int, int) { go(); }, {}, false))
        go();
}

// The first tutorial for which CheckTutor returns true takes over and nothing after it is tried.
// If kTutorOwnDress declines and kTutorCustomer accepts, the game begins at kStepGuest. When all
// four decline, kTownTutor decides between the town map and kScreenTessaray.
void HomePageView::GoIntoGame() {
    for (const auto& [tutor, first_step] : kStartTutors)
        if (RuntimeInfo::SharedRuntimeInfo()->CheckTutor(tutor, first_step, {})) return;
    const bool to_town = UserInfo::SharedUserInfo()->IsPassTutor(kTownTutor);
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(to_town ? kScreenTown : kScreenTessaray, true,
                                                              true);
}

void HomePageView::HandleScenario(int index) {
    if (!Choose()) return;
    Common::SharedPlatform()->HideIconAD();
    // Index 2 enters scenario 14, while the census event below receives the plain index 2.
    RuntimeInfo::SharedRuntimeInfo()->EnterScenario(kScenarioFirst + index, kScreenHomePage);
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusScenario, index);
}

// A finger may lie on a second choice already, and the start button may still be coming in.
bool HomePageView::Choose() {
    // The exchange returns the old value, so the first call gets false and goes on, and later
    // calls get true and stop. The flag is what counts: the delayed step from Appear can make the
    // start button touchable again after a story was chosen.
    if (std::exchange(has_chosen_, true)) return false;
    btn_start_.set_touchable(false);
    for (ImageBox* scenario : img_scenarios_)
        SetEnabled(scenario, false);
    return true;
}
