#pragma once
#include <string>

#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class ImageBox;
}

// A picture that is wider than the screen and pans over it.
class BackgroundView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;
    void RefreshData() override;

    engine::ImageBox* bg_img() const { return background_.image_node(); }
    void RefreshScreenBg(const std::string& path, bool fade);
    void RefreshScreenBgComplete();

    void OnDefault();
    void OnChange(engine::Vec2 scale_factor, engine::Vec2 point);
    void OnLeft() { Pan(LeftPlace(), 0); }  // the picture's right edge on the right edge of the screen
    void OnRight() { Pan(RightPlace(), 0); }
    void OnCentre() { Pan(CentrePlace(), 0); }
    void MoveOnLeft() { Pan(LeftPlace(), kPanTime); }
    void MoveOnRight() { Pan(RightPlace(), kPanTime); }
    void MoveOnCentre() { Pan(CentrePlace(), kPanTime); }

private:
    static constexpr float kPanTime = 0.8f;

    engine::Vec2 LeftPlace() const;
    engine::Vec2 RightPlace() const;
    engine::Vec2 CentrePlace() const;
    void Pan(engine::Vec2 place, float seconds);

    engine::Node* root_ = nullptr;  // owned by the view
    GameObject background_;
    std::string path_;
};
