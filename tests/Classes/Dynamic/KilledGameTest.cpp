/*
 * Kills a playing process at an arbitrary moment and checks that its settings file shows no
 * half-made change. A forked child makes random changes and counts them in shared memory; after
 * the kill, another process repeats them from a copy of the file as it was before the round. Both
 * start from the same random state, so the repetition knows the records before and after the
 * interrupted change. The file must match one of the two. The next round goes on from the killed
 * file.
 */
#include <sys/mman.h>

#include <atomic>
#include <filesystem>
#include <limits>
#include <map>
#include <random>

#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "tests/support/DeadProcess.h"
#include "tests/support/SavedGame.h"

using engine::Settings;
using engine::Stage;

namespace {

// Draws from the engine's generator, which is seeded for each round. The child and the repetition
// must make the same draws in the same order, so nothing else may draw from it between the seeding
// and the two forks.
int Pick(int low, int high) {
    return engine::Random::Between(low, high);
}

// Things that happen in the game. Many write several records, or one of them again and again.
const std::function<void()> kChanges[] = {
    [] {
        User().GetEconomyList()->EconomyForceProduce({Pick(0, 500), Pick(0, 9)});
    },
    [] {
        User().GetEconomyList()->EconomyForceProduce({500, 10});
        User().GetShopItemList()->Unlock(Pick(7, 556));
    },
    [] { User().GetShopItemList()->ForceUnlock(Pick(7, 556), true); },
    [] { User().GetShopItemList()->Relock(Pick(7, 556)); },
    [] { User().GetPlayerInfo()->AddPlayerExp(Pick(1, 60)); },
    [] { User().GetPlayerInfo()->SetPlayerName("Zoé " + std::to_string(Pick(1, 99))); },
    [] { User().GetDayWorkList()->AddDayTurnover(Pick(1, 5000)); },
    [] { User().GetDayWorkList()->UpdateDayWorkInfo(Pick(0, 4)); },
    [] { User().GetLevelList()->EnterLevel(Pick(0, 69), 1); },
    [] { User().GetLevelList()->PassLevel(Pick(0, 69), Pick(kScoreC, kScoreA), 1); },
    [] { User().GetChapterList()->GetSReward(Pick(0, 9), Pick(0, 2)); },
    [] { User().GetMakeoverList()->AddMakeoverExp(Pick(0, 47), Pick(1, 50)); },
    [] { User().GetCourseGradeList()->course_grade_info(Pick(0, 3))->AddExp(Pick(1, 900)); },
    [] { User().GetManagermentList()->management_normal(Pick(0, 8))->AddExp(Pick(1, 3)); },
    [] {
        // A customer who is already in the shop must not come again, since that fails a check, so
        // such a one is served instead.
        const int id = Pick(1, 9);
        if (User().GetManagermentList()->ExistGuestRecordInfo(kGuestNormal, id))
            User().GetManagermentList()->ServeGuestSuccess(kGuestNormal, id);
        else
            User().GetManagermentList()->ComingGuest({kGuestNormal, id, 0, Pick(0, 2)});
    },
    [] { User().GetRandomList()->random_info(Pick(1, 514))->UseAndAdjust(); },
    [] { User().GetDecorateList()->decorate_info(Pick(0, 19))->Collect(); },
    [] { User().GetAchievementList()->UpdateAchievementProgress(Pick(0, 8), 1); },
    [] {
        User().GetColorfyList()->set_cur_colorfy_info(User().GetColorfyList()->colorfy_info(Pick(0, 11)));
        User().GetColorfyList()->CompleteColorfy(Pick(1, 40));
    },
    [] { User().TutorStep(); },
};

void Change() {
    kChanges[Pick(0, std::size(kChanges) - 1)]();
}

// The frame in which it happens; a forked process has no window to draw it in.
void PlayFrame() {
    Stage::Get().DrawOnlyEvery(std::numeric_limits<int>::max());
    Stage::Get().RunOnEngineThread(Change);
    Stage::Get().Step(0);
}

using Records = std::map<std::string, std::string>;  // by their keys

Records Stored(const Settings& settings) {
    Records records;
    // The fallback text makes a lost record differ from one that is stored empty.
    for (const auto& [id, row] : RecordTbl::SharedRecordTbl()->records())
        records[row->name()] = settings.GetText(row->name(), "missing");
    return records;
}

// Whether the file holds the game as it was before or after this change, with all its records.
bool IsBeforeOrAfter(const std::string& file, int change) {
    // With change = 7, the first seven changes are repeated in full and the eighth is the
    // interrupted one. If the kill came after the eighth was stored but before it was counted, the
    // file equals "after", which is accepted too.
    for (int i = 0; i < change; ++i)
        Change();
    const Records before = Stored(Settings::Get());
    Change();
    const Records after = Stored(Settings::Get());
    // A separate object, because Settings::Get() is open on the twin that the repetition writes
    // to.
    Settings killed;
    if (!killed.Open(file)) return false;
    const Records stored = Stored(killed);
    if (stored == before || stored == after) return true;
    // Prints the records that this change touches, and those that have a text they shouldn't have,
    // to show which were written and which weren't. The lookups can't miss, as the three maps are
    // filled from the same table.
    for (const auto& [key, text] : stored)
        if (before.at(key) != after.at(key) || text != after.at(key))
            std::fprintf(stderr, "%s in change %d:\n%s\nbefore: %s\nafter: %s\n", key.c_str(), change,
                         text.c_str(), before.at(key).c_str(), after.at(key).c_str());
    return false;
}

}  // namespace

TEST(SaveState, AKilledGameIsAsBeforeOrAfterTheInterruptedChange) {
    SavedGame game;
    const std::string file = game.folder() + "killed.db";
    // Memory that stays shared across fork(). An ordinary variable would be copied, and the parent
    // would wait for a count that doesn't move.
    auto* started = static_cast<std::atomic<int>*>(
        mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    // A generator of its own, so that choosing the moment of the kill doesn't disturb the draws of
    // the engine's generator.
    std::mt19937 times(1);
    for (int round = 0; round < 15; ++round) {
        SCOPED_TRACE(round);
        engine::Random::Seed(round);
        Settings::Get().Close();  // each process opens its own
        const std::string twin = file + std::to_string(round);
        std::error_code none_yet;
        // Taken while the settings are closed. If there is no file yet, the error is swallowed and
        // the twin starts from nothing, just as the child does.
        std::filesystem::copy_file(file, twin, none_yet);

        *started = 0;
        const pid_t child = fork();
        if (child == 0) {
            Settings::Get().Open(file);
            // Counts a change after its frame is done, and doesn't return, so the child can't run
            // on into the code of the parent.
            for (;; ++*started)
                PlayFrame();
        }
        // Waits for 0 to 19 finished changes, then up to 299 microseconds more, so that the kill
        // can land inside a change. SIGKILL can't be handled, so the child gets no chance to flush
        // or close.
        for (const int changes = times() % 20; *started < changes;)
            usleep(10);
        usleep(times() % 300);
        kill(child, SIGKILL);
        // Once the child is reaped, neither the count nor the file can change any more.
        waitpid(child, nullptr, 0);

        EXPECT_TRUE(RunInDeadProcess([&] {
            Settings::Get().Open(twin);
            return IsBeforeOrAfter(file, *started);
        }));
        // Loads what the kill has left, so that memory and file agree before the next fork.
        Settings::Get().Open(file);
        game.Restart();
    }
    munmap(started, sizeof *started);
}
