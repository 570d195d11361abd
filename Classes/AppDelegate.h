#pragma once
#include "engine/platform/Application.h"

// The application object: starts the game, hands it the system's pauses, and takes it down in the order that
// keeps every plain pointer valid.
class AppDelegate : public engine::Application {
public:
    ~AppDelegate() override;

    engine::ContextAttributes context_attributes() const override;
    bool OnLaunch() override;
    void OnBackground() override;
    void OnForeground() override;
};
