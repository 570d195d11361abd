/*
 * Checks SpineTools and the two caches beneath it: adding and playing skeletons, changing the
 * pictures of their slots, and bringing slots into view. The fixture writes a small skeleton with
 * its atlas and two pictures, loads a table whose row 5 names them, and places the root node so
 * that positions are easy to work out. Most tests add a skeleton through Add and read the result
 * from a pixel of its hat, a reference count or a slot's values. What is cached is shared between
 * skeletons, so the destructor clears the table, the caches and the tools.
 */
#include "Implementary/Screen/SpineTools.h"

#include <gtest/gtest.h>

#include "engine/base/Files.h"
#include "engine/graphics/TextureCache.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Shared/Tools/SpineAction.h"
#include "Shared/Tools/SpineCache.h"
#include "Shared/Tools/SpineTextureCache.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

constexpr char kAtlas[] =
    "\npage.png\nsize: 4,4\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n"
    "dot\n  xy: 0, 0\n  size: 4, 4\n";
// The hat hangs on the bone "arm" at (30, 40), scaled to 0.8, and both of its attachments draw the
// atlas region "dot". The animation "wave" lasts half a second and only turns the root, so it
// never changes a slot's colour or attachment by itself.
constexpr char kSkeleton[] =
    R"({ "bones": [ { "name": "root" }, { "name": "arm", "parent": "root", "x": 30, "y": 40, "scaleX": 0.8 } ],
"slots": [ { "name": "hat", "bone": "arm", "attachment": "dot" } ],
"skins": { "default": { "hat": { "dot": { "width": 100, "height": 100 }, "other": { "path": "dot", "width": 10, "height": 10 } } } },
"animations": { "wave": { "bones": { "root": { "rotate": [ { "time": 0 }, { "time": 0.5, "angle": 10 } ] } } } } })";
constexpr char kRows[] =
    R"([{"ID":5,"Name":"a","Type":2,"AniFilePath":"a.json","AniFileName":"a.atlas","AniName":"wave"},
{"ID":6,"Name":"b","Type":1,"AniFilePath":"b.json","AniFileName":"b","AniName":"wave"}])";

class SpineToolsTest : public testing::Test {
protected:
    SpineToolsTest() {
        const Files& files = Files::Get();
        const auto paint = [&](const char* name, Color4 color) {
            Paint(4, 4, [color](int, int) { return color; })->Save(stage.folder() + name);
        };
        paint("page.png", {255, 0, 0});
        paint("blue.png", {0, 0, 255});
        files.Write(stage.folder() + "a.atlas", kAtlas);
        files.Write(stage.folder() + "a.json", kSkeleton);
        files.Write(stage.folder() + "ani.json", kRows);
        EXPECT_TRUE(AniTbl::SharedAniTbl()->Load("ani.json"));
        // The root's corner stays at the stage's origin: 100 - 0.5 * 200 = 0 and 50 - 0.5 * 100 =
        // 0. Its anchor point is at (100, 50), where a skeleton goes that is given no position.
        stage.root()->SetContentSize({200, 100});
        stage.root()->SetAnchor({0.5f, 0.5f});
        stage.root()->SetPosition({100, 50});
    }
    ~SpineToolsTest() override {
        AniTbl::SharedAniTbl()->Clear();
        SpineTextureCache::SharedSpineTextureCache()->Clear();
        SpineCache::PurgeSpineCache();
        SpineTools::PurgeSpineTools();
    }

    SkeletonNode* Add(bool use_cache = false) {
        return tools.AddAnimationAndPlay(5, stage.root(), {}, use_cache);
    }
    // The point lies 5 units from the bone in both directions. The hat "dot" is 100 * 0.8 = 80
    // wide and reaches 40 to each side, so it covers the point even when the root has turned by 10
    // degrees. The attachment "other" reaches only 4.
    Color4 Hat(const SkeletonNode* node) const { return stage.Pixel(node->ToWorld({35, 45})); }

    HeadlessStage stage;
    SpineTools& tools = *SpineTools::SharedSpineTools();
};

constexpr Color4 kRed{255, 0, 0}, kBlue{0, 0, 255}, kNothing{0, 0, 0};

}  // namespace

