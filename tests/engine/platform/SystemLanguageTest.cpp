/*
 * Sets the locale variables of the process and checks which language number comes out, with 0 for
 * codes that aren't known.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/platform/Application.h"

TEST(SystemLanguage, FollowsTheEnvironmentUnlessToldOtherwise) {
    // These take precedence over LANG, so one left from the user's shell would hide the values set
    // below.
    for (const char* variable : {"LANGUAGE", "LC_ALL", "LC_MESSAGES"})
        unsetenv(variable);
    const struct {
        const char* code;
        int language;
    } cases[] = {{"en_GB.UTF-8", 0}, {"zh_CN.UTF-8", 1}, {"fr_FR", 2}, {"bg", 18},
                 {"xx", 0},          {"C", 0},           {"", 0}};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.code);
        setenv("LANG", row.code, 1);
        EXPECT_EQ(engine::SystemLanguage(), row.language);
    }
    engine::SetSystemLanguage("fr");
    EXPECT_EQ(engine::SystemLanguage(), 2);
    engine::SetSystemLanguage("");
}
