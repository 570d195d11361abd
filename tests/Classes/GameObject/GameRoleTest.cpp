/*
 * Dresses, paints and animates roles built from the saved game, and watches the shared picture
 * cache to see that nothing stays loaded without a use. The fixture makes one role with a
 * skeleton; a few tests add a trainer or a mannequin, which use the same machinery. Clothes and
 * make-up replace pictures in skeleton slots, while reactions play an animation, return to idle
 * and then call back. A skeleton normally ends with its screen, unless it is taken out before and
 * put in again after.
 */
#include "Implementary/GameObject/Role/GameRole.h"

#include <set>

#include "engine/action/Actions.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/GameObject/Role/GameEditor.h"
#include "Implementary/GameObject/Role/GameTrainer.h"
#include "Shared/Tools/SpineTextureCache.h"
#include "tests/support/SavedGame.h"

using namespace engine;

namespace {

constexpr int kSomebody = 1;

class GameRoleTest : public testing::Test {
protected:
    GameRoleTest() {
        role->InitRole(kRoleTypePlayer, role->CreateSpineAniForCharacter(kSomebody, NewPlace(), false));
        role->Active();
    }
    // The cache is shared by the whole process, so it is emptied here; otherwise pictures from one
    // test would count in the next.
    ~GameRoleTest() override { cache.Clear(); }

    Node* NewPlace() {
        Node* place = Node::Create();
        game.root()->AddChild(place);
        return place;
    }
    void Run(float seconds) {
        // The small limit absorbs float rounding, which could otherwise add one more frame: 0.1
        // seconds gives two steps.
        for (; seconds > 0.001f; seconds -= 0.05f)
            game.Step(0.05f);
    }
    std::string playing() const { return role->spine_ani()->current_animation(); }
    bool Shows(const GameRole& who, const char* slot, const std::string& file) const {
        const Texture* picture = who.spine_ani()->PictureOf(slot, slot);
        // The textures are compared by address, so it must be the very picture held in the cache.
        // An empty slot is no match.
        return picture && picture == cache.Find("ui/worn/" + file + ".png");
    }
    size_t PicturesHeld() {
        // Unused pictures are dropped first, so the size counts just those that something still
        // holds.
        cache.RemoveUnused();
        return cache.size();
    }

