/*
 * Sets up the laboratory game with its bench layout and gives tests the means to bind props and
 * model parts to it, move a finger and look at the result. A test first changes the static rows it
 * needs, then binds objects with Tool or Part, which also make them active, then presses, moves
 * and lifts, and lets time run until a condition holds. The prop and monster collections and the
 * static tables are shared, so SetUpBench empties the collections before it puts up a new layout.
 * Sounds are gathered by an observer for as long as the fixture lives.
 */
#pragma once
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/audio/Audio.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Monster/MonsterCollection.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Shared/Services/Common.h"
#include "tests/support/LabGame.h"

// The rows of sample/maker/lab/tools.py.
namespace lab {
// Numbers repeat between this enumeration and the next: 9 is both kPen and kSkin, so a bare number
// does not tell which is meant.
enum { kPen = 9, kTool, kOtherTool, kAnimatedTool };
enum { kPlain = 5, kDragged, kLively, kOtherLively, kSkin, kBoard, kHidden, kSlot };
enum { kIdle = 601 };
enum { kRed = 9001, kBlue, kSheet = 9005, kBlueSheet, kBrush };
enum { kHandle = 30001, kFace, kMarks, kTrail, kMouth };

// Where things stand at first; they are 100 wide. Each movement lasts a second and has its three named frames
// after a sixth, a half and five sixths of it.
constexpr engine::Vec2 kHome{100, 100}, kOtherHome{500, 100}, kLeft{200, 700}, kRight{450, 700};
constexpr engine::Vec2 kMiddle{320, 450};
constexpr engine::Color4 kIsRed{255, 0, 0, 255}, kIsBlue{0, 0, 255, 255}, kIsWhite{255, 255, 255, 255};
}  // namespace lab

// Props and model parts on the laboratory's bench, and a finger.
class Bench : public testing::Test {
protected:
    Bench() {
        SetUpBench();
        engine::Audio::Get().SetObserver(
            [this](const std::string& file, bool, uint32_t) { sounds.push_back(file); });
    }
    // The observer keeps this fixture's address, and sounds is destroyed before game, so it has to
    // be taken away here.
    ~Bench() override { engine::Audio::Get().SetObserver(nullptr); }

    // For the next case: a new bench, with nothing bound.
    void SetUpBench() {
        // Objects are cleared while the nodes they are bound to still stand. On the first call,
        // from the constructor, bench is null and there is no layout to remove.
        RuntimeInfo::SharedPropCollection()->PropsClear();
        RuntimeInfo::SharedMonsterCollection()->MonstersClear();
        if (bench) bench->RemoveFromParent();
        bench = game.AddLayout("layout/bench.json");
    }
    engine::ImageBox* Image(const char* group, const char* name) const {
        return engine::As<engine::ImageBox>(bench->ChildByName(group)->ChildByName(name));
    }
    engine::ImageBox* PartImage(const char* name) const { return Image("Node_parts", name); }
    engine::Armature* Armature(const char* group, engine::Vec2 place) const {
        return Common::SharedAnimationTools()->AddAnimation(lab::kIdle, bench->ChildByName(group), place);
    }

    // The table hands out const rows. The cast changes the row itself and not a copy, so whoever
    // reads it later sees the change.
    static StaticProp& PropRow(int id) {
        return const_cast<StaticProp&>(*StaticPropTbl::SharedStaticPropTbl()->static_prop(id));
    }
    static StaticHandlerProp& HandlerRow(int id) {
        return const_cast<StaticHandlerProp&>(*StaticPropTbl::SharedStaticPropTbl()->static_handler_prop(id));
    }
    static StaticMonster& PartRow(int id) {
        return const_cast<StaticMonster&>(*StaticMonsterTbl::SharedStaticMonsterTbl()->static_monster(id));
    }
    static void Triggers(int prop) { PropRow(prop).set_fsm_events({{0}, {51}, {53}, {54}, {55}}); }
    // Makes one target list headed by the kind of object: parts {5, 6} become {{kObjectMonster, 5,
    // 6}}. Earlier targets of the row are replaced.
    static void Aim(int prop, std::vector<int> parts) {
        parts.insert(parts.begin(), kObjectMonster);
        PropRow(prop).set_targets({parts});
    }

