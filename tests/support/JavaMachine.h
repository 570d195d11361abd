#pragma once
#include <jni.h>

// The JDK's machine, with the classes that the tests bring; null where there is none. A process can have only
// one, and only once.
JavaVM* StartJavaMachine();