    SavedGame game;
    SpineTextureCache& cache = *SpineTextureCache::SharedSpineTextureCache();
    Retained<GameRole> role = GameRole::Create();
};

TEST_F(GameRoleTest, EveryGarmentGoesOnAndOffAndLeavesNoPictureBehind) {
    role->ClearRoleClothInfos();
    const size_t bare = PicturesHeld();
    for (const auto& [id, cloth] : StaticClothTbl::SharedStaticClothTbl()->static_clothes()) {
        role->UpdateAniForRoleCloth(role->spine_ani(), cloth->cloth_type(), id);
        ASSERT_TRUE(role->ExistRoleClothInfo(game.user().GetClothList()->cloth(id - 1))) << id;
        size_t worn = 0;
        // The total is added up anew from what she wears now, because a garment may push out
        // another one. A picture left over from an earlier garment would make the cache larger
        // than this sum.
        for (const auto& [slot, info] : role->role_cloth_infos())
            worn += info->static_cloth()->res_ids().size();
        ASSERT_EQ(PicturesHeld(), bare + worn) << id;
    }
    // A row of zeros takes everything off, so the count must be back where it started.
    role->WearClothes(std::vector<int>(kClothSlotCount, 0));
    EXPECT_FALSE(role->ExistRoleClothInfo(nullptr));
    EXPECT_EQ(PicturesHeld(), bare);
}

TEST_F(GameRoleTest, NoseAndEyeShadowFollowTheSkinToneAndLeaveNoPictureBehind) {
    const size_t dressed = PicturesHeld();
    SkeletonNode* skeleton = role->spine_ani();
    for (const auto& [id, makeover] : StaticMakeoverTbl::SharedStaticMakeoverTbl()->static_makeovers()) {
        const EMakeoverSubType slot = makeover->makeover_type();
        role->UpdateAniForRoleMakeover(skeleton, slot, id);
        for (const int tone : {1, 2, 3}) {
            role->UpdateAniForRoleMakeover(skeleton, kMakeoverBody, tone);
            // Just these two slots have pictures that depend on the tone. For the others name is
            // null and only the number of pictures is checked.
            const char* name = slot == kMakeoverNose        ? "nose"
                               : slot == kMakeoverEyeShadow ? "eyeshadow"
                                                            : nullptr;
            // The file name holds the make-up id in two digits and then the tone: nose 5 in tone 3
            // is nose_05_3.
            EXPECT_TRUE(!name || Shows(*role, name, Format("%s_%02d_%d", name, id, tone)))
                << id << " " << tone;
            ASSERT_EQ(PicturesHeld(), dressed) << id << " " << tone;
        }
    }
    // The loop ended with tone 3, and a nose put on afterwards must take that tone too.
    role->UpdateAniForRoleMakeover(skeleton, kMakeoverNose, 5);
    EXPECT_TRUE(Shows(*role, "nose", "nose_05_3"));
    role->Clear();
    EXPECT_EQ(PicturesHeld(), 0u);
}

TEST_F(GameRoleTest, AGarmentThatDoesNotExistLeavesTheSlotAsItWas) {
    game.ExpectFailedCheck("UpdateAniForRoleCloth");
    role->UpdateAniForRoleCloth(role->spine_ani(), kClothShoes, 17);
    // The unknown id fails a check and is dropped, so both the record and the picture stay with
    // garment 17.
    role->UpdateAniForRoleCloth(role->spine_ani(), kClothShoes, 9999);
    EXPECT_EQ(role->GetRoleClothInfo(kClothShoes)->static_cloth()->id(), 17);
    EXPECT_TRUE(Shows(*role, "shoes", "cloth_0017"));
}

TEST_F(GameRoleTest, ASkeletonIsCarriedPastTheEndOfItsScreenOrEndsWithIt) {
    const Weak<Node> skeleton = role->node();
    // There is nothing to put in until MigrateNodeExit has taken the skeleton out.
    EXPECT_FALSE(role->MigrateNodeEnter(NewPlace(), {}));
    // Index 16 holds garment 17. The shoes must still show after the move to the next place.
    role->UpdateRoleClothInfo(kClothShoes, game.user().GetClothList()->cloth(16));
    EXPECT_TRUE(role->MigrateNodeExit());
    game.root()->RemoveAllChildren();
    Run(0.1f);
    EXPECT_TRUE(role->MigrateNodeEnter(NewPlace(), {5, 6}));
    EXPECT_EQ(role->node(), skeleton.get());
    EXPECT_TRUE(Shows(*role, "shoes", "cloth_0017"));

    // This time the skeleton was not taken out, so it ends with its parent.
    game.root()->RemoveAllChildren();
    Run(0.1f);
    EXPECT_FALSE(skeleton.get());
    Node* place = NewPlace();
    role->CreateSpineAniForRole(kRoleTypeTrainer, place, false);
    // The second call replaces the first skeleton, so the place has one child and not two.
    role->CreateSpineAniForRole(kRoleTypeTrainer, place, false);
    EXPECT_EQ(place->children().size(), 1u);
    EXPECT_FALSE(role->GetRoleClothInfo(kClothShoes));

    const Weak<Node> dropped = role->node();
    role->MigrateNodeExit();
    // A skeleton that has been taken out has no parent to end it, so Clear must let it go.
    role->Clear();
    Run(0.1f);
    EXPECT_FALSE(dropped.get());
    EXPECT_EQ(PicturesHeld(), 0u);
}

TEST_F(GameRoleTest, AReactionReturnsToIdleAndThenCallsBackOnce) {
    const struct {
        void (GameRole::*react)(GameRole::Callback);
        const char* animation;
    } cases[] = {{&GameRole::RoleOnSpacial1, "react1"}, {&GameRole::RoleOnSpacial2, "react2"},
                 {&GameRole::RoleOnTalk, "talk"},       {&GameRole::RoleOnPose, "pose"},
                 {&GameRole::RoleOnHappy, "happy"},     {&GameRole::RoleOnUnhappy, "unhappy"}};
    for (const auto& [react, animation] : cases) {
        // The animation is appended, so "idle" proves that the call came once and after the
        // return; a second call would give "idleidle".
        std::string at_callback;
        (role.get()->*react)([&] { at_callback += playing(); });
        EXPECT_EQ(playing(), animation);
        EXPECT_FALSE(role->IsCurRoleAniIdle());
        Run(role->spine_ani()->AnimationDuration(animation) + 0.5f);
        EXPECT_EQ(at_callback, "idle") << animation;
        EXPECT_TRUE(role->IsCurRoleAniIdle());
    }
}

TEST_F(GameRoleTest, AReactionThatCannotBePlayedStillCallsBack) {
    auto* row = const_cast<StaticRole*>(role->role_info()->static_role());
    // The pose gets no usable animation id, so the reaction has nothing to play.
    row->set_ani({1001, 0, 0, 0, 0, 0, 0, 0, 0, 0});
    int calls = 0;
    role->RoleOnPose([&] { ++calls; });
    // Even then the callback does not run inside the call but a little later, so callers can rely
    // on the same order.
    EXPECT_EQ(calls, 0);
    Run(0.3f);
    EXPECT_EQ(calls, 1);

    // Without a skeleton there is no callback at all, and the count stays at 1.
    role->Clear();
    role->RoleOnPose([&] { ++calls; });
    Run(0.3f);
    EXPECT_EQ(calls, 1);
}

TEST_F(GameRoleTest, ExpressionsComeAndGoWithoutEndingOtherActions) {
    role->RoleOnIdleWithExpression();
    role->RoleOnIdleWithExpression();
    // Asking twice leaves one running action, so the loops do not pile up.
    EXPECT_EQ(role->node()->running_actions(), 1u);
    bool waited = false;
    // An unrelated action on the same role. The 200 steps of 0.5 seconds make 100, enough for its
    // 90 to pass if nothing stops it.
    role->RunAction(Sequence({Delay(90), Call([&] { waited = true; })}));
    std::set<std::string> seen;
    for (int frame = 0; frame < 200; ++frame) {
        game.Step(0.5f);
        seen.insert(playing());
        // The expressions count as idle too, so callers see no change while they play.
        ASSERT_TRUE(role->IsCurRoleAniIdle());
    }
    EXPECT_EQ(seen, (std::set<std::string>{"idle", "express1", "express2", "express3"}));
    EXPECT_TRUE(waited);
}

TEST_F(GameRoleTest, AMixTellsWhichOfItsAnimationsPlays) {
    role->PlayMix3RoleAni(kRoleTalk, kRolePose, kRoleHappy, 0.5f, 0.5f, false);
    EXPECT_FALSE(role->CheckRoleAniPriority(kRolePose));
    // Each of the first two parts gets 0.5 seconds, so 0.75 falls in the pose and 1.25 in the
    // happy part.
    Run(0.75f);
    EXPECT_EQ(playing(), "pose");
    EXPECT_TRUE(role->IsCurRoleAni(kRolePose));
    Run(0.5f);
    EXPECT_TRUE(role->IsCurRoleAni(kRoleHappy));
    // The same question was answered with no while the talk was playing, so the answer depends on
    // the current part.
    EXPECT_TRUE(role->CheckRoleAniPriority(kRolePose));
    Run(4);
    EXPECT_EQ(playing(), "idle");
    EXPECT_TRUE(role->IsCurRoleAniIdle());
}

TEST_F(GameRoleTest, TheLeftTrainerStaysMirroredAndIsTouchedWhereSheStands) {
    const Retained<GameTrainer> trainer = GameTrainer::Create();
    Node* place = NewPlace();
    place->SetPosition({200, 200});
    trainer->InitLeftTrainer(place);
    trainer->UpdateRoleCharacter(kSomebody);
    trainer->OnInitiation();
    EXPECT_TRUE(trainer->OnTouch({200, 450}));
    EXPECT_FALSE(trainer->OnTouch({500, 450}));
    EXPECT_TRUE(trainer->GetObjAreaInWorld().Contains({200, 630}));

    trainer->OnSelect(true);
    Run(0.7f);
    // The scale stays negative on x, which is the mirroring; a plain scale of 0.49 would turn her
    // round.
    EXPECT_FLOAT_EQ(trainer->node()->scale_x(), -0.49f);
    EXPECT_EQ(trainer->node()->position(), (Vec2{40, -120}));
    bool back = false;
    // The callback comes when she is back in place but her animation still runs, so it must not
    // count on idle.
    trainer->OnCheck(true, [&] { back = trainer->IsInitialPos() && !trainer->IsCurRoleAniIdle(); });
    Run(0.7f);
    EXPECT_TRUE(back);
    trainer->OnResult(true, {});
    EXPECT_EQ(trainer->spine_ani()->current_animation(), "happy");
}

TEST_F(GameRoleTest, TheMannequinChangesItsClothesWithOrWithoutItsMakeUp) {
    const Retained<GameEditor> editor = GameEditor::Create();
    editor->InitEditor(kSomebody, NewPlace());
    const Retained<RoleCharacter> other = RoleCharacter::Create();
    other->set_role_id(1);
    // The position in the list is the slot: the dress is 16 at index 3, the shoes are 17 at index
    // 4, and 0 leaves a slot empty.
    other->set_cloth_ids({13, 0, 0, 16, 17});
    other->set_makeover_ids({3});
    editor->ChangeCharacterCloth(other);
    EXPECT_TRUE(Shows(*editor, "dress", "cloth_0016"));
    EXPECT_FALSE(editor->GetRoleClothInfo(kClothTop));
    EXPECT_FALSE(Shows(*editor, "body", "body_3"));
    editor->ChangeCharacterClothMakeover(other);
    EXPECT_TRUE(Shows(*editor, "body", "body_3"));
}

}  // namespace
