/*
 * Plays a launched game by chance and checks that money is accounted for, that a restart loses
 * nothing and that a customer can still be reached. PlayAtRandom picks the way by the name of the
 * start: a payment's name leads to DisturbPayment, which rehearses a script and then breaks into
 * it, and other names lead to PlayBursts. Both play through a Session, whose Look runs after every
 * frame and whose Book turns failed checks into false. Trouble goes through Fail, and its false
 * must be handed up to the caller. The choices come from one seeded generator, so an added or
 * moved draw changes what an old seed plays.
 */
#include "tests/soak/RandomRun.h"

#include <execinfo.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <random>

#include "autoplay/CourseFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/RoomFlow.h"
#include "engine/base/Check.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "tests/soak/Belongings.h"
#include "tests/soak/Disk.h"
#include "tests/soak/MoodyPhone.h"
#include "tests/soak/PayingScripts.h"
#include "tests/soak/WayOn.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Mishaps.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

// A full run has 6 * 20 = 120 spells, so about six midnights, and a picture in roughly every other
// run.
constexpr int kBursts = 6, kSpellsABurst = 20;
constexpr int kSpellsAPicture = 240, kSpellsAMidnight = 20, kLevelsInReach = 14;
// Values that stand twice are drawn twice as often: 1/10 comes up two times in eight.
constexpr float kFrames[] = {1.0f / 60, 1.0f / 30, 1.0f / 20, 1.0f / 15,
                             1.0f / 10, 1.0f / 10, 1.0f / 8,  1.0f / 4};
constexpr const char* kScreenSizes[] = {"160x240", "160x240", "144x320", "192x256"};
constexpr std::string_view kHand = "hand";
constexpr float kLongestScriptedFrame = 0.1f;  // beyond it the scripts touch what is still moving
constexpr int kRoundsAPayment = 5;
constexpr float kAfterglow = 1.5f, kNearPayment = 1.2f;  // seconds

// The latest first.
constexpr struct {
    // The search takes the first row that the wanted hand reaches, so the numbers must fall and
    // the last must be 0. Hand 30 gets "step8", with 30 - 28 = 2 hands still to pass.
    int first_hand;
    const char* save;
} kTutorialSaves[] = {{37, "step9"}, {28, "step8"}, {0, "fresh"}};

// Not owned. The Session sets it and clears it before its child dies, so there can be only one
// Session at a time.
const RandomPlayer* witness = nullptr;

void TellMovesAndCalls() {
    if (witness)
        for (const std::string& move : witness->last_moves())
            std::puts(move.c_str());
    // The calls are written straight to the descriptor, past the buffer of stdio; without the
    // flush the moves would come after them or be lost in a crash.
    std::fflush(stdout);
    void* calls[24];
    backtrace_symbols_fd(calls, backtrace(calls, std::size(calls)), STDOUT_FILENO);
}

// The sanitizers tell of a crash better than we can.
void WatchForFaults() {
#ifndef __SANITIZE_ADDRESS__
    for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL, SIGTRAP, SIGALRM})
        std::signal(signal, [](int caught) {
            // The default comes back first, so that the raise below ends the process with the same
            // signal instead of coming back here.
            std::signal(caught, SIG_DFL);
            TellMovesAndCalls();
            std::raise(caught);
        });
#endif
    // Setting an empty sink is the way to get hold of the present one, which the new sink has to
    // wrap. From then on only asserts pass, and only until the first failure.
    const LogSink stage = Log::SetSink({});
    Log::SetSink([stage](LogLevel level, std::string_view tag, std::string_view text) {
        if (tag != kAssertTag || testing::Test::HasFailure()) return;
        stage(level, tag, text);
        if (testing::Test::HasFailure()) TellMovesAndCalls();
    });
}

