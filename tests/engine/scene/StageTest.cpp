/*
 * Checks the frame loop: the order of work inside a frame, stopping and starting, and the change
 * from one scene to the next with or without a fade. Most tests let pages, actions and listeners
 * write into one diary and compare it after each step, so the order of words is the order of
 * events. Show only asks for a scene; the change happens in a later step. The fade and the overlay
 * are checked by reading pixels.
 */
#include "engine/scene/Stage.h"

#include <gtest/gtest.h>

#include <string>

#include "engine/action/Actions.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Scheduler.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

constexpr float kFade = 1.4f;

// Tells a diary what happens to it.
struct Page : Scene {
    Page(std::string name, std::string* diary) : name(std::move(name)), diary(diary) {}
    void OnEnter() override {
        Scene::OnEnter();
        *diary += name + " enters, ";
        // The hook is optional, and calling an empty std::function would throw. It runs after the
        // base class has entered, so it may start actions on the page.
        if (on_enter) on_enter();
    }
    void OnExit() override {
        Scene::OnExit();
        *diary += name + " leaves, ";
    }

    std::string name;
    std::string* diary;
    std::function<void()> on_enter;
};

// Fills the screen.
struct Sheet : Node {
    static Sheet* Create(Color3 color) {
        auto* sheet = MakeAutoreleased<Sheet>();
        sheet->SetColor(color);
        return sheet;
    }
    // The colour travels in the vertices, so the sheet needs no texture.
    void Draw(Renderer& renderer, const DrawState& state) override {
        const Color4 tint = state.Tint();
        renderer.Quad(nullptr, nullptr, {},
                      std::array<Vertex, 4>{Vertex{{0, 0}, {}, tint}, Vertex{{640, 0}, {}, tint},
                                            Vertex{{640, 960}, {}, tint}, Vertex{{0, 960}, {}, tint}});
    }
};

struct StageTest : testing::Test {
    Retained<Page> NewPage(const char* name) { return Make<Page>(name, &diary); }
    // Returns what was written since the last call and leaves the diary empty.
    std::string Take() { return std::exchange(diary, ""); }

    HeadlessStage stage;
    Stage& engine = Stage::Get();
    std::string diary;
};

TEST_F(StageTest, ADelayOfZeroCallsInTheNextFrameWhereverItIsAskedFor) {
    uint64_t asked = 0, called = 0;
    // Notes the frame of the request and the frame of the answer. Actions run last in a frame, so
    // without care a request from a key or a timer would be answered in the same frame and one
    // from an action in the next.
    const auto ask = [&] {
        asked = engine.frame();
        stage.root()->RunAction(Sequence({Delay(0), Call([&] { called = engine.frame(); })}));
    };
    struct Animated : Node {
        void Animate(float) override {
            // Switched off before the call, so the request is made once and not again in each of
            // the four frames.
            SetAnimated(false);
            call();
        }
        std::function<void()> call;
    };
    const struct {
        const char* place;
        std::function<void()> cause;
    } cases[] = {
        {"between frames", ask},
        {"queue", [&] { engine.RunOnEngineThread(ask); }},
        {"key",
         [&] {
             KeyListener* listener = KeyListener::Create();
             listener->on_pressed = [ask](int) { ask(); };
             Events::Get().Add(listener, stage.root());
             stage.Key(kKeyBack);
         }},
        {"timer",
         [&] {
             stage.root()->ScheduleOnce(
                 "ask", [ask](float) { ask(); }, 0);
         }},
        {"animation",
         [&] {
             auto* node = MakeAutoreleased<Animated>();
             node->call = ask;
             node->SetAnimated(true);
             stage.root()->AddChild(node);
         }},
        {"action", [&] { stage.root()->RunAction(Call(ask)); }},
        {"scene that enters",
         [&] {
             const Retained<Page> page = NewPage("page");
             // A raw pointer, as a Retained inside the page's own function would keep the page
             // alive in a cycle; a reference would dangle, since the local ends before the page
             // enters. The action runs on the page because this row replaces the scene that held
             // the other rows' actions.
             page->on_enter = [&, page = page.get()] {
                 asked = engine.frame();
                 page->RunAction(Call([&] { called = engine.frame(); }));
             };
             engine.Show(page);
         }},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.place);
        asked = called = 0;
        row.cause();
        // Some causes take a frame or more to reach their request, so four frames leave room for
        // the request and its answer.
        for (int i = 0; i < 4; ++i)
            stage.Step();
        EXPECT_NE(asked, 0u);
        EXPECT_EQ(called, asked + 1);
    }
}

