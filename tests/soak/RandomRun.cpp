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
#include "autoplay/HudFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "tests/soak/MoodyPhone.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Mishaps.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr int kBursts = 6, kSpellsABurst = 20;
constexpr int kSpellsAPicture = 240, kLevelsInReach = 14;
constexpr float kFrames[] = {1.0f / 60, 1.0f / 30, 1.0f / 20, 1.0f / 15,
                             1.0f / 10, 1.0f / 10, 1.0f / 8,  1.0f / 4};
constexpr const char* kScreenSizes[] = {"160x240", "160x240", "144x320", "192x256"};
constexpr std::string_view kHand = "hand";
constexpr int kMostMoves = 5000;
constexpr ETutorId kTutorShopping = 8, kTutorLevel = 9;

// The latest first.
constexpr struct {
    int first_hand;
    const char* save;
} kTutorialSaves[] = {{37, "step9"}, {28, "step8"}, {0, "fresh"}};

const RandomPlayer* witness = nullptr;

void TellMovesAndCalls() {
    if (witness)
        for (const std::string& move : witness->last_moves())
            std::puts(move.c_str());
    std::fflush(stdout);
    void* calls[24];
    backtrace_symbols_fd(calls, backtrace(calls, std::size(calls)), STDOUT_FILENO);
}

// The sanitizers tell of a crash better than we can.
void WatchForFaults() {
#ifndef __SANITIZE_ADDRESS__
    for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL, SIGTRAP, SIGALRM})
        std::signal(signal, [](int caught) {
            std::signal(caught, SIG_DFL);
            TellMovesAndCalls();
            std::raise(caught);
        });
#endif
    const LogSink stage = Log::SetSink({});
    Log::SetSink([stage](LogLevel level, std::string_view tag, std::string_view text) {
        if (tag != kAssertTag || testing::Test::HasFailure()) return;
        stage(level, tag, text);
        if (testing::Test::HasFailure()) TellMovesAndCalls();
    });
}

bool IsTutorPassed(ETutorId tutor) {
    return UserInfo::SharedUserInfo()->is_loaded() && UserInfo::SharedUserInfo()->IsPassTutor(tutor);
}

// In the town and beyond, every hand comes by itself.
void MoveTowardsHand(Player& player) {
    if (!IsTutorPassed(kTutorShopping - 1) || Player::screen() == kScreenHomePage ||
        Player::screen() == kScreenTessaray ||
        (Player::screen() == kScreenPlay && !IsTutorPassed(kTutorShopping)))
        return PlayLikeBeginner(player);
    if (player.WaitUntil(Player::IsHandShown, 0.3f)) return;
    if (IsRewardShown())
        TakeReward(player);
    else if (Player::IsShown(kViewPlayerInfo, "Panel_name"))
        TypeName(player, "Mia");
    else if (!player.Touch(kViewStory, "Text_touch"))
        player.Touch(kViewScenario, "Image_skip");
}

bool PassHands(Player& player, int hands) {
    for (int moves = 0; moves < kMostMoves; ++moves) {
        if (!Player::IsHandShown()) {
            MoveTowardsHand(player);
        } else if (hands == 0) {
            return true;
        } else if (player.FollowHand()) {
            --hands;
        } else {
            player.Step();
        }
    }
    return false;
}

