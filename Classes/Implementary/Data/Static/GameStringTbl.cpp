/*
 * Loads the texts of the game in the language of the device and fills values into them. Load()
 * asks LanguesTbl which file to read, so that table has to be loaded first. The lookups by id all
 * end in a GameString row, and a missing row gives an empty text.
 */
#include "Implementary/Data/Static/GameStringTbl.h"

#include "engine/base/Check.h"
#include "engine/platform/Application.h"
#include "Implementary/Data/Static/LanguesTbl.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

namespace {

std::string GetCurLangueFile(const std::string& configured) {
    // Language 0 is row 1, language 5 is row 6. A language without a row is reported and falls
    // back to the configured file, as does one whose row isn't joined.
    const Langue* langue = LanguesTbl::SharedLanguesTbl()->langue(engine::SystemLanguage() + 1);
    return GAME_CHECK(langue) && langue->is_join() ? langue->file() : configured;
}

}  // namespace

std::string GameString::GetStringWithoutSign() const {
    return GetSignString("");
}

std::string GameString::GetSignString(int value) const {
    return GetSignString(Utils::toStringFromInt(value));
}

std::string GameString::GetSignString(const std::string& value) const {
    // The replacement works on a copy, so the row keeps its "#" for the next value.
    std::string filled = text_;
    Utils::replaceSignString(filled, "#", value);
    return filled;
}

GameStringTbl* GameStringTbl::SharedGameStringTbl() {
    static GameStringTbl table;
    return &table;
}

bool GameStringTbl::Load(const std::string& path) {
    return LoadRows(GetCurLangueFile(path), "ID", game_strings_,
                    {
                        Key("Text", &GameString::set_text),
                    });
}

// Stays silent about a missing text, whereas TextOf() reports it.
std::string GameStringTbl::str(EStringId id) const {
    const GameString* string = game_string(id);
    return string ? string->text() : "";
}

std::string GameStringTbl::str_without_sign(EStringId id) const {
    return sign_str(id, "");
}

std::string GameStringTbl::sign_str(EStringId id, int value) const {
    return sign_str(id, Utils::toStringFromInt(value));
}

std::string GameStringTbl::sign_str(EStringId id, const std::string& value) const {
    const GameString* string = game_string(id);
    return string ? string->GetSignString(value) : "";
}

std::string TextOf(EStringId id, engine::Caller caller) {
    const GameString* string = GameStringTbl::SharedGameStringTbl()->game_string(id);
    return caller.Check(string) ? string->text() : "";
}
