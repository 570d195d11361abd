/*
 * Opens the Java library at run time and starts its machine; the static keeps the first call's
 * result, even a null one.
 */
#include "tests/support/JavaMachine.h"

#include <dlfcn.h>

#include <string>

JavaVM* StartJavaMachine() {
    static JavaVM* machine = [] {
        JavaVM* started = nullptr;
        void* library = dlopen(JVM_LIBRARY, RTLD_NOW);
        if (!library) return started;
        const auto create = reinterpret_cast<decltype(&JNI_CreateJavaVM)>(dlsym(library, "JNI_CreateJavaVM"));
        // The options only point into these strings, so the strings must live until create
        // returns.
        std::string path = "-Djava.class.path=" JAVA_CLASSES, signals = "-Xrs", check = "-Xcheck:jni";
        JavaVMOption options[] = {{path.data(), nullptr}, {signals.data(), nullptr}, {check.data(), nullptr}};
        JavaVMInitArgs arguments{JNI_VERSION_1_6, 3, options, JNI_FALSE};
        void* environment = nullptr;
        if (create(&started, &environment, &arguments) != JNI_OK) started = nullptr;
        return started;
    }();
    return machine;
}
