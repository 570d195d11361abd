/*
 * Plays one skeleton story and leaves for the next screen when it is over. The run-time hub
 * supplies the story's number and the target screen. InitView builds the skeleton, Open starts it
 * with its music, and the skeleton's events come back through OnEvent, which fires particles or,
 * for the intro, changes the text. A finished story, a touch on the skip picture, a finished film
 * and a story that cannot play all meet in ScenarioEnd. Close then drops the film, the skeleton
 * and the unused textures.
 */
#include "Implementary/Screen/Play/ScenarioView.h"

#include <string_view>

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ScreenTable.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Tools/SpineTextureCache.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundSkip = 2;
constexpr EAniId kIntro = 11;

// One row for each story with its own music. A story without a row leaves the music as it is and
// can be skipped from the start.
constexpr struct {
    EAniId scenario;
    EAudioId music;
    ETutorId tutor;  // it can be skipped once this one is passed
} kScenarios[] = {{11, 700, kTutorOwnDress}, {12, 701, kTutorOwnDress},   {13, 702, kTutorCustomer},
                  {14, 703, kTutorTraining}, {15, 704, kTutorDecoration}, {16, 705, kTutorLevel}};

// Maps the intro's event names to the line of text that each one brings up.
constexpr struct {
    std::string_view event;
    EStringId text;
} kIntroTexts[] = {{"story_start_2_1", 6000},
                   {"story_start_2_2", 6001},
                   {"story_start_3_1", 6002},
                   {"story_start_3_2", 6003},
                   {"story_start_3_3", 6004}};

// The names stand in the order of the Effect enum, because InitView stores the node of name i in
// effects_[i].
constexpr const char* kEffectNames[] = {"Particle_01_01", "Particle_01_02",  "Particle_02_01",
                                        "Particle_02_02", "Particle_02_03",  "Particle_03_01",
                                        "Particle_04_01", "Particle_start1", "Particle_start2"};

// The number of an event "event_NN", 0 for any other.
int CueNumber(std::string_view event) {
    constexpr std::string_view kPrefix = "event_";
    // The exact length of eight characters is what lets the lines below read positions 6 and 7.
    // "event_07" gives 7, while "event_7" and "event_123" give 0.
    const bool is_cue = event.size() == kPrefix.size() + 2 && event.starts_with(kPrefix);
    if (!is_cue) return 0;
    const int tens = event[6] - '0', ones = event[7] - '0';
    // Zero also stands for two characters that are not digits, and OnEvent accepts numbers from 1
    // up, so such events fire nothing.
    return tens < 0 || tens > 9 || ones < 0 || ones > 9 ? 0 : tens * 10 + ones;
}

}  // namespace

// Events "event_NN" from the first to the last number fire one effect each, from the given one on, or all the
// same.
struct ScenarioView::Cue {
    EAniId scenario;
    int last;
    // The first effect of the row; with one_each the number of the event counts on from it.
    Effect effect;
    bool one_each;
};

void ScenarioView::InitView(Node* root) {
    if (!GAME_CHECK(root, "ScenarioView: ui::Layout* null !")) return;
    node_ani_ = GetChild<Node>(root, "Node_ani");
    Common::SharedFitResolution()->FitNodeResolutionScale(node_ani_);
    img_skip_ = GetChild<ImageBox>(root, "Image_skip");
    img_story_bg_ = GetChild<ImageBox>(root, "Image_story");
    // The text is a child of the story picture, so showing or hiding the picture takes the text
    // along.
    text_story_ = GetChild<Text>(img_story_bg_, "Text_story");
    for (int i = 0; i < kEffectCount; ++i)
        effects_[i] = GetChild<ParticleSystem>(root, kEffectNames[i]);
    InitScenario();
}

void ScenarioView::InitScenario() {
    const EAniId scenario = RuntimeInfo::SharedRuntimeInfo()->cur_scenario_ani_id();
    // Without a story number there is nothing to load, and ScenarioStart later finds that nothing
    // plays and moves on.
    if (scenario == 0 || !node_ani_) return;
    SkeletonNode* skeleton = Common::SharedSpineTools()->AddAnimation(scenario, node_ani_, {}, false);
    if (skeleton) ani_scenario_.InitSpineObj(skeleton, true);
}

void ScenarioView::RefreshData() {
    SetText(img_skip_, "Text_words", 283);
    hide_img_skip();
    hide_img_story_bg();
    for (ParticleSystem* effect : effects_)
        SetShown(effect, false);
}

void ScenarioView::Open() {
    AddTouchListenerNormal(
        img_skip_, [this] { ScenarioEnd(); }, true, kSoundSkip, 0);
    ScenarioStart();
    Common::SharedPlatform()->HideBannerAD();
}