// Chance alone would seldom finish an outfit or reach a far screen. The step may fail: anything can be open.
void TakeStepWithPurpose(Player& player, std::mt19937& random) {
    constexpr EGameScreenID kHouses[] = {kScreenTessaray, kScreenTessaray, kScreenLevels, kScreenClothShop,
                                         kScreenMakeover};
    constexpr const char* kEditors[] = {"Image_edit_character", "Image_edit_level", "Image_edit_management"};
    switch (Player::screen()) {
        case kScreenHomePage:
            if (random() % 2 || !player.Touch(kViewHomePage, kEditors[random() % std::size(kEditors)]))
                player.Touch(kViewHomePage, "Particle_start_btn");
            break;
        case kScreenTown:
            if (!IsTutorPassed(kTutorLevel)) break;
            random() % 4 ? GoToScreen(player, kHouses[random() % std::size(kHouses)])
                         : StartCourse(player, random() % 4);
            break;
        case kScreenTessaray:
            if (IsRoomFree()) AcceptCustomer(player);
            break;
        case kScreenLevels:
            if (IsMapFree() && OpenLevelMenu(player, 1 + random() % (random() % 2 ? 2 : kLevelsInReach)))
                PressGo(player);
            break;
        case kScreenPlay:
            if (Player::IsShown(kViewMenu, "Node_menu") && IsTutorPassed(2) &&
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

bool Fail(Player& player, const std::string& what) {
    if (!testing::Test::HasFailure()) {
        std::printf("%s, on screen %d\n", what.c_str(), Player::screen());
        TellMovesAndCalls();
    }
    OpenEyes();
    player.SavePicture("failure");
    return false;
}

// What must outlive the game's end, in words. Nothing of it changes with the day.
std::string Belongings() {
    UserInfo* user = UserInfo::SharedUserInfo();
    const WealthPackage wallet = user->GetEconomyList()->user_economy();
    std::string words = Format(
        "%d coins, %d stamps, tutorial %d, %d garments, shop grade %d, %d decorations, levels ", wallet.coin,
        wallet.gem, user->user_tutor_step_id(), user->GetShopItemList()->GetUnlockShopItemNum(kObjectCloth),
        user->GetPlayerInfo()->cur_tessaray_level(), user->GetDecorateList()->GetCollectNum());
    for (ELevelType type = 0; type < kLevelsInReach; ++type)
        words += std::to_string(user->GetLevelList()->level(type)->cur_score_type());
    return words;
}

bool RestartLosesNothing(LaunchedGame& game) {
    const auto is_loaded = [] { return UserInfo::SharedUserInfo()->is_loaded(); };
    const std::string before = is_loaded() ? Belongings() : "";
    game.Restart();
    if (before.empty()) return true;
    if (!game.player.WaitUntil(is_loaded, 200)) return Fail(game.player, "a loss: the game doesn't load");
    return Belongings() == before || Fail(game.player, "a loss: of " + before + " remain " + Belongings());
}

// The way home may be open while a tutorial is stuck all the same.
bool FinishTutorials(Player& player) {
    for (int moves = 0; !IsTutorPassed(kTutorLevel); ++moves) {
        if (moves == kMostMoves) return Fail(player, "a dead end in a tutorial");
        if (!player.FollowHand()) MoveTowardsHand(player);
    }
    return true;
}

bool PlayBursts(LaunchedGame& game, RandomPlayer& child, std::mt19937& random, RunResult& result) {
    const auto book = [&] {
        result.touches = child.touches();
        for (const EGameScreenID screen : child.screens_seen())
            result.screens |= 1u << screen;
        return !testing::Test::HasFailure();
    };
    for (; result.bursts < kBursts; ++result.bursts) {
        for (int spell = 0; spell < kSpellsABurst; ++spell) {
            child.Play(1 + random() % 25);
            if (random() % kSpellsAPicture == 0) {
                OpenEyes();
                child.Play(2);
                PlayBlind();
            }
            if (!book()) return Fail(game.player, "a check failed");
            if (random() % 30 == 0) {
                ++result.restarts;
                if (!RestartLosesNothing(game)) return false;
            } else if (random() % 2) {
                TakeStepWithPurpose(game.player, random);
            }
        }
        if (!child.FindWayHome() || !book()) return Fail(game.player, "a dead end");
    }
    return FinishTutorials(game.player);
}

}  // namespace

std::vector<std::string> ReadyMadeSaves() {
    std::vector<std::string> starts;
    for (const auto& file : std::filesystem::directory_iterator(SAMPLE_PACKAGE "saves"))
        starts.push_back(file.path().stem());
    std::ranges::sort(starts);
    return starts;
}

std::string HandStart(int step) {
    return std::string(kHand) + std::to_string(step);
}

bool PlayAtRandom(const std::string& start, unsigned seed, RunResult& result) {
    std::mt19937 random(seed);
    const int hand = start.starts_with(kHand) ? std::stoi(start.substr(kHand.size())) : -1;
    const auto* lesson =
        std::ranges::find_if(kTutorialSaves, [&](const auto& row) { return hand >= row.first_hand; });
    const float frame = kFrames[random() % std::size(kFrames)];
    setenv("CORVANEL_SIZE", kScreenSizes[random() % std::size(kScreenSizes)], false);

    LaunchedGame game(hand < 0 ? start : lesson->save, random() % 2, frame);
    Random::Seed(seed);
    if (random() % 2) UseMoodyPhone(seed);
    PlayBlind();
    RandomPlayer child(game.player, seed);
    witness = &child;
    WatchForFaults();
    const bool ok = hand < 0 || PassHands(game.player, hand - lesson->first_hand)
                        ? PlayBursts(game, child, random, result)
                        : Fail(game.player, "the hand doesn't come");
    witness = nullptr;
    return ok;
}
