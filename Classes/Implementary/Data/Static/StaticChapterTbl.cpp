#include "Implementary/Data/Static/StaticChapterTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticChapterTbl* StaticChapterTbl::SharedStaticChapterTbl() {
    static StaticChapterTbl table;
    return &table;
}

bool StaticChapterTbl::Load(const std::string& path) {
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
