#include "Implementary/Screen/ScreenManager.h"

bool ScreenManager::HandleTutor(ETutorId tutor, ETutorStepIndex step, Callback callback) {
    return false;  // the steps are still to come
}
