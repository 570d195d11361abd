/*
 * Describes the device notifications by id: a type, a time value and the texts to show.
 * NotificationTbl keeps the rows and gives them out for reading only.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A device notification; its senders set the time themselves.
class Notification : public engine::Ref {
public:
    static Notification* Create(int id = 0) { return CreateRow<Notification>(id); }

    int id() const { return id_; }
    int type() const { return type_; }
    int time_data() const { return time_data_; }
    // Title and text are ids for GameStringTbl, not words, so the sender has to look them up, and
    // they follow the language whose strings are loaded.
    EStringId title_id() const { return title_id_; }
    EStringId text_id() const { return text_id_; }

    void set_id(int id) { id_ = id; }
    void set_type(int type) { type_ = type; }
    void set_time_data(int data) { time_data_ = data; }
    void set_title_id(EStringId id) { title_id_ = id; }
    void set_text_id(EStringId id) { text_id_ = id; }

private:
    int id_ = 0;
    int type_ = 0;
    int time_data_ = 0;
    EStringId title_id_ = 0;
    EStringId text_id_ = 0;
};

class NotificationTbl : public StaticData {
public:
    static NotificationTbl* SharedNotificationTbl();

    bool Load(const std::string& path);
    void Clear() { notifications_.Clear(); }

    const Notification* notification(int id) const { return notifications_.Find(id); }
    const RowMap<Notification>::ById& notifications() const { return notifications_.by_id(); }

private:
    RowMap<Notification> notifications_;
};
