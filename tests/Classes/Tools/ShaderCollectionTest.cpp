/*
 * Checks by the colour of one drawn pixel that ShaderCollection turns nodes grey, turns them back
 * and gives bloom to pictures. The fixture saves a plain red 40 by 40 picture, and Look puts a
 * single node on the stage and reads the pixel at its middle. The shared collection is purged
 * after each test.
 */
#include "Shared/Tools/ShaderCollection.h"

#include <gtest/gtest.h>

#include "engine/scene/Sprite.h"
#include "engine/ui/Button.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Panel.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

class ShaderTest : public testing::Test {
protected:
    ShaderTest() {
        Paint(40, 40, [](int, int) { return Color4(255, 0, 0); })->Save(stage.folder() + "red.png");
    }
    ~ShaderTest() override { ShaderCollection::PurgeShaderCollection(); }

    // The other children go first, so that the pixel shows this node alone. The node must cover
    // the point (20, 20), which is why the tests set its anchor to its lower corner.
    Color4 Look(Node* node) {
        stage.root()->RemoveAllChildren();
        stage.root()->AddChild(node);
        return stage.Pixel({20, 20});
    }
    // Black has three equal parts too, so red must be above 0, or a pixel on which nothing was
    // drawn would pass as grey.
    static bool IsGrey(Color4 color) { return color.r > 0 && color.r == color.g && color.g == color.b; }

    HeadlessStage stage;
    ShaderCollection& shaders = *ShaderCollection::SharedShaderCollection();
};

}  // namespace

TEST_F(ShaderTest, WhateverDrawsTheNodeTurnsGreyAndBack) {
    Panel* colored = Panel::Create();
    colored->SetFillColor({255, 0, 0});
    Panel* pictured = Panel::Create();
    pictured->LoadBackground("red.png");
    Node* nodes[] = {Sprite::Create("red.png"), ImageBox::Create("red.png"), Button::Create("red.png"),
                     colored, pictured};
    for (Node* node : nodes) {
        // The second Look takes the node off the stage before adding it again, and without this
        // reference it could be destroyed in between.
        const Retained<Node> keep = node;
        node->SetContentSize({40, 40});
        node->SetAnchor({0, 0});
        shaders.SetGreyShader(node);
        EXPECT_TRUE(IsGrey(Look(node))) << typeid(*node).name();
        shaders.SetSpriteShader(node);
        EXPECT_EQ(Look(node), Color4(255, 0, 0)) << typeid(*node).name();
    }
    stage.ExpectFailedCheck("Classes/Shared/Tools/ShaderCollection function:GetRealShaderNode");
    shaders.SetGreyShader(nullptr);
}

TEST_F(ShaderTest, ALockedButtonStaysGreyWhileItIsDisabledAndEnabled) {
    Button* button = Button::Create("red.png");
    button->SetAnchor({0, 0});
    shaders.SetGreyShader(button);
    button->SetEnabled(false);
    button->SetEnabled(true);
    EXPECT_TRUE(IsGrey(Look(button)));
}

TEST_F(ShaderTest, BloomIsForPicturesAlone) {
    ImageBox* image = ImageBox::Create("red.png");
    image->SetAnchor({0, 0});
    shaders.SetBloomShader(image);
    ASSERT_TRUE(image->picture()->material());
    EXPECT_EQ(image->picture()->material()->vectors().at("resolution").values[0], 40);
    // The picture has no green at all, so any green in the pixel comes from the shader.
    EXPECT_GT(Look(image).g, 0);  // its own light

    Panel* panel = Panel::Create();
    panel->SetFillColor({255, 0, 0});
    shaders.SetBloomShader(panel);
    EXPECT_FALSE(panel->fill_material());
}