// Chance alone would seldom finish an outfit or reach a far screen. The step may fail: anything can be open.
void TakeStepWithPurpose(Player& player, std::mt19937& random) {
    constexpr EGameScreenID kHouses[] = {kScreenTessaray, kScreenTessaray, kScreenLevels, kScreenClothShop,
                                         kScreenMakeover};
    constexpr const char* kEditors[] = {"Image_edit_character", "Image_edit_level", "Image_edit_management"};
    switch (Player::screen()) {
        case kScreenHomePage:
            // Half the time, and whenever the editor can't be touched, the start button is
            // pressed.
            if (random() % 2 || !player.Touch(kViewHomePage, kEditors[random() % std::size(kEditors)]))
                player.Touch(kViewHomePage, "Particle_start_btn");
            break;
        case kScreenTown:
            if (!HasPassed(kTutorLevel)) break;
            random() % 4 ? GoToScreen(player, kHouses[random() % std::size(kHouses)])
                         : StartCourse(player, random() % 4);
            break;
        case kScreenTessaray:
            if (IsRoomFree()) AcceptCustomer(player);
            break;
        case kScreenLevels:
            // Half the draws stay within levels 1 and 2, the others reach from 1 to 14.
            if (IsMapFree() && OpenLevelMenu(player, 1 + random() % (random() % 2 ? 2 : kLevelsInReach)))
                PressGo(player);
            break;
        case kScreenPlay:
            if (Player::IsShown(kViewMenu, "Node_menu") && HasPassed(kTutorCustomer) &&
                ChooseOutfit(player, random() % 3 ? Taste::kPleasing : Taste::kWrong))
                HandIn(player);
            break;
    }
}

// Everything that lives is loaded and drawn.
void OpenEyes() {
    if (!Renderer::Get().has_context()) RenewGraphicsContext();
    Stage::Get().Draw();
}

// Prints only while no check has failed, as the log sink or Look has then told its story already.
// It doesn't record a failure with the test framework.
bool Fail(Player& player, const std::string& what) {
    if (!testing::Test::HasFailure()) {
        std::printf("%s, on screen %d\n", what.c_str(), Player::screen());
        TellMovesAndCalls();
    }
    OpenEyes();
    player.SavePicture("failure");
    return false;
}

bool RestartLosesNothing(LaunchedGame& game) {
    const auto is_loaded = [] { return UserInfo::SharedUserInfo()->is_loaded(); };
    const Disk disk = ReadDisk(game.folder());
    // What the player owns is read from memory and must come back from the disk alone, so whatever
    // wasn't saved in time shows up as a loss. Before the save is loaded there is nothing to
    // compare, and the restart itself is all.
    const Belongings before = is_loaded() ? ReadBelongings() : Belongings{};
    StartFrom(game, disk);
    if (before.empty()) return true;
    if (!game.player.WaitUntil(is_loaded, 200)) return Fail(game.player, "a loss: the game doesn't load");
    const std::string losses = TellLosses(before, ReadBelongings());
    return losses.empty() || Fail(game.player, "a loss:" + losses);
}

// One launch of the game, with all who watch it.
class Session {
public:
    Session(const std::string& save, bool debug, float frame, unsigned seed, RunResult& result)
        : game(save, debug, frame),
          child(game.player, seed),
          result(result),
          earlier_touches_(result.touches) {
        Random::Seed(seed);
        PlayBlind();
        witness = &child;
        WatchForFaults();
        // The callback keeps this, so a Session must stay where it was built.
        game.player.set_after_frame([this] { Look(); });
    }
    ~Session() { witness = nullptr; }

    // False after a failed check.
    bool Book() {
        // Set, not added, because Book is called many times: with 100 touches from before and 30,
        // then 45 of the child's, it gives 130, then 145.
        result.touches = earlier_touches_ + child.touches();
        for (const EGameScreenID screen : child.screens_seen())
            result.screens |= 1u << screen;
        return !testing::Test::HasFailure() || Fail(game.player, "a check failed");
    }

    LaunchedGame game;
    RandomPlayer child;
    RunResult& result;
    std::function<void()> after_frame;

private:
    void Look() {
        const std::string wrong = ledger_.Look(result.payments);
        if (!wrong.empty() && !testing::Test::HasFailure()) {
            // Must come before ADD_FAILURE, after which Fail would print nothing.
            Fail(game.player, wrong);
            ADD_FAILURE() << wrong;
        }
        const int day = Clock::LocalTime().tm_yday;
        const double now = Clock::Seconds();
        // Counts only a date that changes from one frame to the next in less than a second, so an
        // absence that leaps over midnight doesn't count.
        result.midnights += day != day_ && now - last_frame_ < 1;
        day_ = day;
        last_frame_ = now;
        // Comes last because the hook of PlayUpTo may throw, and the ledger and the clock must
        // have seen the frame by then.
        if (after_frame) after_frame();
    }

