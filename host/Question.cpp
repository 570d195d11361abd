/*
 * Shows a question as a card over the game and passes the outcome to a callback. Ask answers yes
 * by itself when there is no window to show it in; otherwise ShowQuestion closes an earlier card,
 * builds a new one from the message box layout and makes it the stage's overlay. Buttons and keys
 * all end in Card::Close, which lets only the first ending count. PauseUntil wraps an answer so
 * that the game stays in the background until it is given.
 */
#include "host/Question.h"

#include <memory>
#include <utility>

#include "engine/graphics/Display.h"
#include "engine/platform/Application.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "engine/ui/LayoutLoader.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

constexpr Color3 kPressed{200, 200, 200};
constexpr size_t kLongestNumber = 4;

// One question on the screen. It answers once.
class Card : public Scene {
public:
    explicit Card(std::function<void(bool)> answer) : answer_(std::move(answer)) {}

    bool Build(const Question& question) {
        Node* root = LayoutLoader::Load(ViewManager::SharedLayoutManager()->GetLayerFilePath(kViewMsgBox));
        Node* board = ViewLogic::GetChild2<Node>(root, "Panel_bg", "Panel_board");
        // Nothing has been added yet; ShowQuestion turns this failure into a "no".
        if (!board) return false;
        // The size must be set before LayOut, which arranges the children within it.
        root->SetContentSize(Display::Get().design_resolution());
        LayoutLoader::LayOut(root);
        AddChild(root);
        SetShown(root->ChildByName("Panel_replay"), false);
        // The layout serves several kinds of message, so all optional pieces are hidden first and
        // Bind shows the buttons in use.
        for (const char* name : {"Panel_ad", "Node_rate", "Image_ok", "Image_yes", "Image_no", "Image_close",
                                 "Image_unlock_rate", "Image_unlock_video"})
            SetShown(board->ChildByName(name), false);
        text_ = ViewLogic::GetChild<Text>(board, "Text_content");
        question_ = question;
        ShowText();
        const bool asks = !question.no.empty();
        Bind(ViewLogic::GetChild<Widget>(board, asks ? "Image_yes" : "Image_ok"), question.yes, true);
        if (asks) Bind(ViewLogic::GetChild<Widget>(board, "Image_no"), question.no, false);
        return true;
    }

    // While it is the overlay, which has ended all typing before.
    void TakeNumber() {
        if (question_.number.empty()) return;
        Stage::Get().SetTextReceiver(this, [this](const std::string& typed, bool ended) {
            // A line break that arrives alone confirms the number; typing that ends in another way
            // counts as "no".
            if (typed == "\n") return Close(true);
            for (const char key : typed)
                Type(key);
            if (ended) Close(false);
        });
    }

    void Close(bool yes) {
        // Leaving the overlay may drop the last reference to the card.
        const Retained<Card> alive = this;
        // Taking the answer out first makes a nested or second Close return below.
        const auto answer = std::exchange(answer_, nullptr);
        if (!answer) return;  // it closes already, which ends the typing
        if (Stage::Get().overlay() == this) Stage::Get().SetOverlay(nullptr);
        // A plain question has an empty number and nothing typed, so they match and "yes" passes.
        // With "61" expected and "16" typed, wrong runs and answer doesn't.
        if (yes && typed_ != question_.number) return question_.wrong();
        answer(yes);
    }

private:
    void Type(char key) {
        if (key == '\b' && !typed_.empty()) typed_.pop_back();
        // Other keys are ignored, and so are digits beyond the fourth.
        if (key >= '0' && key <= '9' && typed_.size() < kLongestNumber) typed_ += key;
        ShowText();
    }

    void ShowText() {
        // After a typed 6, "7 x 8 + 5 =" reads "7 x 8 + 5 = 6_".
        SetText(text_, question_.number.empty() ? question_.text : question_.text + " " + typed_ + "_");
    }

    void Bind(Widget* button, const std::string& words, bool yes) {
        if (!button) return;
        SetShown(button, true);
        SetShown(button->ChildByName("Image_sign"), false);  // our words need its room
        Text* label = ViewLogic::GetChild<Text>(button, "Text_words");
        SetText(label, words);
        if (label) label->SetPositionX(button->content_size().width / 2);
        button->SetTouchListener([this, yes](Widget& touched, TouchPhase phase) {
            // The highlight is already off when kEnded arrives, so the button is white again
            // before the card closes.
            touched.SetColor(touched.highlighted() ? kPressed : Color3::kWhite);
            if (phase == TouchPhase::kEnded) Close(yes);
        });
    }

    Question question_;
    std::string typed_;
    Text* text_ = nullptr;  // the layout's
    std::function<void(bool)> answer_;
};

}  // namespace

void Ask(const Question& question, std::function<void(bool)> answer) {
    const Window* window = Window::Current();
    // Even a question with a number is passed here, with nothing typed.
    if (!window || window->headless()) return answer(true);
    ShowQuestion(question, std::move(answer));
}

void ShowQuestion(const Question& question, std::function<void(bool)> answer) {
    // The earlier question gets its "no" before the new card exists, so its caller isn't left
    // waiting.
    if (Card* earlier = As<Card>(Stage::Get().overlay())) earlier->Close(false);
    Card* card = MakeAutoreleased<Card>(std::move(answer));
    if (!card->Build(question)) return card->Close(false);
    Stage::Get().SetOverlay(card, [card] { card->Close(false); });
    card->TakeNumber();
}

std::function<void(bool)> PauseUntil(std::function<void(bool)> answer) {
    // Numbers the pauses so that only the newest can end them. If pause 2 starts while card 1 is
    // open, closing card 1 finds 1 != 2 and leaves the game paused until card 2 is answered.
    static int latest = 0;
    Application::Current()->SetInBackground(true, Application::kDialog);
    return [answer = std::move(answer), mine = ++latest](bool yes) {
        if (mine == latest) Application::Current()->SetInBackground(false, Application::kDialog);
        answer(yes);
    };
}