    // Bound, got ready and active. The other tool has the other home.
    void Place(GameProp& prop, int id, engine::Node* lock = nullptr) {
        // The animated tool is bound to a new armature and gets no touch listener here, unlike the
        // image tools.
        if (id == lab::kAnimatedTool) {
            prop.InitProp(id - 1, Armature("Node_tool1", lab::kHome), lock, true);
        } else {
            // Rows count from one and types from zero, so row 10 is bound as type 9.
            prop.InitProp(id - 1, Image(id == lab::kOtherTool ? "Node_tool2" : "Node_tool1", "Image_tool"),
                          lock, true);
            prop.RegisterTouchListener();
        }
        Start(prop);
    }
    GameLivelyProp& Tool(int id) {
        auto& tool = *PropOfRow<GameLivelyProp>(id);
        Place(tool, id);
        return tool;
    }
    GameLivelyProp& Tool(int id, IntLists behaviours) {
        // The row is written before the tool is bound, so that binding already finds the new
        // behaviours.
        HandlerRow(id).set_fsm_events(std::move(behaviours));
        return Tool(id);
    }
    // The node's type is deduced, so that an image or an armature reaches InitMonster as what it
    // is.
    template <class Kind = GameMonster, class Node>
    Kind& Part(int id, Node* node) {
        auto& part = *MonsterOfRow<Kind>(id);
        part.InitMonster(id - 1, node, true);
        Start(part);
        return part;
    }
    template <class Kind = GameMonster>
    Kind& Part(int id, engine::Vec2 place) {
        return Part<Kind>(id, Armature("Node_parts", place));
    }
    // The frame before lets the bound object get ready, the one after lets the change to active
    // take hold.
    void Start(GameStateObject& object) {
        game.player.Step();
        object.GoActive();
        game.player.Step();
    }

    // Remembers the place, so that Lift ends the touch where the finger was last.
    void Finger(engine::TouchPhase phase, engine::Vec2 world) {
        game.Touch(phase, finger_ = world);
        game.player.Step();
    }
    void Press(engine::Vec2 world) { Finger(engine::TouchPhase::kBegan, world); }
    // An object is told of a move before it follows, and looks around from there at the next one.
    void Move(engine::Vec2 world) {
        Finger(engine::TouchPhase::kMoved, world);
        Finger(engine::TouchPhase::kMoved, world);
    }
    void Lift() { Finger(engine::TouchPhase::kEnded, finger_); }
    // The finger stays down afterwards; a test that wants a drop calls Lift.
    void Drag(engine::Vec2 from, engine::Vec2 to) { Press(from), Move(to); }
    void Run(float seconds) { game.player.Run(seconds); }
    bool Soon(const std::function<bool()>& condition) { return game.player.WaitUntil(condition, 5); }

    static engine::Vec2 PlaceOf(const GameObject& object) { return object.GetWorldPosAR(); }
    static bool IsAt(const GameObject& object, engine::Vec2 world) {
        return PlaceOf(object).distance(world) < 1;
    }
    static bool IsShown(const GameObject& object) { return object.node()->visible(); }
    // The three conditions must hold in the same frame. Only then does the comma expression run
    // another tenth of a second and yield true; after a timeout it is skipped and the result is
    // false.
    bool ComesHome(GameProp& prop) {
        return Soon([&] { return prop.IsOnActive() && prop.IsInitialPos() && !prop.is_lock(); }) &&
               (Run(0.1f), true);
    }
    // The slash makes the whole file name count: "pop" matches "a/pop.ogg" but not "a/bigpop.ogg".
    long Heard(const std::string& sound) const {
        return std::ranges::count_if(
            sounds, [&](const std::string& file) { return file.ends_with("/" + sound + ".ogg"); });
    }

    LabGame game;
    engine::Node* bench = nullptr;  // the screen keeps it
    std::vector<std::string> sounds;

private:
    engine::Vec2 finger_;
};