    Ledger ledger_;
    long earlier_touches_;
    int day_ = Clock::LocalTime().tm_yday;
    double last_frame_ = Clock::Seconds();
};

// The game doesn't notice: it runs on, and the date changes under it.
void SetClockBeforeMidnight(float seconds) {
    const std::tm now = Clock::LocalTime();
    // At 22:00:00 with 1 second to leave, this advances by 86400 - 79200 - 1 = 7199 seconds, to
    // 23:59:59. If midnight is nearer than asked, the clock stays, since it can't go back.
    Clock::Advance(
        std::max(0.0, 24 * 3600.0 - (now.tm_hour * 3600 + now.tm_min * 60 + now.tm_sec) - seconds));
}

bool HasWayOn(Session& session) {
    Player& player = session.game.player;
    if (!session.child.FindWayHome()) return Fail(player, "a dead end: no way home");
    if (!GoFromHomeToCustomer(player)) return Fail(player, "a dead end: no way from home to a customer");
    ++session.result.ways_on;
    return session.Book();
}

bool PlayBursts(Session& session, std::mt19937& random) {
    Player& player = session.game.player;
    for (int burst = 0; burst < kBursts; ++burst) {
        for (int spell = 0; spell < kSpellsABurst; ++spell) {
            const int seconds = 1 + random() % 25;
            // The time left is between 1 and the length of the spell, so that midnight falls
            // within it.
            if (random() % kSpellsAMidnight == 0) SetClockBeforeMidnight(1 + random() % seconds);
            session.child.Play(seconds);
            if (random() % kSpellsAPicture == 0) {
                OpenEyes();
                session.child.Play(2);
                PlayBlind();
            }
            // Booked before the restart, so that a failure of the spell isn't blamed on what
            // follows.
            if (!session.Book()) return false;
            if (random() % 10 == 0) {
                ++session.result.restarts;
                if (!RestartLosesNothing(session.game)) return false;
            } else if (random() % 2) {
                TakeStepWithPurpose(player, random);
            }
        }
        if (!HasWayOn(session)) return false;
        // Else every burst would begin at a customer.
        if (random() % 4 && !session.child.FindWayHome()) return Fail(player, "a dead end: no way home");
    }
    // Customers may be served while a tutorial is stuck all the same.
    return FinishTutorials(player) ? session.Book() : Fail(player, "a dead end in a tutorial");
}

// The afterglow lets late effects of the payment happen under watch, and gives the rehearsal
// frames after the script's end in which a burst can begin.
bool PlayThrough(const PayingScript& script, Player& player) {
    if (!script.play(player)) return false;
    player.Run(kAfterglow);
    return true;
}

// Frames of an undisturbed flow, counted from its first. Nothing that it pays is booked.
struct Rehearsal {
    std::vector<int> frames;  // but those of the loading screen
    int payment = -1;
};

// Uses the same save, frame length and seed as the rounds that follow, since the frame numbers
// found here are used there.
bool Rehearse(const PayingScript& script, float frame, unsigned seed, Rehearsal& rehearsal) {
    RunResult unbooked;
    Session session(script.save, false, frame, seed, unbooked);
    Player& player = session.game.player;
    if (!Approach(script, player)) return Fail(player, "the script doesn't come near its payment");
    // Taken after the approach, so that the same payment made on the way isn't mistaken for the
    // one awaited.
    const int earlier = unbooked.payments[script.payment];
    session.after_frame = [&, now = 0]() mutable {
        // Loading frames are left out of the list but still counted, which keeps the numbers in
        // step with the count in PlayUpTo.
        if (Player::screen() != kScreenLoading) rehearsal.frames.push_back(now);
        if (rehearsal.payment < 0 && unbooked.payments[script.payment] > earlier) rehearsal.payment = now;
        ++now;
    };
    if (!PlayThrough(script, player)) return Fail(player, "the script is stuck");
    return rehearsal.payment >= 0 ? session.Book() : Fail(player, "the script ends without its payment");
}

// Leaves the script wherever it is, between two touches. False when it has ended before that frame.
bool PlayUpTo(int frame, int midnight, const PayingScript& script, Session& session) {
    struct Interruption {};
    Player& player = session.game.player;
    session.after_frame = [&, now = 0]() mutable {
        if (now == midnight) SetClockBeforeMidnight(1);
        // Throwing leaves the script from any depth without each step having to ask. While a
        // finger is down the throw waits for a later frame, so the burst may begin after the one
        // chosen.
        if (now++ >= frame && !player.is_finger_down()) throw Interruption{};
    };
    bool is_interrupted = false;
    try {
        PlayThrough(script, player);
    } catch (Interruption) {
        is_interrupted = true;
    }
    // The hook refers to locals of this function and must not outlive it.
    session.after_frame = nullptr;
    return is_interrupted;
}

