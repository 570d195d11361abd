#pragma once
#include "engine/ui/ScrollView.h"

namespace engine {

// Items in a row, down or across. Places and inner size are right at the next read.
class ListView : public ScrollView {
public:
    static ListView* Create();

    void SetItemModel(Widget* model) { model_ = model; }
    Widget* item_model() const { return model_; }
    Widget* AddItem();  // appends a clone of the model and gives it; null without a model
    void AddItem(Widget* item);
    void InsertItem(Widget* item, int index);
    Widget* item(int index) const;  // null outside
    int item_count() const;
    int IndexOf(const Widget* item) const;  // -1 when it is none
    void RemoveItem(int index);
    void RemoveAllItems();
    void SetItemMargin(float margin);
    float item_margin() const { return margin_; }
    void LayOutItems();  // at once, instead of before the next frame

    void SetContentSize(Size size) override;
    void Animate(float delta) override;

protected:
    Widget* NewOfKind() const override;
    void CopyFrom(const Widget& other) override;
    void OnChildrenChanged() override;

private:
    Retained<Widget> model_;
    float margin_ = 0;
};

}  // namespace engine
