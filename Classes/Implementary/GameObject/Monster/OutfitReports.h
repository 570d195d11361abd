#pragma once

class ClothInfo;
class MakeoverInfo;

// Whom a change of the dressed model concerns depends on the play mode. It is recorded before the skeleton
// changes, and the view in front is told afterwards. The items have their rows.

void RecordCloth(ClothInfo* cloth, bool put_on);  // the character also reacts to one that is put on
void RecordMakeover(MakeoverInfo* makeover, bool put_on);
void TellViewOfCloth(ClothInfo* cloth, bool put_on);
void TellViewOfMakeover(MakeoverInfo* makeover, bool put_on);
