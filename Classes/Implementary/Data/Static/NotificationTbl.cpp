/*
 * Loads the device notifications into the shared table, binding their type, time and the two text
 * ids to the setters of Notification.
 */
#include "Implementary/Data/Static/NotificationTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

NotificationTbl* NotificationTbl::SharedNotificationTbl() {
    static NotificationTbl table;
    return &table;
}

bool NotificationTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", notifications_,
                    {
                        Key("Type", &Notification::set_type),
                        Key("TimeData", &Notification::set_time_data),
                        Key("TitleID", &Notification::set_title_id),
                        Key("TextID", &Notification::set_text_id),
                    });
}
