#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniEventObject.h"

class GameDressMission;
struct GuestCard;

// What a customer thinks of her outfit: up to three stars, her words, and the buttons that fit.
class GuestVerdict : public GameObject {
public:
    using Callback = std::function<void()>;

    void Init(engine::Node* node);
    void RefreshTexts();

    void Enter(const GameDressMission& order, const GuestCard& guest, Callback spoken);
    void Exit(Callback gone);
    void OfferButtons();
    // Once for each offer: of two buttons that are pressed together one counts.
    bool TakeAnswer() { return std::exchange(is_answer_due_, false); }

    int stars() const { return stars_; }
    GameObject& text_result_words() { return text_result_words_; }
    GameObject& btn_result_ok() { return btn_result_ok_; }
    GameObject& btn_result_replay() { return btn_result_replay_; }
    GameObject& btn_result_leave() { return btn_result_leave_; }

private:
    void HideWordsAndButtons();

    GameAniEventObject ani_result_;
    GameObject paper_, name_, text_result_words_, btn_result_ok_, btn_result_replay_, btn_result_leave_;
    int stars_ = 0;
    bool is_answer_due_ = false;
};
