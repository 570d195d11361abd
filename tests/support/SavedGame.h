#pragma once
#include <gtest/gtest.h>

#include <initializer_list>
#include <memory>
#include <string>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "Implementary/Data/ConfigManager.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/FSM/FsmScheduler.h"
#include "Shared/Services/Common.h"
#include "tests/support/HeadlessStage.h"

// A headless game with the sample's tables whose save state is loaded, from these records or as on the first
// day.
class SavedGame : public HeadlessStage {
public:
    using Records = std::initializer_list<std::pair<ERecordId, const char*>>;

    explicit SavedGame(Records records = {}) {
        for (const char* folder : {"ani", "data", "language/en"})
            engine::Files::Get().AddSearchPath(folder);
        ConfigManager::SharedConfigManager()->LoadConfig();
        for (const auto& [id, text] : records)
            Common::SharedRecord()->SetRecord(id, text);
        Start();
    }
    ~SavedGame() { End(); }

    // The next launch: only what is stored lives on.
    void Restart() {
        RuntimeInfo::SharedRuntimeInfo()->Clear();
        End();
        Start();
    }

    static UserInfo& user() { return *UserInfo::SharedUserInfo(); }
    static std::string record(ERecordId id) { return Common::SharedRecord()->GetRecord(id, "missing"); }

private:
    static void Start() { EXPECT_TRUE(user().Initialize()); }
    static void End() {
        RuntimeInfo::SharedRuntimeInfo()->Clear();
        FsmScheduler::SharedFsmScheduler()->Clear();  // a later game's frames must not tick this one
        user().Clear();
        std::destroy_at(&user());  // in its place: tests keep references to it
        std::construct_at(&user());
    }
};
