#pragma once
#include <functional>
#include <string>

#include "Implementary/Screen/Shared/PopUp.h"

class ClothInfo;
class MakeoverInfo;
class StaticShopItem;
class ViewLogic;
struct ItemFacts;

// Tells where a garment or a make-up comes from, on a button that may lead there.
class GetWayPanel {
public:
    using Callback = std::function<void()>;

    GetWayPanel(ViewLogic& view, engine::Node* root);
    void RefreshData();  // its texts; hidden

    void Enter();
    void Show(const StaticShopItem& item, Callback on_way);  // an open panel is filled anew
    PopUp& pop_up() { return pop_up_; }
    engine::Text* owned() const { return owned_; }

private:
    void FillCloth(const ClothInfo* cloth);
    void FillMakeover(const MakeoverInfo* makeover);
    void Fill(const ItemFacts& facts, const std::string& way);
    void ShowMakeoverFrame(bool shown);

    ViewLogic& view_;
    PopUp pop_up_;
    engine::Node* target_ = nullptr;  // owned by the layout, as all below
    engine::Widget* way_button_ = nullptr;
    engine::Text *detail_ = nullptr, *way_ = nullptr, *owned_ = nullptr;
};
