#include <gtest/gtest.h>

#include <filesystem>
#include <functional>

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/anim/SkeletonNode.h"
#include "engine/graphics/Program.h"
#include "engine/graphics/SheetCache.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/LayoutLoader.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/LogCapture.h"

using namespace engine;
namespace fs = std::filesystem;

namespace {

// Every file of a folder of the package, by its path and by its name.
void ForEach(const std::string& folder, const std::string& ending,
             const std::function<void(const std::string& path, const fs::path& name)>& look) {
    int files = 0;
    for (const auto& entry : fs::directory_iterator(std::string(SAMPLE_PACKAGE) + folder)) {
        if (entry.path().extension() != ending) continue;
        SCOPED_TRACE(entry.path().filename().string());
        look(folder + "/" + entry.path().filename().string(), entry.path().stem());
        ++files;
    }
    EXPECT_GT(files, 0) << folder;
}

// The engine complains in the log of whatever it cannot read or find.
class PackageTest : public testing::Test {
protected:
    void SetUp() override {
        ForEach("ui/sheet", ".plist",
                [](const std::string& path, const fs::path&) { EXPECT_TRUE(SheetCache::Get().Add(path)); });
    }
    void TearDown() override { EXPECT_EQ(log_.text(), ""); }

    void Show(Node* node) {
        ASSERT_TRUE(node);
        stage_.root()->AddChild(node);
        stage_.Step();
        stage_.root()->RemoveAllChildren();
    }

    HeadlessStage stage_;
    const LogCapture log_;
};

}  // namespace

TEST_F(PackageTest, EveryLayoutLoads) {
    ForEach("ui/layout", ".json",
            [&](const std::string& path, const fs::path&) { Show(LayoutLoader::Load(path)); });
}

TEST_F(PackageTest, EveryAnimationParticleAndShaderLoads) {
    ForEach("ani", ".json", [&](const std::string& path, const fs::path& name) {
        const std::string atlas =
            name.string().starts_with("story") ? "ani/story.atlas" : "ani/" + name.string() + ".atlas";
        if (fs::exists(SAMPLE_PACKAGE + atlas))
            Show(SkeletonNode::Create(path, atlas));
        else
            EXPECT_TRUE(ArmatureCache::Get().Add(path));
    });
    for (const char* armature : {"coin", "gift", "result", "house_shop"})
        Show(Armature::Create(armature));
    ForEach("ui/particle", ".plist",
            [&](const std::string& path, const fs::path&) { Show(ParticleSystem::Create(path)); });
    ForEach("Shaders", ".fsh", [](const std::string& path, const fs::path&) {
        EXPECT_TRUE(Program::Load("Shaders/Sprite.vsh", path));
    });
}
