/*
 * Calls methods of a Java probe class through Jni and checks what comes back, including nothing at
 * all. A virtual machine is handed to Jni before each test and taken away after it. In the other
 * direction, Java calls a registered native function on a thread of its own, which queues its work
 * until the stage steps.
 */
#include "engine/platform/Jni.h"

#include <gtest/gtest.h>

#include <thread>

#include "engine/scene/Stage.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/JavaMachine.h"

using namespace engine;

namespace {

constexpr char kProbe[] = "JniProbe", kText[] = "()Ljava/lang/String;";

// A native method is a plain function pointer without captures, so it leaves its findings in
// globals.
int called_with = 0;
bool called_on_engine_thread = false;

// Runs on whichever thread Java calls from. It notes the thread at once but queues the number for
// the engine thread, so called_with changes only when the stage steps.
void JNICALL Called(JNIEnv*, jclass, jint number) {
    called_on_engine_thread = Stage::Get().IsEngineThread();
    Stage::Get().RunOnEngineThread([number] { called_with = number; });
}

class JniTest : public testing::Test {
protected:
    JniTest() { Jni::SetVm(StartJavaMachine()); }
    ~JniTest() override { Jni::SetVm(nullptr); }
    // An ASSERT here skips the test body when there is no machine. In the constructor it couldn't
    // be used, since it returns from the function.
    void SetUp() override { ASSERT_TRUE(Jni::Environment()) << "no Java machine"; }

    HeadlessStage stage;
};

TEST_F(JniTest, PassesTextsAndNumbersBothWays) {
    const struct {
        std::string sent, arrived;
    } cases[] = {
        {"a, \xC3\xA9, \xE8\xA1\xA3 and \xF0\x9F\x91\x97", "a, \xC3\xA9, \xE8\xA1\xA3 and \xF0\x9F\x91\x97"},
        {"broken \xF0\x9F\x91", "broken \xEF\xBF\xBD\xEF\xBF\xBD\xEF\xBF\xBD"},
        {"", ""},
    };
    for (const auto& row : cases) {
        EXPECT_TRUE(Jni::CallVoid(kProbe, "keep", "(Ljava/lang/String;IFZ)V", {row.sent, -5, 0.5f, true}));
        EXPECT_EQ(Jni::CallText(kProbe, "last", kText), row.arrived + "|-5|0.5|true");
    }
    EXPECT_EQ(Jni::CallBool(kProbe, "isLong", "(Ljava/lang/String;)Z", {"\xF0\x9F\x91\x97!"}), false);
    EXPECT_EQ(Jni::CallText(kProbe, "nothing", kText), "");
}

TEST_F(JniTest, MissingAndThrowingMethodsGiveNothingAndLeaveJavaSound) {
    EXPECT_TRUE(Jni::Has(kProbe, "last", kText));
    EXPECT_FALSE(Jni::Has(kProbe, "last", "()V"));
    EXPECT_FALSE(Jni::Has("NoSuchClass", "last", kText));
    EXPECT_FALSE(Jni::CallVoid(kProbe, "missing", "()V"));
    EXPECT_EQ(Jni::CallText(kProbe, "fails", kText), std::nullopt);
    EXPECT_TRUE(stage.Logged("fails threw java.lang.IllegalStateException: no \xE2\x82\xAC"));
    // With an exception pending, most JNI calls are forbidden. Jni has to log it and clear it, or
    // the next call would be in trouble.
    EXPECT_FALSE(Jni::Environment()->ExceptionCheck());

    Jni::SetVm(nullptr);
    EXPECT_FALSE(Jni::Has(kProbe, "last", kText));
    EXPECT_EQ(Jni::CallBool(kProbe, "isLong", "(Ljava/lang/String;)Z", {"text"}), std::nullopt);
}

TEST_F(JniTest, ThreadsAreAttachedWhileTheyLastAndCallBacksReachTheEngineThread) {
    // The machine doesn't know a fresh thread, and JNI needs it attached before it can call
    // anything.
    std::thread([] { EXPECT_EQ(Jni::CallText(kProbe, "nothing", kText), ""); }).join();

    JNIEnv* environment = Jni::Environment();
    JNINativeMethod native{const_cast<char*>("called"), const_cast<char*>("(I)V"),
                           reinterpret_cast<void*>(&Called)};
    ASSERT_EQ(environment->RegisterNatives(environment->FindClass(kProbe), &native, 1), JNI_OK);
    // The checks rely on the other thread having run Called by the time this returns. The 0 shows
    // that the number is still queued; the 7 after the step shows that it got through.
    EXPECT_TRUE(Jni::CallVoid(kProbe, "callFromAnotherThread", "()V"));
    EXPECT_FALSE(called_on_engine_thread);
    EXPECT_EQ(called_with, 0);
    stage.Step();
    EXPECT_EQ(called_with, 7);
}

}  // namespace
