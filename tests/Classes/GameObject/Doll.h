/*
 * Gives tests a headless stage with a small animated doll, the tables that name its animations and
 * pictures, and a clock they move by hand. The constructor writes the files into the stage's
 * folder and then loads them into shared tables and caches, which the destructor empties again.
 * Tests place dolls or a skeleton and call Run, which ticks the game's state machines and the
 * stage together.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/anim/SkeletonNode.h"
#include "engine/base/Files.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/FSM/FsmScheduler.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

// Animations of the doll.
enum DollAni { kDollWait = 1, kDollHit, kDollLast, kDollNowhere };

// A stage with armatures to play with: a picture of 40 x 40 on the bone "body", a second armature on "pet".
class DollTest : public testing::Test {
protected:
    // Files come first, since the loads at the end read them. At 30 fps "wait" and "hit" last 1 s
    // and "last" 0.5 s; "touch" falls at about 0.33 s and "sign" at 0.67 s.
    DollTest() {
        PaintFlag()->Save(stage.folder() + "flag.png");
        engine::Files::Get().Write(stage.folder() + "doll.json", R"({ "fps": 30, "armatures": {
            "doll": { "size": [100, 40], "start": "wait",
                "bones": [ { "name": "body", "displays": [ { "texture": "flag.png" }, { "texture": "flag.png" } ] },
                           { "name": "pet", "displays": [ { "armature": "pet" } ] } ],
                "movements": { "wait": { "length": 30, "loop": true },
                               "hit": { "length": 30, "events": [ [10, "touch"], [20, "sign"] ] },
                               "last": { "length": 15 } } },
            "pet": { "size": [10, 10], "bones": [ { "name": "body", "displays": [ { "texture": "flag.png" } ] } ] } } })");
        // The order has to match DollAni, as ids count from 1: "hit" is row 2, kDollHit. The doll
        // has no movement "nowhere", for tests of a missing one.
        WriteRows("ani.json", R"("Name":"","Type":1,"AniFilePath":"","AniFileName":"","AniName":)",
                  {"wait", "hit", "last", "nowhere"});
        WriteRows("res.json", R"("Name":"","TextureResType":0,"Data":"{}","Res":)", {"flag.png", "lost.png"});
        EXPECT_TRUE(engine::ArmatureCache::Get().Add("doll.json"));
        EXPECT_TRUE(AniTbl::SharedAniTbl()->Load("ani.json"));
        EXPECT_TRUE(StaticResTbl::SharedStaticResTbl()->Load("res.json"));
    }
    // The tables outlive the fixture, so what is left in them would reach the next test.
    ~DollTest() override {
        FsmScheduler::SharedFsmScheduler()->Clear();
        AniTbl::SharedAniTbl()->Clear();
        StaticResTbl::SharedStaticResTbl()->Clear();
        engine::ArmatureCache::Get().Clear();
    }

    // A table whose rows differ in one text.
    void WriteRows(const std::string& file, const std::string& keys, const std::vector<std::string>& texts) {
        // The keys have to end with the key that takes the text: "hit" gives {"ID":2, then the
        // keys, then "hit"}.
        std::string rows;
        for (const std::string& text : texts) {
            // The id is the text's place in the vector, found from its address, so the loop
            // variable has to stay a reference.
            const std::string id = std::to_string(&text - texts.data() + 1);
            rows += (rows.empty() ? "{\"ID\":" : ",{\"ID\":") + id + "," + keys + "\"" + text + "\"}";
        }
        engine::Files::Get().Write(stage.folder() + file, "[" + rows + "]");
    }

    engine::Armature* AddDoll(engine::Vec2 position) {
        engine::Armature* doll = engine::Armature::Create("doll");
        stage.root()->AddChild(doll);
        doll->SetPosition(position);
        return doll;
    }

    // Made from its file's text, on the stage at (100, 100).
    void AddSkeleton(const std::string& json) {
        engine::Files::Get().Write(stage.folder() + "a.atlas",
                                   "\nflag.png\nsize: 40,40\nformat: RGBA8888\nfilter: Linear,Linear\n"
                                   "repeat: none\nflag\n  xy: 0, 0\n  size: 40, 40\n");
        engine::Files::Get().Write(stage.folder() + "a.json", json);
        skeleton = engine::SkeletonNode::Create("a.json", "a.atlas");
        // ASSERT leaves just this helper; the calling test goes on with a null skeleton.
        ASSERT_TRUE(skeleton);
        skeleton->SetPosition({100, 100});
        stage.root()->AddChild(skeleton);
    }

    // Frames with the game's heartbeat.
    void Run(float seconds) {
        // Rounds to the nearest frame at 60 per second: 0.3 s gives 18 frames, 0.02 s gives 1, and
        // less than 1/120 s gives none.
        for (int frames = static_cast<int>(seconds * 60 + 0.5f); frames > 0; --frames) {
            // State machines move before the stage, so what they start is already part of the same
            // frame.
            FsmScheduler::SharedFsmScheduler()->Tick(1.0f / 60);
            stage.Step();
        }
    }

    HeadlessStage stage;
    engine::SkeletonNode* skeleton = nullptr;
};
