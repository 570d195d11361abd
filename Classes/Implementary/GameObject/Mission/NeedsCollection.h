#pragma once
#include <functional>

#include "engine/base/Ref.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// What customers ask for in the room. Nothing starts the asking, so no need ever ends.
class NeedsCollection : public engine::Ref {
public:
    // Ends the present need when it is of that kind and the check agrees.
    bool NeedItemEnd(EGameMissionType type, std::function<bool()> check, bool quiet) { return false; }
};
