/*
 * Loads the chapters and answers questions about their levels, rewards and map backgrounds. Levels
 * can be looked up both ways, from position to id and from id to position. The three background
 * layers share one list in which the position decides the layer.
 */
#include "Implementary/Data/Static/StaticChapterTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

int StaticChapter::level_id(int index) const {
    return GAME_CHECK(HasIndex(level_ids_, index)) ? level_ids_[index] : 0;
}

// The reverse of level_id. With levels {11, 12, 13}, id 12 gives 1 and id 99 gives -1. Should an
// id be listed twice, the first place counts.
int StaticChapter::level_index(int level_id) const {
    const auto found = std::find(level_ids_.begin(), level_ids_.end(), level_id);
    return found == level_ids_.end() ? -1 : static_cast<int>(found - level_ids_.begin());
}

// No GAME_CHECK here, unlike in level_id: asking past the end is an ordinary question, answered
// with 0 for no reward.
int StaticChapter::s_reward_num(int index) const {
    return HasIndex(s_reward_nums_, index) ? s_reward_nums_[index] : 0;
}

// The layers stand in the order far, middle, near. A list of only two ids still serves the first
// two layers, and the near one then fails its check and gives nullptr.
const StaticRes* StaticChapter::scene_far_bg_res() const {
    if (!GAME_CHECK(HasIndex(scene_bg_ids_, 0))) return nullptr;
    return StaticResTbl::SharedStaticResTbl()->static_res(scene_bg_ids_[0]);
}

const StaticRes* StaticChapter::scene_middle_bg_res() const {
    if (!GAME_CHECK(HasIndex(scene_bg_ids_, 1))) return nullptr;
    return StaticResTbl::SharedStaticResTbl()->static_res(scene_bg_ids_[1]);
}

const StaticRes* StaticChapter::scene_near_bg_res() const {
    if (!GAME_CHECK(HasIndex(scene_bg_ids_, 2))) return nullptr;
    return StaticResTbl::SharedStaticResTbl()->static_res(scene_bg_ids_[2]);
}

StaticChapterTbl* StaticChapterTbl::SharedStaticChapterTbl() {
    static StaticChapterTbl table;
    return &table;
}

bool StaticChapterTbl::Load(const std::string& path) {
    // The column names have to match those in the table file. SceneBgID fills the list of map
    // layers, while DressBgID fills a single picture.
    return LoadRows(path, "ID", static_chapters_,
                    {
                        Key("Type", &StaticChapter::set_sub_type),
                        Key("ChapterNameID", &StaticChapter::set_chapter_name_id),
                        Key("IconID", &StaticChapter::set_icon_id),
                        Key("SceneBgID", &StaticChapter::set_scene_bg_ids),
                        Key("DressBgID", &StaticChapter::set_bg_id),
                        Key("BGMID", &StaticChapter::set_bgm_id),
                        Key("LevelIds", &StaticChapter::set_level_ids),
                        Key("ConditionChapterID", &StaticChapter::set_condition_chapter_id),
                        Key("SRewardNum", &StaticChapter::set_s_reward_nums),
                        Key("ExpReward", &StaticChapter::set_exp_reward),
                        Key("CoinReward", &StaticChapter::set_coin_reward),
                        Key("ChallengeLimitNum", &StaticChapter::set_challenge_limit_num),
                    });
}