TEST_F(StageTest, AFrameRunsItsStepsInOrder) {
    struct Animated : Node {
        void Animate(float) override { *diary += "animation, "; }
        std::string* diary;
    };
    auto* node = MakeAutoreleased<Animated>();
    // Set before the first step, because Animate writes through the pointer.
    node->diary = &diary;
    node->SetAnimated(true);
    stage.root()->AddChild(node);
    // The work is set up in another order than it is expected to run in, so the result shows the
    // order of the frame and not that of the requests.
    const auto note = [this](const char* text) { return [this, text] { diary += text; }; };
    node->RunAction(Call(note("action, ")));
    node->ScheduleOnce(
        "note", [&](float) { diary += "timer, "; }, 0);
    KeyListener* listener = KeyListener::Create();
    listener->on_pressed = [&](int) { diary += "key, "; };
    Events::Get().Add(listener, node);
    stage.Key('a');
    engine.RunOnEngineThread([&] {
        diary += "queue, ";
        // Work queued from within the queue waits for the next frame, so a function that queues
        // itself again cannot hold up the loop.
        engine.RunOnEngineThread(note("queue again"));
    });
    stage.Step();
    EXPECT_EQ(Take(), "queue, key, timer, animation, action, ");
    node->SetAnimated(false);
    stage.Step();
    EXPECT_EQ(Take(), "queue again");
}

TEST_F(StageTest, AStoppedLoopLosesNothing) {
    int frames = 0;
    stage.root()->RunAction(Sequence({Delay(1), Call([&] { diary += "arrived"; })}));
    const auto step = [&] {
        ++frames;
        stage.Step();
    };
    for (int i = 0; i < 30; ++i)
        step();
    engine.Stop();
    engine.RunOnEngineThread([&] { diary += "queue "; });
    // A stopped loop runs neither actions nor the queue, and these 100 seconds are not made up
    // after the start.
    stage.Step(100);
    EXPECT_EQ(Take(), "");
    engine.Start();
    // Reading the flag also clears it, so the second call gives false.
    EXPECT_TRUE(engine.TakeJustStarted());
    EXPECT_FALSE(engine.TakeJustStarted());
    while (diary.find("arrived") == diary.npos && frames < 100)
        step();
    EXPECT_EQ(Take(), "queue arrived");
    // 30 frames before the stop and 31 after it.
    EXPECT_EQ(frames, 61) << "the first step counts 0, then 60 frames make the second";
}

TEST_F(StageTest, ASceneEntersAfterTheCallThatAsksForItAndTheOldOneLeavesWithTheFade) {
    const Retained<Page> old = NewPage("old"), next = NewPage("next");
    engine.Show(old);
    stage.Step();
    Take();

    old->AddChild(Node::Create());
    // Show is called from within an action of the scene to be replaced. The switch waits until
    // that call is over, which is why "asked" is written before the next page enters.
    old->RunAction(Call([&] {
        engine.Show(next, kFade);
        // What a screen does with the scene it leaves and the one it goes to.
        old->RunAction(Sequence({Delay(kFade), Call([&] {
                                     old->RemoveAllChildren();
                                     diary += "old is emptied, ";
                                 })}));
        next->RunAction(Call([&] { diary += "next acts, "; }));
        old->RunAction(Sequence({Delay(0.5f), Call([&] { diary += "old acts, "; })}));
        diary += "asked, ";
    }));
    stage.Step();
    EXPECT_EQ(Take(), "asked, ");
    EXPECT_EQ(engine.scene(), old);
    stage.Step();
    EXPECT_EQ(engine.scene(), next);
    // An action given to a page before it enters already runs in the frame of its entry.
    EXPECT_EQ(Take(), "next enters, next acts, ");
    // 1.3 of the 1.4 seconds. The old scene keeps running under the fade, so its half-second
    // action comes, and its child is still there.
    stage.Run(kFade - 0.1f);
    EXPECT_TRUE(engine.fading());
    EXPECT_EQ(Take(), "old acts, ");
    EXPECT_EQ(old->children().size(), 1u);
    stage.Run(0.2f);
    // The old scene's delay is as long as the fade and must still finish before the scene leaves
    // and is cleaned up; otherwise the emptying would be lost.
    EXPECT_EQ(Take(), "old is emptied, old leaves, ");
    EXPECT_FALSE(engine.fading());
    EXPECT_EQ(old->reference_count(), 1) << "the engine has let go";
    EXPECT_EQ(old->running_actions(), 0u);
}

