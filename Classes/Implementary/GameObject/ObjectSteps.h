#pragma once
#include <type_traits>

#include "engine/base/Bind.h"
#include "Implementary/GameObject/GameAniEventObject.h"

// One step of a dragged or reacting object: an animation whose events go to one operation of the object. When
// nothing plays, the other operation runs at once.
template <class T>
void PlayMovementStep(T* object, EAniId id,
                      void (std::type_identity_t<T>::*event)(GameAniEventObject::MovementEvent),
                      void (std::type_identity_t<T>::*without)()) {
    if (!object->PlayMovementEventAni(id, engine::Bind(object, event))) (object->*without)();
}

template <class T>
void PlayFrameStep(T* object, EAniId id, void (std::type_identity_t<T>::*event)(const std::string&),
                   void (std::type_identity_t<T>::*without)(), bool resume = false) {
    const auto callback = engine::Bind(object, event);
    const bool plays = resume && object->IsPauseAni(id) ? object->ResumeFrameEventAni(id, callback)
                                                        : object->PlayFrameEventAni(id, callback);
    if (!plays) (object->*without)();
}
