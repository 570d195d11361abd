#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticTessarayGradeTbl* StaticTessarayGradeTbl::SharedStaticTessarayGradeTbl() {
    static StaticTessarayGradeTbl table;
    return &table;
}

bool StaticTessarayGradeTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_tessarays_,
                    {
                        Key("TessarayLevel", &StaticTessarayGrade::set_tessaray_level),
                        Key("GuestMaxNum", &StaticTessarayGrade::set_guset_max_num),
                        Key("GuestUpdateDuration", &StaticTessarayGrade::set_guest_update_duration),
                        Key("SummonFreeNum", &StaticTessarayGrade::set_summon_guest_free_num),
                        Key("SummonBuyNum", &StaticTessarayGrade::set_summon_guest_buy_num),
                        Key("GiftUpdateDuration", &StaticTessarayGrade::set_gift_duration_second),
                        Key("IconSmallResID", &StaticTessarayGrade::set_icon_small_id),
                        Key("IconBigResID", &StaticTessarayGrade::set_icon_big_id),
                    });
}
