#include <dlfcn.h>
#include <gtest/gtest.h>

// Graphics drivers keep some memory to the end.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libglapi\nleak:libEGL\n";
}

// The leak check cannot live in one process with a Java machine.
extern "C" int __lsan_is_turned_off() {
    return dlopen("libjvm.so", RTLD_LAZY | RTLD_NOLOAD) != nullptr;
}

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