void ScenarioView::ScenarioStart() {
    const EAniId scenario = RuntimeInfo::SharedRuntimeInfo()->cur_scenario_ani_id();
    // Starts as true so that a story missing from the table can be skipped; a matching row
    // replaces it with the state of its tutorial.
    bool can_skip = true;
    for (const auto& row : kScenarios) {
        if (row.scenario != scenario) continue;
        Common::SharedAudio()->PlayMusic(row.music);
        can_skip = UserInfo::SharedUserInfo()->IsPassTutor(row.tutor);
    }
    // The third callback runs ScenarioEnd when the animation is done, and the fourth passes the
    // animation's events to OnEvent. With story number 0 PlaySpine is not called at all.
    const bool plays =
        scenario != 0 && ani_scenario_.PlaySpine(
                             scenario, {}, {}, [this](int, int) { ScenarioEnd(); },
                             [this](int, const SkeletonData::Event& event) { OnEvent(event); }, false);
    if (can_skip || !plays) show_img_skip();
    // The end is put off through RunLater because ScenarioStart is still running inside Open,
    // which has work left after it.
    if (!plays) RunLater(this, 0, [this] { ScenarioEnd(); });  // nothing to see: the player has to get on
}

void ScenarioView::ScenarioEnd() {
    // The skip picture is switched off first, so that a second touch cannot ask for the next
    // screen again while it loads.
    SetEnabled(img_skip_, false);
    ani_scenario_.StopSpine();
    EGameScreenID target = RuntimeInfo::SharedRuntimeInfo()->cur_scenario_goto_screen_id();
    // A target without a row in the screen table cannot be opened, so the home page takes its
    // place.
    if (!FindScreenRow(target)) target = kScreenHomePage;
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(target, true, true);
}

void ScenarioView::Close() {
    StopVideo();
    // The skeleton goes before the cache is swept, so that its textures can count as unused.
    ani_scenario_.Clear();
    SpineTextureCache::SharedSpineTextureCache()->RemoveUnused();
}

void ScenarioView::OnEvent(const SkeletonData::Event& event) {
    // Each row gives the story, its last event number, its first effect and one_each. In story 13
    // "event_03" fires k0201 + 2, which is k0203; in story 15 the numbers 1 to 22 all fire k0401.
    static constexpr Cue kCues[] = {
        {12, 2, k0101, true}, {13, 3, k0201, true}, {14, 3, k0301, false}, {15, 22, k0401, false}};
    const EAniId scenario = RuntimeInfo::SharedRuntimeInfo()->cur_scenario_ani_id();
    // The intro names its events differently, so it takes its own path and does not reach the
    // table.
    if (scenario == kIntro) return TellIntro(event);
    const int number = CueNumber(event.name);
    for (const Cue& cue : kCues)
        if (cue.scenario == scenario && number >= 1 && number <= cue.last)
            Fire(static_cast<Effect>(cue.effect + (cue.one_each ? number - 1 : 0)), event.text);
}

void ScenarioView::TellIntro(const SkeletonData::Event& event) {
    if (event.name == "story_end") hide_img_story_bg();
    if (event.name == "effect1") {
        Fire(kStart1, event.text);
        Fire(kStart2, event.text);
    }
    if (event.name == "effect_end") {
        hide_effect_start1();
        hide_effect_start2();
    }
    // A matching event shows the picture and replaces the line on it, so one line follows another
    // without a "story_end" between them.
    for (const auto& [name, text] : kIntroTexts) {
        if (event.name != name) continue;
        show_img_story_bg();
        SetText(text_story_, text);
    }
}

// Starts an effect at the place where the named bone is at this moment. The position is taken
// once, so the effect does not follow the bone afterwards.
void ScenarioView::Fire(Effect effect, const std::string& bone_name) {
    ParticleSystem* particles = effects_[effect];
    Node* skeleton = ani_scenario_.node();
    const SkeletonBone* bone = Common::SharedSpineTools()->GetBone(ani_scenario_.spine_ani(), bone_name);
    if (!particles || !skeleton || !GAME_CHECK(bone)) return;
    particles->SetVisible(true);
    // The bone's coordinates belong to the skeleton, so they go to world space first and then into
    // the space of the effect's parent.
    particles->SetPosition(
        particles->parent()->ToLocal(skeleton->ToWorld({bone->world_x(), bone->world_y()})));
    // The same effect can be fired by many events, as k0401 is, and each one has to start it from
    // the beginning.
    particles->Restart();
}

// --- The film

void ScenarioView::InitVideo(Node* parent, const std::string& file) {
    if (!parent) return;
    video_ = VideoPlayer::Create();
    video_->SetPosition({0, 0});
    // With a centred anchor at position 0, 0 the middle of the film lies on the parent's origin,
    // and the film fills the visible size around it.
    video_->SetAnchor({0.5f, 0.5f});
    video_->SetContentSize(visible_size());
    video_->SetVisible(true);
    parent->AddChild(video_, 10);
    video_->SetFile(file);
}

void ScenarioView::PlayVideo() {
    if (!video_) return;
    // The listener is set before the film starts, so that its end cannot be missed.
    video_->SetEventListener([this](VideoPlayer& video, int event) { VideoEventCallback(&video, event); });
    video_->Play();
}

void ScenarioView::PauseVideo() {
    if (video_) video_->Pause();
}

void ScenarioView::ResumeVideo() {
    if (video_) video_->Resume();
}

void ScenarioView::StopVideo() {
    // Close calls this for every story, and most have no film to stop.
    if (!video_) return;
    video_->Stop();
    video_->RemoveFromParent();
    video_ = nullptr;
}

// Other events, such as a pause, must not end the story, so just the completed one counts.
void ScenarioView::VideoEventCallback(Ref*, int event) {
    if (event == VideoPlayer::kCompleted) ScenarioEnd();
}
