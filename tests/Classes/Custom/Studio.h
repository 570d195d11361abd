#pragma once
#include <gtest/gtest.h>

#include "engine/scene/Sprite.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

// A black stage with pictures to paint on and with. Whatever is put on it has its lower left corner at
// kCorner.
//   flag.png   100 x 100: red above, green below, a blue left quarter
//   left.png   100 x 100: its left half is red, the rest clear
//   brush.png    8 x 8:   white
class Studio : public HeadlessStage {
public:
    static constexpr engine::Vec2 kCorner{200, 300}, kMiddle{250, 350};
    static constexpr engine::Color4 kClear{0, 0, 0, 0}, kBlack{0, 0, 0}, kWhite{255, 255, 255},
        kRed{255, 0, 0}, kGreen{0, 255, 0}, kYellow{255, 255, 0};

    Studio() {
        PaintFlag(100)->Save(folder() + "flag.png");
        Add("left.png", 100, [](int x, int) { return x < 50 ? kRed : kClear; });
        Add("brush.png", 8, [](int, int) { return kWhite; });
    }

    void Add(const std::string& name, int side, const std::function<engine::Color4(int x, int y)>& color) {
        Paint(side, side, color)->Save(folder() + name);
    }
    template <class T>
    T* Put(T* node) {
        node->SetAnchor({0, 0});
        node->SetPosition(kCorner);
        root()->AddChild(node);
        return node;
    }

    static engine::Vec2 At(float x, float y) { return kCorner + engine::Vec2{x, y}; }
    testing::AssertionResult Shows(float x, float y, engine::Color4 color) const {
        const engine::Color4 seen = Pixel(At(x, y));
        if (Near(seen, color)) return testing::AssertionSuccess();
        return testing::AssertionFailure() << x << ", " << y << " shows " << testing::PrintToString(seen);
    }

    // Along the upper right, so that every mirroring shows.
    template <class Canvas>
    static void Stroke(Canvas* canvas) {
        canvas->BrushMove(At(60, 80), At(90, 80));
    }
    // On the stroke, and where it would lie upside down.
    testing::AssertionResult ShowsStroke(engine::Color4 on, engine::Color4 below) const {
        const testing::AssertionResult result = Shows(75, 80, on);
        return result ? Shows(75, 20, below) : result;
    }
};
