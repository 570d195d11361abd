#pragma once
#include <vector>

#include "engine/base/Retained.h"
#include "engine/base/Weak.h"
#include "Implementary/GameObject/Goods/GameGood.h"

using EGoodRadomType = int;  // how many toys of a drawn order count as used; 0 is none set

// The toys by their kind. The save state lists no kinds, so the game has none.
class GoodCollection : public engine::Ref {
public:
    using Goods = std::vector<engine::Retained<GameGood>>;

    bool InitGameGoods() { return true; }
    void ClearGameGoods() { goods_.clear(); }

    GameGood* game_good(EGameGoodType type) const;
    Goods game_goods() const { return goods_; }
    GameGood* current_game_good() const { return current_game_good_; }  // the one last touched
    void set_current_game_good(GameGood* good) { current_game_good_ = good; }

    void GoodsClear();
    void GoodsGoReady();
    void GoodsGoActive(EGameGoodType except);
    bool IsCurrentGoodsHitGone() const;
    void SetGameGoodTouchable(bool touchable);

    // An order of toys, the heaviest first, that is gone through one by one.
    void InitRandomGoodInfo(EGoodRadomType type);
    void GetRandomGoodInfo(EGoodRadomType type, std::vector<int>& order) const;
    void UpdateRandomGoodInfo(bool shuffle);  // with shuffle the toys also change places
    int GetMaxWeightRandomGood(EGoodRadomType type);
    bool UpdateCurRandomGoodIndex();
    EGameGoodType GetCurRandomGoodType() const { return GetRandomGoodType(cur_random_index_); }
    EGameGoodType GetRandomGoodType(int index) const;
    GameGood* GetCurRandomGoodAndUse();
    const std::vector<int>& good_descending() const { return good_descending_; }

private:
    engine::Weak<GameGood> current_game_good_;
    int cur_random_index_ = -1;
    EGoodRadomType random_type_ = 0;
    Goods goods_;
    std::vector<int> good_descending_;
};