TEST_F(StageTest, ASwitchInMidFadeEndsThatFadeFirst) {
    const Retained<Page> a = NewPage("a"), b = NewPage("b"), c = NewPage("c");
    engine.Show(a);
    stage.Step();
    engine.Show(b, kFade);
    stage.Run(0.5f);
    EXPECT_EQ(Take(), "a enters, b enters, ");
    engine.Show(c, kFade);
    stage.Step();
    // The first fade is cut short: its old scene leaves before the new one enters, so no more than
    // two scenes are alive in a fade.
    EXPECT_EQ(Take(), "a leaves, c enters, ");
    stage.Run(2);
    EXPECT_EQ(Take(), "b leaves, ");
    engine.Show(a);
    stage.Step();
    // Without a fade both happen in one step, the entry first.
    EXPECT_EQ(Take(), "a enters, c leaves, ");
}

TEST_F(StageTest, AFadeTakesTouchesAwayAndLetsNoneIn) {
    const auto listen = [this](Node* node) {
        TouchListener* listener = TouchListener::Create();
        // The comma operator writes the word and then returns true, which claims the touch so that
        // its end or cancellation is reported as well.
        listener->on_began = [this](const Touch&) { return diary += "began ", true; };
        listener->on_ended = [this](const Touch&) { diary += "ended "; };
        listener->on_cancelled = [this](const Touch&) { diary += "cancelled "; };
        Events::Get().Add(listener, node);
    };
    const Retained<Scene> next = Scene::Create();
    listen(stage.root());
    listen(next);
    stage.Touch(TouchPhase::kBegan, {1, 1});
    stage.Step();
    engine.Show(next, kFade);
    stage.Step();
    EXPECT_EQ(Take(), "began cancelled ");
    // The finger that was cancelled lifts in mid-fade, and a new tap follows; neither the old
    // scene nor the new one may hear of them.
    stage.Touch(TouchPhase::kEnded, {1, 1});
    stage.Tap({1, 1});
    EXPECT_EQ(Take(), "");
    stage.Run(kFade);
    stage.Tap({1, 1});
    // One pair of words only: the old scene's listener has gone off the stage with it.
    EXPECT_EQ(Take(), "began ended ");
}

TEST_F(StageTest, TheFadeGoesThroughBlack) {
    stage.root()->AddChild(Sheet::Create(Color3::kRed));
    Scene* next = Scene::Create();
    next->AddChild(Sheet::Create(Color3::kGreen));
    engine.Show(next, 1);
    // The first step shows the fade at 0. Each half then takes 0.5 s: at 0.25 s the old scene is
    // at half brightness, 255 / 2 or about 128, at 0.5 s all is black, and at 0.75 s the new scene
    // is half lit.
    stage.Step();
    EXPECT_TRUE(Near(stage.Pixel({5, 5}), {255, 0, 0, 255}));
    stage.Step(0.25f);
    EXPECT_TRUE(Near(stage.Pixel({5, 5}), {128, 0, 0, 255}));
    stage.Step(0.25f);
    EXPECT_TRUE(Near(stage.Pixel({5, 5}), {0, 0, 0, 255}));
    stage.Step(0.25f);
    EXPECT_TRUE(Near(stage.Pixel({5, 5}), {0, 128, 0, 255}));
    stage.Step(0.25f);
    EXPECT_TRUE(Near(stage.Pixel({5, 5}), {0, 255, 0, 255}));
}

TEST_F(StageTest, AnOverlayIsSeenWhileTheLoopStands) {
    Scene* card = Scene::Create();
    card->AddChild(Sheet::Create(Color3::kBlue));
    engine.SetOverlay(card, nullptr);
    engine.Stop();
    stage.Step();
    // Reads the screen itself, to see what the step of the stopped loop has drawn.
    EXPECT_EQ(PixelOf(*Renderer::Get().ReadScreen(), 5, 5), Color3::kBlue);
}

}  // namespace
