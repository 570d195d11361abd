#pragma once
#include <array>
#include <memory>
#include <string>

// Everything that pays or charges the player.
enum Payment {
    kPayCustomer,
    kPayReplayForStamps,
    kPayReplayForVideo,
    kPayTurnoverChest,
    kPayGift,
    kPayGiftForVideo,
    kPaySummonsForStamps,
    kPaySummonsForVideo,
    kPayDecoration,
    kPayGradeRise,
    kPayGarmentForCoins,
    kPayGarmentForStamps,
    kPayPack,
    kPayTask,
    kPayAchievement,
    kPayStaying,
    kPayName,
    kPayCourse,
    kPayNewPage,
    kPayColouredPage,
    kPayLevel,
    kPayLevelGarment,
    kPayChapterChest,
    kPayTriesForStamps,
    kPayTriesForVideo,
    kPaySharing,
    kPayAdGift,
    kPayOffer,
    kPayments
};
const char* NameOf(Payment payment);

using PaymentCounts = std::array<int, kPayments>;

struct Books;

// Tells from the save state alone what each frame has paid or charged, whoever touched what.
class Ledger {
public:
    Ledger();
    ~Ledger();

    // After every frame. Gives what is wrong, in words: money that moved for no reason, or another amount
    // than the reason is worth.
    std::string Look(PaymentCounts& counts);

private:
    std::unique_ptr<Books> books_;  // of the frame before; null while no game is loaded
};
