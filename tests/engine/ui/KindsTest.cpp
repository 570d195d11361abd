/*
 * Checks each kind of widget by using it as a game and a player would: pictures are loaded,
 * touches and typed text are sent in, and the size, the events and the pixels are compared. The
 * fixture paints two small pictures into the stage's folder, and the tests load them by name.
 * Touches and text take effect with a step, while changes made by code are visible in the next
 * pixel read without one.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/graphics/Image.h"
#include "engine/graphics/Material.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Button.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextField.h"
#include "engine/ui/VideoPlayer.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

// Each widget stands with its centre at (200, 200).
struct KindsTest : testing::Test {
    // The stage is a member and so exists before this body runs, which needs its folder. The flag
    // is 40 by 40 and the dot 20 by 10; several tests choose their points so that only one of the
    // two can be seen there.
    KindsTest() {
        PaintFlag()->Save(stage.folder() + "flag.png");
        Paint(20, 10, [](int, int) { return Color4(Color3::kYellow); })->Save(stage.folder() + "dot.png");
    }
    // Returns the widget with its own type, so that creating and showing it fit into one line.
    template <class Kind>
    Kind* Show(Kind* widget) {
        widget->SetPosition({200, 200});
        stage.root()->AddChild(widget);
        return widget;
    }

    HeadlessStage stage;
};

TEST_F(KindsTest, AnImageTakesItsPicturesSizeOrFillsItsOwn) {
    ImageBox* image = Show(ImageBox::Create("flag.png"));
    EXPECT_EQ(image->content_size(), (Size{40, 40}));
    image->SetOwnSize(false);
    image->SetContentSize({100, 60});
    // Taken before the next Load, to show that a new picture goes into the same sprite and does
    // not replace it.
    Sprite* sprite = image->picture();
    image->Load("dot.png");
    EXPECT_EQ(image->content_size(), (Size{100, 60}));
    // The box reaches from 150 to 250 and from 170 to 230, so this point is yellow only if the
    // small dot is stretched over it.
    EXPECT_EQ(stage.Pixel({245, 225}), Color3::kYellow);
    image->SetOwnSize(true);
    EXPECT_EQ(image->content_size(), (Size{20, 10}));

    // A failed load is logged and keeps the last picture, while an empty name takes the picture
    // away.
    image->Load("missing.png");
    EXPECT_TRUE(stage.Logged("missing.png"));
    EXPECT_EQ(image->picture_name(), "dot.png");
    EXPECT_EQ(image->picture(), sprite) << "it holds what the game has put on it";
    image->Load("");
    EXPECT_EQ(image->picture(), nullptr);
    EXPECT_EQ(stage.Pixel({200, 200}), Color3::kBlack);
}

TEST_F(KindsTest, TextHasItsSizeInTheSameCallAndItsColourExactly) {
    Text* text = Show(Text::Create("a"));
    const Size one = text->content_size();
    text->SetText("aaa");
    // The size is read without a step in between, so it has to be measured when the text is set.
    EXPECT_GT(text->content_size().width, 2 * one.width);
    text->SetText("a\na");
    EXPECT_GT(text->content_size().height, 1.5f * one.height);
    text->SetTextColor({1, 2, 3, 4});
    EXPECT_EQ(text->text_color(), Color4(1, 2, 3, 4));
    EXPECT_EQ(As<Text>(text->Clone())->text_color(), Color4(1, 2, 3, 4));
    text->SetArea({300, 80});
    EXPECT_EQ(text->content_size(), (Size{300, 80}));

    text->SetStyle({.size = 200, .area = {}});
    stage.Step();
    // Changed after a frame has gone by, so the pixel shows that a new text and colour are drawn
    // at once. At this size the stem of the letter covers the centre.
    text->SetText("I");
    text->SetTextColor(Color3::kRed);
    EXPECT_EQ(stage.Pixel({200, 200}), Color3::kRed);
}

TEST_F(KindsTest, DigitsAreCellsOfEqualSize) {
    // A red cell for "/", a green one for "0".
    Paint(20, 10, [](int x, int) {
        return Color4(x < 10 ? Color3::kRed : Color3::kGreen);
    })->Save(stage.folder() + "digits.png");
    DigitLabel* digits = Show(DigitLabel::Create());
    // The place of a character in the string is the number of its cell in the picture. "?" is not
    // in the string: it shows nothing but keeps its width, so four characters make 40.
    digits->SetGlyphs("digits.png", {10, 10}, "/0");
    digits->SetText("0/?0");
    EXPECT_EQ(digits->content_size(), (Size{40, 10}));
    const Color3 expected[] = {Color3::kGreen, Color3::kRed, Color3::kBlack, Color3::kGreen};
    // The label reaches from 180 to 220, so the middles of its cells are at 185, 195, 205 and 215.
    for (int i = 0; i < 4; ++i)
        EXPECT_EQ(stage.Pixel({185.0f + 10 * i, 200}), expected[i]) << i;
}

TEST_F(KindsTest, AButtonShowsItsStateAndTurnsGreyWithoutADisabledPicture) {
    Button* button = Show(Button::Create("flag.png"));
    button->Load(Button::kPressed, "dot.png");
    button->SetTouchEnabled(true);
    stage.Touch(TouchPhase::kBegan, {200, 200});
    stage.Step();
    // The dot in its own size would end at y = 205, so yellow here means that the pressed picture
    // fills the button's 40 by 40.
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kYellow);
    stage.Touch(TouchPhase::kEnded, {200, 200});
    stage.Step();
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kRed);

    button->SetEnabled(false);
    const Color4 grey = stage.Pixel({210, 210});
    EXPECT_TRUE(grey.r == grey.g && grey.g == grey.b && grey.r > 50);
    button->SetEnabled(true);
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kRed);
    // A material set by the game wins over the grey one, and disabling the button must not replace
    // it.
    Material* own = Material::Create(Program::Default());
    button->picture()->SetMaterial(own);
    button->SetEnabled(false);
    EXPECT_EQ(button->picture()->material(), own);
    button->Load(Button::kDisabled, "dot.png");
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kYellow);
}

TEST_F(KindsTest, ACheckBoxHasItsNewStateWhenItsListenerHearsTheTap) {
    CheckBox* box = Show(CheckBox::Create());
    box->LoadPictures("flag.png", PictureKind::kFile, "dot.png", PictureKind::kFile);
    std::string states;
    box->SetTouchListener([&](Widget&, TouchPhase phase) {
        if (phase != TouchPhase::kEnded) return;
        states += box->selected() ? "on " : "off ";
        // The listener sets the state back by itself after the second tap. The third tap then
        // turns it off again, which gives "on off off"; a state changed after the listener would
        // give other words.
        if (states == "on off ") box->SetSelected(true);
    });
    for (int i = 0; i < 3; ++i)
        stage.Tap({200, 200});
    EXPECT_EQ(states, "on off off ");
    EXPECT_EQ(stage.Pixel({205, 202}), Color3::kRed);
    box->SetSelected(true);
    EXPECT_EQ(stage.Pixel({205, 202}), Color3::kYellow);
}

TEST_F(KindsTest, ASliderFollowsTheFingerAndTellsOnlyItsChanges) {
    Slider* slider = Show(Slider::Create());
    slider->LoadPictures("flag.png", PictureKind::kFile, "dot.png", PictureKind::kFile);
    slider->SetOwnSize(false);
    slider->SetContentSize({200, 20});
    slider->SetTouchEnabled(true);
    std::string changes;
    slider->SetChangeListener([&](Slider& s) { changes += std::to_string(s.percent()) + " "; });
    // Set by code with the listener in place, yet missing from the changes: only the finger's
    // changes are told.
    slider->SetPercent(50);
    // The slider reaches from 100 to 300, so x = 150 is (150 - 100) / 200 = 25 %. The move
    // straight up changes nothing and is not told, and x = 900 is held to 100 %.
    stage.Touch(TouchPhase::kBegan, {150, 200});
    stage.Touch(TouchPhase::kMoved, {150, 205});
    stage.Touch(TouchPhase::kMoved, {900, 200});
    stage.Touch(TouchPhase::kEnded, {900, 200});
    stage.Step();
    EXPECT_EQ(changes, "25 100 ");
    // At 100 % the middle of the 20 wide knob stands at x = 300, so it reaches beyond the bar to
    // 310.
    EXPECT_EQ(stage.Pixel({305, 200}), Color3::kYellow);
}

TEST_F(KindsTest, ALoadingBarShowsItsShare) {
    LoadingBar* bar = Show(LoadingBar::Create());
    bar->Load("dot.png");
    bar->SetOwnSize(false);
    bar->SetContentSize({100, 20});
    // The bar reaches from 150 to 250. 60 % from the right covers 190 to 250, so the middle and
    // right points are seen and the left one is not. Values outside 0 to 100 are held to the
    // range. NAN needs its own care, since it compares false with both limits and an ordinary
    // clamp would let it through.
    const struct {
        float set, read;
        bool from_right;
        bool left, middle, right;  // seen at 10, 50 and 90 %
    } cases[] = {
        {30, 30, false, true, false, false},  {60, 60, true, false, true, true},
        {200, 100, false, true, true, true},  {-5, 0, false, false, false, false},
        {NAN, 0, false, false, false, false}, {70.5f, 70.5f, false, true, true, false},
    };
    for (const auto& c : cases) {
        bar->SetPercent(c.set);
        bar->SetFromRight(c.from_right);
        EXPECT_EQ(bar->percent(), c.read);
        const auto seen = [&](float x) { return stage.Pixel({x, 200}) == Color4(Color3::kYellow); };
        EXPECT_TRUE(seen(160) == c.left && seen(200) == c.middle && seen(240) == c.right) << c.set;
    }
}

TEST_F(KindsTest, APanelsFillGrowsFromItsAnchorAndClipsAtOnce) {
    Panel* panel = Show(Panel::Create());
    panel->SetContentSize({100, 100});
    ImageBox* image = ImageBox::Create("dot.png");
    image->SetPosition({50, 50});
    panel->AddChild(image);
    panel->SetClips(true);
    // The panel's lower left corner is at (200, 200), so the image at (50, 50) inside it appears
    // here.
    EXPECT_EQ(stage.Pixel({250, 250}), Color3::kYellow);
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kBlack);
    panel->SetFillColor(Color3::kBlue);
    EXPECT_EQ(stage.Pixel({210, 210}), Color3::kBlue);
    // With a height of 0 the clip has to hide the image as well as the fill, in the same frame.
    panel->SetContentSize({100, 0});
    EXPECT_EQ(stage.Pixel({250, 250}), Color3::kBlack);
    EXPECT_EQ(stage.Pixel({210, 201}), Color3::kBlack);
}

TEST_F(KindsTest, ATextFieldIsTypedIntoUntilItsEditingEnds) {
    TextField* field = Show(TextField::Create());
    field->SetContentSize({200, 40});
    field->SetTouchEnabled(true);
    field->SetMaxLength(4);
    field->SetPlaceholder("name");
    std::string ends;
    field->SetEventListener([&](TextField& f, int event) { ends += std::to_string(event) + f.text() + " "; });
    Stage& input = Stage::Get();
    const auto type = [&](const char* typed) {
        input.InjectText(typed);
        stage.Step();
        return field->text();
    };
    // The text is dropped and not kept for later, and the placeholder does not count as text.
    EXPECT_EQ(type("x"), "") << "nobody has the keyboard yet";
    stage.Tap({200, 200});
    EXPECT_EQ(type("Zoë"), "Zoë");
    // Deleting goes by characters and not by bytes: "ë" has two bytes in UTF-8 but takes one
    // backspace.
    EXPECT_EQ(type("\b\b"), "Z");
    // The limit of 4 counts characters too: "Z" leaves room for three, so the last one is cut off.
    EXPECT_EQ(type("äöüß"), "Zäöü");
    EXPECT_EQ(As<Text>(field->own_children()[0])->text(), "Zäöü");
    // Neither the start of editing nor the typing is reported to the listener.
    EXPECT_EQ(ends, "");
    input.InjectTextEnd();
    stage.Step();
    EXPECT_EQ(ends, "1Zäöü ");
    EXPECT_EQ(input.text_receiver(), nullptr) << "the keys are the game's again";

    stage.Tap({200, 200});
    type("\b");
    // A tap outside the field ends the editing just as the end from the keyboard does, with the
    // same event.
    stage.Tap({600, 600});
    EXPECT_EQ(ends, "1Zäöü 1Zäö ");
    stage.Tap({200, 200});
    // A field that goes away while it is being edited must give up the keyboard, or the stage
    // would keep a pointer to a removed widget.
    field->RemoveFromParent();
    EXPECT_EQ(input.text_receiver(), nullptr);
}

TEST_F(KindsTest, AFilmCompletesAfterItsPlay) {
    VideoPlayer* player = Show(VideoPlayer::Create());
    int told = 0;
    player->SetEventListener([&](VideoPlayer&, int event) { told = event; });
    player->Play();
    // Play does not call the listener itself. The event comes with a later step, so the code after
    // Play runs first.
    EXPECT_EQ(told, 0);
    stage.Step();
    EXPECT_EQ(told, VideoPlayer::kCompleted);
}

}  // namespace
