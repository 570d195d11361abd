/*
 * Ticks state machines through the shared scheduler and checks, mostly as text, which callbacks
 * their states make and in what order. A Diary is hooked to the states under test, and Tick
 * advances the scheduler by a fixed step and hands over what was written. The later tests drop
 * machines and targets from inside their own callbacks and destructors, and use reference counts
 * to show that nothing is still held.
 */
#include "Shared/FSM/Fsm.h"

#include <gtest/gtest.h>

#include <string>

#include "engine/base/AutoreleasePool.h"
#include "Shared/FSM/FsmScheduler.h"

namespace {

// Writes down what its states do: "+2" enters, "2" updates, "-2" exits, "!7" hears event 7.
class Diary : public engine::Ref {
public:
    void Enter(BaseState* state) { text += "+" + std::to_string(state->state_id()) + " "; }
    void Update(float, BaseState* state) { text += std::to_string(state->state_id()) + " "; }
    void Exit(BaseState* state) { text += "-" + std::to_string(state->state_id()) + " "; }
    void Event(int id) { text += "!" + std::to_string(id) + " "; }

    void Watch(NativeState* state) {
        state->state_info().AddOnEnterInfo(this, &Diary::Enter);
        state->state_info().AddUpdateInfo(this, &Diary::Update);
        state->state_info().AddOnExitInfo(this, &Diary::Exit);
        state->state_info().AddEventInfo(7, this, &Diary::Event);
    }
    // Leaves the log empty, so an expectation sees just what was written since the last Take.
    std::string Take() { return std::exchange(text, ""); }

    std::string text;
};

struct FsmTest : testing::Test {
    // The body runs before the members are destroyed, so machines whose records point at the diary
    // go first.
    ~FsmTest() override { DropMachines(); }

    static void DropMachines() {
        FsmScheduler::SharedFsmScheduler()->Clear();
        engine::AutoreleasePool::Drain();
    }

    std::string Tick() {
        FsmScheduler::SharedFsmScheduler()->Tick(0.1f);
        return diary.Take();
    }

    Diary diary;
    Fsm* fsm = FsmScheduler::SharedFsmScheduler()->AddFsm();
};

TEST_F(FsmTest, SwitchesAtTheParentsNextTickAndExitsOnlyTheDeepestState) {
    diary.Watch(fsm->AddNativeState(1));
    NestedState* two = fsm->AddNestedState(2);
    diary.Watch(two);
    diary.Watch(two->AddNativeState(21));
    diary.Watch(two->AddNativeState(22));
    fsm->set_current_state_id(1);
    two->set_current_state_id(21);

    EXPECT_EQ(Tick(), "+1 1 ");
    // GoState only notes the wish. The next tick exits 1, enters and updates 2, then enters 21,
    // which was set as current inside 2 beforehand.
    fsm->GoState(kRootState, 2);
    EXPECT_EQ(diary.Take(), "");
    EXPECT_EQ(Tick(), "-1 +2 2 +21 21 ");
    fsm->GoState(2, 22);
    EXPECT_EQ(Tick(), "2 -21 +22 22 ");
    fsm->HandleEvent(7);
    // Both 2 and 22 hear the event, at once and without a tick.
    EXPECT_EQ(diary.Take(), "!7 !7 ");
    fsm->GoState(kRootState, 1);
    // There is no "-2": leaving a nested state tells its deepest current state alone.
    EXPECT_EQ(Tick(), "-22 +1 1 ");

    fsm->GoState(kRootState, 2);
    fsm->GoState(kRootState, 1);
    EXPECT_EQ(Tick(), "1 ") << "there and back before a tick is no switch";
    // No state 99 was added, so 1 is left, nothing takes its place and the tick after that is
    // silent.
    fsm->GoState(kRootState, 99);
    EXPECT_EQ(Tick(), "-1 ");
    EXPECT_EQ(Tick(), "");
}

// Owners drop their machine from inside its own callbacks.
class Leaver : public engine::Ref {
public:
    // Runs as an update of state 1, so the record, the state and the machine it removes are all
    // still in use by its callers.
    void Leave(float, BaseState*) {
        fsm->RemoveStateInfoForTarget(this);
        fsm->ClearNestedState();
        FsmScheduler::SharedFsmScheduler()->RemoveFsm(fsm);
        FsmScheduler::SharedFsmScheduler()->AddFsm()->state_info().AddUpdateInfo(this, &Leaver::Again);
    }
    void Again(float, BaseState*) { ++later; }

    Fsm* fsm = nullptr;
    int later = 0;
};

TEST_F(FsmTest, AMachineMayBeTakenApartWhileItTicks) {
    Leaver leaver;
    leaver.fsm = fsm;
    fsm->AddNativeState(1)->state_info().AddUpdateInfo(&leaver, &Leaver::Leave);
    fsm->set_current_state_id(1);

    Tick();
    EXPECT_EQ(leaver.later, 0) << "a machine added during the tick waits for the next frame";
    Tick();
    EXPECT_EQ(leaver.later, 1);
    DropMachines();
    // Just the reference it was created with is left: no record holds the leaver any more.
    EXPECT_EQ(leaver.reference_count(), 1);
}

// Drops a second machine when its own lets go of it, which is also the case when all machines are dropped.
class Keeper : public engine::Ref {
public:
    explicit Keeper(Fsm* other) : other_(other) {}
    ~Keeper() override { FsmScheduler::SharedFsmScheduler()->RemoveFsm(other_); }
    void Drop(int) { FsmScheduler::SharedFsmScheduler()->Clear(); }

private:
    Fsm* other_;
};

TEST_F(FsmTest, TheEndOfAMachineMayEndOthers) {
    const engine::Retained<Fsm> other = FsmScheduler::SharedFsmScheduler()->AddFsm();
    fsm->state_info().AddEventInfo(1, engine::MakeAutoreleased<Keeper>(other), &Keeper::Drop);
    Tick();
    // The pool lets go of the keeper, so the event record holds it alone and its destructor runs
    // when the machine goes, in the middle of Clear.
    engine::AutoreleasePool::Drain();
    fsm->HandleEvent(1);
    EXPECT_EQ(other->reference_count(), 1);
}

}  // namespace

TEST(StateInfo, ATargetThatDiesWithItsListMayRemoveItsOwnRecords) {
    struct Tidy : Diary {
        ~Tidy() override { info->RemoveAllTarget(this); }
        StateInfo* info = nullptr;
    };
    StateInfo info;
    for (int i = 0; i < 3; ++i) {
        // The local reference ends with each pass. Clearing the list then destroys the targets,
        // whose destructors call back into the same StateInfo.
        const auto target = engine::Make<Tidy>();
        target->info = &info;
        info.AddOnEnterInfo(target.get(), &Diary::Enter);
    }
    info.ClearOnEnterInfos();
    info.OnEnterCallback(nullptr);  // a record that was left would read the state
}
