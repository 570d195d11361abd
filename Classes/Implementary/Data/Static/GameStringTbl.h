#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Names stand at these numbers plus the number of what they name.
enum : EStringId { kStringTheme = 193, kStringStyle = 205, kStringPart = 243, kStringTag = 8999 };

// A text of the game; "#" and "^" are the places of a first and a second value.
class GameString : public engine::Ref {
public:
    static GameString* Create(int id = 0) { return CreateRow<GameString>(id); }

    int id() const { return id_; }
    const std::string& text() const { return text_; }

    std::string GetStringWithoutSign() const;    // the first "#" removed
    std::string GetSignString(int value) const;  // the first "#" filled
    std::string GetSignString(const std::string& value) const;

    void set_id(int id) { id_ = id; }
    void set_text(std::string text) { text_ = std::move(text); }

private:
    int id_ = 0;
    std::string text_;
};

class GameStringTbl : public StaticData {
public:
    static GameStringTbl* SharedGameStringTbl();

    bool Load(const std::string& path);
    void Clear() { game_strings_.Clear(); }

    const GameString* game_string(int id) const { return game_strings_.Find(id); }
    const RowMap<GameString>::ById& game_strings() const { return game_strings_.by_id(); }
    // "" for a text that doesn't exist.
    std::string str(EStringId id) const;
    std::string str_without_sign(EStringId id) const;
    std::string sign_str(EStringId id, int value) const;
    std::string sign_str(EStringId id, const std::string& value) const;

private:
    RowMap<GameString> game_strings_;
};

// A text that must exist: when it doesn't, the caller's place is logged and the answer is "".
std::string TextOf(EStringId id, engine::Caller caller = {});
