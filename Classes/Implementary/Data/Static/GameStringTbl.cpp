#include "Implementary/Data/Static/GameStringTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

GameStringTbl* GameStringTbl::SharedGameStringTbl() {
    static GameStringTbl table;
    return &table;
}

bool GameStringTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", game_strings_,
                    {
                        Key("Text", &GameString::set_text),
                    });
}
