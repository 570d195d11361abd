#pragma once
#include <functional>

#include "engine/ui/ScrollView.h"

namespace engine {

// Pages of the view's own size side by side; its children are the pages.
class PageView : public ScrollView {
public:
    static PageView* Create() { return MakeAutoreleased<PageView>(); }
    PageView();

    void AddPage(Widget* page) { AddChild(page); }
    void RemoveAllPages() { RemoveAllChildren(); }
    int page_count() const { return static_cast<int>(children().size()); }
    Widget* page(int index) const;  // null outside
    int current_page() const { return current_; }
    void TurnTo(int index);  // the index counts at once, the pages slide; bad indexes are ignored
    void SetTurnListener(std::function<void(PageView&)> turning) { turning_ = std::move(turning); }

    void SetContentSize(Size size) override;
    void Animate(float delta) override;

protected:
    Widget* NewOfKind() const override { return new PageView; }
    void OnChildrenChanged() override;
    void OnReleased(Vec2 speed) override;
    Vec2 Goal() const override;

private:
    void LayOutPages();

    int current_ = 0;
    bool turn_due_ = false;
    std::function<void(PageView&)> turning_;
};

}  // namespace engine
