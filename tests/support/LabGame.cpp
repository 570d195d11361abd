/*
 * Runs the launched game on the laboratory package, takes it to the town map, and lets tests add
 * layouts to the running screen or put bare layouts ahead of the usual ones.
 */
#include "tests/support/LabGame.h"

#include <gtest/gtest.h>

#include "autoplay/FrontEndFlow.h"
#include "engine/base/Files.h"
#include "engine/ui/LayoutLoader.h"
#include "Implementary/Screen/ScreenManager.h"

namespace {

constexpr int kOverTheViews = 500;

}  // namespace

LabGame::LabGame(const std::string& save, float frame) : BlindGame(save, false, frame, LAB_PACKAGE) {
    EXPECT_TRUE(GoToScreen(player, kScreenTown));
}

engine::Node* LabGame::AddLayout(const std::string& file) {
    engine::Node* root = engine::LayoutLoader::Load(file);
    if (root) ScreenManager::SharedSceneManager()->current_scene()->AddChild(root, kOverTheViews);
    return root;
}

void UseBareLayouts() {
    engine::Files& files = engine::Files::Get();
    // Copied before the list is cleared; the bare folder then comes first and the rest keep their
    // order.
    const std::vector<std::string> usual = files.search_paths();
    files.ClearSearchPaths();
    files.AddSearchPath(LAB_PACKAGE "bare");
    for (const std::string& folder : usual)
        files.AddSearchPath(folder);
}
