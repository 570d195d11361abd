#pragma once
#include <gtest/gtest.h>

#include <utility>

#include "engine/platform/Jni.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/ShownScreen.h"

// The town map with its store and message box, and an activity that reports only what the test says.
class TownWithWallet : public testing::Test, public ShownScreen {
protected:
    TownWithWallet() : ShownScreen(kScreenHomePage) {
        while (!user.IsPassTutor(9))
            user.TutorStep();
        engine::Stage::Get().DrawOnlyEvery(kNoPictures);
        SetActivity(true);
        Show(kScreenTown);
        Wait(1);
    }
    ~TownWithWallet() override {
        engine::Stage::Get().DrawOnlyEvery(1);
        engine::Jni::SetStandIns({});
        PlatformInterface::PurgePlatformInterface();
    }

    static void SetActivity(bool has_video) {
        const auto answer = [has_video](const std::vector<engine::Jni::Argument>&) { return has_video; };
        engine::Jni::SetStandIns({{"canPlayVideo", answer}, {"playVideoAD", answer}});
    }
    static PlatformInterface& platform() { return *Common::SharedPlatform(); }
    static ShopView* store() { return FindView<ShopView>(kViewShop); }

    int coins() const { return user.GetEconomyList()->user_economy().coin; }
    int stamps() const { return user.GetEconomyList()->user_economy().gem; }
    // Empties the wallet by consuming its whole content, then adds the wanted sums, since
    // producing adds to what is there. From 500 coins, SetWallet(100, 0) goes through 0 to 100,
    // not to 600.
    void SetWallet(int coins, int stamps) {
        EconomyList* wallet = user.GetEconomyList();
        wallet->EconomyForceConsume(wallet->user_economy());
        wallet->EconomyForceProduce({coins, stamps});
    }
    // Goes by the table's own order and gives nullptr when no locked item has this unlock type.
    ShopItemInfo* FirstLocked(EShopItemUnlockType type) const {
        for (const auto& [id, row] : StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl())
            if (row->unlock_type() == type && user.GetShopItemList()->IsLock(id))
                return user.GetShopItemList()->shopitem_info(id);
        return nullptr;
    }
    static EShopItemId IdOf(const ShopItemInfo* item) { return item->static_shop_item()->id(); }
    std::string Product(EShopItemId pack) const {
        return user.GetEconomyList()->GetEconomyInfo(pack)->static_economy()->GetPurchaseKey();
    }

    static std::string Counter(const char* name) { return ScriptedPlayer::Read(kViewPlayerInfo, name); }
    static std::string BoxText() { return ScriptedPlayer::Read(kViewMsgBox, "Text_content"); }
    void Answer(const std::string& button) {
        Wait(1.3f);
        Touch(kViewMsgBox, "Panel_bg/" + button);
        Wait(2);
    }
    // Touches the reward pop-up away, and gives the amount that it showed.
    std::string Take() {
        Wait(0.6f);
        EXPECT_TRUE(store()->is_show_get());
        const std::string amount = ScriptedPlayer::Read(kViewShop, "Panel_get/Text_num");
        Tap({20, 20});
        Wait(1.3f);
        return amount;
    }
    // Returns the log and empties it, so a second call tells only of callbacks since the first:
    // "done ", then "".
    std::string Heard() { return std::exchange(heard_, ""); }

    // These references are bound after the ShownScreen base is built and before the constructor
    // body, which already uses user.
    UserInfo& user = *UserInfo::SharedUserInfo();
    EconomyManager& economy = *RuntimeInfo::SharedEconomyManager();
    const EconomyManager::Callback done = [this] { heard_ += "done "; },
                                   cancel = [this] { heard_ += "cancel "; };

private:
    static constexpr int kNoPictures = 1000;

    std::string heard_;
};
