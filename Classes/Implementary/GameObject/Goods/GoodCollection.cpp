/*
 * Passes calls on to the whole set of toys and keeps an order of their indices in goods_, which
 * serve as their types. InitRandomGoodInfo writes the plain order and sets the cursor before its
 * first place; UpdateRandomGoodInfo then hands that order to the random list of the save state.
 * UpdateCurRandomGoodIndex has to move the cursor before GetCurRandomGoodAndUse can find a toy.
 */
#include "Implementary/GameObject/Goods/GoodCollection.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

namespace {

constexpr EGoodRadomType kUseNone = 3, kUseThree = 2;

RandomList& Randoms() {
    return *UserInfo::SharedUserInfo()->GetRandomList();
}

}  // namespace

GameGood* GoodCollection::game_good(EGameGoodType type) const {
    return GAME_CHECK(HasIndex(goods_, type)) ? goods_[type].get() : nullptr;
}

void GoodCollection::GoodsClear() {
    for (GameGood* good : goods_)
        good->Clear();
}

void GoodCollection::GoodsGoReady() {
    for (GameGood* good : goods_)
        good->GoReady();
}

// The class ids in the table count from 1 and the types from 0, so an except of 2 leaves out the
// toy with cls_id 3. A toy without a record or a row is passed over too.
void GoodCollection::GoodsGoActive(EGameGoodType except) {
    for (GameGood* good : goods_) {
        const StaticGood* row = good->good_info() ? good->good_info()->static_good() : nullptr;
        if (row && row->cls_id() - 1 != except) good->GoActive();
    }
}

// An empty collection counts as gone.
bool GoodCollection::IsCurrentGoodsHitGone() const {
    return std::all_of(goods_.begin(), goods_.end(),
                       [](const auto& good) { return good->is_node_null() || good->IsOnDone(); });
}

void GoodCollection::SetGameGoodTouchable(bool touchable) {
    for (GameGood* good : goods_)
        good->set_touchable(touchable);
}

void GoodCollection::InitRandomGoodInfo(EGoodRadomType type) {
    cur_random_index_ = -1;
    random_type_ = type;
    good_descending_.clear();
    GetRandomGoodInfo(type, good_descending_);
}

void GoodCollection::GetRandomGoodInfo(EGoodRadomType, std::vector<int>& order) const {
    for (int type = 0; type < static_cast<int>(goods_.size()); ++type)
        order.push_back(type);
}

void GoodCollection::UpdateRandomGoodInfo(bool shuffle) {
    if (!GAME_CHECK(random_type_ != 0)) return;
    // The type is a code and not the count itself: 3 gives 0 uses, 2 gives 3, and any other gives
    // 1.
    const int uses = random_type_ == kUseNone ? 0 : random_type_ == kUseThree ? 3 : 1;
    // Copied first, because InitRandomGoodInfo clears the order.
    const std::vector<int> before = good_descending_;
    InitRandomGoodInfo(random_type_);
    Randoms().CountGroupRandomForDescending(kRandomGoods, good_descending_, uses);
    if (!shuffle) return;
    // Pairs the toys by place: with {0, 1, 2} before and {2, 0, 1} drawn, toy 2 is paired with toy
    // 0, toy 0 with toy 1 and toy 1 with toy 2.
    for (size_t i = 0; i < good_descending_.size() && i < before.size(); ++i) {
        GameGood* good = game_good(good_descending_[i]);
        if (good) good->Copy2Initial(game_good(before[i]));
    }
    for (const int type : good_descending_)
        if (GameGood* good = game_good(type)) good->GoInitial();
}

// Draws from an order of its own, so the running order and its cursor stay as they are. The result
// is a place in that order, or -1 when the drawn toy isn't in it.
int GoodCollection::GetMaxWeightRandomGood(EGoodRadomType type) {
    std::vector<int> order;
    GetRandomGoodInfo(type, order);
    const int good = Randoms().GetGroupMaxWeightRandom(kRandomGoods, order);
    const auto place = std::find(order.begin(), order.end(), good);
    return place == order.end() ? -1 : static_cast<int>(place - order.begin());
}

// The cursor moves even when the result is false, so after the end it stays outside until the
// order is set up again.
bool GoodCollection::UpdateCurRandomGoodIndex() {
    return HasIndex(good_descending_, ++cur_random_index_);
}

EGameGoodType GoodCollection::GetRandomGoodType(int index) const {
    return GAME_CHECK(HasIndex(good_descending_, index)) ? good_descending_[index] : -1;
}

GameGood* GoodCollection::GetCurRandomGoodAndUse() {
    GameGood* good = game_good(GetCurRandomGoodType());
    const StaticGood* row = good && good->good_info() ? good->good_info()->static_good() : nullptr;
    RandomInfo* random = row ? Randoms().random_info(row->random_id()) : nullptr;
    // A use is counted only when the toy, its row and its random record were all found.
    if (!GAME_CHECK(random)) return nullptr;
    random->Use();
    return good;
}