TEST_F(SpineToolsTest, ANewSkeletonStandsHiddenAtItsParentsAnchor) {
    SkeletonNode* node = tools.AddAnimation(5, stage.root(), {}, false);
    ASSERT_TRUE(node);
    EXPECT_EQ(node->position(), Vec2(100, 50));
    EXPECT_EQ(node->tag(), 5);
    EXPECT_FALSE(node->visible());
    // Any position but (0, 0) is taken as it stands, even when one part of it is 0.
    EXPECT_EQ(tools.AddAnimation(5, stage.root(), {0, 1}, false)->position(), Vec2(0, 1));
    EXPECT_FALSE(tools.AddAnimation(6, stage.root(), {}, false));  // an armature's row

    // Announced only now, because a row of the wrong type is answered with null alone, while an ID
    // without a row also fails a check.
    stage.ExpectFailedCheck("Classes/Implementary/Screen/SpineTools function:AddAnimation");
    EXPECT_FALSE(tools.AddAnimation(7, stage.root(), {}, false));
}

TEST_F(SpineToolsTest, ListenersStayUntilTheyAreReplacedOrTheAnimationIsStopped) {
    SkeletonNode* node = Add();
    int completed = 0;
    tools.PlayAnimation(
        node, 5, nullptr, nullptr, [&](int, int) { ++completed; }, nullptr, false);
    // Slightly longer than the 0.5 seconds of "wave", so each play completes once.
    stage.Run(0.6f);
    // Null listeners leave the earlier ones in place, so this play raises the count from 1 to 2.
    // After StopAnimation a third play completes without being counted.
    EXPECT_TRUE(tools.PlayAnimation(node, "wave", nullptr, nullptr, nullptr, nullptr, false));
    stage.Run(0.6f);
    EXPECT_EQ(completed, 2);
    tools.StopAnimation(node);
    EXPECT_TRUE(tools.PlayAnimation(node, "wave", nullptr, nullptr, nullptr, nullptr, false));
    stage.Run(0.6f);
    EXPECT_EQ(completed, 2);
    EXPECT_FALSE(tools.PlayAnimation(node, "no such", nullptr, nullptr, nullptr, nullptr, false));
    EXPECT_FLOAT_EQ(tools.GetAnimationDuration(node, 5), 0.5f);
    EXPECT_EQ(tools.GetAnimationDuration(node, "no such"), 0);
}

TEST_F(SpineToolsTest, DressingOneCharacterLeavesTheOthersAndFreesWhatIsTakenOff) {
    SkeletonNode *dressed = Add(), *other = Add();
    // Far enough away that the two hats, each 80 wide, don't overlap and each pixel belongs to one
    // skeleton.
    other->SetPosition({300, 300});
    SpineTextureCache& pictures = *SpineTextureCache::SharedSpineTextureCache();

    tools.ReleaseSlotAttachmentSkin(dressed, "hat", "dot");  // the atlas's own picture stays
    EXPECT_EQ(Hat(dressed), kRed);
    EXPECT_TRUE(tools.ReplaceSlotAttachmentSkin(dressed, "hat", "dot", "blue.png"));
    EXPECT_EQ(Hat(dressed), kBlue);
    EXPECT_EQ(Hat(other), kRed);

    pictures.RemoveUnused();
    // RemoveUnused has spared the picture because there are two references: the cache's and that
    // of the dressed skeleton. The release below drops the second, and the next RemoveUnused then
    // takes the picture out.
    EXPECT_EQ(pictures.Find("blue.png")->reference_count(), 2);
    tools.ReleaseSlotAttachmentSkin(dressed, "hat", "dot");
    EXPECT_EQ(Hat(dressed), kNothing);
    EXPECT_EQ(pictures.Find("blue.png")->reference_count(), 1);
    pictures.RemoveUnused();
    EXPECT_EQ(pictures.size(), 0u);

    EXPECT_FALSE(tools.ReplaceSlotAttachmentSkin(dressed, "no such", "dot", "blue.png"));
    stage.ExpectFailedCheck("ReplaceSlotAttachmentSkin");
    EXPECT_FALSE(tools.ReplaceSlotAttachmentSkin(dressed, "hat", "dot", "missing.png"));
}

TEST_F(SpineToolsTest, CachedSkeletonsAreReadOnceAndShareTheirPictures) {
    SkeletonNode *first = Add(true), *second = Add(true);
    second->SetPosition({300, 300});
    EXPECT_EQ(&first->skeleton().data(), &second->skeleton().data());
    // Unlike skeletons added without the cache, these two share their data, so a picture replaced
    // on the first shows on the second as well.
    EXPECT_TRUE(tools.ReplaceSlotAttachmentSkin(first, "hat", "dot", "blue.png"));
    EXPECT_EQ(Hat(second), kBlue);
    SpineCache::PurgeSpineCache();  // nodes that are still there keep the data
    EXPECT_EQ(Hat(second), kBlue);

    // One failed load fails two checks, first in the atlas reader and then in the cache, and both
    // must be announced.
    stage.ExpectFailedCheck("Error reading atlas file.");
    stage.ExpectFailedCheck("AddSpineAni");
    SpineCache& cache = *SpineCache::SharedSpineCache();
    EXPECT_FALSE(cache.AddSpineAni("a.json", "missing.atlas"));
    EXPECT_FALSE(cache.GetData("a.json", "missing.atlas"));
}

