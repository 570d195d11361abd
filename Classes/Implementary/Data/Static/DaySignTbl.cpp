/*
 * Loads the sign-in presents, binding the columns Name and ShopItemID to the setters of DaySign;
 * the ID column numbers the rows.
 */
#include "Implementary/Data/Static/DaySignTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

DaySignTbl* DaySignTbl::SharedDaysSignTbl() {
    static DaySignTbl table;
    return &table;
}

bool DaySignTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", days_sign_,
                    {
                        Key("Name", &DaySign::set_name),
                        Key("ShopItemID", &DaySign::set_shop_item_id),
                    });
}
