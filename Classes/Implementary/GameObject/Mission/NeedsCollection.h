#pragma once
#include <functional>

#include "engine/base/Ref.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class StaticMission;

// Asks the player for one room task after the other, each for a limited time.
class NeedsCollection : public engine::Ref {
public:
    bool NeedStart();  // whether something is asked for
    void NeedEnd();

    // Both answer whether that is what is asked for. The end completes it when the check agrees too.
    bool NeedItemStart(EGameMissionType type, bool quiet);
    bool NeedItemEnd(EGameMissionType type, std::function<bool()> check, bool quiet);

    bool NewNeedItem();
    bool UpdateNeedItem();  // picks one
    void CheckNeedItem();   // its time starts
    void CancelCheckNeedItem();
    void NeedItemTimeOut();
    void NeedItemComplete();
    void AutoNeedHelper() {}

private:
    enum class Candidate { kNo, kOrdinary, kLocked };
    static constexpr EGameMissionType kNothing = -1;

    static Candidate Classify(const StaticMission& task);
    void Pause(float seconds);

    EGameMissionType current_need_item_ = kNothing;
    bool is_running_ = false;
};
