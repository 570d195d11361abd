#pragma once
#include <functional>

#include "Implementary/GameObject/GameObject.h"

class ViewLogic;

// What the pause panel and the pass panel both are: a sheet over the whole screen with a head, a place for an
// ad, a button to go on and one to leave. Once the buttons have popped up, one of them can be chosen, once.
class CourseDialog {
public:
    using Callback = std::function<void()>;

    void Init(engine::Widget* sheet, const char* head, const char* go_on_button);
    void Bind(ViewLogic& view, Callback go_on, Callback leave);

    void Enter(Callback ready);
    void Exit(engine::Ref* owner, Callback gone);
    void DropAd();

    void HandleNativeAd();
    void RefreshLayoutForAd();
    void RefreshLayoutForNative();  // as the layout has it, with a picture where the ad would be

    engine::Widget* sheet() const { return sheet_; }
    engine::Node* head() const { return head_.node(); }
    engine::Widget* go_on_button() const { return btn_go_on_.widget_node(); }
    engine::Widget* exit_button() const { return btn_exit_.widget_node(); }

private:
    void SetChoosable(bool choosable);

    engine::Widget* sheet_ = nullptr;  // owned by the layout, as the next two are
    engine::Node* panel_ad_ = nullptr;
    engine::Node* no_ad_picture_ = nullptr;
    GameObject head_, btn_go_on_, btn_exit_;
    bool is_choosable_ = false;
};
