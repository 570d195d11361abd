#pragma once
#include <functional>

#include "engine/ui/ScrollView.h"

namespace engine {

// Pages of the view's own size side by side.
class PageView : public ScrollView {
public:
    static PageView* Create();

    void AddPage(Widget* page);
    void RemoveAllPages();
    int page_count() const;
    Widget* page(int index) const;  // null outside
    int current_page() const { return current_; }
    void TurnTo(int index);  // the index counts at once, the pages slide; bad indexes are ignored
    void SetTurnListener(std::function<void(PageView&)> turning) { turning_ = std::move(turning); }

    void SetContentSize(Size size) override;
    void Animate(float delta) override;
    void TouchEnded(const Touch& touch) override;
    void TouchCancelled(const Touch& touch) override;
    bool FollowChildTouch(TouchPhase phase, const Touch& touch) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;

private:
    void SettleDrag();

    int current_ = 0;
    bool turn_due_ = false;
    std::function<void(PageView&)> turning_;
};

}  // namespace engine
