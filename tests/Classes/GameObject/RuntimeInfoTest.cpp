#include "Implementary/GameObject/RuntimeInfo.h"

#include <set>

#include "Implementary/GameObject/Role/RoleCollection.h"
#include "tests/Classes/GameObject/LoadedGame.h"

namespace {

using RuntimeInfoTest = LoadedGame;

TEST_F(RuntimeInfoTest, CustomersComeOneByOneUntilTheShopIsFull) {
    ManagementCollection& queue = *runtime.SharedRoleCollection()->management_collection();
    const int most = user.GetManagermentList()->guest_num_max();
    for (int waited = 0; waited < 600 && !queue.IsGuestNumMax(); ++waited) {
        const int before = queue.GetGuestNum();
        queue.ManagementTick(1);
        EXPECT_LE(queue.GetGuestNum(), before + 1);
    }
    queue.ManagementTick(10000);
    EXPECT_EQ(queue.GetGuestNum(), most);

    std::set<int> kinds;
    for (const GuestRecordInfo& guest : user.GetManagermentList()->guests_record_info()) {
        kinds.insert(guest.guest_id);
        EXPECT_GE(guest.mission_index, 0);
    }
    EXPECT_EQ(static_cast<int>(kinds.size()), most);
}

TEST_F(RuntimeInfoTest, ATutorialTellsItsStoryFirstAndGivesTheScreenBackWhenItCannotStart) {
    EXPECT_FALSE(runtime.CheckTutor(2, 0, {}));  // not its turn
    EXPECT_TRUE(runtime.CheckTutor(1, 0, {}));
    EXPECT_TRUE(screen()->IsUiLock());
    EXPECT_EQ(runtime.cur_scenario_ani_id(), 12);
    EXPECT_EQ(runtime.cur_scenario_goto_screen_id(), kScreenTessaray);
    runtime.FulfilTutor(2);
    EXPECT_TRUE(screen()->IsUiLock());
    runtime.FulfilTutor(1);
    EXPECT_FALSE(screen()->IsUiLock());
    EXPECT_TRUE(user.IsCurTutor(2));

    runtime.set_is_need_tutor_scenario(false);
    EXPECT_FALSE(runtime.CheckTutor(2, 6, {}));  // points into a view that isn't there
    EXPECT_FALSE(screen()->IsUiLock());
}

TEST_F(RuntimeInfoTest, AsksForARatingEveryFifthTimeUntilItIsRated) {
    std::string answers;
    for (int i = 0; i < 10; ++i)
        answers += runtime.IsNeedRate() ? 'x' : '.';
    EXPECT_EQ(answers, "....x....x");
    user.set_is_rate(true);
    for (int i = 0; i < 10; ++i)
        EXPECT_FALSE(runtime.IsNeedRate());
}

}  // namespace
