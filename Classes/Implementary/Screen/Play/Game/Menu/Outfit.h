#pragma once
#include <string>

// The outfit on the stage, whoever wears it.
namespace Outfit {

bool IsChanged();  // from what she came in
void Reset();      // to that
bool MayBeHandedIn();
std::string MissingText();  // what a customer still waits for; "" for everybody else

}  // namespace Outfit
