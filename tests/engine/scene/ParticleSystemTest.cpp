/*
 * Checks the life of particles by counting them and by reading pixels from the stage. A helper
 * writes a picture and a plist into the stage's folder and creates the system from them, so the
 * stage has to exist first. Extra plist keys from a test come after the common ones and may
 * replace them.
 */
#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/scene/ParticleSystem.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

// White dots that stand still for a second.
ParticleSystem* Dots(const HeadlessStage& stage, const std::string& more) {
    Paint(8, 8, [](int, int) { return Color4(); })->Save(stage.folder() + "dot.png");
    // At 600 a second, one frame of 1/60 s is enough to fill the room of 10.
    Files::Get().Write(stage.folder() + "dots.plist",
                       "<plist><dict><key>texture</key><string>dot.png</string>"
                       "<key>max</key><integer>10</integer><key>rate</key><real>600</real>"
                       "<key>life</key><array><real>1</real></array>"
                       "<key>size</key><array><real>20</real><real>20</real></array>" +
                           more + "</dict></plist>");
    return ParticleSystem::Create("dots.plist");
}

}  // namespace

TEST(ParticleSystem, FinishedOneShotShowsNothingUntilItIsRestarted) {
    HeadlessStage stage;
    const Retained<ParticleSystem> dots = Dots(stage, "<key>duration</key><real>0.1</real>");
    ASSERT_TRUE(dots);
    dots->SetPosition({100, 100});
    stage.root()->AddChild(dots);
    stage.Step();
    EXPECT_EQ(stage.Pixel({100, 100}), Color4());
    // Emission ends at 0.1 s, but the dots live for 1 s, so all ten are still there at 0.2 s and
    // gone after one more second.
    stage.Run(0.2f);
    EXPECT_EQ(dots->alive(), 10u);
    EXPECT_FALSE(dots->emitting());
    stage.Run(1);
    EXPECT_EQ(dots->alive(), 0u);
    dots->Restart();
    stage.Step();
    EXPECT_GT(dots->alive(), 0u);
    // Leaving the stage drops the particles even without a clean-up.
    dots->RemoveFromParent(false);
    EXPECT_EQ(dots->alive(), 0u);
}

TEST(ParticleSystem, FreeParticlesStayBehindAndRelativeOnesFollow) {
    for (const bool relative : {false, true}) {
        SCOPED_TRACE(relative);
        HeadlessStage stage;
        ParticleSystem* dots = Dots(stage, "");
        dots->SetRelative(relative);
        dots->SetPosition({100, 100});
        stage.root()->AddChild(dots);
        stage.Run(0.1f);
        // Without this stop, new dots could appear at the new position and hide the difference
        // between the two modes.
        dots->StopEmission();
        dots->SetPosition({300, 100});
        EXPECT_EQ(stage.Pixel({100, 100}), relative ? Color4(0, 0, 0) : Color4());
        EXPECT_EQ(stage.Pixel({300, 100}), relative ? Color4() : Color4(0, 0, 0));
    }
}

TEST(ParticleSystem, AnEndlessRateOnlyFillsItsRoomAndAllFly) {
    HeadlessStage stage;
    ParticleSystem* dots =
        Dots(stage, "<key>rate</key><real>1e30</real><key>speed</key><array><real>500</real></array>");
    stage.root()->AddChild(dots);
    stage.Run(0.1f);
    EXPECT_EQ(dots->alive(), 10u);
    EXPECT_EQ(stage.Pixel({40, 5}), Color4());
}

TEST(ParticleSystem, MissingFileGivesNull) {
    HeadlessStage stage;
    EXPECT_EQ(ParticleSystem::Create("nothing.plist"), nullptr);
}
