/*
 * Times one frame's update of many skeletons and of many actions, without drawing. MeasureUpdates
 * shows one scene, fills it with skeletons, empties it and fills it again with nodes that run an
 * action each. Skeletons are advanced through the scene's tree and actions through their runner,
 * so either figure leaves the other work out.
 */
#include <cstdio>
#include <filesystem>
#include <string>

#include "engine/action/ActionRunner.h"
#include "engine/action/Actions.h"
#include "engine/anim/SkeletonNode.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/scene/Stage.h"
#include "tests/bench/Bench.h"

using namespace engine;

namespace {

constexpr float kFrame = 1.0f / 60;
// About six seconds, or six rounds of the skeleton's animation of one second. An odd count has a
// true middle.
constexpr int kFrames = 361;

// A chain of bones, each with a slot, that all turn, move and grow.
std::string SkeletonText(int bones) {
    // Each bone hangs on the one before, so a turn near the root moves all that follow. Two bones
    // give {"name":"0","x":10},{"name":"1","x":10,"parent":"0"}.
    std::string chain, slots, keys, colors;
    for (int i = 0; i < bones; ++i) {
        const std::string name = std::to_string(i), comma = i ? "," : "";
        chain += comma +
                 Format(R"({"name":"%d","x":10%s})", i, i ? Format(R"(,"parent":"%d")", i - 1).c_str() : "");
        slots += comma + Format(R"({"name":"%d","bone":"%d"})", i, i);
        // The curve bends the first half of the turn, so working it out is part of the measured
        // time.
        keys +=
            comma +
            Format(R"("%d":{"rotate":[{"time":0,"angle":0},{"time":0.5,"angle":20,"curve":[0.2,0,0.8,1]},)"
                   R"({"time":1,"angle":0}],"translate":[{"time":0},{"time":1,"x":5,"y":5}],)"
                   R"("scale":[{"time":0},{"time":1,"x":1.1,"y":0.9}]})",
                   i);
        colors +=
            comma +
            Format(R"("%d":{"color":[{"time":0,"color":"ffffffff"},{"time":1,"color":"ffffff80"}]})", i);
    }
    return R"({"bones":[)" + chain + R"(],"slots":[)" + slots +
           R"(],"skins":{"default":{}},"animations":{"move":{"bones":{)" + keys + R"(},"slots":{)" + colors +
           "}}}}";
}

void MeasureSkeletons(Scene* scene, int skeletons, int bones) {
    const std::string file = (std::filesystem::temp_directory_path() / "bench-skeleton.json").string();
    Files::Get().Write(file, SkeletonText(bones));
    const Retained<Atlas> atlas = Make<Atlas>();
    SkeletonData* data = SkeletonData::Load(file, atlas);
    // Removed before the result is looked at, so the file goes even when it couldn't be loaded.
    Files::Get().Remove(file);
    if (!data) return Fail("NO SKELETON");
    // The nodes share the data that was loaded once, and each plays it for itself.
    for (int i = 0; i < skeletons; ++i) {
        SkeletonNode* node = SkeletonNode::Create(data);
        node->SetAnimation(0, "move", true);
        scene->AddChild(node);
    }
    const double time = MedianMicroseconds(kFrames, [scene] { scene->AnimateTree(kFrame); });
    std::printf("%6d skeletons of %d bones and slots  %8.1f us a frame\n", skeletons, bones, time);
}

void MeasureActions(Scene* scene, int actions) {
    for (int i = 0; i < actions; ++i) {
        Node* node = Node::Create();
        // Half of them move and half just wait. With 1000 seconds none can end within the six that
        // are timed.
        node->RunAction(i % 2 ? MoveBy(1000, {100, 100}) : Delay(1000));
        scene->AddChild(node);
    }
    // The first step of an action only starts it; taken here, it stays out of the times.
    Stage::Get().Step(kFrame);
    const double time = MedianMicroseconds(kFrames, [] { ActionRunner::Get().Step(kFrame); });
    std::printf("%6d running moves and delays          %8.1f us a frame\n", actions, time);
}

}  // namespace

void MeasureUpdates() {
    Stage& stage = Stage::Get();
    const Retained<Scene> scene = Scene::Create();
    stage.Show(scene);
    stage.Step(kFrame);
    std::puts("Updates, without drawing:");
    MeasureSkeletons(scene, 50, 20);
    scene->RemoveAllChildren();
    MeasureActions(scene, 10000);
    stage.Clear();
}
