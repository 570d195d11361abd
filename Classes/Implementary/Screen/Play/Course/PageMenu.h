#pragma once
#include <functional>
#include <string>

#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/FrameChain.h"

class ColorfyInfo;
class ViewLogic;

// The colouring pages that can be opened, and the countdown to the next one.
class PageMenu {
public:
    using PageCallback = std::function<void(ColorfyInfo* page)>;

    void Init(ViewLogic* view, const engine::Node* root, PageCallback open);

    void Enter();
    void Exit();
    void Refresh(bool to_top);
    // Asks again in the next frame, until the time is empty or the menu is left.
    void ShowTime(const std::string& time, std::function<void()> again);

    engine::Node* list() const { return list_; }
    engine::Node* item_template() const { return template_; }
    engine::Node* text_time() const { return text_time_; }
    engine::Node* text_time_ui() const { return text_time_ui_; }
    engine::Node* text_num() const { return text_num_; }

private:
    void FillItem(engine::Widget* item, ColorfyInfo* page);
    void ShowCountdown(bool shown);

    ViewLogic* view_ = nullptr;  // owns this, and its layout the widgets
    engine::ListView* list_ = nullptr;
    engine::Widget* template_ = nullptr;
    engine::Text* text_time_ = nullptr;
    engine::Text* text_time_ui_ = nullptr;
    engine::Text* text_num_ = nullptr;
    PageCallback open_;
    FrameChain countdown_;
};
