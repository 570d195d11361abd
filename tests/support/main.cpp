#include <dlfcn.h>
#include <gtest/gtest.h>

// Graphics drivers keep some memory to the end.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libglapi\nleak:libEGL\n";
}

// The leak check can crash on its own guess at where a loaded library keeps its thread's data.
extern "C" const char* __asan_default_options() {
    return "intercept_tls_get_addr=0";
}

// The leak check cannot live in one process with a Java machine.
extern "C" int __lsan_is_turned_off() {
    return dlopen("libjvm.so", RTLD_LAZY | RTLD_NOLOAD) != nullptr;
}

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