TEST_F(SpineToolsTest, TheCacheGivesBackItsOwnTexturesAlone) {
    SpineTextureCache& pictures = *SpineTextureCache::SharedSpineTextureCache();
    Texture* picture = pictures.Add("blue.png");
    // A second holder, so that two calls are needed: the first gives back a reference and leaves
    // the entry, the second removes it.
    picture->Retain();
    EXPECT_TRUE(pictures.RemoveTexture(picture));
    EXPECT_EQ(pictures.size(), 1u);
    EXPECT_TRUE(pictures.RemoveTexture(picture));
    EXPECT_EQ(pictures.size(), 0u);
    // The main cache makes a texture of its own from the same file, and this cache must not
    // release what it didn't load.
    EXPECT_FALSE(pictures.RemoveTexture(TextureCache::Main().Add("blue.png")));
    EXPECT_FALSE(pictures.RemoveTexture(nullptr));
}

TEST_F(SpineToolsTest, SlotsComeIntoViewOnTheirOwn) {
    SkeletonNode* node = Add();
    const SkeletonSlot* hat = tools.GetSlot(node, "hat");
    // Counts by two for each case: once from the callback and once at the end of the loop's body.
    // The four cases therefore make 8, and a failed check prints 0, 2, 4 or 6 for the case it
    // belongs to.
    int arrived = 0;
    const auto arrive = [&] { ++arrived; };
    const struct {
        std::function<void()> enter;
        float alpha, scale, end_scale;  // shortly after the start, and the bone's scale in the end
    } cases[] = {
        {[&] { tools.SlotAppearAction(node, "hat", arrive, 0.1f, true); }, 1, 0, 0.8f},
        {[&] { tools.SlotFadeIn(node, "hat", 0.5f, arrive); }, 0, 0.8f, 0.8f},
        {[&] { tools.SlotScaleIn(node, "hat", 0.5f, arrive); }, 1, 0, 1},
        {[&] { tools.SlotFadeScaleIn(node, "hat", 0.5f, arrive); }, 0, 0, 1},
    };
    for (const auto& row : cases) {
        row.enter();
        // At a steady rate a change of half a second has come 0.034 / 0.5 = 0.07 of its way, which
        // is within the tolerance of 0.1 from its start. The later 0.8 seconds are enough for all
        // of them to end.
        stage.Run(0.034f);
        EXPECT_NEAR(hat->color[3], row.alpha, 0.1f) << arrived;
        EXPECT_NEAR(tools.GetSlotScale(hat).x, row.scale, 0.1f) << arrived;
        stage.Run(0.8f);
        EXPECT_FLOAT_EQ(hat->color[3], 1) << arrived;
        EXPECT_FLOAT_EQ(tools.GetSlotScale(hat).x, row.end_scale) << arrived;
        ++arrived;
    }
    EXPECT_EQ(arrived, 8);
    // The scaling is done on the slot's bone, so the node itself keeps its size.
    EXPECT_EQ(node->scale(), 1);

    stage.ExpectFailedCheck("Classes/Shared/Tools/SpineAction function:Reverse");
    EXPECT_FALSE(SlotScaleTo::Create(tools.GetSlot(node, "hat"), 1, 1, 1)->Reverse());
}

TEST_F(SpineToolsTest, SlotsTellAndChangeWhatTheyShow) {
    SkeletonNode* node = Add();
    // The node stands at (100, 50) and the bone at (30, 40) from it. No frame has run yet, so
    // "wave" hasn't turned the root.
    EXPECT_EQ(tools.GetSlotWorldPos(node, "hat"), Vec2(130, 90));
    EXPECT_TRUE(tools.UpdateSlotSkin(node, "hat", "other"));
    EXPECT_FALSE(tools.UpdateSlotSkin(node, "hat", "no such"));
    EXPECT_EQ(tools.GetDisplaySkinName(node, "hat"), "other");
    EXPECT_TRUE(tools.UpdateSlotSkin(node, "hat", ""));
    EXPECT_FALSE(tools.IsDisplaySkin(node, "hat"));
    // Puts an attachment back into the emptied slot, since the next call names only the slot.
    tools.SetSlotDefaultSkin(node, "hat");
    EXPECT_TRUE(tools.ReplaceSlotSkin(node, "blue.png", "hat"));
    EXPECT_EQ(Hat(node), kBlue);
}
