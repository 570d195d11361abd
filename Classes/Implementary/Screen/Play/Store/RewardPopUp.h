#pragma once
#include <deque>
#include <functional>
#include <string>

#include "Implementary/Screen/Shared/PopUp.h"

namespace engine {
class ParticleSystem;
}

class StaticShopItem;
struct ItemFacts;

// Shows what the player has got, in a turning light, until she touches it. Whole chains of steps wait for its
// callbacks, so no request is lost: they are shown one after the other.
class RewardPopUp {
public:
    using Callback = std::function<void()>;

    explicit RewardPopUp(engine::Node* root);
    void RefreshData();  // hidden; what the screen before has left waiting is dropped with its callbacks

    void ShowItem(EShopItemId item, Callback done, bool pop_ad);
    void ShowCoins(int amount, Callback done, bool pop_ad);
    void ShowStamps(int amount, Callback done, bool pop_ad);
    void ShowIcon(ETextureId icon, Callback done, bool pop_ad);
    void Close(Callback after);  // only when it has grown

    engine::Widget* panel() const { return panel_; }
    engine::Node* sign() const { return sign_; }
    engine::Node* stars() const { return stars_; }
    engine::Text* amount() const { return amount_; }
    engine::Text* description() const { return description_; }

private:
    struct Request {
        Callback fill;  // all but the icon
        ETextureId icon;
        Callback done;
        bool pop_ad;
    };

    void Enqueue(Request request);
    void ShowFirst();
    void Closed(const Callback& after);
    void FillItem(const StaticShopItem& item);
    void FillFacts(const ItemFacts& facts, const std::string& name);
    void FillAmount(const std::string& amount, EStringId currency);
    void FitIcon(ETextureId icon);

    // Owned by the layout. The panel is not the pop-up's: it takes every touch while the board moves, too.
    engine::Widget* panel_ = nullptr;
    PopUp board_;
    engine::Node *light_ = nullptr, *sign_ = nullptr, *stars_ = nullptr;
    engine::ImageBox* icon_ = nullptr;
    engine::Text *amount_ = nullptr, *description_ = nullptr;
    engine::ParticleSystem* confetti_ = nullptr;
    std::deque<Request> requests_;  // the first one is on the screen
};