bool DisturbPayment(const PayingScript& script, float frame, unsigned seed, std::mt19937& random,
                    RunResult& result) {
    Rehearsal rehearsal;
    if (!Rehearse(script, frame, seed, rehearsal)) return false;
    const int near = static_cast<int>(kNearPayment / frame);
    // Half the picks are any frame of the rehearsal, the others lie around the payment and mostly
    // before it. With frames of 0.1 seconds near is 12, which gives 17 frames before to 6 after.
    const auto some_frame = [&] {
        return random() % 2
                   ? rehearsal.frames[random() % rehearsal.frames.size()]
                   : std::max(0, rehearsal.payment + near / 2 - static_cast<int>(random() % (2 * near)));
    };
    for (int round = 0; round < kRoundsAPayment; ++round) {
        Session session(script.save, false, frame, seed, result);
        // The session repeats the seed of the rehearsal, so without this the child would play the
        // same burst in each round.
        session.child.Reseed(random());
        Player& player = session.game.player;
        if (!Approach(script, player)) return Fail(player, "the script doesn't come near its payment");
        // Only after the approach, which needs a phone that agrees. A script that a refusal holds
        // up counts as ended before its burst.
        if (random() % 3 == 0) UseMoodyPhone(random());
        // One round in three gets a midnight, never later than the burst, as the hook is gone
        // after that.
        const int burst = some_frame(), midnight = random() % 3 ? -1 : std::min(some_frame(), burst);
        std::printf("round %d: the burst begins at frame %d, the payment is due at %d%s\n", round, burst,
                    rehearsal.payment,
                    midnight < 0 ? "" : Format(", a second to midnight at %d", midnight).c_str());
        result.bursts_within[script.payment] += PlayUpTo(burst, midnight, script, session);
        session.child.Play(1 + random() % 12);
        if (!session.Book()) return false;
        if (random() % 4 == 0) {
            ++result.restarts;
            if (!RestartLosesNothing(session.game)) return false;
        }
        if (!HasWayOn(session)) return false;
    }
    return true;
}

}  // namespace

std::vector<std::string> ReadyMadeSaves() {
    std::vector<std::string> starts;
    for (const auto& file : std::filesystem::directory_iterator(SAMPLE_PACKAGE "saves"))
        starts.push_back(file.path().stem());
    // A directory is listed in no particular order; sorting gives the same list everywhere.
    std::ranges::sort(starts);
    return starts;
}

std::string HandStart(int step) {
    return std::string(kHand) + std::to_string(step);
}

bool PlayAtRandom(const std::string& start, unsigned seed, RunResult& result) {
    std::mt19937 random(seed);
    // Whatever begins with "hand" must go on with a number, or stoi throws. Other starts get -1,
    // which matches no lesson, so lesson may be used only from 0 up.
    const int hand = start.starts_with(kHand) ? std::stoi(start.substr(kHand.size())) : -1;
    const auto* lesson =
        std::ranges::find_if(kTutorialSaves, [&](const auto& row) { return hand >= row.first_hand; });
    const float frame = kFrames[random() % std::size(kFrames)];
    // A size that is already set stays, but the number is drawn all the same, so later draws don't
    // shift.
    setenv("CORVANEL_SIZE", kScreenSizes[random() % std::size(kScreenSizes)], false);

    // Payments are looked for before saves. Their frames are capped, so a draw of 1/8 or 1/4
    // becomes 0.1.
    for (int payment = 0; payment < kPayments; ++payment)
        if (start == NameOf(Payment(payment)))
            return DisturbPayment(ScriptFor(Payment(payment)), std::min(frame, kLongestScriptedFrame), seed,
                                  random, result);

    Session session(hand < 0 ? start : lesson->save, random() % 2, frame, seed, result);
    if (random() % 2) UseMoodyPhone(seed);
    return hand < 0 || PassHands(session.game.player, hand - lesson->first_hand)
               ? PlayBursts(session, random)
               : Fail(session.game.player, "the hand doesn't come");
}
