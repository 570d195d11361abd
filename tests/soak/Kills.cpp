#include "tests/soak/Kills.h"

#include <gtest/gtest.h>

#include <ostream>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/LevelFlow.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/soak/Disk.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/Mishaps.h"

using namespace engine;

namespace {

using Player = ScriptedPlayer;

constexpr int kFirstLevel = 1;
constexpr EAchievementType kCustomersServed = 0;
constexpr EDecorateType kLastDecoration = 19;
constexpr double kGiftWait = 31 * 3600;  // seconds
constexpr float kSettleTime = 4;         // for a payment that would come again by itself

bool OpenGift(Player& player) {
    return TouchGiftBox(player) && TakeReward(player) && WaitForRoom(player);
}

bool BuyShoes(Player& player) {
    return OpenShelf(player, 0) &&
           TryOn(player, kClothShoes, User().GetClothList()->GetShopUnlockTypeClothIndex(0, kClothShoes)) &&
           BuyShown(player);
}

int NoMark() {
    return 0;
}

const PaidFlow kFlows[] = {
    {"Customer", "room", kScreenTessaray,
     [](Player& player) { return ServeCustomer(player, Taste::kPleasing, kGuestLeft); },
     [] { return User().GetAchievementList()->achievement_info(kCustomersServed)->cur_progress(); }},
    {"Level", "free", kScreenLevels, [](Player& player) { return PlayLevel(player, kFirstLevel); },
     [] { return static_cast<int>(User().GetLevelList()->level(kFirstLevel - 1)->IsHasScore()); }},
    {"TurnoverChest", "room", kScreenTessaray,
     [](Player& player) {
         const bool opened = OpenTurnoverMenu(player) && OpenChest(player, 1);
         player.PressBack();
         return opened;
     },
     [] { return static_cast<int>(User().GetDayWorkList()->IsGetTurnoverReward(1)); }},
    {"ChapterChest", "campaign", kScreenLevels,
     [](Player& player) {
         return WaitForMap(player) && PickChapter(player, 1) && OpenSChest(player, 0) && WaitForMap(player);
     },
     [] { return static_cast<int>(User().GetChapterList()->chapter(0)->IsGetSReward(0)); }},
    {"Gift", "room", kScreenTessaray, OpenGift, [] { return static_cast<int>(User().IsGiftComing()); }},
    {"Garment", "free", kScreenClothShop, BuyShoes, NoMark},
    {"Decoration", "room", kScreenTessaray,
     [](Player& player) { return BuyDecoration(player, kLastDecoration); },
     [] { return static_cast<int>(User().GetDecorateList()->decorate_info(kLastDecoration)->is_collect()); }},
    {"Pack", "free", kScreenTown,
     [](Player& player) {
         return EnterStore(player) && BuyPack(player, "Image_coin1") && TakeReward(player);
     },
     NoMark},
};

struct Holdings {
    int coins, stamps, garments, mark;

    bool operator==(const Holdings&) const = default;
};

std::ostream& operator<<(std::ostream& stream, const Holdings& held) {
    return stream << held.coins << " coins, " << held.stamps << " stamps, " << held.garments
                  << " garments, mark " << held.mark;
}

Holdings HoldingsIn(const PaidFlow& flow) {
    const WealthPackage wallet = User().GetEconomyList()->user_economy();
    return {wallet.coin, wallet.gem, User().GetShopItemList()->GetUnlockShopItemNum(kObjectCloth),
            flow.mark()};
}

// What a kill between two frames leaves.
struct Remains {
    uint64_t frame;  // of the flow
    int64_t time;
    Disk disk;
};

struct Record {
    Holdings before{}, after{};
    std::vector<Remains> kills;
};

void AtStartOfEachFrame(const std::function<void()>& look) {
    Stage::Get().RunOnEngineThread([look] {
        look();
        AtStartOfEachFrame(look);
    });
}

Record PlayUndisturbed(const PaidFlow& flow, KillAt frames, unsigned seed, float frame) {
    LaunchedGame game(flow.save, false, frame);
    PlayBlind();
    Random::Seed(seed);
    EXPECT_TRUE(GoToScreen(game.player, kScreenTown));
    if (flow.play == OpenGift) game.player.GoAway(kGiftWait);
    EXPECT_TRUE(GoToScreen(game.player, flow.screen));

    Record record;
    record.before = HoldingsIn(flow);
    Holdings held = record.before;
    const uint64_t first_frame = Stage::Get().frame();
    AtStartOfEachFrame([&] {
        const bool was_paid = std::exchange(held, HoldingsIn(flow)) != HoldingsIn(flow);
        if (!was_paid && frames == KillAt::kEachPayment) return;
        Disk disk = ReadDisk(game.folder());
        if (was_paid || record.kills.empty() || disk != record.kills.back().disk)
            record.kills.push_back({Stage::Get().frame() - first_frame, Clock::WallMilliseconds(), disk});
    });
    EXPECT_TRUE(flow.play(game.player));
    game.player.Run(kSettleTime);
    record.after = HoldingsIn(flow);
    EXPECT_NE(record.after, record.before) << "nothing was paid";
    return record;
}

void GoOnAfter(const PaidFlow& flow, const Record& record, const Remains& remains, float frame) {
    SCOPED_TRACE(testing::Message() << "killed before frame " << remains.frame);
    LaunchedGame game("fresh", false, frame);
    PlayBlind();
    Clock::Freeze(remains.time);
    StartFrom(game, remains.disk);
    ASSERT_TRUE(GoToScreen(game.player, flow.screen));
    game.player.Run(kSettleTime);
    const Holdings held = HoldingsIn(flow);
    if (held == record.before) {
        EXPECT_TRUE(flow.play(game.player));
        EXPECT_EQ(flow.mark(), record.after.mark);
        EXPECT_NE(HoldingsIn(flow), held);
    } else {
        EXPECT_EQ(held, record.after) << "before: " << record.before;
    }
    if (RuntimeInfo::SharedDecorationCollection()->CheckAllDecorations()) {
        EXPECT_TRUE(TouchNewShopSign(game.player) && WaitForRoom(game.player));
    }
    EXPECT_TRUE(GoToScreen(game.player, kScreenHomePage));
}

}  // namespace

std::span<const PaidFlow> PaidFlows() {
    return kFlows;
}

int KillDuring(const PaidFlow& flow, KillAt frames, unsigned seed, float frame) {
    SCOPED_TRACE(testing::Message() << flow.name << ", seed " << seed);
    const Record record = PlayUndisturbed(flow, frames, seed, frame);
    for (const Remains& remains : record.kills)
        GoOnAfter(flow, record, remains, frame);
    return static_cast<int>(record.kills.size());
}
