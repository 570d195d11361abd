#pragma once
#include <vector>

#include "engine/ui/ScrollView.h"

namespace engine {

// Items in a row, down or across; its children are the items. Places and inner size follow every change of
// an item at once.
class ListView : public ScrollView {
public:
    static ListView* Create() { return MakeAutoreleased<ListView>(); }

    void SetItemModel(Widget* model) { model_ = model; }
    Widget* AddItem();  // appends a clone of the model and gives it; null without a model
    void AddItem(Widget* item) { AddChild(item); }
    Widget* item(int index) const;  // null outside
    int item_count() const { return static_cast<int>(children().size()); }
    int IndexOf(const Widget* item) const;  // -1 when it is none
    void RemoveAllItems() { RemoveAllChildren(); }
    void SetItemMargin(float margin);

    void SetDirection(Direction direction) override;
    void SetContentSize(Size size) override;

protected:
    Widget* NewOfKind() const override { return new ListView; }
    void CopyFrom(const Widget& other) override;
    void OnChildrenChanged() override;

private:
    void LayOutItems();

    Retained<Widget> model_;
    float margin_ = 0;
};

}  // namespace engine
