/*
 * Holds one GameDecoration per type, with the type as its index, and passes purchases and
 * refreshes on to them. InitGameDecorations only creates them; each needs its own InitDecoration
 * before it has a record, and until then counts as not collected. Once all are collected the
 * shop's level can go up, which resets the records and then the decorations.
 */
#include "Implementary/GameObject/Decoration/DecorationCollection.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

constexpr int kDecorations = 20;

}  // namespace

bool DecorationCollection::InitGameDecorations() {
    // Without this a second call would append twenty more, and types would keep finding the old
    // ones.
    ClearGameDecorations();
    for (EDecorateType type = 0; type < kDecorations; ++type)
        decorations_.emplace_back(GameDecoration::Create());
    return true;
}

GameDecoration* DecorationCollection::game_decoration(EDecorateType type) const {
    return GAME_CHECK(HasIndex(decorations_, type)) ? decorations_[type].get() : nullptr;
}

bool DecorationCollection::CollectDecoration(EDecorateType type, GameDecoration::Callback callback) {
    GameDecoration* decoration = game_decoration(type);
    return decoration && decoration->CollectDecoration(std::move(callback));
}

bool DecorationCollection::CheckAllDecorations() const {
    return !UserInfo::SharedUserInfo()->GetPlayerInfo()->IsTessarayLevelMax() &&
           std::all_of(decorations_.begin(), decorations_.end(), [](const auto& decoration) {
               const DecorateInfo* info = decoration->decoratation_info();
               return info && info->is_collect();
           });
}

void DecorationCollection::CollectDecorationsComplete() {
    if (!UserInfo::SharedUserInfo()->GetPlayerInfo()->TessarayLevelUp()) return;
    RuntimeInfo::SharedRuntimeInfo()->HandleAchievement(kAchievementShopGrade, 1);
    // The records go first, because each decoration's Reset reads is_collect from them to decide
    // whether it shows.
    UserInfo::SharedUserInfo()->GetDecorateList()->Reset();
    for (GameDecoration* decoration : decorations_)
        decoration->Reset();
}

void DecorationCollection::RefreshDecoration() {
    for (GameDecoration* decoration : decorations_)
        decoration->RefreshDecoration();
}

void DecorationCollection::DecorationsClear() {
    for (GameDecoration* decoration : decorations_)
        decoration->Clear();
}
