#pragma once
#include "engine/base/Check.h"

class GameMonster;
class GameProp;

// Events name props and model parts by their row ids, counted from 1. Null when there is none; nothing is
// logged.
GameProp* FindPropOfRow(int row_id);
GameMonster* FindMonsterOfRow(int row_id);

// The same where a row must be right: a missing one, or one of another kind, is a failed check of the caller.
template <class Kind = GameProp>
Kind* PropOfRow(int row_id, engine::Caller caller = {}) {
    Kind* prop = dynamic_cast<Kind*>(FindPropOfRow(row_id));
    caller.Check(prop);
    return prop;
}

template <class Kind = GameMonster>
Kind* MonsterOfRow(int row_id, engine::Caller caller = {}) {
    Kind* monster = dynamic_cast<Kind*>(FindMonsterOfRow(row_id));
    caller.Check(monster);
    return monster;
}
