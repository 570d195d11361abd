#include <gtest/gtest.h>

// Graphics drivers and the Java machine keep some memory to the end and are unloaded before the leak check.
// Our own code is never unloaded, so it stays checked.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:<unknown module>\nleak:libglapi\nleak:libEGL\nleak:libLLVM\nleak:_dri.so\nleak:libjvm\n";
}

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
